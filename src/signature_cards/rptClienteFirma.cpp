#include "signature_cards/rptClienteFirma.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"

static constexpr int larguraDoCartao = 10500, alturaDaCaixa = 500, espacoDaAssinatura = 1000;

void rptClienteFirma::sbMostracartaoFirma(qint64 cliente)
{
    const clsRegistros linha =
        clsBaseRc(Banco::Notas)
            .Executa("SELECT c.*, CAR_NU_CARTAO FROM FIR_CLIENTE c LEFT JOIN FIR_CARTAO USING (FCL_CO_CLIENTE) "
                     "WHERE c.FCL_CO_CLIENTE = ? ORDER BY CAR_NU_CARTAO LIMIT 1",
                     {cliente});
    if (!linha) return;
    if (!linha.RecordCount()) return mensagem("Nenhum registro encontrado!");
    rptClienteFirma(linha).mostraModal();
}

rptClienteFirma::rptClienteFirma(const clsRegistros &cliente) : clsRelatorio("Cartão de Assinatura")
{
    struct Caixa {
        const char *legenda, *campo;
        int partes = 1; ///< its share of the row
    };
    int topo = 200;
    const auto fila = [&](const QList<Caixa> &caixas) {
        constexpr int recuo = 80, abaixoDaLegenda = 240;
        int partes = 0, feitas = 0;
        for (const Caixa &c : caixas) partes += c.partes;
        for (const Caixa &c : caixas) {
            const int esq = larguraDoCartao * feitas / partes, larg = larguraDoCartao * c.partes / partes;
            detalhe.regua(esq, topo, 0, alturaDaCaixa).rotulo("", c.legenda, esq + recuo, topo + 30, 0, 0, Negrito);
            detalhe.campo(c.campo, esq + recuo, topo + abaixoDaLegenda, larg - recuo);
            feitas += c.partes;
        }
        detalhe.regua(0, topo, larguraDoCartao).regua(larguraDoCartao, topo, 0, alturaDaCaixa);
        topo += alturaDaCaixa;
        detalhe.regua(0, topo, larguraDoCartao);
    };
    const auto titulo = [&](const char *texto) {
        detalhe.rotulo("", texto, 0, topo + 200, 0, 0, Negrito);
        topo += alturaDaCaixa;
    };

    cabecalho.letra("Arial", 14)
        .rotulo("", "C A R T Ã O   D E   A S S I N A T U R A", 0, 0, larguraDoCartao, 0, Negrito | Centro);
    if (cliente["CAR_NU_CARTAO"].toLongLong()) fila({{"Nº.:", "CAR_NU_CARTAO"}});
    fila({{"Cliente:", "FCL_NO_CLIENTE"}});
    fila({{"CPF/CNPJ:", "txtCPF_CNPJ"}, {"Data Abertura:", "FCL_DT_CADASTRO"}, {"Tipo Docto:", "FCL_TIPO_DOC"}});
    fila({{"Profissão:", "FCL_PROFISSAO", 2}, {"Data de Nascimento:", "FCL_DATA_NASCIMENTO"}});
    fila({{"Estado Civil:", "FCL_ESTADOCIVIL", 2}, {"Nacionalidade:", "FCL_NACIONALIDADE"}});
    fila({{"Número Docto.:", "FCL_DOCUMENTO_CLIENTE"},
          {"Órgão Emissor.:", "LblOrgaoEmissor"},
          {"Dt. Emissão:", "FLC_data_emiss_rg"}});
    for (const char *assinatura : {"Assinatura 1:", "Assinatura 2:", "Assinatura 3:"}) {
        titulo(assinatura);
        topo += espacoDaAssinatura - alturaDaCaixa;
        detalhe.regua(0, topo, larguraDoCartao);
    }
    titulo("Filiação:");
    fila({{"Pai:", "FCL_PAI"}});
    fila({{"Mãe:", "FCL_MAE"}});
    titulo("Endereço:");
    fila({{"Logadouro:", "FCL_ENDERECO", 4}, {"Número:", "FCL_NUMERO"}});
    fila({{"Bairro:", "FCL_BAIRRO", 2}, {"Cidade:", "FCL_CIDADE", 2}, {"Estado:", "FCL_UF"}});
    topo += espacoDaAssinatura;
    constexpr int metade = larguraDoCartao / 2;
    detalhe.regua(0, topo, metade).rotulo("", "Assinatura do Notário ou Substituto", 0, topo + 40, metade, 0, Centro);
    detalhe.rotulo("", "Emitido em: %d %t", metade, topo + 40, metade, 0, Direita);
    detalhe.rotulo("lblNomeCartorio", Config.NoCartorio + " - " + Config.NoTitular, 0, topo + alturaDaCaixa, larguraDoCartao, 0,
                   Centro);

    const bool fisica = cliente["FCL_TIPO_CLIENTE"].toUpper() == "F";
    (*this)["txtCPF_CNPJ"].texto =
        fisica ? Functions::FormataCPF(cliente["FCL_CPF"]) : Functions::FormataCNPJ(cliente["FCL_CNPJ"]);
    if (!cliente.valor("FLC_orgao_emiss_rg").isNull()) {
        const QString uf = cliente["FLC_UF_RG"];
        (*this)["LblOrgaoEmissor"].texto = Functions::OrgaoEmissor(cliente["FLC_orgao_emiss_rg"].toInt()) + seHa("/", uf);
    }
    dados(cliente);
}

void sbImprimeCartaoFirma(const QVariantMap &cliente, qint64 cartao)
{
    const auto campo = [&](const char *coluna) { return cliente.value(coluna).toString().trimmed(); };
    QString cep = campo("FCL_CEP");
    if (cep.size() > 5) cep.insert(5, '-');
    const std::pair<QString, int> linhas[] = {// each with the empty ones below it
                                              {campo("FCL_NO_CLIENTE"), 4},
                                              {QString::number(cartao) + brancos(12) + textoData(Estacao::hoje()) + ' ', 8},
                                              {campo("FCL_CPF") + brancos(6) + campo("FCL_DOCUMENTO_CLIENTE"), 4},
                                              {campo("FCL_ENDERECO") + " Nº:" + campo("FCL_NUMERO"), 2},
                                              {campo("FCL_CIDADE").left(20) + brancos(13) + cep, 0}};
    Impressora.tamanho = 11;
    for (const auto &[texto, vazias] : linhas) Impressora.imprime(texto + QString(vazias, '\n'));
    Impressora.encerra();
}
