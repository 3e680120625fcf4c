#include "death/anteriores.h"
#include "annotations/livros.h"
#include "core/Functions.h"
#include "core/extenso.h"
#include "core/records/auditoria.h"
#include "core/records/destinos.h"
#include "core/records/ligacao.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"
#include "reference/cartorios.h"

namespace {
/// The birth or the marriage of the deceased: the columns of OBITO that refer to it, and the texts about its annotation.
struct Anterior : Comunicacao::Destino {
    Averbacao::Destino destino;
    const char *confirma, *naoEncontrado;
    const char *recusadoNoLog, *naoEncontradoNoLog;
};
} // namespace

static const Anterior anteriores[] = {
    {nascimentoDe(Comunicacao::Pessoa::Falecido), Averbacao::Destino::Nascimento,
     "Confirma anotação no registro de Nascimento de %1?", "Nascimento não encontrado!", "Optou por não gravar anot. Nasc. n. %1",
     "Reg. Nasc. n.%1 ñ encntrdo p/ antção!"},
    {casamentoDe(Comunicacao::Pessoa::Falecido), Averbacao::Destino::Casamento,
     "Confirma anotação no registro de Casamento de %1?", "Casamento não encontrado!!", "Optou por não gravar anot. Cas. n. %1",
     "Reg. Cas. n.%1 ñ encntrdo p/ anot!"},
};

static Averbacao::Quem quem(const Anterior &anterior, Ob::Sexo sexo)
{
    const bool casamento = anterior.destino == Averbacao::Destino::Casamento;
    if (casamento && sexo == Ob::Sexo::Masculino) return Averbacao::Quem::Noivo;
    if (casamento && sexo == Ob::Sexo::Feminino) return Averbacao::Quem::Noiva;
    return Averbacao::Quem::Registrando;
}

static bool referenciaNova(const Anterior &a, const QVariantMap &agora, const QVariantMap &antes)
{
    const auto difere = [&](const char *coluna) { return agora[coluna] != antes[coluna]; };
    return std::ranges::any_of(std::array{a.cartorio, a.nacional, a.termo, a.livro, a.folha}, difere);
}

/// Of the record that the death refers to; 0 when another office holds it.
static qint64 nossoTermo(const Anterior &a, const QVariantMap &ob)
{
    const qint64 termo = Functions::Valor(ob[a.termo].toString());
    return termo > 0 && eNossoCartorio(ob[a.cartorio].toLongLong(), ob[a.nacional].toLongLong()) ? termo : 0;
}

static RegistroAverbado referido(const Anterior &a, const QVariantMap &ob)
{
    const qint64 termo = nossoTermo(a, ob);
    return termo ? registroEmVigorNoLugar(a.destino, termo, ob[a.livro].toString(), ob[a.folha].toString()) : RegistroAverbado();
}

/// A son may bear his father's name. Where only the year differs, it was mistyped.
static bool deOutraGeracao(const QVariantMap &nascimento, const QVariantMap &ob)
{
    constexpr int anosEntrePaiEFilho = 12;
    const auto nasceu = [](const QVariantMap &linha) { return leData(dataSabida(linha["dt_nascimento"].toString())); };
    const QDate um = nasceu(nascimento), outro = nasceu(ob);
    if (!um.isValid() || !outro.isValid()) return false;
    const bool soOAnoDifere = um.day() == outro.day() && um.month() == outro.month();
    return !soOAnoDifere && std::min(um, outro).addYears(anosEntrePaiEFilho) < std::max(um, outro);
}

/// Whether Enter may note the death there.
static bool eDoFalecido(const RegistroAverbado &achado, const Anterior &a, const QVariantMap &ob)
{
    if (!eDaPessoa(achado, a, ob)) return false;
    return !a.nascimento || !deOutraGeracao(leLinha("NASCIMENTO", achado.id), ob);
}

Anotacoes Anotacoes::pergunta(Obito &obito, const TabelasRegistro &antes)
{
    Anotacoes r;
    QVariantMap &ob = obito.tabelas["OBITO"];
    const auto jaAnotado = [&](const Anterior &a, qint64 id) { // the reference was only spelled anew
        return obito.id && AnotacoesDoAto().anotou(textosDoObito(leLinha("OBITO", obito.id)), {a.destino, id});
    };
    for (const Anterior &a : anteriores) {
        if (!referenciaNova(a, ob, antes["OBITO"])) continue;
        if (!temCartorio(a, antes["OBITO"])) completaCartorio(a, ob); // one that she has just taken out stays out
        const qint64 termo = nossoTermo(a, ob);
        if (!termo) continue;
        const RegistroAverbado achado = referido(a, ob);
        if (achado.id && jaAnotado(a, achado.id)) continue;
        const QString nome = achado.nome2.isEmpty() ? achado.nome : QString(achado.nome + " e " + achado.nome2);
        if (!achado.id) {
            mensagem(QString("%1\n%2 %3").arg(a.naoEncontrado, QString::number(termo), ob["no_pessoa"].toString().trimmed()));
            r.auditoria << QString(a.naoEncontradoNoLog).arg(termo);
        } else if (::pergunta(QString(a.confirma).arg(nome), eDoFalecido(achado, a, ob) ? Padrao::Sim : Padrao::Nao)) {
            r.confirmadas << Averbacao{a.destino, achado.id, quem(a, obito.sexo()), comunicacaoDeFalecimento, {}};
        } else {
            r.auditoria << QString(a.recusadoNoLog).arg(termo);
        }
    }
    return r;
}

AnotacoesDoAto corrigeAnotacoes(const QVariantMap &antes, const QVariantMap &agora)
{
    QList<AnotacoesDoAto::Registro> abandonados;
    for (const Anterior &a : anteriores) {
        if (!referenciaNova(a, agora, antes)) continue;
        const qint64 era = referido(a, antes).id;
        if (era && era != referido(a, agora).id) abandonados << AnotacoesDoAto::Registro{a.destino, era};
    }
    return AnotacoesDoAto::corrige(textosDoObito(antes), textosDoObito(agora), abandonados);
}

bool Anotacoes::grava(const Obito &gravado) const
{
    const QVariantMap ob = gravado.tabelas["OBITO"];
    for (Averbacao averbacao : confirmadas) {
        averbacao.texto = textosDoObito(ob).textos.first();
        if (!gravaAverbacao(averbacao)) return false;
    }
    for (const QString &movimento : auditoria) auditaMovimento(Banco::OB, ob["nu_registro"].toLongLong(), movimento);
    return true;
}

bool numeraComunicacoes(const Obito &gravado)
{
    const QVariantMap ob = gravado.tabelas["OBITO"];
    for (const Anterior &a : anteriores) {
        const qint64 codigo = ob[a.cartorio].toLongLong();
        if (codigo <= 0 || ob[a.numeroDaCarta].toLongLong() > 0 || !cartorio(codigo).RecordCount()) continue;
        const qint64 numero = proximoNumero(Banco::RC, "SISTEMA_CONFIG", "nu_comunic");
        if (!gravaLinha("OBITO", gravado.id, {{a.numeroDaCarta, numero}})) return false;
    }
    return true;
}
