#pragma once
#include "book_e/clsJanelaLivroE.h"
#include "core/globais.h"
#include "core/janelas.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "platform/Estacao.h"
#include <QAction>

/// The office 12345 in Colatina, on 15 May 2019.
class LivroE : public Escritorio {
protected:
    LivroE()
    {
        registraJanelas();
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 15), QTime(10, 0));
        CodigoServentiaCNJ = "12345";
        Config.NoCidade = "Colatina";
        Config.NoEstado = "ES";
    }
    template <class Janela>
    static Janela &abre()
    {
        mostra(janela<Janela>().get());
        return *janela<Janela>();
    }
    static void aperta(clsJanelaLivroE &j, const char *botao) { j.tlbMenu->botao(botao)->trigger(); }
    static void atalho(Qt::Key letra) { tecla(letra, Qt::AltModifier); }
    static void campos(const QStringList &textos) ///< each into the next field, with Enter
    {
        for (const QString &texto : textos) {
            digita(texto);
            tecla(Qt::Key_Return);
        }
    }
    static void poeLugar(clsJanelaLivroE &j, const char *termo, const char *livro, const char *folha)
    {
        clsJanela::foca(j.txtCdRegistro);
        campos({termo, livro, folha});
    }
    static QString ligados(clsJanelaLivroE &j) ///< the toolbar's buttons that are on, and the charging button
    {
        QStringList botoes;
        for (const char *chave : {"inserir", "alterar", "excluir", "confirmar", "cancelar", "imprimir"})
            if (j.tlbMenu->botao(chave)->isEnabled()) botoes << chave;
        if (j.cmdRegistraAto->isEnabled()) botoes << "ato";
        return botoes.join(' ');
    }
    static QString usado(const QString &janela, const QString &nome)
    {
        return "Termo/ Livro/ Folha foi utilizado em: (" + janela + ") \n Registro: (" + nome + ")!\n Favor informar outro.";
    }
    /// "txtPai=JOSE|txtMae=": what these controls must show.
    static void confere(QWidget &j, const QString &campos)
    {
        for (const QString &campo : campos.split('|')) {
            const auto *controle = j.findChild<QWidget *>(campo.section('=', 0, 0));
            ASSERT_TRUE(controle) << qPrintable(campo);
            EXPECT_EQ(textoDe(controle).trimmed(), campo.section('=', 1)) << qPrintable(campo);
        }
    }
};
