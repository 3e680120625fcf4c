#include "signature_cards/frmLogFirma.h"
#include "platform/clsBaseRc.h"

frmLogFirma::frmLogFirma() : clsJanela("frmLogFirma", "Log de Notas")
{
    txtNome->setToolTip("Informe o nome do cliente");
    for (ctlData *data : {medDataDe, medDataAte}) data->semRegraDeSaida();
    cmdPesquisar->setText("&Pesquisar");
    cmdCancelar->setText("&Fechar");
    rtbSQL->setReadOnly(true);
    gridLog->colunas(
        {{"", 200}, {"Data/Hora:", 2200}, {"Usuário:", 1200}, {"Programa:", 3200}, {"Operação:", 3300}, {"Reg afet:", 1000}});
    monta(coluna({ficha({{"Procurar por:", estica(txtNome), 2},
                         {"Usuário:", estica(cmbUser)},
                         {"Programa:", estica(cmbProgram)},
                         {"Data: de", linha({medDataDe, "até", medDataAte, mola(), cmdPesquisar}), 2}},
                        2),
                  estica(gridLog), quadro("SQL/Observação:", coluna({rtbSQL})), botoes({cmdCancelar})}));
    ao(gridLog, [this] { rtbSQL->setText(gridLog->linha() < 0 ? "" : gridLog->registros()["sql_obs"]); });
    ao(cmdPesquisar, [this] { pesquisa(); });
    ao(cmdCancelar, [this] { descarrega(); });
}

void frmLogFirma::aoCarregar()
{
    for (const auto &[lista, campo] : {std::pair(cmbProgram, "programname"), {cmbUser, "login"}}) {
        lista->acrescenta("Todos");
        for (const auto &l :
             clsBaseRc(Banco::Notas).Executa(QString("SELECT DISTINCT trim(%1) AS v FROM FIR_LOG ORDER BY 1").arg(campo)))
            lista->acrescenta(l["v"]);
        lista->setIndice(0);
    }
}

void frmLogFirma::pesquisa()
{
    if (medDataDe->errada()) return mensagem("A data inicial informada é inválida.", Icone::Critico);
    if (medDataAte->errada()) return mensagem("A data final informada é inválida.", Icone::Critico);
    QString sql = "SELECT '' AS marcador, date_time, login, programname, operation, affected, sql_obs FROM FIR_LOG WHERE 1";
    QVariantList valores;
    const auto onde = [&](const char *condicao, const QVariant &valor) {
        sql += QString(" AND ") + condicao;
        valores << valor;
    };
    if (const QString texto = txtNome->texto().trimmed(); !texto.isEmpty()) onde("sql_obs LIKE ?", QString('%' + texto + '%'));
    if (cmbProgram->indice() > 0) onde("trim(coalesce(programname, '')) = ?", cmbProgram->texto());
    if (cmbUser->indice() > 0) onde("trim(coalesce(login, '')) = ?", cmbUser->texto());
    if (!medDataDe->vazio()) onde("date_time >= ?", medDataDe->data());
    if (!medDataAte->vazio()) onde("date_time < ?", medDataAte->data().addDays(1));
    const Ampulheta ampulheta;
    const clsRegistros linhas = clsBaseRc(Banco::Notas).Executa(sql + " ORDER BY date_time DESC, login, programname", valores);
    if (!linhas) return;
    gridLog->dados(linhas);
    if (linhas.RecordCount()) foca(gridLog);
}
