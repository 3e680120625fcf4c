#include "reference/cartorios.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

static clsRegistros le(const QString &sql, const QVariant &valor)
{
    clsBaseRc base(Banco::RC);
    return base.Executa(sql, {valor});
}

clsRegistros cartorio(qint64 codigo) { return le("SELECT * FROM SISTEMA_CARTORIOS WHERE ID = ?", codigo); }

qint64 cartorioProprio()
{
    if (CAIXAPOSTAL.isEmpty()) return 0; // many offices have none
    return le("SELECT ID FROM SISTEMA_CARTORIOS WHERE cd_caixa_postal = ? COLLATE PT ORDER BY ID", CAIXAPOSTAL)["ID"]
        .toLongLong();
}

static QString junta(QStringList partes, const QString &entre) // leaves out what is empty
{
    partes.removeAll("");
    return partes.join(entre);
}

enum Forma { Casamento, Obito, Habilitacao, Averbacao, LivroE, Intranet };

static QStringList textos(Forma forma, const clsRegistros &c)
{
    const auto t = [&](const char *nome) { return c.valor(nome).toString(); }; // as stored: most end with a blank
    const auto se = [&](const char *antes, const char *nome) { return c[nome].isEmpty() ? "" : antes + t(nome); };
    const QString codigo = c["ID"], nome = t("no_cartorio"), rua = t("ender_cartorio");
    const QString cidade = t("cidade_cartorio"), uf = t("estado_cartorio");
    switch (forma) {
    case Casamento: return {codigo, nome, rua + se(" CEP: ", "cep_cartorio"), cidade, uf, c["cd_caixa_postal"]};
    case Obito:
        return {codigo, nome,
                junta({junta({c["ender_cartorio"], c["bairro_cartorio"]}, ", "), junta({cidade.trimmed(), uf.trimmed()}, " - "),
                       se("CEP: ", "cep_cartorio").trimmed()},
                      "\n"),
                c["cd_caixa_postal"]};
    case Habilitacao: return {codigo, nome};
    case Averbacao: return {codigo, nome, cidade + '-' + uf};
    case LivroE:
        return {codigo, nome, rua + se(", ", "bairro_cartorio") + se(" CEP:", "cep_cartorio"), cidade, uf, t("cd_caixa_postal")};
    case Intranet: return {nome + '-' + codigo, QString::number(Config.CodServentia)};
    }
    return {};
}

static const QString notas =
    "txtCodCartorioNotas txtNomeCartNotas txtEnderCartorioNotas txtCidadeCartorioNotas txtUFCartorioNotas ";
static const QString noivo1 =
    "txtCdCartNoivo1 txtCartNoivo(0) txtEndCartNoivo(0) txtCidadeCartNoivo(0) txtUfCartNoivo(0) txtCaixaPostal1";
static const QString noiva1 =
    "txtCdCartNoiva1 txtCartNoiva(1) txtEndCartNoiva(1) txtCidadeCartNoiva(1) txtUfCartNoiva(1) txtCaixaPostal1";
static const struct {
    QString alvo, janela;
    Forma forma;
    QString campos; // in the order of the texts
} alvos[] = {
    {"NOIVO1", "frmComunicNoivo", Casamento, noivo1},
    {"NOIVO2", "frmComunicNoivo", Casamento,
     "txtCdCartNoivo2 txtCartNoivo(1) txtEndCartNoivo(1) txtCidadeCartNoivo(1) txtUfCartNoivo(1) txtCaixaPostal2"},
    {"NOIVA1", "frmComunicNoiva", Casamento, noiva1},
    {"NOIVA2", "frmComunicNoiva", Casamento,
     "txtCdCartNoiva2 txtCartNoiva(2) txtEndCartNoiva(2) txtCidadeCartNoiva(2) txtUfCartNoiva(2) txtCaixaPostal2"},
    {"OBITO1", "frmObito", Obito, "txtCodCartorioNA txtCartorioNA txtEnderCartorioNA"},
    {"OBITO2", "frmObito", Obito, "txtCodCartorioCA txtCartorioCA txtEnderCartorioCA"},
    // The office that holds a birth, known by its code: it tells more than one picked from the list.
    {"NASC_NOIVO", "frmComunicNoivo", LivroE, noivo1},
    {"NASC_NOIVA", "frmComunicNoiva", LivroE, noiva1},
    {"NASC_OBITO", "frmObito", Obito, "txtCodCartorioNA txtCartorioNA txtEnderCartorioNA txtCaixaPostal1"},
    {"HABNOIVO", "frmCasamento", Habilitacao, "txtCartHabilitNoivo txtNomeCartHabilitNoivo"},
    {"HABNOIVA", "frmCasamento", Habilitacao, "txtCartHabilitNoiva txtNomeCartHabilitNoiva"},
    {"CARTREGISTRO", "frmAverbacoes", Averbacao, "txtCdCartRegistro txtNoCartRegistro txtCidadeCartRegistro"},
    {"CARTESCRITURA", "frmAverbacoes", Averbacao, "txtCdCartEscritura txtNoCartEscritura txtCidadeCartEscritura"},
    {"AUSENCIA", "frmLivroE_Ausencia", LivroE, notas + "txtCaixaPostal2"},
    {"INTERDICAO", "frmLivroE_Interdicao", LivroE, notas + "txtCaixaPostal2"},
    {"EMANCIPACAONOTAS", "frmLivroE_Emancipacao", LivroE, notas + "txtCaixaPostalNotas"},
    {"EMANCIPACAONA", "frmLivroE_Emancipacao", LivroE,
     "txtCodCartorioNA txtNomeCartNa txtEnderCartorioNA txtCidadeCartorioNA txtUfCartorioNA txtCaixaPostalNa"},
    {"TNASCIMENTO", "frmLivroE_Transcricao_Nascimento", LivroE, notas + "txtCaixaPostal2"},
    {"TRANSCRICAO_CA_NOIVO", "frmLivroE_TranscricaoCasamento", LivroE,
     "txtCdCartNoivo2 txtCartNoivo txtEndCartNoivo txtCidadeCartNoivo txtUfCartNoivo txtCaixaPostalNoivo"},
    {"TRANSCRICAO_CA_NOIVA", "frmLivroE_TranscricaoCasamento", LivroE,
     "txtCdCartNoiva2 txtCartNoiva txtEndCartNoiva txtCidadeCartNoiva txtUfCartNoiva txtCaixaPostalNoiva"},
    {"TRANSCRICAO_OBITO", "frmLivroE_TranscricaoObito", LivroE, notas + "txtCaixaPostal2"},
    {"IntranetCasamentoCivil", "frmIntranet", Intranet, "Destinatario1 Remetente1"},
    {"IntranetCasamentoReligioso", "frmIntranet", Intranet, "Destinatario Remetente"},
};

void entregaCartorio(const QString &alvo, const clsRegistros &cartorio)
{
    for (const auto &a : alvos) {
        const auto destino = a.alvo == alvo && cartorio.RecordCount() ? janela(a.janela) : nullptr;
        if (!destino) continue;
        const QStringList campos = a.campos.split(' '), valores = textos(a.forma, cartorio);
        for (int i = 0; i < campos.size(); ++i) preenche(destino.get(), {{campos[i], valores[i]}});
        if (a.forma == Intranet) destino->setProperty("DestinoIntranet", cartorio["ID"]);
    }
}

void escolheCartorio(const QString &alvo)
{
    const auto lista = janela("frmCartorios");
    lista->Acao = 2;
    lista->Tag = alvo;
    lista->mostraModal();
}
