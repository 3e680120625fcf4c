#include "fees_seals/EscolhaAto.h"
#include "core/Functions.h"
#include "fees_seals/atos.h"
#include "fees_seals/frmPesquisaAtos.h"
#include "fees_seals/frmPesquisaGrupo.h"
#include <QApplication>
#include <QKeyEvent>
#include <QRegularExpressionValidator>

/// The values of deeds stand with a decimal point, as the court's file has them. The last comma or point that the clerk typed
/// is the decimal one, unless three digits follow: no amount has three decimals, so "150.000" is whole.
static void ajustaValor(ctlTexto *campo)
{
    static const QRegularExpression soMilhares(R"(^\d{1,3}((\.\d{3})+|(,\d{3})+)$)");
    QString texto = campo->texto();
    if (soMilhares.match(texto).hasMatch()) texto.remove('.').remove(',');
    texto.replace(',', '.');
    const qsizetype ponto = texto.lastIndexOf('.');
    if (ponto >= 0) texto = texto.left(ponto).remove('.') + texto.mid(ponto);
    campo->setText(QString::number(texto.toDouble(), 'f', 2));
}

EscolhaAto::EscolhaAto(clsJanela *janela, const Controles &controles, std::function<bool()> notas)
    : janela(janela), tela(controles), notas(std::move(notas))
{
    ligaCodigos();
    ligaValores();
    ligaGratuidade();
    limpa();
}

void EscolhaAto::ligaCodigos()
{
    tela.optIndividual->setText("&Individual");
    tela.optGrupo->setText("&Grupo");
    for (QPushButton *botao : {tela.cmdPesquisaAto, tela.cmdPesquisaGrupo}) {
        botao->setText("...");
        botao->setFixedWidth(30);
        botao->setFocusPolicy(Qt::NoFocus); // else leaving the code would look it up, and the click once more
        janela->ao(botao, [this] { procura(); });
    }
    for (ctlTexto *codigo : {tela.txtCodAto, tela.txtCodGrupo}) {
        codigo->largura(6);
        codigo->setMaxLength(6);
        codigo->soDigitos();
        janela->aoEnter(codigo, [this, codigo] {
            if (this->codigo() <= 0) return procura();
            QKeyEvent seguinte(QEvent::KeyPress, Qt::Key_Tab, Qt::NoModifier); // leaving the field looks the code up
            QApplication::sendEvent(codigo, &seguinte);
        });
        janela->aoSair(codigo, [this, codigo] { // a code is looked up once, and not when the clerk gives the choice up
            QWidget *para = QApplication::focusWidget();
            const QList<QWidget *> fora = tela.recomecos + QList<QWidget *>{tela.cmdRetornar, tela.optIndividual, tela.optGrupo};
            if (!fora.contains(para) && codigo->texto() != m_procurado) procura();
        });
    }
    for (QRadioButton *opcao : {tela.optIndividual, tela.optGrupo}) {
        opcao->setFocusPolicy(Qt::ClickFocus); // Tab goes on with the act
        janela->ao(opcao, [this] { limpa(); });
        QObject::connect(opcao, &QRadioButton::clicked, janela,
                         [this] { clsJanela::foca(campo()); }); // a click on the chosen option, too
    }
}

void EscolhaAto::ligaValores()
{
    for (ctlTexto *inteiro : {tela.txtQtdeOcorrencias, tela.txtNuImoveis}) {
        inteiro->largura(6);
        inteiro->setMaxLength(6);
        inteiro->soDigitos();
        janela->aoSair(inteiro, [this, inteiro] {
            if (Functions::Valor(inteiro->texto()) < 1) inteiro->setText("1");
            aoMudar();
        });
    }
    for (ctlTexto *valor : {tela.txtValorRef, tela.txtValorAvaliacao}) {
        valor->largura(14);
        valor->setAlignment(Qt::AlignRight);
        valor->setValidator(new QRegularExpressionValidator(QRegularExpression("[0-9.,]*"), valor));
        janela->aoSair(valor, [valor] { ajustaValor(valor); });
    }
}

void EscolhaAto::ligaGratuidade()
{
    tela.chkAtoGratuito->setText("Ato Gratuito?");
    tela.cboAtosGratuitos->setEnabled(false);
    tela.cboAtosGratuitos->setSizeAdjustPolicy(QComboBox::AdjustToMinimumContentsLengthWithIcon);
    tela.cboAtosGratuitos->setMinimumContentsLength(30);
    janela->ao(tela.chkAtoGratuito, [this] {
        const bool gratuito = tela.chkAtoGratuito->isChecked();
        tela.cboAtosGratuitos->setEnabled(gratuito);
        if (gratuito)
            clsJanela::foca(tela.cboAtosGratuitos);
        else
            tela.cboAtosGratuitos->setIndice(-1);
        aoMudar();
    });
}

void EscolhaAto::mostraGratuidade(const Cobranca &cobranca)
{
    if (tela.chkAtoGratuito->isChecked() == cobranca.gratuito) return;
    const QSignalBlocker semFoco(tela.chkAtoGratuito); // her click would lead to the reason
    tela.chkAtoGratuito->setChecked(cobranca.gratuito);
    tela.cboAtosGratuitos->setEnabled(cobranca.gratuito);
    const int motivo =
        cobranca.gratuito ? tela.cboAtosGratuitos->findText(" - " + cobranca.motivoGratuito, Qt::MatchContains) : -1;
    tela.cboAtosGratuitos->setIndice(motivo);
    aoMudar();
}

void EscolhaAto::CarregaComboAtosGratuitos()
{
    clsBaseRc base(Banco::FI);
    for (const auto &motivo :
         base.Executa("SELECT CD_CORREGEDORIA, no_descricao FROM SE_ATOS WHERE cd_ato >= ? AND TABELA = ? ORDER BY cd_ato",
                      {primeiraGratuidade, tabelaGratuidades}))
        tela.cboAtosGratuitos->acrescenta(motivo["CD_CORREGEDORIA"] + " - " + motivo["no_descricao"]);
}

void EscolhaAto::limpa()
{
    const bool grupo = tela.optGrupo->isChecked();
    for (QWidget *ato : QList<QWidget *>{tela.txtCodAto, tela.cmdPesquisaAto}) ato->setEnabled(!grupo);
    for (QWidget *doGrupo : QList<QWidget *>{tela.txtCodGrupo, tela.cmdPesquisaGrupo}) doGrupo->setEnabled(grupo);
    for (QWidget *texto : QList<QWidget *>{tela.txtCodAto, tela.txtCodGrupo, tela.descricaoAto, tela.nomeGrupo})
        escreve(texto, "");
    for (ctlTexto *campo : {tela.txtQtdeOcorrencias, tela.txtNuImoveis, tela.txtValorRef, tela.txtValorAvaliacao})
        campo->setEnabled(false);
    for (ctlTexto *inteiro : {tela.txtQtdeOcorrencias, tela.txtNuImoveis}) inteiro->setText("1");
    for (ctlTexto *valor : {tela.txtValorRef, tela.txtValorAvaliacao}) valor->setText("0.00");
    m_procurado.clear();
    aoEscolher();
}

ctlTexto *EscolhaAto::campo() const { return tela.optGrupo->isChecked() ? tela.txtCodGrupo : tela.txtCodAto; }
qint64 EscolhaAto::codigo() const { return Functions::Valor(campo()->texto()); }
QString EscolhaAto::descricao() const
{
    return textoDe(tela.optGrupo->isChecked() ? tela.nomeGrupo : tela.descricaoAto).trimmed();
}

void EscolhaAto::escolhe(qint64 codigo)
{
    campo()->setText(QString::number(codigo));
    preenche();
}

void EscolhaAto::procura()
{
    if (codigo() <= 0) {
        const int escolhido = tela.optGrupo->isChecked() ? frmPesquisaGrupo::PesquisaGrupo(servico(), janela)
                                                         : frmPesquisaAtos::PesquisaAto(servico(), janela);
        if (escolhido < 1) return limpa();
        campo()->setText(QString::number(escolhido));
    }
    if (!preenche()) return;
    if (pedeOcorrencias() && pergunta("Deseja informar a quantidade de ocorrências?")) {
        tela.txtQtdeOcorrencias->setEnabled(true);
        janela->voltaFoco(tela.txtQtdeOcorrencias);
    }
    pedeValores();
}

bool EscolhaAto::preenche()
{
    const bool grupo = tela.optGrupo->isChecked();
    const QString digitado = campo()->texto();
    limpa();
    clsBaseRc base(Banco::FI);
    const clsRegistros achado = grupo ? base.Executa("SELECT nome_grupo FROM SE_ATOS_GRUPO JOIN SE_ATOS USING (cd_ato) "
                                                     "WHERE cd_grupo = ? AND trim(tipo_grupo) = ? LIMIT 1",
                                                     {digitado.toLongLong(), siglaDe(servico())})
                                      : base.Executa("SELECT no_descricao FROM SE_ATOS WHERE cd_ato = ? AND TABELA IN (?, ?)",
                                                     {digitado.toLongLong(), tabelaComum, tabelaDe(servico())});
    if (!achado) return false;
    if (!achado.RecordCount()) {
        m_procurado = digitado;
        campo()->setText(digitado);
        QApplication::beep();
        mensagem((grupo ? "Grupo" : "Ato") + QString(tela.naoEncontrado), Icone::Critico);
        janela->voltaFoco(campo());
        return false;
    }
    if (recusaAtoDeEtiqueta(digitado.toLongLong())) return false;
    m_procurado = digitado;
    campo()->setText(digitado);
    escreve(grupo ? tela.nomeGrupo : tela.descricaoAto, achado.valor(0, 0).toString().trimmed());
    aoEscolher();
    return true;
}

bool EscolhaAto::recusaAtoDeEtiqueta(qint64 codigo)
{
    const bool grupo = tela.optGrupo->isChecked();
    const bool firma = codigo == (grupo ? grupoReconhecimento : atoReconhecimento);
    const bool autenticacao = codigo == (grupo ? grupoAutenticacao : atoAutenticacao);
    if (etiquetas || (!firma && !autenticacao)) return false;
    mensagem(QString("Para realizar o Registro desse %1 é necessário utilizar o módulo de %2.")
                 .arg(grupo ? "Grupo de Atos" : "Ato", firma ? "Reconhecimento de Firma" : "Autenticação"));
    aoRecusarAtoDeEtiqueta(firma ? Etiqueta::Reconhecimento : Etiqueta::Autenticacao);
    return true;
}

/// In a group the occurrences multiply only the search, so a group without one has none to ask for.
bool EscolhaAto::pedeOcorrencias() const
{
    if (!tela.optGrupo->isChecked()) return true;
    clsBaseRc base(Banco::FI);
    return base
        .Executa("SELECT 1 FROM SE_ATOS_GRUPO JOIN SE_ATOS USING (cd_ato) WHERE cd_ato = ? AND cd_grupo = ? LIMIT 1",
                 {atoBusca, codigo()})
        .RecordCount();
}

static Escrituras escrituras(bool grupo) { return grupo ? gruposDeEscritura : atosDeEscritura; }

void EscolhaAto::pedeValores()
{
    const Escrituras codigos = escrituras(tela.optGrupo->isChecked());
    if (!notas() || !codigos.contem(codigo())) return;
    tela.txtNuImoveis->setEnabled(true);
    if (!codigos.comValor(codigo())) return;
    tela.txtValorRef->setEnabled(true);
    tela.txtValorAvaliacao->setEnabled(true);
    mensagem("Favor informar o Valor de Referência para o emolumento.");
    janela->voltaFoco(tela.txtValorRef);
}

bool EscolhaAto::fnVerificaValorRef() const
{
    return !notas() || !descricao().startsWith("Escritura", Qt::CaseInsensitive) ||
           codigo() == escrituras(tela.optGrupo->isChecked()).primeira || tela.txtValorRef->texto().toDouble() > 0;
}

void EscolhaAto::entrega(Cobranca &cobranca) const
{
    if (tela.optGrupo->isChecked())
        cobranca.grupo = codigo();
    else
        cobranca.ato = codigo();
    cobranca.descricao = descricao();
    cobranca.notas = notas();
    cobranca.ocorrencias = std::max(1, tela.txtQtdeOcorrencias->texto().toInt());
    cobranca.gratuito = tela.chkAtoGratuito->isChecked();
    if (cobranca.gratuito) cobranca.motivoGratuito = tela.cboAtosGratuitos->texto().section(" - ", 1, 1);
    if (!notas()) return;
    cobranca.numImoveis = std::max(1, tela.txtNuImoveis->texto().toInt());
    cobranca.valorAvaliacao = tela.txtValorAvaliacao->texto().toDouble();
    if (tela.txtValorRef->isEnabled()) cobranca.valorRef = tela.txtValorRef->texto().toDouble();
}
