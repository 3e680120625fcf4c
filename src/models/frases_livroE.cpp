#include "core/textos.h"
#include "models/frases.h"
#include "models/funcoes.h"
#include <QRegularExpression>

/// What the lists of its windows misspell. Stored rows hold these words, and the screens go on showing them.
static QString comAcerto(const QString &texto)
{
    static const QMap<QString, QString> acertos{
        {"Divócio", "Divórcio"}, {"Separção", "Separação"}, {"de seus pais!", "de seus pais"}};
    return acertos.value(texto, texto);
}

/// The ending for a sex that is stored as its word.
static QString fimPara(const QString &sexo)
{
    if (sexo == u"Masculino") return "o";
    return sexo == u"Feminino" ? "a" : "o(a)";
}

/// Nationality, civil status and profession of each person that an act may name, with the column of the sex or the ending.
static void poePessoas(Valores &v)
{
    const QStringList sexos{"o", "a", "o(a)"};
    const struct {
        const char *quem;
        QString fim;
        QStringList palavras;
    } pessoas[] = {{"",
                    fimPara(v.value("sexo") + v.value("cd_sexo")),
                    {"nacionalidade", "estadocivil", "profissao", "no_cor", "no_profissao"}},
                   {"_pai", "o", {"nacionalidade_pai", "profissao_pai"}},
                   {"_mae", "a", {"nacionalidade_mae", "profissao_mae"}},
                   {"_noivo", entradaDaLista(sexos, v.value("sexo1"), "o"), {"pais_naturalidade_noivo", "profissao_noivo"}},
                   {"_noiva", entradaDaLista(sexos, v.value("sexo2"), "a"), {"pais_naturalidade_noiva", "profissao_noiva"}},
                   {"declarante", fimPara(v.value("sexodeclarante")), {"estadocivildeclarante", "prosissaodeclarante"}},
                   {"_declara", fimPara(v.value("sexo_declara")), {"nacional_declara", "est_civil_declara", "profis_declara"}},
                   {"_dec", fimPara(v.value("sexo_dec")), {"nacionalidade_dec", "est_civil_dec", "profissao_dec"}}};
    for (const auto &[quem, fim, palavras] : pessoas) {
        v[QString("o") + quem] = fim;
        emMinusculas(v, palavras);
        for (const QString &palavra : palavras)
            v[palavra] = concorda(v.value(palavra), fim).replace("Judicialmente", "judicialmente");
    }
    v["dosexo"] = noMeioDaFrase(v.value("sexo") + v.value("cd_sexo"));
}

/// The answers of a transcribed death begin with a blank entry.
static void poeRespostas(Valores &v)
{
    for (const char *resposta :
         {"deixou_testamento", "deixou_filhos", "deixou_bens", "cd_eleitor", "cd_deixaviuva", "cd_cremado"})
        v[resposta] = entradaDaLista({"", "nao", "sim", "ignorado", "reais", "usufruto"}, v.value(resposta));
    const QStringList estados{"",        "casado", "desquitado", "divorciado", "viúvo", "solteiro", "separado judicialmente",
                              "ignorado"};
    v["estadocivil"] += concorda(entradaDaLista(estados, v.value("est_civil_pessoa")), v.value("o"));
    v["a"] = redige("[o=a?a|[o=o?|(a)]]", v);
    v["filhos"] = v.value("deixou_filhos") == u"nao" ? QString() : emUmaLinha(v.value("resumo"));
    const QString bens = v.value("deixou_bens"), viuva = v.value("no_conjuge").isEmpty() ? v.value("cd_deixaviuva") : QString();
    v["declaracoes"] = declara(
        {{v.value("deixou_testamento"), "Deixou testamento", "Não deixou testamento", "deixou testamento"},
         {viuva, "Deixou cônjuge", "Não deixou cônjuge", "deixou cônjuge"},
         {bens, "Deixou bens", "Não deixou bens", "deixou bens"},
         {bens == u"reais" ? "sim" : "", "Deixou bens reais", "", ""},
         {bens == u"usufruto" ? "sim" : "", "Deixou bens em usufruto", "", ""},
         {v.value("cd_eleitor"), "Era eleitor" + v.value("a"), "Não era eleitor" + v.value("a"), "era eleitor" + v.value("a")},
         {v.value("filhos").isEmpty() ? v.value("deixou_filhos") : "", "Deixou filhos", "Não deixou filhos", "deixou filhos"}});
    v["causas"] =
        juntaPreenchidas({v.value("causamorte1"), v.value("causamorte2"), v.value("causamorte3"), v.value("causamorte4")}, "; ");
    if (v.value("no_cidade_fale").isEmpty() && v.value("no_pais_fale") == u"Brasil") v["no_pais_fale"].clear(); // proposed
}

/// The records of which another office is told: of an act's person, or of each spouse.
static void poeComunicados(Valores &v)
{
    const struct {
        QString nome;
        const char *dia;
        LugarDoAssento lugar;
    } comunicados[] = {
        {"comunicado",
         "datacomunicanascimento",
         {"nomecartoriocomunica", "cidadecartoriocomunica", "ufcartoriocomunica", "termocomunica", "livrocomunica",
          "folhacomunica"}},
        {"comunicado", "dt_reg_na", {"nom_cartorio_na", "local_reg_na", "uf_reg_na", "nu_reg_na", "nu_livro_na", "nu_pag_na"}},
        {"noivo",
         "dt_regnasci_noivo",
         {"cart_noivo", "cidade_cart_noivo", "uf_cart_noivo", "nu_regnasci_noivo", "nu_livronasci_noivo", "nu_folhanasci_noivo"}},
        {"noiva",
         "dt_regnasci_noiva",
         {"cart_noiva", "cidade_cart_noiva", "uf_cart_noiva", "nu_regnasci_noiva", "nu_livronasci_noiva",
          "nu_folhanasci_noiva"}}};
    const bool outro = v.value("tipodocumento") == u"Casamento" || v.value("tipodocumento") == u"Óbito"; // of an absence alone
    for (const auto &[nome, dia, lugar] : comunicados) {
        v[nome + ".lugar"] += assento(v, lugar);
        v[nome + ".dia"] += v.value(dia);
        v[nome + ".qual"] = (outro ? v.value("tipodocumento").toLower() : "nascimento") + seHa(" de ", v.value("no_" + nome));
    }
}

static Valores valoresDoLivroE(const FontesModelo &f)
{
    for (const RegistroModelo &ato : f.livroE) {
        if (!ato.aberto()) continue;
        Valores v = palavras(ato);
        for (const char *coluna : {"natural_mae", "natural_pai", "uf_nat_mae", "uf_nat_pai", "cpf_mae", "cpf_pai", "mand_vara",
                                   "mand_comarca", "mand_estado"}) // that only some kinds of act have
            v[coluna] = v.value(coluna);
        v["cpf_noivo"] = v.value("nu_cpf1");
        v["cpf_noiva"] = v.value("nu_cpf2");
        poePessoas(v);
        poeRespostas(v);
        for (const char *coluna : {"tipo", "quemoutorga"}) v[coluna] = comAcerto(v.value(coluna));
        v["outorga"] = noMeioDaFrase(v.value("quemoutorga"));
        static const QRegularExpression zeros(R"(^0+(?=\d))");
        v["numero"] = QString(v.value("termo") + v.value("nu_registro")).remove(zeros);
        v["observacoes"] = v.value("no_obs") + v.value("obs") + v.value("no_obs_ca"); // each kind has one of them
        poeComunicados(v);
        v["escritura"] = assento(v, {"no_cartorio_escritura", "cidade_cartorio_escritura", "uf_cartorio_escritura",
                                     "termo_comunica_escritura", "livro_comunica_escritura", "folha_comunica_escritura"});
        v["nascido"] = assento(v, {"no_cartorio_nasc", "cidade_cartorio_nasc", "uf_cartorio_nasc", "termo_comunica_nasc",
                                   "livro_comunica_nasc", "folha_comunica_nasc"});
        v["casado"] = assento(v, {"", "cidade_ca", "uf_ca", "nu_registro_ca", "nu_livro_ca", "nu_folha_ca"});
        return v;
    }
    return {};
}

static const QString juiz = "[ Juiz(a): {mand_nomejuiz}.][ Promotor(a): {mand_nomepromotor}.]";
static const QString mandado = "[Autos nº {nu_processo}.][ Mandado judicial de {mand_data}.]" + juiz +
                               "[ Vara: {mand_vara}.][ Comarca: {mand_comarca}[ - {mand_estado}].]";
static const QString registroComunicado = "[%.lugar?Registro de {%.qual} comunicado[, de {%.dia}] ({%.lugar}).]";

/// Of several kinds: the persons, the judge's order, the offices.
static QMap<QString, QString> frasesComuns()
{
    const QString genitor = "{no%}[, {nacionalidade_%}][, {profissao_%}][, natural de {natural_%}[ - {uf_nat_%}]]"
                            "[, CPF {cpf_%}]" +
                            domicilio("cidade_%", "uf_%", "endereco_%");
    return {
        {"termo", "{numero}"},
        {"observacoes", "[Observações: {observacoes}.]"},
        {"curador", "{nocurador}[nocurador qualificacurador?, ]{qualificacurador}"}, // some type her name into the long box
        {"pessoa", "[, do sexo {dosexo}][, {nacionalidade}][, {estadocivil}][, {profissao}][, nascid{o} em {datanascimento}]"
                   "[, natural de {naturalidade}[ - {estado}]][, CPF {nu_cpf}]" +
                       domicilio("cidade", "uf", "endereco") + "[, bairro {bairro}]"},
        {"naturalidade", "[{naturalidade}[ - {estado}]]"},
        {"cidade", "[{cidade}[ - {uf}]]"},
        {"filiacao", "[nomae?Mãe: " + de("mae", "a", genitor) + ".][nopai? Pai: " + de("pai", "o", genitor) + ".]"},
        {"mandado", mandado},
        {"sentenca", "[Autos nº {nu_processo}.][ Sentença de {mand_data}.]" + juiz},
        {"comunicado", de("comunicado", "", registroComunicado)},
    };
}

static QMap<QString, QString> frasesDaEmancipacao()
{
    return {
        {"outorga", "{quemoutorga}"},
        {"outorga_termo", "[Outorga {outorga}.]"},
        {"titulo", "[escritura?Escritura pública lavrada[ em {dataregistro_escritura}] ({escritura}). ]" + mandado},
        {"nascimento", "[nascido?Nascimento registrado[ em {dataregistro_nasc}] ({nascido}).]"},
        {"apresentante",
         "[nodeclarante?{nodeclarante}[, {estadocivildeclarante}][, {prosissaodeclarante}][, identidade {rgdeclarante}]"
         "[, CPF {cpfdeclarante}]" +
             domicilio("cidadedeclarante", "ufdeclarante", "enderecodeclarante") + "]"},
        {"notas", "[{no_obs}.][ {averbacao}.]"},
    };
}

static QMap<QString, QString> frasesDoNascimentoTranscrito()
{
    return {
        {"crianca", "[, do sexo {dosexo}][, {nacionalidade}][, CPF {nu_cpf}][, nascid{o} em {datanascimento}]"
                    "[, às {horanascimento}][, no local {hospital}][, no município de {endereco}[ - {estado}]]"
                    "[, distrito {bairro}][, com domicílio em {cidade}[ - {uf}]]"},
        {"municipio", "[{endereco}[ - {estado}]]"},
        {"avos", "[Avô materno: {paidamae}.][ Avó materna: {maedamae}.][ Avô paterno: {paidopai}.][ Avó paterna: {maedopai}.]"},
    };
}

static QMap<QString, QString> frasesDoCasamentoTranscrito()
{
    const QString nubente = "[, {pais_naturalidade_%}][, {profissao_%}][, CPF {cpf_%}]"
                            "[dt_nasc_%|no_local_nasc_%?, nascid{o_%}[ em {dt_nasc_%}][ ({no_local_nasc_%})]]"
                            "[, natural de {naturalidade_%}[ - {uf_natural_%}]]"
                            "[, com domicílio em {cidade_res_%}[ - {estado_res_%}][, {pais_res_%}]]"
                            "[, no endereço {endereco_%}].[ Mãe: {no_mae_%}.][ Pai: {no_pai_%}.]";
    return {
        {"noivo", de("noivo", "", nubente)},
        {"noiva", de("noiva", "", nubente)},
        {"comunicado_noivo", de("noivo", "", registroComunicado)},
        {"comunicado_noiva", de("noiva", "", registroComunicado)},
        {"consulado", "[Consulado Geral do Brasil em {local_ca_estrangeiro}.][ Certidão emitida em {dt_ca_estrangeiro}.]"
                      "[ Livro {nu_livro_estrangeiro}.][ Folha {nu_folha_estrangeiro}.][ Termo {nu_termo_estrangeiro}.]"
                      "[ Funcionário(a) do consulado: {no_func_consulado}.][ {no_obs_estrangeiro}.]"},
        {"celebracao", "[Juiz(a) de paz: {no_juiz_paz}.][ Sentença de {dt_sentenca}.][ Homologação em {dt_inscr_religioso}.]"},
    };
}

static QMap<QString, QString> frasesDoObitoTranscrito()
{
    return {
        {"falecido", "[, do sexo {dosexo}][, de cor {no_cor}][, {no_profissao}][, nascid{o} em {dt_nascimento}]"
                     "[, natural de {natural_pessoa}[ - {est_natural_pessoa}]]" +
                         domicilio("no_cidade_pessoa", "uf_cidade_pessoa", "ender_pessoa")},
        {"estado_civil", "{estadocivil}"},
        {"natural_falecido", "[{natural_pessoa}[ - {est_natural_pessoa}]]"},
        {"local_falecimento", "[{no_cidade_fale}[ - {uf_cidade_fale}]][no_cidade_fale no_pais_fale?, ][{no_pais_fale}]"
                              "[local_falecimento?[no_cidade_fale|no_pais_fale?, no local ]{local_falecimento}]"},
        {"causas", "{causas}"},
        {"atestado", "[Atestado firmado por {no_medico}[, CRM {nu_crm_medico}].]"},
        {"destino", "[[cd_cremado=sim?Cremação|Sepultamento]: {local_sepultamento}.]"},
        {"declaracoes", "{declaracoes}[no_conjuge? [cd_deixaviuva=sim?Deixou cônjuge|Cônjuge]: {no_conjuge}.]"
                        "[filhos? [deixou_filhos=sim?Deixou filhos|Filhos]: {filhos}.]"},
        {"sentenca_obito", "[Autos nº {num_atos}.][ Sentença de {dt_mandato}.][ Juiz(a): {nom_juiz}.]"
                           "[ Promotor(a): {nom_promotor}.]"},
    };
}

static QMap<QString, QString> frasesDoEstadoCivilEDaOpcao()
{
    return {
        {"tipo", "{tipo}"},
        {"juizo", "[Juízo: {no_juizo}.][ Local: {loc_juizo}.][ Vara: {vara_do_foro}.][ Juiz(a): {no_juiz}.]"
                  "[ Processo nº {num_processo}.][ Autos nº {nu_atos}.]"},
        {"declarante_estado_civil",
         "[no_declara?{no_declara}[, {nacional_declara}][, {est_civil_declara}][, {profis_declara}]"
         "[, nascid{o_declara} em {dt_nasc_declara}][, natural de {natural_declara}[ - {uf_nat_declara}]]"
         "[, identidade {iden_declara}][, CPF {cpf_declara}]" +
             domicilio("cidade_declara", "uf_end_declara", "ender_declara") + "[, bairro {bairro_declara}]]"},
        {"declarante_opcao",
         "[no_declarante?{no_declarante}[, {nacionalidade_dec}][, {est_civil_dec}][, {profissao_dec}]"
         "[, nascid{o_dec} em {dt_nasc_dec}][, natural de {naturalidade_dec}[ - {uf_nat_dec}]][, RG {rg_dec}][, CPF {cpf_dec}]" +
             domicilio("cidade_dec", "uf_dec", "endereco_dec") + "]"},
        {"filiacao_optante", "[Mãe: {no_mae_optante}.][ Pai: {no_pai_optante}.]"},
        {"casamento", "[Casamento em {dt_casamento}.][ Local: {local_ca}.][casado? Registro: {casado}.]"},
    };
}

FrasesModelo frasesLivroE()
{
    QMap<QString, QString> padroes;
    for (const auto &frases : {frasesComuns(), frasesDaEmancipacao(), frasesDoNascimentoTranscrito(),
                               frasesDoCasamentoTranscrito(), frasesDoObitoTranscrito(), frasesDoEstadoCivilEDaOpcao()})
        padroes.insert(frases);
    return {valoresDoLivroE, padroes};
}
