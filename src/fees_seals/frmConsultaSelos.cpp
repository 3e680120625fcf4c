#include "fees_seals/frmConsultaSelos.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/printing/TextoImpresso.h"
#include "core/printing/listagem.h"
#include "core/textos.h"
#include "core/windows/recusa.h"
#include "platform/Estacao.h"

frmConsultaSelos::frmConsultaSelos() : clsJanela("frmConsultaSelos", "Consulta movimentação dos selos")
{
    optSelo->setText("Número do Selo");
    optData->setText("Data de ativação");
    lblSelo->setText("Selo inicial e final:");
    lblData->setText("Data inicial e final:");
    chkAgrupa->setText("Agrupa por Ato");
    chkMostraCancelados->setText("Mostra Cancelados");
    cmdPesquisar->setText("&Pesquisar");
    Command1->setText("Imprimir Controle de Selos");
    Command1->setEnabled(false);
    cmdCancelaSelos->setText("&Cancelar Selos");
    cmdEstornar->setText("Estornar Selos");
    cmdExcluir->setText("&Excluir Selos");
    cmdRetornar->setText("&Retornar");
    for (ctlTexto *selo : {txtSeloInicial, txtSeloFinal}) {
        selo->setMaxLength(20);
        selo->largura(12);
        selo->maiusculas();
    }
    for (ctlData *data : {mskDtInicial, mskDtFinal, mskDtRegistro}) data->semRegraDeSaida();
    const QList<ctlTexto *> curtos{txtNuTermo,    txtNuLivro,    txtNuFolha, txtUsuarioLancto, txtMicroLancto,
                                   txtDataLancto, txtHoraLancto, txtLote,    txtEncontrados};
    for (ctlTexto *curto : curtos) {
        curto->largura(10);
        curto->setReadOnly(true);
    }
    for (QLineEdit *campo : QList<QLineEdit *>{txtObs, txtCancelamento, mskDtRegistro}) campo->setReadOnly(true);
    DataGrid1->colunas({{"Número do Selo", 2000}, {"Cod.Ato", 700}, {"Descrição do Ato", 5000}});
    DataGrid1->altura(12);

    montaTela();

    for (QRadioButton *tipo : {optSelo, optData}) ao(tipo, [this] { escolheTipo(); });
    ao(cmdPesquisar, [this] { pesquisa(); });
    ao(DataGrid1, [this] { mostraSelo(); });
    ao(Command1, [this] { ImprimeControle(); });
    ao(cmdCancelaSelos, [this] { cancela(); });
    ao(cmdEstornar, [this] { estorna(); });
    ao(cmdExcluir, [this] { exclui(); });
    for (QCheckBox *opcao : {chkAgrupa, chkMostraCancelados})
        ao(opcao, [=, this] { cmdCancelaSelos->setEnabled(!opcao->isChecked()); });
    ao(cmdRetornar, [this] { descarrega(); });
    optSelo->setChecked(true);
    for (QPushButton *deEncontrados : {cmdCancelaSelos, cmdExcluir}) deEncontrados->setEnabled(false);
}

void frmConsultaSelos::montaTela()
{
    monta(coluna({quadro("Pesquisa", linha({coluna({optSelo, optData}),
                                            ficha({{lblSelo, linha({txtSeloInicial, txtSeloFinal, mola()})},
                                                   {lblData, linha({mskDtInicial, mskDtFinal, mola()})}}),
                                            coluna({chkAgrupa, chkMostraCancelados}), mola(), cmdPesquisar})),
                  estica(DataGrid1),
                  quadro("Dados do Registro",
                         coluna({ficha({{"Termo:", txtNuTermo},
                                        {"Livro:", txtNuLivro},
                                        {"Folha:", txtNuFolha},
                                        {"DT.Registro:", mskDtRegistro},
                                        {"Usuário:", txtUsuarioLancto},
                                        {"Micro:", txtMicroLancto},
                                        {"Data:", txtDataLancto},
                                        {"Hora:", txtHoraLancto},
                                        {"Ped.:", txtLote}},
                                       5),
                                 ficha({{"Obs.:", estica(txtObs)}, {"Motivo do Cancelamento:", estica(txtCancelamento)}})})),
                  linha({"Registro(s) Encontrados", txtEncontrados, mola(), Command1, cmdCancelaSelos, cmdEstornar, cmdExcluir,
                         cmdRetornar})}));
    for (QPushButton *deMuitos : {cmdCancelaSelos, cmdEstornar, cmdExcluir}) deMuitos->hide(); // seals are corrected one by one
}

void frmConsultaSelos::escolheTipo()
{
    const bool porData = optData->isChecked();
    for (QWidget *campo : QList<QWidget *>{lblData, mskDtInicial, mskDtFinal, chkAgrupa}) campo->setEnabled(porData);
    for (QWidget *campo : QList<QWidget *>{lblSelo, txtSeloInicial, txtSeloFinal, cmdEstornar, cmdExcluir})
        campo->setEnabled(!porData);
    foca(porData ? static_cast<QWidget *>(mskDtInicial) : txtSeloInicial);
}

clsRegistros frmConsultaSelos::leSelos(const QString &maisColunas)
{
    return base.Executa(
        QString("SELECT S.NU_SELO AS SELO, S.CD_ATO AS ATO, A.no_descricao AS DESCRICAO, S.* %1 "
                "FROM SE_SELOS S LEFT JOIN SE_ATOS A ON A.cd_ato = S.CD_ATO WHERE %2 ORDER BY S.NU_SELO, S.ANO_CAD")
            .arg(maisColunas, m_condicao),
        m_entre);
}

void frmConsultaSelos::pesquisa()
{
    const QString de = txtSeloInicial->texto(), ate = txtSeloFinal->texto();
    if (optData->isChecked()) {
        const QDate inicio = mskDtInicial->data(), fim = mskDtFinal->data();
        if (!inicio.isValid() || !fim.isValid()) return avisaNoCampo("Datas incorretas!", mskDtInicial);
        m_condicao = "S.DT_LANCTO >= ? AND S.DT_LANCTO < ?";
        m_entre = {inicio, fim.addDays(1)};
        m_titulo = "      Período: " + mskDtInicial->texto() + " até " + mskDtFinal->texto();
    } else {
        if (de.trimmed().size() != ate.trimmed().size()) return avisaNoCampo("Selos incorretos!", txtSeloInicial);
        m_condicao = "S.CD_LOTE <> 0 AND S.NU_SELO BETWEEN ? AND ?";
        m_entre = {de, ate};
        m_titulo = "      Selo: " + de + " até " + ate;
    }
    const clsRegistros selos = leSelos();
    DataGrid1->dados(selos);
    txtEncontrados->setText(QString::number(selos.RecordCount()));
    Command1->setEnabled(selos.RecordCount());
    mostraSelo();
    for (QPushButton *deMuitos : {cmdCancelaSelos, cmdExcluir})
        deMuitos->setEnabled(selos.RecordCount() && !chkAgrupa->isChecked() && !chkMostraCancelados->isChecked());
}

void frmConsultaSelos::mostraSelo()
{
    const clsRegistros &selo = DataGrid1->registros();
    const auto data = [&](const char *coluna) { return textoData(selo.valor(coluna).toDate()); };
    for (const auto &[campo, coluna] :
         std::initializer_list<std::pair<ctlTexto *, const char *>>{{txtNuTermo, "NU_TERMO"},
                                                                    {txtNuLivro, "NU_LIVRO"},
                                                                    {txtNuFolha, "NU_FOLHA"},
                                                                    {txtObs, "no_observacao"},
                                                                    {txtUsuarioLancto, "usuario_lancto"},
                                                                    {txtMicroLancto, "micro_lancto"},
                                                                    {txtHoraLancto, "HO_LANCTO"},
                                                                    {txtLote, "CD_LOTE"},
                                                                    {txtCancelamento, "no_motivo"}}) {
        campo->setText(selo[coluna]);
        campo->setCursorPosition(0);
    }
    mskDtRegistro->setText(data("DT_REGISTRO"));
    txtDataLancto->setText(data("DT_LANCTO"));
    if (selo.RecordCount()) cmdCancelaSelos->setEnabled(txtCancelamento->texto().isEmpty());
}

/// As SQL: who is registered in a seal's place, in the book that its letter names.
static QString nomeDoRegistrado()
{
    QString nome;
    for (const auto &[livro, pessoa, tabela, termo] :
         std::initializer_list<std::array<const char *, 4>>{{"A", "no_pessoa", "NASCIMENTO", "cd_registro"},
                                                            {"B", "no_noivo", "CASAMENTO", "nu_registro"},
                                                            {"C", "no_pessoa", "OBITO", "nu_registro"}})
        nome += QString(" WHEN instr(S.NU_LIVRO || ' ', '%1 ') THEN (SELECT %2 FROM %3 WHERE %4 = CAST(S.NU_TERMO AS INTEGER) "
                        "AND trim(nu_folha) = trim(S.NU_FOLHA) AND trim(nu_livro) = trim(S.NU_LIVRO))")
                    .arg(livro, pessoa, tabela, termo);
    return "CASE" + nome + " ELSE S.no_observacao END";
}

/// Seals in use that follow one another on the same act stand in one line; the cancelled ones come last, each with its reason.
static QStringList linhasDoControle(const clsRegistros &selos)
{
    const auto mesmoAto = [](const clsRegistros::Linha &a, const clsRegistros::Linha &b) {
        for (const char *coluna : {"NU_TERMO", "NU_LIVRO", "CD_ATO", "CD_SITUACAO"})
            if (a[coluna] != b[coluna]) return false;
        const bool temTermo = Functions::Valor(a["NU_TERMO"]) > 0;
        return temTermo || a["no_observacao"] == b["no_observacao"]; // without a term only that tells the customers apart
    };
    const QString regua = "====+===========+========+=======+========+===============================+"
                          "===============================+=========================+==========";
    QStringList linhas, cancelados;
    for (int i = 0, sequencia = 1; i < selos.RecordCount(); ++i) {
        const clsRegistros::Linha selo{&selos, i};
        const int situacao = selo["CD_SITUACAO"].toInt();
        if (situacao == seloUsado)
            while (i + 1 < selos.RecordCount() && mesmoAto(selo, {&selos, i + 1})) ++i;
        const clsRegistros::Linha ultimo{&selos, i};
        const QString linha =
            QString("%1 |%2|%3|%4| %5 |%6 |%7 | %8|%9")
                .arg(comZeros(sequencia, 3), textoData(selo.valor("DT_LANCTO").toDate()).leftJustified(10),
                     selo["NU_LIVRO"].leftJustified(9, ' ', true), selo["NU_FOLHA"].leftJustified(7),
                     clsRotinas::StrZero(selo["NU_TERMO"], 6), selo["DESCRICAO"].leftJustified(30, ' ', true),
                     semQuebras(selo["NOME"]).leftJustified(30, ' ', true),
                     (selo["SELO"] + (selo.n < i ? " a " + ultimo["SELO"] : "")).leftJustified(24), ultimo["usuario_lancto"]);
        if (situacao == seloUsado) linhas << linha + ' ';
        if (situacao == seloCancelado)
            cancelados << "    " + linha.mid(4) << selo["no_motivo"];
        else
            ++sequencia;
    }
    linhas << regua;
    if (!cancelados.isEmpty())
        linhas << "   " + QString("* ").repeated(28) << "   * * * *        S E L O S   C A N C E L A D O S  * * * * "
               << " " << cancelados << regua;
    return linhas;
}

void frmConsultaSelos::ImprimeControle()
{
    const clsRegistros selos = leSelos(", " + nomeDoRegistrado() + " AS NOME");
    if (!selos) return;
    mostraListagem("Controle de Selos",
                   cabecaDaListagem({{0, "SEQ."},
                                     {5, "DATA"},
                                     {16, "LIVRO"},
                                     {26, "FOLHA"},
                                     {35, "TERMO"},
                                     {43, "ATO"},
                                     {75, "REGISTRO"},
                                     {108, "SELOS"},
                                     {133, "USUÁRIO"}}),
                   linhasDoControle(selos), "Emitido em : " + textoData(Estacao::hoje()) + m_titulo);
}
