#include "LivroE.h"
#include "book_e/frmLivroE_Emancipacao.h"
#include "book_e/frmLivroE_Interdicao.h"
#include "core/records/clsEscolha.h"
#include "pesquisa.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"

/// What the searches hand to the real windows, through their own buttons and choosers.
class EntregasLivroE : public LivroE {
protected:
    EntregasLivroE()
    {
        le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_nascimento, ho_nascimento, dt_registro, "
           "cd_sexo, no_cidade, no_estado, no_pais) VALUES "
           "(7, 12, '012 A', '034', 'ANA REIS ', '05/05/2000', '08:30', '2000-05-09', 1, 'Vitória ', 'ES', 'Brasil'), "
           "(8, 13, '012 A', '035', 'RUI LIMA ', 'IG/05/1990', NULL, '1990-05-09', -1, 'Lisboa', ' ', 'Portugal')");
        le("INSERT INTO NA_PAIS (ID, no_pai, no_mae, no_profiss_pai, no_nac_pai, no_ender_mae) VALUES "
           "(7, 'JOSE REIS ', 'EVA REIS ', 'pedreiro ', 'português ', 'Rua A ')");
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, dt_casamento, no_noivo, dt_nasc_noivo, nacionalidade_noivo, "
           "profissao_noivo, estcivil_noivo, endereco_noivo, cidade_res_noivo, no_noiva, no_noiva_casada, dt_nasc_noiva, "
           "nacionalidade_noiva, endereco_noiva) VALUES (1, 12, '2005-06-10', 'LUIS SA ', '1980-05-20', 'português', 'pedreiro', "
           "'Solteiro', 'Rua B', 'Serra', 'IDA PAZ', 'IDA PAZ SA', '1982-01-20', 'italiana', 'Rua C')");
        le("INSERT INTO CA_COMPLEMENTO (nu_sequencia, bairro_noivo, bairro_noiva) VALUES (1, 'Centro', 'Praia')");
        le("INSERT INTO CA_PAIS (nu_sequencia, no_pai_noivo, no_mae_noiva) VALUES (1, 'IVO SA', 'LIA PAZ')");
    }
    /// The clerk presses the window's button, then the chooser's, finds the record and answers the question.
    void entrega(clsJanela &j, const char *botao, const char *livro, qint64 id, const QString &para, bool sim = true)
    {
        const auto naPesquisa = [=, this] {
            const auto acha = [=](auto &p) {
                localizaPelaChave(p, id);
                tecla(Qt::Key_F2);
            };
            if (QString(livro) == "NASCIMENTO")
                atende<frmPesquisa>(acha);
            else
                atende<frmPesquisaCasamento>(acha);
            if (!para.isEmpty()) espera("Confirma estas informações para " + para + '?', sim);
        };
        if (j.objectName().endsWith("_Nascimento") && QString(botao) == "cmdPesquisaPessoa") // only a birth will do: no chooser
            naPesquisa();
        else
            atende<clsEscolha>([=](clsEscolha &escolha) {
                naPesquisa();
                for (QPushButton *opcao : escolha.findChildren<QPushButton *>())
                    if (opcao->text() == livro) opcao->click();
            });
        j.findChild<QPushButton *>(botao)->click();
    }
};

TEST_F(EntregasLivroE, eachCodeFillsItsControls)
{
    const struct {
        const char *janela, *para, *nacionalidade;
    } atos[] = {{"frmLivroE_Emancipacao", "a Emancipação", nullptr},
                {"frmLivroE_Interdicao", "a Interdição", "txtNacInterdicao"},
                {"frmLivroE_Ausencia", "a Ausência", "txtNacAusente"}};
    const struct {
        const char *botao, *livro;
        qint64 id;
        const char *campos, *nacionalidade = nullptr;
    } casos[] = {
        {"cmdPesquisaPessoa", "NASCIMENTO", 7,
         "txtNoPessoa=ANA REIS|mskDtNascimento=05/05/2000|txtIdadePessoa=19|cmbSexo=Feminino|txtNaturalPessoa=Vitória|"
         "txtPai=JOSE REIS|txtNoProfissPai=pedreiro|txtNacionalPai=português|txtMae=EVA REIS|txtEnderMae=Rua A",
         "Brasileira"},
        {"cmdPesquisaPai", "NASCIMENTO", 8, "txtPai=RUI LIMA|txtNacionalPai=|txtMae=|txtNoPessoa="},
        {"cmdPesquisaMae", "NASCIMENTO", 7, "txtMae=ANA REIS|txtNacionalMae=Brasileira|txtPai="},
        {"cmdPesquisaPessoa", "CASAMENTO HOMEM", 1,
         "txtNoPessoa=LUIS SA|cmbSexo=Masculino|txtIdadePessoa=38|cmbEstCivilPessoa=|txtProfissPessoa=pedreiro|"
         "txtEnderPessoa=Rua B|txtBairroPessoa=Centro|txtCidadeResPessoa=Serra|txtPai=IVO SA",
         "português"},
        {"cmdPesquisaPessoa", "CASAMENTO MULHER", 1,
         "txtNoPessoa=IDA PAZ SA|cmbSexo=Feminino|mskDtNascimento=20/01/1982|txtEnderPessoa=Rua C|txtMae=LIA PAZ", "italiana"},
        {"cmdPesquisaPai", "CASAMENTO", 1,
         "txtPai=LUIS SA|txtNoProfissPai=pedreiro|txtNacionalPai=português|txtEnderPai=Rua B "
         "Centro|txtCidadeResPai=Serra|txtMae="},
        {"cmdPesquisaMae", "CASAMENTO", 1, "txtMae=IDA PAZ SA|txtNacionalMae=italiana|txtEnderMae=Rua C Praia|txtPai="},
    };
    for (const auto &ato : atos) {
        const auto j = std::static_pointer_cast<clsJanelaLivroE>(janela(ato.janela));
        for (const auto &c : casos) {
            if (!ato.nacionalidade && QString(c.livro).startsWith("CASAMENTO ")) continue; // nobody married is emancipated
            SCOPED_TRACE(std::string(ato.janela) + ' ' + c.botao + ' ' + c.livro);
            aperta(*j, "inserir");
            entrega(*j, c.botao, c.livro, c.id, ato.para);
            confere(*j, c.campos);
            if (ato.nacionalidade && c.nacionalidade) confere(*j, QString("%1=%2").arg(ato.nacionalidade, c.nacionalidade));
            aperta(*j, "cancelar");
        }
    }
}

TEST_F(EntregasLivroE, aParentFoundLaterStillPresentsTheEmancipation)
{
    const auto j = std::static_pointer_cast<frmLivroE_Emancipacao>(janela("frmLivroE_Emancipacao"));
    mostra(j.get());
    aperta(*j, "inserir");
    j->txtPai->setText("LUIS AS");
    clsJanela::foca(j->cmbDeclara);
    digita("P");
    clsJanela::foca(j->txtNomeJuiz);
    confere(*j, "txtNomeDeclara=LUIS AS");
    entrega(*j, "cmdPesquisaPai", "CASAMENTO", 1, "a Emancipação");
    j->activateWindow(); // back from the search
    QApplication::processEvents();
    clsJanela::foca(j->txtNomeJuiz);
    confere(*j, "txtNomeDeclara=LUIS SA");
}

TEST_F(EntregasLivroE, theRightChildBringsItsOwnPresenter)
{
    const auto j = std::static_pointer_cast<frmLivroE_Emancipacao>(janela("frmLivroE_Emancipacao"));
    aperta(*j, "inserir");
    j->txtPai->setText("LEO SA"); // the father of a child that was chosen by mistake
    j->cmbDeclara->setTexto("Pai");
    j->txtcpfDeclara->setText("123");
    entrega(*j, "cmdPesquisaPessoa", "NASCIMENTO", 7, "a Emancipação");
    confere(*j, "txtNomeDeclara=JOSE REIS|txtProfissaoDeclara=pedreiro|txtcpfDeclara=|cmbSexoDeclara=Masculino");

    for (const char *comoAssina : {"JOSE REIS", "JOSÉ REIS", "JOSE DOS REIS"}) { // the same father, found once more
        j->txtNomeDeclara->setText(comoAssina);
        j->txtcpfDeclara->setText("123");
        entrega(*j, "cmdPesquisaPessoa", "NASCIMENTO", 7, "a Emancipação");
        confere(*j, QString("txtNomeDeclara=%1|txtcpfDeclara=123").arg(comoAssina));
    }
}

TEST_F(EntregasLivroE, eachCodeFillsItsTranscription)
{
    le("INSERT INTO NA_AVOS (ID, no_pai_pai, no_mae_mae) VALUES (7, 'IVO REIS', 'LIA SA')");
    le("INSERT INTO NA_TESTEMUNHA (ID, nome_1, nome_2) VALUES (7, 'LEO', 'TOM')");
    const struct Destino {
        const char *janela, *para;
    } nascimento{"frmLivroE_Transcricao_Nascimento", "a Transcrição de Nascimento"},
        casamento{"frmLivroE_TranscricaoCasamento", "a Transcrição de Casamento"},
        obito{"frmLivroE_TranscricaoObito", "a Transcrição de Óbito"}, obitoSemPergunta{obito.janela, ""},
        opcao{"frmLivroE_TranscricaoOpcoesNacionalidade", "a Transcrição de Opções de Nacionalidade"};
    const struct {
        Destino destino;
        const char *botao, *livro;
        qint64 id;
        const char *campos;
    } casos[] = {
        {nascimento, "cmdPesquisaPessoa", "NASCIMENTO", 7,
         "dtpHoNascimento=08:30|txtMunicipio=Vitória|txtCompareceu=LEO / TOM|txtNacionalPai=português|txtPaidoPai=IVO REIS|"
         "txtmaedamae=LIA SA|cmbSexo=Feminino|txtNacionalidade=Brasileira|txtIdadePessoa=19"},
        {nascimento, "cmdPesquisaPai", "NASCIMENTO", 8, "txtPai=RUI LIMA|txtNacionalPai=Portugal|txtNaturalPai=Lisboa"},
        {nascimento, "cmdPesquisaMae", "NASCIMENTO", 7, "txtMae=ANA REIS|txtpaidamae=JOSE REIS|txtmaedamae=EVA REIS"},
        {nascimento, "cmdPesquisaPai", "CASAMENTO", 1, "txtPai=LUIS SA|txtEnderPai=Rua B|txtPaidoPai=IVO SA"},
        {nascimento, "cmdPesquisaMae", "CASAMENTO", 1, "txtMae=IDA PAZ SA|txtNacionalMae=italiana|txtmaedamae=LIA PAZ"},
        {casamento, "cmdPesquisaNoivo", "NASCIMENTO", 8, "txtNoNoivo=RUI LIMA|txtDtNasNoivo=IG/05/1990|txtNoNoiva="},
        {casamento, "cmdPesquisaNoiva", "NASCIMENTO", 7,
         "txtNomeAdotadoNoiva=ANA REIS|txtDtNasNoiva=05/05/2000|txtMaeNoiva=EVA REIS"},
        {casamento, "cmdPesquisaNoivo", "CASAMENTO", 1,
         "txtNoNoivo=LUIS SA|txtEnderNoivo=Rua B Centro|txtPaisResNoivo=|txtTermoNoivo2=|txtCdCartNoivo2="},
        {casamento, "cmdPesquisaNoiva", "CASAMENTO", 1,
         "txtNoNoiva=IDA PAZ SA|txtNomeAdotadoNoiva=IDA PAZ SA|txtMaeNoiva=LIA PAZ"},
        {obito, "cmdPesquisaPessoa", "NASCIMENTO", 7, "txtIdadePessoa=19|cmbTipoIdade=Ano(s)|txtEnderMae=Rua A"},
        {obito, "cmdPesquisaPessoa", "CASAMENTO HOMEM", 1, "txtNoPessoa=LUIS SA|cmbSexo=Masculino|txtNoConjuge=IDA PAZ"},
        {obito, "cmdPesquisaPessoa", "CASAMENTO MULHER", 1,
         "txtNoPessoa=IDA PAZ SA|cmbSexo=Feminino|cmbEstCivilPessoa=|txtNoConjuge=LUIS SA"},
        {obitoSemPergunta, "cmdPesquisaPai", "NASCIMENTO", 8, "txtPai=RUI LIMA|txtNacionalPai=Portugal"},
        {obitoSemPergunta, "cmdPesquisaMae", "NASCIMENTO", 7, "txtMae=ANA REIS|txtNacionalMae=Brasileira"},
        {obito, "cmdPesquisaPai", "CASAMENTO", 1, "txtPai=LUIS SA|txtNoProfissPai=pedreiro|txtCidadeResPai=Serra"},
        {obito, "cmdPesquisaMae", "CASAMENTO", 1, "txtMae=IDA PAZ SA|txtEnderMae=Rua C"},
        {opcao, "cmdPesquisaPessoa", "NASCIMENTO", 7, "txtNoOptante=ANA REIS|txtPaiOptante=JOSE REIS|txtNoConjuge="},
        {opcao, "cmdPesquisaPessoa", "CASAMENTO HOMEM", 1, "txtNoOptante=LUIS SA|txtNoConjuge=IDA PAZ SA|txtPaiOptante=IVO SA"},
        {opcao, "cmdPesquisaPessoa", "CASAMENTO MULHER", 1, "txtNoOptante=IDA PAZ SA|txtNoConjuge=LUIS SA|txtMaeOptante=LIA PAZ"},
    };
    for (const auto &c : casos) {
        SCOPED_TRACE(std::string(c.destino.janela) + ' ' + c.botao + ' ' + c.livro);
        const auto j = std::static_pointer_cast<clsJanelaLivroE>(janela(c.destino.janela));
        aperta(*j, "inserir");
        entrega(*j, c.botao, c.livro, c.id, c.destino.para);
        confere(*j, c.campos);
        aperta(*j, "cancelar");
    }
}

TEST_F(EntregasLivroE, nothingOfAnotherPersonStaysBesideTheNewName)
{
    auto &j = abre<frmLivroE_Interdicao>();
    const auto nascimento = [&](qint64 id, bool sim = true) {
        entrega(j, "cmdPesquisaPessoa", "NASCIMENTO", id, "a Interdição", sim);
    };
    aperta(j, "inserir");
    entrega(j, "cmdPesquisaPessoa", "CASAMENTO HOMEM", 1, "a Interdição");
    EXPECT_EQ(j.cmbEstCivilPessoa->itemText(1), "Casado");
    j.txtNumCPF->setText("529.982.247-25");
    nascimento(7, false); // the search closes all the same
    confere(j, "txtNoPessoa=LUIS SA|txtNacInterdicao=português");
    nascimento(7);
    confere(j, "txtNoPessoa=ANA REIS|cmbSexo=Feminino|txtNacInterdicao=Brasileira|txtProfissPessoa=|txtEnderPessoa=|"
               "txtNumCPF=___.___.___-__|txtBairroPessoa=|txtCidadeResPessoa=|txtPai=JOSE REIS");

    j.txtProfissPessoa->setText("médica"); // typed for the same person: the record has none
    le("UPDATE NASCIMENTO SET dt_nascimento = NULL WHERE ID = 7");
    nascimento(7);
    confere(j, "txtProfissPessoa=médica|mskDtNascimento=05/05/2000");

    nascimento(8); // of unknown sex, and born abroad
    confere(j, "txtNoPessoa=RUI LIMA|cmbSexo=|txtNacInterdicao=|txtPai=|mskDtNascimento=IG/05/1990|txtIdadePessoa=");

    j.txtNacInterdicao->setText("português"); // choosing the sex makes him Brazilian
    le("UPDATE NASCIMENTO SET cd_sexo = 0 WHERE ID = 8");
    nascimento(8);
    confere(j, "cmbSexo=Masculino|txtNacInterdicao=português");
}
