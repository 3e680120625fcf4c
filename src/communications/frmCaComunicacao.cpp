#include "communications/frmCaComunicacao.h"
#include "communications/cartas.h"
#include "marriage/frmCasamento.h"
#include "reference/cartorios.h"

frmCaComunicacao::frmCaComunicacao() : clsJanela("frmCaComunicacao", "Comunicação de Casamento")
{
    optcivil->setText("Civil");
    optreg->setText("Religioso");
    cmdConfirmar->setText("&Confirmar");
    cmdRetornar->setText("&Retornar");
    QWidget *faixa = quadro("Pesquisar Por:", m_faixa.disposicao());
    QWidget *tipo = quadro("Casamento", coluna({optcivil, optreg, mola()}));
    optcivil->setChecked(true);
    tipo->setEnabled(false);
    monta(coluna({linha({estica(faixa), tipo, m_faixa.quadroDosConjuges()}), botoes({cmdConfirmar, cmdRetornar})}));
    connect(optData, &QRadioButton::toggled, tipo, &QWidget::setEnabled); // only a period tells the two apart
    ao(cmdConfirmar, [this] { confirma(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmCaComunicacao::confirma()
{
    using namespace Comunicacao;
    if (!m_faixa.confere()) return;
    const bool paraOutros = Tag == "EHFORA";
    const qint64 proprio = cartorioProprio();
    const QString teste = (paraOutros ? "%1 <> " : "%1 > 0 AND %1 = ") + QString::number(proprio);
    QList<Condicao> condicoes{algum(destinos(Ato::Casamento, m_faixa.conjuges()), &Destino::cartorio, teste), m_faixa.condicao(),
                              comTermo};
    if (optData->isChecked()) {
        // Conversions of a stable union and marriages habilitated elsewhere have a civil marriage's letter.
        const Condicao religioso = doTipo(TipoCasamento::Religioso), outros{'(' + religioso.sql + ") IS NOT TRUE", {}};
        condicoes << (optreg->isChecked() ? religioso : outros);
    }
    const clsRegistros casamentos = seleciona(Ato::Casamento, Situacao::EmVigor, condicoes);
    if (!casamentos.RecordCount()) return mensagem(semCasamentos);
    if (paraOutros)
        frmCasamento::ImprimeComunicacao_Visualiza(casamentos, m_faixa.conjuges(), proprio);
    else
        ImprimeListaProprioCartorio(casamentos, proprio, mskDtRegistro[1]->texto(), mskDtRegistro[2]->texto());
}
