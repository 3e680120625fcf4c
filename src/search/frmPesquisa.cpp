#include "search/frmPesquisa.h"
#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "core/records/codigos.h"

frmPesquisa::frmPesquisa()
    : clsPesquisa("frmPesquisa", "Pesquisar Nascimentos", {Banco::NA, "ID", {"NASCIMENTO", "NA_PAIS", "NA_AVOS"}})
{
    cmbSexo->acrescenta(sexosNoRegistro());
    auto *rapida = montaRapida({{optPessoa, "Nome da pessoa", {"a.no_pessoa", Nome}, "a.no_pessoa COLLATE PT"},
                                {optMae, "Nome da mãe", {"b.no_mae", Nome}, "b.no_mae COLLATE PT"},
                                {optPai, "Nome do pai", {"b.no_pai", Nome}, "b.no_pai COLLATE PT"},
                                {optRegistro, "Número do registro", {"a.cd_registro", Numero}, "a.cd_registro"},
                                {optPaiPai, "Avô Paterno", {"c.no_pai_pai", Nome}},
                                {optMaePai, "Avó Paterna", {"c.no_mae_pai", Nome}},
                                {optPaiMae, "Avô Materno", {"c.no_pai_mae", Nome}},
                                {optMaeMae, "Avó Materna", {"c.no_mae_mae", Nome}},
                                {optDN, "Nº DNV", {"a.nu_dn", Declaracao}, "a.nu_dn"},
                                {optIndiceRegistro, "Índice Registro usado na CRC/SIRC", {"a.ID", Numero}},
                                {optDtNasc, "Data de Nascimento", {"a.dt_nascimento", DataEscrita}},
                                {optDtReg, "Data de Registro", {"a.dt_registro", Data}, "a.cd_registro"}});
    auto *avancada = montaAvancada({{"Nro. DN", {"a.nu_dn", Texto}},
                                    {"Termo", {"a.cd_registro", Numero}},
                                    {"Livro", {"a.nu_livro", NumeroDoLivro}},
                                    {"Folha", {"a.nu_folha", NumeroDoLivro}},
                                    {"Data do Registro", {"a.dt_registro", Data}},
                                    {"Data do Nascimento", {"a.dt_nascimento", DataEscrita}},
                                    {"Local de Nascimento", {"a.no_local", Nome}},
                                    {"Cidade de Nascimento", {"a.no_cidade", Nome}},
                                    {"Nome do Registrando", {"a.no_pessoa", Nome}},
                                    {"Sexo", {"a.cd_sexo", Lista}, cmbSexo},
                                    {"Nome do Pai", {"b.NO_PAI", Nome}},
                                    {"Nome da Mãe", {"b.NO_MAE", Nome}},
                                    {"Nome do Avô Paterno", {"c.no_pai_pai", Nome}},
                                    {"Nome da Avó Paterna", {"c.no_mae_pai", Nome}},
                                    {"Nome do Avô Materno", {"c.no_pai_mae", Nome}},
                                    {"Nome da Avó Materna", {"c.no_mae_mae", Nome}}});
    abas(SSTab1, {{"Pesquisa Rápida", rapida}, {"Pesquisa Avançada", avancada}});
    RefreshBrowse();

    lstListaGemeo->linhas(2);
    lstAverbacoes->linhas(2);
    quadro(fraDetalhes,
           linha({montaLugar(), acima("Irmão gêmeo de:", lstListaGemeo), estica(acima("Averbações/Anotações", lstAverbacoes))}));
    montaPesquisa("CONSULTA NASCIMENTOS", linha({estica(fraDetalhes), montaTelas(Frame2)}), Label10);
}

void frmPesquisa::aoCarregar()
{
    clsBaseRc base(Banco::NA);
    const bool simples = base.Executa("SELECT cd_tela_simpli FROM NA_SISTEMA").valor("cd_tela_simpli").toInt();
    (simples ? optSimplificada : optCompleta)->setChecked(true);
}

frmPesquisa::Colunas frmPesquisa::colunas() const
{
    Colunas todas{{"a.cd_registro", {"Registro", 900}},         {"a.no_pessoa", {"Nome", 4000}},
                  {"b.no_mae", {"Nome da Mãe", 4000}},          {"b.no_pai", {"Nome do Pai", 4000}},
                  {"a.dt_nascimento", {"Dt.Nascimento", 1380}}, {"a.dt_registro", {"Dt.Registro", 1380, formatoDeData}}};
    if (naRapida() && escolhida().coluna.nome[0] == 'c') // a grandparent is looked for
        todas += Colunas{{"c.no_pai_pai", {"Avô Paterno", 4000}},
                         {"c.no_mae_pai", {"Avó Paterna", 4000}},
                         {"c.no_mae_mae", {"Avó Materna", 4000}},
                         {"c.no_pai_mae", {"Avô Materno", 4000}}};
    return todas;
}

void frmPesquisa::Exibe()
{
    clsPesquisa::Exibe();
    clsBaseRc base(Banco::NA);
    for (const auto &gemeo : base.Executa("SELECT no_irmao FROM NA_GEMEOS WHERE ID = ? AND no_irmao IS NOT NULL", {chave()}))
        lstListaGemeo->acrescenta(gemeo["no_irmao"]);
}

void frmPesquisa::abre(qint64 id) { Abre(id, optCompleta->isChecked() ? Tela::Completa : Tela::Simplificada, nullptr, this); }

bool frmPesquisa::Abre(qint64 id, Tela tela, QWidget *dono, clsPesquisa *pesquisa)
{
    const clsRegistros termo = clsBaseRc(Banco::NA).Executa("SELECT cd_registro FROM NASCIMENTO WHERE ID = ?", {id});
    const auto carrega = [&]<class T>(std::shared_ptr<T> j) { return j->carrega(id) ? j : nullptr; };
    return trabalha(
        Banco::NA, termo,
        [&]() -> std::shared_ptr<clsJanelaRegistro> {
            if (tela == Tela::Completa) return carrega(janela<frmNascimento>());
            return carrega(janela<frmSegundaViaNA>());
        },
        pesquisa, dono);
}

std::optional<Pessoa> frmPesquisa::pessoa(qint64 id, const Entrega &entrega) { return pessoaDoNascimento(id, entrega.papel); }
