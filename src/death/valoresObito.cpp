#include "death/valoresObito.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/extenso.h"
#include "core/printing/timbres.h"
#include "core/records/camposRegistro.h"
#include "core/records/ligacao.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "death/obito.h"
#include "platform/Estacao.h"
#include "platform/ctlData.h"
#include "reference/cartorios.h"

namespace {
using Colunas = std::initializer_list<std::pair<const char *, const char *>>; ///< the value's name, and its column

const Colunas doObito = {{"Livro", "nu_livro"},
                         {"Folha", "nu_folha"},
                         {"Termo", "nu_registro"},
                         {"Lado", "cd_frenteverso"},
                         {"Posicao", "cd_posicao"},
                         {"Guia", "nu_guia"},
                         {"Nome", "no_pessoa"},
                         {"Conjuge", "no_conjuge"},
                         {"Profissao", "no_profissao"},
                         {"Identidade", "nu_rg"},
                         {"Berco", "natural_pessoa"},
                         {"UFBerco", "est_natural_pessoa"},
                         {"Endereco", "ender_pessoa"},
                         {"Distrito", "distrito_ender_pessoa"},
                         {"Cidade", "cidade_res_pessoa"},
                         {"UF", "estado_res_pessoa"},
                         {"Local", "local_falecimento"},
                         {"CidadeMorte", "no_cidade_fale"},
                         {"UFMorte", "uf_cidade_fale"},
                         {"Sepultura", "local_sepultamento"},
                         {"UFSepultura", "uf_sepultamento"},
                         {"Medico", "no_medico"},
                         {"Crm", "nu_crm_medico"},
                         {"Medico2", "no_medico_cre"},
                         {"Crm2", "nu_crm_medico_cre"},
                         {"Testemunha1", "no_teste1"},
                         {"DocTestemunha1", "nu_doc_teste1"},
                         {"Testemunha2", "no_teste2"},
                         {"DocTestemunha2", "nu_doc_teste2"},
                         {"CidadeBens", "no_cidade_bens"},
                         {"Observacoes", "obs"},
                         {"sexo", "cd_sexo"},
                         {"cor", "no_cor"},
                         {"estadoCivil", "est_civil_pessoa"},
                         {"tipoIdade", "tipo_idade"},
                         {"gestacao", "cd_duracao_gest"},
                         {"local", "cd_local_falecimento"},
                         {"encontrado", "cd_encontrado_morto"},
                         {"cremado", "cd_cremado"},
                         {"eleitor", "cd_eleitor"},
                         {"testamento", "deixou_testamento"},
                         {"bens", "deixou_bens"},
                         {"filhos", "deixou_filhos"}};

const Colunas doDeclarante = {{"Declarante", "no_declarante"},          {"DocDeclarante", "nu_documento"},
                              {"ProfissaoDeclarante", "profissao"},     {"NacionalidadeDeclarante", "nacionalidade"},
                              {"EnderecoDeclarante", "ender"},          {"Responsavel", "no_responsavel"},
                              {"DocResponsavel", "nu_doc_responsavel"}, {"Autorizador", "no_autorizador"},
                              {"DocEmancipacao", "nu_doc_emancipacao"}, {"Procurador", "no_procurador"},
                              {"DocProcurador", "nu_doc_procurador"},   {"assistido", "cd_tipo_declara"},
                              {"autorizado", "cd_autorizacao"},         {"emancipado", "cd_emancipado"},
                              {"procuracao", "cd_procuracao"}};

const Colunas dasCausas = {
    {"Causa1", "CAUSA_MORTE1"}, {"Causa2", "CAUSA_MORTE2"}, {"Causa3", "CAUSA_MORTE3"}, {"Causa4", "CAUSA_MORTE4"}};

const Colunas doGenitor = {
    {"nome", "no_"},        {"profissao", "no_profiss_"}, {"berco", "natural_"},       {"ufBerco", "est_natural_"},
    {"idade", "nu_idade_"}, {"endereco", "ender_"},       {"cidade", "cidade_ender_"}, {"uf", "estado_ender_"}};

QString texto(const QVariant &valor) { return semRisco(valor.toString()); }

void copia(Valores &v, const QVariantMap &linha, Colunas colunas)
{
    for (const auto &[nome, coluna] : colunas) v[nome] = texto(linha[coluna]);
}

/// The words by which the wording asks for the places in the lists of core/records/listas.h.
void nomeiaCodigos(Valores &v)
{
    nomeiaLugar(v, "sexo", {"ignorado", "masculino", "feminino"});
    nomeiaLugar(v, "estadoCivil", {"ignorado", "casado", "desquitado", "divorciado", "viuvo", "solteiro", "separado"});
    nomeiaLugar(v, "local", {"hospital", "viaPublica", "domicilio", "outro", "outroDeSaude", "ignorado"});
    nomeiaLugar(v, "assistido", {"nao", "peloPai", "pelaMae", "peloTutor"});
    nomeiaLugar(v, "gestacao", {"ignorada"});
    nomeiaLugar(v, "bens", {"nao", "sim", "ignorado", "emBranco", "reais", "emUsufruto"});
    for (const char *resposta :
         {"encontrado", "cremado", "eleitor", "testamento", "filhos", "autorizado", "emancipado", "procuracao"})
        nomeiaLugar(v, resposta, {"nao", "sim", "ignorado"});
}

void poePessoa(Valores &v, const Obito &obito)
{
    v["natimorto"] = marcaSe(obito.tipo() == Ob::Tipo::Natimorto);
    v["Sexo"] = entradaDaLista(Ob::sexos, v["sexo"]).toLower();
    v["Cor"] = entradaDaLista(Ob::cores, v["cor"]).toLower();
    v["EstadoCivil"] = entradaDaLista(Ob::estadosCivis(obito.sexo()), v["estadoCivil"]);
    v["Gestacao"] = entradaDaLista(Ob::gestacoes, v["gestacao"]);
    nomeiaCodigos(v);
    v["o"] = redige("[sexo=masculino?o|[sexo=feminino?a|o(a)]]", v);
    v["oOuA"] = redige("[sexo=masculino?o|a]", v);
    v["Resumo"] = semRisco(obito.resumo());

    const QVariantMap ob = obito.tabelas["OBITO"];
    constexpr int idadeNubil = 16;
    const int idade = ob["idade_pessoa"].toInt();
    v["idadeDita"] = marcaSe(!ob["idade_pessoa"].isNull());
    v["Idade"] = idade > 0 ? QString::number(idade) : QString();
    v["Idade2"] = numeroComZeros(v["Idade"], 2);
    v["IdadeExtenso"] = clsRotinas::Executa(idade, "M").trimmed();
    v["Unidade"] = entradaDaLista(Ob::tiposDeIdade, v["tipoIdade"]);
    const auto unidade = v["tipoIdade"].isEmpty() ? Ob::TipoIdade::Nenhum : Ob::TipoIdade(v["tipoIdade"].toInt());
    v["nubil"] = marcaSe(idade >= idadeNubil && Ob::emAnos(unidade));

    const QString gravado = texto(ob["dt_nascimento"]);
    const QString nascimento = gravado.contains('_') ? QString() : dataEscrita(gravado); // half typed: nothing is said
    const bool sabido = leData(nascimento).isValid();
    v["nascimentoSabido"] = marcaSe(sabido);
    v["Nascimento"] = sabido ? nascimento : dataIgnorada(nascimento);
}

/// Of a day that is known only in part, "MorteEmParte" tells what is known.
void poeDiaDaMorte(Valores &v, const QVariant &gravado, const QDate &registro)
{
    const QString escrita = dataEscrita(texto(gravado));
    const QDate dia = leData(escrita);
    poeData(v, "morte", dia);
    v["DataMorte"] = escrita;
    v["MorteEmParte"] = dataEmParte(escrita);
    v["AposODia"] = v["MorteEmParte"].mid(QString("dia").size()); // one form has that word in print
    v["semDiaEMes"] = marcaSe(escrita.startsWith("IG/IG"));
    v["dataNaoInformada"] = marcaSe(escrita.contains("NI"));
    v["diasAteORegistro"] = dia.isValid() && registro.isValid() ? QString::number(dia.daysTo(registro)) : QString();

    constexpr int largura = 60;
    const QString frase =
        redige("[morte.dia=1?primeiro|{morte.diaExtenso}] ({morte.dd}) de {morte.mes} de {morte.anoExtenso} ({morte.ano})/ ", v);
    v["morte.inicio"] = Functions::PrimeiroTrecho(frase, largura);
    v["morte.resto"] = Functions::ProximoTrecho(frase, largura);
}

void poeHoraDaMorte(Valores &v, QVariant gravada)
{
    ajustaHoraAMascara(gravada);
    const QString hora = texto(gravada);
    poeHora(v, "hora", hora);
    v["HoraMorte"] = hora;
    v["hora.hmin"] = v["hora"].isEmpty() ? QString() : hora.left(2) + "h " + hora.mid(3, 2) + "min";
    v["hora.frase"] = redige("[{hora.as} {hora.extenso}[!hora.minutos? ] ({hora})/]", v);
    v["hora.falada"] =
        QString(v["hora.frase"]).replace("à zero hora e um minuto", "ao primeiro minuto").replace("à zero hora e", "aos");
    v["HoraIncerta"] = QString();
    if (hora.contains("NI")) v["HoraIncerta"] = "em horário não informado/ ";
    if (hora.contains("IG")) v["HoraIncerta"] = "em horário ignorado/ ";
    v["tudoIgnorado"] = marcaSe(vale("DataMorte=IG/IG/IGIG HoraMorte=IG:IG", v));
    v["nadaInformado"] = marcaSe(vale("DataMorte=NI/NI/NINI HoraMorte=NI:NI", v));
}

/// The window proposes a town for each parent, and stores it also for one who is not named.
void poePais(Valores &v, const Obito &obito)
{
    const QVariantMap ob = obito.tabelas["OBITO"], pais = obito.tabelas["OB_PAIS"];
    for (const QString quem : {"pai", "mae"}) {
        const bool temNome = !texto(pais["no_" + quem]).isEmpty();
        for (const auto &[nome, coluna] : doGenitor) v[quem + '.' + nome] = temNome ? texto(pais[coluna + quem]) : QString();
        v[quem + ".endereco"] = semPontoFinal(v[quem + ".endereco"]);
        if (v[quem + ".idade"].toInt() <= 0) v[quem + ".idade"].clear();
    }
    v["pai.falecido"] = texto(ob["pai_falecido"]) == "S" ? "falecido" : "";
    v["mae.falecido"] = texto(ob["mae_falecida"]) == "S" ? "falecida" : "";
    v["mesmaProfissao"] = marcaSe(v["pai.profissao"] == v["mae.profissao"]);
    v["mesmoBerco"] = marcaSe(v["pai.berco"] == v["mae.berco"] && v["pai.ufBerco"] == v["mae.ufBerco"]);
}

void poeCasamento(Valores &v, const QVariantMap &ob)
{
    const qint64 codigo = ob["cd_cartorio_ca"].toLongLong();
    const bool registrado = codigo > 0 && ob["dt_reg_ca"].toDate().isValid();
    v["RegistroDoCasamento"] = registrado ? "." : "";
    if (!registrado) return;
    if (const clsRegistros onde = cartorio(codigo); onde.RecordCount())
        v["RegistroDoCasamento"] =
            redige("[ em {cidade}][-{uf}] registrado em {dia}.", {{"cidade", onde["cidade_cartorio"].trimmed()},
                                                                  {"uf", onde["estado_cartorio"].trimmed()},
                                                                  {"dia", textoData(ob["dt_reg_ca"].toDate())}});
}

void poeCartorio(Valores &v)
{
    poeQuemAssina(v);
    v["Agora"] = Estacao::agora().toString("HH:mm:ss");
    v["AgoraEmMinutos"] = Estacao::agora().toString("HH:mm");
}
} // namespace

Valores valoresObito(const Obito &obito, const QString &selos, const QStringList &averbacoes)
{
    constexpr int maioridade = 18;
    const QVariantMap ob = obito.tabelas["OBITO"], declarante = obito.tabelas["OB_DECLARANTE"];
    Valores v{{"Selos", selos.trimmed()}};
    copia(v, ob, doObito);
    copia(v, declarante, doDeclarante);
    copia(v, obito.tabelas["OB_MOTIVO_MORTE"], dasCausas);
    v["Observacoes"] = emenda(v["Observacoes"], averbacoes);
    v["Termo6"] = numeroComZeros(v["Termo"], 6);
    v["temDeclarante"] = marcaSe(!declarante["no_declarante"].isNull());
    v["declaranteMaior"] = marcaSe(declarante["nu_idade"].toInt() >= maioridade);
    v["sepultadoEmOutroEstado"] = marcaSe(!v["UFSepultura"].isEmpty() && v["UFSepultura"] != v["UFMorte"]);
    poeData(v, "registro", ob["dt_cadastro"].toDate());
    poePessoa(v, obito);
    poeDiaDaMorte(v, ob["dt_falecimento"], ob["dt_cadastro"].toDate());
    poeHoraDaMorte(v, ob["hora_falecimento"]);
    poePais(v, obito);
    poeCasamento(v, ob);
    poeCartorio(v);
    return v;
}

QString QualificaPais(const Valores &v)
{
    static const QString genitor = "{%.nome}[%.falecido?, {%.falecido}|[, {%.profissao}][, natural de {%.berco}[-{%.ufBerco}]]"
                                   "[, com {%.idade} anos de idade][, residente à {%.endereco}[, {%.cidade}[-{%.uf}]]]]";
    QStringList pais;
    for (const QString quem : {"pai", "mae"})
        if (vale(quem + ".nome", v)) pais << redige(QString(genitor).replace('%', quem), v);
    return pais.isEmpty() ? QString() : redige("filh{o} de ", v) + pais.join(", e de ");
}
