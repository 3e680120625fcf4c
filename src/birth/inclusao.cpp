#include "birth/inclusao.h"
#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "birth/frmSuperReduzida.h"
#include "core/sessao.h"

void na_cadastro_Click() { abreInclusao<frmNascimento>(Acesso.NaIncluiNovo, AcaoRegistro::Novo); }
void itmSimpli_Click() { abreInclusao<frmSegundaViaNA>(Acesso.NaIncluiNovo, AcaoRegistro::Novo); }
void itmRegEspNa_Click() { abreInclusao<frmNascimento>(Acesso.NaIncluiNovo, AcaoRegistro::Especial); }

void abreSuperReduzida(Banco livro, QWidget *dono)
{
    if (!podeIncluir(frmSuperReduzida::direito(livro))) return;
    const auto j = janela<frmSuperReduzida>();
    j->abreLivro(livro);
    j->mostraModal(dono);
}

QString ultimoNascimento()
{
    return ultimoTermo({Banco::NA, "NA_SISTEMA", "NASCIMENTO", "cd_registro", "A",
                        "Registro de Nascimento: Último Registro-> Termo: %1, Livro:%2, Folha: %3, Nome: %4"});
}
