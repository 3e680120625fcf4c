#include "core/records/RegistroGravado.h"
#include "core/records/auditoria.h"
#include "core/serventia.h"
#include "death/classObi.h"
#include "death/frmObito.h"
#include "death/termo.h"
#include "death/valoresObito.h"
#include "platform/clsImpressora.h"
#include <QApplication>

// The buttons are off for a group without the right. What is printed is the stored record, not what stands in the fields.

static void audita(const Obito &obito, const QString &movimento)
{
    const qint64 termo = obito.tabelas["OBITO"]["nu_registro"].toLongLong();
    auditaMovimento(Banco::OB, termo, movimento);
}

/// Imported records may lack anything.
static bool certificavel(const Valores &v)
{
    static const Trechos faltas = {{"!registro", "Data de Cadastro em branco\n"},
                                   {"!Livro", "Número do livro está em branco!\n"},
                                   {"!Folha", "Número da folha está em branco!\n"},
                                   {"!Termo|Termo=0", "Número do registro está em branco!\n"},
                                   {"!Nome", "O nome da pessoa está em branco\n"}};
    QString erros = frase(faltas, v);
    if (!vale("morte", v) && !desconhecida(v["DataMorte"])) erros += "Erro na data de Falecimento";
    if (erros.isEmpty()) return true;
    QApplication::beep();
    mensagem(erros.trimmed(), Icone::Critico, "Impressão da Certidão");
    return false;
}

bool frmObito::foiSalvo() const
{
    if (!id()) mensagem("O registro não foi salvo, TERMO = 0 ", Icone::Critico);
    return id();
}

void frmObito::imprimeCertidao()
{
    if (!foiSalvo() || !RegistroGravado::certificavel(Banco::OB, id()) || !selos.ValidaSelo()) return;
    if (!certificavel(valoresObito(leObito(id()))) || !imprimeSemODigitado()) return;
    imprimeGravado([this](const Obito &obito) {
        const Valores v = valoresObito(obito, selos.numerosParaPapel(), averbacoes.marcadas());
        certidaoObito(v, Impressora.somenteTexto()).imprime();
        audita(obito, "IMPRESSÃO CERTIDÃO");
    });
}

void frmObito::imprimeLivro()
{
    if (!temLugar() || !foiSalvo() || !podeImprimir(Acesso.ObImpriLivro, Banco::OB, id())) return;
    if (!imprimeSemODigitado()) return;
    imprimeGravado([this](const Obito &obito) {
        if (!selos.ValidaSelo()) return;
        if (!Serventia::imprimeLivroDeObitoEmRelatorio())
            assentoObito(valoresObito(obito, selos.numerosParaPapel())).imprime();
        else if (!classObi::ChamaLivroObZelbra(obito))
            return;
        audita(obito, "IMPRESSÃO LIVRO");
    });
}
