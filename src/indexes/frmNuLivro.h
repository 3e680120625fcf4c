#pragma once
#include "platform/clsJanela.h"

/// Collects what a book's opening or closing term says, and hands it to the office's models.
class frmNuLivro : public clsJanela {
public:
    enum class Livro { Nascimento, CasamentoCivil, CasamentoReligioso, Obito, Natimorto };
    enum class Termo { Abertura, Encerramento };
    explicit frmNuLivro(Livro livro = Livro::Nascimento, Termo termo = Termo::Abertura);

    CONTROLES(ctlTexto, txtNroLivro, txtNuFolhas, txtInicial, txtFinal)
    CONTROLES(ctlData, mskDtEmissao)
    CONTROLES(QPushButton, Command2, Command1)

private:
    void imprime();
    const Livro m_livro;
    const Termo m_termo;
};
