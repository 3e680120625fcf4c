#include "Balcao.h"
#include "birth/frmNascimento.h"
#include "book_e/frmLivroE_Emancipacao.h"
#include "cash/Caixa.h"
#include "cash/bobina.h"
#include "cash/frmCaixa.h"
#include "cash/frmCaixaCadLivroAuxiliar.h"
#include "cash/frmCaixaLivroDiario.h"
#include "death/frmObito.h"
#include "declarations/frmAcumulaSelos.h"
#include "declarations/frmConsultaAcumulada.h"
#include "declarations/frmDap.h"
#include "exports/exportacao.h"
#include "exports/frmGeraArquivoSisobi.h"
#include "exports/national_centre/FrmExportaDadosIndice_CRC.h"
#include "exports/national_centre/cargaCRC.h"
#include "exports/statistics/frmIBGE2014.h"
#include "fees_seals/frmAtos.h"
#include "fees_seals/frmLotes.h"
#include "fees_seals/frmSplashCriaSelos.h"
#include "marriage/frmCasamento.h"
#include "search/frmPesquisaCasamento.h"
#include "startup/MDIStart.h"
#include "startup/frmSistema.h"

namespace {
/// Rui and Ana were never registered. In one month they are, and marry, register and emancipate their daughter, and Ana dies.
class Vida : public Balcao {
protected:
    struct Adulto {
        QString nome, sexo, nascimento, mae, pai;
    };
    const QString livroEmBranco = "Não foi encontrado o ÚLTIMO registro: 0";
    const Servico primeiraVia{"78", "0,00"}, habilitacao{"57", "238,93"}, selagem{"57", "0,00"}, emancipacao{"73", "134,14"};

    void oCartorioSeApresenta()
    {
        entra();
        peloMenu<frmSistema>("paramCartorio", [this](frmSistema &f) {
            f.cmdAltera->click();
            f.cmbTipoCart->setTexto("CNPJ");
            f.mskCGC->setText("11222333000181");
            f.txtCodMunipES->setText("32053090501");
            f.txtCdGerenciaExecutiva->setText("07001");
            espera("Confirma Alteração?\nO sistema irá fechar.");
            atalho(Qt::Key_C);
        });
        EXPECT_TRUE(QTest::qWaitFor([] { return principal()->isHidden(); }));
        delete principal();
        entra();
        ligaImpressoraDeRecibos();
    }

    void daPrecoAoAto(const QString &ato, const QString &emolumento, const QString &taxa, const QString &total)
    {
        peloMenu<frmAtos>("itmSEatos", [&](frmAtos &f) {
            f.foca(f.GridAtos);
            for (int i = 0; i < f.GridAtos->linhas() && f.txtCdAto->texto() != ato; ++i) segue(Qt::Key_Down);
            atalho(Qt::Key_A);
            preenche(f.txtValorEmol, emolumento);
            preenche(f.txtFiscalizacao, taxa);
            preenche(f.txtVrAto, total);
            espera("Confirma Alteração?");
            atalho(Qt::Key_C);
            atalho(Qt::Key_R);
        });
        EXPECT_EQ(le("SELECT valor_ato FROM SE_ATOS WHERE cd_ato = " + ato), total);
    }

    void compraSelos()
    {
        peloMenu<frmLotes>("itmSeLotes", [this](frmLotes &f) {
            f.cmdIncluir->click();
            preenche(f.mskDtCompra, "04032024");
            preenche(f.txtHora, "14:30");
            preenche(f.txtNuGuia, "998");
            preenche(f.txtValor, "50");
            preenche(f.txtCCL, "abc");
            preenche(f.txtAno, "24");
            preenche(f.txtNuLote, "1");
            preenche(f.txtNuInicial, "1");
            preenche(f.txtNuFinal, "100");
            preenche(f.cmdConfirmar);
            espera("Confirma inclusão do lote?");
            atende<frmSplashCriaSelos>([](auto &s) { EXPECT_TRUE(QTest::qWaitFor([&] { return s.isHidden(); })); });
            espera("Lote criado com sucesso!");
            segue();
            f.descarrega();
        });
        EXPECT_EQ(le("SELECT count(*) FROM SE_SELOS"), "100");
    }

    void preencheRegistrando(frmNascimento &f, const QString &nome, const QString &sexo, const QString &nascimento)
    {
        preenche(f.cmbParto, "S");
        preenche(f.txtNoPessoa, nome);
        preenche(f.cmbSexo, sexo);
        preenche(f.mskDtNascimento, nascimento);
        preenche(f.dtpHoNascimento, "0830");
    }

    void gravaCobraEImprime(frmNascimento &f)
    {
        preenche(f.cmbPessoa, "A");
        espera("Confirma Inclusão de Nascimento Novo?");
        atalho(Qt::Key_C);
        cobra(primeiraVia, f.txtNoPessoa->texto());
        atalho(Qt::Key_A);
        imprimeCertidao({"Certidão", "Registro"});
        atalho(Qt::Key_V);
        atalho(Qt::Key_R);
    }

    void registraUmAdulto(const Adulto &quem, const QString &selo)
    {
        peloMenu<frmNascimento>("na_cadastro", [&](frmNascimento &f) {
            preencheRegistrando(f, quem.nome, quem.sexo, quem.nascimento);
            preenche(f.txtNoMae, quem.mae);
            preenche(f.txtNuIdadeMae, "25");
            preenche(f.txtNoPai, quem.pai);
            preenche(f.txtNuIdadePai, "27");
            espera("A naturalidade do pai é a mesma da mãe?");
            espera("O endereço do pai é o mesmo da mãe?");
            gravaCobraEImprime(f);
        });
        confereImpresso({quem.nome, quem.mae, quem.pai, selo});
    }

    void osDoisSaoRegistrados()
    {
        espera(livroEmBranco);
        registraUmAdulto({"RUI LIMA", "M", "02031975", "EVA LIMA", "IVO LIMA"}, "123456.ABC2401.00001");
        registraUmAdulto({"ANA REIS", "F", "20051978", "LIA REIS", "LEO REIS"}, "123456.ABC2401.00002");
        EXPECT_EQ(le("SELECT cd_registro, nu_livro, no_pessoa, no_mae FROM NASCIMENTO JOIN NA_PAIS USING (ID)"),
                  "1|001 A|RUI LIMA|EVA LIMA 2|001 A|ANA REIS|LIA REIS");
    }

    void buscaPessoa(QWidget *campo, const QString &nome, const QString &para)
    {
        preenche(campo);
        escolheLivro("NASCIMENTO");
        achaNascimento(nome, para);
        segue(Qt::Key_F2);
    }

    void pedemParaCasar()
    {
        peloMenu<frmCasamento>("caCadastro", [this](frmCasamento &f) {
            preenche(f.txtNoRegime);
            tecla(Qt::Key_Down);
            preenche(f.txtDtCasamento, "250324");
            preenche(f.txtHoraCerimonia, "1000");
            buscaPessoa(f.txtNoNoivo, "rui", "o Noivo");
            preenche(f.cmbSexo1, "M");
            buscaPessoa(f.txtNoNoiva, "ana", "a Noiva");
            preenche(f.txtNomeAdotado, "ana reis lima");
            preenche(f.cmbSexo2, "F");
            espera("Confirma inclusão de Casamento?");
            cobra(habilitacao, "RUI LIMA", [this] {
                espera("1"); // the number of the process
                imprimeCertidao({"Edital", "Requerimento"});
            });
            atalho(Qt::Key_C);
            atalho(Qt::Key_R);
        });
        confereImpresso({"RUI LIMA", "ANA REIS LIMA", "IVO LIMA", "LIA REIS"});
        EXPECT_EQ(le("SELECT nu_processo, nu_registro, idade_noivo, idade_noiva, nu_regnasci_noivo, nu_regnasci_noiva, "
                     "no_pai_noivo, no_mae_noiva FROM CASAMENTO JOIN CA_PAIS USING (nu_sequencia)"),
                  "1|0|49|45|1|2|IVO LIMA|LIA REIS");
    }

    void realiza()
    {
        espera("Processo não habilitado, deseja habilitar agora?");
        espera("Confirma realização do casamento do tipo Somente Civil?");
        espera("Confirma anotação no registro de Nascimento do Noivo?");
        espera("Confirma anotação no registro de Nascimento da Noiva?");
        espera("Casamento realizado com sucesso!");
        cobra(selagem, "RUI LIMA");
        atalho(Qt::Key_Z);
        imprimeCertidao({"Certidão de casamento", "Registro de casamento civil"});
        atalho(Qt::Key_V);
        atalho(Qt::Key_R);
    }

    void casam()
    {
        peloMenu<frmPesquisaCasamento>("itmPesquisaCasamento", [this](frmPesquisaCasamento &pesquisa) {
            digita("rui");
            atalho(Qt::Key_L);
            atende<frmCasamento>([this](frmCasamento &) { realiza(); });
            segue();
            pesquisa.descarrega();
        });
        confereImpresso({"RUI LIMA", "ANA REIS LIMA", "123456.ABC2401.00003", le("SELECT nu_matriculaCNJ FROM CASAMENTO")});
        EXPECT_EQ(le("SELECT nu_registro, nu_livro, dt_casamento FROM CASAMENTO"), "1|001 B|25/03/2024");
        EXPECT_EQ(anotadosNosNascimentos("%casou-se no dia 25/03/2024%"), "RUI LIMA ANA REIS");
    }

    void registramAFilha()
    {
        peloMenu<frmNascimento>("na_cadastro", [this](frmNascimento &f) {
            preencheRegistrando(f, "BIA REIS LIMA", "F", "10012007");
            f.foca(f.cmbPaisCasados);
            achaCasamento("rui", "o Nascimento");
            segue(Qt::Key_F2);
            espera("O endereço do pai é o mesmo da mãe?");
            gravaCobraEImprime(f);
        });
        confereImpresso({"BIA REIS LIMA", "RUI LIMA", "ANA REIS LIMA", "IVO LIMA", "LIA REIS", "123456.ABC2401.00004"});
        EXPECT_EQ(le("SELECT no_pai, nu_idade_pai, no_mae, nu_idade_mae, no_pai_pai, no_mae_mae, DOC_CASA FROM NASCIMENTO "
                     "JOIN NA_PAIS USING (ID) JOIN NA_AVOS USING (ID) WHERE cd_registro = 3"),
                  "RUI LIMA|31|ANA REIS LIMA|28|IVO LIMA|LIA REIS|Cert.Cas.:1, Lv: 001 B,Fls: 001");
    }

    void emancipamAFilha()
    {
        peloMenu<frmLivroE_Emancipacao>("itmEma", [this](frmLivroE_Emancipacao &f) {
            tecla(Qt::Key_F2);
            preenche(f.txtCdRegistro, "1");
            preenche(f.txtNuLivro, "1");
            preenche(f.txtNuFolha, "1");
            buscaPessoa(f.txtNoPessoa, "bia", "a Emancipação");
            espera("Confirma inclusão de Emancipação ?");
            segue(Qt::Key_F6);
            espera("Deseja Registrar o Ato?");
            cobra(emancipacao, "BIA REIS LIMA");
            atalho(Qt::Key_R);
            imprime({"Certidão", "Registro"});
            f.tlbMenu->botao("imprimir")->trigger();
            f.descarrega();
        });
        confereImpresso({"BIA REIS LIMA", "RUI LIMA", "ANA REIS LIMA", "123456.ABC2401.00005"});
        EXPECT_EQ(le("SELECT TERMO, LIVRO, NOEMAN, IDADE, NOPAI, NOMAE FROM E_EMANCIPACAO"),
                  "000001|001 E|BIA REIS LIMA|17|RUI LIMA|ANA REIS LIMA");
    }

    void aMaeMorre()
    {
        espera(livroEmBranco);
        peloMenu<frmObito>("itmNovo", [this](frmObito &f) {
            buscaPessoa(f.txtNoPessoa, "ana", "Óbito");
            escolheLivro("CASAMENTO MULHER");
            achaCasamento("rui", "o Óbito");
            segue(Qt::Key_F2);
            preenche(f.txtDtFalecimento, "270324");
            preenche(f.txtHoraFalecimento, "2215");
            espera("Confirma Inclusão de Óbito Novo?");
            espera("Confirma anotação no registro de Nascimento de ANA REIS?");
            espera("Confirma anotação no registro de Casamento de RUI LIMA e ANA REIS?");
            espera("Abre outra tela para Novo Registro?", false);
            atalho(Qt::Key_C);
            cobra(primeiraVia, "ANA REIS LIMA");
            atalho(Qt::Key_A);
            imprimeCertidao({"Certidão", "Registro"});
            atalho(Qt::Key_V);
            atalho(Qt::Key_R);
        });
        confereImpresso({"RUI LIMA", "LIA REIS", "LEO REIS", "ANA REIS LIMA", "123456.ABC2401.00006"});
        EXPECT_EQ(le("SELECT nu_registro, nu_livro, no_pessoa, idade_pessoa, est_civil_pessoa, no_conjuge FROM OBITO"),
                  "1|001 C|ANA REIS LIMA|45|1|RUI LIMA");
        EXPECT_EQ(anotadosNosNascimentos("%faleceu no dia 27/03/2024%"), "ANA REIS");
        EXPECT_EQ(le("SELECT TEXTO_AVB FROM AV_CADASTRO JOIN CASAMENTO ON cd_destino = 2 AND id_destino = nu_sequencia"),
                  "ANA REIS LIMA, faleceu no dia 27/03/2024, conforme termo 1, fls.001 do livro 001 C, neste Cartório.");
    }

    void cadaAtoTemSeuSelo()
    {
        EXPECT_EQ(le("SELECT NU_SELO, NU_LIVRO, NU_TERMO + 0, CERTIDAO_TIPO FROM SE_SELOS WHERE CD_SITUACAO = 1 AND CD_LOTE = 1"),
                  "ABC00001|001 A|1|N ABC00002|001 A|2|N ABC00003|001 B|1| ABC00004|001 A|3|N ABC00005|001 E|1| "
                  "ABC00006|001 C|1|O");
    }

    QString anotadosNosNascimentos(const QString &texto)
    {
        return le("SELECT no_pessoa FROM NASCIMENTO N JOIN AV_CADASTRO ON cd_destino = 1 AND id_destino = N.ID "
                  "WHERE TEXTO_AVB LIKE '" +
                  texto + "' ORDER BY N.ID");
    }

    QString impresso() { return std::exchange(papel, {}).join(' ').simplified(); }

    void oLivroDiarioTemOQueEntrou()
    {
        const auto gera = [this](frmCaixaLivroDiario &f) {
            f.mskDtIni->setText("01/03/2024");
            f.mskDtFim->setText("31/03/2024");
            atende<frmCaixaCadLivroAuxiliar>([this](frmCaixaCadLivroAuxiliar &livro) {
                espera("Confirma a Inclusão do Livro?");
                for (const char *campo : {"1", "1", "300", "", ""}) {
                    digita(campo);
                    segue();
                }
                livro.cmdRetornar->click();
            });
            f.cmdIncluirLivro->click();
            f.cmdGerar->click();
            f.txtNuLivroImpressao->setText("1");
            f.cmdImprimir->click();
            f.cmdRetornar->click();
        };
        espera("Nenhum registro foi encontrado para esta pesquisa ! "); // today
        itemMenu("mnuCaixa")->trigger();
        atende<frmCaixaLivroDiario>(gera);
        janela<frmCaixa>()->cmdLivroDiario->click();
        janela<frmCaixa>()->cmdRetornar->click();
        EXPECT_EQ(le("SELECT DAT_LANCTO, VALOR, NU_FOLHA FROM SE_CAIXA"), "08/03/2024|238,93|1 27/03/2024|134,14|1");
        const QString livro = impresso();
        EXPECT_CONTEM(livro, "RECEITAS : R$373,07 DESPESAS : R$0,00 SALDO : R$373,07");
    }

    /// 18,23 of the marriage and 10,73 of the emancipation.
    void daeEDapDeclaramAMesmaTaxa()
    {
        peloMenu<frmConsultaAcumulada>("itmDaeAutomatica", [this](frmConsultaAcumulada &f) {
            preenche(f.mskDtInicial, "01032024");
            preenche(f.mskDtFinal, "31032024");
            f.cmdPesquisar->click();
            espera("Marca todos?");
            f.cmdMarcaTodos->click();
            espera("Imprime DAE?");
            f.cmdImprimeDae->click();
            f.cmdRetornar->click();
        });
        EXPECT_EQ(std::exchange(papel, {}).count("28,96"), 4); // as revenue and as total, on two copies
        peloMenu<frmDap>("itmDAP", [this](frmDap &f) {
            preenche(f.txtMesAno, "032024");
            espera("Você deseja Imprimir a Dap definitiva ? Esta impressão irá acumular o saldo de selos para o mês seguinte, "
                   "confirma ?");
            atende<frmAcumulaSelos>([this](frmAcumulaSelos &acumula) {
                espera("Confirma a inclusão?");
                espera("Mês acumulado com sucesso!");
                acumula.cmdConfirma->click();
            });
            f.cmdExibir->click();
            f.cmdRetornar->click();
        });
        const QString dap = impresso();
        EXPECT_CONTEM(dap, "Total: 0,00 Total: 18,23 Total: 0,00 Total: 10,73");
        EXPECT_EQ(le("SELECT saldo_cer FROM SE_SALDO_SELOS"), "94");
    }

    void aCentralRecebeOsRegistros()
    {
        peloMenu<FrmExportaDadosIndice_CRC>("mnCRC3", [this](FrmExportaDadosIndice_CRC &f) {
            preenche(f.txtDtInicial, "01032024");
            preenche(f.txtDtFinal, "31032024");
            espera("Nenhum erro encontrado. Arquivo já pode ser Gerado !!! ");
            f.cmdPesquisar->click();
            espera("Os arquivos foram salvos no diretório C:\\VESSORA\\CRC\\ENVIAR");
            f.cmdExportar->click();
            f.descarrega();
        });
        const QString pasta = CargaCRC::pasta;
        EXPECT_EQ(Caminhos::lista(pasta + "*.*").join(' '), "CA_INC_20240401_1.xml NA_INC_20240401_1.xml OB_INC_20240401_1.xml");
        confereXml(pasta + "NA_INC_20240401_1.xml", {{"NOMEREGISTRADO", "ANA REIS|BIA REIS LIMA|RUI LIMA"}});
        confereXml(pasta + "CA_INC_20240401_1.xml", {{"NOMECONJUGE1", "RUI LIMA"}, {"NOVONOMECONJUGE2", "ANA REIS LIMA"}});
        confereXml(pasta + "OB_INC_20240401_1.xml", {{"NOMEFALECIDO", "ANA REIS LIMA"}});
    }

    static QStringList linhas(const QString &arquivo) { return QString(bytes(arquivo)).split("\r\n", Qt::SkipEmptyParts); }

    void aPrevidenciaSabeDoObito()
    {
        const QString arquivo = "C:\\VESSORA\\SISOBI\\MAR2024.TXT";
        peloMenu<frmGeraArquivoSisobi>("itmSisObi2001", [&](frmGeraArquivoSisobi &f) {
            f.cmbCompet->setTexto("Mar/2024");
            preenche(f.txtNomeDoArquivo);
            espera("Confirma geração do arquivo?");
            espera("Arquivo gravado em " + arquivo);
            f.cmdGerar->click();
            f.descarrega();
        });
        const QStringList todas = linhas(arquivo);
        ASSERT_EQ(todas.size(), 3); // between head and foot
        EXPECT_EQ(todas[1].left(190).simplified(), "2 001 001 1 2024032820240327ANA REIS LIMA LIA REIS 219780520ES");
    }

    void aEstatisticaContaCadaUm()
    {
        peloMenu<frmIBGE2014>("mnGeraIbge2015", [this](frmIBGE2014 &f) {
            f.cmbTriAtual->setTexto("1");
            f.cmbAnoAtu->setTexto("2024");
            espera("Confirma geração dos arquivos para IBGE?");
            espera("Nenhum registro encontrado para este período no Óbito Fetal!");
            espera("Arquivo gerado com Sucesso!!!");
            espera("Clique em \"Detalhes da Geração\" \ne verifique as inconsistências dos\nregistros gerados.");
            f.cmdGera2014->click();
            f.descarrega();
        });
        // Book, term, day of the record, day of the event.
        EXPECT_EQ(naEstatistica("01"), "A10000001050302031975 A10000002050320051978 A10000003260310012007");
        EXPECT_EQ(naEstatistica("02"), "B00100000012503250320");
        EXPECT_EQ(naEstatistica("03"), "C10000001280327032024");
        EXPECT_EQ(naEstatistica("04"), "");
    }

    /// Of each line, what follows the office's key and the quarter.
    static QString naEstatistica(const QString &arquivo)
    {
        const QString cabeca = "32053090501124";
        constexpr int letras = 21;
        QStringList comecos;
        for (QString linha : linhas("C:\\Vessora\\IBGE\\CARTINF" + arquivo + ".TXT"))
            comecos << linha.remove(cabeca).trimmed().left(letras);
        return comecos.join(' ');
    }
};
} // namespace

TEST_F(Vida, umaVidaPassaPorTodosOsLivros)
{
    oCartorioSeApresenta();
    daPrecoAoAto("12", "5", "0,50", "6,25");
    daPrecoAoAto("73", "80", "8", "100");
    compraSelos();

    osDoisSaoRegistrados();
    noDia(8, 3);
    pedemParaCasar();
    noDia(25, 3);
    casam();
    noDia(26, 3);
    registramAFilha();
    noDia(27, 3);
    emancipamAFilha();
    noDia(28, 3);
    aMaeMorre();

    noDia(1, 4);
    cadaAtoTemSeuSelo();
    oLivroDiarioTemOQueEntrou();
    daeEDapDeclaramAMesmaTaxa();
    aCentralRecebeOsRegistros();
    aPrevidenciaSabeDoObito();
    aEstatisticaContaCadaUm();
}
