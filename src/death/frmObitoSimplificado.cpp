#include "death/frmObitoSimplificado.h"
#include "core/serventia.h"
#include "death/termo.h"
#include "death/valoresObito.h"
#include "platform/clsImpressora.h"

frmObitoSimplificado::frmObitoSimplificado() : clsJanelaObito("frmObitoSimplificado", "Tela de Óbito Simplificada")
{
    liga({});
    monta();
    ao(cmdCertidao, [this] { imprimeCertidao(); });
}

void frmObitoSimplificado::prepara(AcaoRegistro acao)
{
    clsJanelaObito::prepara(acao);
    preparada();
    ajustaBotoes();
}

void frmObitoSimplificado::monta()
{
    fraPessoa->setTitle("Dados do(a) Falecido(a)");
    fraFalecimento->setTitle("Falecimento");
    quadro(fraDadosRegistro,
           linha({"Tipo", cmbTipoObito, "TERMO", txtCdRegistro, "LIVRO", txtNuLivro, "FOLHA", txtNuFolha, "Data de Cadastro",
                  txtDtCadastro, "Matrícula", txtNumeroMatricula, txtDigito1, txtDigito2, mola()}));
    quadro(fraPessoa, ficha({{"Nome (F2)", estica(linha({estica(txtNoPessoa), cmdPesquisa}))},
                             {"Sexo", estica(linha({cmbSexo, "Cor", cmbCor, "Estado Civil", estica(cmbEstCivilPessoa)}))},
                             {"Data de Nascimento", linha({txtDtNascimento, "Data do Falecimento", txtDtFalecimento, "às",
                                                           txtHoraFalecimento, mola()})},
                             {"Idade", linha({txtIdadePessoa, cmbTipoIdade, mola()})},
                             {"Cônjuge", estica(txtNoConjuge)},
                             {"Profissão (F2)", estica(txtProfissPessoa)},
                             {"Natural de (F2)", linha({txtNoCidade, "UF", txtNoEstado, mola()}), 2},
                             {"Endereço", estica(txtEnderPessoa)},
                             {"Cidade (F2)", estica(linha({estica(txtCidadeResPessoa), "UF", txtEstadoResPessoa}))},
                             {"Pai", estica(txtPai)},
                             {"Mãe", estica(txtMae)}},
                            2));
    quadro(fraFalecimento, ficha({{"Local (F2)", estica(txtNoLocalFalecimento)},
                                  {"Cidade (F2)", estica(linha({estica(txtCidadeFale), "UF", txtUfFale}))},
                                  {"Médico", estica(linha({estica(txtMedico), "CRM", txtCrmMedico}))},
                                  {"D.O.", estica(linha({txtNuGuia, estica(cmbSemDeclaracao)}))},
                                  {"Causa da Morte 1", estica(txtCausaMorte1)},
                                  {"Causa 2", estica(txtCausaMorte2)},
                                  {"Causa 3", estica(txtCausaMorte3)},
                                  {"Causa 4", estica(txtCausaMorte4)},
                                  {"Sepultamento", estica(txtLocalSepultamento)},
                                  {"Declarante", estica(txtNoDeclarante)}},
                                 2));
    abas(SSTab1,
         {{"&1 - Resumo e Observações", linha({estica(acima("Resumo", txtResumo)), estica(acima("Observações", txtObs))})},
          {"&2 - Anotações/Averbações pelo Sistema", linha({coluna({lstTipoAvb, cmdCriaNovaAVB}), estica(txtTextoAvb)})}});
    SSTab1->setFocusPolicy(Qt::ClickFocus);
    clsJanela::monta(
        coluna({fraDadosRegistro, fraPessoa, fraFalecimento, estica(linha({estica(SSTab1), acima("Selo", lstSelo)})),
                linha({lblRegistroCancelado, estica(botoes({cmdConfirma, cmdRegistraAto, cmdCertidao, cmdRetorna}))})}));
    resize(1330, 680);
}

void frmObitoSimplificado::ajustaBotoes()
{
    clsJanelaObito::ajustaBotoes();
    for (QWidget *bloco : QList<QWidget *>{fraDadosRegistro, fraPessoa, fraFalecimento, SSTab1->widget(0)})
        bloco->setEnabled(podeGravar());
    cmbTipoObito->setEnabled(!id()); // the kinds stand in different books
    cmdCertidao->setEnabled(Acesso.ObImpriCertidao == "S" && !cancelado());
}

bool frmObitoSimplificado::Valida() { return lugarCompleto(livroObitos(), digitado()["OBITO"]) && clsJanelaObito::Valida(); }

bool frmObitoSimplificado::confirmado() { return pergunta(id() ? "Confirma Alteração?" : "Confirma inclusão de 2ªVia?"); }

bool frmObitoSimplificado::grava(Obito &obito, const TabelasRegistro &antes)
{
    if (!obito.id) return incluiObito(obito, Lugar::Digitado);
    return alteraObito(obito, antes, [this](const Obito &) {
        averbacoes.grava();
        return true;
    });
}

void frmObitoSimplificado::imprimeCertidao()
{
    if (!podeCertificar(PapelSeguranca::SegundaVia)) return;
    if (!Serventia::certificaObitoSimplificadoPorModelo())
        return imprimeGravado([this](const Obito &obito) {
            certidaoSimplificada(valoresObito(obito, {}, averbacoes.marcadas()), Impressora.somenteTexto()).imprime();
        });
    if (pergunta("Ativa Selo?")) selos.registraAto();
    imprimePorModelo();
}
