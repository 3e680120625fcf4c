#include "marriage/frmSegundaViaCasamento.h"
#include "annotations/averbacao.h"
#include "core/records/camposRegistro.h"
#include "core/records/copias.h"
#include "core/serventia.h"
#include "marriage/frmRegimeSegundaVia.h"
#include "marriage/papers/impressos.h"
#include "marriage/papers/modelosCasamento.h"
#include "marriage/segundaVia.h"
#include "models/impressaoRegistro.h"
#include "security_paper/frmConsumoPapel.h"
#include <QApplication>

frmSegundaViaCasamento::frmSegundaViaCasamento()
    : clsJanelaRegistro("frmSegundaViaCasamento", "Segunda Via Casamento"),
      selos(this, lstSelo, txtNuSelo, cmdRegistraAto, [this] { return clsSelos::atoDoRegistro(Banco::CA, id(), "2a.V.Cas.: "); }),
      averbacoes(
          this, Averbacao::Destino::Casamento, lstTipoAvb, txtTextoAvb, cmdCriaNovaAVB, [this] { return id(); },
          [this](const AverbacaoGravada &nova) {
              if (nova.cancelou) m_gravado.tabelas["CASAMENTO"]["cd_situacao_termo"] = registroCancelado;
              selos.mostraCobrados();
              ajustaBotoes();
          })
{
    monta();
    ligaCampos();
    selos.descreveNoClique();
    ao(cmdImprimeModelos, [this] { ImprimeModelos(); });
    ao(cmdImprimir, [this] { ImprimeSegundaViaCasamento(paraImprimir()); });
    ao(cmdGravar, [this] { Grava(); });
    ao(cmdExcluir, [this] { Exclui(); });
    ao(cmdRetornar, [this] {
        const bool porGravar = digitadoPorGravar() || averbacoes.corrigidas();
        if (!porGravar || desisteDoDigitado()) descarrega();
    });
    ajustaBotoes();
}

void frmSegundaViaCasamento::ligaCampos()
{
    soTermo(txtCdRegistro);
    capitais({txtNuLivro, txtNomeAdotado});
    for (const Contraente &c : {m_noivo, m_noiva}) capitais({c.nome, c.ufNatural, c.pai, c.mae});
    const auto semPontos = [](const ctlTexto *campo) { return campo->texto().trimmed().remove(',').remove('.'); };
    acompanha({{txtNoNoivo, txtNomeAdotadoNoivo}});
    acompanha({{txtNoNoiva, txtNomeAdotado}});
    aoSair(txtCdRegistro, [this] { ConfereTermo(); });
    aoSair(txtNuLivro, [=, this] {
        if (mudou(txtNuLivro)) txtNuLivro->setText(comLetra(semPontos(txtNuLivro), "B"));
    });
    aoSair(txtNuFolha, [=, this] {
        if (mudou(txtNuFolha)) txtNuFolha->setText(semPontos(txtNuFolha));
    });
    aoEntrar(cmbTipoCasamento, [this] { AvisaJaCadastrado(); });
    ao(cmbTipoCasamento, [this] {
        const auto tipo = TipoCasamento(cmbTipoCasamento->indice());
        mskDtInscricao->setEnabled(tipo != TipoCasamento::Civil);
        m_nota.escolheu(tipo);
    });
    aoSair(mskDtInscricao, [this] { m_nota.deixouData(mudou(mskDtInscricao) && txtDtCasamento->data().isValid()); });
    listaNoF2<frmRegimeSegundaVia>({txtNoRegime});
    ao(SSTab1, [this] {
        const QList<QWidget *> primeiros{txtNoNoivo, txtNoNoiva, txtQualifTestemunhas};
        if (podeAlterar()) foca(primeiros[SSTab1->currentIndex()]);
    });
    ao(txtNumeroMatricula, [this] {
        const QString numero = txtNumeroMatricula->texto();
        const QString digitos = numero == semMatricula ? QString() : numero.right(2);
        txtDigito1->setText(digitos.left(1));
        txtDigito2->setText(digitos.mid(1));
    });
}

void frmSegundaViaCasamento::aoAtivar() { ajustaBotoes(); }

/// The groom's page leads on to the bride's, and back.
bool frmSegundaViaCasamento::focusNextPrevChild(bool adiante)
{
    if (focusWidget() != (adiante ? txtNomeAdotadoNoivo : txtNoNoiva)) return clsJanelaRegistro::focusNextPrevChild(adiante);
    foca(adiante ? txtNoNoiva : txtNomeAdotadoNoivo);
    return true;
}

bool frmSegundaViaCasamento::podeAlterar() const { return !id() || (ViaMenu ? Acesso.CaAlteraRegistros : Altera2ViaCa) == "S"; }

void frmSegundaViaCasamento::ajustaBotoes()
{
    const bool emVigor = !m_gravado.cancelado(), altera = podeAlterar(), imprime = Acesso.CaImpriCertidao == "S";
    const bool processo = id() && m_gravado.termo() <= 0; // not married yet
    for (QWidget *moldura : {fraDadosRegistro, fraDados, Frame1}) moldura->setEnabled(altera);
    for (int i = 0; i < SSTab1->count(); ++i) SSTab1->widget(i)->setEnabled(altera); // she may still read every page
    averbacoes.permiteAlterar(altera); // a corrected text is printed also when it is not stored
    lblRegistroCancelado->setVisible(!emVigor);
    cmdGravar->setEnabled(emVigor && altera);
    cmdRegistraAto->setEnabled(emVigor && !processo);
    cmdImprimeModelos->setEnabled(emVigor && !processo && imprime);
    cmdImprimir->setEnabled(emVigor && imprime);
    cmdCriaNovaAVB->setEnabled(emVigor && m_gravado.termo() > 0);
    cmdExcluir->setEnabled(id() && Acesso.CaCancela == "S");
}

bool frmSegundaViaCasamento::mudou(const QWidget *campo) const { return !id() || campoMudou(campos(), m_antes, campo); }

void frmSegundaViaCasamento::ConfereTermo()
{
    if (vaiPara(cmdRetornar) || !mudou(txtCdRegistro)) return;
    if (!Serventia::termoJaEstaNoSistema(Functions::Valor(txtCdRegistro->texto()))) return;
    mensagem("Casamento já cadastrado!");
    voltaFoco(txtCdRegistro);
}

/// Warns only once of a term and date: the other marriage may stand in another book, and the clerk must be able to go on.
void frmSegundaViaCasamento::AvisaJaCadastrado()
{
    const qint64 termo = Functions::Valor(txtCdRegistro->texto());
    const QString procurado = QString::number(termo) + ' ' + txtDtCasamento->texto();
    if (id() || termo <= 0 || procurado == m_avisado) return;
    const QString aviso = casamentoJaCadastrado(termo, txtDtCasamento->data());
    if (aviso.isEmpty()) return;
    m_avisado = procurado;
    QApplication::beep();
    mensagem(aviso);
    voltaFoco(txtCdRegistro);
}

PedidoImpresso frmSegundaViaCasamento::paraImprimir() { return {atual(), selos, averbacoes.marcadas(), this, cmdRetornar}; }

void frmSegundaViaCasamento::ImprimeModelos()
{
    if (!podeImprimir(Acesso.CaImpriCertidao) || !temMatricula(id() ? txtNumeroMatricula->texto() : QString())) return;
    const auto gravado = RegistroGravado::certificavel(Banco::CA, id());
    if (!gravado) return;
    avisaSobreMatricula();
    if (!imprimeSemODigitado()) return;
    if (pergunta("Ativa Selo?")) selos.registraAto();
    if (!selos.ValidaSelo()) return;
    perguntaPapelDeSeguranca({PapelSeguranca::SegundaVia, *gravado}, this);
    imprimeModelosDoCasamento(id(), SemTermo::Recusa, selos, averbacoes, this);
}
