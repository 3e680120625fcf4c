#pragma once
#include "core/records/registro.h"
#include <QDate>
#include <functional>

struct Nascimento;

/// The births' reports and audit rows.
class ClassNas {
public:
    /// A book's index by names, or its register with the parents' addresses, of the terms registered between two days.
    static void ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim, bool cadastro);

    // One office's certificate and book page, in a preview. `aoAbrir` runs once nothing can refuse it any more.
    static void ChamaCertidaoZelbra(const Nascimento &n, bool gratuito, const std::function<void()> &aoAbrir = {});
    static void ChamaLivroZelbra(const Nascimento &n, const std::function<void()> &aoAbrir = {});
    static void ChamaEsqueleto(); ///< prints a page of rulers; no command does

    static void GravaLog(qint64 termo, const QString &movimento); ///< by this clerk and workstation; joins an open transaction
};
