#include "core/clsRotinas.h"
#include "core/extenso.h"
#include "core/mdFuncoes.h"
#include "core/records/listas.h"
#include "models/funcoes.h"
#include "platform/ctlData.h"
#include <QDateTime>
#include <QRegularExpression>

namespace {
/// The number that a model writes between two "!".
enum Opcao {
    ComoEsta,
    ComHifens,
    DiaMesEAno,
    DataExtenso,
    Dia,
    Mes,
    Ano,
    DiaExtenso,
    DiaMesEAnoTambem,
    AnoExtenso,
    HoraExtenso,
    NumeroExtenso
};
} // namespace

static QString comoTexto(const QVariant &valor)
{
    if (valor.typeId() == QMetaType::QTime) return valor.toTime().toString("hh:mm");
    if (valor.typeId() == QMetaType::QDate) return data(valor);
    if (valor.typeId() == QMetaType::Double) return QString::number(valor.toDouble(), 'g', 15).replace('.', ',');
    if (valor.typeId() != QMetaType::QDateTime) return valor.toString().trimmed();
    const QDateTime quando = valor.toDateTime();
    if (quando.date() == QDate(1899, 12, 30)) return quando.toString("hh:mm"); // a time alone is kept on this day
    return quando.toString(quando.time() == QTime(0, 0) ? formatoDeData : "dd/MM/yyyy hh:mm:ss");
}

QString DataHoraPorExtenso(const QVariant &valor, const QString &opcao)
{
    QString texto = comoTexto(valor);
    static const QStringList desconhecidas{"IG/IG/IGIG", "IG:IG", "NI/NI/NINI", "NI:NI"};
    if (opcao.isEmpty()) return desconhecidas.contains(texto) ? QString() : texto;
    const qsizetype fim = opcao.indexOf('!', 1);
    bool numero;
    const int n = opcao.mid(1, fim < 0 ? 1 : fim - 1).toInt(&numero);
    if (!numero) throw ErroModelo{opcao};

    // "IG" and "NI" mark an unknown part only in a date or a time: names hold these letters too.
    const QString escrita = texto.toUpper();
    if ((escrita.contains("IG") || escrita.contains("NI")) && (escrita.mid(2, 1) == "/" || escrita.mid(2, 1) == ":"))
        return dataIgnorada(escrita);
    if (n == ComoEsta) return texto;
    if (n == ComHifens) return QString(texto).replace('/', '-');
    if (n == HoraExtenso) return horaPorExtenso(texto);
    if (n == NumeroExtenso) {
        const int inteiro = texto.toInt(&numero);
        return numero ? clsRotinas::Executa(inteiro, "M") : texto; // "12 A" is not twelve
    }
    static const QRegularExpression separador("[-.]");
    const QDate data = leData(texto.section(' ', 0, 0).replace(separador, "/")); // old records hold "5/3/10", too
    if (!data.isValid()) return {};
    switch (n) {
    case DiaMesEAno:
    case DiaMesEAnoTambem: return data.toString("dd") + " de " + clsRotinas::mes(data.month()) + " de " + data.toString("yyyy");
    case DataExtenso: return dataPorExtenso(data);
    case Dia: return data.toString("dd");
    case Mes: return data.toString("MM");
    case Ano: return data.toString("yyyy");
    case DiaExtenso: return diaPorExtenso(data.day());
    case AnoExtenso: return clsRotinas::Executa(data.year(), "M");
    default: return {};
    }
}

int codigoModelo(const QString &coluna, const RegistroModelo &registro)
{
    bool numero;
    const QString texto = registro.texto(coluna);
    if (texto.isEmpty()) return -1;
    const int n = texto.toInt(&numero);
    if (!numero) throw ErroModelo{coluna};
    return n;
}

/// "avô paterno"; nothing for other people.
static QString parentesco(Na::Declarante quem)
{
    if (quem == Na::Declarante::Registrando) return "o próprio registrando";
    if (quem == Na::Declarante::OutrasPessoas) return {};
    return Na::declarantes.value(int(quem)).trimmed().toLower();
}

std::optional<QString> TextoCodigoNA(const QString &coluna, const RegistroModelo &nascimento)
{
    static const QStringList homem = {"casado", "desquitado", "divorciado", "viúvo", "solteiro", "separado judicialmente"};
    static const QMap<QString, QStringList> textos = {
        {"cd_sexo", {"masculino", "feminino", "ignorado"}},
        {"cd_estcivil_pai", homem},
        {"cd_est_civil_1", homem},
        {"cd_est_civil_2", homem},
        {"cd_estcivil_mae", {"casada", "desquitada", "divorciada", "viúva", "solteira", "separada judicialmente"}},
        {"cd_tipo_local", {"outros", "hospital", "outros estabelecimentos de saúde", "domicílio", "via pública", "ignorado"}},
    };
    const QString nome = semTabela(coluna);
    if (nome == "cd_pessoa") return parentesco(Na::Declarante(codigoModelo(coluna, nascimento)));
    const auto achado = textos.find(nome);
    if (achado == textos.end()) return {};
    return achado->value(codigoModelo(coluna, nascimento));
}

/// Models print no "o(a)": an unknown sex gets the feminine. The list's blank entry is printed as "união consensual".
static QString estadoCivilDoFalecido(Ob::EstadoCivil estado, const RegistroModelo &obito)
{
    const bool homem = Ob::Sexo(obito.texto("obito.cd_sexo").toInt()) == Ob::Sexo::Masculino;
    if (estado == Ob::EstadoCivil::Ignorado) return homem ? "ignorado" : "ignorada";
    if (estado == Ob::EstadoCivil::EmBranco) return "união consensual";
    return Ob::estadosCivis(homem ? Ob::Sexo::Masculino : Ob::Sexo::Feminino).value(int(estado));
}

static QString unidadeDaIdade(const QString &coluna, const RegistroModelo &obito)
{
    const QString plural = Ob::tiposDeIdade.value(codigoModelo(coluna, obito));
    if (plural.isEmpty()) return obito.texto(coluna);
    return obito.texto("idade_pessoa").toInt() > 1 ? plural : Ob::noSingular(plural);
}

std::optional<QString> TextoCodigoOB(const QString &coluna, const RegistroModelo &obito)
{
    const QString nome = semTabela(coluna);
    if (coluna.toLower() == "ob_declarante.cd_sexo") return {}; // the codes below are those of the deceased
    if (nome == "cd_sexo" || nome == "cdsexo") return Ob::sexos.value(codigoModelo(coluna, obito)).trimmed().toLower();
    if (nome == "no_cor") return mdFuncoes::DescricaoCor(codigoModelo(coluna, obito)).trimmed();
    if (nome == "cd_duracao_gest") return Ob::gestacoes.value(codigoModelo(coluna, obito));
    if (nome == "est_civil_pessoa") return estadoCivilDoFalecido(Ob::EstadoCivil(codigoModelo(coluna, obito)), obito);
    if (nome == "tipo_idade") return unidadeDaIdade(coluna, obito);
    return {};
}

std::optional<QString> TextoCodigoCA(const QString &coluna, const RegistroModelo &casamento)
{
    if (semTabela(coluna) != "cd_local_casamento") return {};
    return QStringList{"", "igreja", "cartório", "residência"}.value(codigoModelo(coluna, casamento));
}
