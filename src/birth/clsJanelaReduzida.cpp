#include "birth/clsJanelaReduzida.h"
#include "birth/nascimento.h"
#include "core/Functions.h"
#include "core/records/ligacao.h"
#include "platform/clsBaseRc.h"

clsJanelaReduzida::clsJanelaReduzida(const char *nome, const QString &legenda) : clsJanelaRegistro(nome, legenda)
{
    cmdRetornar->setText("&Retornar");
    ao(cmdRetornar, [this] {
        if (!digitou({}) || desisteDoDigitado()) descarrega(); // a stored term has left its fields empty
    });
}

QLayout *clsJanelaReduzida::lugar(ctlTexto *termo, ctlTexto *livro, ctlTexto *folha, const char *rotulo, ctlData *data)
{
    soTermo(termo);
    for (ctlTexto *campo : {termo, livro, folha}) campo->largura(8);
    return linha({"TERMO", termo, "LIVRO", livro, "FOLHA", folha, rotulo, data, mola()});
}

void clsJanelaReduzida::liga(const Campos &c)
{
    c.nascimento->aceitaIgnorada();
    aoSair(c.livro, [=] { c.livro->setText(comLetra(c.livro->texto(), "A")); });
    aoSair(c.nome, [=, this] {
        if (vaiPara(cmdRetornar)) return;
        if (const QString achados = mesmoNome(c.nome->texto(), c.nascimento->texto()); !achados.isEmpty())
            voltaFoco(pergunta(achados) ? c.pai : c.termo);
    });
}

bool clsJanelaReduzida::inclui(const Campos &c, TelaDeOrigem tela, const QString &observacao, const QString &movimento)
{
    if (c.nascimento->errada() || c.nascimento->incertaImpossivel()) {
        mensagem("Erro na data de Nascimento!", Icone::Critico, "Inconsistências");
        foca(c.nascimento);
        return false;
    }
    Nascimento n = nascimentoEmBranco();
    n.tabelas["NASCIMENTO"].insert(valores(Ligacoes{{"cd_registro", c.termo, Forma::Numero},
                                                    {"nu_livro", c.livro},
                                                    {"nu_folha", c.folha},
                                                    {"no_pessoa", c.nome},
                                                    {"dt_nascimento", c.nascimento, Forma::Mascara}}));
    n.tabelas["NASCIMENTO"]["tela"] = tela;
    n.tabelas["NA_PAIS"].insert(valores(Ligacoes{{"no_pai", c.pai, Forma::Texto}, {"no_mae", c.mae, Forma::Texto}}));
    n.tabelas["NA_ANOAVE"]["texto"] = Functions::LimpaTextoSql(observacao) + ' ';
    return incluiNascimento(n, Lugar::Digitado, movimento);
}
