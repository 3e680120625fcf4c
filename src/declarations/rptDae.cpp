#include "declarations/rptDae.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/sessao.h"
#include "declarations/Quadricula.h"
#include <QFontMetricsF>

namespace {
constexpr int segundaVia = 6375, alturaDaFolha = 2 * segundaVia;
constexpr int alto = 300, baixo = 6150, meio = 7875, direita = 11295; // the frame of a copy, and where its two columns meet
constexpr int folga = 60;                                             // between a rule and the text beside it
constexpr int alturaDaLegenda = 195;
const QString letraDosValores = "Courier New";

struct Caixa {
    const char *legenda;
    QString CamposDae::*valor; ///< none: the box is left to the treasury or the bank
    int esq, topo, dir, base;
};
const Caixa caixas[] = {{"1-uso exclusivo da DMI / SAD", nullptr, 4200, alto, meio, 1290},
                        {"2 - NOME", &CamposDae::nome, 0, 1725, meio, 2190},
                        {"3 - ENDEREÇO", &CamposDae::endereco, 0, 2190, meio, 2640},
                        {"4 - MUNICÍPIO", &CamposDae::municipio, 0, 2640, 4860, 3105},
                        {"5 -UF", &CamposDae::uf, 4860, 2640, 5715, 3105},
                        {"6 - TELEFONE", &CamposDae::telefone, 5715, 2640, meio, 3105},
                        {"7- HISTÓRICO", &CamposDae::historico, 0, 3105, meio, 5355},
                        {"8-DATA DE VENCIMENTO", &CamposDae::vencimento, meio, alto, direita, 900},
                        {"9-PERÍODO DE REFERÊNCIA", &CamposDae::periodo, meio, 900, direita, 1470},
                        {"10-TIPO", &CamposDae::tipo, meio, 1470, 8640, 1980},
                        {"11-NRO.IDENTIFICAÇÃO (VIDE VERSO)", &CamposDae::cnpj, meio, 1980, direita, 2550},
                        {"12-COD.MUNICIPIO EM MG", &CamposDae::codMunicipio, meio, 2550, direita, 3135},
                        {"13-CÓD.RECEITA", &CamposDae::codReceita, meio, 3135, direita, 3720},
                        {"14-VALOR RECEITA", &CamposDae::receita, meio, 3720, direita, 4305},
                        {"15-VALOR MULTA", &CamposDae::multa, meio, 4305, direita, 4905},
                        {"16-VALOR JUROS", &CamposDae::juros, meio, 4905, direita, 5490},
                        {"17-VALOR TOTAL", &CamposDae::total, meio, 5490, direita, baixo},
                        {"18-AUTENTICAÇÃO", nullptr, 0, 5355, meio, baixo}};

QString colunaDe(const Caixa &caixa) { return QString("caixa%1").arg(&caixa - caixas + 1); }

/// A text that outgrew its box would push the form apart, so it is written smaller.
double tamanhoQueCabe(const QString &texto, double tamanho, int largura, int altura)
{
    constexpr double menor = 3, passo = 0.5, twipsPorPonto = 20;
    QFont fonte(letraDosValores);
    fonte.setHintingPreference(QFont::PreferNoHinting);
    for (; tamanho > menor; tamanho -= passo) {
        fonte.setPixelSize(qRound(tamanho * twipsPorPonto));
        const QRectF ocupa = QFontMetricsF(fonte).boundingRect(QRectF(0, 0, largura, 0), Qt::TextWordWrap, texto);
        if (ocupa.height() <= altura && ocupa.width() <= largura) break;
    }
    return tamanho;
}
} // namespace

CamposDae CamposDae::doCartorio()
{
    CamposDae campos;
    campos.nome = Config.NoCartorio.trimmed();
    campos.endereco = Config.NoEnder.trimmed();
    campos.municipio = Config.NoCidade.trimmed();
    campos.uf = Config.NoEstado.trimmed();
    campos.telefone = Config.NuTelefone.trimmed();
    campos.codMunicipio = CodMunipMG.trimmed();
    if (!Config.CGC.trimmed().isEmpty()) campos.cnpj = Functions::FormataCNPJ(Config.CGC.trimmed());
    return campos;
}

rptDae::rptDae(const QList<CamposDae> &guias, Vias vias) : clsRelatorio("DAE")
{
    margemEsq = 300;
    detalhe.altura = alturaDaFolha;
    desenhaVia(0, "1=INSCR.ESTADUAL \n2=INSCR.RURAL\n3=CNPJ 4=CPF 5=OUTROS", guias);
    if (vias == Vias::Duas) desenhaVia(segundaVia, "1=INSCR.ESTADUAL 2=INSCR.RURAL\n3= CNPJ  4=CPF  5 = OUTROS", guias);

    QStringList nomes;
    for (const Caixa &caixa : caixas) nomes << colunaDe(caixa);
    clsRegistros folhas = clsRegistros::novo(nomes);
    for (const CamposDae &guia : guias) {
        QVariantList valores;
        for (const Caixa &caixa : caixas) valores << (caixa.valor ? guia.*caixa.valor : QString());
        folhas.acrescenta(valores);
    }
    dados(folhas);
}

void rptDae::desenhaVia(int topo, const QString &legendaDoTipo, const QList<CamposDae> &guias)
{
    Quadricula(detalhe, 0, topo + alto).linha(baixo - alto).celula("", meio).celula("", direita - meio);
    detalhe.letra("Arial", 9)
        .rotulo({}, "SECRETARIA DE ESTADO", 1400, topo + 420, 0, 0, Negrito)
        .rotulo({}, "DA FAZENDA ", 1400, topo + 720, 0, 0, Negrito)
        .rotulo({}, "DO " + Edicao::estado.toUpper(), 1400, topo + 1020, 0, 0, Negrito)
        .rotulo({}, "DOCUMENTO DE ARRECADAÇÃO ESTADUAL - DAE", 1400, topo + 1320, 0, 0, Negrito);
    detalhe.letra("Arial", 7).rotulo({}, "MODELO 1", 1400, topo + 1540);
    detalhe.letra("Arial", 6).rotulo({}, legendaDoTipo, 8700, topo + 1500, 0, 470);

    for (const Caixa &caixa : caixas) {
        const int largura = caixa.dir - caixa.esq, altura = caixa.base - caixa.topo;
        Quadricula(detalhe.letra("Arial", 7), caixa.esq, topo + caixa.topo).linha(altura).celula(caixa.legenda, largura);
        if (!caixa.valor) continue;
        const QSize livre(largura - 2 * folga, altura - alturaDaLegenda);
        double tamanho = 9;
        for (const CamposDae &guia : guias) tamanho = tamanhoQueCabe(guia.*caixa.valor, tamanho, livre.width(), livre.height());
        detalhe.letra(letraDosValores, tamanho)
            .campo(colunaDe(caixa), caixa.esq + folga, topo + caixa.topo + alturaDaLegenda, livre.width(), livre.height());
    }
}
