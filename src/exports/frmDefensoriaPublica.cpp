#include "exports/frmDefensoriaPublica.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/mdFuncoes.h"
#include "core/printing/clsListagem.h"
#include "core/printing/listagem.h"
#include "core/records/codigos.h"
#include "core/records/sinais.h"
#include "exports/frmRelacaoDefensoria.h"
#include "platform/clsBaseRc.h"

static QString orgao() { return "Defensoria Pública do Estado do " + Edicao::estado; }

namespace {
struct rptRelatDefensoria : clsListagem {
    rptRelatDefensoria() : clsListagem("Relatório - Defensoria Pública", {"lblTitulo", "lblCartorio", "lblRegistro"}, true)
    {
        (*this)["lblTitulo"].texto = "Relatório - Defensoria Pública do " + Edicao::estado;
        cabecalho
            .linha(
                {{"Cod. do Cartório:", "lblCodCartorio"}, {"Competência:", "lblCompetencia"}, {"Total Nasc.:", "lblTotObitos"}})
            .regua();
        detalhe.linha({{"Nome Pessoa", "no_pessoa"},
                       {"Dt. Nasc.", "dt_nascimento"},
                       {"Sexo:", "cd_sexo"},
                       {"0 - Masculino 1 - Feminino", ""}});
        detalhe.linha({{"Local Nascimento", "no_local"}, {"Termo", "cd_registro"}, {"Livro", "nu_livro"}, {"Folha", "nu_folha"}});
        detalhe.linha({{"Nome da Mãe", "no_mae"}, {"Avos Maternos", "avos"}});
        detalhe.linha({{"End. da Mãe", "no_ender_mae"},
                       {"Cidade", "no_cidade_ender_mae"},
                       {"Cep.", "no_cep_mae"},
                       {"Tel.Mãe", "no_tel_mae"}});
        detalhe.linha(
            {{"Suposto Pai", "no_suposto_pai"}, {"Endereço suposto Pai", "DOC_CASA"}, {"Cidade suposto Pai", "CidadeUFCasPais"}});
        detalhe.regua();
    }
};
} // namespace

frmDefensoriaPublica::frmDefensoriaPublica() : clsJanelaMensal("frmDefensoriaPublica", orgao())
{
    txtCodCartorio->maiusculas();
    Command1->setText("Gera&r  Arquivo");
    Command2->setText("Gerar Rel&atório");
    Label4->setText("Caso deseja enviar o relatório manualmente  para saber os endereços das Defensoria Pública");
    Label1->setText("Aguarde...");
    lstLog->linhas(3);
    lstLog->setFocusPolicy(Qt::NoFocus);
    montaJanela({lstLog}, {Command1, Command2});
    ao(Command1, [this] { geraArquivo(); });
    ao(Command2, [this] { mostraLista(); });
}

void frmDefensoriaPublica::mostraEnderecos() { janela<frmRelacaoDefensoria>()->mostraModal(this); }

clsRegistros frmDefensoriaPublica::seleciona() const
{
    QStringList semSinais;
    for (const char *coluna :
         {"no_local", "no_mae", "no_ender_mae", "no_cidade_ender_mae", "no_tel_mae", "no_cep_mae", "DOC_CASA", "CidadeUFCasPais"})
        semSinais << sqlSemSinal(coluna) + " AS " + coluna;
    // The name of one whom the mother has withdrawn stays in the record, behind a "Não". A father's name of fewer than three
    // letters, such as "//", stands for none, and so does "IGNORADO".
    const QString sql = R"(
        SELECT no_pessoa, cd_sexo, dt_nascimento, cd_registro, nu_livro, nu_folha, no_pai_mae, no_mae_mae, %1,
            iif(trim(cd_casados) = 'S', %2, NULL) AS no_suposto_pai,
            trim(trim(coalesce(no_pai_mae, '')) || ' / ' || trim(coalesce(no_mae_mae, '')), ' /') AS avos
        FROM NASCIMENTO
        LEFT JOIN NA_PAIS USING (ID)
        LEFT JOIN NA_DECLARANTE USING (ID)
        LEFT JOIN NA_AVOS USING (ID)
        WHERE dt_registro >= ? AND dt_registro < ? AND (length(trim(coalesce(no_pai, ''))) < 3 OR %3)
        ORDER BY no_pessoa COLLATE PT)";
    return clsBaseRc(Banco::NA).Executa(sql.arg(semSinais.join(", "), sqlSemSinal("no_suposto_pai"), sqlDesconhecido("no_pai")),
                                        {mes(), mes().addMonths(1)});
}

void frmDefensoriaPublica::mostraLista()
{
    if (!temMesECodigo()) return;
    const clsRegistros nascimentos = seleciona();
    if (!nascimentos) return;
    if (!nascimentos.RecordCount())
        return mostraNadaConsta({.orgao = orgao(),
                                 .relacao = "Relação dos registros de nascimentos das pessoas nascidos sem identificação de",
                                 .mesAno = "paternidade lavrados no mês referente ",
                                 .ausencia = " não houve registro de pessoas, quais não conste a Identificação de paternidade."});
    rptRelatDefensoria lista;
    lista["lblCartorio"].texto = registroCivilDe();
    lista["lblCodCartorio"].texto = txtCodCartorio->texto();
    lista["lblTotObitos"].texto = QString::number(nascimentos.RecordCount());
    lista["lblCompetencia"].texto = mskCompetencia->texto();
    lista["lblRegistro"].texto =
        "Relação dos registros de nascimento lavrados em seu cartório no período de: " + mskCompetencia->texto() +
        " nos quais não conste a identificação de paternidade.";
    lista.dados(nascimentos);
    lista.mostraModal();
}

QString frmDefensoriaPublica::linhaDoNascimento(const clsRegistros::Linha &nascimento) const
{
    LinhaFixa linha = linhaComCodigo();
    const auto texto = [&](const char *coluna, int largura) { linha.texto(semAcentos(campoDe(nascimento, coluna)), largura); };
    const auto digitos = [&](const char *coluna, int largura) {
        linha.texto(mdFuncoes::SoNumeros(campoDe(nascimento, coluna)), largura);
    };
    const QString masculino = QString::number(int(SexoNoRegistro::Masculino));
    texto("no_pessoa", 60);
    linha.texto(campoDe(nascimento, "cd_sexo") == masculino ? "M" : "F", 1);
    linha.texto(leData(campoDe(nascimento, "dt_nascimento")).toString("ddMMyyyy"), 8);
    texto("no_local", 20);
    texto("no_mae", 40);
    texto("no_pai_mae", 40);
    texto("no_mae_mae", 40);
    texto("no_ender_mae", 60);
    texto("no_cidade_ender_mae", 60);
    digitos("no_tel_mae", 50);
    digitos("no_cep_mae", 10);
    texto("no_suposto_pai", 40);
    texto("DOC_CASA", 60);
    for (const char *coluna : {"cd_registro", "nu_livro", "nu_folha"}) digitos(coluna, 10);
    return linha.pronta();
}

void frmDefensoriaPublica::geraArquivo()
{
    const QString defensoria = "a Defensoria Pública DO " + Edicao::estado.toUpper();
    if (!confirmaArquivo(
            "Código da Corregedoria esta no formato incorreto, não pode conter 'TRAÇOS, PONTOS, ESPAÇOS, ou qualquer "
            "tipo de caracter especial EX: 00001234567890123",
            "Deseja gerar arquivo para  " + defensoria + " ?"))
        return;
    lblInfo->clear();
    const clsRegistros nascimentos = seleciona();
    if (!nascimentos) return;
    const QString pasta = clsBaseRc::DriveRede().toUpper() + ":\\VESSORA\\DEFENSORIA";
    Functions::ApagaArquivo(pasta + "\\*.txt");
    lblContador->setText(QString::asprintf("Total: %04d", nascimentos.RecordCount()));
    if (!nascimentos.RecordCount()) {
        lblInfo->setText("Nenhum encontrado.");
        return mensagem("Nenhum registro encontrado para pesquisa !", Icone::Aviso);
    }

    lblInfo->setText("Exportando Dados Defensoria...");
    QStringList linhas;
    for (const auto &nascimento : nascimentos) linhas << linhaDoNascimento(nascimento);
    if (!grava(pasta + '\\' + nomeDoArquivo("DEF9") + ".txt", linhas)) return;
    mensagem("Arquivo Gerado com Sucesso, no diretório '" + pasta + '\'');
    ofereceEnvio("Deseja enviar o arquivo para  " + defensoria + " agora ?", "Enderecos/Defensoria");
}
