#include "exports/national_centre/cargaCRC.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "exports/national_centre/RegistroCRC.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/queda.h"

using namespace CargaCRC;

static constexpr int lngRegistrosPorArquivo = 200;
static constexpr int marcaDeErro = 99; ///< in INDICE, which otherwise belongs to the index export

static const LivroCRC &descricao(Livro livro)
{
    static const std::array todos{&nascimentosCRC, &casamentosCRC, &obitosCRC};
    return *todos[livro];
}

Banco CargaCRC::bancoDe(Livro livro) { return std::array{Banco::NA, Banco::CA, Banco::OB}[livro]; }

namespace {
enum Envio { Inclusao, Alteracao }; ///< a record goes to the centre for the first time, or again after a change

/// What goes to the centre: some rows of a result.
struct Pendentes {
    clsRegistros lidos;
    QList<int> linhas;
};

/// The one selection of a book, which serves the count, the check, the files and the mark.
struct Registros {
    Livro livro;
    const Selecao &selecao;
    const LivroCRC &dados = descricao(livro);
    clsBaseRc base{bancoDe(livro)};

    QString noPeriodo() const { return QString("%1 >= ? AND %1 < ? AND %2").arg(dados.data, dados.condicao); }
    /// Who was registered or typed after the last load still has to go: what was sent has its mark.
    QVariantList dias() const
    {
        const QDate inicio = selecao.reprocessar ? selecao.inicio : selecao.inicio.addMonths(-1);
        return {inicio, selecao.fim.addDays(1)};
    }
    QString pendentes(Envio envio) const
    {
        // What the centre holds is put right there, however old the record is.
        if (envio == Alteracao)
            return QString("status_crc = 'A' AND %1 AND (dt_geracao_crc IS NOT NULL OR %2)").arg(dados.condicao, noPeriodo());
        return noPeriodo() +
               (selecao.reprocessar ? " AND coalesce(status_crc, 'I') IN ('I', 'G')" : " AND coalesce(status_crc, 'I') = 'I'");
    }
    clsRegistros le(const QString &colunas, const QString &condicao, const QString &ordem)
    {
        const QString sql = "SELECT %1.%2 AS chave, %3 FROM %1 %4 WHERE %5 ORDER BY %6, chave";
        return base.Executa(sql.arg(dados.tabela, dados.chave, colunas, dados.juncoes, condicao, ordem), dias());
    }
    /// Nobody can complete a record that is no longer in force: a faulty one stays here. Nothing: a read failed.
    std::optional<Pendentes> lePendentes(Envio envio, const CodigosCRC &codigos)
    {
        Pendentes p{le(QString(dados.colunas) + ", " + dados.situacao + " AS situacao", pendentes(envio), dados.ordem), {}};
        if (!p.lidos) return {};
        for (const auto &linha : p.lidos)
            if (!linha.valor("situacao").toInt() || !dados.incompleto({linha, envio == Alteracao, codigos})) p.linhas << linha.n;
        return p;
    }
    void altera(const QString &valores, const QString &condicao, const QVariantList &presos)
    {
        base.ExeCommand(QString("UPDATE %1 SET %2 WHERE %3").arg(dados.tabela, valores, condicao), presos);
    }
};

/// One run, inside its transaction. It remembers its files, so that a failure can take them away.
class Rodada {
public:
    Rodada(const QString &cns, const CodigosCRC &codigos, const Andamento &andamento)
        : cns(cns), codigos(codigos), andamento(andamento)
    {
    }
    /// The number of records that went into files and are marked.
    std::optional<int> envia(Livro livro, const Selecao &selecao, Envio envio);
    QStringList arquivos;
    QString naoGravado;
    bool talvezMarcados = false; ///< nobody knows whether the transaction was stored

private:
    Xml documento(const LivroCRC &dados, const Pendentes &pendentes, int primeira, Envio envio) const;
    const QString cns;
    const CodigosCRC &codigos;
    const Andamento &andamento;
};
} // namespace

int CargaCRC::total(const Contagens &contagens)
{
    int soma = 0;
    for (const Contagem &contagem : contagens) soma += contagem.inclusoes + contagem.alteracoes;
    return soma;
}

std::optional<Conferencia> CargaCRC::confere(Livro livro, const Selecao &selecao)
{
    const CodigosCRC codigos;
    if (!codigos) return {};
    Registros registros{livro, selecao};
    const LivroCRC &dados = registros.dados;
    const auto inclusoes = registros.lePendentes(Inclusao, codigos);
    if (!inclusoes) return {};
    const auto alteracoes = registros.lePendentes(Alteracao, codigos);
    if (!alteracoes) return {};

    const QString marcados = registros.noPeriodo() + QString(" AND INDICE = %1").arg(marcaDeErro);
    clsTransacao transacao({bancoDe(livro)});
    registros.altera("INDICE = 0", marcados, registros.dias());
    for (const int n : inclusoes->linhas) {
        const clsRegistros::Linha linha{&inclusoes->lidos, n};
        if (dados.incompleto({.linha = linha, .alteracao = false, .codigos = codigos}))
            registros.altera("INDICE = ?", QString("%1 = ?").arg(dados.chave), {marcaDeErro, linha.valor("chave")});
    }
    const clsRegistros erros = registros.le(dados.colunasErro, marcados, dados.ordemErro);
    if (!transacao.grava()) return {};
    return Conferencia{{int(inclusoes->linhas.size()), int(alteracoes->linhas.size())}, erros};
}

Xml Rodada::documento(const LivroCRC &dados, const Pendentes &pendentes, int primeira, Envio envio) const
{
    const QString elemento = QString("REGISTRO") + dados.assunto + (envio == Alteracao ? "ALTERACAO" : "INCLUSAO");
    Xml xml;
    xml.abre("CARGAREGISTROS");
    xml.poe("VERSAO", primeira == 0 ? "2.6" : "2.1"); // the centre gets continuation files under the older number
    xml.poe("ACAO", "CARGA");
    xml.poe("CNS", cns);
    xml.abre(dados.movimento);
    for (const int n : pendentes.linhas.mid(primeira, lngRegistrosPorArquivo)) {
        const RegistroCRC registro{{&pendentes.lidos, n}, envio == Alteracao, codigos};
        xml.abre(elemento);
        xml.poe("INDICEREGISTRO", registro["chave"]);
        if (envio == Alteracao) {
            const QString complemento = "60"; // the reason "information that the first load lacked"
            xml.poe("REGISTROINVISIVEL", "N");
            xml.poe("CODIGOMOTIVOALTERACAO", registro.nulo("cod_alteracao_crc") ? complemento : registro["cod_alteracao_crc"]);
            xml.poe("DATAAVERBACAO");
        }
        dados.escreve(xml, registro);
        xml.fecha(elemento);
    }
    xml.fecha(dados.movimento);
    xml.fecha("CARGAREGISTROS");
    return xml;
}

std::optional<int> Rodada::envia(Livro livro, const Selecao &selecao, Envio envio)
{
    Registros registros{livro, selecao};
    const auto pendentes = registros.lePendentes(envio, codigos);
    if (!pendentes) return {};
    const int todos = int(pendentes->linhas.size());
    const QString nome =
        QString(pasta) + registros.dados.sigla + (envio == Alteracao ? "_ALT_" : "_INC_") + Estacao::hoje().toString("yyyyMMdd");
    for (int primeira = 0; primeira < todos; primeira += lngRegistrosPorArquivo) {
        if (arquivos.isEmpty()) Functions::GuardaAnteriores(pasta, "*.*");
        const QString caminho = nome + QString("_%1.xml").arg(primeira / lngRegistrosPorArquivo + 1);
        const bool ocupado = Caminhos::existe(caminho); // by an earlier file that could not make room
        if (ocupado || !documento(registros.dados, *pendentes, primeira, envio).grava(caminho)) {
            naoGravado = caminho;
            return {};
        }
        arquivos << caminho;
        if (andamento) andamento(livro, std::min(primeira + lngRegistrosPorArquivo, todos), todos);
    }
    for (const int n : pendentes->linhas)
        registros.altera("status_crc = 'G', dt_geracao_crc = ?", QString("%1 = ?").arg(registros.dados.chave),
                         {Estacao::hoje(), clsRegistros::Linha{&pendentes->lidos, n}.valor("chave")});
    return todos;
}

static std::optional<Contagens> enviaTodos(Rodada &rodada, const Selecao &selecao)
{
    clsTransacao transacao({Banco::NA, Banco::CA, Banco::OB});
    Contagens contagens;
    for (const Livro livro : {Nascimentos, Obitos, Casamentos}) {
        // Inclusions first: an alteration that is marked already would be sent again among the reprocessed records.
        const auto inclusoes = rodada.envia(livro, selecao, Inclusao);
        if (!inclusoes) return {};
        const auto alteracoes = rodada.envia(livro, selecao, Alteracao);
        if (!alteracoes) return {};
        contagens[livro] = {*inclusoes, *alteracoes};
    }
    if (transacao.grava()) return contagens;
    rodada.talvezMarcados = queda::talvezGravado();
    return {};
}

std::optional<Contagens> CargaCRC::gera(const Selecao &selecao, const Andamento &andamento)
{
    const clsRegistros cartorio = clsBaseRc(Banco::RC).Executa("SELECT nu_codigoServentia_CNJ FROM SISTEMA_CONFIG");
    if (!cartorio) return {};
    const CodigosCRC codigos;
    if (!codigos) return {};
    Rodada rodada(campoDe(*cartorio.begin(), "nu_codigoServentia_CNJ"), codigos, andamento);
    const auto contagens = enviaTodos(rodada, selecao);
    if (contagens || rodada.talvezMarcados) return contagens;
    for (const QString &arquivo : rodada.arquivos) Functions::ApagaArquivo(arquivo);
    if (!rodada.naoGravado.isEmpty()) avisaArquivoNaoGravado(rodada.naoGravado);
    return {};
}
