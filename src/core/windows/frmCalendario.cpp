#include "core/windows/frmCalendario.h"
#include "platform/Estacao.h"

frmCalendario::frmCalendario() : clsJanela("frmCalendario", "Calendário")
{
    mthvCalendario->setVerticalHeaderFormat(QCalendarWidget::NoVerticalHeader);
    mthvCalendario->setSelectedDate(Estacao::hoje());
    monta(coluna({mthvCalendario, lblInformacacao}));
    for (auto *parte : mthvCalendario->findChildren<QWidget *>()) {
        parte->setMouseTracking(true);
        parte->installEventFilter(this);
    }
    connect(mthvCalendario, &QCalendarWidget::clicked, this, &clsJanela::descarrega);
    connect(mthvCalendario, &QCalendarWidget::activated, this, &clsJanela::descarrega); // Enter takes the day
}

QDate frmCalendario::DataCalendario(QWidget *dono)
{
    const auto calendario = nova<frmCalendario>();
    calendario->mostraModal(dono);
    return calendario->mthvCalendario->selectedDate();
}

bool frmCalendario::eventFilter(QObject *objeto, QEvent *evento)
{
    if (evento->type() == QEvent::MouseMove)
        lblInformacacao->setText(Estacao::agora().toString("'Data: 'dd/MM/yyyy'  Horas: 'hh:mm"));
    if (evento->type() == QEvent::MouseButtonPress) lblInformacacao->clear();
    return objeto == mthvCalendario && clsJanela::eventFilter(objeto, evento);
}

void escolheData(QWidget *campo)
{
    escreve(campo, textoData(frmCalendario::DataCalendario(campo)));
    clsJanela::foca(campo); // on the button Enter would open the calendar again, and take today
}

void ligaCalendario(clsJanela *janela, QPushButton *botao, QWidget *campo)
{
    botao->setText("...");
    botao->setMaximumWidth(30);
    botao->setFocusPolicy(Qt::ClickFocus); // Enter goes from date to date
    janela->ao(botao, [campo] { escolheData(campo); });
}
