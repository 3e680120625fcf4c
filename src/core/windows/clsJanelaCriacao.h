#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Stands before the clerk while a lot and its numbered items are stored. The caller fills the lot, shows it modal and reads the
/// rest.
class clsJanelaCriacao : public clsJanela {
public:
    CONTROLES(QProgressBar, ProgressBar1)
    bool criado = false;
    QString motivo; ///< why it was refused

protected:
    clsJanelaCriacao(const char *nome, const QString &legenda);
    virtual int quantidade() const = 0; ///< 0 without a lot
    virtual bool grava(const std::function<void(int)> &andamento) = 0;

private:
    void aoAtivar() override;
    bool m_comecou = false;
};
