#include "core/records/registro.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/records/auditoria.h"
#include "core/records/codigos.h"
#include "core/records/frmCodCRC.h"
#include "core/records/ligacao.h"
#include "core/records/paginas.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"

/// Whether a text holds what our files and look-ups don't bear; one blank behind may stay. Few do.
static bool sujo(const QVariant &valor)
{
    if (valor.metaType() != QMetaType::fromType<QString>()) return false;
    QStringView texto = *static_cast<const QString *>(valor.constData());
    if (texto.isNull()) return true;
    if (texto.endsWith(' ')) texto.chop(1);
    return texto.trimmed().size() != texto.size() || texto.contains('\'') || texto.contains('\n');
}

static QString limpo(const QString &texto) { return Functions::LimpaTextoSql(texto) + (texto.endsWith(' ') ? " " : ""); }

/// What differs from `antes`. Unless the table takes free text, it is cleaned, in `agora` too.
static QVariantMap mudancasDaLinha(QVariantMap &agora, const QVariantMap &antes, bool textoLivre)
{
    QVariantMap muda;
    const QVariantMap dada = agora; // the row is copied only when a text must be cleaned
    for (auto campo = dada.begin(); campo != dada.end(); ++campo) {
        const auto anterior = antes.find(campo.key());
        if (anterior == antes.end() ? !campo->isValid() : *anterior == *campo) continue;
        const bool limpa = !textoLivre && sujo(*campo);
        if (limpa) agora[campo.key()] = limpo(campo->toString());
        muda.insert(muda.cend(), campo.key(), limpa ? agora[campo.key()] : *campo); // they come in their order
    }
    return muda;
}

static QString procuraCodigo(const LivroRegistro::Codigo &codigo, const QVariantMap &linha)
{
    const QString nome = linha[codigo.nome].toString().trimmed();
    if (!codigo.uf) return mdFuncoes::CodigoProfissao(nome);
    const QString cidade = nome.section(" / ", -1); // a district may stand before it
    return mdFuncoes::CodigoCidade(cidade, linha[codigo.uf].toString().trimmed());
}

TabelasRegistro mudancas(const LivroRegistro &livro, TabelasRegistro &agora, const TabelasRegistro &antes)
{
    TabelasRegistro muda;
    for (const LivroRegistro::Tabela &tabela : livro.tabelas)
        muda[tabela.nome] = mudancasDaLinha(agora[tabela.nome], antes[tabela.nome], tabela.textoLivre);
    for (const LivroRegistro::Codigo &c : livro.codigos) {
        QVariantMap &linha = muda[c.tabela];
        if (linha.contains(c.nome) || (c.uf && linha.contains(c.uf))) linha[c.codigo] = procuraCodigo(c, agora[c.tabela]);
    }
    return muda;
}

bool erroGravando(const QString &texto, const QString &titulo)
{
    desfazTransacao(); // no database stays locked while the clerk reads
    mensagem(texto + "\nErro gravando DADOS", Icone::Critico, titulo);
    return false;
}

bool gravaTabelas(const LivroRegistro &livro, qint64 id, const TabelasRegistro &muda)
{
    for (const LivroRegistro::Tabela &tabela : livro.tabelas)
        if (!gravaLinha(tabela.nome, id, muda[tabela.nome], livro.chave)) return erroGravando(tabela.erro, livro.tituloDoErro);
    return true;
}

void voltaAoIndice(const LivroRegistro &livro, qint64 id)
{
    clsBaseRc(livro.banco)
        .ExeCommand(QString("UPDATE %1 SET INDICE = 0 WHERE %2 = ? AND INDICE = 1").arg(livro.tabelas[0].nome, livro.chave),
                    {id});
}

static bool aceitaLugarOcupado(const QString &aviso) { return pergunta(aviso + "\nContinua?", Padrao::Nao); }

bool gravaNoLugar(std::initializer_list<Banco> bancos, const std::function<QString()> &ocupado,
                  const std::function<bool()> &escreve)
{
    // No question is asked inside a transaction: it is left, and a second one stores.
    for (bool confere = true;; confere = false) {
        QString outro;
        {
            clsTransacao t(bancos);
            if (!t.aberta()) return false;
            if (confere) outro = ocupado();
            if (outro.isEmpty()) return escreve() && t.grava();
        }
        if (!aceitaLugarOcupado(outro)) return false;
    }
}

bool incluiRegistro(const LivroRegistro &livro, const QVariantMap &ato, Lugar lugar, Banco tambem,
                    const std::function<bool()> &insere)
{
    if (lugar == Lugar::Proximo) {
        clsTransacao t({livro.banco, tambem});
        return t.aberta() && insere() && t.grava();
    }
    if (!lugarCompleto(livro, ato)) return false;
    return gravaNoLugar(
        {livro.banco, tambem, Banco::LivroE}, [&] { return jaCadastrado(livro, ato); },
        [&] {
            fixaPaginas(livro, ato);
            return insere();
        });
}

namespace {
/// One alteration. What the database holds decides what the clerk must answer, and nothing is asked inside a transaction: so a
/// try that finds an open question stores nothing, and is repeated with the answer.
struct Alteracao {
    enum Resultado { Gravada, Falhou, LugarOcupado, FaltaMotivo };

    const LivroRegistro &livro;
    const qint64 id;
    QVariantMap &ato;
    TabelasRegistro muda;
    const QString &movimento;
    const std::function<bool()> &junto;

    QString ocupado = {}; ///< names the record that stands in the new place
    bool aceitouLugar = false;
    int motivo = 0; ///< for the national centre

    QVariantMap &mudaAto() { return muda[livro.tabela()]; }
    bool mudaDeLugar()
    {
        return mudaAto().contains(livro.termo) || mudaAto().contains("nu_livro") || mudaAto().contains("nu_folha");
    }
    bool alteravel(const QVariantMap &gravado) const;
    Resultado tenta();
    bool escreve(const QVariantMap &gravado, const QVariantMap &agora);
};

bool Alteracao::alteravel(const QVariantMap &gravado) const
{
    if (gravado.isEmpty()) return erroGravando(livro.tabelas[0].erro); // deleted meanwhile
    if (gravado[livro.situacao].toInt() != registroEmVigor) return erroGravando("Registro já cancelado!!");
    return true;
}

Alteracao::Resultado Alteracao::tenta()
{
    clsTransacao t({livro.banco, Banco::FI, livro.tambemAltera, mudaDeLugar() ? Banco::LivroE : Banco::FI});
    if (!t.aberta()) return Falhou;
    const QVariantMap gravado = leLinha(livro.tabela(), id, livro.chave);
    if (!t.aberta() || !alteravel(gravado)) return Falhou;
    QVariantMap agora = gravado;
    agora.insert(mudaAto());
    if (mudaDeLugar() && !aceitouLugar) {
        ocupado = jaCadastrado(livro, agora, id);
        if (!ocupado.isEmpty()) return LugarOcupado;
    }
    if (!gravado["dt_geracao_crc"].isNull()) {
        if (!motivo) return FaltaMotivo;
        mudaAto().insert({{"status_crc", "A"}, {"cod_alteracao_crc", motivo}});
    }
    return escreve(gravado, agora) && t.grava() ? Gravada : Falhou;
}

bool Alteracao::escreve(const QVariantMap &gravado, const QVariantMap &agora)
{
    ato["nu_matriculaCNJ"] = matriculaAlterada(livro, gravado, agora);
    mudaAto()["nu_matriculaCNJ"] = ato["nu_matriculaCNJ"];
    const Condicao selos = mudaDeLugar() ? selosDoAto(livro, gravado, OutrosAtos::Todos) : Condicao(); // they bear its old name
    if (mudaDeLugar())
        for (const QVariantMap &lugar : {gravado, agora}) fixaPaginas(livro, lugar);
    if (!gravaTabelas(livro, id, muda)) return false;
    voltaAoIndice(livro, id);
    if (mudaDeLugar()) mudaSelos(livro, selos, agora);
    if (junto && !junto()) return false;
    const qint64 numero = agora[livro.numeroNoLog ? livro.numeroNoLog : livro.termo].toLongLong();
    auditaMovimento(livro.banco, numero, movimento);
    return true;
}
} // namespace

bool alteraRegistro(const LivroRegistro &livro, qint64 id, QVariantMap &ato, const TabelasRegistro &muda,
                    const QString &movimento, const std::function<bool()> &junto)
{
    Alteracao alteracao{livro, id, ato, muda, movimento, junto};
    if (alteracao.mudaDeLugar() && !lugarCompleto(livro, ato)) return false;
    alteracao.mudaAto()["tela"] = telaCompleta;
    for (;;) {
        switch (alteracao.tenta()) {
        case Alteracao::Gravada: return true;
        case Alteracao::Falhou: return false;
        case Alteracao::LugarOcupado:
            alteracao.aceitouLugar = aceitaLugarOcupado(alteracao.ocupado);
            if (!alteracao.aceitouLugar) return false;
            break;
        case Alteracao::FaltaMotivo:
            alteracao.motivo = frmCodCRC::pede();
            if (!alteracao.motivo) return false;
            break;
        }
    }
}

QStringList errosDaHora(const QString &hora)
{
    QStringList erros;
    if (hora == "__:__" || hora.contains("IG")) return erros;
    const bool inteira = !hora.contains('_');
    if (!inteira || !QTime::fromString(hora.left(2), "HH").isValid())
        erros << "Erro no horário. A hora deverá ser entre 00 até 23";
    if (inteira && !QTime::fromString(hora.right(2), "mm").isValid())
        erros << "Erro no horário. Os minutos deverão ser entre 00 até 59";
    return erros;
}
