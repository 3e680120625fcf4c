#include "core/records/ligacao.h"
#include "core/Functions.h"
#include "platform/acao.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"

/// The last kind of identity document: its position in the lists, and the code that is stored for it.
static const int tipoIgnorado = 12, codigoDoIgnorado = 99;

QVariant Ligacao::valor() const
{
    const QString texto = textoDe(controle);
    const auto *mascara = qobject_cast<const ctlMascara *>(controle);
    switch (forma) {
    case Forma::Texto: return texto.trimmed();
    case Forma::Branco: return texto.trimmed() + ' ';
    case Forma::Numero: return Functions::Valor(texto);
    case Forma::Indice: return static_cast<const ctlCombo *>(controle)->indice();
    case Forma::TipoDoc: {
        const int i = static_cast<const ctlCombo *>(controle)->indice();
        return i == tipoIgnorado ? codigoDoIgnorado : i;
    }
    case Forma::Marca: return texto == "S" ? 1 : 0;
    case Forma::SN: return texto.startsWith('S') ? "S" : "N";
    case Forma::Data: {
        const QDate dia = leData(texto);
        return dia.isValid() ? QVariant(dia) : QVariant();
    }
    case Forma::Mascara: return mascara->vazio() ? QVariant() : QVariant(texto.trimmed());
    case Forma::Cpf: return mascara->vazio() ? QString(" ") : texto.trimmed();
    }
    return {};
}

static QString simOuNao(const QString &sn)
{
    if (sn == "S") return "Sim";
    return sn == "N" ? "Não" : "";
}

void Ligacao::mostra(const QVariant &v) const
{
    switch (forma) {
    case Forma::Indice: static_cast<ctlCombo *>(controle)->setIndice(v.toString().trimmed().isEmpty() ? -1 : v.toInt()); break;
    case Forma::TipoDoc: {
        const int i = v.toInt(); // Null: the blank with which its list begins
        static_cast<ctlCombo *>(controle)->setIndice(i == codigoDoIgnorado ? tipoIgnorado : i);
        break;
    }
    case Forma::SN: {
        const QString sn = v.toString().trimmed();
        if (auto *lista = qobject_cast<ctlCombo *>(controle))
            lista->setTexto(simOuNao(sn));
        else
            escreve(controle, sn == "S" ? "S" : "N");
        break;
    }
    case Forma::Data: escreve(controle, textoData(v.toDate())); break;
    default: escreve(controle, v.toString().trimmed());
    }
    if (auto *caixa = qobject_cast<ctlTexto *>(controle)) caixa->setCursorPosition(0); // a long text shows its beginning
}

void Ligacao::esvazia() const { mostra(forma == Forma::Indice || forma == Forma::TipoDoc ? QVariant(-1) : QVariant()); }

QVariantMap valores(const Ligacoes &campos)
{
    QVariantMap r;
    for (const Ligacao &c : campos) r[c.coluna] = c.valor();
    return r;
}

void carrega(const Ligacoes &campos, const QVariantMap &linha)
{
    for (const Ligacao &c : campos) c.mostra(linha.value(c.coluna));
}

void esvazia(const Ligacoes &campos)
{
    for (const Ligacao &c : campos) c.esvazia();
}

QMap<QString, QVariantMap> valores(const Tabelas &tabelas)
{
    QMap<QString, QVariantMap> r;
    for (const Tabela &t : tabelas) r[t.nome] = valores(t.campos);
    return r;
}

void carrega(const Tabelas &tabelas, const QMap<QString, QVariantMap> &linhas)
{
    for (const Tabela &t : tabelas) carrega(t.campos, linhas[t.nome]);
}

QVariantMap leLinha(const char *tabela, qint64 id, const char *chave)
{
    clsBaseRc base(Banco::RC);
    const clsRegistros r = base.Executa(QString("SELECT * FROM %1 WHERE %2 = ?").arg(tabela, chave), {id});
    acao::exige(bool(r));
    const QStringList colunas = r.colunas();
    QVariantMap linha;
    for (int c = 0; r.RecordCount() && c < colunas.size(); ++c) linha[colunas[c]] = r.valor(0, c);
    return linha;
}

bool incluiLinha(const QString &tabela, const QVariantMap &valores)
{
    const QString lugares = QStringList(valores.size(), "?").join(", ");
    const QString sql = QString("INSERT INTO %1 (%2) VALUES (%3)").arg(tabela, valores.keys().join(", "), lugares);
    return clsBaseRc(Banco::RC).ExeCommand(sql, valores.values()) == 1;
}

bool alteraLinha(const QString &tabela, const QVariantMap &chave, const QVariantMap &antes, const QVariantMap &agora)
{
    QStringList muda{QString("%1 = %1").arg(chave.firstKey())}; // it finds the row also when nothing has changed
    QVariantList valores;
    for (const auto &[coluna, valor] : agora.asKeyValueRange()) {
        if (antes.contains(coluna) && valor == antes[coluna]) continue;
        muda << coluna + " = ?";
        valores << valor;
    }
    QStringList onde;
    for (const auto &[coluna, valor] : chave.asKeyValueRange()) {
        onde << coluna + (valor.typeId() == QMetaType::QString ? " = ? COLLATE PT" : " = ?");
        valores << valor;
    }
    const QString sql = QString("UPDATE %1 SET %2 WHERE %3").arg(tabela, muda.join(", "), onde.join(" AND "));
    return clsBaseRc(Banco::RC).ExeCommand(sql, valores) == 1;
}

/// A row has up to a hundred columns, and the next record nearly always the same: the text of each table's last statement is
/// kept.
static QString incluiOuAltera(const char *tabela, const char *chave, const QVariantMap &valores)
{
    static QHash<std::pair<QByteArray, QByteArray>, std::pair<QStringList, QString>> ultimos;
    auto &[doUltimo, sql] = ultimos[{tabela, chave}];
    if (!sql.isEmpty() && std::equal(doUltimo.cbegin(), doUltimo.cend(), valores.keyBegin(), valores.keyEnd())) return sql;
    doUltimo = valores.keys();
    const QStringList colunas = QStringList(chave) + doUltimo;
    QStringList muda;
    for (const QString &coluna : colunas) muda << coluna + " = excluded." + coluna;
    const QString lugares = QStringList(colunas.size(), "?").join(", ");
    sql = QString("INSERT INTO %1 (%2) VALUES (%3) ON CONFLICT (%4) DO UPDATE SET %5")
              .arg(tabela, colunas.join(", "), lugares, colunas.first(), muda.join(", "));
    return sql;
}

bool gravaLinha(const char *tabela, qint64 id, const QVariantMap &valores, const char *chave)
{
    QVariantList linha;
    linha.reserve(valores.size() + 1);
    linha << id;
    for (const QVariant &valor : valores) linha << valor;
    return clsBaseRc(Banco::RC).ExeCommand(incluiOuAltera(tabela, chave, valores), linha) == 1;
}
