#include "images/digitalizacao.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/livros.h"
#include "core/records/paginas.h"
#include "platform/Caminhos.h"
#include "platform/clsBaseRc.h"

TipoImagem tipoImagemDe(const QString &tabela)
{
    const auto achado = std::ranges::find(tiposImagem, tabela, &DadosImagem::tabela);
    if (achado == tiposImagem.end()) throw std::logic_error("Tabela de imagens desconhecida: " + tabela.toStdString());
    return TipoImagem(achado - tiposImagem.begin());
}

bool Digitalizado::temLugar() const
{
    return Functions::Valor(termo) && !livro.trimmed().isEmpty() && !folha.trimmed().isEmpty();
}

qint64 Digitalizado::chave() const { return mdFuncoes::ChaveImagem(termo, livro); }

int Digitalizado::contaImagens() const { return mdFuncoes::ContaImagens(qPrintable(dados().tabela()), id, chave()); }

static AtosDigitalizados atosDo(TipoImagem tipo)
{
    switch (tipo) {
    case TipoImagem::Nascimento: return livroNascimentos();
    case TipoImagem::Casamento: return livroCasamentos();
    case TipoImagem::Obito: return livroObitos();
    default: return *std::ranges::find(tiposLivroE, tiposImagem[std::size_t(tipo)].tabela(), &DadosLivroE::imagens);
    }
}

/// Under its own key, or from an earlier version under its term.
static bool temPagina(TipoImagem tipo, const AtoNoTermo &ato)
{
    const QString sql =
        "SELECT 1 FROM %1 WHERE (CD_IMA_FRENTE IN (?1, ?2) OR CD_IMA_VERSO IN (?1, ?2)) AND coalesce(FOLHA, '') = ''";
    return leituraExigida(Banco::LivroE, sql.arg(tiposImagem[std::size_t(tipo)].tabela()),
                          {mdFuncoes::ChavePropria(ato.id), mdFuncoes::ChaveImagem(ato.termo, ato.livro)})
        .RecordCount();
}

Digitalizado Digitalizado::comoGravado() const
{
    const auto emOutraFolha = [&](const AtoNoTermo &ato) { return Functions::Valor(ato.folha) != Functions::Valor(folha); };
    QList<AtoNoTermo> atos = atosNoTermo(atosDo(tipo), termo, livro);
    if (atos.size() > 1) atos.removeIf(emOutraFolha);
    if (atos.isEmpty()) return *this;
    const AtoNoTermo &ato = atos.last();
    const bool talvezEngano = !ato.emVigor || emOutraFolha(ato); // then the scan is for whoever has that term in the end
    if (talvezEngano && !temPagina(tipo, ato)) return *this;
    return {tipo, ato.id, ato.termo, ato.livro, ato.folha, pessoa};
}

static QString raiz() { return clsBaseRc::DriveRede() + ":\\Vessora\\imagens"; }
static QString em(const QString &pasta, const QString &nome) { return pasta + '\\' + Caminhos::nomeSeguro(nome); }

/// "_T15LV2FL7": scans drop the "E" of their book.
static QString lugarDe(const Digitalizado &d)
{
    return "_T" + d.termo.trimmed() + "LV" + QString(d.livro).remove('E').trimmed() + "FL" + d.folha.trimmed();
}

QString Digitalizado::pasta() const { return raiz() + '\\' + dados().pasta; }

QString Digitalizado::paginaAntiga(Lado lado) const
{
    return em(raiz(), dados().pagina + lugarDe(*this) + (lado == Lado::Verso ? "_Verso.tif" : ".tif"));
}

QString Digitalizado::pagina(Lado lado, bool importada) const
{
    const QString face = lado == Lado::Verso ? "_Verso" : "_Frente";
    if (!importada) return em(pasta(), dados().pagina + lugarDe(*this) + face + ".jpg");
    return em(pasta(),
              QString("%1-Impor-T%2-LV%3-FL%4%5").arg(dados().pagina, termo.trimmed(), livro.trimmed(), folha.trimmed(), face));
}

QString Digitalizado::documento(qint64 numero, bool importado) const
{
    const QString n = QString::number(numero);
    if (!importado) return em(pasta(), QString("%1 - Imag.%2%3.jpg").arg(dados().documento, n, lugarDe(*this)));
    return em(pasta(), QString("%1-T_%2-LV_%3-FL_%4_Ima_Import_%5")
                           .arg(dados().documento, termo.trimmed(), livro.trimmed(), folha.trimmed(), n));
}
