#include "core/records/RegistroGravado.h"
#include "core/records/auditoria.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/records/livros.h"

namespace {
/// What leaves the office of a book's records, beside what the book tells of itself.
struct LivroCertificado {
    const LivroRegistro &registro;
    TipoRegistro tipo;
    const char *nome, *conjuge; ///< columns
    QString clsPermissao::*certifica, clsPermissao::*audita;
};

const LivroCertificado *procura(Banco banco)
{
    static const LivroCertificado livros[] = {{livroNascimentos(), TipoRegistro::Nascimento, "no_pessoa", "NULL",
                                               &clsPermissao::NaImpriCertidao, &clsPermissao::NaGeraLog},
                                              {livroCasamentos(), TipoRegistro::Casamento, "no_noivo", "no_noiva",
                                               &clsPermissao::CaImpriCertidao, &clsPermissao::CaGeraLog},
                                              {livroObitos(), TipoRegistro::Obito, "no_pessoa", "no_conjuge",
                                               &clsPermissao::ObImpriCertidao, &clsPermissao::ObGeraLog}};
    const auto *achado = std::ranges::find_if(livros, [&](const LivroCertificado &l) { return l.registro.banco == banco; });
    return achado == std::end(livros) ? nullptr : achado;
}

const LivroCertificado &livroCertificado(Banco banco) { return *procura(banco); }

std::nullopt_t recusa(const char *texto)
{
    mensagem(texto, Icone::Critico);
    return std::nullopt;
}
} // namespace

bool RegistroGravado::conhece(Banco livro) { return procura(livro); }

std::optional<RegistroGravado> RegistroGravado::emVigor(Banco livro, qint64 id)
{
    const LivroCertificado &l = livroCertificado(livro);
    const LivroRegistro &registro = l.registro;
    const clsRegistros r = clsBaseRc(livro).Executa(
        QString("SELECT %1 AS termo, nu_livro, nu_folha, nu_matriculaCNJ, %2 AS data, %3 AS nome, "
                "%4 AS conjuge, %5 AS situacao FROM %6 WHERE %7 = ?")
            .arg(registro.termo, registro.data, l.nome, l.conjuge, registro.situacao, registro.tabela(), registro.chave),
        {id});
    if (!r) return {};
    if (!r.RecordCount()) return recusa("Registro não encontrado!!");
    if (r.valor("situacao").toInt() != registroEmVigor) return recusa("Registro já cancelado!!");
    return RegistroGravado{.banco = livro,
                           .tipo = l.tipo,
                           .id = id,
                           .termo = r.valor("termo").toLongLong(),
                           .livro = r["nu_livro"],
                           .folha = r["nu_folha"],
                           .matricula = r["nu_matriculaCNJ"],
                           .data = r.valor("data").toDate(),
                           .nome = r["nome"],
                           .conjuge = r["conjuge"]};
}

std::optional<RegistroGravado> RegistroGravado::certificavel(Banco livro, qint64 id, SemTermo semTermo)
{
    auto r = emVigor(livro, id);
    const bool processo = r && livro == Banco::CA && r->termo <= 0;
    if (!r || (processo && semTermo == SemTermo::DaPapeis)) return r;
    if (!podeCertificar(livro)) return {};
    if (processo) return recusa("Este casamento ainda não foi realizado: sem termo não há certidão.");
    return r;
}

void RegistroGravado::anotaCertidao() const
{
    if (Acesso.*livroCertificado(banco).audita == "S") auditaMovimento(banco, termo, "IMPR.CERTIDÃO");
}

bool podeCertificar(Banco livro) { return podeImprimir(Acesso.*livroCertificado(livro).certifica); }

bool podeImprimir(const QString &direito, Banco livro, qint64 id)
{
    return podeImprimir(direito) && (!id || RegistroGravado::emVigor(livro, id));
}
