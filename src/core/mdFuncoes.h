#pragma once
#include <QDate>
#include <QVariant>
class QWidget;
class clsJanela;
class ctlBarra;

namespace mdFuncoes {
// Texts for numbers, export files and documents
QString SoNumeros(const QString &texto);          ///< its digits
QString RemoveAcentos(const QString &texto);      ///< also drops ";", "º" and "."; apostrophes become blanks
QString LimpaNomeCRC(QString texto, bool pessoa); ///< for the national centre; of a person's name words like "ignorado" go too
QString NomeProprio(const QString &texto);        ///< "José Da Silva"; nothing calls it
QString FormataData(const QString &texto);        ///< bare digits with slashes; "" when they are no date; nothing calls it
QString DataExtenso(const QDate &dia, bool semana = true); ///< "segunda-feira, 4 de março de 2019"
QString DescricaoCor(int codigo);                          ///< of a person; " " for an unknown code

// Lookups
QString retornaCampo(const char *campo, const char *tabela, const char *chave, const QVariant &valor); ///< "" without such a row
QString CodigoCidade(const QString &cidade, const QString &uf); ///< for the acts; "" when the list does not have it
QString CodigoProfissao(const QString &profissao);              ///< the same, but "-2" when the list does not have it
qint64 NumeroDoLivro(const QString &livro);                     ///< "2" and "002 A" are one book; "2 C AUX" is another
// The keys of scanned pages: see core/records/paginas.h.
qint64 ChaveImagem(const QString &termo, const QString &livro); ///< under a place
inline qint64 ChavePropria(qint64 id) { return -id; }           ///< of an act; no place has a negative one
int ContaImagens(const char *tabela, qint64 id, qint64 chave);  ///< scanned pages and documents of an act
QString LegendaDigitalizacao(int imagens);                      ///< for the scan button

bool CopiaArquivoShell(const QString &origem, const QString &destino); ///< false: it failed, and the clerk has been told

// All fields of a window at once. Nothing calls DesabilitaCampos and HabilitaBotoes.
void HabilitaCampos(clsJanela *janela); ///< with their labels; also what the window had switched off by itself
void DesabilitaCampos(clsJanela *janela);
void LimpaCampos(clsJanela *janela); ///< combos and ticks stay; a masked box that is no ctlData gets "AA/AA/AAAA"
void HabilitaBotoes(const ctlBarra *barra, const QList<bool> &botoes); ///< one flag a button from the left, separators too
/// "#name" in a field becomes the office's text of that name. The registration windows call it before a typed blank arrives.
void ExpandeVariavel(QWidget *campo);

/// What makes up an act's national registration number. Book and sheet may carry their letters.
struct Matricula {
    QString serventia, acervo, atribuicao, ano, tipo, livro, folha, termo;
    QString texto(const QString &separador = {}) const; ///< the separator stands behind office code and collection
};
// Its two check digits. Those of the banns' number are made in the same way.
QString CalculaDigito1Matricula(const Matricula &m);
QString CalculaDigito2Matricula(const Matricula &m);
bool MatriculaBemFormada(const QString &texto); ///< 32 digits, of which the last two check the others
} // namespace mdFuncoes
