#include "exports/frmRelacaoDetran.h"
#include "core/edicao.h"
#include "platform/Ajustes.h"
#include "platform/Estacao.h"

frmRelacaoDetran::frmRelacaoDetran() : clsJanela("frmRelacaoDetran", "Relação de Enderecos e Telefones DETRAN | " + Edicao::uf)
{
    const QString endereco = Ajustes::le("Enderecos/DetranRegionais");
    cmdEndereco->setText(endereco.isEmpty() ? "Clique aqui" : endereco);
    monta(coluna(
        {new QLabel("Para acessar os Endereços e Telefones do Detran | " + Edicao::uf + " clique:"), botoes({cmdEndereco})}));
    ao(cmdEndereco, [endereco] {
        if (!Estacao::abreEndereco(endereco)) mensagem("Não foi executar o site do Vessora!", Icone::Aviso);
    });
}
