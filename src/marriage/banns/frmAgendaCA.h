#pragma once
#include "platform/clsJanela.h"
#include "platform/clsRegistros.h"
#include <QCalendarWidget>
#include <QTreeWidget>

/// The weddings of a period, day by day.
class frmAgendaCA : public clsJanela {
public:
    frmAgendaCA();
    static void abre(int dias, QWidget *dono); ///< with those to come in so many days

    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(ctlCombo, cmbOpcao)
    CONTROLES(QLabel, lblMaxData, lblSemanaMax)
    CONTROLES(QTreeWidget, TreeView1)
    CONTROLES(QCalendarWidget, MonthView1)
    CONTROLES(QPushButton, cmdLocalizar, cmdImprimir, cmdRetornar)

private:
    void CarregaNos();
    void montaArvore();
    void imprime() const;

    // The last search, which is what is printed.
    clsRegistros m_casamentos;
    QDate m_inicio, m_fim;
};
