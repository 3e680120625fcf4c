#include "LibreOffice.h"
#include "LivroE.h"
#include "arquivos.h"
#include "book_e/frmLivroE_Emancipacao.h"
#include "book_e/frmLivroE_Interdicao.h"
#include "book_e/frmLivroE_TranscricaoEstadoCivil.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmSelos.h"
#include "models/copiaModelos.h"
#include "models/frmIndicaTermos.h"
#include "platform/Caminhos.h"
#include "selos.h"

class ModelosLivroE : public LivroE {
protected:
    /// Act 1 has only what its window requires and proposes; in act 2 every text column holds its own name.
    void gravaAtos(const DadosLivroE &t, const QString &colunas, const QString &valores)
    {
        le(QString(
               "INSERT INTO %1 (%2, %3, %4, %5, %6, %7, NU_MATRICULACNJ, %8) SELECT column1, 'ANA LIMA', '2019-05-15', '000034', "
               "'005 E', '012', '0123450155 2019 7 00005 012 0000034 51', %9 FROM (VALUES (1), (2))")
               .arg(t.tabela, t.id, t.nome, t.data, t.termo, t.livro, t.folha, colunas, valores));
        const clsRegistros linha = clsBaseRc(Banco::LivroE).Executa(QString("SELECT * FROM %1 LIMIT 1").arg(t.tabela));
        QStringList cheias;
        for (const QString &coluna : linha.colunas()) {
            if (!linha.valor(0, linha.posicao(coluna)).isNull()) continue;
            const int tipo = linha.tipo(coluna.toUtf8());
            if (tipo == clsRegistros::Texto) cheias << QString("%1 = '%2'").arg(coluna, coluna.toLower());
            if (tipo == clsRegistros::Data) cheias << coluna + " = '2019-05-10'";
        }
        le(QString("UPDATE %1 SET %2 WHERE %3 = 2").arg(t.tabela, cheias.join(", "), t.id));
    }
};

TEST_F(ModelosLivroE, theDeliveredModelsPrintAFullActAndABareOne)
{
    const QStringList judicial{"nopai", "nomae", "mand_nomejuiz", "10 de maio de 2019", "naturalidade - ES"};
    const struct {
        TipoLivroE tipo;
        ModeloDe modelo;
        QStringList cheio;
        QString colunas = "SEXO, NU_CPF, ESTADO, UF, UF_PAI, UF_MAE, NACIONALIDADE_PAI, NACIONALIDADE_MAE"; // of the bare act
        QString valores = "'Feminino', ' ', 'ES', 'ES', 'ES', 'ES', 'Brasileiro', 'Brasileira'";
    } atos[] = {
        {TipoLivroE::Emancipacao, ModeloDe::Emancipacao,
         judicial + QStringList{"quemoutorga", "no_cartorio_escritura", "averbacao"}},
        {TipoLivroE::Interdicao, ModeloDe::Interdicao,
         judicial + QStringList{"causainter", "tipodocumento", "nocurador, qualificacurador"}},
        {TipoLivroE::Ausencia, ModeloDe::Ausencia, judicial + QStringList{"tempo_ausente", "nocurador, qualificacurador"}},
        {TipoLivroE::TranscricaoNascimento,
         ModeloDe::TranscricaoNascimento,
         {"endereco - ES", "nomae", "maedamae", "consulado", "tradutor"},
         "HORANASCIMENTO, ESTADO, UF, UF_PAI, NACIONALIDADE_PAI",
         "'__:__', 'ES', 'ES', 'ES', 'Brasileiro'"},
        {TipoLivroE::TranscricaoCasamento,
         ModeloDe::TranscricaoCasamento,
         {"naturalidade_noiva - ES", "no_noiva_casada", "local_ca_estrangeiro", "regime_casamento"},
         "no_noiva, uf_natural_noivo, estado_res_noivo, uf_natural_noiva, estado_res_noiva",
         "'EVA REIS', 'ES', 'ES', 'ES', 'ES'"},
        {TipoLivroE::TranscricaoObito,
         ModeloDe::TranscricaoObito,
         {"viúva", "causamorte4", "dado_consulado", "nom_tradutor", "no_cidade_fale - ES"},
         "cd_sexo, est_civil_pessoa, cd_deixaViuva, deixou_testamento, deixou_filhos, deixou_bens, cd_eleitor, uf_cidade_fale, "
         "est_natural_pessoa, uf_cidade_pessoa",
         "'Feminino', '4', -1, 0, 0, 0, 0, 'ES', 'ES', 'ES'"},
        {TipoLivroE::TranscricaoEstadoCivil,
         ModeloDe::TranscricaoEstadoCivil,
         {"no_juizo", "no_novo_esposa"},
         "NO_ESPOSA",
         "'EVA REIS'"},
        {TipoLivroE::OpcaoNacionalidade,
         ModeloDe::OpcaoNacionalidade,
         {"no_conjuge", "no_mae_optante", "certidao_dec"},
         "no_declarante",
         "'EVA REIS'"}};
    LibreOffice editor;
    QMap<QString, QStringList> esperados; // by file; none for a bare act
    for (const auto &ato : atos) {
        gravaAtos(dadosLivroE(ato.tipo), ato.colunas, ato.valores);
        const QString modelos = pastaModelos() + tipoModelo(ato.modelo).pasta;
        const QStringList nomes = Caminhos::lista(modelos + "*.rtf");
        ASSERT_EQ(nomes.size(), 2);
        for (const qint64 id : {1, 2})
            for (const QString &nome : nomes) {
                FontesModelo fontes;
                carregaRegistro(tipoModelo(ato.modelo), id, fontes);
                const QString documento = QString("%1-%2-%3").arg(dadosLivroE(ato.tipo).tabela, nome.left(1)).arg(id);
                editor.acrescenta(documento, mesclaModelos({modelos + nome}, fontes, 1, false).toLatin1());
                esperados[documento] = id == 2 ? ato.cheio : QStringList();
            }
    }
    const QMap<QString, QString> impressos = editor.imprime();

    static const QRegularExpression solto(R"(<!|__:|Brasileir|(?<!Colatina) - ES|Estado:|[,.:] ?[,.]|\b(em|de|nº)[,.])");
    for (const auto &[arquivo, partes] : esperados.asKeyValueRange()) {
        const QString paginas = impressos[arquivo], texto = paginas.simplified();
        SCOPED_TRACE(qPrintable(texto));
        EXPECT_EQ(paginas.count('\f'), 1);
        for (const QString &parte : partes + QStringList{"ANA LIMA", "0123450155 2019 7 00005 012 0000034 51", "005 E"})
            EXPECT_TRUE(texto.contains(parte)) << qPrintable(parte);
        EXPECT_FALSE(partes.isEmpty() ? texto.contains(solto) : texto.contains("<!"));
    }
}

TEST_F(ModelosLivroE, aChargedActTakesItsSealAlongAndPrintsIt)
{
    atoComSelo();
    auto &j = abre<frmLivroE_Emancipacao>();
    tecla(Qt::Key_F2);
    campos({"34", "5", "12", "", "ana lima", "20052001", "F"});
    espera("Confirma inclusão de Emancipação ?");
    tecla(Qt::Key_F6);

    tecla(Qt::Key_F3); // the place that is being typed is not the one charged
    campos({"36", "", "14"});
    espera("Deseja Registrar o Ato?");
    atende<frmSelos>([this](frmSelos &s) {
        atalho(Qt::Key_I);
        espera("Deseja informar a quantidade de ocorrências?", false);
        campos({"63"});
        espera("Confirma o Lançamento?");
        espera("Deseja Lançar no caixa?");
        atende<frmParcelamento>([](auto &) { atalho(Qt::Key_O); });
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?", false);
        atalho(Qt::Key_C);
        s.descarrega();
    });
    atalho(Qt::Key_R);
    const QString selo = "SELECT NU_TERMO, NU_LIVRO, NU_FOLHA, DT_REGISTRO || '' FROM SE_SELOS WHERE NU_SELO = 'ABC00001'";
    EXPECT_EQ(le(selo), "000034|005 E|012|2019-05-15");
    EXPECT_TRUE(j.lstSelo->marcado(0));

    espera("Confirma Alteração de Emancipação?");
    aperta(j, "confirmar");
    EXPECT_EQ(le(selo), "000036|005 E|014|2019-05-15");
    atende<frmIndicaTermos>([](auto &modelos) {
        tecla(Qt::Key_Return); // the certificate is the first model
        modelos.descarrega();
    });
    aperta(j, "imprimir");
    ASSERT_EQ(iniciados.size(), 1);
    const QByteArray texto = documentoAberto(iniciados[0]);
    for (const char *parte : {"ANA LIMA", "0123450155 2019 7 00005 014 0000036 58", "012345.ABC1907.00001"})
        EXPECT_TRUE(texto.contains(parte)) << parte;
    EXPECT_FALSE(texto.contains("<!") || texto.contains("Brasileira"));
}

TEST_F(ModelosLivroE, aPrintNeedsAMarkedSealWhereTheOfficeSaysSo)
{
    le("INSERT INTO E_INTERDICAO (ID_INTER, NOINTER, TERMO, LIVRO, FOLHA) VALUES (1, 'RUI SA', '34', '005 E', '012')");
    auto &j = abre<frmLivroE_Interdicao>();
    j.AtualizaForm(1);
    constexpr int recusa = 2;
    ObrigaMarcarSelo = recusa;
    espera("Marque o(s) selo(s) a ser(em) impresso(s)!");
    aperta(j, "imprimir");

    atende<frmIndicaTermos>([](auto &modelos) { modelos.descarrega(); }); // an empty form
    aperta(abre<frmLivroE_TranscricaoEstadoCivil>(), "imprimir");
}

TEST_F(ModelosLivroE, aPrintTellsOfTypedDataThatIsNotStored)
{
    le("INSERT INTO E_INTERDICAO (ID_INTER, NOINTER, SEXO, TERMO, LIVRO, FOLHA, DATAINTER, NOCURADOR) "
       "VALUES (1, 'RUI SA', 'Masculino', '34', '005 E', '012', '2019-05-15', 'EVA SA')");
    auto &j = abre<frmLivroE_Interdicao>();
    const auto imprime = [&] {
        atende<frmIndicaTermos>([](auto &modelos) { modelos.descarrega(); });
        aperta(j, "imprimir");
    };
    j.AtualizaForm(1);
    mostra(&j);
    aperta(j, "alterar");
    tecla(Qt::Key_Return); // the term gets its zeros, which is no correction
    imprime();

    j.txtNomeCurador->setText("LIA SA");
    espera("Há dados digitados que não foram gravados e não sairão no documento. Continua?", false);
    aperta(j, "imprimir");
    espera("Confirma Alteração?");
    aperta(j, "confirmar");
    imprime();
}
