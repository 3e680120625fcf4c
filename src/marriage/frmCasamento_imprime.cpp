#include "core/serventia.h"
#include "core/sessao.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmTestemunhasDoProcesso.h"
#include "marriage/papers/frmDocCasamento.h"
#include "marriage/papers/impressos.h"
#include "marriage/papers/modelosCasamento.h"
#include "models/impressaoRegistro.h"
#include "security_paper/frmConsumoPapel.h"

/// The papers of a process are open to all; once there is a term, the models give certificates.
bool frmCasamento::podeImprimir() const
{
    return id() && !m_gravado.cancelado() && (!m_gravado.termo() || Acesso.CaImpriCertidao == "S");
}

/// The models take the stored process. Its papers bear no seal, the certificate of its term does.
bool frmCasamento::podeImprimirModelos() { return (!m_gravado.termo() || selos.ValidaSelo()) && imprimeSemODigitado(); }

void frmCasamento::AbreTestemunhas()
{
    const auto imprime = [this] { // that window has just stored its columns
        m_antes["CA_TESTEMUNHAS_PROCESSO"] = valores(m_testemunhas->campos());
        m_gravado.tabelas["CA_TESTEMUNHAS_PROCESSO"].insert(m_antes["CA_TESTEMUNHAS_PROCESSO"]);
        m_testemunhas->digitadoGravado();
        if (podeImprimirModelos()) imprimePorModelos(m_testemunhas.get());
    };
    m_testemunhas->abre(Acao == AcaoRegistro::Novo, podeImprimir() ? id() : 0, imprime, this);
    mostraTestemunhas();
}

void frmCasamento::ImprimeDocumentos()
{
    completaMatriculaEdital(m_gravado);
    mostraNumeros();
    if (!temMatricula(txtNumeroMatricula->texto())) return;
    auto gravado = RegistroGravado::certificavel(Banco::CA, id(), SemTermo::DaPapeis);
    if (!gravado) return;
    avisaSobreMatricula();
    gravado->data = m_gravado["dt_processo"].toDate();
    gravado->matricula = txtNumeroMatricula->texto(); // that of the banns before the term
    const bool porModelos = Serventia::imprimeCasamentoPorModelos();
    if (porModelos && !podeImprimirModelos()) return;
    perguntaPapelDeSeguranca({PapelSeguranca::PrimeiraVia, *gravado}, this);
    if (porModelos)
        imprimePorModelos(this);
    else
        abrePapeisDoProcesso();
}

void frmCasamento::abrePapeisDoProcesso()
{
    const auto entregue = [this](const QDate &dia) { // it is stored already, and no change of the clerk's
        txtDtDocReligioso->setData(dia);
        digitadoGravado(txtDtDocReligioso);
        m_antes["CASAMENTO"]["dt_doc_religioso"] = digitado()["dt_doc_religioso"];
        m_gravado.tabelas["CASAMENTO"]["dt_doc_religioso"] = dia;
    };
    const auto papeis = nova<frmDocCasamento>();
    const auto porModelos = [this](QWidget *dono) {
        if (podeImprimirModelos()) imprimePorModelos(dono);
    };
    papeis->prepara({atual(), porModelos, entregue});
    papeis->mostraModal(this);
}

PedidoImpresso frmCasamento::paraImprimir() { return {atual(), selos, averbacoes.marcadas(), this, cmdRetorna}; }

void frmCasamento::imprimePorModelos(QWidget *dono)
{
    imprimeModelosDoCasamento(id(), SemTermo::DaPapeis, selos, averbacoes, dono);
}
