#pragma once

/// Two records of each kind that models print, as the windows store them: 51 with all that they take, 52 with what they
/// require and propose alone.
inline constexpr const char *registrosParaModelos = R"sql(
INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, ho_nascimento, cd_sexo,
    no_cidade, no_estado, no_local, cd_tipo_local, nu_dn, nu_cpf, cd_gemeo, nu_matriculaCNJ) VALUES (51, 5679, '012 A', '034',
    'ANA LIMA', '2019-05-15', '05/05/2019', '14:30', 1, 'Serra', 'ES', 'Rua das Flores, 12', 3, '30123456789', '12345678909',
    1, '012345 01 55 2019 1 00012 034 0005679 10');
INSERT INTO NA_PAIS (ID, no_pai, fa_pai, no_mae, fa_mae, no_nac_pai, no_nac_mae, no_profiss_pai, no_profiss_mae,
    no_natural_pai, no_estado_pai, no_natural_mae, no_estado_mae, nu_idade_mae, iden_mae, tipo_iden_mae, no_ender_mae,
    no_cidade_ender_pai, no_cidade_ender_mae, no_uf_ender_pai, no_uf_ender_mae) VALUES (51, 'JOSÉ LIMA', 1, 'EVA LIMA', 0,
    'Brasileira', 'Brasileira', 'pedreiro', 'Médica', 'Serra', 'ES', 'Vitória', 'ES', 30, '1.234.567', 6, 'Rua A, 1.',
    'Serra', 'Serra', 'ES', 'ES');
INSERT INTO NA_AVOS (ID, no_pai_pai, no_mae_pai, no_pai_mae, no_mae_mae, fa_pai_mae) VALUES (51, 'RUI LIMA', 'LIA LIMA',
    'IVO REIS', 'ZOÉ REIS', 'S');
INSERT INTO NA_DECLARANTE (ID, cd_pessoa, cd_declaracao, no_nome, nu_docto, no_profissao, no_endereco, no_cidade, cd_uf,
    no_nome_2) VALUES (51, 2, 0, 'EVA LIMA', 'RG 1.234.567', 'médica', 'Rua A, 1', 'Serra', 'ES', 'PROCURADOR DESISTIDO');
INSERT INTO NA_TESTEMUNHA (ID, nome_1, profissao_1, documento_1, ender_1, nome_2, ender_2) VALUES (51, 'CAIO SÁ', 'pintor',
    'RG 77', 'Rua B, 2', 'LUÍS SÁ', 'Rua B, 2');
INSERT INTO NA_ANOAVE (ID, texto) VALUES (51, 'Nada consta');
INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, cd_sexo, cd_tipo_local,
    cd_gemeo) VALUES (52, 5680, '012 A', '035', 'RUI SÁ', '2019-05-15', 'IG/05/2019', 0, 1, 0);
INSERT INTO NA_PAIS (ID, no_mae, no_pai, no_nac_pai, no_nac_mae, no_cidade_ender_pai, no_uf_ender_pai, no_cidade_ender_mae,
    no_uf_ender_mae) VALUES (52, 'IDA SÁ', ' ', 'Brasileira', 'Brasileira', 'Serra', 'ES', 'Serra', 'ES');
INSERT INTO NA_DECLARANTE (ID, cd_pessoa, cd_declaracao, no_cidade, cd_uf) VALUES (52, -1, 0, 'Serra', 'ES');
INSERT INTO NA_TESTEMUNHA (ID) VALUES (52);
INSERT INTO NA_AVOS (ID, no_mae_mae) VALUES (52, 'ISA SÁ');
INSERT INTO NA_ANOAVE (ID, texto) VALUES (52, '');
INSERT INTO CASAMENTO (nu_sequencia, nu_processo, nu_registro, nu_livro, nu_folha, cd_tipo_cas, no_noivo, no_noiva,
    no_noiva_casada, sexo1, sexo2, regime_casamento, codigo_civil, dt_casamento, ho_casamento, dt_processo, dt_edital,
    dt_habilitacao, nu_edital, nu_livro_edital, nu_folha_edital, dt_inscr_religioso, ho_inscr_religioso, dt_nasc_noivo,
    dt_nasc_noiva, estcivil_noivo, estcivil_noiva, nacionalidade_noivo, nacionalidade_noiva, profissao_noivo, profissao_noiva,
    naturalidade_noivo, uf_natural_noivo, naturalidade_noiva, uf_natural_noiva, pais_naturalidade_noiva, nu_docto_noivo,
    nu_docto_noivo2, nu_docto_noiva, cidade_res_noivo, estado_res_noivo, endereco_noivo, cidade_res_noiva, estado_res_noiva,
    endereco_noiva, no_juiz_paz, local_casamento, no_obs, nu_matriculaCNJ) VALUES (51, 101, 678, '012 B', '045', 0,
    'JOÃO SOUZA', 'MARIA REIS', 'MARIA REIS SOUZA', '0', '1', 'Do Regime de Separação de Bens',
    'Art.1.525 do Código Civil Brasileiro ', '2019-05-15', '10:00', '2019-04-01', '2019-04-02', '2019-04-20', 321, 3, 45,
    '2019-05-10', '18:00', '1945-03-02', '1990-07-08', 'viúvo', 'divorciada', 'Brasileiro', 'portuguesa', 'Pedreiro',
    'médica', 'Serra', 'ES', 'Porto', 'ET', 'Portugal', 'RG 1.234', 'CPF 123.456.789-09', 'passaporte X1', 'Serra', 'ES',
    'Rua A, 1', 'Vitória', 'ES', 'Rua B, 2', 'RAUL PAZ', 'Rua do Cartório, 5', 'Nada consta',
    '0123450155 2019 2 00012 045 0000678 10');
INSERT INTO CA_COMPLEMENTO (nu_sequencia, no_noivo_casado, cd_sep_bens_obri, OBS_SEP_BENS_OBRI, no_procurador_noivo,
    noivo_analfa, noiva_analfa, no_procurador_noiva, no_ex_noiva, dt_neutra_noivo, no_ex_noivo, dt_neutra_noiva,
    no_filhos_noivo, bairro_noivo, no_cart_bens, cidade_cart_bens, uf_cart_bens, livro_cart_bens, folha_cart_bens,
    data_cart_bens, no_igreja, no_cidade_igreja, uf_cidade_igreja, no_celebrante, no_requerente) VALUES (51, 'JOÃO SOUZA', 1,
    'Obrigatória conforme Artigo 1.641 do Código Civil Brasileiro', 'PEDRO LIMA', 0, 1, 'LÚCIA SÁ', 'EVA SOUZA', '2015-05-10',
    'IVO COSTA', '2017-06-01', 'LIA, com 20 anos' || char(10) || 'CAIO, com 18 anos', 'Centro', '2º Ofício de Notas', 'Serra',
    'ES', '12', '30', '2019-04-05', 'Matriz de São José', 'Serra', 'ES', 'PADRE ANSELMO', 'JOÃO SOUZA');
INSERT INTO CA_PAIS (nu_sequencia, no_pai_noivo, no_mae_noivo, no_pai_noiva, no_mae_noiva, nacional_pai_noivo,
    nacional_mae_noivo, nacional_pai_noiva, nacional_mae_noiva, pai_noivo_falecido, no_quanto_pai_noivo, no_onde_pai_noivo,
    no_onde_uf_pai_noivo, no_cidade_res_pai_noivo, uf_cidade_res_pai_noivo, mae_noivo_falecida, no_quanto_mae_noivo,
    pai_noiva_falecido, no_quanto_pai_noiva, mae_noiva_falecida, DT_NASCI_MAE_NOIVA, no_cidade_res_mae_noiva,
    uf_cidade_res_mae_noiva, ender_mae_noiva) VALUES (51, 'RUI SOUZA', 'LIA SOUZA', 'ABEL REIS', 'OLGA REIS', 'brasileira',
    'brasileira', 'brasileira', 'portuguesa', 2, '10/03/2001', 'Vitória', 'ES', 'Serra', 'ES', 2, '20 anos', 3, '5 anos', 1,
    '1960-01-02', 'Vitória', 'ES', 'Rua C, 3');
INSERT INTO CA_TESTEMUNHAS (nu_sequencia, qualif_testemunhas) VALUES (51,
    'CAIO SÁ, brasileiro, pintor, e LUÍS SÁ, brasileiro, pintor, ambos residentes em Serra');
INSERT INTO CA_TESTEMUNHAS_PROCESSO (nu_sequencia, no_testemunha1, profissao1, nu_documento1, cidade1, estado1, endereco1,
    cidade2, estado2) VALUES (51, 'CAIO SÁ', 'pintor', 'RG 77', 'Serra', 'ES', 'Rua B, 2', 'Serra', 'ES');
INSERT INTO CASAMENTO (nu_sequencia, nu_processo, nu_registro, nu_livro, nu_folha, cd_tipo_cas, no_noivo, no_noiva, sexo1,
    sexo2, estcivil_noivo, estcivil_noiva, dt_nasc_noivo, regime_casamento, dt_casamento, cidade_res_noivo, estado_res_noivo,
    cidade_res_noiva, estado_res_noiva, dt_habilitacao) VALUES (52, 102, 679, '012 B', '046', 0, 'IVO SÁ', 'ANA SÁ', '0', '1', 'solteiro',
    'solteira', '1990-03-02', 'Do Regime de Comunhão Parcial de Bens', '2019-05-15', 'Serra', 'ES', 'Serra', 'ES', '2019-05-02');
INSERT INTO CA_COMPLEMENTO (nu_sequencia, cd_sep_bens_obri) VALUES (52, 0);
INSERT INTO CA_PAIS (nu_sequencia, nacional_pai_noivo, nacional_mae_noivo, nacional_pai_noiva, nacional_mae_noiva,
    no_mae_noiva, no_cidade_res_pai_noivo, uf_cidade_res_pai_noivo, no_cidade_res_mae_noiva,
    uf_cidade_res_mae_noiva) VALUES (52, 'brasileira', 'brasileira', 'brasileira', 'brasileira', 'LIA SÁ', 'Serra', 'ES',
    'Serra', 'ES');
INSERT INTO CA_TESTEMUNHAS (nu_sequencia) VALUES (52);
INSERT INTO CA_TESTEMUNHAS_PROCESSO (nu_sequencia) VALUES (52);
INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio, cidade_cartorio, estado_cartorio) VALUES (6, '1º Ofício de Viana', 'Viana',
    'ES');
INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa, cd_sexo, no_cor, cd_tipo, est_civil_pessoa, no_conjuge,
    dt_cadastro, dt_falecimento, hora_falecimento, dt_nascimento, idade_pessoa, tipo_idade, no_nac_pessoa, no_profissao,
    natural_pessoa, est_natural_pessoa, ender_pessoa, cidade_res_pessoa, estado_res_pessoa, nu_cpf, nu_rg, orgao_emiss_rg,
    uf_rg, nu_pis_pasep, nu_benef_inss, nu_ctps, nu_ser_ctps, uf_ctps, cd_cartorio_na, nu_reg_na, nu_livro_na, nu_pag_na,
    cd_cartorio_ca, nu_reg_ca, nu_livro_ca, nu_pag_ca, dt_reg_ca, cd_local_falecimento, local_falecimento,
    cd_encontrado_morto, no_cidade_fale, uf_cidade_fale, no_medico, nu_crm_medico, no_teste1, cd_cremado, no_medico_cre,
    nu_crm_medico_cre, local_sepultamento, uf_sepultamento, nu_guia, cd_eleitor, deixou_filhos, deixou_bens,
    deixou_testamento, mae_falecida, obs, nu_matriculaCNJ) VALUES (51, 51, '003 C', '001', 'JOÃO SOUZA', 1, 4, 0, '1',
    'MARIA SOUZA', '2019-05-15', 'IG/05/2019', 'IG:IG', '02/03/1945', 74, 0, 'Brasileiro', 'Marceneiro', 'Serra', 'ES',
    'Rua A, 1', 'Vitória', 'ES', '12345678909', '1.234.567', 10, 'ES', '120.1', '999-1', '444', '12', 'ES', 6, '77', '2 A',
    '9', 6, '88', '3 B', '10', '1970-02-01', 1, 'BR 101, km 200', 1, 'Serra', 'ES', 'IVO REIS', '4321', 'APAGADA', 1,
    'ZOÉ SÁ', '999', 'Jardim da Paz', 'ES', '123456789', 1, 1, 4, 0, 'S', 'Nada mais.',
    '0123450155 2019 4 00003 001 0000051 03');
INSERT INTO OB_PAIS (ID, no_pai, no_profiss_pai, natural_pai, est_natural_pai, no_mae) VALUES (51, 'RUI SOUZA', 'pedreiro',
    'Bom Jesus', 'PI', 'EVA SOUZA');
INSERT INTO OB_DECLARANTE (ID, no_declarante, nu_documento, profissao, ender, nacionalidade) VALUES (51, 'LIA SOUZA',
    'RG 1.234', 'Médica', 'Rua B, 2', 'Brasileira');
INSERT INTO OB_MOTIVO_MORTE (ID, cd_causa_morte, CAUSA_MORTE1, CAUSA_MORTE3) VALUES (51, 2, 'infarto', 'diabetes');
INSERT INTO OB_RESUMO (ID, obs1) VALUES (51, 'LIA, 40 anos' || char(10) || 'CAIO, 38 anos');
INSERT INTO OB_ELEITOR (ID, nu_tit_eleitoral, nu_zona_titulo, nu_secao_titulo) VALUES (51, '0123', '26', '7');
INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa, flag_desconhecido, cd_sexo, cd_tipo, no_nac_pessoa,
    cidade_res_pessoa, estado_res_pessoa, dt_cadastro, dt_falecimento, idade_pessoa, tipo_idade, no_cor, cd_local_falecimento,
    est_civil_pessoa, cd_eleitor, deixou_filhos, deixou_bens, deixou_testamento, no_cidade_fale, uf_cidade_fale,
    cd_encontrado_morto, cd_cremado, nu_guia) VALUES (52, 52, '003 C', '002', 'DESCONHECIDO', 'S', 1, 0, 'Brasileiro',
    'Serra', 'ES', '2019-05-15', 'IG/IG/IGIG', 0, -1, -1, -1, '-1', 2, 0, 2, 2, 'Serra', 'ES', 0, 0, 'SENTENCA JUDICIAL');
INSERT INTO OB_RESUMO (ID, obs1) VALUES (52, 'NOME ESQUECIDO');
INSERT INTO E_EMANCIPACAO (ID_EMAN, TERMO, LIVRO, FOLHA, SEXO, ESTADOCIVIL, PROFISSAO, DATANASCIMENTO, NATURALIDADE, ESTADO,
    NU_CPF, CIDADE, UF, ENDERECO, BAIRRO, NOMAE, NACIONALIDADE_MAE, PROFISSAO_MAE, CIDADE_MAE, UF_MAE, ENDERECO_MAE, NOPAI,
    NACIONALIDADE_PAI, NU_PROCESSO, MAND_DATA, MAND_NOMEJUIZ, MAND_NOMEPROMOTOR, NOEMAN, DATAEMAN, QUEMOUTORGA, NODECLARANTE,
    SEXODECLARANTE, ESTADOCIVILDECLARANTE, PROSISSAODECLARANTE, RGDECLARANTE, CIDADEDECLARANTE, UFDECLARANTE,
    NO_CARTORIO_ESCRITURA, CIDADE_CARTORIO_ESCRITURA, LIVRO_COMUNICA_ESCRITURA, FOLHA_COMUNICA_ESCRITURA, NO_CARTORIO_NASC,
    TERMO_COMUNICA_NASC, NO_OBS, AVERBACAO) VALUES (51, '000034', '005 E', '012', 'Feminino', 'Solteira', 'Estudante',
    '2002-03-04', 'Vitória', 'ES', '123.456.789-09', 'Serra', 'ES', 'Rua A, 1', 'Centro', 'LIA LIMA', 'Brasileira', 'Médica',
    'Serra', 'ES', 'Rua A, 1', 'RUI LIMA', 'Brasileiro', '0001/2019', '2019-05-02', 'ABEL SÁ', 'INÊS SÁ', 'ANA LIMA',
    '2019-05-15', 'de seus pais!', 'RUI LIMA', 'Masculino', 'Casado', 'Pedreiro', '1.2', 'Serra', 'ES', '2º Ofício', 'Serra',
    '3', '4', '1º Ofício de Viana', '77', 'Nada mais.', 'Mudou o nome');
INSERT INTO E_EMANCIPACAO (ID_EMAN, TERMO, LIVRO, FOLHA, NOEMAN, DATAEMAN, SEXO, ESTADO, UF, NACIONALIDADE_PAI,
    UF_PAI) VALUES (52, '000034', '005 E', '012', 'ANA LIMA', '2019-05-15', 'Feminino', 'ES', 'ES', 'Brasileiro', 'ES');
INSERT INTO E_INTERDICAO (ID_INTER, TERMO, LIVRO, FOLHA, SEXO, ESTADOCIVIL, PROFISSAO, DATANASCIMENTO, NATURALIDADE, ESTADO,
    NU_CPF, CIDADE, UF, ENDERECO, BAIRRO, NOMAE, NACIONALIDADE_MAE, PROFISSAO_MAE, CIDADE_MAE, UF_MAE, ENDERECO_MAE, NOPAI,
    NACIONALIDADE_PAI, NOMECARTORIOCOMUNICA, CIDADECARTORIOCOMUNICA, UFCARTORIOCOMUNICA, TERMOCOMUNICA, LIVROCOMUNICA,
    FOLHACOMUNICA, DATACOMUNICANASCIMENTO, NU_PROCESSO, MAND_DATA, MAND_NOMEJUIZ, MAND_NOMEPROMOTOR, NOINTER, NACIONALIDADE,
    DATAINTER, TIPODOCUMENTO, CAUSAINTER, REQUERENTE, NOCURADOR, QUALIFICACURADOR, MAND_VARA, MAND_COMARCA, MAND_ESTADO,
    NO_OBS) VALUES (51, '000034', '005 E', '012', 'Feminino', 'Solteira', 'Estudante', '2002-03-04', 'Vitória', 'ES',
    '123.456.789-09', 'Serra', 'ES', 'Rua A, 1', 'Centro', 'LIA LIMA', 'Brasileira', 'Médica', 'Serra', 'ES', 'Rua A, 1',
    'RUI LIMA', 'Brasileiro', '1º Ofício de Viana', 'Viana', 'ES', '77', '2 A', '9', '2002-03-10', '0001/2019', '2019-05-02',
    'ABEL SÁ', 'INÊS SÁ', 'ANA LIMA', 'Brasileira', '2019-05-15', 'PARCIAL', 'doença', 'RUI LIMA', 'RUI LIMA',
    'brasileiro, casado', '1ª Vara Cível', 'Serra', 'ES', 'Nada mais.');
INSERT INTO E_INTERDICAO (ID_INTER, TERMO, LIVRO, FOLHA, NOINTER, DATAINTER, SEXO, ESTADO, UF, NACIONALIDADE) VALUES (52,
    '000034', '005 E', '012', 'ANA LIMA', '2019-05-15', 'Feminino', 'ES', 'ES', 'Brasileira');
INSERT INTO E_AUSENCIA (ID_AUSENCIA, TERMO, LIVRO, FOLHA, SEXO, ESTADOCIVIL, PROFISSAO, DATANASCIMENTO, NATURALIDADE, ESTADO,
    NU_CPF, CIDADE, UF, ENDERECO, BAIRRO, NOMAE, NACIONALIDADE_MAE, PROFISSAO_MAE, CIDADE_MAE, UF_MAE, ENDERECO_MAE, NOPAI,
    NACIONALIDADE_PAI, NOMECARTORIOCOMUNICA, CIDADECARTORIOCOMUNICA, UFCARTORIOCOMUNICA, TERMOCOMUNICA, LIVROCOMUNICA,
    FOLHACOMUNICA, DATACOMUNICANASCIMENTO, NU_PROCESSO, MAND_DATA, MAND_NOMEJUIZ, MAND_NOMEPROMOTOR, NOAUSENTE, NACIONALIDADE,
    DATAAUSENCIA, TIPODOCUMENTO, TEMPO_AUSENTE, NOCURADOR, NO_OBS) VALUES (51, '000034', '005 E', '012', 'Feminino',
    'Solteira', 'Estudante', '2002-03-04', 'Vitória', 'ES', '123.456.789-09', 'Serra', 'ES', 'Rua A, 1', 'Centro', 'LIA LIMA',
    'Brasileira', 'Médica', 'Serra', 'ES', 'Rua A, 1', 'RUI LIMA', 'Brasileiro', '1º Ofício de Viana', 'Viana', 'ES', '77',
    '2 A', '9', '2002-03-10', '0001/2019', '2019-05-02', 'ABEL SÁ', 'INÊS SÁ', 'ANA LIMA', 'Brasileira', '2019-05-15',
    'Casamento', 'dez anos', 'RUI LIMA', 'Nada mais.');
INSERT INTO E_AUSENCIA (ID_AUSENCIA, TERMO, LIVRO, FOLHA, NOAUSENTE, DATAAUSENCIA, SEXO, ESTADO, UF) VALUES (52, '000034',
    '005 E', '012', 'ANA LIMA', '2019-05-15', 'Feminino', 'ES', 'ES');
INSERT INTO E_TRANSCRICAO_NASCIMENTO (ID_INTER, TERMO, LIVRO, FOLHA, NOMAE, NACIONALIDADE_MAE, PROFISSAO_MAE, CIDADE_MAE,
    UF_MAE, ENDERECO_MAE, NOPAI, NACIONALIDADE_PAI, NOMECARTORIOCOMUNICA, CIDADECARTORIOCOMUNICA, UFCARTORIOCOMUNICA,
    TERMOCOMUNICA, LIVROCOMUNICA, FOLHACOMUNICA, DATACOMUNICANASCIMENTO, NU_PROCESSO, MAND_DATA, MAND_NOMEJUIZ,
    MAND_NOMEPROMOTOR, NOINTER, DATAINTER, SEXO, NACIONALIDADE, DATANASCIMENTO, HORANASCIMENTO, HOSPITAL, ENDERECO, CIDADE,
    UF, PAIDAMAE, MAEDAMAE, CONSULADO, TRADUTOR, DECLARANTE, OBS) VALUES (51, '000034', '005 E', '012', 'LIA LIMA',
    'Brasileira', 'Médica', 'Serra', 'ES', 'Rua A, 1', 'RUI LIMA', 'Brasileiro', '1º Ofício de Viana', 'Viana', 'ES', '77',
    '2 A', '9', '2002-03-10', '0001/2019', '2019-05-02', 'ABEL SÁ', 'INÊS SÁ', 'ANA LIMA', '2019-05-15', 'Feminino',
    'Brasileira', '2002-03-04', '14:30', 'Santa Maria', 'Lisboa', 'Serra', 'ES', 'IVO REIS', 'ZOÉ REIS', 'Lisboa', 'LUÍS SÁ',
    'LIA LIMA', 'Nada mais.');
INSERT INTO E_TRANSCRICAO_NASCIMENTO (ID_INTER, TERMO, LIVRO, FOLHA, NOINTER, DATAINTER, HORANASCIMENTO, ESTADO, UF, UF_PAI,
    NACIONALIDADE_PAI) VALUES (52, '000034', '005 E', '012', 'ANA LIMA', '2019-05-15', '__:__', 'ES', 'ES', 'ES',
    'Brasileiro');
INSERT INTO E_TRANSCRICAO_CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, dt_processo,
    dt_casamento, local_casamento, regime_casamento, pais_naturalidade_noivo, pais_naturalidade_noiva, SEXO1, SEXO2, nu_cpf1,
    dt_nasc_noivo, no_local_nasc_noivo, naturalidade_noivo, uf_natural_noivo, cidade_res_noivo, pais_res_noivo,
    pais_res_noiva, estado_res_noiva, no_mae_noivo, no_noiva_casada, Cart_Noivo, Cidade_Cart_Noivo, nu_regnasci_noivo,
    local_ca_estrangeiro, no_obs) VALUES (51, '000034', '005 E', '012', 'RUI LIMA', 'ANA REIS', '2019-05-15', '2010-07-08',
    'Lisboa', 'comunhão de adquiridos', 'Brasileiro', 'Portuguesa', '0', '1', '123.456.789-09', '1980-01-02',
    'Hospital São José', 'Serra', 'ES', 'Lisboa', 'Portugal', 'Brasil', 'ES', 'LIA LIMA', 'ANA REIS LIMA',
    '1º Ofício de Viana', 'Viana', 77, 'Lisboa', 'Nada mais.');
INSERT INTO E_TRANSCRICAO_CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, dt_processo,
    pais_res_noivo, estado_res_noivo, uf_natural_noivo, nu_regnasci_noivo) VALUES (52, '000034', '005 E', '012', 'RUI LIMA',
    'ANA REIS', '2019-05-15', 'Brasil', 'ES', 'ES', 0);
INSERT INTO E_TRANSCRICAO_OBITO (ID, nu_registro, nu_livro, nu_folha, NOMAE, NACIONALIDADE_MAE, PROFISSAO_MAE, CIDADE_MAE,
    UF_MAE, ENDERECO_MAE, NOPAI, NACIONALIDADE_PAI, no_pessoa, dt_cadastro, cd_sexo, no_cor, est_civil_pessoa, no_profissao,
    dt_nascimento, dt_falecimento, hora_falecimento, no_cidade_fale, no_pais_fale, local_falecimento, CausaMorte1,
    CausaMorte2, no_conjuge, cd_deixaViuva, Resumo, deixou_filhos, deixou_bens, deixou_testamento, cd_eleitor,
    local_sepultamento, no_medico, nom_cartorio_na, local_reg_na, uf_reg_na, nu_reg_na, dt_reg_na, OBS) VALUES (51, '000034',
    '005 E', '012', 'LIA LIMA', 'Brasileira', 'Médica', 'Serra', 'ES', 'Rua A, 1', 'RUI LIMA', 'Brasileiro', 'ANA LIMA',
    '2019-05-15', 'Feminino', 'Branca', '4', 'Médica', '1940-01-02', '2019-03-04', '10:00', 'Lisboa', 'Portugal',
    'Hospital Santa Maria', 'infarto', 'diabetes', 'RUI LIMA', -1, 'LIA e CAIO', 0, 4, 3, 3, 'Lisboa', 'IVO SÁ',
    '1º Ofício de Viana', 'Viana', 'ES', '77', '1940-01-09', 'Nada mais.');
INSERT INTO E_TRANSCRICAO_OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa, dt_cadastro, cd_sexo, est_civil_pessoa,
    no_pais_fale, uf_cidade_fale, deixou_bens, UF_PAI) VALUES (52, '000034', '005 E', '012', 'ANA LIMA', '2019-05-15',
    'Feminino', '5', 'Brasil', 'ES', 0, 'ES');
INSERT INTO E_TRANSCRICAO_ESTADOCIVIL (ID, TERMO, LIVRO, FOLHA, NO_MARIDO, NO_ESPOSA, DT_REGISTRO, DT_SENTENCA, TIPO, ACAO,
    NO_JUIZO, NO_NOVO_ESPOSA, NO_DECLARA, SEXO_DECLARA, EST_CIVIL_DECLARA, DT_NASC_DECLARA, OBS) VALUES (51, '000034',
    '005 E', '012', 'RUI LIMA', 'ANA REIS', '2019-05-15', '2018-01-02', 'Divócio', 'Ação de divórcio', 'Tribunal de Lisboa',
    'ANA REIS', 'ANA REIS', 'Feminino', 'Divorciada', '1980-01-02', 'Nada mais.');
INSERT INTO E_TRANSCRICAO_ESTADOCIVIL (ID, TERMO, LIVRO, FOLHA, NO_MARIDO, NO_ESPOSA, DT_REGISTRO) VALUES (52, '000034',
    '005 E', '012', 'RUI LIMA', 'ANA REIS', '2019-05-15');
INSERT INTO E_TRANSCRICAO_OPCOESNACIONALIDADE (nu_sequencia, nu_registro, nu_livro, nu_folha, no_optante, dt_registro,
    no_mae_optante, no_pai_optante, no_conjuge, dt_casamento, local_ca, no_declarante, sexo_dec, nacionalidade_dec,
    est_civil_dec, dt_nasc_dec, certidao_dec, no_obs_ca) VALUES (51, '000034', '005 E', '012', 'ANA LIMA', '2019-05-15',
    'LIA LIMA', 'RUI LIMA', 'IVO SÁ', '2010-07-08', 'Lisboa', 'ANA LIMA', 'Feminino', 'Portuguesa', 'Casada', '1980-01-02',
    'nascimento', 'Nada mais.');
INSERT INTO E_TRANSCRICAO_OPCOESNACIONALIDADE (nu_sequencia, nu_registro, nu_livro, nu_folha, no_optante, dt_registro,
    uf_dec) VALUES (52, '000034', '005 E', '012', 'ANA LIMA', '2019-05-15', 'ES');
)sql";
