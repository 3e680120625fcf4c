#include "annotations/frmEstornaCancelamento.h"
#include "core/mdFuncoes.h"
#include "marriage/frmAnulaTermoCA.h"
#include "processos.h"

static std::shared_ptr<frmAnulaTermoCA> peloProcesso(const char *numero)
{
    const auto f = nova<frmAnulaTermoCA>();
    f->txtNuProcesso->setText(numero);
    f->cmdLocalizar->click();
    return f;
}

TEST_F(Processos, OTermoAnuladoFicaNoLivroEOProcessoTomaOutro)
{
    Casamento c = processo();
    realizaCivil(c);
    executa("UPDATE CASAMENTO SET status_crc = 'G', dt_geracao_crc = '2019-05-15', INDICE = 1");
    executa("INSERT INTO IMA_CASAMENTO (CD_IMA_FRENTE, CD_IMA_VERSO) VALUES (-10, NULL), (NULL, -10), (NULL, 6780012)");
    const auto f = peloProcesso("101");
    f->chkPreserva->click();
    espera("Anula o termo preservando o Nro.de Processo?");
    espera("Termo anulado!\nProcesso LIBERADO para nova realização!");
    f->cmdCancela->click();
    EXPECT_FALSE(f->chkPreserva->isEnabled() || f->chkPreserva->isChecked());

    const auto estorna = nova<frmEstornaCancelamento>(Averbacao::Destino::Casamento);
    estorna->txtCdRegistro->setText("678");
    estorna->txtNuLivro->setText("012 B");
    estorna->txtNuFolha->setText("045 V");
    espera("Nenhum registro encontrado!!"); // back in force it would belong to nobody
    estorna->cmdLocalizar->click();

    c = leCasamento(c.id);
    realizaCivil(c);
    EXPECT_EQ(le("SELECT nu_sequencia, cd_situacao_termo, nu_folha, nu_matriculaCNJ, status_crc, INDICE FROM CASAMENTO"),
              "10|0|046|0123450155 2019 2 00012 046 0000679 11|I|0 11|1|045 V|0123450155 2019 2 00012 045 0000678 13|G|1");
    const auto paginas = [](qint64 id, const char *termo) {
        return mdFuncoes::ContaImagens("IMA_CASAMENTO", id, mdFuncoes::ChaveImagem(termo, "012 B"));
    };
    EXPECT_EQ(paginas(10, "679"), 0);
    EXPECT_EQ(paginas(11, "678"), 2);
}

TEST_F(Processos, OLugarDigitadoValeMaisQueABuscaAnterior)
{
    processo();
    processo({{"no_noivo", "RUI "}, {"nu_registro", 5}, {"nu_livro", "001 B"}, {"nu_folha", "003"}});
    const auto f = peloProcesso("101");
    EXPECT_EQ(f->GridRegistros->registros()["no_noivo"], "JOSE LIMA");
    f->txtCdRegistro->setText("5");
    f->txtNuLivro->setText("1 b");
    f->txtNuFolha->setText("3");
    f->cmdLocalizar->click();
    EXPECT_EQ(f->GridRegistros->registros()["no_noivo"] + f->txtNuProcesso->texto(), "RUI102");
}

TEST_F(Processos, SoOsSelosDoProprioTermoCaem)
{
    Casamento c = processo();
    realizaCivil(c);
    processo({{"nu_livro", ""}, {"nu_folha", ""}});
    executa("INSERT INTO SE_SELOS (NU_SELO, NU_TERMO, NU_LIVRO, NU_FOLHA, CD_SITUACAO) VALUES ('A1', '000000', '', '', 1), "
            "('A2', '000678', '012 B', '045 V', 1)");
    espera("Cancela registro?");
    espera("Registro cancelado com sucesso!");
    peloProcesso("102")->cmdCancela->click();

    for (const char *texto :
         {"Exclui definitivamente o registro do Banco de Dados?", "Tem certeza?",
          "O(s) selo(s) abaixo, também será(rão) cancelado(s): \nA2, \n\nConfirma?", "Registro excluído com sucesso!"})
        espera(texto);
    peloProcesso("101")->cmdExcluir->click();
    EXPECT_EQ(le("SELECT CD_SITUACAO FROM SE_SELOS ORDER BY NU_SELO"), "1 2");
    EXPECT_EQ(le("SELECT p.nu_sequencia, cd_situacao_termo FROM CA_PAIS p LEFT JOIN CASAMENTO USING (nu_sequencia)"), "11|1");
}
