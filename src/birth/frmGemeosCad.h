#pragma once
#include "platform/clsJanela.h"

/// The names of a child's co-twins. Two birth windows share it: each one reads it when it stores and releases it when it closes.
class frmGemeosCad : public clsJanela {
public:
    frmGemeosCad();
    CONTROLES(ctlLista, lstListaGemeos)
    CONTROLES(QPushButton, cmdIncluir, cmdExcluir, cmdRetorna)
    CONTROLES(QLabel, lblAviso)
    CONTROLES(QTimer, Timer1)

    static constexpr int semLimite = -1;
    void edita(int limite, QWidget *dono); ///< the clerk lists up to that many names
    QStringList nomes() const;
    void setNomes(const QStringList &nomes);

private:
    void aoAtivar() override;
    void aoDescarregar(bool &cancela) override;

    int m_limite = semLimite;
};
