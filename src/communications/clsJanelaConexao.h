#pragma once
#include "platform/clsJanela.h"
#include <QStatusBar>

/// The windows that connect a workstation to the drop box. The account is that of the settings: what stands in them plays no
/// part.
class clsJanelaConexao : public clsJanela {
public:
    CONTROLES(ctlTexto, Text1, Text2)
    CONTROLES(QCheckBox, Check1)
    CONTROLES(QPushButton, cmdConecta, cmdDesconecta, cmdPropriedades)
    CONTROLES(QLabel, lblStatusConexao)
    CONTROLES(QStatusBar, StatusBar1)

protected:
    struct Descricao {
        const char *nome;
        QString legenda, tentando;
        bool ativaIntranet; ///< else it connects only where the clerk has switched the drop box on before
    };
    explicit clsJanelaConexao(const Descricao &descricao);

private:
    void Conecta();
    void Desconecta();

    const Descricao m_descricao;
};
