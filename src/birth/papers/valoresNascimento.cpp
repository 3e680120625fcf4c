#include "birth/papers/valoresNascimento.h"
#include "birth/nascimento.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/extenso.h"
#include "core/printing/timbres.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"

namespace {
struct Colunas {
    const char *tabela;
    QList<std::pair<const char *, const char *>> nomes; ///< a value's name and its column
};

const Colunas colunas[] = {
    {"NASCIMENTO",
     {{"Termo", "cd_registro"},
      {"Livro", "nu_livro"},
      {"Folha", "nu_folha"},
      {"Lado", "cd_frenteverso"},
      {"Posicao", "cd_posicao"},
      {"DN", "nu_dn"},
      {"Nome", "no_pessoa"},
      {"Sexo", "cd_sexo"},
      {"Cor", "no_cor"},
      {"DataDigitada", "dt_nascimento"},
      {"HoraDigitada", "ho_nascimento"},
      {"Local", "no_local"},
      {"TipoLocal", "cd_tipo_local"},
      {"Distrito", "no_distrito_na_pessoa"},
      {"Cidade", "no_cidade"},
      {"Estado", "no_estado"},
      {"Adocao", "cd_adocao"},
      {"Gemeos", "cd_gemeo"},
      {"DistritoMae", "no_distrito_ender_mae"}}},
    {"NA_PAIS",
     {{"PaisCasados", "cd_casados"},
      {"NomePai", "no_pai"},
      {"FalePai", "fa_pai"},
      {"ProfissaoPai", "no_profiss_pai"},
      {"BercoPai", "no_natural_pai"},
      {"UFNaturalPai", "no_estado_pai"},
      {"EnderecoPai", "no_ender_pai"},
      {"CidadePai", "no_cidade_ender_pai"},
      {"UFPai", "no_uf_ender_pai"},
      {"NomeMae", "no_mae"},
      {"FaleMae", "fa_mae"},
      {"ProfissaoMae", "no_profiss_mae"},
      {"BercoMae", "no_natural_mae"},
      {"UFNaturalMae", "no_estado_mae"},
      {"EnderecoMae", "no_ender_mae"},
      {"CidadeMae", "no_cidade_ender_mae"},
      {"UFMae", "no_uf_ender_mae"},
      {"IdadeMae", "nu_idade_mae"},
      {"EstCivilMae", "cd_estcivil_mae"},
      {"IdenMae", "iden_mae"}}},
    {"NA_AVOS",
     {{"PaiPai", "no_pai_pai"},
      {"MaePai", "no_mae_pai"},
      {"PaiMae", "no_pai_mae"},
      {"MaeMae", "no_mae_mae"},
      {"FaPaiPai", "fa_pai_pai"},
      {"FaMaePai", "fa_mae_pai"},
      {"FaPaiMae", "fa_pai_mae"},
      {"FaMaeMae", "fa_mae_mae"}}},
    {"NA_DECLARANTE",
     {{"Pessoa", "cd_pessoa"},
      {"TipoDeclara", "cd_declaracao"},
      {"NomeDeclarante", "no_nome"},
      {"IdadeDeclara", "nu_idade"},
      {"ProfissaoDeclara", "no_profissao"},
      {"DocDeclara", "nu_docto"},
      {"DocEmancipacao", "nu_docto_emancipa"},
      {"EnderecoDeclara", "no_endereco"},
      {"CidadeDeclara", "no_cidade"},
      {"UFDeclara", "cd_uf"},
      {"NomeSegunda", "no_nome_2"},
      {"DocSegunda", "nu_docto_2"}}},
    {"NA_TESTEMUNHA",
     {{"Testemunha1", "nome_1"},
      {"EnderecoTest1", "ender_1"},
      {"ProfissaoTest1", "profissao_1"},
      {"DocTest1", "documento_1"},
      {"Testemunha2", "nome_2"},
      {"EnderecoTest2", "ender_2"},
      {"ProfissaoTest2", "profissao_2"},
      {"DocTest2", "documento_2"}}},
    {"NA_ANOAVE", {{"Observacoes", "texto"}}},
};

/// The stored codes that the wording tells apart, by the marks that it knows them by.
const std::pair<const char *, const char *> codigos[] = {
    {"menino", "Sexo=0"},
    {"menina", "Sexo=1"},
    {"adocao", "Adocao=1"},
    {"gemeos", "Gemeos=1,2,3,4"},
    {"hospital", "TipoLocal=1"},
    {"verso", "Lado=Verso"},
    {"metadeInferior", "Posicao=2,4"},
    {"casados", "PaisCasados=S"},
    {"maeSolteira", "EstCivilMae=4"},
    {"paisIgnorados", "NomePai=IGNORADO NomeMae=IGNORADO"},
    // Who declares: Na::Declarante
    {"proprio", "Pessoa=0"},
    {"pai", "Pessoa=1"},
    {"mae", "Pessoa=2"},
    {"avo", "Pessoa=3,4,5,6"},
    {"tio", "Pessoa=7,8,9,10"},
    {"outro", "Pessoa=11"},
    {"osPais", "Pessoa=12"},
    // How the declaration is made
    {"assistePai", "TipoDeclara=1"},
    {"assisteMae", "TipoDeclara=2"},
    {"tutor", "TipoDeclara=3"},
    {"juiz", "TipoDeclara=4"},
    {"procuracao", "TipoDeclara=5"},
    {"emancipado", "TipoDeclara=6"},
    {"mandado", "TipoDeclara=10"},
    {"analfabeto", "TipoDeclara=11"},
    {"assistido", "assistePai|assisteMae|tutor"},
    {"judicial", "juiz|mandado"},
    {"restrito", "TipoDeclara !TipoDeclara=-1,0,1,2"},
};

QVariant coluna(const QVariantMap &linha, const char *nome) // the schema and the windows differ in their capitals
{
    for (auto i = linha.cbegin(); i != linha.cend(); ++i)
        if (!i.key().compare(QLatin1String(nome), Qt::CaseInsensitive)) return *i;
    return {};
}

QString iguais(const Valores &v, const QString &um, const QString &outro)
{
    return marcaSe(!v[um].compare(v[outro], Qt::CaseInsensitive));
}

QString idade(const QString &texto) { return Functions::Valor(texto) > 0 ? texto : QString(); }

/// `quem` is "Pai" or "Mae".
void poeGenitor(Valores &v, const QString &quem)
{
    const QString nome = v["Nome" + quem];
    if (nome.isEmpty()) // the window proposes a town for him all the same
        for (const char *dado : {"Fale", "Profissao", "Berco", "UFNatural", "Endereco", "Distrito", "Cidade", "UF", "Idade"})
            v[dado + quem] = QString();

    const QString berco = v["Berco" + quem], estado = semExterior(v["UFNatural" + quem]), uf = v["UF" + quem];
    v["Natural" + quem] = berco.size() > 1 && estado.size() == 2 ? berco + '-' + estado : berco;
    v["UFRes" + quem] = semExterior(uf).isEmpty() ? uf : '-' + uf;
    v["naturalizado" + quem] = marcaSe(berco.contains("naturalizad", Qt::CaseInsensitive));
    v["fale" + quem] = marcaSe(v["Fale" + quem] == "1");
    v["conhecido" + quem] = marcaSe(!nome.isEmpty() && nome.toUpper() != "IGNORADO");
    v["emNomeDe" + quem] = nome.isEmpty() ? QString() : iguais(v, "NomeDeclarante", "Nome" + quem);
}

void poePais(Valores &v)
{
    poeGenitor(v, "Pai");
    poeGenitor(v, "Mae");
    v["IdadeMae"] = idade(v["IdadeMae"]);
    v["idade"] = marcaSe(vale("IdadeMae !adocao", v)); // an adoptive mother's is not told
    v["maeMenor"] = marcaSe(Functions::Valor(v["IdadeMae"]) < 18);
    v["paiVivo"] = marcaSe(vale("NomePai !falePai", v));
    v["maeViva"] = marcaSe(vale("NomeMae !faleMae", v));
    v["CidadeResMae"] = redige("[{DistritoMae}, ]{CidadeMae}", v);
    v["mesmaOrigem"] = iguais(v, "NaturalPai", "NaturalMae");
    v["mesmoBerco"] = iguais(v, "BercoPai", "BercoMae"); // whatever the states
    v["mesmaCasa"] = iguais(v, "EnderecoPai", "EnderecoMae");
    v["mesmaCidade"] = iguais(v, "CidadePai", "CidadeMae");
}

void poeCrianca(Valores &v, const QStringList &gemeos)
{
    v["o"] = redige("[menino?o|[menina?a|o(a)]]", v);
    v["filh"] = "filh" + v["o"];
    v["sexo"] = redige("[menino?masculino|[menina?feminino|ignorado]]", v);
    QStringList nomes;
    for (const QString &nome : gemeos)
        if (!nome.trimmed().isEmpty()) nomes << nome.trimmed();
    for (int n = 1; n <= 4; ++n) v[QString("Gemeo%1").arg(n)] = nomes.value(n - 1);
    v["Irmaos"] = nomes.join(", ");
    v["IrmaosSemVirgula"] = nomes.join(' ');
}

void poeDeclarante(Valores &v)
{
    const bool nosSeusCampos = vale("osPais !NomeDeclarante", v); // the window has the boxes of one declarant
    const bool juntos = nosSeusCampos && vale("conhecidoPai conhecidoMae", v);
    if (nosSeusCampos)
        v["NomeDeclarante"] = redige("[conhecidoPai?{NomePai}][conhecidoPai conhecidoMae? e ][conhecidoMae?{NomeMae}]", v);
    v["compareceu"] = juntos ? "compareceram" : "compareceu";
    v["declarou"] = juntos ? "declararam" : "declarou";
    v["Parentesco"] = entradaDaLista(Na::declarantes, v["Pessoa"]).toLower();
    const qint64 anos = Functions::Valor(v["IdadeDeclara"]);
    v["IdadeDeclara"] = numeroComZeros(idade(v["IdadeDeclara"]), 2);
    v["menorDe18"] = marcaSe(anos > 0 && anos < 18);
    v["menorDe21"] = marcaSe(anos > 0 && anos < 21);
    v["maior"] = marcaSe(anos >= 18);
    v["testemunhasJuntas"] = iguais(v, "EnderecoTest1", "EnderecoTest2");
}

/// "IG" stands for an unknown day, month, year or hour. What is known of such a date keeps its names.
void poeNascimento(Valores &v)
{
    v["DataDigitada"] = dataSabida(v["DataDigitada"]);
    const QString data = v["DataDigitada"], hora = v["HoraDigitada"];
    const QDate dia = leData(data);
    poeData(v, "nascimento", dia);
    poeHora(v, "hora", hora);
    v["hora.hmin"] = v["hora"].isEmpty() ? QString() : QString(v["hora"]).replace(':', 'h') + "min";
    v["horaIgnorada"] = marcaSe(hora.contains("IG"));
    v["dataIgnorada"] = marcaSe(data == "IG/IG/IGIG");
    v["DiaIgnorado"] = QString();
    v["NascimentoIgnorado"] = QString();
    if (!data.contains("IG")) return;

    const int ano = data.mid(6, 4).toInt();
    v["nascimento.mm"] = data.mid(3, 2);
    v["nascimento.mes"] = clsRotinas::mes(data.mid(3, 2).toInt());
    v["nascimento.ano"] = ano > 0 ? data.mid(6, 4) : QString();
    v["nascimento.anoExtenso"] = clsRotinas::Executa(ano, "M");
    v["DiaIgnorado"] = dataEmParte(data);
    v["NascimentoIgnorado"] = redige("[DiaIgnorado?{DiaIgnorado}|data ignorada[!dataIgnorada? ({DataDigitada})]]", v);
}

void poeCartorio(Valores &v)
{
    poeQuemAssina(v);
    v["Agora"] = Estacao::agora().toString("HH:mm");
    v["dispensaTestemunhas"] = marcaSe(Config.DispTestemunha == "S");
    v["ObsTestemunha"] = Config.ObsTestemunha.trimmed();
}
} // namespace

Valores valoresNascimento(const Nascimento &n, const QString &selos, const QStringList &averbacoes)
{
    Valores v;
    for (const auto &[tabela, nomes] : colunas) {
        const QVariantMap linha = n.tabelas[tabela];
        for (const auto &[nome, origem] : nomes) v[nome] = semRisco(coluna(linha, origem).toString());
    }
    for (const char *nome : {"EnderecoPai", "EnderecoMae", "EnderecoDeclara"}) // else hers would not be the father's street
        v[nome] = semPontoFinal(v[nome]);
    for (const auto &[nome, quando] : codigos) v[nome] = marcaSe(vale(quando, v));
    v["temDeclarante"] = marcaSe(!n.tabelas["NA_DECLARANTE"].isEmpty());
    v["DNNaCertidao"] = semDeclaracaoNaCertidao(v["DN"]);
    if (const QString motivo = motivoSemDeclaracao(v["DN"]); !motivo.isEmpty()) v["DN"] = "não há (" + motivo + ')';
    v["Termo6"] = numeroComZeros(v["Termo"], 6);
    v["TermoMilhar"] = comMilhar(v["Termo"]);
    v["Selos"] = selos.trimmed();
    v["Anotacoes"] = emenda(v["Observacoes"], averbacoes);
    poeData(v, "registro", coluna(n.tabelas["NASCIMENTO"], "dt_registro").toDate());
    poeNascimento(v);
    poeCrianca(v, n.gemeos);
    poePais(v);
    poeDeclarante(v);
    poeCartorio(v);
    return v;
}

bool datasImprimiveis(const Valores &valores)
{
    if (vale("registro nascimento|NascimentoIgnorado|!DataDigitada", valores)) return true;
    mensagem("Erro na Data!", Icone::Critico);
    return false;
}
