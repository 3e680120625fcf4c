#include "core/records/registro.h"
#include "core/sessao.h"
#include "fees_seals/frmSelos.h"
#include "platform/clsBaseRc.h"

using clsSelos::Momento;

/// Fee tables know the banns from another office under one of two codes.
static qint64 grupoDoEditalDeFora()
{
    const bool temAntigo =
        clsBaseRc(Banco::FI).Executa("SELECT 1 FROM SE_ATOS_GRUPO WHERE cd_grupo = ?", {grupoEditalDeForaAntigo}).RecordCount();
    return temAntigo ? grupoEditalDeForaAntigo : grupoEditalDeFora;
}

/// The office takes a marriage's seals when its process is entered, not when it is realized.
static bool reservaSelos() { return ReservaSelo == 1; }

void frmSelos::preparaProcesso(const clsSelos::Processo &processo)
{
    if (processo.momento == Momento::Entrada)
        optSomenteDae->setChecked(true);
    else if (processo.habilitacaoDeFora)
        optDaeEselo->setChecked(true);
    else if (processo.momento == Momento::Realizacao)
        optSomenteSelo->setChecked(true);
    else if (!processo.editalDeFora)
        return;
    optGrupo->setChecked(true);
    optIndividual->setEnabled(false);
    if (processo.editalDeFora)
        escolha.escolhe(grupoDoEditalDeFora());
    else
        txtCodGrupo->setFocus();
}

/// Tells the clerk when the group was launched for this process before: without seals on its number, or with them on its place.
/// A launch that the cash desk has taken back does not count; a charge that never had one does, unless it was free and this one
/// is not: the clerk may have ticked it by mistake.
static bool jaLancado(const Cobranca &cobrada, const clsSelos::Ato &ato, const clsSelos::Processo &processo)
{
    const QStringList casal = clsSelos::nomesDoCasal(ato.registrado.nome, ato.registrado.conjuge);
    const bool daqui = !processo.editalDeFora && !processo.habilitacaoDeFora && !reservaSelos();
    const bool contaGratuito = !daqui || cobrada.valor().total <= 0;
    // Numbers begin anew in January, and those of other offices' processes may be ours, too.
    const clsRegistros gravado = clsBaseRc(Banco::CA).Executa(
        "SELECT dt_processo, EXISTS (SELECT 1 FROM CASAMENTO WHERE nu_processo = ?1 AND nu_sequencia <> ?2) AS repetido "
        "FROM CASAMENTO WHERE nu_sequencia = ?2",
        {cobrada.processo, ato.id});
    const QString noProcesso = "NU_TERMO = ?5 AND NU_LIVRO = ?6 COLLATE PT";
    // Another counter may spell the book of the banns otherwise. An old term may have their numbers.
    const QString noEdital = "NU_TERMO = ?3 AND (NU_LIVRO = ?4 COLLATE PT OR " + comparaNumero("NU_LIVRO", "?4") +
                             " AND id_lancto > 0 AND DT_LANCTO >= coalesce(?12, ''))";
    const QString sql = R"(
        SELECT DT_LANCTO
        FROM SE_SELOS S
        WHERE cd_grupo = ?1 AND CD_SITUACAO = ?2 AND (%1 OR %2)
            AND (coalesce(id_lancto, 0) = 0 OR EXISTS (SELECT 1 FROM SE_LANCAMENTO WHERE ID = S.id_lancto))
            AND (NOT (?7 OR ?11 AND NU_LIVRO = ?6 COLLATE PT) OR instr(no_observacao, ?8) OR instr(no_observacao, ?9))
            AND (?10 OR coalesce(ATO_GRATUITO, 0) = 0)
        ORDER BY DT_LANCTO)";
    const clsRegistros lancado = clsBaseRc(Banco::FI).Executa(
        sql.arg(noProcesso, noEdital),
        {cobrada.grupo, seloUsado, termoDoSelo(cobrada.termo), cobrada.livro, termoDoSelo(QString::number(cobrada.processo)),
         clsSelos::livroDoProcesso, processo.habilitacaoDeFora, casal[0], casal[1], contaGratuito,
         gravado.valor("repetido").toBool(), gravado.valor("dt_processo")});
    if (!lancado.RecordCount()) return false;
    mensagem("Já existe um lançamento no DAE com esse ato!!\nFeito em " + textoData(lancado.valor("DT_LANCTO").toDate()));
    return true;
}

bool frmSelos::aplicaRegrasDoProcesso(const clsSelos::Processo &processo, Cobranca &cobrada)
{
    const auto cobra = [&](Cobranca::Modo modo, QRadioButton *opcao) {
        cobrada.modo = modo;
        opcao->setChecked(true);
    };
    if (processo.editalDeFora) {
        if (!pergunta("Usa Selo Agora ?"))
            cobra(Cobranca::SomenteDae, optSomenteDae);
        else if (jaLancado(cobrada, registro, processo))
            cobra(Cobranca::SomenteSelo, optSomenteSelo);
        else
            cobra(Cobranca::DaeESelo, optDaeEselo);
        return true;
    }
    cobrada.realizacao = processo.momento == Momento::Realizacao;
    if (cobrada.realizacao) return !reservaSelos();
    cobrada.processo = processo.numero;
    if (!cobrada.grupo || processo.temTermo) return true;
    if (reservaSelos())
        cobra(Cobranca::DaeESelo, optDaeEselo);
    else
        cobra(Cobranca::SomenteDae, optSomenteDae);
    return !jaLancado(cobrada, registro, processo);
}
