#include "models/frmQualPesquisaLivroE.h"

void frmQualPesquisaLivroE::pergunta(const QString &codigo, QWidget *dono)
{
    const auto j = nova<frmQualPesquisaLivroE>();
    j->Tag = codigo;
    for (QPushButton *casamento : {j->cmdCasamentoHomem, j->cmdCasamentoMulher}) // who is emancipated is looked for among births
        if (codigo == "E") casamento->setEnabled(false);
    j->mostraModal(dono);
}

frmQualPesquisaLivroE::frmQualPesquisaLivroE() : clsJanela("frmQualPesquisaLivroE", "Selecione a Pesquisa")
{
    static constexpr struct {
        const char *legenda, *janela, *tag, *opcao;
    } pesquisas[] = {{"NASCIMENTO", "frmPesquisa", "NAS", ""},
                     {"CASAMENTO HOMEM", "frmPesquisaCasamento", "HO", "optNomeNoivo"},
                     {"CASAMENTO MULHER", "frmPesquisaCasamento", "MU", "optNomeNoiva"}};
    const QList<QPushButton *> botoes{cmdNascimento, cmdCasamentoHomem, cmdCasamentoMulher};
    setMinimumWidth(320);
    monta(coluna({cmdNascimento, cmdCasamentoHomem, cmdCasamentoMulher}));
    for (int i = 0; i < botoes.size(); ++i) {
        const auto &p = pesquisas[i];
        botoes[i]->setText(p.legenda);
        if (!fabricas.contains(p.janela)) faltaAinda(botoes[i], "search");
        ao(botoes[i], [this, &p] {
            const auto pesquisa = janela(p.janela);
            pesquisa->Tag = Tag + p.tag;
            if (auto *opcao = pesquisa->findChild<QRadioButton *>(p.opcao); opcao && *p.opcao) opcao->setChecked(true);
            pesquisa->mostraModal(this);
            descarrega();
        });
    }
}
