#include "images/frmTipoDigitalizacao.h"
#include "annotations/livros.h"
#include "core/mdFuncoes.h"
#include "images/frmLivroE_Digitalizar.h"
#include "images/frmLivroE_Imagens.h"

frmTipoDigitalizacao::frmTipoDigitalizacao() : clsJanela("frmTipoDigitalizacao", "   Digitalização")
{
    optLivro->setText("&Folha do Livro");
    optDocumentos->setText("D&ocumentos diversos (EX: CPF, RG, CNH)");
    cmdDigitalizar->setText("&Digitalizar");
    CmdCancelar->setText("&Cancelar");
    optLivro->setChecked(true);
    ao(cmdDigitalizar, [this] { digitaliza(); });
    ao(CmdCancelar, [this] { descarrega(); });
    monta(coluna(
        {quadro("Escolha o Tipo de Documento", coluna({optLivro, optDocumentos})), botoes({cmdDigitalizar, CmdCancelar})}));
}

int frmTipoDigitalizacao::abre(const Digitalizado &registro, QWidget *dono)
{
    const auto j = nova<frmTipoDigitalizacao>();
    j->m_registro = registro;
    j->mostraModal(dono);
    return registro.contaImagens();
}

void frmTipoDigitalizacao::abre(Averbacao::Destino livro, Digitalizado naTela, QPushButton *botao)
{
    if (naTela.id) {
        const RegistroAverbado r = registroAverbado(livro, naTela.id);
        naTela = {naTela.tipo, r.id, r.termo, r.livro, r.folha, r.nome2.isEmpty() ? r.nome : QString(r.nome + " / " + r.nome2)};
    }
    botao->setText(mdFuncoes::LegendaDigitalizacao(abre(naTela, botao->window())));
}

void frmTipoDigitalizacao::digitaliza()
{
    if (optLivro->isChecked())
        frmLivroE_Digitalizar::abre(m_registro, this);
    else
        frmLivroE_Imagens::abre(m_registro, this);
}
