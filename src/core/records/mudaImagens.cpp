#include "core/records/mudaImagens.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "platform/clsBaseRc.h"

void mdFuncoes::MudaImagens(const LivroDigitalizado &livro, qint64 id, const LugarDaPagina &antes, const LugarDaPagina &agora)
{
    const qint64 de = ChaveImagem(antes.termo, antes.livro), para = ChaveImagem(agora.termo, agora.livro);
    if (Functions::Valor(antes.termo) <= 0 || Functions::Valor(agora.termo) <= 0 || de == para) return;

    clsBaseRc base(Banco::LivroE);
    const QString noTermo =
        QString("SELECT %1 AS id, %2 AS livro FROM %3 WHERE %4 IN (?, ?)").arg(livro.id, livro.livro, livro.tabela, livro.termo);
    const auto outrosEm = [&](const LugarDaPagina &lugar) {
        const QString numero = QString::number(Functions::Valor(lugar.termo));
        const qint64 chave = ChaveImagem(lugar.termo, lugar.livro);
        const QVariantList escritas{numero, clsRotinas::StrZero(numero, 6)}; // book E spells its terms both ways
        QList<qint64> outros;
        for (const auto &ato : base.Executa(noTermo, escritas))
            if (ato["id"].toLongLong() != id && ChaveImagem(numero, ato["livro"]) == chave) outros << ato["id"].toLongLong();
        return outros;
    };
    const QList<qint64> ficaram = outrosEm(antes), encontrados = outrosEm(agora);
    for (const char *lado : {"CD_IMA_FRENTE", "CD_IMA_VERSO"}) {
        const auto muda = [&](qint64 chave, qint64 nova) {
            base.ExeCommand(QString("UPDATE %1 SET %2 = ?1 WHERE %2 = ?2 AND NOT EXISTS (SELECT 1 FROM %1 WHERE %2 = ?1)")
                                .arg(livro.imagens, lado),
                            {nova, chave});
        };
        if (ficaram.isEmpty()) muda(de, ChavePropria(id));
        if (encontrados.isEmpty()) muda(ChavePropria(id), para);
        if (encontrados.size() == 1) muda(para, ChavePropria(encontrados[0]));
        if (ficaram.size() == 1) muda(ChavePropria(ficaram[0]), de);
    }
}
