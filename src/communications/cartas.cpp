#include "communications/cartas.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "core/records/sinais.h"
#include "core/serventia.h"
#include "core/textos.h"
#include "platform/clsImpressora.h"

namespace Comunicacao {
QList<Carta> cartasDe(const Linha &ato, const QList<Destino> &daPessoa)
{
    QList<Carta> cartas;
    for (const Destino &assento : daPessoa) {
        const qint64 cartorio = numeroDe(ato, assento.cartorio);
        if (!cartorio) continue;
        if (cartas.isEmpty() || cartas.last().cartorio != cartorio) cartas << Carta{cartorio, {}};
        cartas.last().assentos << assento;
    }
    return cartas;
}

QString referencia(const Linha &ato, const Destino &assento)
{
    const QString termo = numeroDe(ato, assento.termo) ? "Termo: " + ato[assento.termo] : QString();
    const QDate dia = leData(diaDe(ato, assento.data));
    return termo + " Livro: " + ato[assento.livro] + " Folha: " + ato[assento.folha] + "  " +
           (dia.isValid() ? "em : " + textoData(dia) : QString());
}

QStringList endereco(const clsRegistros &c)
{
    return {c["no_cartorio"],
            juntaPreenchidas({c["ender_cartorio"], c["bairro_cartorio"]}, ", ") + seHa(" CEP:", c["cep_cartorio"]),
            c["cidade_cartorio"] + seHa(" - ", semExterior(c["estado_cartorio"]))};
}

QStringList assinatura()
{
    enum Responsavel { Oficial, Substituto };
    if (!Serventia::assinaComunicacoes()) return {};
    const clsRegistros config = leituraExigida(Banco::RC, "SELECT cd_responsa, no_titular, no_substituto FROM SISTEMA_CONFIG");
    const int quem = config["cd_responsa"].toInt();
    if (quem != Oficial && quem != Substituto) return {};
    QStringList linhas;
    if (Serventia::nomeiaQuemAssinaComunicacoes())
        linhas << brancos(36) + config[quem == Oficial ? "no_titular" : "no_substituto"];
    return linhas << brancos(45) + (quem == Oficial ? "Oficial(a) " : "Sub-Oficial(a)");
}

QStringList timbre()
{
    return {"                       REPÚBLICA FEDERATIVA DO BRASIL ", " ",
            "                           ESTADO DO " + Edicao::estado.toUpper() + ' ', " "};
}

QString seisDigitos(qint64 numero) { return comZeros(numero, 6); }

FolhaComum::FolhaComum()
{
    static_cast<Letra &>(Impressora) = {};
    Impressora.encolhe = true;
}

FolhaComum::~FolhaComum()
{
    static_cast<Letra &>(Impressora) = {};
    Impressora.encolhe = false;
}

void imprimeLinhas(const QStringList &linhas)
{
    for (const QString &linha : linhas) Impressora.imprime(linha);
}
} // namespace Comunicacao
