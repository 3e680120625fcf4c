#pragma once
#include <QString>

/// An instance breaks one paragraph at a time into fixed-pitch lines. The static functions are helpers for texts and files.
class clsRotinas {
public:
    QString PrimeiraLinha(const QString &texto, int largura, bool justifica); ///< of a paragraph
    QString ProximaLinha(const QString &texto, int largura, bool justifica);  ///< "" when the text is used up

    static QString Centraliza(const QString &texto, int largura);
    static QString TiraAcento(const QString &texto,
                              const QString &tipo); ///< "L": one letter for overstriking; "P": plain letters
    static void CabConden(const QString &texto);    ///< a condensed line on the current printer; nothing calls it
    static QString CabExpand(const QString &texto, bool expandido = false); ///< prints a centred heading; always gives ""
    static QString RetiraCaracteresEspeciais(QString &texto);               ///< gives plain capitals; also changes `texto`
    static QString StrZero(const QString &valor, int largura) { return valor.rightJustified(largura, '0'); }
    static QString Executa(int numero, const QString &sexo); ///< the number in words, up to 999999999; "F" is feminine
    static QString mes(int mes);                             ///< "janeiro" for 1; "" for no month

    static bool Copy(const QString &origem, const QString &destino); ///< true: the whole file now stands there
    static void SaveFileText(const QString &caminho, const QString &dados);
    static QString LeNomeComputador();

private:
    int Posicao = 0;
};

/// Where a line can end: the last blank from `fim` back to `inicio`, or `inicio`. Behind the text all is blank.
int brancoAntes(const QString &texto, int fim, int inicio);
QString semAcentos(QString texto);                            ///< plain letters; Ñ and Ý stay
bool nomesIguais(const QString &um, const QString &outro);    ///< accents, case and further blanks do not count
bool prenomesIguais(const QString &um, const QString &outro); ///< the same of their first words; without one they differ
QString centenaPorExtenso(int numero, bool feminino);         ///< up to 999, with a blank behind; "" for 0
