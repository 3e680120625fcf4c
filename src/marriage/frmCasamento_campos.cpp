#include "core/clsRotinas.h"
#include "core/records/sinais.h"
#include "core/serventia.h"
#include "marriage/clsComunicacao.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmCodigoCivil.h"
#include "marriage/frmJuizDePaz.h"
#include "marriage/frmLocalCerimonia.h"
#include "marriage/frmPactoNupcial.h"
#include "marriage/frmTestemunhasDoProcesso.h"
#include "reference/frmEscreventes.h"
#include <QApplication>

Tabelas frmCasamento::campos()
{
    using enum Forma;
    Ligacoes ato{{"nu_processo", txtNuProcesso, Numero},
                 {"nu_registro", txtCdRegistro, Numero},
                 {"nu_livro", txtNuLivro, Texto},
                 {"nu_folha", txtNuFolha, Texto},
                 {"cd_tipo_cas", cmbTipoCasamento, Indice},
                 {"regime_casamento", txtNoRegime},
                 {"codigo_civil", txtCodCivil},
                 {"dt_processo", txtDtProcesso, Data},
                 {"dt_casamento", txtDtCasamento, Data},
                 {"ho_casamento", txtHoraCerimonia, Mascara},
                 {"dt_habilitacao", txtDtHabilit, Data},
                 {"dt_edital", txtDtEdital, Data},
                 {"cd_disp_edital", chkDispProclama, SN},
                 {"nu_edital", txtNuEdital, Numero},
                 {"nu_livro_edital", txtNuLivroEdital, Numero},
                 {"nu_folha_edital", txtNuFolhaEdital, Numero},
                 {"nu_feitos", txtNuFeitos, Numero},
                 {"dt_doc_religioso", txtDtDocReligioso, Data},
                 {"dt_inscr_religioso", mskDtInscrReligioso, Data},
                 {"ho_inscr_religioso", mskHoraInscrReligioso, Mascara},
                 {"cd_local_casamento", cmbTipoLocalCasamento, Indice},
                 {"local_casamento", txtLocalCerimonia},
                 {"no_juiz_paz", txtJuizDePaz},
                 {"no_escrivao", txtEscrivao},
                 {"no_obs", txtObs}};
    Ligacoes complemento{{"cd_sep_bens_obri", cmbSepBensObrig, Indice},
                         {"OBS_SEP_BENS_OBRI", txtObsSepBens, Texto},
                         {"cd_vivem_juntos", cmbVivemJuntos, Indice},
                         {"cd_habilit_fora", cmbHabilitFora, Indice},
                         {"no_cartorio_fora", txtNoCartorioFora},
                         {"nu_processoPromotor", txtNumeroProcesso, Texto},
                         {"dt_envio_promotor", mskDtEnvioPromotor, Data},
                         {"dt_retorno_promotor", mskDtRetornoPromotor, Data},
                         {"no_igreja", txtNoIgreja, Texto},
                         {"no_cidade_igreja", txtCidadeIgreja, Texto},
                         {"uf_cidade_igreja", txtUfIgreja, Texto},
                         {"no_requerente", txtRequerente},
                         {"no_celebrante", txtCelebrante, Texto}};
    Ligacoes pais;
    for (const Contraente *contraente : {&m_noivo, &m_noiva}) {
        const Contraente &c = *contraente;
        ato << colunasDoAto(c) << c.assentos->campos();
        complemento << colunasDoComplemento(c);
        pais << colunasDosPais(c);
    }
    ato << Ligacao{"no_noiva_casada", txtNomeAdotado};
    complemento << Ligacao{"no_noivo_casado", txtNomeAdotadoNoivo} << m_pacto->campos();
    return {{"CASAMENTO", ato},
            {"CA_COMPLEMENTO", complemento},
            {"CA_PAIS", pais},
            {"CA_TESTEMUNHAS", {{"qualif_testemunhas", txtQualifTestemunhas}}},
            {"CA_TESTEMUNHAS_PROCESSO", m_testemunhas->campos()}};
}

Ligacoes frmCasamento::colunasDoAto(const Contraente &c)
{
    using enum Forma;
    return {{c.texto("no_noivo", "no_noiva"), c.nome},
            {c.texto("sexo1", "sexo2"), c.sexo, Indice},
            {c.texto("dt_nasc_noivo", "dt_nasc_noiva"), c.nascimento, Data},
            {c.texto("idade_noivo", "idade_noiva"), c.idade, Numero},
            {c.texto("estcivil_noivo", "estcivil_noiva"), c.estadoCivil},
            {c.texto("naturalidade_noivo", "naturalidade_noiva"), c.natural},
            {c.texto("uf_natural_noivo", "uf_natural_noiva"), c.ufNatural},
            {c.texto("pais_naturalidade_noivo", "pais_naturalidade_noiva"), c.paisNatal},
            {c.texto("nacionalidade_noivo", "nacionalidade_noiva"), c.nacionalidade},
            {c.texto("profissao_noivo", "profissao_noiva"), c.profissao},
            {c.texto("nu_docto_noivo", "nu_docto_noiva"), c.documento},
            {c.texto("nu_docto_noivo2", "nu_docto_noiva2"), c.documento2},
            {c.texto("nu_tel_noivo", "nu_tel_noiva"), c.telefone},
            {c.texto("endereco_noivo", "endereco_noiva"), c.endereco},
            {c.texto("cidade_res_noivo", "cidade_res_noiva"), c.cidade},
            {c.texto("estado_res_noivo", "estado_res_noiva"), c.uf}};
}

Ligacoes frmCasamento::colunasDoComplemento(const Contraente &c)
{
    using enum Forma;
    return {{c.texto("NO_DISTRITO_NATURAL_NOIVO", "NO_DISTRITO_NATURAL_NOIVA"), c.distritoNatural, Texto},
            {c.texto("NO_DISTRITO_ENDER_NOIVO", "NO_DISTRITO_ENDER_NOIVA"), c.distrito, Texto},
            {c.texto("CEP_NOIVO", "CEP_NOIVA"), c.cep, Texto},
            {c.texto("CD_CART_HAB_NOIVO", "CD_CART_HAB_NOIVA"), c.cartorio, Numero},
            {c.texto("bairro_noivo", "bairro_noiva"), c.bairro},
            {c.texto("noivo_analfa", "noiva_analfa"), c.analfabeto, Indice},
            {c.texto("no_procurador_noivo", "no_procurador_noiva"), c.procurador},
            {c.texto("no_filhos_noivo", "no_filhos_noiva"), c.filhos},
            {c.texto("supri_idade_noivo", "supri_idade_noiva"), c.supriIdade, Indice},
            {c.texto("cd_emancipado", "cd_emancipada"), c.emancipado, Indice},
            {c.texto("consenti_noivo", "consenti_noiva"), c.consentimento, Indice},
            {c.texto("supri_con_noivo", "supri_con_noiva"), c.supriConsentimento, Indice},
            {c.texto("no_tutor_noivo", "no_tutor_noiva"), c.tutor},
            {c.texto("doc_tutor_noivo", "doc_tutor_noiva"), c.docTutor},
            {c.texto("no_ex_noiva", "no_ex_noivo"), c.ex},
            {c.texto("local_enlace_noivo", "local_enlace_noiva"), c.local},
            {c.texto("no_juiz_noivo", "no_juiz_noiva"), c.juiz},
            {c.texto("dt_neutra_noivo", "dt_neutra_noiva"), c.dataNeutra, Data},
            {c.texto("bens_noivo", "bens_noiva"), c.bens, Indice},
            {c.texto("inventario_noivo", "inventario_noiva"), c.inventario, Indice}};
}

Ligacoes frmCasamento::colunasDosPais(const Contraente &c)
{
    using enum Forma;
    Ligacoes r;
    for (const Genitor *g : {&c.pai, &c.mae}) {
        const int quem = (c.ele ? 0 : 2) + (g == &c.mae ? 1 : 0); // which of the four columns of each line below
        const auto liga = [&](QWidget *campo, Forma forma, std::array<const char *, 4> colunas) {
            r << Ligacao{colunas[quem], campo, forma};
        };
        // clang-format off
        liga(g->nome, Branco, {"no_pai_noivo", "no_mae_noivo", "no_pai_noiva", "no_mae_noiva"});
        liga(g->nascimento, Data, {"DT_NASCI_PAI_NOIVO", "DT_NASCI_MAE_NOIVO", "DT_NASCI_PAI_NOIVA", "DT_NASCI_MAE_NOIVA"});
        liga(g->situacao, Indice, {"pai_noivo_falecido", "mae_noivo_falecida", "pai_noiva_falecido", "mae_noiva_falecida"});
        liga(g->idade, Numero, {"idade_pai_noivo", "idade_mae_noivo", "idade_pai_noiva", "idade_mae_noiva"});
        liga(g->profissao, Branco, {"profiss_pai_noivo", "profiss_mae_noivo", "profiss_pai_noiva", "profiss_mae_noiva"});
        liga(g->estadoCivil, Branco, {"estcivil_pai_noivo", "estcivil_mae_noivo", "estcivil_pai_noiva", "estcivil_mae_noiva"});
        liga(g->nacionalidade, Branco, {"nacional_pai_noivo", "nacional_mae_noivo", "nacional_pai_noiva", "nacional_mae_noiva"});
        liga(g->natural, Branco,
             {"no_natural_pai_noivo", "no_natural_mae_noivo", "no_natural_pai_noiva", "no_natural_mae_noiva"});
        liga(g->ufNatural, Branco, {"no_est_pai_noivo", "no_est_mae_noivo", "no_est_pai_noiva", "no_est_mae_noiva"});
        liga(g->endereco, Branco, {"ender_pai_noivo", "ender_mae_noivo", "ender_pai_noiva", "ender_mae_noiva"});
        liga(g->cidade, Branco,
             {"no_cidade_res_pai_noivo", "no_cidade_res_mae_noivo", "no_cidade_res_pai_noiva", "no_cidade_res_mae_noiva"});
        liga(g->uf, Branco,
             {"uf_cidade_res_pai_noivo", "uf_cidade_res_mae_noivo", "uf_cidade_res_pai_noiva", "uf_cidade_res_mae_noiva"});
        liga(g->tempo, Branco, {"no_quanto_pai_noivo", "no_quanto_mae_noivo", "no_quanto_pai_noiva", "no_quanto_mae_noiva"});
        liga(g->onde, Texto, {"no_onde_pai_noivo", "no_onde_mae_noivo", "no_onde_pai_noiva", "no_onde_mae_noiva"});
        liga(g->ondeUf, Texto, {"no_onde_uf_pai_noivo", "no_onde_uf_mae_noivo", "no_onde_uf_pai_noiva", "no_onde_uf_mae_noiva"});
        // clang-format on
    }
    return r;
}

/// "9_:30" becomes "09:30". False: the box holds something that is no time.
static bool completaHora(ctlMascara *caixa)
{
    const QStringList partes = caixa->texto().remove('_').split(':');
    if (partes.size() == 2 && !partes.contains(""))
        caixa->setText(clsRotinas::StrZero(partes[0], 2) + ':' + clsRotinas::StrZero(partes[1], 2));
    return caixa->vazio() || Functions::HoraValida(caixa->texto());
}

void frmCasamento::ligaRegistro()
{
    aoDeixar(txtNuLivro, [this] {
        if (mudou(txtNuLivro)) txtNuLivro->setText(comLetra(txtNuLivro->texto(), "B"));
    });
    for (ctlTexto *numero : {txtNuLivroEdital, txtNuFolhaEdital})
        aoDeixar(numero, [numero] { numero->setText(QString::number(Functions::Valor(numero->texto()))); });
    aoMudar(cmbTipoCasamento, [this] { EscolheTipo(); });
    confereAoSair(cmbTipoCasamento, [this] {
        if (tipo() == TipoCasamento::Nenhum) return recusa(semTipo);
        if (tipo() == TipoCasamento::Religioso) mensagem(pedeDataReligiosa);
        return true;
    });
    confereAoGravar(txtNoRegime, [this]() -> QString {
        const bool naLista = txtNoRegime->findText(txtNoRegime->texto().trimmed(), Qt::MatchFixedString) >= 0;
        return naLista || tipo() == TipoCasamento::EditalDeFora ? "" : "Selecione um regime a ser adotado!";
    });
    confereAoSair(txtNoRegime, [this] { return ConfereRegime(); });
    confere(
        txtDtCasamento, [this] { return erroNaDataDoCasamento(); }, "",
        [this] {
            txtDtCasamento->setData(txtDtCasamento->data()); // with its whole year
            mostraSemana();
        });
    confereAoSair(txtHoraCerimonia, [this] {
        if (completaHora(txtHoraCerimonia)) return true;
        QApplication::beep();
        return recusa("Informe a hora corretamente!");
    });
}

void frmCasamento::ligaAdicionais()
{
    listaNoF2<frmEscreventes>({txtEscrivao});
    listaNoF2<frmJuizDePaz>({txtJuizDePaz});
    listaNoF2<frmLocalCerimonia>({txtLocalCerimonia});
    listaNoF2<frmCodigoCivil>({txtCodCivil});
    aoMudar(cmbTipoLocalCasamento, [this] {
        if (cmbTipoLocalCasamento->texto() == u"Cartório") txtLocalCerimonia->setText(Config.NoEnder);
    });
    ao(chkDispProclama, [this] { txtDtEdital->setEnabled(!chkDispProclama->isChecked()); });
    ao(cmbHabilitFora, [this] {
        habilitaCartorioFora();
        if (!m_quieta) guardaCartorioFora();
    });
    ao(cmbSepBensObrig, [this] {
        txtObsSepBens->setEnabled(SepBensObrig());
        if (m_quieta) return;
        if (!SepBensObrig())
            txtObsSepBens->clear();
        else if (vazio(txtObsSepBens))
            txtObsSepBens->setText("Obrigatória conforme Artigo 1.641 do Código Civil Brasileiro");
    });
    aoSair(mskDtInscrReligioso, [this] { // also on the way to "Retornar", which may store
        if (m_quieta || !isVisible()) return;
        const bool completa = mudou(mskDtInscrReligioso) && !txtDtCasamento->texto().contains('_');
        m_nota.deixouData(completa && !foraDaIgreja(tipo())); // the couple may go to church after the marriage here
    });
    aoSair(mskHoraInscrReligioso, [this] {
        if (!completaHora(mskHoraInscrReligioso)) mskHoraInscrReligioso->clear();
    });
}

bool frmCasamento::SepBensObrig() const { return cmbSepBensObrig->indice() == Sim; }

void frmCasamento::EscolheTipo()
{
    habilitaPeloTipo();
    guardaCartorioFora();
    m_nota.escolheu(tipo());
    if (tipo() == TipoCasamento::EditalDeFora || tipo() == TipoCasamento::HabilitacaoDeFora) return;
    const QString riscada = Acao == AcaoRegistro::Novo && Serventia::riscaObservacaoVazia() ? risco : "";
    const QString atual = txtObs->texto().trimmed();
    if (!atual.isEmpty() && atual != riscada && atual != Config.ObsCasaRelig.trimmed()) return; // the clerk's own words stay
    const bool religiosa = tipo() == TipoCasamento::Religioso && !Config.ObsCasaRelig.trimmed().isEmpty();
    txtObs->setText(religiosa ? Config.ObsCasaRelig : riscada);
}

void frmCasamento::habilitaPeloTipo()
{
    const bool religioso = tipo() == TipoCasamento::Religioso;
    const bool civil = foraDaIgreja(tipo());
    Label49->setText(religioso ? "Dt.Reg. Cartorio" : "Data Casamento");
    const bool talvezNaIgreja = religioso || tipo() == TipoCasamento::HabilitacaoDeFora; // the realization asks
    if (civil || talvezNaIgreja)
        habilita({txtNoIgreja, txtCidadeIgreja, txtUfIgreja, txtCelebrante, txtRequerente}, talvezNaIgreja);
    if (religioso || (civil && Serventia::reabreEscrivaoEJuiz())) habilita({txtEscrivao, txtJuizDePaz}, civil);
    if (Acao == AcaoRegistro::Novo) { // a process from elsewhere brings its own number
        txtNuProcesso->setEnabled(tipo() == TipoCasamento::HabilitacaoDeFora);
        if (!habilitado(txtNuProcesso)) txtNuProcesso->clear();
    }
    habilitaCartorioFora();
}

void frmCasamento::habilitaCartorioFora()
{
    const bool edital = tipo() == TipoCasamento::EditalDeFora;
    const bool deFora = edital || tipo() == TipoCasamento::HabilitacaoDeFora;
    lblCartorioFora->setText(edital ? "Edital Vindo de:" : "Habilitação vinda de:");
    txtNoCartorioFora->setEnabled(deFora || cmbHabilitFora->indice() == Sim);
    mostraCampo(txtNoCartorioFora, deFora || !Serventia::temProcessoResumido());
}

/// Papers would name the office that a closed box still tells. Passing over the list by the arrow keys loses nothing.
void frmCasamento::guardaCartorioFora()
{
    const bool aberto = habilitado(txtNoCartorioFora) && visivel(txtNoCartorioFora);
    const bool temTexto = !vazio(txtNoCartorioFora);
    if (aberto && !temTexto) txtNoCartorioFora->setText(std::exchange(m_cartorioFora, {}));
    if (aberto || !temTexto) return;
    m_cartorioFora = txtNoCartorioFora->texto();
    txtNoCartorioFora->clear();
}

QString frmCasamento::erroNaDataDoCasamento() const
{
    const QDate dia = txtDtCasamento->data(), hoje = Estacao::hoje();
    const bool doEdital = tipo() == TipoCasamento::EditalDeFora;
    if (txtDtCasamento->errada()) return doEdital ? "Erro na Data!" : "Informe uma data de casamento válida!";
    if (!dia.isValid() || doEdital || Acao != AcaoRegistro::Novo) return "";
    if (dia < hoje) return "Data do Casamento menor que a data de hoje!!";
    return dia > hoje.addDays(diasParaCasar) ? "A data ultrapassa os 105 dias!" : "";
}

void frmCasamento::mostraSemana() { lblSemana->setText(Functions::DiaSemana(txtDtCasamento->data()).left(3)); }

bool frmCasamento::ConfereRegime()
{
    if (!habilitado(txtNoRegime) || m_voltando) return true;
    txtNoRegime->setTexto(txtNoRegime->texto()); // an entry that was typed counts as chosen
    if (txtNoRegime->indice() < 0 && tipo() != TipoCasamento::EditalDeFora) return recusa("Selecione um regime a ser adotado!");
    if (id()) return true;
    const bool comunhaoParcial = txtNoRegime->indice() == 0; // the one regime that needs no deed
    if (comunhaoParcial)
        esvazia(m_pacto->campos());
    else
        m_pacto->abre(this);
    return true;
}

void frmCasamento::AbrePacto()
{
    if (txtNoRegime->texto().trimmed() == u"Separação de Bens") {
        // Enter keeps the answer that stands already.
        const Padrao padrao = cmbSepBensObrig->indice() == Nao ? Padrao::Nao : Padrao::Sim;
        cmbSepBensObrig->setIndice(pergunta("A Separação de Bens é obrigatória?", padrao) ? Sim : Nao);
    }
    m_pacto->abre(this);
    if (habilitado(cmbVivemJuntos) && visivel(cmbVivemJuntos))
        leva(cmbVivemJuntos);
    else
        leva(cmdTestProcesso);
}

void frmCasamento::liberaRegime()
{
    for (Contraente *c : {&m_noivo, &m_noiva}) {
        c->travaRegime = false;
        c->impoeRegime = false;
    }
    txtNoRegime->setEnabled(true);
}

void frmCasamento::limitaObservacao()
{
    constexpr int emCincoColunas = 1000;
    const int cabem = Serventia::aceitaObservacoesLongas() ? letrasDeTextoLongo : emCincoColunas;
    txtObs->setMaxLength(std::max(cabem, int(m_gravado.texto("no_obs").size())));
}
