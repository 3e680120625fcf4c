#include "book_e/frmLivroE_Interdicao.h"
#include "core/edicao.h"
#include "models/documento.h"
#include <QKeyEvent>

frmLivroE_Interdicao::frmLivroE_Interdicao() : clsJanelaCuratela(TipoLivroE::Interdicao)
{
    ligaPessoas("I", "INT", txtNacInterdicao);
    ligaCuratela(Curatela::Interdicao, txtNacInterdicao);
    semSinais(this, txtNomeCartNotas, "',");
    cmbTipodocumento->acrescenta(QStringList{"", "PLENA", "PARCIAL"});
    for (ctlData *data : {mskDtNascimento, mskDataMandado}) data->aceitaIgnorada();
    for (ctlTexto *caixa : {txtRequerente, txtUFMandado}) caixa->maiusculas();
    montaTela();
    descreve({.modelo = ModeloDe::Interdicao,
              .recibo = TipoRegistro::Interdicao,
              .perguntaInclusao = "Confirma inclusão de Interdição ?",
              .perguntaAlteracao = "Confirma Alteração?",
              .perguntaExclusao = "A exclusão deste registro implica na exclusão de todos os dados do interditado. \n"
                                  "Deseja confirmar a exclusão?",
              .cobranca = "Interdição de: ",
              .cobrados = {"NOINTER"},
              .cancelaAposExcluir = true},
             campos(),
             regrasDaCuratela(" O campo Nome do Ausente está em Branco. Favor Informar!",
                              " O campo está em Branco. Favor Informar!",
                              {{txtCausaInterdicao, txtPai}, {txtUFMandado, txtNomeCurador}}));
}

void frmLivroE_Interdicao::montaTela()
{
    txtUFMandado->largura(3);
    for (ctlTexto *caixa : {txtPortadorCausa1, txtPortadorCausa2, txtPortadorCausa3}) caixa->largura(10);
    for (ctlTexto *caixa : {txtRequerente, txtLocalInterdicao, txtCausaInterdicao}) caixa->largura(30);
    quadro(FraDadosInter, telaPessoa("INTERDITADO:", txtNacInterdicao));
    quadro(FraDadosRequerente,
           ficha({{"Requerente", estica(txtRequerente)},
                  {"Local da Internação", estica(txtLocalInterdicao)},
                  {"Portador Causa", linha({"1", txtPortadorCausa1, "2", txtPortadorCausa2, "3", txtPortadorCausa3})},
                  {"Causa da Interdição", estica(txtCausaInterdicao)}},
                 2));
    QLayout *mandado =
        coluna({telaMandado("Número dos Autos:"),
                linha({estica(acima("Vara:", txtVara)), estica(acima("Comarca:", txtComarca)), acima("Estado:", txtUFMandado)})});
    montaAto(coluna({FraDadosInter, FraDadosRequerente, estica(paginas(mandado))}), {},
             {acima("Tipo da Interdição", cmbTipodocumento)});
}

CamposLivroE frmLivroE_Interdicao::campos() const
{
    CamposLivroE c = camposDaCuratela(txtNacInterdicao);
    c.colunas << comoTexto({{"REQUERENTE", txtRequerente},
                            {"LOCALINTER", txtLocalInterdicao},
                            {"CAUSAINTER", txtCausaInterdicao},
                            {"PORTADOR_CAUSA_1", txtPortadorCausa1},
                            {"PORTADOR_CAUSA_2", txtPortadorCausa2},
                            {"PORTADOR_CAUSA_3", txtPortadorCausa3},
                            {"MAND_VARA", txtVara},
                            {"MAND_COMARCA", txtComarca},
                            {"MAND_ESTADO", txtUFMandado}});
    c.propostas.emplaceBack(txtUFMandado, Edicao::uf);
    c.quadros << FraDadosInter << FraDadosRequerente;
    return c;
}

void frmLivroE_Interdicao::pesquisa()
{
    descartaCurador();
    clsJanelaCuratela::pesquisa();
}

/// What is typed into the curator's qualification arrives in capitals, which a long text cannot do by itself.
bool frmLivroE_Interdicao::eventFilter(QObject *controle, QEvent *evento)
{
    const bool digitado = evento->type() == QEvent::KeyPress || evento->type() == QEvent::InputMethod;
    if (!digitado || controle != txtqualificaCurador) return clsJanelaCuratela::eventFilter(controle, evento);
    if (evento->type() == QEvent::InputMethod) { // a letter whose accent was typed first
        auto *acentuada = static_cast<QInputMethodEvent *>(evento);
        acentuada->setCommitString(acentuada->commitString().toUpper(), acentuada->replacementStart(),
                                   acentuada->replacementLength());
        return clsJanelaCuratela::eventFilter(controle, evento);
    }
    const auto *tecla = static_cast<QKeyEvent *>(evento);
    const bool comando = tecla->modifiers() & (Qt::ControlModifier | Qt::AltModifier);
    if (comando || tecla->text() == tecla->text().toUpper()) return clsJanelaCuratela::eventFilter(controle, evento);
    txtqualificaCurador->insertPlainText(tecla->text().toUpper());
    return true;
}
