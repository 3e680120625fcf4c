#include "annotations/averbacao.h"
#include "annotations/anotacoesDoAto.h"
#include "annotations/livros.h"
#include "annotations/tipos.h"
#include "core/Functions.h"
#include "core/records/frmCodCRC.h"
#include "core/records/gemeos.h"
#include "core/records/ligacao.h"
#include "core/records/listas.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"
#include "reference/chaves.h"

using Functions::LimpaTextoSql;

static qint64 insere(const Averbacao &a, const LugarNoArquivo &arquivo)
{
    clsBaseRc base(Banco::FI);
    const qint64 id = proximaChave(Banco::FI, "CONTADOR", "id_cadavb", "AV_CADASTRO", "ID");
    if (!id) return 0;
    base.ExeCommand("INSERT INTO AV_CADASTRO (ID, id_quem, CD_DESTINO, id_destino, NOME_AVB, CAIXA_AVB, TERMO_AVB, TEXTO_AVB, "
                    "DT_AVB, usuario_avb) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
                    {id, int(a.quem), int(a.destino), a.id, a.titulo.trimmed(), arquivo.caixa, arquivo.posicao,
                     LimpaTextoSql(a.texto), Estacao::hoje(), Config.Usuario});
    return base.DadosOK() ? id : 0;
}

/// The type of that name, else the one with the code, whatever it is called now.
static QString nomeDoTipo(const QString &nome, int codigo)
{
    const clsRegistros tipo = clsBaseRc(Banco::FI).Executa(
        "SELECT nome_avb FROM AV_TIPO WHERE nome_avb = ?1 COLLATE PT OR cd_avb = ?2 ORDER BY nome_avb = ?1 COLLATE PT DESC",
        {nome, codigo});
    return tipo.RecordCount() ? tipo["nome_avb"] : nome;
}

qint64 gravaAverbacao(const Averbacao &averbacao)
{
    Averbacao a = averbacao;
    if (a.titulo == QString(comunicacaoDeCasamento))
        a.titulo = nomeDoTipo(a.titulo, tipoComunicacaoDeCasamento);
    else if (a.titulo == QString(comunicacaoDeFalecimento))
        a.titulo = nomeDoTipo(a.titulo, tipoComunicacaoDeFalecimento);
    return insere(a, {});
}

QString LugarNoArquivo::rotulo() const { return QString("%1/%2").arg(caixa, 3, 10, QChar('0')).arg(posicao, 4, 10, QChar('0')); }

/// The next position in the current box of the archive; the counter moves past it.
static LugarNoArquivo tomaLugar()
{
    const clsRegistros lugar = clsBaseRc(Banco::RC).Executa("UPDATE SISTEMA_CONFIG SET nu_posi_avb = coalesce(nu_posi_avb, 0) + "
                                                            "1 RETURNING nu_caixa_avb, nu_posi_avb - 1 AS posicao");
    return {lugar["nu_caixa_avb"].toLongLong(), lugar["posicao"].toLongLong()};
}

static bool semNome(const QString &nome) { return semRisco(nome).isEmpty() || desconhecido(nome); }

QVariantMap outroDeclarante(NovaFiliacao::Lado lado, const QVariantMap &declarante, const QVariantMap &pais)
{
    using enum Na::Declarante;
    const QList<Na::Declarante> doPai{Pai, AvoPaterno, AvoPaterna, TioPaterno, TiaPaterna},
        daMae{Mae, AvoMaterno, AvoMaterna, TioMaterno, TiaMaterna};
    if (declarante.isEmpty() || declarante["cd_pessoa"].isNull()) return {};
    const auto quem = Na::Declarante(declarante["cd_pessoa"].toInt());
    const bool osDois = quem == OsPais, daFamilia = (lado == NovaFiliacao::Lado::Pai ? doPai : daMae).contains(quem);
    if (!osDois && !daFamilia) return {};
    QVariantMap muda{{"cd_pessoa", int(OutrasPessoas)}};
    const auto nome = [&](Na::Declarante genitor, const char *coluna) {
        return osDois || quem == genitor ? semRisco(pais[coluna].toString()) : QString();
    };
    if (declarante["no_nome"].toString().trimmed().isEmpty()) // a parent may stand in his own box alone
        muda["no_nome"] = juntaPreenchidas({nome(Pai, "no_pai"), nome(Mae, "no_mae")}, " e ");
    return muda;
}

/// What a recognition or an adoption changes in the birth.
struct Filiacao {
    TabelasRegistro colunas;
    bool outroGenitor = false;
};

static Filiacao filiacao(const NovaFiliacao &f, qint64 nascimento)
{
    const auto limpo = [](const QString &nome) { return LimpaTextoSql(nome.trimmed()); };
    Filiacao nova;
    if (!limpo(f.nome).isEmpty()) nova.colunas["NASCIMENTO"]["no_pessoa"] = limpo(f.nome);
    if (f.lado == NovaFiliacao::Lado::Nenhum || limpo(f.genitor).isEmpty()) return nova;
    const QString lado = f.lado == NovaFiliacao::Lado::Pai ? "pai" : "mae";
    QVariantMap &dosPais = nova.colunas["NA_PAIS"], &dosAvos = nova.colunas["NA_AVOS"];
    dosPais["no_" + lado] = limpo(f.genitor);
    dosAvos = {{"no_pai_" + lado, limpo(f.avoM)}, {"no_mae_" + lado, limpo(f.avoF)}};

    const QVariantMap pais = leLinha("NA_PAIS", nascimento);
    const QString antes = pais["no_" + lado].toString().trimmed();
    if (antes.compare(limpo(f.genitor), Qt::CaseInsensitive) == 0) return nova;
    dosPais["fa_" + lado] = 0; // who died was the former parent
    dosAvos.insert({{"fa_pai_" + lado, "N"}, {"fa_mae_" + lado, "N"}});
    nova.outroGenitor = !semNome(antes);
    for (const auto &[coluna, valor] : pais.asKeyValueRange())
        if (coluna.endsWith('_' + lado) && riscado(valor.toString()) && !dosPais.contains(coluna)) dosPais[coluna] = "";
    if (!nova.outroGenitor) // then these were only proposed by the birth's window
        for (const char *proposta : {"no_nac_", "no_cidade_ender_", "cd_cidade_ender_", "no_uf_ender_"})
            dosPais[proposta + lado] = "";
    const QVariantMap outro =
        nova.outroGenitor ? outroDeclarante(f.lado, leLinha("NA_DECLARANTE", nascimento), pais) : QVariantMap();
    if (!outro.isEmpty()) nova.colunas["NA_DECLARANTE"] = outro;
    return nova;
}

/// Whether the annotated record is still there. If not, the open transaction is undone and the clerk is told.
static bool existe(const Averbacao &a)
{
    const LivroAverbado &livro = livroAverbado(a.destino);
    const clsRegistros achado =
        clsBaseRc(livro.registro.banco)
            .Executa(QString("SELECT 1 FROM %1 WHERE %2 = ?").arg(livro.registro.tabela(), livro.registro.chave), {a.id});
    if (achado.RecordCount()) return true;
    desfazTransacao();
    if (achado) mensagem("Registro não encontrado!!", Icone::Critico);
    return false;
}

std::optional<AverbacaoGravada> arquivaAverbacao(const PedidoAverbacao &pedido)
{
    Averbacao a = pedido.averbacao;
    const LivroAverbado &livro = livroAverbado(a.destino);
    const Banco banco = livro.registro.banco;
    const AnotacoesDoAto anotacoes = pedido.cancela ? AnotacoesDoAto::desfaz(a.destino, a.id) : AnotacoesDoAto();
    clsTransacao t({Banco::RC, Banco::FI, banco, pedido.dosConjuges.isEmpty() ? banco : Banco::NA});
    if (!t.aberta() || !existe(a) || !std::ranges::all_of(pedido.dosConjuges, existe)) return {};

    const QVariantMap nascimento = pedido.filiacao ? leLinha("NASCIMENTO", a.id) : QVariantMap();
    if (pedido.filiacao && nascimento["cd_situacao"].toInt() != registroEmVigor) {
        desfazTransacao();
        mensagem("Registro já cancelado!!", Icone::Critico);
        return {};
    }

    const LugarNoArquivo arquivo = pedido.arquivo ? *pedido.arquivo : tomaLugar();
    a.texto = LimpaTextoSql(a.texto) + " Arquivado: " + arquivo.rotulo();
    const qint64 id = insere(a, arquivo);
    if (!id) return {};
    for (const Averbacao &doConjuge : pedido.dosConjuges)
        if (!insere(doConjuge, arquivo)) return {};

    const Filiacao nova = pedido.filiacao ? filiacao(*pedido.filiacao, a.id) : Filiacao();
    TabelasRegistro muda = nova.colunas;
    if (!muda.isEmpty() && !nascimento["dt_geracao_crc"].isNull())
        muda["NASCIMENTO"].insert({{"status_crc", "A"}, {"cod_alteracao_crc", frmCodCRC::motivoFiliacao}});
    if (pedido.cancela) muda[livro.registro.tabela()][livro.registro.situacao] = registroCancelado;
    if (nova.colunas["NASCIMENTO"].contains("no_pessoa")) {
        QVariantMap agora = nascimento;
        agora.insert(nova.colunas["NASCIMENTO"]);
        corrigeNosGemeos(nascimento, agora);
    }
    for (const auto &[tabela, colunas] : muda.asKeyValueRange())
        if (!gravaLinha(qPrintable(tabela), a.id, colunas, livro.registro.chave)) return {};
    if (!nova.colunas.isEmpty()) voltaAoIndice(livro.registro, a.id);
    if (pedido.cancela && a.destino == Averbacao::Destino::Nascimento) saiDosGemeos(a.id);
    anotacoes.grava();
    if (!t.grava()) return {};
    return AverbacaoGravada{id, a, arquivo, pedido.cancela, nova.colunas, nova.outroGenitor};
}
