#include "communications/clsJanelaConexao.h"
#include "communications/clsIntranet.h"
#include "core/sessao.h"
#include "core/windows/botaoIntranet.h"

clsJanelaConexao::clsJanelaConexao(const Descricao &descricao)
    : clsJanela(descricao.nome, descricao.legenda), m_descricao(descricao)
{
    Text1->setText("vessora");
    Text2->senha('*');
    Text2->setText("*********");
    for (ctlTexto *mostrado : {Text1, Text2}) mostrado->setReadOnly(true);
    Check1->setText("&Salvar este nome de usuário e esta senha para estes usuários:");
    cmdConecta->setText("&Conectar -se");
    cmdDesconecta->setText("Cancelar");
    cmdPropriedades->setText("&Propriedades");
    StatusBar1->setSizeGripEnabled(false);
    monta(coluna({ficha({{"&Nome de Usúario:", Text1}, {"&Senha:", Text2}}), Check1, lblStatusConexao,
                  botoes({cmdConecta, cmdDesconecta, cmdPropriedades}), StatusBar1}));
    foca(cmdConecta);
    ao(cmdConecta, [this] { Conecta(); });
    ao(cmdDesconecta, [this] { Desconecta(); });
}

void clsJanelaConexao::Conecta()
{
    constexpr int paraLer = 3; // seconds
    const Ampulheta ampulheta;
    cmdConecta->setEnabled(false);
    if (m_descricao.ativaIntranet) Config.AtivaIntranet = true;
    bool conectado = false;
    if (Config.AtivaIntranet) {
        lblStatusConexao->setText(m_descricao.tentando);
        cedeVez();
        conectado = clsIntranet().mostraNaBarra(BotaoIntranet::LerObito);
        lblStatusConexao->setText(conectado ? "Conectando ao servidor.Aguarde..." : "Desconectando do servidor...");
        Pausa(paraLer);
        if (!conectado) lblStatusConexao->setText("Desconectado do servidor.");
        cedeVez();
    }
    lblStatusConexao->setText(conectado ? "Conectado ao servidor. Aguarde..." : "Erro ao conectar o servidor Rudavel");
    Pausa(paraLer);
    descarrega();
}

void clsJanelaConexao::Desconecta()
{
    BotaoIntranet::mostraConexao(false);
    lblStatusConexao->setText("Desconectado...");
    descarrega();
}
