#include "annotations/frmAverbacoesMostraTexto.h"
#include "core/windows/recusa.h"
#include "declarations/frmDaeManual.h"
#include "escritorio.h"
#include "fees_seals/frmAtos.h"
#include "fees_seals/frmConfigSelos.h"
#include "reference/frmCadDeclarante.h"
#include "reference/frmCartorios.h"
#include "reference/frmEscrevente.h"
#include "signature_cards/frmConsultaCartao.h"
#include "signature_cards/frmRepresentante.h"
#include "startup/frmControle.h"
#include "startup/frmControleBrowse.h"
#include "startup/frmVariaveisSistema.h"

namespace {
/// Two clerks have the same row on their screens. The other one stores hers first.
class DoisEscreventes : public Escritorio {
public:
    using Teste = DoisEscreventes;
    struct Caso {
        const char *nome, *prepara, *tabela, *chave;
        const char *outro;       ///< what the other clerk changes
        void (Teste::*altera)(); ///< what this one does: she lists the row, and changes something else
        const char *colunas, *gravado;
    };

    void confirma(QAbstractButton *botao, const char *pergunta = nullptr)
    {
        if (pergunta) espera(pergunta);
        if (m_excluiu) espera(outroExcluiu);
        botao->click();
    }
    void escolhe(ctlGrade *grade, const char *coluna, const QString &chave)
    {
        for (const auto &linha : grade->registros())
            if (linha[coluna] == chave) return grade->setLinha(linha.n);
    }

    void ato(const std::function<void(frmAtos &)> &muda)
    {
        const auto f = janela<frmAtos>();
        mostra(f.get());
        escolhe(f->GridAtos, "cd_ato", "63");
        f->cmdAlterar->click();
        entretanto();
        muda(*f);
        confirma(f->cmdConfirmar, "Confirma Alteração?");
        f->descarrega();
    }
    void descricaoDoAto()
    {
        ato([](frmAtos &f) { f.txtDescricaoAto->setText("Casamento"); });
    }
    void precoDoAto()
    {
        ato([](frmAtos &f) { f.txtVrAto->setText("13"); });
    }
    void controle(frmControle::Aba aba, const char *chave, const std::function<void(frmControle &)> &muda)
    {
        const auto f = janela<frmControle>();
        mostra(f.get());
        f->ssTabControle->setCurrentIndex(aba);
        atende<frmControleBrowse>([&](frmControleBrowse &lista) {
            escolhe(lista.Browse, aba == frmControle::Usuarios ? "no_login" : "cd_grupo", chave);
            lista.cmdSeleciona->click();
        });
        f->cmdVisualiza->click();
        entretanto();
        muda(*f);
        confirma(f->cmdConfirma);
        f->descarrega();
    }
    void grupo()
    {
        controle(frmControle::Grupos, "BAL", [](frmControle &f) { f.txtNomeGrupo->setText("Balcão"); });
    }
    void usuario()
    {
        controle(frmControle::Usuarios, "BIA", [](frmControle &f) { f.txtNomeCompleto->setText("Beatriz Lima"); });
    }
    void direitos()
    {
        controle(frmControle::Permissoes, "BAL", [](frmControle &f) { f.chkNaGeraLog->click(); });
    }
    void cartorio()
    {
        const auto f = janela<frmCartorios>();
        mostra(f.get());
        f->txtPesquisa->setText("Betim");
        f->cmdLocalizar->click();
        f->cmdAlterar->click();
        entretanto();
        f->txtNoOficial->setText("Rui");
        confirma(f->cmdConfirmar, "Confirmar Alteração?");
        f->descarrega();
    }
    void representante()
    {
        const auto f = janela<frmRepresentante>();
        atende<frmConsultaCartao>([](frmConsultaCartao &empresas) {
            empresas.txtFCL_NO_CLIENTE->setText("LIMA LTDA");
            empresas.cmdPesquisar->click();
            empresas.cmdSelecionar->click();
        });
        f->cmdPesqEmp->click();
        f->tlbMenu->botao("alterar")->trigger();
        entretanto();
        f->chkREP_ASSINA_CONJ->click();
        if (m_excluiu) espera(outroExcluiu);
        f->tlbMenu->botao("confirmar")->trigger();
        f->descarrega();
    }
    void declarante()
    {
        const auto f = janela<frmCadDeclarante>();
        mostra(f.get());
        f->cmdIncluir->click(); // the fields open with the first inclusion
        f->txtNome->setText("EVA");
        espera("Confirma Inclusão?");
        f->cmdConfirma->click();
        escolhe(f->DataGrid1, "CODIGO", "3");
        entretanto();
        f->txtProfissao->setText("médico");
        confirma(f->cmdConfirma, "Confirma Alteração?");
        f->descarrega();
    }
    void saldo()
    {
        const auto f = janela<frmConfigSelos>();
        mostra(f.get());
        f->DataSelos->setLinha(0);
        f->cmdAlterar->click();
        entretanto();
        f->txtNP->setText("11");
        confirma(f->cmdGravar);
        f->descarrega();
    }
    void textoDaAverbacao()
    {
        atende<frmAverbacoesMostraTexto>([this](frmAverbacoesMostraTexto &f) {
            entretanto();
            f.txtNomeAverbacao->setText("Nota");
            confirma(f.cmdGravar, "Confirma Alteração do Texto?");
            if (m_excluiu) f.descarrega();
        });
        frmAverbacoesMostraTexto::altera({90, "Anotação", "Casou.", ""}, nullptr);
    }
    void escrevente()
    {
        const auto f = janela<frmEscrevente>();
        mostra(f.get());
        f->tlbMenu->botao("alterar")->trigger();
        entretanto();
        f->txtESC_NO_ESCREVENTE->setText("Ana Lima");
        if (m_excluiu) espera(outroExcluiu);
        f->tlbMenu->botao("confirmar")->trigger();
        f->descarrega();
    }

    void variavel()
    {
        const auto f = janela<frmVariaveisSistema>();
        mostra(f.get());
        f->cmdAltera->click();
        entretanto();
        f->txtValor->setText("Vitória");
        confirma(f->cmdConfirmar, "Altera Variável?");
        EXPECT_EQ(f->txtValor->texto(), "Vitória");
        f->descarrega();
    }
    void dae()
    {
        const auto f = janela<frmDaeManual>();
        mostra(f.get());
        emit f->DataGrid1->clicked(f->DataGrid1->currentIndex());
        entretanto();
        f->txtHISTORICO->setText("Março");
        confirma(f->cmdGravar, "Confirma ALTERAÇÃO?");
        EXPECT_EQ(f->txtHISTORICO->texto(), "Março");
        f->descarrega();
    }

    std::function<void()> entretanto;
    bool m_excluiu = false;
};

TEST_F(DoisEscreventes, cadaUmGravaSoOQueMudou)
{
    le("INSERT INTO FIR_CLIENTE (FCL_CO_CLIENTE, FCL_NO_CLIENTE, FCL_TIPO_CLIENTE) VALUES (1, 'MARIA', 'F'), (3, 'LIMA LTDA', "
       "'J')");
    const Caso casos[] = {
        {"an act's description",
         "UPDATE SE_ATOS SET no_descricao = 'Casal ', TABELA = 9, qtde_selo = 1, tipo_selo = 4, VALOR_EMOL = 10.004, valor_ato = "
         "12 WHERE cd_ato = 63",
         "SE_ATOS", "cd_ato = 63", "VALOR_EMOL = 20.004, valor_ato = 24", &Teste::descricaoDoAto,
         "no_descricao, VALOR_EMOL, valor_ato", "Casamento|20,004|24"},
        {"an act's price: the amounts belong together",
         "INSERT INTO SE_ATOS (cd_ato, no_descricao, TABELA, qtde_selo, tipo_selo, VALOR_EMOL, valor_ato, DT_VALFIN) VALUES (63, "
         "'Casal', 9, 1, 4, 10, 12, '9999-12-31')",
         "SE_ATOS", "cd_ato = 63", "no_descricao = 'Casamento', VALOR_EMOL = 20, valor_ato = 24", &Teste::precoDoAto,
         "no_descricao, VALOR_EMOL, valor_ato", "Casamento|10|13"},
        {"group", "INSERT INTO SISTEMA_GRUPO VALUES ('BAL', 'Bal')", "SISTEMA_GRUPO", "cd_grupo = 'BAL'", "no_grupo = 'Outro'",
         &Teste::grupo, "no_grupo", "Balcão"},
        {"user", "INSERT INTO SISTEMA_USUARIO (no_login, no_completo, cd_grupo) VALUES ('BIA', 'Bia ', 'ADM')", "SISTEMA_USUARIO",
         "no_login = 'BIA'", "cd_grupo = 'BAL'", &Teste::usuario, "no_completo, cd_grupo", "Beatriz Lima|BAL"},
        {"rights: one that was never given becomes a no",
         "INSERT INTO SISTEMA_PERMISSOES (cd_grupo, na_cancela, ca_cancela) VALUES ('BAL', 'S', '')", "SISTEMA_PERMISSOES",
         "cd_grupo = 'BAL'", "na_cancela = 'N', ca_cancela = 'S'", &Teste::direitos,
         "na_cancela, ca_cancela, na_geralog, ob_alteraregistro", "N|S|S|N"},
        {"office", "INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio, cidade_cartorio) VALUES (8, 'Ábaco', 'Betim ')",
         "SISTEMA_CARTORIOS", "ID = 8", "telefone_cartorio = '31 '", &Teste::cartorio,
         "oficial_cartorio, telefone_cartorio, quote(no_cartorio)", "Rui|31|'Ábaco'"},
        {"representative", "INSERT INTO FIR_REPRESENTANTE VALUES (3, 1, '2030-03-05', 'N')", "FIR_REPRESENTANTE",
         "REP_NU_FISICA = 1", "REP_DT_VENCIMENTO = '2024-03-04'", &Teste::representante, "REP_DT_VENCIMENTO, REP_ASSINA_CONJ",
         "04/03/2024|S"},
        {"declarant", "INSERT INTO SISTEMA_DECLARANTE (CODIGO, NOME) VALUES (3, 'RUI')", "SISTEMA_DECLARANTE", "CODIGO = 3",
         "ENDERECO = 'Rua 2'", &Teste::declarante, "NOME, PROFISSAO, ENDERECO", "RUI|médico|Rua 2"},
        {"opening balance", "INSERT INTO SE_SALDO_SELOS (ID, saldo_pad, saldo_ise, saldo_per) VALUES (1, 10, 5, '2024-03-01')",
         "SE_SALDO_SELOS", "ID = 1", "saldo_ise = 6", &Teste::saldo, "saldo_pad, saldo_ise", "11|6"},
        {"type of annotation", "INSERT INTO AV_TIPO (cd_avb, nome_avb, texto_avb) VALUES (90, 'Anotação', 'Casou.')", "AV_TIPO",
         "cd_avb = 90", "texto_avb = 'Casou-se.'", &Teste::textoDaAverbacao, "nome_avb, texto_avb", "Nota|Casou-se."},
        {"table with a toolbar", "INSERT INTO FIR_ESCREVENTE VALUES (1, 'Ana', 'Escrevente', 'F')", "FIR_ESCREVENTE",
         "ESC_CO_ESCREVENTE = 1", "ESC_CARGO = 'Tabeliã'", &Teste::escrevente, "ESC_NO_ESCREVENTE, ESC_CARGO",
         "Ana Lima|Tabeliã"},
        {"system variable", "INSERT INTO SISTEMA_VARIAVEIS VALUES ('vit', 'Vitoria')", "SISTEMA_VARIAVEIS", "no_var = 'vit'",
         "vlr_var = 'Vila Velha'", &Teste::variavel, "vlr_var", "Vitória"},
        {"typed collection document: whole, as it is printed",
         "INSERT INTO SE_DAE (ID, TEXTO, DT_VENCTO, VALOR_TOTAL) VALUES (1, 'Maio', NULL, 10)", "SE_DAE", "ID = 1",
         "VALOR_TOTAL = 20, DT_VENCTO = '2024-03-05'", &Teste::dae, "TEXTO, VALOR_TOTAL, quote(DT_VENCTO)", "Março|10|NULL"}};
    for (const Caso &c : casos) {
        SCOPED_TRACE(c.nome);
        const QString linha = QString("SELECT %1 FROM %2 WHERE %3").arg(c.colunas, c.tabela, c.chave);
        le(c.prepara);
        m_excluiu = false;
        entretanto = [&] { le(QString("UPDATE %1 SET %2 WHERE %3").arg(c.tabela, c.outro, c.chave)); };
        (this->*c.altera)();
        EXPECT_EQ(le(linha), c.gravado);

        m_excluiu = true;
        entretanto = [&] { le(QString("DELETE FROM %1 WHERE %2").arg(c.tabela, c.chave)); };
        (this->*c.altera)();
        EXPECT_EQ(le(linha), "");
    }
}
} // namespace
