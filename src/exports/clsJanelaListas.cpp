#include "exports/clsJanelaListas.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/clsRotinas.h"
#include "core/records/registro.h"
#include "exports/BotoesDesligados.h"

using namespace Listas;

void clsJanelaListas::montaJanela(QLayout *periodo)
{
    const QStringList legendas{"Nascimento", "Casamento",     "Óbito",       "Emancipação",  "Interdição",
                               "Ausência",   "Transc. Nasc.", "Transc.Cas.", "Transc. Óbito"};
    QList<Item> modulos;
    for (QCheckBox *modulo : m_modulos) {
        modulo->setText(legendas[modulos.size()]);
        modulo->setChecked(true);
        modulos << modulo;
    }
    lstMensagens->linhas(14);
    lstMensagens->setUniformItemSizes(true);
    cmdGerar->setText("&Gerar Arquivos");
    cmdRetornar->setText("&Retornar");
    monta(coluna({periodo, quadro("Módulos", linha(modulos << mola())),
                  estica(quadro("Mensagens", coluna({estica(lstMensagens)}))), ProgressBar1, botoes({cmdGerar, cmdRetornar})}));
    ao(cmdRetornar, [this] { descarrega(); });
}

bool clsJanelaListas::confirmaGeracao()
{
    if (!pergunta("Confirma geração dos arquivos?")) return false;
    lstMensagens->limpa();
    return true;
}

void clsJanelaListas::diz(const QStringList &mensagens)
{
    for (const QString &texto : mensagens) lstMensagens->acrescenta(texto);
}

QString clsJanelaListas::linhaDoAto(const Lista &lista, const Pedido &pedido, const Ato &ato)
{
    LinhaSeparada linha;
    for (const QString &campo : pedido.primeirosCampos) linha.campo(campo);
    for (const Campo &campo : lista.campos) {
        const QString guardado = campoDe(ato.linha, campo.coluna);
        const QString valor = campo.converte(guardado, ato);
        linha.campo(valor);
        if (!campo.rotulo || ato.linha.valor(campo.coluna).isNull()) continue;
        // The clerk reads a code as its word, but a date or number as she knows it.
        const bool palavra = !valor.isEmpty() && valor.front().isLetter();
        diz({campo.rotulo + clsRotinas::StrZero(palavra ? valor : guardado, campo.zeros)});
    }
    return linha.pronta() + pedido.fimDaLinha;
}

static clsRegistros seleciona(const Lista &lista, const QDate &inicio, const QDate &fim)
{
    QString sql = QString("SELECT * FROM %1 WHERE %2").arg(lista.tabelas, lista.condicao);
    QVariantList dias;
    if (inicio.isValid()) {
        sql += QString(" AND %1 >= ? AND %1 < ?").arg(lista.data);
        dias << inicio << fim.addDays(1);
    }
    if (!lista.ordem.isEmpty()) sql += " ORDER BY " + lista.ordem;
    return clsBaseRc(lista.banco).Executa(sql, dias);
}

void clsJanelaListas::gera(const Lista &lista, const Pedido &pedido)
{
    constexpr int atosPorPintura = 100;
    const BotoesDesligados espera(this);
    const auto fim = qScopeGuard([this] {
        ProgressBar1->setValue(0);
        lstMensagens->scrollToBottom();
    });
    const clsRegistros atos = seleciona(lista, pedido.inicio, pedido.fim);
    if (!atos) return;
    if (!pedido.anteriores.isEmpty()) Functions::ApagaArquivo(pedido.anteriores);
    if (!atos.RecordCount()) return;
    const Municipios municipios = Municipios::doSisobi();
    if (!municipios) return;

    ProgressBar1->setMaximum(atos.RecordCount());
    diz(QStringList{lista.cabecalho.arg(atos.RecordCount()), "==== " + pedido.caminho + lista.aposCaminho} + pedido.avisos);
    QStringList linhas;
    for (const auto &linha : atos) {
        const Ato ato{linha, municipios};
        diz(lista.anuncia(ato));
        linhas << linhaDoAto(lista, pedido, ato);
        const QString matricula = linha["nu_matriculaCNJ"];
        if (matricula.isEmpty() || matricula == semMatricula) {
            Functions::ApagaArquivo(pedido.caminho); // that of an earlier run must not pass for this one
            return diz({" Matrícula em branco, geração interrompida!!", "  "});
        }
        if (linhas.size() % atosPorPintura) continue;
        ProgressBar1->setValue(int(linhas.size()));
        cedeVez();
    }
    diz({gravaLinhas(pedido.caminho, linhas) ? QString(103, '_') : " Não foi possível gravar o arquivo " + pedido.caminho});
}
