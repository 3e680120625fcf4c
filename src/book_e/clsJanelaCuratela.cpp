#include "book_e/clsJanelaCuratela.h"
#include "book_e/frmLivroE_Qualificacao.h"

void clsJanelaCuratela::ligaCuratela(Curatela curatela, ctlTexto *nacionalidade)
{
    BlocoSexo sexo = sexoDosAtos(cmbSexo, cmbEstCivilPessoa);
    sexo.nacionalidade = nacionalidade;
    sexo.liga(this);

    comunicado.liga(this);
    txtFolhaNotas->maiusculas();
    semSinais(this, txtCidadeCartorioNotas, "'");
    aoEnter(txtUFCartorioNotas, [this] { foca(txtNomeJuiz); }); // the court order's page has no letter of its own

    txtNomeCurador->maiusculas();
    cmdIncluir->setText("&Incluir");
    ao(cmdIncluir, [this, curatela] {
        const auto curador = janela<frmLivroE_Qualificacao>()->pede(this);
        if (!curador) return;
        txtNomeCurador->setText(curador->nome);
        txtqualificaCurador->setText(qualificacao(*curador, curatela));
    });
}

QTabWidget *clsJanelaCuratela::paginas(QLayout *mandado)
{
    return abas(tabDados, {{"&1-Filiação", coluna({pai.tela(), mae.tela()})},
                           {"&2-Comunicado", comunicado.tela()},
                           {"&&3-Mandado Judicial", mandado},
                           {"&4-Curador(a)", coluna({acima("Nome:", txtNomeCurador),
                                                     estica(acima("Qualificação e  Limites:", txtqualificaCurador)),
                                                     linha({cmdIncluir, mola()})})},
                           {"&5-Observações", coluna({txtObs})}});
}

CamposLivroE clsJanelaCuratela::camposDaCuratela(ctlTexto *nacionalidade) const
{
    CamposLivroE c = camposComuns(Forma::Numero);
    c.colunas << comoTexto({{"NACIONALIDADE", nacionalidade},
                            {"TIPODOCUMENTO", cmbTipodocumento},
                            {"NOCURADOR", txtNomeCurador},
                            {"QUALIFICACURADOR", txtqualificaCurador}})
              << comunicado.colunas({"TERMOCOMUNICA", "LIVROCOMUNICA", "FOLHACOMUNICA", "DATACOMUNICANASCIMENTO",
                                     "CARTORIOCOMUNICA", "NOMECARTORIOCOMUNICA", "ENDERECOCARTORIOCOMUNICA",
                                     "CIDADECARTORIOCOMUNICA", "UFCARTORIOCOMUNICA"});
    c.cartorios = {comunicado.campos()};
    return c;
}

RegrasLivroE clsJanelaCuratela::regrasDaCuratela(const QString &semNome, const QString &semSexo, const QList<Salto> &saltos) const
{
    QList<Conferencia> conferencias{emBranco(txtNoPessoa, semNome), emBranco(cmbSexo, semSexo)};
    conferencias << confereDataDoRegistro();
    for (ctlData *data : {mskDtNascimento, mskDtRegNotas, mskDataMandado}) conferencias << dataInvalida(data);
    return {conferencias, datasComuns("Data do Registro inválida!"), saltos + QList<Salto>{{txtUfCidadeResMae, txtTermoNotas}}};
}

void clsJanelaCuratela::descartaCurador() { libera<frmLivroE_Qualificacao>(); }

void clsJanelaCuratela::IncluirRegistro()
{
    descartaCurador();
    clsJanelaAtoJudicial::IncluirRegistro();
}
