#include "book_e/frmLivroE_TranscricaoObito.h"
#include "book_e/frmQualPesquisaLivroE.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/records/registro.h"
#include "models/documento.h"
#include "platform/Estacao.h"
#include <QKeyEvent>

namespace {
enum Escolha { Nenhuma = -1, EmBranco, Nao, Sim }; ///< how the lists of answers begin; the database holds their positions
constexpr int casado = 1;                          ///< in the civil status of both sexes
constexpr const char *emAnos = "Ano(s)";
constexpr const char *semSexo = " O campo Sexo está em Branco. Favor Informar!";
} // namespace

frmLivroE_TranscricaoObito::frmLivroE_TranscricaoObito() : clsJanelaTranscricaoPessoa(TipoLivroE::TranscricaoObito)
{
    ligaControles();
    ligaListas();
    montaTela();
    descreveTranscricao({.modelo = ModeloDe::TranscricaoObito,
                         .recibo = TipoRegistro::TranscricaoObito,
                         .perguntaInclusao = "Confirma inclusão?",
                         .perguntaAlteracao = "Confirma Alteração?",
                         .cobranca = "Transcrição de: ",
                         .cobrados = {"no_pessoa"},
                         .conjugeNoRecibo = "no_conjuge",
                         .confereAntesDePerguntar = true,
                         .cancelaAposExcluir = true,
                         .incluiTermoSemZeros = true},
                        campos(), regras());
}

void frmLivroE_TranscricaoObito::ligaControles()
{
    ligaPais("TO");
    ligaPesquisa(this, cmdPesquisaPessoa, txtNoPessoa, "Pesquisa dados da Pessoa", [this] { pesquisaFalecido(); });
    ligaCidade(txtNoCidade, txtNoEstado);
    ligaCidade(txtCidadeResPessoa, txtEstadoResPessoa);
    ligaCidade(txtCidadeFale, txtUfFale);
    ligaProfissao(txtProfissPessoa);
    apresentante.liga();
    txtNoDeclarante->maiusculas();
    txtDtFalecimento->aceitaIgnorada();
    txtHoraFalecimento->setMascara("AA:AA");
}

// The lists, and what they show, hide and empty

void frmLivroE_TranscricaoObito::ligaListas()
{
    BlocoSexo sexo = sexoDosAtos(cmbSexo, cmbEstCivilPessoa, "judicialmente");
    sexo.semSexo.clear();
    sexo.liga(this);
    cmbCor->acrescenta({"", "Branca", "Negra", "Morena", "Ignorada", "Preta", "Parda"});
    cmbTipoIdade->acrescenta({"", emAnos, "Dias", "Horas", "Meses", "Minutos", "Ignorado", "Anos Aproximadamente",
                              "Dias Aproximadamente", "Horas Aproximadamente", "Meses Aproximadamente",
                              "Minutos Aproximadamente"});
    for (ctlCombo *lista : {cmbDeixaViuva, cmbCremado}) lista->acrescenta({"", "Não", "Sim"});
    for (ctlCombo *lista : {cmbFilhos, cmbTestamento}) lista->acrescenta({"", "Não", "Sim", "Ignorado"});
    cmbEleitor->acrescenta({"", "Não", "Sim", "Ignorado", " "});
    cmbBens->acrescenta({"", "Não", "Sim", "Ignorado", "Deixa bens reais", "Deixa bens em usufruto"});

    aoEntrar(cmbSexo, [this] {
        if (cmbSexo->texto().isEmpty()) cmbSexo->setTexto("Masculino");
    });
    aoEntrar(cmbEstCivilPessoa, [this] {
        if (!digitando() || !cmbSexo->texto().isEmpty()) return;
        mensagem(semSexo, Icone::Critico, "Vessora");
        voltaFoco(cmbSexo);
    });
    ao(cmbEstCivilPessoa, [this] { mostraConjuge(); });
    ao(cmbDeixaViuva, [this] {
        if (cmbDeixaViuva->indice() != Sim) txtNoConjuge->clear();
        if (cmbDeixaViuva->indice() == Sim && digitando()) foca(txtNoConjuge);
    });
    ao(cmbFilhos, [this] {
        if (cmbFilhos->indice() == Nao) txtResumo->clear();
        if (cmbFilhos->indice() >= Sim && digitando()) foca(txtResumo);
    });
    ao(cmbCremado, [this] {
        if (cmbCremado->indice() > EmBranco) mostraCremacao(cmbCremado->indice() == Sim);
        if (cmbCremado->indice() == Sim && digitando()) foca(txtMedicoCre);
    });
}

void frmLivroE_TranscricaoObito::mostraConjuge()
{
    const bool sim = cmbEstCivilPessoa->indice() == casado;
    for (QWidget *controle : QList<QWidget *>{lblDeixaViuva, cmbDeixaViuva, lblExconjuge, txtNoConjuge})
        controle->setVisible(sim);
    if (sim) return;
    cmbDeixaViuva->setIndice(Nenhuma);
    txtNoConjuge->clear();
}

void frmLivroE_TranscricaoObito::mostraCremacao(bool sim)
{
    for (QWidget *controle : QList<QWidget *>{lblMedico, txtMedicoCre, lblCRM, txtCrmMedicoCre}) controle->setVisible(sim);
}

void frmLivroE_TranscricaoObito::pesquisaFalecido()
{
    const auto achado = escolhePessoa<frmQualPesquisaLivroE>("TO", this);
    if (!achado) return;
    preenchePessoa({.nome = txtNoPessoa,
                    .sexo = cmbSexo,
                    .nascimento = txtDtNascimento,
                    .idade = txtIdadePessoa,
                    .tipoIdade = cmbTipoIdade,
                    .anos = emAnos,
                    .natural = txtNoCidade,
                    .ufNatural = txtNoEstado,
                    .profissao = txtProfissPessoa,
                    .endereco = txtEnderPessoa,
                    .cidade = txtCidadeResPessoa,
                    .uf = txtEstadoResPessoa,
                    .pai = genitor(pai),
                    .mae = genitor(mae),
                    .conjuge = CamposPessoa{.nome = txtNoConjuge},
                    .outros = {cmbEstCivilPessoa, cmbCor}},
                   *achado, txtDtFalecimento);
    // A civil status that was put back after the sex has emptied the spouse. The name waits, hidden, for "Casado" or "Casada".
    if (achado->conjuge) txtNoConjuge->setText((*achado->conjuge).nome.value_or(txtNoConjuge->texto()));
    contaIdade();
}

// The age at death

int frmLivroE_TranscricaoObito::anos() const
{
    const auto [nascimento, obito] = datas();
    return Functions::CalculaIdade(nascimento, obito.isValid() ? obito : Estacao::hoje());
}

void frmLivroE_TranscricaoObito::contaIdade()
{
    const auto antes = std::exchange(m_datasDaIdade, datas());
    if (antes == datas() || !txtDtNascimento->data().isValid()) return;
    if (anos() > 0) {
        txtIdadePessoa->setText(QString::number(anos()));
        cmbTipoIdade->setTexto(emAnos);
    } else if (cmbTipoIdade->texto() == emAnos) { // a baby's age in days or months is the clerk's to type
        esqueceIdade();
    }
}

void frmLivroE_TranscricaoObito::esqueceIdade()
{
    txtIdadePessoa->clear();
    cmbTipoIdade->setIndice(Nenhuma);
}

/// The birth date leads straight to the age's unit: what a quick clerk types on must not turn years into minutes.
bool frmLivroE_TranscricaoObito::aoTeclar(QKeyEvent *tecla)
{
    const bool letra = !tecla->text().isEmpty() && tecla->text().front().isLetterOrNumber();
    const bool atalho = tecla->modifiers() & (Qt::AltModifier | Qt::ControlModifier);
    return (focusWidget() == cmbTipoIdade && letra && !atalho) || clsJanelaTranscricaoPessoa::aoTeclar(tecla);
}

// The row

Ligacoes frmLivroE_TranscricaoObito::listas() const
{
    return {{"est_civil_pessoa", cmbEstCivilPessoa, Forma::Indice},
            {"tipo_idade", cmbTipoIdade, Forma::Indice},
            {"cd_deixaViuva", cmbDeixaViuva, Forma::Indice},
            {"deixou_testamento", cmbTestamento, Forma::Indice},
            {"deixou_filhos", cmbFilhos, Forma::Indice},
            {"deixou_bens", cmbBens, Forma::Indice},
            {"cd_eleitor", cmbEleitor, Forma::Indice},
            {"cd_cremado", cmbCremado, Forma::Indice}};
}

CamposLivroE frmLivroE_TranscricaoObito::campos() const
{
    CamposLivroE c = camposComuns();
    c.colunas << comoTexto({{"cd_sexo", cmbSexo}, {"no_cor", cmbCor}}) << listas()
              << comoTexto({{"no_pessoa", txtNoPessoa},
                            {"natural_pessoa", txtNoCidade},
                            {"est_natural_pessoa", txtNoEstado},
                            {"no_profissao", txtProfissPessoa},
                            {"ender_pessoa", txtEnderPessoa},
                            {"no_cidade_pessoa", txtCidadeResPessoa},
                            {"uf_cidade_pessoa", txtEstadoResPessoa},
                            {"no_conjuge", txtNoConjuge},
                            {"no_resp_declara", txtNoDeclarante},
                            {"no_medico", txtMedico},
                            {"nu_crm_medico", txtCrmMedico},
                            {"CausaMorte1", txtCausaMorte1},
                            {"CausaMorte2", txtCausaMorte2},
                            {"CausaMorte3", txtCausaMorte3},
                            {"CausaMorte4", txtCausaMorte4},
                            {"local_falecimento", txtNoLocalFalecimento},
                            {"hora_falecimento", txtHoraFalecimento},
                            {"no_cidade_fale", txtCidadeFale},
                            {"uf_cidade_fale", txtUfFale},
                            {"no_pais_fale", txtPaisFale},
                            {"local_sepultamento", txtLocalSepultamento},
                            {"Resumo", txtResumo},
                            {"no_medico_cre", txtMedicoCre},
                            {"nu_crm_medico_cre", txtCrmMedicoCre},
                            {"NOM_JUIZ", txtNomeJuiz},
                            {"NUM_ATOS", txtNumeroAutos},
                            {"NOM_PROMOTOR", txtNomePromotor},
                            {"NOM_TRADUTOR", txtTradutor},
                            {"DADO_CONSULADO", txtDadosConsulado},
                            {"OBS", txtObs}})
              << Ligacoes{{"dt_nascimento", txtDtNascimento, Forma::Data},
                          {"idade_pessoa", txtIdadePessoa, Forma::Numero},
                          {"dt_falecimento", txtDtFalecimento, Forma::Data},
                          {"DT_MANDATO", mskDataMandado, Forma::Data}}
              << apresentante.colunas()
              << comunicado.colunas({"nu_reg_na", "nu_livro_na", "nu_pag_na", "dt_reg_na", "cd_cartorio_na", "nom_cartorio_na",
                                     "ender_cartorio_na", "local_reg_na", "uf_reg_na"});
    for (Ligacao &campo : c.colunas)
        if (campo.controle == txtCodCartorioNotas) campo.forma = Forma::Texto;
    c.codigos.append({{"cd_nat_pes", "natural_pessoa", "est_natural_pessoa"},
                      {"cd_mun_pes", "no_cidade_pessoa", "uf_cidade_pessoa"},
                      {"cd_mun_fal", "no_cidade_fale", "uf_cidade_fale"},
                      {"cd_mum_dec", "cidade_apres", "uf_apres"},
                      {"cd_profiss_pes", "no_profissao"}});
    c.propostas.append({{txtNoEstado, Edicao::uf}, {txtUfFale, Edicao::uf}, {txtUFApres, Edicao::uf}, {txtPaisFale, "Brasil"}});
    c.lugares.append(
        {{txtNoCidade, txtNoEstado}, {txtCidadeFale, txtUfFale, txtPaisFale}, {apresentante.cidade, apresentante.uf}});
    c.quadros << SSTab1;
    return c;
}

QVariantMap frmLivroE_TranscricaoObito::linhaDaTela() const
{
    QVariantMap linha = clsJanelaTranscricaoPessoa::linhaDaTela();
    linha["hora_falecimento"] = horaGravada(txtHoraFalecimento);
    for (const char *posicao : {"est_civil_pessoa", "tipo_idade"}) linha[posicao] = linha[posicao].toString();
    for (const char *coluna :
         {"no_cidade_fale", "uf_cidade_fale", "no_pais_fale", "local_sepultamento", "ENDERECO_PAI", "ENDERECO_MAE",
          "nom_cartorio_na", "ender_cartorio_na", "local_reg_na", "rg_apres", "NOM_TRADUTOR", "OBS"})
        linha[coluna] = Functions::LimpaTextoSql(linha[coluna].toString().replace('\n', ' '));
    if (estado() == Estado::Alterando) linha["TELA"] = 0;
    return linha;
}

void frmLivroE_TranscricaoObito::mostraLinha(const QVariantMap &linha)
{
    QVariantMap mostrada = linha;
    for (const Ligacao &lista : listas())
        if (linha[lista.coluna].isNull()) mostrada[lista.coluna] = int(EmBranco);
    clsJanelaTranscricaoPessoa::mostraLinha(mostrada);
    m_datasDaIdade = datas();
}

void frmLivroE_TranscricaoObito::aoEsvaziar()
{
    for (ctlCombo *lista : {cmbFilhos, cmbTestamento, cmbEleitor, cmbBens, cmbCremado}) lista->setIndice(EmBranco);
    mostraConjuge();
    mostraCremacao(false);
    m_datasDaIdade = {};
}

void frmLivroE_TranscricaoObito::aoMudarEstado()
{
    clsJanelaTranscricaoPessoa::aoMudarEstado();
    if (estado() == Estado::Vazio) txtNumeroMatricula->setText(semMatricula);
}

// Rules

RegrasLivroE frmLivroE_TranscricaoObito::regras()
{
    const auto saiDoNascimento = [this](QDate) {
        if (txtDtNascimento->vazio() && !comoGravado(txtDtNascimento)) esqueceIdade();
        contaIdade();
    };
    return {.conferencias = {emBranco(txtNoPessoa, " O campo Nome do Falecido está em Branco. Favor Informar!"),
                             emBranco(cmbSexo, semSexo),
                             emBranco(cmbCor, " O campo Cor está em branco. Favor informar!"),
                             {cmbEstCivilPessoa, [this] { return cmbEstCivilPessoa->indice() == Nenhuma; },
                              " O campo Estado Civil está em Branco. Favor Informar!"},
                             naoEData(txtDtNascimento),
                             emBranco(txtDtNascimento, " O campo Data de Nascimento está em Branco. Favor Informar!"),
                             dataInvalida(txtDtFalecimento),
                             emBranco(txtDtFalecimento, " O campo Data do Óbito está em Branco. Favor Informar!"),
                             horaInvalida(txtHoraFalecimento, " Hora do Falecimento inválida!"),
                             naoEData(mskDtRegNotas),
                             naoEData(mskDataMandado)},
            .datas = datasComuns() << SaidaDeData{txtDtNascimento, "Data do nascimento inválida!",
                                                  "Data de Nascimento maior que atual!", nullptr, saiDoNascimento}
                                   << SaidaDeData{txtDtFalecimento, "Data do Óbito inválida!", "Data do Óbito maior que atual!",
                                                  nullptr, [this](QDate) { contaIdade(); }},
            .saltos = saltos()};
}

QList<Salto> frmLivroE_TranscricaoObito::saltos() const
{
    return comunicado.saltos(txtNoApres) +
           QList<Salto>{
               {.campo = txtDtNascimento, .conforme = [this] { return anos() > 0 ? cmbTipoIdade : nullptr; }, .soAceito = true},
               {txtEstadoResPessoa, nullptr, [this] { return visivel(txtNoConjuge) ? nullptr : txtPai; }},
               {cmbDeixaViuva, nullptr,
                [this] { return cmbDeixaViuva->indice() == EmBranco || cmbDeixaViuva->indice() == Nao ? txtPai : nullptr; }},
               {txtNoConjuge, txtPai},
               {txtUfCidadeResMae, txtTermoNotas},
               {txtUFApres, txtNomeJuiz},
               {txtDadosConsulado, txtObs},
               {txtObs, txtNoDeclarante},
               {cmbCremado, nullptr, [this] { return cmbCremado->indice() == Sim ? txtMedicoCre : txtNoPessoa; }},
               {txtCrmMedicoCre, txtNoPessoa}};
}
