#include "death/anteriores.h"
#include "annotations/livros.h"
#include "core/Functions.h"
#include "core/extenso.h"
#include "core/records/auditoria.h"
#include "core/records/destinos.h"
#include "core/records/ligacao.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"
#include "platform/textoPT.h"
#include "reference/cartorios.h"

namespace {
/// The birth or the marriage of the deceased: the columns of OBITO that refer to it, and the texts about its annotation.
struct Anterior : Comunicacao::Destino {
    Averbacao::Destino destino;
    const char *confirma, *naoEncontrado;
    const char *recusadoNoLog, *naoEncontradoNoLog;
};
} // namespace

static const Anterior anteriores[] = {
    {nascimentoDe(Comunicacao::Pessoa::Falecido), Averbacao::Destino::Nascimento,
     "Confirma anotação no registro de Nascimento de %1?", "Nascimento não encontrado!", "Optou por não gravar anot. Nasc. n. %1",
     "Reg. Nasc. n.%1 ñ encntrdo p/ antção!"},
    {casamentoDe(Comunicacao::Pessoa::Falecido), Averbacao::Destino::Casamento,
     "Confirma anotação no registro de Casamento de %1?", "Casamento não encontrado!!", "Optou por não gravar anot. Cas. n. %1",
     "Reg. Cas. n.%1 ñ encntrdo p/ anot!"},
};

static Averbacao::Quem quem(const Anterior &anterior, Ob::Sexo sexo)
{
    const bool casamento = anterior.destino == Averbacao::Destino::Casamento;
    if (casamento && sexo == Ob::Sexo::Masculino) return Averbacao::Quem::Noivo;
    if (casamento && sexo == Ob::Sexo::Feminino) return Averbacao::Quem::Noiva;
    return Averbacao::Quem::Registrando;
}

static bool referenciaNova(const Anterior &a, const QVariantMap &agora, const QVariantMap &antes)
{
    const auto difere = [&](const char *coluna) { return agora[coluna] != antes[coluna]; };
    return std::ranges::any_of(std::array{a.cartorio, a.termo, a.livro, a.folha}, difere);
}

/// It is the deceased's own record, not one that a mistyped number has found.
static bool eDoFalecido(const RegistroAverbado &achado, const Anterior &a, const QVariantMap &ob)
{
    const QString nome = ob["no_pessoa"].toString();
    if (nome.trimmed().isEmpty()) return false;
    for (const QString &outro : {achado.nome, achado.nome2, achado.adotado, achado.adotado2})
        if (textoPT::igual(outro.toStdString(), nome.toStdString())) return true;
    return a.nascimento && nascimentoDeOutroNome(nome, ob[a.termo], ob[a.livro], ob[a.folha], ob[a.data].toDate()) == achado.id;
}

Anotacoes Anotacoes::pergunta(const Obito &obito, const TabelasRegistro &antes)
{
    Anotacoes r;
    const QVariantMap ob = obito.tabelas["OBITO"];
    for (const Anterior &a : anteriores) {
        const qint64 cartorio = ob[a.cartorio].toLongLong(), termo = Functions::Valor(ob[a.termo].toString());
        if (cartorio <= 0 || termo <= 0 || !referenciaNova(a, ob, antes["OBITO"]) || cartorio != cartorioProprio()) continue;
        const RegistroAverbado achado = registroEmVigorNoLugar(a.destino, termo, ob[a.livro].toString(), ob[a.folha].toString());
        const QString nome = achado.nome2.isEmpty() ? achado.nome : QString(achado.nome + " e " + achado.nome2);
        if (!achado.id) {
            mensagem(QString("%1\n%2 %3").arg(a.naoEncontrado, QString::number(termo), ob["no_pessoa"].toString().trimmed()));
            r.auditoria << QString(a.naoEncontradoNoLog).arg(termo);
        } else if (::pergunta(QString(a.confirma).arg(nome), eDoFalecido(achado, a, ob) ? Padrao::Sim : Padrao::Nao)) {
            r.confirmadas << Averbacao{a.destino, achado.id, quem(a, obito.sexo()), comunicacaoDeFalecimento, {}};
        } else {
            r.auditoria << QString(a.recusadoNoLog).arg(termo);
        }
    }
    return r;
}

static QString textoDaAnotacao(const QVariantMap &ob)
{
    const auto texto = [&](const char *coluna) { return ob[coluna].toString().trimmed(); };
    return QString("%1, faleceu %2, conforme termo %3, fls.%4 do livro %5, neste Cartório.")
        .arg(texto("no_pessoa"), noDia(texto("dt_falecimento")), texto("nu_registro"), texto("nu_folha"), texto("nu_livro"));
}

bool Anotacoes::grava(const Obito &gravado) const
{
    const QVariantMap ob = gravado.tabelas["OBITO"];
    for (Averbacao averbacao : confirmadas) {
        averbacao.texto = textoDaAnotacao(ob);
        if (!gravaAverbacao(averbacao)) return false;
    }
    for (const QString &movimento : auditoria) auditaMovimento(Banco::OB, ob["nu_registro"].toLongLong(), movimento);
    return true;
}

bool numeraComunicacoes(const Obito &gravado)
{
    const QVariantMap ob = gravado.tabelas["OBITO"];
    for (const Anterior &a : anteriores) {
        const qint64 codigo = ob[a.cartorio].toLongLong();
        if (codigo <= 0 || ob[a.numeroDaCarta].toLongLong() > 0 || !cartorio(codigo).RecordCount()) continue;
        const qint64 numero = proximoNumero(Banco::RC, "SISTEMA_CONFIG", "nu_comunic");
        if (!gravaLinha("OBITO", gravado.id, {{a.numeroDaCarta, numero}})) return false;
    }
    return true;
}
