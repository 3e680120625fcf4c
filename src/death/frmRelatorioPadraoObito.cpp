#include "death/frmRelatorioPadraoObito.h"
#include "core/printing/clsListagem.h"
#include "core/printing/listagem.h"
#include "core/records/codigos.h"
#include "core/records/listas.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "platform/clsBaseRc.h"
#include "platform/estilo.h"

namespace {
struct Dado {
    QString titulo, sql;
    int largura; ///< twips; what does not fit the page goes on in a second line
};

/// The entry of a list, by the place that a column keeps.
QString entradaDe(const QString &coluna, const QStringList &lista)
{
    QString sql = "CASE CAST(nullif(trim(" + coluna + "), '') AS INTEGER)";
    for (int i = 0; i < lista.size(); ++i) sql += QString(" WHEN %1 THEN '%2'").arg(i).arg(lista[i]);
    return sql + " ELSE '' END";
}

QList<Dado> dadosDe(ListaDeObitos lista)
{
    const Dado nome{"Nome", "no_pessoa", 4600}, falecimento{"Falecimento", "dt_falecimento", 1200},
        registro{"Dt.Registro", "dt_cadastro", 1200}, termo{"Termo", "nu_registro", 900};
    if (lista == ListaDeObitos::Jornal)
        return {termo,
                registro,
                nome,
                falecimento,
                {"Local do Sepultamento", sqlSemSinal("local_sepultamento"), 6500},
                {"UF", sqlSemSinal("uf_sepultamento"), 500}};

    const QList<Dado> pessoa{nome,
                             {"Nascimento", "dt_nascimento", 1200},
                             falecimento,
                             {"Natural de", sqlSemSinal("natural_pessoa"), 2900},
                             {"UF", sqlSemSinal("est_natural_pessoa"), 500},
                             {"Livro", "nu_livro", 1000},
                             {"Folha", "nu_folha", 800},
                             termo};
    if (lista == ListaDeObitos::Fazenda)
        return pessoa +
               QList<Dado>{{"Idade",
                            "iif(idade_pessoa > 0, idade_pessoa || ' ' || " + entradaDe("tipo_idade", Ob::tiposDeIdade) + ", '')",
                            1700},
                           {"Deixou Filhos", entradaDe("deixou_filhos", Ob::respostas), 1200},
                           {"Cônjuge", sqlSemSinal("no_conjuge"), 4600},
                           {"Estado Civil", entradaDe("est_civil_pessoa", Ob::estadosCivis(Ob::Sexo::Nenhum)), 2400},
                           {"Endereço", sqlSemSinal("ender_pessoa"), 5200},
                           {"Cidade", sqlSemSinal("cidade_res_pessoa"), 2600},
                           {"UF", sqlSemSinal("estado_res_pessoa"), 500}};

    QList<Dado> dados =
        pessoa + QList<Dado>{registro, {"Mãe", sqlSemSinal("no_mae"), 4600}, {"Pai", sqlSemSinal("no_pai"), 4600}};
    if (lista == ListaDeObitos::Eleitoral)
        dados += {{"Título de Eleitor", "nu_tit_eleitoral", 1800},
                  {"Zona", "nu_zona_titulo", 700},
                  {"Seção", "nu_secao_titulo", 700},
                  {"Cidade do Título", sqlSemSinal("no_cidade_titulo"), 3000},
                  {"UF", sqlSemSinal("uf_titulo"), 500}};
    return dados;
}

QString apelido(qsizetype coluna) { return "c" + QString::number(coluna); }

/// "Zona Eleitoral: 26 - Serra", to which the office reports; "" while the settings name none.
QString zonaEleitoral()
{
    return seHa("Zona Eleitoral: ",
                juntaPreenchidas({Config.CdZonaEleitoral.trimmed(), Config.NoZonaEleitoral.trimmed()}, " - "));
}

struct rptListaDeObitos : clsListagem {
    rptListaDeObitos(const QString &titulo, const QList<Dado> &dados)
        : clsListagem(titulo, {"lblCartorio", "lblTitulo", "lblParametros"}, true)
    {
        (*this)["lblCartorio"].texto = cartorioECidade();
        (*this)["lblTitulo"].texto = "Relação de Óbitos - " + titulo;
        QList<Coluna> quais;
        for (const Dado &dado : dados) quais << Coluna{dado.titulo, apelido(quais.size()), dado.largura};
        colunas(quais);
        detalhe.regua();
        fecho.rotulo("lblTotal", "");
    }
};

const QStringList legendas{"Ministério da Defesa", "T.R.E.", "Administração Fazendária",
                           "Relatório para Jornal ou Ministério da Saúde"};
} // namespace

frmRelatorioPadraoObito::frmRelatorioPadraoObito(ListaDeObitos lista, const char *nome)
    : clsJanela(nome, legendas[int(lista)]), m_lista(lista)
{
    lblAviso->setText("Este relatório deve ser impresso em papel A4.");
    pinta(lblAviso, Tinta::alerta);
    cmdConfirmar->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Período", ficha({{"Data do Registro de", linha({txtDtInicial, "até", txtDtFinal, mola()})}})), lblAviso,
                  botoes({cmdConfirmar, cmdRetornar})}));
    lblAviso->setVisible(lista == ListaDeObitos::Eleitoral);
    ao(cmdConfirmar, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRelatorioPadraoObito::imprime()
{
    const QDate inicio = txtDtInicial->data(), fim = txtDtFinal->data();
    if (!periodoCerto(inicio, fim)) return foca(txtDtInicial);
    const QList<Dado> dados = dadosDe(m_lista);
    QStringList colunas;
    for (const Dado &dado : dados) colunas << dado.sql + " AS " + apelido(colunas.size());
    const QString sql = R"(
        SELECT %1
        FROM OBITO
        LEFT JOIN OB_PAIS USING (ID)
        LEFT JOIN OB_ELEITOR USING (ID)
        WHERE dt_cadastro >= ? AND dt_cadastro < ? AND %2 AND %3
        ORDER BY no_pessoa COLLATE PT, nu_registro)";
    const clsRegistros obitos =
        clsBaseRc(Banco::OB).Executa(sql.arg(colunas.join(", "), Onde::obito, Onde::emVigor), {inicio, fim.addDays(1)});
    if (!achouRegistros(obitos)) return;

    rptListaDeObitos relatorio(windowTitle(), dados);
    relatorio["lblParametros"].texto = "Registrados de " + textoData(inicio) + " a " + textoData(fim);
    if (m_lista == ListaDeObitos::Eleitoral) relatorio["lblParametros"].texto += "     " + zonaEleitoral();
    relatorio["lblTotal"].texto = "Total: " + QString::number(obitos.RecordCount());
    relatorio.dados(obitos);
    relatorio.mostraModal();
}
