#pragma once
#include "fees_seals/clsCancelamento.h"

/// Takes a stored birth out of force, with its seals, or deletes it. Only groups with that right reach it.
class frmCancelaNas : public clsCancelamento {
public:
    frmCancelaNas();

private:
    clsRegistros procura() override;
    bool exclui(qint64 id, const QString &movimento) override;
    std::function<void()> tambemDesfaz() override;
};
