#include "signature_cards/firmas.h"
#include "core/Functions.h"
#include "core/globais.h"
#include "core/modRegWin.h"
#include "core/records/ligacao.h"
#include "core/windows/recusa.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"
#include "signature_cards/imagemCartao.h"

namespace Firmas {
static clsRegistros le(const QString &sql, const QVariantList &valores = {})
{
    return leituraExigida(Banco::Notas, sql, valores);
}

static int executa(const QString &sql, const QVariantList &valores = {})
{
    return clsBaseRc(Banco::Notas).ExeCommand(sql, valores);
}

static bool grava(const std::function<QString()> &trabalho) { return gravaOuRecusa({Banco::Notas}, trabalho); }

const Tamanho &Parametros::tamanho() const
{
    for (const Tamanho &t : tamanhos)
        if (IdModeloEtiqueta == t.codigo) return t;
    return tamanhos[std::size(tamanhos) - 1];
}

QString Parametros::pastaEtiquetas() const
{
    QString pasta = DiretorioEtiquetas.isEmpty() ? pastaDasMatrizes : DiretorioEtiquetas;
    if (pasta.endsWith('\\')) pasta.chop(1);
    return pasta + '\\' + tamanho().pasta + '\\';
}

Parametros CarregaParametros()
{
    const clsRegistros p = le("SELECT * FROM FIR_PARAMETRO ORDER BY id LIMIT 1");
    if (!p.RecordCount()) return {};
    return {sim(p["PAF_SN_VENCIMENTOREP"]), sim(p["PAF_SN_IMGARMBANCO"]), p["PAF_DE_DIRETIQUETAS"], p["PAF_DE_DIRIMAGEM"],
            p["PAF_ID_MODELO_ETQ"]};
}

bool poeEscrevente(const QString &codigo)
{
    const clsRegistros escrevente = le("SELECT * FROM FIR_ESCREVENTE WHERE ESC_CO_ESCREVENTE = ?", {codigo});
    if (!escrevente.RecordCount()) return false;
    CodEscreventeAtual = escrevente["ESC_CO_ESCREVENTE"];
    NomeEscreventeAtual = escrevente["ESC_NO_ESCREVENTE"];
    CargoEscreventeAtual = escrevente["ESC_CARGO"];
    SexoEscreventeAtual = escrevente["ESC_SEXO"];
    return true;
}

void CarregaEscrevente()
{
    if (!falhaDoBanco(int(Banco::Notas)).isEmpty()) return; // the registry works without the notary's database
    const QString guardado = modRegWin::LeRegistro("CodEscrevente").trimmed();
    if (!guardado.isEmpty() && guardado != "Error") {
        poeEscrevente(guardado);
        return;
    }
    const clsRegistros primeiro = le("SELECT ESC_CO_ESCREVENTE FROM FIR_ESCREVENTE ORDER BY 1 LIMIT 1");
    if (primeiro.RecordCount() && poeEscrevente(primeiro["ESC_CO_ESCREVENTE"]))
        modRegWin::GravaRegistro("CodEscrevente", CodEscreventeAtual);
}

static bool existe(const char *tabela, const char *coluna, qint64 valor)
{
    return le(QString("SELECT 1 FROM %1 WHERE %2 = ? LIMIT 1").arg(tabela, coluna), {valor}).RecordCount();
}

/// The counter's number, or the one behind the highest key when that is taken. Inside a transaction.
static qint64 AutoNumeracao(const char *contador, const char *tabela, const char *chave)
{
    // The new row keeps the rules that held without one: else the images stored so far would be looked for elsewhere.
    executa("INSERT INTO FIR_PARAMETRO (id, PAF_NU_CARTAO_AUTO, PAF_CO_CLIENTE_AUTO, PAF_SN_VENCCARTAO, PAF_DE_DIRETIQUETAS, "
            "PAF_SN_VENCIMENTOREP, PAF_SN_IMGARMBANCO) SELECT 1, 1, 1, 'S', '', 'S', 'S' "
            "WHERE NOT EXISTS (SELECT 1 FROM FIR_PARAMETRO)");
    qint64 numero = le(QString("SELECT %1 AS n FROM FIR_PARAMETRO").arg(contador))["n"].toLongLong();
    if (numero <= 0 || existe(tabela, chave, numero))
        numero = le(QString("SELECT coalesce(max(%1), 0) + 1 AS n FROM %2").arg(chave, tabela))["n"].toLongLong();
    executa(QString("UPDATE FIR_PARAMETRO SET %1 = ?").arg(contador), {numero + 1});
    return numero;
}

QVariantMap leCliente(qint64 codigo) { return leLinha("FIR_CLIENTE", codigo, "FCL_CO_CLIENTE"); }

static QString validaCPF_CNPJ(const QVariantMap &cliente, qint64 codigo)
{
    const QString tipo = cliente["FCL_TIPO_CLIENTE"] == "F" ? "CPF" : "CNPJ";
    const QString numero = cliente["FCL_" + tipo].toString();
    if (numero == semCpf) return "";
    const auto outros =
        le(QString("SELECT 1 FROM FIR_CLIENTE WHERE FCL_%1 = ? AND FCL_CO_CLIENTE <> ?").arg(tipo), {numero, codigo});
    return outros.RecordCount() ? "Já exite um cliente cadastrado com este número de " + tipo + '.' : "";
}

qint64 incluiCliente(const QVariantMap &valores)
{
    qint64 codigo = 0;
    const bool gravado = grava([&]() -> QString {
        if (QString recusa = validaCPF_CNPJ(valores, 0); !recusa.isEmpty()) return recusa;
        codigo = AutoNumeracao("PAF_CO_CLIENTE_AUTO", "FIR_CLIENTE", "FCL_CO_CLIENTE");
        QVariantMap linha = valores;
        linha["FCL_CO_CLIENTE"] = codigo;
        incluiLinha("FIR_CLIENTE", linha);
        return "";
    });
    return gravado ? codigo : 0;
}

bool alteraCliente(qint64 codigo, const QVariantMap &antes, const QVariantMap &agora)
{
    return grava([&]() -> QString {
        if (QString recusa = validaCPF_CNPJ(agora, codigo); !recusa.isEmpty()) return recusa;
        return alteraLinha("FIR_CLIENTE", {{"FCL_CO_CLIENTE", codigo}}, antes, agora) ? "" : outroExcluiu;
    });
}

/// The cards with this value in a column, their images, and in the same transaction what else goes with them.
static bool excluiCartoes(const QString &coluna, qint64 valor, const QStringList &demais = {})
{
    const Parametros parametros = CarregaParametros();
    const QString cartoes = "SELECT CAR_NU_CARTAO FROM FIR_CARTAO WHERE " + coluna + " = ?1";
    clsRegistros excluidos;
    const bool feito = grava([&] {
        excluidos = le(cartoes, {valor});
        executa("DELETE FROM FIR_IMAGEM_CARTAO WHERE IMG_NU_CARTAO IN (" + cartoes + ')', {valor});
        executa("DELETE FROM FIR_CARTAO WHERE " + coluna + " = ?1", {valor});
        for (const QString &sql : demais) executa(sql, {valor});
        return QString();
    });
    if (!feito) return false;
    for (const auto &cartao : excluidos) afastaArquivo(parametros, cartao["CAR_NU_CARTAO"].toLongLong());
    return true;
}

bool excluiCliente(qint64 codigo)
{
    return excluiCartoes("FCL_CO_CLIENTE", codigo,
                         {"DELETE FROM FIR_REPRESENTANTE WHERE REP_NU_JURIDICA = ?1 OR REP_NU_FISICA = ?1",
                          "DELETE FROM FIR_CLIENTE WHERE FCL_CO_CLIENTE = ?1"});
}

bool excluiCartao(qint64 numero) { return excluiCartoes("CAR_NU_CARTAO", numero); }

std::optional<Pessoa> pessoa(qint64 codigo)
{
    const QVariantMap cliente = codigo ? leCliente(codigo) : QVariantMap();
    if (cliente.isEmpty()) return {};
    const QString cpf = cliente["FCL_CPF"].toString().trimmed();
    Pessoa conjuge;
    conjuge.nome = cliente["FCL_NOME_CONJUGUE"].toString();
    Pessoa p;
    p.livro = Banco::Notas;
    p.assento.id = codigo;
    p.assento.livro = cpf.isEmpty() ? cliente["FCL_CNPJ"].toString() : cpf;
    p.nome = cliente["FCL_NO_CLIENTE"].toString();
    p.conjuge = conjuge;
    return p;
}

QVariantMap leCartao(qint64 cliente) { return leLinha("FIR_CARTAO", cliente, "FCL_CO_CLIENTE"); }

qint64 proximoCartao()
{
    clsTransacao t({Banco::Notas});
    const qint64 numero = AutoNumeracao("PAF_NU_CARTAO_AUTO", "FIR_CARTAO", "CAR_NU_CARTAO");
    return t.grava() ? numero : 0;
}

bool incluiCartao(qint64 cliente, qint64 numero, const QVariantMap &valores, const QByteArray &imagem)
{
    Parametros parametros;
    const bool incluido = grava([&]() -> QString {
        if (existe("FIR_CARTAO", "CAR_NU_CARTAO", numero)) return "Número de cartão já cadastrado.";
        if (existe("FIR_CARTAO", "FCL_CO_CLIENTE", cliente)) return "O cliente já possui cartão de assinatura.";
        if (!existe("FIR_CLIENTE", "FCL_CO_CLIENTE", cliente)) return outroExcluiu;
        parametros = CarregaParametros();
        QVariantMap linha = valores;
        linha["CAR_NU_CARTAO"] = numero;
        linha["FCL_CO_CLIENTE"] = cliente;
        linha["CAR_CAMINHO_IMAGEM"] = caminhoSemUnidade(parametros, numero);
        incluiLinha("FIR_CARTAO", linha);
        executa("DELETE FROM FIR_IMAGEM_CARTAO WHERE IMG_NU_CARTAO = ?", {numero}); // left by a card that once had the number
        return imagem.isEmpty() ? "" : poeImagem(parametros, numero, imagem);
    });
    if (incluido && imagem.isEmpty()) afastaArquivo(parametros, numero); // such a card may have left a file, too
    return incluido;
}

bool gravaImagem(qint64 cartao, const QByteArray &imagem)
{
    return grava([&] { return poeImagem(CarregaParametros(), cartao, imagem); });
}

bool alteraCartao(qint64 numero, const QVariantMap &antes, const QVariantMap &agora)
{
    return gravaAlteracao(Banco::Notas, "FIR_CARTAO", {{"CAR_NU_CARTAO", numero}}, antes, agora);
}

QString Signatario::documentoFormatado() const
{
    return empresa ? Functions::FormataCNPJ(documento) : Functions::FormataCPF(documento);
}

static Signatario signatario(const clsRegistros::Linha &linha)
{
    const bool empresa = linha["FCL_TIPO_CLIENTE"].toUpper() == "J";
    return {linha["FCL_CO_CLIENTE"].toLongLong(), linha["cartao"].toLongLong(), linha["FCL_NO_CLIENTE"],
            linha[empresa ? "FCL_CNPJ" : "FCL_CPF"], empresa};
}

static QList<Signatario> AdicionaRepresentantes(qint64 empresa)
{
    const char *comCartao = R"(
        SELECT c.*, min(CAR_NU_CARTAO) AS cartao, REP_ASSINA_CONJ
        FROM FIR_REPRESENTANTE
        JOIN FIR_CLIENTE c ON c.FCL_CO_CLIENTE = REP_NU_FISICA
        JOIN FIR_CARTAO USING (FCL_CO_CLIENTE)
        WHERE REP_NU_JURIDICA = ? AND upper(coalesce(CAR_CANCELADO, '')) <> 'S' AND (NOT ? OR REP_DT_VENCIMENTO >= ?)
        GROUP BY REP_NU_FISICA
        ORDER BY FCL_NO_CLIENTE COLLATE PT)";
    QList<Signatario> lista;
    for (const auto &linha : le(comCartao, {empresa, int(CarregaParametros().VencimentoRepresentante), Estacao::hoje()})) {
        Signatario representante = signatario(linha);
        representante.soEmConjunto = sim(linha["REP_ASSINA_CONJ"]);
        if (!representante.empresa) lista << representante;
    }
    return lista;
}

QList<Signatario> signatarios(qint64 cliente)
{
    const clsRegistros achado = le("SELECT c.*, CAR_NU_CARTAO AS cartao, CAR_CANCELADO, CAR_SINAL_PUBLICO FROM FIR_CLIENTE c "
                                   "LEFT JOIN FIR_CARTAO USING (FCL_CO_CLIENTE) WHERE c.FCL_CO_CLIENTE = ? ORDER BY cartao",
                                   {cliente});
    if (!achado.RecordCount()) return {};
    const Signatario titular = signatario(*achado.begin());
    const auto recusa = [&](const char *motivo) {
        mensagem("Não é possível reconhecer a firma do cliente " + titular.nome + motivo, Icone::Critico);
        return QList<Signatario>();
    };
    if (sim(achado["CAR_CANCELADO"])) return recusa(" pois seu cartão de firma foi cancelado.");
    if (sim(achado["CAR_SINAL_PUBLICO"]))
        return recusa(" pois está cadastrado como sinal público.\n"
                      "Somente é possível reconhecer firma deste cliente como representante de pessoa jurídica.");
    if (titular.empresa) return QList{titular} + AdicionaRepresentantes(cliente);
    if (!titular.cartao)
        return recusa(" pois o mesmo não possui cartão de assinatura cadastrado no sistema.\n"
                      "Somente é possível reconhecer firma de clientes que tenham cartão de assinatura.");
    return {titular};
}

QString ValidaRepresentantes(const QList<Signatario> &lista)
{
    if (lista.isEmpty() || !lista[0].empresa) return "";
    if (lista.size() == 1)
        return "Não há nenhum representante cadastrado para a empresa informada. Cadastre representantes para esta empresa para "
               "poder reconhecer firma de pessoa juridíca.";
    return lista.size() == 2 && lista[1].soEmConjunto ? "O cliente selecionado somente assina em conjunto." : "";
}
} // namespace Firmas
