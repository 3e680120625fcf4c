#include "book_e/BlocoNubente.h"
#include "book_e/clsJanelaTranscricao.h"
#include "core/edicao.h"
#include "core/records/codigos.h"
#include "core/records/copias.h"
#include "reference/frmQualPesquisa.h"

void BlocoNubente::liga(clsJanelaLivroE *janela) const
{
    ligaPesquisa(janela, pesquisa, nome, dele("Pesquisa dados do Noivo", "Pesquisa dados da Noiva"), [janela, b = *this] {
        if (const auto achado = escolhePessoa<frmQualPesquisa>(b.dele("TCHO", "TCMU"), janela))
            preenchePessoa(b.pessoa(), *achado);
    });
    acompanha({{nome, nomeAdotado}});
    janela->aoEntrar(nomeAdotado, [janela, b = *this] {
        if (!janela->digitando()) return;
        const QString adotado = b.nomeAdotado->texto().trimmed();
        const bool jaTemOutro = !adotado.isEmpty() && adotado != b.nome->texto().trimmed(); // Enter must not overwrite it
        if (pergunta(b.dele("O nome do Noivo será mantido?", "O nome da Noiva será mantido?"),
                     jaTemOutro ? Padrao::Nao : Padrao::Sim))
            b.nomeAdotado->setText(b.nome->texto());
        b.nomeAdotado->selectAll();
    });
    for (ctlTexto *caixa : {nomeAdotado, pai, mae, cartorio.folha}) caixa->maiusculas();
    for (ctlTexto *caixa : {nacionalidade, pais}) caixa->largura(16);
    sexo->acrescenta(sexosNoRegistro());
    ligaCpf(cpf);
    ligaCidade(natural, ufNatural);
    ligaCidade(cidade, uf);
    ligaProfissao(profissao);
    cartorio.liga(janela);
}

QLayout *BlocoNubente::tela() const
{
    abas(comunicacao,
         {{dele("&2-Impresso", "&5-Impresso"), cartorio.telaCartorio("Nome")}, {dele("&3-Intranet", "&6-Intranet"), coluna({})}});
    return coluna(
        {linha({estica(acima("NOME:", linha({estica(nome), pesquisa}))), estica(acima("Nome Adotado", nomeAdotado)),
                acima("Sexo", sexo), acima("CPF: ", cpf), acima("Nascimento", nascimento)}),
         linha({estica(acima("Local Nascimento", local)), acima("Natural de(F2)", natural), acima("UF", ufNatural),
                acima("Nacionalidade", nacionalidade), estica(acima("Nome do Pai", pai)), estica(acima("Nome da Mãe", mae))}),
         linha({acima("Profissão(F2)", profissao), estica(acima("Endereço", endereco)), acima("Cidade(F2)", cidade),
                acima("UF", uf), acima("País", pais)}),
         quadro("Comunicado", linha({coluna({cartorio.telaRegistro("Data do Registro"), mola()}), estica(comunicacao)}))});
}

CamposPessoa BlocoNubente::pessoa() const
{
    // No search fills these, but they go when another person comes.
    const QList<QWidget *> outros = cartorio.campos().controles()
                                    << sexo << cpf << cartorio.termo << cartorio.livro << cartorio.folha << cartorio.data;
    return {.nome = nome,
            .copiaDoNome = nomeAdotado,
            .nascimento = nascimento,
            .local = local,
            .natural = natural,
            .ufNatural = ufNatural,
            .nacionalidade = nacionalidade,
            .peloPais = PeloPais::BrasileiroOuVazio,
            .profissao = profissao,
            .enderecoComBairro = endereco,
            .cidade = cidade,
            .uf = uf,
            .paisResidencia = pais,
            .pai = CamposPessoa{.nome = pai},
            .mae = CamposPessoa{.nome = mae},
            .outros = outros};
}

Ligacoes BlocoNubente::colunas() const
{
    return comoTexto({{dele("no_noivo", "no_noiva"), nome},
                      {dele("no_noivo_casado", "no_noiva_casada"), nomeAdotado},
                      {dele("no_local_nasc_noivo", "no_local_nasc_noiva"), local},
                      {dele("naturalidade_noivo", "naturalidade_noiva"), natural},
                      {dele("uf_natural_noivo", "uf_natural_noiva"), ufNatural},
                      {dele("pais_naturalidade_noivo", "pais_naturalidade_noiva"), nacionalidade},
                      {dele("no_pai_noivo", "no_pai_noiva"), pai},
                      {dele("no_mae_noivo", "no_mae_noiva"), mae},
                      {dele("profissao_noivo", "profissao_noiva"), profissao},
                      {dele("endereco_noivo", "endereco_noiva"), endereco},
                      {dele("cidade_res_noivo", "cidade_res_noiva"), cidade},
                      {dele("estado_res_noivo", "estado_res_noiva"), uf},
                      {dele("pais_res_noivo", "pais_res_noiva"), pais}})
           << Ligacoes{{dele("SEXO1", "SEXO2"), sexo, Forma::Indice},
                       {dele("nu_cpf1", "nu_cpf2"), cpf, Forma::Cpf},
                       {dele("dt_nasc_noivo", "dt_nasc_noiva"), nascimento, Forma::Data}}
           << cartorio.colunas({dele("nu_regnasci_noivo", "nu_regnasci_noiva"),
                                dele("nu_livronasci_noivo", "nu_livronasci_noiva"),
                                dele("nu_folhanasci_noivo", "nu_folhanasci_noiva"),
                                dele("dt_regnasci_noivo", "dt_regnasci_noiva"), dele("cd_cart_noivo", "cd_cart_noiva"),
                                dele("Cart_Noivo", "Cart_Noiva"), dele("End_Cart_Noivo", "End_Cart_Noiva"),
                                dele("Cidade_Cart_Noivo", "Cidade_Cart_Noiva"), dele("Uf_Cart_Noivo", "Uf_Cart_Noiva")});
}

void BlocoNubente::acrescenta(CamposLivroE &campos) const
{
    Ligacoes proprias = colunas();
    const auto ligacao = [&](const QWidget *controle) { return std::ranges::find(proprias, controle, &Ligacao::controle); };
    ligacao(cartorio.termo)->forma = Forma::Numero;
    campos.colunas << proprias;
    campos.codigos.append({{dele("cd_nat_noivo", "cd_nat_noiva"), ligacao(natural)->coluna, ligacao(ufNatural)->coluna},
                           {dele("cd_mun_noivo", "cd_mun_noiva"), ligacao(cidade)->coluna, ligacao(uf)->coluna},
                           {dele("cd_profiss_noivo", "cd_profiss_noiva"), ligacao(profissao)->coluna}});
    campos.cartorios << cartorio.campos();
    campos.lugares.append({{natural, ufNatural}, {cidade, uf, pais}});
    campos.propostas.append(
        {{ufNatural, Edicao::uf}, {uf, Edicao::uf}, {pais, "Brasil"}, {nacionalidade, dele("Brasileiro", "Brasileira")}});
}

void BlocoNubente::acrescenta(RegrasLivroE &regras) const
{
    regras.conferencias << emBranco(nome, dele(" O campo Nome do Noivo está em Branco. Favor Informar!",
                                               " O campo Nome da Noiva está em Branco. Favor Informar!"))
                        << (quem == Noivo ? naoEData(nascimento) : dataInvalida(nascimento)) << naoEData(cartorio.data);
    regras.datas.append({{nascimento, dele("Data de Nascimento do Noivo inválida!", "Data de Nascimento da Noiva inválida!"),
                          "Data do Nascimento maior que atual!"},
                         {cartorio.data, "Data do Registro inválida!", "Data do Registro maior que atual!"}});
}
