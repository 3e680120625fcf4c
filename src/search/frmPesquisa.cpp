#include "search/frmPesquisa.h"
#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "birth/frmSuperReduzida.h"
#include "search/entregas.h"

void frmPesquisa::Abre(qint64 id, Tela tela, QWidget *dono) { abre(id, tela, nullptr, dono); }

void frmPesquisa::escolhe(const QString &codigo, QWidget *dono)
{
    const auto j = nova<frmPesquisa>(); // the default one may wait hidden under the record that asks
    j->Tag = codigo;
    j->mostraModal(dono);
}

frmPesquisa::frmPesquisa()
    : clsPesquisa("frmPesquisa", "Pesquisar Nascimentos", {Banco::NA, 1, "ID", {"NASCIMENTO", "NA_PAIS", "NA_AVOS"}})
{
    cmbSexo->acrescenta({"Masculino", "Feminino", "Ignorado"});
    optCompleta->setText("&1 - Completa");
    optSimplificada->setText("&2 - Simplificada");
    auto *rapida = montaRapida({{optPessoa, "Nome da pessoa", {"a.no_pessoa", Nome}, "a.no_pessoa COLLATE PT"},
                                {optMae, "Nome da mãe", {"b.no_mae", Nome}, "b.no_mae COLLATE PT"},
                                {optPai, "Nome do pai", {"b.no_pai", Nome}, "b.no_pai COLLATE PT"},
                                {optRegistro, "Número do registro", {"a.cd_registro", Numero}, "a.cd_registro"},
                                {optPaiPai, "Avô Paterno", {"c.no_pai_pai", Nome}},
                                {optMaePai, "Avó Paterna", {"c.no_mae_pai", Nome}},
                                {optPaiMae, "Avô Materno", {"c.no_pai_mae", Nome}},
                                {optMaeMae, "Avó Materna", {"c.no_mae_mae", Nome}},
                                {optDN, "Nº DNV", {"a.nu_dn", Texto}, "a.nu_dn"},
                                {optIndiceRegistro, "Índice Registro usado na CRC/SIRC", {"a.ID", Numero}},
                                {optDtNasc, "Data de Nascimento", {"a.dt_nascimento", DataEscrita}},
                                {optDtReg, "Data de Registro", {"a.dt_registro", Data}, "a.cd_registro"}},
                               Label10);
    auto *avancada = montaAvancada({{"Nro. DN", {"a.nu_dn", Texto}},
                                    {"Termo", {"a.cd_registro", Numero}},
                                    {"Livro", {"a.nu_livro", Texto}},
                                    {"Folha", {"a.nu_folha", Texto}},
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

    lstListaGemeo->linhas(3);
    lstAverbacoes->linhas(3);
    quadro(fraDetalhes, linha({coluna({linha({"Livro", txtNuLivro}), linha({"Folha", txtNuFolha}), mola()}),
                               acima("Irmão gêmeo de:", lstListaGemeo), estica(acima("Averbações/Anotações", lstAverbacoes))}));
    quadro(Frame2, coluna({optCompleta, optSimplificada, mola()}));
    Frame2->setTitle("Tela de Registro");
    fraDetalhes->setTitle("Detalhes");
    monta(coluna({SSTab1, linha({txtEncontrado, mola(), "CONSULTA NASCIMENTOS", mola(), cmdLocalizar, cmdGeraXML, cmdRetorna}),
                  estica(Browse), linha({estica(fraDetalhes), Frame2})}));
    resize(1120, 680); // all columns of a search by name, on the offices' smallest screen

    ao(cmdRetorna, [this] {
        if (Tag == "Pedido" && pergunta("Deseja Abrir Tela Super Reduzida ?", "Inclusão de Registro")) {
            const auto j = janela<frmSuperReduzida>();
            j->ssAbasSR->setCurrentIndex(0);
            j->mostraModal(this);
        }
        descarrega();
    });
}

void frmPesquisa::aoCarregar()
{
    clsBaseRc base(Banco::NA);
    const bool simples = base.Executa("SELECT cd_tela_simpli FROM NA_SISTEMA").valor("cd_tela_simpli").toInt();
    (simples ? optSimplificada : optCompleta)->setChecked(true);
}

bool frmPesquisa::comAvos() const { return SSTab1->currentIndex() == 0 && escolhida().coluna.nome[0] == 'c'; }

QString frmPesquisa::colunas() const
{
    return QString(
               "a.ID, a.cd_registro, a.no_pessoa, b.no_mae, b.no_pai, a.dt_nascimento, a.dt_registro, a.nu_livro, a.nu_folha") +
           (comAvos() ? ", c.no_pai_pai, c.no_mae_pai, c.no_mae_mae, c.no_pai_mae" : "");
}

void frmPesquisa::RefreshBrowse()
{
    QList<ctlGrade::Coluna> colunas{{"", 0},
                                    {"Registro", 900},
                                    {"Nome", 4000},
                                    {"Nome da Mãe", 4000},
                                    {"Nome do Pai", 4000},
                                    {"Dt.Nascimento", 1380},
                                    {"Dt.Registro", 1380, "dd/MM/yyyy"},
                                    {"", 0},
                                    {"", 0}};
    if (comAvos())
        for (const char *avo : {"Avô Paterno", "Avó Paterna", "Avó Materna", "Avô Materno"})
            colunas << ctlGrade::Coluna{avo, 4000};
    Browse->colunas(colunas);
}

void frmPesquisa::Exibe(const clsRegistros &registro)
{
    clsPesquisa::Exibe(registro);
    clsBaseRc base(Banco::NA);
    for (const auto &gemeo :
         base.Executa("SELECT no_irmao FROM NA_GEMEOS WHERE ID = ? AND no_irmao IS NOT NULL", {registro.valor("ID")}))
        lstListaGemeo->acrescenta(gemeo["no_irmao"]);
}

void frmPesquisa::abre(qint64 id) { abre(id, optCompleta->isChecked() ? Tela::Completa : Tela::Simplificada, this, nullptr); }

void frmPesquisa::abre(qint64 id, Tela tela, clsPesquisa *pesquisa, QWidget *dono)
{
    clsBaseRc base(Banco::NA);
    const QString termo = base.Executa("SELECT cd_registro FROM NASCIMENTO WHERE ID = ?", {id})["cd_registro"];
    const auto carrega = [&]<class T>(std::shared_ptr<T> j) { return j->carrega(id) ? j : nullptr; };
    trabalha(
        1, termo,
        [&]() -> std::shared_ptr<clsJanela> {
            if (tela == Tela::Completa) return carrega(janela<frmNascimento>());
            return carrega(janela<frmSegundaViaNA>());
        },
        pesquisa, dono);
}

bool frmPesquisa::entrega(qint64 id) { return entregaNascimento(Tag, id); }
