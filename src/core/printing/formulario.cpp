#include "core/printing/formulario.h"
#include "core/clsRotinas.h"
#include "core/printing/TextoImpresso.h"
#include "platform/mensagens.h"

Pautas pautas(const QList<double> &ys, int brancos, int largura, bool justifica)
{
    Pautas r;
    for (const double y : ys) r << Pauta{y, brancos, largura, justifica};
    return r;
}

Formulario::Formulario(const QList<CampoFormulario> &campos, const Valores &valores, double tamanho)
{
    for (const CampoFormulario &campo : campos) {
        if (!vale(campo.quando, valores)) continue;
        const Letra letra = {.tamanho = campo.tamanho > 0 ? campo.tamanho : tamanho, .negrito = campo.negrito};
        poe(campo, semQuebras(redige(campo.texto, valores)), letra);
    }
}

void Formulario::poe(const CampoFormulario &campo, const QString &texto, const Letra &letra)
{
    clsRotinas paragrafo;
    bool comecou = false;
    for (const Pauta &pauta : campo.pautas) {
        QString linha = texto;
        if (pauta.largura) {
            linha = comecou ? paragrafo.ProximaLinha(texto, pauta.largura, pauta.justifica).trimmed()
                            : paragrafo.PrimeiraLinha(texto, pauta.largura, pauta.justifica).trimmed();
            comecou = true;
        }
        linha += pauta.fim;
        if (!linha.trimmed().isEmpty()) m_linhas << Linha{pauta, linha, letra};
    }
    if (comecou && !paragrafo.ProximaLinha(texto, int(texto.size()), false).trimmed().isEmpty()) m_sobras << campo.nome;
}

void Formulario::imprime() const
{
    Impressora.encolhe = false; // the text must meet the printed captions
    for (const Linha &linha : m_linhas) {
        static_cast<Letra &>(Impressora) = linha.letra;
        Impressora.imprimeEm(linha.pauta.y, linha.pauta.brancos, linha.texto, linha.pauta.x);
    }
    static_cast<Letra &>(Impressora) = {};
    Impressora.encerra();
}

bool cabeOuConfirma(QStringList sobras)
{
    sobras.removeDuplicates();
    return sobras.isEmpty() || pergunta("Não cabe na folha: " + sobras.join(", ") + ". Imprimir assim mesmo?", Padrao::Nao);
}
