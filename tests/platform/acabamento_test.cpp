#include "core/records/clsJanelaRegistro.h"
#include "escritorio.h"
#include "platform/estilo.h"
#include <QWindow>

namespace {
struct Ficha : clsJanelaRegistro {
    Ficha() : clsJanelaRegistro("Ficha", "Ficha")
    {
        cmdRetorna->setText("&Retorna");
        cmdCorretor->setText("&Corretor");
        cmdConfirma->setText("&Confirma");
        mskCPF->setMascara("###.###.###-##");
        monta(coluna({txtNome, mskCPF, grade, botoes({cmdRetorna, cmdCorretor, cmdConfirma})}));
        for (QPushButton *b : {cmdRetorna, cmdCorretor, cmdConfirma}) ao(b, [this, b] { apertados += b->text(); });
    }
    CONTROLES(ctlTexto, txtNome)
    CONTROLES(ctlMascara, mskCPF)
    CONTROLES(ctlGrade, grade)
    CONTROLES(QPushButton, cmdRetorna, cmdCorretor, cmdConfirma)
    QString apertados;
};
} // namespace

TEST_F(Escritorio, cadaBotaoTemSuaLetra)
{
    Ficha j;
    mostra(&j);
    EXPECT_TRUE(destacado(j.cmdConfirma));
    EXPECT_GT(j.cmdRetorna->x(), j.cmdConfirma->x());
    EXPECT_EQ(legendaComAtalho(j.cmdCorretor), "C&orretor");
    tecla(Qt::Key_C, Qt::AltModifier);
    tecla(Qt::Key_O, Qt::AltModifier);
    j.cmdCorretor->setText("&Cancela"); // it shares the letter again
    tecla(Qt::Key_C, Qt::AltModifier);
    EXPECT_EQ(j.apertados, "&Confirma&Corretor&Confirma");
}

TEST_F(Escritorio, molduraDoRegistroApertaORetorno)
{
    Ficha j;
    mostra(&j);
    QCloseEvent pelaMoldura;
    QCoreApplication::sendEvent(j.windowHandle(), &pelaMoldura);
    QCoreApplication::processEvents();
    EXPECT_TRUE(j.isVisible());
    j.descarrega();
    EXPECT_FALSE(j.isVisible());
    EXPECT_EQ(j.apertados, "&Retorna");
}

TEST_F(Escritorio, mascaraAceitaTeclasDepoisDeMensagem)
{
    Ficha j;
    mostra(&j);
    j.mskCPF->setText("___.___.___-__");
    j.mskCPF->setFocus(Qt::ActiveWindowFocusReason);
    digita("12");
    EXPECT_EQ(j.mskCPF->texto(), "12_.___.___-__");
}

TEST_F(Escritorio, gradeAlinhaQuantiasEAlargaONome)
{
    Ficha j;
    j.resize(700, 300);
    j.grade->colunas({{"Nome", 3000}, {"Valor", 1500}});
    j.grade->dados(clsBaseRc(Banco::RC).Executa("SELECT 'Certidão' AS nome, 1012.5 AS valor"));
    mostra(&j);
    const QModelIndex valor = j.grade->model()->index(0, 1);
    EXPECT_EQ(valor.data().toString(), "1.012,50");
    EXPECT_TRUE(valor.data(Qt::TextAlignmentRole).toInt() & Qt::AlignRight);
    EXPECT_EQ(j.grade->columnWidth(0), j.grade->viewport()->width() - 100);
    EXPECT_EQ(j.grade->rowHeight(0), alturaDaLinha);
}

TEST_F(Escritorio, campoDeLeituraFicaCinzaOuDaCorQueLheDao)
{
    ctlTexto campo;
    campo.setReadOnly(true);
    const auto fundo = [&] { return campo.grab().toImage().pixelColor(campo.rect().center()); };
    EXPECT_EQ(fundo(), Tinta::travado);
    QPalette cores;
    cores.setColor(QPalette::Base, Qt::red);
    campo.setPalette(cores);
    EXPECT_EQ(fundo(), QColor(Qt::red));
}

TEST_F(Escritorio, senhaMostraOSeuSinal)
{
    ctlTexto senha;
    senha.senha('#');
    senha.setText("abc");
    EXPECT_EQ(senha.displayText(), "###");
}

TEST_F(Escritorio, enterRespondeOPadrao)
{
    respondeSemTela = nullptr;
    for (const Padrao padrao : {Padrao::Sim, Padrao::Nao}) {
        QTimer::singleShot(0, [] {
            QWidget *caixa = QApplication::activeModalWidget();
            EXPECT_GE(caixa->width(), 360);
            QTest::keyClick(caixa, Qt::Key_Return);
        });
        EXPECT_EQ(pergunta("Confirma?", padrao), padrao == Padrao::Sim);
    }
}

// The next field's text may be under way when a question opens.
TEST_F(Escritorio, aNameThatIsBeingTypedAnswersNoQuestion)
{
    respondeSemTela = nullptr;
    const auto aberta = [] { return QApplication::activeModalWidget() != nullptr; };
    for (const auto &[digitado, espera, sim] : {std::tuple("n", false, false),
                                                {"sn", false, true}, // at once: her next letters go elsewhere
                                                {" ", false, true},
                                                {"Serra nova\r", true, true}}) {
        SCOPED_TRACE(digitado);
        QTimer::singleShot(0, [=] {
            ASSERT_TRUE(QTest::qWaitFor([] { return QApplication::focusWidget() != nullptr; }));
            for (const char letra : std::string(digitado))
                if (aberta())
                    QTest::keyClick(QApplication::focusWidget(), letra, isupper(letra) ? Qt::ShiftModifier : Qt::NoModifier);
            EXPECT_EQ(aberta(), espera);
            EXPECT_TRUE(QTest::qWaitFor([=] { // Enter answers again when she has looked up
                if (aberta()) tecla(Qt::Key_Return);
                return !aberta();
            }));
        });
        EXPECT_EQ(pergunta("A naturalidade do pai é a mesma da mãe?"), sim);
    }
}
