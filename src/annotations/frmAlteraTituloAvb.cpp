#include "annotations/frmAlteraTituloAvb.h"

frmAlteraTituloAvb::frmAlteraTituloAvb() : clsJanela("frmAlteraTituloAvb", "Altera Título da Averbação")
{
    mskData->semRegraDeSaida();
    txtTitulo->largura(50);
    for (ctlTexto *numero : {txtCaixa, txtPosicao}) numero->largura(8);
    cmdConfirma->setText("&Confirma");
    cmdRetorna->setText("&Retorna");
    ao(cmdConfirma, [this] {
        if (!mskData->AjustaAno()) return foca(mskData);
        if (!pergunta("Confirma Alteração?")) return;
        m_confirmou = true;
        esconde();
    });
    ao(cmdRetorna, [this] { esconde(); });
    monta(coluna({ficha({{"Título", txtTitulo}, {"Data", linha({mskData, "Caixa", txtCaixa, "Posição", txtPosicao, mola()})}}),
                  botoes({cmdConfirma, cmdRetorna})}));
}

std::optional<frmAlteraTituloAvb::Titulo> frmAlteraTituloAvb::corrige(const Titulo &titulo)
{
    const auto j = nova<frmAlteraTituloAvb>();
    j->txtTitulo->setText(titulo.nome);
    j->mskData->setData(titulo.data);
    j->txtCaixa->setText(titulo.caixa);
    j->txtPosicao->setText(titulo.posicao);
    j->mostraModal();
    if (!j->m_confirmou) return std::nullopt;
    return Titulo{j->txtTitulo->texto(), j->mskData->data(), j->txtCaixa->texto().trimmed(), j->txtPosicao->texto().trimmed()};
}
