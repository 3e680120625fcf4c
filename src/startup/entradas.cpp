#include "startup/entradas.h"
#include "core/Functions.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

using Nomes = std::initializer_list<const char *>;

static void habilita(clsJanela &j, Nomes controles, bool sim = true)
{
    for (const char *nome : controles) j.findChild<QWidget *>(nome)->setEnabled(sim);
}
static void escolhe(clsJanela &j, Nomes listas, int indice)
{
    for (const char *nome : listas) j.findChild<QComboBox *>(nome)->setCurrentIndex(indice);
}
/// Pairs of boxes: the office's city and its state.
static void poeCidade(clsJanela &j, std::initializer_list<std::pair<const char *, const char *>> caixas)
{
    for (const auto &[cidade, estado] : caixas) preenche(&j, {{cidade, Config.NoCidade}, {estado, Config.NoEstado}});
}
static QString hoje() { return textoData(Estacao::hoje()); }

/// Nothing when the group may not include: the clerk has been told.
static std::shared_ptr<clsJanela> abre(const char *nome, const QString &direito, int acao)
{
    Functions::LiberaFormularios();
    if (direito == "N") return clsPermissao::MsgDeNaoPermitido(), nullptr;
    const auto j = janela(nome);
    j->Acao = acao;
    return j;
}

struct Livro {
    Banco banco;
    const char *contadores, *tabela, *termo, *letra, *legenda;
};

static QString ultimoTermo(const Livro &l)
{
    clsBaseRc base(l.banco);
    const clsRegistros c =
        base.Executa(QString("SELECT nu_registro, nu_livro, nu_folha, cd_frenteverso FROM %1").arg(l.contadores));
    const int termo = c["nu_registro"].toInt() - 1;
    const bool livroNovo = c["cd_frenteverso"] == "Frente" && c["nu_folha"].toInt() == 1; // the last term closed the book before
    const QString livro = QString("%1 %2").arg(c["nu_livro"].toInt() - livroNovo, 3, 10, QChar('0')).arg(l.letra);
    const clsRegistros r = base.Executa(
        QString("SELECT %1 AS termo, nu_livro, nu_folha, no_pessoa FROM %2 WHERE %1 = ? AND nu_livro = ?").arg(l.termo, l.tabela),
        {termo, livro});
    if (r.RecordCount() == 1) return QString(l.legenda).arg(r["termo"], r["nu_livro"], r["nu_folha"], r["no_pessoa"]);
    mensagem(r.RecordCount()
                 ? "Varios registros foram encontrados com o mesmo número do ÚLTIMO registro: " + QString::number(termo)
                 : "Não foi encontrado o ÚLTIMO registro: " + QString::number(termo));
    return {};
}

QString ultimoNascimento()
{
    return ultimoTermo({Banco::NA, "NA_SISTEMA", "NASCIMENTO", "cd_registro", "A",
                        "Registro de Nascimento: Último Registro-> Termo: %1, Livro:%2, Folha: %3, Nome: %4"});
}
QString ultimoObito()
{
    return ultimoTermo({Banco::OB, "OB_SISTEMA", "(SELECT * FROM OBITO WHERE cd_tipo = 0)", "nu_registro", "C",
                        "Registro de Óbito:  Último Registro-> Termo: %1,  Livro:%2, Folha: %3- Nome: %4"});
}

static void preparaNascimento(clsJanela &j, bool comLocal)
{
    escolhe(j, {"cmbGemeo", "cmbTipoDeclara", "cmbAdocao"}, 0);
    escolhe(j, {"cmbTipoLocal"}, 1);
    if (comLocal) poeCidade(j, {{"txtNoCidade", "txtNoEstado"}});
    poeCidade(
        j,
        {{"txtCidadeResPai", "txtUFResPai"}, {"txtCidadeResMae", "txtUFResMae"}, {"txtCidadeResiDeclara", "txtUfResiDeclara"}});
}

void na_cadastro_Click()
{
    const auto j = abre("frmNascimento", Acesso.NaIncluiNovo, 1);
    if (!j) return;
    preenche(j.get(), {{"mskDtRegistro", hoje()}});
    if (const QString ultimo = ultimoNascimento(); !ultimo.isEmpty()) j->setWindowTitle(ultimo);
    preparaNascimento(*j, Serventia::sugereCidadeDoParto());
    j->mostraModal();
}

void itmRegEspNa_Click()
{
    const auto j = abre("frmNascimento", Acesso.NaIncluiNovo, 4);
    if (!j) return;
    preparaNascimento(*j, true);
    j->mostraModal();
}

void itmSimpli_Click()
{
    const auto j = abre("frmSegundaViaNA", Acesso.NaIncluiNovo, 1);
    if (!j) return;
    poeCidade(*j, {{"txtNoCidade", "txtNoEstado"}});
    habilita(*j, {"txtNoGemeos"});
    j->mostraModal();
}

static void preparaCasamento(clsJanela &j, const QString &sexto)
{
    preenche(&j, {{"txtJuizDePaz", Config.Juiz}, {"txtEscrivao", Config.NoTitular}});
    auto *regime = j.findChild<QComboBox *>("txtNoRegime");
    regime->clear();
    regime->addItems({"Do Regime de Comunhão Parcial de Bens", "Do Regime de Comunhão Universal de Bens",
                      "Do Regime de Participação Final nos Aqüestos", "Do Regime de Separação de Bens",
                      "Do Regime de Separação Convencional", sexto, "Comunhão de Bens"});
    escolhe(j, {"cmbEstCivilPaiNoivo", "cmbEstCivilMaeNoivo", "cmbEstCivilPaiNoiva", "cmbEstCivilMaeNoiva"}, -1);
}

void caCadastro_Click()
{
    const auto j = abre("frmCasamento", Acesso.CaIncluiNovo, 1);
    if (!j) return;
    preparaCasamento(*j, "Do Regime de Separação Obrigatória");
    if (const auto testemunhas = janela("frmTestemunhasDoProcesso"))
        preenche(j.get(), {{"lblTeste1", textoDe(testemunhas->findChild<QWidget *>("txtNoTestemunha1"))},
                           {"lblTeste2", textoDe(testemunhas->findChild<QWidget *>("txtNoTestemunha2"))}});
    if (Serventia::aceitaObservacoesLongas())
        for (const char *nome : {"txtObs", "txtQualifTestemunhas"}) j->findChild<ctlTextoLongo *>(nome)->setMaxLength(20000);
    escolhe(*j, {"cmbTipoCasamento"}, 0);
    escolhe(*j, {"cmbEstCivilNoivo", "cmbEstCivilNoiva"}, -1);
    preenche(j.get(), {{"txtDtProcesso", hoje()}});
    habilita(*j, {"cmdEfetiva", "cmdDocumentos", "cmdImprimeLivro", "cmdCertidao"}, false);
    poeCidade(*j, {{"txtCidadeResNoivo", "txtEstadoResNoivo"},
                   {"txtCidadeResPaiNoivo", "txtUfCidadeResPaiNoivo"},
                   {"txtCidadeResMaeNoivo", "txtUfCidadeResMaeNoivo"},
                   {"txtCidadeResNoiva", "txtEstadoResNoiva"},
                   {"txtCidadeResPaiNoiva", "txtUfCidadeResPaiNoiva"},
                   {"txtCidadeResMaeNoiva", "txtUfCidadeResMaeNoiva"}});
    j->findChild<QTabWidget *>("ssAbas")->setCurrentIndex(0);
    j->setProperty("ViaMenu", true);
    if (Serventia::sugereArtigoDoCodigoCivil()) preenche(j.get(), {{"txtCodCivil", "Art.1.525 do Código Civil Brasileiro "}});
    j->mostraModal();
}

void itmregespeCA_Click()
{
    const auto j = abre("frmCasamento", Acesso.CaIncluiNovo, 4);
    if (!j) return;
    preparaCasamento(*j, "Não consta");
    habilita(*j, {"cmbTipoCasamento", "txtDtProcesso", "txtCdRegistro", "txtNuLivro", "txtNuFolha", "txtNuProcesso",
                  "txtNuEdital", "txtNuLivroEdital", "txtNuFolhaEdital", "txtDtEdital", "txtDtHabilit"});
    j->mostraModal();
}

void itmsegvia_Click() { abre("frmSegundaViaCasamento", {}, 1)->mostraModal(); } // the menu item itself follows the group's right

static std::shared_ptr<clsJanela> abreObito(int acao, const char *tipo, const QString &legenda)
{
    const auto j = abre("frmObito", Acesso.ObIncluiNovo, acao);
    if (!j) return j;
    preenche(j.get(), {{"lblTipo", tipo}});
    if (!legenda.isEmpty()) j->setWindowTitle(legenda);
    return j;
}

void itmNovo_Click()
{
    const auto j = abreObito(1, "0", {});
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
    const auto j = abre("frmObitoSimplificado", Acesso.ObIncluiNovo, 1);
    if (!j) return;
    escolhe(*j, {"cmbTipoObito"}, 0);
    j->mostraModal();
}

void itmAntigo_Click()
{
    const auto j = abreObito(4, "0", "Cadastro de Óbito ANTIGO");
    if (!j) return;
    escolhe(*j, {"cmbTipoObito"}, 0);
    escolhe(*j, {"cmbGestacao"}, -1);
    habilita(*j, {"cmbGestacao"}, false);
    poeCidade(*j, {{"txtCidadeFale", "txtUfFale"}});
    j->mostraModal();
}

void na_cadnati_Click()
{
    const auto j = abreObito(5, "1", "Cadastro de Óbito de Natimorto NOVO");
    if (!j) return;
    poeCidade(*j, {{"txtCidadeFale", "txtUfFale"}});
    escolhe(*j, {"cmbTipoObito"}, 1);
    habilita(*j, {"cmbTipoObito"}, false);
    ConfigTelaParaNatimorto(j.get());
    j->mostraModal();
}

void itmSegundaViaNatimorto_Click()
{
    const auto j = abreObito(7, "1", "Cadastro de Natimorto 2a Via");
    if (!j) return;
    ConfigTelaParaNatimorto(j.get());
    j->mostraModal();
}

void ConfigTelaParaNatimorto(clsJanela *frmObito)
{
    clsJanela &j = *frmObito;
    habilita(j,
             {"cmdPesquisa", "cmbTipoCausaMorte", "cmbEstCivilPessoa", "cmbTipoIdade", "cmbEncMorto", "txtProfissPessoa",
              "txtNoConjuge", "txtNoCidade", "txtNoEstado", "txtNoPais", "txtNacPessoa", "txtIdadePessoa", "txtEnderPessoa",
              "txtNoPessoa", "txtDtNascimento", "txtCdMunipIBGE", "cmdAvisoOficio"},
             false);
    preenche(&j, {{"lblTipo", "1"}, {"txtNoPessoa", "NATIMORTO"}});
    j.findChild<QWidget *>("Frame5")->hide(); // testament, elector, children, goods
    poeCidade(j, {{"txtCidadeResPessoa", "txtEstadoResPessoa"}});
    habilita(j, {"cmbGestacao", "cmbGemeo"});
    if (j.Acao == 5) preenche(&j, {{"txtDtCadastro", hoje()}});
    if (j.Acao == 7) habilita(j, {"txtCdRegistro", "txtNuLivro", "txtNuFolha", "cmbFrenteVerso"});
    if (j.Acao == 2) // a stored one keeps its place unless the group may change it
        habilita(j, {"txtCdRegistro", "txtNuLivro", "txtNuFolha", "cmbFrenteVerso"}, Acesso.ObAlteraRegistro != "N");
}
