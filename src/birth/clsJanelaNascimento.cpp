#include "birth/clsJanelaNascimento.h"
#include "annotations/averbacao.h"
#include "birth/ClassNas.h"
#include "birth/frmGemeosCad.h"
#include "core/Functions.h"
#include "core/records/camposRegistro.h"
#include "core/records/codigos.h"
#include "core/records/listas.h"
#include "core/sessao.h"
#include "models/impressaoRegistro.h"
#include "security_paper/frmConsumoPapel.h"

clsJanelaNascimento::clsJanelaNascimento(const char *nome, const QString &legenda, const QString &ato, const QString &juntaSelos)
    : clsJanelaTermo(nome, legenda), selos(
                                         this, lstSelo, txtNuSelo, cmdRegistraAto,
                                         [=, this] { return clsSelos::atoDoRegistro(Banco::NA, id(), ato); }, juntaSelos),
      averbacoes(
          this, Averbacao::Destino::Nascimento, lstTipoAvb, txtTextoAvb, cmdCriaNovaAVB, [this] { return id(); },
          [this](const auto &nova) { averbado(nova); })
{
    mskDtNascimento->aceitaIgnorada();
    dtpHoNascimento->setMascara("AA:AA");
    cmbFrenteVerso->acrescenta({"Frente", "Verso"});
    cmbMantemDados->acrescenta({"Não", "Sim"});
    cmbMantemDados->setIndice(listaNao);
    cmbSexo->acrescenta(sexosNoRegistro());
    cmbGemeo->acrescenta({"Não", "Dois", "Três", "Quatro", "Cinco"});
    cmdGemeos->setText("...");
    cmdGemeos->setMaximumWidth(30);
}

void clsJanelaNascimento::aoDescarregar(bool &cancela)
{
    clsJanelaTermo::aoDescarregar(cancela);
    libera<frmGemeosCad>(); // else the next term would store foreign co-twins
}

Nascimento clsJanelaNascimento::abre(qint64 id, const QString &semObservacoes)
{
    Nascimento n = leNascimento(id);
    if (!n.id) return n;
    completaNascimento(n, semObservacoes);
    QVariantMap &na = n.tabelas["NASCIMENTO"];
    ajustaAMascara(na["dt_nascimento"]);
    ajustaHoraAMascara(na["ho_nascimento"]);
    if (na["nu_matriculaCNJ"].isNull()) na["nu_matriculaCNJ"] = semMatricula;
    lblRegistroCancelado->setVisible(na["cd_situacao"].toInt() != registroEmVigor);
    return n;
}

QVariantMap clsJanelaNascimento::comoGravado() const { return id() ? antes["NASCIMENTO"] : valores(tabelas[0].campos); }

TabelasRegistro clsJanelaNascimento::paraPapel(TabelasRegistro digitado) const
{
    const bool gravada = id() && !campoMudou(tabelas, antes, mskDtNascimento);
    if (gravada) digitado["NASCIMENTO"]["dt_nascimento"] = leLinha("NASCIMENTO", id())["dt_nascimento"];
    return digitado;
}

void clsJanelaNascimento::averbado(const AverbacaoGravada &nova)
{
    for (const Tabela &tabela : tabelas)
        for (const Ligacao &campo : tabela.campos) {
            const QVariant nome = nova.nomes[tabela.nome][campo.coluna];
            if (!nome.isValid()) continue;
            campo.mostra(nome);
            antes[tabela.nome][campo.coluna] = campo.valor();
            digitadoGravado(campo.controle);
        }
    if (nova.cancelou) lblRegistroCancelado->show();
    selos.mostraCobrados();
    ajustaBotoes();
}

void clsJanelaNascimento::ligaDNV(ctlTexto *numero)
{
    ligaExtraviadas(this, numero, lstDNV, TipoDeclaracao::NascidoVivo);
    numero->setToolTip("Sem D.N.V., informe o motivo:\n" + Na::semDeclaracao.join('\n'));
}

QStringList clsJanelaNascimento::errosDoNascimento() const
{
    QStringList erros;
    const bool mudou = campoMudou(tabelas, antes, mskDtNascimento); // an old record keeps what its book says
    if (mskDtNascimento->errada() || (mudou && mskDtNascimento->incertaImpossivel(mskDtRegistro->data())))
        erros << "Erro na data de Nascimento!";
    return erros + errosDaHora(dtpHoNascimento->texto());
}

void clsJanelaNascimento::proximoFilho(bool gemeo)
{
    static const QStringList doFilho{"cd_registro", "nu_livro",      "nu_folha",       "cd_frenteverso", "cd_posicao",
                                     "nu_dn",       "no_pessoa",     "nu_cpf",         "cd_sexo",        "nu_peso",
                                     "nu_ord_fili", "ho_nascimento", "nu_matriculaCNJ"};
    if (id()) digitadoGravado(); // the former child has its term, and nothing is typed of this one
    antes.clear();
    gemeosGravados.clear();
    liberaRegistro();
    for (const Ligacao &c : tabelas[0].campos)
        if (doFilho.contains(c.coluna) || (!gemeo && c.controle == mskDtNascimento)) c.esvazia(); // twins share their birth date
    txtID->setText("0");
    lblRegistroCancelado->hide();
    selos.esvazia();
    averbacoes.mostra(0);
}

void clsJanelaNascimento::imprimePorModelo(PapelSeguranca::Via via)
{
    const bool segundaVia = via == PapelSeguranca::SegundaVia;
    if (!podeImprimir(Acesso.NaImpriCertidao) || !temMatricula(txtNumeroMatricula->texto())) return;
    if (!segundaVia && !janela<frmGemeosCad>()->nomes().isEmpty())
        mensagem(
            "ATENÇÃO: Pelo comprimento do PROVIMENTO Nº 3, para que o sistema grave o número de matrícula dos Gêmeos\n é "
            "preciso que toda vez que for imprimir os modelos, primeiro você deve clicar em CONFIRMAR\nCaso já tenha clicado "
            "em CONFIRMAR, basta prosseguir.");
    avisaSobreMatricula();
    if (!comoGravado()["cd_registro"].toLongLong() || !id()) return mensagem("O registro não foi salvo, número de termo = 0");
    const auto gravado = RegistroGravado::certificavel(Banco::NA, id());
    if (!gravado || !selos.ValidaSelo() || !imprimeSemODigitado()) return;
    perguntaPapelDeSeguranca({via, *gravado}, this);
    if (segundaVia && pergunta("Ativa Selo?")) selos.registraAto();

    PedidoModelo pedido = pedidoDoRegistro(ModeloDe::Nascimento, id(), selos, averbacoes);
    if (segundaVia) pedido.fontes.juntaSelos = ",";
    imprimeModelos(pedido, this);
}
