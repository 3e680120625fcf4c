#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "core/globais.h"
#include "core/printing/frmImpressora.h"
#include "core/sessao.h"
#include "death/frmObito.h"
#include "death/frmObitoSimplificado.h"
#include "escritorio.h"
#include "exports/national_centre/frmGeraXMLSegundaVIaCRCNacional.h"
#include "fees_seals/frmSelos.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmSegundaViaCasamento.h"
#include "models/frmIndicaTermos.h"
#include "security_paper/frmConsumoPapel.h"

namespace {
constexpr int porModelos = 6000, semModelos = 5620; ///< offices
const QString semODigitado = "Há dados digitados que não foram gravados e não sairão no documento. Continua?";

/// A birth, a marriage and a death, each with the key 5. All that leaves them is written down.
class Saidas : public Escritorio {
protected:
    using Saida = std::function<void(const std::function<void()> &entretanto)>;

    Saidas()
    {
        CodigoServentiaCNJ = "12345";
        for (QString *direito :
             {&Acesso.NaImpriCertidao, &Acesso.CaImpriCertidao, &Acesso.ObImpriCertidao, &Acesso.NaImpriLivro,
              &Acesso.CaImpriLivro, &Acesso.ObImpriLivro, &Acesso.NaAlteraRegistros, &Acesso.CaAlteraRegistros,
              &Acesso.ObAlteraRegistro, &Acesso.NaGeraLog, &Acesso.CaGeraLog, &Acesso.ObGeraLog, &Altera2ViaCa})
            *direito = "S";
        le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, dt_registro, dt_nascimento, no_pessoa, cd_situacao, "
           "nu_matriculaCNJ) VALUES (5, 15, '002 A', '007', '1950-02-03', '01/02/1950', 'ANA', 0, '0123450155 1950 1')");
        le("INSERT INTO NA_DECLARANTE (ID, cd_pessoa, cd_declaracao) VALUES (5, 2, 0)");
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, cd_tipo_cas, nu_registro, nu_livro, nu_folha, dt_processo, "
           "dt_casamento, regime_casamento, no_noivo, no_noiva, cd_situacao_termo, nu_matriculaCNJ) VALUES (5, 12, 0, 77, "
           "'003 B', '045', '2004-04-01', '2004-05-10', 'Do Regime de Separação de Bens', 'JOSE', 'EVA', 0, '0123450155 2004 "
           "2')");
        le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, dt_cadastro, dt_falecimento, no_pessoa, cd_tipo, "
           "CD_SITUACAO, nu_matriculaCNJ) VALUES (5, 7, '001 C', '004', '1980-01-10', '09/01/1980', 'RUI', 0, 0, "
           "'0123450155 1980 4')");
        QString motivo;
        EXPECT_TRUE(PapelSeguranca::gravaLote({77, "AB", 1, 99}, motivo));
        respondeSemTela = [this](const QString &texto) {
            avisos << texto;
            if (texto.startsWith("Arquivo gerado")) saiu << texto.section('\\', -1);
            return texto != "Ativa Selo?" && texto != semODigitado;
        };
        atendeNoTeste = [this](clsJanela *j) {
            anota(j);
            j->descarrega();
        };
    }

    void anota(clsJanela *janela)
    {
        if (auto *f = dynamic_cast<frmSelos *>(janela)) {
            saiu << "cobra " + QStringList{f->txtNuTermo->texto(), f->txtNuLivro->texto(), f->txtNuFolha->texto(),
                                           f->mskDtRegistro->texto(), f->txtObs->texto()}
                                   .join('|');
        } else if (auto *f = dynamic_cast<frmConsumoPapel *>(janela)) {
            const QString numero = QString("AB%1").arg(++folha, 9, 10, QChar('0'));
            const bool primeira = f->cmdConfVia1->isEnabled();
            (primeira ? f->txtNumero1 : f->txtNumero2)->setText(numero);
            (primeira ? f->cmdConfVia1 : f->cmdConfVia2)->click();
            saiu << "papel " + le("SELECT TIPOATO, CAST(nu_termo AS INTEGER), nu_livro, nu_folha, dt_registro, "
                                  "substr(m.NU_MATRICULACNJ, 12) FROM SE_CONTROLE_PAPEL m JOIN SE_CONSUMO_PAPEL USING "
                                  "(nu_papel) WHERE nu_papel = '" +
                                  numero + "'");
        } else if (auto *f = dynamic_cast<frmIndicaTermos *>(janela)) {
            saiu << "modelo " + f->File1->texto().section('.', 0, 0);
            f->File1->currentItem()->setSelected(true);
            f->cmdAbrirModelo->click();
        } else if (auto *f = dynamic_cast<frmImpressora *>(janela)) {
            f->cmdImprimir->click();
        } else if (auto *f = dynamic_cast<frmGeraXMLSegundaVIaCRCNacional *>(janela)) {
            f->txtCodPedido->setText("1");
            f->cmdConfirmar->click();
        } else {
            ADD_FAILURE() << "opened: " << qPrintable(janela->objectName());
        }
    }

    /// The clerk types over place and name, and presses the button without storing them.
    template <class Janela>
    static Saida pelo(QPushButton *Janela::*botao)
    {
        return [botao](const std::function<void()> &entretanto) {
            const auto j = janela<Janela>();
            EXPECT_TRUE(j->carrega(5));
            j->txtCdRegistro->setText("99");
            j->txtNuLivro->setText("999 Z");
            if constexpr (requires { j->txtNoPessoa; })
                j->txtNoPessoa->setText("OUTRO");
            else
                j->txtNoNoivo->setText("OUTRO");
            entretanto();
            (*j.*botao)->click();
            j->descarrega();
        };
    }
    static Saida xml(Banco livro)
    {
        return [livro](const std::function<void()> &entretanto) {
            entretanto();
            frmGeraXMLSegundaVIaCRCNacional::abre(livro, 5, nullptr);
        };
    }

    /// She clicks into each field, then goes through them by the keyboard, and types nothing.
    static void passaPorTudo(clsJanela &janela)
    {
        QList<QTabWidget *> abas = janela.findChildren<QTabWidget *>();
        abas.prepend(nullptr); // what stands beside them
        for (QTabWidget *paginas : abas)
            for (int i = 0; i < (paginas ? paginas->count() : 1); ++i) {
                if (paginas) paginas->setCurrentIndex(i);
                for (QWidget *campo : janela.findChildren<QWidget *>()) {
                    auto *lista = qobject_cast<ctlCombo *>(campo);
                    const bool texto = qobject_cast<ctlTexto *>(campo) || qobject_cast<ctlMascara *>(campo);
                    if (!campo->isVisible() || !campo->isEnabled() || !(lista || texto)) continue;
                    QTest::mousePress(campo, Qt::LeftButton);
                    if (lista) lista->hidePopup();
                    QTest::mouseRelease(campo, Qt::LeftButton);
                }
            }
        constexpr int maisQueQualquerJanela = 250;
        for (int i = 0; i < maisQueQualquerJanela; ++i) {
            QApplication::processEvents(); // what sends the focus on, or back
            tecla(Qt::Key_Tab);
        }
    }
    /// How a button that prints the stored record treats what she has typed since.
    template <class Janela>
    void confereDigitado(QPushButton *Janela::*botao, ctlTexto *Janela::*campo, int cartorio)
    {
        SCOPED_TRACE(qPrintable((janela<Janela>().get()->*botao)->objectName()));
        Config.CodServentia = cartorio;
        const auto j = janela<Janela>();
        ASSERT_TRUE(j->carrega(5));
        mostra(j.get());
        passaPorTudo(*j);
        const auto imprime = [&] {
            avisos.clear();
            saiu.clear();
            papel.clear();
            (*j.*botao)->click();
            return !saiu.isEmpty() || !papel.isEmpty();
        };
        EXPECT_TRUE(imprime());
        EXPECT_FALSE(avisos.contains(semODigitado)) << qPrintable(j->objectName());
        mostra(j.get()); // back from the models
        clsJanela::foca(*j.*campo);
        digita("X");
        EXPECT_FALSE(imprime());
        EXPECT_EQ(avisos.value(avisos.size() - 1), semODigitado);
        j->descarrega();
    }

    QString sai(
        const Saida &saida, int cartorio, const std::function<void()> &entretanto = [] {})
    {
        Config.CodServentia = cartorio;
        for (QStringList *antes : {&saiu, &papel, &avisos}) antes->clear();
        for (const char *log : {"NA_LOG", "CA_LOG", "OB_LOG"}) le(QString("DELETE FROM ") + log);
        saida(entretanto);
        if (!papel.isEmpty()) saiu << "folha";
        const QString auditoria =
            le("SELECT cd_registro, no_movim FROM NA_LOG UNION ALL SELECT cd_registro, no_movim FROM CA_LOG "
               "UNION ALL SELECT cd_registro, no_movim FROM OB_LOG");
        if (!auditoria.isEmpty()) saiu << auditoria;
        return saiu.join(", ");
    }

    QStringList saiu, avisos;
    int folha = 0;
};
} // namespace

TEST_F(Saidas, nameTheStoredRecordAndNeverACancelledOne)
{
    const QString nascimento = "15|002 A|007|03/02/1950", casamento = "77|003 B|045|10/05/2004", obito = "7|001 C|004|10/01/1980";
    const struct {
        Saida saida;
        int cartorio;
        QString esperado;
        QString clsPermissao::*direito = nullptr;
    } casos[] = {
        {pelo<frmNascimento>(&frmNascimento::cmdRegistraAto), porModelos, "cobra " + nascimento + "|Nascimento de: ANA"},
        {pelo<frmNascimento>(&frmNascimento::cmdImprimeModelos), porModelos,
         "papel 0|" + nascimento + "|1950 1, modelo Certidão de nascimento, 15|IMPR.CERTIDÃO", &clsPermissao::NaImpriCertidao},
        {pelo<frmNascimento>(&frmNascimento::cmdCertidao), semModelos, "folha, 15|IMPRESSÃO CERTIDÃO",
         &clsPermissao::NaImpriCertidao},
        {pelo<frmNascimento>(&frmNascimento::cmdImprimeLivro), semModelos, "folha, 15|IMPRESSÃO LIVRO",
         &clsPermissao::NaImpriLivro},
        {pelo<frmSegundaViaNA>(&frmSegundaViaNA::cmdRegistraAto), porModelos, "cobra " + nascimento + "|2a.V.Nas.: ANA"},
        {pelo<frmSegundaViaNA>(&frmSegundaViaNA::cmdImprimeCertidao), porModelos,
         "papel 1|" + nascimento + "|1950 1, modelo Certidão de nascimento, 15|IMPR.CERTIDÃO", &clsPermissao::NaImpriCertidao},
        {xml(Banco::NA), porModelos, "NA15.XML", &clsPermissao::NaImpriCertidao},

        {pelo<frmCasamento>(&frmCasamento::cmdRegistraAto), porModelos, "cobra 77|003 B|045|01/04/2004|Cas.de: JOSE e  EVA"},
        {pelo<frmCasamento>(&frmCasamento::cmdDocumentos), porModelos,
         "papel 2|77|003 B|045|01/04/2004|2004 2, modelo Certidão de casamento, 77|IMPR.CERTIDÃO",
         &clsPermissao::CaImpriCertidao},
        {pelo<frmCasamento>(&frmCasamento::cmdImprimeLivro), semModelos, "folha", &clsPermissao::CaImpriLivro},
        {pelo<frmSegundaViaCasamento>(&frmSegundaViaCasamento::cmdRegistraAto), porModelos,
         "cobra " + casamento + "|2a.V.Cas.: JOSE e  EVA"},
        {pelo<frmSegundaViaCasamento>(&frmSegundaViaCasamento::cmdImprimeModelos), porModelos,
         "papel 3|" + casamento + "|2004 2, modelo Certidão de casamento, 77|IMPR.CERTIDÃO", &clsPermissao::CaImpriCertidao},
        {pelo<frmSegundaViaCasamento>(&frmSegundaViaCasamento::cmdImprimir), semModelos, "folha", &clsPermissao::CaImpriCertidao},
        {xml(Banco::CA), porModelos, "CA77.XML", &clsPermissao::CaImpriCertidao},

        {pelo<frmObito>(&frmObito::cmdRegistraAto), porModelos, "cobra " + obito + "|Óbito de: RUI"},
        {pelo<frmObito>(&frmObito::cmdImprimeModelos), porModelos,
         "papel 4|" + obito + "|1980 4, modelo Certidão de óbito, 7|IMPR.CERTIDÃO", &clsPermissao::ObImpriCertidao},
        {pelo<frmObito>(&frmObito::cmdCertidao), semModelos, "folha, 7|IMPRESSÃO CERTIDÃO", &clsPermissao::ObImpriCertidao},
        {pelo<frmObito>(&frmObito::cmdImprimeLivro), semModelos, "folha, 7|IMPRESSÃO LIVRO", &clsPermissao::ObImpriLivro},
        {pelo<frmObitoSimplificado>(&frmObitoSimplificado::cmdRegistraAto), porModelos, "cobra " + obito + "|Óbito de: RUI"},
        {pelo<frmObitoSimplificado>(&frmObitoSimplificado::cmdCertidao), porModelos,
         "papel 5|" + obito + "|1980 4, modelo Certidão de óbito, 7|IMPR.CERTIDÃO", &clsPermissao::ObImpriCertidao},
        {pelo<frmObitoSimplificado>(&frmObitoSimplificado::cmdCertidao), semModelos, "papel 5|" + obito + "|1980 4, folha",
         &clsPermissao::ObImpriCertidao},
        {xml(Banco::OB), porModelos, "OB7.XML", &clsPermissao::ObImpriCertidao},
    };
    const auto situacao = [this](int qual) { // as another workstation leaves them
        for (const char *sql : {"NASCIMENTO SET cd_situacao", "CASAMENTO SET cd_situacao_termo", "OBITO SET CD_SITUACAO"})
            le(QString("UPDATE %1 = %2").arg(sql).arg(qual));
    };
    for (const auto &caso : casos) {
        SCOPED_TRACE(qPrintable(caso.esperado));
        EXPECT_EQ(sai(caso.saida, caso.cartorio), caso.esperado);
        EXPECT_EQ(sai(caso.saida, caso.cartorio, [&] { situacao(1); }), "");
        EXPECT_EQ(avisos.value(avisos.size() - 1), "Registro já cancelado!!");
        EXPECT_EQ(sai(caso.saida, caso.cartorio), "");
        situacao(0);
        if (!caso.direito) continue;
        Acesso.*caso.direito = "N";
        EXPECT_EQ(sai(caso.saida, caso.cartorio), "");
        Acesso.*caso.direito = "S";
    }
}

TEST_F(Saidas, theStoredRecordIsNotPrintedOverWhatSheHasTypedSince)
{
    for (const char *tabela : {"NASCIMENTO", "OBITO"}) // leaving the page's box drops the point
        le(QString("UPDATE %1 SET nu_folha = '1.007'").arg(tabela));
    confereDigitado<frmNascimento>(&frmNascimento::cmdImprimeModelos, &frmNascimento::txtNoMae, porModelos);
    confereDigitado<frmSegundaViaNA>(&frmSegundaViaNA::cmdImprimeCertidao, &frmSegundaViaNA::txtNoMae, porModelos);
    confereDigitado<frmCasamento>(&frmCasamento::cmdDocumentos, &frmCasamento::txtMaeNoiva, porModelos);
    confereDigitado<frmSegundaViaCasamento>(&frmSegundaViaCasamento::cmdImprimeModelos, &frmSegundaViaCasamento::txtMaeNoivo,
                                            porModelos);
    confereDigitado<frmObito>(&frmObito::cmdImprimeModelos, &frmObito::txtMae, porModelos);
    confereDigitado<frmObito>(&frmObito::cmdCertidao, &frmObito::txtMae, semModelos);
    confereDigitado<frmObito>(&frmObito::cmdImprimeLivro, &frmObito::txtMae, semModelos);
    confereDigitado<frmObitoSimplificado>(&frmObitoSimplificado::cmdCertidao, &frmObitoSimplificado::txtMae, porModelos);
}

TEST_F(Saidas, aCoupleWithoutATermGetsOnlyThePapersOfItsProcess)
{
    le("UPDATE CASAMENTO SET nu_registro = 0, nu_livro = ' ', nu_folha = ' '");
    Acesso.CaImpriCertidao = "N"; // these are open to all
    ObrigaMarcarSelo = 2;         // and bear no seal
    EXPECT_EQ(sai(pelo<frmCasamento>(&frmCasamento::cmdRegistraAto), porModelos), "cobra 12|HAB||01/04/2004|Cas.de: JOSE e  EVA");
    EXPECT_EQ(sai(pelo<frmCasamento>(&frmCasamento::cmdDocumentos), porModelos),
              "papel 2|0|||01/04/2004|2004 2, modelo Requerimento de habilitação, 0|IMPR.CERTIDÃO");
    Acesso.CaImpriCertidao = "S";
    for (QPushButton *frmSegundaViaCasamento::*botao :
         {&frmSegundaViaCasamento::cmdRegistraAto, &frmSegundaViaCasamento::cmdImprimeModelos})
        EXPECT_EQ(sai(pelo<frmSegundaViaCasamento>(botao), porModelos), "");
    EXPECT_EQ(sai(xml(Banco::CA), porModelos), "");
    EXPECT_EQ(avisos, QStringList("Este casamento ainda não foi realizado: sem termo não há certidão."));
}
