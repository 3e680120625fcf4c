#include "exports/frmDetran.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/printing/clsListagem.h"
#include "core/printing/listagem.h"
#include "exports/frmRelacaoDetran.h"
#include "exports/sisobi.h"
#include "platform/clsBaseRc.h"

static QString orgao() { return " Departamento de Trânsito do " + Edicao::estado + " - DETRAN/" + Edicao::uf; }

namespace {
struct rptRelatDetran : clsListagem {
    rptRelatDetran() : clsListagem("Relatório - DETRAN", {"lblTitulo", "lblCartorio"}, true)
    {
        (*this)["lblTitulo"].texto = "Relatório - Departamento de Trânsito do " + Edicao::estado;
        cabecalho.linha(
            {{"Cod. do Cartório:", "lblCodCartorio"}, {"Competência:", "lblCompetencia"}, {"Total Óbitos:", "lblTotObitos"}});
        colunas({{"Nome Pessoa", "NO_PESSOA", 4000},
                 {"Dt. Nasc.", "dt_nascimento", 1150},
                 {"Dt. Óbito", "dt_falecimento", 1150},
                 {"Sexo", "sexo", 700},
                 {"Nome da Mãe", "no_mae", 4000},
                 {" CPF", "nu_cpf", 1550},
                 {" Nº Identidade", "nu_rg", 1700},
                 {"Emissor", "orgao_emiss_rg", 1100},
                 {"", "UF_RG", 500}});
    }
};
} // namespace

frmDetran::frmDetran() : clsJanelaMensal("frmDetran", orgao())
{
    Command1->setText("Gerar Arquiv&o");
    Command2->setText("&Gera Relatório");
    Label4->setText("Caso deseja enviar o relatório manualmente  para saber o endereço da Delegacias Regionais");
    Label1->setText(windowTitle());
    cmdImprimir->setText("&Gerar Arquivo");
    montaJanela({}, {Command1, Command2, cmdImprimir});
    for (QPushButton *arquivo : {Command1, cmdImprimir}) ao(arquivo, [this] { fnExportaDetran(); });
    ao(Command2, [this] { mostraLista(); });
}

void frmDetran::mostraEnderecos() { janela<frmRelacaoDetran>()->mostraModal(this); }

clsRegistros frmDetran::seleciona()
{
    Label1->show();
    cedeVez(); // else it is hidden again before it was painted
    const auto fim = qScopeGuard([this] { Label1->hide(); });
    const clsRegistros adultos = Sisobi::obitosDoMes(mes(), Sisobi::Idade::Adultos);
    if (!adultos.RecordCount()) QApplication::beep();
    if (!adultos) {
        mensagem("Não foi possível abrir o banco de dados de Óbito !", Icone::Critico);
        return {};
    }
    clsRegistros obitos = Sisobi::preencheTmpSisobi(adultos);
    if (!obitos || obitos.RecordCount()) return obitos;
    mensagem("Nenhum registro encontrado para pesquisa !", Icone::Aviso);
    mostraNadaConsta({.orgao = orgao(),
                      .relacao = "Relação dos registros de óbitos das pessoas que tem idade",
                      .mesAno = "de 18 anos  ou superior, lavrados no mês referente ",
                      .ausencia = " não houve registro de pessoas com idade de 18 anos ou superior."});
    return obitos;
}

void frmDetran::mostraLista()
{
    if (!temMesECodigo()) return;
    const clsRegistros obitos = seleciona();
    if (!obitos.RecordCount()) return;
    rptRelatDetran lista;
    lista["lblCartorio"].texto = registroCivilDe();
    lista["lblCodCartorio"].texto = txtCodCartorio->texto();
    lista["lblTotObitos"].texto = QString::number(obitos.RecordCount());
    lista["lblCompetencia"].texto = mskCompetencia->texto();
    lista.dados(obitos);
    lista.mostraModal();
}

QString frmDetran::linhaDoObito(const clsRegistros::Linha &obito) const
{
    const auto dia = [&](const char *coluna) { return obito.valor(coluna).toDate().toString("yyyyMMdd"); };
    LinhaFixa linha = linhaComCodigo();
    linha.texto(semAcentos(obito["NO_PESSOA"]), 40).texto(semAcentos(obito["NO_MAE"]), 54);
    linha.texto(dia("DT_NASCIMENTO"), 8).texto(obito["SEXO"] == "Fem." ? "F" : "M", 1);
    linha.numero(obito["NU_CPF"], 11).numero(obito["NU_RG"], 15);
    linha.texto(semAcentos(obito["ORGAO_EMISS_RG"]), 4).texto(semAcentos(obito["UF_RG"]), 2);
    return linha.texto(dia("DT_FALECIMENTO"), 8).pronta();
}

void frmDetran::fnExportaDetran()
{
    if (!confirmaArquivo(
            "Código da Corregedoria esta no formato incorreto, não pode conter 'TRAÇOS, PONTOS, ESPAÇOS' EX: 00001234567890123",
            "Deseja gerar arquivo para  o Detran - MG ?"))
        return;
    lblInfo->clear();
    lblContador->clear();
    const clsRegistros obitos = seleciona();
    if (!obitos) return;
    const QString pasta = clsBaseRc::DriveRede().toUpper() + ":\\VESSORA\\DETRAN";
    Functions::ApagaArquivo(pasta + "\\*.txt");
    if (!obitos.RecordCount()) return lblInfo->setText("Nenhum encontrado.");

    lblInfo->setText("Exportando Dados DETRAN...");
    QStringList linhas;
    for (const auto &obito : obitos) linhas << linhaDoObito(obito);
    if (!grava(pasta + '\\' + nomeDoArquivo("DET") + ".TXT", linhas)) return;
    lblContador->setText(QString("%1 de %1").arg(linhas.size()));
    mensagem("Arquivo Gerado com Sucesso, no diretório " + pasta);
    ofereceEnvio("Deseja enviar o arquivo para  o Detran agora ?", "Enderecos/Detran");
}
