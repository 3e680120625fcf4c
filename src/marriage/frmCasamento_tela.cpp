#include "core/records/camposRegistro.h"
#include "core/records/codigos.h"
#include "core/serventia.h"
#include "marriage/frmCasamento.h"
#include "platform/estilo.h"
#include <QValidator>

namespace {
/// A limit for the clerk's typing alone: what a record or the settings bring stays whole.
class LimiteDeDigitacao : public QValidator {
public:
    LimiteDeDigitacao(ctlTexto *caixa, int maximo) : QValidator(caixa), m_caixa(caixa), m_maximo(maximo) {}
    State validate(QString &texto, int &cursor) const override
    {
        const int demais = int(texto.size()) - std::max(m_maximo, m_anterior);
        if (m_caixa->isModified() && demais > 0 && cursor >= demais) {
            cursor -= demais;
            texto.remove(cursor, demais);
        }
        m_anterior = int(texto.size());
        return Acceptable;
    }

private:
    const ctlTexto *m_caixa;
    const int m_maximo;
    mutable int m_anterior = 0;
};
} // namespace

/// `letras` is the width of the boxes, `maximo` the longest text that may be typed.
static void limita(std::initializer_list<ctlTexto *> caixas, int letras, int maximo)
{
    for (ctlTexto *caixa : caixas) {
        caixa->largura(letras);
        caixa->setValidator(new LimiteDeDigitacao(caixa, maximo));
    }
}

static void soLeitura(std::initializer_list<ctlTexto *> caixas, int letras)
{
    for (ctlTexto *caixa : caixas) {
        caixa->largura(letras);
        caixa->setReadOnly(true);
        caixa->setFocusPolicy(Qt::ClickFocus);
    }
}

static void naoOuSim(std::initializer_list<ctlCombo *> listas)
{
    for (ctlCombo *lista : listas) lista->acrescenta({"Não", "Sim"});
}

/// A small button among the fields, which Enter passes by.
static void botaoComFigura(QPushButton *botao, const char *figura, const char *dica)
{
    botao->setIcon(icone(figura));
    botao->setToolTip(dica);
    botao->setMaximumWidth(34);
    botao->setFocusPolicy(Qt::ClickFocus);
}

static Item comUf(ctlTexto *cidade, ctlTexto *uf) { return estica(linha({estica(cidade), "UF", uf})); }

void frmCasamento::descreveContraentes()
{
    // clang-format off
    m_noivo = {
        .ele = true, .nome = txtNoNoivo, .nomeAdotado = txtNomeAdotadoNoivo, .sexo = cmbSexo1, .nascimento = txtDtNasNoivo,
        .idade = txtIdadeNoivo, .estadoCivil = cmbEstCivilNoivo, .supriIdade = cmbSupriIdadeNoivo, .emancipado = cmbEmancipado,
        .consentimento = cmbConsentimentoNoivo, .supriConsentimento = cmbSupriConsentimentoNoivo, .tutor = txtNoTutorNoivo,
        .docTutor = txtDocTutorNoivo, .ex = txtNoExNoiva, .local = txtLocalCerimoniaNoivo, .juiz = txtJuizCerimoniaNoivo,
        .dataNeutra = mskDtNeutraNoivo, .bens = cmbPossuiBensNoivo, .inventario = cmbInventarioNoivo,
        .natural = txtNaturalNoivo, .ufNatural = txtUfNaturalNoivo, .distritoNatural = txtDistritoNaturalNoivo,
        .paisNatal = txtPaisNaturalidadeNoivo, .nacionalidade = txtNacNoivo, .profissao = txtProfissNoivo,
        .documento = txtDocNoivo, .documento2 = txtDocNoivo2, .telefone = txtTelNoivo, .endereco = txtEnderNoivo,
        .bairro = txtBairroNoivo, .distrito = txtDistritoNoivo, .cidade = txtCidadeResNoivo, .uf = txtEstadoResNoivo,
        .cep = txtCepNoivo, .cartorio = txtCartHabilitNoivo, .nomeCartorio = txtNomeCartHabilitNoivo,
        .filhos = txtNoFilhosNoivo, .analfabeto = cmbNoivoAnalfabeto, .procurador = txtProcuradorNoivo,
        .pesquisa = cmdPesquisaNaNoivo, .comunicacoes = cmdComunicacoes[0], .abas = SSTab1, .quadroPais = fraPaisNoivo,
        .pai = {
            .nome = txtPaiNoivo, .nascimento = mskDtNasciPais[0], .idade = txtIdadePaiNoivo, .profissao = txtNoProfissPaiNoivo,
            .estadoCivil = cmbEstCivilPaiNoivo, .natural = txtNaturalPaiNoivo, .ufNatural = txtEstPaiNoivo,
            .endereco = txtEnderPaiNoivo, .cidade = txtCidadeResPaiNoivo, .uf = txtUfCidadeResPaiNoivo,
            .nacionalidade = txtNacionalPaiNoivo, .situacao = cmbSituacaoPaiNoivo, .tempo = txtTempoPaiNoivo,
            .onde = txtOndePaiNoivo, .ondeUf = txtOndeUFPaiNoivo},
        .mae = {
            .nome = txtMaeNoivo, .nascimento = mskDtNasciPais[1], .idade = txtIdadeMaeNoivo, .profissao = txtNoProfissMaeNoivo,
            .estadoCivil = cmbEstCivilMaeNoivo, .natural = txtNaturalMaeNoivo, .ufNatural = txtEstMaeNoivo,
            .endereco = txtEnderMaeNoivo, .cidade = txtCidadeResMaeNoivo, .uf = txtUfCidadeResMaeNoivo,
            .nacionalidade = txtNacionalMaeNoivo, .situacao = cmbSituacaoMaeNoivo, .tempo = txtTempoMaeNoivo,
            .onde = txtOndeMaeNoivo, .ondeUf = txtOndeUFMaeNoivo}};
    m_noiva = {
        .ele = false, .nome = txtNoNoiva, .nomeAdotado = txtNomeAdotado, .sexo = cmbSexo2, .nascimento = txtDtNasNoiva,
        .idade = txtIdadeNoiva, .estadoCivil = cmbEstCivilNoiva, .supriIdade = cmbSupriIdadeNoiva, .emancipado = cmbEmancipada,
        .consentimento = cmbConsentimentoNoiva, .supriConsentimento = cmbSupriConsentimentoNoiva, .tutor = txtNoTutorNoiva,
        .docTutor = txtDocTutorNoiva, .ex = txtNoExNoivo, .local = txtLocalCerimoniaNoiva, .juiz = txtJuizCerimoniaNoiva,
        .dataNeutra = mskDtNeutraNoiva, .bens = cmbPossuiBensNoiva, .inventario = cmbInventarioNoiva,
        .natural = txtNaturalNoiva, .ufNatural = txtUfNaturalNoiva, .distritoNatural = txtDistritoNaturalNoiva,
        .paisNatal = txtPaisNaturalidadeNoiva, .nacionalidade = txtNacNoiva, .profissao = txtProfissNoiva,
        .documento = txtDocNoiva, .documento2 = txtDocNoiva2, .telefone = txtTelNoiva, .endereco = txtEnderNoiva,
        .bairro = txtBairroNoiva, .distrito = txtDistritoNoiva, .cidade = txtCidadeResNoiva, .uf = txtEstadoResNoiva,
        .cep = txtCepNoiva, .cartorio = txtCartHabilitNoiva, .nomeCartorio = txtNomeCartHabilitNoiva,
        .filhos = txtNoFilhosNoiva, .analfabeto = cmbNoivaAnalfabeta, .procurador = txtProcuradorNoiva,
        .pesquisa = cmdPesquisaNaNoiva, .comunicacoes = cmdComunicacoes[1], .abas = SSTab2, .quadroPais = fraPaisNoiva,
        .pai = {
            .nome = txtPaiNoiva, .nascimento = mskDtNasciPais[2], .idade = txtIdadePaiNoiva, .profissao = txtNoProfissPaiNoiva,
            .estadoCivil = cmbEstCivilPaiNoiva, .natural = txtNaturalPaiNoiva, .ufNatural = txtEstPaiNoiva,
            .endereco = txtEnderPaiNoiva, .cidade = txtCidadeResPaiNoiva, .uf = txtUfCidadeResPaiNoiva,
            .nacionalidade = txtNacionalPaiNoiva, .situacao = cmbSituacaoPaiNoiva, .tempo = txtTempoPaiNoiva,
            .onde = txtOndePaiNoiva, .ondeUf = txtOndeUFPaiNoiva},
        .mae = {
            .nome = txtMaeNoiva, .nascimento = mskDtNasciPais[3], .idade = txtIdadeMaeNoiva, .profissao = txtNoProfissMaeNoiva,
            .estadoCivil = cmbEstCivilMaeNoiva, .natural = txtNaturalMaeNoiva, .ufNatural = txtEstMaeNoiva,
            .endereco = txtEnderMaeNoiva, .cidade = txtCidadeResMaeNoiva, .uf = txtUfCidadeResMaeNoiva,
            .nacionalidade = txtNacionalMaeNoiva, .situacao = cmbSituacaoMaeNoiva, .tempo = txtTempoMaeNoiva,
            .onde = txtOndeMaeNoiva, .ondeUf = txtOndeUFMaeNoiva}};
    // clang-format on
}

void frmCasamento::montaRegistro()
{
    mede({txtCdRegistro, txtNuFolha, txtNuProcesso}, 8, 50);
    mede({txtNuLivro}, 11, 50);
    mede({txtNuEdital, txtNuLivroEdital, txtNuFolhaEdital, txtNuFeitos}, 6, 9);
    soTermo(txtCdRegistro);
    for (ctlTexto *lugar : {txtCdRegistro, txtNuLivro, txtNuFolha}) destaca(lugar);
    capitais({txtNuLivro});
    habilita({txtCdRegistro, txtNuLivro, txtNuFolha, txtNuProcesso, txtDtProcesso, txtNuEdital, txtNuLivroEdital,
              txtNuFolhaEdital, txtNuFeitos},
             false); // the counters and the calendar give them to a new process
    soLeitura({txtNuControle, txtNuCaixa}, 7);
    soLeitura({txtNumeroMatricula}, 36);
    txtNumeroMatricula->setText(semMatricula);
    txtDtCasamento->semRegraDeSaida();
    txtHoraCerimonia->setMascara("##:##");
    cmbTipoCasamento->acrescenta(tiposDeCasamento());
    txtNoRegime->setEditable(true);
    txtNoRegime->setSizeAdjustPolicy(QComboBox::AdjustToMinimumContentsLengthWithIcon);
    txtNoRegime->setMinimumContentsLength(31);
    Label46->setText("Regime");
    Label46->setToolTip("Clique aqui para liberar o regime");
    Label49->setText("Data Casamento");
    lblNuControle->setText("Controle/Caixa");
    avisoDeCancelado(lblRegistroCancelado);
    botaoComFigura(cmdAgenda, "todas_paginas", "Agenda de Casamentos");
    lstSelo->linhas(3);
    lstSelo->setFixedWidth(130);
    fraDadosRegistro->setTitle("Dados do Registro");
    const auto lugar = linha({"Termo", txtCdRegistro, "Livro", txtNuLivro, "Folha", txtNuFolha, "Processo", txtNuProcesso,
                              "Dt.Processo", txtDtProcesso, lblNuControle, txtNuControle, txtNuCaixa, mola()});
    const auto especie =
        linha({"Tipo do Casamento", cmbTipoCasamento, Label46, txtNoRegime, "Número de Matrícula:", txtNumeroMatricula, mola()});
    const auto datas =
        linha({Label49, txtDtCasamento, lblSemana, cmdAgenda, "Hora", txtHoraCerimonia, "Edital", txtNuEdital, "Livro",
               txtNuLivroEdital, "Fls", txtNuFolhaEdital, "Feitos", txtNuFeitos, lblRegistroCancelado, mola()});
    // The fields behind the weekday stay where they are when it changes.
    lblSemana->setMinimumWidth(lblSemana->contentsMargins().left() + lblSemana->fontMetrics().horizontalAdvance("Dom "));
    quadro(fraDadosRegistro, coluna({lugar, especie, datas}));
}

QLayout *frmCasamento::montaContraente(Contraente &c)
{
    c.quadroPais->setFlat(true);
    quadro(c.quadroPais, coluna({montaGenitor(c, c.pai), montaGenitor(c, c.mae), mola()}));
    return coluna({abas(c.abas, {{c.texto("&6 - DADOS PESSOAIS", "&8 - DADOS PESSOAIS"), montaDadosPessoais(c)},
                                 {c.texto("&7 - OS PAIS", "&9 - OS PAIS"), coluna({c.quadroPais})}})});
}

QLayout *frmCasamento::montaDadosPessoais(Contraente &c)
{
    limita({c.nome, c.nomeAdotado, c.juiz, c.distrito}, 16, 100);
    limita({c.tutor, c.ex, c.local, c.bairro}, 16, 50);
    limita({c.procurador, c.distritoNatural}, 16, 200);
    limita({c.natural}, 16, Serventia::letrasDaNaturalidade());
    limita({c.docTutor, c.cep}, 12, 30);
    limita({c.filhos}, 16, 10000);
    for (ctlTexto *caixa :
         {c.paisNatal, c.nacionalidade, c.profissao, c.documento, c.documento2, c.telefone, c.endereco, c.cidade})
        caixa->largura(16);
    mede({c.ufNatural, c.uf}, 3, 2);
    mede({c.idade}, 4, 3);
    mede({c.cartorio}, 7, 9);
    c.idade->soDigitos();
    soLeitura({c.nomeCartorio}, 16);
    capitais({c.nome, c.nomeAdotado, c.procurador, c.ufNatural, c.uf});
    c.nascimento->semRegraDeSaida();
    c.sexo->acrescenta(sexosNoRegistro());
    if (c.ele)
        c.estadoCivil->acrescenta({"divorciado", "viúvo", "solteiro", "divorciado por escritura"});
    else
        c.estadoCivil->acrescenta({"divorciada", "viúva", "solteira", "divorciada por escritura"});
    c.consentimento->acrescenta({"Não", "Pais", "Tutor", "Pai", "Mãe"});
    naoOuSim({c.supriIdade, c.emancipado, c.supriConsentimento, c.bens, c.inventario, c.analfabeto});
    habilita({c.supriIdade, c.emancipado, c.consentimento, c.supriConsentimento, c.tutor, c.docTutor}, false);
    botaoComFigura(
        c.pesquisa, "pesquisar",
        c.texto("Pesquisa dados do Nascimento ou Casamento do Noivo", "Pesquisa dados do Nascimento ou Casamento da Noiva"));
    c.comunicacoes->setText("Comu&nicações");
    c.comunicacoes->setFocusPolicy(Qt::ClickFocus);
    c.lblEx = new QLabel(c.texto("Ex-Esposa", "Ex-Esposo"));
    c.lblJuiz = new QLabel("Juiz");
    c.lblProcurador = new QLabel("Procurador(a)");
    return coluna({ficha({{"Nome", estica(linha({estica(c.nome), c.pesquisa})), 2},
                          {"Nome após o casamento", estica(c.nomeAdotado), 2},
                          {"Sexo", c.sexo},
                          {"Dt.Nascimento", linha({c.nascimento, "Idade", c.idade})},
                          {"Estado Civil", c.estadoCivil, 2},
                          {"Suprim.Idade?", c.supriIdade},
                          {c.texto("Emancipado?", "Emancipada?"), c.emancipado},
                          {"Consentimento?", c.consentimento},
                          {"Sup. Consentimento?", c.supriConsentimento},
                          {"Tutor", estica(c.tutor), 2},
                          {"Doc.", estica(c.docTutor), 2},
                          {c.lblEx, estica(c.ex), 2},
                          {"Local", estica(c.local), 2},
                          {c.lblJuiz, estica(c.juiz), 2},
                          {"Data", c.dataNeutra},
                          {"Possui Bens?", linha({c.bens, "Fez Inventário?", c.inventario})},
                          {"Natural de (F2)", comUf(c.natural, c.ufNatural), 2},
                          {"Distrito", estica(c.distritoNatural)},
                          {"País", estica(c.paisNatal)},
                          {"Nacionalidade", estica(c.nacionalidade)},
                          {"Profissão (F2)", estica(c.profissao)},
                          {"Documento", estica(c.documento)},
                          {"2º Documento", estica(c.documento2)},
                          {"Endereço", estica(c.endereco), 2},
                          {"Bairro", estica(c.bairro)},
                          {"Distrito", estica(c.distrito)},
                          {"Cidade (F2)", comUf(c.cidade, c.uf), 2},
                          {"C.E.P.", estica(c.cep)},
                          {"Telefone", estica(c.telefone)},
                          {"Edital para:", estica(linha({c.cartorio, estica(c.nomeCartorio)})), 2},
                          {"Filhos", estica(c.filhos), 2},
                          {c.texto("Noivo Analfabeto?", "Noiva Analfabeta?"), c.analfabeto},
                          {c.lblProcurador, estica(linha({estica(c.procurador), c.comunicacoes})), 3}},
                         4),
                   mola()});
}

QWidget *frmCasamento::montaGenitor(const Contraente &c, Genitor &g)
{
    const bool pai = &g == &c.pai;
    const char *situacao = c.texto(pai ? "Vivo/Fale/Des" : "Viva/Fale/Des", "Viv/Fale/Des.");
    limita({g.nome}, 20, Serventia::letrasDoNomeDosPais());
    limita({g.profissao, g.natural, g.endereco, g.cidade, g.nacionalidade, g.onde}, 16, 50);
    limita({g.tempo}, 14, 30);
    mede({g.ufNatural, g.uf, g.ondeUf}, 3, 2);
    mede({g.idade}, 4, 3);
    g.idade->soDigitos();
    capitais({g.nome, g.ufNatural, g.uf, g.ondeUf});
    g.nascimento->semRegraDeSaida();
    g.nacionalidade->setText("brasileira");
    if (pai) {
        g.situacao->acrescenta(situacoesDoGenitor());
        g.estadoCivil->acrescenta({"casado", "desquitado", "divorciado", "viúvo", "solteiro", "separado judicialmente", " "});
    } else {
        g.situacao->acrescenta({"", "Viva", "Falecida", "Desaparecida"});
        g.estadoCivil->acrescenta({"casada", "desquitada", "divorciada", "viúva", "solteira", "separada judicialmente", " "});
    }
    habilita({g.tempo, g.onde, g.ondeUf}, false);
    g.lblTempo = new QLabel(c.texto("Tempo /Data?", "Tempo /Data"));
    return quadro(pai ? "Pai" : "Mãe", ficha({{pai ? "Nome do Pai" : "Nome da Mãe", estica(g.nome), 2},
                                              {"Dt.Nascimento", linha({g.nascimento, "Idade", g.idade, mola()})},
                                              {"Profissão (F2)", estica(g.profissao)},
                                              {"Estado  Civil", g.estadoCivil},
                                              {"Natural de (F2)", comUf(g.natural, g.ufNatural)},
                                              {"Endereço", estica(g.endereco)},
                                              {"Cidade", comUf(g.cidade, g.uf)},
                                              {"Nacionalidade", estica(g.nacionalidade)},
                                              {situacao, g.situacao},
                                              {g.lblTempo, estica(g.tempo)},
                                              {"Onde?", comUf(g.onde, g.ondeUf)}},
                                             3));
}

QLayout *frmCasamento::montaAdicionais()
{
    limita({txtNoCartorioFora, txtObsSepBens}, 20, 200);
    limita({txtNoIgreja}, 20, 95);
    limita({txtCidadeIgreja, txtCelebrante, txtRequerente}, 16, 50);
    for (ctlTexto *caixa : {txtEscrivao, txtJuizDePaz, txtLocalCerimonia, txtCodCivil, txtNumeroProcesso}) caixa->largura(16);
    mede({txtUfIgreja}, 3, 2);
    capitais({txtUfIgreja});
    mskHoraInscrReligioso->setMascara("AA:AA");
    cmbTipoLocalCasamento->acrescenta(locaisDeCerimonia);
    naoOuSim({cmbHabilitFora, cmbVivemJuntos, cmbSepBensObrig});
    txtObsSepBens->setEnabled(false);
    chkDispProclama->setText("Edital de Proclamas dispensado   ");
    lblMatriculaEdital->setText(semMatricula);
    cmdEscrituraPacto->setText("Escritura de Pacto Ante-Nupcial");
    lblVivemJuntos->setText("Vivem Juntos?");
    cmdTestProcesso->setText("Testemunhas do Processo");
    txtQualifTestemunhas->linhas(3);
    txtQualifTestemunhas->setToolTip(
        "Deixe este campo em branco e o sistema irá deixar 8 linhas em branco para impressão posteriormente.");
    const bool pareceres = Serventia::anotaDatasDosPareceres();
    const char *hora = Serventia::temProcessoResumido() ? "Hora" : "às";
    return coluna({linha({cmdEscrituraPacto, lblVivemJuntos, cmbVivemJuntos, cmdTestProcesso, lblTeste1, lblTeste2, mola()}),
                   ficha({{"Escrivão (F2)", estica(txtEscrivao)},
                          {"Juiz de Paz (F2)", estica(txtJuizDePaz)},
                          {Serventia::temProcessoResumido() ? "Doctos dos Noivos" : "Código Civil", estica(txtCodCivil)},
                          {"Tipo de Local", cmbTipoLocalCasamento},
                          {"Local da Cerimônia (F2)", estica(txtLocalCerimonia), 2},
                          {"Data do Edital", txtDtEdital},
                          {"Número Matrícula Edital:", lblMatriculaEdital},
                          {"", chkDispProclama},
                          {pareceres ? "Dt.Parecer do Promotor" : "Dt. Envio ao Promotor", mskDtEnvioPromotor},
                          {pareceres ? "Dt.Parecer do Juiz" : "Retorno Promotor", mskDtRetornoPromotor},
                          {"Nº Processo", estica(txtNumeroProcesso)},
                          {"Data da Habilitação", txtDtHabilit},
                          {"Habilitação de Fora?", cmbHabilitFora},
                          {lblCartorioFora, estica(txtNoCartorioFora)},
                          {"Sep. Bens Obrigatória?", estica(linha({cmbSepBensObrig, estica(txtObsSepBens)})), 3},
                          {"Casamento Religioso", linha({mskDtInscrReligioso, hora, mskHoraInscrReligioso, mola()})},
                          {"Documentação Religiosa", txtDtDocReligioso},
                          {"Requerente", estica(txtRequerente)},
                          {"Igreja", estica(txtNoIgreja)},
                          {"Cidade Igreja", comUf(txtCidadeIgreja, txtUfIgreja)},
                          {"Celebrante", estica(txtCelebrante)}},
                         3),
                   estica(quadro("Testemunhas do Ato", coluna({txtQualifTestemunhas})))});
}

QLayout *frmCasamento::montaAverbacoes()
{
    lstTipoAvb->setToolTip("Tecle F3 para alterar o Título da Averbação");
    cmdCriaNovaAVB->setText("Criar nova averbação");
    return coluna({estica(quadro("Anotação e averbações Texto Livre", coluna({txtObs}))),
                   quadro("Averbações pelo Sistema", linha({coluna({lstTipoAvb, cmdCriaNovaAVB}), estica(txtTextoAvb)}))});
}

QLayout *frmCasamento::montaBotoes()
{
    soLeitura({txtCdSequencia}, 7);
    soLeitura({txtDigito1, txtDigito2}, 2);
    txtCdSequencia->setText("seq.");
    const std::pair<QPushButton *, const char *> todos[] = {{cmdConfirma, "&Confirma"},
                                                            {cmdEfetiva, "Reali&za"},
                                                            {cmdRegistraAto, "Registra At&o"},
                                                            {cmdImprimeLivro, "Imprimir &Livro"},
                                                            {cmdDocumentos, "&Visualizar &Modelos"},
                                                            {cmdCertidao, "&Digitalizar"},
                                                            {cmdRetorna, "&Retornar"}};
    QList<Item> fileira;
    for (const auto &[botao, legenda] : todos) {
        botao->setText(legenda);
        fileira << botao;
    }
    return linha({txtCdSequencia, txtDigito1, txtDigito2, estica(botoes(fileira))});
}
