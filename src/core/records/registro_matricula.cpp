#include "core/Functions.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/records/registro.h"
#include "platform/mensagens.h"

QVariant novaMatricula(const LivroRegistro &livro, const QVariantMap &ato)
{
    const QDate dia = ato[livro.data].toDate();
    if (!dia.isValid()) return {};
    return mdFuncoes::Matricula{.serventia = CodigoServentiaCNJ,
                                .acervo = "01",
                                .atribuicao = "55",
                                .ano = QString::number(dia.year()),
                                .tipo = QString::number(int(livro.tipo(ato))),
                                .livro = ato["nu_livro"].toString(),
                                .folha = ato["nu_folha"].toString(),
                                .termo = ato[livro.termo].toString()}
        .texto();
}

static bool mesmoLugarEData(const LivroRegistro &livro, const QVariantMap &a, const QVariantMap &b)
{
    const auto igual = [&](const char *coluna) { return a[coluna].toString().trimmed() == b[coluna].toString().trimmed(); };
    return a[livro.termo].toLongLong() == b[livro.termo].toLongLong() && igual("nu_livro") && igual("nu_folha") &&
           a[livro.data].toDate() == b[livro.data].toDate() && livro.tipo(a) == livro.tipo(b);
}

QVariant matriculaAlterada(const LivroRegistro &livro, const QVariantMap &gravado, const QVariantMap &agora,
                           std::optional<qint64> termo)
{
    QVariant nova = novaMatricula(livro, agora);
    QVariant gravada = gravado["nu_matriculaCNJ"];
    if (!mdFuncoes::MatriculaBemFormada(gravada.toString()) || !mesmoLugarEData(livro, gravado, agora)) return nova;
    const bool enviado = !gravado["dt_geracao_crc"].isNull();
    const bool faltamDados = nova.isNull() || CodigoServentiaCNJ.toLongLong() == 0; // a new one would be worse
    if (enviado || faltamDados || nova == gravada) return gravada;
    // Another office gave it. Ours would be that of our own term with the same place.
    return Functions::FoiImportado(int(livro.banco), termo.value_or(gravado[livro.termo].toLongLong())) ? gravada : nova;
}

bool temMatricula(const QString &matricula)
{
    if (!matricula.isEmpty() && matricula != semMatricula) return true;
    mensagem("ATENÇÃO: A presente certidão envolve todos os elementos contidos no PROVIMENTO Nº 3 do CNJ, para que o "
             "sistema gere o número de matrícula\nprimeiro você deve clicar em CONFIRMAR.",
             Icone::Critico);
    return false;
}

void avisaSobreMatricula()
{
    mensagem("ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
             "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
             "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.");
}
