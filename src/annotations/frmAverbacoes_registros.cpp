// Finding the records to annotate, and the offices that a text names.
#include "annotations/frmAverbacoes.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/records/Pessoa.h"
#include "core/sessao.h"
#include "reference/cartorios.h"

void frmAverbacoes::ligaRegistros()
{
    for (Bloco *b : {&m_nascimento, &m_casamento, &m_obito, &m_noiva, &m_noivo}) {
        b->chave->setText("0");
        ao(b->pesquisa, [=, this] { pesquisa(*b); });
        for (ctlTexto *lugar : {b->termo, b->livro, b->folha}) ao(lugar, [=, this] { escolheRegistro(*b, {}); });
    }
    ligaCartorio({.forma = FormaCartorio::Averbacao,
                  .codigo = txtCdCartRegistro,
                  .nome = txtNoCartRegistro,
                  .cidade = txtCidadeCartRegistro},
                 cmdCartRegistro, txtTermoCartRegistro);
    ligaCartorio({.forma = FormaCartorio::Averbacao,
                  .codigo = txtCdCartEscritura,
                  .nome = txtNoCartEscritura,
                  .cidade = txtCidadeCartEscritura},
                 cmdCartEscritura, txtNuLivroEscritura);
}

void frmAverbacoes::ligaCartorio(const CamposCartorio &campos, QPushButton *botao, QWidget *depois)
{
    ao(botao, [=, this] {
        const qint64 codigo = Functions::Valor(textoDe(campos.codigo));
        if (!codigo) {
            escolheCartorio(campos, this);
            return foca(depois);
        }
        const clsRegistros achado = cartorio(codigo);
        if (achado.RecordCount()) return entregaCartorio(campos, achado);
        escreve(campos.nome, "Cartório não encontrado");
        escreve(campos.cidade, "");
    });
}

frmAverbacoes::Bloco &frmAverbacoes::bloco(Destino destino)
{
    if (destino == Destino::Nascimento) return m_nascimento;
    return destino == Destino::Casamento ? m_casamento : m_obito;
}

void frmAverbacoes::pesquisa(Bloco &b)
{
    const LivroAverbado &livro = livroAverbado(b.destino);
    const QString termo = b.termo->texto(), numero = b.livro->texto(), folha = b.folha->texto();
    RegistroAverbado registro;
    if (b.soPelaPesquisa || QString(termo + numero + folha).trimmed().isEmpty()) {
        const auto pessoa = pesquisaPessoa(livro.registro.banco, b.soPelaPesquisa ? b.soPelaPesquisa : livro.pesquisa, this);
        if (!pessoa) return;
        registro = registroAverbado(b.destino, pessoa->assento.id);
    } else {
        registro = registroAverbado(b.destino, termo, numero, folha);
    }
    if (!registro.id) return mensagem(livro.naoEncontrado);
    mostraRegistro(b, registro);
    if (b.marca) b.marca->setChecked(true); // she would not have looked for it otherwise
}

void frmAverbacoes::mostraRegistro(Bloco &b, const RegistroAverbado &registro)
{
    b.termo->setText(registro.termo);
    b.livro->setText(registro.livro);
    b.folha->setText(registro.folha);
    escolheRegistro(b, registro);
}

void frmAverbacoes::escolheRegistro(Bloco &b, const RegistroAverbado &registro)
{
    b.chave->setText(QString::number(registro.id));
    b.feminino = registro.feminino;
    const QStringList nomes{registro.nome, registro.nome2, registro.adotado, registro.adotado2};
    for (int i = 0; i < b.nomes.size(); ++i) b.nomes[i]->setText(nomes[i]);

    const Bloco &pessoa = m_nascimento.id() ? m_nascimento : m_obito; // whose name the text takes
    const QString terminacao = pessoa.feminino ? "a" : "o";
    txtSexoOA->setText(pessoa.id() ? terminacao : QString());
}

/// A couple that married elsewhere, or abroad, divorces: our books hold a birth alone. Whose marriage stands here, too, is
/// still asked for it, also when its place is mistyped.
bool frmAverbacoes::casouEmOutroLivro() const
{
    const auto texto = [](const ctlTexto *caixa) { return caixa->texto().trimmed(); };
    if (!m_nascimento.id() || m_casamento.id() || !texto(m_casamento.termo).isEmpty()) return false;
    const QString livro = texto(txtLivroCartRegistro);
    if (livro.contains('E', Qt::CaseInsensitive)) return true;
    const qint64 codigo = Functions::Valor(texto(txtCdCartRegistro));
    if (codigo > 0 && !CAIXAPOSTAL.isEmpty()) return !eNossoCartorio(codigo, 0);
    if (texto(txtNoCartRegistro).isEmpty()) return false;
    // Whom she names may be ourselves: without a mailbox of our own, a code does not tell.
    const RegistroAverbado aqui =
        registroAverbado(Destino::Casamento, texto(txtTermoCartRegistro), livro, texto(txtFolhaCartRegistro));
    const QString pessoa = texto(txtNoPessoaNa);
    return !prenomesIguais(aqui.nome, pessoa) && !prenomesIguais(aqui.nome2, pessoa);
}

const frmAverbacoes::Bloco &frmAverbacoes::alvo()
{
    using enum RegraAverbacao::Alvo;
    switch (regraDoTipo(tipo().codigo).alvo) {
    case Casamento: return casouEmOutroLivro() ? m_nascimento : m_casamento;
    case Nascimento: return m_nascimento;
    case CasamentoOuNascimento: return m_casamento.id() ? m_casamento : m_nascimento;
    case PelaPessoa: return Averbacao::Quem(cmbQuem->indice()) == Averbacao::Quem::Registrando ? m_nascimento : m_casamento;
    case PeloModulo: return bloco(Destino(cmbModulo->indice() + int(Destino::Nascimento)));
    case Qualquer: break;
    }
    if (m_casamento.id()) return m_casamento;
    return m_nascimento.id() ? m_nascimento : m_obito;
}
