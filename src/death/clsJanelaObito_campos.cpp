#include "core/clsRotinas.h"
#include "core/records/camposRegistro.h"
#include "core/records/sinais.h"
#include "death/clsJanelaObito.h"
#include "death/frmQualPesquisaObito.h"
#include "reference/CamposPessoa.h"
#include "reference/frmCidade.h"
#include "reference/frmHospital.h"
#include "reference/frmProfissao.h"

void clsJanelaObito::liga(const Tabelas &outras)
{
    using enum Forma;
    m_tabelas = {{"OBITO",
                  {{"nu_registro", txtCdRegistro, Numero},
                   {"nu_livro", txtNuLivro, Texto},
                   {"nu_folha", txtNuFolha, Texto},
                   {"nu_matriculaCNJ", txtNumeroMatricula, Texto},
                   {"cd_tipo", cmbTipoObito, Indice},
                   {"dt_cadastro", txtDtCadastro, Data},
                   {"nu_guia", txtNuGuia, Texto},
                   {"no_pessoa", txtNoPessoa, Texto},
                   {"cd_sexo", cmbSexo, Indice},
                   {"no_cor", cmbCor, Indice},
                   {"est_civil_pessoa", cmbEstCivilPessoa, Indice},
                   {"no_conjuge", txtNoConjuge, Texto},
                   {"dt_nascimento", txtDtNascimento, Mascara},
                   {"idade_pessoa", txtIdadePessoa, Numero},
                   {"tipo_idade", cmbTipoIdade, Indice},
                   {"no_profissao", txtProfissPessoa, Texto},
                   {"natural_pessoa", txtNoCidade, Texto},
                   {"est_natural_pessoa", txtNoEstado, Texto},
                   {"ender_pessoa", txtEnderPessoa, Texto},
                   {"cidade_res_pessoa", txtCidadeResPessoa, Texto},
                   {"estado_res_pessoa", txtEstadoResPessoa, Texto},
                   {"dt_falecimento", txtDtFalecimento, Mascara},
                   {"hora_falecimento", txtHoraFalecimento, Mascara},
                   {"local_falecimento", txtNoLocalFalecimento, Texto},
                   {"no_cidade_fale", txtCidadeFale, Texto},
                   {"uf_cidade_fale", txtUfFale, Texto},
                   {"local_sepultamento", txtLocalSepultamento, Texto},
                   {"no_medico", txtMedico, Texto},
                   {"nu_crm_medico", txtCrmMedico, Texto},
                   {"obs", txtObs, Texto}}},
                 {"OB_PAIS", {{"no_pai", txtPai, Texto}, {"no_mae", txtMae, Texto}}},
                 {"OB_DECLARANTE", {{"no_declarante", txtNoDeclarante, Texto}}},
                 {"OB_ELEITOR", {}},
                 {"OB_MOTIVO_MORTE",
                  {{"CAUSA_MORTE1", txtCausaMorte1, Texto},
                   {"CAUSA_MORTE2", txtCausaMorte2, Texto},
                   {"CAUSA_MORTE3", txtCausaMorte3, Texto},
                   {"CAUSA_MORTE4", txtCausaMorte4, Texto}}},
                 {"OB_RESUMO", {{"obs1", txtResumo, Texto}}}};
    for (Tabela &tabela : m_tabelas)
        for (const Tabela &outra : outras)
            if (QByteArrayView(outra.nome) == QByteArrayView(tabela.nome)) tabela.campos << outra.campos;
}

void clsJanelaObito::medeCampos()
{
    mede({txtNoPessoa, txtNoConjuge, txtPai, txtMae, txtNoDeclarante, txtMedico}, 36, 250);
    mede({txtEnderPessoa, txtNoLocalFalecimento, txtLocalSepultamento}, 36, 250);
    mede({txtCausaMorte1, txtCausaMorte2, txtCausaMorte3, txtCausaMorte4}, 36, 250);
    mede({txtProfissPessoa, txtNoCidade, txtCidadeResPessoa, txtCidadeFale}, 22, 100);
    mede({txtNoEstado, txtEstadoResPessoa, txtUfFale}, 3, 2);
    mede({txtIdadePessoa}, 4, 3);
    mede({txtCrmMedico}, 12, 30);
    mede({txtNuGuia}, 18, 40);
    for (ctlTextoLongo *texto : {txtResumo, txtObs, txtTextoAvb}) texto->linhas(3);
    lstTipoAvb->linhas(3);
    lstTipoAvb->setToolTip("Tecle F3 para alterar o Título da Averbação");
    lstSelo->linhas(3);
    lstSelo->setFixedWidth(130);
}

void clsJanelaObito::ligaRegistro()
{
    cmbTipoObito->acrescenta(Ob::tipos);
    cmbTipoObito->setIndice(int(Ob::Tipo::Obito));
    txtNuLivro->largura(10);
    capitais({txtNuLivro, txtNuFolha});

    // The list offers its words only while there is no number that they would replace.
    ligaExtraviadas(this, txtNuGuia, lstDO, TipoDeclaracao::Obito);
    cmbSemDeclaracao->acrescenta(QStringList{""} + Ob::semDeclaracao);
    ao(cmbSemDeclaracao, [this] { txtNuGuia->setText(cmbSemDeclaracao->texto()); });
    ao(txtNuGuia, [this] {
        const QSignalBlocker quieta(cmbSemDeclaracao);
        cmbSemDeclaracao->setTexto(txtNuGuia->texto());
        cmbSemDeclaracao->setEnabled(cmbSemDeclaracao->indice() >= 0);
    });
}

void clsJanelaObito::cidadeNoF2(ctlTexto *cidade, ctlTexto *estado)
{
    estado->maiusculas();
    aoF2(cidade, [=] { escolheCidade(cidade, estado); });
}

void clsJanelaObito::ligaPessoa()
{
    capitais({txtNoPessoa, txtNoConjuge, txtPai, txtMae, txtNoDeclarante});
    cmbSexo->acrescenta(Ob::sexos);
    cmbCor->acrescenta(Ob::cores);
    cmbEstCivilPessoa->acrescenta(Ob::estadosCivis(Ob::Sexo::Nenhum));
    cmbTipoIdade->acrescenta(Ob::tiposDeIdade);
    txtIdadePessoa->soDigitos();
    ao(cmbSexo, [this] { aoEscolherSexo(); });

    for (ctlData *data : {txtDtNascimento, txtDtFalecimento}) {
        data->aceitaNaoInformada();
        aoSair(data, [this] { calculaIdade(); });
    }
    txtHoraFalecimento->setMascara("AA:AA");

    cidadeNoF2(txtNoCidade, txtNoEstado);
    cidadeNoF2(txtCidadeResPessoa, txtEstadoResPessoa);
    cidadeNoF2(txtCidadeFale, txtUfFale);
    listaNoF2<frmProfissao>({txtProfissPessoa});
    listaNoF2<frmHospital>({txtNoLocalFalecimento});

    botaoDeBusca(cmdPesquisa, "Pesquisa dados do Nascimento ou Casamento");
    cmdPesquisa->setFocusPolicy(Qt::ClickFocus); // Enter goes from field to field
    aoF2(txtNoPessoa, [this] { cmdPesquisa->click(); });
    ao(cmdPesquisa, [this] {
        if (const auto falecido = nova<frmQualPesquisaObito>()->escolhe(this)) recebe(*falecido);
        foca(txtNoPessoa);
    });
}

/// Only the words change: the chosen civil status stays.
void clsJanelaObito::aoEscolherSexo()
{
    const QStringList estados = Ob::estadosCivis(sexo());
    for (int i = 0; i < estados.size(); ++i) cmbEstCivilPessoa->setItemText(i, estados[i]);
}

void clsJanelaObito::calculaIdade()
{
    const std::pair datas(txtDtNascimento->data(), txtDtFalecimento->data());
    if (std::exchange(m_datasDaIdade, datas) == datas || !datas.first.isValid() || !datas.second.isValid()) return;
    if (const int anos = Functions::CalculaIdade(datas.first, datas.second); anos > 0) {
        txtIdadePessoa->setText(QString::number(anos));
        cmbTipoIdade->setIndice(int(Ob::TipoIdade::Anos));
    } else if (Ob::TipoIdade(cmbTipoIdade->indice()) == Ob::TipoIdade::Anos) { // a baby's age is typed, with its unit
        txtIdadePessoa->clear();
        cmbTipoIdade->setIndice(-1);
    }
}

CamposPessoa clsJanelaObito::camposDoFalecido() const
{
    return {.nome = txtNoPessoa,
            .sexo = cmbSexo,
            .estadoCivil = cmbEstCivilPessoa,
            .nascimento = txtDtNascimento,
            .idade = txtIdadePessoa,
            .tipoIdade = cmbTipoIdade,
            .natural = txtNoCidade,
            .ufNatural = txtNoEstado,
            .profissao = txtProfissPessoa,
            .endereco = txtEnderPessoa,
            .cidade = txtCidadeResPessoa,
            .uf = txtEstadoResPessoa,
            .pai = CamposPessoa{.nome = txtPai},
            .mae = CamposPessoa{.nome = txtMae},
            .conjuge = CamposPessoa{.nome = txtNoConjuge},
            .outros = {cmbCor}};
}

/// Where the clerk may know better than an old record.
static QList<const QWidget *> recentes(const CamposPessoa &c)
{
    QList<const QWidget *> campos{c.profissao, c.endereco, c.cidade, c.uf, c.estadoCivil};
    if (c.pai) campos << recentes(*c.pai);
    if (c.mae) campos << recentes(*c.mae);
    campos.removeAll(nullptr);
    return campos;
}

bool clsJanelaObito::sabido(const QWidget *campo) const
{
    const QString texto = campo ? textoDe(campo).trimmed() : QString();
    if (texto.isEmpty() || desconhecido(texto) || m_trazidos.value(campo) == texto) return false;
    return id() || mudou(campo);
}

Pessoa clsJanelaObito::semOSabido(const CamposPessoa &campos, Pessoa pessoa) const
{
    if (mostraOutra(campos, pessoa)) return pessoa;
    if (pessoa.sexo == "") pessoa.sexo.reset(); // many old births tell none; without it "casado" would go, too
    if (sabido(campos.profissao)) pessoa.profissao.reset();
    if (sabido(campos.endereco) || sabido(campos.cidade) || sabido(campos.uf)) { // never one's street in the other's town
        pessoa.endereco.reset();
        pessoa.cidade.reset();
        pessoa.uf.reset();
    }
    if (sabido(campos.estadoCivil) && !textoDe(campos.estadoCivil).startsWith("solteir")) pessoa.estadoCivil.reset();
    if (campos.falecido && textoDe(campos.falecido) == "S") pessoa.falecido.reset();
    if (campos.pai && pessoa.pai) pessoa.pai = semOSabido(*campos.pai, *pessoa.pai);
    if (campos.mae && pessoa.mae) pessoa.mae = semOSabido(*campos.mae, *pessoa.mae);
    return pessoa;
}

void clsJanelaObito::recebe(const Pessoa &falecido)
{
    const CamposPessoa campos = camposDoFalecido();
    const bool semNome = txtNoPessoa->texto().trimmed().isEmpty(); // a deleted one was the wrong person's
    Pessoa pessoa = semNome ? falecido : semOSabido(campos, falecido);
    const bool casou = !txtNoConjuge->texto().trimmed().isEmpty() && !mostraOutra(campos, pessoa);
    if (casou && pessoa.livro == Banco::NA) pessoa.estadoCivil.reset(); // few births bear an old wedding

    QHash<const QWidget *, QString> antes;
    for (const QWidget *campo : recentes(campos)) antes[campo] = textoDe(campo);
    if (semNome) esqueceAssentos(campos);
    preenchePessoa(campos, pessoa, txtDtFalecimento);
    for (const auto &[campo, texto] : antes.asKeyValueRange())
        if (textoDe(campo) != texto) m_trazidos[campo] = textoDe(campo).trimmed();
    m_datasDaIdade = {txtDtNascimento->data(), txtDtFalecimento->data()};
}
