#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Stands before the clerk while the national office list is fetched anew.
class frmStandBy : public clsJanela {
public:
    frmStandBy();
    void andamento(int feitos, int total);
    CONTROLES(QProgressBar, ProgressBar1)

private:
    void aoAtivar() override;
};

/// Lets a button beside a list of national offices fetch them anew: a clerk who misses one need not leave her record for the
/// menu.
void ligaAtualizacaoNacional(clsJanela *janela, QPushButton *botao, std::function<void()> depois);
