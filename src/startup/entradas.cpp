#include "startup/entradas.h"
#include "core/Functions.h"
#include "core/clsJanelaRegistro.h"
#include "core/registro.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include "platform/porNome.h"

using Nomes = std::initializer_list<const char *>;

static void habilita(clsJanela &j, Nomes controles, bool sim = true)
{
    for (const char *nome : controles) controlePorNome(j, nome)->setEnabled(sim);
}
static void escolhe(clsJanela &j, Nomes listas, int indice)
{
    for (const char *nome : listas) controlePorNome<QComboBox>(j, nome)->setCurrentIndex(indice);
}
/// Pairs of boxes: the office's city and its state.
static void poeCidade(clsJanela &j, std::initializer_list<std::pair<const char *, const char *>> caixas)
{
    for (const auto &[cidade, estado] : caixas) preenche(&j, {{cidade, Config.NoCidade}, {estado, Config.NoEstado}});
}
static QString hoje() { return textoData(Estacao::hoje()); }

/// Nothing when the group may not include: the clerk has been told.
static std::shared_ptr<clsJanelaRegistro> abre(const char *nome, const QString &direito, AcaoRegistro acao)
{
    Functions::LiberaFormularios();
    if (!podeIncluir(direito)) return nullptr;
    const auto j = std::dynamic_pointer_cast<clsJanelaRegistro>(janela(nome));
    if (j) j->prepara(acao);
    return j;
}

QString ultimoObito()
{
    return ultimoTermo({Banco::OB, "OB_SISTEMA", "(SELECT * FROM OBITO WHERE cd_tipo = 0)", "nu_registro", "C",
                        "Registro de Óbito:  Último Registro-> Termo: %1,  Livro:%2, Folha: %3- Nome: %4"});
}

static std::shared_ptr<clsJanelaRegistro> abreObito(AcaoRegistro acao, const char *tipo, const QString &legenda)
{
    const auto j = abre("frmObito", Acesso.ObIncluiNovo, acao);
    if (!j) return j;
    preenche(j.get(), {{"lblTipo", tipo}});
    if (!legenda.isEmpty()) j->setWindowTitle(legenda);
    return j;
}

void itmNovo_Click()
{
    const auto j = abreObito(AcaoRegistro::Novo, "0", {});
    if (!j) return;
    if (const QString ultimo = ultimoObito(); !ultimo.isEmpty()) j->setWindowTitle(ultimo);
    escolhe(*j, {"cmbTipoObito"}, 0);
    habilita(*j, {"cmbTipoObito", "txtDtCadastro", "cmbGestacao"}, false);
    poeCidade(*j, {{"txtCidadeFale", "txtUfFale"},
                   {"txtCidadeEnderPai", "txtEstadoEnderPai"},
                   {"txtCidadeEnderMae", "txtEstadoEnderMae"},
                   {"txtCidadeResPessoa", "txtEstadoResPessoa"}});
    j->mostraModal();
}

void itmSimpliObito_Click()
{
    const auto j = abre("frmObitoSimplificado", Acesso.ObIncluiNovo, AcaoRegistro::Novo);
    if (!j) return;
    escolhe(*j, {"cmbTipoObito"}, 0);
    j->mostraModal();
}

void itmAntigo_Click()
{
    const auto j = abreObito(AcaoRegistro::Especial, "0", "Cadastro de Óbito ANTIGO");
    if (!j) return;
    escolhe(*j, {"cmbTipoObito"}, 0);
    escolhe(*j, {"cmbGestacao"}, -1);
    habilita(*j, {"cmbGestacao"}, false);
    poeCidade(*j, {{"txtCidadeFale", "txtUfFale"}});
    j->mostraModal();
}

void na_cadnati_Click()
{
    const auto j = abreObito(AcaoRegistro::NatimortoNovo, "1", "Cadastro de Óbito de Natimorto NOVO");
    if (!j) return;
    poeCidade(*j, {{"txtCidadeFale", "txtUfFale"}});
    escolhe(*j, {"cmbTipoObito"}, 1);
    habilita(*j, {"cmbTipoObito"}, false);
    ConfigTelaParaNatimorto(j.get());
    j->mostraModal();
}

void itmSegundaViaNatimorto_Click()
{
    const auto j = abreObito(AcaoRegistro::NatimortoAntigo, "1", "Cadastro de Natimorto 2a Via");
    if (!j) return;
    ConfigTelaParaNatimorto(j.get());
    j->mostraModal();
}

void ConfigTelaParaNatimorto(clsJanelaRegistro *frmObito)
{
    clsJanelaRegistro &j = *frmObito;
    habilita(j,
             {"cmdPesquisa", "cmbTipoCausaMorte", "cmbEstCivilPessoa", "cmbTipoIdade", "cmbEncMorto", "txtProfissPessoa",
              "txtNoConjuge", "txtNoCidade", "txtNoEstado", "txtNoPais", "txtNacPessoa", "txtIdadePessoa", "txtEnderPessoa",
              "txtNoPessoa", "txtDtNascimento", "txtCdMunipIBGE", "cmdAvisoOficio"},
             false);
    preenche(&j, {{"lblTipo", "1"}, {"txtNoPessoa", "NATIMORTO"}});
    controlePorNome(j, "Frame5")->hide(); // testament, elector, children, goods
    poeCidade(j, {{"txtCidadeResPessoa", "txtEstadoResPessoa"}});
    habilita(j, {"cmbGestacao", "cmbGemeo"});
    if (j.Acao == AcaoRegistro::NatimortoNovo) preenche(&j, {{"txtDtCadastro", hoje()}});
    if (j.Acao == AcaoRegistro::NatimortoAntigo) habilita(j, {"txtCdRegistro", "txtNuLivro", "txtNuFolha", "cmbFrenteVerso"});
    if (j.Acao == AcaoRegistro::Alteracao) // a stored one keeps its place unless the group may change it
        habilita(j, {"txtCdRegistro", "txtNuLivro", "txtNuFolha", "cmbFrenteVerso"}, Acesso.ObAlteraRegistro != "N");
}
