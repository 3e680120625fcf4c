#include "book_e/clsJanelaTranscricaoPessoa.h"
#include "core/edicao.h"

clsJanelaTranscricaoPessoa::clsJanelaTranscricaoPessoa(TipoLivroE tipo) : clsJanelaTranscricao(tipo)
{
    txtIdadePessoa->soDigitos();
    txtIdadePessoa->largura(4);
    txtNumeroAutos->largura(28);
    for (ctlTexto *nome : {txtNomeJuiz, txtNomePromotor, txtTradutor}) nome->maiusculas();
    mskDataMandado->aceitaIgnorada();
    comunicado.liga(this);
    semSinais(this, txtNomeCartNotas, "',");
    semSinais(this, txtCidadeCartorioNotas, "'");
}

CamposPessoa clsJanelaTranscricaoPessoa::genitor(const BlocoGenitor &bloco) const
{
    CamposPessoa campos = bloco.pessoa();
    campos.peloPais = PeloPais::BrasileiroOuPais;
    std::swap(campos.endereco, campos.enderecoComBairro); // the street alone
    return campos;
}

void clsJanelaTranscricaoPessoa::ligaPais(const QString &codigo)
{
    pai.liga(this, codigo + "PAI", genitor(pai));
    mae.liga(this, codigo + "MAE", genitor(mae));
    cmdPesquisaPai->setToolTip("Pesquisa dados do Pai");
    cmdPesquisaMae->setToolTip("Pesquisa dados da Mãe");
    perguntaEnderecoDaMae(this, pai, mae);
}

QLayout *clsJanelaTranscricaoPessoa::telaMandado() const
{
    return coluna({linha({estica(acima("Nome do Juiz:", txtNomeJuiz)), estica(acima("Nome do Promotor:", txtNomePromotor))}),
                   linha({acima("Número dos Autos", txtNumeroAutos), acima("Data Sentença:", mskDataMandado),
                          estica(acima("Nome do Tradutor:", txtTradutor))}),
                   acima("Dados Consulado:", txtDadosConsulado)});
}

CamposLivroE clsJanelaTranscricaoPessoa::camposComuns() const
{
    return {.colunas = pai.colunas() + mae.colunas(),
            .codigos = pai.codigos() + mae.codigos(),
            .cartorios = {comunicado.campos()},
            .propostas = pai.propostas() << mae.propostas() << std::pair<QWidget *, QString>(txtEstadoResPessoa, Edicao::uf),
            .quadros = {tabDados},
            .lugares = {{pai.cidade, pai.uf}, {mae.cidade, mae.uf}, {txtCidadeResPessoa, txtEstadoResPessoa}}};
}

QList<SaidaDeData> clsJanelaTranscricaoPessoa::datasComuns() const
{
    return {{mskDtRegNotas, "Data do Registro inválida!", "Data do Registro maior que atual!"},
            {mskDataMandado, "Data do Mandado Judicial inválida!"}};
}
