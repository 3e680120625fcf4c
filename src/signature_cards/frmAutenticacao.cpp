#include "signature_cards/frmAutenticacao.h"
#include "core/printing/frmPausarImpressao.h"
#include "fees_seals/atos.h"
#include "platform/Estacao.h"
#include "platform/clsImpressora.h"
#include <QScopeGuard>
#include <QScopedValueRollback>

frmAutenticacao::frmAutenticacao() : clsJanelaEtiqueta("frmAutenticacao", "Emitir Etiqueta de Autenticação ")
{
    constexpr int maximoDeCopias = 1000;
    m_atos.FormNotasChamador = Etiqueta::Autenticacao;
    txtCopias->setMaximum(maximoDeCopias);
    txtCopias->setToolTip("Informe a quantidade de cópias para impressão.");
    cmdImpEtqAutenticacao->setToolTip("Imprimir etiqueta.");
    QLayout *tipos = opcoes({{optAutenticacao, "A&utenticação", "Etiqueta de autenticação.", "ETQ_AUTENTICACAO.TXT"},
                             {optAutenticacaoNoVerso, "Autenticação do &Anverso", "Etiqueta de autenticação do anverso.",
                              "ETQ_AUTENTICACAO_ANVERSO.TXT"},
                             {optAutenticacaoInternet, "Autenticação - &Internet", "Etiqueta de autenticação da internet.",
                              "ETQ_AUTENTICACAO_INTERNET.TXT"}});
    montaEtiqueta("Imprimir etiqueta de autenticação",
                  {tipos, ficha({{"Cópias:", linha({txtCopias, mola()})}, {"Assina:", estica(cmbAssina)}}), chkCaracteres,
                   quadro("Opções de impressão", ficha({{"Verificar a continuação da impressão a cada",
                                                         linha({ctlEtiquetasPausar, "etiquetas.", mola()})},
                                                        {"Aguardar a confirmação da continuação da impressão por",
                                                         linha({ctlSegundosAguardar, "segundos.", mola()})}})),
                   pgbEtiquetas},
                  cmdImpEtqAutenticacao, cmdFechar);
    pgbEtiquetas->hide();
    aoEnter(txtCopias, [this] { foca(cmdImpEtqAutenticacao); });
    ao(cmdAtivar, [this] { ativa(); });
    ao(cmdImpEtqAutenticacao, [this] { imprime(); });
}

void frmAutenticacao::aoCarregar()
{
    semCobranca();
    clsJanelaEtiqueta::aoCarregar();
}

void frmAutenticacao::semCobranca()
{
    m_emitidas = 0;
    m_cobrado = {};
    m_cobrado.porAto = emolumentosAto(atoAutenticacao);
}

void frmAutenticacao::aoAtivar()
{
    if (!txtCopias->isEnabled()) return;
    foca(txtCopias);
    txtCopias->selectAll();
}

void frmAutenticacao::ativa()
{
    AtosNotas atos;
    atos.quantidade = txtCopias->value();
    atos.observacao = "Autenticação de documentos - Data/Hora: " + Estacao::agora().toString("dd/MM/yyyy HH:mm:ss");
    if (cobra(atos)) foca(cmdImpEtqAutenticacao);
}

void frmAutenticacao::imprime()
{
    const QScopedValueRollback anterior(Impressora); // the next page need not go to the label printer
    const int selos = int(m_cobrado.selos.size());
    bool repete = true;
    if (m_emitidas) {
        const QString parte = QString("Já foram impressas %1 das %2 etiquetas dos selos ativados.").arg(m_emitidas).arg(selos);
        repete = pergunta((m_emitidas < selos ? parte : "As etiquetas dos selos ativados já foram impressas.") +
                              " Repetir esses selos?",
                          Padrao::Nao);
    }
    if (!repete && m_emitidas == selos) return semCobranca(); // the next customer has not paid yet
    const int primeira = repete ? 0 : m_emitidas;
    const auto modelo = matriz();
    if (!modelo || !confirmaImpressao("Confirma a impressão da(s) Etiqueta(s) de Autenticação?")) return;
    const int emitidas = ImprimeEtiquetas(*modelo, primeira);
    m_emitidas = std::min(selos, std::max(m_emitidas, primeira + emitidas));
    if (!faltaEtiqueta() && !reutiliza()) cmdAtivar->setEnabled(true);
    if (emitidas) mensagem(QString("Foram emitidas %1 Etiqueta(s) de Autenticação.").arg(emitidas));
}

int frmAutenticacao::ImprimeEtiquetas(const Firmas::Matriz &modelo, int primeira)
{
    const int selos = int(m_cobrado.selos.size());
    int copias = txtCopias->value();
    if (selos) copias = std::min(copias, selos - primeira); // nobody has paid for more
    const int porVez = ctlEtiquetasPausar->valor() >= 1 ? int(std::min<double>(ctlEtiquetasPausar->valor(), copias)) : copias;
    const int segundos = int(std::clamp<double>(ctlSegundosAguardar->valor(), 0, std::numeric_limits<int>::max()));
    pgbEtiquetas->setRange(0, copias);
    pgbEtiquetas->show();
    const auto esconde = qScopeGuard([this] { pgbEtiquetas->hide(); });
    int emitidas = 0;
    while (emitidas < copias) {
        pgbEtiquetas->setValue(emitidas);
        cedeVez();
        if (emitidas && nova<frmPausarImpressao>()->PararImpressao(segundos, this)) break;
        QList<QStringList> etiquetas;
        for (int copia = emitidas; copia < std::min(copias, emitidas + porVez); ++copia)
            etiquetas << Firmas::MontaEtiqueta(modelo, campos(primeira + copia, 1, "HH:mm:ss"));
        if (!Firmas::ImprimeEtiquetas(etiquetas, Firmas::brancosDaAutenticacao)) break;
        emitidas += int(etiquetas.size());
    }
    return emitidas;
}
