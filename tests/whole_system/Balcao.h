#pragma once
#include "PeloTeclado.h"
#include "startup/menu.h"
#include <QAction>

/// A new office on 5 March 2024 with ADMIN at its counter, and what she does alike in every book.
class Balcao : public PeloTeclado<Escritorio, Qt::Key_Tab> {
protected:
    /// A group of the fee table, and what the customer pays for it.
    struct Servico {
        QString grupo, preco;
        bool gratuito() const { return preco == "0,00"; }
    };

    ~Balcao() override;
    static void entra(); ///< as the login does
    static void noDia(int dia, int mes);
    template <class Janela>
    void peloMenu(const char *item, std::function<void(Janela &)> trabalho)
    {
        atende<Janela>(std::move(trabalho));
        itemMenu(item)->trigger();
    }

    // Each of these announces what the clerk does in the window that her next key opens.
    void achaNascimento(const QString &nome, const QString &para);
    void achaCasamento(const QString &noivo, const QString &para);
    void escolheLivro(const QString &botao);
    /// With payment and receipt. `depois` announces what comes by itself when the charging window has closed.
    void cobra(
        const Servico &servico, const QString &registrado, std::function<void()> depois = [] {});
    void imprime(const QStringList &modelos);
    void imprimeCertidao(const QStringList &modelos); ///< behind the questions that births, marriages and deaths ask first

    void confereImpresso(const QStringList &trechos); ///< the one document that went to the word processor since the last call

private:
    void emiteRecibo(const Servico &servico, const QString &registrado);
};
