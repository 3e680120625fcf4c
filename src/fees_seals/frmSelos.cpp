#include "fees_seals/frmSelos.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/dinheiro.h"
#include "platform/Estacao.h"
#include "signature_cards/clsJanelaEtiqueta.h"

void frmSelos::incluiNoDae(QWidget *dono)
{
    const auto j = nova<frmSelos>();
    j->optSomenteDae->setChecked(true);
    j->mostraModal(dono);
}

std::optional<SelosNotas> frmSelos::AtivarSelosNotas(const AtosNotas &atos, QWidget *formPai)
{
    const auto j = nova<frmSelos>();
    j->recebeNotas(atos);
    j->mostraModal(formPai);
    if (!j->F_bolConfirmou) return {};
    Cobranca um = j->feita;
    um.quantidade = 1;
    if (um.modo == Cobranca::SomenteSelo) um.modo = Cobranca::DaeESelo; // the act was paid with an earlier seal
    return SelosNotas{j->feita.selos, um.valor()};
}

frmSelos::frmSelos()
    : clsJanela("frmSelos", "Registra Atos"), escolha(this,
                                                      {optIndividual,
                                                       optGrupo,
                                                       txtCodAto,
                                                       txtCodGrupo,
                                                       txtDescricaoAto,
                                                       lblNomeGrupo,
                                                       cmdPesquisaAto,
                                                       cmdPesquisaGrupo,
                                                       cmdRetornar,
                                                       txtQtdeOcorrencias,
                                                       chkAtoGratuito,
                                                       cboAtosGratuitos,
                                                       txtValorRef,
                                                       txtNuImoveis,
                                                       txtValorAvaliacao,
                                                       " não encontrado!",
                                                       {optRudavel, optNotas}},
                                                      [this] { return optNotas->isChecked(); })
{
    for (ctlTexto *campo : lugar) campo->largura(14);
    optRudavel->setText("Atos de Registro Civil");
    optNotas->setText("Atos de Notas");
    optSomenteDae->setText("Somente &DAE");
    optSomenteSelo->setText("Somente &Selo");
    optDaeEselo->setText("D&AE e Selo");
    txtDescricaoAto->setEnabled(false);
    cmbTipoLote->acrescenta(nomesDosTiposDeSelo);
    txtQtde->setRange(1, 9999);
    lblObsAto->setText("Observação:");
    QFont forte = lblvalor->font();
    forte.setBold(true);
    lblvalor->setFont(forte);
    optGrupo->setMinimumWidth(optIndividual->sizeHint().width());
    cmdGerarEstampaSelos->setText("&Gerar Estampa");
    cmdAtivaSelos->setText("&Confirmar");
    cmdRetornar->setText("&Retornar");

    montaTela();

    escolha.aoEscolher = [this] { mostraAto(); };
    escolha.aoRecusarAtoDeEtiqueta = [this](Etiqueta qual) { ofereceEtiqueta(qual); };
    escolha.aoMudar = [this] { mostraValor(); };
    for (QRadioButton *servico : {optRudavel, optNotas}) ao(servico, [this] { escolheServico(); });
    ao(mskDtLancto, [this] { mostraValor(); });
    connect(txtQtde, &QSpinBox::valueChanged, this, [this] { mostraValor(); });
    ao(cmdAtivaSelos, [this] { confirma(); });
    ao(cmdGerarEstampaSelos, [this] { geraEstampa(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmSelos::montaTela()
{
    QList<Item> listas;
    for (const SelosDoTipo &tipo : tipos) {
        tipo.lista->linhas(4);
        tipo.lista->setMaximumWidth(145);
        tipo.quantos->setText("00");
        listas << coluna({linha({new QLabel(nomesDosTiposDeSelo[int(tipo.tipo)]), tipo.quantos, mola()}), tipo.lista});
    }
    monta(coluna(
        {quadro("Dados do Registro", ficha({{"Termo", txtNuTermo},
                                            {"Livro", txtNuLivro},
                                            {"Folha", txtNuFolha},
                                            {"DT.Registro", estica(linha({mskDtRegistro, mola()}))},
                                            {"Obs.", estica(txtObs), 4}},
                                           4)),
         linha({quadro("Escolha uma opção", linha({optRudavel, optNotas})),
                estica(quadro("DAE", linha({optSomenteDae, optSomenteSelo, optDaeEselo, mola(), "Dt.Lancto", mskDtLancto})))}),
         quadro("Atos", coluna({linha({optIndividual, txtCodAto, cmdPesquisaAto, estica(txtDescricaoAto)}),
                                linha({optGrupo, txtCodGrupo, cmdPesquisaGrupo, estica(lblNomeGrupo)}),
                                ficha({{"Tipo", cmbTipoLote},
                                       {"Qtde", txtQtde},
                                       {"Quantidade Ocorrências", txtQtdeOcorrencias},
                                       {"Valor", estica(lblvalor)}},
                                      4),
                                linha({chkAtoGratuito, lblObsAto, estica(cboAtosGratuitos)})})),
         quadro(
             fmeValores,
             ficha({{"Valor Referência", txtValorRef}, {"Número Imóveis", txtNuImoveis}, {"Valor Avaliação", txtValorAvaliacao}},
                   3)),
         quadro("Selos", coluna({linha(listas), linha({"Seq:", lblSeq, "Ano:", lblAno, mola()})})),
         botoes({cmdGerarEstampaSelos, cmdAtivaSelos, cmdRetornar})}));
    fmeValores->hide();
    for (QRadioButton *inicial : {optRudavel, optDaeEselo, optIndividual})
        inicial->setChecked(true); // only in their frames do they not uncheck each other
}

void frmSelos::aoCarregar()
{
    mskDtLancto->setData(Estacao::hoje());
    escolha.CarregaComboAtosGratuitos();
    mostraAto();
}

void frmSelos::recebe(const clsSelos::Ato &ato)
{
    registro = ato;
    txtNuTermo->setText(ato.termo);
    txtNuLivro->setText(ato.livro);
    txtNuFolha->setText(ato.folha);
    txtObs->setText(ato.descricao);
    mskDtRegistro->setData(ato.data);
    cmdAtivaSelos->setFocus(); // a code typed at once must not replace the term
    if (ato.processo) preparaProcesso(*ato.processo);
}

void frmSelos::recebeNotas(const AtosNotas &atos)
{
    notas = atos;
    registro.registrado = atos.cliente;
    escolha.etiquetas = true;
    optNotas->setChecked(true);
    optRudavel->setEnabled(false);
    txtQtde->setEnabled(false);
    if (!atos.reutiliza.isEmpty()) setWindowTitle("Registra Atos - Reutilização Selo " + atos.reutiliza[0].numero);
    if (atos.autenticacao())
        optGrupo->setEnabled(false);
    else
        optGrupo->setChecked(true);
    escolha.escolhe(atos.autenticacao() ? atoAutenticacao : grupoReconhecimento);
    cmdAtivaSelos->setFocus();
}

void frmSelos::ofereceEtiqueta(Etiqueta qual)
{
    if (!pergunta(qual == Etiqueta::Autenticacao ? "Deseja abrir a tela de Autenticação?"
                                                 : "Deseja abrir a tela de Reconhecimento de Firma?"))
        return;
    voltaFoco(optGrupo->isChecked() ? txtCodGrupo : txtCodAto); // a button that took the focus from the code must not be pressed
    const auto troca = [this, qual] {
        const auto viva = shared_from_this();
        descarrega();
        clsJanelaEtiqueta::abre(qual, {}, parentWidget());
    };
    QTimer::singleShot(0, this, [troca] { rotina(troca); }); // once the look-up that brought us here has ended
}

void frmSelos::escolheServico()
{
    const bool deNotas = optNotas->isChecked();
    if (deNotas) m_lugar = {txtNuTermo->texto(), txtNuLivro->texto(), txtNuFolha->texto()};
    for (int i = 0; i < lugar.size(); ++i) {
        lugar[i]->setText(deNotas ? "" : m_lugar.value(i)); // the notary's acts belong to no term
        lugar[i]->setEnabled(!deNotas);
    }
    fmeValores->setVisible(deNotas);
    escolha.limpa();
}

void frmSelos::mostraAto()
{
    Cobranca c;
    escolha.entrega(c);
    cmbTipoLote->setIndice(int(escolha.codigo() > 0 ? c.tipoSelo() : TipoSelo::Nenhum));
    cmbTipoLote->setEnabled(c.ato > 0); // a group takes the type of its first act
    txtDescricaoAto->setCursorPosition(0);
    if (escolha.etiquetas) {
        txtQtde->setValue(notas.quantidade);
        txtObs->setText(notas.autenticacao() ? notas.observacao : escolha.descricao() + " - " + notas.observacao);
    } else {
        clsBaseRc base(Banco::FI);
        txtQtde->setValue(base.Executa("SELECT qtde_selo FROM SE_ATOS WHERE cd_ato = ?", {c.ato}).valor("qtde_selo").toInt());
    }
    mostraValor();
}

void frmSelos::mostraValor()
{
    const Cobranca c = cobranca();
    lblObsAto->setEnabled(c.gratuito);
    Emolumentos valor;
    if (!c.gratuito && c.grupo > 0) valor = emolumentosGrupo(c.grupo, c.ocorrencias, c.precos()) * c.quantidade;
    if (!c.gratuito && c.ato > 0) valor = emolumentosAto(c.ato, 1, c.precos()) * (notas.autenticacao() ? c.quantidade : 1);
    lblvalor->setText("R$ " + dinheiro::texto(valor.total));
}
