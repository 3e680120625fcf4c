#include "declarations/frmBoletim.h"
#include "core/Functions.h"
#include "core/printing/clsListagem.h"
#include "core/records/codigos.h"
#include "core/records/listas.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"

namespace {
constexpr int primeiroAno = 2000;

struct rptBoletim : clsListagem {
    rptBoletim() : clsListagem("Boletim Estatístico", {"lblTitulo"})
    {
        (*this)["lblTitulo"].texto = "Dados para publicação do Boletim Estatístico:";
        cabecalho.linha({{"Mês", "lblMes"}, {"Sexo/Quant.", ""}});
        detalhe.campo("MES_REF", 0, 0).campo("QTD", 9600, 0, 1500, 220, Direita);
        rodape.rotulo("", "Vessora - Automação de Cartórios do Registro Civil das Pessoas Naturais");
    }
};

/// Births and deaths code the sex differently.
template <class Sexo>
QString letraDoSexo()
{
    return QString("CASE cd_sexo WHEN %1 THEN 'M:' WHEN %2 THEN 'F:' ELSE 'I:' END")
        .arg(int(Sexo::Masculino))
        .arg(int(Sexo::Feminino));
}

const struct Bloco {
    const char *titulo;
    Banco banco;
    const char *tabela, *dia;
    QString sexo, condicao;
} blocos[] = {{"REGISTRO DE NASCIMENTO:", Banco::NA, "NASCIMENTO", "dt_registro", letraDoSexo<SexoNoRegistro>(), Onde::emVigor},
              {"REGISTRO DE ÓBITO:", Banco::OB, "OBITO", "dt_cadastro", letraDoSexo<Ob::Sexo>(), Onde::emVigor},
              {"REGISTRO DE CASAMENTO COM EFEITO CIVIL:", Banco::CA, "CASAMENTO", "dt_casamento", "''",
               Onde::casamentoEmVigor + " AND " + Onde::casamento(TipoCasamento::Civil)},
              {"REGISTRO DE NATIMORTO:", Banco::OB, "OBITO", "dt_cadastro", letraDoSexo<Ob::Sexo>(),
               Onde::emVigor + " AND " + Onde::natimorto}};

void acrescenta(clsRegistros &linhas, const Bloco &bloco, QDate ano)
{
    constexpr int tracos = 110; // what fits across the page
    const QString sql = QString("SELECT CAST(strftime('%m', %2) AS INTEGER) AS mes, %3 AS sexo, count(*) AS quantos FROM %1 "
                                "WHERE %2 >= ? AND %2 < ? AND %4 GROUP BY 1, 2 ORDER BY 1, sexo = 'I:', 2")
                            .arg(bloco.tabela, bloco.dia, bloco.sexo, bloco.condicao);
    const clsRegistros contagens = leituraExigida(bloco.banco, sql, {ano, ano.addYears(1)});
    linhas.acrescenta({QString(bloco.titulo), ""});
    int anterior = 0;
    for (const auto &c : contagens) {
        const int mes = c.valor("mes").toInt();
        const QString sexo = c["sexo"].isEmpty() ? "" : c["sexo"] + "    ";
        linhas.acrescenta({mes == anterior ? "" : Functions::NomeMes(mes), QString(sexo + c["quantos"])});
        anterior = mes;
    }
    linhas.acrescenta({QString(tracos, '='), ""});
}
} // namespace

frmBoletim::frmBoletim() : clsJanela("frmBoletim", "Boletim Estatístico")
{
    for (int ano = primeiroAno; ano <= Estacao::hoje().year(); ++ano) cmbAno->acrescenta(QString::number(ano), ano);
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Relatório Estatístico de Registro", ficha({{"Ano", cmbAno}})), ProgressBar1,
                  botoes({cmdImprimir, cmdRetornar})}));
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmBoletim::imprime()
{
    if (cmbAno->indice() < 0) return mensagem("Selecione o ano.");
    clsRegistros linhas = clsRegistros::novo({"MES_REF", "QTD"});
    for (const Ampulheta ampulheta; const Bloco &bloco : blocos) acrescenta(linhas, bloco, QDate(cmbAno->dado().toInt(), 1, 1));
    rptBoletim boletim;
    boletim.dados(linhas);
    boletim.mostraModal();
}
