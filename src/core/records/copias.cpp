#include "core/records/copias.h"
#include "platform/foco.h"
#include <QFocusEvent>
#include <QRegularExpression>

/// What a copy has behind the name: nothing, or "(SEM ALTERAÇÃO)". None if it holds another name.
static std::optional<QString> sinalDaCopia(const QString &copia, const QString &nome)
{
    static const QRegularExpression soSinal("^(\\P{L}*SEM ALTERA.*)?$", QRegularExpression::CaseInsensitiveOption);
    if (nome.isEmpty() || !copia.startsWith(nome, Qt::CaseInsensitive)) return {};
    const QString resto = copia.mid(nome.size());
    return soSinal.match(resto).hasMatch() ? std::optional(resto) : std::nullopt;
}

namespace {
class MesmaPessoa : public QObject {
public:
    explicit MesmaPessoa(const QList<Copia> &caixas) : QObject(caixas.first().original), m_caixas(caixas)
    {
        for (const Copia &c : caixas) c.original->installEventFilter(this);
    }

private:
    bool eventFilter(QObject *original, QEvent *evento) override
    {
        const bool entrou = evento->type() == QEvent::FocusIn;
        if (!entrou && evento->type() != QEvent::FocusOut) return false;
        const bool outroCampo = mudaDeCampo(static_cast<QWidget *>(original), static_cast<QFocusEvent *>(evento));
        if (entrou)
            anota(outroCampo);
        else if (outroCampo)
            corrige();
        return false;
    }
    /// She comes from another field, or back from a window: perhaps from a search, which has filled both boxes, or from a
    /// question that opened while she was typing a name. So behind a window a name counts only if its copy agrees with it.
    void anota(bool deOutroCampo)
    {
        for (const auto &[original, copia, enquanto] : m_caixas) {
            const QString texto = original->texto().trimmed();
            if (!texto.isEmpty() && (deOutroCampo || sinalDaCopia(copia->texto().trimmed(), texto))) m_antes[original] = texto;
        }
    }
    void corrige()
    {
        for (const auto &[original, copia, enquanto] : m_caixas) {
            const QString antes = m_antes.value(original), agora = original->texto().trimmed();
            if (agora.isEmpty() || agora == antes || (enquanto && !enquanto())) continue;
            if (const auto sinal = sinalDaCopia(copia->texto().trimmed(), antes)) copia->setText(agora + *sinal);
        }
        // Only an emptied box is still being corrected. In the next record it may begin empty, for another person.
        m_antes.removeIf([](const auto &original) { return !original.key()->texto().trimmed().isEmpty(); });
    }

    const QList<Copia> m_caixas;
    QHash<const ctlTexto *, QString> m_antes; ///< the originals when the clerk came
};
} // namespace

void acompanha(const QList<Copia> &caixas) { new MesmaPessoa(caixas); }

void copiaEAcompanha(const QList<Copia> &caixas, const std::function<QString(QString)> &como)
{
    const auto copia = [como](const Copia &c) {
        const QString texto = c.original->texto().trimmed();
        c.copia->setText(como ? como(texto) : texto);
        return c.copia->texto();
    };
    const auto copiados = std::make_shared<QStringList>();
    for (const Copia &c : caixas) *copiados << copia(c);
    const auto intactas = [=] {
        for (int i = 0; i < caixas.size(); ++i)
            if (caixas[i].copia->texto() != copiados->at(i)) return false;
        return true;
    };
    for (int i = 0; i < caixas.size(); ++i)
        QObject::connect(caixas[i].original, &QLineEdit::textChanged, caixas[i].copia, [=] {
            if ((!caixas[i].enquanto || caixas[i].enquanto()) && intactas()) (*copiados)[i] = copia(caixas[i]);
        });
}
