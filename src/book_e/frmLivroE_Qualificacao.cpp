#include "book_e/frmLivroE_Qualificacao.h"
#include "book_e/blocos.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "platform/Estacao.h"

static const QString semLimites = "sem limites";

frmLivroE_Qualificacao::frmLivroE_Qualificacao() : clsJanela("frmLivroE_Qualificacao", "Qualificação e Limites")
{
    CmbTipoCurador->acrescenta(QStringList{"Plena", "Parcial"});
    cbmsexo->acrescenta(QStringList{"Masculino", "Feminino", " "});
    sexoDosAtos(cbmsexo, cmbEstCivilPessoa).liga(this);
    txtNome->maiusculas();
    txtRG->maiusculas();
    txtidade->soDigitos();
    txtdatanascimento->aceitaIgnorada();
    txtdatanascimento->semRegraDeSaida();
    ligaCpf(txtcpf);
    ligaCidade(txtNatural, txtuf);
    ligaCidade(txtcidade, txtUfEndereco);
    ligaProfissao(txtprofissao);
    montaTela();

    txtnacionalidade->setText("Brasileira");
    txtbairro->setText(" ");
    txtcidade->setText(Config.NoCidade.trimmed());
    for (ctlTexto *uf : {txtuf, txtUfEndereco}) uf->setText(Config.NoEstado.trimmed());

    ao(CmbTipoCurador, [this] {
        txtLimitacoes->setText(CmbTipoCurador->texto() == "Plena" ? semLimites : txtLimitacoes->texto().remove(semLimites));
    });
    aoSair(txtdatanascimento, [this] { saiDoNascimento(); });
    aoSair(txtidade, [this] { calculaIdade(); });
    connect(txtbairro, &QLineEdit::textEdited, this, [this] { m_bairroDigitado = true; });
    aoSair(txtbairro, [this] {
        if (!m_bairroDigitado && txtbairro->texto().isEmpty()) txtbairro->setText(" "); // leaving has trimmed the proposal
    });
    ao(cmdGerar, [this] { confirma(); });
    ao(Command2, [this] { esconde(); });
}

void frmLivroE_Qualificacao::montaTela()
{
    cmdGerar->setText("&Confirmar");
    Command2->setText("C&ancelar");
    txtidade->largura(4);
    for (ctlTexto *caixa : {txtnacionalidade, txtRG, txtbairro}) caixa->largura(18);
    monta(coluna({quadro("Dados do Curador(a)",
                         coluna({linha({estica(acima("Nome", txtNome)), acima("Plena / Parcial", CmbTipoCurador)}),
                                 linha({acima("Sexo", cbmsexo), acima("Dt.Nascimento", txtdatanascimento),
                                        acima("Idade", txtidade), acima("Estado Civil", cmbEstCivilPessoa),
                                        estica(acima("Natural de(F2)", txtNatural)), acima("Estado", txtuf)}),
                                 linha({acima("Nacionalidade", txtnacionalidade), estica(acima("Profissão  (F2)", txtprofissao)),
                                        acima("RG", txtRG), acima("CPF:", txtcpf)}),
                                 linha({estica(acima("Endereço ", txtendereco)), acima("Bairro", txtbairro),
                                        acima("Cidade(F2)", txtcidade), acima("UF", txtUfEndereco)})})),
                  estica(quadro("Limites e Atribuições", coluna({txtLimitacoes}))), botoes({cmdGerar, Command2})}));
}

std::optional<Curador> frmLivroE_Qualificacao::pede(QWidget *dono)
{
    m_curador.reset();
    foca(txtNome);
    mostraModal(dono);
    return m_curador;
}

void frmLivroE_Qualificacao::aoAtivar()
{
    if (txtcidade->texto().trimmed().isEmpty()) txtcidade->setText(Config.NoCidade.trimmed());
}

void frmLivroE_Qualificacao::calculaIdade()
{
    const QDate dia = txtdatanascimento->data();
    if (dia.isValid()) txtidade->setText(QString::number(Functions::CalculaIdade(dia, Estacao::hoje())));
}

void frmLivroE_Qualificacao::saiDoNascimento()
{
    txtidade->clear();
    if (txtdatanascimento->vazio()) return;
    const QDate dia = txtdatanascimento->data();
    if (dia.isValid() && dia <= Estacao::hoje()) {
        txtdatanascimento->setData(dia);
        return calculaIdade();
    }
    const SaidaDeData textos = saidaDeNascimento(txtdatanascimento, txtidade);
    mensagem(dia.isValid() ? textos.futura : textos.invalida, Icone::Critico);
    txtdatanascimento->clear();
    voltaFoco(txtdatanascimento);
}

bool frmLivroE_Qualificacao::VerificaCampos()
{
    // A blank passes: that of the district, and the blank entry of a list.
    const std::pair<QWidget *, const char *> exigidos[] = {{txtNome, "Nome"},
                                                           {CmbTipoCurador, "Tipo do Curador"},
                                                           {txtdatanascimento, "Data de Nascimento"},
                                                           {txtidade, "Idade"},
                                                           {cbmsexo, "Sexo"},
                                                           {cmbEstCivilPessoa, "Estado Civil"},
                                                           {txtNatural, "Naturalidade"},
                                                           {txtuf, "Estado"},
                                                           {txtnacionalidade, "Nacionalidade"},
                                                           {txtprofissao, "Profissão"},
                                                           {txtRG, "RG"},
                                                           {txtcpf, "CPF"},
                                                           {txtendereco, "Endereço"},
                                                           {txtbairro, "Bairro"},
                                                           {txtcidade, "Cidade"},
                                                           {txtUfEndereco, "UF"},
                                                           {txtLimitacoes, "Limitações"}};
    for (const auto &[controle, nome] : exigidos) {
        const auto *mascara = qobject_cast<ctlMascara *>(controle);
        if (mascara ? !mascara->vazio() : !textoDe(controle).isEmpty()) continue;
        mensagem(QString("O campo %1 está em Branco. Favor Informar!").arg(nome), Icone::Critico, "Vessora");
        foca(controle);
        return false;
    }
    if (!cpfIncompleto(txtcpf)) return true;
    mensagem(erroNoCpf, Icone::Critico, "Vessora");
    foca(txtcpf);
    return false;
}

void frmLivroE_Qualificacao::confirma()
{
    if (!VerificaCampos() || !pergunta("Deseja gravar os dados?")) return;
    m_curador = Curador{.nome = txtNome->texto(),
                        .nacionalidade = txtnacionalidade->texto(),
                        .estadoCivil = cmbEstCivilPessoa->texto(),
                        .natural = txtNatural->texto(),
                        .ufNatural = txtuf->texto(),
                        .nascimento = txtdatanascimento->data(),
                        .rg = txtRG->texto(),
                        .cpf = txtcpf->texto(),
                        .endereco = txtendereco->texto(),
                        .cidade = txtcidade->texto(),
                        .uf = txtUfEndereco->texto(),
                        .limites = txtLimitacoes->texto()};
    esconde();
}
