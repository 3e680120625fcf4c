#include "cash/recibo.h"
#include "cash/frmVisualizaRecibo.h"
#include "cash/pedido.h"
#include "core/Functions.h"
#include "core/dinheiro.h"
#include "core/mdFuncoes.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/Ajustes.h"
#include "platform/clsArquivoTexto.h"
#include "platform/portaBruta.h"
#include <QApplication>

using mdFuncoes::RemoveAcentos;

namespace {

/// What differs between paper and preview. A list stands for the lines at that place; it may be empty.
struct Formato {
    QString margem;
    int maiorNome; ///< of the office's name; -1: whole
    QStringList aposNome;
    QString telefone, reguaDupla, titulo;
    int aposTicket;
    QString recuoDoPagador; ///< from its second line on
    QStringList aposBloco;
    QString regua;
    QStringList antesDosAtos, aposAtos;
    int larguraDoAto, aposRotulo;
    QStringList aviso;
    int antesDoEndereco, aposEndereco;
    QString corte;
    int avanco; ///< blank lines that take the paper past the cutter
};

const QString reguaDaBobina(40, '-'), reguaDaPrevia(80, '-');

const Formato bobina{.margem = "   ",
                     .maiorNome = 45,
                     .aposNome = {},
                     .telefone = "Tel.: ",
                     .reguaDupla = "========================================",
                     .titulo = "               - RECIBO -               ",
                     .aposTicket = 5,
                     .recuoDoPagador = "",
                     .aposBloco = {""},
                     .regua = reguaDaBobina,
                     .antesDosAtos = {"Referente ao(s) Servico(s):", "QTDE  DESCRICAO               VALOR(R$) ", reguaDaBobina},
                     .aposAtos = {"", reguaDaBobina},
                     .larguraDoAto = 38,
                     .aposRotulo = 16,
                     .aviso = {"ATENCAO: E INDISPENSAVEL A APRESENTACAO", "    DESTE PARA RETIRADA DO DOCUMENTO"},
                     .antesDoEndereco = 0,
                     .aposEndereco = 11,
                     .corte = "     CORTAVEL-ES" + brancos(10),
                     .avanco = 10};

const Formato previa{.margem = "",
                     .maiorNome = -1,
                     .aposNome = {" "},
                     .telefone = "Telefax: ",
                     .reguaDupla = "=============================================",
                     .titulo = "                                  - RECIBO - ",
                     .aposTicket = 26,
                     .recuoDoPagador = "   ",
                     .aposBloco = {},
                     .regua = reguaDaPrevia,
                     .antesDosAtos = {" ", "Referente ao(s) Servico(s):", reguaDaPrevia,
                                      "QDTE   DESCRIÇÃO                                     VAL0R(R$)"},
                     .aposAtos = {reguaDaPrevia},
                     .larguraDoAto = 64,
                     .aposRotulo = 45,
                     .aviso = {"   ATENCAO: E INDISPENSAVEL A APRESENTACAO  ", "      DESTE PARA RETIRADA DO DOCUMENTO      "},
                     .antesDoEndereco = 26,
                     .aposEndereco = 7,
                     .corte = "                               CORTAVEL-ES            ",
                     .avanco = 0};

const struct {
    qint64 Emolumentos::*valor;
    const char *naBobina, *naPrevia, *naPreviaDeGrupos = naPrevia;
} quantias[] = {{&Emolumentos::emol, "EMOL......R$:", "EMOL ..............R$:", "EMOL...............R$:"},
                {&Emolumentos::fiscalizacao, "FUNEPJ....R$:", "FUNEPJ ..........R$:"},
                {&Emolumentos::fadespes, "FADESP....R$:", "FADESP ..........R$:"},
                {&Emolumentos::funemp, "FUNEMP....R$:", "FUNEMP..........R$:"},
                {&Emolumentos::funcad, "FUNCAD....R$:", "FUNCAD..........R$:"},
                {&Emolumentos::farpen, "FARPEN....R$:", "FARPEN .........R$:"},
                {&Emolumentos::iss, "ISS.......R$:", "ISS ..................R$:"},
                {&Emolumentos::total, "TOTAL.....R$:", "TOTAL ............R$:", "TOTAL.............R$:"}};

QStringList cabecalho(const Pedido &pedido, const Formato &formato)
{
    const auto campo = [](const QString &texto) { return RemoveAcentos(texto.trimmed()); };
    return QStringList{RemoveAcentos(Config.NoCartorio.trimmed().left(formato.maiorNome)).toUpper()} + formato.aposNome +
           QStringList{"End: " + campo(Config.NoEnder),
                       "Bairro: " + campo(Config.NoBairro),
                       "Cidade: " + campo(Config.NoCidade) + " - " + campo(Config.NoEstado),
                       formato.telefone + campo(Config.NuTelefone) + " - CNPJ: " + campo(Config.CGC),
                       formato.reguaDupla,
                       formato.titulo,
                       formato.reguaDupla,
                       "TICKET: " + comZeros(pedido.ticket, 4) + brancos(formato.aposTicket) +
                           Estacao::agora().toString("dd/MM/yyyy HH:mm:ss")};
}

/// A text in pieces under its heading; nothing for a blank one.
QStringList bloco(QStringList linhas, const QString &texto, int largura, const QStringList &depois, const QString &recuo = {})
{
    if (texto.isEmpty()) return {};
    for (int i = 0; i < texto.size(); i += largura) linhas << (i ? recuo : "") + RemoveAcentos(texto.mid(i, largura));
    return linhas + depois;
}

QStringList atos(const Pedido &pedido, const Formato &formato)
{
    QStringList linhas = formato.antesDosAtos;
    for (const LinhaPedido &l : pedido.linhas) {
        const QString ato = (comZeros(l.quantidade, 4) + " - " + RemoveAcentos(l.descricao.left(20))).trimmed();
        const QString valor = dinheiro::texto(l.centavos);
        linhas << ato.leftJustified(formato.larguraDoAto - valor.size(), '.') + ' ' + valor;
    }
    return linhas + formato.aposAtos;
}

QStringList valores(const Pedido &pedido, const Formato &formato)
{
    const bool naBobina = &formato == &bobina;
    const Emolumentos soma = pedido.valores();
    QStringList linhas;
    for (const auto &quantia : quantias) {
        QString valor = dinheiro::texto(soma.*quantia.valor);
        if (quantia.valor == &Emolumentos::farpen && Config.ReterFARPEN != 1) {
            if (!naBobina && !pedido.deGrupos) continue;
            valor = naBobina ? "0" : "0.00";
        }
        const char *naPrevia = pedido.deGrupos ? quantia.naPreviaDeGrupos : quantia.naPrevia;
        linhas << (naBobina ? quantia.naBobina : naPrevia) + brancos(formato.aposRotulo) + valor.rightJustified(10);
    }
    return linhas;
}

QString autenticacao(const Pedido &pedido)
{
    const QString ticket = QString::number(pedido.ticket);
    return "Aut.: VS" + ticket.left(2) + "RCPNA" + ticket.mid(2, 12) + "RC" + pedido.termo + pedido.livro + pedido.folha;
}
} // namespace

QStringList linhasDoRecibo(const Pedido &pedido, FormaRecibo forma)
{
    const Formato &formato = forma == FormaRecibo::Bobina ? bobina : previa;
    QStringList linhas =
        cabecalho(pedido, formato) + bloco({"RECEBI DE: "}, pedido.recebiDe, 39, formato.aposBloco, formato.recuoDoPagador);
    if (pedido.historico) linhas << atos(pedido, formato);
    if (Functions::Valor(pedido.termo) || !pedido.folha.isEmpty())
        linhas << "Termo: " + pedido.termo + " Livro: " + pedido.livro + " Folha: " + pedido.folha;
    linhas << bloco({"Nome do Registrado(a):"}, pedido.nome, 40, formato.aposBloco)
           << bloco({"Nome do Conjuge: "}, pedido.conjuge, 40, {""});
    linhas << valores(pedido, formato) << " " << autenticacao(pedido)
           << bloco({formato.regua, "OBSERVACAO(OES)"}, pedido.observacao, 39, formato.aposBloco);
    linhas << formato.regua << formato.aviso << formato.regua;
    linhas << brancos(formato.antesDoEndereco) + Ajustes::le("Enderecos/Recibo") + brancos(formato.aposEndereco) << formato.corte
           << QStringList(formato.avanco, " ");
    for (QString &linha : linhas)
        if (!linha.isEmpty()) linha.prepend(formato.margem);
    const QString fimDoCondensado = QChar(18); // the printer's code DC2
    linhas.prepend(forma == FormaRecibo::Bobina ? fimDoCondensado : "");
    return linhas;
}

void modCaixa::ImprimeReciboTicket(qint64 ticket, QWidget *dono)
{
    const auto pedido = Pedido::doTicket(ticket);
    if (!pedido) {
        mensagem("Este Ticket não pode ser impresso, não possui Pedido associado!", Icone::Critico);
        return QApplication::beep();
    }
    if (!frmVisualizaRecibo::confirma(linhasDoRecibo(*pedido, FormaRecibo::Previa).join('\n'), dono)) return;

    const QString arquivo = "C:\\Vessora\\RegistroCivil\\ConfigRecibo.ini";
    const QString saida = clsArquivoTexto(arquivo, clsArquivoTexto::Le).leLinha().value_or("").trimmed();
    if (saida.isEmpty())
        return mensagem("A impressora de recibos não está configurada.\nEscreva a porta, a impressora ou o arquivo de saída (por "
                        "exemplo LPT1) na primeira linha de " +
                            arquivo + ".",
                        Icone::Aviso);
    if (!enviaPorta(saida, linhasDoRecibo(*pedido, FormaRecibo::Bobina).join("\r\n") + "\r\n"))
        mensagem("Não foi possível enviar o recibo para " + saida + ".", Icone::Critico);
}
