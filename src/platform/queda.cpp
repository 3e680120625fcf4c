#include "queda.h"
#include "acao.h"
#include "clsLigacao.h"
#include "mensagens.h"

void queda::avisa(const char *texto, const QString &motivo)
{
    const bool parte = acao::gravouAlgo() && qstrcmp(texto, naoSeSabe);
    mensagem(QString(parte ? parteGravada : texto) + '\n' + motivo, Icone::Critico);
    acao::interrompe();
}

void queda::limpaQuandoPuder(const QString &sql, const QVariantList &valores)
{
    const bool ligada = lig.conecta(int(Banco::RC));
    lig.pendentes.append({sql, valores});
    if (ligada) lig.cumprePendentes();
}
