#include "cash/frmCaixaCadLivroAuxiliar.h"
#include "cash/livroDiario.h"
#include "core/windows/recusa.h"

namespace {
enum Coluna { colunaId, colunaLivro, colunaPrimeiraFolha, colunaUltimaFolha, colunaSituacao };
const QString aberto = "Aberto", encerrado = "Encerrado";
} // namespace

frmCaixaCadLivroAuxiliar::frmCaixaCadLivroAuxiliar() : clsJanela("frmCaixaCadLivroAuxiliar", "Cadastro de Livro Diário Auxiliar")
{
    for (ctlTexto *numero : {txtNuLivro, txtNuFolIni, txtNuFolFim}) {
        numero->soDigitos();
        numero->setMaxLength(6);
    }
    cmbSituacao->acrescenta({aberto, encerrado});
    grdLivroDiario->altura(7);
    grdLivroDiario->colunas(
        {{"", 500}, {"Nº Livro:", 1300}, {"Nº Fol. Inic.:", 1300}, {"Nº Fol. Fin.", 1300}, {"Situação:", 1300}});
    fmeLivro->setTitle("Livro");
    cmdIncluir->setText("&Incluir");
    cmdExcluir->setText("&Excluir");
    cmdSalvar->setText("&Salvar");
    cmdRetornar->setText("&Retornar");
    monta(coluna(
        {estica(grdLivroDiario), lblRegistros,
         quadro(fmeLivro,
                ficha({{"Livro:", txtNuLivro}, {"Folha de:", txtNuFolIni}, {"Até", txtNuFolFim}, {"Situação:", cmbSituacao}}, 4)),
         botoes({cmdIncluir, cmdExcluir, destaca(cmdSalvar), cmdRetornar})}));

    ao(grdLivroDiario, [this] { mostraLivro(); });
    connect(grdLivroDiario, &ctlGrade::clicked, this, [this] { mostraLivro(); }); // also the marked row, after "Incluir"
    aoEnter(cmbSituacao, [this] { foca(cmdSalvar); }); // past "Incluir", where the next Enter would drop what was typed
    ao(cmdIncluir, [this] { inclui(); });
    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdSalvar, [this] { salva(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmCaixaCadLivroAuxiliar::CarregaLivros()
{
    grdLivroDiario->limpa();
    for (const livroDiario::Livro &livro : livroDiario::livros())
        grdLivroDiario->acrescenta({QString::number(livro.id), QString::number(livro.numero),
                                    QString::number(livro.primeiraFolha), QString::number(livro.ultimaFolha),
                                    livro.aberto ? aberto : encerrado});
    const int livros = grdLivroDiario->linhas();
    lblRegistros->setText(livros ? QString("Registro 0 de %1").arg(livros) : "Registros Encontrados");
    if (!livros) inclui();
}

void frmCaixaCadLivroAuxiliar::mostraLivro()
{
    if (grdLivroDiario->linha() < 0) return;
    txtNuLivro->setText(grdLivroDiario->valor(colunaLivro));
    txtNuFolIni->setText(grdLivroDiario->valor(colunaPrimeiraFolha));
    txtNuFolFim->setText(grdLivroDiario->valor(colunaUltimaFolha));
    cmbSituacao->setTexto(grdLivroDiario->valor(colunaSituacao));
    fmeLivro->setEnabled(false);
    cmdExcluir->setEnabled(true);
}

void frmCaixaCadLivroAuxiliar::inclui()
{
    fmeLivro->setEnabled(true);
    for (ctlTexto *numero : {txtNuLivro, txtNuFolIni, txtNuFolFim}) numero->clear();
    cmbSituacao->setTexto(aberto);
    cmdExcluir->setEnabled(false); // it would delete the marked book, not what is being typed
    foca(txtNuLivro);
}

void frmCaixaCadLivroAuxiliar::salva()
{
    const livroDiario::Livro livro{.numero = txtNuLivro->texto().toInt(),
                                   .primeiraFolha = txtNuFolIni->texto().toInt(),
                                   .ultimaFolha = txtNuFolFim->texto().toInt(),
                                   .aberto = cmbSituacao->texto() == aberto};
    const struct {
        bool falha;
        const char *aviso;
        ctlTexto *campo;
    } regras[] = {
        {livro.numero <= 0, "Informe o Número do Livro!", txtNuLivro},
        {livro.primeiraFolha <= 0, "Informe o Número da folha Inicial!", txtNuFolIni},
        {livro.ultimaFolha <= 0, "Informe o Número da folha Final!", txtNuFolFim},
        {livro.primeiraFolha > livro.ultimaFolha, "Número da Folha Inicial maior que o Número da Folha final!", txtNuFolIni},
        {std::ranges::count(livroDiario::livros(), livro.numero, &livroDiario::Livro::numero) > 0,
         "Livro informado cadastrado no Sistema!", txtNuLivro}};
    for (const auto &regra : regras) {
        if (!regra.falha) continue;
        return avisaNoCampo(regra.aviso, regra.campo);
    }
    if (pergunta("Confirma a Inclusão do Livro?") && livroDiario::incluiLivro(livro)) CarregaLivros();
}

void frmCaixaCadLivroAuxiliar::exclui()
{
    if (grdLivroDiario->linha() < 0 || !pergunta("Confirma a Exclusão do Livro?", Padrao::Nao)) return;
    if (livroDiario::excluiLivro(grdLivroDiario->valor(colunaId).toLongLong())) CarregaLivros();
}
