#pragma once
#include "platform/clsJanela.h"
#include "platform/clsRegistros.h"

/// Which of several municipalities of one name.
class frmMostraMunicipio : public clsJanela {
public:
    struct Municipio {
        QString codigo, uf;
    };
    /// The rows hold code, name and state. Nothing: the clerk closed the window.
    static std::optional<Municipio> escolhe(const clsRegistros &municipios, QWidget *dono);

    frmMostraMunicipio();
    CONTROLES(ctlGrade, DataGrid1)

private:
    std::optional<Municipio> m_escolhido;
};
