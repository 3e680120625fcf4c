#include "search/frmPesquisaObito.h"
#include "core/records/codigos.h"
#include "death/frmObito.h"
#include "death/frmObitoSimplificado.h"
#include "reference/cartorios.h"

frmPesquisaObito::frmPesquisaObito()
    : clsPesquisa("frmPesquisaObito", "Pesquisar Óbitos", {Banco::OB, "ID", {"OBITO", "OB_PAIS"}})
{
    cmbTipoObito->acrescenta(Ob::tipos);
    cmbTipoObito->setIndice(int(Ob::Tipo::Obito));
    cmbSexo->acrescenta(Ob::sexos.first(int(Ob::Sexo::EmBranco)));
    optCompleta->setChecked(true);
    auto *rapida = montaRapida({{optPessoa, "Nome da pessoa", {"a.no_pessoa", Nome}, "a.no_pessoa COLLATE PT"},
                                {optMae, "Nome da mãe", {"b.no_mae", Nome}, "b.no_mae COLLATE PT"},
                                {optPai, "Nome do pai", {"b.no_pai", Nome}, "b.no_pai COLLATE PT"},
                                {optRegistro, "Número do registro", {"a.nu_registro", Numero}, "a.nu_registro"},
                                {optDO, "Nº D.O.", {"a.nu_guia", Declaracao}, "a.nu_guia"},
                                {optIndiceRegistro, "Índice Registro usado na CRC/SIRC", {"a.ID", Numero}},
                                {optDtFalecimento, "Data do Falecimento", {"a.dt_falecimento", DataEscrita}},
                                {optDtReg, "Data de Registro", {"a.dt_cadastro", Data}, "a.nu_registro"}});
    auto *avancada = montaAvancada({{"Nro. D.O.", {"a.nu_guia", Texto}},
                                    {"Termo", {"a.nu_registro", Numero}},
                                    {"Livro", {"a.nu_livro", NumeroDoLivro}},
                                    {"Folha", {"a.nu_folha", NumeroDoLivro}},
                                    {"Data do Registro", {"a.dt_cadastro", Data}},
                                    {"Data do Falecimento", {"a.dt_falecimento", DataEscrita}},
                                    {"Nome da Pessoa", {"a.no_pessoa", Nome}},
                                    {"Sexo", {"a.cd_sexo", Lista}, cmbSexo},
                                    {"Nome do Pai", {"b.no_pai", Nome}},
                                    {"Nome da Mãe", {"b.no_mae", Nome}}});
    abas(SSTab1, {{"Pesquisa Rápida", rapida}, {"Pesquisa Avançada", avancada}});
    RefreshBrowse();

    lstAverbacoes->linhas(2);
    quadro(fraDetalhes, linha({montaLugar(), estica(acima("Averbações/Anotações", lstAverbacoes))}));
    txtNuLivro->largura(10);
    ProgressBar1->hide();
    montaPesquisa("CONSULTA ÓBITOS",
                  linha({estica(fraDetalhes), quadro("Procurar entre", coluna({ficha({{"&Tipo", cmbTipoObito}}), mola()})),
                         montaTelas(Frame2)}),
                  Label10);
    ao(SSTab1, [this] { cmbTipoObito->setEnabled(naRapida()); }); // the clerk's own conditions find both kinds
}

frmPesquisaObito::Colunas frmPesquisaObito::colunas() const
{
    return {{"a.nu_registro", {"Registro", 900}},
            {"a.no_pessoa", {"Nome", 4000}},
            {"b.no_mae", {"Nome da Mãe", 4000}},
            {"b.no_pai", {"Nome do Pai", 4000}},
            {"a.dt_falecimento", {"Dt.Falecimento", 1480}},
            {"a.dt_cadastro", {"Dt.Registro", 1380, formatoDeData}}};
}

void frmPesquisaObito::refina(Condicao &condicao) const
{
    const bool natimortos = Ob::Tipo(cmbTipoObito->indice()) == Ob::Tipo::Natimorto;
    condicao.sql += (natimortos ? " AND NOT " : " AND ") + Onde::obito;
}

void frmPesquisaObito::abre(qint64 id)
{
    Abre(id, optCompleta->isChecked() ? Tela::Completa : Tela::Simplificada, nullptr, this);
}

bool frmPesquisaObito::Abre(qint64 id, Tela tela, QWidget *dono, clsPesquisa *pesquisa)
{
    const auto carrega = [&]() -> std::shared_ptr<clsJanelaRegistro> {
        std::shared_ptr<clsJanelaObito> j;
        if (tela == Tela::Completa)
            j = janela<frmObito>();
        else
            j = janela<frmObitoSimplificado>();
        return j->carrega(id) ? j : nullptr;
    };
    return trabalha(Banco::OB, clsBaseRc(Banco::OB).Executa("SELECT ID FROM OBITO WHERE ID = ?", {id}), carrega, pesquisa, dono);
}

std::optional<Pessoa> frmPesquisaObito::pessoa(qint64 id, const Entrega &entrega)
{
    const Obito obito = leObito(id);
    if (!obito.id) return {};
    const QVariantMap ob = obito.tabelas["OBITO"];
    const auto texto = [&](const char *coluna) { return ob[coluna].toString().trimmed(); };
    const QDate dia = entrega.codigo == "RUTSELO" ? leData(texto("dt_falecimento")) : ob["dt_cadastro"].toDate();
    Pessoa p;
    p.livro = Banco::OB;
    p.assento = {id, texto("nu_registro"), texto("nu_livro"), texto("nu_folha"), textoData(dia), cartorioProprio()};
    p.nome = texto("no_pessoa");
    if (obito.sexo() == Ob::Sexo::Masculino || obito.sexo() == Ob::Sexo::Feminino) p.sexo = Ob::sexos[int(obito.sexo())];
    return p;
}
