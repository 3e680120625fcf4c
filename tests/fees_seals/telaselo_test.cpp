#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmEstampaSelos.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmPesquisaAtos.h"
#include "fees_seals/frmPesquisaSelo.h"
#include "fees_seals/frmSelos.h"
#include "platform/Caminhos.h"
#include <QApplication>
#include <QClipboard>

TEST_F(Escritorio, estampaDoSelo)
{
    Caminhos::criaPasta("C:\\Vessora");
    atende<frmEstampaSelos>([this](frmEstampaSelos &f) {
        mostra(&f);
        fotografa(&f, "frmEstampaSelos-selo");
        espera("Estampa do Selo Digital copiada com sucesso!");
        f.cmdCopiar->click();
        const QImage copiada = QApplication::clipboard()->image();
        EXPECT_EQ(copiada.size(), f.fmeEstampa->size());
        espera("Salvar Estampa do Selo Digital", "C:\\Vessora\\estampa.jpg");
        espera("Estampa do Selo Digital salva com sucesso!\r\n\r\nCaminho: C:\\Vessora\\estampa.jpg");
        f.cmdSalvar->click();
        EXPECT_EQ(QImage(Caminhos::nativo("C:\\Vessora\\estampa.jpg")).size(), copiada.size());
        f.cmdRetornar->click();
    });
    frmEstampaSelos::mostraEstampa("012345.ABC1907.00001", "Emol.: R$16,57   Encargos: R$4,15   Total: R$20,72");
}

static void digitaEm(QLineEdit *campo, const char *texto)
{
    campo->setFocus();
    campo->selectAll();
    QTest::keyClicks(campo, texto);
}

class Cobrar : public Escritorio {
protected:
    Cobrar()
    {
        CodigoServentiaCNJ = "12345";
        Config.ReterFARPEN = 1;
        le("UPDATE SE_ATOS SET VALOR_EMOL = 16.57, VALOR_FISCALIZACAO = 1.66, VALOR_FADESPES = 0.83, VALOR_FUNEMP = 0.83, "
           "VALOR_FUNCAD = 0.83, VR_RUDAVEL = 0, valor_ato = 20.72, tipo_selo = 4, qtde_selo = 1 WHERE cd_ato IN (17, 18, 21, "
           "63)");
        le("INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao, CD_SERIE, selo_inicial, selo_final) "
           "VALUES (7, '24', 4, 0, 'ABC', 1, 4)");
        le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, cd_ato) VALUES ('ABC00001', '24', 7, 0, 0), "
           "('ABC00002', '24', 7, 0, 0), ('ABC00003', '24', 7, 0, 0), ('ABC00004', '24', 7, 0, 0)");
    }
    void paga()
    {
        espera("Deseja Lançar no caixa?");
        atende<frmParcelamento>([](frmParcelamento &p) { p.btnOkTotal->click(); });
    }
};

TEST_F(Cobrar, umAto)
{
    atende<frmSelos>([this](frmSelos &f) {
        mostra(&f);
        EXPECT_TRUE(f.cmdAtivaSelos->hasFocus()); // not the term
        espera("Não foi informado nenhum ato.");
        f.cmdAtivaSelos->click();
        EXPECT_TRUE(f.txtCodAto->hasFocus());

        atende<frmPesquisaAtos>([](frmPesquisaAtos &p) { p.cmdCancelar->click(); });
        tecla(Qt::Key_Return);
        mostra(&f);

        digitaEm(f.txtCodAto, "17"); // an act of the notary
        espera("Ato não encontrado!");
        tecla(Qt::Key_Tab);
        QTest::qWait(1);
        EXPECT_TRUE(f.txtCodAto->hasFocus());
        espera("Ato não encontrado!");
        f.cmdAtivaSelos->click();
        QTest::qWait(1);

        f.optNotas->setChecked(true);
        EXPECT_EQ(f.txtNuTermo->texto() + f.txtNuLivro->texto() + f.txtNuFolha->texto(), "");
        digitaEm(f.txtCodAto, "17");
        espera("Para realizar o Registro desse Ato é necessário utilizar o módulo de Reconhecimento de Firma.");
        espera("Deseja abrir a tela de Reconhecimento de Firma?", false);
        tecla(Qt::Key_Tab);
        EXPECT_EQ(f.txtCodAto->texto(), "");
        digitaEm(f.txtCodAto, "21");
        espera("Deseja informar a quantidade de ocorrências?", false);
        espera("Favor informar o Valor de Referência para o emolumento.");
        tecla(Qt::Key_Tab);
        QTest::qWait(1);
        EXPECT_TRUE(f.txtValorRef->hasFocus());
        fotografa(&f, "frmSelos-escritura");
        espera("Favor preencher o campo Valor de Referência corretamente!");
        f.cmdAtivaSelos->click();
        digitaEm(f.txtValorRef, "x12,5");
        tecla(Qt::Key_Tab);
        EXPECT_EQ(f.txtValorRef->texto(), "12.50");
        for (const auto &[valor, lido] : {std::pair("1.500.000", "1500000.00"),
                                          {"1.500.000,00", "1500000.00"},
                                          {"150.000", "150000.00"},
                                          {"150.5", "150.50"}}) {
            f.txtValorRef->clear();
            digitaEm(f.txtValorRef, valor);
            tecla(Qt::Key_Tab);
            EXPECT_EQ(f.txtValorRef->texto(), lido) << valor;
        }

        f.optRudavel->setChecked(true);
        EXPECT_EQ(f.txtNuTermo->texto() + f.txtNuLivro->texto() + f.txtNuFolha->texto(), "12012 A034");
        digitaEm(f.txtCodAto, "63");
        espera("Deseja informar a quantidade de ocorrências?", false);
        tecla(Qt::Key_Return);
        EXPECT_TRUE(f.cmbTipoLote->isEnabled());
        EXPECT_EQ(f.cmbTipoLote->texto() + '|' + f.lblvalor->text(), "Selo Digital|R$ 20,72");
        f.txtQtde->setValue(2);
        f.chkAtoGratuito->setChecked(true);
        EXPECT_EQ(f.lblvalor->text(), "R$ 0,00");
        espera("Não foi informada a observação do ato gratuito.");
        f.cmdAtivaSelos->click();
        f.chkAtoGratuito->setChecked(false);
        espera("Não existem selos cadastrados. Favor confirmar o registro do ato antes de gerar a estampa!");
        f.cmdGerarEstampaSelos->click();

        espera("Confirma o Lançamento?");
        paga();
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?", false);
        f.cmdAtivaSelos->click();
        fotografa(&f, "frmSelos-feita");
        EXPECT_EQ(f.lstCertidao->texto(0) + f.lblQuantosCertidao->text() + f.lblAno->text() + f.lblSeq->text(), "ABC0000102247");
        EXPECT_FALSE(f.cmdAtivaSelos->isEnabled());
        atende<frmEstampaSelos>([](frmEstampaSelos &e) {
            EXPECT_EQ(e.lblSeloDigitalEstampa->text() + '|' + e.lblEmolEstampa->text(),
                      "012345.ABC2407.00001|Emol.: R$16,57   Encargos: R$4,15   Total: R$20,72");
            e.cmdRetornar->click();
        });
        f.cmdGerarEstampaSelos->click();
        f.cmdRetornar->click();
    });
    TipoAberturaSelo = AberturaSelo::Nascimento;
    clsSelos::ChamaTeleDeAtivaSelo({"12", "012 A", "034", QDate(2024, 3, 4), "Nascimento de: ANA", 10});
    EXPECT_EQ(le("SELECT NU_SELO, cd_ato, NU_TERMO, NU_LIVRO, DT_REGISTRO, no_observacao FROM SE_SELOS WHERE CD_SITUACAO = 1"),
              "ABC00001|63|000012|012 A|04/03/2024|Nascimento de: ANA ABC00002|63|000012|012 A|04/03/2024|Nascimento de: ANA");
    EXPECT_EQ(le("SELECT VALOR, HISTORICO, CD_ORIGEM, TIPO_ORIGEM FROM SE_CAIXA"), "41,44|Nascimento de: ANA|10|1");
}

TEST_F(Cobrar, selosDasEtiquetas)
{
    le("INSERT INTO FIR_CLIENTE (FCL_CO_CLIENTE, FCL_NO_CLIENTE) VALUES (5, 'ANA '), (6, 'RUI')");
    const AtosNotas firmas{Etiqueta::Reconhecimento, 4, "ANA", {5, 6}, "S", {}};
    atende<frmSelos>([this](frmSelos &f) {
        mostra(&f);
        EXPECT_EQ(f.txtCodGrupo->texto() + '|' + f.txtQtde->text() + '|' + f.txtObs->texto(),
                  "1|4|" + f.lblNomeGrupo->text() + " - ANA");
        espera("Sem valor na tabela: 6 - Busca de Papéis, Proc. e Doc Arquivados, Por Período de 3 Anos. Registrar mesmo "
               "assim?");
        espera("Confirma o Lançamento?");
        atende<frmParcelamento>([](frmParcelamento &p) {
            p.mskDtLancto->setText("05/03/2024");
            p.cmbParcelamento->setIndice(1);
            p.txtValorParcela->setTexto("10,00");
            p.mskDtVencto->setText("05/04/2024");
            p.btnOkParcela->click();
            p.btnConfirmar->click();
        });
        espera("O Parcelamento foi registrado no caixa com sucesso!");
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?", false);
        f.cmdAtivaSelos->click();
        f.cmdRetornar->click();
    });
    const auto selos = frmSelos::AtivarSelosNotas(firmas, nullptr);
    ASSERT_TRUE(selos);
    EXPECT_EQ(le("SELECT DAT_LANCTO, DT_VENCTO, VALOR, PAGO FROM SE_CAIXA"), "05/03/2024|05/04/2024|10|0");
    EXPECT_EQ(le("SELECT NU_SELO, FCL_CO_CLIENTE, FIRMA_TIPO, TIPO_SERVICO, NUM_IMOVEIS, VALOR_AVALIA FROM SE_SELOS ORDER BY 1"),
              "ABC00001|5|S|TN|1|0 ABC00002|6|S|TN|1|0 ABC00003|5|S|TN|1|0 ABC00004|6|S|TN|1|0");
    atende<frmPesquisaSelo>([this](frmPesquisaSelo &f) {
        mostra(&f);
        fotografa(&f, "frmPesquisaSelo-firmas");
        const QStringList linhas = f.txtSelos->toPlainText().split('\n');
        EXPECT_EQ(linhas.filter("CLIENTE").join('|'), "CLIENTE: ANA|CLIENTE: RUI|CLIENTE: ANA|CLIENTE: RUI");
        EXPECT_EQ(linhas.value(3), "SELO: 012345.ABC2407.00001");
        EXPECT_TRUE(linhas.value(4).startsWith("ATO: 16 - Reconhecimento"));
        f.cmdRetorna->click();
    });
    frmPesquisaSelo::mostraSelos(firmas, selos->selos, nullptr);
}

TEST_F(Cobrar, dezembroCustaOPrecoDeDezembro)
{
    le("UPDATE SE_ATOS SET VALOR_EMOL = 16.57, VALOR_FISCALIZACAO = 1.66, VR_RUDAVEL = 0, valor_ato = 20.72 WHERE cd_ato = 61");
    for (const char *tabela : {"SE_ATOS", "SE_ATOS_GRUPO"})
        le(QString("CREATE TABLE fi.%1_2024 AS SELECT * FROM %1").arg(tabela));
    le("UPDATE SE_ATOS SET VALOR_EMOL = 17.57, valor_ato = 21.72 WHERE cd_ato IN (61, 63)");
    le("DELETE FROM SE_ATOS_2024 WHERE cd_ato = 65"); // new in January
    le("UPDATE SE_ATOS SET VALOR_EMOL = 5, valor_ato = 5 WHERE cd_ato = 65");
    Estacao::relogioNoTeste = QDateTime(QDate(2025, 1, 5), QTime(9, 0));
    const auto f = nova<frmSelos>();
    f->recebe({"12", "012 A", "034", Estacao::hoje(), "Nascimento", 7});
    mostra(f.get());
    const auto valorEm = [&](const char *dia) {
        digitaEm(f->mskDtLancto, dia);
        return f->lblvalor->text();
    };
    const auto escolhe = [&](QRadioButton *opcao, ctlTexto *campo, const char *codigo) {
        opcao->setChecked(true);
        campo->setText(codigo);
        respondeSemTela = [](const QString &) { return false; };
        (opcao == f->optGrupo ? f->cmdPesquisaGrupo : f->cmdPesquisaAto)->click();
    };
    escolhe(f->optIndividual, f->txtCodAto, "65");
    EXPECT_EQ(valorEm("30122024") + valorEm("05012025"), "R$ 5,00R$ 5,00");
    escolhe(f->optIndividual, f->txtCodAto, "63");
    EXPECT_EQ(valorEm("30122024") + valorEm("05012025"), "R$ 20,72R$ 21,72");

    Cobranca c;
    c.grupo = 57;
    c.dtLancto = QDate(2024, 12, 30);
    const qint64 emDezembro = c.valor().emol;
    ASSERT_TRUE(c.semValor().isEmpty());
    c.modo = Cobranca::SomenteDae;
    ASSERT_TRUE(c.grava());
    EXPECT_EQ(le("SELECT round(total(VR_EMOLUMENTO) * 100) FROM SE_LANCAMENTO_DETALHE"), QString::number(emDezembro));
    c.dtLancto = Estacao::hoje();
    EXPECT_EQ(c.valor().emol, emDezembro + 100);
}
