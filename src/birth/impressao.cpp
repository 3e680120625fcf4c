#include "birth/impressao.h"
#include "birth/ClassNas.h"
#include "birth/nascimento.h"
#include "core/sessao.h"
#include "models/frmIndicaTermos.h"

void imprimeNascimento(clsJanela *janela, const ImpressaoNascimento &n, ListaSelos &selos, const ListaAverbacoes &averbacoes)
{
    if (n.matricula.isEmpty() || n.matricula == semMatricula)
        return mensagem("ATENÇÃO: A presente certidão envolve todos os elementos contidos no PROVIMENTO Nº 3 do CNJ, para que o "
                        "sistema gere o número de matrícula\nprimeiro você deve clicar em CONFIRMAR.",
                        Icone::Critico);
    if (n.gemeos)
        mensagem(
            "ATENÇÃO: Pelo comprimento do PROVIMENTO Nº 3, para que o sistema grave o número de matrícula dos Gêmeos\n é "
            "preciso que toda vez que for imprimir os modelos, primeiro você deve clicar em CONFIRMAR\nCaso já tenha clicado "
            "em CONFIRMAR, basta prosseguir.");
    mensagem("ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
             "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
             "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.");
    if (!n.termo || !n.id) return mensagem("O registro não foi salvo, número de termo = 0");
    if (fabricas.contains("frmConsumoPapel") && pergunta("Deseja informar o Número do papel de Segurança?"))
        ::janela("frmConsumoPapel")->mostraModal(janela);
    if (!selos.ValidaSelo()) return;
    if (n.ofereceSelo && pergunta("Ativa Selo?")) selos.registraAto();

    PedidoModelo pedido{"NA", n.id, {}};
    pedido.fontes.selos = selos.marcados();
    pedido.fontes.juntaSelos = n.juntaSelos;
    pedido.fontes.averbacoes = averbacoes.marcadas();
    pedido.fontes.nomesAverbacoes = averbacoes.nomesMarcadas();
    imprimeModelos(pedido, janela);
    if (Acesso.NaGeraLog == "S") ClassNas::GravaLog(n.termo, "IMPR.CERTIDÃO");
}
