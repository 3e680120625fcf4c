#include "escritorio.h"
#include "platform/Ajustes.h"
#include "platform/Caminhos.h"
#include "platform/ctlImagem.h"
#include <QFile>
#include <QScrollBar>

class Imagem : public Escritorio {
protected:
    static void folha(int pontos) ///< a white A4 page with a line, in so many dots an inch
    {
        QImage folha(pontos * 827 / 100, pontos * 1169 / 100, QImage::Format_RGB32);
        folha.fill(Qt::white);
        for (int i = 0; i < 300; ++i) folha.setPixelColor(i, i, Qt::black);
        folha.save(Caminhos::nativo("C:\\folha.jpg"));
    }
    int digitaliza(const QString &comando)
    {
        Ajustes::grava("Programas/Digitalizar", comando);
        return visor.digitaliza();
    }
    ctlImagem visor;
};

TEST_F(Imagem, digitalizaEAbre)
{
    const QString copia = "cp \"" + Caminhos::nativo("C:\\") + "/folha.jpg\" %1";
    folha(600);
    EXPECT_EQ(digitaliza(copia), ctlImagem::Pronta);
    EXPECT_EQ(visor.imagem().height(), 7014);
    folha(200);
    EXPECT_EQ(digitaliza(copia), ctlImagem::Pronta);
    EXPECT_EQ(digitaliza("nenhum-programa %1"), ctlImagem::SemPrograma);
    EXPECT_EQ(digitaliza("false"), ctlImagem::SemScanner);
    EXPECT_EQ(digitaliza("sh -c \"exit 7\""), ctlImagem::Falhou);
    EXPECT_EQ(digitaliza("true"), ctlImagem::Falhou); // no page in spite of all
    EXPECT_FALSE(visor.arquivo().isEmpty());

    ASSERT_TRUE(visor.imagem().save(Caminhos::nativo("C:\\PIC_8"), "tif"));
    visor.setArquivo("C:\\pic_8"); // the format shows from the content
    EXPECT_EQ(visor.arquivo(), "C:\\pic_8");
    EXPECT_EQ(visor.imagem().height(), 2338);
    visor.setArquivo("C:\\nenhuma.tif");
    EXPECT_EQ(visor.arquivo(), "");
    EXPECT_TRUE(visor.imagem().isNull());
}

TEST_F(Imagem, zoom)
{
    folha(200);
    visor.resize(600, 400);
    visor.setArquivo("C:\\folha.jpg");
    const auto tamanho = [&](int item) {
        visor.aplicaZoom(item);
        return visor.widget()->size();
    };
    EXPECT_EQ(ctlImagem::zooms().size(), 17);
    EXPECT_EQ(tamanho(0), QSize(8270, 11690));
    EXPECT_EQ(tamanho(12), QSize(496, 701));
    EXPECT_LE(tamanho(16).height(), 400);
    EXPECT_GT(tamanho(15).height(), 700);
    mostra(&visor);
    EXPECT_EQ(visor.horizontalScrollBar()->maximum(), 0);
    visor.aplicaZoom(0);
    visor.grab();
}
