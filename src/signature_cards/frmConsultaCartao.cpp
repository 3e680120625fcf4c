#include "signature_cards/frmConsultaCartao.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/windows/frmCalendario.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"
#include "signature_cards/frmCartao.h"

namespace {
enum Coluna { Marcador, Cartao, Nome, Tipo, Documento, Codigo };
}
static constexpr int maximoDeLinhas = 500;

frmConsultaCartao::Escolhido frmConsultaCartao::escolhe(const QString &legenda, QWidget *formPai)
{
    setWindowTitle(legenda);
    mostraModal(formPai);
    return m_escolhido;
}

qint64 frmConsultaCartao::F_lngCodCliente(QWidget *formPai)
{
    const auto j = nova<frmConsultaCartao>();
    return j->escolhe(j->windowTitle(), formPai).codigo;
}

qint64 frmConsultaCartao::PesquisaCliente(QWidget *formPai, bool bolHabIncluir)
{
    const auto j = nova<frmConsultaCartao>();
    j->cmdIncluir->setVisible(bolHabIncluir);
    return j->escolhe("Consulta de cliente ", formPai).codigo;
}

frmConsultaCartao::Escolhido frmConsultaCartao::PesquisaEmpresa(QWidget *formPai)
{
    const auto j = nova<frmConsultaCartao>();
    j->m_soDoTipo = "J";
    j->cmdIncluir->hide();
    j->optJurico->setChecked(true);
    for (QRadioButton *outro : {j->optFisica, j->optTodos}) outro->setEnabled(false);
    return j->escolhe("Consulta de empresa", formPai);
}

frmConsultaCartao::Escolhido frmConsultaCartao::PesquisaFisica(QWidget *formPai)
{
    const auto j = nova<frmConsultaCartao>();
    j->m_soDoTipo = "F";
    // The persons' option stays live: it is the way back from a search by date.
    for (QRadioButton *outro : {j->optJurico, j->optTodos}) outro->setEnabled(false);
    return j->escolhe("Consulta de cliente", formPai);
}

frmConsultaCartao::frmConsultaCartao() : clsJanela("frmConsultaCartao", "Consulta de cliente de firma")
{
    optFisica->setText("Pessoa &Física");
    optJurico->setText("Pessoa &Juridíca");
    optTodos->setText("&Todos");
    optDtCadastro->setText("&Data de Cadastro");
    chkQualquerPosicao->setText("Qualquer posição");
    lblCartao->setText("Nº Cartão:");
    lblRegistros->setText("Registros Encontrados");
    cmdPesquisar->setText("&Pesquisar");
    cmdLimpar->setText("&Limpar");
    cmdSelecionar->setText("&Selecionar");
    cmdIncluir->setText("&Incluir");
    cmdCancelar->setText("&Cancelar");
    txtCAR_NU_CARTAO->soDigitos();
    txtCAR_NU_CARTAO->setMaxLength(9);
    for (ctlData *data : {mskDtIni, mskDtFim}) data->semRegraDeSaida();
    ligaCalendario(this, cmdDtIni, mskDtIni);
    ligaCalendario(this, cmdDtFim, mskDtFim);
    GridPesquisa->colunas(
        {{"", 200}, {"Nº Cartão:", 1200}, {"Nome:", 4700}, {"Tipo:", 1700}, {"CPF/CNPJ:", 2200}, {"Código:", 1000}});
    monta(coluna(
        {quadro("Tipo Cliente", linha({optFisica, optJurico, optTodos, optDtCadastro, mola()})),
         ficha({{"Nome:", estica(linha({estica(txtFCL_NO_CLIENTE), chkQualquerPosicao}))},
                {lblCPF_CNPJ, linha({mskFCL_CPF_CNPJ, lblCartao, txtCAR_NU_CARTAO, mola()})},
                {"Período:", estica(linha({mskDtIni, cmdDtIni, "a", mskDtFim, cmdDtFim, mola(), cmdPesquisar, cmdLimpar}))}}),
         estica(GridPesquisa), lblRegistros, botoes({cmdSelecionar, cmdIncluir, cmdCancelar})}));

    for (QRadioButton *tipo : {optFisica, optJurico, optTodos, optDtCadastro})
        ao(tipo, [=, this] {
            if (tipo->isChecked()) configCPF_CNPJ();
        });
    optFisica->setChecked(true);
    ao(cmdPesquisar, [this] { pesquisa(); });
    ao(cmdLimpar, [this] { LimparCampos(); });
    ao(cmdSelecionar, [this] { seleciona(); });
    aoEscolher(GridPesquisa, [this] { seleciona(); });
    ao(GridPesquisa, [this] {
        lblRegistros->setText(QString("Registro %1 de %2").arg(GridPesquisa->linha() + 1).arg(GridPesquisa->linhas()));
    });
    ao(cmdIncluir, [this] { inclui(); });
    ao(cmdCancelar, [this] { descarrega(); });
}

bool frmConsultaCartao::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Escape) return false;
    descarrega();
    return true;
}

void frmConsultaCartao::configCPF_CNPJ()
{
    const bool porData = optDtCadastro->isChecked();
    if (optFisica->isChecked() || optJurico->isChecked()) m_porCnpj = optJurico->isChecked();
    mskFCL_CPF_CNPJ->setText("");
    mskFCL_CPF_CNPJ->setMascara(m_porCnpj ? "##.###.###/####-##" : "###.###.###-##");
    lblCPF_CNPJ->setText(m_porCnpj ? "CNPJ:" : "CPF:");
    lblCPF_CNPJ->setEnabled(!optTodos->isChecked());
    lblCartao->setEnabled(optFisica->isChecked());
    for (QWidget *campo : QList<QWidget *>{mskDtIni, cmdDtIni, mskDtFim, cmdDtFim}) campo->setEnabled(porData);
    for (QWidget *campo : QList<QWidget *>{txtFCL_NO_CLIENTE, mskFCL_CPF_CNPJ, txtCAR_NU_CARTAO}) campo->setEnabled(!porData);
    if (porData) {
        LimparCampos();
        return foca(mskDtIni);
    }
    for (ctlData *data : {mskDtIni, mskDtFim}) data->setData({});
    foca(txtFCL_NO_CLIENTE);
}

void frmConsultaCartao::LimparCampos()
{
    for (QLineEdit *campo : QList<QLineEdit *>{txtFCL_NO_CLIENTE, mskFCL_CPF_CNPJ, txtCAR_NU_CARTAO}) campo->setText("");
}

QString frmConsultaCartao::documento() const { return mdFuncoes::SoNumeros(mskFCL_CPF_CNPJ->texto()); }

QString frmConsultaCartao::tipoPedido() const
{
    if (optFisica->isChecked()) return "F";
    return optJurico->isChecked() ? "J" : m_soDoTipo;
}

bool frmConsultaCartao::valida()
{
    const auto recusa = [](const char *motivo, QWidget *campo, const char *titulo = "Consulta de cliente") {
        return ::recusa(motivo, campo, Icone::Critico, titulo);
    };
    if (optDtCadastro->isChecked()) {
        if (mskDtIni->vazio() || mskDtFim->vazio()) return recusa("Informe o período para realizar a pesquisa!", mskDtIni);
        if (mskDtIni->errada()) return recusa("Período inválido, erro na data inicial!", mskDtIni);
        if (mskDtFim->errada()) return recusa("Período inválido, erro na data final!", mskDtFim);
        if (mskDtIni->data() > mskDtFim->data())
            return recusa("Período inválido, data inicial maior do que a data final!", mskDtIni);
        return true;
    }
    if (documento().isEmpty()) {
        if (!txtFCL_NO_CLIENTE->texto().trimmed().isEmpty() || txtCAR_NU_CARTAO->texto().toLongLong()) return true;
        return recusa("Informe ao menos um campo para realizar a pesquisa!", txtFCL_NO_CLIENTE);
    }
    if (optFisica->isChecked() && !Functions::ValidaCPF(documento()))
        return recusa("Informe um CPF válido.", mskFCL_CPF_CNPJ, "");
    if (optJurico->isChecked() && !Functions::ValidaCNPJ(documento()))
        return recusa("Informe um CNPJ válido.", mskFCL_CPF_CNPJ, "");
    return true;
}

void frmConsultaCartao::pesquisa()
{
    if (!valida()) return;
    QStringList condicoes;
    QVariantList valores;
    const auto onde = [&](const char *condicao, const QVariant &valor) {
        condicoes << condicao;
        valores << valor;
    };
    if (const QString nome = txtFCL_NO_CLIENTE->texto().trimmed(); !nome.isEmpty())
        onde("c.FCL_CO_CLIENTE IN nome_like('FIR_CLIENTE', 'FCL_NO_CLIENTE', ?)",
             QString(chkQualquerPosicao->isChecked() ? "%" : "") + nome + '%');
    if (!documento().isEmpty()) onde(m_porCnpj ? "FCL_CNPJ = ?" : "FCL_CPF = ?", documento());
    if (const qint64 cartao = txtCAR_NU_CARTAO->texto().toLongLong()) onde("CAR_NU_CARTAO = ?", cartao);
    if (!tipoPedido().isEmpty()) onde("upper(FCL_TIPO_CLIENTE) = ?", tipoPedido());
    if (optDtCadastro->isChecked()) {
        onde("FCL_DT_CADASTRO >= ?", mskDtIni->data());
        onde("FCL_DT_CADASTRO < ?", mskDtFim->data().addDays(1));
    }
    PreencherGrid(condicoes, valores);
}

void frmConsultaCartao::PreencherGrid(const QStringList &condicoes, const QVariantList &valores)
{
    const clsRegistros achados =
        clsBaseRc(Banco::Notas)
            .Executa(
                "SELECT c.FCL_CO_CLIENTE, CAR_NU_CARTAO, FCL_NO_CLIENTE, FCL_TIPO_CLIENTE, FCL_CPF, FCL_CNPJ FROM FIR_CLIENTE c "
                "LEFT JOIN FIR_CARTAO USING (FCL_CO_CLIENTE) WHERE " +
                    condicoes.join(" AND ") + " ORDER BY FCL_NO_CLIENTE COLLATE PT, 1 LIMIT " + QString::number(maximoDeLinhas),
                valores);
    if (!achados) return;
    clsRegistros linhas = clsRegistros::novo({"marcador", "cartao", "nome", "tipo", "documento", "codigo"});
    for (const auto &c : achados) {
        const bool empresa = c["FCL_TIPO_CLIENTE"].toUpper() == "J";
        const QString cartao = c["CAR_NU_CARTAO"];
        linhas.acrescenta(
            {"", cartao.toLongLong() > 0 ? cartao : "", c["FCL_NO_CLIENTE"], empresa ? "Pessoa Jurídica" : "Pessoa Física",
             empresa ? Functions::FormataCNPJ(c["FCL_CNPJ"]) : Functions::FormataCPF(c["FCL_CPF"]), c["FCL_CO_CLIENTE"]});
    }
    GridPesquisa->dados(linhas);
    if (!linhas.RecordCount()) return lblRegistros->setText("Nenhum registro encontrado");
    foca(GridPesquisa);
    if (linhas.RecordCount() == maximoDeLinhas)
        lblRegistros->setText("Esta pesquisa selecionou muitos registros e somente 500 serão apresentados");
}

void frmConsultaCartao::seleciona()
{
    m_escolhido = {GridPesquisa->valor(Codigo).toLongLong(), GridPesquisa->valor(Nome), GridPesquisa->valor(Documento)};
    if (m_escolhido.codigo) return descarrega();
    avisaNoCampo("Pesquise um cliente e depois selecione um registro.", cmdPesquisar);
}

void frmConsultaCartao::inclui()
{
    const qint64 codigo = frmCartao::CadastrarCliente(this);
    if (!codigo) return;
    if (m_soDoTipo.isEmpty()) return PreencherGrid({"c.FCL_CO_CLIENTE = ?"}, {codigo});
    PreencherGrid({"c.FCL_CO_CLIENTE = ?", "FCL_TIPO_CLIENTE = ?"}, {codigo, m_soDoTipo});
}
