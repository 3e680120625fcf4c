#include "core/globais.h"
#include "core/sessao.h"

void reiniciaGlobais()
{
    Config = {};
    Acesso = {};
    for (QString *texto : {&UsuarioLogado, &CodigoServentiaCNJ, &CodEscreventeAtual, &NomeEscreventeAtual, &CargoEscreventeAtual,
                           &SexoEscreventeAtual, &FonteDaImpressora, &Altera2ViaCa, &CAIXAPOSTAL, &CodMunipMG, &CdCorregedoria,
                           &NroIP, &CaminhoEXEeditor})
        texto->clear();
    for (int *numero : {&EditorPadrao, &ForcaLetra, &ReservaSelo, &ObrigaMarcarSelo, &VerBanco}) *numero = 0;
    TipoAberturaSelo = {};
    AddCaixaSimNao = 1;
    AliquotaISS = 0;
}
