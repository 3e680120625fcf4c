#include "indexes/frmEtiquetaLivro.h"
#include "annotations/livros.h"
#include "models/frmIndicaTermos.h"

frmEtiquetaLivro::frmEtiquetaLivro() : clsJanela("frmEtiquetaLivro", "Emiti Etiqueta para livro")
{
    using enum Averbacao::Destino;
    for (const auto livro : {Obito, Nascimento, Casamento}) cmbTipo->acrescenta(livroAverbado(livro).tipo, int(livro));
    cmdEmitir->setText("&Emitir");
    cmdEmitir->setEnabled(false);
    cmdRetornar->setText("&Retornar");
    ao(cmbTipo, [this] { listaLivros(); });
    ao(cmbLivro, [this] { cmdEmitir->setEnabled(cmbLivro->indice() >= 0); });
    ao(cmdEmitir, [this] {
        PedidoModelo pedido{ModeloDe::TermoDeLivro};
        pedido.fontes.etiquetaLivro = cmbLivro->texto();
        imprimeModelos(pedido, this);
    });
    ao(cmdRetornar, [this] { descarrega(); });
    monta(coluna({ficha({{"Tipo de livro", estica(cmbTipo)}, {"Livro", estica(cmbLivro)}}), botoes({cmdEmitir, cmdRetornar})}));
}

void frmEtiquetaLivro::listaLivros()
{
    cmbLivro->limpa();
    if (cmbTipo->indice() < 0) return;
    const LivroAverbado &livro = livroAverbado(Averbacao::Destino(cmbTipo->dado().toInt()));
    const QString sql =
        "SELECT DISTINCT trim(nu_livro) AS livro FROM %1 WHERE livro <> '' ORDER BY CAST(livro AS INTEGER), livro";
    for (const auto &l : clsBaseRc(livro.registro.banco).Executa(sql.arg(livro.registro.tabela())))
        cmbLivro->acrescenta(l["livro"]);
}
