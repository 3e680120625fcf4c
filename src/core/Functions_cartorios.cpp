#include "core/Functions.h"
#include "core/windows/frmStandBy.h"
#include "platform/Ajustes.h"
#include "platform/clsBaseRc.h"
#include <QSqlDatabase>
#include <QSqlError>
#include <QSqlQuery>

static const QString colunas = "numero_cnj, codigo_seade, nome, oficial, endereco, telefone, municipio, uf, comunicacoes, "
                               "provimento13, crc, em_operacao";

static const int numeroDeColunas = int(colunas.count(',')) + 1;

static QList<QVariantList> listaDoServidor() // whole, before any database is locked; empty when it could not be had
{
    QList<QVariantList> cartorios;
    {
        auto servidor = QSqlDatabase::addDatabase(Ajustes::le("ListaCartorios/Driver"), "ListaCartorios");
        servidor.setDatabaseName(Ajustes::le("ListaCartorios/Conexao"));
        servidor.setConnectOptions("SQL_ATTR_LOGIN_TIMEOUT=15");
        if (servidor.open(Ajustes::le("ListaCartorios/Usuario"), Ajustes::segredo("ListaCartorios"))) {
            QSqlQuery lidos(servidor);
            lidos.setForwardOnly(true);
            lidos.exec("SELECT " + colunas + " FROM CARTORIOS_CRC_NACIONAL");
            while (lidos.next()) {
                QVariantList cartorio;
                for (int c = 0; c < numeroDeColunas; ++c) cartorio << lidos.value(c).toString().trimmed().replace('\'', u'´');
                cartorios << cartorio;
            }
            if (lidos.lastError().isValid()) cartorios.clear(); // broken off on the way
        }
    }
    QSqlDatabase::removeDatabase("ListaCartorios");
    return cartorios;
}

void Functions::AtulizaListaCartorioCRC()
{
    rotina([] {
        const QList<QVariantList> cartorios = listaDoServidor();
        if (cartorios.isEmpty()) return mensagem("Não foi possível obter a Lista de Cartórios .");

        const auto espera = janela<frmStandBy>();
        clsBaseRc base(Banco::RC);
        clsTransacao t({Banco::RC});
        base.ExeCommand("DELETE FROM CARTORIOS_CRC_NACIONAL");
        for (int n = 0; n < cartorios.size(); ++n) {
            base.ExeCommand("INSERT INTO CARTORIOS_CRC_NACIONAL (" + colunas + ") VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
                            cartorios[n]);
            espera->andamento(n + 1, int(cartorios.size()));
        }
        if (t.grava()) mensagem(QString("Lista de Cartórios atualizada com SUCESSO!!!.%1 registros...").arg(cartorios.size()));
    });
}
