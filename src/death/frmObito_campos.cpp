#include "core/dados.h"
#include "death/frmObito.h"

Tabelas frmObito::campos() const
{
    using enum Forma;
    return {{"OBITO",
             {{"cd_frenteverso", cmbFrenteVerso, Texto},
              {"cd_posicao", txtPosicao, Numero},
              {"flag_desconhecido", chkDesconhecido, SN},
              {"no_nac_pessoa", txtNacPessoa, Texto},
              {"no_pais_natural", txtNoPais, Texto},
              {"distrito_ender_pessoa", txtDistritoEnderPessoa, Texto},
              {"cd_duracao_gest", cmbGestacao, Indice},
              {"nu_gemeo", cmbGemeo, Indice},
              {"nu_rg", txtNuIdentidade, Texto},
              {"uf_rg", txtUfIdentidade, Texto},
              {"nu_cpf", txtNumCPF, Cpf},
              {"nu_ctps", txtNuCtps, Texto},
              {"nu_ser_ctps", txtSerieCtps, Texto},
              {"uf_ctps", txtUfCtps, Texto},
              {"nu_pis_pasep", txtNuPis, Texto},
              {"nu_reservista", txtNuReservista, Texto},
              {"nu_benef_inss", txtNuBeneficio1, Texto},
              {"nu_benef_inss_2", txtNuBeneficio2, Texto},
              {"nu_benef_inss_3", txtNuBeneficio3, Texto},
              {"nu_outro_doc", txtOutroDocumento, Texto},
              {"cd_encontrado_morto", cmbEncMorto, Indice},
              {"cd_local_falecimento", cmbTipoLocalFalecimento, Indice},
              {"fonte_informacao", cmbFonteInformacao, Indice},
              {"uf_sepultamento", txtUFSepu, Texto},
              {"cd_cremado", cmbCremado, Indice},
              {"no_medico_cre", txtMedicoCre, Texto},
              {"nu_crm_medico_cre", txtCrmMedicoCre, Texto},
              {"no_teste1", txtTeste1, Texto},
              {"nu_doc_teste1", txtDocTeste1, Texto},
              {"no_teste2", txtTeste2, Texto},
              {"nu_doc_teste2", txtDocTeste2, Texto},
              {"deixou_testamento", cmbTestamento, Indice},
              {"cd_eleitor", cmbEleitor, Indice},
              {"deixou_filhos", cmbFilhos, Indice},
              {"deixou_bens", cmbBens, Indice},
              {"no_cidade_bens", txtCidadeBens, Texto},
              {"pai_falecido", chkFaPai, SN},
              {"mae_falecida", chkFaMae, SN},
              {"cd_cartorio_na", txtCodCartorioNA, Numero},
              {"nu_reg_na", txtNuRegNA, Texto},
              {"nu_livro_na", txtNuLivroNA, Texto},
              {"nu_pag_na", txtNuPagNA, Texto},
              {"dt_reg_na", mskDtRegNa, Data},
              {"cd_cartorio_ca", txtCodCartorioCA, Numero},
              {"nu_reg_ca", txtNuRegCa, Texto},
              {"nu_livro_ca", txtNuLivroCa, Texto},
              {"nu_pag_ca", txtNuPagCA, Texto},
              {"dt_reg_ca", mskDtRegCa, Data}}},
            {"OB_PAIS",
             {{"est_civil_pai", cmbEstCivilPai, Indice},
              {"dt_nasci_pai", mskDtNasciPai, Data},
              {"nu_idade_pai", txtIdadePai, Numero},
              {"no_profiss_pai", txtNoProfissPai, Texto},
              {"natural_pai", txtNaturalPai, Texto},
              {"est_natural_pai", txtEstNaturalPai, Texto},
              {"ender_pai", txtEnderPai, Texto},
              {"cidade_ender_pai", txtCidadeEnderPai, Texto},
              {"estado_ender_pai", txtEstadoEnderPai, Texto},
              {"est_civil_mae", cmbEstCivilMae, Indice},
              {"dt_nasci_mae", mskDtNasciMae, Data},
              {"nu_idade_mae", txtIdadeMae, Numero},
              {"no_profiss_mae", txtNoProfissMae, Texto},
              {"natural_mae", txtNaturalMae, Texto},
              {"est_natural_mae", txtEstNaturalMae, Texto},
              {"ender_mae", txtEnderMae, Texto},
              {"cidade_ender_mae", txtCidadeEnderMae, Texto},
              {"estado_ender_mae", txtEstadoEnderMae, Texto}}},
            {"OB_DECLARANTE",
             {{"nu_documento", txtDocDeclarante, Texto},
              {"profissao", txtProfissDeclarante, Texto},
              {"dt_nasci_declarante", mskDtNasciDeclara, Data},
              {"nu_idade", txtIdadeDeclara, Numero},
              {"ender", txtEnderDeclarante, Texto},
              {"nacionalidade", txtNacDeclarante, Texto},
              {"cd_tipo_declara", cmbTipoDeclara, Indice},
              {"no_responsavel", txtRespDeclara, Texto},
              {"nu_doc_responsavel", txtDocRespDeclara, Texto},
              {"cd_autorizacao", cmbAutorizacao, Indice},
              {"no_autorizador", txtAutorizador, Texto},
              {"cd_emancipado", cmbDeclEmanc, Indice},
              {"nu_doc_emancipacao", txtNuDocEmancDeclara, Texto},
              {"cd_procuracao", cmbProcuracao, Indice},
              {"no_procurador", txtNoProcurador, Texto},
              {"nu_doc_procurador", txtDocProcurador, Texto}}},
            {"OB_ELEITOR",
             {{"nu_tit_eleitoral", txtNuTitulo, Texto},
              {"nu_zona_titulo", txtZonaTitulo, Texto},
              {"nu_secao_titulo", txtSecaoTitulo, Texto},
              {"no_cidade_titulo", txtCidadeTitulo, Texto},
              {"uf_titulo", txtUfTitulo, Texto}}},
            {"OB_MOTIVO_MORTE", {{"cd_causa_morte", cmbTipoCausaMorte, Indice}}}};
}

void frmObito::preencheListas()
{
    cmbFrenteVerso->acrescenta({"Frente", "Verso"});
    cmbGestacao->acrescenta(Ob::gestacoes);
    cmbGemeo->acrescenta(Ob::gemeos);
    cmbTipoLocalFalecimento->acrescenta(Ob::locais);
    cmbFonteInformacao->acrescenta(Ob::fontes);
    cmbTipoCausaMorte->acrescenta(Ob::causasMorte);
    cmbEstCivilPai->acrescenta(Ob::estadosCivisDoPai);
    cmbEstCivilMae->acrescenta(Ob::estadosCivisDaMae);
    cmbTipoDeclara->acrescenta(Ob::assistencias);
    cmbTipoDeclara->setIndice(int(Ob::Assistencia::Nao));
    for (ctlCombo *lista : {cmbEncMorto, cmbCremado, cmbAutorizacao, cmbDeclEmanc, cmbProcuracao}) {
        lista->acrescenta(Ob::naoSim);
        lista->setIndice(int(Ob::Resposta::Nao));
    }
    for (ctlCombo *lista : {cmbTestamento, cmbEleitor, cmbFilhos, cmbBens}) {
        lista->acrescenta(lista == cmbBens ? Ob::respostasDosBens : Ob::respostas);
        lista->setIndice(int(Ob::Resposta::Ignorado)); // an unanswered one must not certify "Não"
    }
    for (ctlCombo *uf : {cmbUfNacionalNA, cmbUfNacionalCA}) uf->acrescenta(QStringList{""} + siglasDosEstados());

    constexpr int ultimoOrgao = 99; // their codes have two digits, with gaps
    cmbOrgaoEmissor->acrescenta("", -1);
    for (int codigo = 1; codigo <= ultimoOrgao; ++codigo)
        if (const QString orgao = Functions::OrgaoEmissor(codigo); !orgao.isEmpty()) cmbOrgaoEmissor->acrescenta(orgao, codigo);
}

/// Three lists store the code of their entry, not its place.
TabelasRegistro frmObito::digitado() const
{
    const auto codigo = [](const ctlCombo *lista) { return lista->indice() < 0 ? QVariant(-1) : lista->dado(); };
    TabelasRegistro tabelas = clsJanelaObito::digitado();
    tabelas["OBITO"]["orgao_emiss_rg"] = codigo(cmbOrgaoEmissor);
    for (const Anterior &a : {nascimento, casamento}) tabelas["OBITO"][a.colunaNacional] = codigo(a.nacional);
    return tabelas;
}

void frmObito::mostra(const Obito &obito)
{
    clsJanelaObito::mostra(obito);
    const QVariantMap ob = obito.tabelas["OBITO"];
    cmbOrgaoEmissor->escolheDado(ob["orgao_emiss_rg"].toInt());
    for (const Anterior &a : {nascimento, casamento}) {
        mostraCartorio(a);
        mostraNacional(a, ob[a.colunaNacional].toInt());
    }
    mostraMunicipio();
    mostraImagens(cmdAvisoOficio, "IMA_OBITO");
}
