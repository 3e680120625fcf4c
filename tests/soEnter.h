#pragma once
#include "platform/mensagens.h"
#include <QApplication>
#include <QMessageBox>
#include <QTest>
#include <QTimer>

/// While it lives, the clerk presses Enter at every message and question, whatever it says.
class SoEnter {
public:
    SoEnter()
    {
        respondeSemTela = nullptr;
        QObject::connect(&m_vez, &QTimer::timeout, [this] {
            auto *caixa = qobject_cast<QMessageBox *>(QApplication::activeModalWidget());
            if (!caixa) return;
            lidas << caixa->text();
            QTest::keyClick(caixa, Qt::Key_Return);
        });
        m_vez.start(0);
    }
    ~SoEnter() { respondeSemTela = m_antes; }
    SoEnter(const SoEnter &) = delete;

    QStringList lidas;

private:
    const std::function<QVariant(const QString &)> m_antes = respondeSemTela;
    QTimer m_vez;
};
