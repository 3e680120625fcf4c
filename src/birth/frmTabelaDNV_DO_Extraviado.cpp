#include "birth/frmTabelaDNV_DO_Extraviado.h"
#include <QApplication>

frmTabelaDNV_DO_Extraviado::frmTabelaDNV_DO_Extraviado() : clsJanela("frmTabelaDNV_DO_Extraviado", "D.N.V. - D.O. Extraviada(s)")
{
    cmbDNV_DO->acrescenta({"D.N.V - Declaração de Nascido Vivo", "D.O. -  Declaração de Óbito"});
    cmbDNV_DO->setIndice(0);
    lstDNV_DO->linhas(12);
    cmdInclui->setText("&Inclui");
    cmdExclui->setText("&Exclui");
    cmdRetorna->setText("&Retorna");
    monta(coluna({acima("Tipo de Declaração", cmbDNV_DO), estica(lstDNV_DO), botoes({cmdInclui, cmdExclui, cmdRetorna})}));
    ao(cmbDNV_DO, [this] { AlimentaCombo(); });
    ao(cmdInclui, [this] { Inclui(); });
    ao(cmdExclui, [this] { Exclui(); });
    ao(cmdRetorna, [this] { descarrega(); });
}

void frmTabelaDNV_DO_Extraviado::aoCarregar() { AlimentaCombo(); }

QString frmTabelaDNV_DO_Extraviado::declaracao() const { return cmbDNV_DO->indice() ? " D.O." : "D.N.V."; }

void frmTabelaDNV_DO_Extraviado::AlimentaCombo()
{
    lstDNV_DO->limpa();
    for (const auto &perdida :
         base.Executa("SELECT NU_DNV_DO FROM SISTEMA_DNV_DO WHERE TP_DNV_DO = ? ORDER BY NU_DNV_DO", {cmbDNV_DO->indice()}))
        lstDNV_DO->acrescenta(perdida["NU_DNV_DO"], perdida.valor("NU_DNV_DO"));
    lstDNV_DO->setIndice(0);
    cmdExclui->setEnabled(lstDNV_DO->count());
}

void frmTabelaDNV_DO_Extraviado::Inclui()
{
    const QString numero = digita("Digite o nº da " + declaracao() + ':');
    if (numero.trimmed().isEmpty()) return;
    const int incluidos = base.ExeCommand("INSERT INTO SISTEMA_DNV_DO (NU_DNV_DO, TP_DNV_DO) SELECT ?1, ?2 WHERE NOT EXISTS "
                                          "(SELECT 1 FROM SISTEMA_DNV_DO WHERE NU_DNV_DO = ?1 AND TP_DNV_DO = ?2)",
                                          {numero, cmbDNV_DO->indice()});
    if (!incluidos && base.DadosOK()) {
        QApplication::beep();
        mensagem("Já existe este Nº da " + declaracao() + '!');
    }
    AlimentaCombo();
}

void frmTabelaDNV_DO_Extraviado::Exclui()
{
    if (pergunta("Confirma?", "Exclusão da " + declaracao(), Padrao::Nao)) {
        base.ExeCommand("DELETE FROM SISTEMA_DNV_DO WHERE NU_DNV_DO = ? AND TP_DNV_DO = ?",
                        {lstDNV_DO->dado(), cmbDNV_DO->indice()});
        AlimentaCombo();
    }
    lstDNV_DO->setIndice(0);
    foca(lstDNV_DO);
}
