#include "ServidorFtp.h"
#include "core/basErrorHandling.h"
#include "core/sessao.h"
#include "core/windows/frmError.h"
#include "escritorio.h"
#include "platform/Caminhos.h"

struct Erro : Escritorio {
    Erro() { Config.CodServentia = 1234; }
    void falha(std::function<void(frmError &)> atendente)
    {
        atende<frmError>(atendente);
        const std::system_error erro(5, std::generic_category(), "LetraRede.txt");
        errno = 5;
        rotina([&] { basErrorHandling::TrataErro("frmLogin", erro, "Confere", 7); }, {"frmLogin", "cmdOK_Click"});
    }
    static QString le(const QString &caminho)
    {
        QFile arquivo(caminho);
        return arquivo.open(QIODevice::ReadOnly) ? QString::fromLatin1(arquivo.readAll()) : QString();
    }
};

TEST_F(Erro, relatorioMostradoESalvoDuasVezes)
{
    QString texto;
    for (int vez = 0; vez < 2; ++vez)
        falha([&](frmError &f) {
            texto = f.txtError->texto();
            EXPECT_TRUE(f.txtError->isHidden());
            f.cmdDetail->click();
            EXPECT_TRUE(f.txtError->isVisible());
            fotografa(&f, "frmError-detalhes");
            espera("Erro salvo com sucesso!\nEm: C:\\Vessora\\LogErros\\\nNome do Arquivo: 1234_5_frmLogin.err");
            f.cmdSalvar->click();
        });
    for (const char *parte : {"Nome do Procedimento:\tConfere\nData do Erro:\t        05/03/2024-14:35:00\n\nNome do Módulo:",
                              "\nLinha:\t                7\nDescr. do Erro:\t        LetraRede.txt: Input/output error\nProjeto:",
                              "\nServentia:\t        1234\n", "\nRotina do Erro:\n\tcmdOK_Click in frmLogin"})
        EXPECT_TRUE(texto.contains(parte)) << parte;
    EXPECT_EQ(le(Caminhos::nativo("C:\\Vessora\\LogErros\\1234_5_frmLogin.err")),
              (texto.replace("\n", "\r\n") + "\r\n").repeated(2));
}

TEST_F(Erro, relatorioEnviadoQuandoHaServidor)
{
    QString enviado;
    falha([&](frmError &f) {
        espera("Não foi possível conectar ao nosso servidor talvez você não esteja conectado com a internet. Verifique sua "
               "conexão.");
        f.cmdEnviarErro->click();
        const ServidorFtp servidor("Suporte");
        QDir().rmdir(Caminhos::nativo("C:\\Vessora\\LogErros"));
        espera("frmError.cmdEnviarErro_Click: Não foi possível gravar C:\\Vessora\\LogErros\\1234_5_frmLogin.err");
        f.cmdEnviarErro->click();
        Caminhos::criaPasta("C:\\Vessora\\LogErros");
        espera("Arquivo de erro enviando com sucesso!");
        f.cmdEnviarErro->click();
        enviado = le(servidor.pasta.filePath("1234/1234_5_frmLogin.err"));
    });
    EXPECT_EQ(enviado, le(Caminhos::nativo("C:\\Vessora\\LogErros\\1234_5_frmLogin.err")));
    EXPECT_TRUE(enviado.endsWith("cmdOK_Click in frmLogin\r\n"));
}
