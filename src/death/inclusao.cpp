#include "death/inclusao.h"
#include "core/records/codigos.h"
#include "core/sessao.h"
#include "death/frmObito.h"
#include "death/frmObitoSimplificado.h"

void itmNovo_Click() { abreInclusao<frmObito>(Acesso.ObIncluiNovo, AcaoRegistro::Novo); }
void itmSimpliObito_Click() { abreInclusao<frmObitoSimplificado>(Acesso.ObIncluiNovo, AcaoRegistro::Novo); }
void itmAntigo_Click() { abreInclusao<frmObito>(Acesso.ObIncluiNovo, AcaoRegistro::Especial); }
void na_cadnati_Click() { abreInclusao<frmObito>(Acesso.ObIncluiNovo, AcaoRegistro::NatimortoNovo); }
void itmSegundaViaNatimorto_Click() { abreInclusao<frmObito>(Acesso.ObIncluiNovo, AcaoRegistro::NatimortoAntigo); }

QString ultimoObito()
{
    const QByteArray obitos = "(SELECT * FROM OBITO WHERE " + Onde::igual("cd_tipo", Ob::Tipo::Obito).toUtf8() + ')';
    return ultimoTermo({Banco::OB, "OB_SISTEMA", obitos.constData(), "nu_registro", "C",
                        "Registro de Óbito:  Último Registro-> Termo: %1,  Livro:%2, Folha: %3- Nome: %4"});
}
