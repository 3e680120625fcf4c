#include "communications/rptComunicCAOutrosCartorios.h"
#include "communications/cartas.h"
#include "core/edicao.h"
#include "platform/Caminhos.h"

/// The office supplies the picture, on the network drive for all its workstations. Without it the place stays empty.
static QString brasao() { return Caminhos::nativo(clsBaseRc::DriveRede() + ":\\Vessora\\RegistroCivil\\Brasao.png"); }

rptComunicCAOutrosCartorios::rptComunicCAOutrosCartorios() : clsRelatorio("Comunicação de Casamento")
{
    cabecalho.rotulo("", "%p /", 10335, 0).rotulo("", "%P", 10680, 0);
    detalhe.altura = 17475; // more than a sheet: each letter is drawn to fit its own
    detalhe.letra("Courier New", 12)
        .rotulo("", "DESTINATÁRIO:", 225, 15, 11115, 255, Negrito)
        .campo("endDestinatario", 225, 330, 11145, 1155)
        .rotulo("", "REMETENTE:", 180, 1530, 11220, 255, Negrito)
        .campo("endRemetente", 180, 1830, 11220, 1155)
        .regua(0, 3030, 11880)
        .imagem(brasao(), 4440, 3240, 2295, 1170)
        .rotulo("", "REPÚBLICA FEDERATIVA DO BRASIL", 225, 4530, 10920, 255, Negrito | Centro)
        .rotulo("", "ESTADO DO " + Edicao::estado.toUpper(), 240, 4815, 10905, 255, Negrito | Centro);
    detalhe.letra("Courier New", 11.25)
        .campo("noCartorio", 240, 5130, 11370, 300)
        .campo("nuComunic", 2190, 5550, 7680, 300)
        .rotulo("", "Referências neste Cartório", 285, 5985, 4110, 315)
        .campo("tlfOrigem", 270, 6360, 11280, 330)
        .campo("noPessoa", 255, 6765, 11295, 675)
        .campo("tlfDestino", 255, 7500, 11280, 750)
        .campo("noCidadeData", 2355, 8295, 7635, 300)
        .campo("mensagem", 285, 8625, 11250, 8580);
    rodape.letra("Courier New", 8.25).rotulo("", Comunicacao::marcaDoSistema).regua();
}

clsRegistros rptComunicCAOutrosCartorios::MontaRecordsetComunicacao()
{
    return clsRegistros::novo({"endDestinatario", "endRemetente", "noCartorio", "nuComunic", "tlfOrigem", "noPessoa",
                               "tlfDestino", "noCidadeData", "mensagem"});
}
