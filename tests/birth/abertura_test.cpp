#include "birth/frmNascimento.h"
#include "birth/frmSegundaViaNA.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "search/frmPesquisa.h"

static const char *const tabelas[] = {"NASCIMENTO", "NA_PAIS", "NA_TESTEMUNHA", "NA_AVOS", "NA_DECLARANTE", "NA_ANOAVE"};

/// Stored births in the two windows that alter them.
class NascimentoAberto : public Escritorio {
protected:
    NascimentoAberto()
    {
        CodigoServentiaCNJ = "12345";
        Config.CodServentia = 6000;
        Acesso.NaAlteraRegistros = "S";
    }
    /// Birth 7 with a value in every column, two co-twins, a seal and an annotation.
    void completo()
    {
        for (const char *tabela : tabelas) {
            le(QString("REPLACE INTO %1 (ID) VALUES (7)").arg(tabela));
            QVariantMap linha;
            for (const auto &c :
                 clsBaseRc(Banco::NA).Executa("SELECT name, type FROM pragma_table_info(?) WHERE NOT pk", {tabela}))
                linha[c["name"]] = c["type"] == "TEXT"   ? QVariant(c["name"] + " d'Á ")
                                   : c["type"] == "DATE" ? QVariant(QDate(1970, 1, 1).addDays(linha.size()))
                                                         : QVariant(1);
            gravaLinha(tabela, 7, linha);
        }
        le("UPDATE NASCIMENTO SET cd_registro = 12, nu_livro = '003 A', nu_folha = '004', cd_frenteverso = 'Verso ', cd_gemeo = "
           "2, "
           "dt_nascimento = '01/01/1970', ho_nascimento = '08:30', nu_cpf = '111.444.777-35', no_estado = 'ES ', no_cor = 'Parda "
           "', "
           "cd_situacao = 0, tela = 0, INDICE = 0, dt_geracao_crc = NULL WHERE ID = 7");
        gravaLinha("NASCIMENTO", 7, {{"nu_matriculaCNJ", novaMatricula(livroNascimentos(), leLinha("NASCIMENTO", 7))}});
        le("UPDATE NA_PAIS SET cd_casados = 'N', TIPO_IDEN_PAI = 99, TIPO_IDEN_MAE = 6, fa_pai = 0 WHERE ID = 7");
        le("UPDATE NA_AVOS SET fa_pai_pai = 'S', fa_mae_pai = '1' WHERE ID = 7");
        le("DELETE FROM NA_GEMEOS");
        le("INSERT INTO NA_GEMEOS VALUES (7, 'BIA ', '456 '), (7, 'CAIO ', '789 ')");
        le("REPLACE INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, NOME_AVB, DT_AVB, CAIXA_AVB, TEXTO_AVB) "
           "VALUES (1, 1, 7, 'Casamento ', '2020-01-31', 5, 'Casou-se.')");
        le("DELETE FROM SE_SELOS");
        le("INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, NU_TERMO, NU_LIVRO, NU_FOLHA) "
           "VALUES ('ABC00001', '19', 7, 1, '000012', '003 A', '004')");
    }
    /// All that the database holds of birth 7, a line a column.
    QStringList gravado()
    {
        QStringList r{le("SELECT * FROM NA_GEMEOS WHERE ID = 7")};
        for (const char *tabela : tabelas) {
            const QVariantMap linha = leLinha(tabela, 7);
            for (const QString &coluna : linha.keys())
                if (!linha[coluna].isNull() && coluna != "ID") r << coluna + '=' + linha[coluna].toString();
        }
        return r;
    }
    template <class T>
    void abre(qint64 id, std::function<void(T &)> trabalho)
    {
        atende<T>([=](T &f) {
            trabalho(f);
            f.close();
        });
        frmPesquisa::Abre(id, std::is_same_v<T, frmNascimento> ? frmPesquisa::Tela::Completa : frmPesquisa::Tela::Simplificada,
                          nullptr);
    }
};

TEST_F(NascimentoAberto, alteraSoOCampoMudado)
{
    const QList<QStringList> casos = {
        {},
        {"UPDATE NASCIMENTO SET dt_nascimento = 'IG/IG/1969', ho_nascimento = 'IG:IG'"},
        {"UPDATE NASCIMENTO SET dt_nascimento = '1/1/1970', ho_nascimento = '8:30'"},
        {"UPDATE NASCIMENTO SET cd_gemeo = NULL, dt_nascimento = NULL, ho_nascimento = NULL, no_local = NULL, nu_dn = ' '"},
        {"UPDATE NASCIMENTO SET cd_gemeo = 9, cd_tipo_local = 9, cd_adocao = -1", "UPDATE NA_PAIS SET cd_grau_mae = 40",
         "UPDATE NA_DECLARANTE SET cd_pessoa = 99, nu_docto_mae = '12'", "UPDATE NA_TESTEMUNHA SET idade_1 = -1, idade_2 = 101"},
        {"DELETE FROM NA_AVOS", "DELETE FROM NA_DECLARANTE", "DELETE FROM NA_TESTEMUNHA"},
    };
    for (const QStringList &caso : casos) {
        SCOPED_TRACE(qPrintable(caso.value(0)));
        completo();
        for (const QString &sql : caso) le(sql);
        QStringList esperado = gravado();
        abre<frmNascimento>(7, [this](auto &f) {
            f.txtNoPessoa->setText("ANA");
            espera("Confirma Alteração???");
            f.cmdConfirma->click();
        });
        EXPECT_EQ(gravado(), esperado.replaceInStrings("no_pessoa=no_pessoa d'Á ", "no_pessoa=ANA"));
        abre<frmSegundaViaNA>(7, [this](auto &f) {
            f.txtNoMae->setText("EVA");
            espera("Confirma Alteração?");
            f.cmdConfirmar->click();
        });
        EXPECT_EQ(gravado(), esperado.replaceInStrings("no_mae=no_mae d'Á ", "no_mae=EVA"));
    }
}

TEST_F(NascimentoAberto, whoDeclaredAsTheFormerFatherStaysNamed)
{
    const auto semPai = [this]<class T>(const char *declarante, const QString &confirma, const std::function<void(T &)> &antes) {
        completo();
        le("UPDATE NA_PAIS SET no_pai = 'JOSÉ SÁ ', no_mae = 'EVA REIS '");
        le(QString("UPDATE NA_DECLARANTE SET %1").arg(declarante));
        abre<T>(7, [&](T &f) {
            if (antes) antes(f);
            f.txtNoPai->clear(); // a court has denied the paternity
            espera(confirma);
            (f.template findChild<QPushButton *>(std::is_same_v<T, frmNascimento> ? "cmdConfirma" : "cmdConfirmar"))->click();
        });
        return le("SELECT cd_pessoa, no_nome FROM NA_DECLARANTE");
    };
    const std::pair<const char *, const char *> casos[] = {{"cd_pessoa = 1, no_nome = 'JOSÉ SÁ '", "11|JOSÉ SÁ"},
                                                           {"cd_pessoa = 1, no_nome = ' '", "11|JOSÉ SÁ"},
                                                           {"cd_pessoa = 3, no_nome = 'RUI SÁ '", "11|RUI SÁ"},
                                                           {"cd_pessoa = 12, no_nome = ' '", "11|JOSÉ SÁ e EVA REIS"},
                                                           {"cd_pessoa = 2, no_nome = 'EVA REIS '", "2|EVA REIS"}};
    for (const auto &[declarante, depois] : casos) {
        EXPECT_EQ(semPai.operator()<frmNascimento>(declarante, "Confirma Alteração???", {}), depois);
        EXPECT_EQ(semPai.operator()<frmSegundaViaNA>(declarante, "Confirma Alteração?", {}), depois);
    }
    const auto escolheAMae = [](frmNascimento &f) {
        f.chkFaleMae->setChecked(false);
        f.cmbPessoa->setTexto("A Mãe");
    };
    EXPECT_EQ(semPai.operator()<frmNascimento>(casos[0].first, "Confirma Alteração???", escolheAMae), "2|EVA REIS");
}

TEST_F(NascimentoAberto, mostraOQueEstaGravado)
{
    completo();
    le("UPDATE NA_DECLARANTE SET cd_pessoa = 99, cd_declaracao = '', nu_docto_mae = '123 '");
    le("UPDATE NASCIMENTO SET ho_nascimento = '8:30'");
    abre<frmNascimento>(7, [](auto &f) {
        fotografa(&f, "frmNascimento-aberto");
        EXPECT_EQ(f.dtpHoNascimento->texto() + f.cmbFrenteVerso->texto() + f.cmbPaisCasados->texto(), "08:30VersoNão");
        EXPECT_EQ(f.cmbTipoDocPai->texto(), "99 - Tipo Não Identificado");
        EXPECT_EQ(f.cmbPessoa->texto() + f.cmbTipoDeclara->texto(), ""); // no places in their lists
        EXPECT_TRUE(f.chkFaPaiPai->isChecked() && !f.chkFaMaePai->isChecked());
        EXPECT_TRUE(visivel(f.txtDocEmancipacao) && !visivel(f.txtDocMae));
        EXPECT_EQ(f.lstSelo->texto(0) + f.lstTipoAvb->texto(0), "ABC00001Casamento (31/01/2020) - 5");
        EXPECT_TRUE(f.lstTipoAvb->marcado(0));
    });
    Config.CodServentia = 5627;
    abre<frmSegundaViaNA>(7, [this](auto &f) {
        fotografa(&f, "frmSegundaViaNA-aberto");
        EXPECT_EQ(f.cmbCor->texto() + f.txtNomeEstado->texto() + f.txtNoGemeos->texto(),
                  "Parda" + le("SELECT no_estado FROM SISTEMA_ESTADO WHERE cd_estado = 'ES'") + "BIA, CAIO, ");
        EXPECT_TRUE(f.lstTipoAvb->count() && !f.lstTipoAvb->marcado(0));
    });
}

TEST_F(NascimentoAberto, vazioNaoMostraNadaDoAnterior)
{
    completo();
    le("INSERT INTO NASCIMENTO (ID, cd_situacao) VALUES (8, NULL)");
    const auto tela = [this]<class T>(qint64 id) {
        QStringList r;
        abre<T>(id, [&](T &f) {
            for (const QWidget *c : f.template findChildren<QWidget *>())
                if (auto *lista = qobject_cast<const ctlLista *>(c))
                    r << QString::number(lista->count());
                else
                    r << textoDe(c);
        });
        return r;
    };
    const auto confere = [&]<class T>() {
        const QStringList vazio = tela.operator()<T>(8);
        EXPECT_NE(tela.operator()<T>(7), vazio);
        EXPECT_EQ(tela.operator()<T>(8), vazio);
    };
    confere.operator()<frmNascimento>();
    confere.operator()<frmSegundaViaNA>();
    abre<frmSegundaViaNA>(8, [](auto &f) {
        EXPECT_EQ(f.txtNoLocal->texto() + f.cmbGemeo->texto() + f.txtNumeroMatricula->texto(), QString(".Não") + semMatricula);
    });
}

TEST_F(NascimentoAberto, ganhaAsLinhasQueFaltam)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_observacao) VALUES (7, 1, NULL), (8, 2, NULL), (9, 3, 'Ver livro 2')");
    abre<frmNascimento>(7, [](auto &f) { EXPECT_EQ(f.txtAnoAve->texto(), "//"); });
    abre<frmSegundaViaNA>(8, [](auto &f) { EXPECT_EQ(f.txtNoObservacao->texto(), ""); });
    abre<frmNascimento>(9, [](auto &) {}); // its new row must not hide the old remark
    abre<frmSegundaViaNA>(9, [](auto &f) { EXPECT_EQ(f.txtNoObservacao->texto(), "Ver livro 2"); });
    EXPECT_FALSE(janela<frmNascimento>()->carrega(10));
    EXPECT_EQ(le("SELECT ID, quote(texto) FROM NA_ANOAVE JOIN NA_TESTEMUNHA USING (ID)"), "7|'//' 8|' ' 9|'Ver livro 2'");
}
