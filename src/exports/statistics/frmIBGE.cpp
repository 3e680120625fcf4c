#include "exports/statistics/frmIBGE.h"
#include "core/mdFuncoes.h"
#include "exports/BotoesDesligados.h"
#include "platform/Caminhos.h"
#include "platform/estilo.h"

frmIBGE::frmIBGE()
    : clsJanelaIBGE("frmIBGE", "Gera arquivos para IBGE - Versão do Layout: IBGE/DI/COADS/ JANEIRO/2006", Ibge::Leiaute::De2006)
{
    constexpr int primeiroAno = 2006, ultimoAno = 2020;
    for (int ano = primeiroAno; ano <= ultimoAno; ++ano) cmbAnoAtu->acrescenta(QString::number(ano));
    lblVersaoLayout->setText("2010");
    cmdGerar->setText("&Gerar");
    cmdCopiaDisquete->setText("&Copiar para...");
    destaca(cmdGerar);
    montaJanela({cmdGerar});
    ao(cmdGerar, [this] { cmdGerar_Click(); });
    ao(cmdCopiaDisquete, [this] { cmdCopiaDisquete_Click(); });
}

void frmIBGE::cmdGerar_Click()
{
    if (!confirmaGeracao() || !temPeriodo()) return;
    cmdImprime->setEnabled(true);
    audita("GERAÇÃO IBGE");
    QStringList anteriores{"Transp.ZIP", "CARTIN.ZIP"};
    for (const QString numero : {"01", "02", "03", "04", "10"})
        anteriores << "Transp" + numero + ".txt"
                   << "CARTIN" + numero + ".txt";
    const BotoesDesligados espera(this);
    if (geraArquivos(anteriores)) cmdImprimir->setEnabled(true);
}

void frmIBGE::cmdCopiaDisquete_Click()
{
    const QString nome = "CARTIN.ZIP";
    if (!pergunta("Caso deseja escolher o local para salvar o arquivo: e clique em SIM para copiar!", "Vessora-RC")) return;
    const QString escolha = salvaArquivo("Salvar como", "Arquivo texto (*.zip)", Ibge::pasta + nome);
    if (escolha.isEmpty()) return;
    static const QRegularExpression nomeEscolhido("[^\\\\/]*$");
    const QString destino = QString(escolha).remove(nomeEscolhido) + nome;
    // The dialog proposes the archive's own folder, where there is nothing to copy.
    const bool naPropriaPasta = Caminhos::nativo(destino) == Caminhos::nativo(Ibge::pasta + nome);
    // The files of 2015 begin with CARTIN, too, and have one letter more.
    if (compacta(nome, "CARTIN??.TXT") && (naPropriaPasta || mdFuncoes::CopiaArquivoShell(Ibge::pasta + nome, destino)))
        mensagem("Arquivo copiado com sucesso para " + destino);
    else
        mensagem("PROBLEMA NA CÓPIA DO ARQUIVO PARA O DISQUETE!!", Icone::Critico);
}
