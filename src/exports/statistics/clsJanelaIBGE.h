#pragma once
#include "exports/statistics/trimestre.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// What the windows of both statistics layouts share: the quarter, the run with its progress, the lists and the RC-10 sheet.
class clsJanelaIBGE : public clsJanela {
public:
    CONTROLES(ctlCombo, cmbTriAtual, cmbAnoAtu)
    CONTROLES(QGroupBox, fraTrimestre)
    CONTROLES(QCheckBox, chkNascimento, chkCasamento, chkObito, chkFetal)
    CONTROLES(QLabel, picNascimento, picCasamento, PicObito, PicFetal, lblVersaoLayout, lblAguarde, Label13, Label14, Label9,
              Label8)
    CONTROLES(ctlTexto, txtNuLivroAtu, txtPrimeiroTrimestre, txtUltimoTrimestre, txtRegValidos, txtAnulados, txtOmitidos,
              txtRepetidos)
    CONTROLES(QPushButton, cmdCopiaDisquete, cmdImprimir, cmdImprime, cmdAnaliza, cmdRetornar)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QTimer, Timer1)

protected:
    clsJanelaIBGE(const char *nome, const QString &legenda, Ibge::Leiaute leiaute);
    /// `comandos` stand beside the quarter, `avisos` below the notices that both windows have.
    void montaJanela(const QList<Item> &comandos, const QList<Item> &avisos = {});
    Ibge::Trimestre escolhido() const; ///< its number is 0 while a list has no choice
    bool temPeriodo();                 ///< false: the clerk has been told
    static bool confirmaGeracao();
    static void audita(const QString &movimento);

    /// Reads all four kinds, then puts their files in place of `anteriores`, which are names or patterns in the folder. False:
    /// the clerk has been told why, and no file of this run is left.
    bool geraArquivos(const QStringList &anteriores);
    void apagaArquivosDaRodada() const;
    bool compacta(const QString &arquivo, const QString &padrao);

private:
    bool apuraTipo(Ibge::Tipo tipo, const Ibge::Codigos &codigos, Ibge::Apuracao &total);
    void mostraLivro(const Ibge::clsTxtFiles &livro);
    void cmdImprime_Click();
    void cmdImprimir_Click();

    const Ibge::Leiaute m_leiaute;
    const std::array<QCheckBox *, Ibge::tipos.size()> m_comecados{chkNascimento, chkCasamento, chkObito, chkFetal};
    const std::array<QLabel *, Ibge::tipos.size()> m_prontos{picNascimento, picCasamento, PicObito, PicFetal};
};
