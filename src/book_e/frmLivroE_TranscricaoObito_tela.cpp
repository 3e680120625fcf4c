// The layout of a death's transcription.
#include "book_e/frmLivroE_TranscricaoObito.h"

void frmLivroE_TranscricaoObito::montaTela()
{
    abas(SSTab1, {{"&1-Dados Pessoais", telaFalecido()}, {"&6-Dados do Falecimento", telaFalecimento()}});
    abas(tabDados, {{"&2-Filiação", coluna({pai.tela(), mae.tela()})},
                    {"&3-Comunicado", comunicado.tela()},
                    {"&4-Apresentante", apresentante.tela()},
                    {"&5-Mandado Judicial", telaMandado()},
                    {"&6-Observações", coluna({txtObs})}});
    montaAto(coluna({SSTab1, estica(tabDados)}), {cmdIntegra});
    mostraCampo(txtID, false);
    selosNaPrimeira(SSTab1);
}

QLayout *frmLivroE_TranscricaoObito::telaFalecido()
{
    lblDeixaViuva->setText("      Deixa Viúvo(a)?");
    lblExconjuge->setText("Nome Ex.     Conjuge");
    return coluna({linha({estica(acima("NOME", linha({estica(txtNoPessoa), cmdPesquisaPessoa}))), acima("Sexo", cmbSexo),
                          acima("Cor    ", cmbCor), acima("Dt. Nascimento", txtDtNascimento), acima("Idade", txtIdadePessoa),
                          acima("Tipo", cmbTipoIdade)}),
                   linha({acima("Natural de(F2)", txtNoCidade), acima("UF", txtNoEstado),
                          estica(acima(" Profissão(F2)", txtProfissPessoa)), acima("Estado Civil ", cmbEstCivilPessoa)}),
                   linha({estica(acima("Residência", txtEnderPessoa)), acima("Município(F2)", txtCidadeResPessoa),
                          acima("UF", txtEstadoResPessoa)}),
                   linha({acima(lblDeixaViuva, cmbDeixaViuva), estica(acima(lblExconjuge, txtNoConjuge))})});
}

QLayout *frmLivroE_TranscricaoObito::telaFalecimento()
{
    lblMedico->setText("Médico");
    lblCRM->setText("CRM");
    for (ctlTexto *crm : {txtCrmMedico, txtCrmMedicoCre}) crm->largura(8);
    for (ctlTexto *caixa : {txtPaisFale, txtResumo, txtMedicoCre}) caixa->largura(16);
    return coluna(
        {linha({estica(acima("DECLARANTE", txtNoDeclarante)), acima("Data Óbito", txtDtFalecimento),
                acima("às", txtHoraFalecimento), estica(acima("Local Falecimento", txtNoLocalFalecimento))}),
         linha({acima("Cidade Falecimento(F2)", txtCidadeFale), acima("UF", txtUfFale), acima("País", txtPaisFale),
                estica(acima("Sepultamento", txtLocalSepultamento)), estica(acima("Médico/Testemunhas", txtMedico)),
                acima("CRM", txtCrmMedico)}),
         acima("Causa Morte",
               linha({estica(txtCausaMorte1), estica(txtCausaMorte2), estica(txtCausaMorte3), estica(txtCausaMorte4)})),
         linha({estica(acima("Deixou Filhos?", linha({cmbFilhos, estica(txtResumo)}))),
                acima("Deixou Testamento?", cmbTestamento), acima("Era Eleitor?", cmbEleitor), acima("Deixou bens?", cmbBens),
                acima("Foi Cremado? ", cmbCremado), acima(lblMedico, txtMedicoCre), acima(lblCRM, txtCrmMedicoCre)})});
}

/// Two pages have the letter 6: it leads to the one that does not hold the focus.
bool frmLivroE_TranscricaoObito::eventFilter(QObject *controle, QEvent *evento)
{
    if (evento->type() != QEvent::Shortcut || static_cast<QShortcutEvent *>(evento)->key() != QKeySequence(Qt::ALT | Qt::Key_6))
        return clsJanelaTranscricaoPessoa::eventFilter(controle, evento);
    const bool noFalecimento = SSTab1->widget(1)->isAncestorOf(focusWidget());
    foca(noFalecimento ? static_cast<QWidget *>(txtObs) : txtNoDeclarante);
    return true;
}
