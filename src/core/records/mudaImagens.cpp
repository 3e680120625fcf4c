#include "core/records/mudaImagens.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "platform/clsBaseRc.h"

void mdFuncoes::MudaImagens(const LivroDigitalizado &livro, const LugarDaPagina &antes, const LugarDaPagina &agora)
{
    const qint64 termo = Functions::Valor(antes.termo);
    const qint64 de = ChaveImagem(antes.termo, antes.livro), para = ChaveImagem(agora.termo, agora.livro);
    if (termo <= 0 || Functions::Valor(agora.termo) <= 0 || de == para) return;

    clsBaseRc base(Banco::LivroE);
    const QString numero = QString::number(termo);
    const QString noTermo = QString("SELECT %1 AS livro FROM %2 WHERE %3 IN (?, ?)").arg(livro.livro, livro.tabela, livro.termo);
    for (const auto &outro : base.Executa(noTermo, {numero, clsRotinas::StrZero(numero, 6)})) // book E spells its terms both ways
        if (ChaveImagem(numero, outro["livro"]) == de) return;
    for (const char *lado : {"CD_IMA_FRENTE", "CD_IMA_VERSO"})
        base.ExeCommand(QString("UPDATE %1 SET %2 = ?1 WHERE %2 = ?2 AND NOT EXISTS (SELECT 1 FROM %1 WHERE %2 = ?1)")
                            .arg(livro.imagens, lado),
                        {para, de});
}
