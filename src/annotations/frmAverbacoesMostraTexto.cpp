#include "annotations/frmAverbacoesMostraTexto.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"

frmAverbacoesMostraTexto::frmAverbacoesMostraTexto() : clsJanela("frmAverbacoesMostraTexto", "Texto da Averbação")
{
    cmdGravar->setText("&Gravar");
    cmdRetornar->setText("&Retornar");
    txtNomeAverbacao->largura(90);
    txtPrincipal->linhas(10);
    ao(cmdGravar, [this] { grava(); });
    ao(cmdRetornar, [this] { descarrega(); });
    monta(coluna({ficha({{"Título", estica(txtNomeAverbacao)}}), estica(quadro("Texto Principal", coluna({txtPrincipal}))),
                  quadro("Texto Auxiliar", coluna({txtAuxiliar})), botoes({cmdGravar, cmdRetornar})}));
}

bool frmAverbacoesMostraTexto::altera(const TipoAverbacao &tipo, QWidget *dono)
{
    const auto j = nova<frmAverbacoesMostraTexto>();
    j->m_codigo = tipo.codigo;
    j->txtNomeAverbacao->setText(tipo.nome);
    j->txtPrincipal->setText(tipo.texto);
    j->txtAuxiliar->setText(tipo.auxiliar);
    j->mostraModal(dono);
    return j->m_gravou;
}

void frmAverbacoesMostraTexto::grava()
{
    const auto limpo = [](const QWidget *campo) -> QString { return textoDe(campo).trimmed().replace('\'', u'´'); };
    if (limpo(txtNomeAverbacao).isEmpty()) return avisaNoCampo("O título deve ser informado.", txtNomeAverbacao);
    if (!pergunta("Confirma Alteração do Texto?")) return;
    clsBaseRc base(Banco::FI);
    base.ExeCommand("UPDATE AV_TIPO SET nome_avb = ?, texto_avb = ?, texto_avb_aux = ? WHERE cd_avb = ?",
                    {limpo(txtNomeAverbacao), limpo(txtPrincipal), limpo(txtAuxiliar), m_codigo});
    m_gravou = base.DadosOK();
    if (m_gravou) descarrega();
}
