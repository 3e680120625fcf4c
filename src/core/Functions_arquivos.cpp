#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/windows/painel.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include <QDirIterator>
#include <QFile>
#include <QLabel>

bool Functions::ExistePasta(const QString &caminho) { return Caminhos::existePasta(caminho); }

void Functions::ApagaArquivo(const QString &caminho)
{
    const QString pasta = caminho.left(caminho.lastIndexOf('\\') + 1);
    for (const QString &nome : Caminhos::lista(caminho)) QFile::remove(Caminhos::nativo(pasta + nome));
}

void Functions::GuardaAnteriores(const QString &pasta, const QString &padrao)
{
    const QStringList nomes = Caminhos::lista(pasta + padrao);
    if (nomes.isEmpty()) return;
    const QString dia = pasta + "ANTERIORES\\" + Estacao::hoje().toString("yyyyMMdd") + '_';
    int vez = 1;
    while (Caminhos::existePasta(dia + QString::number(vez))) ++vez;
    const QString destino = dia + QString::number(vez) + '\\';
    if (!Caminhos::criaPasta(destino)) return;
    for (const QString &nome : nomes) QFile::rename(Caminhos::nativo(pasta + nome), Caminhos::nativo(destino + nome));
}

bool Functions::CopiaArquivo(const QString &origem, const QString &destino, bool apagaOrigem)
{
    const bool copiado = clsRotinas::Copy(origem, destino);
    if (copiado && apagaOrigem) QFile::remove(Caminhos::nativo(origem));
    return copiado;
}

QString Functions::ProcuraArquivo(const QString &raiz, const QString &nome)
{
    QDirIterator arquivos(Caminhos::nativo(raiz), {nome}, QDir::Files, QDirIterator::Subdirectories);
    return arquivos.hasNext() ? Caminhos::windows(arquivos.next()) : QString();
}

QString Functions::LePathRede()
{
    clsArquivoTexto arquivo("C:\\Vessora\\RegistroCivil\\PATHREDE.DRV", clsArquivoTexto::Le);
    const auto letra = arquivo.leLinha();
    return letra ? *letra : clsBaseRc::DriveRede();
}

QString Functions::EnderecoIP() { return Estacao::ip(); }

void Functions::LiberaFormularios()
{
    std::erase_if(janelas, [](const auto &j) { return dynamic_cast<const clsJanelaRegistro *>(j.second.get()) != nullptr; });
}

void Functions::MostraPainelStatus(bool visivel) { painel(Painel::F2)->setVisible(visivel); }
