#include "core/mdFuncoes.h"
#include "core/municipios.h"
#include "core/records/camposRegistro.h"
#include "core/records/sinais.h"
#include "core/windows/frmStandBy.h"
#include "death/frmObito.h"
#include "death/frmQualPesquisaObDeclarante.h"
#include "platform/Estacao.h"
#include "reference/CamposPessoa.h"
#include "reference/frmCadDeclarante.h"
#include "reference/frmMostraMunicipio.h"
#include "reference/frmProfissao.h"
#include <QApplication>

// The deceased

void frmObito::abreConforme(ctlCombo *lista, const QList<QWidget *> &campos)
{
    const auto abre = [=] {
        for (QWidget *campo : campos) campo->setEnabled(lista->indice() > int(Ob::Resposta::Nao));
    };
    abre();
    ao(lista, abre);
}

void frmObito::ligaFalecido()
{
    txtPosicao->soDigitos();
    txtNumCPF->setMascara("###.###.###-##");
    confereCpf(txtNumCPF);
    for (ctlTexto *estado : {txtUfIdentidade, txtUfCtps, txtUFSepu}) estado->maiusculas();
    cidadeNoF2(txtCidadeTitulo, txtUfTitulo);
    aoSair(txtNoCidade, [this] { procuraMunicipio(); });
    aoSair(txtNoEstado, [this] { mostraMunicipio(); });

    abreConforme(cmbCremado, {txtMedicoCre, txtCrmMedicoCre});
    ao(txtMedico, [this] { // witnesses attest a death that no doctor did
        for (ctlTexto *campo : {txtTeste1, txtDocTeste1, txtTeste2, txtDocTeste2})
            campo->setEnabled(txtMedico->texto().trimmed().isEmpty());
    });
}

void frmObito::aoEscolherSexo()
{
    clsJanelaObito::aoEscolherSexo();
    propoeNacionalidade();
}

/// The nationality follows the sex only while it is empty or the proposed one.
void frmObito::propoeNacionalidade()
{
    static const QMap<Ob::Sexo, QString> propostas{{Ob::Sexo::Masculino, "Brasileiro"}, {Ob::Sexo::Feminino, "Brasileira"}};
    const QString atual = txtNacPessoa->texto().trimmed();
    const bool proposta = atual.isEmpty() || propostas.values().contains(atual);
    if (proposta && propostas.contains(sexo()) && tipo() == Ob::Tipo::Obito) txtNacPessoa->setText(propostas[sexo()]);
}

static clsRegistros municipios(const QString &nome)
{
    return clsBaseRc(Banco::OB).Executa("SELECT cd_munip, no_munip, cd_uf FROM OB_MUNIP_IBGE WHERE no_munip = ? ORDER BY cd_uf",
                                        {chaveMunicipio(nome)});
}

/// The code of the birthplace as it stands.
void frmObito::mostraMunicipio()
{
    m_naturalProcurada = chaveMunicipio(txtNoCidade->texto());
    txtCdMunipIBGE->clear();
    for (const auto &municipio : municipios(txtNoCidade->texto()))
        if (municipio["cd_uf"] == txtNoEstado->texto().trimmed()) txtCdMunipIBGE->setText(municipio["cd_munip"]);
}

/// A new birthplace brings its state, unless the one that stands there fits or says "abroad".
void frmObito::procuraMunicipio()
{
    if (chaveMunicipio(txtNoCidade->texto()) == m_naturalProcurada || vaiPara(cmdRetorna)) return;
    mostraMunicipio();
    if (!txtCdMunipIBGE->texto().isEmpty() || txtNoEstado->texto().trimmed() == exterior) return;
    const clsRegistros achados = municipios(txtNoCidade->texto());
    std::optional<frmMostraMunicipio::Municipio> municipio;
    if (achados.RecordCount() == 1) municipio = {achados["cd_munip"], achados["cd_uf"]};
    if (achados.RecordCount() > 1) municipio = frmMostraMunicipio::escolhe(achados, this);
    if (!municipio) return;
    txtCdMunipIBGE->setText(municipio->codigo);
    txtNoEstado->setText(municipio->uf);
    if (vaiPara(txtNoEstado)) txtNoEstado->selectAll(); // she may type "ET" over it
}

CamposPessoa frmObito::camposDoFalecido() const
{
    const auto doGenitor = [](const Genitor &g) {
        return CamposPessoa{.nome = g.nome,
                            .falecido = g.falecido,
                            .estadoCivil = g.estadoCivil,
                            .nascimento = g.nascimento,
                            .idade = g.idade,
                            .natural = g.natural,
                            .ufNatural = g.ufNatural,
                            .profissao = g.profissao,
                            .endereco = g.endereco,
                            .cidade = g.cidade,
                            .uf = g.uf};
    };
    CamposPessoa campos = clsJanelaObito::camposDoFalecido();
    campos.nacionalidade = txtNacPessoa;
    campos.pai = doGenitor(pai);
    campos.mae = doGenitor(mae);
    campos.assentoNascimento = camposDoAssento(nascimento);
    campos.assentoCasamento = camposDoAssento(casamento);
    campos.outros << QList<QWidget *>{
        txtNoPais,       txtDistritoEnderPessoa, txtNuIdentidade,   cmbOrgaoEmissor, txtUfIdentidade, txtNumCPF,
        txtNuCtps,       txtSerieCtps,           txtUfCtps,         txtNuPis,        txtNuReservista, txtNuBeneficio1,
        txtNuBeneficio2, txtNuBeneficio3,        txtOutroDocumento, txtNuTitulo,     txtCidadeTitulo, txtUfTitulo,
        txtZonaTitulo,   txtSecaoTitulo};
    return campos;
}

void frmObito::recebe(const Pessoa &falecido)
{
    clsJanelaObito::recebe(falecido);
    propoeNacionalidade();
    mostraMunicipio();
}

// Parents and declarant

void frmObito::ligaIdade(ctlData *data, ctlTexto *idade)
{
    idade->soDigitos();
    const auto aoEntrar = std::make_shared<QDate>();
    clsJanela::aoEntrar(data, [=] { *aoEntrar = data->data(); });
    aoSair(data, [=, this] {
        if (!data->data().isValid() || data->data() == *aoEntrar) return;
        const QDate dia = txtDtFalecimento->data();
        idade->setText(QString::number(Functions::CalculaIdade(data->data(), dia.isValid() ? dia : Estacao::hoje())));
        if (vaiPara(idade)) idade->selectAll(); // what she types replaces it
    });
}

void frmObito::ligaGenitor(const Genitor &g)
{
    ligaIdade(g.nascimento, g.idade);
    listaNoF2<frmProfissao>({g.profissao});
    cidadeNoF2(g.natural, g.ufNatural);
    cidadeNoF2(g.cidade, g.uf);
}

void frmObito::ligaDeclarante()
{
    ligaIdade(mskDtNasciDeclara, txtIdadeDeclara);
    listaNoF2<frmProfissao>({txtProfissDeclarante});
    abreConforme(cmbTipoDeclara, {txtRespDeclara, txtDocRespDeclara});
    abreConforme(cmbAutorizacao, {txtAutorizador});
    abreConforme(cmbDeclEmanc, {txtNuDocEmancDeclara});
    abreConforme(cmbProcuracao, {txtNoProcurador, txtDocProcurador});
    botaoDeBusca(cmdPesquisaDeclarante, "Pesquisa dados do Declarante");
    cmdPesquisaDeclarante->setFocusPolicy(Qt::ClickFocus); // Enter goes from field to field
    aoF2(txtNoDeclarante, [this] { cmdPesquisaDeclarante->click(); });
    ao(cmdPesquisaDeclarante, [this] {
        pesquisaDeclarante();
        foca(txtNoDeclarante);
    });
}

void frmObito::pesquisaDeclarante()
{
    const CamposPessoa campos{.nome = txtNoDeclarante,
                              .nascimento = mskDtNasciDeclara,
                              .idade = txtIdadeDeclara,
                              .profissao = txtProfissDeclarante,
                              .endereco = txtEnderDeclarante,
                              .outros = {txtDocDeclarante, txtNacDeclarante}};
    const auto escolha = nova<frmQualPesquisaObDeclarante>();
    if (const auto conjuge = escolha->escolhe(this)) return preenchePessoa(campos, *conjuge);
    const auto declarante = escolha->pediuCadastro() ? frmCadDeclarante::escolhe(this) : std::nullopt;
    if (!declarante) return;
    preencheComoDigitado({txtNoDeclarante, txtProfissDeclarante, txtIdadeDeclara, txtDocDeclarante, txtEnderDeclarante}, [&] {
        txtNoDeclarante->setText(declarante->nome);
        txtProfissDeclarante->setText(declarante->profissao);
        txtIdadeDeclara->setText(declarante->idade);
        txtDocDeclarante->setText(declarante->documento);
        txtEnderDeclarante->setText(declarante->endereco);
    });
    mskDtNasciDeclara->clear(); // the register has none, and another person's must not stay
}

// Earlier records

CamposAssento frmObito::camposDoAssento(const Anterior &a)
{
    return {.termo = a.termo,
            .livro = a.livro,
            .folha = a.folha,
            .data = a.data,
            .cartorio = {.forma = FormaCartorio::Obito,
                         .codigo = a.codigo,
                         .nome = a.nome,
                         .endereco = a.endereco,
                         .caixaPostal = a.caixaPostal},
            .doCartorio = {a.nacional, a.uf},
            .mostraNacional = [a](int numero) { mostraNacional(a, numero); }};
}

bool frmObito::mostraCartorio(const Anterior &a)
{
    a.nome->clear();
    a.endereco->clear();
    a.caixaPostal->clear();
    const qint64 codigo = Functions::Valor(a.codigo->texto());
    if (codigo <= 0) return true;
    const clsRegistros achado = cartorio(codigo);
    entregaCartorio(camposDoAssento(a).cartorio, achado);
    if (!achado.RecordCount()) a.nome->setText("Cartório não encontrado!!");
    return achado.RecordCount();
}

void frmObito::mostraNacional(const Anterior &a, int numero)
{
    const QString sql = "SELECT uf FROM CARTORIOS_CRC_NACIONAL WHERE CAST(numero_cnj AS INTEGER) = ?";
    if (a.nacional->dado() == numero) return; // it was just stored
    a.uf->setTexto(numero > 0 ? clsBaseRc(Banco::RC).Executa(sql, {numero})["uf"] : QString());
    a.nacional->escolheDado(numero);
}

void frmObito::pesquisaCartorio(const Anterior &a)
{
    if (Functions::Valor(a.codigo->texto()) <= 0) {
        escolheCartorio(camposDoAssento(a).cartorio, this);
    } else if (!mostraCartorio(a)) {
        QApplication::beep();
        if (a.codigo == casamento.codigo) a.codigo->clear();
    } else if (Acao == AcaoRegistro::Novo && a.pesquisa->hasFocus()) {
        foca(cmdConfirma);
    }
}

void frmObito::ligaAnterior(const Anterior &a)
{
    soTermo(a.termo);
    a.codigo->soDigitos();
    capitais({a.livro, a.folha});
    botaoDeBusca(a.pesquisa, "Pesquisa o Cartório");
    a.pesquisa->setFocusPolicy(Qt::ClickFocus);
    ao(a.pesquisa, [=, this] { pesquisaCartorio(a); });
    aoF2(a.codigo, [=, this] { escolheCartorio(camposDoAssento(a).cartorio, this); });
    aoSair(a.codigo, [=] {
        if (a.codigo->isModified() && !mostraCartorio(a)) QApplication::beep();
    });
    ao(a.uf, [=] { Functions::CarregaCombo(a.nacional, a.uf->texto()); });
    ligaAtualizacaoNacional(this, a.atualiza, [this] {
        for (const Anterior &anterior : {nascimento, casamento})
            Functions::CarregaCombo(anterior.nacional, anterior.uf->texto(), anterior.nacional->dado().toInt());
    });
}
