#include "communications/aviso.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/globais.h"
#include "core/serventia.h"
#include "core/textos.h"

namespace Comunicacao {
static constexpr qint64 maiorCodigoCurto = 9999;

static QString codigoCurto(qint64 codigo) { return comZeros(codigo, 4); }

QString NomeDoAviso::texto() const
{
    const QString sigla = livro(ato).sigla;
    if (std::max(remetente, destinatario) > maiorCodigoCurto)
        return sigla + QString("%1_%2_%3.txt").arg(remetente).arg(destinatario).arg(sequencia);
    return sigla + codigoCurto(remetente) + codigoCurto(destinatario) + QString::number(sequencia) + ".txt";
}

NomeDoAviso NomeDoAviso::nosso(Ato ato, qint64 destinatario, qint64 sequencia)
{
    const bool longa = destinatario > maiorCodigoCurto;
    return {ato, longa ? nossosCodigos().last() : codigoNaIntranet(), destinatario, sequencia};
}

std::optional<NomeDoAviso> NomeDoAviso::le(const QString &nome)
{
    static const QRegularExpression forma(
        R"(\A(CA|OB)(?|([0-9]{4})([0-9]{4})|([0-9]{1,10})_([0-9]{1,10})_)([0-9]{1,18})\.txt\z)");
    const auto partes = forma.match(nome);
    if (!partes.hasMatch()) return {};
    return NomeDoAviso{partes.captured(1) == "CA" ? Ato::Casamento : Ato::Obito, partes.captured(2).toLongLong(),
                       partes.captured(3).toLongLong(), partes.captured(4).toLongLong()};
}

namespace {
struct Coluna {
    QString Aviso::*campo;
    int largura;
    const char *origem = nullptr; ///< a column of the act; the others are worked out
};

const QList<Coluna> &colunas(Ato ato)
{
    static const QList<Coluna> casamento{{&Aviso::remetente, 4},
                                         {&Aviso::letra, 1},
                                         {&Aviso::chave, 6, "nu_sequencia"},
                                         {&Aviso::termo, 10},
                                         {&Aviso::livro, 10},
                                         {&Aviso::folha, 10},
                                         {&Aviso::data, 10},
                                         {&Aviso::noivo, 100, "no_noivo"},
                                         {&Aviso::noiva, 100, "no_noiva"},
                                         {&Aviso::noivoCasado, 100, "no_noivo_casado"},
                                         {&Aviso::noivaCasada, 100, "no_noiva_casada"},
                                         {&Aviso::dataDoAto, 10},
                                         {&Aviso::termoDoAto, 10, "nu_registro"},
                                         {&Aviso::livroDoAto, 10, "nu_livro"},
                                         {&Aviso::folhaDoAto, 10, "nu_folha"}};
    static const QList<Coluna> obito{{&Aviso::remetente, 4},
                                     {&Aviso::letra, 1},
                                     {&Aviso::termoDoAto, 6, "nu_registro"},
                                     {&Aviso::termo, 10},
                                     {&Aviso::livro, 10},
                                     {&Aviso::folha, 10},
                                     {&Aviso::data, 10},
                                     {&Aviso::falecido, 200, "no_pessoa"},
                                     {&Aviso::sexo, 1},
                                     {&Aviso::dataDoRegistro, 10, "dt_cadastro"},
                                     {&Aviso::dataDoAto, 10, "dt_falecimento"},
                                     {&Aviso::cidade, 10, "no_cidade_fale"},
                                     {&Aviso::uf, 2, "uf_cidade_fale"},
                                     {&Aviso::pai, 200, "no_pai"},
                                     {&Aviso::mae, 200, "no_mae"},
                                     {&Aviso::livroDoAto, 10, "nu_livro"},
                                     {&Aviso::folhaDoAto, 10, "nu_folha"}};
    return ato == Ato::Casamento ? casamento : obito;
}
} // namespace

QString Aviso::linha(Ato ato, const Linha &registro, const Destino &destino, qint64 remetente)
{
    Aviso aviso;
    aviso.remetente = codigoCurto(remetente);
    aviso.letra = destino.letra();
    aviso.termo = campoDe(registro, destino.termo);
    aviso.livro = campoDe(registro, destino.livro);
    aviso.folha = campoDe(registro, destino.folha);
    aviso.data = diaDe(registro, destino.data);
    if (ato == Ato::Casamento) aviso.dataDoAto = diaDe(registro, DiaDoCasamento::Celebracao, "dt_casamento");
    if (ato == Ato::Obito) aviso.sexo = sexoDe(registro) == Ob::Sexo::Masculino ? "M" : "F";
    LinhaFixa linha;
    for (const Coluna &coluna : colunas(ato))
        linha.texto((coluna.origem ? campoDe(registro, coluna.origem) : aviso.*coluna.campo).toUpper(), coluna.largura);
    return linha.pronta();
}

std::optional<Aviso> Aviso::le(Ato ato, const QString &linha)
{
    Aviso aviso;
    qsizetype lidos = 0;
    for (const Coluna &coluna : colunas(ato)) {
        aviso.*coluna.campo = textoDeCampo(linha.mid(lidos, coluna.largura)).trimmed();
        lidos += coluna.largura;
    }
    aviso.letra = aviso.letra.toUpper();
    if (lidos != linha.size() || (aviso.letra != "N" && aviso.letra != "C")) return {};
    return aviso;
}

qint64 codigoNaIntranet()
{
    const qint64 nacional = Functions::Valor(CodigoServentiaCNJ);
    return Serventia::temCodigoInicial() && nacional > 0 ? nacional : Config.CodServentia;
}

QList<qint64> nossosCodigos()
{
    QList<qint64> codigos{codigoNaIntranet()};
    const qint64 nacional = Functions::Valor(CodigoServentiaCNJ);
    if (nacional > 0 && nacional != codigos.first()) codigos << nacional;
    return codigos;
}

bool outroCartorio(qint64 codigo) { return codigo > 0 && !nossosCodigos().contains(codigo); }

QString nomeNaIntranet(qint64 codigo)
{
    constexpr int maiorNome = 100;
    clsBaseRc base(Banco::RC);
    const QString daIntranet =
        base.Executa("SELECT nome_cart FROM SISTEMA_INTRANET_CARTORIOS WHERE id_cart = ?", {codigo})["nome_cart"];
    if (!daIntranet.isEmpty()) return daIntranet.left(maiorNome).trimmed();
    const clsRegistros nacional =
        base.Executa("SELECT nome, municipio, uf FROM CARTORIOS_CRC_NACIONAL WHERE CAST(numero_cnj AS INTEGER) = ?", {codigo});
    if (nacional["nome"].isEmpty()) return "Cartório cod.: " + QString::number(codigo);
    const QString cidade = juntaPreenchidas({nacional["municipio"], nacional["uf"]}, "-");
    return juntaPreenchidas({nacional["nome"].left(maiorNome).trimmed(), cidade}, ", ");
}

QString pastaDeSaida(Ato ato) { return "C:\\Vessora\\transmit\\" + livro(ato).sigla + '\\'; }
QString pastaDeEntrada(Ato ato) { return "C:\\Vessora\\recebe\\" + livro(ato).sigla + '\\'; }
} // namespace Comunicacao
