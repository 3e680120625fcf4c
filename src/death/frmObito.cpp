#include "death/frmObito.h"
#include "annotations/frmObservacao.h"
#include "core/records/camposRegistro.h"
#include "core/serventia.h"
#include "death/inclusao.h"
#include "images/frmTipoDigitalizacao.h"

frmObito::frmObito() : clsJanelaObito("frmObito", "Registro de Óbito")
{
    liga(campos());
    preencheListas();
    ligaFalecido();
    ligaDeclarante();
    for (const Genitor &g : {pai, mae}) ligaGenitor(g);
    for (const Anterior &a : {nascimento, casamento}) ligaAnterior(a);
    monta();

    lblTipo->setNum(int(Ob::Tipo::Obito));
    cmbTipoObito->setEnabled(false); // the menu or the stored record tells the kind
    ao(cmbTipoObito, [this] {
        lblTipo->setNum(cmbTipoObito->indice());
        if (tipo() == Ob::Tipo::Natimorto) ConfigTelaParaNatimorto();
    });
    for (ctlCombo *doNatimorto : {cmbGestacao, cmbGemeo}) doNatimorto->setEnabled(false);

    ao(cmdImprimeModelos, [this] {
        if (foiSalvo() && podeCertificar(PapelSeguranca::PrimeiraVia)) imprimePorModelo();
    });
    ao(cmdCertidao, [this] { imprimeCertidao(); });
    ao(cmdImprimeLivro, [this] { imprimeLivro(); });
    ao(cmdAvisoOficio, [this] { digitaliza(); });
    listaNoF2<frmObservacao>({txtObs});
    AjustaForm();
}

void frmObito::digitaliza()
{
    const QVariantMap ob = comoGravado();
    frmTipoDigitalizacao::abre(Averbacao::Destino::Obito,
                               {TipoImagem::Obito, id(), ob["nu_registro"].toString(), ob["nu_livro"].toString(),
                                ob["nu_folha"].toString(), ob["no_pessoa"].toString()},
                               cmdAvisoOficio);
}

void frmObito::AjustaForm()
{
    if (!Serventia::imprimeObitoSemModelo()) cmdCertidao->hide();
    if (!Serventia::imprimeObitoSemModelo() && !Serventia::imprimeLivroDeObitoEmRelatorio()) cmdImprimeLivro->hide();
}

bool frmObito::numerada() const { return Acao == AcaoRegistro::Novo || Acao == AcaoRegistro::NatimortoNovo; }

void frmObito::prepara(AcaoRegistro acao)
{
    using enum AcaoRegistro;
    clsJanelaObito::prepara(acao);
    const auto daqui = [](ctlTexto *cidade, ctlTexto *estado) {
        cidade->setText(Config.NoCidade);
        estado->setText(Config.NoEstado);
    };
    if (acao != NatimortoAntigo) daqui(txtCidadeFale, txtUfFale);
    if (acao != Especial) daqui(txtCidadeResPessoa, txtEstadoResPessoa);
    if (acao == Novo)
        for (const Genitor &g : {pai, mae}) daqui(g.cidade, g.uf);
    if (acao == NatimortoNovo || acao == NatimortoAntigo) {
        cmbTipoObito->setIndice(int(Ob::Tipo::Natimorto));
        txtNoPessoa->setText("NATIMORTO");
        cmbGemeo->setIndice(int(Ob::Resposta::Nao));
    }
    if (numerada()) txtDtCadastro->setData(Estacao::hoje());

    static const QMap<AcaoRegistro, QString> legendas{{Especial, "Cadastro de Óbito ANTIGO"},
                                                      {NatimortoNovo, "Cadastro de Óbito de Natimorto NOVO"},
                                                      {NatimortoAntigo, "Cadastro de Natimorto 2a Via"}};
    if (const QString legenda = acao == Novo ? ultimoObito() : legendas[acao]; !legenda.isEmpty()) setWindowTitle(legenda);
    preparada();
    ajustaBotoes();
    foca(numerada() ? txtNuGuia : txtCdRegistro);
}

/// Closes and opens what differs for a stillborn child. It writes no field: a stored record comes here, too.
void frmObito::ConfigTelaParaNatimorto()
{
    const QList<QWidget *> deQuemViveu{cmdPesquisa,      cmbTipoCausaMorte, cmbEstCivilPessoa, cmbTipoIdade, cmbEncMorto,
                                       txtProfissPessoa, txtNoConjuge,      txtNoCidade,       txtNoEstado,  txtNoPais,
                                       txtNacPessoa,     txtIdadePessoa,    txtEnderPessoa,    txtNoPessoa,  txtDtNascimento,
                                       txtCdMunipIBGE,   cmdAvisoOficio};
    for (QWidget *campo : deQuemViveu) campo->setEnabled(false);
    Frame5->hide();
    for (ctlCombo *doNatimorto : {cmbGestacao, cmbGemeo}) doNatimorto->setEnabled(true);
}

bool frmObito::podeGravar() const
{
    const bool alteraLugar = Acao == AcaoRegistro::Alteracao || Acao == AcaoRegistro::Especial;
    return !alteraLugar || Acesso.ObAlteraRegistro != "N";
}

void frmObito::ajustaBotoes()
{
    clsJanelaObito::ajustaBotoes();
    fraDadosRegistro->setEnabled(podeGravar() && !numerada());
    fraPessoa->setEnabled(podeGravar());
    for (int aba = abaPessoa; aba < abaAverbacoes; ++aba)
        ssAbas->widget(aba)->setEnabled(podeGravar()); // a clerk who may not store can still turn the pages
    cmdImprimeLivro->setEnabled(Acesso.ObImpriLivro == "S" && !cancelado());
    for (QPushButton *botao : {cmdCertidao, cmdImprimeModelos}) botao->setEnabled(Acesso.ObImpriCertidao == "S" && !cancelado());
}

bool frmObito::focusNextPrevChild(bool adiante)
{
    return avancaPelasAbas(ssAbas, abaAverbacoes, adiante) || clsJanelaObito::focusNextPrevChild(adiante);
}
