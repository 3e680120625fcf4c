#include "cash/frmPedidos.h"
#include "core/dinheiro.h"
#include "core/textos.h"
#include "core/windows/recusa.h"
#include "fees_seals/frmPesquisaAtos.h"
#include "fees_seals/frmPesquisaGrupo.h"
#include "platform/Estacao.h"
#include "platform/estilo.h"
#include <QApplication>
#include <QRegularExpression>
#include <cmath>

namespace {
enum ColunaDeAtos { colunaCodigo, colunaDescricao };

/// A row for each act that is valid today, or for each member of such a group. `procura` is a code or a name's beginning.
clsRegistros atosOferecidos(bool grupos, const QString &procura)
{
    const QString codigo = grupos ? "cd_grupo" : "cd_ato", nome = grupos ? "nome_grupo" : "no_descricao";
    QString condicao = "DT_VALINI <= ?1 AND DT_VALFIN >= ?1";
    QVariantList valores{Estacao::hoje()};
    bool numero = false;
    const qint64 procurado = procura.toLongLong(&numero);
    if (!procura.isEmpty()) {
        condicao += " AND " + (numero ? codigo + " = ?2" : nome + " LIKE ?2");
        valores << (numero ? QVariant(procurado) : procura + '%');
    }
    const QString gratuidade = QString("cd_ato >= %1 AND TABELA IS %2").arg(primeiraGratuidade).arg(tabelaGratuidades);
    const QString origem =
        grupos
            ? "SE_ATOS_GRUPO G LEFT JOIN SE_ATOS A USING (cd_ato) WHERE cd_grupo IN (SELECT cd_grupo FROM SE_ATOS_GRUPO WHERE " +
                  condicao + ")"
            : "SE_ATOS A WHERE cd_ato > 0 AND NOT (" + gratuidade + ") AND " + condicao;
    const QString ordem = procura.isEmpty() ? "nome COLLATE PT, codigo" : "codigo";
    return clsBaseRc(Banco::FI).Executa(
        "SELECT " + codigo + " AS codigo, " + nome + " AS nome, A.* FROM " + origem + " ORDER BY " + ordem, valores);
}

/// The number that the answer begins with, rounded; 1 for anything else.
int quantidadeDigitada(const QString &resposta)
{
    constexpr int maior = 9999;
    static const QRegularExpression numero(R"(^\d+([.,]\d+)?)");
    const double lida = std::nearbyint(numero.match(resposta.trimmed()).captured().replace(',', '.').toDouble());
    return lida >= 1 && lida <= maior ? int(lida) : 1;
}

void realca(ctlGrade *grade, bool ativa, const QColor &cor)
{
    QPalette cores = grade->palette();
    cores.setColor(QPalette::Highlight, ativa ? cor : Tinta::travado);
    cores.setColor(QPalette::HighlightedText, ativa ? QColor("lightyellow") : Tinta::texto);
    grade->setPalette(cores);
}
} // namespace

void frmPedidos::mudaEspecie()
{
    pedido.deGrupos = optGrupo->isChecked();
    pedido.linhas.clear();
    txtPesqAtosAdd->clear();
    lblQtdeOcorrencias->setText("0");
    sbCarregaAtos();
    sbCarregaRecebeAtos();
}

void frmPedidos::sbCarregaAtos()
{
    FxGridAtos->legenda(colunaDescricao, pedido.deGrupos ? "Descrição Atos Grupo" : "Descrição Atos Individuais");
    QList<LinhaPedido> oferta;
    for (const auto &ato : atosOferecidos(pedido.deGrupos, txtPesqAtosAdd->texto().trimmed())) {
        const qint64 codigo = ato.valor("codigo").toLongLong();
        auto item = std::ranges::find(oferta, codigo, &LinhaPedido::codigo);
        if (item == oferta.end()) item = oferta.insert(item, {codigo, ato["nome"]});
        item->centavos += emolumentos(ato).total;
    }
    FxGridAtos->limpa();
    for (const LinhaPedido &item : oferta)
        FxGridAtos->acrescenta({comZeros(item.codigo, 3), item.descricao, dinheiro::semMilhar(item.centavos)});
}

void frmPedidos::pesquisaAtos()
{
    sbCarregaAtos();
    sbModoSelecao(Selecao::Adicionar);
    foca(FxGridAtos);
}

void frmPedidos::sbBuscaAto(qint64 ato)
{
    if (ato <= 0) ato = frmPesquisaAtos::PesquisaAto(Servico::Todos, this);
    if (ato <= 0 || pedido.id) return;
    if (atoDaTabela(ato).isEmpty()) {
        QApplication::beep();
        return avisaNoCampo("Ato não encontrado!", txtPesqAtosAdd);
    }
    optIndividual->setChecked(true);
    txtPesqAtosAdd->setText(QString::number(ato));
    pesquisaAtos();
}

void frmPedidos::sbBuscaAto1(qint64 grupo)
{
    if (grupo <= 0) grupo = frmPesquisaGrupo::PesquisaGrupo(Servico::Todos, this);
    if (grupo <= 0 || pedido.id) return;
    optGrupo->setChecked(true);
    txtPesqAtosAdd->setText(QString::number(grupo));
    pesquisaAtos();
}

void frmPedidos::sbModoSelecao(Selecao nova)
{
    selecao = nova;
    realca(FxGridAtos, selecao == Selecao::Adicionar, Tinta::destaque);
    realca(fxGridRecebeAtos, selecao == Selecao::Remover, Tinta::alerta);
}

void frmPedidos::adiciona()
{
    if (!pergunta("Deseja incluir este ATO no recibo ?")) return;
    const qint64 codigo = FxGridAtos->valor(colunaCodigo).toLongLong();
    if (!codigo) return;
    if (selecao != Selecao::Adicionar) {
        mensagem("Selecione um ato para Adicionar!");
        sbModoSelecao(Selecao::Adicionar);
        return foca(FxGridAtos);
    }
    const auto proposta = pedido.novaLinha(codigo);
    if (!proposta) {
        QApplication::beep();
        return avisaNoCampo("Ato não encontrado!", txtPesqAtosAdd);
    }
    const int quantidade =
        quantidadeDigitada(digita("Informe a quantidade de ocorrências - " + proposta->descricao +
                                      " por ato: \n\nValor (R$): " + dinheiro::texto(proposta->centavos / proposta->quantidade),
                                  {}, QString::number(proposta->quantidade)));
    const auto linha = pedido.novaLinha(codigo, quantidade);
    if (!linha) return;
    pedido.linhas << *linha;
    lblQtdeOcorrencias->setNum(quantidade);
    sbCarregaRecebeAtos();
    if (pedido.cobrado) foca(txtRecebiDe); // all that a charge's receipt still needs
}

void frmPedidos::remove()
{
    if (!pergunta("Deseja remover este ATO do recibo ?", Padrao::Nao)) return;
    if (selecao != Selecao::Remover) {
        mensagem("Selecione um ato para Remover!");
        sbModoSelecao(Selecao::Remover);
        return foca(fxGridRecebeAtos);
    }
    if (fxGridRecebeAtos->linha() < 0) return;
    pedido.linhas.removeAt(fxGridRecebeAtos->linha());
    sbCarregaRecebeAtos();
}

bool frmPedidos::removeTodos()
{
    if (pedido.linhas.isEmpty()) return true;
    if (!pergunta("Deseja Remover Todos os atos adicionados?", Padrao::Nao)) return false;
    pedido.linhas.clear();
    lblQtdeOcorrencias->setText("0");
    sbCarregaRecebeAtos();
    return true;
}

void frmPedidos::sbCarregaRecebeAtos()
{
    fxGridRecebeAtos->limpa();
    for (const LinhaPedido &l : pedido.linhas)
        fxGridRecebeAtos->acrescenta({comZeros(l.codigo, 3), l.descricao, l.tipoSelo, "1", dinheiro::texto(l.centavos)});
    lblValorAtos->setText(pedido.linhas.isEmpty() ? "0" : dinheiro::texto(pedido.total()));
}
