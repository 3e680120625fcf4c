#pragma once
#include <QProcess>
#include <QTemporaryDir>

/// A display of its own with a window manager, on which the real program runs and is typed into from outside.
///
/// Each wait is for a window, never for seconds. One that does not come throws, and tells which window stood there.
class Tela {
public:
    Tela(); ///< starts the program on the drives that VESSORA_UNIDADES names
    ~Tela();

    /// Until another window than the last one waited for has the keyboard, and has this title.
    void aguarda(const QString &titulo);
    void aguardaLista(bool aberta); ///< the list under a field of the only window; it takes all keys while it stands
    void responde(const QString &tecla, const QString &titulo = "Vessora"); ///< keys for the next window, or message box
    void teclas(const QString &nomes);                                      ///< "alt+n Return"
    void digita(const QString &texto);                                      ///< "\r" is Enter; no accented letters
    int fimDoPrograma();                                                    ///< its exit code

private:
    void inicia(QProcess &processo, const QString &programa, const QStringList &argumentos);
    QString xdotool(const QStringList &argumentos);
    void ate(const QString &oQue, const std::function<bool()> &chegou);

    QTemporaryDir m_casa; ///< the settings of desktop and window manager are nobody's own
    QProcessEnvironment m_ambiente = QProcessEnvironment::systemEnvironment();
    QProcess m_servidor, m_gerente, m_programa;
    QString m_janela; ///< the number of the last window waited for
};
