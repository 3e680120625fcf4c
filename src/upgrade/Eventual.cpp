#include "upgrade/Eventual.h"
#include "core/sessao.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include "platform/mensagens.h"
#include "platform/rotina.h"
#include "upgrade/degraus.h"
#include "upgrade/esquema.h"
#include "upgrade/taxas.h"
#include <QDate>

namespace {
clsBaseRc base(Banco banco = Banco::RC) { return clsBaseRc(banco); }

int leVersao(const char *tabela, const char *coluna)
{
    return base().Executa(QString("SELECT %1 FROM %2").arg(coluna, tabela)).valor(coluna).toInt();
}

bool temColuna(const char *tabela, const char *coluna)
{
    return base().Executa(QString("SELECT * FROM %1 WHERE 0").arg(tabela)).posicao(coluna) >= 0;
}

/// The workstation's own database holds work rows only: one step brings it from any version to the last.
void atualizaTemporario()
{
    if (!falhaDoBanco(int(Banco::TMP)).isEmpty()) return; // the start names what is missing
    const int ultima = 20;
    const int versao = temColuna("RC_USUARIO", "VERSAO_BANCO") ? leVersao("RC_USUARIO", "VERSAO_BANCO") : 0;
    if (versao >= ultima) {
        completaEsquema(Banco::TMP);
        return;
    }
    clsTransacao t({Banco::TMP});
    if (versao < 17) base(Banco::TMP).ExeCommand("DROP TABLE IF EXISTS tmp.TMP_OB_ADVFISC"); // its page was a number
    if (versao < 19) base(Banco::TMP).ExeCommand("DROP TABLE IF EXISTS tmp.TMP_BOLETIM");
    completaEsquema(Banco::TMP);
    base(Banco::TMP).ExeCommand("UPDATE RC_USUARIO SET VERSAO_BANCO = ?", {ultima});
    t.grava();
}

/// The first start with an office's databases: which seals, and how many, an act takes.
void primeiraVersao()
{
    const struct {
        int tipo, quantos;
        const char *atos;
    } selos[] = {
        {2, 1, "NU_ISENTO > 0"},
        {3, 0, "NU_ISENTO = 0 AND NU_PAGO = 0"},
        {4, 1, "NO_DESCRICAO LIKE '%ertidão%' AND CD_ATO NOT IN (11, 63, 79)"},
        {1, 1, "TIPO_SELO IS NULL"},
        {0, 0, "CD_ATO = 0"},
        {1, 1, "CD_ATO = 60"},
        {3, 10, "CD_ATO = 61"},
    };
    clsTransacao t({Banco::RC, Banco::FI});
    completaEsquema(Banco::RC, 1);
    completaEsquema(Banco::FI, 1);
    for (const auto &s : selos) // a later line overrides an earlier one
        base(Banco::FI).ExeCommand(QString("UPDATE SE_ATOS SET TIPO_SELO = ?, QTDE_SELO = ? WHERE ") + s.atos,
                                   {s.tipo, s.quantos});
    base().ExeCommand("UPDATE SISTEMA_CONFIG SET versao_banco = 1");
    t.grava();
}

/// Wholly or not at all. False too where another workstation was faster.
bool sobe(const Degrau &d)
{
    clsTransacao t(d.bancos);
    if (leVersao("SISTEMA_CONFIG", "versao_banco") != d.versao) return false;
    for (const Banco banco : d.bancos) completaEsquema(banco, d.versao + 1);
    if (d.dados) d.dados();
    base().ExeCommand("UPDATE SISTEMA_CONFIG SET versao_banco = ?", {d.versao + 1});
    return t.grava();
}

/// No fee table followed that of 2017: what was valid then has no end.
void validadeSemFim()
{
    if (!falhaDoBanco(int(Banco::FI)).isEmpty()) return;
    const QString vencidos = "SELECT 1 FROM %1 WHERE DT_VALFIN >= '2016-12-31' AND DT_VALFIN < '9999-12-31' LIMIT 1";
    if (!base().Executa(vencidos.arg("SE_ATOS")).RecordCount() && !base().Executa(vencidos.arg("SE_ATOS_GRUPO")).RecordCount())
        return;
    clsTransacao t({Banco::RC, Banco::FI});
    Eventual::prolongaValidade();
    t.grava();
}
} // namespace

bool Eventual::AtualizaVersaoBanco(const Aviso &avisa)
{
    return rotina(true, [&] {
        if (!base().Conecta()) return true;
        atualizaTemporario();
        if (!temColuna("SISTEMA_CONFIG", "versao_banco")) primeiraVersao();
        VerBanco = leVersao("SISTEMA_CONFIG", "versao_banco");
        for (const Banco banco :
             {Banco::RC, Banco::NA, Banco::CA, Banco::OB, Banco::FI, Banco::LivroE, Banco::Notas, Banco::Lavratura})
            completaEsquema(banco, VerBanco);
        validadeSemFim();

        avisa("");
        const Degrau *d = degrau(VerBanco);
        const bool tabelaDe2017 = VerBanco == 129 || VerBanco == 130;
        if (!d || (tabelaDe2017 && Estacao::hoje().year() != 2017)) return true;
        avisa(d->aviso);
        if (!sobe(*d) || d->segue) return true;
        mensagem("Devido às atualizações o sistema será fechado!!\n"
                 "Este procedimento é normal e pode ocorrer outras vezes, clique no ícone novamente.");
        return false;
    });
}
