#include "birth/frmGeraMatriculaCNJ.h"
#include "core/Seguranca.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "core/windows/efeitos.h"
#include "platform/Ajustes.h"
#include "platform/Estacao.h"
#include "platform/estilo.h"

static const QString registroCivil = "55"; ///< the kind of office in a registration number

frmGeraMatriculaCNJ::frmGeraMatriculaCNJ() : clsJanela("frmGeraMatriculaCNJ", "Gerador  de Matrícula")
{
    cmbTipoLivro->acrescenta({"Escolha o tipo do Livro", "Livro A (Nascimento)", "Livro B (Casamento)",
                              "Livro B Auxiliar (Casamento Religioso com efeito civil)", "Livro C (Óbito)",
                              "Livro C Auxiliar (Natimorto)", "Livro D (Registro de Proclamas)",
                              "Livro E (Registro de Interdição/ Emancipação/ Ausência"});
    const std::pair<ctlTexto *, int> larguras[] = {{txtCodServentia, 6}, {txtacervo, 2},  {txtAno, 4},
                                                   {txtNuLivro, 5},      {txtNuFolha, 3}, {txtCdRegistro, 7}};
    for (const auto &[campo, largura] : larguras) {
        campo->soDigitos();
        campo->largura(10);
        aoSair(campo, [campo = campo, largura = largura] {
            if (!campo->texto().isEmpty()) campo->setText(Seguranca::CompletaEsquerda(campo->texto(), largura, '0'));
        });
    }
    for (ctlTexto *pequeno : {txttipoAtribuicao, txtDigito1, txtDigito2}) pequeno->largura(3);
    txtNumeroMatricula->largura(44);
    for (ctlTexto *campo : {txttipoAtribuicao, txtDigito1, txtDigito2, txtNumeroMatricula}) {
        campo->setReadOnly(true);
        campo->setFocusPolicy(Qt::ClickFocus);
    }
    selecionaAoEntrar(this, txtNumeroMatricula);
    Command1->setText("Gerar número de Matrícula");
    Command2->setText("&Limpar Dados");
    lblServentias->setText("<a href=\"#\">Clique aqui</a>");
    connect(lblServentias, &QLabel::linkActivated, this, [] {
        if (!Estacao::abreEndereco(Ajustes::le("Enderecos/Serventias")))
            mensagem("Não foi possível executar o navegador!", Icone::Aviso);
    });
    ao(Command1, [this] { Gera(); });
    ao(Command2, [this] {
        aoCarregar();
        foca(txtacervo);
    });

    const auto comDica = [](QWidget *campo, const char *dica) {
        auto *texto = new QLabel(dica);
        pinta(texto, Tinta::discreto);
        return linha({campo, texto, mola()});
    };
    monta(
        coluna({"Geração de número de matrícula para novas certidões",
                quadro("Composição da Matrícula",
                       coluna({ficha({{"Código Serventia:", comDica(txtCodServentia, "->Informe  Código já cadastrado no CNJ")},
                                      {"Acervo:", comDica(txtacervo, "-> Informe se é acervo  01- Próprio / 02 - Incorporado")},
                                      {"Atribuição:", comDica(txttipoAtribuicao, "-> 55 - Registro Civil das Pessoas Naturais")},
                                      {"Ano do Registro:", comDica(txtAno, "-> Informe o ano do Registro")},
                                      {"Tipo Livro:", comDica(cmbTipoLivro, "-> Informe o tipo do Livro ")},
                                      {"Número do Livro:", comDica(txtNuLivro, "-> Informe o tipo do Livro ")},
                                      {"Número da Folha:", comDica(txtNuFolha, "-> Informe o  número da folha")},
                                      {"Número do Termo:", comDica(txtCdRegistro, "-> Informe o  número do termo")}}),
                               "Todos os campos são de preenchimento obrigatório"})),
                quadro("Número da Matrícula", linha({estica(txtNumeroMatricula), txtDigito1, txtDigito2})),
                linha({"Não sabe o código da sua Serventia já Cadastrado no CNJ?", lblServentias, mola(), Command1, Command2})}));
}

void frmGeraMatriculaCNJ::aoCarregar()
{
    mdFuncoes::LimpaCampos(this);
    txttipoAtribuicao->setText(registroCivil);
    txtCodServentia->setText(CodigoServentiaCNJ);
    txtNumeroMatricula->setText("Clique em gerar número de matrícula");
    cmbTipoLivro->setIndice(0);
}

void frmGeraMatriculaCNJ::Gera()
{
    const QList<ctlTexto *> campos{txtCodServentia, txtacervo, txtAno, txtNuLivro, txtNuFolha, txtCdRegistro};
    if (cmbTipoLivro->indice() < 1 || std::ranges::any_of(campos, [](const ctlTexto *c) { return c->texto().isEmpty(); }))
        return mensagem("Todos os campos são de preenchimento obrigatório", Icone::Aviso);
    const mdFuncoes::Matricula m{.serventia = txtCodServentia->texto(),
                                 .acervo = txtacervo->texto(),
                                 .atribuicao = registroCivil,
                                 .ano = txtAno->texto(),
                                 .tipo = QString::number(cmbTipoLivro->indice()),
                                 .livro = txtNuLivro->texto(),
                                 .folha = txtNuFolha->texto(),
                                 .termo = txtCdRegistro->texto()};
    txtDigito1->setText(mdFuncoes::CalculaDigito1Matricula(m));
    txtDigito2->setText(mdFuncoes::CalculaDigito2Matricula(m));
    txtNumeroMatricula->setText(m.texto(" "));
}
