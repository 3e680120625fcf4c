#include "core/windows/frmError.h"
#include "core/sessao.h"
#include "platform/Ajustes.h"
#include "platform/clsFtp.h"

static const QString pasta = "C:\\Vessora\\LogErros\\";

frmError::frmError() : clsJanela("frmError", "Erro no Aplicativo")
{
    setWindowFlag(Qt::WindowStaysOnTopHint);
    Image1->setPixmap(icone("critico").pixmap(36));
    const QString telefone = Ajustes::le("Suporte/Telefone");
    Text2->setText("Ocorreu um erro no aplicativo. Clique em detalhes para mais informações.\n"
                   "Caso possua uma conexão ativa com a internet neste computador, clique em\n"
                   "(enviar erro) ou " +
                   (telefone.isEmpty() ? "" : "ligue para " + telefone + " e ") + "fale com o nosso suporte\ntécnico.");
    cmdOK->setText("OK");
    cmdDetail->setText("Detalhes");
    cmdSalvar->setText("Salvar Erro");
    cmdEnviarErro->setText("Enviar erro.");
    txtError->setFont(QFont("Courier New", 9)); // tabs and blanks line up the values
    txtError->setTabStopDistance(8 * QFontMetricsF(txtError->font()).horizontalAdvance(' '));
    txtError->linhas(16);
    Image1->setContentsMargins(6, 0, 10, 0);
    monta(coluna({linha({Image1, estica(Text2)}), botoes({cmdOK, cmdDetail, cmdSalvar, cmdEnviarErro}), txtError}));
    txtError->hide();

    ao(cmdOK, [this] { descarrega(); });
    ao(cmdDetail, [this] {
        txtError->show();
        adjustSize();
        txtError->setFocus();
        cmdDetail->setEnabled(false);
    });
    ao(cmdSalvar, [this] { salva(); });
    ao(cmdEnviarErro, [this] { envia(); });
}

QString frmError::arquivo() const
{
    return QString("%1_%2_%3.err").arg(Config.CodServentia).arg(ErrNumber).arg(ErrModulo.trimmed());
}

QString frmError::relatorio() const { return txtError->texto().replace("\n", "\r\n") + "\r\n"; }

void frmError::grava(clsArquivoTexto::Modo modo) const
{
    clsArquivoTexto saida(pasta + arquivo(), modo);
    saida.texto(relatorio());
    if (!saida.fecha()) throw std::runtime_error(("Não foi possível gravar " + pasta + arquivo()).toStdString());
}

void frmError::salva()
{
    grava(clsArquivoTexto::Acrescenta);
    mensagem("Erro salvo com sucesso!\nEm: " + pasta + "\nNome do Arquivo: " + arquivo());
    descarrega();
}

void frmError::envia()
{
    const QByteArray dados = para1252(relatorio());
    qint64 enviados = 0;
    clsFtp ftp("Suporte");
    {
        const Ampulheta espera;
        if (ftp.conecta()) {
            grava(clsArquivoTexto::Cria);
            ftp.envia(dados, QString("/%1/%2").arg(Config.CodServentia).arg(arquivo()), [&](qint64 bytes) { enviados = bytes; });
        }
    }
    switch (ftp.falha()) {
    case clsFtp::Conexao:
        return mensagem("Não foi possível conectar ao nosso servidor talvez você não esteja conectado com a internet. "
                        "Verifique sua conexão.",
                        Icone::Aviso);
    case clsFtp::Arquivo:
        return mensagem("Não foi possível enviar o log de erro para nosso servidor, erro ao abrir o arquivo de log.",
                        Icone::Aviso);
    case clsFtp::Transferencia: // the last block has a text of its own
        return mensagem(QString("Não foi possível escrever o arquivo no servidor. Tente novamente") +
                            (dados.size() - enviados > 1024 ? '.' : '!'),
                        Icone::Aviso);
    case clsFtp::Nenhuma: mensagem("Arquivo de erro enviando com sucesso!"); descarrega();
    }
}
