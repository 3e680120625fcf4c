#include "search/frmPesquisaUnificada.h"
#include "core/records/codigos.h"
#include "core/records/observacoes.h"
#include "core/records/registro.h"
#include "platform/clsBaseRc.h"
#include "platform/estilo.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"
#include "search/frmPesquisaObito.h"
#include <QScopeGuard>

using Linha = clsRegistros::Linha;

/// How one book is searched, and what the window tells of its records.
struct LivroPesquisado {
    QCheckBox *frmPesquisaUnificada::*opcao;
    const char *nome;
    Banco banco;                                ///< its number is also the one that annotations carry
    const char *vazio;                          ///< stands for a missing term, book or page
    const char *registros;                      ///< the query, in which ?1 is the name
    QVariantList (*informacoes)(const Linha &); ///< the two texts of "Informações do Registro"
};

// The names are searched in their index; only the records found are read.
static const LivroPesquisado livros[] = {
    {&frmPesquisaUnificada::chkPesquisaNA, "Nascimento", Banco::NA, "",
     R"(
        SELECT n.ID AS chave, no_pessoa AS nome, coalesce(cd_registro, 0) AS termo, nu_livro, nu_folha, tela, texto,
            no_pai, no_mae, dt_registro, dt_nascimento, n.cd_situacao AS situacao
        FROM NASCIMENTO AS n
        LEFT JOIN NA_PAIS AS p ON p.ID = n.ID
        LEFT JOIN NA_ANOAVE AS a ON a.ID = n.ID
        WHERE n.ID IN nome_like('NASCIMENTO', 'no_pessoa', '%' || ?1))", // a birth is found by any part of its name
     [](const Linha &r) {
         return QVariantList{"Pai: " + r["no_pai"] + " Mãe:" + r["no_mae"],
                             "Dt.Registro:" + r["dt_registro"] + " Dt.Nascimento:" + r["dt_nascimento"]};
     }},
    {&frmPesquisaUnificada::chkPesquisaOB, "Óbito", Banco::OB, "",
     R"(
        SELECT ID AS chave, no_pessoa AS nome, nu_registro AS termo, nu_livro, nu_folha, tela, obs AS texto,
            dt_falecimento, hora_falecimento, nu_guia, local_sepultamento, cd_situacao AS situacao
        FROM OBITO
        WHERE ID IN nome_like('OBITO', 'no_pessoa', ?1))",
     [](const Linha &r) {
         return QVariantList{"Data do Falecimento:" + r["dt_falecimento"] +
                                 " - Hora do Falecimento:" + r["hora_falecimento"].section(':', 0, 0),
                             " - D.O.:" + r["nu_guia"] + " - Local do Sepultamento:" + r["local_sepultamento"]};
     }},
    {&frmPesquisaUnificada::chkPesquisaCA, "Casamento", Banco::CA, " ",
     R"(
        SELECT nu_sequencia AS chave, trim(coalesce(no_noivo, '')) || ' - ' || trim(coalesce(no_noiva, '')) AS nome,
            nu_registro AS termo, nu_livro, nu_folha, tela, dt_casamento, dt_nasc_noivo, dt_nasc_noiva,
            no_obs, no_observacao, no_observacao_2, no_observacao_3, no_observacao_4, no_observacao_5,
            coalesce(cd_tipo_cas, -1) AS tipo, dt_inscr_religioso, cd_situacao_termo AS situacao
        FROM CASAMENTO
        WHERE nu_sequencia IN nome_like('CASAMENTO', 'no_noivo', ?1)
            OR nu_sequencia IN nome_like('CASAMENTO', 'no_noiva', ?1))",
     [](const Linha &r) {
         const QString tipo = tiposDeCasamento().value(r["tipo"].toInt());
         return QVariantList{"Data do Casamento:" + r["dt_casamento"] + " - Dt de Nasc. do Noivo:" + r["dt_nasc_noivo"] +
                                 " - Dt de Nasc. da Noiva:" + r["dt_nasc_noiva"],
                             (tipo.isEmpty() ? tipo : " - Tipo do Casamento: " + tipo + ' ') +
                                 " - Data Inscrição Religioso: " + r["dt_inscr_religioso"]};
     }},
};

static clsRegistros procura(const LivroPesquisado &livro, const QString &nome)
{
    const QString comAverbacoes = R"(
        SELECT r.*, (
            SELECT group_concat(
                coalesce(strftime('%d/%m/%Y', DT_AVB), DT_AVB, '') || ' - ' || trim(coalesce(NOME_AVB, '')) || ';' || char(10), '')
            FROM AV_CADASTRO
            WHERE id_destino = r.chave AND CD_DESTINO = ?2) AS averbacoes
        FROM (%1) AS r)";
    return clsBaseRc(livro.banco).Executa(comAverbacoes.arg(livro.registros), {nome, int(livro.banco)});
}

/// A row of PESQUISA_UNIFICADA. SEG is the key, CAMPO1 the book, CAMPO2 the name, CAMPO3 the place, CAMPO4 marks an incomplete
/// record, CAMPO5 and CAMPO6 inform, CAMPO7 is the situation, and CAMPO11 has remark and annotations.
static QVariantList resumo(const LivroPesquisado &livro, const Linha &r)
{
    const auto campo = [&](const char *coluna) { return r.valor(coluna).isNull() ? livro.vazio : r[coluna]; };
    const auto guardado = [&](const char *coluna) { return r.valor(coluna).toString(); };
    const QString observacoes = livro.banco == Banco::CA ? observacoesDoCasamento(guardado) : r["texto"];
    return QVariantList{r.valor("chave"), QString(livro.nome).toUpper(), r["nome"],
                        "T: " + campo("termo") + ", L: " + campo("nu_livro") + ", F: " + campo("nu_folha"),
                        r["tela"].toInt() == telaSuperReduzida ? "Incompleto" : " "} +
           livro.informacoes(r) + QVariantList{r.valor("situacao"), (observacoes + '\n' + r["averbacoes"]).trimmed()};
}

frmPesquisaUnificada::frmPesquisaUnificada() : clsJanela("frmPesquisaUnificada", "Pesquisa Unificada")
{
    for (const LivroPesquisado &livro : livros) {
        (this->*livro.opcao)->setText(livro.nome);
        (this->*livro.opcao)->setChecked(true);
    }
    chkqqposicao->setText("Qualquer posição");
    optCompleta->setText("&1 - Completa");
    optCompleta->setChecked(true);
    optSimplificada->setText("&2 - Simplificada");
    txtNomePesquisa->setMaxLength(100);
    btnPesquisar->setText("Pesquisar");
    btnRetornar->setText("Retornar");
    lblMensagem->setText("Este processo pode demorar de acordo com a quantidade de registros cadastrados.");
    lblIncompleto->setText("INCOMPLETO");
    pinta(destaca(lblIncompleto), Tinta::alerta);
    pinta(lblMensagem, Tinta::discreto);
    for (ctlTextoLongo *texto : {txtInformacoes, txtAverbacoes}) texto->setReadOnly(true);
    Browse->colunas({{"Módulo", 1700}, {"Nome", 5700}, {"Termo/Livro/Folha", 3000}, {"Averbações/Anotações", 3000}});
    Browse->riscaSe([](const Linha &r) { return r["CAMPO7"].toInt() != registroEmVigor; }); // cancelled or omitted

    monta(coluna({linha({estica(coluna({linha({chkPesquisaNA, chkPesquisaOB, chkPesquisaCA, chkqqposicao, mola()}),
                                        linha({"Nome:", estica(txtNomePesquisa), btnPesquisar})})),
                         quadro("Tela de Registro", coluna({optCompleta, optSimplificada}))}),
                  estica(Browse),
                  linha({acima("Informações do Registro", txtInformacoes), acima("Averbações/Anotações", txtAverbacoes)}),
                  linha({lblIncompleto, estica(lblMensagem), ProgressBar1, btnRetornar})}));
    lblIncompleto->hide();
    ProgressBar1->hide();
    foca(txtNomePesquisa);

    ao(btnPesquisar, [this] { pesquisa(); });
    ao(Browse, [this] { mostraDetalhes(); });
    aoEnter(Browse, [this] { abre(); });
    ao(btnRetornar, [this] { descarrega(); });
}

void frmPesquisaUnificada::pesquisa()
{
    const QString nome = txtNomePesquisa->texto().trimmed();
    if (nome.isEmpty()) {
        mensagem("Dados em branco para pesquisa", Icone::Aviso);
        return foca(txtNomePesquisa);
    }
    if (std::ranges::none_of(livros, [this](const LivroPesquisado &l) { return (this->*l.opcao)->isChecked(); }))
        return mensagem("Uma ou mais opções de pesquisa devem ser selecionadas !", Icone::Aviso);

    const Ampulheta ampulheta;
    btnPesquisar->setEnabled(false);
    ProgressBar1->show();
    const auto fim = qScopeGuard([this] {
        btnPesquisar->setEnabled(true);
        ProgressBar1->hide();
        lblMensagem->setText(" ");
    });
    QList<QVariantList> achados;
    for (const LivroPesquisado &livro : livros) {
        if (!(this->*livro.opcao)->isChecked()) continue;
        lblMensagem->setText(QString("Pesquisando no Banco de Dados de %1 !").arg(livro.nome));
        cedeVez();
        const clsRegistros registros = procura(livro, (chkqqposicao->isChecked() ? "%" : "") + nome + '%');
        if (!registros) return;
        ProgressBar1->setRange(0, std::max(registros.RecordCount(), 1)); // 0 would show it as busy
        for (const Linha &r : registros) {
            achados << resumo(livro, r);
            ProgressBar1->setValue(r.n + 1);
        }
    }

    clsBaseRc base(Banco::TMP);
    clsTransacao t({Banco::TMP});
    base.ExeCommand("DELETE FROM PESQUISA_UNIFICADA");
    for (const QVariantList &achado : achados)
        base.ExeCommand("INSERT INTO PESQUISA_UNIFICADA (SEG, CAMPO1, CAMPO2, CAMPO3, CAMPO4, CAMPO5, CAMPO6, CAMPO7, CAMPO11) "
                        "VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?)",
                        achado);
    if (!t.grava()) return;
    Browse->dados(base.Executa("SELECT CAMPO1, CAMPO2, CAMPO3, CAMPO11, CAMPO4, CAMPO5, CAMPO6, CAMPO7, SEG "
                               "FROM PESQUISA_UNIFICADA ORDER BY CAMPO2 COLLATE PT, ID"));
    foca(achados.isEmpty() ? static_cast<QWidget *>(txtNomePesquisa) : Browse);
}

void frmPesquisaUnificada::mostraDetalhes()
{
    const clsRegistros &r = Browse->registros();
    txtInformacoes->setText((r["CAMPO5"] + ' ' + r["CAMPO6"]).trimmed());
    txtAverbacoes->setText(r["CAMPO11"]);
    lblIncompleto->setVisible(r["CAMPO4"] == "Incompleto");
}

void frmPesquisaUnificada::abre()
{
    const clsRegistros &r = Browse->registros();
    if (r["CAMPO1"] == "NASCIMENTO")
        frmPesquisa::Abre(r.valor("SEG").toLongLong(),
                          optCompleta->isChecked() ? frmPesquisa::Tela::Completa : frmPesquisa::Tela::Simplificada, this);
    if (r["CAMPO1"] == u"ÓBITO")
        frmPesquisaObito::Abre(r.valor("SEG").toLongLong(),
                               optCompleta->isChecked() ? frmPesquisaObito::Tela::Completa : frmPesquisaObito::Tela::Simplificada,
                               this);
    if (r["CAMPO1"] == "CASAMENTO")
        frmPesquisaCasamento::Abre(r.valor("SEG").toLongLong(), frmPesquisaCasamento::Tela::Completa, this);
}
