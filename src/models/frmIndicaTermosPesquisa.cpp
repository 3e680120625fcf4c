#include "models/frmIndicaTermosPesquisa.h"
#include "core/records/RegistroGravado.h"

static constexpr int maximo = 500; // an empty name would fetch the whole book

std::optional<qint64> frmIndicaTermosPesquisa::escolhe(const TipoModelo &tipo, QWidget *dono)
{
    const auto j = nova<frmIndicaTermosPesquisa>(tipo);
    j->mostraModal(dono);
    return j->escolhido;
}

frmIndicaTermosPesquisa::frmIndicaTermosPesquisa(const TipoModelo &tipo)
    : clsJanela("frmIndicaTermosPesquisa", "Pesquisa Registros"), tipo(tipo)
{
    QList<ctlGrade::Coluna> colunas{{"Termo", 900}, {"Livro", 900}, {"Folha", 900}};
    colunas << (tipo.nomes.size() > 1 ? QList<ctlGrade::Coluna>{{"Noivo", 4200}, {"Noiva", 4200}}
                                      : QList<ctlGrade::Coluna>{{"Nome", 3600}, {"Pai", 3300}, {"Mãe", 3300}});
    DataGrid1->colunas(colunas);
    Command1->setText("&Localizar");
    Command2->setText("&Retornar");
    monta(coluna({linha({"Nome:", estica(txtNome), Command1}), estica(DataGrid1), linha({lblRegistros, mola(), Command2})}));
    ao(Command1, [this] { pesquisa(); });
    aoEnter(txtNome, [this] { pesquisa(); });
    aoEscolher(DataGrid1, [this] { escolheLinha(); });
    ao(Command2, [this] { descarrega(); });
}

void frmIndicaTermosPesquisa::pesquisa()
{
    const QStringList tabelas = tipo.fontes[0].tabelas;
    const QString nome = tipo.nomes[0], outros = tipo.nomes.value(1, "no_pai, no_mae");
    const QString achados =
        QString("SELECT chave FROM nome_like('%1', '%2', ?) ORDER BY nome COLLATE PT LIMIT %3").arg(tabelas[0], nome).arg(maximo);
    const QString sql = QString("SELECT %1, %2, %3, R.%4 AS chave FROM %5 R LEFT JOIN %6 P ON P.%4 = R.%4 WHERE R.%4 IN (%7) "
                                "ORDER BY %2 COLLATE PT")
                            .arg(tipo.lugar.join(", "), nome, outros, tipo.chave, tabelas[0], tabelas[1], achados);
    const Ampulheta espera;
    const clsRegistros linhas = clsBaseRc(tipo.banco).Executa(sql, {txtNome->texto().trimmed() + '%'});
    DataGrid1->dados(linhas);
    const int n = linhas.RecordCount();
    lblRegistros->clear();
    if (n == maximo) lblRegistros->setText("Esta pesquisa selecionou muitos registros e somente 500 serão apresentados");
    if (linhas && n == 0) lblRegistros->setText("Nenhum registro encontrado!");
    foca(n ? static_cast<QWidget *>(DataGrid1) : txtNome);
}

void frmIndicaTermosPesquisa::escolheLinha()
{
    if (DataGrid1->linha() < 0) return descarrega();
    const qint64 id = DataGrid1->registros().valor("chave").toLongLong();
    if (!RegistroGravado::certificavel(tipo.banco, id)) return;
    escolhido = id;
    descarrega();
}
