#include "reference/frmProfissao.h"

static QVariantList leLinha(const QString &linha)
{
    bool numero = false;
    const int codigo = linha.left(7).toInt(&numero);
    const QString nome = linha.mid(7, 200).trimmed();
    return numero && !nome.isEmpty() ? QVariantList{codigo, nome} : QVariantList();
}

frmProfissao::frmProfissao(Outra outra)
    : clsLista("frmProfissao", "Cadastro de Profissões",
               {Banco::RC,
                "SISTEMA_PROFISSAO",
                {"no_profissao"},
                "Digite nova Profissão:",
                "Já existe esta Profissão!",
                "Exclusão de Profissões"}),
      m_outra(outra)
{
    cmdImporta->setText("I&mporta");
    monta("Digite o nome da Profissão para pesquisar", "Selecione uma profissão e pressione a tecla ENTER", cmdImporta);
    ao(cmdImporta, [this] { Importa("C:\\VESSORA\\RegistroCivil\\profissoes.txt", "codigo, no_profissao", leLinha); });
}

QVariantMap frmProfissao::novaLinha(const QString &nome) const
{
    return {{"no_profissao", nome}, {"codigo", -2}}; // "other": what counts is the name
}

QStringList frmProfissao::valores(const clsRegistros::Linha &linha) const
{
    constexpr int codigoDeOutra = 2;
    if (linha.valor("codigo").toInt() != codigoDeOutra || m_outra == Outra::ComoNaLista) return clsLista::valores(linha);
    return {digita("Digite a Profissão: ").trimmed()};
}
