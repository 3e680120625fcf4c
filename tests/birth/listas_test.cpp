#include "birth/ClassNas.h"
#include "birth/frmRelacaoTardio.h"
#include "escritorio.h"
#include "platform/clsImpressora.h"

class ListasNascimento : public Escritorio {
protected:
    ListasNascimento()
    {
        le("INSERT INTO NASCIMENTO (ID, cd_registro, cd_situacao, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, "
           "nu_dn, cd_parto) VALUES (1, 101, 0, '007 A', '7', 'RUI', '2024-01-10', '02/01/2024', '30-1', 1), "
           "(2, 102, 1, '007 A', '007 V', 'ÉVA', '2024-03-05', '01/03/2024', '30-2', 1), "
           "(3, 103, 0, '008 A', '1', 'CAIO', '2024-02-01', '01/02/2024', '30-3', 0)");
        le("INSERT INTO NA_PAIS (ID, no_pai, no_mae, no_ender_mae) VALUES (1, 'JOÃO', '" + QString(60, 'M') + "', 'Rua 1')");
    }
    QString folha()
    {
        const QString tudo = papel.join('\n');
        papel.clear();
        return tudo;
    }
    static bool emOrdem(const QString &texto, const QStringList &partes)
    {
        qsizetype onde = 0;
        for (const QString &parte : partes) {
            onde = texto.indexOf(parte, onde);
            if (onde < 0) return false;
        }
        return true;
    }
    const QDate inicio{2024, 1, 10}, hoje{2024, 3, 5};
};

TEST_F(ListasNascimento, indiceECadastroDoLivro)
{
    Impressora.escolhe("Laser");
    ClassNas::ChamaRelatIndice("007 A ", inicio, hoje, false);
    QString texto = folha();
    EXPECT_TRUE(emOrdem(texto, {"Livro de Nascimento Nro.007 A", "Por nome", "ÉVA", "RUI"})) << qPrintable(texto);
    EXPECT_FALSE(texto.contains("CAIO"));
    le("UPDATE NA_PAIS SET no_pai = '//', no_ender_pai = '// '");
    ClassNas::ChamaRelatIndice("007 A", inicio, hoje, true);
    texto = folha();
    EXPECT_TRUE(emOrdem(texto, {"Cadastro de Nascimentos - Livro Nro.007 A", "Por DNV", "RUI", "Rua 1", "ÉVA"}))
        << qPrintable(texto);
    EXPECT_FALSE(texto.contains("//")) << qPrintable(texto);
    espera("Nenhum registro encontrado!!");
    ClassNas::ChamaRelatIndice("008 A", inicio, inicio, false);
    espera("Data inválida!");
    ClassNas::ChamaRelatIndice("007 A", QDate(), hoje, false);
}

TEST_F(ListasNascimento, indiceEmImpressoraDeTexto)
{
    Impressora.escolhe("Matricial");
    for (int i = 10; i < 32; ++i)
        le(QString("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro) "
                   "VALUES (%1, %1, '007 A', '9', 'ZITA %1', '2024-02-01')")
               .arg(i));
    ClassNas::ChamaRelatIndice("007 A", inicio, hoje, false);
    const QString texto = folha();
    EXPECT_TRUE(emOrdem(texto, {"Pag.: 001", " ÉVA" + QString(101, ' ') + "007 V   102", "**Registro Cancelado",
                                " RUI" + QString(49, ' ') + QString(50, 'M') + "  007   101", QString(53, ' ') + "JOÃO",
                                "ZITA 30", ">>> Vessora", "Pag.: 002", "ZITA 31", ">>> Vessora"}))
        << qPrintable(texto);
    EXPECT_FALSE(Impressora.condensado || Impressora.negrito);
}

TEST_F(ListasNascimento, registrosTardios)
{
    const auto f = janela<frmRelacaoTardio>();
    mostra(f.get());
    f->Command1->click();
    QString texto = folha();
    EXPECT_TRUE(emOrdem(texto, {"Relação de Registros", "ÉVA", "RUI"})) << qPrintable(texto);
    EXPECT_FALSE(texto.contains("CAIO"));
    f->txtDtInicial->setText("11/01/2024"); // up to today
    f->Command1->click();
    texto = folha();
    EXPECT_TRUE(texto.contains("ÉVA") && !texto.contains("RUI")) << qPrintable(texto);
    f->txtDtFinal->setText("31/02/2024");
    espera("Data inválida!");
    f->Command1->click();
    f->txtDtFinal->setText("12/01/2024");
    espera("Nenhum registro encontrado!!");
    f->Command1->click();
    f->cmdRetornar->click();
    EXPECT_FALSE(f->isVisible());
}
