#include "death/clsJanelaObito.h"
#include "annotations/averbacao.h"
#include "core/printing/frmImpressora.h"
#include "core/records/camposRegistro.h"
#include "core/serventia.h"
#include "models/impressaoRegistro.h"
#include "security_paper/frmConsumoPapel.h"
#include <QApplication>

clsJanelaObito::clsJanelaObito(const char *nome, const QString &legenda)
    : clsJanelaTermo(nome, legenda),
      selos(this, lstSelo, txtNuSelo, cmdRegistraAto, [this] { return clsSelos::atoDoRegistro(Banco::OB, id(), "Óbito de: "); }),
      averbacoes(
          this, Averbacao::Destino::Obito, lstTipoAvb, txtTextoAvb, cmdCriaNovaAVB, [this] { return id(); },
          [this](const AverbacaoGravada &nova) {
              if (nova.cancelou) lblRegistroCancelado->show();
              selos.mostraCobrados();
              ajustaBotoes();
          })
{
    medeCampos();
    ligaRegistro();
    ligaPessoa();
    cmdConfirma->setText("&Confirma");
    cmdCertidao->setText("&Imprime Certidão ");
    cmdRetorna->setText("&Retorna");
    ao(cmdConfirma, [this] { Confirma(); });
    ao(cmdRetorna, [this] { Retorna(); });
}

bool clsJanelaObito::mudou(const QWidget *campo) const { return campoMudou(m_tabelas, m_inicial, campo); }

QVariantMap clsJanelaObito::comoGravado() const { return id() ? m_inicial["OBITO"] : digitado().value("OBITO"); }

bool clsJanelaObito::podeGravar() const { return !id() || Acesso.ObAlteraRegistro != "N"; }

void clsJanelaObito::ajustaBotoes()
{
    cmdConfirma->setEnabled(podeGravar() && !cancelado());
    averbacoes.permiteAlterar(podeGravar()); // a corrected text is printed also when it is not stored
    cmdRegistraAto->setEnabled(!cancelado());
    cmdCriaNovaAVB->setEnabled(id() && !cancelado());
}

bool clsJanelaObito::carrega(qint64 id)
{
    const Obito obito = leObito(id);
    if (!obito.id) return false;
    gravado(obito);
    averbacoes.mostra(id);
    return true;
}

void clsJanelaObito::mostra(const Obito &obito)
{
    ::carrega(m_tabelas, obito.tabelas);
    for (const Tabela &tabela : m_tabelas)
        for (const Ligacao &campo : tabela.campos)
            if (campo.forma == Forma::Numero && campo.valor() == 0) campo.esvazia(); // an age or a code that nobody gave
}

void clsJanelaObito::gravado(Obito obito)
{
    Acao = AcaoRegistro::Alteracao;
    obito.tabelas["OB_RESUMO"]["obs1"] = obito.resumo();
    QVariantMap &ob = obito.tabelas["OBITO"];
    ob["cd_tipo"] = int(obito.tipo());
    ajustaAMascara(ob["dt_nascimento"]);
    ajustaAMascara(ob["dt_falecimento"]);
    ajustaHoraAMascara(ob["hora_falecimento"]);
    if (ob["nu_matriculaCNJ"].toString().trimmed().isEmpty()) ob["nu_matriculaCNJ"] = semMatricula;
    txtID->setText(QString::number(obito.id));
    lblRegistroCancelado->setVisible(ob["CD_SITUACAO"].toInt() != registroEmVigor);
    mostra(obito);
    m_inicial = digitado();
    digitadoGravado();
    m_trazidos.clear();
    m_datasDaIdade = {txtDtNascimento->data(), txtDtFalecimento->data()};
    selos.mostra(ob["nu_registro"].toString(), ob["nu_livro"].toString(), ob["nu_folha"].toString());
    averbacoes.gravadas();
    cmdConfirma->setText("&Confirma Alteração");
    ajustaBotoes();
}

bool clsJanelaObito::Valida()
{
    QStringList erros;
    QWidget *primeiro = nullptr;
    const auto erro = [&](QWidget *campo, const QString &texto) {
        if (texto.isEmpty()) return;
        erros << texto;
        if (!primeiro) primeiro = campo;
    };
    if (txtNoPessoa->texto().trimmed().isEmpty()) erro(txtNoPessoa, "O nome da pessoa está em branco");
    if (sexo() == Ob::Sexo::Nenhum) erro(cmbSexo, "O sexo está em branco !!!");
    if (!txtDtCadastro->data().isValid())
        erro(txtDtCadastro, txtDtCadastro->vazio() ? "Data de Cadastro em branco" : "Data de Cadastro inválida");
    const ErrosDasDatas datas = errosDasDatas(txtDtCadastro->data(), txtDtNascimento->texto(), txtDtFalecimento->texto());
    const auto impossivel = [this](const ctlData *data) { // an old record keeps what its book says
        return mudou(data) && data->incertaImpossivel(txtDtCadastro->data());
    };
    erro(txtDtNascimento, impossivel(txtDtNascimento) ? "Erro na data de Nascimento!" : datas.nascimento);
    const bool semFalecimento = txtDtFalecimento->vazio() || impossivel(txtDtFalecimento);
    erro(txtDtFalecimento, semFalecimento ? "Erro na data de Falecimento!" : datas.falecimento);
    if (const QString hora = txtHoraFalecimento->texto(); !desconhecida(hora))
        erro(txtHoraFalecimento, errosDaHora(hora).join('\n'));
    if (erros.isEmpty()) erros = recusas(&primeiro);
    if (erros.isEmpty()) return true;
    mensagem(erros.join('\n'), Icone::Critico, "Inconsistências");
    foca(primeiro);
    return false;
}

bool clsJanelaObito::armazena()
{
    const bool novo = !id();
    Obito obito{id(), digitado()};
    // The list's blank entry is no choice. Old records hold its place for a consensual union, and keep it.
    if (cmbEstCivilPessoa->indice() == int(Ob::EstadoCivil::EmBranco) && (novo || mudou(cmbEstCivilPessoa)))
        obito.tabelas["OBITO"]["est_civil_pessoa"] = int(Ob::EstadoCivil::Nenhum);
    if (!grava(obito, novo ? TabelasRegistro() : m_inicial)) return false;
    gravado(obito);
    if (novo) marcaRegistro(Banco::OB, txtID->texto());
    return true;
}

void clsJanelaObito::Confirma()
{
    const AcaoRegistro acao = Acao;
    if (Valida() && confirmado() && armazena() && acao != AcaoRegistro::Alteracao) incluido(acao);
}

void clsJanelaObito::Retorna()
{
    const bool porGravar = cmdConfirma->isEnabled() && (digitado() != m_inicial || averbacoes.corrigidas());
    if (porGravar && confirmado() && !(Valida() && armazena())) return; // what she typed stays
    descarrega();
}

bool clsJanelaObito::temLugar() const
{
    const std::pair<ctlTexto *, const char *> lugar[] = {
        {txtNuLivro, "Livro em Branco!"}, {txtNuFolha, "Folha em Branco!"}, {txtCdRegistro, "Número do Registro em Branco!"}};
    for (const auto &[campo, emBranco] : lugar) {
        if (!campo->texto().trimmed().isEmpty()) continue;
        QApplication::beep();
        mensagem(emBranco, Icone::Critico);
        return false;
    }
    return true;
}

bool clsJanelaObito::podeCertificar(PapelSeguranca::Via via)
{
    if (!podeImprimir(Acesso.ObImpriCertidao)) return false;
    if (!selos.ValidaSelo() || !temLugar() || !temMatricula(txtNumeroMatricula->texto())) return false;
    const auto gravado = RegistroGravado::certificavel(Banco::OB, id());
    if (!gravado) return false;
    avisaSobreMatricula();
    if (!imprimeSemODigitado()) return false;
    perguntaPapelDeSeguranca({via, *gravado}, this);
    return true;
}

void clsJanelaObito::imprimePorModelo() { imprimeModelos(pedidoDoRegistro(ModeloDe::Obito, id(), selos, averbacoes), this); }

void clsJanelaObito::imprimeGravado(const std::function<void(const Obito &)> &trabalho)
{
    naImpressora(this, cmdRetorna, [&] {
        const Obito obito = leObito(id());
        if (!obito.id) return mensagem("Óbito não encontrado", Icone::Critico);
        trabalho(obito);
    });
}
