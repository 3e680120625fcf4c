#include "Balcao.h"
#include "arquivos.h"
#include "cash/bobina.h"
#include "cash/frmPedidos.h"
#include "cash/frmVisualizaRecibo.h"
#include "core/records/clsEscolha.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmSelos.h"
#include "fees_seals/frmSelosTipoCertidao.h"
#include "marriage/processos.h"
#include "models/frmIndicaTermos.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"
#include "startup/MDIStart.h"

Balcao::~Balcao()
{
    janelas.clear();
    delete principal();
}

void Balcao::entra()
{
    carregaSessao("ADMIN");
    Acesso.carrega("ADM");
    mostra(principal());
    aplicaDireitos();
}

void Balcao::noDia(int dia, int mes) { Estacao::relogioNoTeste.setDate({2024, mes, dia}); }

void Balcao::achaNascimento(const QString &nome, const QString &para)
{
    atende<frmPesquisa>([=, this](frmPesquisa &) {
        digita(nome);
        atalho(Qt::Key_L);
        espera("Confirma estas informações para " + para + '?');
        tecla(Qt::Key_F2);
    });
}

void Balcao::achaCasamento(const QString &noivo, const QString &para)
{
    atende<frmPesquisaCasamento>([=, this](frmPesquisaCasamento &) {
        digita(noivo);
        atalho(Qt::Key_L);
        espera("Confirma estas informações para " + para + '?');
        tecla(Qt::Key_F2);
    });
}

void Balcao::escolheLivro(const QString &botao)
{
    atende<clsEscolha>([=](clsEscolha &escolha) {
        for (QPushButton *opcao : escolha.findChildren<QPushButton *>())
            if (opcao->text() == botao) preenche(opcao);
        segue();
    });
}

void Balcao::cobra(const Servico &servico, const QString &registrado, std::function<void()> depois)
{
    atende<frmSelos>([=, this](frmSelos &selos) {
        atalho(Qt::Key_G);
        digita(servico.grupo);
        segue();
        if (servico.grupo == QString::number(grupoCertidaoGratuita))
            atende<frmSelosTipoCertidao>([](frmSelosTipoCertidao &) { atalho(Qt::Key_C); });
        espera("Confirma o Lançamento?");
        if (!servico.gratuito()) {
            espera("Deseja Lançar no caixa?");
            atende<frmParcelamento>([=](frmParcelamento &pagamento) {
                EXPECT_EQ(pagamento.txtValorTotal->texto(), servico.preco);
                atalho(Qt::Key_O);
            });
        }
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?");
        emiteRecibo(servico, registrado);
        atalho(Qt::Key_C);
        preenche(selos.cmdRetornar);
        segue();
        depois();
    });
}

void Balcao::emiteRecibo(const Servico &servico, const QString &registrado)
{
    atende<frmPedidos>([=, this](frmPedidos &pedido) {
        espera("Deseja incluir este ATO no recibo ?");
        espera("Informe a quantidade de ocorrências - " + pedido.FxGridAtos->valor(1) +
                   " por ato: \n\nValor (R$): " + servico.preco,
               "1");
        segue();
        digita("rui lima");
        segue();
        segue();
        espera("Confirma impressão do Recibo?");
        atende<frmVisualizaRecibo>([](frmVisualizaRecibo &) { segue(); });
        segue();
        const QString recibo = tiraSaida().simplified();
        for (const QString &trecho : {registrado, "TOTAL.....R$: " + servico.preco})
            EXPECT_TRUE(recibo.contains(trecho)) << qPrintable(trecho + " in " + recibo);
        pedido.cmdRetornar->click();
    });
}

void Balcao::imprime(const QStringList &modelos)
{
    atende<frmIndicaTermos>([=](frmIndicaTermos &lista) {
        for (const QString &modelo : modelos) {
            const auto achados = lista.File1->findItems(modelo, Qt::MatchStartsWith);
            ASSERT_EQ(achados.size(), 1) << qPrintable(modelo);
            achados[0]->setSelected(true);
        }
        atalho(Qt::Key_A);
        atalho(Qt::Key_F);
    });
}

void Balcao::imprimeCertidao(const QStringList &modelos)
{
    espera(recomendacoes);
    espera("Deseja informar o Número do papel de Segurança?", false);
    imprime(modelos);
}

void Balcao::confereImpresso(const QStringList &trechos)
{
    ASSERT_EQ(iniciados.size(), 1);
    const QString texto = documentoAberto(iniciados.takeFirst());
    for (const QString &trecho : trechos) EXPECT_TRUE(texto.contains(trecho)) << qPrintable(trecho);
    EXPECT_FALSE(texto.contains("<!") || texto.contains("<%")); // a field that nobody filled
}
