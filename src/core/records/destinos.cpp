#include "core/records/destinos.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/records/codigos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"

namespace Comunicacao {
const Livro &livro(Ato ato)
{
    static const Livro casamentos{"CA",
                                  Banco::CA,
                                  "CASAMENTO JOIN CA_COMPLEMENTO USING (nu_sequencia)",
                                  "CA_COMPLEMENTO",
                                  "nu_sequencia",
                                  "dt_casamento",
                                  "cd_situacao_termo",
                                  "dia, chave",
                                  "CA_INTRANET_LOG"};
    static const Livro obitos{"OB",          Banco::OB, "OBITO JOIN OB_PAIS USING (ID)",
                              "OBITO",       "ID",      "dt_cadastro",
                              "cd_situacao", "chave",   "OB_INTRANET_LOG"};
    return ato == Ato::Casamento ? casamentos : obitos;
}

QList<Destino> destinos(Ato ato, Conjuges de)
{
    static const QList<Destino> noivo{
        {Pessoa::Noivo, true, "no_noivo", "cd_cart_noivo", "cd_cart_intranet_noivo1", "nu_regnasci_noivo", "nu_livronasci_noivo",
         "nu_folhanasci_noivo", "dt_regnasci_noivo", "nu_comunicnoivo", "nu_intranet_comunicnoivo", "Nasc. Noivo", "Na.Noivo",
         "Reg.NASCIMENTO NOIVO: ", " Ele Nascimento: "},
        {Pessoa::Noivo, false, "no_noivo", "cd_cart_noivo2", "cd_cart_intranet_noivo2", "nu_termo_noivo2", "nu_livro_noivo2",
         "nu_folha_noivo2", "dt_regis_noivo2", "nu_comunicnoivo2", "nu_intranet_comunicnoivo2", "Cas. Noivo", "Ca.Noivo",
         "Reg.:CASAMENTO NOIVO: ", " Ele Casamento : "}};
    static const QList<Destino> noiva{
        {Pessoa::Noiva, true, "no_noiva", "cd_cart_noiva", "cd_cart_intranet_noiva1", "nu_regnasci_noiva", "nu_livronasci_noiva",
         "nu_folhanasci_noiva", "dt_regnasci_noiva", "nu_comunicnoiva", "nu_intranet_comunicnoiva", "Nasc. Noiva", "Na.Noiva",
         "Reg.NASCIMENTO NOIVA: ", " Ela Nascimento: "},
        {Pessoa::Noiva, false, "no_noiva", "cd_cart_noiva2", "cd_cart_intranet_noiva2", "nu_termo_noiva2", "nu_livro_noiva2",
         "nu_folha_noiva2", "dt_regis_noiva2", "nu_comunicnoiva2", "nu_intranet_comunicnoiva2", "Cas. Noiva", "Ca.Noiva",
         "Reg.:CASAMENTO NOIVA: ", " Ela Casamento : "}};
    static const QList<Destino> falecido{
        {Pessoa::Falecido, true, "no_pessoa", "cd_cartorio_na", "cd_cart_intranet_na", "nu_reg_na", "nu_livro_na", "nu_pag_na",
         "dt_reg_na", "NU_COMUNIC1", "nu_intranet_comunic1", "Nasc.", "Na.", "NASCIMENTO: ", "       Anotação: "},
        {Pessoa::Falecido, false, "no_pessoa", "cd_cartorio_ca", "cd_cart_intranet_ca", "nu_reg_ca", "nu_livro_ca", "nu_pag_ca",
         "dt_reg_ca", "NU_COMUNIC2", "nu_intranet_comunic2", "Cas.", "Ca.", "CASAMENTO: ", "      Anotação: "}};
    if (ato == Ato::Obito) return falecido;
    if (de == Conjuges::Ambos) return noivo + noiva;
    return de == Conjuges::Noivo ? noivo : noiva;
}

static QList<Destino> destinosDe(Pessoa pessoa)
{
    if (pessoa == Pessoa::Falecido) return destinos(Ato::Obito);
    return destinos(Ato::Casamento, pessoa == Pessoa::Noivo ? Conjuges::Noivo : Conjuges::Noiva);
}

Destino nascimentoDe(Pessoa pessoa) { return destinosDe(pessoa).first(); }
Destino casamentoDe(Pessoa pessoa) { return destinosDe(pessoa).last(); }

clsRegistros seleciona(Ato ato, Situacao situacao, const QList<Condicao> &condicoes, const QString &ordem, const QString &mais)
{
    const Livro &l = livro(ato);
    QStringList testes;
    QVariantList valores;
    for (const Condicao &condicao : condicoes) {
        testes << '(' + condicao.sql + ')';
        valores += condicao.valores;
    }
    if (situacao == Situacao::EmVigor) testes << QString("coalesce(%1, 0) = 0").arg(l.situacao);
    const QString sql =
        QString("SELECT *, %1 AS chave, %2 AS dia FROM %3 %4 WHERE %5 ORDER BY %6")
            .arg(l.chave, l.dia, l.tabelas, mais, testes.join(" AND "), ordem.isEmpty() ? QString(l.ordem) : ordem);
    return leituraExigida(l.banco, sql, valores);
}

Condicao algum(const QList<Destino> &destinos, const char *Destino::*coluna, const QString &teste)
{
    QStringList testes;
    for (const Destino &destino : destinos) testes << teste.arg(destino.*coluna);
    return {testes.join(" OR "), {}};
}

Condicao doTipo(TipoCasamento tipo) { return {Onde::casamento(tipo), {}}; }

void carimba(Ato ato, qint64 chave, const char *colunaDoNumero, qint64 numero, const char *colunaDoDia)
{
    const Livro &l = livro(ato);
    clsBaseRc(l.banco).ExeCommand(
        QString("UPDATE %1 SET %2 = ?, %3 = ? WHERE %4 = ?").arg(l.carimbada, colunaDoNumero, colunaDoDia, l.chave),
        {numero, Estacao::hoje(), chave});
}

QString diaDe(const Linha &linha, const char *coluna) { return campoDe(linha, coluna).section(' ', 0, 0); }

QString diaDe(const Linha &casamento, DiaDoCasamento qual, const char *unica)
{
    return diaDe(casamento, colunaDoDia(qual, casamento, unica));
}

qint64 numeroDe(const Linha &linha, const char *coluna)
{
    return linha[coluna].startsWith(u'-') ? 0 : Functions::Valor(linha[coluna]);
}

Ob::Sexo sexoDe(const Linha &obito) { return Ob::Sexo(numeroDe(obito, "cd_sexo")); }

} // namespace Comunicacao
