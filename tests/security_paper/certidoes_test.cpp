#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "death/frmObito.h"
#include "death/frmObitoSimplificado.h"
#include "escritorio.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmSegundaViaCasamento.h"
#include "models/frmIndicaTermos.h"
#include "security_paper/frmConsumoPapel.h"

namespace {
/// A birth, a marriage and a death, each with the key 5, and a batch of sheets.
struct Certidoes : Escritorio {
    Certidoes()
    {
        Config.CodServentia = 6000; // as delivered: it prints by models
        CodigoServentiaCNJ = "12345";
        Acesso.NaImpriCertidao = Acesso.CaImpriCertidao = Acesso.ObImpriCertidao = "S";
        Acesso.NaAlteraRegistros = Acesso.CaAlteraRegistros = Acesso.ObAlteraRegistro = "S";
        le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, dt_registro, no_pessoa, cd_situacao, nu_matriculaCNJ) "
           "VALUES (5, 15, '002 A', '007', '1950-02-03', 'ANA', 0, '0123450155 1950 1 00002 007 0000015 63')");
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, cd_tipo_cas, nu_registro, nu_livro, nu_folha, dt_processo, "
           "dt_casamento, no_noivo, no_noiva, nu_matriculaCNJ) VALUES (5, 12, 0, 77, '003 B', '045', '2004-04-01', '2004-05-10', "
           "'JOSE', 'EVA', '0123450155 2004 2 00003 045 0000077 51')");
        le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, dt_cadastro, no_pessoa, cd_tipo, cd_situacao, "
           "nu_matriculaCNJ) VALUES (5, 7, '001 C', '004', '1980-01-10', 'RUI', 0, 0, '0123450155 1980 4 00001 004 0000007 11')");
        QString motivo;
        EXPECT_TRUE(PapelSeguranca::gravaLote({77, "AB", 1, 9}, motivo));
        espera("ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
               "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
               "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.");
    }

    /// The clerk says yes, and types a sheet into the panel that is proposed.
    void informaAFolha()
    {
        espera("Deseja informar o Número do papel de Segurança?");
        espera("Confirma inclusão do número (AB000000003)? ");
        espera("Inclusão do número do papel (AB000000003), foi efetuada com sucesso!");
        atende<frmConsumoPapel>([](frmConsumoPapel &j) {
            mostra(&j);
            digita("ab000000003");
            tecla(Qt::Key_Return);
            tecla(Qt::Key_Return);
        });
    }

    /// What is noted of the sheet once the command has reached the models.
    template <class Janela>
    QString imprime(QPushButton *Janela::*comando)
    {
        const auto j = janela<Janela>();
        EXPECT_TRUE(j->carrega(5));
        atende<frmIndicaTermos>([](frmIndicaTermos &modelos) { modelos.descarrega(); });
        (*j.*comando)->click();
        return le("SELECT TIPOATO, no_motivo, CAST(nu_termo AS INTEGER), nu_livro, nu_folha, dt_registro, "
                  "substr(m.NU_MATRICULACNJ, 12, 6) FROM SE_CONTROLE_PAPEL m JOIN SE_CONSUMO_PAPEL USING (nu_papel)");
    }
};
} // namespace

TEST_F(Certidoes, doNascimento)
{
    informaAFolha();
    EXPECT_EQ(imprime<frmNascimento>(&frmNascimento::cmdImprimeModelos), "0|1ª Via|15|002 A|007|03/02/1950|1950 1");
}

TEST_F(Certidoes, daSegundaViaDoNascimento)
{
    informaAFolha();
    espera("Ativa Selo?", false);
    EXPECT_EQ(imprime<frmSegundaViaNA>(&frmSegundaViaNA::cmdImprimeCertidao), "1|2ª Via|15|002 A|007|03/02/1950|1950 1");
}

TEST_F(Certidoes, doCasamento)
{
    informaAFolha();
    EXPECT_EQ(imprime<frmCasamento>(&frmCasamento::cmdDocumentos), "2|1ª Via|77|003 B|045|01/04/2004|2004 2");
}

TEST_F(Certidoes, daSegundaViaDoCasamento)
{
    espera("Ativa Selo?", false);
    informaAFolha();
    EXPECT_EQ(imprime<frmSegundaViaCasamento>(&frmSegundaViaCasamento::cmdImprimeModelos),
              "3|2ª Via|77|003 B|045|10/05/2004|2004 2");
}

TEST_F(Certidoes, doObito)
{
    informaAFolha();
    EXPECT_EQ(imprime<frmObito>(&frmObito::cmdImprimeModelos), "4|1ª Via|7|001 C|004|10/01/1980|1980 4");
}

TEST_F(Certidoes, daSegundaViaDoObito)
{
    informaAFolha();
    espera("Ativa Selo?", false);
    EXPECT_EQ(imprime<frmObitoSimplificado>(&frmObitoSimplificado::cmdCertidao), "5|2ª Via|7|001 C|004|10/01/1980|1980 4");
}
