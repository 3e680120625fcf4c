#pragma once
#include <QDate>
#include <QStringList>
#include <QVariant>

class QComboBox;
class clsBaseRc;
enum class Banco;

/// What every window uses between its controls and the databases. A field of a result is read as registros["coluna"], a date is
/// bound to its statement, blanks are cut with trimmed() and digits taken out with mdFuncoes::SoNumeros.
namespace Functions {
// Texts and numbers
qint64 Valor(const QString &texto);          ///< the number that it begins with: "12 A" is 12, "A" is 0
QString LimpaTextoSql(const QString &texto); ///< as typed text is stored: an apostrophe becomes "´", line breaks go
QString PrimeiraMaiuscula(const QString &texto);
QString NumeroExtenso(int numero, const QString &sexo);    ///< with a blank on both sides; "F" is feminine
QString PrimeiroTrecho(const QString &texto, int largura); ///< of a sentence that goes on over several lines of a form
QString ProximoTrecho(const QString &texto, int largura);  ///< goes on behind the last piece: one sentence at a time
QString OrgaoEmissor(int codigo);                          ///< of identity documents
QString FormataCPF(const QString &numero);                 ///< 11 digits as ddd.ddd.ddd-dd; other texts stay
QString FormataCNPJ(const QString &numero);                ///< 14 digits as dd.ddd.ddd/dddd-dd

// Dates
QString NomeMes(int mes);
QString DiaSemana(const QDate &dia);                                ///< "Segunda"; "" without a date
int CalculaIdade(const QDate &nascimento, const QDate &referencia); ///< in whole years; 0 without one of the dates

// Checks. Numbers come as digits only.
bool ValidaCPF(const QString &numero);
bool ValidaCNPJ(const QString &numero);
bool ValidaCpfCnpj(int tipo, const QString &numero);       ///< 1 CPF, 0 CNPJ; nothing calls it
bool HoraValida(const QString &hora);                      ///< "00:00" to "24:00"
bool ValidaPeriodo(const QDate &inicio, const QDate &fim); ///< tells the clerk when it ends before it begins

// Lookups
QString NomeEstado(const QString &uf);
void CarregaCombo(QComboBox *lista, const QString &uf, int escolhido = 0); ///< the state's offices, with their national numbers

/// An act of book E, whose kinds share one sequence of terms, books and pages.
struct AtoLivroE {
    QString janela, legenda, nome;
    qint64 id = 0;
    explicit operator bool() const { return !janela.isEmpty(); }
};
QList<AtoLivroE> AtosLivroE(const QString &termo, const QString &livro, const QString &folha, const QString &menosJanela = {});
/// Tells the clerk who holds the place, and gives the last one. A window that alters an act in its old place leaves out its own.
AtoLivroE ExisteTermoLivroE(const QString &termo, const QString &livro, const QString &folha, const QString &menosJanela = {});

// Rows by which the workstations and their journals keep in step
[[nodiscard]] bool AguardaSemaforo(clsBaseRc &base); ///< for work over several transactions; nothing calls it today
bool LiberaSemaforo(clsBaseRc &base);                ///< after that work; nothing calls it either
/// While it lives no other workstation opens that record of the book. False: one has it open.
class MarcaRegistro {
public:
    MarcaRegistro(Banco livro, const QString &numero);
    ~MarcaRegistro();
    MarcaRegistro(const MarcaRegistro &) = delete;
    explicit operator bool() const { return minha; }

private:
    const QVariantList chaves;
    bool minha;
};
/// A row in the audit table of RC, NA, CA or OB; the other databases have none. auditoria.h fills in clerk and workstation.
void GravaAuditoria(int banco, qint64 registro, const QString &movimento, const QString &usuario, const QString &micro);
/// The term came with another installation's records. Marriages, too, stand there by their term, not by their process.
bool FoiImportado(int banco, qint64 termo);
/// A line of a report, with up to four texts and six numbers. False: the report is not complete, and the caller stops.
bool GravaTempRelat(const QString &linha, int seg, clsBaseRc &base, const QStringList &textos = {},
                    const QList<double> &numeros = {});
qint64 ProximoTicket(); ///< of receipts; 0: none could be had, and the caller stops

// Files and network
bool ExistePasta(const QString &caminho);
void ApagaArquivo(const QString &caminho); ///< or all files that fit a pattern; one that cannot be deleted stays
/// Files of an earlier export, whose records count as sent, make room without being lost: they may not be delivered yet. One that
/// cannot be moved stays, and the caller must not replace it.
void GuardaAnteriores(const QString &pasta, const QString &padrao);
bool CopiaArquivo(const QString &origem, const QString &destino, bool apagaOrigem = false); ///< false: the clerk must hear of it
QString ProcuraArquivo(const QString &raiz, const QString &nome);                           ///< somewhere below a folder, or ""
/// The letter in PATHREDE.DRV, which some offices have, else that of the network drive; nothing calls it.
QString LePathRede();
QString EnderecoIP();
void AtulizaListaCartorioCRC(); ///< fetches the national office list; a failure keeps the old one. frmStandBy runs it

// The main window's registration items
void LiberaFormularios();              ///< each registration window starts fresh at its next use
void MostraPainelStatus(bool visivel); ///< "F2" in the status bar: the field has a list to choose from

// The cipher of the command file
QString EncryptData(const QString &texto, const QString &chave);
QString DecryptData(const QString &texto, const QString &chave);
} // namespace Functions
