#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "core/serventia.h"
#include "marriage/clsComunicacao.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmPactoNupcial.h"
#include "marriage/frmTestemunhasDoProcesso.h"
#include <QScopedValueRollback>

bool frmCasamento::carrega(qint64 id)
{
    const Casamento lido = leCasamento(id);
    if (!lido.id) return false;
    completaCasamento(lido);
    listaRegimes({"Comunhão Parcial de Bens", "Comunhão Universal de Bens", "Separação de Bens"}, {"Não consta"});
    mostraGravado(lido);
    habilita({cmdPesquisaNaNoivo, cmdPesquisaNaNoiva}, false);
    for (Contraente *c : {&m_noivo, &m_noiva}) {
        habilitaPelasRespostas(*c);
        for (const Genitor *g : {&c->pai, &c->mae}) habilitaPelaSituacao(*c, *g);
    }
    txtNoRegime->setEnabled(!habilitado(cmbSupriIdadeNoivo) && !habilitado(cmbSupriIdadeNoiva)); // locked for who is under 16
    averbacoes.mostra(id);
    const qint64 imagem = mdFuncoes::ChaveImagem(lido.texto("nu_registro"), lido.texto("nu_livro"));
    cmdCertidao->setText(mdFuncoes::LegendaDigitalizacao(mdFuncoes::ContaImagens("IMA_CASAMENTO", id, imagem)));
    return true;
}

void frmCasamento::mostraGravado(const Casamento &gravado)
{
    const QScopedValueRollback quieta(m_quieta, true);
    Acao = AcaoRegistro::Alteracao;
    m_gravado = gravado;
    limitaObservacao();
    m_nota.comeca();
    m_cartorioFora.clear();
    mostraColunas();
    for (Contraente *c : {&m_noivo, &m_noiva}) {
        c->nascidoEm = c->nascimento->data();
        c->assentos->mostraNumeros(gravado.tabelas["CA_COMPLEMENTO"]);
        mostraCartorioDoEdital(*c);
    }
    m_antes = valores(m_tabelas);
    m_nota.mostrada();
    digitadoGravado();
    for (clsJanelaRegistro *anexa : anexas()) anexa->digitadoGravado();
    mostraNumeros();
    mostraSemana();
    mostraTestemunhas();
    habilitaPeloTipo();
    abreLugar();
    abreEditalEmFalta();
    selos.mostra(atoDoCasamento(gravado));
    lblRegistroCancelado->setVisible(gravado.cancelado());
    cmdConfirma->setText("&Confirmar Alteração");
    ajustaBotoes();
}

/// Older records spell some values otherwise than the lists do, or leave them out.
void frmCasamento::mostraColunas()
{
    TabelasRegistro linhas = m_gravado.tabelas;
    QVariantMap &ato = linhas["CASAMENTO"], &complemento = linhas["CA_COMPLEMENTO"], &pais = linhas["CA_PAIS"];
    for (const char *coluna : {"estcivil_noivo", "estcivil_noiva"}) ato[coluna] = ato[coluna].toString().remove(',');
    if (!Functions::HoraValida(ato["ho_inscr_religioso"].toString().left(5))) ato.remove("ho_inscr_religioso");
    for (const char *coluna : {"nu_edital", "nu_feitos"})
        if (!ato[coluna].toLongLong()) ato.remove(coluna);
    if (QVariant &obrigatoria = complemento["cd_sep_bens_obri"]; !obrigatoria.isNull())
        obrigatoria = int(obrigatoria.toInt() == Sim ? Sim : Nao);
    for (const char *coluna : {"consenti_noivo", "consenti_noiva"}) complemento[coluna] = complemento[coluna].toInt();
    for (const char *coluna : {"pai_noivo_falecido", "mae_noivo_falecida", "pai_noiva_falecido", "mae_noiva_falecida"})
        pais[coluna] = pais[coluna].toInt();

    const QString regime = m_gravado.texto("regime_casamento");
    if (!regime.isEmpty() && txtNoRegime->findText(regime, Qt::MatchFixedString) < 0) txtNoRegime->acrescenta(regime);
    ::carrega(m_tabelas, linhas);
}

/// Those that the program gives, and the clerk only reads.
void frmCasamento::mostraNumeros()
{
    const auto ouSemMatricula = [](const QString &numero) { return numero.isEmpty() ? semMatricula : numero; };
    const QString matricula = m_gravado.texto("nu_matriculaCNJ");
    txtCdSequencia->setText(QString::number(id()));
    txtNumeroMatricula->setText(ouSemMatricula(matricula));
    txtDigito1->setText(matricula.right(2).left(1));
    txtDigito2->setText(matricula.right(1));
    lblMatriculaEdital->setText(ouSemMatricula(m_gravado.texto("nu_matriculaCNJ_edital")));
    if (!Serventia::numeraControleECaixa()) return;
    const QVariant controle = m_gravado["NU_CONTROLE"];
    txtNuControle->setText(controle.isNull() ? "0" : clsRotinas::StrZero(controle.toString(), 6));
    txtNuCaixa->setText(QString::number(m_gravado["nu_caixa_processo"].toLongLong()));
    txtNuCaixa->show();
}

/// Enter stops at the banns' numbers only where a past marriage lacks them.
void frmCasamento::abreEditalEmFalta()
{
    const QDate dia = txtDtCasamento->data();
    const bool passado = dia.isValid() && dia < Estacao::hoje();
    for (ctlTexto *numero : {txtNuEdital, txtNuLivroEdital, txtNuFolhaEdital, txtNuFeitos}) {
        const bool falta = passado && !Functions::Valor(numero->texto());
        numero->setFocusPolicy(falta ? Qt::StrongFocus : Qt::ClickFocus);
        if (!falta) continue;
        numero->setEnabled(true);
        if (numero == txtNuLivroEdital || numero == txtNuFolhaEdital) numero->setText("0");
    }
}

QList<clsJanelaRegistro *> frmCasamento::anexas() const
{
    return {m_testemunhas.get(), m_pacto.get(), m_noivo.assentos.get(), m_noiva.assentos.get()};
}

bool frmCasamento::digitadoPorGravar() const
{
    return digitou({txtTextoAvb}) || std::ranges::any_of(anexas(), &clsJanelaRegistro::digitadoPorGravar);
}

void frmCasamento::mostraTestemunhas()
{
    lblTeste1->setText(m_testemunhas->nome(0));
    lblTeste2->setText(m_testemunhas->nome(1));
}
