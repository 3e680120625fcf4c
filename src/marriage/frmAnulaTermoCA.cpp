#include "marriage/frmAnulaTermoCA.h"
#include "annotations/anotacoesDoAto.h"
#include "core/Functions.h"
#include "marriage/casamento.h"
#include "platform/clsBaseRc.h"

frmAnulaTermoCA::frmAnulaTermoCA()
    : clsCancelamento("frmAnulaTermoCA", "Anula Termo",
                      {.livro = livroCasamentos(),
                       .marca = "nu_sequencia",
                       .cancelado = "CANCELAMENTO CASAM.",
                       .excluido = "CASAM.EXCLUÍDO",
                       .fimDoMotivo = "."})
{
    for (ctlTexto *caixa : {txtNuProcesso, txtCdRegistro, txtNuLivro, txtNuFolha}) caixa->setMaxLength(10);
    chkPreserva->setText("Preserva todo o cadastro do processo para realizar este casamento novamente.");
    chkPreserva->setEnabled(false);
    GridRegistros->colunas({{"Noivo", 3000}, {"Noiva", 3000}});
    monta({{"PROCESSO", txtNuProcesso}}, {chkPreserva});
    ao(GridRegistros, [this] { liberaPreserva(); });
}

std::function<void()> frmAnulaTermoCA::tambemDesfaz()
{
    return [anotacoes = AnotacoesDoAto::desfaz(Averbacao::Destino::Casamento, id())] { anotacoes.grava(); };
}

clsRegistros frmAnulaTermoCA::procura()
{
    const QString sql = "SELECT no_noivo, no_noiva, nu_sequencia AS ID, nu_registro, nu_livro, nu_folha, nu_processo "
                        "FROM CASAMENTO WHERE";
    const qint64 processo = Functions::Valor(txtNuProcesso->texto());
    m_peloProcesso = processo != 0;
    clsRegistros achados = m_peloProcesso ? clsBaseRc(Banco::CA).Executa(sql + " nu_processo = ?", {processo}) : peloLugar(sql);
    if (!achados.RecordCount()) return achados;
    txtCdRegistro->setText(achados["nu_registro"]);
    txtNuLivro->setText(achados["nu_livro"]);
    txtNuFolha->setText(achados["nu_folha"]);
    txtNuProcesso->setText(achados["nu_processo"]); // last: the others empty it
    return achados;
}

void frmAnulaTermoCA::liberaPreserva()
{
    const clsRegistros achados = GridRegistros->registros();
    if (!achados.RecordCount()) return;
    const bool temTermo = m_peloProcesso && achados.valor("nu_registro").toLongLong() > 0;
    chkPreserva->setEnabled(temTermo);
    if (!temTermo) chkPreserva->setChecked(false);
}

void frmAnulaTermoCA::Cancela()
{
    if (!chkPreserva->isChecked()) return clsCancelamento::Cancela();
    if (!emVigor() || !pergunta("Anula o termo preservando o Nro.de Processo?", Padrao::Nao)) return;
    if (anulaTermo(id())) mensagem("Termo anulado!\nProcesso LIBERADO para nova realização!");
    localiza();
}
