#include "core/Seguranca.h"
#include "core/windows/recusa.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "security_paper/frmControlepapel.h"
#include "security_paper/frmSplashCriaPapel.h"
#include <QRegularExpressionValidator>

using namespace PapelSeguranca;

QLayout *frmControlepapel::montaLotes()
{
    GridLotes->colunas({{"Número do Lote", 1700}, {"Série", 700}});
    txtNuLote->soDigitos();
    txtNuLote->largura(12);
    txtSerie->setMaxLength(2);
    txtSerie->maiusculas();
    txtSerie->setValidator(new QRegularExpressionValidator(QRegularExpression("[A-Za-z]*"), this));
    for (ctlTexto *numero : {txtNuInicial, txtNuFinal}) {
        numero->soDigitos();
        numero->setMaxLength(casasDoNumero);
        aoSair(numero, [numero] { numero->setText(Seguranca::CompletaEsquerda(numero->texto().trimmed(), casasDoNumero, '0')); });
    }
    cmbTipoLote->acrescenta(QStringList{"Papel de Segurança Geral"});
    cmbStatus->acrescenta(situacoesDoLote);
    mskDtCadastro->setEnabled(false);
    legenda({{cmdIncluir, "&Incluir"},
             {cmdAlterar, "&Alterar"},
             {cmdExcluir, "&Excluir"},
             {cmdConfirmar, "&Confirmar"},
             {CmdCancelar, "Ca&ncelar"}});

    ao(GridLotes, [this] { mostraLote(); });
    ao(cmdIncluir, [this] { abreInclusaoDeLote(); });
    ao(cmdAlterar, [this] {
        if (GridLotes->linha() < 0) return;
        modoDoLote(Modo::Alteracao);
        foca(cmbTipoLote);
    });
    ao(cmdExcluir, [this] { apagaLote(); });
    ao(cmdConfirmar, [this] { confirmaLote(); });
    ao(CmdCancelar, [this] { AlimentaGrid(); });
    QLayout *campos = ficha({{"Número Pedido", txtNuLote},
                             {"Nº Série", txtSerie},
                             {"Nro.Inicial", txtNuInicial},
                             {"Nro.Final", txtNuFinal},
                             {"Tipo do Papel", cmbTipoLote},
                             {"Dt Cadastro", mskDtCadastro},
                             {"Situação", cmbStatus}});
    return coluna({estica(linha({estica(GridLotes), estica(quadro("Detalhes do Registro", coluna({campos, mola()})))})),
                   botoes({cmdIncluir, cmdAlterar, cmdExcluir, destaca(cmdConfirmar), CmdCancelar, cmdRetornar})});
}

void frmControlepapel::AlimentaGrid()
{
    GridLotes->dados(clsBaseRc(Banco::FI).Executa(
        "SELECT cd_lote, cd_serie, papel_inicial, papel_final, cd_tipo, dt_cad, cd_situacao FROM SE_PAPEL ORDER BY cd_lote"));
    mostraLote();
    modoDoLote(Modo::Consulta);
}

void frmControlepapel::mostraLote()
{
    const auto valor = [this](const char *coluna) {
        return GridLotes->linha() < 0 ? QVariant() : GridLotes->registros().valor(coluna);
    };
    txtNuLote->setText(valor("cd_lote").toString());
    txtSerie->setText(valor("cd_serie").toString().trimmed());
    txtNuInicial->setText(valor("papel_inicial").toString());
    txtNuFinal->setText(valor("papel_final").toString());
    mskDtCadastro->setData(valor("dt_cad").toDate());
    escolheCodigo(cmbTipoLote, valor("cd_tipo"));
    escolheCodigo(cmbStatus, valor("cd_situacao"));
}

void frmControlepapel::modoDoLote(Modo modo)
{
    const bool consulta = modo == Modo::Consulta, terminou = consulta && m_modoLote != modo;
    m_modoLote = modo;
    for (QWidget *c : QList<QWidget *>{GridLotes, cmdIncluir, cmdAlterar, cmdExcluir}) c->setEnabled(consulta);
    if (terminou) GridLotes->setFocus();
    for (QWidget *c : {txtNuLote, txtSerie, txtNuInicial, txtNuFinal}) c->setEnabled(modo == Modo::Inclusao);
    for (QWidget *c : QList<QWidget *>{cmbTipoLote, cmbStatus, cmdConfirmar}) c->setEnabled(!consulta);
}

void frmControlepapel::abreInclusaoDeLote()
{
    modoDoLote(Modo::Inclusao);
    foca(txtNuLote);
    for (ctlTexto *campo : {txtNuLote, txtSerie, txtNuInicial, txtNuFinal}) campo->clear();
    cmbTipoLote->setIndice(0);
    cmbStatus->setIndice(loteAtivo);
    mskDtCadastro->setData(Estacao::hoje());
}

Lote frmControlepapel::loteDigitado() const
{
    return {.numero = txtNuLote->texto().toLongLong(),
            .serie = txtSerie->texto().trimmed(),
            .primeira = txtNuInicial->texto().toInt(),
            .ultima = txtNuFinal->texto().toInt(),
            .tipo = cmbTipoLote->indice(),
            .situacao = cmbStatus->indice()};
}

bool frmControlepapel::confereLote(const Lote &lote)
{
    if (lote.numero <= 0) return recusa("Favor informar o Número do Pedido!", txtNuLote);
    if (m_modoLote != Modo::Inclusao) return true;
    if (lote.serie.size() != 2) return recusa("A Série do Lote deverá conter 2 letras maiúsculas!", txtSerie);
    if (lote.ultima <= lote.primeira) return recusa("Número Inicial maior ou igual que o Número Final!", txtNuInicial);
    if (txtNuInicial->texto().trimmed().size() != txtNuFinal->texto().trimmed().size())
        return recusa("O Número de casas inicial e final estão diferentes!", txtNuInicial);
    constexpr int maiorLote = 1'000'000; // more is a slip, whose rows would hold the database of all workstations for minutes
    if (lote.folhas() > maiorLote)
        return recusa(
            QString("O Lote teria %1 papéis de segurança. Confira o Número Inicial e o Número Final!").arg(lote.folhas()),
            txtNuInicial);
    return true;
}

void frmControlepapel::recusaLote(const QString &motivo)
{
    avisaNoCampo(motivo, motivo == loteRepetido ? txtNuLote : txtNuInicial);
    if (motivo == loteRepetido) return;
    txtNuInicial->clear();
    txtNuFinal->clear();
}

void frmControlepapel::incluiLote(const Lote &lote)
{
    const QString motivo = impedeLote(lote);
    if (!motivo.isEmpty()) return recusaLote(motivo);
    if (!pergunta(QString("Confirma inclusão de %1 papéis de segurança").arg(lote.folhas()))) return;
    const auto criacao = nova<frmSplashCriaPapel>();
    criacao->lote = lote;
    criacao->mostraModal(this);
    if (!criacao->motivo.isEmpty()) return recusaLote(criacao->motivo);
    if (!criacao->criado) return;
    mensagem("Lote criado com sucesso!");
    AlimentaGrid();
}

void frmControlepapel::confirmaLote()
{
    const Lote lote = loteDigitado();
    if (!confereLote(lote)) return;
    if (m_modoLote == Modo::Inclusao) return incluiLote(lote);
    if (!pergunta("Confirma alteração do Lote?") || !alteraLote(lote)) return;
    mensagem("Lote alterado com sucesso!");
    AlimentaGrid();
}

void frmControlepapel::apagaLote()
{
    if (GridLotes->linha() < 0) return;
    const qint64 lote = loteDigitado().numero;
    QString motivo = impedeExclusao(lote);
    if (motivo.isEmpty() && pergunta("Confirma exclusão do Lote?", windowTitle(), Padrao::Nao) && excluiLote(lote, motivo))
        AlimentaGrid();
    if (!motivo.isEmpty()) mensagem(motivo, Icone::Critico);
}
