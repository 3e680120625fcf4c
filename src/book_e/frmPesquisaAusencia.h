#pragma once
#include "core/records/tiposLivroE.h"
#include "platform/clsJanela.h"
#include <optional>

/// Finds a record of book E by name, term or date. From the menu the clerk also chooses its kind.
class frmPesquisaAusencia : public clsJanela {
public:
    static std::optional<qint64> escolhe(TipoLivroE tipo, QWidget *dono); ///< the record's key; nothing when the clerk cancels

    frmPesquisaAusencia();
    CONTROLES(QRadioButton, optAusencia, optEmancipa, optInterdicao, optT_N, optT_C, optT_O, optR_S, optT_E, optT_ON)
    CONTROLES(QRadioButton, optNome, optTermo, optDtCadastro)
    CONTROLES(QLabel, lblNome, lblRegistros)
    CONTROLES(ctlTexto, txtNome)
    CONTROLES(QCheckBox, chkqqposicao)
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(QPushButton, cmdDtInicial, cmdDtFinal, cmdPesquisar, cmdLimpar, cmdSelecionar, cmdCancelar)
    CONTROLES(ctlGrade, GridPesquisa)

private:
    void LimparCampos(); ///< and leads to the field that the search needs
    void mudaPesquisa();
    bool periodoCerto();
    std::pair<QString, QVariantList> criterio(const QString &texto) const;
    void pesquisa();
    void seleciona();
    const DadosLivroE &tipo() const;

    const std::array<QRadioButton *, tiposLivroE.size()> tipos{optAusencia, optEmancipa, optInterdicao, optT_N, optT_C,
                                                               optT_O,      optR_S,      optT_E,        optT_ON};
    std::optional<qint64> escolhido;
};
