#pragma once
#include "arquivos.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "platform/Caminhos.h"
#include <QProcess>

/// The texts of all elements of that name, joined by "|".
inline QString elementos(const QString &caminho, const QString &nome)
{
    const QRegularExpression elemento("^<" + nome + ">([^<]*)</" + nome + ">\r$", QRegularExpression::MultilineOption);
    QStringList textos;
    for (const auto &achado : elemento.globalMatch(QString::fromUtf8(bytes(caminho)))) textos << achado.captured(1);
    return textos.isEmpty() ? "none" : textos.join('|');
}
inline void confereXml(const QString &caminho, const QList<std::pair<const char *, const char *>> &esperados)
{
    EXPECT_EQ(QProcess::execute("xmllint", {"--noout", Caminhos::nativo(caminho)}), 0) << qPrintable(caminho);
    for (const auto &[nome, textos] : esperados) EXPECT_EQ(elementos(caminho, nome), textos) << nome;
}

/// An office in Colatina on 15 May 2019, 10:30, whose files the tests read as the public bodies do.
class Exportacao : public Escritorio {
protected:
    Exportacao()
    {
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 15), QTime(10, 30));
        le("UPDATE SISTEMA_CONFIG SET nu_codigoServentia_CNJ = '12345', cd_cgc = '11.222.333/0001-81', cd_tipo_cart = 1");
        le("UPDATE OB_SISTEMA SET cd_ger_executiva = '07001'");
        CodigoServentiaCNJ = "12345";
        Acesso.NaImpriCertidao = Acesso.CaImpriCertidao = Acesso.ObImpriCertidao = "S";
        Config.NoCidade = "Colatina";
        Config.NoEstado = "ES";
    }
    /// Everything that could break a line, a field or an element.
    static QString hostil() { return QString("a<b>&c;d\r\ne\x01 😀 ß e\u0301 ") + QString(10000, 'x'); }
    /// Into each text column of a table.
    static void enche(Banco banco, const QString &tabela, const QString &texto, const QStringList &menos = {})
    {
        clsBaseRc base(banco);
        QStringList colunas;
        for (const auto &coluna : base.Executa("SELECT name FROM pragma_table_info(?) WHERE type = 'TEXT'", {tabela}))
            if (!menos.contains(coluna["name"], Qt::CaseInsensitive)) colunas << coluna["name"] + " = ?1";
        base.ExeCommand("UPDATE " + tabela + " SET " + colunas.join(", "), {texto});
    }

    void nascimento()
    {
        le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, nu_matriculaCNJ, no_pessoa, dt_registro, dt_nascimento, "
           "ho_nascimento, no_cidade, no_estado, cd_sexo, cd_gemeo, cd_tipo_local, status_crc, INDICE) VALUES (10, 5679, '012 "
           "A', "
           "'034', '0123450155 2019 1 00012 034 0005679 19', 'Ana Lima', '2019-05-10', '03/02/1950', '8:30', 'COLATINA', 'ES', "
           "1, "
           "-1, 1, 'I', 1)");
        le("INSERT INTO NA_PAIS (ID, no_mae, nu_idade_mae, no_natural_mae, no_estado_mae, no_ender_mae, cd_profiss_mae, "
           "no_profiss_mae) VALUES (10, 'Eva Fernão falecida', 30, 'Lagoa / Poções', 'BA', 'Av. Brasil, nº 10.', '-2', "
           "'pedreiro')");
    }
    void casamento()
    {
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, nu_matriculaCNJ, cd_tipo_cas, dt_casamento, "
           "dt_processo, no_noivo, no_noiva, no_noiva_casada, sexo1, sexo2, regime_casamento, no_obs, status_crc, "
           "cod_alteracao_crc) "
           "VALUES (7, 678, '012 B', '045', '0123450155 2019 2 00012 045 0000678 13', 0, '2019-05-10', '2019-03-20', 'José "
           "Lima', "
           "'Ana Reis', 'ANA REIS  (SEM ALTERAÇÃO)', '0', '1', 'Do Regime de Comunhão Parcial de Bens', 'A & B', 'A', 20)");
    }
    void obito()
    {
        le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, nu_matriculaCNJ, no_pessoa, dt_nascimento, dt_falecimento, "
           "hora_falecimento, dt_cadastro, natural_pessoa, est_natural_pessoa, cd_sexo, cd_tipo, cd_eleitor, nu_rg, nu_cpf, "
           "flag_desconhecido) VALUES (20, 321, '007 C', '015 V', '0123450155 2019 4 00007 015 0000321 00', 'JOÃO D´ÁVILA', "
           "'02/03/1940', '09/05/2019', '14:30', '2019-05-10', 'Colatina', 'ES', 1, 0, 2, ' ', '123.456.789-09', 'N')");
        le("INSERT INTO OB_PAIS (ID, no_mae) VALUES (20, 'ANA')");
        le("INSERT INTO OB_ELEITOR (ID, nu_tit_eleitoral) VALUES (20, '1234 5678 9012')");
    }
};
