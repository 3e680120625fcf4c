#include "annotations/frmAverbacoes.h"

void frmAverbacoes::montaTela()
{
    const std::pair<QAbstractButton *, const char *> legendas[] = {{cmdMostraTexto, "Ver Texto"},
                                                                   {cmdPesquisaNa, "Pesquisar"},
                                                                   {cmdPesquisaCasamento, "Pesquisar Casamento"},
                                                                   {cmdPesquisaOB, "Pesquisar"},
                                                                   {chkNaNoiva, "Nascimento da Noiva"},
                                                                   {cmdPesquisaNaNoiva, "Pesquisar Nascimento"},
                                                                   {chkNaNoivo, "Nascimento do Noivo"},
                                                                   {cmdPesquisaNaNoivo, "Pesquisar Nascimento"},
                                                                   {cmdCartRegistro, "..."},
                                                                   {cmdCartEscritura, "..."},
                                                                   {cmdGeraAverbacao, "&Gerar Texto"},
                                                                   {cmdImprimirCertidao, "Imprimir Certidão"},
                                                                   {cmdAtivarSelo, "Ativar Selo"},
                                                                   {cmdGravar, "&Incluir"},
                                                                   {cmdRetornar, "&Retornar"}};
    for (const auto &[botao, texto] : legendas) botao->setText(texto);
    abas(SSTab1, {{"&1 - Módulo", paginaModulo()}, {"&2- Detalhes", paginaDetalhes()}, {"&3 - Texto", paginaTexto()}});
    SSTab1->setFocusPolicy(Qt::NoFocus); // Alt and a digit open the pages
    monta(coluna({linha({"Tipo da Averbação", estica(cmbAvTipo), "Data", mskDtAverba, cmdMostraTexto}), estica(SSTab1),
                  botoes({destaca(cmdGravar), cmdAtivarSelo, cmdImprimirCertidao, cmdRetornar})}));
    cmdAtivarSelo->setEnabled(false);
    cmdImprimirCertidao->setEnabled(false);
    mostraDetalhes(RegraAverbacao().detalhes);
    resize(960, 560); // room for the type with the most details
}

QLayout *frmAverbacoes::paginaModulo()
{
    const auto lugar = [](const Bloco &b) {
        for (ctlTexto *caixa : {b.termo, b.livro, b.folha}) caixa->largura(9);
        b.livro->maiusculas();
        b.folha->maiusculas();
        return linha({b.termo, "Livro", b.livro, "Folha", b.folha, b.pesquisa, mola()});
    };
    for (QCheckBox *marca : {chkNaNoiva, chkNaNoivo}) marca->setMinimumWidth(170);
    return coluna({quadro("NASCIMENTO", ficha({{"Termo", estica(lugar(m_nascimento))}, {"Nome", estica(txtNoPessoaNa)}})),
                   quadro("CASAMENTO", coluna({ficha({{"Termo", estica(lugar(m_casamento)), 2},
                                                      {"Noivo", estica(txtNoNoivo)},
                                                      {"Nome Adotado Noivo", estica(txtNomeAdotadoNoivo)},
                                                      {"Noiva", estica(txtNoNoiva)},
                                                      {"Nome Adotado Noiva", estica(txtNomeAdotadoNoiva)}},
                                                     2),
                                               linha({chkNaNoiva, "Termo", estica(lugar(m_noiva))}),
                                               linha({chkNaNoivo, "Termo", estica(lugar(m_noivo))})})),
                   quadro("ÓBITO", ficha({{"Termo", estica(lugar(m_obito))}, {"Nome", estica(txtNoPessoaOB)}})), mola()});
}

QLayout *frmAverbacoes::paginaDetalhes()
{
    cmbOutorga->acrescenta({"do Pai", "da Mãe", "dos Pais"});
    cmbPaiMae->acrescenta(QStringList{"Pai", "Mãe"});
    cmbModulo->acrescenta({"nascimento", "casamento", "óbito"});
    cmbQuem->acrescenta({"O Contraente", "A Contraente", "O(a) Registrando(a)"});
    for (ctlCombo *verbo : {cmbNomeNoivo, cmbNomeNOIVA}) verbo->acrescenta(QStringList{"volta", "continua"});
    cmbNoivoVolta->acrescenta(QStringList{"solteiro", "casado"});
    cmbNoivaVolta->acrescenta(QStringList{"solteira", "casada"});
    for (ctlTexto *curta : {txtCdCartRegistro, txtTermoCartRegistro, txtLivroCartRegistro, txtFolhaCartRegistro,
                            txtCdCartEscritura, txtNuLivroEscritura, txtNuFolhaEscritura, txtTEscritura})
        curta->largura(8);
    for (QPushButton *busca : {cmdCartRegistro, cmdCartEscritura}) busca->setMaximumWidth(30);
    txtNroForum->largura(30);

    const auto com = [](QGroupBox *moldura, const char *titulo, QLayout *campos) -> Item {
        moldura->setTitle(titulo);
        return quadro(moldura, campos);
    };
    const auto um = [](const char *rotulo, ctlTexto *campo) { return ficha({{rotulo, estica(campo)}}); };
    const auto lista = [](const char *rotulo, ctlCombo *campo) { return ficha({{rotulo, estica(linha({campo, mola()}))}}); };
    const auto nomeDe = [](ctlCombo *verbo, ctlCombo *estado) {
        return estica(linha({verbo, "a usar o nome de", estado, mola()}));
    };
    return coluna(
        {linha({ficha({{"N.Processo", txtNroForum}}), mola()}),
         com(frameJuizVara, "Sentença",
             ficha({{"Vara", estica(txtVara)},
                    {"Juiz", estica(txtJuiz)},
                    {"Cidade", estica(txtCidadeUfJuiz)},
                    {"Data da Sentença", mskDtSentenca}},
                   2)),
         com(fraModulo, "Registro", lista("Módulo", cmbModulo)),
         com(frameNovo, "De quem se trata",
             coluna({linha({ficha({{"Pessoa", cmbQuem}, {"Data", MaskEdBox1}}, 2), mola()}),
                     com(fraConjuge, "Casamento", ficha({{"Conjuge", estica(txtConjuge)}, {"Novo Nome", estica(Text1)}}, 2))})),
         com(frameVoltaNomes, "Nomes",
             ficha({{"O contraente", nomeDe(cmbNomeNoivo, cmbNoivoVolta)}, {"A contraente", nomeDe(cmbNomeNOIVA, cmbNoivaVolta)}},
                   2)),
         com(frameOutorga, "Por Outorga", lista("Outorga", cmbOutorga)),
         com(frameCurador, "Curatela", um("Curador", txtNoProcurador)),
         com(framePeloPaiMae, "Filiação",
             ficha({{lblPaiMae, estica(linha({cmbPaiMae, estica(txtNoPaiMae)}))},
                    {"Avô", estica(txtAvoM)},
                    {"Avó", estica(txtAvoF)}})),
         com(frameNomeDoPai, "Pai", um("Nome do Pai", txtNoPai)), com(frameNovoNome, "Registrando", um("Novo Nome", txtNovoNome)),
         com(frameNacionalidade, "Nova Nacionalidade", um("Nacionalidade", txtNacionalidade)),
         com(frameCartEscritura, "Cartório da Escritura",
             ficha({{"Cartório", estica(linha({txtCdCartEscritura, cmdCartEscritura, estica(txtNoCartEscritura), "Cidade",
                                               txtCidadeCartEscritura}))},
                    {"Livro",
                     estica(linha({txtNuLivroEscritura, "Folha", txtNuFolhaEscritura, "Termo", txtTEscritura, mola()}))}})),
         com(frameCartRegistro, "Cartório do Registro",
             ficha({{"Cartório", estica(linha({txtCdCartRegistro, cmdCartRegistro, estica(txtNoCartRegistro), "Cidade",
                                               txtCidadeCartRegistro}))},
                    {"Termo", estica(linha({txtTermoCartRegistro, "Livro", txtLivroCartRegistro, "Folha", txtFolhaCartRegistro,
                                            mola()}))}})),
         // Last, so that its court leads on to the text.
         com(frameCumprase, "Cumpra-se", ficha({{"Juiz", estica(txtJuizCumprase)}, {"Vara", estica(txtVaracumprase)}}, 2)),
         mola()});
}

QLayout *frmAverbacoes::paginaTexto()
{
    txtCaixaArq->largura(10);
    txtCaixaArq->setReadOnly(true);
    txtCaixaArq->setFocusPolicy(Qt::ClickFocus);
    return coluna({linha({cmdGeraAverbacao, mola()}), estica(acima("Texto da Averbação", txtTextoAverba)),
                   acima("Texto para o nascimento dos contraentes", txtTextoAverbaAux),
                   linha({estica(acima("Título da Averbação", txtTituloDaAvb)), acima("Caixa e Sequencial", txtCaixaArq)})});
}

void frmAverbacoes::mostraDetalhes(int detalhes)
{
    using enum RegraAverbacao::Detalhe;
    const std::pair<QGroupBox *, int> molduras[] = {{frameJuizVara, JuizVara},
                                                    {frameCumprase, Cumprase},
                                                    {frameCartRegistro, CartRegistro},
                                                    {frameCartEscritura, CartEscritura},
                                                    {frameOutorga, Outorga},
                                                    {frameCurador, Curador},
                                                    {framePeloPaiMae, PeloGenitor | DoGenitor},
                                                    {frameNomeDoPai, NomeDoPai},
                                                    {frameNovoNome, NovoNome},
                                                    {frameNacionalidade, Nacionalidade},
                                                    {fraModulo, Modulo},
                                                    {frameNovo, Pessoa},
                                                    {fraConjuge, Conjuge},
                                                    {frameVoltaNomes, VoltaNomes}};
    for (const auto &[moldura, pedida] : molduras) moldura->setVisible(detalhes & pedida);
    mostraCampo(txtNroForum, detalhes & Processo);
    mostraCampo(MaskEdBox1, detalhes & DataDoEvento);
    lblPaiMae->setText(detalhes & DoGenitor ? "do(a)" : "pelo(a)");
}
