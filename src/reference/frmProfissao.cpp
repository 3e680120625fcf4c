#include "reference/frmProfissao.h"
#include "core/globais.h"

static const QList<clsLista::Destino> destinos = {
    {"frmNascimento", "MAE", {"txtNoProfissMae"}},
    {"frmNascimento", "PAI", {"txtNoProfissPai"}},
    {"frmNascimento", "DECLARA", {"txtProfissDeclara"}},
    {"frmNascimento", "TESTE1", {"txtProfissTest1"}},
    {"frmNascimento", "TESTE2", {"txtProfissTest2"}},
    {"frmCasamento", "NOIVO", {"txtProfissNoivo"}},
    {"frmCasamento", "NOIVA", {"txtProfissNoiva"}},
    {"frmCasamento", "PAINOIVO", {"txtNoProfissPaiNoivo"}},
    {"frmCasamento", "MAENOIVO", {"txtNoProfissMaeNoivo"}},
    {"frmCasamento", "PAINOIVA", {"txtNoProfissPaiNoiva"}},
    {"frmCasamento", "MAENOIVA", {"txtNoProfissMaeNoiva"}},
    {"frmTestemunhasDoProcesso", "CATESTEMUNHAPROCESS1", {"txtProfissTestemunha1"}},
    {"frmTestemunhasDoProcesso", "CATESTEMUNHAPROCESS2", {"txtProfissTestemunha2"}},
    {"frmObito", "PROFISSPESSOA", {"txtProfissPessoa"}},
    {"frmObito", "PROFISSPAIPESSOA", {"txtNoProfissPai"}},
    {"frmObito", "PROFISSMAEPESSOA", {"txtNoProfissMae"}},
    {"frmObito", "PROFISSDECLARANTE", {"txtProfissDeclarante"}},
    {"frmLivroE_Emancipacao", "txtProfissPessoa", {"txtProfissPessoa"}},
    {"frmLivroE_Emancipacao", "txtNoProfissPai", {"txtNoProfissPai"}},
    {"frmLivroE_Emancipacao", "txtNoProfissMae", {"txtNoProfissMae"}},
    {"frmLivroE_Emancipacao", "txtProfissaoDeclara", {"txtProfissaoDeclara"}},
    {"frmLivroE_Interdicao", "txtProfissPessoa", {"txtProfissPessoa"}},
    {"frmLivroE_Interdicao", "txtNoProfissPai", {"txtNoProfissPai"}},
    {"frmLivroE_Interdicao", "txtNoProfissMae", {"txtNoProfissMae"}},
    {"frmLivroE_Ausencia", "txtProfissPessoa", {"txtProfissPessoa"}},
    {"frmLivroE_Ausencia", "txtNoProfissPai", {"txtNoProfissPai"}},
    {"frmLivroE_Ausencia", "txtNoProfissMae", {"txtNoProfissMae"}},
    {"frmLivroE_TranscricaoObito", "txtProfissPessoa", {"txtProfissPessoa"}},
    {"frmLivroE_TranscricaoObito", "txtNoProfissPai", {"txtNoProfissPai"}},
    {"frmLivroE_TranscricaoObito", "txtNoProfissMae", {"txtNoProfissMae"}},
    {"frmLivroE_Transcricao_Nascimento", "txtNoProfissPai", {"txtNoProfissPai"}},
    {"frmLivroE_Transcricao_Nascimento", "txtNoProfissMae", {"txtNoProfissMae"}},
    {"frmLivroE_TranscricaoCasamento", "txtProfissNoivo", {"txtProfissNoivo"}},
    {"frmLivroE_TranscricaoCasamento", "txtProfissNoiva", {"txtProfissNoiva"}},
    {"frmLivroE_Qualificacao", "txtprofissao", {"txtprofissao"}},
};

static QVariantList leLinha(const QString &linha)
{
    bool numero = false;
    const int codigo = linha.left(7).toInt(&numero);
    const QString nome = linha.mid(7, 200).trimmed();
    return numero && !nome.isEmpty() ? QVariantList{codigo, nome} : QVariantList();
}

frmProfissao::frmProfissao()
    : clsLista("frmProfissao", "Cadastro de Profissões",
               {Banco::RC,
                "SISTEMA_PROFISSAO",
                {"no_profissao"},
                "Digite nova Profissão:",
                "Já existe esta Profissão!",
                "Exclusão de Profissões",
                destinos})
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
    const bool casamento = strFormularioAtivo == "frmCasamento" || strFormularioAtivo == "frmTestemunhasDoProcesso";
    if (linha["codigo"] != "2" || casamento) return clsLista::valores(linha);
    return {digita("Digite a Profissão: ").trimmed()};
}
