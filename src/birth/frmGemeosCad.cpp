#include "birth/frmGemeosCad.h"
#include "core/windows/efeitos.h"

frmGemeosCad::frmGemeosCad() : clsJanela("frmGemeosCad", "Gêmeo(s)/Gêmea(s)")
{
    cmdIncluir->setText("&Incluir");
    cmdExcluir->setText("&Excluir");
    cmdRetorna->setText("&Retornar");
    lblAviso->setText(
        "ATENÇÃO: Para atender o PROVIMENTO Nº 3, o Vessora teve algumas alterações: \"Na inclusão de gêmeos, após a "
        "confirmação do ultimo gêmeo, é preciso que feche a tela de nascimento, e abra a tela novamente, e antes de "
        "imprimir clique em confirmar, só assim que o sistema conseguirá gerar o número correto de matrícula.\"");
    lblAviso->setWordWrap(true);
    pisca(this, lblAviso, Timer1);
    Timer1->start(1000);
    monta(coluna({estica(lstListaGemeos), lblAviso, botoes({cmdIncluir, cmdExcluir, cmdRetorna})}));
    resize(480, 300);

    ao(cmdIncluir, [this] {
        const QString nome = digita("Digite o nome do(a) gêmeo(a) ", "Novo Gêmeo").trimmed().toUpper();
        if (nome.size() > 1) lstListaGemeos->acrescenta(nome);
        aoAtivar();
    });
    ao(cmdExcluir, [this] {
        if (lstListaGemeos->indice() < 0 || !pergunta("Confirma exclusão de Gêmeo?", Padrao::Nao)) return;
        lstListaGemeos->remove(lstListaGemeos->indice());
        aoAtivar();
    });
    ao(cmdRetorna, [this] { esconde(); });
}

void frmGemeosCad::edita(int limite, QWidget *dono)
{
    m_limite = limite;
    mostraModal(dono);
}

void frmGemeosCad::aoAtivar()
{
    cmdIncluir->setEnabled(m_limite == semLimite || lstListaGemeos->count() < m_limite);
    foca(cmdIncluir->isEnabled() ? cmdIncluir : cmdRetorna);
}

void frmGemeosCad::aoDescarregar(bool &cancela) // by its frame: the names are still to be stored
{
    cancela = true;
    esconde();
}

QStringList frmGemeosCad::nomes() const
{
    QStringList r;
    for (int i = 0; i < lstListaGemeos->count(); ++i) r << lstListaGemeos->texto(i);
    return r;
}

void frmGemeosCad::setNomes(const QStringList &nomes)
{
    lstListaGemeos->clear();
    lstListaGemeos->addItems(nomes);
}
