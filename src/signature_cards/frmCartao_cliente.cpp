#include "core/Functions.h"
#include "core/dados.h"
#include "core/mdFuncoes.h"
#include "core/orgaos.h"
#include "core/windows/teclaF2.h"
#include "platform/Estacao.h"
#include "reference/frmConsultaNac.h"
#include "signature_cards/firmas.h"
#include "signature_cards/frmCartao.h"

static void enche(ctlCombo *lista, const QStringList &itens)
{
    lista->limpa();
    lista->acrescenta(itens);
}

static QString digitos(const ctlMascara *campo) { return mdFuncoes::SoNumeros(campo->texto()); }

void frmCartao::ligaCliente()
{
    cmbCLI_SEXO->acrescenta("Masculino", "M");
    cmbCLI_SEXO->acrescenta("Feminino", "F");
    cmbEmissIdentidade->acrescenta("", 0);
    for (const Orgao &orgao : orgaosEmissores()) cmbEmissIdentidade->acrescenta(orgao.nome, orgao.codigo);
    encheListas();

    ao(txtFCL_NO_CLIENTE, [this] { lblCliente->setText("Cliente atual: " + txtFCL_NO_CLIENTE->texto()); });
    for (QRadioButton *tipo : {optFisica, optJuridica})
        ao(tipo, [=, this] {
            if (editando() && tipo->isChecked()) trocaTipo();
        });
    ao(cmbCLI_SEXO, [this] { mostraEstadosCivis(); });
    ao(cmbCLI_ESTADO_CIVIL, [this] { mostraRegime(); });
    ao(cmdPesqNac, [this] {
        QString codigo, descricao;
        frmConsultaNac::SelecionaNac(this, codigo, descricao);
        txtCLI_CO_NACIONALIDADE->setText(descricao);
        foca(txtCLI_CO_NACIONALIDADE);
    });
    aoF2(txtCLI_CO_NACIONALIDADE, [this] { cmdPesqNac->click(); });
    aoSair(medFCL_DT_CADASTRO, [this] {
        if (editando() && medFCL_DT_CADASTRO->vazio()) medFCL_DT_CADASTRO->setData(Estacao::hoje());
    });

    // Behind the last field Tab and Enter begin the round again. Who clicks has chosen where to go.
    const auto daVolta = [this](QWidget *destino) {
        if (editando() && m_motivoDaSaida == Qt::TabFocusReason && !vaiPara(destino)) voltaFoco(destino);
    };
    aoSair(cmbCLI_CO_ESTADO,
           [=, this] { daVolta(optFisica->isChecked() ? static_cast<QWidget *>(txtFCL_NO_CLIENTE) : medFCL_CNPJ); });
    aoSair(txtFCL_INSCRICAO_ESTADUAL, [=, this] { daVolta(txtFCL_NO_CLIENTE); });
}

void frmCartao::encheListas()
{
    static const QStringList estados = siglasDosEstados();
    enche(cboFCL_TIPO_DOC, {"Carteira de Identidade", "Carteira de Trabalho", "Passaporte", "Identidade Profissional", "Outros"});
    enche(cboFCL_REGIME_CASAMENTO, {"Do Regime de Comunhão Parcial de Bens", "Do Regime de Comunhão Universal de Bens",
                                    "Do Regime de Participação Final nos Aqüestos", "Do Regime de Separação de Bens",
                                    "Do Regime de Separação Convencional", "Comunhão de Bens"});
    enche(cmbUFRG, estados + QStringList{"ET", " "});
    enche(cmbCLI_CO_ESTADO, m_estados);
    cmbCLI_ESTADO_CIVIL->limpa(); // until the sex is known
}

void frmCartao::mostraEstadosCivis()
{
    if (cmbCLI_SEXO->dado() == "M")
        enche(cmbCLI_ESTADO_CIVIL,
              {"Casado", "Divorciado", "Desquitado", "Separado Judicialmente", "Separado Consensualmente", "Solteiro", "Viúvo"});
    if (cmbCLI_SEXO->dado() == "F")
        enche(cmbCLI_ESTADO_CIVIL,
              {"Casada", "Divorciada", "Desquitada", "Separada Judicialmente", "Separada Consensualmente", "Solteira", "Viúva"});
}

void frmCartao::mostraRegime()
{
    const bool casado = QStringList{"Casado", "Casada"}.contains(cmbCLI_ESTADO_CIVIL->texto());
    lblFCL_REGIME_CASAMENTO->setVisible(casado);
    cboFCL_REGIME_CASAMENTO->setVisible(casado);
    if (!casado) cboFCL_REGIME_CASAMENTO->setIndice(-1);
}

void frmCartao::limpaTipos()
{
    cmbCLI_SEXO->setIndice(-1);
    esvazia(m_doTipo);
    mostraRegime();
}

void frmCartao::trocaTipo()
{
    limpaTipos();
    HabilitaCampos();
    foca(optFisica->isChecked() ? medFCL_CPF : medFCL_CNPJ);
}

void frmCartao::limpaCliente()
{
    encheListas();
    limpaTipos();
    esvazia(m_titular);
    cmbUFRG->setIndice(-1);
    cmbEmissIdentidade->setIndice(-1);
    optFisica->setChecked(true);
}

void frmCartao::mostraCliente(const QVariantMap &cliente)
{
    const auto texto = [&](const char *coluna) { return cliente.value(coluna).toString().trimmed(); };
    const bool fisica = texto("FCL_TIPO_CLIENTE").toUpper() == "F";
    (fisica ? optFisica : optJuridica)->setChecked(true);
    if (fisica) cmbCLI_SEXO->escolheDado(texto("FCL_SEXO").toUpper() == "M" ? "M" : "F");
    if (!texto("FLC_orgao_emiss_rg").isEmpty()) cmbEmissIdentidade->escolheDado(texto("FLC_orgao_emiss_rg").toInt());
    for (const Ligacao &campo : m_titular + m_doTipo) {
        auto *lista = qobject_cast<ctlCombo *>(campo.controle);
        const QString guardado = texto(campo.coluna);
        if (lista && !guardado.isEmpty() && lista->findText(guardado, Qt::MatchFixedString) < 0)
            lista->acrescenta(guardado); // a converted office has texts of its own
        campo.mostra(cliente.value(campo.coluna));
    }
}

QVariantMap frmCartao::clienteNaTela() const
{
    const bool fisica = optFisica->isChecked();
    QVariantMap cliente = valores(m_titular + m_doTipo);
    cliente["FCL_TIPO_CLIENTE"] = fisica ? "F" : "J";
    cliente["FCL_SEXO"] = cmbCLI_SEXO->dado() == "F" ? "F" : "M";
    cliente["FLC_orgao_emiss_rg"] = cmbEmissIdentidade->dado().toInt();
    cliente["FCL_CPF"] = digitos(medFCL_CPF);
    cliente["FCL_CNPJ"] = digitos(medFCL_CNPJ);
    cliente["FCL_CEP"] = digitos(mskFCL_CEP);
    const QStringList daPessoa{"FCL_DATA_NASCIMENTO", "FCL_CPF", "FCL_DOCUMENTO_CLIENTE", "FCL_TIPO_DOC"};
    const QStringList daEmpresa{"FCL_CNPJ", "FCL_INSCRICAO_ESTADUAL"};
    for (const QString &doOutro : fisica ? daEmpresa : daPessoa) cliente[doOutro] = QVariant();
    return cliente;
}

bool frmCartao::validaDadosCliente()
{
    const bool fisica = optFisica->isChecked();
    const auto vazio = [](const QWidget *campo) { return textoDe(campo).trimmed().isEmpty(); };
    const struct {
        QWidget *controle;
        bool errado;
        const char *motivo;
    } regras[] = {
        {txtFCL_NO_CLIENTE, vazio(txtFCL_NO_CLIENTE), "O nome do cliente deve ser informado."},
        {medFCL_DT_CADASTRO, medFCL_DT_CADASTRO->vazio(), "A data de cadastro deve ser informada."},
        {medFCL_DT_CADASTRO, medFCL_DT_CADASTRO->errada(), "A data de cadastro é inválida."},
        {medCLI_DT_NASCIMENTO, fisica && medCLI_DT_NASCIMENTO->vazio(), "A data de nascimento deve ser informada."},
        {medCLI_DT_NASCIMENTO, fisica && medCLI_DT_NASCIMENTO->errada(), "A data de nascimento é inválida."},
        {cmbCLI_SEXO, fisica && vazio(cmbCLI_SEXO), "O sexo do cliente deve ser informado."},
        {medFCL_CPF, fisica && medFCL_CPF->vazio(), "O CPF do cliente deve ser informado."},
        {medFCL_CPF, fisica && !Functions::ValidaCPF(digitos(medFCL_CPF)), "O CPF informado é inválido."},
        {cboFCL_TIPO_DOC, fisica && vazio(cboFCL_TIPO_DOC), "O tipo do documento do cliente deve ser informado."},
        {txtFCL_DOCUMENTO_CLIENTE, fisica && vazio(txtFCL_DOCUMENTO_CLIENTE), "O Documento deve ser informado."},
        {MskDataEmisRG, fisica && MskDataEmisRG->errada(), "A data de emissão é inválida."},
        {medFCL_CNPJ, !fisica && medFCL_CNPJ->vazio(), "O CNPJ do cliente deve ser informado."},
        {medFCL_CNPJ, !fisica && !Functions::ValidaCNPJ(digitos(medFCL_CNPJ)), "O CNPJ informado é inválido."},
        {txtFCL_INSCRICAO_ESTADUAL, !fisica && vazio(txtFCL_INSCRICAO_ESTADUAL),
         "O campo inscrição estadual deve ser informado."},
    };
    for (const auto &regra : regras)
        if (regra.errado) return recusa(regra.motivo, regra.controle);
    return true;
}

void frmCartao::ConfirmarRegistroCliente()
{
    if (!validaDadosCliente()) return;
    if (modo() == Inclusao) lngCodCliente = Firmas::incluiCliente(clienteNaTela());
    if (modo() == Alteracao && !Firmas::alteraCliente(lngCodCliente, m_antes, clienteNaTela())) return;
    if (!lngCodCliente) return;
    CarregaValores(lngCodCliente);
    if (!bolCadastrarCliente) return;
    if (!optFisica->isChecked()) return descarrega(); // a company has no card
    sstCliente->setCurrentIndex(AbaCartao);
    IncluirRegistro();
}

void frmCartao::ExcluirRegistroCliente()
{
    if (pergunta("A exclusão deste registro implica na exclusão do cartão de assinatura do cliente. Deseja confirmar a exclusão?",
                 Padrao::Nao) &&
        Firmas::excluiCliente(lngCodCliente))
        CarregaValores(0);
}
