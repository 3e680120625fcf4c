#include "fees_seals/cobranca.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "fees_seals/atos.h"
#include "fees_seals/clsSelos.h"
#include "platform/Estacao.h"
#include "platform/mensagens.h"

/// The acts to be charged. A group's seals name its first act other than the data processing.
static clsRegistros atos(const Cobranca &c)
{
    if (!c.grupo)
        return clsBaseRc(Banco::FI).Executa(
            "SELECT cd_ato, no_descricao, tipo_selo, valor_ato, qtde_selo FROM SE_ATOS WHERE cd_ato = ?", {c.ato});
    return clsBaseRc(Banco::FI).Executa(
        "SELECT cd_ato, no_descricao, tipo_selo, valor_ato FROM SE_ATOS_GRUPO G JOIN SE_ATOS A USING (cd_ato) "
        "WHERE G.cd_grupo = ? ORDER BY cd_ato = ?, G.ID",
        {c.grupo, atoProcessamento});
}

static int vezes(const Cobranca &c) { return c.reutiliza.isEmpty() ? std::max(1, c.quantidade) : int(c.reutiliza.size()); }

static Emolumentos cadaVez(const Cobranca &c)
{
    if (c.gratuito || c.modo == Cobranca::SomenteSelo) return {};
    return c.grupo ? emolumentosGrupo(c.grupo, c.ocorrencias) : emolumentosAto(c.ato, c.ocorrencias);
}

/// How many seals share the price of one act. Each seal of a group stands for the whole group.
static int selosPorAto(const Cobranca &c) { return c.grupo ? 1 : std::max(1, atos(c).valor("qtde_selo").toInt()); }

TipoSelo Cobranca::tipoSelo() const
{
    if (tipoEscolhido) return *tipoEscolhido;
    return TipoSelo(atos(*this).valor("tipo_selo").toInt());
}

Emolumentos Cobranca::valor() const
{
    const Emolumentos inteiro = cadaVez(*this);
    const int partes = selosPorAto(*this);
    Emolumentos soma;
    for (int i = 0; i < vezes(*this); ++i) soma += inteiro.parte({i % partes + 1, partes});
    return soma;
}

QStringList Cobranca::semValor() const
{
    QStringList faltam;
    if (gratuito || modo == SomenteSelo) return faltam;
    for (const auto &a : atos(*this))
        if (a.valor("valor_ato").toDouble() <= 0 && a.valor("cd_ato").toInt() != atoCertidaoGratuita)
            faltam << a["cd_ato"] + " - " + a["no_descricao"];
    return faltam;
}

QString Cobranca::impedimento() const
{
    if (!dtLancto.isValid()) return "O campo Data de Lançamento é obrigatório !";
    const clsRegistros a = atos(*this);
    if (!a.RecordCount()) return grupo ? "Selecione um Grupo válido !" : "Selecione um Ato válido !";
    if (!reutiliza.isEmpty()) {
        for (const Selo &s : reutiliza)
            if (!clsBaseRc(Banco::FI)
                     .Executa(
                         "SELECT 1 FROM SE_SELOS WHERE NU_SELO = ? AND ANO_CAD = ? AND CD_LOTE = ? AND CD_SITUACAO IN (?, ?)",
                         {s.numero, s.ano, s.lote, seloLivre, seloEstornado})
                     .RecordCount())
                return "Este selo não pode ser reutilizado, está cancelado ou ativo !";
        return "";
    }
    return modo == SomenteDae ? "" : faltaSelo(tipoSelo(), vezes(*this));
}

/// One launch. That of a group has a detail for each member, and these add up to it.
static bool lanca(const Cobranca &c, qint64 id, const Emolumentos &e)
{
    const bool comRegistro = !c.reutiliza.isEmpty() && !c.notas;
    const auto registro = [&](const QString &texto) { return comRegistro ? QVariant(texto.trimmed()) : QVariant(); };
    if (clsBaseRc(Banco::FI).ExeCommand(
            "INSERT INTO SE_LANCAMENTO (ID, DT_MOVTO, COD_ATO, VR_RECOLHER, VR_RECOMPE, VR_EMOLUMENTOS, ID_TICKET, "
            "SE_TERMO, SE_LIVRO, SE_FOLHA) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
            {id, c.dtLancto, c.grupo ? c.grupo : c.ato, e.fiscalizacao / 100.0, e.farpen / 100.0, e.emol / 100.0, c.ticket,
             registro(c.termo), registro(c.livro), registro(c.folha)}) != 1)
        return false;
    if (!c.grupo) return true;
    for (const AtoComPreco &membro : atosDoGrupo(c.grupo, c.ocorrencias))
        clsBaseRc(Banco::FI).ExeCommand(
            "INSERT INTO SE_LANCAMENTO_DETALHE (ID_LANCTO, COD_ATO, VR_RECOLHER, VR_EMOLUMENTO, VR_RECOMPE) VALUES (?, ?, ?, ?, "
            "?)",
            {id, membro.ato, membro.valor.fiscalizacao / 100.0, membro.valor.emol / 100.0, membro.valor.farpen / 100.0});
    return true;
}

/// A charge without seals still needs a row that ties its launch to the record.
static bool marcaSemSelo(const Cobranca &c, int n, qint64 lancamento)
{
    const QDateTime agora = Estacao::agora();
    const QString termo = c.processo ? QString::number(c.processo) : c.termo;
    const QString livro = c.processo ? clsSelos::livroDoProcesso : c.livro.trimmed();
    return clsBaseRc(Banco::FI).ExeCommand(
               "INSERT INTO SE_SELOS (NU_SELO, id_lancto, CD_ATO, cd_grupo, NU_TERMO, NU_LIVRO, NU_FOLHA, "
               "DT_REGISTRO, DT_LANCTO, "
               "HO_LANCTO, no_observacao, usuario_lancto, micro_lancto, qtde_ocorrencia, CD_SITUACAO) "
               "VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
               {Config.Micro.left(6) + agora.toString("ddMMyyHHmmss") + comZeros(n + 2, 2), lancamento,
                c.grupo ? QVariant() : c.ato, c.grupo ? c.grupo : QVariant(), termoDoSelo(termo), livro, c.folha.trimmed(),
                c.dtRegistro.isValid() ? c.dtRegistro : QVariant(), c.dtLancto, agora.toString("HH:mm"), c.observacao,
                Config.Usuario, Config.Micro, std::max(1, c.ocorrencias), seloUsado}) == 1;
}

static QVariantMap uso(const Cobranca &c, qint64 ato)
{
    QVariantMap v{{"CD_ATO", ato},
                  {"cd_grupo", c.grupo},
                  {"NU_TERMO", termoDoSelo(c.termo)},
                  {"NU_LIVRO", c.livro.trimmed()},
                  {"NU_FOLHA", c.folha.trimmed()},
                  {"DT_LANCTO", c.dtLancto},
                  {"HO_LANCTO", Estacao::agora().toString("HH:mm")},
                  {"no_observacao", c.observacao},
                  {"usuario_lancto", Config.Usuario},
                  {"micro_lancto", Config.Micro},
                  {"qtde_ocorrencia", std::max(1, c.ocorrencias)},
                  {"ATO_GRATUITO", int(c.gratuito)},
                  {"VALOR_REF", c.valorRef},
                  {"NUM_IMOVEIS", c.numImoveis},
                  {"VALOR_AVALIA", c.valorAvaliacao},
                  {"TIPO_SERVICO", siglaDe(c.notas ? Servico::Notas : Servico::RegistroCivil)},
                  {"CERTIDAO_TIPO", c.tipoCertidao.trimmed().toUpper()},
                  {"FIRMA_TIPO", c.firmaTipo.trimmed()}};
    if (c.dtRegistro.isValid()) v["DT_REGISTRO"] = c.dtRegistro;
    if (c.gratuito) v["OBS_ATO"] = c.motivoGratuito;
    if (c.averbacao) v["id_avb"] = c.id;
    return v;
}

/// Everything of a charge, inside the bracket.
static bool guarda(Cobranca &c)
{
    const clsRegistros ato = atos(c);
    const bool semSelo = c.modo == Cobranca::SomenteDae && c.reutiliza.isEmpty();
    c.selos = c.reutiliza;
    if (c.selos.isEmpty() && !semSelo) c.selos = proximosSelos(c.tipoSelo(), vezes(c));
    c.lancamento = 0;
    c.ticket = Functions::ProximoTicket();
    const clsRegistros contador = clsBaseRc(Banco::FI).Executa("SELECT ID_LANCTO, ID_NOTA_XML FROM CONTADOR");
    qint64 lancamento = std::max(1ll, contador.valor("ID_LANCTO").toLongLong()),
           nota = contador.valor("ID_NOTA_XML").toLongLong();
    const Emolumentos inteiro = cadaVez(c);
    const int partes = selosPorAto(c);
    QVariantMap valores = uso(c, ato.valor("cd_ato").toLongLong());
    QList<SituacaoSelo> de{seloLivre};
    if (!c.reutiliza.isEmpty()) de << seloEstornado;
    for (int i = 0; i < vezes(c); ++i) {
        const ParteDoAto parte{i % partes + 1, partes};
        const Emolumentos taxas = inteiro.parte(parte);
        qint64 id = 0;
        if (taxas.algum()) {
            id = lancamento;
            ++lancamento;
            if (!c.lancamento) c.lancamento = id;
            if (!lanca(c, id, taxas)) return false;
        }
        if (semSelo) {
            if (!marcaSemSelo(c, i, id)) return false;
            continue;
        }
        valores["id_lancto"] = id;
        ++nota;
        valores["id_nota_xml"] = nota;
        valores["NU_PARTE"] = parte.numero;
        valores["QTDE_PARTES"] = parte.partes;
        if (!c.clientes.isEmpty()) valores["FCL_CO_CLIENTE"] = c.clientes[i % c.clientes.size()];
        if (!estampaSelo(c.selos.value(i), valores, de)) return false;
    }
    return c.ticket &&
           clsBaseRc(Banco::FI).ExeCommand("UPDATE CONTADOR SET ID_LANCTO = ?, ID_NOTA_XML = ?", {lancamento, nota}) == 1 &&
           entraNoCaixa(c.parcelas, {c.tipoOrigem, c.id, c.ticket, QString::number(c.grupo ? c.grupo : c.ato), c.descricao});
}

bool Cobranca::grava()
{
    QString recusa;
    {
        clsTransacao t({Banco::RC, Banco::FI});
        if (!t.aberta()) return false;
        recusa = impedimento(); // again: another workstation may have taken the seals since the clerk was asked
        if (recusa.isEmpty() && guarda(*this) && t.grava()) return true;
    }
    selos.clear();
    ticket = 0;
    lancamento = 0;
    mensagem(recusa.isEmpty() ? "Houve um erro grave de ativação de SELO" : recusa, Icone::Critico,
             recusa.isEmpty() ? "Ativação não efetuada" : "");
    return false;
}
