#include "death/frmCancelaObi.h"
#include "annotations/anotacoesDoAto.h"
#include "core/records/livros.h"

frmCancelaObi::frmCancelaObi()
    : clsCancelamento("frmCancelaObi", "Cancelar Registro de Óbito", {livroObitos(), "ID", "OBITO.CANCELADO", ""})
{
    GridRegistros->colunas({{"Nome", 3000}, {"Data do Falecimento", 1900}, {"Pai", 3000}, {"Mãe", 3000}});
    monta();
    cmdExcluir->hide();
}

std::function<void()> frmCancelaObi::tambemDesfaz()
{
    return [anotacoes = AnotacoesDoAto::desfaz(Averbacao::Destino::Obito, id())] { anotacoes.grava(); };
}

clsRegistros frmCancelaObi::procura()
{
    return peloLugar("SELECT no_pessoa, dt_falecimento, no_pai, no_mae, ID FROM OBITO LEFT JOIN OB_PAIS USING (ID) WHERE");
}
