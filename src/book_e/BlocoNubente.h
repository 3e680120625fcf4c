#pragma once
#include "book_e/blocos.h"

/// The page of the groom or of the bride in a marriage's transcription, with the birth record and the office that holds it.
struct BlocoNubente {
    enum Quem { Noivo, Noiva };
    Quem quem;
    ctlTexto *nome;
    QPushButton *pesquisa;
    ctlTexto *nomeAdotado;
    ctlCombo *sexo;
    ctlMascara *cpf;
    ctlData *nascimento;
    ctlTexto *local, *natural, *ufNatural, *nacionalidade, *pai, *mae, *profissao, *endereco, *cidade, *uf, *pais;
    QTabWidget *comunicacao;
    BlocoCartorio cartorio;

    void liga(clsJanelaLivroE *janela) const;
    QLayout *tela() const;
    CamposPessoa pessoa() const;
    Ligacoes colunas() const;
    void acrescenta(CamposLivroE &campos) const;
    void acrescenta(RegrasLivroE &regras) const;

private:
    const char *dele(const char *doNoivo, const char *daNoiva) const { return quem == Noivo ? doNoivo : daNoiva; }
};
