#include "birth/clsJanelaNascimento.h"
#include "birth/ClassNas.h"
#include "birth/frmGemeosCad.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "models/frmIndicaTermos.h"

clsJanelaNascimento::clsJanelaNascimento(const char *nome, const QString &legenda, const QString &ato, const QString &juntaSelos)
    : clsJanelaRegistro(nome, legenda),
      selos(
          this, lstSelo, txtNuSelo, cmdRegistraAto, [=, this] { return cobrado(ato); }, juntaSelos),
      averbacoes(this, ListaAverbacoes::Nascimento, lstTipoAvb, txtTextoAvb, cmdCriaNovaAVB, [this] { return averbado(); })
{
    fraDadosRegistro->setTitle("Dados do Registro");
    txtID->setText("0");
    txtCdRegistro->largura(7);
    mede({txtNuFolha}, 7, 8);
    mede({txtNuLivro}, 7, 10);
    mede({txtNumeroMatricula}, 36, 50);
    txtNumeroMatricula->setText(semMatricula);
    mede({txtDigito1, txtDigito2}, 1, 1);
    for (ctlTexto *campo : {txtNumeroMatricula, txtDigito1, txtDigito2}) {
        campo->setReadOnly(true); // they follow from the place and the date
        campo->setFocusPolicy(Qt::ClickFocus);
        aoEntrar(campo, [=] { QTimer::singleShot(0, campo, &QLineEdit::selectAll); }); // to be copied
    }
    ao(txtNumeroMatricula, [this] {
        const QString numero = txtNumeroMatricula->texto();
        const QString digitos = numero == semMatricula ? QString() : numero.right(2);
        txtDigito1->setText(digitos.left(1));
        txtDigito2->setText(digitos.mid(1));
    });
    lblRegistroCancelado->setText("*Registro Cancelado*");
    lblRegistroCancelado->setStyleSheet("color: #b3261e; font-weight: bold");
    lblRegistroCancelado->hide();

    mskDtNascimento->aceitaIgnorada();
    dtpHoNascimento->setMascara("AA:AA");
    cmbFrenteVerso->acrescenta({"Frente", "Verso"});
    cmbMantemDados->acrescenta({"Não", "Sim"});
    cmbMantemDados->setIndice(listaNao);
    cmbSexo->acrescenta({"Masculino", "Feminino", "Ignorado"});
    cmbGemeo->acrescenta({"Não", "Dois", "Três", "Quatro", "Cinco"});
    cmdGemeos->setText("...");
    cmdGemeos->setMaximumWidth(30);
    cmdCriaNovaAVB->setText("Criar nova averbação");

    soTermo(txtCdRegistro);
    const auto limpa = [](ctlTexto *campo) { campo->setText(campo->texto().trimmed().remove(',').remove('.')); };
    aoSair(txtNuFolha, [=, this] { limpa(txtNuFolha); });
    aoSair(txtNuLivro, [=, this] {
        limpa(txtNuLivro);
        if (Acao != AcaoRegistro::Alteracao) txtNuLivro->setText(comLetra(txtNuLivro->texto(), "A"));
    });
}

void clsJanelaNascimento::aoAtivar()
{
    clsJanelaRegistro::aoAtivar();
    ajustaBotoes();
}

void clsJanelaNascimento::aoDescarregar(bool &cancela)
{
    clsJanelaRegistro::aoDescarregar(cancela);
    libera<frmGemeosCad>(); // else the next term would store foreign co-twins
}

Nascimento clsJanelaNascimento::abre(qint64 id, const QString &semObservacoes)
{
    Nascimento n = leNascimento(id);
    if (!n.id) return n;
    completaNascimento(n, semObservacoes);
    QVariantMap &na = n.tabelas["NASCIMENTO"];
    // Both are texts, and "8:30" fits no mask.
    if (const QDate dia = leData(na["dt_nascimento"].toString()); dia.isValid()) na["dt_nascimento"] = textoData(dia);
    if (const QTime hora = QTime::fromString(na["ho_nascimento"].toString().trimmed().section(':', 0, 1), "H:mm"); hora.isValid())
        na["ho_nascimento"] = hora.toString("HH:mm");
    if (na["nu_matriculaCNJ"].isNull()) na["nu_matriculaCNJ"] = semMatricula;
    lblRegistroCancelado->setVisible(na["cd_situacao"].toInt() != registroEmVigor);
    return n;
}

qint64 clsJanelaNascimento::id() const { return txtID->texto().toLongLong(); }

clsSelos::Ato clsJanelaNascimento::cobrado(const QString &ato) const
{
    return {txtCdRegistro->texto(),
            txtNuLivro->texto(),
            txtNuFolha->texto(),
            mskDtRegistro->data(),
            ato + txtNoPessoa->texto().trimmed(),
            id(),
            false,
            {TipoRegistro::Nascimento, txtNoPessoa->texto()}};
}

ListaAverbacoes::Registro clsJanelaNascimento::averbado() const
{
    return {id(), txtCdRegistro->texto(), txtNuLivro->texto(), txtNuFolha->texto()};
}

void clsJanelaNascimento::ligaNascimento(Faz depois)
{
    aoSair(mskDtNascimento, [=, this] {
        if (depois) depois();
    });
}

void clsJanelaNascimento::ligaDNV(ctlTexto *numero)
{
    lstDNV->setFocusPolicy(Qt::NoFocus);
    ao(numero, [=, this] {
        const QString procura = numero->texto().trimmed();
        if (procura.isEmpty() || !numero->hasFocus()) return; // a stored term that is loaded warns nobody
        lstDNV->limpa();
        for (const char *titulo : {"D.N.V. Extraviada(s)!", "************************"}) lstDNV->acrescenta(titulo);
        clsBaseRc base(Banco::NA);
        for (const auto &perdida :
             base.Executa("SELECT NU_DNV_DO FROM SISTEMA_DNV_DO WHERE instr(NU_DNV_DO, ?) AND TP_DNV_DO = 0", {procura}))
            lstDNV->acrescenta(perdida["NU_DNV_DO"]);
        lstDNV->setGeometry({numero->mapTo(this, QPoint(0, numero->height())), QSize(190, lstDNV->sizeHint().height())});
        lstDNV->raise();
        lstDNV->setVisible(lstDNV->count() > 2);
    });
    aoSair(numero, [this] { lstDNV->hide(); });
}

QStringList clsJanelaNascimento::errosDoNascimento() const
{
    QStringList erros;
    if (mskDtNascimento->errada()) erros << "Erro na data de Nascimento!";
    return erros + errosDaHora(dtpHoNascimento->texto());
}

void clsJanelaNascimento::proximoFilho(bool gemeo)
{
    static const QStringList doFilho{"cd_registro", "nu_livro",      "nu_folha",       "cd_frenteverso", "cd_posicao",
                                     "nu_dn",       "no_pessoa",     "nu_cpf",         "cd_sexo",        "nu_peso",
                                     "nu_ord_fili", "ho_nascimento", "nu_matriculaCNJ"};
    antes.clear();
    liberaRegistro();
    for (const Ligacao &c : tabelas[0].campos)
        if (doFilho.contains(c.coluna) || (!gemeo && c.controle == mskDtNascimento)) c.esvazia(); // twins share their birth date
    txtID->setText("0");
    lblRegistroCancelado->hide();
    selos.esvazia();
    averbacoes.mostra(0);
}

void clsJanelaNascimento::imprime(bool segundaVia)
{
    if (Acesso.NaImpriCertidao != "S") return clsPermissao::MsgDeNaoPermitido();
    if (!temMatricula(txtNumeroMatricula->texto())) return;
    if (!segundaVia && !janela<frmGemeosCad>()->nomes().isEmpty())
        mensagem(
            "ATENÇÃO: Pelo comprimento do PROVIMENTO Nº 3, para que o sistema grave o número de matrícula dos Gêmeos\n é "
            "preciso que toda vez que for imprimir os modelos, primeiro você deve clicar em CONFIRMAR\nCaso já tenha clicado "
            "em CONFIRMAR, basta prosseguir.");
    avisaSobreMatricula();
    const qint64 termo = txtCdRegistro->texto().toLongLong();
    if (!termo || !id()) return mensagem("O registro não foi salvo, número de termo = 0");
    if (fabricas.contains("frmConsumoPapel") && pergunta("Deseja informar o Número do papel de Segurança?"))
        janela("frmConsumoPapel")->mostraModal(this);
    if (!selos.ValidaSelo()) return;
    if (segundaVia && pergunta("Ativa Selo?")) selos.registraAto();

    PedidoModelo pedido{ModeloDe::Nascimento, id(), {}};
    pedido.fontes.selos = selos.marcados();
    if (segundaVia) pedido.fontes.juntaSelos = ",";
    pedido.fontes.averbacoes = averbacoes.marcadas();
    pedido.fontes.nomesAverbacoes = averbacoes.nomesMarcadas();
    imprimeModelos(pedido, this);
}
