#include "core/mdFuncoes.h"
#include "core/clsRotinas.h"
#include "core/globais.h"
#include "core/textos.h"
#include "platform/mensagens.h"

QString mdFuncoes::retornaCampo(const char *campo, const char *tabela, const char *chave, const QVariant &valor)
{
    clsBaseRc base(Banco::RC);
    const QString sql = QString("SELECT %1 FROM %2 WHERE %3 = ? COLLATE PT LIMIT 1").arg(campo, tabela, chave);
    return base.Executa(sql, {valor}).valor(campo).toString().trimmed(); // a code that is not found is "", not "0"
}

QString mdFuncoes::CodigoCidade(const QString &cidade, const QString &uf)
{
    clsBaseRc base(Banco::RC);
    const QString sql = "SELECT CODIGO FROM SISTEMA_CIDADE WHERE rowid IN nome_igual('SISTEMA_CIDADE', 'no_cidade', ?) "
                        "AND CD_ESTADO = ? COLLATE PT LIMIT 1";
    return base.Executa(sql, {cidade, uf}).valor("CODIGO").toString();
}

QString mdFuncoes::CodigoProfissao(const QString &profissao)
{
    if (profissao.trimmed().isEmpty()) return "";
    const QString sql = "SELECT codigo FROM SISTEMA_PROFISSAO WHERE rowid IN nome_igual('SISTEMA_PROFISSAO', 'no_profissao', ?)";
    const QString codigo = clsBaseRc(Banco::RC).Executa(sql, {profissao}).valor("codigo").toString();
    // The acts keep the list's codes 1 and 2 as negative ones; -2 is "other".
    if (codigo == "1") return "-1";
    return codigo == "2" || codigo.isEmpty() ? "-2" : codigo;
}

qint64 mdFuncoes::NumeroDoLivro(const QString &livro)
{
    constexpr int serieAuxiliar = 5000; // B and B AUX share one table, and so do C and C AUX
    return SoNumeros(livro).toLongLong() + (livro.contains("AUX", Qt::CaseInsensitive) ? serieAuxiliar : 0);
}

qint64 mdFuncoes::ChaveImagem(const QString &termo, const QString &livro)
{
    return (SoNumeros(termo) + comZeros(NumeroDoLivro(livro), 4)).toLongLong();
}

int mdFuncoes::ContaImagens(const char *tabela, qint64 id, qint64 chave)
{
    const QString sql = "SELECT (SELECT count(*) FROM %1 WHERE ID_IMAGEM = ?1) + "
                        "EXISTS (SELECT 1 FROM %1 WHERE CD_IMA_FRENTE IN (?2, ?3)) + "
                        "EXISTS (SELECT 1 FROM %1 WHERE CD_IMA_VERSO IN (?2, ?3)) AS n";
    return clsBaseRc(Banco::LivroE).Executa(sql.arg(tabela), {id, chave, ChavePropria(id)})["n"].toInt();
}

QString mdFuncoes::LegendaDigitalizacao(int imagens)
{
    if (!imagens) return "&Digitalizar";
    return QString::number(imagens) + (imagens == 1 ? "-&Digitalização" : " - &Digitalizações");
}

bool mdFuncoes::CopiaArquivoShell(const QString &origem, const QString &destino)
{
    const bool copiado = clsRotinas::Copy(origem, destino);
    if (!copiado) mensagem("Falha na cópia!!!", Icone::Critico);
    return copiado;
}
