#include "book_e/frmLivroE_TranscricaoCasamento.h"
#include "core/edicao.h"
#include "models/documento.h"
#include <QTabBar>

frmLivroE_TranscricaoCasamento::frmLivroE_TranscricaoCasamento() : clsJanelaTranscricao(TipoLivroE::TranscricaoCasamento)
{
    ligaControles();
    montaTela();
    descreveTranscricao({.modelo = ModeloDe::TranscricaoCasamento,
                         .recibo = TipoRegistro::TranscricaoCasamento,
                         .perguntaInclusao = "Confirma a Inclusão?",
                         .perguntaAlteracao = "Confirma a Alteração?",
                         .cobranca = "Transcrição de: ",
                         .cobrados = {"no_noivo", "no_noiva"},
                         .perguntaCobranca = "Deseja Registrar o Ato ?",
                         .incluiTermoSemZeros = true},
                        campos(), regras());
}

void frmLivroE_TranscricaoCasamento::ligaControles()
{
    noivo.liga(this);
    noiva.liga(this);
    apresentante.liga();
    cmbTipoCasamento->acrescenta({"Somente Civil", "Religioso com Efeito Civil", "Conversão de União Estável"});
    for (ctlTexto *caixa : {txtNuProcesso, txtNuLivroEstrangeiro, txtNuFolhaEstrangeiro, txtNoFuncConsulado}) caixa->maiusculas();
    for (ctlData *data : findChildren<ctlData *>()) data->aceitaIgnorada(data != mskDtRegistro);
}

void frmLivroE_TranscricaoCasamento::montaTela()
{
    txtNuProcesso->largura(24);
    for (ctlTexto *numero : {txtNuTermoEstrangeiro, txtNuLivroEstrangeiro, txtNuFolhaEstrangeiro}) numero->largura(10);
    quadro(FraDadosTC,
           coluna({linha({acima("Nº do Processo", txtNuProcesso), acima("Tipo Casamento", cmbTipoCasamento),
                          acima("Data da Sentença", mskDtSentenca), estica(acima("Regime", txtNoRegime))}),
                   linha({estica(acima("Local Casamento", txtLocalCasamento)), estica(acima("Juiz de Paz", txtJuizDePaz)),
                          acima("Data do Casamento", txtDtCasamento), acima("Dt da Homologação", mskDtInscricao)})}));
    QLayout *consulado =
        coluna({linha({acima("Data de Emissão do Consulado", mskDtCaEstrangeiro),
                       estica(acima("Consulado Geral do Brasil em:", txtLoCaEstrangeiro))}),
                linha({acima("Termo Nº", txtNuTermoEstrangeiro), acima("Livro Nº", txtNuLivroEstrangeiro),
                       acima("Folha Nº", txtNuFolhaEstrangeiro), estica(acima("Funcionário do Consulado", txtNoFuncConsulado))}),
                estica(acima("Observações", txtObsEstrangeiro))});
    abas(tabDados, {{"&1-Noivo", noivo.tela()},
                    {"&4-Noiva", noiva.tela()},
                    {"&7-Apresentante", coluna({quadro("Apresentante", apresentante.tela())})},
                    {"&8-Observações", coluna({txtObs})},
                    {"&9-Dados Adicionais", coluna({quadro("Casamento Estrangeiro", consulado)})}});
    montaAto(coluna({FraDadosTC, estica(tabDados)}), {cmdIntegra});
}

CamposLivroE frmLivroE_TranscricaoCasamento::campos() const
{
    CamposLivroE c{.colunas = comoTexto({{"nu_processo", txtNuProcesso},
                                         {"regime_casamento", txtNoRegime},
                                         {"local_casamento", txtLocalCasamento},
                                         {"no_juiz_paz", txtJuizDePaz},
                                         {"no_obs", txtObs},
                                         {"local_ca_estrangeiro", txtLoCaEstrangeiro},
                                         {"nu_termo_estrangeiro", txtNuTermoEstrangeiro},
                                         {"nu_livro_estrangeiro", txtNuLivroEstrangeiro},
                                         {"nu_folha_estrangeiro", txtNuFolhaEstrangeiro},
                                         {"no_func_consulado", txtNoFuncConsulado},
                                         {"no_obs_estrangeiro", txtObsEstrangeiro}}),
                   .codigos = {{"cd_mun_dec", "cidade_apres", "uf_apres"}},
                   .propostas = {{txtUFApres, Edicao::uf}},
                   .quadros = {FraDadosTC, tabDados},
                   .lugares = {{apresentante.cidade, apresentante.uf}}};
    c.colunas << Ligacoes{{"cd_tipo_cas", cmbTipoCasamento, Forma::Indice},
                          {"dt_sentenca", mskDtSentenca, Forma::Data},
                          {"dt_casamento", txtDtCasamento, Forma::Data},
                          {"dt_inscr_religioso", mskDtInscricao, Forma::Data},
                          {"dt_ca_estrangeiro", mskDtCaEstrangeiro, Forma::Data}}
              << apresentante.colunas();
    noivo.acrescenta(c);
    noiva.acrescenta(c);
    return c;
}

RegrasLivroE frmLivroE_TranscricaoCasamento::regras() const
{
    const QList<QWidget *> primeiros{txtNoNoivo, txtNoNoiva, txtNoApres, txtObs, mskDtCaEstrangeiro}; // of each page
    RegrasLivroE r{.conferencias = {emBranco(cmbTipoCasamento, " O campo Tipo do Casamento está em Branco. Favor Informar!"),
                                    naoEData(mskDtSentenca),
                                    emBranco(txtNoRegime, " O campo Regime do Casamento está em Branco. Favor Informar!"),
                                    naoEData(txtDtCasamento),
                                    emBranco(txtDtCasamento, " O campo Data do Casamento está em Branco. Favor Informar!"),
                                    dataInvalida(mskDtInscricao)},
                   .datas = {{mskDtInscricao, "Data da Homologação inválida!"},
                             {txtDtCasamento, "Data do Casamento inválida!"},
                             {mskDtSentenca, "Data da Senteça inválida!"},
                             {mskDtCaEstrangeiro, "Data de Emissão do Consulado inválida!"}},
                   .saltos = {{.campo = mskDtInscricao,
                               .conforme = [=, this] { return primeiros.value(tabDados->currentIndex()); },
                               .soAceito = true},
                              {txtUFApres, txtObs},
                              {txtObs, mskDtCaEstrangeiro},
                              {txtObsEstrangeiro, txtNoNoivo}}};
    for (const BlocoNubente &nubente : {noivo, noiva}) {
        nubente.acrescenta(r);
        r.saltos << nubente.cartorio.saltos(tabDados->tabBar());
    }
    r.conferencias << naoEData(mskDtCaEstrangeiro);
    return r;
}

QVariantMap frmLivroE_TranscricaoCasamento::linhaDaTela() const
{
    QVariantMap linha = clsJanelaTranscricao::linhaDaTela();
    if (linha["nu_processo"].toString().isEmpty()) linha["nu_processo"] = "0";
    for (const char *sexo : {"SEXO1", "SEXO2"}) linha[sexo] = linha[sexo].toInt() < 0 ? QVariant() : linha[sexo].toString();
    return linha;
}

void frmLivroE_TranscricaoCasamento::mostraLinha(const QVariantMap &linha)
{
    QVariantMap mostrada = linha;
    for (const char *numero : {"cd_tipo_cas", "nu_processo", "nu_regnasci_noivo", "nu_regnasci_noiva"})
        if (linha[numero].toString().trimmed().isEmpty()) mostrada[numero] = 0;
    clsJanelaTranscricao::mostraLinha(mostrada);
}

void frmLivroE_TranscricaoCasamento::imprime()
{
    for (const ctlTexto *lugar : {txtCdRegistro, txtNuLivro, txtNuFolha})
        if (lugar->texto().isEmpty()) return;
    VerificaCampos();
    clsJanelaTranscricao::imprime();
}

/// Older rows hold only the codes of the spouses' offices, and the models print the names: they are stored first.
void frmLivroE_TranscricaoCasamento::VerificaCampos()
{
    if (txtCartNoivo->texto().isEmpty() && txtCartNoiva->texto().isEmpty()) return;
    const QVariantMap linha = leLinha(tipo().tabela, chave(), tipo().id);
    if (linha.isEmpty() || (!linha["Cart_Noivo"].isNull() && !linha["Cart_Noiva"].isNull())) return;
    alteraRegistro();
    confirma();
}
