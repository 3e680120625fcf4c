#include "marriage/banns/frmJornalAfixar.h"
#include "core/campos.h"
#include "core/printing/frmImpressora.h"
#include "core/printing/redacao.h"
#include "core/records/codigos.h"
#include "core/serventia.h"
#include "core/windows/recusa.h"
#include "marriage/banns/edital.h"
#include "platform/clsBaseRc.h"

frmJornalAfixar::frmJornalAfixar()
    : clsFaixaProcessos("frmJornalAfixar", "Comunicação para Jornal", {"Nro. do Processo", "Data  do Processo", "dt_processo"})
{
    montaTela();
    optNuProcesso->setChecked(true);
    chkComCabecalho->setChecked(true);
    ao(optNome, [this] {
        if (optNome->isChecked()) foca(txtNomeNoivo);
    });
    ao(Command1, [this] { seleciona(); });
    ao(cmdDesmarcar, [this] { desmarca(); });
    ao(cmdExcluiDesmarcados, [this] { excluiDesmarcados(); });
    ao(cmdImprimir, [this] { produz(); });
    ao(Command2, [this] { retorna(); });
    connect(lstSelecionados, &QListWidget::itemChanged, this, [this] { contaMarcados(); });
}

void frmJornalAfixar::montaTela()
{
    const auto com = [](QAbstractButton *botao, const char *legenda) {
        botao->setText(legenda);
        return botao;
    };
    Label1->setText("N.Proc   Dt.Proc    Dt.Casam. NOIVO                      NOIVA");
    Label1->setIndent(24); // past the tick boxes
    emColunas(Label1);
    emColunas(lstSelecionados);
    lstSelecionados->marcavel();
    lstSelecionados->linhas(10);
    lstSelecionados->setMinimumWidth(720);
    optNome->setText("Nome do Noivo");
    destaca(cmdImprimir);

    const auto ordens = coluna({com(optNuProcesso, "Nro. Processo"), com(optDtProcesso, "Data Processo"),
                                com(optDtCasamento, "Data Casamento"), com(optNomeDoNoivo, "Nome do Noivo")});
    const auto procura = coluna({com(chkMantemLista, "Mantém lista"), com(Command1, "Selecionar"), mola()});
    const auto campos = linha(
        {coluna({com(chkSaiDataProcesso, "Data do Processo"), com(chkSaiNomeDosPais, "Nome dos Pais"),
                 com(chkSaiEndereco, "Endereço")}),
         coluna({com(chkSaiNaturalidade, "Naturalidade"), com(chkSaiProfissao, "Profissão"),
                 com(chkSaiDtNascimento, "Data de Nascimento")}),
         coluna({com(chkSaiEstadoCivil, "Estado Civil"), com(chkSaiNuProcesso, "Nro.do Processo"), com(chkSaiNome, "Nomes")})});
    const auto saida = coluna({com(chkComCabecalho, "Com Cabeçalho"), com(chkDisquete, "Gerar em arquivo"), mola()});
    monta(coluna({linha({estica(quadro("", faixa.disposicao({{optNome, txtNomeNoivo}}))), quadro("Ordem", ordens), procura}),
                  Label1, estica(lstSelecionados), linha({lblEncontrados, mola(), lblSelecionados}),
                  linha({estica(quadro("Campos a imprimir", campos)), saida}), ProgressBar1,
                  botoes({com(cmdImprimir, "&Imprimir"), com(cmdDesmarcar, "&Desmarcar Todos"),
                          com(cmdExcluiDesmarcados, "&Excluir os Desmarcados"), com(Command2, "Retornar")})}));
}

Ligacoes frmJornalAfixar::escolhas() const
{
    using enum Forma;
    return {{"EditalSaiNuProcesso", chkSaiNuProcesso, Marca}, {"EditalSaiNome", chkSaiNome, Marca},
            {"EditalSaiEstCivil", chkSaiEstadoCivil, Marca},  {"EditalSaiDataNas", chkSaiDtNascimento, Marca},
            {"EditalSaiProfissao", chkSaiProfissao, Marca},   {"EditalSaiNatural", chkSaiNaturalidade, Marca},
            {"EditalSaiEndereco", chkSaiEndereco, Marca},     {"EditalSaiNomePais", chkSaiNomeDosPais, Marca}};
}

void frmJornalAfixar::aoCarregar()
{
    clsFaixaProcessos::aoCarregar();
    const clsRegistros guardadas = clsBaseRc(Banco::CA).Executa("SELECT * FROM CA_SISTEMA");
    if (guardadas.RecordCount())
        for (const Ligacao &escolha : escolhas()) escolha.mostra(guardadas.valor(escolha.coluna));
    if (!Serventia::geraEditalSoEmArquivo()) return;
    chkDisquete->setChecked(true);
    chkDisquete->hide();
}

void frmJornalAfixar::retorna()
{
    const QVariantMap linha = valores(escolhas());
    clsBaseRc(Banco::CA).ExeCommand("UPDATE CA_SISTEMA SET " + linha.keys().join(" = ?, ") + " = ?", linha.values());
    descarrega();
}

QString frmJornalAfixar::ordem() const
{
    if (optDtProcesso->isChecked()) return "dt_processo";
    if (optDtCasamento->isChecked()) return "dt_casamento";
    return optNomeDoNoivo->isChecked() ? "no_noivo COLLATE PT" : "nu_processo";
}

bool frmJornalAfixar::confirma() const
{
    return pergunta(chkDisquete->isChecked() ? "Confirma geração do Arquivo?" : "Confirma geração do Relatório?");
}

QList<qint64> frmJornalAfixar::marcados() const
{
    QList<qint64> chaves;
    for (int i = 0; i < lstSelecionados->count(); ++i)
        if (lstSelecionados->marcado(i)) chaves << lstSelecionados->dado(i).toLongLong();
    return chaves;
}

static QString selecionados(qsizetype quantos) { return QString("%1 reg. selecionado(s) !").arg(quantos); }

void frmJornalAfixar::contaMarcados() { lblSelecionados->setText(selecionados(marcados().size())); }

static QString linhaDaLista(const clsRegistros::Linha &p)
{
    const auto dia = [&](const char *coluna) { return textoData(p.valor(coluna).toDate()).leftJustified(11); };
    return numeroComZeros(p["nu_processo"], 6) + (p.valor("nu_processo").isNull() ? ' ' : '-') + dia("dt_processo") +
           dia("dt_casamento") + p["no_noivo"].leftJustified(26, ' ', true) + ' ' + p["no_noiva"] + ',';
}

void frmJornalAfixar::seleciona()
{
    lblEncontrados->clear();
    lblSelecionados->clear();
    const bool peloNome = optNome->isChecked();
    if (!peloNome && !faixa.confere()) return;
    if (!confirma()) return;
    if (!chkMantemLista->isChecked()) lstSelecionados->limpa();

    const Condicao quais = peloNome ? Condicao{"nu_sequencia IN nome_like('CASAMENTO', 'no_noivo', ?)",
                                               {QString(txtNomeNoivo->texto().trimmed() + '%')}}
                                    : condicao();
    const clsRegistros processos = clsBaseRc(Banco::CA).Executa(
        QString("SELECT nu_sequencia, nu_processo, dt_processo, dt_casamento, no_noivo, no_noiva FROM CASAMENTO "
                "WHERE %1 AND %2 ORDER BY %3, nu_sequencia")
            .arg(quais.sql, Onde::casamentoEmVigor, ordem()),
        quais.valores);
    if (!processos) return;
    if (!processos.RecordCount()) return mensagem("Nenhum registro encontrado!!");

    percorre(processos.RecordCount(), [&](int i) {
        const QSignalBlocker semContar(lstSelecionados);
        const clsRegistros::Linha p{&processos, i};
        lstSelecionados->acrescenta(linhaDaLista(p), p.valor("nu_sequencia"));
        lstSelecionados->marca(lstSelecionados->count() - 1);
    });
    lblEncontrados->setText(QString("%1 registro(s) !").arg(processos.RecordCount()));
    lblSelecionados->setText(selecionados(processos.RecordCount()));
    lstSelecionados->setIndice(0);
    foca(lstSelecionados);
}

void frmJornalAfixar::desmarca()
{
    if (!pergunta("Desmarca Todos?", Padrao::Nao)) return;
    const QSignalBlocker semContar(lstSelecionados);
    for (int i = 0; i < lstSelecionados->count(); ++i) lstSelecionados->marca(i, false);
    lblSelecionados->setText("0 reg. Selecionado(s) !");
}

void frmJornalAfixar::excluiDesmarcados()
{
    if (!pergunta("Limpa os NÃO marcados?", Padrao::Nao)) return;
    for (int i = lstSelecionados->count() - 1; i >= 0; --i)
        if (!lstSelecionados->marcado(i)) lstSelecionados->remove(i);
}

static void gravaEdital(const QStringList &casais, bool comCabecalho)
{
    const QString pasta = "C:\\Vessora\\RegistroCivil", nome = "COMUNIC" + Estacao::hoje().toString("ddMM");
    const QString caminho = pasta + '\\' + nome + ".RTF"; // the plain text gets this ending, too
    if (!Serventia::geraEditalEmRtf()) {
        const QString sucesso = QString("Arquivo %1 criado com sucesso!\nCom %2 processos. ").arg(caminho).arg(casais.size());
        editalEmTexto(casais, comCabecalho)
            .grava({caminho, sucesso, "Copia arquivo para disquete? (A:) ", "A:\\" + nome + ".DOC"});
        return;
    }
    if (!gravaLinhas(caminho, editalEmRtf(casais, comCabecalho))) return;
    const bool processador = EditorPadrao == 1;
    if (!Estacao::abreNoEditor(processador ? CaminhoEXEeditor : pasta, processador, caminho))
        mensagem("O editor não pôde ser aberto. O documento está em " + caminho, Icone::Critico);
}

void frmJornalAfixar::produz()
{
    if (!confirma()) return;
    const QList<qint64> processos = marcados();
    if (processos.isEmpty()) return avisaNoCampo("Nenhum processo marcado pra ser impresso!!", lstSelecionados);
    const auto casais = casaisDoEdital(processos, ordem(),
                                       {.dataDoProcesso = chkSaiDataProcesso->isChecked(),
                                        .estadoCivil = chkSaiEstadoCivil->isChecked(),
                                        .nascimento = chkSaiDtNascimento->isChecked(),
                                        .profissao = chkSaiProfissao->isChecked(),
                                        .naturalidade = chkSaiNaturalidade->isChecked(),
                                        .endereco = chkSaiEndereco->isChecked(),
                                        .pais = chkSaiNomeDosPais->isChecked()});
    if (!casais) return;
    if (chkDisquete->isChecked()) return gravaEdital(*casais, chkComCabecalho->isChecked());
    if (escolheImpressora(this)) editalImpresso(*casais, chkComCabecalho->isChecked()).imprime();
}
