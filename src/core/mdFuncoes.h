#pragma once
#include <QDate>
#include <QVariant>

namespace mdFuncoes {
// Texts for numbers, export files and documents
QString SoNumeros(const QString &texto);          ///< its digits
QString RemoveAcentos(const QString &texto);      ///< and ";", "º", "."; apostrophes become blanks
QString LimpaNomeCRC(QString texto, bool pessoa); ///< for the national centre; of a person's name words like "ignorado" go too
QString NomeProprio(const QString &texto);        ///< "José Da Silva"
QString FormataData(const QString &texto);        ///< bare digits with slashes; "" when they are no date
QString DataExtenso(const QDate &dia, bool semana = true); ///< "segunda-feira, 4 de março de 2019"
QString DescricaoCor(int codigo);

// Lookups
QString retornaCampo(const char *campo, const char *tabela, const char *chave,
                     const QVariant &valor); ///< of the first row, or ""
void ConectaLivroE();
qint64 ChaveImagem(const QString &termo, const QString &livro); ///< of an act's scanned pages
int ContaImagens(const char *tabela, qint64 id, qint64 chave);  ///< scanned pages and documents of an act
QString LegendaDigitalizacao(int imagens);                      ///< for the scan button

void CopiaArquivoShell(const QString &origem, const QString &destino); ///< tells the clerk when it failed

/// What makes up an act's national registration number. Book and sheet may carry their letters.
struct Matricula {
    QString serventia, acervo, atribuicao, ano, tipo, livro, folha, termo;
    QString digito1() const;
    QString digito2() const;
    QString texto(const QString &separador = {}) const; ///< the separator stands behind office code and collection
};
// Written into the window that strFormularioAtivo names: txtDigito1; txtDigito2 and txtNumeroMatricula
void CalculaDigito1Matricula(const Matricula &m);
void CalculaDigito2Matricula(const Matricula &m);
// The number of the banns, into the marriage window while that is the active one
void CalculaDigito1Edital(const Matricula &m);
void CalculaDigito2Edital(const Matricula &m);
} // namespace mdFuncoes
