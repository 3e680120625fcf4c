#include "annotations/frmAverbacoesMostraTexto.h"
#include "core/windows/recusa.h"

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
    j->m_antes = j->naTela();
    j->mostraModal(dono);
    return j->m_gravou;
}

QVariantMap frmAverbacoesMostraTexto::naTela() const
{
    const auto limpo = [](const QWidget *campo) -> QString { return textoDe(campo).trimmed().replace('\'', u'´'); };
    return {{"nome_avb", limpo(txtNomeAverbacao)}, {"texto_avb", limpo(txtPrincipal)}, {"texto_avb_aux", limpo(txtAuxiliar)}};
}

void frmAverbacoesMostraTexto::grava()
{
    if (txtNomeAverbacao->texto().trimmed().isEmpty()) return avisaNoCampo("O título deve ser informado.", txtNomeAverbacao);
    if (!pergunta("Confirma Alteração do Texto?")) return;
    m_gravou = gravaAlteracao(Banco::FI, "AV_TIPO", {{"cd_avb", m_codigo}}, m_antes, naTela());
    if (m_gravou) descarrega();
}
