#include "reference/frmTabela.h"

frmTabela::frmTabela() : clsCadastro("frmTabela", "Tabela", Banco::Lavratura, {})
{
    monta(gridTabela, {{{}, txtCodigo, "Código:", 750}, {{}, txtDescricao, "Descrição:", 5000}, {{}, txtOpcional, {}, 900}});
}

void frmTabela::GestaoTabela(const QString &titulo, const QString &tabela, const QString &codigo, const QString &descricao,
                             const QString &campoAd, int tamCampoAd, const QString &label)
{
    if (tabela.trimmed().isEmpty() || codigo.trimmed().isEmpty() || descricao.trimmed().isEmpty()) return;
    if (modo() == Consulta) {
        QList<Campo> campos = {{codigo, txtCodigo, "Código:", 750, "O código deve ser informado."},
                               {descricao, txtDescricao, "Descrição:", 5000, "A descrição deve ser informada."}};
        const bool opcional = tamCampoAd > 0 && !campoAd.trimmed().isEmpty();
        if (opcional) {
            campos << Campo{campoAd, txtOpcional, label.trimmed() + ':', 900};
            txtOpcional->setMaxLength(tamCampoAd);
            rotulo(txtOpcional)->setText(campos.last().rotulo);
        }
        mostraCampo(txtOpcional, opcional);
        setWindowTitle(titulo);
        lista(tabela, campos);
        AlimentaGrid();
    }
    mostra();
}
