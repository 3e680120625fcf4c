#include "birth/frmCadNaVintaro.h"
#include "core/mdFuncoes.h"
#include "core/sessao.h"
#include <QApplication>
#include <QKeyEvent>

frmCadNaVintaro::frmCadNaVintaro() : clsJanelaReduzida("frmCadNaVintaro", "Cadastro de Nascimento Tela Super Reduzida")
{
    cmdConfirmar->setText("&Confirmar");
    const Campos campos{txtCdRegistro, txtNuLivro, txtNuFolha, mskDtNascimento, txtNoPessoa, txtNoPai, txtNoMae};
    liga(campos);
    ao(cmdConfirmar, [=, this] {
        if (!podeIncluir(Acesso.NaIncluiNovo)) return;
        if (!pergunta("Confirma Inclusão?") || !inclui(campos, telaCompleta, {}, "INCLUSÃO TELA SUPER-REDUZIDA")) return;
        for (QLineEdit *campo : findChildren<QLineEdit *>()) campo->clear();
        foca(txtCdRegistro);
    });
    monta(
        coluna({quadro("Dados do Registro", lugar(txtCdRegistro, txtNuLivro, txtNuFolha, "Data de Nascimento", mskDtNascimento)),
                ficha({{"Nome", estica(txtNoPessoa)}, {"Nome do Pai", estica(txtNoPai)}, {"Nome da Mãe", estica(txtNoMae)}}),
                botoes({cmdConfirmar, cmdRetornar})}));
}

bool frmCadNaVintaro::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() == Qt::Key_Space) mdFuncoes::ExpandeVariavel(QApplication::focusWidget());
    return false;
}
