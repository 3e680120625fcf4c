#include "communications/cartas.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/extenso.h"
#include "core/mdFuncoes.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/clsImpressora.h"
#include "reference/cartorios.h"

namespace Comunicacao {
namespace {
QString desinencia(const Linha &obito)
{
    if (sexoDe(obito) == Ob::Sexo::Masculino) return "o";
    return sexoDe(obito) == Ob::Sexo::Feminino ? "a" : "o(a)";
}

QString quando(const QString &verbo, const QString &data)
{
    if (leData(data).isValid()) return verbo + " em " + data;
    const QString emParte = dataEmParte(data);
    return emParte.isEmpty() ? "" : emParte + " / ";
}

QString lugar(const Linha &o)
{
    return "    Termo: " + o["nu_registro"] + " Livro: " + o["nu_livro"] + "  Folha: " + o["nu_folha"];
}
QString cidade(const Linha &o)
{
    return juntaPreenchidas({campoDe(o, "no_cidade_fale"), semExterior(campoDe(o, "uf_cidade_fale"))}, "-");
}

QStringList antesDoNome(const Linha &obito, const Carta &carta, const QStringList &destinatario, qint64 numero)
{
    const QString sublinha = "    " + QString(10, '-');
    QStringList linhas{" ",
                       "    REMETENTE",
                       sublinha,
                       "   " + Config.NoTitular,
                       "   " + Config.NoEnder.trimmed() + ", " + Config.NoCep,
                       "   " + Config.NoCidade.trimmed() + '-' + Config.NoEstado,
                       " ",
                       " ",
                       "    DESTINATÁRIO",
                       sublinha};
    for (const QString &linha : destinatario) linhas << "   " + linha;
    linhas << "    " + QString(80, '-') << " " << timbre() << brancos(20) + Config.NoCartorio << "";
    linhas << "                      COMUNICAÇÃO DE ÓBITO Nro." + seisDigitos(numero) << " ";
    linhas << "    REFERENCIAS NESTE CARTÓRIO" << lugar(obito) << " "
           << "    NO CARTORIO A SEU CARGO";
    for (const Destino &assento : carta.assentos) linhas << "    " + referencia(obito, assento);
    linhas << " "
           << " " << brancos(25) + Config.NoCidade.trimmed() + ", " + mdFuncoes::DataExtenso(Estacao::hoje(), false);
    linhas << " "
           << "    Ilmo Sr(a) Oficial(a) do Registro Civil"
           << " "
           << "          Saudações."
           << " ";
    linhas << "    Para o fim de ser anotado no cartório a seu cargo, no livro(s) e termo(s) ";
    linhas << "    de referência, comunico que, em " + mdFuncoes::DataExtenso(leData(diaDe(obito, "dt_cadastro")), false) +
                  " foi registrado ";
    return linhas << "    neste cartório o óbito de :";
}

void imprimeNome(const QString &nome)
{
    constexpr int cabemNaLinha = 69;
    const double tamanho = Impressora.tamanho;
    if (nome.size() > cabemNaLinha) Impressora.tamanho = 8;
    Impressora.imprime(" ");
    Impressora.negrito = true;
    Impressora.imprime(brancos(10) + nome);
    Impressora.negrito = false;
    Impressora.imprime(" ");
    Impressora.tamanho = tamanho;
    Impressora.imprime(" ");
}

QStringList depoisDoNome(const Linha &obito, const QStringList &assinatura)
{
    const QString o = desinencia(obito), nascimento = diaDe(obito, "dt_nascimento");
    const QString pai = campoDe(obito, "no_pai"), mae = campoDe(obito, "no_mae");
    QStringList linhas{"    filh" + o + " de " + (pai.isEmpty() ? mae : pai)};
    if (!pai.isEmpty() && mae.size() > 4) linhas << "          e de " + mae;
    linhas << " "
           << "    " + (nascimento.count("IG") >= 3 ? QString("data ignorada ") : quando("nascid" + o, nascimento));
    linhas << "    " + quando("falecid" + o, diaDe(obito, "dt_falecimento")) + " em " +
                  (campoDe(obito, "no_cidade_fale").isEmpty() ? QString() : cidade(obito));
    linhas << " "
           << "    O assento competente foi lavrado no livro e termo acima citados."
           << " ";
    linhas << "                                     Com a maior consideração"
           << " " << assinatura;
    return linhas << " "
                  << " "
                  << "    " + marcaDoSistema << "    " + QString(74, '-');
}

/// The numbers are taken first, for no database may stay locked while a printer works. False: the clerk has been told.
bool emite(const Linha &obito, const Carta &carta, const QStringList &destinatario, const QStringList &assinatura)
{
    QList<qint64> numeros(carta.assentos.size());
    {
        clsTransacao t({Banco::RC});
        for (qint64 &numero : numeros) numero = proximoNumero(Banco::RC, "SISTEMA_CONFIG", "nu_comunic");
        if (!t.grava()) return false;
    }
    const FolhaComum folha;
    imprimeLinhas(antesDoNome(obito, carta, destinatario, numeros.first()));
    imprimeNome(obito["no_pessoa"]);
    imprimeLinhas(depoisDoNome(obito, assinatura));
    Impressora.encerra();

    clsTransacao t({Banco::OB});
    for (int i = 0; i < numeros.size(); ++i)
        carimba(Ato::Obito, numeroDe(obito, "chave"), carta.assentos[i].numeroDaCarta, numeros[i], "dt_comunic");
    return t.grava();
}

QStringList itemDaLista(const Linha &o, const Carta &carta)
{
    QStringList linhas{"    " + QString(72, '-'), "    Nome : " + o["no_pessoa"],
                       "    Pais : " + juntaPreenchidas({campoDe(o, "no_pai").left(40), campoDe(o, "no_mae").left(40)}, " e "),
                       "    Em   : " + cidade(o) + ", no dia " + diaDe(o, "dt_falecimento"), lugar(o)};
    linhas << carta.assentos.first().naListaPropria + referencia(o, carta.assentos.first());
    if (carta.assentos.size() > 1) linhas << "    Anotação: " + referencia(o, carta.assentos.last());
    return linhas;
}
} // namespace

void imprimeCartasDeObito(const clsRegistros &obitos, qint64 proprio)
{
    const QStringList quemAssina = assinatura();
    for (const auto &obito : obitos)
        for (const Carta &carta : cartasDe(obito, destinos(Ato::Obito))) {
            if (carta.cartorio == proprio) continue;
            const clsRegistros destinatario = cartorio(carta.cartorio);
            if (destinatario.RecordCount() && !emite(obito, carta, endereco(destinatario), quemAssina)) return;
        }
}

void imprimeObitosParaAnotar(const clsRegistros &obitos, qint64 proprio, const QString &selecao)
{
    constexpr int itensPorPagina = 13; // the first one holds one less
    int pagina = 0, itens = 0;
    const auto cabecalho = [&] {
        ++pagina;
        imprimeLinhas(
            {"    Relação das Comunicações para Próprio Cartório", "    " + selecao,
             "    Emitido em : " + Estacao::agora().toString("dd/MM/yyyy HH:mm") + brancos(20) + "Pagina: " + comZeros(pagina, 2),
             "    " + QString(62, '=')});
    };
    const FolhaComum folha;
    Impressora.tamanho = 7; // a page's entries take up to 96 lines
    for (const auto &obito : obitos)
        for (const Carta &carta : cartasDe(obito, destinos(Ato::Obito))) {
            if (carta.cartorio != proprio) continue;
            if (!pagina) cabecalho();
            ++itens;
            if (itens % itensPorPagina == 0) {
                Impressora.imprime("    " + QString(43, '-') + marcaDoSistema);
                Impressora.novaPagina();
                cabecalho();
            }
            imprimeLinhas(itemDaLista(obito, carta));
        }
    Impressora.encerra();
}
} // namespace Comunicacao
