#pragma once
#include "core/records/ligacao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// People who often declare deaths. Enter or a double click hands one to the window that asked.
class frmCadDeclarante : public clsJanela {
public:
    struct Declarante {
        QString nome, profissao, idade, documento, endereco;
    };
    static std::optional<Declarante> escolhe(QWidget *dono); ///< nothing: the clerk chose nobody

    frmCadDeclarante();
    CONTROLES(ctlTexto, txtCodigo, txtNome, txtDocto, txtEndereco, txtProfissao, txtIdade, txtCidade)
    CONTROLES(ctlCombo, cmbEstado)
    CONTROLES(ctlGrade, DataGrid1)
    CONTROLES(QPushButton, cmdIncluir, cmdConfirma, cmdExcluir, cmdRetornar)

private:
    void aoCarregar() override;
    void AlimentaGrid();
    void Inclui();
    void Confirma();
    void Exclui();
    void Escolhe();
    bool GravaDados();

    const Ligacoes m_campos = {{"NOME", txtNome, Forma::Texto},         {"DOC", txtDocto, Forma::Texto},
                               {"ENDERECO", txtEndereco, Forma::Texto}, {"PROFISSAO", txtProfissao, Forma::Texto},
                               {"IDADE", txtIdade, Forma::Numero},      {"CIDADE", txtCidade, Forma::Texto},
                               {"ESTADO", cmbEstado, Forma::Texto}};
    QVariantMap m_antes; ///< the row as it was shown
    enum { Nenhuma, Inclusao, Alteracao } Operacao = Nenhuma;
    bool m_pedido = false;
    std::optional<Declarante> m_escolhido;
    clsBaseRc base{Banco::RC};
};
