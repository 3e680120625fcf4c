#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "core/records/codigos.h"
#include "core/records/sinais.h"
#include "models/frases.h"
#include "models/funcoes.h"

/// A parent's document. Clerks often type its kind before the number, whatever the list beside it says.
static QString documento(const QString &numero, const QString &tipo)
{
    static const QMap<QString, QString> tipos{{"1", "CPF"},
                                              {"2", "título de eleitor"},
                                              {"3", "passaporte"},
                                              {"4", "CNH"},
                                              {"5", "CTPS"},
                                              {"6", "identidade"},
                                              {"7", "carteira de marítimo"},
                                              {"8", "documento estrangeiro"},
                                              {"9", "certidão de nascimento"},
                                              {"10", "carteira profissional"},
                                              {"11", "certificado de reservista"}};
    return numero.isEmpty() || numero.front().isLetter() ? numero : tipos.value(tipo, "documento") + ' ' + numero;
}

static void poePais(Valores &v)
{
    for (const auto &[quem, fim] : {std::pair<QString, QString>("pai", "o"), {"mae", "a"}}) {
        const QString nacional = "no_nac_" + quem, doc = "iden_" + quem;
        calaIgnorado(v, "no_" + quem, {nacional, "no_cidade_ender_" + quem, "no_uf_ender_" + quem});
        emMinusculas(v, {nacional, "no_profiss_" + quem});
        v[nacional] = concorda(v.value(nacional), fim);
        v[doc] = documento(v.value(doc), v.value("tipo_" + doc));
    }
    const int idadeDaMae = v.value("nu_idade_mae").toInt();
    v["idade_mae"] = idadeDaMae > 0 ? clsRotinas::Executa(idadeDaMae, "M") : QString();
    v["idade_pai"] = QString(); // a birth tells the mother's alone
    v["maternos"] =
        casal(v.value("no_pai_mae"), v.value("fa_pai_mae") == "S", v.value("no_mae_mae"), v.value("fa_mae_mae") == "S");
    v["paternos"] =
        casal(v.value("no_pai_pai"), v.value("fa_pai_pai") == "S", v.value("no_mae_pai"), v.value("fa_mae_pai") == "S");
}

static void poeDeclarante(Valores &v, const RegistroModelo &nascimento)
{
    emMinusculas(v, {"na_declarante.no_profissao", "na_declarante.no_nacionalidade", "profissao_1", "profissao_2"});
    const QStringList nomes = nomesDosDeclarantes(nascimento);
    if (v.value("na_declarante.no_nome").isEmpty()) // what the window proposes stays without one, also where both parents declare
        for (const char *proposta : {"na_declarante.no_nacionalidade", "na_declarante.no_cidade", "cd_uf", "no_endereco"})
            v[proposta].clear();
    v["na_declarante.no_nome"] = nomes.join(" e ");
    v["declarante1"] = nomes.value(0);
    v["declarante2"] = nomes.value(1);
    v["parentesco"] = TextoCodigoNA("na_declarante.cd_pessoa", nascimento).value_or("");
    if (vale("cd_pessoa=0", v))
        v["parentesco"] = redige("[o=o?o próprio registrando|[o=a?a própria registranda|a própria pessoa registrada]]", v);
    // The second person's page is open for some kinds of declaration only. What was typed there before stays stored.
    const QString papel = entradaDaLista({"", "Com a assistência de", "Com a assistência de", "Com a assistência de",
                                          "Com autorização do Juízo de Direito:", "Por procuração outorgada a", "", "", "", "",
                                          "Por mandado do Juízo de Direito:", "Assina a rogo"},
                                         v.value("cd_declaracao"), v.value("cd_declaracao").isEmpty() ? "Interveniente:" : "");
    v["papel"] = v.value("no_nome_2").isEmpty() ? QString() : papel;
}

static Valores valoresDoNascimento(const FontesModelo &f)
{
    if (!f.nascimento.aberto()) return {};
    Valores v = palavras(f.nascimento);
    v["o"] = entradaDaLista({"o", "a"}, v.value("nascimento.cd_sexo"), "o(a)");
    v["dia"] = diaEmAlgarismos(f.nascimento.texto("nascimento.dt_nascimento"));
    v["cpf"] = Functions::FormataCPF(mdFuncoes::SoNumeros(v.value("nu_cpf")));
    const QStringList tipos{"", "hospital", "estabelecimento de saúde", "domicílio", "via pública", "local ignorado"};
    v["lugar"] = lugarComTipo(v.value("no_local"), entradaDaLista(tipos, v.value("cd_tipo_local")));
    v["notas"] = emenda(f.nascimento.texto("na_anoave.texto"), f.averbacoes);
    v["semDeclaracao"] = motivoSemDeclaracao(v.value("nu_dn"));
    v["semDeclaracaoNaCertidao"] = semDeclaracaoNaCertidao(v.value("nu_dn"));
    v["gemeo"] = marcaSe(v.value("cd_gemeo").toInt() > 0);
    v["irmaos"] = nomesDosGemeos(f.nascimento);
    poePais(v);
    poeDeclarante(v, f.nascimento);
    return v;
}

FrasesModelo frasesNascimento()
{
    const QString nome = "{no_%}[fa_%=1? (falecid@)]", berco = "[, natural de {no_natural_%}[ - {no_estado_%}]]",
                  lar = "[!fa_%=1?" + domicilio("no_cidade_ender_%", "no_uf_ender_%", "no_ender_%") + "]";
    const QString qualificado =
        nome + "[, {no_nac_%}][, {no_profiss_%}][, com {idade_%} anos de idade]" + berco + "[, {iden_%}]" + lar;
    const QString testemunha = "{nome_%}[, {profissao_%}][, documento {documento_%}][, com residência no endereço {ender_%}]";
    const auto filiacao = [](const QString &genitor) {
        return "[no_mae?Mãe: " + de("mae", "a", genitor) + ".][no_pai? Pai: " + de("pai", "o", genitor) + ".]";
    };
    return {valoresDoNascimento,
            {
                {"dia", "{dia}"},
                {"notas", "[{notas}.]"},
                {"cpf", "{cpf}"},
                {"lugar", "{lugar}"},
                {"municipio", "[{no_cidade}[ - {no_estado}]]"},
                {"no_municipio", "[, no município de {no_cidade}[ - {no_estado}]]"},
                {"filiacao", filiacao(qualificado)},
                {"filiacao_certidao", filiacao(nome + berco + lar)},
                {"avos", "[Maternos: {maternos}.][ Paternos: {paternos}.]"},
                {"avos_termo", "[Avós maternos: {maternos}.][ Avós paternos: {paternos}.]"},
                {"declaracao", "[semDeclaracaoNaCertidao?{semDeclaracaoNaCertidao}|{nu_dn}]"},
                {"declaracao_termo", "[semDeclaracao?Registro sem Declaração de Nascido Vivo: {semDeclaracao}|"
                                     "[Declaração de Nascido Vivo número {nu_dn}]]"},
                {"gemeo", "[gemeo?SIM|NÃO]"},
                {"irmaos", "[gemeo?[irmaos?{irmaos}|sem informação]|não se aplica]"},
                {"parto", "[gemeo?Parto gemelar[, com {irmaos}].]"},
                {"declarante", "[na_declarante.no_nome?{na_declarante.no_nome}[ ({parentesco})]"
                               "[, {na_declarante.no_nacionalidade}][, {na_declarante.no_profissao}][, documento {nu_docto}]" +
                                   domicilio("na_declarante.no_cidade", "cd_uf", "no_endereco") + "|{parentesco}]"},
                {"assina_declarante", "{declarante1}"},
                {"assina_outro_declarante", "{declarante2}"},
                {"segunda_pessoa", "[{papel} {no_nome_2}[, documento {nu_docto_2}].]"},
                {"assina_segunda_pessoa", "[papel?{no_nome_2}]"},
                {"testemunhas", "[nome_1?Primeira testemunha: " + de("1", "", testemunha) +
                                    ".][nome_2? Segunda testemunha: " + de("2", "", testemunha) + ".]"},
            }};
}
