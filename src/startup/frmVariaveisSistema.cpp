#include "startup/frmVariaveisSistema.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"

frmVariaveisSistema::frmVariaveisSistema() : clsJanela("frmVariaveisSistema", "Variáveis do Sistema")
{
    cmdNovo->setText("&Novo");
    cmdAltera->setText("&Altera");
    cmdConfirmar->setText("&Confirmar");
    cmdExcluir->setText("&Excluir");
    cmdRetornar->setText("&Retornar");
    txtNome->setMaxLength(10);
    txtValor->setMaxLength(240);
    txtValor->largura(70);
    for (ctlTexto *caixa : {txtNome, txtValor}) caixa->setEnabled(false);
    DataGrid1->colunas({{"NOME", 1700}, {"VALOR", 7500}});
    monta(coluna({estica(DataGrid1), ficha({{"Nome", txtNome}, {"Valor", estica(txtValor)}}),
                  botoes({cmdNovo, cmdAltera, cmdConfirmar, cmdExcluir, cmdRetornar})}));

    ao(DataGrid1, [this] {
        txtNome->setText(DataGrid1->registros()["no_var"]);
        txtValor->setText(DataGrid1->registros()["vlr_var"]);
    });
    aoEnter(txtValor, [this] { foca(cmdConfirmar); }); // past "Novo", which empties both boxes
    ao(cmdNovo, [this] { edita(Novo); });
    ao(cmdAltera, [this] { edita(Alteracao); });
    ao(cmdConfirmar, [this] { confirma(); });
    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmVariaveisSistema::PosiIni()
{
    clsBaseRc base(Banco::RC);
    DataGrid1->dados(base.Executa("SELECT no_var, vlr_var FROM SISTEMA_VARIAVEIS ORDER BY no_var"));
}

void frmVariaveisSistema::edita(Modo modo)
{
    m_modo = modo;
    txtNome->setEnabled(modo == Novo);
    txtValor->setEnabled(true);
    if (modo == Novo)
        for (ctlTexto *caixa : {txtNome, txtValor}) caixa->clear();
    foca(modo == Novo ? txtNome : txtValor);
}

void frmVariaveisSistema::confirma()
{
    const QString nome = txtNome->texto().trimmed(), valor = txtValor->texto().trimmed();
    clsBaseRc base(Banco::RC);
    if (m_modo == Alteracao) {
        if (!pergunta("Altera Variável?")) return;
        if (!gravaAlteracao(Banco::RC, "SISTEMA_VARIAVEIS", {{"no_var", nome}}, {}, {{"vlr_var", valor}})) return;
    } else if (m_modo == Novo) {
        if (nome.isEmpty()) { // a lone "#" would become its text
            return avisaNoCampo("O nome deve ser informado.", txtNome);
        }
        if (!pergunta("Grava nova Variável?")) return;
        if (!base.ExeCommand("INSERT INTO SISTEMA_VARIAVEIS (no_var, vlr_var) SELECT ?1, ?2 "
                             "WHERE NOT EXISTS (SELECT 1 FROM SISTEMA_VARIAVEIS WHERE no_var = ?1 COLLATE PT)",
                             {nome, valor}) &&
            base.DadosOK()) {
            mensagem("Já existe uma variável com este nome");
            return foca(txtNome);
        }
    }
    if (base.DadosOK()) PosiIni(); // else the typed text stays
}

void frmVariaveisSistema::exclui()
{
    if (!pergunta("Exclui Variável?", Padrao::Nao)) return;
    clsBaseRc base(Banco::RC);
    base.ExeCommand("DELETE FROM SISTEMA_VARIAVEIS WHERE no_var = ? COLLATE PT", {txtNome->texto().trimmed()});
    PosiIni();
}
