#include "death/termo.h"
#include "core/clsRotinas.h"
#include "core/printing/folha.h"
#include "core/records/listas.h"
#include "death/leiautes.h"
#include "death/valoresObito.h"
#include "platform/mensagens.h"

// Certificate and book page are one text. A piece without text is an empty line in line mode, and nothing in running text.

namespace {
constexpr int largura = 70;
const Arranjo aposVirgula = {.junta = ", "};
const QString barra = "[!corrido?/]", barras = "[!corrido?//]"; ///< they close a line, so that nothing can be added to it

const Trechos lugarNoLivro = folha({
    {"assento", "     Livro : {Livro5}" + brancos(30) + "  Folha : {Folha}"},
    {"assento", "{AssentoCentrado}"},
    {"!assento Selos", "{Selos}", {.largura = 66, .justifica = true, .inicio = "Selo: ", .recuo = brancos(6)}},
    {"!assento", "Livro : {Livro8}         Folha : {Folha}           Termo: {Termo6}"},
    {"!assento !meiaFolha", brancos(40) + "({Usuario})    ({Agora})"},
    {"Guia", "D.O. {Guia}"},
});

const Trechos declaracao = folha({
    "[registro?[registro.dia=1?Ao primeiro dia do mês|Aos {registro.diaExtenso}({registro.dia})] de {registro.mes} de "
    "{registro.anoExtenso}({registro.ano}) ]",
    {"!meiaFolha", 1},
    {"meiaFolha Declarante", "{Declarante}", justificado(largura)},
    {"meiaFolha DocDeclarante", "{DocDeclarante}", justificado(largura)},
    {"!meiaFolha Declarante|DocDeclarante>2", "{Declarante}[DocDeclarante>2?, {DocDeclarante}]", justificado(largura)},
    {"", "{ProfissaoDeclarante}" + barras, aposVirgula},
    {"!compacto", 1},
    {"assistido=peloPai", "assistido por seu pai {Responsavel}, {DocResponsavel}//"},
    {"assistido=pelaMae", "assistido por sua mãe {Responsavel}, {DocResponsavel}//"},
    {"assistido=peloTutor", "assistido por seu(sua) Tutor(a) {Responsavel}, {DocResponsavel}//"},
    {"autorizado=sim", "autorizado {Autorizador}//", aposVirgula},
    {"emancipado=sim", "doc.E {DocEmancipacao}//", aposVirgula},
    {"procuracao=sim", "por seu procurador {Procurador}, {DocProcurador}//", aposVirgula},
    "compareceu neste cartório e declarou, exibindo atestado [Medico?médico ]firmado ",
    {"!Medico", "pela(s) testemunha(s): {Testemunha1}, {DocTestemunha1}//"},
    {"!Medico", "[!corrido?" + brancos(23) + "]{Testemunha2}, {DocTestemunha2}//"},
    {"Medico !cremado=sim", "pelo(a) Doutor(a) {Medico} CRM: {Crm} "},
    {"Medico cremado=sim", "pelo(os) Doutores(ras) {Medico} CRM: {Crm} e "},
    {"Medico cremado=sim", "{Medico2} CRM: {Crm2}"},
});

const Trecho aHora = {"hora|HoraIncerta", "{hora.falada}{HoraIncerta}"};
const Casos diaEHora = {
    {"tudoIgnorado", {{"", "que data e horário ignorados /"}}},
    {"nadaInformado", {{"", "que data e horário não informados /"}}},
    {"morte", {{"", "que no dia {morte.inicio}"}, {"morte.resto>1", "{morte.resto}"}, aHora}},
    {"MorteEmParte", {{"", "que em {MorteEmParte} / "}, aHora}},
    {"", {{"", ""}, aHora}},
};

const QString sobAPrimeira = "[certidao?" + brancos(21) + "]";
const Trechos causas = {
    {"", "em consequência de : {Causa1}" + barras, aposVirgula},
    {"Causa2", sobAPrimeira + "{Causa2}" + barras, aposVirgula},
    {"Causa3", sobAPrimeira + "{Causa3}" + barras, aposVirgula},
    {"Causa4", sobAPrimeira + "{Causa4}" + barras, aposVirgula},
};

const Trechos localDaMorte = {
    {"local=hospital !meiaFolha", "no Hospital "},
    {"local=viaPublica", "em via pública, "},
    {"local=domicilio", "em domicílio, "},
    {"local=hospital,viaPublica,domicilio", "{Local}, {CidadeMorte}-{UFMorte}"},
    {"local=ignorado", "em local ignorado/"},
    {"!local=hospital,viaPublica,domicilio,ignorado Local>4", "{Local}, {CidadeMorte}[UFMorte>1 !UFMorte>2?-{UFMorte}]"},
};

const Trechos natimorto = folha({
    "nasceu morta uma criança com [Gestacao !gestacao=ignorada?{Gestacao} semanas|tempo ignorado] de vida uterina ",
    "[do sexo {Sexo}][, de cor {Cor}]",
});

const Trechos falecido = folha({
    {"!meiaFolha", 1},
    "do sexo {Sexo}[nubil?, estado civil {EstadoCivil}][, de cor {Cor}]" + barra,
    "[Idade?com {IdadeExtenso} ({Idade2}) {UnidadeDaIdade} de idade][nascimentoSabido?, nascid{o} em {Nascimento}][!corrido? //]",
    "[Berco?natural de {Berco}, {UFBerco}]",
});
const QString residencia = "[Endereco?residente à {Endereco}, [Distrito>1?{Distrito}, ]{Cidade}-{UF}]";
const Trechos oficioEDocumento = folha({
    "[Profissao>4?com a profissão {Profissao}]" + barra,
    "[Identidade>2?Identidade {Identidade}]" + barra,
    barra,
});

const Trechos anotacoes = {
    {"Conjuge>5 estadoCivil=casado", "Era casad{oOuA} com: {Conjuge}./ "},
    {"Conjuge>5 estadoCivil=desquitado", "Era desquitad{oOuA} de: {Conjuge}./ "},
    {"Conjuge>5 estadoCivil=divorciado", "Era divorciad{oOuA} de: {Conjuge}./ "},
    {"Conjuge>5 estadoCivil=viuvo", "Era viúv{oOuA} de: {Conjuge}./ "},
    {"Conjuge>5 estadoCivil=separado", "Era separad{oOuA} judicialmente de: {Conjuge}./ "},
    {"eleitor=nao", "Não era eleitor[sexo=feminino?a]. "},
    {"eleitor=sim", "Era eleitor[sexo=feminino?a]. "},
    {"testamento=nao", "Não deixou testamento. "},
    {"testamento=sim", "Deixou testamento. "},
    {"bens=nao", "Declarou não deixar bens a inventariar./ "},
    {"bens=sim", "Declarou deixar bens a inventariar [ em {CidadeBens}]./ "},
    {"bens=ignorado", "Declarou ignorar se deixa ou não bens a inventariar./ "},
    {"bens=reais", "Declarou deixar bens reais."},
    {"bens=emUsufruto", "Declarou deixar bens em usufruto."},
    {"filhos=nao", "Não deixou filhos."},
    {"filhos=sim", "[anunciaFilhos? Deixou o(s) filho(s): ] {Resumo}"},
    {"", ". {Observacoes}"},
};

const QString sepultamento = "[cremado=sim?O corpo será cremado em :|Local do sepultamento: ]{Sepultura}-{UFSepultura}";

const Trechos fechoDaCertidao = folha({
    {"!estreito", 2},
    emNegrito("O referido é verdade, do que dou fé."),
    1,
    emNegrito("{CidadeCartorio}, {hoje.dd} de {hoje.mes} de {hoje.ano}"),
    {"meiaFolha", 3},
    {"meiaFolha", QString(36, '-')},
});

const Trechos emolumentos = folha({2, "    E M O L U M E N T O S", "     Certidão....:______ ", "     Arquivamento:______ ",
                                   "     Averbação ..:______ ", "     ------------------- ", "     TOTAL.......:______ "});

const Trechos fechoDoLivro = folha({
    {"!meiaFolha", 1},
    "Do que, para constar, foi lavrado  este  termo que, lido  e achado ",
    "conforme, assino com o declarante. ",
});

Trechos reguas(int comprimento, QChar traco)
{
    const QString regua(comprimento, traco), declarante = "Declarante: ";
    return folha({1, regua, 2, declarante + regua.mid(declarante.size()), 1, regua});
}

const Trechos nomeDoOficial = folha(
    {1, {"assinaTitular", "Eu, {Titular} Oficial subscrevo"}, {"assinaSubstituto", "Eu, {Substituto} Sub-Oficial subscrevo"}});
const Casos assinaturas = {
    {"meiaFolha", folha({"Eu, {Titular}, oficial do Registro Civil o assino", {"!Posicao=2,4", 11}})},
    {"assento", folha({1,
                       {"assinaTitular", "Eu, _________________________ Oficial subscrevo"},
                       {"assinaSubstituto", "Eu, ____________________ Sub-Oficial subscrevo"}}) +
                    reguas(49, '_')},
    {"tracejado", nomeDoOficial + reguas(67, '-')},
    {"nomeiaOficial", nomeDoOficial + reguas(67, '_')},
    {"", folha({1,
                {"assinaTitular", "Eu, ________________________________ Oficial subscrevo, __________"},
                {"assinaSubstituto", "Eu, ____________________________ Sub-Oficial subscrevo, __________"}}) +
             reguas(67, '_')},
};

/// Justified behind a caption whose colon stays in its column.
Arranjo apos(const QString &legenda)
{
    return {.largura = largura - int(legenda.size()), .justifica = true, .seguintes = largura, .inicio = legenda};
}

const Trechos fatos = folha({
    "Do Sexo      : {Sexo}",
    "Profissão    : {Profissao}",
    "Estado Civil : {EstadoCivil}[ com {Conjuge}]",
    {"Cor", "De cor       : {Cor}"},
    {"Berco", "{Berco}, {UFBerco}", apos("Natural de   : ")},
    {"Idade", "{IdadeExtenso} ({Idade}) {Unidade}[, nascid{o} em {Nascimento}]", apos("Idade        : ")},
    {"", "Residente    : {Endereco}, {Cidade}-{UF}", {.largura = largura}},
});

const Trecho oHorario = {"hora|HoraIncerta", "[Horário     : {hora.frase}]{HoraIncerta}"};
const Casos diaEHorario = {
    {"tudoIgnorado", {{"", "falecid{o} em data e horário ignorados /"}}},
    {"nadaInformado", {{"", "falecid{o} em data e horário não informados/"}}},
    {"morte", {{"", "Falecid{o} em : {morte.inicio}"}, {"morte.resto>1", "{morte.resto}"}, oHorario}},
    {"MorteEmParte", {{"", "falecid{o} em {MorteEmParte} / "}, oHorario}},
    {"dataNaoInformada", {{"", "falecid{o} em data não informada/"}, oHorario}},
    {"", {{"", ""}, oHorario}},
};

const Trechos atestadoEObservacoes = folha({
    1,
    "Foi declarante: {Declarante}",
    1,
    {"", "Sendo o atestado de óbito firmado {Medico}[ CRM:{Crm}]", {.largura = largura, .minimo = 2}},
    1,
    {"", "Deu como causa-mortis: {Causa1}[;{Causa2}][;{Causa3}][;{Causa4}]", {.largura = largura, .minimo = 3}},
    1,
    "Local do Sepultamento : {Sepultura}[UFSepultura?-{UFSepultura}|-{UFMorte}]",
    1,
    "Observações:",
    {"", "{Resumo}[Resumo Observacoes? ]{Observacoes}", justificado(largura)},
});

enum class Impresso { Certidao, Livro };

/// One print in the making.
struct Termo {
    const LeiauteObito &leiaute = leiauteObito();
    Valores v;
    TextoImpresso texto;

    Termo(const Valores &valores, Impresso qual) : v(valores)
    {
        const bool certidao = qual == Impresso::Certidao;
        v["certidao"] = marcaSe(certidao);
        v["corrido"] = marcaSe(leiaute.assento && !certidao);
        v["assento"] = marcaSe(leiaute.assento);
        v["compacto"] = marcaSe(leiaute.compacto);
        v["meiaFolha"] = marcaSe(leiaute.meiaFolha);
        v["estreito"] = marcaSe(leiaute.espaco == LeiauteObito::Espaco::Estreito);
        v["anunciaFilhos"] = marcaSe(leiaute.anunciaFilhos);
        v["nomeiaOficial"] = marcaSe(leiaute.nomeiaOficial);
        v["tracejado"] = marcaSe(leiaute.tracejado);
        v["Livro5"] = v["Livro"].rightJustified(5);
        v["Livro8"] = v["Livro"].rightJustified(8);
        v["AssentoCentrado"] = clsRotinas::Centraliza("ASSENTO DE ÓBITO Nro.: " + v["Termo6"], largura);
        v["UnidadeDaIdade"] = v["Idade"] == "1" ? Ob::noSingular(v["Unidade"]) : v["Unidade"];
    }

    void poe(const Trechos &trechos) { texto.poe(trechos, v); }

    /// Justified from its second line on.
    void poeComAPrimeiraSolta(const QString &paragrafo, int recuo = 0, int minimo = 1)
    {
        if (texto.corrido) return texto.poe(paragrafo);
        const QStringList linhas = quebraLinhas(paragrafo, largura - recuo, true, largura);
        texto.linha(brancos(recuo) + quebraLinhas(paragrafo, largura - recuo).value(0));
        for (int n = 1; n < qMax(minimo, int(linhas.size())); ++n) texto.linha(linhas.value(n));
    }

    void fechaParagrafo(int brancosAntes = 1)
    {
        if (!texto.corrido) return;
        texto.branco(brancosAntes);
        texto.despeja(justificado(50), 2);
    }

    void poeResidencia()
    {
        const QString onde = redige(residencia, v);
        if (texto.corrido) return texto.poe(onde);
        QStringList linhas = quebraLinhas(onde, largura, true);
        linhas.resize(qMax(2, int(linhas.size())));
        for (const QString &linha : linhas) texto.linha(linha + "//");
    }

    void poePessoa()
    {
        if (vale("natimorto", v)) {
            texto.negrito = !texto.corrido && !leiaute.meiaFolha;
            poe(natimorto);
            texto.negrito = false;
            return;
        }
        texto.linha(redige("[encontrado=sim?foi encontrad{o} mort{o}|faleceu] {Nome}/", v),
                    {.negrito = !texto.corrido && !leiaute.meiaFolha});
        poe(falecido);
        poeResidencia();
        poe(oficioEDocumento);
    }

    void poeAnotacoes()
    {
        static const Virada noVerso = {10, "(continua no verso)", "Vire a folha e clique em OK, pra continuação da impressão!!",
                                       QStringList(8) + QStringList{" (continuando)", ""}};
        if (texto.corrido)
            texto.poe(frase(anotacoes, v));
        else
            texto.linha(frase(anotacoes, v), justificado(largura), {noVerso});
        if (!vale("Sepultura>1", v)) return;
        poe(folha({{"!compacto", 1}}));
        const bool umaLinhaBasta = leiaute.compacto && !leiaute.meiaFolha;
        texto.poe(redige(sepultamento, v), justificado(largura, umaLinhaBasta ? 1 : 2));
    }

    void poeCorpo()
    {
        const Trechos intervalo = folha({{"!meiaFolha", 1}});
        poe(lugarNoLivro);
        texto.corrido = vale("corrido", v);
        poe(declaracao);
        poe(primeiroCaso(diaEHora, v));
        poe(causas);
        poeComAPrimeiraSolta(frase(localDaMorte, v));
        fechaParagrafo(0);

        poe(intervalo);
        poePessoa();
        if (vale("pai.nome>4|mae.nome>4", v))
            poeComAPrimeiraSolta(QualificaPais(v), texto.margem);
        else
            texto.poe("Demais dados ignorados pelo declarante//");
        poe(intervalo);
        fechaParagrafo();

        poeAnotacoes();
        fechaParagrafo();
    }
};
} // namespace

TextoImpresso certidaoObito(const Valores &v, bool somenteTexto)
{
    Termo termo(v, Impresso::Certidao);
    abreCertidao(termo.texto, termo.leiaute, somenteTexto);
    termo.poeCorpo();
    termo.poe(fechoDaCertidao);
    termo.texto.margem = 0;
    if (termo.leiaute.comEmolumentos && pergunta("Imprime Emolumentos?")) termo.poe(emolumentos);
    return termo.texto;
}

TextoImpresso assentoObito(const Valores &v)
{
    Termo termo(v, Impresso::Livro);
    termo.texto.margem = termo.leiaute.margemLivro;
    termo.texto.branco(termo.leiaute.brancosNoLivro);
    termo.poeCorpo();
    termo.poe(fechoDoLivro);
    termo.fechaParagrafo();
    termo.texto.corrido = false;
    termo.poe(primeiroCaso(assinaturas, termo.v));
    return termo.texto;
}

TextoImpresso certidaoSimplificada(const Valores &v, bool somenteTexto)
{
    Termo termo(v, Impresso::Certidao);
    TextoImpresso &texto = termo.texto;
    abreSimplificada(texto, termo.leiaute, somenteTexto);
    termo.poe(folha({"Livro : {Livro}      Folha : {Folha}     Termo : {Termo6}", brancos(45) + "({Usuario}) ({AgoraEmMinutos})",
                     2, "CERTIFICO que sob termo acima citado de registro de Óbitos consta", "o assento de: "}));
    texto.centrada("**" + v["Nome"] + "**", largura);
    texto.branco();
    termo.poe(primeiroCaso(diaEHorario, v));
    texto.branco();
    termo.poeComAPrimeiraSolta(redige("Local do Falecimento: {Local},{CidadeMorte} - {UFMorte}", v), 0, 2);
    termo.poe(fatos);
    termo.poe({{"pai.nome>4|mae.nome>4",
                "Filh{o} de     : {pai.nome}[pai.nome mae.nome? e de ]{mae.nome}",
                {.largura = largura - texto.margem, .minimo = 2, .seguintes = largura, .margem = 2 * texto.margem}}});
    termo.poe(atestadoEObservacoes);
    termo.v["estreito"].clear(); // this certificate closes alike in all offices
    termo.poe(fechoDaCertidao);
    return texto;
}
