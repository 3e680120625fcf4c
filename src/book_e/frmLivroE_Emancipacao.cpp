#include "book_e/frmLivroE_Emancipacao.h"
#include "core/clsRotinas.h"
#include "core/edicao.h"
#include "models/documento.h"

frmLivroE_Emancipacao::frmLivroE_Emancipacao() : clsJanelaAtoJudicial(TipoLivroE::Emancipacao)
{
    ligaControles();
    montaTela();
    descreve({.modelo = ModeloDe::Emancipacao,
              .recibo = TipoRegistro::Emancipacao,
              .perguntaInclusao = "Confirma inclusão de Emancipação ?",
              .perguntaAlteracao = "Confirma Alteração de Emancipação?",
              .perguntaExclusao = "A exclusão deste registro implica na exclusão de todos os dados do Emancipado.\n"
                                  "Deseja confirmar a exclusão?",
              .cobranca = "Emancipação de: ",
              .cobrados = {"NOEMAN"},
              .registraAto = "&Registra Ato",
              .excluiAlterando = true},
             campos(), regras());
}

void frmLivroE_Emancipacao::ligaControles()
{
    ligaPessoas("E", "EMA");
    sexoDosAtos(cmbSexo, cmbEstCivilPessoa, "judicialmente").liga(this);
    sexoDosAtos(cmbSexoDeclara, cmbEstadoCivilDeclara).liga(this);
    escritura.liga(this);
    nascimento.liga(this);
    for (ctlData *data : {mskDtNascimento, mskDataMandado, makDataNascimentoDeclara}) data->aceitaIgnorada();

    txtNomeDeclara->maiusculas();
    ligaCidade(txtNaturalidadeDeclara, txtEstadoDeclara);
    ligaCidade(txtCidadeDeclara, txtUFDeclara);
    ligaProfissao(txtProfissaoDeclara);
    cmbOutorga->acrescenta({"", "Paterna", "Materna", "de seus pais!"});
    cmbDeclara->acrescenta({"", "Outros", "Pai", "Mãe"});
    ao(cmbDeclara, [this] {
        if (const BlocoGenitor *genitor = quemApresenta()) apresenta(*genitor);
    });
    acompanha(copiasDoApresentante(pai) + copiasDoApresentante(mae)); // together: her address may be a copy of his
}

void frmLivroE_Emancipacao::montaTela()
{
    txtIdade->largura(4);
    for (ctlTexto *caixa : {txtIdentidadeDeclara, txtcpfDeclara, txtBairroDeclara}) caixa->largura(18);
    QLayout *telaApresentante = coluna({linha({estica(acima("APRESENTANTE", txtNomeDeclara)), acima("Sexo", cmbSexoDeclara),
                                               acima("Dt.Nascimento", makDataNascimentoDeclara), acima("Idade", txtIdade),
                                               acima("Estado Civil", cmbEstadoCivilDeclara)}),
                                        linha({acima("Natural de(F2)", txtNaturalidadeDeclara), acima("Estado", txtEstadoDeclara),
                                               estica(acima("Profissão(F2)", txtProfissaoDeclara)),
                                               acima("Identidade", txtIdentidadeDeclara), acima("CPF", txtcpfDeclara)}),
                                        linha({estica(acima("Endereço ", txtEnderecoDeclara)), acima("Bairro", txtBairroDeclara),
                                               acima("Cidade(F2)", txtCidadeDeclara), acima("UF", txtUFDeclara)})});
    abas(tabDados, {{"&1-Filiação", coluna({pai.tela(), mae.tela(),
                                            ficha({{"QUEM OUTORGA ?", cmbOutorga}, {"QUEM APRESENTA ?", cmbDeclara}}, 2)})},
                    {"&&2-Mandado Judicial", telaMandado("Número dos Autos")},
                    {"&3-Apresentante", telaApresentante},
                    {"&4-Observações", coluna({txtObs})}});
    montaAto(abas(SSTab1, {{"&A - Dados Pessoais", coluna({telaPessoa("EMANCIPADO"), estica(tabDados)})},
                           {"&B - Dados Adicionais", coluna({quadro("Cartório de NOTAS", escritura.tela()),
                                                             quadro("Dados do NASCIMENTO", nascimento.tela())})},
                           {"&C - Anotações / Averbações", coluna({txtAverbacao})}}));
    selosNaPrimeira(SSTab1);
}

Ligacoes frmLivroE_Emancipacao::apresentante() const
{
    return comoTexto({{"NODECLARANTE", txtNomeDeclara},
                      {"SEXODECLARANTE", cmbSexoDeclara},
                      {"ESTADOCIVILDECLARANTE", cmbEstadoCivilDeclara},
                      {"IDADE_DECLARANTE", txtIdade},
                      {"NATURALDECLARANTE", txtNaturalidadeDeclara},
                      {"ESTADODECLARANTE", txtEstadoDeclara},
                      {"PROSISSAODECLARANTE", txtProfissaoDeclara},
                      {"RGDECLARANTE", txtIdentidadeDeclara},
                      {"CPFDECLARANTE", txtcpfDeclara},
                      {"ENDERECODECLARANTE", txtEnderecoDeclara},
                      {"BAIRRODECLARANTE", txtBairroDeclara},
                      {"CIDADEDECLARANTE", txtCidadeDeclara},
                      {"UFDECLARANTE", txtUFDeclara}})
           << Ligacao{"DATANASCIMENTODECLARANTE", makDataNascimentoDeclara, Forma::Data};
}

CamposLivroE frmLivroE_Emancipacao::campos() const
{
    CamposLivroE c = camposComuns(Forma::Texto);
    c.colunas << comoTexto({{"QUEMOUTORGA", cmbOutorga}, {"QUEMAPRESENTA", cmbDeclara}, {"AVERBACAO", txtAverbacao}})
              << apresentante()
              << nascimento.colunas({"TERMO_COMUNICA_NASC", "LIVRO_COMUNICA_NASC", "FOLHA_COMUNICA_NASC", "DATAREGISTRO_NASC",
                                     "CARTORIO_COMUNICA_NASC", "NO_CARTORIO_NASC", "ENDERECO_CARTORIO_NASC",
                                     "CIDADE_CARTORIO_NASC", "UF_CARTORIO_NASC"})
              << escritura.colunas({"TERMO_COMUNICA_ESCRITURA", "LIVRO_COMUNICA_ESCRITURA", "FOLHA_COMUNICA_ESCRITURA",
                                    "DATAREGISTRO_ESCRITURA", "CARTORIO_ESCRITURA", "NO_CARTORIO_ESCRITURA",
                                    "ENDERECO_CARTORIO_ESCRITURA", "CIDADE_CARTORIO_ESCRITURA", "UF_CARTORIO_ESCRITURA"});
    c.codigos.append({{"cd_nat_dec", "NATURALDECLARANTE", "ESTADODECLARANTE"},
                      {"cd_mun_dec", "CIDADEDECLARANTE", "UFDECLARANTE"},
                      {"cd_profiss_dec", "PROSISSAODECLARANTE"}});
    c.cartorios = {escritura.campos(), nascimento.campos()};
    for (QWidget *uf : {txtEstadoDeclara, txtUFDeclara}) c.propostas.emplaceBack(uf, Edicao::uf);
    c.quadros << SSTab1;
    return c;
}

RegrasLivroE frmLivroE_Emancipacao::regras() const
{
    QList<Conferencia> conferencias{emBranco(txtNoPessoa, " O campo Nome do Emancipado está em Branco. Favor Informar!"),
                                    dataInvalida(mskDtNascimento),
                                    emBranco(mskDtNascimento, " O campo Data de Nascimento está em Branco. Favor Informar!"),
                                    emBranco(cmbSexo, " O campo Sexo está em Branco. Favor Informar!")};
    conferencias << confereDataDoRegistro();
    for (ctlData *data : {mskDataNA, mskDtRegNotas, mskDataMandado, makDataNascimentoDeclara}) conferencias << dataInvalida(data);
    return {.conferencias = conferencias,
            .datas = datasComuns("Data de Cartório de NOTAS inválida!")
                     << SaidaDeData{mskDataNA, "Data de dados do NASCIMENTO inválida!", "Data do Registro maior que atual!"}
                     << saidaDeNascimento(makDataNascimentoDeclara, txtIdade),
            .saltos = {{mskDtRegistro, txtNoPessoa},
                       {txtAverbacao, txtNoPessoa},
                       {txtEstadoResPessoa, txtPai},
                       {cmbDeclara, txtNomeJuiz},
                       {txtNomePromotor, txtNomeDeclara},
                       {txtUFDeclara, txtObs}}};
}

const BlocoGenitor *frmLivroE_Emancipacao::quemApresenta() const
{
    if (cmbDeclara->texto() == "Pai") return &pai;
    return cmbDeclara->texto() == u"Mãe" ? &mae : nullptr;
}

bool frmLivroE_Emancipacao::eOApresentante(const BlocoGenitor &genitor) const
{
    return nomesIguais(txtNomeDeclara->texto(), genitor.nome->texto());
}

void frmLivroE_Emancipacao::poePessoa(const CamposPessoa &campos, const Pessoa &achada)
{
    const BlocoGenitor *genitor = quemApresenta();
    const bool apresentava = genitor && eOApresentante(*genitor); // else she has typed the presenter by hand
    clsJanelaAtoJudicial::poePessoa(campos, achada);
    if (apresentava && !eOApresentante(*genitor)) apresenta(*genitor);
}

void frmLivroE_Emancipacao::apresenta(const BlocoGenitor &genitor)
{
    if (!eOApresentante(genitor)) { // nothing of another presenter stays
        esvazia(apresentante());
        txtEstadoDeclara->setText(Edicao::uf);
    }
    for (const Copia &c : copiasDoApresentante(genitor)) c.copia->setText(c.original->texto());
    cmbSexoDeclara->setTexto(genitor.quem == BlocoGenitor::Pai ? "Masculino" : "Feminino");
    txtBairroDeclara->clear();
}

QList<Copia> frmLivroE_Emancipacao::copiasDoApresentante(const BlocoGenitor &genitor) const
{
    const QString quem = genitor.quem == BlocoGenitor::Pai ? "Pai" : "Mãe";
    const auto apresenta = [this, quem] { return cmbDeclara->texto() == quem; };
    return {{genitor.nome, txtNomeDeclara, apresenta},
            {genitor.profissao, txtProfissaoDeclara, apresenta},
            {genitor.endereco, txtEnderecoDeclara, apresenta},
            {genitor.cidade, txtCidadeDeclara, apresenta},
            {genitor.uf, txtUFDeclara, apresenta}};
}

QVariantMap frmLivroE_Emancipacao::linhaDaTela() const
{
    QVariantMap linha = clsJanelaAtoJudicial::linhaDaTela();
    for (const char *idade : {"IDADE", "IDADE_DECLARANTE"})
        if (linha[idade].toString().isEmpty()) linha[idade] = QVariant();
    return linha;
}
