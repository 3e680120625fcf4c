#include "core/windows/clsCadastro.h"
#include "core/records/ligacao.h"
#include "core/windows/recusa.h"
#include "platform/mensagens.h"
#include <QApplication>
#include <QRegularExpressionValidator>
#include <QShortcut>

static QString valorDe(const QWidget *controle) // as it is stored
{
    if (const auto *numero = qobject_cast<const ctlNumero *>(controle)) return QString::number(numero->valor(), 'g', 15);
    const auto *combo = qobject_cast<const ctlCombo *>(controle);
    return combo && combo->dado().isValid() ? combo->dado().toString() : textoDe(controle).trimmed();
}

static void mostraValor(QWidget *controle, const QString &valor)
{
    auto *combo = qobject_cast<ctlCombo *>(controle);
    if (!combo || !combo->dado(0).isValid())
        escreve(controle, valor);
    else if (!combo->escolheDado(valor))
        combo->setIndice(0);
}

clsCadastro::clsCadastro(const char *nome, const QString &legenda, Banco banco, const QString &tabela)
    : clsJanelaModos(nome, legenda), base(banco), m_banco(banco), m_tabela(tabela)
{
}

void clsCadastro::monta(ctlGrade *grade, const QList<Campo> &campos)
{
    QList<Rotulado> linhas;
    for (const Campo &c : campos) linhas << Rotulado(c.rotulo, c.controle);
    auto *codigo = qobject_cast<ctlNumero *>(campos[0].controle);
    if (codigo) {
        codigo->setValidator(new QRegularExpressionValidator(QRegularExpression("[0-9]{0,9}"), codigo));
        linhas[0].item = linha({codigo, cmdAutoNumeracao, mola()});
    }
    fmegrid->setLayout(coluna({grade}));
    fmegrid->layout()->setContentsMargins({});
    fmecadastro->setLayout(coluna({ficha(linhas), mola()}));
    paginas->addTab(fmegrid, {});
    paginas->addTab(fmecadastro, {});
    clsJanela::monta(coluna({tlbMenu, paginas}));
    if (codigo) setTabOrder(cmdAutoNumeracao, codigo); // Enter after a typed code must not press it
    m_grade = grade;
    lista(m_tabela, campos);

    cmdAutoNumeracao->setText(" + ");
    ao(cmdAutoNumeracao, [this] {
        const auto maior =
            base.Executa(QString("SELECT coalesce(max(%1), 0) + 1 AS n FROM %2").arg(m_campos[0].coluna, m_tabela));
        mostraValor(m_campos[0].controle, maior["n"]);
        foca(m_campos[1].controle);
    });
    grade->aoMover([this] { muda(modo()); });
    tlbMenu->ao("inserir", [this] { Inclui(); });
    tlbMenu->ao("alterar", [this] { Altera(); });
    tlbMenu->ao("excluir", [this] { Exclui(); });
    tlbMenu->ao("confirmar", [this] { Confirma(); });
    tlbMenu->ao("cancelar", [this] { muda(Consulta); });
    tlbMenu->ao("fechar", [this] { close(); });
}

void clsCadastro::lista(const QString &tabela, const QList<Campo> &campos)
{
    m_tabela = tabela;
    m_campos = campos;
    QList<ctlGrade::Coluna> colunas;
    for (const Campo &c : campos) colunas << ctlGrade::Coluna{c.rotulo, c.largura};
    m_grade->colunas(colunas);
    paginas->setTabText(paginas->indexOf(fmegrid), windowTitle() + " (Grade)");
    paginas->setTabText(paginas->indexOf(fmecadastro), windowTitle());
}

void clsCadastro::pesquisaPor(std::function<QString()> codigo)
{
    m_pesquisa = std::move(codigo);
    tlbMenu->ao("pesquisar", [this] { AlimentaGrid(m_pesquisa()); });
    const auto todos = [this] {
        if (modo() == Consulta) AlimentaGrid();
    };
    new QShortcut(Qt::Key_F5, this, [=, this] { rotina(todos, {objectName(), "Form_KeyDown"}); });
}

void clsCadastro::aoCarregar()
{
    muda(Consulta);
    if (!m_tabela.isEmpty()) AlimentaGrid();
}

void clsCadastro::AlimentaGrid(const QString &codigo)
{
    QStringList colunas;
    for (const Campo &c : m_campos) colunas << c.coluna;
    const auto linhas = base.Executa(
        QString("SELECT %1 FROM %2 WHERE ?1 = '' OR %3 = ?1 ORDER BY %1").arg(colunas.join(", "), m_tabela, colunas[0]),
        {codigo});
    if (!linhas) return;
    m_grade->limpa();
    for (int l = 0; l < linhas.RecordCount(); ++l) {
        QStringList celulas;
        for (int c = 0; c < colunas.size(); ++c) celulas << linhas.texto(l, c);
        m_grade->acrescenta(celulas);
    }
    muda(Consulta);
    mostraGrade();
}

void clsCadastro::mostraGrade()
{
    paginas->setCurrentWidget(fmegrid);
    m_grade->setFocus();
    m_grade->selectRow(0);
}

QLabel *clsCadastro::rotulo(const QWidget *campo) const
{
    const auto rotulos = fmecadastro->findChildren<QLabel *>();
    return *std::find_if(rotulos.begin(), rotulos.end(), [=](const QLabel *r) { return r->buddy() == campo; });
}

void clsCadastro::muda(Modo modo)
{
    poeModo(modo);
    const bool edita = editando(), temLinha = !m_grade->valor(0).isEmpty();
    for (int i = 0; i < m_campos.size(); ++i) {
        QWidget *campo = m_campos[i].controle;
        const bool aberto = edita && (modo == Inclusao || i > 0); // a stored row keeps its key
        campo->setEnabled(aberto);
        rotulo(campo)->setEnabled(aberto);
        if (!edita) mostraValor(campo, m_grade->valor(i));
    }
    cmdAutoNumeracao->setEnabled(modo == Inclusao);
    if (edita) paginas->setCurrentWidget(fmecadastro);
    paginas->setTabEnabled(paginas->indexOf(fmegrid), !edita);

    MostrarBotoes({.alterar = temLinha, .excluir = temLinha, .pesquisar = bool(m_pesquisa)});
}

void clsCadastro::Inclui()
{
    for (const Campo &c : m_campos) mostraValor(c.controle, "");
    muda(Inclusao);
    foca(m_campos[0].controle);
}

void clsCadastro::Altera()
{
    muda(Alteracao);
    m_antes = naTela();
    foca(m_campos[1].controle);
}

void clsCadastro::Exclui()
{
    muda(Exclusao);
    if (pergunta("Deseja confirmar a exclusão?", Padrao::Nao) && apaga()) mostraGravado();
    muda(Consulta);
}

void clsCadastro::Confirma()
{
    if (!valida() || !grava()) return;
    mostraGravado();
    muda(Consulta);
}

void clsCadastro::mostraGravado()
{
    if (modo() == Exclusao) return m_grade->remove(m_grade->linha());
    if (modo() == Inclusao) {
        m_grade->acrescenta({});
        m_grade->setLinha(m_grade->linhas() - 1);
    }
    for (int i = 0; i < m_campos.size(); ++i) m_grade->celula(m_grade->linha(), i, valorDe(m_campos[i].controle));
}

bool clsCadastro::valida()
{
    for (const Campo &c : m_campos) {
        const QString valor = valorDe(c.controle);
        const bool vazio = valor.isEmpty() || (valor == "0" && qobject_cast<ctlNumero *>(c.controle));
        if (vazio && !c.falta.isEmpty()) return recusa(c.falta, c.controle);
    }
    return true;
}

QVariantMap clsCadastro::naTela() const
{
    QVariantMap linha;
    for (const Campo &c : m_campos) linha[c.coluna] = valorDe(c.controle);
    return linha;
}

bool clsCadastro::grava()
{
    const QVariantMap linha = naTela();
    const QVariantMap chave{{m_campos[0].coluna, linha[m_campos[0].coluna]}};
    const bool novo = modo() == Inclusao;
    {
        clsTransacao t({m_banco});
        bool gravou = false;
        if (!novo)
            gravou = alteraLinha(m_tabela, chave, m_antes, linha);
        else if (!base.Executa(QString("SELECT 1 FROM %1 WHERE %2 = ?").arg(m_tabela, chave.firstKey()), chave.values())
                      .RecordCount())
            gravou = incluiLinha(m_tabela, linha);
        if (gravou || !t.aberta()) {
            aoGravar();
            return t.grava();
        }
    }
    return recusa(novo ? "Código já cadastrado." : outroExcluiu, m_campos[novo ? 0 : 1].controle);
}

bool clsCadastro::apaga()
{
    clsTransacao t({m_banco});
    base.ExeCommand(QString("DELETE FROM %1 WHERE %2 = ?").arg(m_tabela, m_campos[0].coluna), {m_grade->valor(0)});
    aoGravar();
    return t.grava();
}
