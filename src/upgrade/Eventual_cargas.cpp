#include "core/dados.h"
#include "platform/clsBaseRc.h"
#include "upgrade/Eventual.h"
#include <QPrinterInfo>

static clsRegistros roda(const QString &sql, const QVariantList &valores = {})
{
    clsBaseRc base;
    base.Conecta(int(Banco::RC));
    return base.Executa(sql, valores);
}

void Eventual::CodigosDosEstados()
{
    for (const QStringList &estado : leTabela("estados"))
        roda("UPDATE SISTEMA_ESTADO SET CodigoUfIBGE = ? WHERE cd_estado = ?", {estado[2], estado[0]});
}

void Eventual::CriaTabelaCidadeIbge()
{
    if (roda("SELECT 1 FROM SISTEMA_CIDADE_IBGE LIMIT 1").RecordCount()) return;
    QHash<QString, QString> estados;
    for (const QStringList &estado : leTabela("estados")) estados[estado[0]] = estado[1];
    for (const QStringList &m : leTabela("municipios")) // the names keep a grave accent for the apostrophe
        roda("INSERT INTO SISTEMA_CIDADE_IBGE (CodUF, NomeUF, CodMunicipio, NomeMunicipio, CodMunicCompleto) VALUES (?, ?, ?, ?, "
             "?)",
             {m[0].left(2), estados[m[1]], m[0].mid(2), QString(m[2]).replace('\'', '`'), m[0]});
}

void Eventual::CriaImpressoras()
{
    static const QStringList semPapel = {"CutePDF Writer", "Microsoft XPS Document Writer", "Fax", "Enviar para o OneNote 2007",
                                         "PDFCreator"};
    for (const QString &nome : QPrinterInfo::availablePrinterNames())
        if (!semPapel.contains(nome)) roda("INSERT INTO SISTEMA_IMPRESSORA (Nome, Porta) VALUES (?, 0)", {nome.trimmed()});
}
