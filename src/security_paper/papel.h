#pragma once
#include "core/records/RegistroGravado.h"
#include "platform/clsRegistros.h"
#include <QDate>
#include <QStringList>
#include <functional>

/// The numbered sheets on which certificates are printed: their batches, and the entry that tells each one's use or loss.
///
/// Each writer checks and writes in one transaction. When it gives false nothing is stored: `motivo` says why it was refused, or
/// is empty after a failure that the clerk has seen.
namespace PapelSeguranca {
enum EstadoDaFolha { FolhaLivre, FolhaTomada, FolhaUsadaNaManutencao }; ///< of SE_CONSUMO_PAPEL; taken at printing, or lost
enum Situacao { SemSituacao, Perda, Uso };                              ///< of an entry, SE_CONTROLE_PAPEL
inline const QStringList situacoes{"", "Perda", "Uso"};

// The position in each list is the stored code.
inline const QStringList vias{
    "1ª Via Nascimento", "2ª Via Nascimento", "1ª Via Casamento", "2ª Via Casamento", "1ª Via Óbito", "2ª Via Óbito", "Perda"};
constexpr int viaDePerda = 6;
enum Via { PrimeiraVia = 1, SegundaVia };
inline const QStringList tiposDeImpresso{"", "1ª Via", "2ª Via"};
inline const QStringList tiposDePerda{"",
                                      "Papel inutilizado por erro de impressão",
                                      "Papel inutilizado no manuseio",
                                      "Papel extraviado após o recebimento",
                                      "Papel recebido com defeito",
                                      "Papel furtado ou roubado",
                                      "Papel inutilizado por calamidade"};
inline const QStringList situacoesDoLote{"", "Ativo", "Cancelado", "Extraviado"};
constexpr int loteAtivo = 1;
constexpr int casasDoNumero = 9; ///< after the two letters of the series

struct Lote {
    qint64 numero = 0; ///< of the purchase order
    QString serie = {};
    int primeira = 0, ultima = 0;
    int tipo = 0, situacao = loteAtivo;
    int folhas() const { return ultima - primeira + 1; }
};
inline const QString loteRepetido = "Já existe um Lote com este Número!";
QString impedeLote(const Lote &lote); ///< why it cannot be included, or ""
bool gravaLote(const Lote &lote, QString &motivo, const std::function<void(int)> &andamento = {});
bool alteraLote(const Lote &lote); ///< its type and status
QString impedeExclusao(qint64 lote);
bool excluiLote(qint64 lote, QString &motivo);

QStringList lotesComFolhaLivre(); ///< the highest first
QStringList folhasLivres(qint64 lote);
int totalDeFolhasLivres();
inline const QString faltaLote = "Favor cadastrar o lote de Papel de Segurança!";

QString numeroDaFolha(const QString &digitado); ///< as it is stored
bool existeFolha(const QString &numero);
inline const QString folhaDesconhecida = "Não existe Papel cadastrado com este número!";

/// What is about to be printed.
struct Certidao {
    Via via = PrimeiraVia;
    RegistroGravado registro = {};
};
QString folhaDeHoje(const RegistroGravado &registro); ///< the last one that was noted for it today and is not lost, or ""
QString impedeUso(const QString &numero);
bool gravaUso(const QString &numero, const Certidao &certidao, QString &motivo);

// The entries, by their sheet's number.
constexpr int semLimite = -1;
clsRegistros movimentos(Situacao situacao, int limite = semLimite); ///< without a situation: uses and losses
clsRegistros movimentosDaFolha(const QString &numero);
clsRegistros movimentosDaMatricula(const QString &matricula);
/// Whether the sheet has another entry by now than the one in the list's current row; without a list, any entry.
bool temOutroMovimento(const QString &numero, const clsRegistros &lista);
inline const QString outroAlterou = "Outro usuário alterou este registro. Nada foi gravado.";

/// An entry as the clerk types it.
struct Movimento {
    QString numero;
    Situacao situacao = Perda;
    int tipo = 0; ///< of loss or of print, by the situation
    QDate data = {};
    QString descricao = {};
};
QString impedePerda(const QString &numero);
bool gravaPerda(const Movimento &perda, QString &motivo);
bool alteraMovimento(const Movimento &movimento, QString &motivo);
bool excluiMovimento(const QString &numero);                             ///< the sheet stays taken
bool estorna(const QString &numero, const QDate &data, QString &motivo); ///< the sheet is free again
} // namespace PapelSeguranca
