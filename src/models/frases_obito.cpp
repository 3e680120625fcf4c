#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/listas.h"
#include "core/records/sinais.h"
#include "models/frases.h"
#include "models/funcoes.h"
#include <QRegularExpression>

/// The birth or the marriage of the deceased: "na" or "ca" ends its columns.
static QString anterior(Valores &v, const QByteArray &fim, const RegistroModelo &cartorio)
{
    for (const char *coluna : {"no_cartorio", "cidade_cartorio", "estado_cartorio"})
        v[coluna] = semExterior(cartorio.texto(coluna));
    const QByteArray termo = "nu_reg_" + fim, livro = "nu_livro_" + fim, folha = "nu_pag_" + fim;
    return assento(v, {"no_cartorio", "cidade_cartorio", "estado_cartorio", termo, livro, folha});
}

/// "1 ano", "74 anos aproximadamente"
static QString idade(const Valores &v)
{
    const QString numero = v.value("idade_pessoa"), unidade = entradaDaLista(Ob::tiposDeIdade, v.value("tipo_idade"), "anos");
    if (numero.toInt() <= 0 || Ob::TipoIdade(v.value("tipo_idade").toInt()) == Ob::TipoIdade::Ignorado) return {};
    return numero + ' ' + (numero == u"1" ? Ob::noSingular(unidade) : unidade);
}

static void poePessoa(Valores &v)
{
    const auto sexo = Ob::Sexo(v.value("obito.cd_sexo").isEmpty() ? -1 : v.value("obito.cd_sexo").toInt());
    v["o"] = entradaDaLista({"o(a)", "o", "a"}, v.value("obito.cd_sexo"), "o(a)");
    v["sexo"] = entradaDaLista({"de sexo ignorado", "do sexo masculino", "do sexo feminino"}, v.value("obito.cd_sexo"));
    v["cor"] = entradaDaLista(Ob::cores, v.value("no_cor")).toLower();
    v["estadoCivil"] = entradaDaLista(Ob::estadosCivis(sexo), v.value("est_civil_pessoa")).toLower();
    v["idade"] = idade(v);
    emMinusculas(v, {"no_nac_pessoa", "no_profissao"});
    v["no_nac_pessoa"] = concorda(v.value("no_nac_pessoa"), v.value("o"));
    const QString pais = v.value("no_pais_natural").toUpper() == u"BRASIL" ? QString() : v.value("no_pais_natural");
    v["berco"] = juntaPreenchidas({redige("[{natural_pessoa}[ - {est_natural_pessoa}]]", v), pais}, " - ");
    v["residencia"] = juntaPreenchidas(
        {redige("[{cidade_res_pessoa}[ - {estado_res_pessoa}]]", v), v.value("ender_pessoa"), v.value("distrito_ender_pessoa")},
        ", ");
    // The window proposes a nationality and a home, which nobody gave of an unknown body.
    v["desconhecido"] = marcaSe(vale("flag_desconhecido=S,1", v));
}

static void poeDocumentos(Valores &v)
{
    v["cpf"] = Functions::FormataCPF(mdFuncoes::SoNumeros(v.value("nu_cpf")));
    v["orgao"] = Functions::OrgaoEmissor(v.value("orgao_emiss_rg").toInt());
    v["beneficios"] = juntaPreenchidas({v.value("nu_benef_inss"), v.value("nu_benef_inss_2"), v.value("nu_benef_inss_3")}, ", ");
    const QStringList documentos{"[CPF {cpf}]",
                                 "[identidade {nu_rg}[ {orgao}][ - {uf_rg}]]",
                                 "[título de eleitor {nu_tit_eleitoral}[, zona {nu_zona_titulo}][, seção {nu_secao_titulo}]"
                                 "[, de {no_cidade_titulo}[ - {uf_titulo}]]]",
                                 "[PIS/PASEP {nu_pis_pasep}]",
                                 "[benefício do INSS {beneficios}]",
                                 "[CTPS {nu_ctps}[, série {nu_ser_ctps}][ - {uf_ctps}]]",
                                 "[nu_reg_na?registro de nascimento: {nascido}]",
                                 "[{nu_outro_doc}]"};
    QStringList ditos;
    for (const QString &documento : documentos) ditos << redige(documento, v);
    v["documentos"] = juntaPreenchidas(ditos, "; ");
}

static void poeMorte(Valores &v)
{
    const QStringList locais{"hospital", "via pública",   "domicílio", "", "estabelecimento de saúde", "local ignorado",
                             "",         "local ignorado"};
    v["lugar"] = lugarComTipo(v.value("local_falecimento"), entradaDaLista(locais, v.value("cd_local_falecimento")));
    v["natureza"] = entradaDaLista({"", "natural", "violenta", "de natureza ignorada"}, v.value("cd_causa_morte"));
    v["causas"] = juntaPreenchidas(
        {v.value("causa_morte1"), v.value("causa_morte2"), v.value("causa_morte3"), v.value("causa_morte4")}, "; ");
    v["testemunhas"] = juntaPreenchidas(
        {redige("[{no_teste1}[, documento {nu_doc_teste1}]]", v), redige("[{no_teste2}[, documento {nu_doc_teste2}]]", v)},
        " e ");
    v["encontrado"] = marcaSe(v.value("cd_encontrado_morto") == "1");
    v["cremado"] = marcaSe(v.value("cd_cremado") == "1");
    v["semDeclaracao"] = motivoSemDeclaracao(v.value("nu_guia"));
}

static void poeFamiliaEBens(Valores &v, const RegistroModelo &obito)
{
    for (const char *resposta : {"cd_eleitor", "deixou_testamento", "deixou_filhos", "deixou_bens"})
        v[resposta] = entradaDaLista({"nao", "sim", "ignorado", "", "reais", "usufruto"}, v.value(resposta));
    QString filhos;
    for (const char *linha : {"obs1", "obs2", "obs3", "obs4", "obs5"})
        filhos += obito.valor(QString("ob_resumo.") + linha).toString();
    static const QRegularExpression abertura(R"(^[\s:,;]+)"); // the names were once printed right behind "Sim"
    const bool semFilhos = v.value("deixou_filhos") == u"nao" || riscado(filhos);
    v["filhos"] = semFilhos ? QString() : emUmaLinha(filhos.remove(abertura));
    v["a"] = redige("[o=a?a|[o=o?|(a)]]", v);
    v["conjuge"] = entradaDaLista({"", "", "", "ex", "morto"}, v.value("est_civil_pessoa"));
    const QString bens = v.value("deixou_bens"), onde = seHa(" em ", v.value("no_cidade_bens"));
    v["declaracoes"] = declara(
        {{v.value("cd_eleitor"), "Era eleitor" + v.value("a"), "Não era eleitor" + v.value("a"), "era eleitor" + v.value("a")},
         {v.value("deixou_testamento"), "Deixou testamento", "Não deixou testamento", "deixou testamento"},
         {bens, "Deixou bens" + onde, "Não deixou bens", "deixou bens"},
         {bens == u"reais" ? "sim" : "", "Deixou bens reais" + onde, "", ""},
         {bens == u"usufruto" ? "sim" : "", "Deixou bens em usufruto" + onde, "", ""},
         {v.value("filhos").isEmpty() ? v.value("deixou_filhos") : "", "Deixou filhos", "Não deixou filhos", "deixou filhos"}});
}

static Valores valoresDoObito(const FontesModelo &f)
{
    if (!f.obito.aberto()) return {};
    Valores v = palavras(f.obito);
    v["nascido"] = anterior(v, "na", f.cartorios.value("pRsObiNa"));
    v["casado"] = anterior(v, "ca", f.cartorios.value("pRsObiCa"));
    v["dia"] = diaEmAlgarismos(f.obito.texto("obito.dt_falecimento"));
    v["diaNascimento"] = diaEmAlgarismos(f.obito.texto("obito.dt_nascimento"));
    poePessoa(v);
    poeFamiliaEBens(v, f.obito);
    poeDocumentos(v);
    poeMorte(v);
    emMinusculas(v, {"ob_declarante.nacionalidade", "ob_declarante.profissao"});
    v["notas"] = emenda(f.obito.texto("obito.obs"), f.averbacoes);
    v["assistencia"] = entradaDaLista({"", "do pai", "da mãe", "de tutor"}, v.value("cd_tipo_declara"));
    return v;
}

FrasesModelo frasesObito()
{
    return {
        valoresDoObito,
        {
            {"dia", "{dia}"},
            {"dia_nascimento", "{diaNascimento}"},
            {"cpf", "{cpf}"},
            {"identidade", "[{nu_rg}[ {orgao}][ - {uf_rg}]]"},
            {"falecido", "[, {sexo}][, de cor {cor}][!desconhecido?[, {no_nac_pessoa}]][, {no_profissao}]"
                         "[estadoCivil=ignorado?, estado civil ignorado|[, {estadoCivil}]][, nascid{o} em {dt_nascimento}]"
                         "[, com {idade} de idade][, natural de {berco}]"
                         "[!desconhecido|ender_pessoa?" +
                             domicilio("cidade_res_pessoa", "estado_res_pessoa", "ender_pessoa") +
                             "[, {distrito_ender_pessoa}]]"},
            {"residencia", "[!desconhecido|ender_pessoa?{residencia}]"},
            {"natimorto", "[, {sexo}][, de cor {cor}]"},
            {"notas", "[{notas}.]"},
            {"observacoes", "[Observações: {obito.obs}.]"},
            {"documentos", "[Documentos: {documentos}.]"},
            {"conjuge", "[no_conjuge?[conjuge=ex?Ex-cônjuge|[conjuge=morto?Cônjuge pré-defunto|Cônjuge]]: {no_conjuge}.]"
                        "[casado? Casamento registrado[ em {dt_reg_ca}] ({casado}).]"},
            {"lugar", "{lugar}"},
            {"natural_falecido", "{berco}"},
            {"municipio_obito", "[{no_cidade_fale}[ - {uf_cidade_fale}]]"},
            {"no_municipio_obito", "[, no município de {no_cidade_fale}[ - {uf_cidade_fale}]]"},
            {"encontrado", "[encontrado?A pessoa foi encontrada sem vida[lugar? nesse local].]"},
            {"causa", "[natureza?Morte {natureza}. ]Causa da morte: [causas?{causas}|sem informação]."},
            {"causa_certidao", "[natureza?Morte {natureza}[: {causas}]|{causas}]"},
            {"atestado", "[no_medico?Atestado firmado por {no_medico}[, CRM {nu_crm_medico}]"
                         "[, e por {no_medico_cre}[, CRM {nu_crm_medico_cre}]].|"
                         "[Óbito atestado pelas testemunhas {testemunhas}.]]"},
            {"atestantes", "[no_medico?{no_medico}[, CRM {nu_crm_medico}][; {no_medico_cre}[, CRM {nu_crm_medico_cre}]]|"
                           "[Testemunhas: {testemunhas}]]"},
            {"declaracao", "[semDeclaracao?não há ({semDeclaracao})|{nu_guia}]"},
            {"declaracao_termo", "[semDeclaracao?Registro sem Declaração de Óbito: {semDeclaracao}.|"
                                 "[Declaração de Óbito: {nu_guia}.]]"},
            {"destino", "[cremado?Cremação[: {local_sepultamento}[ - {uf_sepultamento}]]|"
                        "[{local_sepultamento}[ - {uf_sepultamento}]]]"},
            {"destino_termo", "[cremado?Cremação[: {local_sepultamento}[ - {uf_sepultamento}]].|"
                              "[Sepultamento: {local_sepultamento}[ - {uf_sepultamento}].]]"},
            {"bens", "[deixou_bens=sim,reais,usufruto?Sim]"
                     "[deixou_bens=reais?, bens reais|[deixou_bens=usufruto?, bens em usufruto]]"
                     "[deixou_bens=nao?Não|[deixou_bens=ignorado?Ignorado]]"},
            {"declaracoes", "{declaracoes}[filhos? [deixou_filhos=sim?Deixou filhos|Filhos]: {filhos}.]"},
            {"filhos", "[deixou_filhos=nao?não se aplica|{filhos}]"},
            {"declarante", "[no_declarante?{no_declarante}[, {ob_declarante.nacionalidade}][, {ob_declarante.profissao}]"
                           "[, documento {nu_documento}][, com residência no endereço {ender}]"
                           "[assistencia?, com a assistência {assistencia}[: {no_responsavel}[, documento {nu_doc_responsavel}]]]"
                           "[, por procuração outorgada a {no_procurador}[, documento {nu_doc_procurador}]]]"},
        }};
}
