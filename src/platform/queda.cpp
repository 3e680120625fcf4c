#include "queda.h"
#include "Caminhos.h"
#include "acao.h"
#include "clsLigacao.h"
#include "mensagens.h"
#include "vfsBanco.h"
#include <QDir>

static bool incerta = false; ///< what the last failure left behind

bool queda::talvezGravado() { return incerta; }

void queda::avisa(const char *texto, const QString &motivo)
{
    incerta = !qstrcmp(texto, naoSeSabe);
    const bool parte = acao::gravouAlgo() && !incerta;
    mensagem(QString(parte ? parteGravada : texto) + '\n' + motivo, Icone::Critico);
    acao::interrompe();
}

void queda::limpaQuandoPuder(const QString &sql, const QVariantList &valores)
{
    const bool ligada = lig.conecta(int(Banco::RC));
    lig.pendentes.append({sql, valores});
    if (ligada) lig.cumprePendentes();
}

void queda::recolheListasDeDiarios()
{
    const QDir pasta = Caminhos::nativo(pastaDosBancos(Banco::RC));
    const auto listas = [&] { return pasta.entryList({"RC.MDB-mj*"}, QDir::Files); };
    if (listas().isEmpty()) return;
    // While we hold all databases no commit is under way, and what was half done is undone: nobody needs a list.
    clsTransacao t({Banco::RC, Banco::NA, Banco::CA, Banco::OB, Banco::FI, Banco::LivroE, Banco::Notas, Banco::Lavratura});
    if (!t.aberta()) return;
    for (const QString &lista : listas()) QFile::remove(pasta.filePath(lista));
    t.grava();
}

QString queda::recusaDaMontagem(const QString &pasta)
{
    const std::string opcao = vfsBanco::opcaoQueEscondeTravas(Caminhos::nativo(pasta).toStdString());
    if (opcao.empty()) return {};
    return QString(
               "A pasta %1 está montada com a opção \"%2\": um computador não veria o que o outro está gravando, e os bancos de "
               "dados se estragariam. Retire essa opção da montagem.")
        .arg(pasta, QString::fromStdString(opcao));
}

QString queda::faltaNaMontagem(const QString &pasta)
{
    if (!vfsBanco::faltaNolease(Caminhos::nativo(pasta).toStdString())) return {};
    return QString(
               "A pasta %1 está montada sem a opção \"nolease\": se alguém trabalha no próprio servidor, ele e este computador "
               "apagariam os registros um do outro. Acrescente essa opção à linha da pasta em /etc/fstab e reinicie o "
               "computador.")
        .arg(pasta);
}
