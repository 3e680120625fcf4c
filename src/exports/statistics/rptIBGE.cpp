#include "exports/statistics/rptIBGE.h"
#include "core/sessao.h"
#include "platform/clsRelatorio.h"

namespace {
class rptIBGE : public clsRelatorio {
protected:
    explicit rptIBGE(const QString &legenda) : clsRelatorio(legenda, true)
    {
        cabecalho.linha({{"", "lblCab"}, {"%p / %P", ""}}).rotulo("lblCart", "").regua();
        rodape.rotulo("", QString(104, '-') + "> Vessora - Automação de Cartórios");
        cabecalho.letra("Arial", 7);
        detalhe.letra("Arial", 7);
    }
};

struct rptIBGEna : rptIBGE {
    rptIBGEna() : rptIBGE("IBGE-NASCIMENTOS")
    {
        colunas({{"TERMO", "termo", 750},
                 {"DT.REGISTRO", "dia", 1200},
                 {"DT_NAS.", "dt_nascimento", 1000},
                 {"LOC", "cd_tipo_local", 480},
                 {"UF", "no_estado", 400},
                 {"CIDADE DE NASCIMENTO", "no_cidade", 2900},
                 {"GEM.", "cd_gemeo", 550},
                 {"SEX", "cd_sexo", 480},
                 {"UFPAI", "no_estado_pai", 620},
                 {"UFMAE", "no_estado_mae", 720},
                 {"CIPAI", "cd_estcivil_pai", 580},
                 {"CIMAE", "cd_estcivil_mae", 660},
                 {"UF", "no_uf_ender_mae", 400},
                 {"CIDADE RESIDÊNCIA DA MÃE", "no_cidade_ender_mae", 2900},
                 {"IDA", "nu_idade_mae", 450},
                 {"NRO.DN", "nu_dn", 1700}});
    }
};

struct rptIBGEca : rptIBGE {
    rptIBGEca() : rptIBGE("CASAMENTOS - IBGE")
    {
        colunas({{"DT.INSCRI", "registro", 950},
                 {"TERMO", "termo", 700},
                 {"LIVRO", "nu_livro", 950},
                 {"DT.PROCE.", "dt_processo", 980},
                 {"DT.CAS.", "celebracao", 950},
                 {"E.CIV.", "estcivil_noivo", 900},
                 {"", "estcivil_noiva", 900},
                 {"", "uf_natural_noivo", 380},
                 {"NATURALIDADE NOIVO", "naturalidade_noivo", 2000},
                 {"", "uf_natural_noiva", 380},
                 {"NATURALIDADE NOIVA", "naturalidade_noiva", 2000},
                 {"", "estado_res_noivo", 380},
                 {"RESIDENCIA DO NOIVO", "cidade_res_noivo", 2000},
                 {"", "estado_res_noiva", 380},
                 {"RESIDENCIA DA NOIVA", "cidade_res_noiva", 2000}});
    }
};

struct rptIBGEob : rptIBGE {
    rptIBGEob() : rptIBGE("IBGE - ÓBITO")
    {
        colunas({{"LIVRO", "nu_livro", 1000},
                 {"TERMO", "termo", 900},
                 {"DT.CAD.", "dia", 1100},
                 {"DT.FALEC.", "dt_falecimento", 1100},
                 {"CAUSA", "cd_causa_morte", 800},
                 {"LOCAL", "cd_local_falecimento", 800},
                 {"", "estado_res_pessoa", 400},
                 {"CIDADE  RESIDENCIA", "cidade_res_pessoa", 3200},
                 {"SEXO", "cd_sexo", 700},
                 {"IDADE", "idade_pessoa", 700},
                 {"TIPO", "tipo_idade", 700},
                 {"EST.CIVIL", "est_civil_pessoa", 1000},
                 {"EST.NAT.", "est_natural_pessoa", 1000},
                 {"GUIA", "nu_guia", 2500}});
        fecho.letra("Courier New", 7)
            .rotulo("", "+-------------------------------------------------+ LEGENDAS "
                        "+----------------------------------------------------+");
        legenda("Causa Morte: ", {"1 - Natural", "2 - Violenta", "9 - Ignorado"});
        legenda("Local de Falecimento: ", {"0 - Hospital", "1 - Via Pública", "2 - Domicílio", "3 - Outro Local",
                                           "4 - Outros Estab.Saúde", "5 - Local Ignorado", "6 - Outros", "7 - Ignorado"});
        legenda("Tipo de Idade: ", {"0  - anos", "1  - dias", "2  - horas", "3  - meses", "4  - minutos", "5  - ignorado",
                                    "6  - anos aproximadamente", "7  - dias aproximadamente", "8  - horas aproximadamente",
                                    "9  - meses aproximadamente", "10 - minutos aproximadamente"});
        legenda("Estado Civil: ", {"1 - casado", "2 - desquitado", "3 - divorciado", "4 - viúvo", "5 - solteiro",
                                   "6 - separado judicialmente", "7 - união consensual", "8 - ignorado"});
        legenda("Sexo: ", {"0 - Ignorado", "1 - Masculino", "2 - Feminino"});
    }
    void legenda(const QString &grupo, const QStringList &codigos)
    {
        fecho.rotulo("", grupo + codigos.first());
        for (const QString &codigo : codigos.mid(1)) fecho.rotulo("", QString(grupo.size(), ' ') + codigo);
    }
};

struct rptIBGEnat : rptIBGE {
    rptIBGEnat() : rptIBGE("IBGE - NATIMORTO")
    {
        colunas({{"LIVRO", "nu_livro", 1200},
                 {"TERMO", "termo", 900},
                 {"DT.CAD.", "dia", 1100},
                 {"DT.FALEC.", "dt_falecimento", 1100},
                 {"CAUSA", "", 800},
                 {"LOCAL", "cd_local_falecimento", 800},
                 {"", "estado_res_pessoa", 400},
                 {"CIDADE", "cidade_res_pessoa", 3200},
                 {"SEXO", "cd_sexo", 700},
                 {"IDADE", "idade_pessoa", 700},
                 {"TIPO", "tipo_idade", 700},
                 {"EST.NAT.", "est_natural_pessoa", 1000},
                 {"GUIA", "nu_guia", 3000}});
    }
};

template <class Relatorio>
void mostra(const QString &titulo, const clsRegistros &atos)
{
    const QString cidade = Config.NoCidade.trimmed();
    const QString distrito = Config.noDistrito.trimmed();
    Relatorio relatorio;
    relatorio["lblCab"].texto = titulo;
    relatorio["lblCart"].texto =
        Config.NoCartorio + ' ' + (distrito == cidade ? "" : distrito) + cidade + '-' + Config.NoEstado.trimmed();
    relatorio.dados(atos);
    relatorio.mostraModal();
}
} // namespace

void Ibge::mostraLista(Tipo tipo, const Trimestre &trimestre)
{
    static constexpr std::array relatorios{mostra<rptIBGEna>, mostra<rptIBGEca>, mostra<rptIBGEob>, mostra<rptIBGEnat>};
    const clsRegistros atos = seleciona(tipo, Selecao::Lista, trimestre);
    if (atos)
        relatorios[tipo](
            QString("IBGE - Registros de %1 %2/%3").arg(nomesDosTipos[tipo]).arg(trimestre.numero).arg(trimestre.ano), atos);
}
