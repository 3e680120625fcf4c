#include "core/records/gemeos.h"
#include "core/Functions.h"
#include "platform/clsBaseRc.h"
#include <QRegularExpression>

/// Namesakes share what stands for no number: an empty text, "0" and the nines.
static bool distingue(const QString &matricula)
{
    static const QRegularExpression algarismo("[1-8]");
    return matricula.contains(algarismo);
}

void corrigeNosGemeos(const QVariantMap &antes, const QVariantMap &agora)
{
    const auto texto = [](const QVariantMap &linha, const char *coluna) {
        return Functions::LimpaTextoSql(linha[coluna].toString()).trimmed();
    };
    const QString nome = texto(antes, "no_pessoa"), novoNome = texto(agora, "no_pessoa");
    const QString numero = texto(antes, "nu_matriculaCNJ"), novoNumero = texto(agora, "nu_matriculaCNJ");
    if (!distingue(numero) || (nome == novoNome && numero == novoNumero)) return;
    clsBaseRc(Banco::NA).ExeCommand("UPDATE NA_GEMEOS SET no_irmao = ?, nu_matriculaCNJ = ? "
                                    "WHERE trim(nu_matriculaCNJ) = ? AND rowid IN nome_igual('NA_GEMEOS', 'no_irmao', ?)",
                                    {novoNome + ' ', (distingue(novoNumero) ? novoNumero : numero) + ' ', numero, nome});
}
