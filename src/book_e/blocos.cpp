#include "book_e/blocos.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/records/copias.h"
#include "reference/frmCidade.h"
#include "reference/frmProfissao.h"
#include "reference/frmQualPesquisaPais.h"
#include <QApplication>
#include <QValidator>

Ligacoes comoTexto(const QList<std::pair<const char *, QWidget *>> &colunas)
{
    Ligacoes campos;
    for (const auto &[coluna, controle] : colunas) campos << Ligacao{coluna, controle, Forma::Texto};
    return campos;
}

static void ligaUf(ctlTexto *uf)
{
    uf->setMaxLength(2);
    uf->largura(3);
    uf->maiusculas();
}

void ligaCidade(ctlTexto *cidade, ctlTexto *uf)
{
    cidade->largura(24);
    ligaUf(uf);
    listaNoF2<frmCidade>({cidade, uf});
}

void ligaProfissao(ctlTexto *profissao)
{
    profissao->largura(24);
    listaNoF2<frmProfissao>({profissao});
}

void ligaCpf(ctlMascara *cpf) { cpf->setMascara("###.###.###-##"); }
bool cpfIncompleto(const ctlMascara *cpf) { return !cpf->vazio() && cpf->texto().contains('_'); }

/// `sinal` is the pattern of one character.
static void aceitaAte(ctlTexto *caixa, int quantos, const QString &sinal)
{
    constexpr int maiorLargura = 24;
    const QRegularExpression forma(QString("%1{0,%2}").arg(sinal).arg(quantos));
    caixa->setValidator(new QRegularExpressionValidator(forma, caixa));
    caixa->largura(std::min(quantos + 1, maiorLargura));
}

void limita(const QList<ctlTexto *> &caixas, int letras)
{
    for (ctlTexto *caixa : caixas) aceitaAte(caixa, letras, ".");
}

void limitaDigitos(ctlTexto *caixa, int digitos) { aceitaAte(caixa, digitos, "[0-9]"); }

void ligaPesquisa(clsJanela *janela, QPushButton *botao, ctlTexto *nome, const QString &dica, const clsJanela::Faz &pesquisa)
{
    nome->maiusculas();
    botao->setIcon(icone("pesquisar"));
    botao->setToolTip(dica);
    botao->setFocusPolicy(Qt::NoFocus);
    janela->ao(botao, [=] {
        clsJanela::foca(nome); // what the search corrects counts like typed text, and she goes on from there
        pesquisa();
    });
    aoF2(nome, [botao] { botao->click(); });
}

void semSinais(clsJanela *janela, ctlTexto *caixa, const QString &sinais)
{
    janela->ao(caixa, [=] {
        const auto limpo = [&](QString texto) { return texto.removeIf([&](QChar letra) { return sinais.contains(letra); }); };
        const QString texto = caixa->texto();
        if (limpo(texto) == texto) return;
        const qsizetype cursor = limpo(texto.left(caixa->cursorPosition())).size();
        caixa->setText(limpo(texto));
        caixa->setCursorPosition(int(cursor));
    });
}

// A parent

void BlocoGenitor::liga(clsJanela *janela, const QString &codigo, const CamposPessoa &campos) const
{
    ligaProfissao(profissao);
    ligaCidade(cidade, uf);
    if (natural) ligaCidade(natural, ufNatural);
    if (cpf) ligaCpf(cpf);
    nacionalidade->largura(16);
    const QString dica = QString("Pesquisa dados do Casamento ou Nascimento ") + (quem == Pai ? "do Pai" : "da Mãe");
    ligaPesquisa(janela, pesquisa, nome, dica, [=] {
        if (const auto achado = escolhePessoa<frmQualPesquisaPais>(codigo, janela)) preenchePessoa(campos, *achado);
    });
}

QLayout *BlocoGenitor::tela() const
{
    QList<Item> primeira{estica(acima(quem == Pai ? "Nome do Pai" : "Nome da Mãe", linha({estica(nome), pesquisa}))),
                         acima("Profissão(F2)", profissao), acima("Nacionalidade", nacionalidade)};
    if (cpf) primeira << acima("CPF: ", cpf);
    QList<Item> segunda;
    if (natural) segunda << acima("Natural de(F2)", natural) << acima("UF", ufNatural);
    segunda << estica(acima("Endereço", endereco)) << acima("Cidade(F2)", cidade) << acima("UF", uf);
    return coluna({linha(primeira), linha(segunda)});
}

CamposPessoa BlocoGenitor::pessoa() const
{
    return {.nome = nome,
            .natural = natural,
            .ufNatural = ufNatural,
            .nacionalidade = nacionalidade,
            .peloPais = PeloPais::BrasileiroOuVazio,
            .profissao = profissao,
            .enderecoComBairro = endereco,
            .cidade = cidade,
            .uf = uf,
            .outros = {cpf}};
}

Ligacoes BlocoGenitor::colunas() const
{
    const bool pai = quem == Pai;
    Ligacoes campos = comoTexto({{pai ? "NOPAI" : "NOMAE", nome},
                                 {pai ? "PROFISSAO_PAI" : "PROFISSAO_MAE", profissao},
                                 {pai ? "NACIONALIDADE_PAI" : "NACIONALIDADE_MAE", nacionalidade},
                                 {pai ? "ENDERECO_PAI" : "ENDERECO_MAE", endereco},
                                 {pai ? "CIDADE_PAI" : "CIDADE_MAE", cidade},
                                 {pai ? "UF_PAI" : "UF_MAE", uf}});
    if (cpf) campos << Ligacao{pai ? "CPF_PAI" : "CPF_MAE", cpf, Forma::Cpf};
    return campos;
}

QList<CodigoLivroE> BlocoGenitor::codigos() const
{
    if (quem == Pai) return {{"cd_mun_pai", "CIDADE_PAI", "UF_PAI"}, {"cd_profiss_pai", "PROFISSAO_PAI"}};
    return {{"cd_mun_mae", "CIDADE_MAE", "UF_MAE"}, {"cd_profiss_mae", "PROFISSAO_MAE"}};
}

QList<std::pair<QWidget *, QString>> BlocoGenitor::propostas() const
{
    return {{nacionalidade, quem == Pai ? "Brasileiro" : "Brasileira"}, {uf, Edicao::uf}};
}

void perguntaEnderecoDaMae(clsJanelaLivroE *janela, const BlocoGenitor &pai, const BlocoGenitor &mae)
{
    janela->aoEntrar(mae.endereco, [=] {
        if (!janela->digitando() || pai.endereco->texto().trimmed().isEmpty()) return;
        const bool jaTemOutro = !mae.endereco->texto().trimmed().isEmpty(); // Enter must not overwrite it
        if (!pergunta("O endereço da mãe é o mesmo do Pai?", jaTemOutro ? Padrao::Nao : Padrao::Sim)) return;
        const auto mesmoAto = [janela, ato = janela->chave()] { return janela->chave() == ato; };
        copiaEAcompanha({{pai.endereco, mae.endereco, mesmoAto}, {pai.cidade, mae.cidade, mesmoAto}, {pai.uf, mae.uf, mesmoAto}});
        mae.endereco->selectAll();
    });
}

// An office

void BlocoCartorio::liga(clsJanela *janela) const
{
    for (ctlTexto *curta : {termo, livro, folha, codigo}) curta->largura(8);
    termo->soDigitos();
    codigo->soDigitos();
    livro->maiusculas();
    cidade->largura(24);
    uf->largura(3);
    caixaPostal->largura(12);
    caixaPostal->setReadOnly(true);
    caixaPostal->setFocusPolicy(Qt::ClickFocus);
    botao->setText("...");
    janela->ao(botao, [janela, c = campos()] {
        const qint64 digitado = Functions::Valor(textoDe(c.codigo));
        if (digitado <= 0) {
            escolheCartorio(c, janela);
            return clsJanela::foca(c.nome); // also without a choice: else Enter would open the list again
        }
        const clsRegistros achado = cartorio(digitado);
        if (!achado) return;
        if (achado.RecordCount()) {
            entregaCartorio(c, achado);
            return clsJanela::foca(c.nome);
        }
        QApplication::beep();
        escreve(c.nome, cartorioNaoEncontrado);
        for (QWidget *controle : {c.endereco, c.codigo, c.uf}) escreve(controle, "");
    });
}

QLayout *BlocoCartorio::tela() const { return coluna({telaRegistro("Registro em"), telaCartorio()}); }

QLayout *BlocoCartorio::telaRegistro(const QString &rotuloData) const
{
    return linha({acima("Termo", termo), acima("Livro", livro), acima("Folha", folha), acima(rotuloData, data), mola()});
}

QLayout *BlocoCartorio::telaCartorio(const char *sobreONome) const
{
    QLayout *cartorio = sobreONome ? linha({acima("Cartório", linha({codigo, botao})), estica(acima(sobreONome, nome))})
                                   : acima("Cartório", linha({codigo, botao, estica(nome)}));
    return coluna({linha({estica(cartorio), acima("Caixa Postal", caixaPostal)}),
                   linha({estica(acima("Endereço", endereco)), acima("Cidade", cidade), acima("UF", uf)})});
}

QList<Salto> BlocoCartorio::saltos(QWidget *destino) const
{
    return {{botao, nullptr, [nome = nome, destino] { return nome->texto().trimmed().isEmpty() ? nullptr : destino; }},
            {uf, destino}};
}

CamposCartorio BlocoCartorio::campos() const { return {FormaCartorio::LivroE, codigo, nome, endereco, cidade, uf, caixaPostal}; }

Ligacoes BlocoCartorio::colunas(const std::array<const char *, 9> &nomes) const
{
    const auto &[doTermo, doLivro, daFolha, daData, doCodigo, doNome, doEndereco, daCidade, daUf] = nomes;
    return comoTexto({{doTermo, termo},
                      {doLivro, livro},
                      {daFolha, folha},
                      {doNome, nome},
                      {doEndereco, endereco},
                      {daCidade, cidade},
                      {daUf, uf}})
           << Ligacao{daData, data, Forma::Data} << Ligacao{doCodigo, codigo, Forma::Numero};
}

// A presenter

void BlocoApresentante::liga() const
{
    nome->maiusculas();
    rg->largura(18);
    cpf->largura(18);
    ligaCidade(cidade, uf);
}

QLayout *BlocoApresentante::tela() const
{
    return coluna({linha({estica(acima("NOME:", nome)), acima("R.G.", rg), acima("C.P.F.", cpf)}),
                   linha({estica(acima("Endereço", endereco)), acima("Cidade(F2)", cidade), acima("UF", uf)})});
}

Ligacoes BlocoApresentante::colunas() const
{
    return comoTexto({{"no_apres", nome},
                      {"rg_apres", rg},
                      {"cpf_apres", cpf},
                      {"ender_apres", endereco},
                      {"cidade_apres", cidade},
                      {"uf_apres", uf}});
}

// A sex

void BlocoSexo::liga(clsJanela *janela) const
{
    if (!sexo->count()) sexo->acrescenta(QStringList{"", "Masculino", "Feminino"});
    constexpr int larguraDaSeta = 40;
    estadoCivil->setMinimumWidth(estadoCivil->fontMetrics().horizontalAdvance("Separada Judicialmente") + larguraDaSeta);
    janela->ao(sexo, [b = *this] {
        const bool homem = b.sexo->texto() == "Masculino", mulher = b.sexo->texto() == "Feminino";
        b.estadoCivil->limpa();
        if (!homem && !mulher) return b.estadoCivil->acrescenta(b.semSexo);
        b.estadoCivil->acrescenta(homem ? b.masculino : b.feminino);
        if (b.nacionalidade) b.nacionalidade->setText(homem ? "Brasileiro" : "Brasileira");
    });
}

BlocoSexo sexoDosAtos(ctlCombo *sexo, ctlCombo *estadoCivil, const QString &judicialmente)
{
    return {sexo,
            estadoCivil,
            {" ", "Casado", "Desquitado", "Divorciado", "Viúvo", "Solteiro", "Separado " + judicialmente, "Ignorado"},
            {" ", "Casada", "Desquitada", "Divorciada", "Viúva", "Solteira", "Separada " + judicialmente, "Ignorado"}};
}
