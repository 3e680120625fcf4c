#include "cash/pedido.h"
#include "cash/recibo.h"
#include "core/clsRotinas.h"
#include "core/dinheiro.h"
#include "platform/Estacao.h"
#include "platform/clsBibliotecaFiscal.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"
#include <QApplication>

namespace {
enum Retorno { semComunicacao = 0, feito = 1, erroDeExecucao = -1, vejaOEstado = -27 };
constexpr int naoExecutado = 21, poucoPapel = 64; // the printer's ACK byte, and a bit of its status byte ST1

const QMap<int, const char *> recusas{
    {semComunicacao, "Erro de comunicação com a impressora."},
    {erroDeExecucao, "Erro de execução da função."},
    {-2, "Parâmetro inválido na função."},
    {-3, "Alíquota não programada."},
    {-4, "O arquivo de inicialização BemaFI32.ini não foi encontrado no diretório default. \r"
         "Por favor, copie esse arquivo para o diretório de sistema do Windows.\r"
         "Se for o Windows 95 ou 98 é o diretório 'System' se for o Windows NT é o diretório 'System32'."},
    {-5, "Erro ao abrir a porta de comunicação."},
    {-6, "Impressora desligada ou cabo de comunicação desconectado."},
    {-7, "Banco não encontrado no arquivo BemaFI32.ini."},
    {-8, "Erro ao criar ou gravar no arquivo status.txt ou retorno.txt."},
    {-18, "Não foi possível abrir arquivo INTPOS.001 !"},
    {-19, "Parâmetro diferentes !"},
    {-20, "Transação cancelada pelo Operador !"},
    {-21, "A Transação não foi aprovada !"},
    {-22, "Não foi possível terminal a Impressão !"},
    {-23, "Não foi possível terminal a Operação !"},
    {-24, "Forma de pagamento não programada."},
    {-25, "Totalizador não fiscal não programado."},
    {-26, "Transação já realizada."},
    {-28, "Não há dados para serem impressos."}};

/// ST1 and then ST2, each from its highest bit down.
const QStringList bitsDoEstado{"Fim de Papel",
                               "Pouco Papel",
                               "Erro no relógio",
                               "Impressora em erro",
                               "Primeiro dado do comando não foi Esc",
                               "Comando inexistente",
                               "Cupom fiscal aberto",
                               "Número de parâmetros inválido no comando",
                               "Tipo de Parâmetro de comando inválido",
                               "Memória fiscal lotada",
                               "Erro na CMOS",
                               "Alíquota não programada",
                               "Capacidade de alíquota programáveis lotada",
                               "Cancelamento não permitido",
                               "CGC/IE do proprietário não programados",
                               "Comando não executado"};

class ImpressoraFiscal {
public:
    /// False: the printer refused, and the clerk has read why under the title.
    template <class... Textos>
    bool manda(const char *titulo, const char *funcao, const Textos &...textos)
    {
        return VerificaRetornoBematech(biblioteca.chama(funcao, textos...), titulo);
    }

private:
    bool VerificaRetornoBematech(int retorno, const char *titulo)
    {
        if (retorno > feito) return true;
        if (retorno == feito || retorno == vejaOEstado) return confereEstado(titulo);
        mensagem(QString(recusas.value(retorno, recusas[erroDeExecucao])).replace('\r', '\n'),
                 retorno >= erroDeExecucao ? Icone::Critico : Icone::Aviso, titulo);
        return false;
    }

    bool confereEstado(const char *titulo)
    {
        const auto [ack, st1, st2] = biblioteca.estado();
        if (ack == naoExecutado) {
            mensagem("Status da Impressora: 21\nComando não executado", Icone::Informacao, titulo);
            return false;
        }
        const bool soAviso = st1 == poucoPapel && !st2;
        if ((!st1 && !st2) || (soAviso && avisou)) return true;
        QString texto = QString("Status da Impressora: %1,%2,%3\n").arg(ack).arg(st1).arg(st2);
        for (int i = 0; i < bitsDoEstado.size(); ++i)
            if ((st1 << 8 | st2) & (0x8000 >> i)) texto += bitsDoEstado[i] + '\n';
        mensagem(texto, Icone::Informacao, titulo);
        avisou = true;
        return soAviso;
    }

    clsBibliotecaFiscal biblioteca;
    bool avisou = false; ///< the clerk is warned of low paper only once a coupon
};

struct ItemDoCupom {
    QString descricao;
    qint64 centavos, fiscalizacao; ///< the second is a part of the first
};

/// A line's acts share its stored value by their prices, so that the items add up to the order after a change of prices, too.
/// Empty when the fee table no longer has them.
QList<ItemDoCupom> itensDa(const Pedido &pedido, const LinhaPedido &linha)
{
    const QList<AtoComPreco> atos = pedido.atosDa(linha);
    qint64 aRepartir = linha.centavos, precos = 0;
    for (const AtoComPreco &ato : atos) precos += ato.valor.total;
    QList<ItemDoCupom> itens;
    for (const AtoComPreco &ato : atos) {
        const qint64 parte = precos ? qRound64(double(aRepartir) * ato.valor.total / precos) : aRepartir;
        aRepartir -= parte;
        precos -= ato.valor.total;
        if (parte)
            itens << ItemDoCupom{ato.descricao + (ato.corregedoria.isEmpty() ? "" : " - " + ato.corregedoria), parte,
                                 std::min(parte, ato.valor.fiscalizacao)};
    }
    return itens;
}

bool vende(ImpressoraFiscal &impressora, const QList<ItemDoCupom> &itens, bool deGrupos)
{
    for (int i = 0; i < itens.size(); ++i) {
        const QString codigo = clsRotinas::StrZero(QString::number(i + 1), 5);
        const auto vendido = [&](const QString &descricao, qint64 centavos, const char *desconto) {
            return !centavos || impressora.manda("Emissão de Cupom Fiscal", "VendeItemDepartamento", codigo, descricao, "FF",
                                                 dinheiro::semMilhar(centavos) + "0", "1,000", "0,000", desconto, "01", "");
        };
        const ItemDoCupom &item = itens[i];
        if (!vendido(item.descricao, item.centavos - item.fiscalizacao, deGrupos ? "0" : "0,000")) return false;
        if (!vendido("Taxa de fiscalização", item.fiscalizacao, "0,000")) return false;
    }
    return true;
}

bool pagaEmParcelas(ImpressoraFiscal &impressora, const QList<ParcelaCaixa> &parcelas)
{
    for (int i = 0; i < parcelas.size(); ++i)
        if (!impressora.manda("Forma de Pagamento", "EfetuaFormaPagamentoMFD",
                              QString("P%1-").arg(i + 1) + textoData(parcelas[i].vencimento),
                              dinheiro::texto(parcelas[i].centavos), QString::number(parcelas.size()), ""))
            return false;
    return true;
}

QString mensagemDoCupom(const Pedido &p)
{
    const QStringList selos = p.selos();
    return QStringList{"TICKET: " + clsRotinas::StrZero(QString::number(p.ticket), 4) + "     " +
                           Estacao::agora().toString("dd/MM/yyyy HH:mm:ss"),
                       clsRotinas::TiraAcento(p.nomeAto, "P"), p.historico.value_or(""),
                       selos.isEmpty() ? "" : "Selos: " + selos.join(", "),
                       "Termo:" + p.termo + " Livro:" + p.livro + " Folha:" + p.folha}
        .join("\r\n");
}
} // namespace

void modCaixa::ImprimeCupomFiscal(qint64 ticket)
{
    const auto pedido = Pedido::doTicket(ticket);
    if (!pedido) {
        mensagem("Este Ticket não pode ser impresso, não possui Pedido associado ! ", Icone::Critico);
        return QApplication::beep();
    }
    QList<ItemDoCupom> itens;
    for (const LinhaPedido &linha : pedido->linhas) {
        const QList<ItemDoCupom> seus = itensDa(*pedido, linha);
        if (seus.isEmpty() && linha.centavos)
            return mensagem("O Ticket não pode ser impresso, pedido com lançamento errado !", Icone::Critico, "Cupom Fiscal");
        itens << seus;
    }
    if (itens.isEmpty())
        return mensagem("O Ticket não pode ser impresso, pedido sem Ato relacionado !", Icone::Critico, "Cupom Fiscal");
    // All is read before the coupon opens: a database that fails must not leave it open in the printer.
    const QList<ParcelaCaixa> parcelas = pedido->pagamentos();
    const bool parcelado = parcelas.size() > 1;
    const QString rodape = mensagemDoCupom(*pedido);

    ImpressoraFiscal impressora;
    if (!impressora.manda("Abertura de Cupom", "AbreCupomMFD", " ", clsRotinas::TiraAcento(pedido->nome.left(30).trimmed(), "P"),
                          " "))
        return;
    if (!vende(impressora, itens, pedido->deGrupos)) return;
    if (!impressora.manda("Inicia o Fechamento do Cupom Fiscal", "IniciaFechamentoCupomMFD", "D", "$", "00,00", "00,00")) return;
    if (parcelado && !pagaEmParcelas(impressora, parcelas)) return;
    if (!impressora.manda("Emissão de Cupom Fiscal", "FechaCupomResumido", QString(parcelado ? "Parcelado" : "À Vista"), rodape))
        return;
    mensagem("O Cupom Fiscal foi impresso com sucesso !", Icone::Informacao, "Cupom Fiscal");
}
