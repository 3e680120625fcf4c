#pragma once
#include "core/records/clsJanelaRegistro.h"
#include "core/records/ligacao.h"

/// A part of a marriage process in a window of its own. The marriage window holds it by nova<T>() and loads and stores its
/// columns with the others. So it only hides, also by its frame, and keeps its values.
class clsJanelaAnexa : public clsJanelaRegistro {
public:
    const Ligacoes &campos() const { return m_campos; }

protected:
    using clsJanelaRegistro::clsJanelaRegistro;
    void retornaPor(QPushButton *botao);         ///< makes it the button that hides the window, which the frame presses too
    virtual bool podeRetornar() { return true; } ///< false: the clerk has been told
    /// A control whose name is put together while the program runs.
    template <class T>
    T *novo(const QString &nome)
    {
        return cria<T>(qPrintable(nome));
    }
    void liga(const QString &coluna, QWidget *controle, Forma forma = Forma::Branco); ///< adds it to campos()

private:
    void closeEvent(QCloseEvent *evento) override;

    QPushButton *m_retornar = nullptr;
    Ligacoes m_campos;
    QList<QByteArray> m_colunas; ///< the names that m_campos points to
};
