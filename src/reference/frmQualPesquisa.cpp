#include "reference/frmQualPesquisa.h"

frmQualPesquisa::frmQualPesquisa(const QString &pQuem) : clsEscolha("frmQualPesquisa", "Selecione a pesquisa")
{
    static const QMap<QString, std::pair<QString, QString>> codigos = {
        {"", {"NA", "NA"}}, {"HO", {"NOIVO", "CHO"}}, {"MU", {"NOIVA", "CMU"}}};
    const auto [nascimento, casamento] = codigos.value(pQuem, {pQuem, pQuem});
    monta(opcoes({{Command2, "NASCIMENTO", Banco::NA, nascimento}, {Command1, "CASAMENTO", Banco::CA, casamento}}));
}
