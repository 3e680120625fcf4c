#include "core/pastas.h"
#include "platform/Caminhos.h"

static const char *const imagens = "imagens\\NASCIMENTO,CASAMENTO,OBITO,TNASCIMENTO,TCASAMENTO,TOBITO,TESTADOCIVIL,"
                                   "TOPCOESNACIONALIDADE,AUSENCIA,INTERDICAO,EMANCIPACAO";

static bool cria(const QString &raiz, const QStringList &lista) ///< "CRC\ENVIAR,OBITO": two folders in CRC
{
    bool bom = true;
    for (const QString &pasta : lista) {
        const qsizetype corte = pasta.lastIndexOf('\\') + 1;
        for (const QString &nome : pasta.mid(corte).split(',')) bom &= Caminhos::criaPasta(raiz + pasta.left(corte) + nome);
    }
    return bom;
}

bool criaPastasDaEstacao()
{
    return cria("C:\\Vessora\\",
                {"TRE,2VIACRC,LogErros,Log,Tratados,Indice,Detran,Defensoria,IBGE,SISOBI,SELO,BancoDeDados,import",
                 "SIRC\\ENVIAR,RECEBER", "CRC\\ENVIAR,NASCIMENTO,OBITO", "Intranet\\CA,OB", "transmit\\CA,OB", "recebe\\CA,OB",
                 "RegistroCivil\\Notas\\Matriz\\89x36,89x48,107x36,custom", imagens});
}

bool criaPastasDaRede(QChar unidade, const QString &pastaModelos)
{
    const bool vessora =
        cria(unidade + QString(":\\Vessora\\"), {"BancoDeDados\\Imagens", "Selo,Indice,TRE,2VIACRC,CERTUNI,DETRAN,Defensoria",
                                                 "CRC\\Casamento,Obito,NASCIMENTO", imagens});
    const bool modelos =
        cria(pastaModelos, {"Nascimento,Casamento,Óbito,Outros",
                            "LivroE\\Ausência,Interdição,Emancipação,Transcrição Nascimento,Transcrição Casamento,"
                            "Transcrição Óbito,Sentença,Transcrição Estado Civil,Transcrição Opções Nacionalidade"});
    return vessora && modelos;
}
