#include "exports/statistics/frmIBGE_Inconsistencias.h"
#include "exports/correcao.h"
#include "exports/statistics/trimestre.h"
#include "platform/estilo.h"

using namespace Ibge;

frmIBGE_Inconsistencias::frmIBGE_Inconsistencias(const QString &trimestre)
    : clsJanela("frmIBGE_Inconsistencias", "Detalhes da Geração"), m_trimestre(trimestre)
{
    Frame2->setTitle("Tipo de Detalhes");
    optTodos->setText("Todas as Inconsistêncisas");
    optInco->setText("Registros com Inconsistências");
    optRegInexis->setText("Registros inexistentes");
    optTodos->setChecked(true);
    cmbBusca->acrescenta(QStringList{"TODOS"} + nomesDosTipos);
    GridIncon->colunas(
        {{"Tipo de Registro", 1800}, {"Termo", 1100}, {"Livro", 1300}, {"Folha", 900}, {"Nome(s)", 5200}, {"id_registro", 1200}});
    GridIncon->altura(11);
    txtDetalhes->setReadOnly(true);
    txtDetalhes->linhas(5);
    cdmAbrir->setText("&Abrir Registro");
    cmdImpDetalhes->setText("&Imprimir");
    cmdImpDetalhes->setEnabled(false);
    cmdRetornar->setText("&Retornar");
    destaca(cdmAbrir);
    monta(coluna({quadro(Frame2, linha({optTodos, optInco, optRegInexis, mola(), "Mostrar:", cmbBusca})), txtEncontrado,
                  estica(GridIncon), quadro(Frame1, coluna({txtDetalhes})), botoes({cdmAbrir, cmdImpDetalhes, cmdRetornar})}));

    for (QRadioButton *opcao : {optTodos, optInco, optRegInexis}) ao(opcao, [this] { AlimentaGrid(); });
    ao(cmbBusca, [this] { AlimentaGrid(); });
    ao(GridIncon, [this] { mostraDetalhes(); });
    aoEscolher(GridIncon, [this] { abreRegistro(); });
    ao(cdmAbrir, [this] { abreRegistro(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmIBGE_Inconsistencias::aoCarregar()
{
    cmbBusca->setIndice(0);
    foca(GridIncon);
}

QString frmIBGE_Inconsistencias::contagem(int achados) const
{
    if (optRegInexis->isChecked()) {
        if (!achados) return "Todos os registros do " + m_trimestre + "º período encontrados no sistema!!!";
        return achados == 1 ? "1 registro inexistente no sistema!!! "
                            : QString("%1 registros inexistentes no Sistema!!! ").arg(achados);
    }
    if (!achados) return "Nenhum registro encontrado com inconsistência!!!";
    return achados == 1 ? "1 registro encontrado com inconsistência!!! "
                        : QString("%1 registros encontrados com inconsistências!!! ").arg(achados);
}

void frmIBGE_Inconsistencias::AlimentaGrid()
{
    const int especie = optInco->isChecked() ? Achado::FaltamDados : Achado::TermoInexistente;
    const clsRegistros achados =
        clsBaseRc(Banco::TMP)
            .Executa(
                "SELECT no_tp_reg, printf('%07d', nu_termo), nu_livro, nu_folha, no_registrado, ID_REGISTRO, no_fal_dados, "
                "ID_TP_INCO "
                "FROM TEMP_IBGE_ICON WHERE (? OR ID_TP_INCO = ?) AND ? IN ('TODOS', no_tp_reg) ORDER BY ID_TP_INCO DESC, rowid",
                {optTodos->isChecked(), especie, cmbBusca->texto()});
    GridIncon->dados(achados);
    txtEncontrado->setText(contagem(achados.RecordCount()));
    pinta(txtEncontrado, achados.RecordCount() ? Tinta::alerta : Tinta::destaque);
    mostraDetalhes();
}

bool frmIBGE_Inconsistencias::faltamDados() const
{
    return GridIncon->linha() >= 0 && GridIncon->registros()["ID_TP_INCO"].toInt() == Achado::FaltamDados;
}

void frmIBGE_Inconsistencias::mostraDetalhes()
{
    txtDetalhes->setText(GridIncon->linha() < 0 ? QString() : GridIncon->registros()["no_fal_dados"]);
    Frame1->setTitle(faltamDados() ? "Detalhes dos Registros (Ausência de:)" : "Detalhes dos Registros");
}

void frmIBGE_Inconsistencias::abreRegistro()
{
    if (!faltamDados()) return;
    const int linha = GridIncon->linha();
    const QString tipo = GridIncon->registros()["no_tp_reg"];
    const qint64 id = GridIncon->registros()["ID_REGISTRO"].toLongLong();
    if (!abreParaCorrigir(bancoDe(tipos.at(nomesDosTipos.indexOf(tipo))), id, this)) return;
    clsBaseRc(Banco::TMP).ExeCommand("DELETE FROM TEMP_IBGE_ICON WHERE no_tp_reg = ? AND ID_REGISTRO = ?", {tipo, id});
    AlimentaGrid();
    if (GridIncon->linhas()) GridIncon->setLinha(std::min(linha, GridIncon->linhas() - 1));
}
