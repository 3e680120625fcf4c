#include "book_e/frmPesquisaAusencia.h"
#include "book_e/atoLivroE.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/windows/frmCalendario.h"
#include "core/windows/recusa.h"

static constexpr int maximo = 500; // of the rows that a search shows

std::optional<qint64> frmPesquisaAusencia::escolhe(TipoLivroE tipo, QWidget *dono)
{
    const auto j = nova<frmPesquisaAusencia>();
    j->tipos[size_t(tipo)]->setChecked(true);
    for (QRadioButton *outro : j->tipos) outro->setEnabled(outro->isChecked());
    j->mostraModal(dono);
    return j->escolhido;
}

frmPesquisaAusencia::frmPesquisaAusencia() : clsJanela("frmPesquisaAusencia", "Pesquisa no Livro E")
{
    for (size_t i = 0; i < tipos.size(); ++i) tipos[i]->setText(tiposLivroE[i].legenda);
    optNome->setText("&Nome");
    optTermo->setText("&Termo");
    optDtCadastro->setText("&Data de Cadastro");
    chkqqposicao->setText("&Qualquer posição");
    for (ctlData *data : {txtDtInicial, txtDtFinal}) data->semRegraDeSaida();
    ligaCalendario(this, cmdDtInicial, txtDtInicial);
    ligaCalendario(this, cmdDtFinal, txtDtFinal);
    cmdPesquisar->setText("&Pesquisar");
    cmdLimpar->setText("&Limpar");
    cmdSelecionar->setText("&Selecionar");
    cmdCancelar->setText("&Cancelar");
    GridPesquisa->colunas(
        {{"Nome:", 5155}, {"Termo:", 1000}, {"Livro:", 900}, {"Folha:", 1000}, {"Data Registro:", 1500, formatoDeData}});
    GridPesquisa->altura(10);

    monta(coluna({quadro("Tipo do Registro", linha({coluna({optAusencia, optEmancipa, optInterdicao}),
                                                    coluna({optT_N, optT_C, optT_O}), coluna({optR_S, optT_E, optT_ON})})),
                  quadro("Tipo de Pesquisa", coluna({linha({optNome, optTermo, optDtCadastro, mola(), chkqqposicao}),
                                                     linha({lblNome, estica(txtNome)}),
                                                     linha({"Período:", txtDtInicial, cmdDtInicial, "a", txtDtFinal, cmdDtFinal,
                                                            mola(), cmdPesquisar, cmdLimpar})})),
                  estica(GridPesquisa), linha({lblRegistros, mola(), cmdSelecionar, cmdCancelar})}));
    for (QRadioButton *inicial : {optAusencia, optNome}) inicial->setChecked(true); // each in its frame by now
    mudaPesquisa();

    for (QRadioButton *opcao : {optNome, optTermo, optDtCadastro}) ao(opcao, [this] { mudaPesquisa(); });
    ao(chkqqposicao, [this] { LimparCampos(); });
    ao(cmdLimpar, [this] { LimparCampos(); });
    ao(cmdPesquisar, [this] { pesquisa(); });
    ao(GridPesquisa, [this] {
        lblRegistros->setText(QString("Registro %1 de %2").arg(GridPesquisa->linha() + 1).arg(GridPesquisa->linhas()));
    });
    aoEscolher(GridPesquisa, [this] { seleciona(); });
    ao(cmdSelecionar, [this] { seleciona(); });
    ao(cmdCancelar, [this] { descarrega(); });
}

const DadosLivroE &frmPesquisaAusencia::tipo() const
{
    size_t i = 0;
    while (!tipos[i]->isChecked()) ++i;
    return tiposLivroE[i];
}

void frmPesquisaAusencia::LimparCampos()
{
    txtNome->clear();
    if (optDtCadastro->isChecked()) return foca(txtDtInicial);
    txtDtInicial->clear();
    txtDtFinal->clear();
    foca(txtNome);
}

void frmPesquisaAusencia::mudaPesquisa()
{
    const bool porData = optDtCadastro->isChecked();
    if (!porData) lblNome->setText(optTermo->isChecked() ? "Termo:" : "Nome:");
    txtNome->largura(optTermo->isChecked() ? 12 : 60);
    for (QWidget *campo : QList<QWidget *>{lblNome, txtNome}) campo->setEnabled(!porData);
    for (QWidget *campo : QList<QWidget *>{txtDtInicial, txtDtFinal, cmdDtInicial, cmdDtFinal}) campo->setEnabled(porData);
    LimparCampos();
}

bool frmPesquisaAusencia::periodoCerto()
{
    const auto recusa = [](const char *texto, QWidget *campo) {
        mensagem(texto, Icone::Critico, "Vessora");
        foca(campo);
        return false;
    };
    for (ctlData *data : {txtDtInicial, txtDtFinal})
        if (data->vazio()) return recusa("Informe o período para realizar a pesquisa!", data);
    const QDate inicial = txtDtInicial->data(), final = txtDtFinal->data();
    if (!inicial.isValid()) return recusa("Período inválido, erro na data inicial!", txtDtInicial);
    if (!final.isValid()) return recusa("Período inválido, erro na data final!", txtDtFinal);
    if (inicial > final) return recusa("Período inválido, data inicial maior do que a data final!", txtDtInicial);
    return true;
}

static bool soDigitos(const QString &texto) { return !texto.isEmpty() && mdFuncoes::SoNumeros(texto) == texto; }

/// The WHERE clause and its values. Each goes through an index; digits always look for a term.
std::pair<QString, QVariantList> frmPesquisaAusencia::criterio(const QString &texto) const
{
    const DadosLivroE &t = tipo();
    if (optDtCadastro->isChecked())
        return {QString(" WHERE %1 >= ? AND %1 < ?").arg(t.data), {txtDtInicial->data(), txtDtFinal->data().addDays(1)}};
    if (texto.isEmpty()) return {};
    const bool numero = soDigitos(texto), inteiro = optTermo->isChecked(), noMeio = !inteiro && chkqqposicao->isChecked();
    if (inteiro && numero) return {QString(" WHERE %1 IN (?, ?, ?, ?)").arg(t.termo), grafiasDoTermo(texto)};

    const auto acha = [&](const char *coluna) {
        return QString("%1 IN %2('%3', '%4', ?1)").arg(t.id, inteiro || noMeio ? "nome_like" : "nome_comeca", t.tabela, coluna);
    };
    QString onde = " WHERE " + acha(numero ? t.termo : t.nome);
    if (!numero && *t.nome2) onde += " OR " + acha(t.nome2);
    return {onde, {noMeio ? '%' + texto + '%' : texto}};
}

void frmPesquisaAusencia::pesquisa()
{
    const QString texto = txtNome->texto().trimmed();
    const bool porData = optDtCadastro->isChecked(), porTermo = optTermo->isChecked();
    if (texto.isEmpty() && !porData && !chkqqposicao->isChecked())
        return avisaNoCampo("Informe ao menos um campo para realizar a pesquisa.", txtNome);
    if (porData && !periodoCerto()) return;

    const DadosLivroE &t = tipo();
    if (porTermo && soDigitos(texto)) txtNome->setText(clsRotinas::StrZero(texto, 6));
    const auto [onde, valores] = criterio(texto);
    const QString nomes = *t.nome2 ? QString("trim(coalesce(%1, '') || ' ' || coalesce(%2, ''))").arg(t.nome, t.nome2) : t.nome;
    const Ampulheta espera;
    const auto achados = clsBaseRc(Banco::LivroE)
                             .Executa(QString("SELECT %1 AS nomes, %2 AS termo, %3 AS livro, %4 AS folha, %5 AS data, %6 AS id "
                                              "FROM %7%8 ORDER BY %9 COLLATE PT LIMIT %10")
                                          .arg(nomes, t.termo, t.livro, t.folha, t.data, t.id, t.tabela, onde, t.nome)
                                          .arg(maximo),
                                      valores);
    GridPesquisa->dados(achados);
    if (!achados.RecordCount()) return lblRegistros->setText(achados ? "Nenhum registro encontrado!" : "");
    foca(GridPesquisa);
    if (achados.RecordCount() == maximo)
        lblRegistros->setText("Esta pesquisa selecionou muitos registros e somente 500 serão apresentados");
}

void frmPesquisaAusencia::seleciona()
{
    if (GridPesquisa->linha() < 0) return avisaNoCampo("Pesquise antes para depois selecionar um registro.", cmdPesquisar);
    escolhido = GridPesquisa->registros().valor("id").toLongLong();
    descarrega();
}
