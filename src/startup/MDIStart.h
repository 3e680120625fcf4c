#pragma once
#include "platform/controles.h"
#include <QLabel>
#include <QMainWindow>
#include <QToolBar>

/// The main window: the menu, two toolbars and two status bars around the office's mark. All other windows open over it.
class MDIStart : public QMainWindow {
public:
    MDIStart();
    void abre();            ///< after the login: caption, panels and what the group may do
    void exitSystem();      ///< "Deseja sair do sistema?"
    void trocaBarraNotas(); ///< shows or hides the notary toolbar, and remembers it
    void trocaBarraStatus();
    void TrocarEscrevente(); ///< the clerk who signs on the notarial side, for this workstation

    QToolBar *tlbSistema, *tlbNotas;
    QString usuarioNaBarra() const { return txtUserLogado->text(); }
    ctlTexto *txtUserLogado;
    QStatusBar *stbNotas;
    QLabel *escreventeAtual; ///< the panel of stbNotas that names the signing clerk

protected:
    bool event(QEvent *evento) override;
    void closeEvent(QCloseEvent *evento) override;

private:
    void montaBarraSistema();
    void montaBotaoIntranet();
    void montaBarraNotas();
    void aoAtivar();
    void mostraBarras();
    QAction *botao(QToolBar *barra, const char *chave, const QString &texto, const QString &dica, const char *janela);
    void lista(QAction *botao, const QList<std::pair<QString, const char *>> &itens);

    QAction *m_configuracao;
    QWidget *m_web;
    QLabel *m_oficial;
    bool m_ativando = false;
    bool m_leituraFalhou = false; ///< at the last activation
};

MDIStart *principal(); ///< made at its first use, hidden
