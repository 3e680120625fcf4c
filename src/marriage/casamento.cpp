#include "marriage/casamento.h"
#include "core/mdFuncoes.h"
#include "core/printing/redacao.h"
#include "core/records/ligacao.h"
#include "core/records/observacoes.h"
#include "core/records/paginas.h"
#include "core/serventia.h"
#include "core/textos.h"
#include "fees_seals/selo.h"
#include "marriage/casamento_linhas.h"
#include "marriage/classCas.h"
#include "platform/clsBaseRc.h"
#include <QRegularExpression>

static const char *const chave = "nu_sequencia";
static constexpr int letrasPorColuna = 200;

TipoCasamento Casamento::tipo() const { return tipoDoCasamento(tabelas["CASAMENTO"]); }

Casamento Casamento::com(const TabelasRegistro &colunas) const
{
    Casamento c = *this;
    for (const auto &[tabela, linha] : colunas.asKeyValueRange()) c.tabelas[tabela].insert(linha);
    return c;
}

/// The banns entry under the names of a term's columns, so that the rules of number and seals serve it, too.
static QVariantMap comoTermo(const QVariantMap &ato)
{
    return {{"nu_registro", ato["nu_edital"]},
            {"nu_livro", ato["nu_livro_edital"]},
            {"nu_folha", ato["nu_folha_edital"]},
            {"dt_casamento", ato["dt_edital"]},
            {"cd_tipo_cas", int(TipoCasamento::EditalDeFora)},
            {"nu_matriculaCNJ", ato["nu_matriculaCNJ_edital"]},
            {"dt_geracao_crc", ato["dt_geracao_crc"]}};
}

/// Puts a changed remark where this office keeps it. One that was erased goes from both places, else it would return.
static void guardaObservacao(QVariantMap &muda, const QVariant &anterior)
{
    const QString texto = muda["no_obs"].toString().trimmed();
    const bool apagada = texto.isEmpty() && !anterior.toString().trimmed().isEmpty();
    if (Serventia::aceitaObservacoesLongas() && !apagada) return;
    for (int i = 0; i < colunasDaObservacao.size(); ++i) {
        const QString resto = texto.mid(i * letrasPorColuna);
        const bool ultima = i + 1 == colunasDaObservacao.size(); // it takes all that is left, so that a long remark keeps its end
        muda[colunasDaObservacao[i]] = (ultima ? resto : resto.left(letrasPorColuna)) + ' ';
    }
    if (!apagada) muda.remove("no_obs");
}

Casamento leCasamento(qint64 id)
{
    Casamento c;
    for (const auto &tabela : livroCasamentos().tabelas) c.tabelas[tabela.nome] = leLinha(tabela.nome, id, chave);
    c.id = c[chave].toLongLong();
    juntaObservacao(c.tabelas["CASAMENTO"]);
    juntaTestemunhas(c.tabelas["CA_TESTEMUNHAS"]);
    return c;
}

void completaCasamento(const Casamento &c)
{
    if (!c.id) return;
    for (const auto &tabela : livroCasamentos().tabelas)
        if (c.tabelas[tabela.nome].isEmpty())
            clsBaseRc(Banco::CA).ExeCommand(
                QString("INSERT OR IGNORE INTO %1 (%2) SELECT %2 FROM CASAMENTO WHERE %2 = ?").arg(tabela.nome, chave), {c.id});
}

TabelasRegistro mudancasDoCasamento(Casamento &c, const TabelasRegistro &antes)
{
    static const QRegularExpression quebras("[\r\n]+");
    TabelasRegistro muda = mudancas(livroCasamentos(), c.tabelas, antes);
    for (QVariantMap &linha : muda)
        for (const char *coluna : {chave, "nu_matriculaCNJ", "nu_matriculaCNJ_edital"}) linha.remove(coluna);
    if (QVariantMap &linha = muda["CA_TESTEMUNHAS"]; linha.contains("qualif_testemunhas")) {
        linha["qualif_testemunhas"] = linha["qualif_testemunhas"].toString().replace(quebras, " ");
        if (!linha.contains("compl_qualif_testemunhas")) linha["compl_qualif_testemunhas"] = " "; // the first holds it all now
        c.tabelas["CA_TESTEMUNHAS"]["qualif_testemunhas"] = linha["qualif_testemunhas"];
    }
    if (muda["CASAMENTO"].contains("no_obs")) guardaObservacao(muda["CASAMENTO"], antes["CASAMENTO"].value("no_obs"));
    return muda;
}

/// Sets the values one by one, which is quicker: QMap::insert() of a whole map builds the large row anew.
static void poe(QVariantMap &linha, const QVariantMap &valores)
{
    for (const auto &[coluna, valor] : valores.asKeyValueRange()) linha[coluna] = valor;
}

/// The rows of a process that is stored for the first time.
static TabelasRegistro linhasNovas(Casamento &c)
{
    QVariantMap &ato = c.tabelas["CASAMENTO"];
    poe(ato, {{"status_crc", "I"}, {"cd_situacao_termo", registroEmVigor}});
    for (const QString quem : {"noivo", "noiva"}) {
        if (ato.value("estcivil_" + quem).toString().trimmed().isEmpty()) ato.remove("estcivil_" + quem);
        poe(c.tabelas["CA_COMPLEMENTO"], {{"no_trabalho_" + quem, " "}, {"nu_tel_trabalho_" + quem, " "}});
    }
    c.tabelas["CA_TESTEMUNHAS"]["compl_qualif_testemunhas"] = " ";
    return mudancasDoCasamento(c, {});
}

/// Gives a new process its numbers, and writes it with them.
static bool insere(Casamento &c, TabelasRegistro &linhas, classCas &contadores, QVariantMap numeros)
{
    c.id = contadores.tomaSequencia();
    QVariantMap &ato = c.tabelas["CASAMENTO"];
    poe(ato, numeros);
    numeros["nu_matriculaCNJ"] = novaMatricula(livroCasamentos(), ato);
    numeros["nu_matriculaCNJ_edital"] = novaMatricula(livroCasamentos(), comoTermo(ato));
    poe(ato, numeros);
    ato[chave] = c.id;
    poe(linhas["CASAMENTO"], numeros);
    if (!gravaTabelas(livroCasamentos(), c.id, linhas)) return false;
    if (Acesso.CaGeraLog == "S") classCas::GravaLog(c.id, "INCLUSÃO");
    return contadores.grava();
}

static QVariantMap numerosDoProcesso(TipoCasamento tipo, classCas &contadores)
{
    if (tipo == TipoCasamento::HabilitacaoDeFora) return {};
    const ProximoLugar edital = contadores.tomaLugar(LivroCas::Proclamas);
    QVariantMap numeros{{"nu_processo", contadores.toma("nu_processo")},
                        {"dt_edital", Estacao::hoje()},
                        {"nu_edital", edital.Registro},
                        {"nu_livro_edital", edital.Livro},
                        {"nu_folha_edital", edital.Folha}};
    if (Serventia::numeraControleECaixa() && tipo != TipoCasamento::EditalDeFora)
        numeros["NU_CONTROLE"] = contadores.toma("nu_controle");
    return numeros;
}

bool recebeNumeros(const QVariantMap &gravado, const QVariantMap &muda)
{
    QVariantMap agora = gravado;
    agora.insert(muda);
    const TipoCasamento tipo = tipoDoCasamento(agora);
    const bool saiu = tipoDoCasamento(gravado) == TipoCasamento::HabilitacaoDeFora && tipo != TipoCasamento::HabilitacaoDeFora;
    return saiu && tipo != TipoCasamento::Nenhum && agora["nu_registro"].toLongLong() <= 0 &&
           agora["nu_edital"].toLongLong() <= 0;
}

bool numeraProcessoDaqui(qint64 id, const QVariantMap &gravado, const QVariantMap &muda)
{
    if (!recebeNumeros(gravado, muda)) return true;
    const auto tipo = TipoCasamento(muda["cd_tipo_cas"].toInt());
    classCas contadores;
    return contadores.le() && gravaLinha("CASAMENTO", id, numerosDoProcesso(tipo, contadores), chave) && contadores.grava();
}

bool incluiProcesso(Casamento &c)
{
    Casamento novo = c;
    TabelasRegistro linhas = linhasNovas(novo);
    clsTransacao t({Banco::CA});
    classCas contadores;
    if (!t.aberta() || !contadores.le()) return false;
    if (!insere(novo, linhas, contadores, numerosDoProcesso(c.tipo(), contadores))) return false;
    if (c.tipo() == TipoCasamento::Civil) classCas::GravaLog(novo.processo(), "Cad.Processo");
    if (c.tipo() == TipoCasamento::EditalDeFora) classCas::GravaLog(novo.processo(), "Cad.Edt.de Fora");
    if (c.tipo() == TipoCasamento::HabilitacaoDeFora) classCas::GravaLog(0, "Cad.Hab.de Fora");
    if (!t.grava()) return false;
    c = novo;
    return true;
}

bool incluiEspecial(Casamento &c)
{
    Casamento novo = c;
    TabelasRegistro linhas = linhasNovas(novo);
    const Lugar lugar = c.termo() > 0 ? Lugar::Digitado : Lugar::Proximo; // an old process may still wait for its term
    const bool gravou = incluiRegistro(livroCasamentos(), novo.tabelas["CASAMENTO"], lugar, Banco::CA, [&] {
        classCas contadores;
        if (!contadores.le() || !insere(novo, linhas, contadores, {})) return false;
        classCas::GravaLog(novo.processo(), "INCLUSÃO CAS.ESPECIAL");
        return true;
    });
    if (gravou) c = novo;
    return gravou;
}

bool incluiTermo(Casamento &c, const QString &movimento)
{
    Casamento novo = c;
    const TabelasRegistro linhas = mudancas(livroCasamentos(), novo.tabelas, {});
    const bool gravou = incluiRegistro(livroCasamentos(), novo.tabelas["CASAMENTO"], Lugar::Digitado, Banco::CA, [&] {
        classCas contadores;
        if (!contadores.le()) return false;
        novo.id = contadores.tomaSequencia();
        if (!gravaTabelas(livroCasamentos(), novo.id, linhas)) return false;
        classCas::GravaLog(novo.termo(), movimento);
        return contadores.grava();
    });
    if (gravou) c = novo;
    return gravou;
}

/// Where the seals of a process stand until it has its term.
static clsSelos::Ato antesDoTermo(const QVariantMap &ato)
{
    const auto texto = [&](const char *coluna) { return ato.value(coluna).toString().trimmed(); };
    if (ato.value("nu_edital").toLongLong() <= 0) return {texto("nu_processo"), clsSelos::livroDoProcesso, "", {}, {}};
    return {texto("nu_edital"), texto("nu_livro_edital"), texto("nu_folha_edital"), {}, {}};
}

void acompanhaProcesso(const QVariantMap &gravado, const QVariantMap &agora)
{
    const auto casal = [](const QVariantMap &ato) {
        return clsSelos::nomesDoCasal(ato["no_noivo"].toString().trimmed(), ato["no_noiva"].toString().trimmed());
    };
    const auto processo = [](const QVariantMap &ato) { return termoDoSelo(ato["nu_processo"].toString()); };
    const clsSelos::Ato lugar = antesDoTermo(agora);
    const QStringList era = casal(gravado), ficou = casal(agora);
    for (int i = 0; i < era.size(); ++i) // charges without a seal stay on the process number, also once there are banns
        clsBaseRc(Banco::FI).ExeCommand(
            "UPDATE SE_SELOS SET NU_TERMO = iif(CD_LOTE <> 0, ?1, ?2), NU_LIVRO = iif(CD_LOTE <> 0, ?3, NU_LIVRO), "
            "NU_FOLHA = iif(CD_LOTE <> 0, ?4, NU_FOLHA), no_observacao = replace(no_observacao, ?5, ?6) "
            "WHERE NU_TERMO = ?7 AND NU_LIVRO = ?8 COLLATE PT AND instr(no_observacao, ?5)",
            {termoDoSelo(lugar.termo), processo(agora), lugar.livro, lugar.folha, era[i], ficou[i], processo(gravado),
             clsSelos::livroDoProcesso});
}

bool acompanhaEdital(qint64 id, const QVariantMap &gravado)
{
    const QVariantMap linha = leLinha("CASAMENTO", id, chave);
    acompanhaProcesso(gravado, linha);
    const QVariantMap antes = comoTermo(gravado), agora = comoTermo(linha);
    const auto mudou = [&](const char *coluna) { return antes[coluna].toLongLong() != agora[coluna].toLongLong(); };
    if (agora["nu_registro"].toLongLong() > 0 && (mudou("nu_registro") || mudou("nu_livro") || mudou("nu_folha")))
        mudaSelos(livroCasamentos(), antes, agora);
    const QVariant numero = matriculaAlterada(livroCasamentos(), antes, agora, gravado["nu_registro"].toLongLong());
    if (numero.isNull() || numero == antes["nu_matriculaCNJ"]) return true;
    return gravaLinha("CASAMENTO", id, {{"nu_matriculaCNJ_edital", numero}}, chave);
}

bool podeDarTermo(const QVariantMap &gravado, const TabelasRegistro &muda)
{
    const bool casa = gravado["nu_registro"].toLongLong() <= 0 && muda["CASAMENTO"].value("nu_registro").toLongLong() > 0;
    if (!casa || Acesso.CaEfetiva == "S") return true;
    clsPermissao::MsgDeNaoPermitido();
    return false;
}

bool alteraCasamento(Casamento &c, const TabelasRegistro &antes, const std::function<void()> &junto)
{
    Casamento novo = c;
    const TabelasRegistro muda = mudancasDoCasamento(novo, antes);
    const QVariantMap gravado = leLinha("CASAMENTO", c.id, chave);
    if (!podeDarTermo(gravado, muda)) return false;
    const Casamento antesDisso{c.id, {{"CASAMENTO", gravado}, {"CA_COMPLEMENTO", leLinha("CA_COMPLEMENTO", c.id, chave)}}};
    const Casamento agora = antesDisso.com(muda);
    const AnotacoesDoAto anotacoes = corrigeAnotacoes(antesDisso, agora);
    const NovasAnotacoes novas = NovasAnotacoes::corrigido(antesDisso, agora, anotacoes);
    const bool gravou = alteraRegistro(livroCasamentos(), c.id, novo.tabelas["CASAMENTO"], muda, alteracaoDeProcesso, [&] {
        anotacoes.grava();
        if (!numeraProcessoDaqui(c.id, gravado, muda["CASAMENTO"]) || !acompanhaEdital(c.id, gravado)) return false;
        if (junto) junto();
        if (Acesso.CaGeraLog == "S") classCas::GravaLog(c.id, "ALTERAÇÃO");
        novo = leCasamento(c.id);
        return novas.grava(novo);
    });
    if (gravou) c = novo;
    return gravou;
}

bool gravaTestemunhasDoProcesso(qint64 id, const QVariantMap &linha)
{
    const LivroRegistro &livro = livroCasamentos();
    TabelasRegistro tabelas{{"CA_TESTEMUNHAS_PROCESSO", linha}};
    clsTransacao t({Banco::CA});
    if (!t.aberta()) return false;
    const QVariantMap ato = leLinha("CASAMENTO", id, chave);
    if (ato.isEmpty() || ato[livro.situacao].toInt() != registroEmVigor)
        return erroGravando(livro.tabelas.last().erro, livro.tituloDoErro);
    return gravaTabelas(livro, id, mudancas(livro, tabelas, {})) && t.grava();
}

void completaMatriculaEdital(Casamento &c)
{
    const QVariantMap gravado = leLinha("CASAMENTO", c.id, chave);
    if (mdFuncoes::MatriculaBemFormada(gravado["nu_matriculaCNJ_edital"].toString())) return;
    const QVariant numero = novaMatricula(livroCasamentos(), comoTermo(gravado));
    if (numero.isNull()) return;
    if (clsBaseRc(Banco::CA).ExeCommand("UPDATE CASAMENTO SET nu_matriculaCNJ_edital = ? WHERE nu_sequencia = ?", {numero, c.id}))
        c.tabelas["CASAMENTO"]["nu_matriculaCNJ_edital"] = numero;
}

bool anulaTermo(qint64 id)
{
    const AnotacoesDoAto anotacoes = AnotacoesDoAto::desfaz(Averbacao::Destino::Casamento, id);
    clsTransacao t({Banco::CA, Banco::FI, Banco::LivroE});
    classCas contadores;
    if (!t.aberta() || !contadores.le()) return false;
    QVariantMap processo = leLinha("CASAMENTO", id, chave);
    if (processo["nu_registro"].toLongLong() <= 0 || processo["cd_situacao_termo"].toInt() != registroEmVigor) return false;

    // These columns move from the process to the cancelled row, and the process is left as one that waits for its term.
    QVariantMap livre{{"nu_registro", 0}, {"nu_livro", " "},      {"nu_folha", " "},   {"cd_frenteverso", {}},
                      {"INDICE", 0},      {"dt_geracao_crc", {}}, {"status_crc", "I"}, {"cod_alteracao_crc", {}}};
    QVariantMap anulado{{"cd_situacao_termo", registroCancelado}};
    for (const QString &coluna : livre.keys() + QStringList{"dt_casamento", "nu_matriculaCNJ"})
        anulado[coluna] = processo[coluna];
    processo.insert(livre);
    livre.insert({{"cd_situacao_termo", registroEmVigor}, {"nu_matriculaCNJ", novaMatricula(livroCasamentos(), processo)}});

    const qint64 outro = contadores.tomaSequencia();
    gravaLinha("CASAMENTO", id, livre, chave);
    gravaLinha("CASAMENTO", outro, anulado, chave);
    gravaLinha("CA_COMPLEMENTO", outro, {}, chave);
    // The term keeps its pages, under its place or with the cancelled row: the couple's next one must not show them.
    const qint64 lugar = mdFuncoes::ChaveImagem(anulado["nu_registro"].toString(), anulado["nu_livro"].toString());
    for (const qint64 nova : {lugar, mdFuncoes::ChavePropria(outro)})
        mudaPaginas("IMA_CASAMENTO", mdFuncoes::ChavePropria(id), nova);
    classCas::GravaLog(anulado["nu_registro"].toLongLong(),
                       "CASAM.ANULADO,PROCESSO PRESERVADO:" + comZeros(processo["nu_processo"].toLongLong(), 6));
    anotacoes.grava();
    return contadores.grava() && t.grava();
}

clsSelos::Ato atoDoCasamento(const Casamento &c, clsSelos::Momento momento)
{
    const bool editalDeFora = c.tipo() == TipoCasamento::EditalDeFora, temTermo = c.termo() > 0;
    const clsSelos::Ato reserva = antesDoTermo(c.tabelas["CASAMENTO"]);
    const bool noTermo = temTermo && !editalDeFora;
    clsSelos::Ato ato =
        noTermo ? clsSelos::Ato{c.texto("nu_registro"), c.texto("nu_livro"), c.texto("nu_folha"), {}, {}} : reserva;
    ato.id = c.id;
    ato.registrado = {TipoRegistro::Casamento, c.texto("no_noivo"), c.texto("no_noiva")};
    ato.processo = {momento, c.processo(), temTermo, editalDeFora, c.tipo() == TipoCasamento::HabilitacaoDeFora};
    if (noTermo && ReservaSelo == 1) {
        ato.processo->termoDaReserva = reserva.termo;
        ato.processo->livroDaReserva = reserva.livro;
    }

    const bool entrada = momento == clsSelos::Momento::Entrada;
    ato.data = c[entrada || editalDeFora ? "dt_edital" : "dt_processo"].toDate();
    if (momento == clsSelos::Momento::Realizacao) ato.data = Estacao::hoje();
    QString descricao = editalDeFora ? "Edital.de: %1 e  %2" : "Cas.de: %1 e  %2";
    if (entrada) descricao = "Entrada de Processo: %1 e %2";
    ato.descricao = descricao.arg(c.texto("no_noivo"), c.texto("no_noiva"));
    return ato;
}
