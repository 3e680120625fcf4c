#include "security_paper/certuni.h"
#include "core/Seguranca.h"
#include "core/campos.h"
#include "core/mdFuncoes.h"
#include "core/textos.h"
#include "platform/Ajustes.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"
#include "security_paper/papel.h"
#include <QFile>

namespace Certuni {
namespace {
using Seguranca::CompletaEsquerda;

QString elemento(const QString &nome, const QString &valor) { return '<' + nome + '>' + escapaXml(valor) + "</" + nome + '>'; }

QStringList bloco(const clsRegistros::Linha &m)
{
    const auto codigo = [&](const char *coluna) { return m.valor(coluna).isNull() ? QString() : m[coluna]; };
    const bool perda = !m.valor("cd_tip_perda").isNull();
    bool soDigitos = false;
    const qulonglong numero = m["nu_papel"].toULongLong(&soDigitos);
    QStringList linhas{"<serie>",
                       elemento("tipoevento", "I"),
                       elemento("numeroserie", soDigitos ? comZeros(numero, 3) : m["nu_papel"]),
                       elemento("informacao", codigo("cd_situacao")),
                       elemento("classificacaoperda", codigo("cd_tip_perda")),
                       elemento("classificacaouso", perda ? QString() : codigo("cd_tip_impres")),
                       elemento("datauso", m["dia"])};
    const QString matricula = m["nu_matriculacnj"];
    if (perda)
        linhas << elemento("matricula", "");
    else if (!m.valor("nu_matriculacnj").isNull() && matricula != "__________ ____ _ _____ ___ _______ __")
        linhas << elemento("matricula", mdFuncoes::SoNumeros(matricula));
    return linhas << "  </serie> "
                  << "";
}

QStringList arquivo(const clsRegistros &movimentos, int de, int ate, const QString &cns, const QDateTime &momento)
{
    QStringList linhas{R"(<?xml version="1.0" encoding="UTF-8" standalone="yes"?>)",
                       "<certuni>",
                       "<identificadores>",
                       elemento("cns", CompletaEsquerda(cns, 6, '0')),
                       elemento("idempresasoftware", Ajustes::le("Certuni/Fornecedor")),
                       elemento("dataarquivo", momento.toString("dd-MM-yyyy")),
                       elemento("horaarquivo", momento.toString("HH:mm:ss")),
                       "</identificadores>",
                       "<impressos>"};
    QMap<int, qint64> porSituacao;
    for (int i = de; i < ate; ++i) {
        const clsRegistros::Linha movimento{&movimentos, i};
        linhas << bloco(movimento);
        ++porSituacao[movimento["cd_situacao"].toInt()];
    }
    return linhas << "</impressos>"
                  << "<totais>" << elemento("qtdeinutilizados", CompletaEsquerda(porSituacao[PapelSeguranca::Perda], 5, '0'))
                  << elemento("qtdeutilizados", CompletaEsquerda(porSituacao[PapelSeguranca::Uso], 5, '0')) << "</totais>"
                  << "</certuni>";
}

void apaga(const QStringList &nomes, const QStringList &menos)
{
    for (const QString &nome : nomes)
        if (!menos.contains(nome, Qt::CaseInsensitive)) QFile::remove(Caminhos::nativo(pasta() + '\\' + nome));
}
} // namespace

QString pasta() { return clsBaseRc::DriveRede().toUpper() + ":\\Vessora\\CERTUNI"; }

clsRegistros movimentos(const QDate &de, const QDate &ate)
{
    const QString sql = "SELECT nu_papel, cd_situacao, cd_tip_perda, cd_tip_impres, strftime('%d-%m-%Y', dt_cad) AS dia, "
                        "nu_matriculacnj FROM SE_CONTROLE_PAPEL ";
    clsBaseRc base(Banco::FI);
    if (!de.isValid()) return base.Executa(sql + "ORDER BY nu_papel");
    return base.Executa(sql + "WHERE DT_CAD >= ? AND DT_CAD < ? ORDER BY nu_papel", {de, ate.addDays(1)});
}

bool exporta(const clsRegistros &movimentos, const std::function<void(int)> &andamento)
{
    const clsRegistros config = clsBaseRc(Banco::RC).Executa("SELECT nu_codigoServentia_CNJ AS cns FROM SISTEMA_CONFIG LIMIT 1");
    if (!config) return false;
    const QString cns = config["cns"].remove('-');
    const QStringList anteriores = Caminhos::lista(pasta() + "\\*.xml");
    const QDateTime agora = Estacao::agora();
    QStringList novos;
    for (int de = 0; de < movimentos.RecordCount(); de += porArquivo) {
        const int ate = std::min(de + porArquivo, movimentos.RecordCount());
        const QDateTime momento = agora.addSecs(novos.size()); // the time alone tells the files of an export apart
        const QString nome = Caminhos::nomeSeguro(cns) + momento.toString("_ddMMyy_HHmmss") + ".XML";
        const QString caminho = pasta() + '\\' + nome;
        if (!gravaLinhas(caminho, arquivo(movimentos, de, ate, cns, momento))) {
            apaga(novos, anteriores);
            return false;
        }
        novos << nome;
        if (andamento) andamento(ate);
    }
    apaga(anteriores, novos);
    return true;
}
} // namespace Certuni
