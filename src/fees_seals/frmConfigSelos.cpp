#include "fees_seals/frmConfigSelos.h"
#include "core/Functions.h"
#include "core/dados.h"
#include "core/windows/recusa.h"

frmConfigSelos::frmConfigSelos() : clsJanela("frmConfigSelos", "Configurações dos Selos")
{
    QList<Rotulado> campos;
    for (const Saldo &s : saldos) {
        s.campo->setMaxLength(7);
        s.campo->soDigitos();
        campos << Rotulado(s.nome, s.campo);
    }
    txtData->setMascara("##/####");
    DataSelos->setMinimumWidth(620);
    cmdIncluir->setText("&Incluir");
    cmdAlterar->setText("&Alterar");
    cmdGravar->setText("&Gravar");
    cmdExcluir->setText("&Excluir");
    cmdCancelar->setText("&Cancelar");
    cmdRetornar->setText("&Retornar");
    monta(coluna({linha({coluna({ficha(campos << Rotulado("Data", txtData)), mola()}), estica(DataSelos)}),
                  botoes({cmdIncluir, cmdAlterar, cmdGravar, cmdExcluir, cmdCancelar, cmdRetornar})}));

    ao(DataSelos, [this] { mostraSaldo(); });
    ao(cmdIncluir, [this] { edita(Inclusao); });
    ao(cmdAlterar, [this] { edita(Alteracao); });
    ao(cmdGravar, [this] { Grava(); });
    ao(cmdExcluir, [this] { Exclui(); });
    ao(cmdCancelar, [this] { termina(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmConfigSelos::aoCarregar()
{
    carregaSaldos();
    termina();
}

void frmConfigSelos::carregaSaldos(const QString &id)
{
    const clsRegistros linhas = base.Executa("SELECT * FROM SE_SALDO_SELOS ORDER BY ID");
    DataSelos->dados(linhas);
    DataSelos->resizeColumnsToContents();
    for (const auto &linha : linhas)
        if (linha["ID"] == id) DataSelos->setLinha(linha.n);
}

void frmConfigSelos::mostraSaldo()
{
    if (DataSelos->linha() < 0) return;
    const clsRegistros &saldo = DataSelos->registros();
    for (const Saldo &s : saldos) s.campo->setText(saldo[s.coluna]);
    txtData->setText(saldo.valor("saldo_per").toDate().toString("MM/yyyy"));
    m_antes = naTela();
    for (QPushButton *botao : {cmdAlterar, cmdExcluir, cmdCancelar}) botao->setEnabled(true);
}

void frmConfigSelos::edita(Modo modo)
{
    if (modo == Inclusao) termina();
    m_modo = modo;
    for (QPushButton *botao : {cmdIncluir, cmdAlterar, cmdExcluir}) botao->setEnabled(false);
    for (QPushButton *botao : {cmdGravar, cmdCancelar}) botao->setEnabled(true);
    foca(txtNP);
}

void frmConfigSelos::termina()
{
    for (const Saldo &s : saldos) s.campo->clear();
    txtData->clear();
    DataSelos->setLinha(-1); // a click on any row shows it again
    for (QPushButton *botao : {cmdAlterar, cmdGravar, cmdExcluir, cmdCancelar}) botao->setEnabled(false);
    cmdIncluir->setEnabled(true);
}

bool frmConfigSelos::valida()
{
    for (const Saldo &s : saldos)
        if (s.campo->texto().isEmpty()) return recusa(QString("Informe a quantidade de selos em %1.").arg(s.nome), s.campo);
    if (leData("01/" + txtData->texto()).isValid()) return true;
    return recusa("Informe o mês e o ano em Data.", txtData);
}

QVariantMap frmConfigSelos::naTela() const
{
    QVariantMap saldo{{"saldo_per", leData("01/" + txtData->texto())}};
    for (const Saldo &s : saldos) saldo[s.coluna] = s.campo->texto().toInt();
    return saldo;
}

void frmConfigSelos::Grava()
{
    if (!valida() || (m_modo == Inclusao && !pergunta("Confirma o lançamento?"))) return;
    QVariantMap saldo = naTela();
    if (m_modo == Alteracao) {
        const QString id = DataSelos->registros()["ID"];
        if (gravaAlteracao(Banco::FI, "SE_SALDO_SELOS", {{"ID", id.toLongLong()}}, m_antes, saldo)) carregaSaldos(id);
        return;
    }
    saldo["ID"] = {}; // the database gives the new row its key
    clsTransacao t({Banco::FI});
    inclui(Banco::FI, "SE_SALDO_SELOS", saldo);
    if (t.grava()) aoCarregar();
}

void frmConfigSelos::Exclui()
{
    if (!pergunta("Confirma a exclusão?", Padrao::Nao)) return;
    base.ExeCommand("DELETE FROM SE_SALDO_SELOS WHERE ID = ?", {DataSelos->registros().valor("ID")});
    if (base.DadosOK()) aoCarregar();
}
