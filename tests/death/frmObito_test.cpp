#include "Obitos.h"
#include "PeloTeclado.h"
#include "birth/frmNascimento.h"
#include "core/janelas.h"
#include "death/frmObito.h"
#include "death/frmObitoSimplificado.h"
#include "death/frmQualPesquisaObDeclarante.h"
#include "death/frmQualPesquisaObito.h"
#include "death/inclusao.h"
#include "models/frmIndicaTermos.h"
#include "reference/frmCadDeclarante.h"
#include "reference/frmHospital.h"
#include "reference/frmMostraMunicipio.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"
#include "soEnter.h"

class JanelaObito : public PeloTeclado<Obitos> {
protected:
    JanelaObito() { registraJanelas(); }
    /// A new death from the menu, as the clerk sees it.
    void novo(std::function<void(frmObito &)> trabalho)
    {
        espera("Não foi encontrado o ÚLTIMO registro: 50");
        atende<frmObito>(std::move(trabalho));
        itmNovo_Click();
    }
    void confirmaNovo(const QString &tipo = "Óbito")
    {
        espera("Confirma Inclusão de " + tipo + " Novo?");
        espera("Abre outra tela para Novo Registro?", false);
        atalho(Qt::Key_C);
    }
    template <class Janela>
    std::shared_ptr<Janela> abre(qint64 id)
    {
        const auto f = janela<Janela>();
        EXPECT_TRUE(f->carrega(id));
        mostra(f.get());
        return f;
    }
    /// The deceased is taken from that search.
    template <class Pesquisa>
    void acha(clsJanelaObito &f, QPushButton *frmQualPesquisaObito::*opcao, const char *nome, const QString &para)
    {
        atende<frmQualPesquisaObito>([=, this](frmQualPesquisaObito &escolha) {
            atende<Pesquisa>([=, this](Pesquisa &) {
                digita(nome);
                tecla(Qt::Key_L, Qt::AltModifier);
                espera("Confirma estas informações para " + para + '?');
                tecla(Qt::Key_F2);
            });
            (escolha.*opcao)->click();
        });
        f.cmdPesquisa->click();
    }
    void comCartorioProprio()
    {
        CAIXAPOSTAL = "cart12345";
        le("INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio, cd_caixa_postal) VALUES (90, 'NOSSO', 'cart12345')");
    }
};

TEST_F(JanelaObito, novoSoPeloTeclado)
{
    le("INSERT INTO SISTEMA_HOSPITAL VALUES ('Santa Casa')");
    le("INSERT INTO SISTEMA_DNV_DO VALUES ('771234', 1), ('771299', 0)");
    le("INSERT INTO SISTEMA_DECLARANTE VALUES (1, 'EVA LIMA', 'agente', '123 SSP', 41, 'Rua 1', 'Serra', 'ES')");
    novo([this](frmObito &f) {
        preenche(f.txtNuGuia, "7712");
        EXPECT_TRUE(f.lstDO->isVisible() && f.lstDO->count() == 3);
        preenche(f.txtNoPessoa, "joão souza");
        preenche(f.cmbSexo, "M");
        preenche(f.txtDtNascimento, "02031945");
        preenche(f.txtDtFalecimento, "010519");
        preenche(f.txtHoraFalecimento, "0030");
        preenche(f.cmbEstCivilPessoa, "c");
        preenche(f.txtNoCidade, "Bom Jesus");
        atende<frmMostraMunicipio>([](frmMostraMunicipio &) { tecla(Qt::Key_Return); });
        preenche(f.cmbOrgaoEmissor, "D");
        EXPECT_EQ(f.txtNoEstado->texto() + f.txtCdMunipIBGE->texto().left(2), "PB25");
        preenche(f.txtNoLocalFalecimento);
        atende<frmHospital>([](frmHospital &) { tecla(Qt::Key_Return); });
        tecla(Qt::Key_F2);
        preenche(f.mskDtNasciMae, "02051920");
        preenche(f.txtNoDeclarante);
        atende<frmQualPesquisaObDeclarante>([this](frmQualPesquisaObDeclarante &escolha) {
            atende<frmCadDeclarante>([this](frmCadDeclarante &) {
                espera("Seleciona este declarante?");
                tecla(Qt::Key_Return);
            });
            escolha.cmdDeclarantes->click();
        });
        tecla(Qt::Key_F2);
        preenche(f.cmdConfirma);
        {
            const SoEnter enter;
            atalho(Qt::Key_C);
            EXPECT_EQ(enter.lidas.value(1), "Abre outra tela para Novo Registro?");
        }
        EXPECT_TRUE(f.isVisible()); // it is charged and certified next
        mostra(&f);
        for (int aba = 0; aba < f.ssAbas->count(); ++aba) {
            f.ssAbas->setCurrentIndex(aba);
            fotografa(&f, QString("frmObito-%1").arg(aba + 1));
        }
        EXPECT_EQ(le("SELECT no_login FROM SISTEMA_CONECTADO"), "320");
        atalho(Qt::Key_R);
    });
    EXPECT_EQ(le("SELECT ID, nu_registro, nu_livro, nu_folha, nu_matriculaCNJ, status_crc, SEXO, flag_desconhecido, no_pessoa, "
                 "est_civil_pessoa, idade_pessoa, tipo_idade, dt_falecimento, no_nac_pessoa, orgao_emiss_rg, local_falecimento, "
                 "deixou_bens, cd_cart_intranet_na FROM OBITO"),
              "20|51|003 C|001|0123450155 2019 4 00003 001 0000051 03|I|M|N|JOÃO SOUZA|1|74|0|01/05/2019|Brasileiro|31|Santa "
              "Casa|2|-1");
    EXPECT_EQ(le("SELECT nu_idade_mae, no_declarante, nu_idade, ender FROM OB_PAIS, OB_DECLARANTE"),
              "98|EVA LIMA|41|Rua 1, Serra-ES");
    EXPECT_EQ(inteiros(), 1);
    EXPECT_EQ(contadores(), "52|3|1|Verso|3|13|21");
    EXPECT_EQ(le("SELECT cd_registro, no_movim FROM OB_LOG"), "51|INCLUSÃO.REG.OBITO");
    EXPECT_EQ(ultimoObito(), "Registro de Óbito:  Último Registro-> Termo: 51,  Livro:003 C, Folha: 001- Nome: JOÃO SOUZA");
}

TEST_F(JanelaObito, osHospitaisServemTambemAoNascimento)
{
    le("INSERT INTO SISTEMA_HOSPITAL VALUES ('Santa Casa')");
    const auto f = janela<frmNascimento>();
    mostra(f.get());
    f->txtNoLocal->setFocus();
    atende<frmHospital>([](frmHospital &) { tecla(Qt::Key_Return); });
    tecla(Qt::Key_F2);
    EXPECT_EQ(f->txtNoLocal->texto(), "Santa Casa");
    EXPECT_TRUE(f->digitadoPorGravar()); // picked counts like typed
}

TEST_F(JanelaObito, natimortoTemSuaPropriaSerieEAbreOProximo)
{
    atende<frmObito>([this](frmObito &f) {
        preenche(f.cmbSexo, "I");
        preenche(f.txtDtFalecimento, "14052019");
        f.cmbGestacao->setTexto("de 28 a 31");
        espera("Confirma Inclusão de Natimorto Novo?");
        espera("Abre outra tela para Novo Registro?");
        tecla(Qt::Key_C, Qt::AltModifier);
    });
    na_cadnati_Click();
    atende<frmObito>([](frmObito &f) {
        EXPECT_EQ(f.txtID->texto() + f.lblTipo->text(), "01");
        atalho(Qt::Key_R);
    });
    QApplication::processEvents();
    EXPECT_EQ(le("SELECT no_pessoa, cd_tipo, nu_registro, nu_livro, nu_folha, nu_matriculaCNJ, cd_duracao_gest, SEXO, "
                 "deixou_bens IS NULL, dt_nascimento = ' ' AND hora_falecimento = ' ' FROM OBITO"),
              "NATIMORTO|1|13|001 C AUX|007|0123450155 2019 5 00001 007 0000013 56|3|I|1|1");
    EXPECT_EQ(contadores(), "51|3|1|Frente|1|14|21");

    le("UPDATE OBITO SET no_pessoa = 'ANA', cidade_res_pessoa = 'Serra'");
    const auto f = abre<frmObito>(20);
    EXPECT_EQ(f->txtNoPessoa->texto() + f->txtCidadeResPessoa->texto(), "ANASerra");
    EXPECT_TRUE(f->cmbGestacao->isEnabled() && f->txtCdRegistro->isEnabled() && f->Frame5->isHidden());
}

TEST_F(JanelaObito, recusaNumaSoCaixaENadaSePerde)
{
    novo([this](frmObito &f) {
        preenche(f.cmbSexo, "F");
        preenche(f.txtDtFalecimento, "16052019");
        const QString erros =
            "O nome da pessoa está em branco\nA Data do Falecimento não pode ser maior que a Data do Cadastro !";
        espera(erros);
        atalho(Qt::Key_C);
        espera("Confirma Inclusão de Óbito Novo?");
        espera(erros);
        atalho(Qt::Key_R);
        EXPECT_EQ(contadores(), "51|3|1|Frente|1|13|20");
        preenche(f.txtNoPessoa, "ana");
        f.txtDtFalecimento->clear();
        preenche(f.txtDtFalecimento, "ig0519");
        espera("Erro na data de Falecimento!");
        atalho(Qt::Key_C);
        f.txtDtFalecimento->clear();
        preenche(f.txtDtFalecimento, "ni"); // it stands for the whole date
        preenche(f.txtHoraFalecimento, "ni");
        confirmaNovo();
        atalho(Qt::Key_R);
    });
    EXPECT_EQ(le("SELECT dt_falecimento, hora_falecimento FROM OBITO"), "NI/NI/NINI|NI:NI");
}

TEST_F(JanelaObito, nemRetornaGravaOQueOCampoRecusa)
{
    Obito obito = joao();
    obito.tabelas["OBITO"]["nu_cpf"] = "111.444.777-35";
    obito.tabelas["OB_PAIS"]["dt_nasci_mae"] = QDate(1920, 5, 2);
    ASSERT_TRUE(incluiObito(obito, Lugar::Proximo));
    const auto f = abre<frmObito>(obito.id);
    f->foca(f->txtNumCPF);
    digita("11144477736");
    espera("Confirma Alteração???");
    espera("Erro no C.P.F.");
    atalho(Qt::Key_R);
    EXPECT_TRUE(f->txtNumCPF->hasFocus());
    f->txtNumCPF->setText("111.444.777-35");
    f->foca(f->mskDtNasciMae);
    digita("31111920");
    espera("Erro na Data!");
    atalho(Qt::Key_C);
    EXPECT_TRUE(f->mskDtNasciMae->hasFocus());
    EXPECT_EQ(le("SELECT nu_cpf, dt_nasci_mae FROM OBITO JOIN OB_PAIS USING (ID)"), "111.444.777-35|02/05/1920");
    f->descarrega();
}

TEST_F(JanelaObito, alterarNaoMudaMaisNada)
{
    comCartorioProprio();
    Obito obito = joao();
    ASSERT_TRUE(incluiObito(obito, Lugar::Proximo));
    le("UPDATE OBITO SET natural_pessoa = 'Porto', est_natural_pessoa = 'ET', no_nac_pessoa = 'Portuguesa', NU_COMUNIC1 = 7, "
       "cd_cartorio_na = 90, nu_reg_na = '5', cd_cart_intranet_ca = 4711, dt_nascimento = '2/3/1945', idade_pessoa = 70, "
       "est_civil_pessoa = '4', nu_cpf = '11111111112', orgao_emiss_rg = 77, deixou_bens = NULL, "
       "hora_falecimento = 'IG', flag_desconhecido = '1'");
    le("UPDATE OB_PAIS SET dt_nasci_pai = '1920-01-01', nu_idade_pai = 60");
    le("UPDATE OB_RESUMO SET obs1 = 'Ana e ', obs2 = 'Rui'");
    const auto oResto = [] {
        TabelasRegistro tabelas = leObito(20).tabelas;
        for (const char *coluna : {"no_profissao", "cd_profissao_pessoa"}) tabelas["OBITO"].remove(coluna);
        return tabelas;
    };
    const TabelasRegistro antes = oResto();
    const auto altera = [&](clsJanelaObito &f, const QString &profissao, const QString &pergunta) {
        preenche(f.txtProfissPessoa, profissao);
        preenche(f.cmdConfirma);
        espera(pergunta);
        segue();
        EXPECT_EQ(le("SELECT no_profissao FROM OBITO"), profissao);
        EXPECT_TRUE(oResto() == antes);
        atalho(Qt::Key_R);
    };
    altera(*abre<frmObito>(20), "pedreiro", "Confirma Alteração???");
    altera(*abre<frmObitoSimplificado>(20), "pintor", "Confirma Alteração?");

    const auto f = abre<frmObito>(20);
    EXPECT_EQ(f->txtResumo->texto(), "Ana e Rui");
    f->txtResumo->setText("Ana");
    f->cmbSexo->setTexto("Feminino");
    f->txtCodCartorioCA->setText("1");
    le("UPDATE SISTEMA_CONFIG SET nu_comunic = 30");
    espera("Confirma Alteração???");
    f->cmdConfirma->click();
    EXPECT_EQ(f->cmbEstCivilPessoa->texto() + f->txtResumo->texto(), "viúvaAna");
    EXPECT_EQ(
        le("SELECT SEXO, no_nac_pessoa, flag_desconhecido, NU_COMUNIC1, NU_COMUNIC2, nu_comunic FROM OBITO, SISTEMA_CONFIG"),
        "F|Portuguesa|S|7|30|31");
}

TEST_F(JanelaObito, oEstadoCivilEmBrancoNaoEUniao)
{
    Obito obito = joao();
    obito.tabelas["OBITO"]["est_civil_pessoa"] = int(Ob::EstadoCivil::Solteiro);
    ASSERT_TRUE(incluiObito(obito, Lugar::Proximo));
    const auto f = abre<frmObito>(20);
    const auto grava = [&] {
        espera("Confirma Alteração???");
        f->cmdConfirma->click();
        return le("SELECT est_civil_pessoa FROM OBITO");
    };
    f->cmbEstCivilPessoa->setIndice(int(Ob::EstadoCivil::EmBranco));
    EXPECT_EQ(grava(), "-1");

    le("UPDATE OBITO SET est_civil_pessoa = '7'"); // as earlier installations keep a consensual union
    f->carrega(20);
    f->txtProfissPessoa->setText("pedreiro");
    EXPECT_EQ(grava(), "7");
}

TEST_F(JanelaObito, umSuperReduzidoFicaCompleto)
{
    le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa, dt_cadastro, dt_falecimento, tela, CD_SITUACAO) "
       "VALUES (3, 51, '003 C', '001', 'RUI', '2019-05-15', '01/05/2019', 1, NULL)");
    const auto f = abre<frmObitoSimplificado>(3);
    f->cmbSexo->setTexto("Masculino");
    espera("Confirma Alteração?");
    f->cmdConfirma->click();
    EXPECT_EQ(inteiros(), 1);
    EXPECT_EQ(le("SELECT tela, cd_tipo = 0, CD_SITUACAO = 0, status_crc, flag_desconhecido, nu_matriculaCNJ FROM OBITO"),
              "0|1|1|I|N|0123450155 2019 4 00003 001 0000051 03");
}

TEST_F(JanelaObito, doProprioNascimentoQueEAnotadoUmaVez)
{
    comCartorioProprio();
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, cd_sexo, dt_nascimento, dt_registro) "
       "VALUES (7, 12, '012 A', '034', 'JOÃO SOUZA ', 0, '02/03/1945', '1945-03-09')");
    le("INSERT INTO NA_PAIS (ID, no_mae, no_profiss_mae, cd_estcivil_mae) VALUES (7, 'EVA SOUZA ', 'médica', 3)");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva) "
       "VALUES (4, 9, '002 B', '005', 'JOÃO ', 'MARIA ')");
    novo([this](frmObito &f) {
        preenche(f.txtNoPessoa);
        atende<clsEscolha>([this](clsEscolha &) {
            atende<frmPesquisa>([this](frmPesquisa &) {
                digita("joão");
                tecla(Qt::Key_L, Qt::AltModifier);
                espera("Confirma estas informações para Óbito?");
                tecla(Qt::Key_F2);
            });
            tecla(Qt::Key_Return);
        });
        tecla(Qt::Key_F2);
        EXPECT_EQ(f.cmbEstCivilPessoa->texto() + f.txtMae->texto() + f.cmbEstCivilMae->texto() + f.txtCartorioNA->texto(),
                  "solteiroEVA SOUZAviúvaNOSSO");
        f.txtDtFalecimento->setText("01/05/2019");
        espera("Confirma Inclusão de Óbito Novo?");
        espera("Confirma anotação no registro de Nascimento de JOÃO SOUZA?");
        espera("Abre outra tela para Novo Registro?", false);
        f.cmdConfirma->click();

        f.txtCodCartorioCA->setText("90");
        f.txtNuLivroCa->setText("2 B"); // as the family's paper spells it
        f.txtNuPagCA->setText("5");
        for (const auto &[termo, aviso] : {std::pair("8", "Casamento não encontrado!!\n8 JOÃO SOUZA"),
                                           {"9", "Confirma anotação no registro de Casamento de JOÃO e MARIA?"}}) {
            f.txtNuRegCa->setText(termo);
            espera("Confirma Alteração???");
            espera(aviso);
            f.cmdConfirma->click();
        }
        f.cmdRetorna->click();
    });
    EXPECT_EQ(le("SELECT cd_destino, id_destino, id_quem, NOME_AVB FROM AV_CADASTRO"),
              "1|7|2|Comunicação de Falecimento 2|4|0|Comunicação de Falecimento");
    EXPECT_EQ(le("SELECT DISTINCT TEXTO_AVB FROM AV_CADASTRO"),
              "JOÃO SOUZA, faleceu no dia 01/05/2019, conforme termo 51, fls.001 do livro 003 C, neste Cartório.");
}

TEST_F(JanelaObito, oCasamentoDaAFalecidaEODeclaranteAJanelaQuePediu)
{
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, nacionalidade_noiva) "
       "VALUES (4, 9, '002 B', '005', 'JOÃO ', 'MARIA ', 'italiana')");
    const auto achaOCasal = [this](QPushButton *botao, const QString &para) {
        atende<frmPesquisaCasamento>([=, this](frmPesquisaCasamento &) {
            digita("joão");
            tecla(Qt::Key_L, Qt::AltModifier);
            espera("Confirma estas informações para " + para + '?');
            tecla(Qt::Key_F2);
        });
        botao->click();
    };
    const auto aMulher = [&](frmQualPesquisaObito &escolha) { achaOCasal(escolha.cmdMulher, "o Óbito"); };
    const auto simples = janela<frmObitoSimplificado>();
    atende<frmQualPesquisaObito>(aMulher);
    simples->cmdPesquisa->click();
    EXPECT_EQ(simples->txtNoPessoa->texto() + simples->cmbEstCivilPessoa->texto() + simples->txtNoConjuge->texto(),
              "MARIAcasadaJOÃO");
    EXPECT_TRUE(simples->digitadoPorGravar()); // her choice counts, though she typed nothing
    EXPECT_FALSE(carregada<frmObito>());

    comCartorioProprio();
    const auto f = janela<frmObito>();
    atende<frmQualPesquisaObito>(aMulher);
    f->cmdPesquisa->click();
    atende<frmQualPesquisaObDeclarante>([&](auto &escolha) { achaOCasal(escolha.cmdHomem, "declarante do óbito"); });
    f->cmdPesquisaDeclarante->click();
    EXPECT_EQ(f->txtNuLivroCa->texto() + f->txtCodCartorioCA->texto() + f->txtCaixaPostal2->texto() + f->txtNoDeclarante->texto(),
              "002 B90cart12345JOÃO");
    EXPECT_EQ(f->txtNacPessoa->texto(), "italiana");

    atende<frmQualPesquisaObito>([&](auto &escolha) { achaOCasal(escolha.cmdHomem, "o Óbito"); }); // of unknown nationality
    f->cmdPesquisa->click();
    EXPECT_EQ(f->txtNacPessoa->texto() + f->cmbEstCivilPessoa->texto() + f->txtNoConjuge->texto(), "BrasileiroMARIA");

    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, cd_sexo) VALUES (7, 12, '12 A', '34', 'JOÃO', "
       "0)");
    f->cmbEstCivilPessoa->setTexto("viúvo");
    acha<frmPesquisa>(*f, &frmQualPesquisaObito::cmdNascimento, "joão", "Óbito");
    EXPECT_EQ(f->txtNuRegNA->texto() + f->cmbEstCivilPessoa->texto(), "12viúvo"); // his birth does not know it
    le("UPDATE NASCIMENTO SET cd_sexo = -1"); // as the smallest entry of an old birth leaves it
    acha<frmPesquisa>(*f, &frmQualPesquisaObito::cmdNascimento, "joão", "Óbito");
    EXPECT_EQ(f->cmbSexo->texto() + f->cmbEstCivilPessoa->texto(), "Masculinoviúvo");
}

TEST_F(JanelaObito, oCasamentoAntigoSoDizOQueTraz)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, cd_sexo, dt_nascimento) "
       "VALUES (7, 12, '12 A', '34', 'EVA REIS', 1, '01/03/1950')");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, no_noiva_casada) "
       "VALUES (4, 9, '2 B', '5', 'JOÃO', 'EVA REIS', 'EVA REIS LIMA')");
    le("INSERT INTO NA_PAIS (ID, no_mae) VALUES (7, 'LIA REIS')");
    le("INSERT INTO CA_PAIS (nu_sequencia, no_mae_noiva) VALUES (4, '')"); // as a copy from the book stores it
    comCartorioProprio();
    for (const bool casamentoPrimeiro : {false, true}) {
        const auto f = nova<frmObito>();
        const auto pelaBuscaDoCasamento = [&] {
            acha<frmPesquisaCasamento>(*f, &frmQualPesquisaObito::cmdMulher, "joão", "o Óbito");
        };
        if (casamentoPrimeiro) pelaBuscaDoCasamento();
        acha<frmPesquisa>(*f, &frmQualPesquisaObito::cmdNascimento, "eva", "Óbito");
        if (!casamentoPrimeiro) pelaBuscaDoCasamento();
        EXPECT_EQ(f->txtNoPessoa->texto(), casamentoPrimeiro ? "EVA REIS" : "EVA REIS LIMA");
        EXPECT_EQ(f->txtDtNascimento->texto() + f->txtMae->texto() + f->txtNuRegNA->texto(), "01/03/1950LIA REIS12");
        EXPECT_EQ(f->txtNoConjuge->texto() + f->txtNuRegCa->texto(), "JOÃO9");
    }
}

TEST_F(JanelaObito, oCasamentoCitaONascimentoDoFalecido)
{
    comCartorioProprio();
    le("INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio) VALUES (7, 'COLATINA')");
    le("INSERT INTO CARTORIOS_CRC_NACIONAL (numero_cnj, nome, uf) VALUES ('000333', 'COLATINA', 'ES')");
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, nu_regnasci_noivo, "
       "nu_livronasci_noivo, nu_folhanasci_noivo, dt_regnasci_noivo, cd_cart_noivo, cd_cart_intranet_noivo1) "
       "VALUES (4, 9, '2 B', '5', 'JOÃO', 'EVA', 15, '2 A', '7', '1950-05-12', 7, 333), "
       "(5, 10, '2 B', '6', 'PEDRO', 'LIA', 20, '2 A', '9', '1951-05-12', 0, 0)");
    for (const auto &[digitado, lugar] : {std::pair("", "15 2 A 7 12/05/1950 7 COLATINA 333"), {"99", "99   __/__/____   "}}) {
        const auto f = nova<frmObito>();
        f->txtNoPessoa->setText("JOÃO");
        f->txtNuRegNA->setText(digitado);
        acha<frmPesquisaCasamento>(*f, &frmQualPesquisaObito::cmdHomem, "joão", "o Óbito");
        EXPECT_EQ(QStringList({f->txtNuRegNA->texto(), f->txtNuLivroNA->texto(), f->txtNuPagNA->texto(), f->mskDtRegNa->texto(),
                               f->txtCodCartorioNA->texto(), f->txtCartorioNA->texto(), f->cmbCartNacionalNA->dado().toString()})
                      .join(' '),
                  lugar);
        EXPECT_EQ(f->txtNuRegCa->texto(), "9");

        f->txtNoPessoa->clear(); // he was the wrong one
        acha<frmPesquisaCasamento>(*f, &frmQualPesquisaObito::cmdHomem, "pedro", "o Óbito");
        EXPECT_EQ(f->txtNuRegNA->texto() + f->txtCodCartorioNA->texto() + f->txtNuRegCa->texto(), "2010");
    }
}

TEST_F(JanelaObito, oCasamentoAntigoNaoDizComoEleViviaAgora)
{
    comCartorioProprio();
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, profissao_noivo, "
       "endereco_noivo, cidade_res_noivo, estado_res_noivo, naturalidade_noivo) "
       "VALUES (4, 9, '2 B', '5', 'JOÃO SOUZA', 'EVA', 'pedreiro', 'Rua Velha, 1', 'Ubá', 'MG', 'Serra')");
    le("INSERT INTO CA_PAIS (nu_sequencia, no_pai_noivo, pai_noivo_falecido, profiss_pai_noivo, no_mae_noivo, "
       "mae_noivo_falecida, profiss_mae_noivo) VALUES (4, 'RUI SOUZA', 1, 'ferreiro', 'LIA SOUZA', 1, 'costureira')");
    const auto acha = [this](frmObito &f) {
        this->acha<frmPesquisaCasamento>(f, &frmQualPesquisaObito::cmdHomem, "joão", "o Óbito");
        return QStringList{f.txtProfissPessoa->texto(), f.txtEnderPessoa->texto(), f.txtCidadeResPessoa->texto(),
                           f.txtEstadoResPessoa->texto(), f.cmbEstCivilPessoa->texto()}
            .join('|');
    };
    const char *const doCasamento = "pedreiro|Rua Velha, 1|Ubá|MG|";
    const auto novo = nova<frmObito>();
    espera("Não foi encontrado o ÚLTIMO registro: 50");
    novo->prepara(AcaoRegistro::Novo);
    novo->txtNoPessoa->setText("JOÃO SOUZA");
    novo->txtProfissPessoa->setText("IGNORADA");
    novo->cmbEstCivilPessoa->setTexto("solteiro");
    EXPECT_EQ(acha(*novo), doCasamento); // Vitória was only proposed
    novo->txtProfissPessoa->setText("aposentado");
    novo->txtEnderPessoa->setText("Rua Nova, 3");
    novo->cmbEstCivilPessoa->setTexto("viúvo");
    novo->txtNoProfissMae->setText("médica");
    novo->chkFaPai->setChecked(true);
    EXPECT_EQ(acha(*novo), "aposentado|Rua Nova, 3|Ubá|MG|viúvo");
    EXPECT_EQ(novo->txtNoProfissPai->texto() + novo->txtNoProfissMae->texto(), "ferreiromédica");
    EXPECT_TRUE(novo->chkFaPai->isChecked() && !novo->chkFaMae->isChecked());
    novo->txtNoPessoa->setText("PEDRO LIMA"); // all that was somebody else's
    EXPECT_EQ(acha(*novo), doCasamento);
    EXPECT_FALSE(novo->chkFaPai->isChecked());

    Obito obito = joao();
    obito.tabelas["OBITO"].insert({{"no_profissao", "aposentado"}, {"cidade_res_pessoa", "Vitória"}, {"est_civil_pessoa", 4}});
    obito.tabelas["OB_PAIS"] = {{"no_pai", "RUI SOUZA"}, {"no_profiss_pai", "ignorada"}};
    ASSERT_TRUE(incluiObito(obito, Lugar::Proximo));
    const auto gravado = abre<frmObito>(obito.id);
    EXPECT_EQ(acha(*gravado), "aposentado||Vitória||viúvo");
    EXPECT_EQ(gravado->txtNoProfissPai->texto() + gravado->txtNoProfissMae->texto(), "ferreirocostureira");
}

TEST_F(JanelaObito, simplificadoEmLugarDigitadoAteOModelo)
{
    ForcaLetra = 1;
    atende<frmObitoSimplificado>([this](frmObitoSimplificado &f) {
        espera("Livro em Branco!");
        f.cmdCertidao->click();
        preenche(f.txtCdRegistro, "7");
        preenche(f.txtNuLivro, "001");
        preenche(f.txtNuFolha, "004");
        preenche(f.txtDtCadastro, "10011980");
        preenche(f.txtNoPessoa, "rui lima");
        preenche(f.cmbSexo, "M");
        preenche(f.txtDtFalecimento, "IG011980");
        preenche(f.cmbSemDeclaracao, "S");
        espera("Confirma inclusão de 2ªVia?");
        atalho(Qt::Key_C);
        fotografa(&f, "frmObitoSimplificado-gravado");
        espera("ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
               "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
               "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.");
        espera("Deseja informar o Número do papel de Segurança?", false);
        espera("Ativa Selo?", false);
        atende<frmIndicaTermos>([](frmIndicaTermos &modelos) {
            EXPECT_EQ(modelos.txtNomeOB->texto(), "RUI LIMA");
            modelos.descarrega();
        });
        f.cmdCertidao->click();
        f.cmdRetorna->click();
    });
    itmSimpliObito_Click();
    EXPECT_EQ(le("SELECT nu_livro, nu_guia, deixou_bens, cd_local_falecimento FROM OBITO"), "001 C|SENTENCA JUDICIAL|3|-1");
    EXPECT_EQ(contadores(), "51|3|1|Frente|1|13|21");
}

TEST_F(JanelaObito, umLivroCorrigidoGanhaSuaLetra)
{
    ForcaLetra = 1;
    Obito obito = joao();
    obito.tabelas["OBITO"].insert(QVariantMap{{"nu_registro", 7}, {"nu_livro", "12"}, {"nu_folha", "4"}});
    ASSERT_TRUE(incluiObito(obito, Lugar::Digitado));
    const auto f = abre<frmObitoSimplificado>(obito.id);
    preenche(f->txtNuLivro);
    preenche(f->txtNuFolha);
    EXPECT_EQ(f->txtNuLivro->texto(), "12"); // nobody has corrected it
    f->txtNuLivro->setText("13");
    f->foca(f->txtNuLivro);
    preenche(f->txtNuFolha);
    EXPECT_EQ(f->txtNuLivro->texto(), "13 C");
}

TEST_F(JanelaObito, semDireitoOuCanceladoSoOlha)
{
    Obito obito = joao();
    ASSERT_TRUE(incluiObito(obito, Lugar::Proximo));
    Acesso.ObAlteraRegistro = "N";
    Acesso.ObImpriCertidao = "";
    const auto completa = abre<frmObito>(20);
    const auto simples = abre<frmObitoSimplificado>(20);
    for (const clsJanelaObito *f : std::initializer_list<clsJanelaObito *>{completa.get(), simples.get()})
        EXPECT_FALSE(f->cmdConfirma->isEnabled() || f->txtCdRegistro->isEnabled() || !f->txtTextoAvb->isReadOnly() ||
                     f->cmdCertidao->isEnabled());
    EXPECT_FALSE(completa->cmdImprimeModelos->isEnabled());
    EXPECT_TRUE(completa->lstSelo->isEnabled() && simples->lstSelo->isEnabled()); // who prints need not alter

    Acesso.ObAlteraRegistro = "S";
    Acesso.ObImpriCertidao = "S";
    le("UPDATE OBITO SET CD_SITUACAO = 1");
    completa->carrega(20);
    EXPECT_FALSE(completa->cmdConfirma->isEnabled() || completa->cmdRegistraAto->isEnabled() ||
                 completa->cmdImprimeModelos->isEnabled());
    simples->carrega(20);
    EXPECT_FALSE(simples->cmdCertidao->isEnabled());
}
