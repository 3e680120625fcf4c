#include "book_e/clsJanelaTranscricao.h"
#include "book_e/frmLivroE_TranscricaoIntegra.h"
#include "core/Functions.h"
#include "platform/Estacao.h"

Conferencia naoEData(ctlData *caixa) { return dataInvalida(caixa, "Data inválida, informe uma data válida!"); }

Conferencia horaInvalida(ctlMascara *caixa, const QString &mensagem)
{
    return {caixa, [=] { return !caixa->vazio() && !Functions::HoraValida(caixa->texto()); }, mensagem};
}

QString horaGravada(const ctlMascara *caixa) { return caixa->vazio() ? "" : caixa->texto(); }

clsJanelaTranscricao::clsJanelaTranscricao(TipoLivroE tipo) : clsJanelaLivroE(tipo)
{
    cmdIntegra->setText("Transcrição na Íntegra");
    ao(cmdIntegra, [this, tipo] {
        if (!txtCdRegistro->texto().trimmed().isEmpty()) frmLivroE_TranscricaoIntegra::edita(tipo, chave(), this);
    });
    regraDeSaida(mskDtRegistro, [this] {
        if (mskDtRegistro->AjustaAno() && !mskDtRegistro->vazio()) return true;
        mskDtRegistro->setData(Estacao::hoje());
        return false;
    });
}

void clsJanelaTranscricao::descreveTranscricao(DescricaoLivroE descricao, const CamposLivroE &campos, RegrasLivroE regras)
{
    descricao.dicaImagens = "Digitaliza mais de uma imagem";
    descricao.dicaSair = "Sair da Tela";
    if (descricao.perguntaExclusao.isEmpty())
        descricao.perguntaExclusao = "A exclusão deste registro implica na exclusão de todos os dados da transcrição.\n"
                                     "Deseja confirmar a exclusão?";
    regras.conferencias.prepend(emBranco(mskDtRegistro, " O campo Data do Registro está em Branco. Favor Informar!"));
    regras.conferencias.prepend(naoEData(mskDtRegistro));
    descreve(descricao, campos, regras);
}

void clsJanelaTranscricao::aoMudarEstado()
{
    const bool gravado = estado() == Estado::Mostrado || estado() == Estado::Alterando;
    cmdIntegra->setEnabled(gravado); // a text saved before the row exists would never be found
    funcDesabHabilButtons(gravado);
}
