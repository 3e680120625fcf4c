#include "core/printing/timbres.h"
#include "core/edicao.h"
#include "core/printing/TextoImpresso.h"
#include "core/sessao.h"
#include "platform/Estacao.h"
#include "platform/clsRelatorio.h"
#include "platform/mensagens.h"

static constexpr bool expandido = true; // letters of double width
static const QString republica = "REPÚBLICA FEDERATIVA DO BRASIL";

void poeQuemAssina(Valores &v)
{
    enum { titular, substituto };
    poeData(v, "hoje", Estacao::hoje());
    v["Usuario"] = Config.Usuario.trimmed();
    v["CidadeCartorio"] = Config.NoCidade.trimmed();
    v["Titular"] = Config.NoTitular.trimmed();
    v["Substituto"] = Config.NoSubstituto.trimmed();
    v["assinaTitular"] = marcaSe(Config.Responsa == titular);
    v["assinaSubstituto"] = marcaSe(Config.Responsa == substituto);
}

/// What the settings lack leaves no stray words.
static QString doCartorio(const QString &texto)
{
    const QString comarca = Config.noComarca.trimmed(), cidade = Config.NoCidade.trimmed();
    return redige(texto, {{"comarca", comarca.isEmpty() ? cidade : comarca},
                          {"cidade", cidade},
                          {"distrito", Config.noDistrito.trimmed()},
                          {"endereco", Config.NoEnder.trimmed()},
                          {"cep", Config.NoCep.trimmed()},
                          {"telefone", Config.NuTelefone.trimmed()},
                          {"uf", Edicao::uf}});
}

void CabecaQuimbel(TextoImpresso &texto, const QString &titulo)
{
    if (pergunta("Imprime cabeçalho REPÚBLICA FEDERATIVA DO BRASIL?")) {
        texto.branco();
        texto.cabecalho(republica, expandido);
        texto.cabecalho("ESTADO DO " + Edicao::estado.toUpper(), expandido);
    } else {
        constexpr int altura = 5; // of the three lines above: a heading has an empty line of its own
        texto.branco(altura);
    }
    texto.branco(2);
    texto.cabecalho(doCartorio("Comarca de {comarca} - Município de {cidade}[ - Distrito de {distrito}]"));
    texto.branco();
    texto.cabecalho(titulo, expandido);
    texto.branco();
    texto.cabecalho(Config.NoTitular, expandido);
    texto.cabecalho("OFICIAL DO REGISTRO CIVIL");
    texto.branco();
    texto.cabecalho(Config.NoSubstituto);
    texto.cabecalho("Substitutos");
    texto.branco();
}

void timbreDaDesignada(TextoImpresso &texto, const QString &titulo)
{
    texto.branco(2);
    texto.cabecalho(republica, expandido);
    texto.branco();
    texto.cabecalho(Config.NoCartorio, expandido);
    texto.cabecalho(Config.NoEnder);
    texto.branco();
    texto.cabecalho(Config.NoTitular);
    texto.cabecalho("Oficiala Designada");
    texto.branco();
    texto.cabecalho(Config.NoSubstituto);
    texto.branco();
    texto.cabecalho("Oficial Substituto");
    texto.branco();
    texto.cabecalho(titulo, expandido);
    texto.branco();
}

void timbreDoOficial(TextoImpresso &texto, const QString &titulo)
{
    texto.branco(6);
    texto.cabecalho(Config.NoCartorio, expandido);
    texto.cabecalho(doCartorio("{endereco}[ - Tel.: {telefone}]"));
    texto.branco();
    texto.cabecalho(Config.NoTitular, expandido);
    texto.branco(2);
    texto.cabecalho(titulo, expandido);
}

void timbreSimples(TextoImpresso &texto, const QString &titulo)
{
    constexpr int largura = 70;
    const int margem = std::exchange(texto.margem, 0);
    texto.branco(7);
    texto.centrada(Config.NoCartorio, largura);
    texto.branco(2);
    texto.centrada(Config.NoTitular.toUpper(), largura);
    texto.centrada("Oficial do Registro Civil", largura);
    texto.branco(2);
    texto.centrada(titulo, largura);
    texto.branco(2);
    texto.margem = margem;
}

void timbreDaJustica(TextoImpresso &texto, const QString &cartorio)
{
    constexpr int largura = 65;
    texto.centrada(republica, largura);
    texto.centrada("JUSTIÇA DO " + Edicao::estado.toUpper(), largura);
    texto.branco();
    texto.centrada(cartorio, largura);
    texto.centrada(doCartorio("Município de {cidade} - Comarca de {comarca}"), largura);
    texto.centrada(doCartorio("{endereco}[ - CEP {cep}]"), largura);
    texto.centrada(doCartorio("[Tel.: {telefone} - ]{cidade}-{uf}"), largura);
    texto.branco();
    // Each name stands above its title.
    texto.linha("       " + Config.NoTitular.trimmed().leftJustified(26) + "  " + Config.NoSubstituto.trimmed());
    texto.linha("       Oficial Titular             Oficial Substituta         ");
}

void timbreDoRelatorio(clsSecao &cabecalho, int topo)
{
    using enum EstiloTexto;
    constexpr int esquerda = 1005, largura = 9570, legenda = 4755, nomes = 6030, altura = 330;
    cabecalho.letra("Times New Roman", 12.75)
        .rotulo("Label1", "Serviço Registral das Pessoas Naturais", esquerda, topo, largura, altura, Negrito | Italico | Centro)
        .rotulo("Label2", Config.NoCartorio.trimmed(), esquerda, topo + 330, largura, altura, Centro)
        .rotulo("Label3", "Oficial do Registro Civil:", esquerda, topo + 660, legenda, altura, Negrito | Direita)
        .rotulo("Label6", Config.NoTitular.trimmed(), nomes, topo + 660, 4545, altura, Negrito)
        .rotulo("Label4", "Oficial Substituto:", esquerda, topo + 975, legenda, altura, Negrito | Direita)
        .rotulo("Label7", Config.NoSubstituto.trimmed(), nomes, topo + 975, 4545, altura, Negrito)
        .rotulo("Label5", "Escreventes Juramentados:", esquerda, topo + 1245, legenda, altura, Negrito | Direita);
}
