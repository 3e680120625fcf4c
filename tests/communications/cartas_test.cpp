#include "Comunicacoes.h"
#include "Pane.h"
#include "communications/aviso.h"
#include "communications/cartas.h"
#include "communications/clsIntranet.h"
#include "communications/frmCaComunicacao.h"
#include "communications/frmComunicImpressasCasamento.h"
#include "communications/frmComunicImpressasObito.h"
#include "communications/frmObitoComunicacao.h"
#include "communications/frmRelatCaComunicacao.h"
#include "communications/lote.h"
#include "core/printing/frmImpressora.h"
#include "impressao.h"
#include "platform/papel.h"

using namespace Comunicacao;

class Cartas : public Comunicacoes {
protected:
    void doCasamento(const char *tag, const char *de = "5", const char *ate = "5")
    {
        const auto f = nova<frmCaComunicacao>();
        f->Tag = tag;
        mostra(f.get());
        digita(de);
        tecla(Qt::Key_Return);
        digita(ate);
        f->cmdConfirmar->click();
    }
    void doObito(const char *tag, const char *numero = nullptr)
    {
        const auto f = nova<frmObitoComunicacao>();
        f->Tag = tag;
        f->txtTermo[1]->setText("51");
        f->txtTermo[2]->setText("51");
        f->optComunica->setChecked(numero);
        f->txtNumeroComunica->setText(numero);
        atende<frmImpressora>(aceitaImpressora);
        f->cmdConfirmar->click();
    }
    template <class Janela>
    void listaAsDeHoje()
    {
        const auto f = nova<Janela>();
        f->txtDtInicial->setData(Estacao::hoje());
        f->txtDtFinal->setData(Estacao::hoje());
        espera("Imprime?");
        f->cmdConfirmar->click();
    }
    QString doCasal() { return le("SELECT nu_comunicnoivo, nu_comunicnoivo2, nu_comunicnoiva FROM CA_COMPLEMENTO"); }
    QString doFalecido() { return le("SELECT NU_COMUNIC1, NU_COMUNIC2, dt_comunic FROM OBITO"); }
    QString contador() { return le("SELECT nu_comunic FROM SISTEMA_CONFIG"); }
};

TEST_F(Cartas, porDataTodoTipoDeCasamentoTemASua)
{
    for (const char *tipo : {"0", "1", "2", "3", "4", "NULL"})
        for (const bool religioso : {false, true}) {
            le(QString("UPDATE CASAMENTO SET cd_tipo_cas = ") + tipo);
            papel.clear();
            const auto f = nova<frmCaComunicacao>();
            f->Tag = "EHFORA";
            f->optData->setChecked(true);
            f->mskDtRegistro[1]->setText("15/05/2019");
            f->mskDtRegistro[2]->setText("15/05/2019");
            (religioso ? f->optreg : f->optcivil)->setChecked(true);
            const bool acha = religioso == (tipo == QString("1"));
            if (!acha) espera("A pesquisa não retornou nenhum resultado !");
            f->cmdConfirmar->click();
            EXPECT_EQ(!papel.isEmpty(), acha) << tipo << religioso;
        }
}

TEST_F(Cartas, deCasamentoComListaERelatorio)
{
    le("UPDATE CASAMENTO SET nu_registro = 1");
    espera("Termo inicial maior que final \nVerifique!");
    doCasamento("EHFORA", "9", "5");
    EXPECT_EQ(contador(), "40");

    doCasamento("EHFORA");
    EXPECT_EQ(papel.count("\f"), 1);
    EXPECT_TRUE(saiu("COMUNICAÇÃO Nro. 000041"));
    EXPECT_TRUE(saiu("NASCIMENTO - Termo: 15 Livro: 2 A Folha: 7  em : 03/02/1990"));
    EXPECT_TRUE(saiu("CASAMENTO - Termo: 90 Livro: 3 B Folha: 12  em : 10/06/2012"));
    EXPECT_EQ(doCasal() + ' ' + contador(), "40|0|41 42");

    listaAsDeHoje<frmComunicImpressasCasamento>();
    EXPECT_TRUE(saiu("  Protocolo:000040 Reg.NASCIMENTO NOIVO: Termo: 000015 Livro: 2 A Folha: 7 Ofício Sete, Colatina-ES"));
    const auto relatorio = nova<frmRelatCaComunicacao>();
    relatorio->txtProcesso[1]->setText("5");
    espera("Num do Processo maior que final \nVerifique!");
    relatorio->cmdConfirmar->click();
    relatorio->txtProcesso[2]->setText("5");
    relatorio->cmdConfirmar->click();
    EXPECT_TRUE(saiu("Ofício Oito Linhares - ES"));
}

TEST_F(Cartas, deCasamentoSemNumero)
{
    {
        const Pane pane("UPDATE CA_COMPLEMENTO SET nu_comunicnoiva");
        espera(Pane::aviso(queda::nadaGravado));
        doCasamento("EHFORA");
    }
    le("UPDATE CASAMENTO SET cd_cart_noivo = 0, cd_cart_noivo2 = 0, cd_cart_noiva = 0");
    espera("A pesquisa não retornou nenhum resultado !");
    doCasamento("EHFORA");
    EXPECT_TRUE(papel.isEmpty());
    le("UPDATE CASAMENTO SET cd_cart_noivo = 1, cd_cart_noivo2 = 0, cd_cart_noiva = 99");
    doCasamento("EHFORA");
    EXPECT_TRUE(saiu("** Cartório para comunicação não está cadastrado !"));
    doCasamento(" ");
    EXPECT_TRUE(saiu(" Ele Nascimento: Livro:2 A  Folha:7 Termo: 15"));
    CAIXAPOSTAL.clear(); // our code is 0 then, which is no office
    espera("A pesquisa não retornou nenhum resultado !");
    doCasamento(" ");
    EXPECT_EQ(doCasal() + ' ' + contador(), "0|0|0 40");
}

TEST_F(Cartas, comecamEmUm)
{
    le("UPDATE SISTEMA_CONFIG SET nu_comunic = 0");
    doCasamento("EHFORA");
    EXPECT_TRUE(saiu("COMUNICAÇÃO Nro. 000001"));
    EXPECT_EQ(doCasal() + ' ' + contador(), "1|0|2 3");
}

TEST_F(Cartas, deObito)
{
    doObito("OUTROS");
    EXPECT_TRUE(saiu("COMUNICAÇÃO DE ÓBITO Nro.000040"));
    EXPECT_TRUE(saiu("    Termo: 20 Livro: 1 A Folha: 2\n    Termo: 33 Livro: 5 B Folha: 6"));
    EXPECT_TRUE(saiu("dia ignorado do mês de maio de "));
    EXPECT_EQ(doFalecido() + ' ' + contador(), "40|41|15/05/2019 42");
    doObito("OUTROS", "40");
    EXPECT_EQ(doFalecido(), "42|43|15/05/2019");
    listaAsDeHoje<frmComunicImpressasObito>();
    EXPECT_TRUE(saiu("CASAMENTO: Termo: 33 Livro: 5 B Folha: 6 Cartório: Ofício Sete, Cidade: Colatina-ES"));

    le("UPDATE OBITO SET cd_situacao = 1, cd_cartorio_ca = NULL");
    espera("Nenhum registro encontrado!");
    doObito("OUTROS");
    const auto relatorio = nova<frmRelatCaComunicacao>(Ato::Obito);
    relatorio->txtTermo[2]->setText("51");
    relatorio->cmdConfirmar->click();
    EXPECT_TRUE(saiu("Ofício Sete Colatina - ES"));
}

TEST_F(Cartas, obitoQueAImpressoraRecusaNaoECarimbado)
{
    papelNoTeste = [](const Papel &) { throw std::runtime_error("sem papel"); };
    espera("frmObito.AvisoExOficioMG: sem papel");
    doObito("OUTROS");
    EXPECT_EQ(doFalecido(), "0|0|");
}

TEST_F(Cartas, obitosDoProprioCartorio)
{
    le("WITH RECURSIVE n(i) AS (SELECT 10 UNION ALL SELECT i + 1 FROM n WHERE i < 35) "
       "INSERT INTO OBITO (ID, nu_registro, no_pessoa, cd_cartorio_na, cd_cartorio_ca, no_cidade_fale) SELECT i, 51, 'ANA', 1, "
       "1, '//' FROM n");
    le("INSERT INTO OB_PAIS (ID) SELECT ID FROM OBITO WHERE ID >= 10");
    doObito("PROPRIO");
    EXPECT_EQ(papel.count("\f"), 2); // 12, 13 and 1
    EXPECT_TRUE(saiu("Pagina: 03"));
    EXPECT_FALSE(saiu("JOÃO") || saiu("//"));
    EXPECT_EQ(contador(), "40");
}

TEST_F(Cartas, cabemNumaFolhaComOsNomesMaisLongos)
{
    const QString longo = "'" + QString("MARIA DA CONCEIÇÃO ").repeated(6).left(100) + "'";
    le(QString(
           "UPDATE CASAMENTO SET no_noivo = %1, no_noiva = %1, no_noiva_casada = %1, estcivil_noiva = 'viúva', cd_tipo_cas = 1, "
           "dt_inscr_religioso = '2019-05-10'")
           .arg(longo));
    le(QString("UPDATE CA_COMPLEMENTO SET no_noivo_casado = %1, no_ex_noiva = %1, no_ex_noivo = %1").arg(longo));
    le("UPDATE OBITO SET no_pessoa = " + longo);
    le(QString("UPDATE OB_PAIS SET no_pai = %1, no_mae = %1").arg(longo));
    const clsRegistros casamento = seleciona(Ato::Casamento, Situacao::EmVigor, {comTermo});
    mostraCartasDeCasamento(casamento, Conjuges::Noivo, 1);
    imprimeCartasDeCasamento(casamento, Conjuges::Noivo, 1);
    doObito("OUTROS");
    EXPECT_TRUE(saiu("    e registrado em 15/05/2019"));
    EXPECT_TRUE(saiu("    e inscrito em 15/05/2019"));
    EXPECT_EQ(papel.count("\f"), 0);
}

TEST_F(Cartas, dizemONomeDeQuemNaoOMudouENadaDoQueFoiRiscado)
{
    le("UPDATE CASAMENTO SET no_noiva_casada = 'ANA REIS  (SEM ALTERAÇÃO)', cd_tipo_cas = 0");
    le("UPDATE CASAMENTO SET estcivil_noiva = 'viúva'");
    le("UPDATE CA_COMPLEMENTO SET no_ex_noivo = '//'");
    le("UPDATE OB_PAIS SET no_pai = '//'");
    le("UPDATE OBITO SET no_cidade_fale = 'Lisboa', uf_cidade_fale = 'ET'");
    const clsRegistros casamento =
                           seleciona(Ato::Casamento, Situacao::EmVigor, {comTermo}, "", "JOIN CA_PAIS USING (nu_sequencia)"),
                       obito = seleciona(Ato::Obito, Situacao::EmVigor, {comTermo});
    const auto adotou = [this] { return saiu("adotou o nome de: ANA REIS\n") && !saiu("viúva de"); };
    mostraCartasDeCasamento(casamento, Conjuges::Noivo, 1);
    EXPECT_TRUE(adotou());
    imprimeCartasDeCasamento(casamento, Conjuges::Noivo, 1);
    EXPECT_TRUE(adotou());
    ImprimeListaProprioCartorio(casamento, 7, "", "");
    EXPECT_TRUE(saiu(" Noiva Adotado: ANA REIS\n"));
    doObito("OUTROS");
    EXPECT_TRUE(saiu("    filho de LIA SOUZA\n") && saiu(" em Lisboa\n"));

    const Destino destino = destinos(Ato::Casamento).first(), doFalecido = destinos(Ato::Obito).first();
    for (const QString &linha :
         {Aviso::linha(Ato::Casamento, *casamento.begin(), destino, 6001),
          Aviso::linha(Ato::Obito, *obito.begin(), doFalecido, 6001), linhaDoLote(Lote::Civil, *casamento.begin())})
        EXPECT_FALSE(linha.contains("SEM ALTERA") || linha.contains("//")) << qPrintable(linha);
}

TEST_F(Cartas, variasEstacoesNaoRepetemNumeros)
{
    constexpr int estacoes = 3, vezes = 4;
    papelNoTeste = [](const Papel &p) { // each letter leaves its heading as a file
        for (const QString &numero : p.textos.filter("Nro.0")) grava("C:\\Vessora\\Log\\" + numero.right(6), {});
    };
    QList<pid_t> outras;
    for (int i = 0; i < estacoes; ++i)
        outras << estacao([] {
            for (int vez = 0; vez < vezes; ++vez) {
                imprimeCartasDeObito(seleciona(Ato::Obito, Situacao::EmVigor, {comTermo}), 1);
                if (!clsIntranet::sbGeraTXT_Intranet({10}, Ato::Casamento)) return false;
            }
            return true;
        });
    for (const pid_t outra : outras) EXPECT_EQ(fim(outra), 0);
    EXPECT_EQ(Caminhos::lista("C:\\Vessora\\Log\\0*").size(), estacoes * vezes);
    EXPECT_EQ(Caminhos::lista(pastaDeSaida(Ato::Casamento) + '*').size(), estacoes * vezes);
    EXPECT_EQ(le("SELECT count(DISTINCT id_intranet) FROM CA_INTRANET_LOG WHERE nome_movto LIKE '%para cartório%'").toInt(),
              3 * estacoes * vezes);
}
