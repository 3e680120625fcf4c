#include "Pane.h"
#include "annotations/livros.h"
#include "book_e/atoLivroE.h"
#include "cash/movimentos.h"
#include "cash/pedido.h"
#include "death/obito.h"
#include "marriage/processos.h"
#include "marriage/segundaVia.h"
#include "signature_cards/firmas.h"

namespace {
/// Whatever stores an act must say so only when its COMMIT held.
class Quedas : public Processos {
protected:
    /// The first COMMIT fails, and `tabela` stays as it was. Then the clerk repeats: all is stored, and the answer is lost.
    void cai(const char *nome, const QString &tabela, const std::function<bool()> &grava, const QString &pergunta = {},
             const QString &sucesso = {})
    {
        SCOPED_TRACE(nome);
        const QString antes = le("SELECT * FROM " + tabela);
        for (const bool gravado : {false, true}) {
            const Pane pane("COMMIT", gravado ? Pane::NaResposta : Pane::AntesDeRodar);
            for (const QString &texto : {pergunta, gravado ? sucesso : Pane::aviso(queda::nadaGravado)})
                if (!texto.isEmpty()) espera(texto);
            EXPECT_EQ(rotina(!gravado, grava), gravado);
            EXPECT_EQ(le("SELECT * FROM " + tabela) != antes, gravado);
        }
    }
};
} // namespace

TEST_F(Quedas, casamentos)
{
    Casamento c = noivos();
    cai("incluiProcesso", "CASAMENTO", [&] { return incluiProcesso(c); });
    const TabelasRegistro antes = c.tabelas;
    c.tabelas["CASAMENTO"]["no_noivo"] = "RUI LIMA ";
    cai("alteraCasamento", "CASAMENTO", [&] { return alteraCasamento(c, antes); });
    cai("gravaTestemunhasDoProcesso", "CA_TESTEMUNHAS_PROCESSO", [&] {
        return gravaTestemunhasDoProcesso(c.id, {{"no_testemunha1", "IVO"}});
    });
    const auto realiza = [&] { return realizaCasamento(c, TabelasRegistro(c.tabelas)); };
    cai("realizaCasamento", "CASAMENTO", realiza, "Confirma realização do casamento do tipo Somente Civil?",
        "Casamento realizado com sucesso!");
    cai("anulaTermo", "CASAMENTO", [&] { return anulaTermo(c.id); });

    Casamento especial = noivos({{"nu_registro", 5}, {"nu_livro", "001 B"}, {"nu_folha", "005"}});
    cai("incluiEspecial", "CASAMENTO", [&] { return incluiEspecial(especial); });
    Casamento copia = noivos({{"nu_registro", 6}, {"nu_livro", "001 B"}, {"nu_folha", "006"}});
    cai("incluiSegundaVia", "CASAMENTO", [&] { return incluiSegundaVia(copia); });
    cai("excluiSegundaVia", "CASAMENTO", [&] { return excluiSegundaVia(copia); });
    EXPECT_EQ(le("SELECT nu_processo, nu_registro FROM CA_SISTEMA"), "102|679");
}

TEST_F(Quedas, obitos)
{
    le("UPDATE OB_SISTEMA SET nu_registro = 51, nu_livro = 3, nu_folha = 1");
    Obito obito{0, {{"OBITO", {{"no_pessoa", "IVO REIS"}, {"dt_cadastro", Estacao::hoje()}}}}};
    cai("incluiObito", "OBITO", [&] { return incluiObito(obito, Lugar::Proximo); });
    const TabelasRegistro antes = obito.tabelas;
    obito.tabelas["OBITO"]["no_pessoa"] = "IVO SÁ";
    cai("alteraObito", "OBITO", [&] { return alteraObito(obito, antes); });
    le("UPDATE OBITO SET CD_SITUACAO = 1");
    cai("estornaCancelamento", "OBITO",
        [&] { return estornaCancelamento(Averbacao::Destino::Obito, obito.id) == Estorno::Feito; });
    EXPECT_EQ(le("SELECT nu_registro, no_pessoa FROM OBITO"), "51|IVO SÁ");
}

TEST_F(Quedas, livroE)
{
    const DadosLivroE &tipo = dadosLivroE(TipoLivroE::Ausencia);
    const atoLivroE ato(TipoLivroE::Ausencia);
    const QVariantMap linha{{tipo.termo, "1"}, {tipo.livro, "1"}, {tipo.folha, "1"}, {tipo.nome, "RUI"}};
    QVariantMap outra = linha;
    outra[tipo.nome] = "IVO";
    qint64 id = 0;
    cai("inclui", tipo.tabela, [&] { return ato.inclui(id, linha) == atoLivroE::Gravacao::Gravado; });
    cai("altera", tipo.tabela, [&] { return ato.altera(id, outra, linha) == atoLivroE::Gravacao::Gravado; });
    cai("exclui", tipo.tabela, [&] { return ato.exclui(id); });
}

TEST_F(Quedas, caixa)
{
    cai("lancaMovimento", "SE_CAIXA", [] { return lancaMovimento(Estacao::hoje(), TipoMovimento::Entrada, 100, "TROCO"); });
    const qint64 id = le("SELECT rowid FROM SE_CAIXA").toLongLong();
    cai("alteraMovimento", "SE_CAIXA", [=] { return alteraMovimento(id, {.centavos = 200}); });
    cai("excluiMovimento", "SE_CAIXA", [=] { return excluiMovimento(id); });

    Pedido pedido;
    pedido.dia = Estacao::hoje();
    pedido.linhas = {{.codigo = 1, .centavos = 100}};
    cai("Pedido::grava", "SE_PEDIDOS", [&] { return pedido.grava({}); });
    cai("Pedido::exclui", "SE_PEDIDOS", [&] { return pedido.exclui(); });
}

TEST_F(Quedas, cartoes)
{
    using namespace Firmas;
    const QVariantMap ana{{"FCL_NO_CLIENTE", "ANA"}, {"FCL_CPF", semCpf}}, eva{{"FCL_NO_CLIENTE", "EVA"}, {"FCL_CPF", semCpf}};
    cai("incluiCliente", "FIR_CLIENTE", [&] { return incluiCliente(ana) != 0; });
    const qint64 cliente = le("SELECT FCL_CO_CLIENTE FROM FIR_CLIENTE").toLongLong();
    cai("alteraCliente", "FIR_CLIENTE", [&] { return alteraCliente(cliente, ana, eva); });
    cai("incluiCartao", "FIR_CARTAO", [&] { return incluiCartao(cliente, 7, {}, {}); });
    cai("excluiCartao", "FIR_CARTAO", [] { return excluiCartao(7); });
    cai("excluiCliente", "FIR_CLIENTE", [&] { return excluiCliente(cliente); });
}
