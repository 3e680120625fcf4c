#include "core/records/RegistroGravado.h"
#include "core/records/auditoria.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/records/registro.h"

namespace {
struct Guarda {
    Banco banco;
    TipoRegistro tipo;
    const char *tabela, *chave, *termo, *situacao, *data, *nome, *conjuge;
    QString clsPermissao::*certifica, clsPermissao::*audita;
};

const Guarda guardas[] = {{Banco::NA, TipoRegistro::Nascimento, "NASCIMENTO", "ID", "cd_registro", "cd_situacao", "dt_registro",
                           "no_pessoa", "NULL", &clsPermissao::NaImpriCertidao, &clsPermissao::NaGeraLog},
                          {Banco::CA, TipoRegistro::Casamento, "CASAMENTO", "nu_sequencia", "nu_registro", "cd_situacao_termo",
                           "dt_casamento", "no_noivo", "no_noiva", &clsPermissao::CaImpriCertidao, &clsPermissao::CaGeraLog},
                          {Banco::OB, TipoRegistro::Obito, "OBITO", "ID", "nu_registro", "CD_SITUACAO", "dt_cadastro",
                           "no_pessoa", "no_conjuge", &clsPermissao::ObImpriCertidao, &clsPermissao::ObGeraLog}};

const Guarda &guardaDe(Banco livro) { return *std::ranges::find(guardas, livro, &Guarda::banco); }

std::nullopt_t recusa(const char *texto)
{
    mensagem(texto, Icone::Critico);
    return std::nullopt;
}
} // namespace

bool RegistroGravado::guarda(Banco livro) { return std::ranges::count(guardas, livro, &Guarda::banco); }

std::optional<RegistroGravado> RegistroGravado::emVigor(Banco livro, qint64 id)
{
    const Guarda &g = guardaDe(livro);
    const clsRegistros r =
        clsBaseRc(livro).Executa(QString("SELECT %1 AS termo, nu_livro, nu_folha, nu_matriculaCNJ, %2 AS data, %3 AS nome, "
                                         "%4 AS conjuge, %5 AS situacao FROM %6 WHERE %7 = ?")
                                     .arg(g.termo, g.data, g.nome, g.conjuge, g.situacao, g.tabela, g.chave),
                                 {id});
    if (!r) return {};
    if (!r.RecordCount()) return recusa("Registro não encontrado!!");
    if (r.valor("situacao").toInt() != registroEmVigor) return recusa("Registro já cancelado!!");
    return RegistroGravado{.banco = livro,
                           .tipo = g.tipo,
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
    if (Acesso.*guardaDe(banco).audita == "S") auditaMovimento(banco, termo, "IMPR.CERTIDÃO");
}

bool podeCertificar(Banco livro) { return podeImprimir(Acesso.*guardaDe(livro).certifica); }

bool podeImprimir(const QString &direito, Banco livro, qint64 id)
{
    return podeImprimir(direito) && (!id || RegistroGravado::emVigor(livro, id));
}
