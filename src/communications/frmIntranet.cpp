#include "communications/frmIntranet.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "core/windows/frmCalendario.h"
#include "platform/Caminhos.h"
#include "reference/cartorios.h"

using namespace Comunicacao;

static void recusaData() { mensagem("Data inválida!\nInforme uma data válida.", Icone::Aviso, "ZIR"); }

frmIntranet::frmIntranet() : clsJanela("frmIntranet", "Gerador de Arquivos para Intranet")
{
    cmdRetornar->setText("&Retornar");
    monta(coluna({abas(SSTab1, {{"&Casamento Religioso", montaAba(m_religioso, "Dados para a Intranet - Casamento Religioso")},
                                {"Casamento Civíl", montaAba(m_civil, "Dados para a Intranet - Casamento Civil")},
                                {"Óbito", montaAba(m_obito, "Dados para a Intranet - Óbito")}}),
                  botoes({cmdRetornar})}));
    ao(cmdRetornar, [this] { descarrega(); });
}

QLayout *frmIntranet::montaAba(const Aba &aba, const char *titulo)
{
    aba.destinatario->setTextFormat(Qt::PlainText);
    aba.busca->setText("&Localizar Cartório");
    aba.gera->setText("&Gerar Arquivo");
    for (const auto &[data, calendario] :
         {std::pair(aba.inicio, aba.calendarioDoInicio), std::pair(aba.fim, aba.calendarioDoFim)}) {
        data->semRegraDeSaida();
        data->setData(Estacao::hoje());
        ligaCalendario(this, calendario, data);
        aoSair(data, [this, caixa = data] {
            if (!caixa->errada()) return;
            recusaData();
            voltaFoco(caixa);
        });
    }
    ao(aba.busca, [this, &aba] { escolheDestinatario(aba); });
    ao(aba.gera, [this, &aba] { geraArquivo(aba); });
    return coluna({titulo,
                   ficha({{"Remente:", aba.remetente}, {"Destinatario", estica(linha({estica(aba.destinatario), aba.busca}))}}),
                   quadro("Período", ficha({{"Data Inicial:", linha({aba.inicio, aba.calendarioDoInicio})},
                                            {"Data Final:", linha({aba.fim, aba.calendarioDoFim})}},
                                           2)),
                   quadro("Informações", linha({aba.info, aba.contador, mola(), destaca(aba.gera)}))});
}

void frmIntranet::aoAtivar()
{
    for (QLabel *rotulo : {lblContador, lblContador1, lblContador3, lblInfo, lblInfo1, lblInfo3}) rotulo->clear();
    for (QLabel *rotulo : {Remetente, Remetente1, Remetente3})
        rotulo->setText(QString::number(Config.CodServentia) + '-' + Config.NoCartorio);
}

void frmIntranet::escolheDestinatario(const Aba &aba)
{
    const qint64 codigo = escolheCartorio({.forma = FormaCartorio::Intranet, .nome = aba.destinatario}, this);
    if (!codigo) return;
    DestinoIntranet = codigo;
    for (QLabel *rotulo : {Destinatario, Destinatario1, Destinatario3}) rotulo->setText(aba.destinatario->text());
    aba.remetente->setText(QString::number(Config.CodServentia));
    foca(aba.inicio);
}

bool frmIntranet::confere(const Aba &aba)
{
    if (!DestinoIntranet) {
        mensagem("Selecione o Cartório destinatário!", Icone::Aviso);
        foca(aba.busca);
        return false;
    }
    for (ctlData *caixa : {aba.inicio, aba.fim})
        if (!caixa->data().isValid()) {
            recusaData();
            foca(caixa);
            return false;
        }
    return Functions::ValidaPeriodo(aba.inicio->data(), aba.fim->data());
}

void frmIntranet::geraArquivo(const Aba &aba)
{
    aba.info->clear();
    aba.contador->clear();
    if (!confere(aba)) return;
    const QString prefixo = prefixoDoLote(aba.lote), fim = comZeros(Config.CodServentia, 2) + ".txt";
    const QString pasta = aba.lote == Lote::Obito ? "C:\\Vessora\\Intranet\\OB\\" : "C:\\Vessora\\Intranet\\CA\\";
    const QString escolhido = salvaArquivo("Salvar como", "Arquivo texto (*.txt)", pasta + prefixo + '-' + fim);
    if (escolhido.isEmpty()) return;
    const clsRegistros registros = selecionaLote(aba.lote, DestinoIntranet, aba.inicio->data(), aba.fim->data());
    if (!registros.RecordCount()) return avisaQueNaoHa(aba);
    // The addressee expects a fixed name: only the folder is the clerk's choice.
    const QString caminho = escolhido.left(std::max(escolhido.lastIndexOf('\\'), escolhido.lastIndexOf('/')) + 1) + prefixo + fim;
    if (Caminhos::existe(caminho) && !pergunta("O arquivo " + caminho + " já existe. Deseja substituí-lo?", Padrao::Nao)) return;
    exporta(aba, registros, caminho);
}

void frmIntranet::avisaQueNaoHa(const Aba &aba)
{
    if (aba.lote != Lote::Religioso)
        return mensagem("Os dados não foram alterados desde a última exportação!\nA exportação não será necessária.",
                        Icone::Aviso, "Intranet");
    aba.info->setText("Nenhum encontrado.");
    aba.contador->setText("Total:0.00");
    mensagem("Nenhum registro encontrado para gerar o arquivo de comunicação Intranet.\n"
             "Verifique se existe Cuminicação para esse Cartório '" +
                 aba.destinatario->text() + "'\nFavor verificar.",
             Icone::Informacao, "Intranet");
}

void frmIntranet::exporta(const Aba &aba, const clsRegistros &registros, const QString &caminho)
{
    aba.info->setText("Exportando Dados para Intranet...");
    QStringList linhas;
    for (const Ampulheta ampulheta; const auto &registro : registros) {
        aba.contador->setText(QString("%1 de %2").arg(registro.n + 1).arg(registros.RecordCount()));
        cedeVez();
        linhas << linhaDoLote(aba.lote, registro);
    }
    aba.contador->clear();
    aba.info->clear();
    if (gravaArquivo(caminho, linhas)) return aba.info->setText("Exportação concluida");
    mensagem(QString("Erro ao consultar Casamento  para exportar para Intranet!\nErro: %1 - ").arg(ArquivoNaoGravado) +
                 naoGravado(caminho),
             Icone::Aviso, windowTitle());
}
