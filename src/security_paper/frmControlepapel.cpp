#include "security_paper/frmControlepapel.h"

frmControlepapel::frmControlepapel() : clsJanela("frmControlepapel", "Controle de Papel de Segurança")
{
    for (QPushButton *retornar : {cmdRetornar, cmdRetornaManut, cmdFechar, cmdRetornaExportacao}) {
        retornar->setText("&Retornar");
        ao(retornar, [this] { descarrega(); });
    }
    monta(coluna({abas(SSTab1, {{"&1-Cadastro do Lote", montaLotes()},
                                {"&2-Manutenção", montaManutencao()},
                                {"&3-Relatórios", montaRelatorios()},
                                {"&4-CERTUNI", montaExportacao()}})}));
    ligaManutencao();
    ao(SSTab1, [this] { mudouDeAba(); });
}

void frmControlepapel::aoCarregar()
{
    mostraCampo(txtSenha, false);
    ProgressBar1->hide();
    AlimentaGrid();
    foca(dtgPesqManutencao);
}

void frmControlepapel::pedeLote()
{
    mensagem(PapelSeguranca::faltaLote);
    AlimentaGrid();
    foca(cmdIncluir);
}

void frmControlepapel::mudouDeAba()
{
    switch (Aba(SSTab1->currentIndex())) {
    case Aba::Lotes:
        if (m_modoLote == Modo::Consulta) AlimentaGrid();
        break;
    case Aba::Manutencao:
        if (m_modoMovimento == Modo::Consulta) AlimentaGridManutencao();
        break;
    case Aba::Relatorios: foca(mskDtIni); break;
    case Aba::Certuni: foca(mskDtExportIncial); break;
    }
}

void frmControlepapel::legenda(const QList<std::pair<QAbstractButton *, const char *>> &botoes)
{
    for (const auto &[botao, texto] : botoes) botao->setText(texto);
}

void frmControlepapel::escolheCodigo(ctlCombo *lista, const QVariant &codigo)
{
    lista->setIndice(codigo.isNull() ? -1 : codigo.toInt());
}
