#pragma once
#include "controles.h"
#include <QDate>

inline constexpr char formatoDeData[] = "dd/MM/yyyy";
QDate leData(const QString &texto);  ///< a typed "5/3/24" or "05/03/2024"; years 00 to 29 are 20xx; invalid when it is no date
QString textoData(const QDate &dia); ///< "05/03/2024"; "" without a date
/// Whether each part of a date like "IG/05/1990" is whole, and there can have been such a day by `ate`.
bool dataIncertaPossivel(const QString &data, const QDate &ate);

/// Date box. When the clerk leaves it, its window runs AjustaAno() and then what aoSair() was given.
class ctlData : public ctlMascara {
    Q_OBJECT
public:
    explicit ctlData(QWidget *dono = nullptr);
    void aceitaIgnorada(bool sim = true); ///< takes letters, too: "IG" stands for an unknown day, month or year
    void aceitaNaoInformada();            ///< "NI" besides, for one that nobody declared
    void semRegraDeSaida(); ///< what is no date stays as typed when left, for a window that checks it in its own words
    bool temRegraDeSaida() const { return m_regraDeSaida; }

    void sempreFutura(); ///< a short year is never one of the last century: the day on which something ends
    QDate data() const;  ///< invalid while it is empty, unknown or wrong
    void setData(const QDate &dia) { setText(textoData(dia)); }
    bool ignorada() const { return texto().contains("IG") || (m_naoInformada && texto().contains("NI")); }
    bool incertaImpossivel(const QDate &ate = {}) const { return ignorada() && !dataIncertaPossivel(texto(), ate); }
    bool errada() const { return !vazio() && !ignorada() && !data().isValid(); }
    void completaAno(); ///< what is no whole date stays as typed
    /// The same, for a box that checks itself. False: it was wrong; the clerk has seen "Erro na Data!", and the box is empty.
    bool AjustaAno();

private:
    bool m_regraDeSaida = true, m_naoInformada = false, m_futura = false;
};
