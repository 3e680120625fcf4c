#include "LivroE.h"
#include "book_e/frmLivroE_TranscricaoCasamento.h"
#include "book_e/frmLivroE_TranscricaoEstadoCivil.h"
#include "book_e/frmLivroE_TranscricaoObito.h"
#include "book_e/frmLivroE_TranscricaoOpcoesNacionalidade.h"
#include "book_e/frmLivroE_Transcricao_Nascimento.h"
#include "book_e/frmPesquisaAusencia.h"
#include "cash/frmPedidos.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmSelos.h"
#include "models/frmIndicaTermos.h"
#include "selos.h"
#include <QScopedValueRollback>

class Transcricoes : public LivroE {
protected:
    void grava(const QString &pergunta, bool sim = true)
    {
        espera(pergunta, sim);
        tecla(Qt::Key_F6);
    }
    static void em(QWidget *campo, const QStringList &textos)
    {
        clsJanela::foca(campo);
        campos(textos);
    }
};

TEST_F(Transcricoes, aBirthByKeys)
{
    auto &j = abre<frmLivroE_Transcricao_Nascimento>();
    tecla(Qt::Key_F2);
    campos({"123", "12", "5", "", "luca rossi", "10032017", "2500", "M", "", "", "", "Lisboa"});
    grava(" Hora do Nascimento inválida!");
    EXPECT_EQ(j.focusWidget(), j.dtpHoNascimento);
    tecla(Qt::Key_Delete);
    grava("Confirma a Inclusão?", false);
    EXPECT_FALSE(j.cmdIntegra->isEnabled());
    le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, NU_FOLHA) VALUES ('ABC00001', '19', 7, "
       "1, '000123', '012 E', '005')");
    grava("Confirma a Inclusão?");
    EXPECT_EQ(le("SELECT TERMO, LIVRO, FOLHA, nu_matriculaCNJ, IDADE, NACIONALIDADE, ENDERECO, quote(cd_mun_pes), "
                 "quote(HORANASCIMENTO) FROM E_TRANSCRICAO_NASCIMENTO"),
              "123|012 E|005|0123450155 2019 7 00012 005 0000123 16|2|Brasileiro|Lisboa|''|''");
    EXPECT_TRUE(j.cmdIntegra->isEnabled());
    EXPECT_EQ(j.lstSelo->count(), 1);

    tecla(Qt::Key_F3); // the zeros are no change of place
    grava("Confirma Alteração?");
    EXPECT_EQ(le("SELECT TERMO FROM E_TRANSCRICAO_NASCIMENTO"), "000123");
    EXPECT_EQ(j.lstSelo->count(), 1);
}

TEST_F(Transcricoes, aMarriageKeepsItsProcessAndGetsItsOfficesNamesBeforePrinting)
{
    auto &j = abre<frmLivroE_TranscricaoCasamento>();
    tecla(Qt::Key_F2);
    campos({"124", "12", "6", "", "0012345-67.2019", "S", "", "Parcial", "Roma", "", "10062005", ""});
    espera("O nome do Noivo será mantido?");
    campos({"rui lima"});
    grava(" O campo Nome da Noiva está em Branco. Favor Informar!");
    espera("O nome da Noiva será mantido?", false);
    campos({"ana reis", "ana reis lima", "F", "529982"});
    grava("Erro no C.P.F.");
    campos({"52998224725"});
    grava("Confirma a Inclusão?");
    const QString linha = "SELECT nu_matriculaCNJ, nu_processo, no_noivo_casado, quote(SEXO1), SEXO2, nu_cpf2, no_juiz_paz, "
                          "Cart_Noiva FROM E_TRANSCRICAO_CASAMENTO";
    const QString gravado = "0123450155 2019 7 00012 006 0000124 14|0012345-67.2019|RUI LIMA|NULL|1|529.982.247-25|";
    EXPECT_EQ(le(linha), gravado + '|');

    tecla(Qt::Key_F3);
    for (const char *nome : {"rui lma", "rui lima"}) {
        clsJanela::foca(j.txtNoNoivo);
        digita(nome);
        clsJanela::foca(j.txtJuizDePaz); // past the question
        EXPECT_EQ(j.txtNomeAdotadoNoivo->texto(), QString(nome).toUpper());
    }
    em(j.txtJuizDePaz, {"Leo"});
    grava("Confirma a Alteração?");
    le("INSERT OR REPLACE INTO SISTEMA_CARTORIOS (ID, no_cartorio) VALUES (7, 'SERRA')");
    le("UPDATE E_TRANSCRICAO_CASAMENTO SET cd_cart_noiva = 7, Cart_Noiva = NULL");
    j.AtualizaForm(j.chave());
    espera("Confirma a Alteração?");
    atende<frmIndicaTermos>([](auto &modelos) { modelos.descarrega(); });
    aperta(j, "imprimir");
    EXPECT_EQ(le(linha), gravado + "Leo|SERRA");
}

TEST_F(Transcricoes, aWidowStaysAWidowOfHerAgeAtDeath)
{
    auto &j = abre<frmLivroE_TranscricaoObito>();
    tecla(Qt::Key_F2);
    campos({"127", "12", "9", "", "eva lima", "F", "Pa", "20051950"});
    digita("M"); // the unit is chosen by the arrows alone
    confere(j, "txtIdadePessoa=68|cmbTipoIdade=Ano(s)");
    campos({"", "", "", "", "V"});
    atalho(Qt::Key_2); // its page is shown already
    EXPECT_EQ(j.focusWidget(), j.txtPai);
    atalho(Qt::Key_6);
    campos({"ivo", "10012010"});
    atalho(Qt::Key_6);
    EXPECT_EQ(j.focusWidget(), j.txtObs);
    grava("Confirma inclusão?");
    const QString linha = "SELECT cd_sexo, no_cor, est_civil_pessoa, idade_pessoa, tipo_idade, cd_deixaViuva, "
                          "quote(hora_falecimento) FROM E_TRANSCRICAO_OBITO";
    EXPECT_EQ(le(linha), "Feminino|Parda|4|59|1|-1|''");

    tecla(Qt::Key_F3);
    QSet<QWidget *> visitados;
    for (int i = 0; i < 100; ++i) { // more than once around
        tecla(Qt::Key_Tab);
        visitados << j.focusWidget();
    }
    for (QWidget *campo : QList<QWidget *>{j.cmbSexo, j.txtNomeCartNotas, j.txtCPFApres, j.txtTradutor, j.cmbCremado})
        EXPECT_TRUE(visitados.contains(campo)) << qPrintable(campo->objectName());
    grava("Confirma Alteração?");
    EXPECT_EQ(le(linha), "Feminino|Parda|4|59|1|-1|''");

    tecla(Qt::Key_F3);
    em(j.txtDtFalecimento, {"10061950"}); // a baby's age is not counted in years
    confere(j, "txtIdadePessoa=|cmbTipoIdade=");
}

TEST_F(Transcricoes, aCivilStatusBeingTypedIsNotLost)
{
    auto &j = abre<frmLivroE_TranscricaoEstadoCivil>();
    tecla(Qt::Key_F2);
    campos({"125", "12", "7", "", "rui lima", "ana reis lima", "", "D", "10052019"});
    tecla(Qt::Key_F2);
    tecla(Qt::Key_F3);
    atende<frmPesquisaAusencia>([](auto &p) { p.cmdCancelar->click(); });
    aperta(j, "pesquisar");
    espera("Deseja sair do módulo\nLivro E -Transcrição Estado Civil?", false);
    aperta(j, "fechar");
    EXPECT_EQ(ligados(j), "confirmar cancelar imprimir");
    mostra(&j);
    grava(" O campo Data do Declarante está em Branco. Favor Informar!");
    campos({"010299"});
    EXPECT_EQ(j.focusWidget(), j.cmbSexoDeclara);
    grava("Confirma inclusão de Transcrição do Estado Civil ?");
    EXPECT_EQ(le("SELECT NO_MARIDO, TIPO, IDADE_DECLARA, NU_MATRICULACNJ FROM E_TRANSCRICAO_ESTADOCIVIL WHERE DT_REGISTRO >= "
                 "'2019-05-15' AND DT_REGISTRO < '2019-05-16'"),
              "RUI LIMA|Divócio|20|0123450155 2019 7 00012 007 0000125 12");

    tecla(Qt::Key_F2);
    confere(j, "cmbTipo=|txtNomMarido=");
    campos({"125", "12", "7"});
    espera(usado("Livro E -Transcrição Estado Civil", "RUI LIMA"));
    grava("Abrir o Registro?");
    confere(j, "txtNomEsposa=ANA REIS LIMA");
}

TEST_F(Transcricoes, anOptionStoresItsTermAsANumber)
{
    auto &j = abre<frmLivroE_TranscricaoOpcoesNacionalidade>();
    tecla(Qt::Key_F2);
    campos({"126", "12", "8", "", "ana reis"});
    em(j.mskDtCa, {"10062005", "", "esp", "", ""});
    EXPECT_EQ(j.focusWidget(), j.txtCdRegistro); // by way of the pages' tabs
    em(j.txtNoDeclarante, {"rui", "M", "", "", "", "", "", "20051980"});
    grava("Confirma a Inclusão da Opção de Nacionalidade?");
    confere(j, "txtCdRegistro=000126|txtUfCa=ES|txtIdadeDec=38|txtNacionalidadeDec=Brasileiro|mskDtCa=10/06/2005");
    tecla(Qt::Key_F3);
    j.mskDtCa->clear();
    grava("Confirma a Alteração da Opção de Nacionalidade?");
    EXPECT_EQ(
        le("SELECT nu_registro, quote(dt_casamento), nu_subdistrito, nu_matriculaCNJ FROM E_TRANSCRICAO_OPCOESNACIONALIDADE"),
        "126|NULL|0|0123450155 2019 7 00012 008 0000126 10");
}

TEST_F(Transcricoes, aTownAbroadTakesBackTheProposedStateAndCountry)
{
    auto &j = abre<frmLivroE_TranscricaoObito>();
    for (const auto &[cidade, fica] : {std::pair("Serra", "txtUfFale=ES|txtPaisFale=Brasil"),
                                       {"Recife", "txtUfFale=|txtPaisFale=Brasil"},
                                       {"Lisboa", "txtUfFale=|txtPaisFale="}}) {
        aperta(j, "cancelar");
        aperta(j, "inserir");
        em(j.txtCidadeFale, {cidade});
        confere(j, fica);
    }
    campos({"es"});
    em(j.txtCidadeFale, {""}); // what she typed herself stays
    confere(j, "txtUfFale=ES");
}

TEST_F(Transcricoes, everyKindIsChargedWithItsReceiptAndDeleted)
{
    atoComSelo(0);
    int termo = 10;
    for (const DadosLivroE &t : tiposLivroE) {
        if (!*t.janela) continue;
        SCOPED_TRACE(t.janela);
        const QString numero = QString::number(++termo);
        le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, cd_ato) VALUES ('ABC000" + numero +
           "', '19', 7, 0, 0)");
        le(QString("INSERT INTO %1 (%2, %3, %4, %5, %6, %7) VALUES (1, '%8', '005 E', '012', 'ANA LIMA', '2019-05-10')")
               .arg(t.tabela, t.id, t.termo, t.livro, t.folha, t.nome, t.data, numero));
        const bool obito = &t == &dadosLivroE(TipoLivroE::TranscricaoObito);
        if (obito) le("UPDATE E_TRANSCRICAO_OBITO SET no_conjuge = 'RUI LIMA'");
        const auto j = std::static_pointer_cast<clsJanelaLivroE>(nova(t.janela));
        mostra(j.get());
        j->AtualizaForm(1);
        const QScopedValueRollback responde(respondeSemTela,
                                            {[](const QString &texto) { return QVariant(!texto.contains("quantidade")); }});
        atende<frmSelos>([&](frmSelos &s) {
            atalho(Qt::Key_I);
            campos({"63"});
            atende<frmParcelamento>([&](auto &) {
                atende<frmPedidos>([&](frmPedidos &recibo) {
                    const bool semNome = &t == &dadosLivroE(TipoLivroE::TranscricaoEstadoCivil);
                    EXPECT_EQ(recibo.txtNome->texto(), semNome ? "" : "ANA LIMA");
                    EXPECT_EQ(recibo.txtConjuge->texto(), obito ? "RUI LIMA" : "");
                    recibo.descarrega();
                });
                atalho(Qt::Key_O);
            });
            atalho(Qt::Key_C);
            s.descarrega();
        });
        j->cmdRegistraAto->click();
        EXPECT_EQ(le("SELECT NU_TERMO, DT_REGISTRO || '' FROM SE_SELOS WHERE NU_SELO = 'ABC000" + numero + "'"),
                  "0000" + numero + "|2019-05-10");
        EXPECT_EQ(j->lstSelo->count(), 1);
        aperta(*j, "excluir");
        EXPECT_EQ(le(QString("SELECT count(*) FROM ") + t.tabela), "0");
        EXPECT_EQ(j->estado(), clsJanelaLivroE::Estado::Vazio);
    }
}

/// Gives each control that the clerk can fill a value of its own; the lists first, for they empty other fields.
static QList<QWidget *> preencheTudo(clsJanelaLivroE &j)
{
    QList<QWidget *> cheios;
    const auto naTela = [&](QWidget *c) { return !c->objectName().isEmpty() && !c->isHidden() && c != j.txtNuSelo; };
    for (int volta = 0; volta < 2; ++volta) // a sex brings the words of its civil status
        for (ctlCombo *lista : j.findChildren<ctlCombo *>()) {
            const bool abreOutros = QStringList{"cmbDeixaViuva", "cmbCremado", "cmbFilhos"}.contains(lista->objectName());
            lista->setIndice(abreOutros ? 2 : 1);
            if (volta && naTela(lista)) cheios << lista;
        }
    int n = 10;
    for (QWidget *c : j.findChildren<QWidget *>()) {
        auto *caixa = qobject_cast<QLineEdit *>(c);
        if (!naTela(c) || (caixa ? caixa->isReadOnly() : !qobject_cast<ctlTextoLongo *>(c))) continue;
        const auto *mascara = qobject_cast<ctlMascara *>(c);
        QString valor = QString::number(++n);
        if (qobject_cast<ctlData *>(c))
            valor = textoData(QDate(2001, 1, 1).addDays(n));
        else if (mascara)
            valor = mascara->mascara() == "AA:AA" ? "08:30" : "529.982.247-" + valor;
        else if (c->objectName().contains("Cart") && (c->objectName().contains("Cod") || c->objectName().contains("Cd")))
            valor = "9999" + valor; // an office that the address book lacks
        else if (caixa && caixa->maxLength() == 2)
            valor = QString(QChar('A' + n / 26)) + QChar('A' + n % 26);
        escreve(c, valor);
        cheios << c;
    }
    return cheios;
}

TEST_F(Transcricoes, everyControlOfEveryKindComesBackFromItsColumn)
{
    int termo = 100000;
    for (const DadosLivroE &t : tiposLivroE) {
        if (!*t.janela) continue;
        SCOPED_TRACE(t.janela);
        const auto j = std::static_pointer_cast<clsJanelaLivroE>(nova(t.janela)),
                   outra = std::static_pointer_cast<clsJanelaLivroE>(nova(t.janela));
        const auto confirma = [](clsJanelaLivroE &janela) {
            const QScopedValueRollback sempreSim(respondeSemTela, {[](const QString &texto) {
                                                     EXPECT_TRUE(texto.startsWith("Confirma")) << qPrintable(texto);
                                                     return QVariant(true);
                                                 }});
            aperta(janela, "confirmar");
        };
        aperta(*j, "inserir");
        const QList<QWidget *> cheios = preencheTudo(*j);
        j->txtCdRegistro->setText(QString::number(++termo));
        j->txtNuLivro->setText("012 E");
        j->txtNuFolha->setText("005");
        QStringList digitados;
        for (const QWidget *c : cheios) digitados << c->objectName() + '=' + textoDe(c).trimmed();
        confirma(*j);
        ASSERT_EQ(j->estado(), clsJanelaLivroE::Estado::Mostrado);
        outra->AtualizaForm(j->chave());
        confere(*outra, digitados.join('|'));

        const QString tudo = QString("SELECT * FROM ") + t.tabela, antes = le(tudo);
        aperta(*outra, "alterar");
        confirma(*outra);
        EXPECT_EQ(le(tudo), antes);
    }
}
