#include "models/copiaModelos.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"
#include "platform/gravaArquivo.h"
#include <QFile>

static const struct {
    const char *entregue, *pasta, *nome;
} modelos[] = {
    {"termo_abertura", "Outros\\", "Termo de abertura.rtf"},
    {"termo_encerramento", "Outros\\", "Termo de encerramento.rtf"},
    {"etiqueta_livro", "Outros\\", "Etiqueta de livro.rtf"},
    {"certidao_nascimento", "Nascimento\\", "Certidão de nascimento.rtf"},
    {"registro_nascimento", "Nascimento\\", "Registro de nascimento.rtf"},
    {"certidao_casamento", "Casamento\\", "Certidão de casamento.rtf"},
    {"certidao_habilitacao", "Casamento\\", "Certidão de habilitação.rtf"},
    {"edital_proclamas", "Casamento\\", "Edital de proclamas.rtf"},
    {"registro_casamento_civil", "Casamento\\", "Registro de casamento civil.rtf"},
    {"registro_casamento_religioso", "Casamento\\", "Registro de casamento religioso.rtf"},
    {"registro_conversao", "Casamento\\", "Registro de conversão de união estável.rtf"},
    {"requerimento_habilitacao", "Casamento\\", "Requerimento de habilitação.rtf"},
    {"certidao_obito", "Óbito\\", "Certidão de óbito.rtf"},
    {"certidao_natimorto", "Óbito\\", "Natimorto - Certidão.rtf"}, // so that Enter takes the death's
    {"registro_obito", "Óbito\\", "Registro de óbito.rtf"},
    {"registro_natimorto", "Óbito\\", "Natimorto - Registro.rtf"},
    {"certidao_ausencia", "LivroE\\Ausência\\", "Certidão de ausência.rtf"},
    {"registro_ausencia", "LivroE\\Ausência\\", "Registro de ausência.rtf"},
    {"certidao_emancipacao", "LivroE\\Emancipação\\", "Certidão de emancipação.rtf"},
    {"registro_emancipacao", "LivroE\\Emancipação\\", "Registro de emancipação.rtf"},
    {"certidao_interdicao", "LivroE\\Interdição\\", "Certidão de interdição.rtf"},
    {"registro_interdicao", "LivroE\\Interdição\\", "Registro de interdição.rtf"},
    {"certidao_transcricao_nascimento", "LivroE\\Transcrição Nascimento\\", "Certidão de transcrição de nascimento.rtf"},
    {"registro_transcricao_nascimento", "LivroE\\Transcrição Nascimento\\", "Registro de transcrição de nascimento.rtf"},
    {"certidao_transcricao_casamento", "LivroE\\Transcrição Casamento\\", "Certidão de transcrição de casamento.rtf"},
    {"registro_transcricao_casamento", "LivroE\\Transcrição Casamento\\", "Registro de transcrição de casamento.rtf"},
    {"certidao_transcricao_obito", "LivroE\\Transcrição Óbito\\", "Certidão de transcrição de óbito.rtf"},
    {"registro_transcricao_obito", "LivroE\\Transcrição Óbito\\", "Registro de transcrição de óbito.rtf"},
    {"certidao_transcricao_estado_civil", "LivroE\\Transcrição Estado Civil\\", "Certidão de transcrição de estado civil.rtf"},
    {"registro_transcricao_estado_civil", "LivroE\\Transcrição Estado Civil\\", "Registro de transcrição de estado civil.rtf"},
    {"certidao_transcricao_opcao_nacionalidade", "LivroE\\Transcrição Opções Nacionalidade\\",
     "Certidão de transcrição de opção de nacionalidade.rtf"},
    {"registro_transcricao_opcao_nacionalidade", "LivroE\\Transcrição Opções Nacionalidade\\",
     "Registro de transcrição de opção de nacionalidade.rtf"},
};

QString pastaModelos()
{
    clsBaseRc base(Banco::RC);
    QString caminho = base.Executa("SELECT NO_CAMINHO_MODELO FROM SISTEMA_CONFIG")["NO_CAMINHO_MODELO"].trimmed();
    caminho.replace("\\\\", "\\");
    if (caminho.mid(1, 1) == u":")
        caminho.remove(0, 2); // the office's drive, by the letter of the workstation where it was typed
    const QString rede = clsBaseRc::DriveRede();
    return (rede.isEmpty() ? "C" : rede) + ':' + caminho + (caminho.endsWith('\\') ? "" : "\\");
}

bool copiaModelos(const QString &pasta)
{
    for (const auto &m : modelos) {
        const QString destino = pasta + m.pasta + m.nome;
        if (!faltaArquivo(destino)) continue;
        QFile modelo(QString(":/dados/modelos/%1.rtf").arg(m.entregue));
        if (!modelo.open(QIODevice::ReadOnly) || !Caminhos::criaPasta(pasta + m.pasta)) return false;
        clsArquivoTexto copia(destino, clsArquivoTexto::Cria);
        copia.texto(de1252(modelo.readAll()));
        if (!copia.fecha()) return false;
    }
    return true;
}
