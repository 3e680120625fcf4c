#include "marriage/frmRegime.h"

frmRegime::frmRegime(const char *nome, const QString &legenda)
    : clsLista(nome, legenda,
               {Banco::CA,
                "CA_REGIME",
                {"no_regime"},
                "Digite o novo Regime:",
                "Já existe este Regime de Casamento!",
                "Exclusão de Regime de Casamento",
                Ordem::DeInclusao})
{
    monta();
}

QVariantMap frmRegime::novaLinha(const QString &nome) const
{
    constexpr int maiorNome = 70;
    return clsLista::novaLinha(nome.left(maiorNome));
}

void frmRegime::Exclui()
{
    static const QStringList daLei{"Comunhão Parcial de Bens", "Comunhão Universal de Bens", "Separação de Bens"};
    if (daLei.contains(ListBox1->texto())) return mensagem("Exclusão não permitida", Icone::Critico, "Regime de Casamento");
    clsLista::Exclui();
}

void frmRegime::preparaCampo(QWidget *campo)
{
    auto *lista = qobject_cast<ctlCombo *>(campo);
    for (int i = 0; lista && i < ListBox1->count(); ++i)
        if (lista->findText(ListBox1->texto(i), Qt::MatchFixedString) < 0) lista->acrescenta(ListBox1->texto(i));
}
