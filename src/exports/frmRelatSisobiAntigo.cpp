#include "exports/frmRelatSisobiAntigo.h"
#include "core/printing/clsListagem.h"
#include "core/printing/listagem.h"
#include "exports/sisobi.h"

namespace {
class rptRelatSisobi : public clsListagem {
public:
    rptRelatSisobi() : clsListagem("Relatório SisObi", {"lblTitulo", "lblCartorio"}, true)
    {
        (*this)["lblTitulo"].texto = "Relatório SisObi";
        cabecalho.linha(
            {{"Cod. do Cartório:", "lblCodCartorio"}, {"Competência:", "lblCompetencia"}, {"Tot. Óbitos:", "lblTotObitos"}});
        // Three lines a death: the term, the family, the documents.
        colunas({{"Nome Pessoa", "NO_PESSOA", 7400, Negrito},
                 {" Termo", "NU_REGISTRO", 900},
                 {"Livro", "NU_LIVRO", 1000},
                 {"Folha", "NU_FOLHA", 900},
                 {"Dt. Lavratura", "DT_CADASTRO", 1400},
                 {"Dt. Óbito", "DT_FALECIMENTO", 1400},
                 {"Dt. Nasc.", "DT_NASCIMENTO", 1400},
                 {"Sexo", "SEXO", 900},
                 {"Nome do Pai", "NO_PAI", 3700},
                 {"  Nome da Mãe", "NO_MAE", 3700},
                 {"  Município Nascimento", "NATURAL_PESSOA", 2300},
                 {"UF Na.", "EST_NATURAL_PESSOA", 700},
                 {" CPF", "NU_CPF", 1500},
                 {" Nº Identidade", "NU_RG", 1600},
                 {"Emissor", "ORGAO_EMISS_RG", 1100},
                 {"", "UF_RG", 700},
                 {" Tp Cert Id", "TIPO_CERT", 1100},
                 {" Termo", "TERMO_CI", 1000},
                 {"Livro", "LIVRO_CI", 800},
                 {"Folha", "FOLHA_CI", 800},
                 {" Nº Tit Eleitoral", "NU_TIT_ELEITORAL", 1800},
                 {"  Nº Cart. Trab", "NU_CTPS", 1500},
                 {"Serie C. Trab", "NU_SER_CTPS", 1300},
                 {"", "UF_CTPS", 600},
                 {" NIT", "NU_PIS_PASEP", 1600},
                 {"  N.Benef.1", "NU_BENEF_INSS", 1600},
                 {"  N.Benef.2", "NU_BENEF_INSS_2", 1600},
                 {"  N.Benef.3", "NU_BENEF_INSS_3", 1600}});
        detalhe.regua();
    }
};
} // namespace

frmRelatSisobiAntigo::frmRelatSisobiAntigo() : clsJanela("frmRelatSisobiAntigo", "Relatório Sisobi")
{
    txtCodCartorio->largura(14);
    mskCompetencia->setMascara("##/####");
    Label1->setText("Aguarde...");
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({ficha({{"Código do Cartório", txtCodCartorio}, {"Competência (Mês/Ano)", mskCompetencia}}),
                  linha({Label1, estica(ProgressBar1)}), botoes({cmdImprimir, cmdRetornar})}));
    Label1->hide();
    ProgressBar1->setRange(0, 1);

    ao(cmdImprimir, [this] {
        imprime();
        ProgressBar1->setValue(0);
        Label1->hide();
    });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRelatSisobiAntigo::imprime()
{
    const QDate mes = QDate::fromString(mskCompetencia->texto(), "MM/yyyy");
    if (!mes.isValid()) {
        mensagem("Informe o mês e o ano de referência.", Icone::Aviso);
        return foca(mskCompetencia);
    }
    Label1->show();
    cedeVez();
    const clsRegistros obitos = Sisobi::obitosDoMes(mes);
    if (!obitos.RecordCount()) QApplication::beep();
    if (!obitos) return mensagem("Não foi possível abrir o banco de dados de Óbito !", Icone::Critico);
    if (!obitos.RecordCount()) return mensagem("Nenhum registro encontrado para pesquisa !", Icone::Aviso);
    const clsRegistros linhas = Sisobi::preencheTmpSisobi(obitos);
    if (!linhas) return;
    ProgressBar1->setValue(1);

    rptRelatSisobi relatorio;
    relatorio["lblCartorio"].texto = registroCivilDe();
    relatorio["lblCodCartorio"].texto = txtCodCartorio->texto();
    relatorio["lblTotObitos"].texto = QString::number(obitos.RecordCount());
    relatorio["lblCompetencia"].texto = mskCompetencia->texto();
    relatorio.dados(linhas);
    relatorio.mostraModal();
}
