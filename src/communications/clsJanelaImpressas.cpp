#include "communications/clsJanelaImpressas.h"
#include "communications/cartas.h"
#include "core/printing/listagem.h"
#include "core/printing/redacao.h"
#include "core/records/sinais.h"
#include "core/textos.h"
#include "reference/cartorios.h"

using namespace Comunicacao;

static QString cidade(const clsRegistros &cartorio)
{
    return juntaPreenchidas({cartorio["cidade_cartorio"].left(30), semExterior(cartorio["estado_cartorio"])}, "-");
}

static QStringList linhasDoCasamento(const Linha &c)
{
    const auto corta = [&](const char *coluna, int letras) { return c[coluna].left(letras).trimmed() + ' '; };
    QStringList linhas{"  Processo.:" + seisDigitos(numeroDe(c, "nu_processo")) +
                       " Termo:" + seisDigitos(numeroDe(c, "nu_registro")) + " Livro:" + corta("nu_livro", 10) +
                       "Folha:" + corta("nu_folha", 5) + "Noivo:" + corta("no_noivo", 40) + "Noiva:" + corta("no_noiva", 40)};
    for (const Destino &d : destinos(Ato::Casamento)) {
        if (!numeroDe(c, d.numeroDaCarta)) continue;
        const clsRegistros para = cartorio(numeroDe(c, d.cartorio));
        linhas << "  Protocolo:" + seisDigitos(numeroDe(c, d.numeroDaCarta)) + ' ' + d.nasImpressas +
                      "Termo: " + numeroComZeros(c[d.termo], 6) + " Livro: " + corta(d.livro, 10) +
                      "Folha: " + corta(d.folha, 5) + seHa("", para["no_cartorio"].left(d.nascimento ? 30 : 20), ", ") +
                      cidade(para);
    }
    return linhas;
}

static QStringList linhasDoObito(const Linha &o)
{
    const QString margem(11, ' ');
    const auto lugar = [&](const char *termo, const char *livro, const char *folha) {
        return "Termo: " + o[termo] + " Livro: " + o[livro] + " Folha: " + o[folha] + ' ';
    };
    QStringList linhas{margem + lugar("nu_registro", "nu_livro", "nu_folha") + "Nome: " + o["no_pessoa"].left(50) + ' '};
    for (const Destino &d : destinos(Ato::Obito)) {
        if (!numeroDe(o, d.numeroDaCarta)) continue;
        const clsRegistros para = cartorio(numeroDe(o, d.cartorio));
        linhas << margem + d.nasImpressas + lugar(d.termo, d.livro, d.folha) +
                      seHa("Cartório: ", para["no_cartorio"].left(30), ", ") + seHa("Cidade: ", cidade(para));
    }
    return linhas;
}

clsJanelaImpressas::clsJanelaImpressas(const char *nome, const QString &legenda, Ato ato, const QString &titulo)
    : clsJanela(nome, legenda)
{
    cmdConfirmar->setText("Imprimir");
    cmdRetornar->setText("Retornar");
    monta(coluna({quadro("Data do dia que a comunicação foi emitida",
                         ficha({{"Data da Impressão", txtDtInicial}, {"até", txtDtFinal}}, 2)),
                  botoes({cmdConfirmar, cmdRetornar})}));
    ao(cmdConfirmar, [=, this] { imprime(ato, titulo); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void clsJanelaImpressas::imprime(Ato ato, const QString &titulo)
{
    if (!periodoCerto(txtDtInicial->data(), txtDtFinal->data()) || !pergunta("Imprime?")) return;
    const clsRegistros atos =
        seleciona(ato, Situacao::Qualquer, {noPeriodo("dt_comunic", txtDtInicial->data(), txtDtFinal->data())},
                  QString("date(dt_comunic), %1 COLLATE PT, chave").arg(destinos(ato).first().nome));
    if (!atos.RecordCount()) return mensagem("Nenhuma comunicação impressa neste dia!");
    QStringList linhas;
    QString dia;
    for (const auto &registro : atos) {
        if (diaDe(registro, "dt_comunic") != dia) {
            dia = diaDe(registro, "dt_comunic");
            linhas << dia;
        }
        linhas << (ato == Ato::Casamento ? linhasDoCasamento(registro) : linhasDoObito(registro)) << "  ";
    }
    mostraListagem(titulo, " ", linhas, "Data da impressão de: " + txtDtInicial->texto() + " até " + txtDtFinal->texto());
    setWindowTitle(titulo);
}
