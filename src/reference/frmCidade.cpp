#include "reference/frmCidade.h"
#include "core/Functions.h"
#include "reference/frmCidadeCad.h"

static QVariantList leLinha(const QString &linha) // "00123;Vitória;ES"
{
    bool numero = false;
    const int codigo = linha.left(5).toInt(&numero);
    const QString cidade = linha.mid(6), nome = cidade.section(';', 0, 0).trimmed();
    const QString uf = cidade.section(';', 1).remove(';').trimmed();
    return numero && !nome.isEmpty() && uf.size() == 2 ? QVariantList{codigo, nome, uf} : QVariantList();
}

frmCidade::frmCidade()
    : clsLista("frmCidade", "Cadastro de Cidades",
               {Banco::RC, "SISTEMA_CIDADE", {"no_cidade", "CD_ESTADO"}, "", "", "Exclusão de Cidades"})
{
    CmdImportar->setText("&Importar");
    Text1->maiusculas();
    monta("Digite o nome da Cidade para pesquisar", "Selecione uma cidade e pressione a tecla ENTER", CmdImportar);
    ao(CmdImportar, [this] { Importa("C:\\VESSORA\\RegistroCivil\\cidades.txt", "CODIGO, no_cidade, CD_ESTADO", leLinha); });
}

void frmCidade::Inclui() { janela<frmCidadeCad>()->mostraModal(this); }

QStringList frmCidade::valores(const clsRegistros::Linha &linha) const
{
    return clsLista::valores(linha) << Functions::NomeEstado(linha["CD_ESTADO"]);
}

void escolheCidade(ctlTexto *cidade, ctlTexto *estado)
{
    if (cidade->texto().trimmed().isEmpty()) estado->clear();
    escolheNaLista<frmCidade>({cidade, estado});
}
