#include "signature_cards/imagemCartao.h"
#include "core/records/ligacao.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlImagem.h"
#include "platform/gravaArquivo.h"
#include "platform/mensagens.h"
#include <QFile>

namespace Firmas {
QString naRede(const QString &caminho)
{
    const QString rede = clsBaseRc::DriveRede();
    const bool comUnidade = caminho.indexOf(':') == 1;
    return (rede.isEmpty() ? "C" : rede) + ':' + (comUnidade ? caminho.mid(2) : caminho);
}

QString caminhoSemUnidade(const Parametros &parametros, qint64 cartao)
{
    const QString &pasta = parametros.DiretorioImagem;
    return pasta + (pasta.endsWith('\\') ? "" : "\\") + "PIC_" + QString::number(cartao);
}

/// In the image folder, or else where the card says: migrated cards name another folder. "": it has none.
static QString arquivoDe(const Parametros &parametros, qint64 cartao)
{
    const QString guardado = leLinha("FIR_CARTAO", cartao, "CAR_NU_CARTAO").value("CAR_CAMINHO_IMAGEM").toString().trimmed();
    if (guardado.isEmpty()) return "";
    for (const QString &caminho : {naRede(caminhoSemUnidade(parametros, cartao)), naRede(guardado)})
        if (Caminhos::existe(caminho)) return caminho;
    return "";
}

void mostraImagem(ctlImagem *visor, qint64 cartao)
{
    visor->setArquivo(""); // first: a read that fails must not leave somebody else's signature
    const Parametros parametros = CarregaParametros();
    QByteArray imagem;
    if (parametros.ImagemNoBanco)
        imagem = leLinha("FIR_IMAGEM_CARTAO", cartao, "IMG_NU_CARTAO").value("IMG_IMAGEM").toByteArray();
    if (!imagem.isEmpty()) {
        visor->setImagem(caminhoSemUnidade(parametros, cartao), imagem);
    } else { // also a migrated card, whose image never came into the database
        const QString arquivo = arquivoDe(parametros, cartao);
        if (arquivo.isEmpty()) return;
        visor->setArquivo(arquivo);
    }
    // A damaged image must not pass for a card that was never scanned.
    if (visor->imagem().isNull()) mensagem("Ocorreu um erro ao ler a imagem: 481 - Imagem inválida", Icone::Nenhum);
}

QString poeImagem(const Parametros &parametros, qint64 cartao, const QByteArray &imagem)
{
    const QString caminho = caminhoSemUnidade(parametros, cartao);
    const bool temCartao = alteraLinha("FIR_CARTAO", {{"CAR_NU_CARTAO", cartao}}, {}, {{"CAR_CAMINHO_IMAGEM", caminho}});
    if (parametros.ImagemNoBanco) {
        const bool gravada = temCartao && gravaLinha("FIR_IMAGEM_CARTAO", cartao, {{"IMG_IMAGEM", imagem}}, "IMG_NU_CARTAO");
        return gravada ? "" : "Não foi possível gravar a imagem no banco de dados.";
    }
    return temCartao && gravaArquivo(lugarExato(naRede(caminho)), imagem) ? "" : "Não foi possível copiar esta imagem.";
}

bool excluiImagem(qint64 cartao)
{
    const QString arquivo = arquivoDe(CarregaParametros(), cartao);
    {
        clsTransacao t({Banco::Notas});
        clsBaseRc base(Banco::Notas);
        base.ExeCommand("DELETE FROM FIR_IMAGEM_CARTAO WHERE IMG_NU_CARTAO = ?", {cartao});
        base.ExeCommand("UPDATE FIR_CARTAO SET CAR_CAMINHO_IMAGEM = NULL WHERE CAR_NU_CARTAO = ?", {cartao});
        if (!t.grava()) return false;
    }
    if (!arquivo.isEmpty()) QFile::remove(Caminhos::nativo(arquivo));
    return true;
}

void afastaArquivo(const Parametros &parametros, qint64 cartao)
{
    const QString arquivo = Caminhos::nativo(naRede(caminhoSemUnidade(parametros, cartao)));
    if (QFile::exists(arquivo)) QFile::rename(arquivo, arquivo + "_excluido_" + Estacao::agora().toString("yyyyMMddHHmmss"));
}
} // namespace Firmas
