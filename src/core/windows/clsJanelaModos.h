#pragma once
#include "platform/clsJanela.h"

/// A window whose toolbar leads from browsing to including, altering or deleting, and back.
class clsJanelaModos : public clsJanela {
public:
    CONTROLES(ctlBarra, tlbMenu)

protected:
    using clsJanela::clsJanela;
    enum Modo { Consulta, Inclusao, Exclusao, Alteracao };
    /// The buttons that are live while the clerk browses.
    struct Pode {
        bool inserir = true, alterar = false, excluir = false, pesquisar = false;
    };

    Modo modo() const { return intOperacao; }
    bool editando() const { return intOperacao == Inclusao || intOperacao == Alteracao; }
    void poeModo(Modo modo) { intOperacao = modo; }
    void MostrarBotoes(const Pode &pode);
    static bool recusa(const QString &motivo, QWidget *controle); ///< with a beep; always false

    virtual void aoAbrir() {} ///< once, when the window stands on the screen: it may open another one over it
    void aoAtivar() override;

private:
    Modo intOperacao = Consulta;
    bool bolPrimeiraAtivacao = true;
};
