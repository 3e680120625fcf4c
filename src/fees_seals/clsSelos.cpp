#include "fees_seals/clsSelos.h"
#include "core/records/RegistroGravado.h"
#include "fees_seals/frmSelos.h"

std::optional<clsSelos::Ato> clsSelos::atoDoRegistro(Banco livro, qint64 id, const QString &descricao)
{
    if (!id) return Ato();
    const auto r = RegistroGravado::emVigor(livro, id);
    if (!r) return {};
    const QString nomes = livro == Banco::CA ? r->nome + " e  " + r->conjuge : r->nome;
    return Ato{.termo = QString::number(r->termo),
               .livro = r->livro,
               .folha = r->folha,
               .data = r->data,
               .descricao = descricao + nomes,
               .id = id,
               .registrado = {r->tipo, r->nome, r->conjuge}};
}

void clsSelos::ChamaTeleDeAtivaSelo(const Ato &ato)
{
    const auto f = nova<frmSelos>();
    f->recebe(ato);
    f->mostraModal();
}
