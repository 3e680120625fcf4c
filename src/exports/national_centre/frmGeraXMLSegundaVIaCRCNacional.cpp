#include "exports/national_centre/frmGeraXMLSegundaVIaCRCNacional.h"
#include "core/campos.h"
#include "core/records/RegistroGravado.h"
#include "exports/national_centre/segundaViaCRC.h"
#include "models/mescla.h"

frmGeraXMLSegundaVIaCRCNacional::frmGeraXMLSegundaVIaCRCNacional(Banco livro, qint64 id)
    : clsJanela("frmGeraXMLSegundaVIaCRCNacional", "Gera XML para CRC Nacional"), m_livro(livro), m_id(id)
{
    txtCodPedido->soDigitos();
    txtCodPedido->largura(16);
    cmdConfirmar->setText("&Confirma");
    cmdRetorna->setText("&Retorna");
    monta(coluna({"Esta rotina gera o XML para ser importado dentro do site da CRC - Nacional",
                  ficha({{"Código do Pedido:", txtCodPedido}}),
                  estica(quadro("Averbações pelo Sistema", linha({lstTipoAvb, estica(txtTextoAvb)}))), "Confirma a geração?",
                  lblArquivoGerado, botoes({cmdConfirmar, cmdRetorna})}));
    ao(cmdConfirmar, [this] { confirma(); });
    ao(cmdRetorna, [this] { descarrega(); });
}

void frmGeraXMLSegundaVIaCRCNacional::abre(Banco livro, qint64 id, QWidget *dono)
{
    static const std::map<Banco, QString> assuntos{
        {Banco::NA, " - Nascimento"}, {Banco::CA, " - Casamento"}, {Banco::OB, " - Óbito"}};
    if (!RegistroGravado::certificavel(livro, id)) return;
    const auto j = nova<frmGeraXMLSegundaVIaCRCNacional>(livro, id);
    j->averbacoes.mostra(id);
    j->setWindowTitle(j->windowTitle() + assuntos.at(livro));
    j->mostraModal(dono);
}

bool frmGeraXMLSegundaVIaCRCNacional::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Escape) return false;
    descarrega();
    return true;
}

void frmGeraXMLSegundaVIaCRCNacional::confirma()
{
    const QString pedido = txtCodPedido->texto().trimmed();
    if (pedido.isEmpty()) {
        mensagem("Informe o código do pedido!", Icone::Aviso);
        return foca(txtCodPedido);
    }
    if (!pergunta("Confirma geração do arquivo?")) return;
    lblArquivoGerado->clear();
    std::optional<RespostaSegundaVia> resposta;
    try {
        resposta = respostaSegundaVia(m_livro, m_id, pedido, averbacoes.marcadas());
    } catch (const ErroModelo &erro) {
        static const QRegularExpression coluna(R"((\w+\.)?\w+)"); // without the marks of the model's field
        return mensagem("O registro tem um valor inválido no campo " + coluna.match(erro.campo).captured() +
                            ". O arquivo não foi gerado.",
                        Icone::Critico);
    }
    if (!resposta) return;
    const QString caminho = clsBaseRc::DriveRede().toUpper() + ":\\Vessora\\2VIACRC\\" + resposta->arquivo;
    if (!resposta->xml.grava(caminho)) return avisaArquivoNaoGravado(caminho);
    mensagem("Arquivo gerado no Caminho " + caminho);
    lblArquivoGerado->setText(caminho);
}
