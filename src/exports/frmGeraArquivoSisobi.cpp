#include "exports/frmGeraArquivoSisobi.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/records/auditoria.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"

static const QString pastaDoSisobi = "C:\\VESSORA\\SISOBI\\";

static constexpr int primeiroTermo = 1, ultimoTermo = 999999; // all

static QString siglaDoMes(int mes) { return Functions::NomeMes(mes).left(3); }

frmGeraArquivoSisobi::frmGeraArquivoSisobi() : clsJanela("frmGeraArquivoSisobi", "Gera arquivo para Sistema SISOBI")
{
    mskCompetencia->setMascara("##/####");
    txtTermoInicial->setText(QString::number(primeiroTermo));
    txtTermoFinal->setText(QString::number(ultimoTermo));
    for (ctlTexto *termo : {txtTermoInicial, txtTermoFinal}) termo->largura(8);
    txtNomeDoArquivo->largura(44);
    cmdGerar->setText("&Gerar");
    cmdLogErros->setText("&Exibe Erros");
    cmdRetornar->setText("&Retornar");
    Command2->setText("Imprimir Log");
    Command2->setEnabled(false);
    Label4->setText("Importando arquivo ...");
    fraLogErros->setTitle("Log de Erros");
    lstLogErros->linhas(12);
    monta(coluna({ficha({{"Competência da Ref.", linha({cmbCompet, mskCompetencia, mola()})},
                         {"Termos", linha({txtTermoInicial, "até", txtTermoFinal, mola()})},
                         {"Data do Registro", linha({mskDtInicial, "até", mskDtFinal, mola()})},
                         {"Nome do Arquivo", estica(txtNomeDoArquivo)}}),
                  linha({Label3, Label4, mola(), lblRegistrosIncorretos}), ProgressBar1,
                  botoes({destaca(cmdGerar), cmdLogErros, cmdRetornar}),
                  estica(quadro(fraLogErros, coluna({estica(lstLogErros), linha({Command2, mola()})})))}));
    fraLogErros->hide();
    Label4->hide();

    aoSair(cmbCompet, [this] { saiDaCompetencia(); });
    ao(mskCompetencia, [this] { // else the second month's file would replace the first one's
        if (!txtNomeDoArquivo->texto().isEmpty()) propoeArquivo();
        propoeDias();
    });
    for (ctlTexto *termo : {txtTermoInicial, txtTermoFinal}) ao(termo, [this] { propoeDias(); });
    aoEntrar(txtNomeDoArquivo, [this] { propoeArquivo(); });
    aoEscolher(lstLogErros, [this] {
        if (lstLogErros->indice() >= 0) mensagem(lstLogErros->dado().toString(), Icone::Nenhum);
    });
    ao(cmdGerar, [this] {
        if (!pergunta("Confirma geração do arquivo?")) return;
        const bool gravou = gera();
        if (gravou) return; // the labels keep its counts
        Label3->hide();
        Label4->hide();
    });
    ao(cmdLogErros, [this] { alternaErros(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmGeraArquivoSisobi::aoCarregar()
{
    for (QDate mes(2003, 1, 1); mes.year() <= Estacao::hoje().year(); mes = mes.addMonths(1))
        cmbCompet->acrescenta(Functions::PrimeiraMaiuscula(siglaDoMes(mes.month())) + mes.toString("/yyyy"), mes);
}

void frmGeraArquivoSisobi::saiDaCompetencia()
{
    if (cmbCompet->indice() >= 0) return mskCompetencia->setText(cmbCompet->dado().toDate().toString("MM/yyyy"));
    const bool digitada = !mskCompetencia->texto().contains('_');
    if (digitada || vaiPara(mskCompetencia) || vaiPara(cmdRetornar)) return;
    mensagem("Selecione a competência da Referência", Icone::Critico);
    voltaFoco(cmbCompet);
}

void frmGeraArquivoSisobi::propoeArquivo()
{
    const QDate mes = QDate::fromString(mskCompetencia->texto(), "MM/yyyy");
    const QString atual = txtNomeDoArquivo->texto().trimmed();
    if (!mes.isValid() || (!atual.isEmpty() && atual != m_proposto)) return;
    m_proposto = pastaDoSisobi + siglaDoMes(mes.month()).toUpper() + mes.toString("yyyy") + ".TXT";
    txtNomeDoArquivo->setText(m_proposto);
}

void frmGeraArquivoSisobi::propoeDias()
{
    const bool vazios = mskDtInicial->vazio() && mskDtFinal->vazio();
    const bool propostos = mskDtInicial->data() == m_inicioProposto && mskDtFinal->data() == m_fimProposto;
    if (!vazios && !propostos) return;
    const bool todosOsTermos =
        Functions::Valor(txtTermoInicial->texto()) == primeiroTermo && Functions::Valor(txtTermoFinal->texto()) == ultimoTermo;
    const QDate mes = QDate::fromString(mskCompetencia->texto(), "MM/yyyy");
    m_inicioProposto = todosOsTermos ? mes : QDate();
    m_fimProposto = m_inicioProposto.addMonths(1).addDays(-1);
    mskDtInicial->setData(m_inicioProposto);
    mskDtFinal->setData(m_fimProposto);
}

/// A name without a folder would land where nobody looks for it.
static QString comPasta(const QString &nome)
{
    static const QRegularExpression caminho(R"([\\/:])");
    return nome.isEmpty() || nome.contains(caminho) ? nome : pastaDoSisobi + nome;
}

void frmGeraArquivoSisobi::alternaErros()
{
    const bool mostrar = fraLogErros->isHidden();
    fraLogErros->setVisible(mostrar);
    cmdLogErros->setText(mostrar ? "&Inibe Erros" : "&Exibe Erros");
    adjustSize();
}

void frmGeraArquivoSisobi::informa(const QString &etapa)
{
    Label3->setText(etapa);
    Label3->show();
    cedeVez();
}

void frmGeraArquivoSisobi::LogErro(const Sisobi::Divergencia &divergencia)
{
    lstLogErros->acrescenta(divergencia.texto, divergencia.termo);
    lblRegistrosIncorretos->setText(QString("%1 registro(s) com divergência.").arg(lstLogErros->count()));
}

bool frmGeraArquivoSisobi::gera()
{
    Label4->setText("Aguarde ...");
    Label4->show();
    informa("Abrindo tabelas do sistema");
    lblRegistrosIncorretos->clear();
    lstLogErros->limpa();
    informa("Lendo banco de dados, aguarde ...");
    const auto cartorio = Sisobi::leCartorio();
    if (!cartorio) return false;

    informa("Validando informações");
    const Sisobi::Pedido pedido{.competencia = mskCompetencia->texto(),
                                .termoInicial = Functions::Valor(txtTermoInicial->texto()),
                                .termoFinal = Functions::Valor(txtTermoFinal->texto()),
                                .inicio = mskDtInicial->data(),
                                .fim = mskDtFinal->data(),
                                .arquivo = comPasta(txtNomeDoArquivo->texto().trimmed())};
    const QString erros = Sisobi::inconsistencias(pedido, *cartorio);
    if (!erros.isEmpty()) {
        mensagem(erros, Icone::Critico, "Inconsistências");
        return false;
    }
    auditaMovimento(Banco::OB, 0, "GERAÇÃO ARQUIVO SISOBI");

    informa("Gerando arquivo");
    const auto etapa = [this](const QString &texto) { informa(texto); };
    const auto obito = [this](int gerados, int examinados, int lidos) {
        ProgressBar1->setMaximum(lidos);
        ProgressBar1->setValue(examinados);
        informa(QString("%1/%2").arg(gerados).arg(lidos));
    };
    const auto remessa = Sisobi::remessa(pedido, *cartorio, {etapa, obito});
    ProgressBar1->setValue(0);
    if (!remessa) return false;
    if (!remessa->lidos) return recusa("Nenhum registro encontrado para a seleção", mskDtInicial);
    if (remessa->lidos > Sisobi::maisObitos)
        return recusa("O arquivo comporta no máximo 99.999 óbitos. Informe o período da Data do Registro.", mskDtInicial);
    for (const Sisobi::Divergencia &divergencia : remessa->divergencias) LogErro(divergencia);

    informa(QString("Finalizando .... %1").arg(remessa->gerados));
    if (!gravaLinhas(pedido.arquivo, remessa->linhas)) return false;
    Label4->setText(QString::asprintf("%05d registros lidos.", remessa->lidos));
    Label3->setText(QString::asprintf("%05d registros gerados.", remessa->gerados));
    mensagem("Arquivo gravado em " + pedido.arquivo);
    return true;
}
