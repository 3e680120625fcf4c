#include "birth/frmNascimento.h"

frmNascimento::frmNascimento() : clsJanelaNascimento("frmNascimento", "Nascimento")
{
    preencheListas();
    montaRegistro();
    montaRegistrando();
    abas(ssAbas, {{"&1 - Pais", montaPais()},
                  {"&2 - Dados Adicionais", montaAdicionais()},
                  {"&3 - Testemunhas", montaTestemunhas()},
                  {"&4 - Anotações/Averbações", montaAverbacoes()}});
    const std::pair<QPushButton *, const char *> botoesDaBase[] = {{cmdConfirma, "&Confirma"},
                                                                   {cmdRegistraAto, "Registra &Ato"},
                                                                   {cmdImprimeModelos, "&Visualizar &Modelos"},
                                                                   {cmdCertidao, "Imprime Certidã&o "},
                                                                   {cmdImprimeLivro, "Imprime &Livro"},
                                                                   {cmdCorretor, "&Corretor Ortográfico"},
                                                                   {cmdDigitalizar, "&Digitalizar"},
                                                                   {cmdRetorna, "&Retorna"}};
    QList<Item> fileira;
    for (const auto &[botao, texto] : botoesDaBase) {
        botao->setText(texto);
        fileira << botao;
    }
    ligaPessoas();
    monta(coluna({fraDadosRegistro, fraRegistrando, estica(ssAbas), botoes(fileira)}));
    resize(1330, 680); // fits the offices' smallest screen
}
