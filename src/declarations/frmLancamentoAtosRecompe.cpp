#include "declarations/frmLancamentoAtosRecompe.h"
#include "core/Functions.h"
#include "core/dinheiro.h"
#include "core/windows/recusa.h"
#include "declarations/rptRecompe.h"

static constexpr int letrasDeUmNumero = 7;

frmLancamentoAtosRecompe::frmLancamentoAtosRecompe(const gratuitos::Certidao &calculada)
    : clsJanela("frmLancamentoAtosRecompe", "CERTIDÃO RELATIVAS AOS ATOS GRATUITOS PRATICADOS"), referencia(calculada.mes)
{
    TOTAL->largura(letrasDeUmNumero);
    TOTAL->setReadOnly(true);
    TOTAL->setFocusPolicy(Qt::ClickFocus);
    VALOR1->monetario();
    Command1->setText("&Emitir");
    cmdRetornar->setText("&Retornar");
    QList<Rotulado> cancelados;
    for (int e = 0; e < gratuitos::especies; ++e) cancelados << Rotulado(rptRecompe::especies[e], estica(CAN[e]));
    monta(coluna({linha({"Referência:", mes, ano, mola()}), montaColunas(),
                  linha({estica(quadro("NÚMEROS DOS TERMOS CANCELADOS", ficha(cancelados))),
                         quadro("TOTAL DE REGISTROS (SOMAR OS 3 TOTAIS)", coluna({TOTAL, mola()}))}),
                  montaOutrosAtos(), botoes({Command1, cmdRetornar})}));
    for (const auto &caixas : colunas)
        ao(caixas[gratuitos::total], [this] { TOTAL->setText(QString::number(digitada().totalGeral())); });
    mostraFiguras(calculada);
    for (int e = 0; e < gratuitos::especies; ++e)
        for (const gratuitos::Dado dado : {gratuitos::primeiroTermo, gratuitos::ultimoTermo, gratuitos::cancelamentos})
            ao(colunas[e][dado],
               [=, this] { colunas[e][gratuitos::total]->setText(QString::number(digitada().colunas[e].emVigor())); });
    ao(Command1, [this] { sbEmitirRelatorio(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

QLayout *frmLancamentoAtosRecompe::montaColunas()
{
    const QStringList legendas{"Primeiro ( A )",      "Livro", "Folha", "Último ( B )", "Livro", "Folha",
                               "Cancelamentos ( C )", "Total"};
    constexpr int termoLivroEFolha = 3;
    QList<Item> quadros;
    for (int e = 0; e < gratuitos::especies; ++e) {
        QList<Rotulado> campos;
        for (int dado = 0; dado < gratuitos::dados; ++dado) {
            colunas[e][dado]->largura(letrasDeUmNumero);
            campos << Rotulado(legendas[dado], colunas[e][dado]);
        }
        QLayout *const primeiro = ficha(campos.first(termoLivroEFolha)), *const ultimo = ficha(campos.mid(termoLivroEFolha));
        quadros << quadro(rptRecompe::especies[e], linha({coluna({primeiro, mola()}), ultimo}));
    }
    return linha(quadros);
}

QLayout *frmLancamentoAtosRecompe::montaOutrosAtos()
{
    QList<Rotulado> campos;
    for (size_t i = 0; i < Q.size(); ++i) {
        Q[i]->largura(letrasDeUmNumero);
        Q[i]->soDigitos();
        campos << Rotulado(rptRecompe::outrosAtos[i].texto, Q[i]);
    }
    campos << Rotulado("SUPLEMENTAÇÃO A SER PAGA REFERENTE AO CORRENTE MÊS R$", VALOR1);
    return ficha(campos, 2);
}

void frmLancamentoAtosRecompe::mostraFiguras(const gratuitos::Certidao &certidao)
{
    if (referencia.isValid()) mes->setText(Functions::PrimeiraMaiuscula(Functions::NomeMes(referencia.month())));
    ano->setText(referencia.toString("yyyy"));
    for (int e = 0; e < gratuitos::especies; ++e) {
        for (int dado = 0; dado < gratuitos::dados; ++dado) {
            const QString &valor = certidao.colunas[e].valores[dado];
            const bool contagem = dado >= gratuitos::cancelamentos;
            colunas[e][dado]->setText(contagem && valor.isEmpty() ? "0" : valor);
        }
        CAN[e]->setText(certidao.colunas[e].termosCancelados);
    }
}

gratuitos::Certidao frmLancamentoAtosRecompe::digitada() const
{
    gratuitos::Certidao certidao{referencia};
    for (int e = 0; e < gratuitos::especies; ++e) {
        for (int dado = 0; dado < gratuitos::dados; ++dado)
            certidao.colunas[e].valores[dado] = colunas[e][dado]->texto().trimmed();
        certidao.colunas[e].termosCancelados = CAN[e]->texto();
    }
    for (size_t i = 0; i < Q.size(); ++i) certidao.outrosAtos[i] = QString::number(Functions::Valor(Q[i]->texto()));
    return certidao;
}

void frmLancamentoAtosRecompe::sbEmitirRelatorio()
{
    const std::optional<qint64> centavos = dinheiro::digitadoOuZero(VALOR1->texto());
    if (!centavos && !VALOR1->texto().isEmpty()) return avisaNoCampo("Valor inválido!", VALOR1);
    gratuitos::Certidao certidao = digitada();
    certidao.valor = "R$ " + dinheiro::texto(centavos.value_or(0));
    rptRecompe(certidao).mostraModal();
}
