#include "search/frmPesquisaCasamento.h"
#include "core/clsRotinas.h"
#include "core/serventia.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmSegundaViaCasamento.h"

namespace {
struct Escolha {
    const char *legenda, *sql;
};
} // namespace

static constexpr Escolha situacoes[] = {{"Todos", ""},
                                        {"Realizados", " AND coalesce(a.nu_registro, 0) <> 0"},
                                        {"Não Realizados", " AND coalesce(a.nu_registro, 0) = 0"}};
static constexpr Escolha ordens[] = {{"(Conforme a Pesquisa)", nullptr},         {"Nro. do Processo", "a.nu_processo"},
                                     {"Nro. do Termo", "a.nu_registro"},         {"Data do Casamento", "a.dt_casamento"},
                                     {"Nome do Noivo", "a.no_noivo COLLATE PT"}, {"Nome da Noiva", "a.no_noiva COLLATE PT"}};

frmPesquisaCasamento::frmPesquisaCasamento()
    : clsPesquisa("frmPesquisaCasamento", "Pesquisar Casamentos",
                  {.banco = Banco::CA,
                   .chave = "nu_sequencia",
                   .tabelas = {"CASAMENTO", "CA_PAIS", "CA_TESTEMUNHAS_PROCESSO", "CA_COMPLEMENTO"},
                   .situacao = "cd_situacao_termo",
                   .detalhes = {"a.nu_registro", "a.dt_processo", "d.dt_envio_promotor", "d.dt_retorno_promotor",
                                "a.dt_habilitacao", "a.dt_casamento", "a.dt_doc_religioso", "a.dt_inscr_religioso"},
                   .digitos = 6,
                   .naoAbre = "Você não pode abrir a tela de consulta!",
                   .dataEmBranco = "Digite as datas corretamente!!"})
{
    abas(SSTab1, {{"Pesquisa Rápida", paginaRapida()}, {"Pesquisa Avançada", paginaAvancada()}});
    RefreshBrowse();
    montaPesquisa("CONSULTA CASAMENTOS", detalhes(), Label15);
    connect(optDepende, &QRadioButton::clicked, this, [this] { foca(Browse); });
}

QLayout *frmPesquisaCasamento::paginaRapida()
{
    for (const Escolha &situacao : situacoes) cmbSituacao->acrescenta(situacao.legenda);
    for (const Escolha &ordem : ordens) cmbOrdernarPor->acrescenta(ordem.legenda);
    for (const QString &tipo : tiposDeCasamento()) cmbTipoCasamento->acrescenta(tipo.simplified());
    cmbTipoCasamento->acrescenta("(Todos)");
    cmbSituacao->setIndice(0);
    cmbOrdernarPor->setIndice(0);
    cmbTipoCasamento->setTexto("(Todos)");

    QList<Opcao> todas{
        {optNomeNoivo, "Nome do Noivo", {"a.no_noivo", Nome}, "a.no_noivo COLLATE PT"},
        {optNomeNoiva, "Nome da Noiva", {"a.no_noiva", Nome}, "a.no_noiva COLLATE PT"},
        {optNuRegistro, "Número do registro", {"a.nu_registro", Numero}},
        {optNuSequencia, "Nro.Processo", {"a.nu_processo", Numero}},
        {optIndiceRegistro, "Índice Registro usado na CRC/SIRC", {"a.nu_sequencia", Numero}},
        {optDtCasamento, "Data do Casamento", {"a.dt_casamento", Data}, "a.dt_casamento, a.nu_processo"},
        {optDtProcesso, "Data do Processo", {"a.dt_processo", Data}, "a.dt_processo, a.nu_processo"},
        {optDtHabilit, "Data de Habilitação", {"a.dt_habilitacao", Data}, "a.dt_habilitacao, a.nu_processo"},
        {optDtInscricao, "Data da Inscr.Religioso", {"a.dt_inscr_religioso", Data}, "a.dt_inscr_religioso, a.nu_registro"}};
    if (Serventia::numeraControleECaixa())
        todas += QList<Opcao>{{optNuControle, "Nro Controle", {"a.NU_CONTROLE", Numero}},
                              {optNuCaixa, "Nro Caixa", {"a.nu_caixa_processo", Numero}}};
    return coluna(
        {linha({"Situação ", cmbSituacao, "Tipo do Casamento", cmbTipoCasamento, "Ordernar Por", cmbOrdernarPor, mola()}),
         montaRapida(todas)});
}

QLayout *frmPesquisaCasamento::paginaAvancada()
{
    return montaAvancada({{"Data do Casamento", {"a.dt_casamento", Data}},
                          {"Data do Processo", {"a.dt_processo", Data}},
                          {"Locais de Cerimônia", {"a.local_casamento", Nome}},
                          {"Nome do Noivo", {"a.no_noivo", Nome}},
                          {"Data de Nasc.Noivo", {"a.dt_nasc_noivo", Data}},
                          {"Pai do Noivo", {"b.no_pai_noivo", Nome}},
                          {"Mãe do Noivo", {"b.no_mae_noivo", Nome}},
                          {"Nome da Noiva", {"a.no_noiva", Nome}},
                          {"Data de Nasc.Noiva", {"a.dt_nasc_noiva", Data}},
                          {"Pai da Noiva", {"b.no_pai_noiva", Nome}},
                          {"Mãe da Noiva", {"b.no_mae_noiva", Nome}},
                          {"Primeira Testemunha do Processo", {"c.no_testemunha1", Nome}},
                          {"Segunda Testemunha do Processo", {"c.no_testemunha2", Nome}}});
}

QLayout *frmPesquisaCasamento::detalhes()
{
    QList<QLineEdit *> mostrados{txtNuTermo};
    for (const auto &[nome, caixa] : datas()) mostrados << caixa;
    for (QLineEdit *mostrado : mostrados) {
        mostrado->setReadOnly(true);
        mostrado->setFocusPolicy(Qt::NoFocus);
    }
    txtNuTermo->largura(6);
    const bool pareceres = Serventia::pesquisaPorDataDosPareceres();
    Label7->setText(pareceres ? "Dt.Parecer Juiz" : "Envio ao Promotor");
    Label6[0]->setText(pareceres ? "Dt.Parecer Promotor" : "Retorno do Promotor");
    Label6[1]->setText("Habilitação");
    Label6[2]->setText("Casamento realizado  em");
    Label6[2]->setMinimumWidth(Label6[2]->sizeHint().width()); // the boxes stay where they are when its text changes
    lstAverbacoes->linhas(3);
    lstAverbacoes->setMinimumWidth(300); // a usual title with its date
    QLayout *lugar = ficha({{"Termo", txtNuTermo}, {"Livro", txtNuLivro}, {"Folha", txtNuFolha}});
    QLayout *dias = ficha({{"Processo", txtDtProcesso},
                           {Label6[2], txtDtCasamento},
                           {Label7, txtDtEnvioPromotor},
                           {"Doc. Religioso", txtDtDocReligioso},
                           {Label6[0], txtDtRetornoPromotor},
                           {"Inscr. Religioso", txtDtInscrReligioso},
                           {Label6[1], txtDtHabilitacao}},
                          2);
    quadro(fraDetalhes, linha({coluna({lugar, mola()}), dias, estica(acima("Averbações/Anotações", lstAverbacoes))}));

    optDepende->setText("&3 - Depende do Registro");
    optDepende->setChecked(true);
    return linha({estica(fraDetalhes), montaTelas(frameOpcaoDeTela, {optDepende})});
}

QList<std::pair<const char *, ctlData *>> frmPesquisaCasamento::datas() const
{
    return {{"dt_processo", txtDtProcesso},
            {"dt_envio_promotor", txtDtEnvioPromotor},
            {"dt_retorno_promotor", txtDtRetornoPromotor},
            {"dt_habilitacao", txtDtHabilitacao},
            {"dt_casamento", txtDtCasamento},
            {"dt_doc_religioso", txtDtDocReligioso},
            {"dt_inscr_religioso", txtDtInscrReligioso}};
}

frmPesquisaCasamento::Colunas frmPesquisaCasamento::colunas() const
{
    Colunas todas{{"a.nu_processo", {"Processo", 1000}},
                  {"a.no_noivo", {"Noivo", 4000}},
                  {"a.no_noiva", {"Noiva", 4000}},
                  {"a.no_noiva_casada", {"Nome_Adotado", 4000}}};
    if (Serventia::numeraControleECaixa()) todas.append({"a.NU_CONTROLE", {"NU_CONTROLE", 1600}});
    return todas;
}

void frmPesquisaCasamento::refina(Condicao &condicao) const
{
    if (!optIndiceRegistro->isChecked()) condicao.sql += situacoes[cmbSituacao->indice()].sql;
    if (cmbTipoCasamento->indice() < tiposDeCasamento().size()) {
        condicao.sql += " AND a.cd_tipo_cas = ?";
        condicao.valores << cmbTipoCasamento->indice();
    }
    if (const char *ordem = ordens[cmbOrdernarPor->indice()].sql) condicao.ordem = ordem;
}

void frmPesquisaCasamento::mostraLinha(const clsRegistros &registro)
{
    for (const auto &[nome, caixa] : datas()) caixa->setData(registro.valor(nome).toDate());
    if (!Tag.isEmpty())
        for (ctlData *doPromotor : {txtDtEnvioPromotor, txtDtRetornoPromotor}) doPromotor->clear();
    cmdGeraXML->setEnabled(registro.RecordCount() && Tag.isEmpty());
    if (!registro.RecordCount()) {
        for (ctlTexto *lugar : {txtNuTermo, txtNuLivro, txtNuFolha}) lugar->setText("0");
        return;
    }
    const QVariant termo = registro.valor("nu_registro");
    txtNuTermo->setText(termo.isNull() ? "" : clsRotinas::StrZero(termo.toString().trimmed(), 6));
    Label6[2]->setText(termo.toLongLong() > 0 ? "Casamento realizado  em" : "Casamento a realizar em");
}

void frmPesquisaCasamento::abre(qint64 sequencia)
{
    Tela tela = Tela::Depende;
    if (optCompleta->isChecked()) tela = Tela::Completa;
    if (optSimplificada->isChecked()) tela = Tela::Simplificada;
    Abre(sequencia, tela, nullptr, this);
}

frmPesquisaCasamento::Tela frmPesquisaCasamento::telaDoRegistro(qint64 processo, int tipo)
{
    return processo == 0 && TipoCasamento(tipo) != TipoCasamento::HabilitacaoDeFora ? Tela::Simplificada : Tela::Completa;
}

bool frmPesquisaCasamento::Abre(qint64 sequencia, Tela tela, QWidget *dono, clsPesquisa *pesquisa)
{
    const clsRegistros registro = clsBaseRc(Banco::CA).Executa(
        "SELECT nu_sequencia, nu_processo, cd_tipo_cas FROM CASAMENTO WHERE nu_sequencia = ?", {sequencia});
    const auto carrega = [&]<class T>(std::shared_ptr<T> j) { return j->carrega(sequencia) ? j : nullptr; };
    const auto naTela = [&]() -> std::shared_ptr<clsJanelaRegistro> {
        if (tela == Tela::Depende)
            tela = telaDoRegistro(registro.valor("nu_processo").toLongLong(), registro.valor("cd_tipo_cas").toInt());
        if (tela == Tela::Completa) return carrega(janela<frmCasamento>());
        return carrega(janela<frmSegundaViaCasamento>());
    };
    return trabalha(Banco::CA, registro, naTela, pesquisa, dono);
}

std::optional<Pessoa> frmPesquisaCasamento::escolhe(const QString &codigo, QWidget *dono)
{
    const bool mulher = codigo.endsWith("MU"), doObito = codigo == "OMU" || codigo == "DECLOMU"; // which begin with the grooms
    if (mulher && !doObito) optNomeNoiva->setChecked(true);
    return clsPesquisa::escolhe(codigo, dono);
}

std::optional<Pessoa> frmPesquisaCasamento::pessoa(qint64 sequencia, const Entrega &entrega)
{
    return pessoaDoCasamento(sequencia, entrega, this);
}
