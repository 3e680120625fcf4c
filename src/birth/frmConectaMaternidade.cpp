#include "birth/frmConectaMaternidade.h"
#include "core/botaoIntranet.h"
#include "core/sessao.h"
#include "platform/Caminhos.h"
#include "platform/clsFtp.h"

frmConectaMaternidade::frmConectaMaternidade() : clsJanela("frmConectaMaternidade", "Vessora - Maternidade")
{
    Text1->setText("vessora");
    Text2->senha('*');
    Text2->setText("*********");
    Check1->setText("&Salvar este nome de usuário e esta senha para estes usuários:");
    cmdConecta->setText("&Conectar -se");
    cmdDesconecta->setText("Cancelar");
    cmdPropriedades->setText("&Propriedades");
    StatusBar1->setSizeGripEnabled(false);
    monta(coluna({ficha({{"&Nome de Usúario:", Text1}, {"&Senha:", Text2}}), Check1, lblStatusConexao,
                  botoes({cmdConecta, cmdDesconecta, cmdPropriedades}), StatusBar1}));
    ao(cmdConecta, [this] { Conecta(); });
    ao(cmdDesconecta, [this] { Desconecta(); });
}

static void contaAvisos(clsFtp &ftp)
{
    int casamentos = 0, obitos = 0;
    const auto avisos = ftp.lista("/intranet/" + QString::number(Config.CodServentia));
    for (const auto &aviso : avisos.value_or(QList<clsFtp::Item>())) {
        casamentos += aviso.nome.startsWith("CA");
        obitos += aviso.nome.startsWith("OB");
    }
    BotaoIntranet::mostraAvisosNoServidor(casamentos, obitos);
    BotaoIntranet::icoIntranetOnline(int(Caminhos::lista("C:\\Vessora\\recebe\\CA\\*").size()),
                                     int(Caminhos::lista("C:\\Vessora\\recebe\\OB\\*").size()));
}

void frmConectaMaternidade::Conecta()
{
    const Ampulheta ampulheta;
    cmdConecta->setEnabled(false);
    bool conectado = false;
    if (Config.AtivaIntranet) {
        lblStatusConexao->setText("Aguarde... Tentando conexão com o Servidor.");
        cedeVez();
        clsFtp ftp("Intranet");
        conectado = ftp.conecta();
        if (conectado) contaAvisos(ftp);
        BotaoIntranet::mostraConexao(conectado, conectado ? BotaoIntranet::Entradas : BotaoIntranet::LerObito);
        lblStatusConexao->setText(conectado ? "Conectando ao servidor.Aguarde..." : "Desconectando do servidor...");
        Pausa(3);
    }
    lblStatusConexao->setText(conectado ? "Conectado ao servidor. Aguarde..." : "Erro ao conectar o servidor Rudavel");
    Pausa(3);
    descarrega();
}

void frmConectaMaternidade::Desconecta()
{
    BotaoIntranet::mostraConexao(false);
    lblStatusConexao->setText("Desconectado...");
    descarrega();
}
