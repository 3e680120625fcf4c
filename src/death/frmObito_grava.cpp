#include "death/anteriores.h"
#include "death/frmObito.h"
#include "death/inclusao.h"
#include "platform/Estacao.h"
#include <QApplication>

bool frmObito::Valida()
{
    if (numerada()) txtDtCadastro->setData(Estacao::hoje()); // it may have stood open overnight
    if (tipo() == Ob::Tipo::Natimorto && txtNoPessoa->texto().trimmed().isEmpty())
        txtNoPessoa->setText("NATIMORTO"); // an imported one may lack it, and the field is closed
    return (numerada() || lugarCompleto(livroObitos(), digitado()["OBITO"])) && clsJanelaObito::Valida();
}

bool frmObito::confirmado()
{
    if (id()) return pergunta("Confirma Alteração???", "Manutenção de Óbito");
    return pergunta(QString("Confirma Inclusão de %1 %2?").arg(cmbTipoObito->texto(), numerada() ? "Novo" : "Especial"));
}

bool frmObito::grava(Obito &obito, const TabelasRegistro &antes)
{
    const Anotacoes anotacoes = Anotacoes::pergunta(obito, antes);
    if (!obito.id)
        return incluiObito(obito, numerada() ? Lugar::Proximo : Lugar::Digitado,
                           [&](const Obito &gravado) { return anotacoes.grava(gravado); });
    return alteraObito(obito, antes, [&](const Obito &gravado) {
        averbacoes.grava();
        return anotacoes.grava(gravado) && numeraComunicacoes(gravado);
    });
}

/// Charging and printing need the stored record on the screen: Enter stays there, and only a "Sim" goes on to the next one.
void frmObito::incluido(AcaoRegistro acao)
{
    if (acao != AcaoRegistro::Novo && acao != AcaoRegistro::NatimortoNovo) return;
    if (!pergunta("Abre outra tela para Novo Registro?", "Cadastro de Óbitos", Padrao::Nao)) return;
    descarrega();
    QTimer::singleShot(0, qApp,
                       acao == AcaoRegistro::Novo ? itmNovo_Click : na_cadnati_Click); // once this window's modal loop has ended
}
