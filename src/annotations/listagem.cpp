#include "annotations/listagem.h"
#include "core/clsRotinas.h"
#include "core/condicao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include "platform/mensagens.h"

FiltroAverbacoes FiltroAverbacoes::porDatas(const QDate &inicio, const QDate &fim)
{
    return {"a.DT_AVB >= ? AND a.DT_AVB < ?", {inicio, fim.addDays(1)}, "a.DT_AVB, a.ID"};
}

FiltroAverbacoes FiltroAverbacoes::porCaixas(qint64 primeira, qint64 ultima)
{
    return {"a.CAIXA_AVB BETWEEN ? AND ?", {primeira, ultima}, "a.CAIXA_AVB, a.TERMO_AVB, a.ID"};
}

void FiltroAverbacoes::e(const char *outra, const QVariantList &seusValores)
{
    condicao += QString(" AND ") + outra;
    valores += seusValores;
}

int listaAverbacoes(const FiltroAverbacoes &filtro)
{
    const clsRegistros alguma =
        clsBaseRc(Banco::FI).Executa("SELECT 1 FROM AV_CADASTRO a WHERE " + filtro.condicao + " LIMIT 1", filtro.valores);
    if (alguma && !alguma.RecordCount()) mensagem("Não foram encontrados registros para esta pesquisa !", Icone::Critico);
    if (!alguma.RecordCount()) return 0;

    const Ampulheta ampulheta;
    clsBaseRc base(Banco::TMP);
    base.ExeCommand("DELETE FROM TMP_AVB");
    // Only the keys are numbered: SQLite copies whatever passes through row_number().
    const QString insere = R"(
        INSERT INTO TMP_AVB (ID_SEQ, DT_AVB, TERMO_AVB, CAIXA_AVB, TERMO, LIVRO, FOLHA, NOME_PESSOA, NOME_NOIVO, NOME_NOIVA,
            NOME_AVB, TEXTO, CD_DESTINO, ID_AVB, SEL)
        SELECT lugar, a.DT_AVB, CAST(coalesce(a.TERMO_AVB, 0) AS INTEGER), CAST(coalesce(a.CAIXA_AVB, 0) AS INTEGER),
            coalesce(n.cd_registro, c.nu_registro, o.nu_registro, 0),
            trim(coalesce(n.nu_livro, c.nu_livro, o.nu_livro, '')), trim(coalesce(n.nu_folha, c.nu_folha, o.nu_folha, '')),
            trim(coalesce(n.no_pessoa, o.no_pessoa, '')), trim(coalesce(c.no_noivo, '')), trim(coalesce(c.no_noiva, '')),
            trim(a.NOME_AVB), trim(a.TEXTO_AVB), a.CD_DESTINO, a.ID, 0
        FROM (SELECT a.ID, row_number() OVER (ORDER BY %1) AS lugar FROM AV_CADASTRO a WHERE %2)
        CROSS JOIN AV_CADASTRO a USING (ID)
        LEFT JOIN NASCIMENTO n ON a.CD_DESTINO = 1 AND n.ID = a.id_destino
        LEFT JOIN CASAMENTO c ON a.CD_DESTINO = 2 AND c.nu_sequencia = a.id_destino
        LEFT JOIN OBITO o ON a.CD_DESTINO = 3 AND o.ID = a.id_destino)";
    return base.ExeCommand(insere.arg(filtro.ordem, filtro.condicao), filtro.valores);
}

bool excluiAverbacoes(const QList<qint64> &ids)
{
    const Condicao gravadas = entreAsChaves("ID", ids), listadas = entreAsChaves("ID_AVB", ids);
    clsTransacao t({Banco::FI});
    clsBaseRc(Banco::FI).ExeCommand("DELETE FROM AV_CADASTRO WHERE " + gravadas.sql, gravadas.valores);
    if (!t.grava()) return false;
    clsBaseRc(Banco::TMP).ExeCommand("DELETE FROM TMP_AVB WHERE " + listadas.sql, listadas.valores);
    return true;
}

void imprimeEtiquetasDeAverbacao()
{
    constexpr int largura = 50, linhasEntre = 3;
    constexpr bool justifica = true;
    static_cast<Letra &>(Impressora) = {}; // the printer keeps the type of its last document
    for (const auto &averbacao : clsBaseRc(Banco::TMP).Executa("SELECT TEXTO FROM TMP_AVB ORDER BY ID_SEQ")) {
        const QString texto = averbacao["TEXTO"].simplified();
        clsRotinas paragrafo;
        for (QString linha = paragrafo.PrimeiraLinha(texto, largura, justifica); !linha.isEmpty();
             linha = paragrafo.ProximaLinha(texto, largura, justifica))
            Impressora.imprime(linha);
        for (int i = 0; i < linhasEntre; ++i) Impressora.imprime(" ");
    }
    Impressora.encerra();
}
