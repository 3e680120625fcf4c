#include "core/windows/clsFaixa.h"
#include "core/Functions.h"
#include "core/windows/recusa.h"
#include <QButtonGroup>
#include <QGridLayout>

static bool ehPeriodo(const clsFaixa::Opcao &opcao) { return qobject_cast<ctlData *>(opcao.de); }
static QDate dia(const QLineEdit *caixa) { return static_cast<const ctlData *>(caixa)->data(); }
static QList<QLineEdit *> caixas(const clsFaixa::Opcao &opcao)
{
    return opcao.ate ? QList{opcao.de, opcao.ate} : QList{opcao.de};
}

clsFaixa::clsFaixa(clsJanela *janela, const QList<Opcao> &opcoes, const Recusas &recusas, Outras outras)
    : m_opcoes(opcoes), m_recusas(recusas), m_outras(outras)
{
    // Without a group of their own, options outside a frame would count those of all frames as their sisters.
    auto *grupo = new QButtonGroup(janela);
    for (const Opcao &opcao : m_opcoes) grupo->addButton(opcao.botao);
    m_opcoes.first().botao->setChecked(true);
    for (const Opcao &opcao : m_opcoes) {
        opcao.botao->setText(opcao.legenda);
        for (QLineEdit *caixa : caixas(opcao)) {
            if (auto *data = qobject_cast<ctlData *>(caixa)) data->semRegraDeSaida();
            caixa->setEnabled(outras == Outras::Ficam || opcao.botao->isChecked());
        }
        janela->ao(opcao.botao, [this, &opcao] {
            if (opcao.botao->isChecked()) escolhe(opcao);
        });
    }
}

void clsFaixa::escolhe(const Opcao &opcao) const
{
    if (m_outras == Outras::Ficam) return;
    for (const Opcao &outra : m_opcoes)
        for (QLineEdit *caixa : caixas(outra)) {
            caixa->setEnabled(&outra == &opcao);
            if (&outra != &opcao && m_outras == Outras::DesligamEEsvaziam) caixa->clear();
        }
    clsJanela::foca(opcao.de);
}

QLayout *clsFaixa::disposicao(const QList<std::pair<QRadioButton *, QWidget *>> &mais) const
{
    enum Coluna { Botao, De, Primeira, Ate, Ultima, Sobra };
    auto *grade = new QGridLayout;
    int linha = 0;
    for (const Opcao &opcao : m_opcoes) {
        grade->addWidget(opcao.botao, linha, Botao);
        if (opcao.ate) grade->addWidget(new QLabel("de"), linha, De);
        grade->addWidget(opcao.de, linha, Primeira);
        if (opcao.ate) {
            grade->addWidget(new QLabel("até"), linha, Ate);
            grade->addWidget(opcao.ate, linha, Ultima);
        }
        ++linha;
    }
    for (const auto &[botao, campo] : mais) {
        m_opcoes.first().botao->group()->addButton(botao);
        grade->addWidget(botao, linha, Botao);
        grade->addWidget(campo, linha, Primeira, 1, Sobra - Primeira + 1);
        ++linha;
    }
    grade->setColumnStretch(Sobra, 1);
    return grade;
}

const clsFaixa::Opcao &clsFaixa::escolhida() const
{
    const auto achada = std::ranges::find_if(m_opcoes, [](const Opcao &opcao) { return opcao.botao->isChecked(); });
    return achada == m_opcoes.end() ? m_opcoes.first() : *achada;
}

QString clsFaixa::motivoDaRecusa() const
{
    const QList<QLineEdit *> faixa = caixas(escolhida());
    if (ehPeriodo(escolhida())) {
        const QDate inicio = dia(faixa.first()), fim = dia(faixa.last());
        if (!inicio.isValid() || !fim.isValid()) return m_recusas.datasErradas;
        return inicio > fim ? m_recusas.datasInvertidas : QString();
    }
    const qint64 primeiro = Functions::Valor(faixa.first()->text()), ultimo = Functions::Valor(faixa.last()->text());
    if (ultimo < primeiro) return escolhida().invertida.value_or(m_recusas.numerosInvertidos);
    return primeiro <= 0 ? m_recusas.zero : QString();
}

bool clsFaixa::confere() const
{
    const QString texto = motivoDaRecusa();
    if (texto.isEmpty()) return true;
    return recusa(texto, escolhida().de);
}

Condicao clsFaixa::condicao() const
{
    const Opcao &opcao = escolhida();
    const QList<QLineEdit *> faixa = caixas(opcao);
    if (ehPeriodo(opcao)) return noPeriodo(opcao.coluna, dia(faixa.first()), dia(faixa.last()));
    return {opcao.coluna + " BETWEEN ? AND ?", {Functions::Valor(faixa.first()->text()), Functions::Valor(faixa.last()->text())}};
}
