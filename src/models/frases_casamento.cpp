#include "core/extenso.h"
#include "core/records/codigos.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/sinais.h"
#include "models/frases.h"
#include "models/funcoes.h"
#include "platform/ctlData.h"
#include <QRegularExpression>

bool regimeEscolhido(const QString &regime)
{
    const auto diz = [&](const char *palavra) { return regime.contains(QLatin1String(palavra), Qt::CaseInsensitive); };
    return (diz("comunh") || diz("participa")) && !diz("separa");
}

static QRegularExpression semCaixa(const char *padrao)
{
    return QRegularExpression(padrao, QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption);
}

static QString quando(const QString &digitado)
{
    const QString dia = DataHoraPorExtenso(digitado, "!2!");
    return dia.isEmpty() ? quandoFoi(digitado) : "em " + dia;
}

/// `quem`: "pai_noivo", "mae_noiva" ...
static void poeGenitor(Valores &v, const QString &quem, const QString &fim)
{
    const QString nacional = "nacional_" + quem, situacao = quem + (fim == u"o" ? "_falecido" : "_falecida");
    calaIgnorado(v, "no_" + quem, {nacional, "no_cidade_res_" + quem, "uf_cidade_res_" + quem});
    emMinusculas(v, {nacional});
    v[nacional] = concorda(v.value(nacional), fim);
    v["falecido_" + quem] = marcaSe(v.value(situacao).toInt() == int(SituacaoGenitor::Falecido));
    v["desaparecido_" + quem] = marcaSe(v.value(situacao).toInt() == int(SituacaoGenitor::Desaparecido));
    v["quando_" + quem] = quando(v.value("no_quanto_" + quem));
}

/// Who allowed a minor to marry. Boxes that another answer has closed keep what was typed there before.
static void poeCapacidade(Valores &v, const QString &quem)
{
    enum Consentimento { Nenhum, DosPais, DoTutor, DoPai, DaMae };
    constexpr int idadeNubil = 16, maioridadeAntiga = 21; // today 18; old processes asked for consent up to 21
    const int anos = v.value("idade_" + quem).toInt();
    const auto sim = [&](const QString &coluna) { return v.value(coluna) == u"1"; };
    const bool menor = anos < maioridadeAntiga && v.value("casado_antes_" + quem).isEmpty(); // a marriage emancipates
    const bool emancipado = menor && sim(quem == u"noivo" ? "cd_emancipado" : "cd_emancipada");
    const bool precisa = menor && !emancipado;
    const int resposta = v.value("consenti_" + quem).toInt(); // below 0: nobody was asked
    const Consentimento consentimento = precisa && resposta > 0 ? Consentimento(resposta) : Nenhum;
    const auto assina = [&](const QString &genitor, Consentimento sozinho) {
        const QString nome = v.value("no_" + genitor);
        const bool pode = (v.value("falecido_" + genitor) + v.value("desaparecido_" + genitor)).isEmpty() && !desconhecido(nome);
        return pode && (consentimento == DosPais || consentimento == sozinho) ? nome : QString();
    };
    const QString pai = assina("pai_" + quem, DoPai), mae = assina("mae_" + quem, DaMae);
    const bool soUm = consentimento == DosPais && pai.isEmpty() != mae.isEmpty();
    const Consentimento deQuem = !soUm ? consentimento : mae.isEmpty() ? DoPai : DaMae;
    QStringList responsaveis{pai, mae, consentimento == DoTutor ? v.value("no_tutor_" + quem) : QString()};
    responsaveis.removeAll(QString());

    v["emancipado_" + quem] = marcaSe(emancipado);
    v["supre_idade_" + quem] = marcaSe(menor && anos < idadeNubil && sim("supri_idade_" + quem));
    v["supre_consentimento_" + quem] = marcaSe(precisa && consentimento == Nenhum && sim("supri_con_" + quem));
    v["tutelado_" + quem] = marcaSe(consentimento == DoTutor);
    v["consentido_" + quem] = marcaSe(consentimento != Nenhum);
    v["de_quem_" + quem] = QStringList{"", "dos pais", "", "do pai", "da mãe"}.value(deQuem);
    v["responsaveis_" + quem] = responsaveis.join(" e ");
    v["responsavel1_" + quem] = responsaveis.value(0);
    v["responsavel2_" + quem] = responsaveis.value(1);
}

/// `quem` is "noivo" or "noiva". Both may be men or women; older records do not say.
static void poeContraente(Valores &v, const QString &quem)
{
    const bool primeiro = quem == "noivo";
    const QString sexo = v.value(primeiro ? "sexo1" : "sexo2"), semSexo = primeiro ? "o" : "a";
    const QString fim = entradaDaLista({"o", "a", "o(a)"}, sexo, semSexo);
    const QString nacional = "nacionalidade_" + quem, estado = "estcivil_" + quem, pais = "pais_naturalidade_" + quem;
    emMinusculas(v, {nacional, estado, "profissao_" + quem});
    for (const QString &palavra : {nacional, estado}) v[palavra] = concorda(v.value(palavra), fim);
    v["o_" + quem] = fim;
    const QString exterior = v.value(pais).toUpper() == u"BRASIL" ? QString() : v.value(pais);
    v["berco_" + quem] = juntaPreenchidas({v.value("naturalidade_" + quem), v.value("uf_natural_" + quem), exterior}, " - ");
    v["viuvo_" + quem] = marcaSe(v.value(estado).startsWith("viúv"));
    v["casado_antes_" + quem] = marcaSe(v.value(estado).startsWith("viúv") || v.value(estado).startsWith("divorciad"));
    v["ex_" + quem] = v.value(primeiro ? "no_ex_noiva" : "no_ex_noivo");
    v["filhos_" + quem] = emUmaLinha(v.value("no_filhos_" + quem));
    poeGenitor(v, "pai_" + quem, "o");
    poeGenitor(v, "mae_" + quem, "a");
    poeCapacidade(v, quem);
}

static void poeBens(Valores &v)
{
    static const QRegularExpression abertura = semCaixa(R"(^(do +)?(regime +d[aeo] +)?)"),
                                    obrigatoria = semCaixa(R"(^obrigatóri[ao][ ,]*)");
    v["regime"] = v.value("regime_casamento").remove(abertura).replace("Aqüestos", "Aquestos"); // the list has the old spelling
    const QString resposta = v.value("cd_sep_bens_obri");
    const bool respondida = resposta == "1" || (resposta.isEmpty() && !v.value("obs_sep_bens_obri").isEmpty());
    const bool imposta = respondida && !regimeEscolhido(v.value("regime"));
    const QString motivo = noMeioDaFrase(QString(v.value("obs_sep_bens_obri")).remove(obrigatoria));
    const QString dita = v.value("regime").contains("obrigat", Qt::CaseInsensitive) ? "" : "obrigatória";
    v["pacto"] = assento(v, {"no_cart_bens", "cidade_cart_bens", "uf_cart_bens", "", "livro_cart_bens", "folha_cart_bens"});
    v["imposta"] = imposta ? juntaPreenchidas({dita, motivo}, ", ") : QString();
}

/// The box for the documents holds an article of the Civil Code, or names them.
static QString documentos(const QString &digitado)
{
    static const QRegularExpression artigo = semCaixa(R"(^art(?:igo|\.)?\s*(?=\d))");
    if (!digitado.contains(artigo)) return seHa("Documentos apresentados: ", digitado, ".");
    return "Foram apresentados os documentos exigidos pelo artigo " + QString(digitado).remove(artigo) + '.';
}

static void poeDatas(Valores &v, const RegistroModelo &casamento)
{
    const DiasDoCasamento dias = diasDoCasamento(casamento);
    v["registro"] = textoData(dias.registro);
    v["registroPorExtenso"] = dias.registro.isValid() ? dataPorExtenso(dias.registro) : QString();
    v["celebracaoPorExtenso"] = dias.celebracao.isValid() ? dataPorExtenso(dias.celebracao) : QString();
    v["marcado"] = v.value(colunaDoDia(DiaDoCasamento::Celebracao, casamento, "dt_casamento"));
}

static Valores valoresDoCasamento(const FontesModelo &f)
{
    if (!f.casamento.aberto()) return {};
    Valores v = palavras(f.casamento);
    for (const QString quem : {"noivo", "noiva"}) poeContraente(v, quem);
    poeBens(v);
    poeDatas(v, f.casamento);
    v["temTermo"] = marcaSe(v.value("nu_registro").toLongLong() > 0);
    v["documentos"] = documentos(v.value("codigo_civil"));
    const Valores processo = palavras(f.testemunhasProcesso);
    for (const QString coluna : {"no_testemunha", "profissao", "nu_documento", "cidade", "estado", "endereco"})
        for (const QString n : {"1", "2"}) v["processo." + coluna + n] = processo.value(coluna + n);
    v["notas"] = emenda(f.casamento.texto("casamento.no_obs"), f.averbacoes);
    v["testemunhas"] = emUmaLinha(f.testemunhas.texto("qualif_testemunhas"));
    return v;
}

FrasesModelo frasesCasamento()
{
    const QString qualificacao = "[, {nacionalidade_%}][, {estcivil_%}][, {profissao_%}][, nascid{o_%} em {dt_nasc_%}]"
                                 "[, natural de {berco_%}][, documento {nu_docto_%}[ e {nu_docto_%2}]]" +
                                 domicilio("cidade_res_%", "estado_res_%", "endereco_%") + "[, bairro {bairro_%}]";
    const QString representacao = "[%_analfa=1?, que declarou não saber assinar[, assinando a seu rogo {no_procurador_%}]"
                                  "|[, que se casa por procuração outorgada a {no_procurador_%}]]";
    const QString assinatura = "[no_procurador_%?{no_procurador_%}, [%_analfa=1?a rogo|por procuração] de ]{no_%}";
    const QString capacidade = "[supre_idade_%?Apresentou alvará de suprimento de idade"
                               "[dt_neutra_%|no_juiz_%?, dado[ em {dt_neutra_%}][ por {no_juiz_%}]]. ]"
                               "[emancipado_%?Emancipad{o_%} legalmente, conforme documento nos autos. ]"
                               "[tutelado_% no_tutor_%?Tutelad{o_%} de {no_tutor_%}[, documento {doc_tutor_%}]. ]";
    const QString suprimento = "[supre_consentimento_%?Apresentou alvará de suprimento de consentimento.]";
    const QString consente =
        "[responsaveis_%?{responsaveis_%}, [responsavel2_%?responsáveis legais|responsável legal] por {no_%}, "
        "[responsavel2_%?dão-lhe|dá-lhe] pleno consentimento para o casamento.]";
    const QString anterior = "[casado_antes_% ex_%?Casamento anterior com {ex_%}, dissolvido por [viuvo_%?óbito|divórcio]"
                             "[ em {dt_neutra_%}].]";
    const QString genitor = "{no_%}[, {nacional_%}]"
                            "[falecido_%?, falecid@[ {quando_%}][, em {no_onde_%}[ - {no_onde_uf_%}]]"
                            "|[, nascid@ em {dt_nasci_%}][desaparecido_%?, de paradeiro ignorado[ {quando_%}]|" +
                            domicilio("no_cidade_res_%", "uf_cidade_res_%", "ender_%") + "]]";
    QMap<QString, QString> padroes{
        {"regime", "{regime}[, {imposta}][no_cart_bens|data_cart_bens|livro_cart_bens?, com pacto antenupcial lavrado"
                   "[ em {data_cart_bens}][ ({pacto})]]"},
        {"proclamas", "[cd_disp_edital=S?Publicação dos proclamas dispensada.|[Edital de proclamas de {dt_edital}.]]"},
        {"faz_saber", QString("Faço saber que pretendem casar-se[cd_tipo_cas=%1?"
                              ", conforme edital recebido de [no_cartorio_fora?{no_cartorio_fora}|outro ofício]"
                              "| e apresentaram os documentos exigidos pelo artigo 1.525 do Código Civil, no processo de "
                              "habilitação[ nº {nu_processo}]]")
                          .arg(int(TipoCasamento::EditalDeFora))},
        {"documentos", "{documentos}"},
        {"cidade_igreja", "[, em {no_cidade_igreja}[ - {uf_cidade_igreja}]]"},
        {"notas", "[{notas}.]"},
        {"dia_do_registro", "{registro}"},
        {"registrado_em", "{registroPorExtenso}"},
        {"celebrado_em", "{celebracaoPorExtenso}"},
        {"marcado_para", "{marcado}"},
        {"testemunhas", "[Testemunhas: {testemunhas}.]"}};
    for (const auto &[quem, fim] : {std::pair("noivo", "o"), {"noiva", "a"}}) {
        const QString pai = QString("pai_") + quem, mae = QString("mae_") + quem;
        const auto poe = [&](const char *frase, const QString &padrao) {
            padroes[QString(frase) + quem] = de(quem, fim, padrao);
        };
        poe("", qualificacao);
        poe("certidao_", "[, {nacionalidade_%}][, nascid{o_%} em {dt_nasc_%}][, natural de {berco_%}]");
        poe("representa_", representacao);
        poe("assina_", assinatura);
        poe("anterior_", anterior);
        poe("filhos_", "[Filhos: {filhos_%}.]");
        poe("capacidade_", capacidade + "[consentido_%?Apresentou consentimento[ {de_quem_%}]. ]" + suprimento);
        poe("capacidade_no_pedido_", capacidade + suprimento); // whoever consents signs there
        poe("consente_", consente);
        poe("assina_consente1_", "{responsavel1_%}");
        poe("assina_consente2_", "{responsavel2_%}");
        padroes["pais_" + QString(quem)] =
            "[no_" + pai + "?Pai: " + de(pai, "o", genitor) + ".][no_" + mae + "? Mãe: " + de(mae, "a", genitor) + ".]";
    }
    for (const QString n : {"1", "2"})
        padroes["testemunha_processo" + n] =
            de(n, "",
               "[processo.no_testemunha%?[, {processo.profissao%}][, documento {processo.nu_documento%}]" +
                   domicilio("processo.cidade%", "processo.estado%", "processo.endereco%") + "]");
    return {valoresDoCasamento,
            padroes,
            {{"so_habilitados", "[!dt_habilitacao?O processo ainda não foi habilitado.]"},
             {"so_realizados", "[!temTermo?O casamento ainda não foi realizado.]"}}};
}
