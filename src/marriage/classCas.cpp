#include "marriage/classCas.h"
#include "core/records/auditoria.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"

static const QString frente = "Frente", verso = "Verso";

static void viraFolha(ProximoLugar &l)
{
    if (l.Folha == l.Folhas) {
        ++l.Livro;
        l.Folha = 0;
    }
    ++l.Folha;
}

static void vaiPara(ProximoLugar &l, int posicao, const QString &lado)
{
    l.Posicao = posicao;
    l.FrenteVerso = lado;
}

static void novaFolha(ProximoLugar &l)
{
    viraFolha(l);
    vaiPara(l, 1, frente);
}

/// Past this book's closing term and the next one's opening term.
static void pulaReservados(ProximoLugar &l, const QString &lado)
{
    l.Registro += 2;
    ++l.Livro;
    l.Folha = 1;
    vaiPara(l, 2, lado);
}

static void avancaUm(ProximoLugar &l, LivroCas livro)
{
    const bool ultima = l.Folha == l.Folhas;
    if (livro != LivroCas::Proclamas) return ultima ? viraFolha(l) : novaFolha(l);
    if (ultima || l.soFrente || l.Posicao == 3) return novaFolha(l);
    vaiPara(l, 3, verso);
}

/// Only book B keeps a position when a sheet holds two.
static void avancaDois(ProximoLugar &l, LivroCas livro, bool reserva)
{
    if (livro == LivroCas::Proclamas && l.soFrente) return novaFolha(l);
    const bool noVerso = l.FrenteVerso == verso;
    if (livro != LivroCas::Civil) {
        l.FrenteVerso = noVerso ? frente : verso;
        if (noVerso) viraFolha(l);
        return;
    }
    if (noVerso) return novaFolha(l);
    if (reserva && l.Folha == l.Folhas) return pulaReservados(l, verso);
    vaiPara(l, 2, verso);
}

static void avancaTres(ProximoLugar &l)
{
    if (l.Posicao == 3) {
        l.Posicao = 1;
        return viraFolha(l);
    }
    l.Posicao = l.Posicao == 2 ? 3 : 2;
}

static void avancaQuatro(ProximoLugar &l, bool reserva)
{
    if (l.Posicao == 4) return novaFolha(l);
    if (l.Posicao == 2) return vaiPara(l, 3, verso);
    if (l.Posicao == 3 && reserva && l.Folha == l.Folhas - 1) return pulaReservados(l, frente);
    l.Posicao = l.Posicao == 3 ? 4 : 2;
}

// A side or position that the sheet does not have counts as its first.
void avancaLugar(ProximoLugar &lugar, LivroCas livro, bool reserva)
{
    ++lugar.Registro;
    if (lugar.RegsFolha == 1) avancaUm(lugar, livro);
    if (lugar.RegsFolha == 2) avancaDois(lugar, livro, reserva);
    if (lugar.RegsFolha == 3 && livro == LivroCas::Proclamas) avancaTres(lugar);
    if (lugar.RegsFolha == 4) avancaQuatro(lugar, reserva);
}

bool classCas::le()
{
    lidos = clsBaseRc(Banco::CA).Executa("SELECT * FROM CA_SISTEMA");
    usados.clear();
    if (!lidos) return false;
    if (lidos.RecordCount()) return true;
    desfazTransacao();
    mensagem("Não existem dados na tabela CA_SISTEMA!!");
    return false;
}

QVariant &classCas::contador(const QByteArray &coluna)
{
    const auto usado = usados.find(coluna);
    return usado != usados.end() ? *usado : *usados.insert(coluna, lidos.valor(coluna));
}

bool classCas::grava() const
{
    QStringList colunas;
    QVariantList valores;
    for (const auto &[coluna, valor] : usados.asKeyValueRange()) {
        if (valor == lidos.valor(coluna)) continue;
        colunas << coluna + " = ?";
        valores << valor;
    }
    return colunas.isEmpty() || clsBaseRc(Banco::CA).ExeCommand("UPDATE CA_SISTEMA SET " + colunas.join(", "), valores) > 0;
}

qint64 classCas::toma(const char *coluna)
{
    const qint64 numero = contador(coluna).toLongLong();
    contador(coluna) = numero + 1;
    return numero;
}

qint64 classCas::tomaSequencia()
{
    clsBaseRc base(Banco::CA);
    for (;;) {
        const qint64 chave = toma("nu_sequencia");
        if (chave > 0 && !base.Executa("SELECT 1 FROM CASAMENTO WHERE nu_sequencia = ?", {chave}).RecordCount()) return chave;
    }
}

ProximoLugar classCas::tomaLugar(LivroCas livro, const std::function<bool(const ProximoLugar &)> &ocupado)
{
    static const QMap<LivroCas, QByteArray> sufixos{{LivroCas::Auxiliar, "_cr"}, {LivroCas::Proclamas, "_edital"}};
    const auto doLivro = [&](const char *nome) -> QVariant & { return contador(nome + sufixos[livro]); };
    QVariant &numero = livro == LivroCas::Proclamas ? contador("nu_edital") : doLivro("nu_registro");
    ProximoLugar lugar{.Registro = std::max(numero.toLongLong(), 1ll), // 0 stands for "none yet"
                       .Livro = doLivro("nu_livro").toInt(),
                       .Folha = doLivro("nu_folha").toInt(),
                       .FrenteVerso = doLivro("cd_frenteverso").toString().trimmed() == verso ? verso : frente,
                       .Posicao = doLivro("cd_posicao").toInt(),
                       .RegsFolha = doLivro("nu_registros_folha").toInt(),
                       .Folhas = doLivro("nu_folhas").toInt(),
                       .soFrente = doLivro("modo_impre").toInt() != 0};
    const bool reserva = Config.ReservaTermos == "S";
    while (ocupado && ocupado(lugar)) avancaLugar(lugar, livro, reserva);

    ProximoLugar proximo = lugar;
    avancaLugar(proximo, livro, reserva);
    numero = proximo.Registro;
    doLivro("nu_livro") = proximo.Livro;
    doLivro("nu_folha") = proximo.Folha;
    doLivro("cd_frenteverso") = proximo.FrenteVerso;
    doLivro("cd_posicao") = proximo.Posicao;
    return lugar;
}

qint64 classCas::tomaCaixa()
{
    const bool encheu = toma("cd_posicao_caixa_processo") == contador("nu_processos_caixa").toLongLong();
    if (!encheu) return contador("nu_caixa_processo").toLongLong();
    contador("cd_posicao_caixa_processo") = 1;
    return toma("nu_caixa_processo");
}

void classCas::GravaLog(qint64 registro, const QString &movimento) { auditaMovimento(Banco::CA, registro, movimento); }
