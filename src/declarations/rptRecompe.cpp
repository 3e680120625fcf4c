#include "declarations/rptRecompe.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/textos.h"
#include "declarations/Quadricula.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"

namespace {
constexpr int pagina = 11160, metade = pagina / 2, terco = pagina / 3, quarto = pagina / 4, sexto = pagina / 6;
constexpr int baixa = 300, alta = 500, deAssinar = 1500;
constexpr Estilo titulo = EstiloTexto::Negrito | EstiloTexto::Centro;
const QStringList rotulosDasEspecies{"lblNa", "lblOB", "lblNat"};
const QStringList rotulosDasFiguras{"Termo1", "Livro1", "Folha1", "Termo2", "Livro2", "Folha2", "Cancelados", "Total"};

QString nomeDoMes(QDate dia) { return Functions::NomeMes(dia.month()).toUpper(); }
} // namespace

rptRecompe::rptRecompe(const gratuitos::Certidao &certidao) : clsRelatorio("Compensação de Atos Gratuitos")
{
    const clsRegistros config = leituraExigida(Banco::RC, "SELECT * FROM SISTEMA_CONFIG LIMIT 1");
    serventia(config, certidao.mes);
    fe(outros(registros(certidao), certidao), certidao, config["no_cidade"]);
    dados(config);
}

void rptRecompe::serventia(const clsRegistros &config, QDate mes)
{
    Quadricula q(abertura, 0, 0);
    q.linha(alta).celula("CERTIDÃO RELATIVA AOS ATOS GRATUITOS PRATICADOS PELOS REGISTRADORES\n"
                         "CIVIS DAS PESSOAS NATURAIS DO ESTADO DO " +
                             Edicao::estado.toUpper(),
                         pagina - quarto, titulo);
    q.celula("RUDAVEL - MG\nComissão Gestora", quarto, titulo);
    q.linha(alta).legendado("(1) MÊS:", "lblMes", nomeDoMes(mes), sexto).legendado("", "lblAno", mes.toString("yyyy"), sexto);
    q.legendado("(2)COD.SERVENTIA", "lblCodServentia", config["cd_corregedoria"], terco);
    q.legendado("(3)CNPJ/CPF:", "lblCGC", config["cd_cgc"], terco);
    q.linha(alta).legendado("(4)NOME SERVENTIA", "lblNomeServentia", config["no_cartorio"], pagina);
    q.linha(alta).legendado("(5)COMARCA", "lblComarca", config["no_comarca"], terco);
    q.legendado("(6)MUNICÍPIO", "lblMunicipio", config["no_cidade"], terco);
    q.legendado("(7)DISTRITO", "lblDistrito", config["no_distrito"], terco);
    q.linha(alta).legendado("(8)TITULAR", "lblTitular", config["no_titular"], metade);
    q.legendado("(9)SUBSTITUTO", "lblSubstituto", config["no_substituto"], metade);
    q.linha(alta).legendado("(10)TELEFONE:", "lblTelefone", config["nu_telefone"], terco);
    q.legendado("(11)FAX", "lblFax", config["nu_fax"], terco).legendado("(12)E-MAIL", "lblEmail", " ", terco);
}

int rptRecompe::registros(const gratuitos::Certidao &certidao)
{
    Quadricula q(detalhe, 0, baixa);
    q.linha(baixa).celula("", metade);
    for (const QString &especie : especies) q.celula(especie, sexto, titulo);
    for (int dado = 0; dado < gratuitos::dados; ++dado) {
        q.linha(baixa).celula(figuras[dado], metade);
        for (int e = 0; e < gratuitos::especies; ++e)
            q.valor(rotulosDasEspecies[e] + rotulosDasFiguras[dado], certidao.colunas[e].valores[dado], sexto, titulo);
    }
    q.linha(baixa).celula("TOTAL DE DE REGISTROS (SOMAR OS 3 TOTAIS) ", metade, Negrito);
    q.valor("lblTotalGeral", certidao.emBranco ? "" : QString::number(certidao.totalGeral()), metade, titulo);
    q.linha(baixa).celula("NÚMERO DOS TERMOS CANCELADOS (Utilize o verso se necessário)", pagina, titulo);
    for (int e = 0; e < gratuitos::especies; ++e) {
        q.linha(alta).celula(especies[e], sexto);
        q.valor(rotulosDasEspecies[e] + "TermosCancelados", certidao.colunas[e].termosCancelados, pagina - sexto);
    }
    return q.base();
}

int rptRecompe::outros(int topo, const gratuitos::Certidao &certidao)
{
    Quadricula q(detalhe, 0, topo + baixa);
    for (size_t i = 0; i < std::size(outrosAtos); ++i) {
        q.linha(baixa).celula(outrosAtos[i].grupo, sexto, Negrito).celula(outrosAtos[i].texto, pagina - 2 * sexto);
        q.valor(QString("Q%1").arg(i + 1), certidao.outrosAtos[i], sexto, titulo);
    }
    q.linha(baixa).celula("(27) COMPLEMENTAÇÃO DE RENDA MÍNIMA A SER PAGA REFERENTE AO CORRENTE MÊS R$", pagina - sexto);
    return q.valor("VALOR1", certidao.valor, sexto, titulo).base();
}

void rptRecompe::fe(int topo, const gratuitos::Certidao &certidao, const QString &cidade)
{
    const QDate hoje = Estacao::hoje();
    const auto ouTraco = [&](const QString &texto) { return certidao.emBranco ? sublinha(14) : texto; };
    const QString certifico = "(24) CERTIFICO E DOU FÉ que a presente planilha está elaborada de acordo com os atos praticados "
                              "nesta unidade durante " +
                              ouTraco(nomeDoMes(certidao.mes)) + " de " + ouTraco(certidao.mes.toString("yyyy")) +
                              ", e solicito sua compensação, nos termos do artigo 34 da Lei 15.424 de 30 de Dezembro de 2004.";
    const QString data = ouTraco(cidade.toUpper() + ", " + hoje.toString("dd")) + " de " + ouTraco(nomeDoMes(hoje)) + " de " +
                         ouTraco(hoje.toString("yyyy"));
    Quadricula q(detalhe, 0, topo + baixa);
    q.linha(2 * alta).celula(certifico + "\n\n" + data, pagina);
    q.linha(deAssinar).celula("(25) Para uso da comissão Gestora", metade);
    q.celula("(26) TITULAR DA SERVENTIA\n\n\n\n\n\nAssinatura e Carimbo", metade, Centro);
}
