#include "core/campos.h"
#include "core/mdFuncoes.h"
#include "core/municipios.h"
#include "exports/national_centre/cargaCRC.h"
#include "exports/statistics/trimestre.h"
#include "medidas.h"
#include "platform/Caminhos.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"
#include "platform/ctlData.h"
#include <QSaveFile>

static const char *const deAbril = "dt_registro BETWEEN '1999-04-01' AND '1999-04-30'";

static void criaNascimentos()
{
    clsBaseRc base(Banco::NA);
    base.ExeCommand(
        "WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 20000) "
        "INSERT INTO NASCIMENTO (ID, no_pessoa, nu_matriculaCNJ, dt_registro, dt_nascimento, ho_nascimento, no_cidade, "
        "no_estado, cd_sexo, cd_gemeo) SELECT 70000000 + i, 'JOÃO DA CONCEIÇÃO', "
        "'0123450155 1999 1 00012 034 0005679 19', '1999-04-10', '09/04/1999', '08:30', 'Colatina', 'ES', 0, 0 FROM n");
    base.ExeCommand(QString("INSERT INTO NA_PAIS (ID, no_mae, nu_idade_mae, no_ender_mae, no_cidade_ender_mae, no_uf_ender_mae, "
                            "no_natural_mae, no_estado_mae) SELECT ID, 'EVA FERNÃO', 30, 'Av. Brasil, 10', 'Serra', 'ES', "
                            "'Poções', 'BA' FROM NASCIMENTO WHERE ") +
                    deAbril);
}

static void apagaNascimentos()
{
    clsBaseRc base(Banco::NA);
    for (const char *tabela : {"NA_PAIS", "NASCIMENTO"})
        base.ExeCommand(QString("DELETE FROM %1 WHERE ID > 70000000").arg(tabela));
}

/// One birth with its mother, from the columns of the plain statement below.
static void escreveNascimento(QString &xml, sqlite3_stmt *s, const Municipios &municipios)
{
    const auto coluna = [&](int i) { return QString::fromUtf8(reinterpret_cast<const char *>(sqlite3_column_text(s, i))); };
    const auto municipio = [&](int i) { return municipios.sbBuscaCodMunicipio(coluna(i), coluna(i + 1)); };
    const auto poe = [&](const QString &nome, const QString &valor) {
        xml += '<' + nome + '>' + valor.toHtmlEscaped() + "</" + nome + ">\r\n";
    };
    const auto vazios = [&](std::initializer_list<const char *> nomes) {
        for (const char *nome : nomes) poe(nome, {});
    };
    xml += "<REGISTRONASCIMENTOINCLUSAO>\r\n";
    poe("INDICEREGISTRO", coluna(0));
    poe("NOMEREGISTRADO", mdFuncoes::LimpaNomeCRC(coluna(1).toUpper(), true));
    poe("CPFREGISTRADO", {});
    poe("MATRICULA", coluna(2).remove(' '));
    poe("DATAREGISTRO", coluna(3));
    poe("DNV", coluna(2).right(2));
    poe("DATANASCIMENTO", coluna(4));
    poe("HORANASCIMENTO", coluna(5));
    poe("LOCALNASCIMENTO", "IGNORADO");
    poe("SEXO", "M");
    poe("POSSUIGEMEOS", "N");
    poe("NUMEROGEMEOS", {});
    poe("CODIGOIBGEMUNNASCIMENTO", municipio(6));
    poe("PAISNASCIMENTO", "076");
    poe("NACIONALIDADE", "076");
    poe("TEXTONACIONALIDADEESTRANGEIRO", {});
    xml += "<FILIACAONASCIMENTO>\r\n";
    poe("INDICEREGISTRO", coluna(0));
    poe("INDICEFILIACAO", "1");
    poe("NOME", mdFuncoes::LimpaNomeCRC(coluna(8), true));
    poe("SEXO", "F");
    vazios({"CPF", "DATANASCIMENTO"});
    poe("IDADE", coluna(9));
    poe("IDADE_DIAS_MESES_ANOS", "A");
    poe("CODIGOIBGEMUNLOGRADOURO", municipio(11));
    poe("LOGRADOURO", mdFuncoes::LimpaNomeCRC(coluna(10), false));
    vazios({"NUMEROLOGRADOURO", "COMPLEMENTOLOGRADOURO", "BAIRRO"});
    poe("NACIONALIDADE", "076");
    poe("CODIGOIBGEMUNNATURALIDADE", municipio(13));
    xml += "</FILIACAONASCIMENTO>\r\n<DOCUMENTOS>\r\n";
    vazios({"INDICEREGISTRO", "INDICEFILIACAO"});
    poe("DONO", "FILIACAO_NASCIMENTO");
    vazios({"TIPO_DOC", "DESCRICAO", "NUMERO", "NUMERO_SERIE", "CODIGOORGAOEMISSOR", "UF_EMISSAO", "DATA_EMISSAO"});
    xml += "</DOCUMENTOS>\r\n";
    vazios({"ORGAOEMISSOREXTERIOR", "INFORMACOESCONSULADO", "OBSERVACOES"});
    xml += "</REGISTRONASCIMENTOINCLUSAO>\r\n";
}

static void cargaSimples()
{
    const Municipios municipios = Municipios::doIbge();
    const QByteArray consulta =
        QByteArray(
            "SELECT ID, no_pessoa, nu_matriculaCNJ, strftime('%d/%m/%Y', dt_registro), dt_nascimento, ho_nascimento, no_cidade, "
            "no_estado, no_mae, nu_idade_mae, no_ender_mae, no_cidade_ender_mae, no_uf_ender_mae, no_natural_mae, no_estado_mae "
            "FROM NASCIMENTO LEFT JOIN NA_PAIS USING (ID) WHERE ") +
        deAbril + " ORDER BY no_pessoa COLLATE PT";
    sqlite3_stmt *s = nullptr;
    sqlite3_prepare_v2(lig.db, consulta, -1, &s, nullptr);
    QString xml;
    for (int feitos = 1; sqlite3_step(s) == SQLITE_ROW; ++feitos) {
        escreveNascimento(xml, s, municipios);
        if (feitos % 200) continue;
        QSaveFile arquivo(Caminhos::nativo(CargaCRC::pasta + QString::number(feitos) + ".xml"));
        arquivo.open(QIODevice::WriteOnly);
        arquivo.write(std::exchange(xml, {}).toUtf8());
        arquivo.commit();
    }
    sqlite3_finalize(s);
    sqlite3_exec(lig.db, QByteArray("UPDATE NASCIMENTO SET status_crc = 'G', dt_geracao_crc = date() WHERE ") + deAbril, nullptr,
                 nullptr, nullptr);
}

MEDIDA("load files of 20,000 births : the same text and marks in one loop", 1.5)
{
    criaNascimentos();
    const auto nosso = [] {
        const auto contagens = CargaCRC::gera({QDate(1999, 4, 1), QDate(1999, 4, 30), true});
        if (!contagens || CargaCRC::total(*contagens) != 20000) qFatal("the births were not exported");
    };
    const double medida = razao(nosso, cargaSimples);
    apagaNascimentos();
    return medida;
}

MEDIDA("statistics of 5,000 births among 200,000 : the same lines in one loop", 2)
{
    clsBaseRc base(Banco::NA);
    base.ExeCommand(
        "WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < 199999) "
        "INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, no_pessoa, dt_registro, dt_nascimento, no_cidade, no_estado, "
        "cd_sexo, cd_gemeo, cd_tipo_local, nu_dn) SELECT 70000001 + i, i + 1, '012 A', 'ANA', "
        "date('1950-01-15', (i / 5000 * 3) || ' months'), '09/01/1950', 'Colatina', 'ES', 0, 0, 1, '30-12345678-9' FROM n");
    base.ExeCommand("INSERT INTO NA_PAIS (ID, no_mae, nu_idade_mae, no_cidade_ender_mae, no_uf_ender_mae, no_estado_mae) "
                    "SELECT ID, 'EVA', 30, 'Serra', 'ES', 'BA' FROM NASCIMENTO WHERE ID > 70000000");
    const QString caminho = Ibge::arquivoDosAtos(Ibge::Leiaute::De2015, Ibge::Nascimentos);
    const auto nosso = [&] {
        using namespace Ibge;
        const Trimestre trimestre{1, 1955};
        const clsRegistros atos = seleciona(Nascimentos, Selecao::Todos, trimestre);
        const Apuracao apuracao = apura(Leiaute::De2015, Nascimentos, atos, trimestre, Codigos());
        if (apuracao.linhas.size() != 5000 || !GravaInconsistencias(VerificaTermosInexistentes(Nascimentos, atos)))
            qFatal("no statistics");
        gravaLinhas(caminho, apuracao.linhas);
    };
    const auto simples = [&] {
        const Ibge::Codigos codigos;
        sqlite3_stmt *s = nullptr;
        sqlite3_prepare_v2(
            lig.db,
            "SELECT nu_livro, cd_registro, strftime('%d%m', dt_registro), dt_nascimento, no_cidade, no_estado, no_estado_mae, "
            "no_cidade_ender_mae, no_uf_ender_mae, nu_idade_mae, nu_dn FROM NASCIMENTO LEFT JOIN NA_PAIS USING (ID) "
            "WHERE dt_registro BETWEEN '1955-01-01' AND '1955-03-31' ORDER BY +cd_registro",
            -1, &s, nullptr);
        const auto coluna = [&](int i) { return QString::fromUtf8(reinterpret_cast<const char *>(sqlite3_column_text(s, i))); };
        const auto lugar = [&](int i) {
            return codigos.RetornaCodigoUfIBGE(coluna(i + 1)) + codigos.RetornaCodigoMunicipioIBGE(coluna(i), coluna(i + 1));
        };
        QStringList linhas;
        while (sqlite3_step(s) == SQLITE_ROW)
            linhas << "32015060501155" + ('A' + mdFuncoes::SoNumeros(coluna(0))).rightJustified(12) +
                          coluna(1).rightJustified(7, '0') + coluna(2) + leData(coluna(3)).toString("ddMMyyyy") + '1' + lugar(4) +
                          "1199999" + codigos.RetornaCodigoUfIBGE(coluna(6)) + "999" + lugar(7) + "999" + coluna(9) +
                          mdFuncoes::SoNumeros(coluna(10)).rightJustified(35);
        sqlite3_finalize(s);
        gravaLinhas(caminho, linhas);
    };
    const double medida = razao(nosso, simples);
    apagaNascimentos();
    return medida;
}
