#include "core/sessao.h"
#include "marriage/frmSegundaViaCasamento.h"
#include "marriage/segundaVia.h"
#include <QApplication>

/// All but the type and the witnesses.
Tabelas frmSegundaViaCasamento::campos() const
{
    using enum Forma;
    return {{"CASAMENTO",
             {{"nu_registro", txtCdRegistro, Numero},
              {"nu_livro", txtNuLivro},
              {"nu_folha", txtNuFolha},
              {"dt_casamento", txtDtCasamento, Data},
              {"dt_inscr_religioso", mskDtInscricao, Data},
              {"dt_edital", txtDtEdital, Data},
              {"regime_casamento", txtNoRegime},
              {"no_juiz_paz", txtJuizDePaz},
              {"no_obs", txtObs},
              {"no_noivo", txtNoNoivo},
              {"dt_nasc_noivo", txtDtNasNoivo, Data},
              {"profissao_noivo", txtProfissNoivo},
              {"nacionalidade_noivo", txtNacNoivo},
              {"endereco_noivo", txtEnderNoivo},
              {"cidade_res_noivo", txtCidadeResNoivo},
              {"estado_res_noivo", txtEstadoResNoivo},
              {"naturalidade_noivo", txtNaturalNoivo},
              {"uf_natural_noivo", txtUfNaturalNoivo, Texto},
              {"no_noiva", txtNoNoiva},
              {"dt_nasc_noiva", txtDtNasNoiva, Data},
              {"profissao_noiva", txtProfissNoiva},
              {"nacionalidade_noiva", txtNacNoiva},
              {"endereco_noiva", txtEnderNoiva},
              {"cidade_res_noiva", txtCidadeResNoiva},
              {"estado_res_noiva", txtEstadoResNoiva},
              {"naturalidade_noiva", txtNaturalNoiva},
              {"uf_natural_noiva", txtUfNaturalNoiva, Texto},
              {"no_noiva_casada", txtNomeAdotado}}},
            {"CA_COMPLEMENTO", {{"no_noivo_casado", txtNomeAdotadoNoivo}, {"no_requerente", txtRequerente}}},
            {"CA_PAIS",
             {{"no_pai_noivo", txtPaiNoivo, Texto},
              {"no_mae_noivo", txtMaeNoivo, Texto},
              {"no_pai_noiva", txtPaiNoiva, Texto},
              {"no_mae_noiva", txtMaeNoiva, Texto}}}};
}

Casamento frmSegundaViaCasamento::digitado() const
{
    Casamento c{id(), valores(campos())};
    c.tabelas["CASAMENTO"]["cd_tipo_cas"] =
        cmbTipoCasamento->indice() < 0 ? int(TipoCasamento::Nenhum) : cmbTipoCasamento->dado();
    m_nota.acerta(c.tabelas["CASAMENTO"]);
    c.tabelas["CA_TESTEMUNHAS"] = linhaDasTestemunhas(txtQualifTestemunhas->texto());
    return c;
}

Casamento frmSegundaViaCasamento::atual() const { return m_gravado.com(digitado().tabelas); }

bool frmSegundaViaCasamento::carrega(qint64 id)
{
    const Casamento c = leCasamento(id);
    if (!c.id) return false;
    mostraGravado(c);
    averbacoes.mostra(c.id);
    return true;
}

/// A process may hold longer texts than can be typed here: the boxes must not cut them.
static void alargaCaixas(const Tabelas &tabelas, const TabelasRegistro &linhas)
{
    for (const Tabela &tabela : tabelas)
        for (const Ligacao &campo : tabela.campos)
            if (auto *caixa = qobject_cast<ctlTexto *>(campo.controle)) {
                const int letras = linhas[tabela.nome][campo.coluna].toString().trimmed().size();
                caixa->setMaxLength(std::max(caixa->maxLength(), letras));
            }
}

void frmSegundaViaCasamento::mostraGravado(const Casamento &gravado)
{
    Acao = AcaoRegistro::Alteracao;
    m_gravado = gravado;
    m_nota.comeca();
    alargaCaixas(campos(), gravado.tabelas);
    ::carrega(campos(), gravado.tabelas);
    const QString testemunhas = testemunhasDoAto(gravado), matricula = gravado.texto("nu_matriculaCNJ");
    txtQualifTestemunhas->setMaxLength(std::max<int>(letrasDasTestemunhas, testemunhas.size()));
    txtQualifTestemunhas->setText(testemunhas);
    const int tipo = int(gravado.tipo());
    if (gravado.tipo() != TipoCasamento::Nenhum && cmbTipoCasamento->findData(tipo) < 0) // only a process gets such a type
        cmbTipoCasamento->acrescenta(tiposDeCasamento()[tipo], tipo);
    cmbTipoCasamento->escolheDado(tipo);
    txtNumeroMatricula->setText(matricula.isEmpty() ? semMatricula : matricula);
    txtID->setText(QString::number(gravado.id));
    m_antes = digitado().tabelas;
    m_nota.mostrada();
    selos.mostra(gravado.texto("nu_registro"), gravado.texto("nu_livro"));
    digitadoGravado();
    ajustaBotoes();
}

bool frmSegundaViaCasamento::Valida()
{
    const struct {
        bool falta;
        const char *texto;
        QWidget *campo;
        const char *titulo = "";
    } exigencias[] = {{cmbTipoCasamento->indice() < 0,
                       "Selecione o Tipo de Casamento: Civil, Religioso ou Conversão de União Estável", cmbTipoCasamento,
                       "Consistência"},
                      {txtNuLivro->texto().trimmed().isEmpty(), "Livro em Branco", txtNuLivro},
                      {txtNuFolha->texto().trimmed().isEmpty(), "Folha em Branco", txtNuFolha},
                      {Functions::Valor(txtCdRegistro->texto()) <= 0, "Número do registro em Branco", txtCdRegistro},
                      {!txtDtCasamento->data().isValid(), "Erro na Data!", txtDtCasamento}};
    for (const auto &exigencia : exigencias) {
        if (!exigencia.falta) continue;
        QApplication::beep();
        mensagem(exigencia.texto, Icone::Critico, exigencia.titulo);
        foca(exigencia.campo);
        return false;
    }
    return true;
}

void frmSegundaViaCasamento::Grava()
{
    const bool novo = !id();
    if (!Valida() || !pergunta(novo ? "Confirma cadastro de Segunda Via?" : "Confirma alteração de Segunda Via?")) return;
    Casamento c = digitado();
    const bool gravou = novo ? incluiSegundaVia(c) : alteraSegundaVia(c, m_antes, [this] { averbacoes.grava(); });
    if (!gravou) return;
    m_gravado.id = c.id; // also when reading it back fails: a second press must not store it again
    averbacoes.gravadas();
    if (novo) marcaRegistro(Banco::CA, QString::number(c.id));
    mostraGravado(leCasamento(c.id));
    foca(cmdImprimeModelos->isEnabled() ? cmdImprimeModelos : cmdRetornar);
}

void frmSegundaViaCasamento::Exclui()
{
    if (pergunta("Confirma exclusão?", Padrao::Nao) && excluiSegundaVia(m_gravado)) descarrega();
}
