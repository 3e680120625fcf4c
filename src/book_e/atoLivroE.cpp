#include "book_e/atoLivroE.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/records/ligacao.h"
#include "core/records/paginas.h"
#include "core/records/registro.h"
#include "platform/mensagens.h"
#include "reference/chaves.h"

/// Book E as the rules that all books share see it. Its kinds name their columns each in their own way: see comoRegistro().
static LivroRegistro livroE()
{
    LivroRegistro livro{};
    livro.banco = Banco::LivroE;
    livro.termo = "termo";
    livro.data = "data";
    livro.tipo = [](const QVariantMap &) { return TipoLivro::LivroE; };
    return livro;
}

static qint64 numero(const QVariantMap &linha, const char *coluna) { return Functions::Valor(linha[coluna].toString()); }

QVariantMap atoLivroE::comoRegistro(const QVariantMap &linha) const
{
    return {{"termo", numero(linha, m_tipo.termo)},
            {"nu_livro", linha[m_tipo.livro]},
            {"nu_folha", linha[m_tipo.folha]},
            {"data", linha[m_tipo.data]}};
}

qint64 atoLivroE::tiraChave() const
{
    return ::proximaChave(Banco::LivroE, "E_PARAMETRO", m_tipo.contador, m_tipo.tabela, m_tipo.id);
}

qint64 atoLivroE::proximaChave() const
{
    clsTransacao t({Banco::LivroE});
    const qint64 id = tiraChave();
    return t.grava() ? id : 0;
}

QVariantMap atoLivroE::le(qint64 id) const { return leLinha(m_tipo.tabela, id, m_tipo.id); }

bool atoLivroE::mesmoLugar(const QVariantMap &a, const QVariantMap &b) const
{
    const auto igual = [&](const char *coluna) { return numero(a, coluna) == numero(b, coluna); };
    return igual(m_tipo.termo) && igual(m_tipo.livro) && igual(m_tipo.folha);
}

bool atoLivroE::ocupado(const QVariantMap &linha, bool soPorOutroTipo) const
{
    return !Functions::AtosLivroE(linha[m_tipo.termo].toString(), linha[m_tipo.livro].toString(), linha[m_tipo.folha].toString(),
                                  soPorOutroTipo ? m_tipo.janela : "")
                .isEmpty();
}

QVariantMap atoLivroE::oQueMuda(const QVariantMap &linha, const QVariantMap &antes) const
{
    LivroRegistro livro = livroE();
    livro.tabelas = {{m_tipo.tabela, "", true}};
    for (const CodigoLivroE &c : m_codigos) livro.codigos << LivroRegistro::Codigo{m_tipo.tabela, c.codigo, c.nome, c.uf};
    TabelasRegistro agora{{m_tipo.tabela, linha}};
    return mudancas(livro, agora, {{m_tipo.tabela, antes}}).value(m_tipo.tabela);
}

atoLivroE::Gravacao atoLivroE::inclui(qint64 &id, const QVariantMap &linha) const
{
    QVariantMap nova = oQueMuda(linha, {});
    for (const CodigoLivroE &c : m_codigos)
        if (linha[c.nome].toString().isEmpty()) nova.remove(c.codigo);
    nova[m_tipo.matricula] = novaMatricula(livroE(), comoRegistro(linha));

    clsTransacao t({Banco::LivroE});
    if (!t.aberta()) return Gravacao::Falhou;
    if (ocupado(linha)) return Gravacao::LugarOcupado;
    const QString existe = QString("SELECT 1 FROM %1 WHERE %2 = ?").arg(m_tipo.tabela, m_tipo.id);
    const bool livre = id && !clsBaseRc(Banco::LivroE).Executa(existe, {id}).RecordCount();
    const qint64 chave = livre ? id : tiraChave();
    nova[m_tipo.id] = chave;
    fixaPaginas(m_tipo, linha);
    incluiLinha(m_tipo.tabela, nova);
    if (!t.grava()) return Gravacao::Falhou;
    id = chave;
    return Gravacao::Gravado;
}

atoLivroE::Gravacao atoLivroE::altera(qint64 id, const QVariantMap &linha, const QVariantMap &antes) const
{
    QVariantMap muda = oQueMuda(linha, antes);
    clsTransacao t({Banco::LivroE, Banco::FI});
    if (!t.aberta()) return Gravacao::Falhou;
    const QVariantMap gravado = le(id);
    if (gravado.isEmpty()) { // deleted meanwhile
        desfazTransacao();
        mensagem("Registro não encontrado!!", Icone::Critico);
        return Gravacao::Falhou;
    }
    QVariantMap agora = gravado;
    agora.insert(muda);
    const bool fica = mesmoLugar(gravado, agora);
    if (ocupado(agora, fica)) return Gravacao::LugarOcupado;
    if (!fica)
        for (const QVariantMap &lugar : {gravado, agora}) fixaPaginas(m_tipo, lugar);

    muda[m_tipo.matricula] = novaMatricula(livroE(), comoRegistro(agora));
    clsBaseRc(Banco::LivroE)
        .ExeCommand(QString("UPDATE %1 SET %2 = ? WHERE %3 = ?").arg(m_tipo.tabela, muda.keys().join(" = ?, "), m_tipo.id),
                    muda.values() << id);
    // To a seal page "12" is not "012". While another act stands in the old one, those there may be that one's.
    const bool outraGrafia = muda.contains(m_tipo.termo) || muda.contains(m_tipo.livro) || muda.contains(m_tipo.folha);
    if (outraGrafia && t.aberta() && (fica || !ocupado(gravado))) mudaSelos(livroE(), comoRegistro(gravado), comoRegistro(agora));
    return t.grava() ? Gravacao::Gravado : Gravacao::Falhou;
}

bool atoLivroE::exclui(qint64 id) const
{
    clsTransacao t({Banco::LivroE});
    const QVariantMap ato = le(id);
    clsBaseRc(Banco::LivroE).ExeCommand(QString("DELETE FROM %1 WHERE %2 = ?").arg(m_tipo.tabela, m_tipo.id), {id});
    devolvePaginas(m_tipo, ato);
    return t.grava();
}
