#include "fees_seals/EscolhaAto.h"
#include "core/Functions.h"
#include "fees_seals/atos.h"
#include "fees_seals/frmPesquisaAtos.h"
#include "fees_seals/frmPesquisaGrupo.h"
#include <QApplication>
#include <QKeyEvent>
#include <QRegularExpressionValidator>

static void ajustaValor(ctlTexto *campo)
{
    QString texto = campo->texto().replace(',', '.');
    const qsizetype ponto = texto.lastIndexOf('.');
    if (ponto >= 0) texto = texto.left(ponto).remove('.') + texto.mid(ponto);
    campo->setText(QString::number(texto.toDouble(), 'f', 2));
}

EscolhaAto::EscolhaAto(clsJanela *janela, const Controles &controles, std::function<bool()> notas)
    : janela(janela), c(controles), notas(std::move(notas))
{
    ligaCodigos();
    ligaValores();
    ligaGratuidade();
    limpa();
}

void EscolhaAto::ligaCodigos()
{
    c.optIndividual->setText("&Individual");
    c.optGrupo->setText("&Grupo");
    for (QPushButton *botao : {c.cmdPesquisaAto, c.cmdPesquisaGrupo}) {
        botao->setText("...");
        botao->setFixedWidth(30);
        botao->setFocusPolicy(Qt::NoFocus); // a click leaves no field: one look-up, not two
        janela->ao(botao, [this] { procura(); });
    }
    for (ctlTexto *codigo : {c.txtCodAto, c.txtCodGrupo}) {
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
            const QList<QWidget *> fora = c.recomecos + QList<QWidget *>{c.cmdRetornar, c.optIndividual, c.optGrupo};
            if (!fora.contains(para) && codigo->texto() != m_procurado) procura();
        });
    }
    for (QRadioButton *opcao : {c.optIndividual, c.optGrupo}) {
        opcao->setFocusPolicy(Qt::ClickFocus); // Tab goes on with the act
        janela->ao(opcao, [this] { limpa(); });
        QObject::connect(opcao, &QRadioButton::clicked, janela, [this] { clsJanela::foca(campo()); }); // also when it was chosen
    }
}

void EscolhaAto::ligaValores()
{
    for (ctlTexto *inteiro : {c.txtQtdeOcorrencias, c.txtNuImoveis}) {
        inteiro->largura(6);
        inteiro->setMaxLength(6);
        inteiro->soDigitos();
        janela->aoSair(inteiro, [this, inteiro] {
            if (Functions::Valor(inteiro->texto()) < 1) inteiro->setText("1");
            aoMudar();
        });
    }
    for (ctlTexto *valor : {c.txtValorRef, c.txtValorAvaliacao}) {
        valor->largura(14);
        valor->setAlignment(Qt::AlignRight);
        valor->setValidator(new QRegularExpressionValidator(QRegularExpression("[0-9.,]*"), valor));
        janela->aoSair(valor, [valor] { ajustaValor(valor); });
    }
}

void EscolhaAto::ligaGratuidade()
{
    c.chkAtoGratuito->setText("Ato Gratuito?");
    c.cboAtosGratuitos->setEnabled(false);
    c.cboAtosGratuitos->setSizeAdjustPolicy(QComboBox::AdjustToMinimumContentsLengthWithIcon);
    c.cboAtosGratuitos->setMinimumContentsLength(30);
    janela->ao(c.chkAtoGratuito, [this] {
        const bool gratuito = c.chkAtoGratuito->isChecked();
        c.cboAtosGratuitos->setEnabled(gratuito);
        if (gratuito)
            clsJanela::foca(c.cboAtosGratuitos);
        else
            c.cboAtosGratuitos->setIndice(-1);
        aoMudar();
    });
}

void EscolhaAto::CarregaComboAtosGratuitos()
{
    clsBaseRc base(Banco::FI);
    for (const auto &motivo :
         base.Executa("SELECT CD_CORREGEDORIA, no_descricao FROM SE_ATOS WHERE cd_ato >= ? AND TABELA = ? ORDER BY cd_ato",
                      {primeiraGratuidade, tabelaGratuidades}))
        c.cboAtosGratuitos->acrescenta(motivo["CD_CORREGEDORIA"] + " - " + motivo["no_descricao"]);
}

void EscolhaAto::limpa()
{
    const bool grupo = c.optGrupo->isChecked();
    for (QWidget *ato : QList<QWidget *>{c.txtCodAto, c.cmdPesquisaAto}) ato->setEnabled(!grupo);
    for (QWidget *doGrupo : QList<QWidget *>{c.txtCodGrupo, c.cmdPesquisaGrupo}) doGrupo->setEnabled(grupo);
    for (QWidget *texto : QList<QWidget *>{c.txtCodAto, c.txtCodGrupo, c.descricaoAto, c.nomeGrupo}) escreve(texto, "");
    for (ctlTexto *campo : {c.txtQtdeOcorrencias, c.txtNuImoveis, c.txtValorRef, c.txtValorAvaliacao}) campo->setEnabled(false);
    for (ctlTexto *inteiro : {c.txtQtdeOcorrencias, c.txtNuImoveis}) inteiro->setText("1");
    for (ctlTexto *valor : {c.txtValorRef, c.txtValorAvaliacao}) valor->setText("0.00");
    m_procurado.clear();
    aoEscolher();
}

ctlTexto *EscolhaAto::campo() const { return c.optGrupo->isChecked() ? c.txtCodGrupo : c.txtCodAto; }
qint64 EscolhaAto::codigo() const { return Functions::Valor(campo()->texto()); }
QString EscolhaAto::descricao() const { return textoDe(c.optGrupo->isChecked() ? c.nomeGrupo : c.descricaoAto).trimmed(); }

void EscolhaAto::escolhe(qint64 codigo)
{
    campo()->setText(QString::number(codigo));
    preenche();
}

void EscolhaAto::procura()
{
    if (codigo() <= 0) {
        const int escolhido = c.optGrupo->isChecked() ? frmPesquisaGrupo::PesquisaGrupo(servico(), janela)
                                                      : frmPesquisaAtos::PesquisaAto(servico(), janela);
        if (escolhido < 1) return limpa();
        campo()->setText(QString::number(escolhido));
    }
    if (!preenche()) return;
    if (pedeOcorrencias() && pergunta("Deseja informar a quantidade de ocorrências?")) {
        c.txtQtdeOcorrencias->setEnabled(true);
        janela->voltaFoco(c.txtQtdeOcorrencias);
    }
    pedeValores();
}

bool EscolhaAto::preenche()
{
    const bool grupo = c.optGrupo->isChecked();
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
        mensagem((grupo ? "Grupo" : "Ato") + QString(c.naoEncontrado), Icone::Critico);
        janela->voltaFoco(campo());
        return false;
    }
    const qint64 codigo = digitado.toLongLong();
    const bool firma = codigo == (grupo ? grupoReconhecimento : atoReconhecimento);
    const bool autenticacao = codigo == (grupo ? grupoAutenticacao : atoAutenticacao);
    if (!etiquetas && (firma || autenticacao)) {
        mensagem(QString("Para realizar o Registro desse %1 é necessário utilizar o módulo de %2.")
                     .arg(grupo ? "Grupo de Atos" : "Ato", firma ? "Reconhecimento de Firma" : "Autenticação"));
        aoRecusarAtoDeEtiqueta(firma ? Etiqueta::Reconhecimento : Etiqueta::Autenticacao);
        return false;
    }
    m_procurado = digitado;
    campo()->setText(digitado);
    escreve(grupo ? c.nomeGrupo : c.descricaoAto, achado.valor(0, 0).toString().trimmed());
    aoEscolher();
    return true;
}

bool EscolhaAto::pedeOcorrencias() const // in a group they count for its search only
{
    if (!c.optGrupo->isChecked()) return true;
    clsBaseRc base(Banco::FI);
    return base
        .Executa("SELECT 1 FROM SE_ATOS_GRUPO JOIN SE_ATOS USING (cd_ato) WHERE cd_ato = ? AND cd_grupo = ? LIMIT 1",
                 {atoBusca, codigo()})
        .RecordCount();
}

static Escrituras escrituras(bool grupo) { return grupo ? gruposDeEscritura : atosDeEscritura; }

void EscolhaAto::pedeValores()
{
    const Escrituras codigos = escrituras(c.optGrupo->isChecked());
    if (!notas() || !codigos.contem(codigo())) return;
    c.txtNuImoveis->setEnabled(true);
    if (!codigos.comValor(codigo())) return;
    c.txtValorRef->setEnabled(true);
    c.txtValorAvaliacao->setEnabled(true);
    mensagem("Favor informar o Valor de Referência para o emolumento.");
    janela->voltaFoco(c.txtValorRef);
}

bool EscolhaAto::fnVerificaValorRef() const
{
    return !notas() || !descricao().startsWith("Escritura", Qt::CaseInsensitive) ||
           codigo() == escrituras(c.optGrupo->isChecked()).primeira || c.txtValorRef->texto().toDouble() > 0;
}

void EscolhaAto::entrega(Cobranca &cobranca) const
{
    if (c.optGrupo->isChecked())
        cobranca.grupo = codigo();
    else
        cobranca.ato = codigo();
    cobranca.descricao = descricao();
    cobranca.notas = notas();
    cobranca.ocorrencias = std::max(1, c.txtQtdeOcorrencias->texto().toInt());
    cobranca.gratuito = c.chkAtoGratuito->isChecked();
    if (cobranca.gratuito) cobranca.motivoGratuito = c.cboAtosGratuitos->texto().section(" - ", 1, 1);
    if (!notas()) return;
    cobranca.numImoveis = std::max(1, c.txtNuImoveis->texto().toInt());
    cobranca.valorAvaliacao = c.txtValorAvaliacao->texto().toDouble();
    if (c.txtValorRef->isEnabled()) cobranca.valorRef = c.txtValorRef->texto().toDouble();
}
