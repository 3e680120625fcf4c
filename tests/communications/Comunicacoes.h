#pragma once
#include "arquivos.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "platform/Caminhos.h"
#include <QFile>

/// Office 6001 on 15 May 2019, with one marriage and one death to tell of. Their earlier records lie in offices 7 and 8 of its
/// address book, and in 6002 of the drop box.
class Comunicacoes : public Escritorio {
protected:
    Comunicacoes()
    {
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 15), QTime(10, 30));
        Config.CodServentia = 6001;
        Config.NoCartorio = "1º Ofício de Serra";
        Config.NoCidade = "Serra";
        Config.NoEstado = "ES";
        Config.NoTitular = "Ana Silva";
        Config.Usuario = "ANA";
        CodigoServentiaCNJ = "12345";
        le("UPDATE SISTEMA_CONFIG SET nu_comunic = 40, NU_COMUNIC_INTRANET = 7, NU_ARQUIVOS = 41, cd_corregedoria = '12-3'");
        le("INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio, ender_cartorio, cidade_cartorio, estado_cartorio) "
           "VALUES (7, 'Ofício Sete', 'Rua A, 1', 'Colatina', 'ES'), (8, 'Ofício Oito', 'Rua B, 2', 'Linhares', 'ES')");
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, nu_registro, nu_livro, nu_folha, cd_tipo_cas, dt_casamento, "
           "no_noivo, "
           "no_noiva, no_noiva_casada, estcivil_noivo, nu_regnasci_noivo, nu_livronasci_noivo, nu_folhanasci_noivo, "
           "dt_regnasci_noivo, nu_termo_noivo2, nu_livro_noivo2, nu_folha_noivo2, dt_regis_noivo2, nu_regnasci_noiva, "
           "nu_livronasci_noiva, nu_folhanasci_noiva, cd_cart_noivo, cd_cart_noivo2, cd_cart_noiva, cd_cart_intranet_noivo1, "
           "cd_cart_intranet_noivo2, cd_cart_intranet_noiva1, cd_cart_intranet_noiva2) VALUES (10, 5, 678, '012 B', '045 V', 0, "
           "'2019-05-15', 'JOSE LIMA', 'ANA REIS', 'ANA REIS LIMA', 'divorciado', 15, '2 A', '7', '1990-02-03', '90', '3 B', "
           "'12', "
           "'2012-06-10', 16, '4 A', '9', 7, 7, 8, 6002, 6002, 6002, -1)");
        le("INSERT INTO CA_COMPLEMENTO (nu_sequencia, no_noivo_casado) VALUES (10, 'JOSE LIMA')");
        le("INSERT INTO CA_PAIS (nu_sequencia, no_mae_noivo) VALUES (10, 'EVA LIMA')");
        le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa, cd_sexo, dt_cadastro, dt_falecimento, "
           "dt_nascimento, "
           "no_cidade_fale, uf_cidade_fale, cd_cartorio_na, nu_reg_na, nu_livro_na, nu_pag_na, cd_cartorio_ca, nu_reg_ca, "
           "nu_livro_ca, nu_pag_ca, cd_cart_intranet_ca) VALUES (3, 51, '003 C', '001', 'JOÃO SOUZA', 1, '2019-05-15', "
           "'01/05/2019', 'IG/05/1950', 'Serra', 'ES', 7, '20', '1 A', '2', 7, '33', '5 B', '6', 6002)");
        le("INSERT INTO OB_PAIS (ID, no_pai, no_mae) VALUES (3, 'RUI SOUZA', 'LIA SOUZA')");
    }

    static void grava(const QString &caminho, const QByteArray &bytes)
    {
        QFile arquivo(Caminhos::nativo(caminho));
        ASSERT_TRUE(arquivo.open(QIODevice::WriteOnly));
        arquivo.write(bytes);
    }
    static QString arquivos(const QString &pasta) { return Caminhos::lista(pasta + "\\*").join(' '); }
    static QString naRede(const QString &caminho) { return clsBaseRc::DriveRede() + ":\\Vessora\\" + caminho; }
    testing::AssertionResult saiu(const QString &trecho) const
    {
        if (papel.join('\n').contains(trecho)) return testing::AssertionSuccess();
        return testing::AssertionFailure() << qPrintable(papel.join('\n'));
    }
};
