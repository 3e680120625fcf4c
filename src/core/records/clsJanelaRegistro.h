#pragma once
#include "core/Functions.h"
#include "core/windows/teclaF2.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// What a registration window is open for.
enum class AcaoRegistro {
    Nenhuma = 0,
    Novo = 1,      ///< the counters give its place in the book
    Alteracao = 2, ///< a stored record, also right after its inclusion
    Especial = 4,  ///< an old record, whose place the clerk types
    NatimortoNovo = 5,
    NatimortoAntigo = 7,
};

/// Whether the group's right to include lets the clerk in; if not, she has been told.
bool podeIncluir(const QString &direito);
/// The same for a right to print, which a group has only when it is given outright.
bool podeImprimir(const QString &direito);
/// Asks before what she has typed is thrown away.
bool desisteDoDigitado();
/// What a search or a list writes into these fields counts as typed: the clerk has chosen it.
void preencheComoDigitado(const QWidgetList &campos, const std::function<void()> &preenche);
/// A term's box takes digits alone, and drops points, commas and blanks from what is pasted.
void soTermo(ctlTexto *campo);

/// What all registration windows share. F6 switches capital typing; "#name" and a blank become the office's text of that name.
class clsJanelaRegistro : public clsJanela {
public:
    using clsJanela::clsJanela;

    AcaoRegistro Acao = AcaoRegistro::Nenhuma;
    bool ViaMenu = false; ///< opened for an inclusion, not by a search
    /// For an inclusion, before the window is shown: it fills in what the settings know.
    virtual void prepara(AcaoRegistro acao);

    /// Before a print that takes the stored record. False: she stays, to store what she has typed since.
    bool imprimeSemODigitado() const;
    /// Whether such a print would lack something that she has typed, here or in a small window of the record.
    virtual bool digitadoPorGravar() const { return digitou({}); }
    void digitadoGravado() { m_antesDeDigitar.clear(); } ///< from here on only what she types anew counts
    void digitadoGravado(QWidget *campo) { m_antesDeDigitar.remove(campo); }
    void digitouEm(QWidget *campo, const QString &antes); ///< `antes`: as it read before

protected:
    /// Widths on the screen, in letters; the longest text is the column's own.
    static void mede(std::initializer_list<ctlTexto *> caixas, int letras, int maximo);
    void capitais(std::initializer_list<ctlTexto *> campos); ///< typed so while F6 lets them
    /// Until the window closes or lets it go, no other workstation opens or cancels the record that it has stored.
    void marcaRegistro(Banco livro, const QString &numero);
    void liberaRegistro() { m_marca.reset(); }

    /// A value for which `motivo` has words keeps the focus in its field. Who goes to the return button is let through, except
    /// with a wrong date; that button offers to store as well, so the store asks recusas() for what was let through.
    using Motivo = std::function<QString()>;
    void confere(
        QWidget *campo, Motivo motivo, const QString &titulo = {}, Faz aceito = [] {});
    void confereAoGravar(QWidget *campo, Motivo motivo) { m_recusas << std::pair(campo, motivo); } ///< for a rule of its own
    QStringList recusas(QWidget **primeiro) const;                       ///< of the fields that the clerk has changed
    virtual bool mudou(const QWidget * /*campo*/) const { return true; } ///< since the record was loaded or prepared
    virtual bool emUso() const { return true; }                          ///< false: the program itself moves the focus
    bool vaiEmbora(const QWidget *deixado) const;                        ///< to the return button, and nothing keeps her

    /// Whether a field reads otherwise than before she typed or chose there. What the program fills in is not typed.
    bool digitou(const QWidgetList &exceto) const;

    void aoDescarregar(bool &cancela) override;
    bool aoTeclar(QKeyEvent *tecla) override;
    bool eventFilter(QObject *objeto, QEvent *evento) override;
    void closeEvent(QCloseEvent *evento) override; ///< the frame's button does what the return button does

private:
    std::optional<Functions::MarcaRegistro> m_marca;
    QList<std::pair<QWidget *, Motivo>> m_recusas;
    QHash<QWidget *, QString> m_antesDeDigitar; ///< the texts of the fields that she has typed into
};

/// The menu's way into a registration window: a fresh one, prepared and shown, for a group that may include.
template <class Janela>
void abreInclusao(const QString &direito, AcaoRegistro acao)
{
    Functions::LiberaFormularios();
    if (!podeIncluir(direito)) return;
    const auto j = janela<Janela>();
    j->prepara(acao);
    j->mostraModal();
}
