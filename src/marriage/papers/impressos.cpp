#include "marriage/papers/impressos.h"
#include "core/Functions.h"
#include "core/printing/formulario.h"
#include "core/printing/frmImpressora.h"
#include "core/records/RegistroGravado.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/serventia.h"
#include "fees_seals/ListaSelos.h"
#include "marriage/classCas.h"
#include "marriage/papers/termoCasamento.h"
#include "marriage/papers/valoresCasamento.h"
#include <QScopeGuard>
#include <QScopedValueRollback>

namespace {
Valores valoresDe(const PedidoImpresso &pedido)
{
    QStringList numeros;
    for (const Selo &selo : pedido.selos.paraPapel()) numeros << selo.numero;
    return valoresCasamento(pedido.casamento.tabelas, numeros.join(", "), pedido.averbacoes);
}

bool exige(const char *condicao, const Valores &v, const QString &aviso)
{
    if (vale(condicao, v)) return true;
    mensagem(aviso, Icone::Critico);
    return false;
}

bool temRegime(const Valores &v) { return exige("RegimeEscrito", v, "Selecione o Regime de Bens!!"); }
bool temData(const char *qual, const Valores &v) { return exige(qual, v, "Erro na Data!"); }

bool temLugar(const Valores &v)
{
    return exige("Livro", v, "Livro em Branco") && exige("Folha", v, "Folha em Branco") &&
           exige("Termo", v, "Número do registro em Branco");
}

bool temTipo(const Valores &v)
{
    if (vale("Tipo=civil,religioso,conversao", v)) return true;
    QApplication::beep();
    mensagem("Selecione o Tipo de Casamento: Civil, Religioso ou Conversão de União Estável", Icone::Critico, "Consistência");
    return false;
}

/// A certificate tells how a couple married, wherever they were habilitated.
Valores naCertidao(Valores v)
{
    if (vale("Tipo=habilitacaoDeFora", v)) v["Tipo"] = v["Livro"].contains("B AUX") ? "religioso" : "civil";
    return v;
}

void imprime(const TextoImpresso &texto)
{
    const Ampulheta espera;
    const QScopedValueRollback cabeNaFolha(Impressora.encolhe, true);
    texto.imprime();
}

/// A certificate tells in plain words why it did not come out.
void imprimeOuAvisa(const TextoImpresso &texto, const QString &aviso = {})
{
    try {
        imprime(texto);
    } catch (const std::runtime_error &erro) {
        Impressora.cancela();
        mensagem(aviso + erro.what(), Icone::Critico);
    }
}

QString porExtenso(const QString &data) { return QString("[{%1.diaExtenso} de {%1.mes} de {%1.anoExtenso}.-.-.]").arg(data); }
QString pais(const QString &de) { return QString("{%1.pai.nome}[%1.pai.nome %1.mae.nome? e ]{%1.mae.nome}.-.-.").arg(de); }

const QList<CampoFormulario> frenteDoFormulario = {
    {"Termo", "{TermoMilhar}", {{5810, 77}}},
    {"Folha", "{Folha}", {{5810, 48}}},
    {"Livro", "{Livro}", {{5810, 18}}},
    {"Regime", "{RegimeEscrito}", {{7250, 23, 70, true}, {7600, 12, 80, true, ".-.-."}}},
    {"Data do casamento", porExtenso("casamento"), {{8008, 18}}},
    {"Noivo", "{noivo.nome}[, {noivo.profissao}].-.-.", {{8420, 24}}},
    {"Noiva", "{noiva.nome}[, {noiva.profissao}].-.-.          .", {{8750, 16}}},
    {"Nome adotado", "{noiva.adotado}.-.-.          .", {{9150, 24}}},
    {"Naturalidade do noivo", "{noivo.berco}, {noivo.estadoNatal}.-.-.", {{9500, 25}}},
    {"Nascimento do noivo", porExtenso("noivo.nascimento"), {{9860, 19}}},
    {"Pais do noivo", pais("noivo"), {{10300, 19, 77}, {10738, 12, 80}}},
    {"Naturalidade da noiva", "{noiva.berco}, {noiva.estadoNatal}.-.-.", {{11000, 25}}},
    {"Nascimento da noiva", porExtenso("noiva.nascimento"), {{11450, 19}}},
    {"Pais da noiva", pais("noiva"), {{11850, 19, 77}, {12200, 12, 80}}},
    {"Observações", "{Observacoes}",
     Pautas{{12530, 23, 68, true}} + pautas({12900, 13278, 13630, 14000, 14400, 14860}, 12, 79, true), "!noVerso"},
    {"Data", "{hoje.longa}", {{16000, 20}}, "!noVerso"},
    {"Observações", "A presente Certidão envolve elementos de Averbação. VIDE VERSO.", {{12630, 23}}, "noVerso"},
};

/// The ruled lines on the back of the form; one in the middle stands out of step.
QList<CampoFormulario> versoDoFormulario()
{
    constexpr int passo = 176;
    QList<double> alturas;
    for (int y = 354; y <= 6338; y += passo) alturas << y;
    alturas << 6415;
    for (int y = 6690; y <= 13554; y += passo) alturas << y;
    return {{"Observações", "{Observacoes}", pautas(alturas, 10, 79, true), "noVerso"}};
}
} // namespace

void ImprimeLivroCasamento(const PedidoImpresso &pedido)
{
    rotina([&] {
        if (!podeImprimir(Acesso.CaImpriLivro, Banco::CA, pedido.casamento.id)) return;
        const Valores v = valoresDe(pedido);
        if (vale("Tipo=editalDeFora,habilitacaoDeFora", v))
            return mensagem("O termo deste tipo de casamento é impresso pelos modelos.");
        if (!temRegime(v) || !temLugar(v) || !temData("abertura", v)) return;
        naImpressora(pedido.janela, pedido.retorna, [&] { imprime(termoCasamento(v)); });
    });
}

void ImprimeSegundaViaCasamento(const PedidoImpresso &pedido)
{
    rotina([&] {
        if (!podeImprimir(Acesso.CaImpriCertidao, Banco::CA, pedido.casamento.id)) return;
        const Valores v = naCertidao(valoresDe(pedido));
        if (!temTipo(v) || !temLugar(v) || !temData("casamento", v) || !pedido.selos.ValidaSelo()) return;
        if (!Serventia::imprimeCasamentoEmRelatorio())
            return naImpressora(pedido.janela, pedido.retorna,
                                [&] { imprimeOuAvisa(segundaViaCasamento(v, Impressora.somenteTexto())); });

        const Casamento gravado = leCasamento(pedido.casamento.id);
        if (!gravado.id) {
            temMatricula({}); // for its message, which sends the clerk to store the record first
            return;
        }
        if (!pedido.janela->imprimeSemODigitado()) return;
        const auto mostraCertidao = vale("Tipo=religioso", v) ? classCas::ChamaCertiCrZelbra : classCas::ChamaCertiCcZelbra;
        naImpressora(pedido.janela, pedido.retorna, [&] { mostraCertidao(gravado); });
    });
}

void sbImprimiCertidaoDireto(const PedidoImpresso &pedido)
{
    rotina([&] {
        if (!podeImprimir(Acesso.CaImpriCertidao, Banco::CA, pedido.casamento.id)) return;
        const Valores v = naCertidao(valoresDe(pedido));
        if (!temRegime(v) || !temTipo(v) || !temLugar(v) || !temData("casamento", v) || !pedido.selos.ValidaSelo()) return;
        naImpressora(pedido.janela, pedido.retorna, [&] {
            imprimeOuAvisa(certidaoDoProcesso(v, Impressora.somenteTexto()), "Erro imprimindo Certidão de Casamento ");
        });
    });
}

void ImprimeSegundaViaTorlenda(const PedidoImpresso &pedido)
{
    rotina([&] {
        if (!podeImprimir(Acesso.CaImpriCertidao, Banco::CA, pedido.casamento.id)) return;
        Valores v = valoresCasamento(pedido.casamento.tabelas);
        if (!temData("casamento", v)) return;
        v["TermoMilhar"] = comMilhar(v["Termo"]);
        v["noVerso"] = marcaSe(vale("Observacoes>499", v));
        for (const QString de : {"noivo.", "noiva."}) v[de + "estadoNatal"] = Functions::NomeEstado(v[de + "siglaBerco"]);
        const Formulario frente(frenteDoFormulario, v, 12), verso(versoDoFormulario(), v, 12);
        if (!cabeOuConfirma(frente.sobras() + verso.sobras())) return;
        frente.imprime();
        if (vale("noVerso", v) && pergunta("Clique em Sim para imprimir no Verso")) verso.imprime();
    });
}

void ImprimeCertidaoGrande(const PedidoImpresso &pedido)
{
    rotina([&] {
        if (!escolheImpressora(pedido.janela) || !vale("casamento", valoresDe(pedido))) return;
        const Ampulheta espera;
        Estacao::aguarda(8);
        mensagem("Tecle enter quando acabar impressão!");
    });
}
