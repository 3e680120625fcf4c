#include "marriage/clsComunicacao.h"
#include "core/dados.h"
#include "core/windows/frmStandBy.h"
#include <QApplication>

static const char *const naoEncontrado = "Cartório não encontrado!!";
static constexpr int semNacional = -1;

clsComunicacao::clsComunicacao(const Nomes &nomes) : clsJanelaAnexa(nomes.janela, "Comunicação para Cartórios")
{
    const QString Quem = nomes.quem;
    const Comunicacao::Destino na = nascimentoDe(nomes.pessoa), ca = casamentoDe(nomes.pessoa);
    const auto campo = [&]<class T>(T *&controle, const QString &nome, const QString &coluna, Forma forma = Forma::Branco) {
        controle = novo<T>(nome);
        liga(coluna, controle, forma);
    };
    txtNome = novo<ctlTexto>("txtNo" + Quem);
    campo(nascimento.termo, nomes.termo, na.termo, Forma::Numero);
    campo(nascimento.livro, "LivroNasci" + Quem + "(0)", na.livro);
    campo(nascimento.folha, nomes.folha, na.folha);
    campo(nascimento.data, QString("dtRegNasci(%1)").arg(nomes.primeiroIndice), na.data, Forma::Data);
    campo(nascimento.codigo, "txtCdCart" + Quem + '1', na.cartorio, Forma::Numero);
    campo(casamento.termo, "txtTermo" + Quem + '2', ca.termo);
    campo(casamento.livro, "txtLivro" + Quem + '2', ca.livro);
    campo(casamento.folha, "txtFolha" + Quem + '2', ca.folha);
    campo(casamento.data, "mskDtRegis" + Quem + '2', ca.data, Forma::Data);
    campo(casamento.codigo, "txtCdCart" + Quem + '2', ca.cartorio, Forma::Numero);
    criaCartorio(nascimento, nomes, na);
    criaCartorio(casamento, nomes, ca);

    txtNome->setReadOnly(true);
    txtNome->setFocusPolicy(Qt::NoFocus);
    retornaPor(cmdRetornar);
    monta(coluna({ficha({{Quem, estica(txtNome)}}), dispoe(nascimento, "Comunicação de Nascimento"),
                  dispoe(casamento, "Comunicação de Casamento"), botoes({cmdRetornar})}));
    ligaRegras(nascimento);
    ligaRegras(casamento);
}

void clsComunicacao::criaCartorio(Assento &a, const Nomes &nomes, const Comunicacao::Destino &colunas)
{
    const int parte = colunas.nascimento ? 1 : 2; // in the controls' names
    const QString Quem = nomes.quem, n = QString::number(parte), livro = colunas.nascimento ? "NA" : "CA";
    const QString indice = QString("(%1)").arg(nomes.primeiroIndice + parte - 1);
    a.quadro = novo<QGroupBox>("fraComunic" + livro);
    a.abas = novo<QTabWidget>("ssComunic" + livro);
    a.procura = novo<QPushButton>("cmdPesquisaCart" + Quem + indice);
    a.cartorio = novo<ctlTexto>("txtCart" + Quem + indice);
    a.endereco = novo<ctlTexto>("txtEndCart" + Quem + indice);
    a.cidade = novo<ctlTexto>("txtCidadeCart" + Quem + indice);
    a.uf = novo<ctlTexto>("txtUfCart" + Quem + indice);
    a.caixaPostal = novo<ctlTexto>("txtCaixaPostal" + n);
    a.comunicacao = novo<ctlTexto>("txtComunic" + n);
    a.dataImpressao = novo<ctlData>("mskDtComunic" + n);
    a.ufNacional = novo<ctlCombo>("CmbEF_Cart" + livro + "_CRC");
    a.cartorioNacional = novo<ctlCombo>("cmbCart" + Quem + n + "_Intranet");
    a.atualiza = novo<QPushButton>("cmdAtualizaCRC" + livro);
    a.detalhes = novo<ctlTextoLongo>("TxtDetalhesCart" + Quem + '_' + livro);
    a.colunaComunicacao = colunas.numeroDaCarta;
    a.numeroNacional = novo<ctlTexto>(colunas.nacional);
    a.numeroNacional->setText(QString::number(semNacional));
    liga(colunas.nacional, a.numeroNacional, Forma::Numero);

    a.procura->setText("...");
    a.ufNacional->acrescenta(QStringList("") + siglasDosEstados());
    a.detalhes->linhas(5);
    a.detalhes->setReadOnly(true);
    a.detalhes->setFocusPolicy(Qt::ClickFocus);
    for (ctlTexto *curto : {a.termo, a.livro, a.folha, a.codigo, a.comunicacao, a.caixaPostal}) curto->largura(9);
    a.cartorio->largura(45);
    a.uf->largura(3);
    for (QLineEdit *lido :
         QList<QLineEdit *>{a.cartorio, a.endereco, a.cidade, a.uf, a.caixaPostal, a.comunicacao, a.dataImpressao}) {
        lido->setReadOnly(true);
        lido->setFocusPolicy(Qt::NoFocus);
    }
    capitais({a.livro, a.folha});
}

QWidget *clsComunicacao::dispoe(const Assento &a, const QString &titulo)
{
    a.quadro->setTitle(titulo);
    abas(a.abas,
         {{"Impresso", ficha({{"Cartório", linha({a.codigo, a.procura, estica(a.cartorio)})},
                              {"Endereço", estica(a.endereco)},
                              {"Cidade", linha({estica(a.cidade), "UF", a.uf, "Caixa Postal", a.caixaPostal})},
                              {"Nro. da Comunicação", linha({a.comunicacao, "Data da Impressão", a.dataImpressao, mola()})}})},
          {"CRC-NACIONAL",
           coluna({linha({"UF:", a.ufNacional, "Cartório:", estica(a.cartorioNacional), a.atualiza}), a.detalhes})}});
    return quadro(
        a.quadro,
        coluna({linha({"Termo", a.termo, "Livro", a.livro, "Folha", a.folha, "Data do Registro", a.data, mola()}), a.abas}));
}

void clsComunicacao::ligaRegras(Assento &a)
{
    aoSair(a.termo, [&a] { a.termo->setText(a.termo->texto().remove('.').remove(',')); });
    ao(a.codigo, [&a] {
        if (!a.codigo->hasFocus()) mostraCartorio(a, "Cartório não encontrado"); // loaded or handed over, not typed
    });
    aoSair(a.codigo, [&a] {
        if (a.codigo->texto() != a.procurado && !mostraCartorio(a, naoEncontrado)) QApplication::beep();
    });
    ao(a.procura, [this, &a] { Procura(a); });

    ao(a.numeroNacional, [&a] { mostraNacional(a); });
    const auto guarda = [&a] {
        const QSignalBlocker quieto(a.numeroNacional);
        a.numeroNacional->setText(
            QString::number(a.cartorioNacional->indice() < 0 ? semNacional : a.cartorioNacional->dado().toInt()));
        mostraDetalhes(a);
    };
    ao(a.cartorioNacional, guarda);
    ao(a.ufNacional, [&a, guarda] {
        const QSignalBlocker quieto(a.cartorioNacional);
        Functions::CarregaCombo(a.cartorioNacional, a.ufNacional->texto());
        guarda();
    });
    ligaAtualizacaoNacional(this, a.atualiza, [this] {
        releNacionais(nascimento);
        releNacionais(casamento);
    });
}

CamposAssento clsComunicacao::camposDe(const Assento &a)
{
    return {.termo = a.termo,
            .livro = a.livro,
            .folha = a.folha,
            .data = a.data,
            .cartorio = {FormaCartorio::LivroE, a.codigo, a.cartorio, a.endereco, a.cidade, a.uf, a.caixaPostal},
            .doCartorio = {a.numeroNacional},
            .mostraNacional = [campo = a.numeroNacional](int numero) { campo->setText(QString::number(numero)); }};
}

bool clsComunicacao::mostraCartorio(Assento &a, const char *semCartorio)
{
    CamposCartorio campos = camposDe(a).cartorio;
    campos.codigo = nullptr; // it stays as typed
    for (QWidget *campo : campos.controles()) escreve(campo, "");
    a.procurado = a.codigo->texto();
    const qint64 codigo = Functions::Valor(a.procurado);
    if (codigo <= 0) return true;
    const clsRegistros achado = cartorio(codigo);
    entregaCartorio(campos, achado);
    if (!achado.RecordCount()) a.cartorio->setText(semCartorio);
    return achado.RecordCount();
}

void clsComunicacao::Procura(Assento &a)
{
    const bool digitado = Functions::Valor(a.codigo->texto()) > 0, haOutro = &a == &nascimento && habilitado(casamento.quadro);
    if (!digitado) {
        CamposCartorio campos = camposDe(a).cartorio;
        campos.forma = FormaCartorio::Casamento;
        escolheCartorio(campos, this);
    } else if (!mostraCartorio(a, naoEncontrado)) {
        QApplication::beep();
    }
    if (haOutro) return foca(casamento.termo);
    if (digitado) return esconde();
    foca(cmdRetornar); // the list may have been closed without a choice
}

static clsRegistros cartorioNacional(int numero)
{
    if (numero <= 0) return {};
    return clsBaseRc(Banco::RC).Executa("SELECT * FROM CARTORIOS_CRC_NACIONAL WHERE CAST(numero_cnj AS INTEGER) = ?", {numero});
}

void clsComunicacao::mostraNacional(const Assento &a)
{
    const QSignalBlocker numeroQuieto(a.numeroNacional), ufQuieta(a.ufNacional), listaQuieta(a.cartorioNacional);
    if (a.numeroNacional->texto().isEmpty()) a.numeroNacional->setText(QString::number(semNacional));
    const int numero = a.numeroNacional->texto().toInt();
    const clsRegistros achado = cartorioNacional(numero);
    a.ufNacional->setIndice(-1);
    a.cartorioNacional->limpa();
    if (achado.RecordCount()) {
        a.ufNacional->setTexto(achado["uf"]);
        Functions::CarregaCombo(a.cartorioNacional, achado["uf"], numero);
    }
    mostraDetalhes(a);
}

void clsComunicacao::releNacionais(const Assento &a)
{
    if (a.numeroNacional->texto().toInt() > 0) return mostraNacional(a);
    const QSignalBlocker quieto(a.cartorioNacional);
    Functions::CarregaCombo(a.cartorioNacional, a.ufNacional->texto());
}

void clsComunicacao::mostraDetalhes(const Assento &a)
{
    const int numero = a.numeroNacional->texto().toInt();
    if (numero <= 0) return a.detalhes->clear();
    const clsRegistros c = cartorioNacional(numero);
    if (!c.RecordCount()) return a.detalhes->setText("Não existe este registro no banco de dados !");
    a.detalhes->setText(QString("Cartório: %1\nEndereço: %2\nMunicipio: %3. %4\nTelefone: %5\nOficial: %6\n")
                            .arg(c["nome"], c["endereco"], c["municipio"], c["uf"], c["telefone"], c["oficial"]));
}

bool clsComunicacao::vazio(const Assento &a)
{
    const auto semNada = [](const ctlTexto *campo) { return QStringList{"", "0", "-1"}.contains(campo->texto().trimmed()); };
    return a.data->vazio() && std::ranges::all_of(QList{a.termo, a.livro, a.folha, a.codigo, a.numeroNacional}, semNada);
}

void clsComunicacao::abre(const QString &nome, const QString &estadoCivil, QWidget *dono)
{
    txtNome->setText(nome);
    // What stands there is stored and communicated, so the clerk must be able to remove it.
    casamento.quadro->setEnabled(!estadoCivil.trimmed().startsWith("solteir") || !vazio(casamento));
    foca(nascimento.termo);
    mostraModal(dono);
}

void clsComunicacao::mostraNumeros(const QVariantMap &complemento)
{
    for (const Assento *a : {&nascimento, &casamento}) {
        const QVariant numero = complemento[a->colunaComunicacao];
        a->comunicacao->setText(numero.toString());
        a->dataImpressao->setData(numero.isNull() ? QDate() : complemento["dt_comunic"].toDate());
    }
}

void clsComunicacao::recebe(const Pessoa &pessoa, bool outra)
{
    if (outra) esvazia(campos());
    preenchePessoa({.assentoNascimento = camposDe(nascimento), .assentoCasamento = camposDe(casamento)}, pessoa);
}
