#include "search/clsPesquisa.h"
#include "birth/inclusao.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/records/camposRegistro.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/records/registro.h"
#include "core/windows/frmCalendario.h"
#include "core/windows/painel.h"
#include "exports/national_centre/frmGeraXMLSegundaVIaCRCNacional.h"
#include "platform/estilo.h"
#include "search/frmMostraAvb.h"
#include <QApplication>

static constexpr const char *qualquerParte = " LIKE ";
static constexpr struct {
    const char *texto, *operador;
} condicoes[] = {{"= (igual a)", "="},
                 {"> (maior que)", ">"},
                 {"< (menor que)", "<"},
                 {"<>(diferente de)", "<>"},
                 {"Qualquer parte", qualquerParte}};

static QString semPontuacao(QString texto) { return texto.remove(',').remove('.').trimmed(); }

clsPesquisa::clsPesquisa(const char *nome, const QString &legenda, const Livro &livro)
    : clsFontePessoas(nome, legenda), livro(livro)
{
    chkDetalhe->setText("Qualquer posição");
    chkDetalhe->setToolTip("Pesquisa a palavra em qualquer posição no nome");
    txtValorData->semRegraDeSaida();
    ligaCalendario(this, cmdDtInicial, txtDtInicial);
    ligaCalendario(this, cmdDtfinal, txtDtFinal);
    cmdDtInicial->setToolTip("Data inicial");
    cmdDtfinal->setToolTip("Data Final");
    fraDetalhes->setTitle("Detalhes");
    cmdAdicionar->setText("Adicionar");
    cmdLimpar->setText("Limpar");
    cmdLocalizar->setText("&Localizar");
    cmdRetorna->setText("&Retorna");
    cmdGeraXML->setText("Gerar XML - CRC Nacional");
    cmdGeraXML->setEnabled(false);
    ao(cmdGeraXML, [this] { frmGeraXMLSegundaVIaCRCNacional::abre(this->livro.banco, chave(), this); });
    for (const auto &c : condicoes) cmbCondicao->acrescenta(c.texto);
    cmbCondicao->setFixedWidth(150);
    for (ctlLista *lista : {cmbCondicao, listCondicoes}) lista->linhas(std::size(condicoes));
    for (ctlTexto *mostrado : {txtEncontrado, txtNuLivro, txtNuFolha}) {
        mostrado->setReadOnly(true);
        mostrado->setFocusPolicy(Qt::NoFocus);
    }
    for (ctlTexto *largo : {txtEncontrado, txtValor}) largo->largura(28);
    for (ctlTexto *lugar : {txtNuLivro, txtNuFolha}) lugar->largura(6);
    lstAverbacoes->setToolTip("Clique duas vezes sobre a averbação para ler o texto na íntegra");

    ligaEventos();
}

void clsPesquisa::ligaEventos()
{
    aoSair(txtPesquisa, [this] { limpaTexto(); });
    ao(cmbCampo, [this] { ajustaCampo(); });
    aoEntrar(cmbCondicao, [this] { // by key: Qt would take the first one without showing it as chosen
        if (cmbCondicao->indice() < 0) cmbCondicao->setIndice(0);
    });
    ao(cmdAdicionar, [this] { adiciona(); });
    aoDuplo(listCondicoes, [this] { listCondicoes->remove(listCondicoes->indice()); });
    ao(cmdLimpar, [this] {
        if (!pergunta("Limpa condições?", Padrao::Nao)) return;
        listCondicoes->limpa();
        esvaziaCampo();
    });
    ao(cmdLocalizar, [this] { localiza(); });
    ao(Browse, [this] { mudaLinha(); });
    tmrDetalhes->setSingleShot(true);
    tmrDetalhes->setInterval(150); // longer than a held key takes to repeat
    ao(tmrDetalhes, [this] { Exibe(); });
    aoEnter(Browse, [this] {
        if (!Tag.isEmpty()) return mensagem(this->livro.naoAbre, Icone::Critico);
        if (Browse->linha() >= 0) abre(chave());
    });
    aoDuplo(Browse, [this] { entregaEscolhida(); });
    aoEntrar(Browse, [this] { painel(Painel::F2)->setVisible(!Tag.isEmpty()); });
    aoSair(Browse, [] { painel(Painel::F2)->hide(); });
    aoEscolher(lstAverbacoes, [this] {
        if (lstAverbacoes->indice() < 0) return;
        frmMostraAvb::mostra(lstAverbacoes->texto(), lstAverbacoes->dado().toString(), this);
        foca(Browse);
    });
    ao(cmdRetorna, [this] {
        if (Tag == "Pedido" && pergunta("Deseja Abrir Tela Super Reduzida ?", "Inclusão de Registro"))
            abreSuperReduzida(this->livro.banco, this);
        descarrega();
    });
    for (QRadioButton *tela : {optCompleta, optSimplificada}) // also when Alt and its number choose it again
        connect(tela, &QRadioButton::clicked, this, [this] { foca(Browse); });
}

QLayout *clsPesquisa::montaRapida(const QList<Opcao> &todas)
{
    opcoes = todas;
    QList<Rotulado> porTexto;
    QList<Item> porDatas;
    for (const Opcao &o : opcoes) {
        o.botao->setText(o.legenda);
        grupo.addButton(o.botao);
        if (o.coluna.forma < Data)
            porTexto << Rotulado("", o.botao);
        else
            porDatas << o.botao;
        ao(o.botao, [this] { ajustaOpcao(); });
    }
    fraDatas->setTitle("Pesquisa por Datas");
    quadro(fraDatas, linha(porDatas + QList<Item>{"de", txtDtInicial, cmdDtInicial, "até", txtDtFinal, cmdDtfinal, mola()}));
    const int porLinha = porTexto.size() <= 6 ? 6 : 5; // no option stands alone in a second row
    quadro(Frame1, coluna({ficha(porTexto, porLinha), fraDatas}));
    opcoes.first().botao->setChecked(true);
    return coluna({Frame1});
}

QLayout *clsPesquisa::montaAvancada(const QList<Campo> &todos)
{
    campos = todos;
    QList<Item> valor{estica(txtValor), txtValorData};
    for (const Campo &c : campos) {
        cmbCampo->acrescenta(c.legenda);
        if (c.lista) valor << c.lista;
    }
    ajustaCampo();
    quadro(Frame3, linha({coluna({acima("Campo", cmbCampo), mola()}), ficha({{"Condição", cmbCondicao}}),
                          estica(coluna({acima("Valor", linha(valor)), linha({mola(), cmdAdicionar, cmdLimpar}), mola()}))}));
    return linha({Frame3, estica(listCondicoes)});
}

QLayout *clsPesquisa::montaLugar() { return coluna({ficha({{"Livro", txtNuLivro}, {"Folha", txtNuFolha}}), mola()}); }

QWidget *clsPesquisa::montaTelas(QGroupBox *moldura, const QList<Item> &outras)
{
    optCompleta->setText("&1 - Completa");
    optSimplificada->setText("&2 - Simplificada");
    moldura->setTitle("Tela de Registro");
    return quadro(moldura, coluna(QList<Item>{optCompleta, optSimplificada} + outras + QList<Item>{mola()}));
}

void clsPesquisa::montaPesquisa(const QString &titulo, QLayout *detalhes, QLabel *dica)
{
    dica->setText("Para abrir o registro: Marque e dê ENTER\nPara usar em outros módulos: Marque e dê dois cliques");
    dica->setToolTip("F2 faz o mesmo que os dois cliques");
    pinta(dica, Tinta::discreto);
    ProgressBar1->setTextVisible(false);
    auto *assunto = new QLabel(titulo);
    pinta(destaca(assunto), Tinta::destaque);
    auto *procura = new QWidget; // it serves the quick search alone
    procura->setLayout(linha({"Procurar:", txtPesquisa, chkDetalhe}));
    procura->layout()->setContentsMargins({});
    QLayout *topo = linha({procura, destaca(cmdLocalizar), mola(), assunto});
    auto *tudo =
        static_cast<QBoxLayout *>(coluna({SSTab1, topo, estica(Browse), detalhes,
                                          linha({txtEncontrado, dica, ProgressBar1, estica(botoes({cmdGeraXML, cmdRetorna}))})}));
    monta(tudo);
    tudo->removeItem(topo); // it is moved to the top only now, so that Enter reaches it after the options
    tudo->insertLayout(0, topo);
    SSTab1->setSizePolicy(QSizePolicy::Preferred, QSizePolicy::Maximum); // the grid gets the room
    ao(SSTab1, [this, procura] {
        procura->setEnabled(naRapida());
        if (isVisible()) foca(procurado());
    });
    Browse->riscaSe(
        [this](const clsRegistros::Linha &registro) { return registro.valor(livro.situacao).toInt() != registroEmVigor; });
    resize(1120, 690); // all columns of a search by name, on the offices' smallest screen
    foca(txtPesquisa);
}

const clsPesquisa::Opcao &clsPesquisa::escolhida() const
{
    return *std::ranges::find_if(opcoes, [](const Opcao &o) { return o.botao->isChecked(); });
}

bool clsPesquisa::porData() const { return escolhida().coluna.forma >= Data; }

QWidget *clsPesquisa::procurado() const
{
    if (!naRapida()) return cmbCampo;
    return porData() ? static_cast<QWidget *>(txtDtInicial) : txtPesquisa;
}

qint64 clsPesquisa::chave() const { return Browse->registros().valor(livro.chave).toLongLong(); }

std::optional<Pessoa> clsPesquisa::escolhe(const QString &codigo, QWidget *dono)
{
    Tag = entregaDe(livro.banco, codigo).codigo; // a wrong code is reported before the clerk has searched
    mostraModal(dono);
    painel(Painel::F2)->hide(); // the grid closed without being left
    return entregue;
}

void clsPesquisa::entregaEscolhida()
{
    if (Tag.isEmpty() || Browse->linha() < 0) return;
    const Entrega &entrega = entregaDe(livro.banco, Tag);
    if (!entrega.confirmada()) {
        if (entrega.aposNao == Entrega::AposNao::Fecha) descarrega();
        return;
    }
    entregue = pessoa(chave(), entrega);
    if (!entregue) return mensagem("Registro não encontrado!!", Icone::Critico);
    descarrega();
}

bool clsPesquisa::aoTeclar(QKeyEvent *tecla)
{
    if (listCondicoes->hasFocus() && tecla->key() == Qt::Key_Delete) {
        listCondicoes->remove(listCondicoes->indice());
        return true;
    }
    if (!Browse->hasFocus()) return false;
    if (tecla->key() == Qt::Key_F2) { // the key of all pickers
        entregaEscolhida();
        return true;
    }
    const QString letra = tecla->text();
    if (letra.isEmpty() || !letra[0].isLetterOrNumber() || tecla->modifiers() & (Qt::ControlModifier | Qt::AltModifier))
        return false;
    foca(procurado()); // back from a record, she types the next name at once
    QApplication::sendEvent(procurado(), tecla);
    return true;
}

void clsPesquisa::RefreshBrowse()
{
    QList<ctlGrade::Coluna> mostradas;
    for (const auto &[nome, coluna] : colunas()) mostradas << coluna;
    Browse->colunas(mostradas);
}

void clsPesquisa::ajustaOpcao()
{
    const Forma forma = escolhida().coluna.forma;
    const bool nome = forma == Nome, numero = forma == Numero;
    // Tab stops at the chosen option, from which the arrows choose; Qt does so only after a first visit.
    for (const Opcao &o : opcoes) o.botao->setFocusPolicy(o.botao->isChecked() ? Qt::StrongFocus : Qt::ClickFocus);
    chkDetalhe->setEnabled(nome);
    if (!nome) chkDetalhe->setChecked(false);
    txtPesquisa->setEnabled(!porData());
    if (numero && !Functions::Valor(txtPesquisa->texto())) txtPesquisa->clear(); // a name left from the last search is no number
    txtPesquisa->setMaxLength(numero ? livro.digitos : 50);
    txtPesquisa->largura(numero ? livro.digitos : 40);
    txtDtInicial->setEnabled(porData());
    cmdDtInicial->setEnabled(porData());
    txtDtFinal->setEnabled(forma == Data);
    cmdDtfinal->setEnabled(forma == Data);
    if (isVisible()) foca(procurado());
}

void clsPesquisa::ajustaCampo()
{
    const int i = cmbCampo->indice();
    const Campo campo = i < 0 ? Campo{"", {"", Texto}} : campos[i];
    const bool data = campo.coluna.forma >= Data;
    txtValorData->aceitaIgnorada(campo.coluna.forma == DataEscrita);
    txtValorData->setVisible(data);
    txtValor->setVisible(!data && !campo.lista);
    for (const Campo &c : campos)
        if (c.lista) c.lista->setVisible(c.lista == campo.lista);
}

void clsPesquisa::esvaziaCampo()
{
    cmbCampo->setIndice(-1);
    txtValor->clear();
    txtValorData->clear();
}

/// The records whose column meets the condition. It is tested in the column's own table, whose index is small beside the table:
/// the database is read over the network.
QString clsPesquisa::em(const char *coluna, const QString &condicao) const
{
    return QString("a.%1 IN (SELECT %1 FROM %2 AS %3 WHERE %4)")
        .arg(livro.chave, livro.tabelas[coluna[0] - 'a'], QChar(coluna[0]), condicao);
}

/// The same for one of the searches of indiceNomes.h, with one value to be bound.
QString clsPesquisa::peloIndice(const char *busca, const char *coluna) const
{
    return QString("a.%1 IN %2('%3', '%4', ?)")
        .arg(livro.chave, busca, livro.tabelas[coluna[0] - 'a'], QString(coluna).section('.', 1));
}

/// Tells the clerk and leads her to the field; always false.
static bool falta(const char *texto, QWidget *campo)
{
    mensagem(texto);
    clsJanela::foca(campo);
    if (auto *lista = qobject_cast<QComboBox *>(campo)) lista->showPopup();
    return false;
}

bool clsPesquisa::dataIgnorada(const Campo &campo) const
{
    const QString data = txtValorData->texto();
    return campo.coluna.forma == DataEscrita && (data.contains("IG") || data.contains("NI"));
}

bool clsPesquisa::condicaoCompleta()
{
    if (cmbCampo->indice() < 0) return falta("Selecione um campo.", cmbCampo);
    if (cmbCondicao->indice() < 0) return falta("Selecione uma condição", cmbCondicao);
    const Campo &campo = campos[cmbCampo->indice()];
    const Forma forma = campo.coluna.forma;
    if (forma >= Data && txtValorData->vazio()) return falta("Digite a tava para a consulta.", txtValorData);
    if (campo.lista && campo.lista->indice() < 0) return falta("Selecione o sexo para a consulta.", campo.lista);
    if (forma < Lista && txtValor->texto().isEmpty()) return falta("Digite o valor para a consulta.", txtValor);
    if (forma >= Data && !leData(txtValorData->texto()).isValid() && !dataIgnorada(campo))
        return falta("Erro nas datas digite novamente!!", txtValorData);
    return true;
}

clsPesquisa::Condicao clsPesquisa::comparacao(const Campo &campo, const QString &operador) const
{
    const auto [coluna, forma] = campo.coluna;
    const QString sql = coluna + operador + '?', texto = txtValor->texto();
    const QDate dia = leData(txtValorData->texto());
    if (forma == Lista) return {sql, {campo.lista->indice()}};
    if (forma == Data) return {QString("date(%1) %2 ?").arg(coluna, operador), {dia}}; // imported records may carry a time
    if (forma == DataEscrita && (operador == ">" || operador == "<")) {
        // A text with an unknown part gives Null here, and so is neither earlier nor later.
        const QString comoData = "date(substr(%1, 7, 4) || '-' || substr(%1, 4, 2) || '-' || substr(%1, 1, 2)) %2 ?";
        return {comoData.arg(coluna, operador), {dia}};
    }
    if (forma == DataEscrita) return {sql, {dataIgnorada(campo) ? txtValorData->texto() : textoData(dia)}};
    if (operador == qualquerParte) return {sql, {QString('%' + texto + '%')}};
    if (forma == Numero) return {sql, {Functions::Valor(texto)}};
    if (forma == NumeroDoLivro && (operador == "=" || operador == "<>")) return {comparaNumero(coluna, "?", operador), {texto}};
    return {sql + " COLLATE PT", {texto}};
}

QString clsPesquisa::valorMostrado(const Campo &campo, const QString &operador) const
{
    if (campo.coluna.forma == Lista) return QString::number(campo.lista->indice());
    if (campo.coluna.forma >= Data) {
        const QDate dia = leData(txtValorData->texto());
        return '#' + (dia.isValid() ? dia.toString("MM/dd/yyyy") : txtValorData->texto()) + '#';
    }
    const QString curinga = operador == qualquerParte ? "%" : "";
    return "'" + curinga + txtValor->texto() + curinga + "'";
}

void clsPesquisa::adiciona()
{
    if (!condicaoCompleta()) return;
    const Campo &campo = campos[cmbCampo->indice()];
    QString operador = condicoes[cmbCondicao->indice()].operador;
    const bool semPartes = campo.coluna.forma >= Lista;
    if (dataIgnorada(campo) || (operador == qualquerParte && semPartes)) operador = "=";
    const Condicao condicao = comparacao(campo, operador);
    listCondicoes->acrescenta(campo.coluna.nome + operador + valorMostrado(campo, operador),
                              QVariantList{em(campo.coluna.nome, condicao.sql), condicao.valores.first()});
    esvaziaCampo();
}

std::optional<clsPesquisa::Condicao> clsPesquisa::avancada() const
{
    if (!listCondicoes->count()) {
        mensagem("Você não adicionou uma condição para a consulta.");
        return std::nullopt;
    }
    QStringList sql;
    QVariantList valores;
    for (int i = 0; i < listCondicoes->count(); ++i) {
        const QVariantList condicao = listCondicoes->dado(i).toList();
        sql << condicao[0].toString();
        valores << condicao[1];
    }
    return Condicao{sql.join(" AND "), valores};
}

std::optional<clsPesquisa::Condicao> clsPesquisa::rapida()
{
    const auto recusa = [](const char *texto, QWidget *campo, Icone icone = Icone::Aviso, const char *titulo = "") {
        mensagem(texto, icone, titulo);
        foca(campo);
        return std::nullopt;
    };
    const auto [coluna, forma] = escolhida().coluna;
    const QString c = coluna;
    if (porData()) {
        const bool periodo = forma == Data;
        if (txtDtInicial->texto().contains('_') || (periodo && txtDtFinal->texto().contains('_')))
            return recusa(livro.dataEmBranco, txtDtInicial);
        const QDate de = txtDtInicial->data(), ate = periodo ? txtDtFinal->data() : de;
        if (!de.isValid() || !ate.isValid())
            return recusa("Erro nas datas digite novamente!!", txtDtInicial, Icone::Critico, "Erro de Digitação");
        if (!periodo) return Condicao{em(coluna, c + " = ?"), {textoData(de)}};
        if (!Functions::ValidaPeriodo(de, ate)) {
            foca(txtDtInicial);
            return std::nullopt;
        }
        return Condicao{em(coluna, QString("%1 >= ? AND %1 < ?").arg(c)), {de, ate.addDays(1)}};
    }
    limpaTexto();
    const QString texto = txtPesquisa->texto();
    if (semPontuacao(texto).isEmpty()) return recusa("Dados em branco para pesquisa", txtPesquisa);
    if (forma == Numero) return Condicao{em(coluna, c + " = ?"), {Functions::Valor(texto)}};
    if (forma == Declaracao) return emQualquerGrafia(peloIndice("nome_igual", coluna), grafiasDaDeclaracao(texto));
    return porNome(coluna, texto);
}

/// Numbers are typed with points that the database does not keep. A name keeps its own: they may be stored with it.
void clsPesquisa::limpaTexto()
{
    const QString texto = txtPesquisa->texto();
    txtPesquisa->setText(escolhida().coluna.forma == Nome ? texto.trimmed() : semPontuacao(texto));
}

clsPesquisa::Condicao clsPesquisa::emQualquerGrafia(const QString &condicao, const QStringList &grafias)
{
    return {'(' + QStringList(grafias.size(), condicao).join(" OR ") + ')', QVariantList(grafias.cbegin(), grafias.cend())};
}

/// "J. SILVA, JR" finds the name as it is written, and "J SILVA JR" too.
clsPesquisa::Condicao clsPesquisa::porNome(const char *coluna, const QString &nome) const
{
    QStringList grafias{nome, semPontuacao(nome)};
    grafias.removeDuplicates();
    const bool qualquerPosicao = chkDetalhe->isChecked();
    if (!qualquerPosicao) return emQualquerGrafia(peloIndice("nome_comeca", coluna), grafias);
    for (QString &grafia : grafias) grafia = '%' + grafia + '%';
    return emQualquerGrafia(em(coluna, QString(coluna) + " LIKE ?"), grafias);
}

static QString encontrados(int quantos)
{
    if (quantos == 0) return "Nenhum registro encontrado!!!";
    return quantos == 1 ? "1 registro encontrado " : QString::number(quantos) + " registros encontrados ";
}

void clsPesquisa::localiza()
{
    const bool rapido = naRapida();
    auto condicao = rapido ? rapida() : avancada();
    if (!condicao) return;
    if (rapido) {
        condicao->ordem = escolhida().ordem;
        refina(*condicao);
    }
    QString lidas, de = QString(livro.tabelas[0]) + " AS a";
    for (const auto &[nome, coluna] : colunas()) lidas += nome + QString(", ");
    for (const QString &nome : livro.detalhes) lidas += nome + ", ";
    for (int i = 1; i < livro.tabelas.size(); ++i)
        de += QString(" LEFT JOIN %1 AS %2 USING (%3)").arg(livro.tabelas[i], QChar('a' + i), livro.chave);
    const char *ordem = condicao->ordem;
    const Ampulheta espera;
    const QString sql =
        QString("SELECT %1a.%2, a.nu_livro, a.nu_folha, a.%3 FROM %4 WHERE ").arg(lidas, livro.chave, livro.situacao, de);
    const clsRegistros achados =
        clsBaseRc(livro.banco).Executa(sql + condicao->sql + (ordem ? QString(" ORDER BY ") + ordem : ""), condicao->valores);
    if (!achados) return; // the clerk has been told, and keeps the former result
    leitura = sql;
    const int n = achados.RecordCount();
    txtEncontrado->setText(encontrados(n));
    QApplication::beep();
    RefreshBrowse();
    Browse->dados(achados);
    foca(n ? Browse : procurado());
}

void clsPesquisa::mudaLinha()
{
    const clsRegistros &registro = Browse->registros();
    const bool tem = registro.RecordCount();
    cmdGeraXML->setEnabled(tem);
    txtNuLivro->setText(registro["nu_livro"]);
    txtNuFolha->setText(registro["nu_folha"]);
    mostraLinha(registro);
    for (ctlLista *lista : fraDetalhes->findChildren<ctlLista *>()) lista->limpa();
    tmrDetalhes->stop();
    if (tem) tmrDetalhes->start();
}

/// The record may have been altered or annotated. Its row stays, also when it no longer fits the search.
void clsPesquisa::releLinha()
{
    clsRegistros achados = Browse->registros();
    achados.renova(clsBaseRc(livro.banco).Executa(leitura + livro.chave + " = ?", {chave()}));
    mudaLinha();
}

void clsPesquisa::Exibe()
{
    clsBaseRc base(Banco::FI);
    for (const auto &a : base.Executa(
             "SELECT DT_AVB, NOME_AVB, TEXTO_AVB FROM AV_CADASTRO WHERE CD_DESTINO = ? AND ID_DESTINO = ? ORDER BY DT_AVB",
             {int(livro.banco), chave()}))
        lstAverbacoes->acrescenta(a["DT_AVB"] + ' ' + a["NOME_AVB"], a["TEXTO_AVB"]);
}

bool clsPesquisa::trabalha(Banco livro, const clsRegistros &numero,
                           const std::function<std::shared_ptr<clsJanelaRegistro>()> &carrega, clsPesquisa *pesquisa,
                           QWidget *dono)
{
    const auto sumiu = [] {
        mensagem("Registro não encontrado!!", Icone::Critico);
        return false;
    };
    if (!numero) return false; // the clerk has been told
    if (!numero.RecordCount()) return sumiu();
    const Functions::MarcaRegistro marca(livro, numero.texto(0, 0));
    if (!marca) {
        mensagem("Registro aberto em outro computador!!", Icone::Critico);
        return false;
    }
    constexpr int comecado = 2, carregado = 80; // of a hundred
    const auto andamento = [pesquisa](int passo) {
        if (pesquisa) pesquisa->ProgressBar1->setValue(passo);
    };
    andamento(comecado);
    const auto registro = carrega();
    andamento(registro ? carregado : 0);
    if (!registro) return sumiu();
    if (pesquisa) pesquisa->esconde();
    registro->mostraModal(dono);
    andamento(0);
    if (!pesquisa) return true;
    if (registro->Acao == AcaoRegistro::Alteracao) {
        pesquisa->releLinha();
        pesquisa->reapresenta();
    } else {
        pesquisa->descarrega();
    }
    return true;
}
