// The states of a book E window, and the roads of its toolbar.
#include "book_e/clsJanelaLivroE.h"
#include "book_e/frmPesquisaAusencia.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/windows/efeitos.h"
#include "images/frmLivroE_Digitalizar.h"
#include "images/frmTipoDigitalizacao.h"
#include "models/frmIndicaTermos.h"
#include "platform/Estacao.h"
#include <QAction>
#include <QCloseEvent>
#include <QScopedValueRollback>

using Functions::Valor;

clsJanelaLivroE::clsJanelaLivroE(TipoLivroE tipo) : clsJanela(dadosLivroE(tipo).janela, dadosLivroE(tipo).titulo), m_tipo(tipo)
{
    ligaBarra();
    ligaLugar();
    ao(cmdRegistraAto, [this] { sbRegistraAtos(); });
}

void clsJanelaLivroE::ligaBarra()
{
    tlbMenu->completa();
    const struct {
        const char *chave, *dica;
        Faz faz;
    } botoes[] = {{"inserir", "Inserir Registro", [this] { IncluirRegistro(); }},
                  {"alterar", "Alterar Registro", [this] { alteraRegistro(); }},
                  {"excluir", "Excluir Registro", [this] { exclui(); }},
                  {"confirmar", "Gravar Registro", [this] { confirma(); }},
                  {"cancelar", "Cancelar Registro", [this] { cancela(); }},
                  {"pesquisar", "Pesquisar Registro", [this] { pesquisa(); }},
                  {"imprimir", "Imprimir Registro", [this] { imprime(); }},
                  {"fechar", "", [this] { sai(); }}};
    for (const auto &botao : botoes) {
        tlbMenu->botao(botao.chave)->setToolTip(botao.dica);
        tlbMenu->ao(botao.chave, botao.faz);
    }
    tlbMenu->botao("imagens")->setText("Imagens(F10)");
    tlbMenu->ao("imagens", [this] { mostraContagem(frmTipoDigitalizacao::abre(digitalizado(), this)); });
}

void clsJanelaLivroE::montaAto(const Item &corpo, const QList<Item> &botoesDoLado, const QList<Item> &noCabecalho)
{
    for (const auto &[caixa, letras] : {std::pair(txtCdRegistro, 8),
                                        {txtNuLivro, 7},
                                        {txtNuFolha, 6},
                                        {txtID, 6},
                                        {txtDigito1, 1},
                                        {txtDigito2, 1},
                                        {txtNumeroMatricula, 40}})
        caixa->largura(letras);
    txtNumeroMatricula->setMinimumWidth(txtNumeroMatricula->sizeHint().width());
    for (ctlTexto *calculado : {txtID, txtNumeroMatricula, txtDigito1, txtDigito2}) {
        calculado->setReadOnly(true);
        calculado->setFocusPolicy(Qt::ClickFocus);
    }
    constexpr int larguraDosSelos = 190;
    lstSelo->setFixedWidth(larguraDosSelos);

    const QString fim = tipo().transcricao() ? ":" : "";
    QList<Item> cabecalho{acima("Termo" + fim, txtCdRegistro), acima("Livro" + fim, txtNuLivro), acima("Folha" + fim, txtNuFolha),
                          acima("Data Registro" + fim, mskDtRegistro)};
    cabecalho << noCabecalho << mola() << acima("Número de Matrícula:", linha({txtNumeroMatricula, txtDigito1, txtDigito2}))
              << acima("ID", txtID);
    lblSelos->setText("Selo(s)");
    QList<Item> lado{acima(lblSelos, lstSelo), cmdRegistraAto};
    lado << botoesDoLado << lblQdtdDigitalizacao << mola();
    monta(coluna(
        {tlbMenu, estica(linha({estica(coluna({quadro(fraDadosRegistro, linha(cabecalho)), estica(corpo)})), coluna(lado)}))}));
}

void clsJanelaLivroE::selosNaPrimeira(QTabWidget *paginas)
{
    for (QWidget *controle : QList<QWidget *>{lblSelos, lstSelo}) guardaLugar(controle);
    ao(paginas, [this, paginas] { mostraCampo(lstSelo, paginas->currentIndex() == 0); });
}

void clsJanelaLivroE::aoCarregar()
{
    esvaziaTela();
    poeEstado(Estado::Vazio);
}

// States

void clsJanelaLivroE::funcDesabHabilButtons(bool sim)
{
    for (const char *chave : {"imprimir", "imagens"}) tlbMenu->botao(chave)->setEnabled(sim || m_descricao.imprimeSempre);
}

void clsJanelaLivroE::poeEstado(Estado estado)
{
    const QScopedValueRollback conduzindo(m_conduzindo, true);
    m_estado = estado;
    const bool mostrado = estado == Estado::Mostrado, alterando = estado == Estado::Alterando;
    tlbMenu->botao("inserir")->setEnabled(!editando());
    tlbMenu->botao("alterar")->setEnabled(mostrado);
    tlbMenu->botao("excluir")->setEnabled(mostrado || (alterando && m_descricao.excluiAlterando));
    tlbMenu->botao("confirmar")->setEnabled(editando());
    tlbMenu->botao("cancelar")->setEnabled(estado != Estado::Vazio);
    if (!editando()) funcDesabHabilButtons(mostrado);
    if (!alterando) cmdRegistraAto->setEnabled(mostrado);

    for (QTabWidget *paginas : findChildren<QTabWidget *>()) paginas->setCurrentIndex(0);
    for (QWidget *quadro : m_campos.quadros) quadro->setEnabled(editando());
    aoMudarEstado();
    if (editando()) foca(txtCdRegistro);
}

void clsJanelaLivroE::esvaziaTela()
{
    const QScopedValueRollback conduzindo(m_conduzindo, true);
    m_id = 0;
    m_antes.clear();
    m_gravados.clear();
    esvazia(m_campos.colunas);
    for (const CamposCartorio &cartorio : m_campos.cartorios)
        for (QWidget *controle : cartorio.controles()) escreve(controle, "");
    for (QWidget *controle : QList<QWidget *>{txtNumeroMatricula, txtDigito1, txtDigito2, lblQdtdDigitalizacao})
        escreve(controle, "");
    txtID->setText("0");
    m_selos.esvazia();
    aoEsvaziar();
}

void clsJanelaLivroE::IncluirRegistro()
{
    const qint64 id = ato().proximaChave();
    if (!id) return;
    esvaziaTela();
    m_id = id;
    txtID->setText(QString::number(id));
    mskDtRegistro->setData(Estacao::hoje());
    for (const auto &[controle, texto] : m_campos.propostas) escreve(controle, texto);
    poeEstado(Estado::Incluindo);
}

void clsJanelaLivroE::alteraRegistro()
{
    const bool comeca = m_estado != Estado::Alterando;
    poeEstado(Estado::Alterando);
    if (comeca) m_aoAlterar = linhaDaTela();
}

void clsJanelaLivroE::cancela()
{
    esvaziaTela();
    poeEstado(Estado::Vazio);
    tlbMenu->botao("cancelar")->setEnabled(m_descricao.cancelaAposCancelar);
}

// Showing a stored act

void clsJanelaLivroE::pesquisa()
{
    if (const auto id = frmPesquisaAusencia::escolhe(m_tipo, this)) AtualizaForm(*id);
}

void clsJanelaLivroE::AtualizaForm(qint64 id)
{
    const QVariantMap linha = ato().le(id);
    if (linha.isEmpty()) { // deleted meanwhile
        cmdRegistraAto->setEnabled(false);
        return funcDesabHabilButtons(false);
    }
    const QScopedValueRollback conduzindo(m_conduzindo, true);
    esvaziaTela();
    m_id = id;
    txtID->setText(QString::number(id));
    txtNumeroMatricula->setText(linha[tipo().matricula].toString().trimmed());
    mostraMatricula();
    mostraLinha(linha);
    poeEstado(Estado::Mostrado);
    m_antes = linhaDaTela();
    for (const Ligacao &campo : m_campos.colunas) m_gravados[campo.controle] = textoDe(campo.controle);

    mostraCartorios();
    m_selos.mostra(txtCdRegistro->texto(), txtNuLivro->texto(), txtNuFolha->texto());
    mostraImagens();
}

void clsJanelaLivroE::mostraLinha(const QVariantMap &linha) { ::carrega(m_campos.colunas, linha); }

void clsJanelaLivroE::mostraMatricula()
{
    const QString digitos = txtNumeroMatricula->texto().right(2);
    txtDigito1->setText(digitos.left(1));
    txtDigito2->setText(digitos.mid(1));
}

void clsJanelaLivroE::mostraCartorios()
{
    for (const CamposCartorio &campos : m_campos.cartorios) {
        const qint64 codigo = Valor(textoDe(campos.codigo));
        if (codigo)
            entregaCartorio(campos, cartorio(codigo)); // over the stored copies, which stay for one that the book lacks
        else
            escreve(campos.codigo, "");
    }
}

void clsJanelaLivroE::mostraImagens()
{
    const int n =
        mdFuncoes::ContaImagens(tipo().imagens, m_id, mdFuncoes::ChaveImagem(txtCdRegistro->texto(), txtNuLivro->texto()));
    if (n) mostraContagem(n);
}

void clsJanelaLivroE::mostraContagem(int imagens)
{
    lblQdtdDigitalizacao->setText(QString::number(imagens) + (imagens < 2 ? " Digitalização" : " Digitalizações"));
}

/// A stored act counts as the database holds it: a place that is being typed may never be stored.
Digitalizado clsJanelaLivroE::digitalizado() const
{
    const bool gravado = m_id && m_estado != Estado::Incluindo;
    const QVariantMap linha = gravado ? ato().le(m_id) : linhaDaTela();
    const auto texto = [&](const char *coluna) { return linha[coluna].toString().trimmed(); };
    QString pessoa = texto(tipo().nome);
    if (*tipo().nome2) pessoa += " / " + texto(tipo().nome2);
    return {tipoImagemDe(tipo().imagens), gravado ? m_id : 0,  texto(tipo().termo),
            texto(tipo().livro),          texto(tipo().folha), pessoa};
}

void clsJanelaLivroE::digitalizaFolha()
{
    const Digitalizado registro = digitalizado();
    frmLivroE_Digitalizar::abre(registro, this);
    mostraContagem(registro.contaImagens());
}

// Storing

QVariantMap clsJanelaLivroE::linhaDaTela() const { return valores(m_campos.colunas); }

QList<Ligacao> clsJanelaLivroE::colunasDe(const CamposCartorio &cartorio) const
{
    const QList<QWidget *> controles = cartorio.controles();
    Ligacoes colunas = m_campos.colunas;
    colunas.removeIf([&](const Ligacao &campo) { return !controles.contains(campo.controle); });
    return colunas;
}

bool clsJanelaLivroE::confirma()
{
    QWidget *emFoco = focusWidget();
    if (!saiDe(emFoco)) {
        conduz(emFoco);
        return false;
    }
    return VerCampoBranco() && GravaDados();
}

bool clsJanelaLivroE::lugarLivre()
{
    const bool fica = m_estado == Estado::Alterando && ato().mesmoLugar(linhaDaTela(), m_antes);
    const Functions::AtoLivroE dono =
        Functions::ExisteTermoLivroE(txtCdRegistro->texto(), txtNuLivro->texto(), txtNuFolha->texto(), fica ? objectName() : "");
    if (!dono) return true;
    conduz(txtCdRegistro);
    if (dono.janela == objectName() && pergunta("Abrir o Registro?", Padrao::Nao)) AtualizaForm(dono.id);
    return false;
}

bool clsJanelaLivroE::VerCampoBranco()
{
    if (!lugarLivre()) return false;
    for (const Conferencia &conferencia : m_conferencias) {
        if (!conferencia.falha()) continue;
        mensagem(conferencia.mensagem, Icone::Critico, "Vessora");
        conduz(conferencia.controle);
        return false;
    }
    return true;
}

bool clsJanelaLivroE::GravaDados()
{
    const bool novo = m_estado == Estado::Incluindo;
    if (!pergunta(novo ? m_descricao.perguntaInclusao : m_descricao.perguntaAlteracao)) return false;
    QVariantMap linha = linhaDaTela();
    if (novo && m_descricao.incluiTermoSemZeros) linha[tipo().termo] = QString::number(Valor(txtCdRegistro->texto()));
    for (const CamposCartorio &cartorio : m_campos.cartorios) {
        if (textoDe(cartorio.nome).trimmed() != QString(cartorioNaoEncontrado)) continue;
        for (const Ligacao &campo : colunasDe(cartorio))
            linha[campo.coluna] = campo.forma == Forma::Numero ? QVariant(0) : QVariant("");
    }
    const auto grava = [&] {
        const Ampulheta espera;
        return novo ? ato().inclui(m_id, linha) : ato().altera(m_id, linha, m_antes);
    };
    const atoLivroE::Gravacao resultado = grava();
    if (resultado == atoLivroE::Gravacao::LugarOcupado) lugarLivre(); // another workstation was faster: she hears of it now
    if (resultado != atoLivroE::Gravacao::Gravado) return false;

    m_antes = linha; // the act is stored, even if it cannot be read again just now
    poeEstado(Estado::Mostrado);
    AtualizaForm(m_id);
    return true;
}

void clsJanelaLivroE::exclui()
{
    if (Valor(txtCdRegistro->texto()) == 0) {
        mensagem("Pesquise um registro antes de tentar excluir.", Icone::Critico);
    } else if (pergunta(m_descricao.perguntaExclusao, Padrao::Nao) && ato().exclui(m_id)) {
        cancela();
        tlbMenu->botao("cancelar")->setEnabled(m_descricao.cancelaAposExcluir);
    }
    cmdRegistraAto->setEnabled(false);
}

// Charging, printing, leaving

/// From the stored row: a place that is being typed may never be stored.
clsSelos::Ato clsJanelaLivroE::atoCobrado() const
{
    const QVariantMap linha = ato().le(m_id);
    const auto texto = [&](const QString &coluna) { return linha[coluna].toString().trimmed(); };
    QStringList nomes;
    for (const QString &coluna : m_descricao.cobrados) nomes << texto(coluna);

    clsSelos::Ato cobrado;
    cobrado.termo = termoDoSelo(texto(tipo().termo));
    cobrado.livro = texto(tipo().livro);
    cobrado.folha = texto(tipo().folha);
    cobrado.data = linha[tipo().data].toDate();
    cobrado.descricao = m_descricao.cobranca + nomes.join(" e ");
    if (!m_descricao.conjugeNoRecibo.isEmpty()) nomes << texto(m_descricao.conjugeNoRecibo);
    if (m_descricao.recibo != TipoRegistro::Outros) cobrado.registrado = {m_descricao.recibo, nomes.value(0), nomes.value(1)};
    if (!texto(tipo().termo).isEmpty() && !cobrado.livro.isEmpty() && !cobrado.folha.isEmpty()) cobrado.id = m_id;
    return cobrado;
}

void clsJanelaLivroE::sbRegistraAtos()
{
    const bool semPergunta = m_descricao.perguntaCobranca.isEmpty() || (m_descricao.confereAntesDePerguntar && !atoCobrado().id);
    if (semPergunta || pergunta(m_descricao.perguntaCobranca)) m_selos.registraAto();
}

/// The models take the stored act.
bool clsJanelaLivroE::imprimeSemODigitado() const
{
    if (m_estado != Estado::Alterando) return true;
    QVariantMap agora = linhaDaTela();
    if (ato().mesmoLugar(agora, m_aoAlterar)) // a box that is only left writes "34" as "000034"
        for (const char *coluna : {tipo().termo, tipo().livro, tipo().folha}) agora[coluna] = m_aoAlterar[coluna];
    return agora == m_aoAlterar || imprimeSoOGravado();
}

void clsJanelaLivroE::imprime()
{
    const qint64 gravado = m_estado == Estado::Incluindo ? 0 : m_id; // without one she gets an empty form, which bears no seal
    if ((gravado && !m_selos.ValidaSelo()) || !imprimeSemODigitado()) return;
    PedidoModelo pedido{m_descricao.modelo, gravado};
    pedido.fontes.selos = m_selos.paraPapel();
    pedido.desistiu = [this] { m_selos.papelNaoSaiu(); };
    imprimeModelos(pedido, this);
}

void clsJanelaLivroE::sai()
{
    const bool pede = editando() || (m_estado == Estado::Mostrado && !m_descricao.saiSemPerguntar);
    if (!pede || pergunta("Deseja sair do módulo\n" + windowTitle() + '?', editando() ? Padrao::Nao : Padrao::Sim)) descarrega();
}

void clsJanelaLivroE::closeEvent(QCloseEvent *evento)
{
    if (!evento->spontaneous()) return clsJanela::closeEvent(evento);
    evento->ignore(); // the frame's button is "Sair"; Qt closes no window from inside its closing
    QTimer::singleShot(0, tlbMenu->botao("fechar"), &QAction::trigger);
}

void clsJanelaLivroE::aoDescarregar(bool &)
{
    m_estado = Estado::Vazio; // the field that loses the focus now is not checked
    Functions::MostraPainelStatus(false);
}
