#include "core/windows/frmMostrarDados.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "platform/clsBaseRc.h"

frmMostrarDados::frmMostrarDados() : clsJanela("frmMostrarDados", "Dados do cliente")
{
    fraFisica->setTitle("Pessoa física");
    fraConjuge->setTitle("Cônjuge");
    fraJuridica->setTitle("Pessoa jurídica");
    cmdFechar->setText("&Fechar");
    monta(coluna({ficha({{"Nome:", lblNome},
                         {"Característica:", lblcarateristica},
                         {"Endereço:", lblEndereco},
                         {"Bairro:", lblBairro},
                         {"Cidade:", lblCidade}}),
                  linha({quadro(fraFisica, ficha({{"CPF:", lblCPF},
                                                  {"Data de nascimento:", lblDataNasc},
                                                  {"Estado civil:", lblEstCivil},
                                                  {"Regime de casamento:", lblRegime},
                                                  {"Nacionalidade:", lblNac},
                                                  {"Documento:", lblDocumento},
                                                  {"Órgão expedidor:", lblOrgExp},
                                                  {"Profissão:", lblProfissao}})),
                         quadro(fraConjuge, coluna({ficha({{"Nome:", lblConjuge},
                                                           {"Profissão:", lblProfissaoCon},
                                                           {"Nacionalidade:", lblNacCon},
                                                           {"CPF:", lblCPFcon},
                                                           {"Documento:", lblDocumentoCon},
                                                           {"Órgão expedidor:", lblOrgExpCon}}),
                                                    mola()}))}),
                  quadro(fraJuridica, ficha({{"CNPJ:", lblCNPJ}, {"Inscrição estadual:", lblInscEstadual}})), mola(),
                  botoes({cmdFechar})}));
    ao(cmdFechar, [this] { descarrega(); });
}

void frmMostrarDados::MostrarCliente(const QString &codigo, QWidget *dono)
{
    const qint64 numero = Functions::Valor(codigo);
    if (!numero) return;
    clsBaseRc base(Banco::Lavratura);
    const clsRegistros r = base.Executa("SELECT * FROM CLI_CLIENTE WHERE CLI_CO_CLIENTE = ?", {numero});
    if (!r.RecordCount()) return;

    const auto mais = [&](const QString &texto, const char *separador, const char *coluna) {
        return r[coluna].isEmpty() ? texto : texto + separador + r[coluna];
    };
    const auto nacionalidade = [&](const char *coluna) {
        return mdFuncoes::retornaCampo("NAC_DE_NACIONALIDADE", "LAV_NACIONALIDADE", "NAC_CO_NACIONALIDADE", r.valor(coluna));
    };
    const auto documento = [&](const char *coluna) {
        return mdFuncoes::retornaCampo("TID_DE_TIPO_DOCUMENTO", "LAV_TIPO_DOCUMENTO", "id", r.valor(coluna));
    };
    const auto orgao = [&](const char *coluna) {
        return mdFuncoes::retornaCampo("ORE_DE_ORGAO_EXPEDIDOR", "LAV_ORGAO_EXPEDIDOR", "id", r.valor(coluna));
    };
    const std::pair<QLabel *, QString> campos[] = {
        {lblNome, r["CLI_NO_CLIENTE"]},
        {lblcarateristica, r["CLI_CARACTERISTICA"]},
        {lblEndereco, mais(r["CLI_DE_ENDERECO"] + ", " + r["CLI_NU_ENDERECO"], " - ", "CLI_COMPLEMENTO")},
        {lblBairro, r["CLI_DE_BAIRRO"]},
        {lblCidade, mais(r["CLI_DE_CIDADE"], " - ", "CLI_CO_ESTADO")},
        {lblCPF, Functions::FormataCPF(r["CLI_CPF_CNPJ"])},
        {lblCNPJ, Functions::FormataCNPJ(r["CLI_CPF_CNPJ"])},
        {lblInscEstadual, r["CLI_INSCRICAO_ESTADUAL"]},
        {lblDataNasc, r["CLI_DT_NASCIMENTO"]},
        {lblEstCivil, r["CLI_ESTADO_CIVIL"]},
        {lblRegime, r["CLI_REGIME_CASAMENTO"]},
        {lblNac, nacionalidade("CLI_CO_NACIONALIDADE")},
        {lblDocumento, mais(documento("CLI_TIPO_DOCUMENTO"), ", nº ", "CLI_NU_DOCUMENTO")},
        {lblOrgExp, mais(orgao("CLI_ORG_EXPEDIDOR"), "/", "CLI_UF_ORG_EXPEDIDOR")},
        {lblProfissao, r["CLI_DE_PROFISSAO"]},
        {lblConjuge, r["CLI_NO_CONJUGE"]},
        {lblProfissaoCon, r["CLI_DE_PROFISSAO_CONJ"]},
        {lblNacCon, nacionalidade("CLI_CO_NACIONALIDADE_CONJ")},
        {lblCPFcon, Functions::FormataCPF(r["CLI_CPF_CONJUGE"])},
        {lblDocumentoCon, mais(documento("CLI_TIPO_DOCUMENTO_CONJ"), ", nº ", "CLI_NU_DOCUMENTO_CONJ")},
        {lblOrgExpCon, mais(orgao("CLI_ORG_EXPEDIDOR_CONJ"), "/", "CLI_UF_ORG_EXP_CONJ")},
    };
    for (const auto &[rotulo, texto] : campos) rotulo->setText(texto);
    const bool pessoa = r["CLI_TIPO_CLIENTE"] == "F";
    fraFisica->setVisible(pessoa);
    fraConjuge->setVisible(pessoa);
    fraJuridica->setVisible(!pessoa);
    mostraModal(dono);
}
