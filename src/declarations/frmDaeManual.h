#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Keeps and prints collection documents that the clerk types, for payments that come from no launch.
class frmDaeManual : public clsJanela {
public:
    frmDaeManual();
    CONTROLES(ctlTexto, txtNome, txtEnder, txtMunicipio, txtUF, txtTelefone)
    CONTROLES(ctlTextoLongo, txtHISTORICO)
    CONTROLES(ctlData, txtVencto)
    CONTROLES(QLabel, Label1)
    CONTROLES(ctlTexto, txtPeriodoRef, txtNuCGC, txtCodMunicipio, txtCodReceita)
    CONTROLES(ctlTexto, txtValorReceita, txtValorMulta, txtValorJuros, txtValorTotal)
    CONTROLES(ctlGrade, DataGrid1)
    CONTROLES(QPushButton, cmdNovo, cmdGravar, cmdExcluir, cmdImprimir, cmdRetornar)

private:
    enum class Modo { Nenhum, Inclusao, Alteracao, Gravada };

    void montaTela();
    void aoCarregar() override;
    bool aoTeclar(QKeyEvent *tecla) override;
    void saiDoValor(ctlTexto *campo);
    void LeCadastro(qint64 id = 0); ///< the grid then stands on that document, else on the first
    void esvazia();
    void mostraLinha();
    QStringList textos() const, quantias() const; ///< as they stand in the boxes
    Modo modoDoDigitado() const;                  ///< what she means who pressed no "Novo" and chose no document
    void escolheLinha();
    void novo();
    bool confere();
    bool confereVencimento();
    void grava();
    void exclui();
    void imprime();

    struct Valor {
        const char *coluna;
        ctlTexto *campo;
        bool opcional;
    };
    const QList<Valor> valores = {{"VALOR_RECEITA", txtValorReceita, false},
                                  {"VALOR_MULTA", txtValorMulta, true},
                                  {"VALOR_JUROS", txtValorJuros, true},
                                  {"VALOR_TOTAL", txtValorTotal, false}};
    clsBaseRc base{Banco::FI};
    Modo modo = Modo::Nenhum;
    QStringList textosMostrados, quantiasMostradas; ///< before she typed
    bool lendo = false;                             ///< the grid moves by itself meanwhile
};
