#include "escritorio.h"
#include "platform/Caminhos.h"
#include "reference/frmImportaDados.h"
#include "reference/frmMigracaoBanco.h"

TEST_F(Escritorio, migraClientesDeFirma)
{
    const QString notas = clsBaseRc::LeConfig(7), copia = "C:\\copia.mdb", origem = "C:\\clientes.mdb";
    for (const QString &arquivo : {copia, origem}) QFile::copy(Caminhos::nativo(notas), Caminhos::nativo(arquivo));
    le("ATTACH '" + Caminhos::nativo(origem) + "' AS fora");
    le("CREATE TABLE fora.Cliente (Cd_Cliente REAL, Nm_Completo, dt_nascimento DATE, Nr_CPF REAL, Nr_RG INTEGER, dt_cadastro "
       "DATE, "
       "Ds_Nacionalidade, Fl_Est_Civil, Ds_Profissao, Nm_Conjuge, Nm_Cid_Nasc, Nm_Pai, Nm_Mae, Fl_Reg_Casamento, Ds_Endereco, "
       "Nm_Cidade, Cd_CEP INTEGER, Sg_Estado)");
    le("INSERT INTO FIR_CLIENTE (FCL_CO_CLIENTE, FCL_NO_CLIENTE) VALUES (123, 'Antigo')");
    le("INSERT INTO FIR_IMAGEM_CARTAO (IMG_NU_CARTAO) VALUES (123)");

    const auto importa = janela<frmImportaDados>();
    mostra(importa.get());
    atende<frmMigracaoBanco>([&](frmMigracaoBanco &f) {
        espera("Favor preencher o Banco de Origem para a migração!");
        f.cmdMigrarBanco->click();
        espera("Abrir arquivo...", origem);
        f.cmdSelecionaBancoOrigem->click();
        f.txtBdDestino->setText("c:\\CLIENTES.mdb ");
        espera("O Banco de Origem é o mesmo que o de Destino!");
        f.cmdMigrarBanco->click();
        f.txtBdDestino->setText("C:\\falta.mdb");
        espera("frmMigracaoBanco.cmdMigrarBanco_Click: Não foi possível abrir C:\\falta.mdb");
        f.cmdMigrarBanco->click();
        f.txtBdDestino->setText(notas);
        espera("Não existem registros a serem migrados!");
        f.cmdMigrarBanco->click();

        le("INSERT INTO fora.Cliente (Cd_Cliente, Nm_Completo, Nr_CPF, Nr_RG, Ds_Nacionalidade, Fl_Est_Civil, Ds_Endereco, "
           "dt_cadastro) "
           "VALUES "
           "(123, 'Júlia D''Ávila', 12345678901, '1.234-5', 'Brasileira ', 'C', '" +
           QString(60, 'x') + "', '1999-05-06 10:00:00'), (7, 'Ian', null, null, 'inglês', 'S', null, null)");
        const QString pergunta =
            "Todos os clientes, cartões e imagens de firma do Banco de Destino serão apagados e substituídos pelos "
            "do Banco de Origem. Deseja continuar?";
        espera(pergunta, false);
        f.cmdMigrarBanco->click();
        EXPECT_EQ(le("SELECT FCL_NO_CLIENTE FROM FIR_CLIENTE"), "Antigo");
        for (const QString &destino : {notas, copia}) {
            f.txtBdDestino->setText(destino);
            espera(pergunta);
            espera("Migração entre os bancos realizada com sucesso!");
            f.cmdMigrarBanco->click();
        }
        fotografa(&f, "frmMigracaoBanco-pronto");

        le("INSERT INTO fora.Cliente (Cd_Cliente) VALUES (7)");
        espera(pergunta);
        espera("INSERT INTO destino.FIR_CLIENTE VALUES (?" + QString(", ?").repeated(30) +
               ")\nUNIQUE constraint failed: FIR_CLIENTE.FCL_CO_CLIENTE");
        espera("Ocorreram erros durante o processo de migração!");
        f.cmdMigrarBanco->click();
        f.cmdCancelar->click();
    });
    tecla(Qt::Key_F2);

    le("DETACH fora");
    le("ATTACH '" + Caminhos::nativo(copia) + "' AS copia");
    for (const QString banco : {"notas", "copia"})
        EXPECT_EQ(
            le(QString(
                   "SELECT FCL_CO_CLIENTE, FCL_NO_CLIENTE, FCL_CPF, FCL_DOCUMENTO_CLIENTE, FCL_CEP, FCL_SEXO, FCL_ESTADOCIVIL, "
                   "length(FCL_ENDERECO), CAR_DT_CADASTRO, CAR_CAMINHO_IMAGEM FROM %1.FIR_CLIENTE JOIN %1.FIR_CARTAO "
                   "USING (FCL_CO_CLIENTE) ORDER BY 1")
                   .arg(banco)),
            "7|Ian||||||0|05/03/2024|\\Vessora\\BancoDeDados\\Imagens\\PIC_7 "
            "123|Julia DAvila|12345678901|12345||F|Casada|50|06/05/1999|\\Vessora\\BancoDeDados\\Imagens\\PIC_123")
            << qPrintable(banco);
    EXPECT_EQ(le("SELECT count(*) FROM FIR_IMAGEM_CARTAO"), "0");
}
