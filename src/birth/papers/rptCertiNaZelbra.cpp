#include "birth/papers/rptCertiNaZelbra.h"
#include "birth/ClassNas.h"
#include "birth/papers/valoresNascimento.h"
#include "core/clsRotinas.h"
#include "core/printing/TextoImpresso.h"
#include "core/printing/timbres.h"

clsCertidaoNascimento::clsCertidaoNascimento(const QString &fecho) : clsRelatorio("Certidão de Nascimento")
{
    timbreDoRelatorio(cabecalho, 1260);
    cabecalho.letra("Times New Roman", 27.75)
        .rotulo("Label10", "Certidão de Nascimento", 1005, 3540, 9555, 555, Negrito | Centro);

    detalhe.letra("Times New Roman", 12.75)
        .rotulo("Label11", "Livro \"A\" Nº", 1200, 675)
        .rotulo("Label12", {}, 2580, 675, 1515)
        .rotulo("Label13", "Folhas", 4305, 675, 1245)
        .rotulo("Label14", {}, 5610, 675, 1290)
        .rotulo("Label15", "Termo", 7650, 675, 1245)
        .rotulo("Label16", {}, 8895, 675, 1290)
        .rotulo("Label17", "Certifico que do livro, termo e folhas acima citados, consta o registro de nascimento de ", 1185,
                1035)
        .rotulo("Label39", {}, 1215, 5910, 9345, 2010)
        .rotulo("Label40", fecho, 1230, 7965, 9345, 330, Centro)
        .rotulo("Label41", {}, 1230, 8295, 9345, 0, Centro);
    const std::tuple<const char *, const char *, int> legendas[] = {{"Label18", "do sexo", 1845},
                                                                    {"Label21", "nascido (a) em ", 2160},
                                                                    {"Label23", "aos", 2490},
                                                                    {"Label25", "filho(a)", 3030},
                                                                    {"Label27", "Avós Paternos", 3750},
                                                                    {"Label30", "Avós Maternos", 4350},
                                                                    {"Label33", "Registro lavrado em ", 4890},
                                                                    {"Label35", "Foi declarante", 5250},
                                                                    {"Label37", "Observações", 5655}};
    for (const auto &[nome, legenda, topo] : legendas) detalhe.rotulo(nome, legenda, 1200, topo);
    const std::pair<const char *, int> valores[] = {{"Label20", 1335}, {"Label43", 1605}, {"Label19", 1845}, {"Label22", 2160},
                                                    {"Label24", 2460}, {"Label26", 2970}, {"Label42", 3330}, {"Label28", 3735},
                                                    {"Label29", 4020}, {"Label31", 4305}, {"Label32", 4605}, {"Label34", 4890},
                                                    {"Label36", 5250}, {"Label38", 5655}};
    for (const auto &[nome, topo] : valores) detalhe.rotulo(nome, {}, 3465, topo, 7095);
    (*this)["Label24"].altura = 510; // up to the parents, whom a second line moves down a little
}

/// Every value ends with "//", so that nothing can be written behind it.
static const std::pair<const char *, const char *> textos[] = {
    {"Label12", "[{LivroSemLetra}//]"},
    {"Label14", "[{Folha}//]"},
    {"Label16", "[{Termo}//]"},
    {"Label20", "[{Nome}//]"},
    {"Label43", "[Irmaos?Geme[menino?o|a] de {Irmaos}//]"},
    {"Label19", "[Sexo?{sexo}//]"},
    {"Label22", "[Cidade?{Cidade}-{Estado}//]"},
    {"Label23", "[nascimento.dia=1?no dia |[NascimentoIgnorado?em|aos]]"},
    {"Label24",
     "[nascimento?[nascimento.dia=1?primeiro|{nascimento.diaExtenso}] de {nascimento.mes} de {nascimento.anoExtenso} "
     "({nascimento})]{NascimentoIgnorado}[ {hora.as} {hora.hmin}][horaIgnorada? em horário ignorado][HoraDigitada?//]"},
    {"Label26", "[NomePai?{NomePai}//[NomeMae? e ]|[{NomeMae}//]]"},
    {"Label42", "[NomePai NomeMae?{NomeMae}//]"},
    {"Label28", "[PaiPai?{PaiPai}//[MaePai? e ]|[{MaePai}//]]"},
    {"Label29", "[PaiPai MaePai?{MaePai}//]"},
    {"Label31", "[PaiMae?{PaiMae}//[MaeMae? e ]|[{MaeMae}//]]"},
    {"Label32", "[PaiMae MaeMae?{MaeMae}//]"},
    {"Label34", "[{registro}//]"},
    {"Label36", "[NomeDeclarante?[pai?O pai|[mae?A mãe|{NomeDeclarante}]]//]"},
    {"Label41", "{CidadeCartorio}, {hoje.dd} de {hoje.mes} de {hoje.ano}"},
};

void clsCertidaoNascimento::preenche(const Valores &valores, bool gratuito)
{
    Valores v = valores;
    v["LivroSemLetra"] = QString(v["Livro"]).remove('A').trimmed();
    clsRegistros linha = clsRegistros::novo({"cd_registro"});
    linha.acrescenta({v["Termo"]});
    dados(linha);
    clsRelatorio &folha = *this;
    for (const auto &[rotulo, texto] : textos) folha[rotulo].texto = redige(texto, v);
    if (!vale("Irmaos", v)) folha["Label20"].topo = 1410;

    const QString lei = gratuito ? "Registro feito de acordo com a Lei 9.534/97.//" : "";
    const QString notas = lei + semQuebras(redige("[{Observacoes}//]", v));
    constexpr int cabemAoLado = 58; // letters beside the caption; a shorter text draws the closing up
    if (notas.size() <= cabemAoLado) {
        folha["Label38"].texto = notas;
        folha["Label40"].topo = 6600;
        folha["Label41"].topo = 8000;
        return;
    }
    clsRotinas paragrafo;
    folha["Label38"].texto = paragrafo.PrimeiraLinha(notas, 60, false);
    folha["Label39"].texto = paragrafo.ProximaLinha(notas, int(notas.size()), false) + "//";
}

void ClassNas::ChamaCertidaoZelbra(const Nascimento &n, bool gratuito, const std::function<void()> &aoAbrir)
{
    const Valores valores = valoresNascimento(n);
    if (!datasImprimiveis(valores)) return;
    rptCertiNaZelbra certidao;
    certidao.preenche(valores, gratuito);
    if (aoAbrir) aoAbrir();
    certidao.mostra();
}

void modCertidaoPadrao::PreencheCertidaoPadrao(const Nascimento &n, bool gratuito)
{
    rptCertiNascimento certidao;
    certidao.preenche(valoresNascimento(n), gratuito);
    certidao.mostra();
}
