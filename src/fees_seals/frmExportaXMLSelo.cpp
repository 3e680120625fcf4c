#include "fees_seals/frmExportaXMLSelo.h"
#include "core/Functions.h"
#include "core/Seguranca.h"
#include "core/globais.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/frmPesquisaSelo.h"
#include "fees_seals/selo.h"
#include "platform/Ajustes.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/estilo.h"

frmExportaXMLSelo::frmExportaXMLSelo() : clsJanela("frmExportaXMLSelo", "Exportação do Selo Digital para XML")
{
    for (ctlData *data : {mskDtInicial, mskDtFinal}) data->semRegraDeSaida();
    lblAguarde->setText("Aguarde... Processando Informações.");
    cmdExportar->setText("&Exportar Dados");
    cmdRetornar->setText("&Retornar");
    monta(coluna({lblMensagem, linha({"Data do Registro   de:", mskDtInicial, "até:", mskDtFinal, mola()}), lblAguarde,
                  botoes({cmdExportar, cmdRetornar}), ProgressBar1}));
    lblMensagem->setMinimumWidth(420);
    lblAguarde->hide();
    ProgressBar1->hide();

    ao(cmdExportar, [this] { sbGeraXMLSelo(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

bool frmExportaXMLSelo::TemSegundaFirma(const QString &observacao)
{
    PrimeiroNome.clear();
    SegundoNome.clear();
    qsizetype fim = 0;
    for (QString *nome : {&PrimeiroNome, &SegundoNome}) {
        const qsizetype inicio = observacao.indexOf('(', fim);
        fim = observacao.indexOf(')', inicio);
        if (inicio < 0 || fim < 0) return false;
        if (const qint64 cliente = Functions::Valor(observacao.mid(inicio + 1, fim - inicio - 1))) *nome = nomeDoCliente(cliente);
    }
    return !PrimeiroNome.isEmpty() && !SegundoNome.isEmpty();
}

clsRegistros frmExportaXMLSelo::consulta(const QString &sql, qint64 chave)
{
    clsRegistros &lida = m_lidas[{sql, chave}];
    if (!lida) lida = base.Executa(sql, {chave});
    return lida;
}

QString frmExportaXMLSelo::nomeDoCliente(qint64 codigo)
{
    if (!m_clientes.contains(codigo)) m_clientes[codigo] = frmPesquisaSelo::RetornarCliente(base, codigo);
    return m_clientes[codigo];
}

static QString inconsistencias(const QDate &inicio, const QDate &fim)
{
    constexpr int primeiroAno = 2011;
    QString erros;
    if (!inicio.isValid()) erros += "Data inicial inválida.\n";
    if (!fim.isValid()) erros += "Data final inválida.\n";
    if (!erros.isEmpty()) return erros;
    if (inicio > fim) erros += "Data inicial maior que data final.";
    if (std::min(inicio, fim).year() < primeiroAno) erros += QString("Ano inválido: %1.\n").arg(inicio.year());
    if (inicio.year() != fim.year()) erros += "O período definido deve estar contido no mesmo ano.\n";
    return erros;
}

static QString serventia() { return Seguranca::CompletaEsquerda(CodigoServentiaCNJ, 6, '0'); }

void frmExportaXMLSelo::sbGeraXMLSelo()
{
    const char *const vermelho = "#c00000", *const preto = "#000000", *const verde = "#008000";
    const auto informa = [this](const QString &texto, const char *cor) {
        pinta(lblMensagem, QColor(cor));
        lblMensagem->setText(texto);
    };
    lblMensagem->clear();
    const QDate inicio = mskDtInicial->data(), fim = mskDtFinal->data();
    const QString erros = inconsistencias(inicio, fim);
    if (!erros.isEmpty()) return mensagem(erros, Icone::Critico, "Exportação XML - INCONSISTÊNCIAS");

    const QString pasta = clsBaseRc::DriveRede() + ":\\Vessora\\Selo";
    const QString arquivo = pasta + "\\SELO_ID" + serventia() + Estacao::hoje().toString("ddMMyyyy") + ".xml";
    Functions::ApagaArquivo(pasta + "\\*.xml");
    const QString ano = anoDosPrecos(inicio.year());
    lblAguarde->show();
    cedeVez();
    const QString usados = R"(
        SELECT S.*, A.cd_corregedoria, A.VALOR_EMOL, A.valor_fiscalizacao, A.VR_RUDAVEL, C.FCL_NO_CLIENTE
        FROM SE_SELOS S
        JOIN SE_ATOS%1 A ON A.cd_ato = S.CD_ATO
        LEFT JOIN FIR_CLIENTE C ON C.FCL_CO_CLIENTE = S.FCL_CO_CLIENTE
        WHERE S.CD_LOTE IS NOT NULL AND S.CD_SITUACAO = ? AND S.DT_LANCTO >= ? AND S.DT_LANCTO < ? AND A.cd_corregedoria <> '0'
        ORDER BY +S.NU_SELO -- the plus keeps SQLite on the index of the days
        )";
    const clsRegistros selos = base.Executa(usados.arg(ano), {seloUsado, inicio, fim.addDays(1)});
    lblAguarde->hide();
    if (!selos) return;
    if (!selos.RecordCount()) return informa("Não existem registros a serem exportados!", vermelho);

    m_lidas.clear();
    m_clientes.clear();
    m_lancamentos.clear();
    for (const AtoLancado &ato : atosLancados(inicio, fim)) m_lancamentos[ato.lancamento].atos << ato;
    const clsRegistros pagos = base.Executa(
        "SELECT id_lancto, count(*) AS selos FROM SE_SELOS WHERE DT_LANCTO >= ? AND DT_LANCTO < ? GROUP BY +id_lancto",
        {inicio, fim.addDays(1)});
    if (!pagos) return;
    for (const auto &lancamento : pagos)
        m_lancamentos[lancamento.valor("id_lancto").toLongLong()].selos = lancamento.valor("selos").toInt();
    for (const auto &selo : selos) m_clientes[selo.valor("FCL_CO_CLIENTE").toLongLong()] = selo["FCL_NO_CLIENTE"];

    informa("Exportando Banco de Dados do Selo Digital !", preto);
    for (QPushButton *botao : {cmdExportar, cmdRetornar}) botao->setEnabled(false);
    ProgressBar1->setRange(0, selos.RecordCount());
    ProgressBar1->show();
    const bool gravado = grava(arquivo, selos, ano);
    ProgressBar1->hide();
    for (QPushButton *botao : {cmdExportar, cmdRetornar}) botao->setEnabled(true);
    if (!gravado) {
        informa("O arquivo não foi gravado!", vermelho);
        return mensagem("Não foi possível gravar o arquivo " + arquivo, Icone::Critico);
    }
    informa("Exportação Concluída com Sucesso !", verde);
    mensagem("Arquivo(s) gravado em " + pasta);
    const QString portal = Ajustes::le("Enderecos/SeloDigital");
    if (portal.isEmpty()) return;
    if (pergunta("Deseja abrir o Portal do Selo Digital do Tribunal de Justiça para enviar o arquivo?") &&
        !Estacao::abreEndereco(portal))
        mensagem("Não foi possível executar o navegador!", Icone::Aviso, "Vessora");
}

bool frmExportaXMLSelo::grava(const QString &arquivo, const clsRegistros &selos, const QString &ano)
{
    const Ampulheta ampulheta;
    clsArquivoTexto xml(arquivo, clsArquivoTexto::Cria);
    if (!xml.aberto()) return false;
    for (const QString &linha :
         {QString("<?xml version=\"1.0\" encoding=\"iso-8859-1\" ?>"), QString("<!-- gerado por Vessora -->"),
          QString("<arquivo_selos>"), "    <id_arquivo>" + serventia() + Estacao::agora().toString("yyyyMdHms") + "</id_arquivo>",
          "    <serventia>" + serventia() + "</serventia>", QString("    <qtde_notas>%1</qtde_notas>").arg(selos.RecordCount()),
          QString("    <notas>")})
        xml.linha(linha);
    for (const auto &selo : selos) {
        for (const QString &linha : nota(selo, ano)) xml.linha(linha);
        if (!base.DadosOK()) return false; // a seal without its acts would count as declared
        ProgressBar1->setValue(selo.n + 1);
        if (selo.n % 100 == 0) cedeVez();
    }
    xml.linha("    </notas>");
    xml.linha("</arquivo_selos>");
    return xml.fecha();
}
