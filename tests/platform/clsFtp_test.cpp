#include "ServidorFtp.h"
#include "escritorio.h"
#include "platform/clsFtp.h"
#include <QDir>

struct Ftp : Escritorio {
    ServidorFtp servidor{"Intranet"};
    clsFtp ftp{"Intranet"};
};

TEST_F(Ftp, enviaListaRecebeApaga)
{
    ASSERT_TRUE(ftp.conecta());
    EXPECT_TRUE(ftp.lista("/intranet/1234")->isEmpty()); // and made
    const QByteArray aviso(100000, 'x');
    qint64 passaram = 0;
    EXPECT_TRUE(ftp.envia(aviso, "/intranet/1234/CA 1.txt", [&](qint64 bytes) { passaram = bytes; }));
    EXPECT_EQ(passaram, aviso.size());
    EXPECT_TRUE(ftp.envia({}, "/intranet/1234/OB2.txt"));
    const auto itens = ftp.lista("/intranet/1234");
    ASSERT_EQ(itens->size(), 2);
    EXPECT_EQ(itens->first().nome, "CA 1.txt");
    EXPECT_EQ(itens->first().tamanho, aviso.size());
    EXPECT_EQ(ftp.recebe("/intranet/1234/CA 1.txt"), aviso);
    EXPECT_EQ(ftp.recebe("/intranet/1234/OB2.txt"), QByteArray());

    EXPECT_FALSE(ftp.apaga("/intranet/1234/falta\r\nDELE /intranet/1234/CA 1.txt"));
    EXPECT_EQ(ftp.lista("/intranet/1234")->size(), 2);
    EXPECT_TRUE(ftp.apaga("/intranet/1234/CA 1.txt"));
    EXPECT_EQ(ftp.lista("/intranet/1234")->size(), 1);
}

TEST_F(Ftp, dizOndeFalhou)
{
    EXPECT_FALSE(ftp.recebe("/falta.txt"));
    EXPECT_EQ(ftp.falha(), clsFtp::Arquivo);
    QDir(servidor.pasta.path()).mkpath("ocupado");
    EXPECT_FALSE(ftp.envia("x", "/ocupado"));
    EXPECT_EQ(ftp.falha(), clsFtp::Arquivo);

    EXPECT_FALSE(ftp.envia(QByteArray(3000000, 'x'), "/metade.txt"));
    EXPECT_EQ(ftp.falha(), clsFtp::Transferencia);
    EXPECT_TRUE(ftp.lista("/")->isEmpty());

    servidor.processo.kill();
    EXPECT_FALSE(ftp.lista("/"));
    EXPECT_EQ(ftp.falha(), clsFtp::Conexao);

    EXPECT_FALSE(paginaAbre("ftp://127.0.0.1/"));
}
