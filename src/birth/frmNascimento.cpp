#include "birth/frmNascimento.h"

using enum Forma;

frmNascimento::frmNascimento()
    : clsJanelaRegistro("frmNascimento", "Nascimento"), tabelas{
                                                            {"NASCIMENTO",
                                                             {{"cd_registro", txtCdRegistro, Numero},
                                                              {"nu_livro", txtNuLivro, Texto},
                                                              {"nu_folha", txtNuFolha, Texto},
                                                              {"cd_frenteverso", lblFrenteVerso, Texto},
                                                              {"NO_DISTRITO_NA_PESSOA", txtNoDistrito, Texto},
                                                              {"NO_DISTRITO_ENDER_MAE", txtDistritoEnderMae, Texto},
                                                              {"UF_DISTRITO_ENDER_MAE", txtUfDistritoEnderMae, Texto},
                                                              {"no_distrito_nat_mae", txtDistritoNatMae, Texto},
                                                              {"no_distrito_nat_pai", txtDistritoNatPai, Texto},
                                                              {"no_distrito_ender_pai", txtDistritoEnderPai, Texto},
                                                              {"nu_dn", txtDN, Texto},
                                                              {"nu_matriculaCNJ", txtNumeroMatricula, Texto},
                                                              {"nu_peso", txtPeso, Texto},
                                                              {"cd_parto", cmbParto, Indice},
                                                              {"cd_adocao", cmbAdocao, Indice},
                                                              {"cd_gemeo", cmbGemeo, Indice},
                                                              {"no_pessoa", txtNoPessoa, Texto},
                                                              {"dt_registro", mskDtRegistro, Data},
                                                              {"dt_nascimento", mskDtNascimento, Mascara},
                                                              {"ho_nascimento", dtpHoNascimento, Mascara},
                                                              {"nu_ord_fili", txtNuOrdFili, Numero},
                                                              {"cd_sexo", cmbSexo, Indice},
                                                              {"no_cor", cmbCor, Texto},
                                                              {"no_cidade", txtNoCidade, Texto},
                                                              {"no_estado", txtNoEstado, Texto},
                                                              {"no_local", txtNoLocal, Texto},
                                                              {"cd_tipo_local", cmbTipoLocal, Indice},
                                                              {"nu_cpf", txtNumCPF, Cpf}}},
                                                            {"NA_PAIS",
                                                             {{"CidadeUFCasPais", txtCidadeUFCasPais},
                                                              {"DOC_CASA", txtDocCasa},
                                                              {"IDEN_PAI", txtIdenPai},
                                                              {"TIPO_IDEN_PAI", cmbTipoDocPai, TipoDoc},
                                                              {"IDEN_MAE", txtIdenMae},
                                                              {"TIPO_IDEN_MAE", cmbTipoDocMae, TipoDoc},
                                                              {"no_pai", txtNoPai},
                                                              {"fa_pai", chkFalePai, Marca},
                                                              {"dt_nasci_pai", mskDtNasciPai, Data},
                                                              {"nu_idade_pai", txtNuIdadePai, Numero},
                                                              {"cd_estcivil_pai", cmbEstCivilPai, Indice},
                                                              {"cd_grau_pai", cmbGrauPai, Indice},
                                                              {"no_profiss_pai", txtNoProfissPai},
                                                              {"no_natural_pai", txtNoNaturalPai},
                                                              {"no_estado_pai", txtEstPai},
                                                              {"no_nac_pai", txtNacPai},
                                                              {"no_ender_pai", txtEnderPai},
                                                              {"no_cidade_ender_pai", txtCidadeResPai},
                                                              {"no_uf_ender_pai", txtUFResPai, Texto},
                                                              {"no_mae", txtNoMae},
                                                              {"fa_mae", chkFaleMae, Marca},
                                                              {"dt_nasci_mae", mskDtNasciMae, Data},
                                                              {"nu_idade_mae", txtNuIdadeMae, Numero},
                                                              {"cd_estcivil_mae", cmbEstCivilMae, Indice},
                                                              {"cd_grau_mae", cmbGrauMae, Indice},
                                                              {"no_profiss_mae", txtNoProfissMae},
                                                              {"no_natural_mae", txtNoNaturalMae},
                                                              {"no_estado_mae", txtEstMae},
                                                              {"no_nac_mae", txtNacMae},
                                                              {"no_tel_mae", txtTelefoneMae},
                                                              {"no_cep_mae", txtCep},
                                                              {"no_ender_mae", txtEnderMae},
                                                              {"no_cidade_ender_mae", txtCidadeResMae},
                                                              {"no_uf_ender_mae", txtUFResMae, Texto}}},
                                                            {"NA_TESTEMUNHA",
                                                             {{"nome_1", txtTestemunha1},
                                                              {"cd_sexo_1", cmbSexoTest1, Indice},
                                                              {"dt_nasci_1", mskDtTest1, Data},
                                                              {"idade_1", txtIdadeTest1, Numero},
                                                              {"cd_est_civil_1", cmbEstCivilTest1, Indice},
                                                              {"profissao_1", txtProfissTest1},
                                                              {"documento_1", txtDocTest1},
                                                              {"ender_1", txtEnderTest1},
                                                              {"no_nacionalidadeTest1", txtNacionalidadeTest1},
                                                              {"nome_2", txtTestemunha2},
                                                              {"cd_sexo_2", cmbSexoTest2, Indice},
                                                              {"dt_nasci_2", mskDtTest2, Data},
                                                              {"idade_2", txtIdadeTest2, Numero},
                                                              {"cd_est_civil_2", cmbEstCivilTest2, Indice},
                                                              {"profissao_2", txtProfissTest2},
                                                              {"documento_2", txtDocTest2},
                                                              {"ender_2", txtEnderTest2},
                                                              {"no_nacionalidadeTest2", txtNacionalidadeTest2}}},
                                                            {"NA_AVOS",
                                                             {{"no_pai_pai", txtNoPaiPai},
                                                              {"fa_pai_pai", chkFaPaiPai, SN},
                                                              {"no_mae_pai", txtNoMaePai},
                                                              {"fa_mae_pai", chkFaMaePai, SN},
                                                              {"no_pai_mae", txtNoPaiMae},
                                                              {"fa_pai_mae", chkFaPaiMae, SN},
                                                              {"no_mae_mae", txtNoMaeMae},
                                                              {"fa_mae_mae", chkFaMaeMae, SN}}},
                                                            {"NA_DECLARANTE",
                                                             {{"cd_pessoa", cmbPessoa, Indice},
                                                              {"cd_declaracao", cmbTipoDeclara, Indice},
                                                              {"no_nome", txtNomeDeclara},
                                                              {"dt_nasc", mskDtNasciDeclara, Data},
                                                              {"nu_idade", txtIdadeDeclara, Numero},
                                                              {"no_endereco", txtResidDeclara, Texto},
                                                              {"no_cidade", txtCidadeResiDeclara},
                                                              {"cd_uf", txtUfResiDeclara, Texto},
                                                              {"no_profissao", txtProfissDeclara},
                                                              {"nu_docto", txtDocDeclara},
                                                              {"nu_docto_mae", txtDocMae, Texto},
                                                              {"no_nome_2", txtNome2, Texto},
                                                              {"nu_docto_2", txtDocto2},
                                                              {"no_nacionalidade", txtNacionalidadeDeclara},
                                                              {"NO_NACIONALIDADE2", txtNacionalidade2},
                                                              {"no_endereco2", txtEndereco2},
                                                              {"no_profissao2", txtprofisao2},
                                                              {"no_cidade2", txtCidade2},
                                                              {"no_estado2", txtEstado2},
                                                              {"no_suposto_pai", txtSupostoPai},
                                                              {"nu_docto_emancipa", txtDocEmancipacao, Texto}}},
                                                            {"NA_ANOAVE", {{"texto", txtAnoAve}}},
                                                        }
{
    preencheListas();
    montaRegistro();
    montaRegistrando();
    abas(ssAbas, {{"&1 - Pais", montaPais()},
                  {"&2 - Dados Adicionais", montaAdicionais()},
                  {"&3 - Testemunhas", montaTestemunhas()},
                  {"&4 - Anotações/Averbações", montaAverbacoes()}});
    const std::pair<QPushButton *, const char *> botoesDaBase[] = {{cmdConfirma, "&Confirma"},
                                                                   {cmdRegistraAto, "Registra &Ato"},
                                                                   {cmdImprimeModelos, "&Visualizar &Modelos"},
                                                                   {cmdCertidao, "Imprime Certidã&o "},
                                                                   {cmdImprimeLivro, "Imprime &Livro"},
                                                                   {cmdCorretor, "&Corretor Ortográfico"},
                                                                   {cmdDigitalizar, "&Digitalizar"},
                                                                   {cmdRetorna, "&Retorna"}};
    QList<Item> fileira;
    for (const auto &[botao, texto] : botoesDaBase) {
        botao->setText(texto);
        fileira << botao;
    }
    monta(coluna({fraDadosRegistro, fraRegistrando, estica(ssAbas), botoes(fileira)}));
}

void frmNascimento::preencheListas()
{
    cmbFrenteVerso->acrescenta({"Frente", "Verso"});
    cmbSexo->acrescenta({"Masculino", "Feminino", "Ignorado"});
    cmbCor->acrescenta({"Branca", "Negra", "Morena", "        "});
    cmbTipoLocal->acrescenta({"Outros", "Hospital ", "Outros Estab.de Saúde", "Domicílio", "Via Pública", "Ignorado"});
    cmbGemeo->acrescenta({"Não", "Dois", "Três", "Quatro", "Cinco"});
    for (ctlCombo *simNao : {cmbMantemDados, cmbParto, cmbPaisCasados, cmbAdocao}) simNao->acrescenta({"Não", "Sim"});
    cmbEstCivilMae->acrescenta({"casada", "desquitada", "divorciada", "viúva", "solteira", "separada judicialmente", "  "});
    cmbEstCivilPai->acrescenta({"casado", "desquitado", "divorciado", "viúvo", "solteiro", "separado judicialmente", "  "});
    for (ctlCombo *grau : {cmbGrauMae, cmbGrauPai})
        grau->acrescenta({"Ignorado", grau == cmbGrauMae ? "Analfabeta" : "Analfabeto", "1ºGrau Completo", "1ºGrau Incompleto",
                          "2ºGrau Completo", "2ºGrau Incompleto", "Superior", "Superior Incompleto", "  "});
    for (ctlCombo *tipo : {cmbTipoDocMae, cmbTipoDocPai})
        tipo->acrescenta({" ", "1 - C.P.F. - Cadastro de Pessoa Física", "2 - Título de Eleitor", "3 - Passaporte",
                          "4 - C.N.H. - Carteira Nacional de Habilitação",
                          "5 - C.T.P.S. - Carteira de Trabalho e Previdência Social",
                          tipo == cmbTipoDocPai ? "6 -  R.G. - Carteira de Identidade" : "6 - R.G. - Carteira de Identidade",
                          "7 - Carteira de Marítimo", "8 - Documento de Identificação do Estrangeiro no País de Origem",
                          "9 - Certidão de Nascimento", "10 - Carteira de Identificação Profissional",
                          "11 - Certificado de Reservista", "99 - Tipo Não Identificado"});
    cmbPessoa->acrescenta({"O(A) Registrando(a)", "O Pai", "A Mãe", "Avô Paterno", "Avó Paterna", "Avô Materno", "Avó Materna",
                           "Tio Paterno", "Tia Paterna", "Tio Materno", "Tia Materna", "Outras Pessoas", "Os Pais "});
    cmbTipoDeclara->acrescenta({"Sem restrição", "Assistida pelo pai", "Assistida pela mãe",
                                "Assistido(a) pelo Tutor ou Responsável", "Autorizado pelo Juiz", "Por procuração",
                                "Declarante emancipado", "Mãe presente", "Mãe ausente", "Mãe ausente com documentação", "Mandado",
                                "Declarante Analfabeto"});
    for (ctlCombo *sexo : {cmbSexoTest1, cmbSexoTest2}) sexo->acrescenta({"Masculino", "Feminino"});
    for (ctlCombo *estado : {cmbEstCivilTest1, cmbEstCivilTest2})
        estado->acrescenta(
            {"casado(a)", "desquitado(a)", "divorciado(a)", "viúvo(a)", "solteiro(a)", "separado(a) judicialmente", "  "});
}
