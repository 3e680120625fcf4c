#include "reference/frmQualPesquisaPais.h"

frmQualPesquisaPais::frmQualPesquisaPais(const QString &codigo)
    : clsEscolha("frmQualPesquisaPais", codigo.endsWith("PAI") ? "Pesquisa do Pai" : "Pesquisa da Mãe")
{
    const QString quem = codigo == "PAI" || codigo == u"MÃE" ? "NA" + codigo : codigo;
    monta(opcoes({{cmdNA, "NASCIMENTO", Banco::NA, quem}, {cmdCA, "CASAMENTO", Banco::CA, quem}}));
}
