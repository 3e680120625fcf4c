#include "marriage/papers/valoresCasamento.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/printing/TextoImpresso.h"
#include "core/printing/timbres.h"
#include "core/records/codigos.h"
#include "core/records/diasDoCasamento.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "marriage/papers/leiautes.h"
#include "models/frases.h"
#include "platform/Estacao.h"
#include "platform/ctlData.h"
#include "reference/cartorios.h"
#include <QRegularExpression>

namespace {
using Nomes = std::initializer_list<std::pair<const char *, const char *>>; // pairs of a value's name and its column

/// The columns of all tables; no name stands in two of them, but for the key.
class Colunas {
public:
    explicit Colunas(const TabelasRegistro &tabelas)
    {
        for (const QVariantMap &linha : tabelas)
            for (auto coluna = linha.begin(); coluna != linha.end(); ++coluna) m_todas[coluna.key().toLower()] = *coluna;
    }
    QString bruto(const QString &coluna) const { return m_todas.value(coluna).toString(); }
    QString texto(const QString &coluna) const { return semRisco(semQuebras(bruto(coluna))); }
    QDate data(const QString &coluna) const { return m_todas.value(coluna).toDate(); }
    /// Numbers are stored as 0 when their box is empty.
    QString numero(const QString &coluna) const { return Functions::Valor(texto(coluna)) > 0 ? texto(coluna) : QString(); }
    QString sim(const QString &coluna) const { return marcaSe(texto(coluna) == "1"); }

private:
    QHash<QString, QVariant> m_todas;
};

bool iguais(const QString &a, const QString &b) { return a.compare(b, Qt::CaseInsensitive) == 0; }
QString naturalizado(const QString &berco) { return marcaSe(berco.contains("naturalizad", Qt::CaseInsensitive)); }

void poeDataImpressa(Valores &v, const QString &nome, const QDate &data)
{
    poeData(v, nome, data);
    v[nome + ".longa"] =
        data.isValid() ? v[nome + ".dd"] + " de " + v[nome + ".mes"] + " de " + v[nome + ".ano"] : "__ de ___________ de _____";
    v[nome + ".mascara"] = data.isValid() ? v[nome] : "__/__/____";
}

void poeCartorio(Valores &v)
{
    const std::pair<const char *, QString> ajustes[] = {
        {"Cartorio", Config.NoCartorio},      {"Cidade", Config.NoCidade}, {"Comarca", Config.noComarca},
        {"Distrito", Config.noDistrito},      {"UF", Config.NoEstado},     {"Estado", Edicao::estado},
        {"EnderecoCartorio", Config.NoEnder}, {"CEP", Config.NoCep},       {"TelefoneCartorio", Config.NuTelefone}};
    poeQuemAssina(v);
    for (const auto &[nome, valor] : ajustes) v[nome] = valor.trimmed();
    for (const char *nome : {"Comarca", "Distrito"})
        if (v[nome].isEmpty()) v[nome] = v.value("Cidade");
    for (const QString nome : {"Titular", "Substituto", "Cidade", "Comarca", "Distrito", "Estado"})
        v[nome.toUpper()] = v.value(nome).toUpper();
    v["NomeEstado"] = Functions::NomeEstado(v["UF"]);
    poeDataImpressa(v, "hoje", Estacao::hoje());
    poeHora(v, "agora", Estacao::agora().toString("HH:mm"));
    poeMarcasDoLeiaute(v);
}

void poeProcesso(Valores &v, const Colunas &c)
{
    for (const auto &[nome, coluna] : Nomes{{"Tipo", "cd_tipo_cas"},
                                            {"Livro", "nu_livro"},
                                            {"Folha", "nu_folha"},
                                            {"Artigo", "codigo_civil"},
                                            {"CartorioFora", "no_cartorio_fora"},
                                            {"Notas", "no_obs"}})
        v[nome] = c.texto(coluna);
    for (const auto &[nome, coluna] : Nomes{{"Termo", "nu_registro"},
                                            {"Processo", "nu_processo"},
                                            {"Controle", "nu_controle"},
                                            {"Edital", "nu_edital"},
                                            {"LivroEdital", "nu_livro_edital"},
                                            {"FolhaEdital", "nu_folha_edital"}})
        v[nome] = c.numero(coluna);
    for (const auto &[nome, coluna] :
         Nomes{{"processo", "dt_processo"}, {"edital", "dt_edital"}, {"habilitacao", "dt_habilitacao"}})
        poeDataImpressa(v, nome, c.data(coluna));
    for (const QString nome : {"Termo", "Processo", "Edital"}) v[nome + "6"] = numeroComZeros(v.value(nome), 6);
    v["NomeDoTipo"] = entradaDaLista(tiposDeCasamento(), v["Tipo"]);
    nomeiaLugar(v, "Tipo", {"civil", "religioso", "conversao", "editalDeFora", "habilitacaoDeFora"});
    v["Folha3"] = numeroComZeros(v["Folha"], 3);
    v["dispensado"] = marcaSe(c.texto("cd_disp_edital") == "S");
    v["habilitadoFora"] = c.sim("cd_habilit_fora");
    v["vivemJuntos"] = c.sim("cd_vivem_juntos");

    const DiasDoCasamento dias =
        diasDoCasamento(c.data("dt_casamento"), c.data("dt_inscr_religioso"), TipoCasamento(c.texto("cd_tipo_cas").toInt()));
    v["inscrito"] = marcaSe(vale("Tipo=religioso,editalDeFora,habilitacaoDeFora", v));
    poeDataImpressa(v, "abertura", dias.registro); // of the term
    poeDataImpressa(v, "celebracao", dias.celebracao);
    poeDataImpressa(v, "casamento", dias.dia());
    const bool aosQuinzeDias = vale("habilitaEm15Dias processo", v);
    poeDataImpressa(v, "habilitados", aosQuinzeDias ? c.data("dt_processo").addDays(15) : Estacao::hoje());
}

void poeCerimonia(Valores &v, const Colunas &c)
{
    for (const auto &[nome, coluna] : Nomes{{"TipoLocal", "cd_local_casamento"},
                                            {"Local", "local_casamento"},
                                            {"Juiz", "no_juiz_paz"},
                                            {"Escrivao", "no_escrivao"},
                                            {"Igreja", "no_igreja"},
                                            {"CidadeIgreja", "no_cidade_igreja"},
                                            {"UFIgreja", "uf_cidade_igreja"},
                                            {"Celebrante", "no_celebrante"},
                                            {"Requerente", "no_requerente"}})
        v[nome] = c.texto(coluna);
    nomeiaLugar(v, "TipoLocal", {"outro", "igreja", "cartorio", "residencia"});
    v["ESCRIVAO"] = v.value("Escrivao").toUpper();
    poeHora(v, "hora", c.texto("ho_casamento"));
    v["juizEmExercicio"] = marcaSe(v["Juiz"] == Config.Juiz.trimmed());
    v["juizSuplente"] = marcaSe(v["Juiz"] == Config.JuizSub.trimmed());
    v["Testemunhas"] = semRisco(semQuebras(c.bruto("qualif_testemunhas") + c.bruto("compl_qualif_testemunhas")));
}

void poeBens(Valores &v, const Colunas &c)
{
    for (const auto &[nome, coluna] : Nomes{{"RegimeEscrito", "regime_casamento"},
                                            {"NotaRegime", "obs_sep_bens_obri"},
                                            {"pacto.cartorio", "no_cart_bens"},
                                            {"pacto.cidade", "cidade_cart_bens"},
                                            {"pacto.uf", "uf_cart_bens"},
                                            {"pacto.livro", "livro_cart_bens"},
                                            {"pacto.folha", "folha_cart_bens"}})
        v[nome] = c.texto(coluna);
    v["Regime"] = nomeDoRegime(v["RegimeEscrito"]);
    v["separacaoObrigatoria"] = c.sim("cd_sep_bens_obri");
    if (regimeEscolhido(v["Regime"]) && !v["separacaoObrigatoria"].isEmpty())
        for (const char *antes : {"separacaoObrigatoria", "NotaRegime"}) v[antes].clear(); // answered for another regime
    poeDataImpressa(v, "pacto.data", c.data("data_cart_bens"));
}

void poeTestemunha(Valores &v, const Colunas &c, const QString &n)
{
    const QString t = "testemunha" + n + '.';
    for (const auto &[nome, coluna] : Nomes{{"nome", "no_testemunha"},
                                            {"documento", "nu_documento"},
                                            {"profissao", "profissao"},
                                            {"endereco", "endereco"},
                                            {"cidade", "cidade"},
                                            {"uf", "estado"}})
        v[t + nome] = c.texto(coluna + n);
    v[t + "idade"] = c.numero("idade" + n);
    const QString fim = entradaDaLista({"o", "a"}, c.texto("cd_sexo" + n));
    const QStringList estados = {"casad@", "solteir@", "desquitad@", "divorciad@", "viúv@", "separad@ judicialmente"};
    v[t + "estadoCivil"] = entradaDaLista(estados, c.texto("estcivil" + n)).replace('@', fim.isEmpty() ? "a" : fim);
    v[t + "nacionalidade"] = seHa("brasileir", fim);
}

/// `quem` is "pai" or "mae", `de` is "noivo" or "noiva".
void poeGenitor(Valores &n, const Colunas &c, const QString &quem, const QString &de)
{
    const QString g = quem + '.', sufixo = quem + '_' + de;
    for (const auto &[nome, coluna] : Nomes{{"nome", "no_"},
                                            {"berco", "no_natural_"},
                                            {"ufBerco", "no_est_"},
                                            {"profissao", "profiss_"},
                                            {"estadoCivil", "estcivil_"},
                                            {"endereco", "ender_"},
                                            {"cidade", "no_cidade_res_"},
                                            {"uf", "uf_cidade_res_"},
                                            {"onde", "no_onde_"},
                                            {"ufOnde", "no_onde_uf_"},
                                            {"tempo", "no_quanto_"}})
        n[g + nome] = c.texto(coluna + sufixo);
    n[g + "situacao"] = c.texto(sufixo + (quem == "pai" ? "_falecido" : "_falecida"));
    nomeiaLugar(n, g + "situacao", {"naoInformada", "vivo", "falecido", "desaparecido"});
    n[g + "idade"] = c.numero("idade_" + sufixo);
    n[g + "nascimento"] = textoData(c.data("dt_nasci_" + sufixo));
    n[g + "naturalizado"] = naturalizado(n[g + "berco"]);
    const QString tempo = n[g + "tempo"], passado = quandoFoi(tempo);
    const bool datada = tempo.contains('/');
    n[g + "morteDatada"] = marcaSe(datada);
    n[g + "quando"] = datada ? "no dia " + tempo : passado;
    if (!datada) n[g + "tempo"] = passado.startsWith("há ") ? passado.mid(3) : passado; // the forms have the "há"
}

void poePais(Valores &n, const Colunas &c, const QString &de)
{
    poeGenitor(n, c, "pai", de);
    poeGenitor(n, c, "mae", de);
    const auto mesmo = [&](const QString &nome) { return iguais(n.value("pai." + nome), n.value("mae." + nome)); };
    const auto morreuOndeMora = [&](const QString &morto, const QString &vivo) {
        const QString onde = n.value(morto + ".onde");
        return marcaSe(!onde.isEmpty() && iguais(onde, n.value(vivo + ".cidade")));
    };
    n["paisIgnorados"] = marcaSe(iguais(n["pai.nome"], "PAIS IGNORADOS"));
    n["mesmoBerco"] = marcaSe(mesmo("berco"));
    n["mesmaCasa"] = marcaSe(mesmo("endereco") && mesmo("cidade"));
    n["mesmoEndereco"] = marcaSe(mesmo("endereco"));
    n["mesmaIdade"] = marcaSe(mesmo("idade"));
    n["mesmoOnde"] = marcaSe(mesmo("onde"));
    n["mesmoTempo"] = marcaSe(mesmo("tempo"));
    n["elaMorreuOndeEleMora"] = morreuOndeMora("mae", "pai");
    n["eleMorreuOndeElaMora"] = morreuOndeMora("pai", "mae");
}

/// The earlier records of a spouse: of the birth, and of a marriage.
void poeAssentos(Valores &n, const Colunas &c, const QString &de)
{
    for (const auto &[nome, coluna] : Nomes{{"assento.livro", "nu_livronasci_%1"},
                                            {"assento.folha", "nu_folhanasci_%1"},
                                            {"anterior.termo", "nu_termo_%12"},
                                            {"anterior.livro", "nu_livro_%12"},
                                            {"anterior.folha", "nu_folha_%12"}})
        n[nome] = c.texto(QString(coluna).replace("%1", de));
    n["assento.termo"] = c.numero("nu_regnasci_" + de);
    for (const auto &[nome, sufixo] : Nomes{{"assento.", ""}, {"anterior.", "2"}}) {
        const qint64 codigo = c.texto("cd_cart_" + de + sufixo).toLongLong();
        const clsRegistros onde = codigo > 0 ? cartorio(codigo) : clsRegistros();
        n[nome + QString("cidade")] = onde.fim() ? QString() : onde["cidade_cartorio"];
        n[nome + QString("uf")] = onde.fim() ? QString() : onde["estado_cartorio"];
    }
}

void poeCapacidade(Valores &n, const Colunas &c, const QString &de)
{
    const bool ele = de == "noivo";
    for (const auto &[nome, coluna] : Nomes{{"estadoCivil", "estcivil_"},
                                            {"ex.local", "local_enlace_"},
                                            {"ex.juiz", "no_juiz_"},
                                            {"filhos", "no_filhos_"},
                                            {"bens", "bens_"},
                                            {"inventario", "inventario_"},
                                            {"tutor", "no_tutor_"},
                                            {"procurador", "no_procurador_"}})
        n[nome] = c.texto(coluna + de);
    n["ex.nome"] = c.texto(ele ? "no_ex_noiva" : "no_ex_noivo");
    poeDataImpressa(n, "ex.data", c.data("dt_neutra_" + de));
    n["ESTADOCIVIL"] = n.value("estadoCivil").toUpper();
    for (const auto &[nome, estado] : Nomes{{"divorciado", "divorciad{o}"},
                                            {"viuvo", "viúv{o}"},
                                            {"solteiro", "solteir{o}"},
                                            {"porEscritura", "divorciad{o} por escritura"}})
        n[nome] = marcaSe(iguais(n["estadoCivil"], redige(estado, n)));
    n["consente"] = c.numero("consenti_" + de);
    nomeiaLugar(n, "consente", {"", "pais", "tutor", "pai", "mae"});
    for (const char *resposta : {"bens", "inventario"}) nomeiaLugar(n, resposta, {"nao", "sim"});
    n["supreIdade"] = c.sim("supri_idade_" + de);
    n["supreConsentimento"] = c.sim("supri_con_" + de);
    n["emancipado"] = c.sim(ele ? "cd_emancipado" : "cd_emancipada");
    n["analfabeto"] = c.sim(de + "_analfa");
}

Valores nubente(const Colunas &c, const QString &de)
{
    const bool ele = de == "noivo";
    Valores n = {{"ele", marcaSe(ele)}, {"o", ele ? "o" : "a"}, {"O", ele ? "O" : "A"}};
    for (const auto &[nome, coluna] : Nomes{{"nome", "no_"},
                                            {"nacionalidade", "nacionalidade_"},
                                            {"profissao", "profissao_"},
                                            {"documento", "nu_docto_"},
                                            {"berco", "naturalidade_"},
                                            {"distritoBerco", "no_distrito_natural_"},
                                            {"siglaBerco", "uf_natural_"},
                                            {"endereco", "endereco_"},
                                            {"bairro", "bairro_"},
                                            {"distrito", "no_distrito_ender_"},
                                            {"cidade", "cidade_res_"},
                                            {"sigla", "estado_res_"},
                                            {"telefone", "nu_tel_"}})
        n[nome] = c.texto(coluna + de);
    n["adotado"] = nomeDeCasado(c.texto(ele ? "no_noivo_casado" : "no_noiva_casada"), n["nome"]);
    n["mudaDeNome"] = marcaSe(n.value("adotado") != n.value("nome"));
    n["NOME"] = n.value("nome").toUpper();
    n["ADOTADO"] = n.value("adotado").toUpper();
    n["ufBerco"] = semExterior(n["siglaBerco"]);
    n["uf"] = semExterior(n["sigla"]);
    n["naturalizado"] = naturalizado(n["berco"]);
    n["idade"] = c.numero("idade_" + de);
    n["maior"] = marcaSe(n["idade"].toInt() >= Config.MenorDeIdade);
    n["nestaCidade"] = marcaSe(iguais(n["cidade"], Config.NoCidade.trimmed()));
    n["habilitaFora"] = c.numero("cd_cart_hab_" + de);
    poeDataImpressa(n, "nascimento", c.data("dt_nasc_" + de));
    poeCapacidade(n, c, de);
    poePais(n, c, de);
    poeAssentos(n, c, de);
    return n;
}
} // namespace

Valores valoresCasamento(const TabelasRegistro &tabelas, const QString &selos, const QStringList &averbacoes)
{
    const Colunas c(tabelas);
    Valores v;
    poeCartorio(v);
    poeProcesso(v, c);
    poeCerimonia(v, c);
    poeBens(v, c);
    poeTestemunha(v, c, "1");
    poeTestemunha(v, c, "2");
    for (const QString de : {"noivo", "noiva"}) {
        const Valores n = nubente(c, de);
        for (auto valor = n.begin(); valor != n.end(); ++valor) v[de + '.' + valor.key()] = *valor;
    }
    const auto mesmo = [&](const char *a, const char *b) { return iguais(v.value(a), v.value(b)); };
    v["moramJuntos"] = marcaSe(mesmo("noivo.endereco", "noiva.endereco") && mesmo("noivo.cidade", "noiva.cidade"));
    v["testemunhas.mesmaCidade"] = marcaSe(mesmo("testemunha1.cidade", "testemunha2.cidade"));
    v["testemunhas.mesmoEndereco"] = marcaSe(mesmo("testemunha1.endereco", "testemunha2.endereco"));
    v["testemunhas.nestaCidade"] = marcaSe(mesmo("testemunha1.cidade", "Cidade"));
    v["Selos"] = selos.trimmed();
    v["Observacoes"] = semRisco(semQuebras(emenda(v["Notas"], averbacoes)));
    return v;
}

Valores doNubente(const Valores &valores, Nubente quem)
{
    const QString prefixo = quem == Nubente::Noivo ? "noivo." : "noiva.";
    Valores v = valores;
    for (auto valor = valores.begin(); valor != valores.end(); ++valor)
        if (valor.key().startsWith(prefixo)) v[valor.key().mid(prefixo.size())] = *valor;
    return v;
}

QString nomeDoRegime(const QString &regime)
{
    static const QRegularExpression abertura("^(do +)?(regime +d[ae] +)?", QRegularExpression::CaseInsensitiveOption);
    return regime.trimmed().remove(abertura);
}
