#include "birth/frmSuperReduzida.h"
#include "core/Functions.h"
#include "core/records/auditoria.h"
#include "core/records/ligacao.h"
#include "core/records/listas.h"
#include "core/records/registro.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "death/obito.h"
#include "marriage/casamento.h"
#include "platform/clsBaseRc.h"
#include "reference/chaves.h"

using enum Forma;

static const QList<Banco> livrosDasAbas{Banco::NA, Banco::CA, Banco::OB};

frmSuperReduzida::frmSuperReduzida() : clsJanelaReduzida("frmSuperReduzida", "Tela Super Reduzida")
{
    cmdContinuar->setText("&Confirmar");
    cmbTipoCasamento->acrescenta({"Somente Civil", "Religioso com Efeito Civil", "Conversão de União Estável"});
    mskDtCasamento->semRegraDeSaida();
    for (ctlData *data : {txtDtNascimentoOB, txtDtFalecimento}) data->aceitaIgnorada();
    liga(camposDoNascimento());

    const auto registro = [](QGroupBox *moldura, QLayout *lugar) {
        moldura->setTitle("Dados do Registro");
        return quadro(moldura, lugar);
    };
    abas(ssAbasSR,
         {{"&Nascimento", coluna({registro(fraDadosRegistro,
                                           lugar(txtTermoNA, txtNuLivroNA, txtNuFolhaNA, "Data de Nascimento", mskDtNascimento)),
                                  ficha({{"Nome", estica(txtNoNA)},
                                         {"Nome do Pai", estica(txtNoNAPai)},
                                         {"Nome da Mãe", estica(txtNoNAMae)},
                                         {"Anotações", estica(txtObservacaoNA)}})})},
          {"C&asamento", coluna({registro(Frame5, lugar(txtTermoCA, txtLivroCA, txtFolhaCA, "Data do Casamento", mskDtCasamento)),
                                 ficha({{"Tipo Casamento", cmbTipoCasamento},
                                        {"Noivo", estica(txtNoNoivo)},
                                        {"Noiva", estica(txtNoNoiva)},
                                        {"Anotações", estica(txtObservacaoCA)}})})},
          {"&Óbito", coluna({registro(Frame3, lugar(txtTermoOB, txtNuLivroOB, txtNuFolhaOB, "Data do Registro", txtDtCadastroOB)),
                             ficha({{"Nome", estica(txtNoOB)},
                                    {"Data Nascimento", linha({txtDtNascimentoOB, "Data Falecimento", txtDtFalecimento, mola()})},
                                    {"Pai", estica(txtNoPaiOB)},
                                    {"Mãe", estica(txtNoMaeOB)},
                                    {"Anotações", estica(txtObservacaoOB)}})})}});

    for (int aba = 0; aba < livrosDasAbas.size(); ++aba) ssAbasSR->setTabEnabled(aba, direito(livrosDasAbas[aba]) != "N");
    ao(cmdContinuar, [this] { Confirma(); });
    monta(coluna({ssAbasSR, botoes({cmdContinuar, cmdRetornar})}));
}

QString frmSuperReduzida::direito(Banco livro)
{
    if (livro == Banco::CA) return Acesso.CaIncluiNovo;
    if (livro == Banco::OB) return Acesso.ObIncluiNovo;
    return Acesso.NaIncluiNovo;
}

void frmSuperReduzida::abreLivro(Banco livro) { ssAbasSR->setCurrentIndex(int(livrosDasAbas.indexOf(livro))); }

frmSuperReduzida::Campos frmSuperReduzida::camposDoNascimento() const
{
    return {txtTermoNA, txtNuLivroNA, txtNuFolhaNA, mskDtNascimento, txtNoNA, txtNoNAPai, txtNoNAMae};
}

bool frmSuperReduzida::incluiNo(Banco livro)
{
    if (!podeIncluir(direito(livro))) return false;
    if (livro == Banco::CA) return incluiCasamento();
    if (livro == Banco::OB) return incluiObito();
    return pergunta("Confirma Inclusão Nascimento ?") && inclui(camposDoNascimento(), telaSuperReduzida, txtObservacaoNA->texto(),
                                                                "INCLUSÃO DE NASCIMENTO TELA SUPER-REDUZIDA");
}

void frmSuperReduzida::Confirma()
{
    const int aba = ssAbasSR->currentIndex();
    if (!incluiNo(livrosDasAbas[aba])) return;
    const QWidget *pagina = ssAbasSR->currentWidget();
    for (QLineEdit *campo : pagina->findChildren<QLineEdit *>()) campo->clear();
    for (ctlTextoLongo *campo : pagina->findChildren<ctlTextoLongo *>()) campo->clear();
    for (ctlCombo *campo : pagina->findChildren<ctlCombo *>()) campo->setIndice(-1);
    foca(std::array{txtTermoNA, txtTermoCA, txtTermoOB}[aba]);
}

/// Inside a transaction: the death and its parents under the next free key.
static bool insereObito(const QVariantMap &obito, const QVariantMap &pais)
{
    const qint64 id = proximaChave(Banco::OB, "OB_SISTEMA", "CD_ID", "OBITO", "ID");
    if (!id || !gravaLinha("OBITO", id, obito) || !gravaLinha("OB_PAIS", id, pais)) return false;
    auditaMovimento(Banco::OB, obito["nu_registro"].toLongLong(), "INCLUSÃO DE ÓBITO TELA SUPER-REDUZIDA");
    return true;
}

bool frmSuperReduzida::incluiCasamento()
{
    const qint64 termo = Functions::Valor(txtTermoCA->texto());
    if (!pergunta("Confirma Inclusão do Casamento ?") || !lugarCompleto(termo, txtLivroCA->texto(), txtFolhaCA->texto()))
        return false;
    if (mskDtCasamento->errada()) return recusa("Erro na Data!", mskDtCasamento);
    QVariantMap casamento = valores(Ligacoes{{"nu_registro", txtTermoCA, Numero},
                                             {"nu_livro", txtLivroCA, Texto},
                                             {"nu_folha", txtFolhaCA, Texto},
                                             {"dt_casamento", mskDtCasamento, Data},
                                             {"cd_tipo_cas", cmbTipoCasamento, Indice},
                                             {"no_noivo", txtNoNoivo},
                                             {"no_noiva", txtNoNoiva},
                                             {"no_obs", txtObservacaoCA}});
    casamento.insert({{"nu_processo", 0}, {"tela", telaSuperReduzida}});
    Casamento c{0,
                {{"CASAMENTO", casamento},
                 {"CA_COMPLEMENTO", {{"no_noivo_casado", " "}, {"no_requerente", " "}}},
                 {"CA_PAIS", {{"no_pai_noivo", " "}, {"no_mae_noivo", " "}, {"no_pai_noiva", " "}, {"no_mae_noiva", " "}}},
                 {"CA_TESTEMUNHAS", {{"qualif_testemunhas", " "}, {"compl_qualif_testemunhas", " "}}}}};
    return incluiTermo(c, "INCLUSÃO DE CASAMENTO TELA SUPER-REDUZIDA");
}

bool frmSuperReduzida::incluiObito()
{
    const qint64 termo = Functions::Valor(txtTermoOB->texto());
    if (!pergunta("Confirma Inclusão do Óbito ?") || !lugarCompleto(termo, txtNuLivroOB->texto(), txtNuFolhaOB->texto()))
        return false;
    if (const QString erros = Valida(); !erros.isEmpty()) {
        mensagem(erros, Icone::Critico, "Inconsistências");
        return false;
    }
    QVariantMap obito = valores(Ligacoes{{"nu_registro", txtTermoOB, Numero},
                                         {"nu_livro", txtNuLivroOB, Texto},
                                         {"nu_folha", txtNuFolhaOB, Texto},
                                         {"no_pessoa", txtNoOB, Texto},
                                         {"dt_cadastro", txtDtCadastroOB, Data},
                                         {"dt_nascimento", txtDtNascimentoOB, Mascara},
                                         {"dt_falecimento", txtDtFalecimento, Mascara}});
    obito.insert({{"obs", Functions::LimpaTextoSql(txtObservacaoOB->texto()) + ' '},
                  {"cd_tipo", int(Ob::Tipo::Obito)}, // lists and statistics ask for it
                  {"tela", telaSuperReduzida}});
    const QVariantMap pais = valores(Ligacoes{{"no_pai", txtNoPaiOB, Texto}, {"no_mae", txtNoMaeOB, Texto}});
    return incluiRegistro(livroObitos(), obito, Lugar::Digitado, Banco::OB, [&] { return insereObito(obito, pais); });
}

QString frmSuperReduzida::Valida()
{
    const QDate cadastro = txtDtCadastroOB->data();
    auto [nascimento, falecimento] =
        cadastro.isValid() ? errosDasDatas(cadastro, txtDtNascimentoOB->texto(), txtDtFalecimento->texto()) : ErrosDasDatas();
    if (txtDtNascimentoOB->incertaImpossivel(cadastro)) nascimento = "Erro na data de Nascimento!";
    if (txtDtFalecimento->incertaImpossivel(cadastro)) falecimento = "Erro na data de Falecimento!";
    if (!nascimento.isEmpty()) foca(txtDtNascimentoOB);
    if (!falecimento.isEmpty()) foca(txtDtFalecimento);
    return (nascimento + '\n' + falecimento).trimmed();
}
