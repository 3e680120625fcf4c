#include "reference/frmCidade.h"
#include "core/Functions.h"
#include "reference/frmCidadeCad.h"

/// City, state and, where the window has it, the state's name.
static const QList<clsLista::Destino> destinos = {
    {"frmNascimento", "REGISTRO", {"txtNoCidade", "txtNoEstado"}},
    {"frmNascimento", "PAI", {"txtNoNaturalPai", "txtEstPai"}},
    {"frmNascimento", "MAE", {"txtNoNaturalMae", "txtEstMae"}},
    {"frmNascimento", "RESPAI", {"txtCidadeResPai", "txtUFResPai"}},
    {"frmNascimento", "RESMAE", {"txtCidadeResMae", "txtUFResMae"}},
    {"frmNascimento", "RESDECLARA", {"txtCidadeResiDeclara", "txtUfResiDeclara"}},
    {"frmSegundaViaNA", "ENDERSEGUNDAVIANA", {"txtNoCidade", "txtNoEstado", "txtNomeEstado"}},
    {"frmCasamento", "NOIVO", {"txtNaturalNoivo", "txtUfNaturalNoivo"}},
    {"frmCasamento", "NOIVA", {"txtNaturalNoiva", "txtUfNaturalNoiva"}},
    {"frmCasamento", "PAINOIVO", {"txtNaturalPaiNoivo", "txtEstPaiNoivo"}},
    {"frmCasamento", "MAENOIVO", {"txtNaturalMaeNoivo", "txtEstMaeNoivo"}},
    {"frmCasamento", "PAINOIVA", {"txtNaturalPaiNoiva", "txtEstPaiNoiva"}},
    {"frmCasamento", "MAENOIVA", {"txtNaturalMaeNoiva", "txtEstMaeNoiva"}},
    {"frmCasamento", "RESNOIVO", {"txtCidadeResNoivo", "txtEstadoResNoivo"}},
    {"frmCasamento", "RESNOIVA", {"txtCidadeResNoiva", "txtEstadoResNoiva"}},
    {"frmObito", "PESSOA", {"txtNoCidade", "txtNoEstado"}},
    {"frmObito", "TITULOPESSOA", {"txtCidadeTitulo", "txtUfTitulo"}},
    {"frmObito", "NATPAI", {"txtNaturalPai", "txtEstNaturalPai"}},
    {"frmObito", "NATMAE", {"txtNaturalMae", "txtEstNaturalMae"}},
    {"frmObito", "RESIDEPESSOA", {"txtCidadeResPessoa", "txtEstadoResPessoa"}},
    {"frmObito", "CIDADEENDERPAIOB", {"txtCidadeEnderPai", "txtEstadoEnderPai"}},
    {"frmObito", "CIDADEENDERMAEOB", {"txtCidadeEnderMae", "txtEstadoEnderMae"}},
    {"frmLivroE_Emancipacao", "txtNaturalPessoa", {"txtNaturalPessoa", "txtEstadoPessoa"}},
    {"frmLivroE_Emancipacao", "txtCidadeResPessoa", {"txtCidadeResPessoa", "txtEstadoResPessoa"}},
    {"frmLivroE_Emancipacao", "txtCidadeResPai", {"txtCidadeResPai", "txtUfCidadeResPai"}},
    {"frmLivroE_Emancipacao", "txtCidadeResMae", {"txtCidadeResMae", "txtUfCidadeResMae"}},
    {"frmLivroE_Emancipacao", "txtNaturalidadeDeclara", {"txtNaturalidadeDeclara", "txtEstadoDeclara"}},
    {"frmLivroE_Emancipacao", "txtCidadeDeclara", {"txtCidadeDeclara", "txtUFDeclara"}},
    {"frmLivroE_Interdicao", "txtNaturalPessoa", {"txtNaturalPessoa", "txtEstadoPessoa"}},
    {"frmLivroE_Interdicao", "txtCidadeResPessoa", {"txtCidadeResPessoa", "txtEstadoResPessoa"}},
    {"frmLivroE_Interdicao", "txtCidadeResPai", {"txtCidadeResPai", "txtUfCidadeResPai"}},
    {"frmLivroE_Interdicao", "txtCidadeResMae", {"txtCidadeResMae", "txtUfCidadeResMae"}},
    {"frmLivroE_Ausencia", "txtNaturalPessoa", {"txtNaturalPessoa", "txtEstadoPessoa"}},
    {"frmLivroE_Ausencia", "txtCidadeResPessoa", {"txtCidadeResPessoa", "txtEstadoResPessoa"}},
    {"frmLivroE_Ausencia", "txtCidadeResPai", {"txtCidadeResPai", "txtUfCidadeResPai"}},
    {"frmLivroE_Ausencia", "txtCidadeResMae", {"txtCidadeResMae", "txtUfCidadeResMae"}},
    {"frmLivroE_Transcricao_Nascimento", "txtMunicipio", {"txtMunicipio", "txtEstadoPessoa"}},
    {"frmLivroE_Transcricao_Nascimento", "txtNaturalPai", {"txtNaturalPai", "txtUfNatPai"}},
    {"frmLivroE_Transcricao_Nascimento", "txtCidadeResPai", {"txtCidadeResPai", "txtUfCidadeResPai"}},
    {"frmLivroE_Transcricao_Nascimento", "txtNaturalMae", {"txtNaturalMae", "txtUfNatMae"}},
    {"frmLivroE_Transcricao_Nascimento", "txtCidadeResMae", {"txtCidadeResMae", "txtUfCidadeResMae"}},
    {"frmLivroE_TranscricaoCasamento", "txtNaturalNoivo", {"txtNaturalNoivo", "txtUfNaturalNoivo"}},
    {"frmLivroE_TranscricaoCasamento", "txtCidadeResNoivo", {"txtCidadeResNoivo", "txtEstadoResNoivo"}},
    {"frmLivroE_TranscricaoCasamento", "txtNaturalNoiva", {"txtNaturalNoiva", "txtUfNaturalNoiva"}},
    {"frmLivroE_TranscricaoCasamento", "txtCidadeResNoiva", {"txtCidadeResNoiva", "txtEstadoResNoiva"}},
    {"frmLivroE_TranscricaoCasamento", "txtCidadeResApres", {"txtCidadeResApres", "txtUFApres"}},
    {"frmLivroE_TranscricaoObito", "txtNoCidade", {"txtNoCidade", "txtNoEstado"}},
    {"frmLivroE_TranscricaoObito", "txtCidadeResPessoa", {"txtCidadeResPessoa", "txtEstadoResPessoa"}},
    {"frmLivroE_TranscricaoObito", "txtCidadeFale", {"txtCidadeFale", "txtUfFale"}},
    {"frmLivroE_TranscricaoObito", "txtCidadeResPai", {"txtCidadeResPai", "txtUfCidadeResPai"}},
    {"frmLivroE_TranscricaoObito", "txtCidadeResMae", {"txtCidadeResMae", "txtUfCidadeResMae"}},
    {"frmLivroE_TranscricaoObito", "txtCidadeResApres", {"txtCidadeResApres", "txtUFApres"}},
    {"frmLivroE_Qualificacao", "txtNatural", {"txtNatural", "txtuf"}},
    {"frmLivroE_Qualificacao", "txtcidade", {"txtcidade", "txtUfEndereco"}},
};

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
               {Banco::RC, "SISTEMA_CIDADE", {"no_cidade", "CD_ESTADO"}, "", "", "Exclusão de Cidades", destinos})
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
