#include "communications/cartas.h"
#include "communications/rptComunicCAOutrosCartorios.h"
#include "core/campos.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "core/serventia.h"
#include "core/textos.h"
#include "marriage/casamento.h"
#include "platform/clsImpressora.h"
#include "reference/cartorios.h"

namespace Comunicacao {
namespace {
using enum DiaDoCasamento;

const char naoCadastrado[] = "** Cartório para comunicação não está cadastrado ! ";

struct Numerada {
    Linha casamento;
    Carta carta;
    QStringList destinatario = {}; ///< none: the address book lacks the office, and the letter takes no number
    qint64 numero = 0;

    bool daNoiva() const { return carta.assentos.first().pessoa == Pessoa::Noiva; }
};

/// Where the letter of the preview and the one printed line by line are worded differently.
struct Via {
    const char *civil, *religioso, *inscricao;
    const char *diaDaInscricao; ///< its column where a religious marriage has a single day
    bool dizAData;
    int brancosSemAssinatura;
};
const Via pelaPrevia{
    "foi registrado o Casamento de:", " foi  celebrado  o  Casamento", "    e registrado em ", "dt_casamento", true, 1};
const Via direta{
    "foi celebrado o Casamento de:", " foi  inscrito  o  Casamento", "    e inscrito em ", "dt_inscr_religioso", false, 2};

bool religioso(const Linha &casamento) { return casamento["cd_tipo_cas"].toInt() == int(TipoCasamento::Religioso); }
bool civil(const Linha &casamento) { return casamento["cd_tipo_cas"].toInt() == int(TipoCasamento::Civil); }

/// Nothing: no letter is numbered, and the clerk has been told.
std::optional<QList<Numerada>> numera(const clsRegistros &casamentos, Conjuges de, qint64 proprio)
{
    QList<Numerada> cartas;
    for (const auto &casamento : casamentos)
        for (const Conjuges um : {Conjuges::Noivo, Conjuges::Noiva}) {
            if (numeroDe(casamento, "cd_situacao_termo") != registroEmVigor || (de != um && de != Conjuges::Ambos)) continue;
            for (const Carta &carta : cartasDe(casamento, destinos(Ato::Casamento, um)))
                if (carta.cartorio != proprio) cartas << Numerada{casamento, carta};
        }
    for (Numerada &c : cartas)
        if (const clsRegistros destinatario = cartorio(c.carta.cartorio); destinatario.RecordCount())
            c.destinatario = endereco(destinatario);

    clsTransacao t({Banco::RC, Banco::CA});
    for (Numerada &c : cartas) {
        if (c.destinatario.isEmpty()) continue;
        c.numero = proximoNumero(Banco::RC, "SISTEMA_CONFIG", "nu_comunic");
        carimba(Ato::Casamento, numeroDe(c.casamento, "chave"), c.carta.assentos.first().numeroDaCarta, c.numero, "dt_comunic");
    }
    if (!t.grava()) return {};
    return cartas;
}

/// How the earlier marriage ended, by the spouse's civil status; "" when that does not tell.
QString rotuloDoAnterior(const Numerada &c)
{
    const QString estado = c.casamento[c.daNoiva() ? "estcivil_noiva" : "estcivil_noivo"];
    const QChar genero = c.daNoiva() ? u'a' : u'o';
    if (estado == QString("divorciad") + genero) return "CASAMENTO";
    return estado == QString("viúv") + genero ? "ÓBITO" : "";
}

QStringList enderecoDoRemetente()
{
    return {Config.NoEnder.trimmed() + " CEP:" + Config.NoCep, Config.NoCidade.trimmed() + '-' + Config.NoEstado};
}

QString lugar(const Linha &c) { return "Termo: " + c["nu_registro"] + " Livro: " + c["nu_livro"] + " Folha: " + c["nu_folha"]; }

QString cidadeEData(const Linha &casamento, const char *unica)
{
    const QString dia = mdFuncoes::DataExtenso(leData(diaDe(casamento, Registro, unica)), false);
    return dia.isEmpty() ? QString(" ") : Config.NoCidade.trimmed() + ", " + dia;
}

QStringList contraentes(const Linha &c)
{
    QStringList linhas;
    const auto anterior = [&](const char *estado, const char *exConjuge) {
        const QString quem = campoDe(c, exConjuge);
        if (!quem.isEmpty() && !c.valor(estado).isNull()) linhas << "    " + c[estado] + " de " + quem;
    };
    const QString dele = campoDe(c, "no_noivo_casado"), dela = campoDe(c, "no_noiva_casada");
    linhas << "    " + c["no_noivo"];
    anterior("estcivil_noivo", "no_ex_noiva");
    if (!dele.isEmpty()) linhas << "    O Contraente adotou o nome de: " + dele << " ";
    linhas << "    com " + c["no_noiva"];
    anterior("estcivil_noiva", "no_ex_noivo");
    if (!dela.isEmpty()) linhas << "    A Contraente adotou o nome de: " + dela;
    return linhas;
}

QStringList fecho(const Via &via)
{
    const QStringList linhas{" ",
                             "    Foram apresentados os documentos exigidos pelo Artigo 1.525 do",
                             "    Código Civil Brasileiro.",
                             " ",
                             " ",
                             "                   Atenciosamente, ",
                             " "};
    return linhas + (Serventia::assinaComunicacoes() ? assinatura() : QStringList(via.brancosSemAssinatura, " "));
}

QStringList corpo(const Linha &c, const Via &via)
{
    QStringList linhas{" ",
                       "    Ilmo Sr(a) Oficial(a) do Registro Civil",
                       " ",
                       "          Saudações.",
                       " ",
                       "    Em cumprimento a determinação legal, para  ser anotado no cartório a",
                       "    seu cargo,conforme referência,comunico que,nesta data,conforme livro"};
    linhas << QString("    folha e termo citados, deste cartório, ") + (religioso(c) ? via.religioso : via.civil);
    if (religioso(c)) linhas << "    Religioso com Efeitos Civis de:";
    linhas << " ";
    if (via.dizAData) {
        const QString data = religioso(c) ? "Data do Casamento Religioso: " + diaDe(c, Celebracao, "dt_inscr_religioso")
                                          : "Data do Casamento: " + diaDe(c, Celebracao, "dt_casamento");
        linhas << (diaDe(c, "dt_casamento").isEmpty() ? QString() : data) + ' ';
    }
    linhas << contraentes(c) << " ";
    if (religioso(c) && !diaDe(c, "dt_inscr_religioso").isEmpty())
        linhas << "    O ato religioso foi celebrado, nos termos da Lei Federal Nro.6015, "
               << via.inscricao + diaDe(c, Registro, via.diaDaInscricao);
    return linhas;
}

QVariantList linhaDaPrevia(const Numerada &c, const QStringList &fecho)
{
    const QString quebra = "\r\n";
    const Linha &casamento = c.casamento;
    QStringList assentos;
    for (const Destino &assento : c.carta.assentos) {
        const QString rotulo = assento.nascimento ? "NASCIMENTO" : rotuloDoAnterior(c);
        assentos << (rotulo.isEmpty() ? QString() : rotulo + " - ") + referencia(casamento, assento);
    }
    const QString conjuge = c.daNoiva() ? "ELA: " + casamento["no_noiva"] : "    ELE: " + casamento["no_noivo"];
    const bool soACidade = civil(casamento) && diaDe(casamento, "dt_casamento").isEmpty();
    return {c.destinatario.join(quebra),
            (QStringList(Config.NoTitular) + enderecoDoRemetente()).join(quebra),
            Config.NoCartorio.trimmed().toUpper(),
            QString("       COMUNICAÇÃO Nro. " + seisDigitos(c.numero)),
            lugar(casamento),
            QString("NO CARTORIO A SEU CARGO" + quebra + conjuge),
            assentos.join(quebra),
            soACidade ? Config.NoCidade.trimmed() : cidadeEData(casamento, "dt_casamento"),
            (corpo(casamento, pelaPrevia) + fecho).join(quebra)};
}

QStringList cartaDireta(const Numerada &c, const QStringList &fecho)
{
    constexpr int largura = 80;
    const Linha &casamento = c.casamento;
    QStringList linhas{" ", "DESTINATÁRIO", "------------"};
    linhas << c.destinatario << " "
           << "REMETENTE"
           << "---------" << Config.NoCartorio;
    if (!Config.NoComplemento.trimmed().isEmpty()) linhas << Config.NoComplemento;
    linhas << enderecoDoRemetente() << QString(largura, '-') << timbre();
    linhas << clsRotinas::Centraliza(Config.NoCartorio.trimmed().toUpper(), largura) << " ";
    linhas << "                    COMUNICAÇÃO Nro. " + seisDigitos(c.numero) << " "
           << "    REFERENCIAS NESTE CARTÓRIO";
    linhas << "    " + lugar(casamento) + " Dt.Casam.:" + diaDe(casamento, Celebracao, "dt_casamento") << " ";
    linhas << "    NO CARTORIO A SEU CARGO" << (c.daNoiva() ? "    ELA: " : "    ELE: ");
    for (const Destino &assento : c.carta.assentos) {
        if (assento.nascimento && !c.daNoiva()) linhas << "    NASCIMENTO";
        if (!assento.nascimento && !rotuloDoAnterior(c).isEmpty()) linhas << "    " + rotuloDoAnterior(c) + ':';
        linhas << "    " + referencia(casamento, assento);
    }
    linhas << " "
           << clsRotinas::Centraliza(cidadeEData(casamento, civil(casamento) ? "dt_casamento" : "dt_inscr_religioso"), largura);
    return linhas << corpo(casamento, direta) << fecho << marcaDoSistema << QString(77, '-');
}
} // namespace

void mostraCartasDeCasamento(const clsRegistros &casamentos, Conjuges de, qint64 proprio)
{
    if (!casamentos.RecordCount()) return;
    const QStringList despedida = fecho(pelaPrevia);
    const auto cartas = numera(casamentos, de, proprio);
    if (!cartas) return;
    if (cartas->isEmpty()) return mensagem(semCasamentos); // none of them names another office
    clsRegistros linhas = rptComunicCAOutrosCartorios::MontaRecordsetComunicacao();
    const QVariantList semCartorio = QVariantList(linhas.colunas().size() - 1, QString()) << QString(naoCadastrado);
    for (const Numerada &carta : *cartas) linhas.acrescenta(carta.numero ? linhaDaPrevia(carta, despedida) : semCartorio);
    rptComunicCAOutrosCartorios relatorio;
    relatorio.dados(linhas);
    relatorio.mostraModal();
}

void imprimeCartasDeCasamento(const clsRegistros &casamentos, Conjuges de, qint64 proprio)
{
    if (!casamentos.RecordCount()) return;
    const QStringList despedida = fecho(direta);
    const FolhaComum folha;
    for (const Numerada &carta : numera(casamentos, de, proprio).value_or(QList<Numerada>())) {
        imprimeLinhas(carta.numero ? cartaDireta(carta, despedida) : QStringList(naoCadastrado));
        if (carta.numero) Impressora.encerra();
    }
    Impressora.encerra();
}

void ImprimeListaProprioCartorio(const clsRegistros &casamentos, qint64 proprio, const QString &de, const QString &ate)
{
    constexpr int linhasPorPagina = 50; // below its head
    const QString tracos(80, '-');
    int pagina = 0;
    qsizetype impressas = 0;
    const FolhaComum folha;
    for (const auto &c : casamentos) {
        if (!impressas) {
            ++pagina;
            Impressora.novaPagina();
            imprimeLinhas(
                {Config.NoCartorio, "Registros neste cartório dos casamentos realizados de: " + de + " até " + ate,
                 "Emitido em " + Estacao::agora().toString("dd/MM/yyyy HH:mm") + brancos(29) + "Pág. " + comZeros(pagina, 2),
                 tracos});
        }
        QStringList linhas{" ",
                           " Termo: " + seisDigitos(numeroDe(c, "nu_registro")) + " Livro: " + c["nu_livro"] +
                               " Folha: " + c["nu_folha"] + " Dt.Cas : " + diaDe(c, Celebracao, "dt_casamento"),
                           " ",
                           " Noivo: " + c["no_noivo"],
                           " Noivo Adotado: " + campoDe(c, "no_noivo_casado"),
                           " Noiva: " + c["no_noiva"],
                           " Noiva Adotado: " + campoDe(c, "no_noiva_casada"),
                           "  "};
        for (const Destino &d : destinos(Ato::Casamento))
            if (proprio && numeroDe(c, d.cartorio) == proprio)
                linhas << QString(d.naListaPropria) + "Livro:" + c[d.livro] + "  Folha:" + c[d.folha] +
                              " Termo: " + campoDe(c, d.termo);
        imprimeLinhas(linhas << tracos);
        impressas += linhas.size();
        if (impressas >= linhasPorPagina) impressas = 0;
    }
    Impressora.imprime(marcaDoSistema);
    Impressora.encerra();
}
} // namespace Comunicacao
