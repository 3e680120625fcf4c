#include "core/records/mudaImagens.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "platform/clsBaseRc.h"

void mdFuncoes::MudaImagens(const LivroDigitalizado &livro, const LugarDaPagina &antes, const LugarDaPagina &agora)
{
    const qint64 de = ChaveImagem(antes.termo, antes.livro), para = ChaveImagem(agora.termo, agora.livro);
    if (Functions::Valor(antes.termo) <= 0 || Functions::Valor(agora.termo) <= 0 || de == para) return;

    clsBaseRc base(Banco::LivroE);
    const QString noTermo = QString("SELECT %1 AS livro FROM %2 WHERE %3 IN (?, ?)").arg(livro.livro, livro.tabela, livro.termo);
    const auto atosEm = [&](const LugarDaPagina &lugar) {
        const QString numero = QString::number(Functions::Valor(lugar.termo));
        const qint64 chave = ChaveImagem(lugar.termo, lugar.livro);
        const QVariantList escritas{numero, clsRotinas::StrZero(numero, 6)}; // book E spells its terms both ways
        int atos = 0;
        for (const auto &ato : base.Executa(noTermo, escritas))
            if (ChaveImagem(numero, ato["livro"]) == chave) ++atos;
        return atos;
    };
    if (atosEm(antes) > 0 || atosEm(agora) > 1) return;
    for (const char *lado : {"CD_IMA_FRENTE", "CD_IMA_VERSO"})
        base.ExeCommand(QString("UPDATE %1 SET %2 = ?1 WHERE %2 = ?2 AND NOT EXISTS (SELECT 1 FROM %1 WHERE %2 = ?1)")
                            .arg(livro.imagens, lado),
                        {para, de});
}
