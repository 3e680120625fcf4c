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

    EXPECT_TRUE(ftp.envia(aviso, "/intranet/5678/CA3.txt", {}, "/intranet/envio/CA3.txt"));
    EXPECT_TRUE(ftp.lista("/intranet/envio")->isEmpty());
    EXPECT_EQ(ftp.recebe("/intranet/5678/CA3.txt"), aviso);

    QFile estranho(servidor.pasta.filePath("intranet/5678/CA\r4.txt")); // must not spoil the listing
    EXPECT_TRUE(estranho.open(QIODevice::WriteOnly));
    const auto doLado = ftp.lista("/intranet/5678");
    EXPECT_EQ(std::ranges::count(*doLado, QString("CA3.txt"), &clsFtp::Item::nome), 1);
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
    EXPECT_FALSE(ftp.envia(QByteArray(3000000, 'x'), "/caixa/metade.txt", {}, "/metade.txt"));
    EXPECT_EQ(ftp.falha(), clsFtp::Transferencia);
    EXPECT_TRUE(ftp.lista("/")->isEmpty());
    EXPECT_TRUE(ftp.envia("x", "/arquivo"));
    EXPECT_TRUE(ftp.envia("x", "/caixa/1.txt", {}, "/arquivo/1.txt")); // no such folder to wait in
    EXPECT_EQ(ftp.lista("/caixa")->size(), 1);

    servidor.processo.kill();
    EXPECT_FALSE(ftp.lista("/"));
    EXPECT_EQ(ftp.falha(), clsFtp::Conexao);

    EXPECT_FALSE(paginaAbre("ftp://127.0.0.1/"));
}
