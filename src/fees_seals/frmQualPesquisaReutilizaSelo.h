#pragma once
#include "core/records/clsEscolha.h"
#include "fees_seals/atosNotas.h"

/// Asks which kind of record a reused seal goes to. A birth, marriage or death is chosen in its search.
class frmQualPesquisaReutilizaSelo : public clsEscolha {
public:
    struct Destino {
        QString tipo;                          ///< one of TipoAto
        Assento assento;                       ///< empty for an act of the notary
        std::optional<Etiqueta> etiqueta = {}; ///< that label window takes the seal over
    };
    static std::optional<Destino> escolheDestino(QWidget *dono);

    frmQualPesquisaReutilizaSelo();
    CONTROLES(QPushButton, cmdNascimento, cmdCasamento, cmdObito, cmdOutros, cmdRecFirma, cmdAutenticacao)

private:
    std::optional<Destino> m_notas;
};
