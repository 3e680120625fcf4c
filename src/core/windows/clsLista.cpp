#include "core/windows/clsLista.h"
#include "core/clsRotinas.h"
#include "core/dados.h"
#include "core/municipios.h"
#include "core/records/clsJanelaRegistro.h"
#include "platform/clsArquivoTexto.h"
#include <QApplication>
#include <QKeyEvent>

clsLista::clsLista(const char *nome, const QString &legenda, const Assunto &assunto) : clsJanela(nome, legenda), assunto(assunto)
{
    cmdInclui->setText("&Inclui");
    cmdExclui->setText("&Exclui");
    cmdRetorna->setText("&Retorna");
    ListBox1->setUniformItemSizes(true);
    ListBox1->linhas(12);
    ListBox1->setMinimumWidth(420); // a whole name
    ao(Text1, [this] { Filtra(); });
    aoEnter(Text1, [this] { Escolhe(); });
    aoEscolher(ListBox1, [this] { Escolhe(); });
    ao(cmdInclui, [this] { Inclui(); });
    ao(cmdExclui, [this] { Exclui(); });
    ao(cmdRetorna, [this] { descarrega(); });
}

void clsLista::monta() { clsJanela::monta(coluna({estica(ListBox1), botoes({cmdInclui, cmdExclui, cmdRetorna})})); }

void clsLista::monta(const char *pesquisa, const char *dica, QPushButton *importa)
{
    clsJanela::monta(coluna({quadro(pesquisa, coluna({Text1})), estica(ListBox1), dica,
                             botoes({cmdInclui, cmdExclui, importa, cmdRetorna}), ProgressBar1}));
    ProgressBar1->hide();
}

void clsLista::aoAtivar() { AlimentaCombo(); }

void clsLista::AlimentaCombo()
{
    const QString ordem = assunto.ordem == Ordem::DeInclusao ? "rowid" : assunto.colunas.join(" COLLATE PT, ");
    const clsRegistros linhas = base.Executa(QString("SELECT * FROM %1 ORDER BY %2 COLLATE PT").arg(assunto.tabela, ordem));
    if (!linhas) return; // the former ones stay
    m_linhas = linhas;
    m_entradas.clear();
    for (const auto &linha : m_linhas) {
        const QString entrada = clsLista::valores(linha).join('-');
        m_entradas << std::pair(entrada, chaveMunicipio(entrada));
    }
    Filtra();
    foca(visivel(Text1) ? static_cast<QWidget *>(Text1) : ListBox1);
}

void clsLista::Filtra()
{
    const QString comeco = chaveMunicipio(Text1->texto());
    QStringList textos;
    m_mostradas.clear();
    for (int i = 0; i < m_entradas.size(); ++i)
        if (m_entradas[i].second.startsWith(comeco)) {
            textos << m_entradas[i].first;
            m_mostradas << i;
        }
    ListBox1->limpa();
    ListBox1->addItems(textos); // at once: ten times as fast
    ListBox1->setIndice(maisProxima(Text1->texto().trimmed()));
    cmdExclui->setEnabled(ListBox1->count());
}

/// The listed entry that Enter takes. "Palmas" also lists "Palma Sola", and before it. Where several states have a Palmas, it is
/// the one whose state stands beside the field already.
int clsLista::maisProxima(const QString &digitado) const
{
    const auto igual = [](const QString &a, const QString &b) { return a.compare(b, Qt::CaseInsensitive) == 0; };
    const QString procurado = semAcentos(digitado), chave = chaveMunicipio(digitado);
    int mesmoNome = -1, semBrancos = -1, comeco = -1;
    for (int i = 0; i < m_mostradas.size(); ++i) {
        const QStringList entrada = clsLista::valores({&m_linhas, m_mostradas[i]});
        const QString nome = semAcentos(entrada.first().trimmed());
        if (igual(nome, procurado)) {
            if (m_aoLado.isEmpty() || igual(entrada.value(1).trimmed(), m_aoLado)) return i;
            if (mesmoNome < 0) mesmoNome = i;
        }
        if (semBrancos < 0 && chaveMunicipio(nome) == chave) semBrancos = i;
        if (comeco < 0 && nome.startsWith(procurado, Qt::CaseInsensitive)) comeco = i;
    }
    if (mesmoNome >= 0) return mesmoNome;
    if (semBrancos >= 0) return semBrancos;
    return qMax(comeco, 0);
}

bool clsLista::aoTeclar(QKeyEvent *tecla)
{
    static const QList<int> setas{Qt::Key_Up, Qt::Key_Down, Qt::Key_PageUp, Qt::Key_PageDown};
    if (tecla->key() == Qt::Key_Escape) {
        descarrega();
        return true;
    }
    if (!Text1->hasFocus() || !setas.contains(tecla->key())) return false;
    static_cast<QObject *>(ListBox1)->event(tecla); // the list moves while the search box keeps the focus
    return true;
}

QStringList clsLista::valores(const clsRegistros::Linha &linha) const
{
    QStringList textos;
    for (const QString &coluna : assunto.colunas) textos << linha[qPrintable(coluna)];
    return textos;
}

void clsLista::Escolhe()
{
    if (ListBox1->indice() < 0) return;
    if (m_pedida) m_escolha = valores({&m_linhas, m_mostradas[ListBox1->indice()]});
    descarrega();
}

void clsLista::Inclui()
{
    const QString nome = digita(assunto.pede).trimmed();
    if (nome.isEmpty()) return;
    const QVariantMap nova = novaLinha(nome);
    const QString coluna = assunto.colunas[0];
    bool existe = false;
    {
        clsTransacao t({assunto.banco});
        const QString sql = QString("SELECT 1 FROM %1 WHERE %2 = ? COLLATE PT").arg(assunto.tabela, coluna);
        existe = base.Executa(sql, {nova[coluna]}).RecordCount();
        if (!existe) inclui(assunto.banco, assunto.tabela, nova);
        t.grava();
    }
    if (existe) {
        QApplication::beep();
        mensagem(assunto.jaExiste);
    }
    AlimentaCombo();
}

void clsLista::Exclui()
{
    if (ListBox1->indice() < 0) return; // the list could not be read
    QStringList iguais;
    QVariantList textos;
    for (const QString &coluna : assunto.colunas) {
        iguais << coluna + " IS ?";
        textos << m_linhas.valor(m_mostradas[ListBox1->indice()], m_linhas.posicao(coluna));
    }
    if (!pergunta("Confirma?", assunto.exclusao, Padrao::Nao)) return;
    base.ExeCommand(QString("DELETE FROM %1 WHERE %2").arg(assunto.tabela, iguais.join(" AND ")), textos);
    AlimentaCombo();
}

bool clsLista::substituiTabela(const QString &colunas, const QList<QVariantList> &linhas)
{
    constexpr int linhasPorPasso = 500;
    const Ampulheta ampulheta;
    ProgressBar1->setRange(0, int(linhas.size()));
    ProgressBar1->setValue(0);
    ProgressBar1->show();
    const auto fim = qScopeGuard([this] { ProgressBar1->hide(); });
    cedeVez();
    clsTransacao t({assunto.banco});
    base.ExeCommand("DELETE FROM " + assunto.tabela);
    for (int feitas = 0; feitas < linhas.size(); feitas += linhasPorPasso) {
        ProgressBar1->setValue(feitas);
        inclui(assunto.banco, assunto.tabela + " (" + colunas + ')', linhas.mid(feitas, linhasPorPasso));
    }
    return t.grava();
}

void clsLista::Importa(const QString &arquivo, const QString &colunas, QVariantList (*le)(const QString &linha))
{
    clsArquivoTexto texto(arquivo, clsArquivoTexto::Le);
    if (!texto.aberto()) throw std::runtime_error(("Não foi possível abrir " + arquivo).toStdString());
    QList<QVariantList> linhas;
    QStringList ignoradas;
    int n = 0;
    for (const QString &linha : texto.leLinhas()) {
        ++n;
        const QVariantList valores = le(linha);
        if (!valores.isEmpty())
            linhas << valores;
        else if (!linha.trimmed().isEmpty())
            ignoradas << QString::number(n);
    }
    if (linhas.isEmpty())
        return mensagem(arquivo + " não tem nenhuma linha válida. A tabela continua como estava.", Icone::Aviso);
    if (!substituiTabela(colunas, linhas)) return;
    AlimentaCombo();
    QString feito = "Importação efetuada com sucesso!";
    constexpr int maisCitadas = 20;
    if (const qsizetype mais = ignoradas.size() - maisCitadas; mais > 0)
        ignoradas = ignoradas.mid(0, maisCitadas) << QString("e mais %1").arg(mais);
    if (!ignoradas.isEmpty()) feito += "\n\nLinhas sem os dados necessários, ignoradas: " + ignoradas.join(", ");
    QApplication::beep();
    mensagem(feito);
}

/// Leaves the field as Tab does, so that its checks run.
static void passaAdiante(QWidget *campo)
{
    const auto adiante = [campo] {
        QKeyEvent tab(QEvent::KeyPress, Qt::Key_Tab, Qt::NoModifier);
        QCoreApplication::sendEvent(campo, &tab);
    };
    if (campo->hasFocus()) return adiante();
    auto *espera = new QObject(campo); // its window is not active yet: the field would be left without its checks
    QObject::connect(qApp, &QApplication::focusChanged, espera, [=](QWidget *, QWidget *agora) {
        if (!agora) return;
        qApp->disconnect(espera); // deleteLater() alone may wait until the whole record closes
        espera->deleteLater();
        if (agora == campo) QTimer::singleShot(0, campo, adiante);
    });
}

bool clsLista::escolhePara(const QList<QWidget *> &campos)
{
    m_pedida = true;
    if (campos.size() > 1) m_aoLado = textoDe(campos[1]).trimmed();
    if (visivel(Text1)) Text1->setText(textoDe(campos.first())); // a plain list always shows all
    mostraModal(campos.first());
    if (m_escolha.isEmpty()) return false;
    garante(campos.size() <= m_escolha.size(), "more fields than the list has values");
    preencheComoDigitado(campos, [&] {
        preparaCampo(campos.first());
        for (int i = 0; i < campos.size(); ++i) escreve(campos[i], m_escolha.value(i));
    });
    passaAdiante(campos.first());
    return true;
}
