#include "models/copiaModelos.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"
#include <QFile>

static const struct {
    const char *entregue, *pasta, *nome;
} modelos[] = {
    {"certidao_nascimento", "Nascimento\\", "Certidão de nascimento.rtf"},
    {"registro_nascimento", "Nascimento\\", "Registro de nascimento.rtf"},
};

QString pastaModelos()
{
    clsBaseRc base(Banco::RC);
    QString caminho = base.Executa("SELECT NO_CAMINHO_MODELO FROM SISTEMA_CONFIG")["NO_CAMINHO_MODELO"].trimmed();
    caminho.replace("\\\\", "\\");
    const QString rede = clsBaseRc::DriveRede();
    return (rede.isEmpty() ? "C" : rede) + ':' + caminho + (caminho.endsWith('\\') ? "" : "\\");
}

bool copiaModelos(const QString &pasta)
{
    for (const auto &m : modelos) {
        const QString destino = pasta + m.pasta + m.nome;
        if (Caminhos::existe(destino)) continue;
        QFile modelo(QString(":/dados/modelos/%1.rtf").arg(m.entregue));
        if (!modelo.open(QIODevice::ReadOnly) || !Caminhos::criaPasta(pasta + m.pasta)) return false;
        clsArquivoTexto copia(destino, clsArquivoTexto::Cria);
        copia.texto(de1252(modelo.readAll()));
        if (!copia.fecha()) return false;
    }
    return true;
}
