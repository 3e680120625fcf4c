#pragma once
#include "models/documento.h"
#include "platform/clsJanela.h"

/// Finds a birth, marriage or death to print, by the beginning of a name; marriages by the groom's.
class frmIndicaTermosPesquisa : public clsJanela {
public:
    static std::optional<qint64> escolhe(const TipoModelo &tipo, QWidget *dono); ///< the record's key; nothing: none chosen

    explicit frmIndicaTermosPesquisa(const TipoModelo &tipo = tipoModelo(ModeloDe::Nascimento));
    CONTROLES(ctlTexto, txtNome)
    CONTROLES(ctlGrade, DataGrid1)
    CONTROLES(QLabel, lblRegistros)
    CONTROLES(QPushButton, Command1, Command2)

private:
    void pesquisa();
    void escolheLinha();

    const TipoModelo &tipo;
    std::optional<qint64> escolhido;
};
