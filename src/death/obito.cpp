#include "death/obito.h"
#include "core/mdFuncoes.h"
#include "core/records/auditoria.h"
#include "core/records/codigos.h"
#include "core/records/contadores.h"
#include "core/records/ligacao.h"
#include "core/sessao.h"
#include "death/anteriores.h"
#include "platform/ctlData.h"

static SerieLivros serieDe(Ob::Tipo tipo)
{
    if (tipo == Ob::Tipo::Natimorto) return {"OB_SISTEMA", "C AUX", "_nat"};
    return {"OB_SISTEMA", "C"};
}

QString letrasDoLivro(Ob::Tipo tipo) { return serieDe(tipo).letras; }

Ob::Tipo Obito::tipo() const { return tipoDoObito(tabelas["OBITO"]); }

Ob::Sexo Obito::sexo() const
{
    const QVariant codigo = tabelas["OBITO"]["cd_sexo"];
    return codigo.isNull() ? Ob::Sexo::Nenhum : Ob::Sexo(codigo.toInt());
}

static const QStringList restoDoResumo{"obs2", "obs3", "obs4", "obs5"};

QString Obito::resumo() const
{
    const QVariantMap linha = tabelas["OB_RESUMO"];
    QString texto = linha["obs1"].toString();
    for (const QString &coluna : restoDoResumo) texto += linha[coluna].toString();
    return texto;
}

Obito leObito(qint64 id)
{
    Obito obito;
    for (const LivroRegistro::Tabela &tabela : livroObitos().tabelas) obito.tabelas[tabela.nome] = leLinha(tabela.nome, id);
    QVariant &desconhecido = obito.tabelas["OBITO"]["flag_desconhecido"];
    if (desconhecido.toString().trimmed() == u"1") desconhecido = "S"; // converted records say it so
    obito.id = obito.tabelas["OBITO"].value("ID").toLongLong();
    return obito;
}

static const QStringList doEspolio{"deixou_testamento", "cd_eleitor", "deixou_filhos", "deixou_bens"};

/// The columns that the exports count on. Imported and super-reduced records lack them until they are stored here.
static QVariantMap derivadas(const Obito &obito)
{
    const QVariantMap ob = obito.tabelas["OBITO"];
    const auto vazia = [&](const char *coluna) { return ob[coluna].toString().trimmed().isEmpty(); };
    const QMap<Ob::Sexo, QString> letras{{Ob::Sexo::Masculino, "M"}, {Ob::Sexo::Feminino, "F"}};
    QVariantMap r{{"SEXO", letras.value(obito.sexo(), "I")},
                  {"flag_desconhecido", ob["flag_desconhecido"].toString().trimmed() == "S" ? "S" : "N"}};
    if (vazia("cd_tipo")) r["cd_tipo"] = int(Ob::Tipo::Obito);
    if (vazia("CD_SITUACAO")) r["CD_SITUACAO"] = registroEmVigor;
    if (vazia("status_crc")) r["status_crc"] = "I";
    if (vazia("cd_profissao_pessoa"))
        r["cd_profissao_pessoa"] = mdFuncoes::CodigoProfissao(ob["no_profissao"].toString().trimmed());
    for (const char *coluna : {"dt_nascimento", "hora_falecimento"})
        if (vazia(coluna)) r[coluna] = " ";
    if (obito.tipo() == Ob::Tipo::Natimorto)
        for (const QString &coluna : doEspolio) r[coluna] = {};
    return r;
}

/// The last step of each store, when the window's values stand in the database.
static bool conclui(Obito &obito, const JuntoAoObito &junto)
{
    obito = leObito(obito.id);
    const QVariantMap colunas = derivadas(obito);
    if (!gravaLinha("OBITO", obito.id, colunas)) return erroGravando(livroObitos().tabelas[0].erro);
    obito.tabelas["OBITO"].insert(colunas);
    return !junto || junto(obito);
}

/// For the lists that a window does not have: Null would read as their first entry, and certify "Não" or "Hospital". What the
/// book says of property and children is not unknown, either: it stands in the remarks.
static QVariantMap semEscolha()
{
    QVariantMap ob{{"tela", telaCompleta}, {"Indice", 0}, {"cd_posicao", 0}};
    for (const char *coluna :
         {"cd_local_falecimento", "cd_duracao_gest", "nu_gemeo", "cd_cart_intranet_na", "cd_cart_intranet_ca"})
        ob[coluna] = -1;
    for (const QString &coluna : doEspolio) ob[coluna] = int(Ob::Resposta::EmBranco);
    ob["cd_eleitor"] = int(Ob::Resposta::Ignorado); // a model would leave the mark of a field without an answer
    return ob;
}

bool incluiObito(Obito &obito, Lugar lugar, const JuntoAoObito &junto)
{
    Obito novo = obito;
    novo.tabelas["OBITO"] = semEscolha();
    novo.tabelas["OBITO"].insert(obito.tabelas["OBITO"]);
    TabelasRegistro linhas = mudancas(livroObitos(), novo.tabelas, {});
    QVariantMap ato = linhas["OBITO"];

    const bool gravou = incluiRegistro(livroObitos(), ato, lugar, Banco::FI, [&] {
        novo.id = numeraRegistro(livroObitos(), serieDe(novo.tipo()), ato, lugar);
        linhas["OBITO"] = ato;
        if (!novo.id || !gravaTabelas(livroObitos(), novo.id, linhas)) return false;
        auditaMovimento(Banco::OB, ato["nu_registro"].toLongLong(), "INCLUSÃO.REG.OBITO");
        return conclui(novo, junto);
    });
    if (gravou) obito = novo;
    return gravou;
}

bool alteraObito(Obito &obito, const TabelasRegistro &antes, const JuntoAoObito &junto)
{
    Obito novo = obito;
    TabelasRegistro muda = mudancas(livroObitos(), novo.tabelas, antes);
    if (muda["OB_RESUMO"].contains("obs1")) // it holds the whole text now
        for (const QString &coluna : restoDoResumo) muda["OB_RESUMO"][coluna] = "";
    const QVariantMap gravado = leLinha("OBITO", novo.id);
    QVariantMap agora = gravado;
    agora.insert(muda["OBITO"]);
    const AnotacoesDoAto anotacoes = corrigeAnotacoes(gravado, agora);
    QVariantMap ato = novo.tabelas["OBITO"];
    const bool gravou = alteraRegistro(livroObitos(), novo.id, ato, muda, "ALTERAÇÃO OBITO", [&] {
        anotacoes.grava();
        return conclui(novo, junto);
    });
    if (gravou) obito = novo;
    return gravou;
}

bool desconhecida(const QString &dataOuHora) { return dataOuHora.contains("IG") || dataOuHora.contains("NI"); }

ErrosDasDatas errosDasDatas(const QDate &cadastro, const QString &nascimento, const QString &falecimento)
{
    const auto errada = [](const QString &data) {
        const bool vazia = QString(data).remove('_').remove('/').trimmed().isEmpty();
        return !vazia && !desconhecida(data) && !leData(data).isValid();
    };
    const auto depois = [](const QDate &a, const QDate &b) { return b.isValid() && a > b; };
    const QDate nasceu = leData(nascimento), faleceu = leData(falecimento);
    ErrosDasDatas erros;
    if (depois(nasceu, cadastro))
        erros.nascimento = "A Data de Nascimento não pode ser maior que a Data do Cadastro !";
    else if (errada(nascimento))
        erros.nascimento = "Erro na data de Nascimento!";
    if (depois(nasceu, faleceu))
        erros.falecimento = "A Data do Falecimento não pode ser menor que a Data do Nascimento !";
    else if (depois(faleceu, cadastro))
        erros.falecimento = "A Data do Falecimento não pode ser maior que a Data do Cadastro !";
    else if (errada(falecimento))
        erros.falecimento = "Erro na data de Falecimento!";
    return erros;
}
