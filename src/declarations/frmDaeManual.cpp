#include "declarations/frmDaeManual.h"
#include "core/printing/frmImpressora.h"
#include "core/records/ligacao.h"
#include "core/windows/recusa.h"
#include "declarations/rptDae.h"
#include "platform/Estacao.h"
#include "platform/clsImpressora.h"
#include "platform/imprimePapel.h"
#include <QScopedValueRollback>

namespace {
const QString semValor = "0.00";

/// The boxes of the form that are plain text fields here.
const std::pair<QString CamposDae::*, ctlTexto * frmDaeManual::*> caixas[] = {
    {&CamposDae::nome, &frmDaeManual::txtNome},
    {&CamposDae::endereco, &frmDaeManual::txtEnder},
    {&CamposDae::municipio, &frmDaeManual::txtMunicipio},
    {&CamposDae::uf, &frmDaeManual::txtUF},
    {&CamposDae::telefone, &frmDaeManual::txtTelefone},
    {&CamposDae::periodo, &frmDaeManual::txtPeriodoRef},
    {&CamposDae::cnpj, &frmDaeManual::txtNuCGC},
    {&CamposDae::codMunicipio, &frmDaeManual::txtCodMunicipio},
    {&CamposDae::codReceita, &frmDaeManual::txtCodReceita},
    {&CamposDae::receita, &frmDaeManual::txtValorReceita},
    {&CamposDae::multa, &frmDaeManual::txtValorMulta},
    {&CamposDae::juros, &frmDaeManual::txtValorJuros},
    {&CamposDae::total, &frmDaeManual::txtValorTotal}};
} // namespace

frmDaeManual::frmDaeManual() : clsJanela("frmDaeManual", "Impressão do DAE manual")
{
    montaTela();
    for (const Valor &valor : valores)
        aoSair(valor.campo, [this, valor] {
            if (valor.opcional && valor.campo->texto().trimmed().isEmpty()) valor.campo->setText(semValor);
            saiDoValor(valor.campo);
        });
    aoEnter(txtHISTORICO, [this] {
        txtHISTORICO->setText(txtHISTORICO->texto().trimmed() + '\n');
        txtHISTORICO->moveCursor(QTextCursor::End);
    });
    ao(DataGrid1, [this] {
        if (!lendo) escolheLinha();
    });
    aoEnter(txtValorTotal, [this] { foca(cmdGravar); });
    aoEnter(DataGrid1, [this] { // an Enter too many drops nothing that was typed, and chooses no document
        if (modo != Modo::Inclusao) cmdNovo->setEnabled(true);
        focusNextChild();
    });
    connect(DataGrid1, &ctlGrade::clicked, this, [this] { escolheLinha(); });
    ao(cmdNovo, [this] { novo(); });
    ao(cmdGravar, [this] { grava(); });
    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmDaeManual::montaTela()
{
    txtVencto->semRegraDeSaida();
    txtUF->largura(3);
    txtTelefone->largura(15);
    txtHISTORICO->setFont(QFont("Courier New", 9));
    txtHISTORICO->setMinimumWidth(560);
    for (ctlTexto *campo : {txtPeriodoRef, txtNuCGC, txtCodMunicipio, txtCodReceita}) campo->largura(23);
    for (const Valor &valor : valores) {
        valor.campo->largura(12);
        valor.campo->setAlignment(Qt::AlignRight);
    }
    DataGrid1->altura(5);
    cmdNovo->setText("&Novo");
    cmdGravar->setText("&Gravar");
    cmdExcluir->setText("&Excluir");
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    QLayout *contribuinte =
        coluna({acima("2 - NOME", txtNome), acima("3 - ENDEREÇO", txtEnder),
                linha({estica(acima("4 - MUNICÍPIO", txtMunicipio)), acima("5 -UF", txtUF), acima("6 - TELEFONE", txtTelefone)}),
                estica(acima("7- HISTÓRICO", estica(txtHISTORICO)))});
    QLayout *receita = ficha({{"8-DATA DE VENCIMENTO", txtVencto},
                              {"9-PERÍODO DE REFERÊNCIA", txtPeriodoRef},
                              {"10-TIPO", Label1},
                              {"11-NRO.IDENTIFICAÇÃO", txtNuCGC},
                              {"12-COD.MUNICIPIO EM MG", txtCodMunicipio},
                              {"13-CÓD.RECEITA", txtCodReceita},
                              {"14-VALOR RECEITA", txtValorReceita},
                              {"15-VALOR MULTA", txtValorMulta},
                              {"16-VALOR JUROS", txtValorJuros},
                              {"17-VALOR TOTAL", txtValorTotal}});
    monta(coluna({quadro("DOCUMENTO DE ARRECADAÇÃO ESTADUAL - DAE", linha({estica(contribuinte), receita})), estica(DataGrid1),
                  botoes({cmdNovo, cmdGravar, cmdExcluir, cmdImprimir, cmdRetornar})}));
}

void frmDaeManual::aoCarregar()
{
    const CamposDae cartorio = CamposDae::doCartorio();
    for (const auto &[caixa, campo] : caixas) (this->*campo)->setText(cartorio.*caixa);
    Label1->setText(cartorio.tipo);
    LeCadastro();
}

bool frmDaeManual::aoTeclar(QKeyEvent *tecla)
{
    const bool emValor = std::ranges::any_of(valores, [](const Valor &valor) { return valor.campo->hasFocus(); });
    if (emValor && tecla->key() == Qt::Key_Comma) mensagem("Não digite VÍRGULA neste campo", Icone::Critico);
    return false;
}

void frmDaeManual::saiDoValor(ctlTexto *campo)
{
    if (!campo->texto().contains(',')) return;
    mensagem("Não Digite vírgula neste campo", Icone::Critico);
    voltaFoco(campo);
}

void frmDaeManual::LeCadastro(qint64 id)
{
    const QScopedValueRollback enquanto(lendo, true);
    const clsRegistros guias =
        base.Executa("SELECT DT_CADASTRO, PERIODO_REF, DT_VENCTO, VALOR_RECEITA, VALOR_JUROS, VALOR_MULTA, "
                     "VALOR_TOTAL, TEXTO, ID FROM SE_DAE ORDER BY ID");
    if (!guias) return;
    DataGrid1->colunas({{"Cadastro", 1300},
                        {"Período", 2500},
                        {"Vencimento", 1400},
                        {"Receita", 1200},
                        {"Juros", 1100},
                        {"Multa", 1100},
                        {"Total", 1200},
                        {"Histórico", 3500}});
    DataGrid1->dados(guias);
    for (const auto &guia : guias)
        if (guia.valor("ID").toLongLong() == id) DataGrid1->setLinha(guia.n);
    mostraLinha();
    textosMostrados = textos();
    quantiasMostradas = quantias();
    txtPeriodoRef->setModified(false);
}

void frmDaeManual::esvazia()
{
    txtHISTORICO->clear();
    txtVencto->setData({});
    txtPeriodoRef->clear();
    for (const Valor &valor : valores) valor.campo->clear();
}

void frmDaeManual::mostraLinha()
{
    if (DataGrid1->linha() < 0) return esvazia();
    const clsRegistros &guia = DataGrid1->registros();
    txtHISTORICO->setText(guia["TEXTO"]);
    txtVencto->setData(guia.valor("DT_VENCTO").toDate());
    txtPeriodoRef->setText(guia["PERIODO_REF"]);
    for (const Valor &valor : valores)
        valor.campo->setText(QString::number(guia.valor(valor.coluna).toDouble(), 'f', QLocale::FloatingPointShortest));
}

QStringList frmDaeManual::textos() const { return {txtHISTORICO->texto().trimmed(), txtVencto->texto(), txtPeriodoRef->texto()}; }

QStringList frmDaeManual::quantias() const
{
    QStringList quantias;
    for (const Valor &valor : valores) {
        const QString quantia = valor.campo->texto().trimmed();
        quantias << (valor.opcional && quantia.isEmpty() ? semValor : quantia);
    }
    return quantias;
}

frmDaeManual::Modo frmDaeManual::modoDoDigitado() const
{
    if (modo == Modo::Inclusao || modo == Modo::Alteracao) return modo;
    const bool outroPeriodo = txtPeriodoRef->isModified(); // the same one typed again is that of another document, too
    if (modo == Modo::Gravada && !outroPeriodo) return Modo::Alteracao;
    const bool outraGuia = outroPeriodo || textos() != textosMostrados;
    if (!outraGuia && quantias() == quantiasMostradas) return Modo::Nenhum;
    const bool haGuia = DataGrid1->linha() >= 0;
    return haGuia && !outraGuia ? Modo::Alteracao : Modo::Inclusao; // never over one that she has not chosen
}

void frmDaeManual::escolheLinha()
{
    modo = Modo::Alteracao;
    cmdNovo->setEnabled(true);
    cmdExcluir->setEnabled(true);
    mostraLinha();
}

void frmDaeManual::novo()
{
    modo = Modo::Inclusao;
    esvazia();
    foca(txtHISTORICO);
    cmdNovo->setEnabled(false);
    cmdExcluir->setEnabled(false); // it would delete the marked document, not what is being typed
}

bool frmDaeManual::confere()
{
    static const QRegularExpression comPonto(R"(^(\d{1,12}(\.\d{0,2})?|\.\d{1,2})$)");
    for (const Valor &valor : valores) {
        if (valor.opcional && valor.campo->texto().trimmed().isEmpty()) valor.campo->setText(semValor);
        if (!comPonto.match(valor.campo->texto().trimmed()).hasMatch()) return recusa("Valor inválido!", valor.campo);
    }
    return confereVencimento();
}

bool frmDaeManual::confereVencimento() { return !txtVencto->errada() || recusa("Data de vencimento inválida!", txtVencto); }

void frmDaeManual::grava()
{
    const Modo destino = modoDoDigitado();
    if (destino == Modo::Nenhum) {
        LeCadastro();
        return foca(DataGrid1);
    }
    const bool inclui = destino == Modo::Inclusao;
    if (!confere() || !pergunta(inclui ? "Confirma INCLUSÃO?" : "Confirma ALTERAÇÃO?")) return;

    QVariantMap guia{{"PERIODO_REF", txtPeriodoRef->texto().trimmed()},
                     {"DT_VENCTO", txtVencto->vazio() ? QVariant() : txtVencto->data()},
                     {"TEXTO", txtHISTORICO->texto().trimmed().replace("\n", "\r\n")}};
    for (const Valor &valor : valores) guia[valor.coluna] = valor.campo->texto().toDouble();
    qint64 id = DataGrid1->registros().valor("ID").toLongLong();
    const bool gravou = gravaOuRecusa({Banco::FI}, [&]() -> QString {
        if (inclui) {
            incluiLinha("SE_DAE", {{"DT_CADASTRO", Estacao::hoje()}});
            id = base.Executa("SELECT max(ID) AS ID FROM SE_DAE").valor("ID").toLongLong();
        }
        return alteraLinha("SE_DAE", {{"ID", id}}, {}, guia) ? "" : outroExcluiu; // the whole document, as it is printed
    });
    if (!gravou) return;

    modo = Modo::Gravada;
    cmdExcluir->setEnabled(true);
    LeCadastro(id);
    foca(DataGrid1);
}

void frmDaeManual::exclui()
{
    if (DataGrid1->linha() < 0 || !pergunta("Confirma EXCLUSÃO?", Padrao::Nao)) return;
    base.ExeCommand("DELETE FROM SE_DAE WHERE ID = ?", {DataGrid1->registros().valor("ID")});
    if (!base.DadosOK()) return;
    LeCadastro();
    modo = Modo::Nenhum; // the document that shows now was not chosen
    cmdNovo->setEnabled(true);
}

void frmDaeManual::imprime()
{
    if (!confereVencimento() || !escolheImpressora(this)) return;
    CamposDae campos;
    for (const auto &[caixa, campo] : caixas) campos.*caixa = (this->*campo)->texto();
    campos.historico = txtHISTORICO->texto();
    campos.vencimento = textoData(txtVencto->data());
    const rptDae guia({campos}, rptDae::Vias::Uma);
    if (Impressora.somenteTexto()) return guia.mostraModal(); // it draws no boxes; the preview offers the other printers
    imprimePapel(guia.papel());
}
