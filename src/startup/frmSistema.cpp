#include "startup/frmSistema.h"
#include "core/Functions.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "core/temDireito.h"
#include "fees_seals/frmConfigSelos.h"
#include "platform/acao.h"
#include <QRegularExpressionValidator>

// clang-format off
frmSistema::Grupo frmSistema::cartorio() const
{
    return {"SISTEMA_CONFIG", {
        {"cd_tipo_cart", cmbTipoCart},
        {"cd_cgc", mskCGC, 20},
        {"nu_codigoServentia_CNJ", txtcodigoServentia, 6, 1},
        {"cd_corregedoria", txtCdCorregedoria, 13},
        {"no_cartorio", txtNoCartorio, 100, 1},
        {"no_distcom", txtComplNome, 100, 1},
        {"no_titular", txtNoTitular, 100, 1},
        {"no_substituto", txtNoSubs, 100, 1},
        {"no_ender", txtEnder, 100, 1},
        {"no_bairro", txtBairro, 50, 1},
        {"no_cep", txtCep, 20, 1},
        {"no_cidade", txtCidade, 50, 1},
        {"no_estado", txtEstado, 2, 1},
        {"no_distrito", txtDistrito, 50},
        {"no_comarca", txtNoComarca, 50, 1},
        {"no_juiz", txtJuiz, 100, 1},
        {"no_juiz_sub", txtJuizSub, 100, 1},
        {"nu_telefone", txtNuTelefone, 20, 2},
        {"nu_fax", txtNuFax, 20, 2},
        {"cod_munip_mg", txtCodMunipMG, 11},
        {"cod_munip_es", txtCodMunipES, 11},
        {"cd_serventia", txtCodServentia},
        {"cd_caixa_postal", txtCaixaPostal},
        {"versao_banco", txtVersaoBanco},

        {"nu_caixa_avb", txtCaixaAvb, 10},
        {"nu_posi_avb", txtPosiCaixaAvb},
        {"limite_caixa_avb", txtLimiteCaixaAvb, 4},
        {"EditorPadrao", cmbEditorPadrao},
        {"CaminhoEXEeditor", txtCaminhoEXEeditor, 200},
        {"NO_CAMINHO_MODELO", txtCaminhoEditor, 200},
        {"obriga_marcar_selo", cmbObriga},
        {"pessoa_autorizada", txtPessoaAutorizada, 200},
        {"cd_forcaletra", chkForcaLetra},
        {"Anexo_Notas", chkNotas},
        {"cd_teladica", chkTelaDicaDoDia},
        {"Bematech", chkBematech},

        {"Nu_FUNEPJ", txtFUNEPJ},
        {"Nu_ISS", txtISS},
        {"nu_CobrancaISS", chkCobrancaISS},
        {"ReterFARPEN", ChkReterFARPEN},
        {"SeloSimNao", cmbSelagemSimNao},

        {"cd_zonaeleitoral", txtCdZonaEleitoral, 4},
        {"no_zonaeleitoral", txtNoZonaEleitoral, 250},
    }};
}
// clang-format on

frmSistema::frmSistema() : clsJanela("frmSistema", "Informações da Serventia")
{
    for (int livro = LivroA; livro <= LivroCAux; ++livro)
        for (int coluna : {Termo, Livro, Folha, Lado, Posicao}) m_grupos[livro].campos[coluna].lugar = true;
    for (const Grupo &g : m_grupos)
        for (const Campo &c : g.campos) {
            if (auto *texto = qobject_cast<ctlTexto *>(c.controle); texto && c.maximo) texto->setMaxLength(c.maximo);
            if (auto *texto = qobject_cast<ctlTextoLongo *>(c.controle)) texto->setMaxLength(c.maximo);
        }
    cmdRetorna->setText("&Retornar");
    cmdAltera->setText("&Alterar");
    cmdConfirma->setText("&Confirmar");
    abas(ssAbas, {{"&1 - Nascimento", montaNascimento()},
                  {"&2 - Casamento", montaCasamento()},
                  {"&3 - Óbito", montaObito()},
                  {"&4 - Livro E", coluna({"Em desenvolvimento..."})},
                  {"&5 - Definições do Sistema", montaDefinicoes()},
                  {"&6 - Selo Digital", montaSelos()}});
    for (ctlTexto *fixo : {txtCodServentia, txtCaixaPostal, txtVersaoBanco}) fixo->largura(8);
    monta(coluna({montaCartorio(), ssAbas,
                  linha({"Cod.Vessora", txtCodServentia, "Caixa  Postal", txtCaixaPostal, "Versão do Banco de Dados",
                         txtVersaoBanco, mola(), cmdAltera, cmdConfirma, cmdRetorna})}));

    ao(ssAbas, [this] {
        const QList<QWidget *> primeiros = {txtNuRegistro, txtNuRegCa, txtNuRegOB, ssAbas, txtCaixaAvb, txtFUNEPJ};
        if (cmdConfirma->isEnabled()) foca(primeiros[ssAbas->currentIndex()]);
    });
    ao(cmdRetorna, [this] { descarrega(); });
    ao(cmdAltera, [this] {
        if (!le()) return;
        edita(true);
        foca(cmbTipoCart);
    });
    ao(cmdConfirma, [this] { confirma(); });
}

QWidget *frmSistema::montaCartorio()
{
    cmbTipoCart->acrescenta({"", "CNPJ", "CEI", "CPF", "Provisório"});
    lblSemPontos->setText("Digite SEM pontos e tracinhos");
    txtcodigoServentia->setToolTip("Informe o Código de sua Serventia, já cadastrado no CNJ.");
    for (ctlTexto *codigo : {txtcodigoServentia, txtCdCorregedoria}) codigo->soDigitos();
    txtCodMunipES->maiusculas();
    aoEntrar(mskCGC, [this] { lblSemPontos->show(); });
    aoSair(mskCGC, [this] {
        lblSemPontos->hide();
        confereDocumento();
    });
    mskCGC->largura(16); // leaves room for the hint
    for (ctlTexto *campo : {txtCidade, txtDistrito}) campo->largura(20);
    return quadro("Serventia", ficha({{"Tipo Cartório", linha({cmbTipoCart, mskCGC, lblSemPontos, mola()})},
                                      {"CNS", linha({txtcodigoServentia, "Cód.Corregedoria", estica(txtCdCorregedoria)})},
                                      {"Cartório", estica(txtNoCartorio)},
                                      {"Titular", estica(txtNoTitular)},
                                      {"Substituto", estica(txtNoSubs)},
                                      {"Juiz(a) de Paz", estica(txtJuiz)},
                                      {"Juiz(a) Subst.", estica(txtJuizSub)},
                                      {"Comarca", estica(txtNoComarca)},
                                      {"Endereço", estica(txtEnder)},
                                      {"Bairro", estica(txtBairro)},
                                      {"Cidade", linha({estica(txtCidade), "Estado", txtEstado})},
                                      {"Cep", linha({txtCep, "Distrito", estica(txtDistrito)})},
                                      {"Telefone", linha({txtNuTelefone, "Fax", txtNuFax})},
                                      {"Chave IBGE*", linha({txtCodMunipES, "Código do Município em MG", txtCodMunipMG})},
                                      {"Complemento", estica(txtComplNome)}},
                                     2));
}

QLayout *frmSistema::montaDefinicoes()
{
    cmbEditorPadrao->acrescenta({"Editor do Vessora", "Microsoft Word"});
    cmbObriga->acrescenta({"Não", "Não só Mensagem de Alerta", "Sim pra todos ", "Sim exceto Admin"});
    chkForcaLetra->setText("&Sempre colocar letra nos livros (A/B/C) ao cadastrar Segunda Via");
    chkNotas->setText("Abrir no Editor do Vessora só o documento, sem o modelo");
    chkTelaDicaDoDia->setText("Mostrar a tela \"Dica do Dia\" sempre que entrar no sistema");
    chkBematech->setText("Impressora Bematech");
    cmdConfigSelo->setText("Configurar Selos");
    ao(cmbEditorPadrao, [this] { procuraEditor(); });
    ao(cmdConfigSelo, [this] { janela<frmConfigSelos>()->mostraModal(this); });
    return coluna({ficha({{"Caixa de Averbações", linha({txtCaixaAvb, "Posição da Caixa", txtPosiCaixaAvb, "Limite da Caixa",
                                                         txtLimiteCaixaAvb, mola()})},
                          {"Editor de Modelos Padrão", cmbEditorPadrao},
                          {"Caminho do Executável do Editor", txtCaminhoEXEeditor},
                          {"Caminho dos  arquivos dos Modelos", txtCaminhoEditor},
                          {"Pessoa Autorizada a imprimir requisição de Selo", txtPessoaAutorizada},
                          {"Obriga marcar selo antes da Impressão da Certidão?", cmbObriga}}),
                   linha({coluna({chkForcaLetra, chkNotas}), coluna({chkTelaDicaDoDia, chkBematech}), mola(), cmdConfigSelo})});
}

QLayout *frmSistema::montaSelos()
{
    for (ctlNumero *taxa : {txtFUNEPJ, txtISS}) // not monetario(): that would round 0,225
        taxa->setValidator(new QRegularExpressionValidator(QRegularExpression("[0-9,]*"), taxa));
    chkCobrancaISS->setText("Cobrança de ISS");
    ChkReterFARPEN->setText("Considerar FARPEN");
    cmbSelagemSimNao->acrescenta({"Não", "Sim"});
    return coluna({ficha({{"FUNEPJ (%)", txtFUNEPJ},
                          {"ISS (%)", linha({txtISS, "Exemplo: 1% = 0,1 /  5% = 0,5"})},
                          {"Selagem com lançamento no caixa?", cmbSelagemSimNao}}),
                   chkCobrancaISS, ChkReterFARPEN});
}

void frmSistema::aoCarregar()
{
    const bool outraEdicao = Serventia::temAjustesDaOutraEdicao(), selagem = Serventia::escolheSelagem();
    ssAbas->setTabVisible(AbaLivroE, outraEdicao);
    for (QWidget *campo : QWidgetList{txtComplNome, cmbObriga, chkTestemunha, fraTestemunha}) mostraCampo(campo, outraEdicao);
    for (QWidget *campo : QWidgetList{cmbSelagemSimNao, chkReservaSelo}) mostraCampo(campo, selagem);
    edita(false);
    le();
}

bool frmSistema::le()
{
    clsBaseRc base(Banco::RC);
    for (Grupo &g : m_grupos) {
        const clsRegistros lida = base.Executa(QString("SELECT * FROM %1 LIMIT 1").arg(g.tabela));
        acao::exige(bool(lida)); // the window stays, with what the clerk has typed
        const clsRegistros antes = std::exchange(g.linha, lida);
        if (!g.linha.RecordCount()) {
            mensagem("Não existe cartório cadastrado");
            descarrega();
            return false;
        }
        const auto outroMudou = [&](const Campo &c) { return antes.valor(c.coluna) != g.linha.valor(c.coluna); };
        const bool outroLugar = std::ranges::any_of(g.campos, [&](const Campo &c) { return c.lugar && outroMudou(c); });
        for (Campo &c : g.campos) {
            // The clerk's change stays while no other workstation has changed that column, or that book's place.
            if (antes && mudou(g, c) && !(c.lugar ? outroLugar : outroMudou(c))) continue;
            const QSignalBlocker calado(c.controle); // showing the stored editor must not start the search for its program
            auto *lista = qobject_cast<ctlCombo *>(c.controle);
            const double taxa = g.linha.valor(c.coluna).toDouble();
            if (lista && g.linha.tipo(c.coluna) != clsRegistros::Texto)
                lista->setIndice(g.linha[c.coluna].toInt());
            else if (g.linha.tipo(c.coluna) == clsRegistros::Real && leNumero(formataNumero(taxa)) == taxa)
                escreve(c.controle, formataNumero(taxa)); // "0,50", but "0,225"
            else
                escreve(c.controle, g.linha[c.coluna]);
            c.lido = valor(g, c);
        }
    }
    return true;
}

void frmSistema::edita(bool sim)
{
    for (const Grupo &g : m_grupos)
        for (const Campo &c : g.campos) c.controle->setEnabled(sim);
    for (ctlTexto *fixo : {txtCodServentia, txtCaixaPostal, txtVersaoBanco}) fixo->setEnabled(false);
    txtObsTestemunha->setEnabled(sim && chkTestemunha->isChecked());
    cmdConfigSelo->setEnabled(sim);
    cmdConfirma->setEnabled(sim);
    cmdAltera->setEnabled(!sim && temDireito(Acesso.SiParamGlobal, "si_paramglobal"));
}

void frmSistema::procuraEditor()
{
    const Ampulheta ampulheta;
    QPalette espera;
    espera.setColor(QPalette::Base, Qt::red);
    txtCaminhoEXEeditor->setPalette(espera);
    txtCaminhoEXEeditor->setText("Aguarde... procurando pasta Office....");
    cedeVez();
    const bool word = cmbEditorPadrao->texto() == "Microsoft Word";
    const QString programa = word ? Functions::ProcuraArquivo("C:\\", "WINWORD.EXE") : "C:\\Vessora\\RegistroCivil\\";
    txtCaminhoEXEeditor->setText(programa.left(programa.lastIndexOf('\\') + 1));
    txtCaminhoEXEeditor->setPalette({});
}

void frmSistema::confereDocumento()
{
    static const QRegularExpression pontuacao("[,./_-]");
    const QString numero = mskCGC->texto().remove(pontuacao);
    mskCGC->setText(numero);
    const QString tipo = cmbTipoCart->texto();
    if (tipo == "CPF" && !Functions::ValidaCPF(numero)) mensagem("Erro no C.P.F. !!", Icone::Informacao, "Erro de digitação ");
    if (tipo == "CNPJ" && numero.size() >= 14 && !Functions::ValidaCNPJ(numero))
        mensagem("Erro no C.G.C. !!", Icone::Informacao, "Erro de digitação ");
}
