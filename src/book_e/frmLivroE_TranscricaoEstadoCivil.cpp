#include "book_e/frmLivroE_TranscricaoEstadoCivil.h"
#include "core/Functions.h"
#include "models/documento.h"
#include "platform/Estacao.h"

frmLivroE_TranscricaoEstadoCivil::frmLivroE_TranscricaoEstadoCivil() : clsJanelaTranscricao(TipoLivroE::TranscricaoEstadoCivil)
{
    ligaControles();
    montaTela();
    descreveTranscricao({.modelo = ModeloDe::TranscricaoEstadoCivil,
                         .perguntaInclusao = "Confirma inclusão de Transcrição do Estado Civil ?",
                         .perguntaAlteracao = "Confirma Alteração de Transcrição do Estado Civil?",
                         .perguntaExclusao = "A exclusão deste registro implica na exclusão de todos os dados de Transcrição de "
                                             "Estado Civil. Deseja confirmar a exclusão?",
                         .cobranca = "Estado Civil de: ",
                         .cobrados = {"NO_MARIDO"},
                         .perguntaCobranca = "",
                         .excluiAlterando = true,
                         .cancelaAposCancelar = true,
                         .imprimeSempre = true,
                         .saiSemPerguntar = true},
                        campos(), regras());
}

void frmLivroE_TranscricaoEstadoCivil::ligaControles()
{
    limita({txtNomDeclara}, 150);
    limita({txtNomMarido, txtNomEsposa, txtNomJuiz, txtVaraForo, txtNomeNovoMarido, txtNomeNovoEsposa, txtEnderDeclara,
            txtBairroDeclara},
           100);
    limita({txtNomJuizo, txtLocJuizo}, 90);
    limita({txtAcao, txtNumProcesso, txtNunAtos, txtProfisDeclara, txtNacionalDeclara, txtNaturalDeclara, txtCidadeDeclara}, 50);
    limita({txtIdenDeclara, txtcpfDeclara}, 20);
    limita({txtCdRegistro, txtNuLivro}, 10);
    limita({txtNuFolha}, 5);
    limita({txtIdadeDeclara}, 3);
    limita({txtUF_NaturalDeclara, txtUf_EnderDeclara}, 2);
    for (ctlTexto *caixa : {txtNomMarido, txtNomEsposa, txtNomeNovoMarido, txtNomeNovoEsposa, txtNomDeclara, txtUF_NaturalDeclara,
                            txtUf_EnderDeclara})
        caixa->maiusculas();

    cmbTipo->acrescenta({"", "Divócio", "Separção", "Separação Judicial"}); // stored rows hold these spellings
    cmbSexoDeclara->acrescenta({"              ", "Masculino", "Feminino"});
    BlocoSexo sexo = sexoDosAtos(cmbSexoDeclara, cmbEstCivilDeclara, "judicialmente");
    for (QStringList *lista : {&sexo.masculino, &sexo.feminino}) lista->first() = "      ";
    sexo.semSexo.clear();
    sexo.liga(this);

    for (ctlData *data : {mskDtSentenca, mskDtNascDeclara}) data->aceitaIgnorada();
    for (ctlData *data : {mskDtRegistro, mskDtSentenca}) regraDeSaida(data, [] { return true; }); // checked only before storing
    regraDeSaida(mskDtNascDeclara, [this] { return saiDoNascimento(); });
    regraDeSaida(txtIdadeDeclara, [this] {
        if (mskDtNascDeclara->data().isValid()) contaIdade();
        return true;
    });

    cmdAlterarImagem->setText("&Digitalizar Documento");
    ao(cmdAlterarImagem, [this] { digitalizaFolha(); });
}

void frmLivroE_TranscricaoEstadoCivil::montaTela()
{
    QLayout *conjuges =
        coluna({linha({estica(acima("MARIDO:", txtNomMarido)), estica(acima("ESPOSA:", txtNomEsposa))}),
                linha({estica(acima("Ação", txtAcao)), acima("Tipo", cmbTipo), acima("Dt da Senteça", mskDtSentenca)}),
                linha({estica(acima("Juizo", txtNomJuizo)), estica(acima("Local de Juizo", txtLocJuizo))}),
                linha({estica(acima("Juiz", txtNomJuiz)), acima("Vara do Foro", txtVaraForo), acima("Processo", txtNumProcesso),
                       acima("Nº dos Atos", txtNunAtos)}),
                linha({estica(acima("NOVO NOME DO MARIDO", txtNomeNovoMarido)),
                       estica(acima("NOVO NOME DA ESPOSA", txtNomeNovoEsposa))}),
                estica(acima("Obs.:", txtObs))});
    QLayout *declarante = coluna(
        {linha({estica(acima("DECLARANTE", txtNomDeclara)), acima("Dt.Nascimento", mskDtNascDeclara),
                acima("Idade", txtIdadeDeclara), acima("Sexo", cmbSexoDeclara), acima("Estado Civil", cmbEstCivilDeclara)}),
         linha({acima("Identidade", txtIdenDeclara), acima("CPF:", txtcpfDeclara), estica(acima("Profissão", txtProfisDeclara))}),
         linha({acima("Nacionalidade", txtNacionalDeclara), estica(acima("Natural de  ", txtNaturalDeclara)),
                acima("UF", txtUF_NaturalDeclara)}),
         linha({estica(acima("Endereço ", txtEnderDeclara)), acima("Bairro", txtBairroDeclara), acima("Cidade", txtCidadeDeclara),
                acima("UF", txtUf_EnderDeclara)}),
         estica(acima("Certidão", txtCertidaoDeclara))});
    montaAto(abas(SSTab1, {{"&1-Dados dos Conjuges", conjuges}, {"&2-Dados do Declarante ", declarante}}),
             {cmdIntegra, cmdAlterarImagem});
}

CamposLivroE frmLivroE_TranscricaoEstadoCivil::campos() const
{
    return {.colunas =
                comoTexto({{"NO_MARIDO", txtNomMarido},
                           {"NO_ESPOSA", txtNomEsposa},
                           {"ACAO", txtAcao},
                           {"TIPO", cmbTipo},
                           {"NO_JUIZO", txtNomJuizo},
                           {"LOC_JUIZO", txtLocJuizo},
                           {"NO_JUIZ", txtNomJuiz},
                           {"VARA_DO_FORO", txtVaraForo},
                           {"NUM_PROCESSO", txtNumProcesso},
                           {"NU_ATOS", txtNunAtos},
                           {"NO_NOVO_MARIDO", txtNomeNovoMarido},
                           {"NO_NOVO_ESPOSA", txtNomeNovoEsposa},
                           {"OBS", txtObs},
                           {"NO_DECLARA", txtNomDeclara},
                           {"IDADE_DECLARA", txtIdadeDeclara},
                           {"SEXO_DECLARA", cmbSexoDeclara},
                           {"EST_CIVIL_DECLARA", cmbEstCivilDeclara},
                           {"IDEN_DECLARA", txtIdenDeclara},
                           {"CPF_DECLARA", txtcpfDeclara},
                           {"PROFIS_DECLARA", txtProfisDeclara},
                           {"NACIONAL_DECLARA", txtNacionalDeclara},
                           {"NATURAL_DECLARA", txtNaturalDeclara},
                           {"UF_NAT_DECLARA", txtUF_NaturalDeclara},
                           {"ENDER_DECLARA", txtEnderDeclara},
                           {"BAIRRO_DECLARA", txtBairroDeclara},
                           {"CIDADE_DECLARA", txtCidadeDeclara},
                           {"UF_END_DECLARA", txtUf_EnderDeclara},
                           {"CERTIDAO_DECLARA", txtCertidaoDeclara}})
                << Ligacoes{{"DT_SENTENCA", mskDtSentenca, Forma::Data}, {"DT_NASC_DECLARA", mskDtNascDeclara, Forma::Data}},
            .quadros = {SSTab1}};
}

RegrasLivroE frmLivroE_TranscricaoEstadoCivil::regras() const
{
    return {
        .conferencias = {emBranco(txtNomMarido, " O campo Nome do Marido está em Branco. Favor Informar!"),
                         emBranco(txtNomEsposa, " O campo nome da Esposa está em Branco. Favor Informar!"),
                         dataInvalida(mskDtNascDeclara, "Data de Nascimento do Declarante inválida,informe uma data válida!"),
                         emBranco(mskDtNascDeclara, " O campo Data do Declarante está em Branco. Favor Informar!"),
                         dataInvalida(mskDtSentenca),
                         emBranco(mskDtSentenca, " O campo Data da Senteça  está em Branco. Favor Informar!")},
        .saltos = {{mskDtRegistro, txtNomMarido},
                   {txtObs, txtNomDeclara},
                   {mskDtNascDeclara, nullptr, [this] { return mskDtNascDeclara->data().isValid() ? cmbSexoDeclara : nullptr; }},
                   {txtCertidaoDeclara, txtNomMarido}}};
}

bool frmLivroE_TranscricaoEstadoCivil::saiDoNascimento()
{
    const bool aceita = mskDtNascDeclara->AjustaAno() && !mskDtNascDeclara->ignorada();
    if (aceita)
        contaIdade();
    else
        mensagem("Data de nascimento do(a) Declarante(a) inválida!", Icone::Critico, "Vessora");
    return aceita;
}

void frmLivroE_TranscricaoEstadoCivil::contaIdade()
{
    if (comoGravado(mskDtNascDeclara)) return; // the age at the time of the act
    txtIdadeDeclara->setText(QString::number(Functions::CalculaIdade(mskDtNascDeclara->data(), Estacao::hoje())));
}

QVariantMap frmLivroE_TranscricaoEstadoCivil::linhaDaTela() const
{
    QVariantMap linha = clsJanelaTranscricao::linhaDaTela();
    if (linha["IDADE_DECLARA"].toString().isEmpty()) linha["IDADE_DECLARA"] = QVariant();
    return linha;
}
