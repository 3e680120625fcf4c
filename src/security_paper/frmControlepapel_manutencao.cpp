#include "core/Senhas.h"
#include "core/windows/recusa.h"
#include "platform/Ajustes.h"
#include "platform/Estacao.h"
#include "security_paper/frmControlepapel.h"
#include "security_paper/frmNumPapel.h"

using namespace PapelSeguranca;

QWidget *frmControlepapel::montaBusca()
{
    legenda({{optTodos, "Todos"},
             {optBusUso, "Uso"},
             {optBusPerda, "Perda"},
             {optNumMat, "Nº da Matrícula"},
             {optBusNum, "Número Papel"},
             {cmdBusca, "&Buscar"}});
    optTodos->setChecked(true);
    txtBusNumPapel->maiusculas();
    txtBusNumPapel->largura(14);
    fraBusca->setTitle("Tipo de Busca");
    return quadro(fraBusca, linha({optTodos, optBusUso, optBusPerda, optNumMat, optBusNum, txtBusNumPapel, cmdBusca, mola()}));
}

QLayout *frmControlepapel::montaManutencao()
{
    dtgPesqManutencao->colunas({{"Número do Papel", 1800}, {"Dt Cadastro", 1300, formatoDeData}});
    txtMatricula->setReadOnly(true);
    txtMatricula->setFocusPolicy(Qt::ClickFocus);
    txtMatricula->largura(38);
    txtNumeroPapel->largura(14);
    txtTipoAto->maiusculas();
    txtTipoAto->largura(38);
    txtSenha->senha('#');
    txtSenha->largura(14);
    cmbVia->acrescenta(vias);
    cmbVia->setEnabled(false);
    cmbSituacao->acrescenta(situacoes);
    CmbTipoPerda->acrescenta(tiposDePerda);
    cmbTipoImpresso->acrescenta(tiposDeImpresso);
    cmdbuscaNum->setToolTip("Busca números ");
    legenda({{cmdbuscaNum, "&Nº Papel"},
             {cmdIncluiManut, "&Incluir"},
             {cmdAlteraManut, "&Alterar"},
             {cmdExcluiManut, "&Excluir"},
             {cmdConfirManut, "&Confirmar"},
             {cmdCancelaManut, "Ca&ncelar"},
             {cmdEstornar, "E&stornar"}});
    QLayout *campos = ficha({{"Nº da Matrícula", txtMatricula},
                             {"Número Papel", linha({txtNumeroPapel, cmdbuscaNum, mola()})},
                             {"Dt. Movimento", txtDataConsumo},
                             {"Tipo Via", cmbVia},
                             {"Situação", cmbSituacao},
                             {"Tipo de Perda", CmbTipoPerda},
                             {"Tipo Impresso", cmbTipoImpresso},
                             {"Desc. Documento", txtTipoAto},
                             {"Senha", txtSenha}});
    return coluna({montaBusca(),
                   estica(linha({estica(dtgPesqManutencao), quadro("Detalhes do Registro", coluna({campos, mola()}))})),
                   botoes({destaca(cmdConfirManut), cmdCancelaManut, cmdIncluiManut, cmdAlteraManut, cmdExcluiManut, cmdEstornar,
                           cmdRetornaManut})});
}

void frmControlepapel::ligaManutencao()
{
    ao(dtgPesqManutencao, [this] { mostraMovimento(); });
    for (QRadioButton *opcao : {optTodos, optBusUso, optBusPerda}) ao(opcao, [this] { busca(); });
    ao(optBusNum, [this] {
        if (optBusNum->hasFocus()) foca(txtBusNumPapel);
    });
    // Typing chooses the option: the focus alone also passes here on its way to the grid.
    connect(txtBusNumPapel, &QLineEdit::textEdited, this, [this] { optBusNum->setChecked(true); });
    ao(cmdBusca, [this] { busca(); });
    ao(cmbSituacao, [this] { mostraTipo(); });
    connect(cmbSituacao, &QComboBox::activated, this,
            [this] { txtDataConsumo->setData(Estacao::hoje()); }); // the clerk's choice only
    aoSair(txtDataConsumo, [this] {
        if (!txtDataConsumo->vazio() || !txtDataConsumo->isEnabled()) return;
        txtDataConsumo->setData(Estacao::hoje());
        voltaFoco(txtDataConsumo);
    });
    ao(cmdbuscaNum, [this] {
        if (!totalDeFolhasLivres()) return pedeLote();
        txtNumeroPapel->setText(frmNumPapel::escolhe(this));
        foca(txtNumeroPapel);
    });
    aoEnter(txtNumeroPapel, [this] { // on the button another Enter would open the picker and drop the number
        if (txtNumeroPapel->texto().trimmed().isEmpty()) return foca(cmdbuscaNum);
        foca(txtDataConsumo);
    });
    ao(cmdIncluiManut, [this] { abrePerda(); });
    ao(cmdAlteraManut, [this] { abreAlteracao(); });
    ao(cmdConfirManut, [this] { confirmaMovimento(); });
    ao(cmdCancelaManut, [this] { cancelaMovimento(); });
    ao(cmdExcluiManut, [this] {
        if (dtgPesqManutencao->linha() < 0 || !pergunta("Confirma exclusão do registro?", windowTitle(), Padrao::Nao)) return;
        const bool excluiu = gravaMovimento([this](QString &motivo) {
            if (excluiMovimento(txtNumeroPapel->texto())) return true;
            motivo = outroAlterou;
            return false;
        });
        if (excluiu) AlimentaGridManutencao();
    });
    ao(cmdEstornar, [this] { estornaMovimento(); });
    aoEnter(txtSenha, [this] { foca(cmdEstornar); });
}

Situacao frmControlepapel::situacaoBuscada() const
{
    if (optBusUso->isChecked()) return Uso;
    return optBusPerda->isChecked() ? Perda : SemSituacao;
}

void frmControlepapel::AlimentaGridManutencao()
{
    if (optNumMat->isChecked()) {
        m_movimentos.mostra(movimentosDaMatricula(txtMatricula->texto()));
    } else if (optBusNum->isChecked()) {
        if (!txtBusNumPapel->texto().trimmed().isEmpty()) m_movimentos.mostra(movimentosDaFolha(txtBusNumPapel->texto()));
    } else {
        const Situacao busca = situacaoBuscada();
        m_movimentos.mostra(movimentos(busca, listaLonga::porParte), listaLonga::Parte::Inicio,
                            [=] { return movimentos(busca); });
    }
    modoDoMovimento(Modo::Consulta);
    mostraMovimento();
}

void frmControlepapel::mostraMovimento()
{
    const bool tem = dtgPesqManutencao->linha() >= 0;
    const auto valor = [&](const char *coluna) { return tem ? dtgPesqManutencao->registros().valor(coluna) : QVariant(); };
    txtMatricula->setText(valor("NU_MATRICULACNJ").toString().trimmed());
    txtNumeroPapel->setText(valor("NU_PAPEL").toString().trimmed());
    if (tem) txtBusNumPapel->setText(txtNumeroPapel->texto());
    txtTipoAto->setText(valor("DESCRICAO_PAPEL").toString().trimmed());
    txtDataConsumo->setData(tem ? valor("DT_CAD").toDate() : Estacao::hoje());
    escolheCodigo(cmbVia, valor("TIPOATO"));
    escolheCodigo(cmbSituacao, valor("CD_SITUACAO"));
    escolheCodigo(CmbTipoPerda, valor("CD_TIP_PERDA"));
    escolheCodigo(cmbTipoImpresso, valor("CD_TIP_IMPRES"));
    mostraTipo();
}

void frmControlepapel::mostraTipo()
{
    mostraCampo(CmbTipoPerda, cmbSituacao->indice() == Perda);
    mostraCampo(cmbTipoImpresso, cmbSituacao->indice() == Uso);
}

void frmControlepapel::modoDoMovimento(Modo modo)
{
    const bool consulta = modo == Modo::Consulta, terminou = consulta && m_modoMovimento != modo;
    m_modoMovimento = modo;
    for (QWidget *c : QList<QWidget *>{fraBusca, dtgPesqManutencao, cmdIncluiManut, cmdExcluiManut}) c->setEnabled(consulta);
    cmdAlteraManut->setEnabled(consulta && dtgPesqManutencao->linha() >= 0);
    if (terminou) dtgPesqManutencao->setFocus();
    for (QWidget *c : QList<QWidget *>{txtNumeroPapel, cmdbuscaNum}) c->setEnabled(modo == Modo::Inclusao);
    for (QWidget *c : QList<QWidget *>{txtDataConsumo, CmbTipoPerda, cmbTipoImpresso, txtTipoAto, cmdConfirManut})
        c->setEnabled(!consulta);
    // A loss that belongs to no record cannot become a use.
    cmbSituacao->setEnabled(modo == Modo::Alteracao && (cmbSituacao->indice() != Perda || !txtMatricula->texto().isEmpty()));
}

void frmControlepapel::busca()
{
    if (optNumMat->isChecked() && txtMatricula->texto().remove('_').trimmed().isEmpty())
        mensagem("Favor informar o número da Matrícula! \r\nOu buscará o(s) registro(s) sem matrícula(s)");
    AlimentaGridManutencao();
    if (!dtgPesqManutencao->linhas()) mensagem("Nenhum registro encontrado!");
}

void frmControlepapel::abrePerda()
{
    for (ctlTexto *campo : {txtMatricula, txtNumeroPapel, txtTipoAto}) campo->clear();
    txtDataConsumo->setData(Estacao::hoje());
    cmbVia->setIndice(viaDePerda);
    cmbSituacao->setIndice(Perda);
    CmbTipoPerda->setIndice(0);
    modoDoMovimento(Modo::Inclusao);
    foca(txtNumeroPapel);
}

void frmControlepapel::abreAlteracao()
{
    CmbTipoPerda->setIndice(0);
    cmbTipoImpresso->setIndice(0);
    modoDoMovimento(Modo::Alteracao);
    foca(txtDataConsumo);
}

bool frmControlepapel::confereMovimento(const Movimento &m)
{
    if (m.numero.isEmpty()) return recusa("Informe o Número do Papel!", txtNumeroPapel);
    if (!existeFolha(m.numero)) return recusa(folhaDesconhecida, txtNumeroPapel);
    if (cmbVia->indice() < 0) return recusa("Informe o Tipo de Via!", cmbVia);
    if (m.situacao == SemSituacao) return recusa("Informe a Situção!", cmbSituacao);
    if (m.tipo <= 0 && m.situacao == Perda) return recusa("Informe o Tipo de Perda!", CmbTipoPerda);
    if (m.tipo <= 0) return recusa("Informe o Tipo Impresso!", cmbTipoImpresso);
    if (!m.data.isValid()) return recusa("Informe a Data do Movimento!", txtDataConsumo);
    const QString motivo = m_modoMovimento == Modo::Inclusao ? impedePerda(m.numero) : QString();
    return motivo.isEmpty() || recusa(motivo, txtNumeroPapel);
}

/// Another clerk may have given the sheet back since the list was read, and printed a certificate on it.
bool frmControlepapel::gravaMovimento(const std::function<bool(QString &)> &escreve)
{
    const clsRegistros lista = m_modoMovimento == Modo::Inclusao ? clsRegistros() : dtgPesqManutencao->registros();
    QString motivo;
    {
        clsTransacao t({Banco::RC, Banco::FI});
        if (temOutroMovimento(txtNumeroPapel->texto(), lista))
            motivo = outroAlterou;
        else if (escreve(motivo))
            return t.grava();
    }
    if (motivo.isEmpty()) return false;
    mensagem(motivo, Icone::Critico);
    AlimentaGridManutencao();
    return false;
}

void frmControlepapel::confirmaMovimento()
{
    const auto situacao = Situacao(std::max(cmbSituacao->indice(), 0));
    const Movimento movimento{.numero = numeroDaFolha(txtNumeroPapel->texto()),
                              .situacao = situacao,
                              .tipo = (situacao == Perda ? CmbTipoPerda : cmbTipoImpresso)->indice(),
                              .data = txtDataConsumo->data(),
                              .descricao = txtTipoAto->texto().trimmed()};
    if (!confereMovimento(movimento)) return;
    const bool inclusao = m_modoMovimento == Modo::Inclusao;
    if (!pergunta(inclusao ? "Confirma a inclusão do Papel?" : "Confirma a alteração do Papel?")) return cancelaMovimento();
    if (inclusao) {
        QString motivo;
        if (!gravaPerda(movimento, motivo)) {
            if (!motivo.isEmpty()) avisaNoCampo(motivo, txtNumeroPapel);
            return;
        }
    } else {
        if (!gravaMovimento([&](QString &motivo) { return alteraMovimento(movimento, motivo); })) return;
        mensagem("Papel alterado com sucesso!");
    }
    AlimentaGridManutencao();
}

void frmControlepapel::cancelaMovimento()
{
    modoDoMovimento(Modo::Consulta);
    mostraMovimento(); // the search may go by the registration number that the edit had emptied
    AlimentaGridManutencao();
}

bool frmControlepapel::confereSenha()
{
    mostraCampo(txtSenha, true);
    const QString senha = txtSenha->texto();
    if (!senha.isEmpty())
        for (const QString &guardada : Ajustes::le("Senhas/Estorno").split(','))
            if (Senhas::confere(senha, guardada.trimmed())) return true;
    mensagem(senha.isEmpty() ? "Informe a senha para Estornar o número papel! " : "Senha inválida!");
    txtSenha->clear();
    foca(txtSenha);
    return false;
}

void frmControlepapel::estornaMovimento()
{
    if (!confereSenha()) return;
    txtSenha->clear();
    mostraCampo(txtSenha, false);
    const QString numero = numeroDaFolha(txtNumeroPapel->texto());
    if (!existeFolha(numero)) return mensagem(folhaDesconhecida, Icone::Critico);
    // Only a sheet without an entry is reversed by its typed number: the clerk has not seen whose entry she would take away.
    const QString impede = m_modoMovimento == Modo::Inclusao ? impedePerda(numero) : QString();
    if (!impede.isEmpty()) return mensagem(impede, Icone::Critico);
    if (!pergunta("Confirma Estorno do número (" + numero + ")?", windowTitle(), Padrao::Nao)) return;
    if (!gravaMovimento([&](QString &motivo) { return estorna(numero, txtDataConsumo->data(), motivo); })) return;
    mensagem("Estorno do número do papel (" + numero + "), foi efetuada com sucesso!");
    if (optTodos->isChecked())
        busca();
    else
        optTodos->setChecked(true); // choosing it runs the search
}
