#include "fees_seals/frmRequisicaoSelos.h"
#include "core/sessao.h"
#include "platform/clsRelatorio.h"

/// The form as the court knows it; what the clerk typed follows each caption.
struct rptRequisicaoSelos : clsRelatorio {
    rptRequisicaoSelos() : clsRelatorio("Formulário de Requisição de Selos")
    {
        abertura.letra("Arial", 14).rotulo("", "FORMULÁRIO DE REQUISIÇÃO DE SELOS", Negrito | Centro).regua();
        abertura.letra("Arial", 11).rotulo("", " ");
        const auto rotulos = [this](const QList<std::pair<QString, QString>> &quais) {
            for (const auto &[nome, texto] : quais) abertura.rotulo(nome, texto).rotulo("", " ");
        };
        rotulos({{"lblCodServentia", "Código da Serventia:"},
                 {"lblServentia", "Serventia:"},
                 {"lblMunicipio", "Município:"},
                 {"lblDistrito", "Distrito:"},
                 {"lblEndereco", "Endereço:"},
                 {"lblBairro", "Bairro:"},
                 {"lblCep", "CEP:"}});
        abertura.regua().rotulo("", "Quantidade de Selos", Negrito).rotulo("", " ");
        rotulos({{"lblSeloPadrao", "Selo PADRÃO:"},
                 {"lblSeloIsento", "Selo ISENTO:"},
                 {"lblSeloRecFirma", "Selo RECONHECIMENTO DE FIRMA:"},
                 {"lblSeloAut", "Selo AUTENTICAÇÃO:"},
                 {"lblSeloCertidao", "Selo CERTIDÃO:"},
                 {"lblSeloArq", "Selo ARQUIVAMENTO:"}});
        abertura.regua();
        rotulos({{"lblData", "Data:"}, {"", " "}});
        abertura.rotulo("", QString(50, '_'), Centro).rotulo("lblNome", "Nome", Centro);
    }
};

frmRequisicaoSelos::frmRequisicaoSelos() : clsJanela("frmRequisicaoSelos", "Formulário de Requisição de Selos")
{
    optNomeOficial->setText("Nome do Oficial");
    optNomeSubstituto->setText("Nome do Substituto");
    optPessoaAutorizada->setText("Pessoa Autorizada");
    txtNomeOficial->setText(Config.NoTitular.trimmed());
    txtNomeSubstituto->setText(Config.NoSubstituto.trimmed());
    txtNomePessoaAut->setText(Config.PessoaAutorizada.trimmed());
    cmdImprimir->setText("Imprimir");
    cmdRetornar->setText("Retornar");

    auto *nomes = new QGridLayout;
    for (const Assina &a : assinam) {
        const int linha = nomes->rowCount();
        nomes->addWidget(a.opcao, linha, 0);
        nomes->addWidget(a.nome, linha, 1);
        a.nome->largura(50);
        a.nome->setReadOnly(true);
        connect(a.opcao, &QRadioButton::toggled, a.nome, [nome = a.nome](bool sim) { nome->setReadOnly(!sim); });
    }
    optNomeOficial->setChecked(true);
    for (ctlTexto *selo : {txtSeloPadrao, txtSeloIsento, txtRecFirma, txtSeloAut, txtSeloCertidao, txtSeloArq}) selo->largura(10);
    monta(coluna({quadro("Assina", nomes),
                  quadro("Quantidade de Selos", ficha({{"Selo PADRÃO", txtSeloPadrao},
                                                       {"Selo ISENTO", txtSeloIsento},
                                                       {"Selo RECONHECIMENTO DE FIRMA", txtRecFirma},
                                                       {"Selo AUTENTICAÇÃO", txtSeloAut},
                                                       {"Selo CERTIDÃO", txtSeloCertidao},
                                                       {"Selo ARQUIVAMENTO", txtSeloArq}},
                                                      2)),
                  botoes({cmdImprimir, cmdRetornar})}));

    ao(cmdImprimir, [this] { Imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRequisicaoSelos::Imprime()
{
    rptRequisicaoSelos formulario;
    for (const Assina &a : assinam)
        if (a.opcao->isChecked()) formulario["lblNome"].texto = a.nome->texto();
    for (const auto &[rotulo, valor] :
         std::initializer_list<std::pair<const char *, QString>>{{"lblSeloPadrao", txtSeloPadrao->texto()},
                                                                 {"lblSeloIsento", txtSeloIsento->texto()},
                                                                 {"lblSeloRecFirma", txtRecFirma->texto()},
                                                                 {"lblSeloAut", txtSeloAut->texto()},
                                                                 {"lblSeloCertidao", txtSeloCertidao->texto()},
                                                                 {"lblSeloArq", txtSeloArq->texto()},
                                                                 {"lblCodServentia", CdCorregedoria},
                                                                 {"lblServentia", Config.NoCartorio},
                                                                 {"lblMunicipio", Config.NoCidade},
                                                                 {"lblDistrito", Config.noDistrito},
                                                                 {"lblEndereco", Config.NoEnder},
                                                                 {"lblBairro", Config.NoBairro},
                                                                 {"lblCep", Config.NoCep},
                                                                 {"lblData", textoData(Estacao::hoje())}})
        formulario[rotulo].texto += "  " + valor;
    formulario.mostraModal();
}
