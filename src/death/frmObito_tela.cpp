#include "death/frmObito.h"

template <class Campo>
static void soMostra(Campo *campo)
{
    campo->setReadOnly(true);
    campo->setFocusPolicy(Qt::ClickFocus);
}

void frmObito::monta()
{
    mede({txtPosicao}, 2, 1);
    quadro(fraDadosRegistro,
           coluna({linha({"TERMO", txtCdRegistro, "LIVRO", txtNuLivro, "FOLHA", txtNuFolha, cmbFrenteVerso, "Posição", txtPosicao,
                          "Data de Cadastro", txtDtCadastro, mola()}),
                   linha({"Tipo", cmbTipoObito, "Número de Matrícula:", txtNumeroMatricula, txtDigito1, txtDigito2, mola()})}));

    fraPessoa->setTitle("Dados do(a) Falecido(a)");
    chkDesconhecido->setText("Desconhecido(a)");
    quadro(fraPessoa, ficha({{"D.O.", linha({txtNuGuia, "Sem D.O.", cmbSemDeclaracao, mola()}), 2},
                             {"Nome (F2)", estica(linha({estica(txtNoPessoa), cmdPesquisa, chkDesconhecido}))},
                             {"Sexo", linha({cmbSexo, "Cor", cmbCor, mola()})},
                             {"Data de Nascimento", linha({txtDtNascimento, "Data do Falecimento", txtDtFalecimento, "às",
                                                           txtHoraFalecimento, mola()})},
                             {"Idade", linha({txtIdadePessoa, cmbTipoIdade, mola()})},
                             {"Estado Civil", estica(linha({cmbEstCivilPessoa, "Cônjuge", estica(txtNoConjuge)}))},
                             {"Gestação (semanas)", linha({cmbGestacao, "Gêmeos", cmbGemeo, mola()})}},
                            2));

    abas(ssAbas, {{"&1 - Qualificação", montaPessoa()},
                  {"&2 - Falecimento", montaFalecimento()},
                  {"&3 - Pais", coluna({montaGenitor(pai, "Pai", "Falecido"), montaGenitor(mae, "Mãe", "Falecida"), mola()})},
                  {"&4 - Declarante", montaDeclarante()},
                  {"&5 - Filhos, Bens e Observações", montaObservacoes()},
                  {"&6 - Comunicações", linha({estica(montaAnterior(nascimento, "Comunicação I - Registro de Nascimento")),
                                               estica(montaAnterior(casamento, "Comunicação II - Registro de Casamento"))})},
                  {"&7 - Anotações/Averbações", linha({coluna({estica(lstTipoAvb), cmdCriaNovaAVB}), estica(txtTextoAvb)})}});
    ssAbas->setFocusPolicy(Qt::ClickFocus); // Tab goes through its pages

    cmdImprimeModelos->setText("&Visualizar &Modelos");
    cmdImprimeLivro->setText("Imprime &Livro");
    cmdAvisoOficio->setText("&Digitalizar");
    QLayout *fileira =
        botoes({cmdConfirma, cmdRegistraAto, cmdImprimeModelos, cmdCertidao, cmdImprimeLivro, cmdAvisoOficio, cmdRetorna});
    clsJanela::monta(coluna({fraDadosRegistro, linha({estica(fraPessoa), quadro("Selo", coluna({estica(lstSelo)}))}),
                             estica(ssAbas), linha({lblRegistroCancelado, estica(fileira)})}));
    resize(1300, 660);
}

QLayout *frmObito::montaPessoa()
{
    mede({txtNacPessoa, txtNoPais, txtDistritoEnderPessoa, txtCidadeTitulo}, 22, 100);
    mede({txtNuIdentidade, txtNuCtps, txtNuPis, txtNuReservista, txtNuBeneficio1, txtNuBeneficio2, txtNuBeneficio3, txtNuTitulo},
         16, 50);
    mede({txtZonaTitulo, txtSecaoTitulo}, 5, 10);
    mede({txtOutroDocumento}, 22, 100);
    mede({txtSerieCtps, txtCdMunipIBGE}, 8, 20);
    mede({txtUfIdentidade, txtUfCtps, txtUfTitulo}, 3, 2);
    txtNoEstado->setToolTip("ET: no exterior");
    soMostra(txtCdMunipIBGE);
    return coluna(
        {ficha({{"Profissão (F2)", estica(txtProfissPessoa)},
                {"Nacionalidade", estica(txtNacPessoa)},
                {"Natural de (F2)", estica(linha({estica(txtNoCidade), "UF", txtNoEstado, "Cód. IBGE", txtCdMunipIBGE}))},
                {"País", estica(txtNoPais)},
                {"Endereço", estica(txtEnderPessoa)},
                {"Distrito", estica(txtDistritoEnderPessoa)},
                {"Cidade (F2)", estica(linha({estica(txtCidadeResPessoa), "UF", txtEstadoResPessoa}))}},
               2),
         quadro("Documentos",
                ficha({{"Identidade", linha({txtNuIdentidade, "Órgão", cmbOrgaoEmissor, "UF", txtUfIdentidade, mola()})},
                       {"CPF", txtNumCPF},
                       {"CTPS", linha({txtNuCtps, "Série", txtSerieCtps, "UF", txtUfCtps, mola()})},
                       {"PIS/PASEP", txtNuPis},
                       {"Título de Eleitor", linha({txtNuTitulo, "Zona", txtZonaTitulo, "Seção", txtSecaoTitulo, mola()})},
                       {"Cidade do Título (F2)", linha({txtCidadeTitulo, "UF", txtUfTitulo, mola()})},
                       {"Benefícios do INSS", linha({txtNuBeneficio1, txtNuBeneficio2, txtNuBeneficio3, mola()})},
                       {"Reservista", txtNuReservista},
                       {"Outro Documento", txtOutroDocumento}},
                      2)),
         mola()});
}

QLayout *frmObito::montaFalecimento()
{
    mede({txtMedicoCre, txtTeste1, txtTeste2}, 36, 250);
    mede({txtCrmMedicoCre}, 12, 30);
    mede({txtDocTeste1, txtDocTeste2}, 12, 100);
    mede({txtUFSepu}, 3, 2);
    return coluna(
        {ficha({{"Tipo do Local", cmbTipoLocalFalecimento},
                {"Foi encontrado sem vida?", linha({cmbEncMorto, "Fonte da Informação", cmbFonteInformacao, mola()})},
                {"Local (F2)", estica(txtNoLocalFalecimento)},
                {"Cidade (F2)", estica(linha({estica(txtCidadeFale), "UF", txtUfFale}))},
                {"Tipo da Morte", cmbTipoCausaMorte, 2},
                {"Causa da Morte 1", estica(txtCausaMorte1)},
                {"Causa 2", estica(txtCausaMorte2)},
                {"Causa 3", estica(txtCausaMorte3)},
                {"Causa 4", estica(txtCausaMorte4)},
                {"Sepultamento", estica(linha({estica(txtLocalSepultamento), "UF", txtUFSepu}))},
                {"Será cremado?", cmbCremado}},
               2),
         quadro("Atestado", ficha({{"Médico", estica(linha({estica(txtMedico), "CRM", txtCrmMedico}))},
                                   {"2º Médico (cremação)", estica(linha({estica(txtMedicoCre), "CRM", txtCrmMedicoCre}))},
                                   {"1ª Testemunha", estica(linha({estica(txtTeste1), "Doc.", txtDocTeste1}))},
                                   {"2ª Testemunha", estica(linha({estica(txtTeste2), "Doc.", txtDocTeste2}))}},
                                  2)),
         mola()});
}

QWidget *frmObito::montaGenitor(const Genitor &g, const char *titulo, const char *falecido)
{
    mede({g.profissao, g.natural, g.cidade}, 22, 100);
    mede({g.endereco}, 36, 250);
    mede({g.idade}, 4, 3);
    mede({g.ufNatural, g.uf}, 3, 2);
    g.falecido->setText(falecido);
    return quadro(titulo, ficha({{"Nome", estica(linha({estica(g.nome), g.falecido}))},
                                 {"Estado Civil", linha({g.estadoCivil, "Nascimento", g.nascimento, "Idade", g.idade, mola()})},
                                 {"Profissão (F2)", estica(g.profissao)},
                                 {"Natural de (F2)", estica(linha({estica(g.natural), "UF", g.ufNatural}))},
                                 {"Endereço", estica(g.endereco)},
                                 {"Cidade (F2)", estica(linha({estica(g.cidade), "UF", g.uf}))}},
                                2));
}

QLayout *frmObito::montaDeclarante()
{
    mede({txtEnderDeclarante, txtRespDeclara, txtAutorizador, txtNoProcurador}, 36, 250);
    mede({txtDocDeclarante, txtProfissDeclarante, txtNacDeclarante, txtDocRespDeclara, txtNuDocEmancDeclara, txtDocProcurador},
         22, 100);
    mede({txtIdadeDeclara}, 4, 3);
    return coluna({ficha({{"Nome (F2)", estica(linha({estica(txtNoDeclarante), cmdPesquisaDeclarante}))},
                          {"Documento", estica(txtDocDeclarante)},
                          {"Profissão (F2)", estica(txtProfissDeclarante)},
                          {"Data de Nascimento", linha({mskDtNasciDeclara, "Idade", txtIdadeDeclara, mola()})},
                          {"Endereço", estica(txtEnderDeclarante)},
                          {"Nacionalidade", estica(txtNacDeclarante)}},
                         2),
                   quadro("Classificação do Declarante", ficha({{"Assistido?", cmbTipoDeclara},
                                                                {"Responsável", estica(txtRespDeclara)},
                                                                {"Documento", txtDocRespDeclara},
                                                                {"Autorizado pelo Juiz?", cmbAutorizacao},
                                                                {"Autorizador", estica(txtAutorizador), 2},
                                                                {"Emancipado?", cmbDeclEmanc},
                                                                {"Doc.Emancipação", txtNuDocEmancDeclara, 2},
                                                                {"Por procuração?", cmbProcuracao},
                                                                {"Procurador", estica(txtNoProcurador)},
                                                                {"Documento", txtDocProcurador}},
                                                               3)),
                   mola()});
}

QLayout *frmObito::montaObservacoes()
{
    mede({txtCidadeBens}, 22, 100);
    Frame5->setTitle("Declarações");
    quadro(Frame5, coluna({linha({"Deixou Testamento?", cmbTestamento, "Era Eleitor?", cmbEleitor, "Deixou Filhos?", cmbFilhos,
                                  "Deixou bens a inventário?", cmbBens, "Cidade dos Bens", estica(txtCidadeBens)}),
                           acima("Resumo (nomes dos filhos)", txtResumo)}));
    return coluna({Frame5, estica(acima("Observações", txtObs))});
}

QWidget *frmObito::montaAnterior(const Anterior &a, const char *titulo)
{
    mede({a.termo, a.codigo}, 7, 8);
    mede({a.livro, a.folha}, 8, 20);
    mede({a.nome}, 30, 250);
    mede({a.caixaPostal}, 16, 100);
    a.endereco->linhas(3);
    a.nacional->setSizeAdjustPolicy(QComboBox::AdjustToMinimumContentsLengthWithIcon); // some names are very long
    soMostra(a.nome);
    soMostra(a.caixaPostal);
    soMostra(a.endereco);
    return quadro(titulo, coluna({ficha({{"Termo", linha({a.termo, "Livro", a.livro, "Folha", a.folha, mola()})},
                                         {"Data do Registro", a.data},
                                         {"Cartório (F2)", estica(linha({a.codigo, a.pesquisa, estica(a.nome)}))},
                                         {"Endereço", estica(a.endereco)},
                                         {"Caixa Postal", a.caixaPostal},
                                         {"CRC Nacional", estica(linha({a.uf, estica(a.nacional), a.atualiza}))}}),
                                  mola()}));
}
