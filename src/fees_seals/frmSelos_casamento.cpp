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
static bool jaLancado(const Cobranca &cobrada)
{
    const clsRegistros lancado =
        clsBaseRc(Banco::FI).Executa("SELECT DT_LANCTO FROM SE_SELOS WHERE cd_grupo = ? AND CD_SITUACAO = ? "
                                     "AND (NU_TERMO = ? AND NU_LIVRO = ? OR NU_TERMO = ? AND NU_LIVRO = ?) ORDER BY DT_LANCTO",
                                     {cobrada.grupo, seloUsado, termoDoSelo(cobrada.termo), cobrada.livro,
                                      termoDoSelo(QString::number(cobrada.processo)), clsSelos::livroDoProcesso});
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
        else if (jaLancado(cobrada))
            cobra(Cobranca::SomenteSelo, optSomenteSelo);
        else
            cobra(Cobranca::DaeESelo, optDaeEselo);
        return true;
    }
    if (processo.momento == Momento::Realizacao) return !reservaSelos();
    cobrada.processo = processo.numero;
    if (!cobrada.grupo || processo.temTermo) return true;
    if (reservaSelos())
        cobra(Cobranca::DaeESelo, optDaeEselo);
    else
        cobra(Cobranca::SomenteDae, optSomenteDae);
    return !jaLancado(cobrada);
}
