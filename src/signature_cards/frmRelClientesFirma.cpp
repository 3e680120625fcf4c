#include "signature_cards/frmRelClientesFirma.h"
#include "core/printing/clsListagem.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"

namespace {
class rptRelClientesFirma : public clsListagem {
public:
    rptRelClientesFirma(bool pessoas, const QString &de, const QString &ate, const clsRegistros &clientes)
        : clsListagem("Listagem Clientes de Firma", {"lblTitulo", "lblNomeCartorio", "lblPeriodo", "txtTipoCliente"})
    {
        (*this)["lblTitulo"].texto = "LISTAGEM CLIENTES DE FIRMA";
        (*this)["lblTitulo"].estilo = Negrito;
        (*this)["lblNomeCartorio"].texto = Config.NoCartorio + " - " + Config.NoTitular;
        (*this)["lblPeriodo"].texto = "Período: De " + de + " Até " + ate;
        (*this)["txtTipoCliente"].texto = QString("Tipo Cliente: ") + (pessoas ? "PESSOA FÍSICA" : "PESSOA JURÍDICA");
        QList<std::pair<QString, QString>> campos{{pessoas ? "CPF:" : "CNPJ:", pessoas ? "FCL_CPF" : "FCL_CNPJ"},
                                                  {"Data Cadastro:", "FCL_DT_CADASTRO"}};
        if (pessoas) campos.append({{"Data Nascimento:", "FCL_DATA_NASCIMENTO"}, {"Sexo:", "FCL_SEXO"}});
        campos.append(std::pair<QString, QString>("Nº Cartão:", "cartao"));
        detalhe.linha({{"Cliente:", "FCL_NO_CLIENTE"}}).linha(campos).regua();
        rodape.rotulo("txtNroTotalClientes", QString("Total de Clientes: %1").arg(clientes.RecordCount()));
        dados(clientes);
    }
};
} // namespace

frmRelClientesFirma::frmRelClientesFirma() : clsJanela("frmRelClientesFirma", "Listagem Clientes de Firma")
{
    const auto rotulo = [](const char *texto, const char *dica) {
        auto *r = new QLabel(texto);
        r->setToolTip(dica);
        return r;
    };
    for (ctlData *data : {mskDataInicial, mskDataFinal}) data->semRegraDeSaida();
    mskDataInicial->setToolTip("Digite aqui a Data Inicial para a geração do relatório");
    mskDataFinal->setToolTip("Digite aqui a Data Final para a geração do relatório");
    optPF->setText("Pessoa Física");
    optPF->setToolTip("Clique aqui para emitir o relatório somente com Clientes PF");
    optPJ->setText("Pessoa Jurídica");
    optPJ->setToolTip("Clique aqui para emitir o relatório somente com Clientes PJ");
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Defina os campos para a pesquisa",
                         ficha({{rotulo("Data Inicial:", "Favor preencher as datas para a geração do relatório"), mskDataInicial},
                                {rotulo("Data Final:", "Favor preencher a Data Final para a geração do relatório"), mskDataFinal},
                                {rotulo("Tipo Cliente:", "Favor definir se o relatório irá emitir clientes PF ou PJ"),
                                 linha({optPF, optPJ})}})),
                  botoes({cmdImprimir, cmdRetornar})}));
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

bool frmRelClientesFirma::fnValidaFormulario()
{
    const auto completa = [](const ctlData *data) { return !data->texto().contains('_') && data->data().isValid(); };
    if (!completa(mskDataInicial)) return recusa("Favor preencher a Data Inicial corretamente!", mskDataInicial);
    if (!completa(mskDataFinal)) return recusa("Favor preencher a Data Final corretamente!", mskDataFinal);
    if (mskDataInicial->data() > mskDataFinal->data())
        return recusa("A Data Inicial fornecida é maior que a Data Final!\nFavor preencher o período corretamente!",
                      mskDataInicial);
    if (!optPF->isChecked() && !optPJ->isChecked()) return recusa("Favor selecionar o Tipo de Cliente!", optPF);
    return true;
}

void frmRelClientesFirma::imprime()
{
    if (!fnValidaFormulario()) return;
    const char *cadastrados = R"(
        SELECT c.*, CAST(CAR_NU_CARTAO AS TEXT) AS cartao
        FROM FIR_CLIENTE c
        LEFT JOIN FIR_CARTAO USING (FCL_CO_CLIENTE)
        WHERE FCL_DT_CADASTRO >= ? AND FCL_DT_CADASTRO < ? AND upper(FCL_TIPO_CLIENTE) = ?
        ORDER BY FCL_NO_CLIENTE COLLATE PT)";
    const clsRegistros clientes =
        clsBaseRc(Banco::Notas)
            .Executa(cadastrados, {mskDataInicial->data(), mskDataFinal->data().addDays(1), optPF->isChecked() ? "F" : "J"});
    if (!clientes) return;
    if (!clientes.RecordCount()) return mensagem("Nenhum registro encontrado!");
    rptRelClientesFirma(optPF->isChecked(), mskDataInicial->texto(), mskDataFinal->texto(), clientes).mostraModal();
}
