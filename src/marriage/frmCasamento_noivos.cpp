#include "core/records/camposRegistro.h"
#include "core/records/copias.h"
#include "core/records/sinais.h"
#include "core/sessao.h"
#include "core/windows/clsLista.h"
#include "marriage/clsComunicacao.h"
#include "marriage/frmCasamento.h"
#include "reference/CamposPessoa.h"
#include "reference/frmCidade.h"
#include "reference/frmProfissao.h"
#include "reference/frmQualPesquisa.h"
#include <QApplication>
#include <QScopedValueRollback>

namespace {
// Positions in the window's lists
enum EstadoCivil { Divorciado, Viuvo, Solteiro, DivorciadoPorEscritura };
enum Consentimento { SemConsentimento, DosPais, DoTutor };

const int idadeNubil = 16, maioridade = 18, maioridadeAntiga = 21, idadeDaSeparacao = 70;
const QString separacaoDeBens = "Do Regime de Separação de Bens";
constexpr const char *eleSemSuprimento = "O noivo é menor de 16, solteiro e não possui Suprimento de Idade.",
                     *elaSemSuprimento = "A noiva é menor de 16, solteira e não possui Suprimento de Idade.";
} // namespace

/// The last of these birthdays that has passed; the rules change with each. An age that nobody knows yet is a group of its own.
static int faixaDaIdade(qint64 anos)
{
    int faixa = anos > 0 ? 0 : -1;
    for (const int aniversario : {idadeNubil, maioridade, idadeDaSeparacao})
        if (anos >= aniversario) faixa = aniversario;
    return faixa;
}

static void avisa(const QString &texto)
{
    QApplication::beep();
    mensagem(texto);
}

static void avisaSeparacao() { avisa("Regime de Separação de Bens é obrigatório"); }

// Name and birth

void frmCasamento::ligaIdentidade(Contraente &c)
{
    ao(c.pesquisa, [&] { PesquisaContraente(c); });
    aoF2(c.nome, [&] { c.pesquisa->click(); });
    ao(c.comunicacoes, [&] {
        c.assentos->abre(c.nome->texto(), c.estadoCivil->texto(), this);
        leva(c.pai.nome);
    });
    const auto semNome = [&]() -> QString {
        if (vaiPara(c.pesquisa) || !vazio(c.nome)) return ""; // the search brings the name
        return c.texto("Nome do Noivo Obrigatório!", "Nome da Noiva Obrigatório!");
    };
    confere(c.nome, semNome, "", [&] {
        const bool copia = c.ele ? Acao == AcaoRegistro::Novo : mudou(c.nome);
        if (copia && vazio(c.nomeAdotado) && !vaiPara(c.pesquisa)) c.nomeAdotado->setText(c.nome->texto().trimmed());
    });
    acompanha({{c.nome, c.nomeAdotado}});
    aoDeixar(c.nomeAdotado, [&] {
        if (!vazio(c.nomeAdotado) || (c.ele && vazio(c.nome)) || !(mudou(c.nomeAdotado) || mudou(c.nome))) return;
        const bool outroNome = pergunta(c.texto("Houve alteração no nome do Noivo?", "Houve alteração no nome da Noiva?"));
        c.nomeAdotado->setText(c.nome->texto().trimmed() + (outroNome ? "" : "  (SEM ALTERAÇÃO)"));
    });
    confere(
        c.nascimento, [&] { return erroNoNascimento(c); }, "",
        [&] {
            if (calculaIdade(c)) refazRegrasDaIdade(c);
        });
    aoDeixar(c.idade, [&] {
        if (!id()) refazRegrasDaIdade(c);
    });
    ao(c.analfabeto, [&] { c.lblProcurador->setText(c.analfabeto->indice() == Sim ? "Assina a rogo: " : "Procurador(a)"); });
}

/// Only the groom's date is compulsory, unless an old book does not tell it.
QString frmCasamento::erroNoNascimento(const Contraente &c) const
{
    const QDate dia = c.nascimento->data();
    if (!c.ele) return c.nascimento->errada() ? "Erro na Data!" : "";
    if (c.nascimento->vazio() && copiadoDoLivro() && !mudou(c.nascimento)) return "";
    if (!dia.isValid()) return "Data de nascimento do noivo está incorreta";
    return dia > Estacao::hoje() ? "Data de nascimento do noivo é maior que a data de hoje!!" : "";
}

bool frmCasamento::calculaIdade(Contraente &c)
{
    const QDate dia = c.nascimento->data(), processo = txtDtProcesso->data();
    c.nascimento->setData(dia);                                          // with its whole year
    if (id() && (m_gravado.termo() || dia == c.nascidoEm)) return false; // the stored age stays
    c.nascidoEm = dia;
    if (!dia.isValid() || !processo.isValid()) return !id();
    const bool comoGravado = id() && !campoMudou(m_tabelas, m_antes, c.nascimento);
    const qint64 anos =
        comoGravado ? m_gravado[c.texto("idade_noivo", "idade_noiva")].toLongLong() : Functions::CalculaIdade(dia, processo);
    c.idade->setText(QString::number(anos));
    return true;
}

/// In a stored process only a corrected birth date leads here.
void frmCasamento::refazRegrasDaIdade(Contraente &c)
{
    const bool julgada = Acao != AcaoRegistro::Especial && c.estadoCivil->indice() != SemEscolha && c.anos() > 0;
    if (m_quieta || !julgada || faixaDaIdade(c.anos()) == c.faixa) return;
    if (c.estadoCivil->indice() == Solteiro) {
        const QString filhos = c.filhos->texto();
        EscondeGrupoCampos(c);
        habilitaPeloEstadoCivil(c);
        c.filhos->setText(filhos);
    } else { // what is known of the former marriage stays
        esqueceSeparacao(c);
    }
    RegrasDaIdade(c, true);
}

void frmCasamento::PesquisaContraente(Contraente &c)
{
    leva(c.nome); // whose correction by the search counts like a typed one
    const auto pessoa = escolhePessoa<frmQualPesquisa>(c.texto("HO", "MU"), this);
    if (pessoa) {
        const bool outra = vazio(c.nome) || mostraOutra(camposDe(c), *pessoa); // a deleted name was the wrong person's
        c.assentos->recebe(*pessoa, outra);
        {
            const QScopedValueRollback quieta(m_quieta, true); // the age rules run once, when the age is known
            preenchePessoa(camposDe(c), *pessoa, txtDtProcesso);
        }
        for (const Genitor *g : {&c.pai, &c.mae}) habilitaPelaSituacao(c, *g);
        if (mudou(c.estadoCivil) || mudou(c.idade)) EscolheEstadoCivil(c);
    }
    leva(c.nome);
}

CamposPessoa frmCasamento::camposDe(const Contraente &c)
{
    return {.nome = c.nome,
            .nomeAdotado = c.nomeAdotado,
            .estadoCivil = c.estadoCivil,
            .nascimento = c.nascimento,
            .idade = c.idade,
            .natural = c.natural,
            .ufNatural = c.ufNatural,
            .nacionalidade = c.nacionalidade,
            .profissao = c.profissao,
            .endereco = c.endereco,
            .bairro = c.bairro,
            .cidade = c.cidade,
            .uf = c.uf,
            .telefone = c.telefone,
            .documento = c.documento,
            .documento2 = c.documento2,
            .pai = camposDe(c.pai),
            .mae = camposDe(c.mae),
            .outros = {c.distritoNatural, c.paisNatal, c.distrito, c.cep, c.filhos, c.tutor, c.docTutor, c.procurador, c.ex,
                       c.local, c.juiz, c.dataNeutra}};
}

// Birthplace and residence

void frmCasamento::ligaOrigem(Contraente &c)
{
    listaNoF2<frmCidade>({c.natural, c.ufNatural});
    listaNoF2<frmCidade>({c.cidade, c.uf});
    listaNoF2<frmProfissao>({c.profissao}, frmProfissao::Outra::ComoNaLista);
    const auto exigeEstado = [this](ctlTexto *uf, const QString &noExterior) {
        confereAoSair(uf, [=, this] {
            if (!vazio(uf) || !mudou(uf)) return true;
            if (!pergunta(noExterior)) return false;
            uf->setText(exterior);
            return true;
        });
    };
    exigeEstado(c.ufNatural,
                QString("%1 e natural de outro País?\nOU\nNacionalidade adquirida?").arg(c.texto("O noivo", "A noiva")));
    exigeEstado(c.uf, c.texto("O Noivo reside fora do Brasil?", "A Noiva reside fora do Brasil?"));
    const auto doExterior = [&]() -> QString {
        const bool brasileiro = c.nacionalidade->texto().trimmed().toLower() == c.texto("brasileiro", "brasileira");
        if (!brasileiro || c.ufNatural->texto().trimmed() != exterior) return "";
        return c.texto("O noivo é estrangeiro!!", "A noiva é estrangeira!!");
    };
    confereAoGravar(c.nacionalidade, doExterior);
    confereAoSair(c.nacionalidade, [=] {
        if (!doExterior().isEmpty()) mensagem(doExterior());
        return doExterior().isEmpty();
    });

    aoChegar(c.cep, [&] { // who lives elsewhere has the banns published there, too
        if (tipo() == TipoCasamento::EditalDeFora || tipo() == TipoCasamento::HabilitacaoDeFora) return;
        const bool daqui = c.cidade->texto().trimmed().toLower() == Config.NoCidade.trimmed().toLower();
        c.cartorio->setEnabled(!daqui || !vazio(c.distrito));
    });
    aoF2(c.cartorio, [&] { escolheCartorio({.codigo = c.cartorio, .nome = c.nomeCartorio}, this); });
    aoSair(c.cartorio, [&] { mostraCartorioDoEdital(c); });
}

void frmCasamento::mostraCartorioDoEdital(const Contraente &c)
{
    const qint64 codigo = Functions::Valor(c.cartorio->texto());
    if (codigo <= 0) return c.nomeCartorio->clear();
    const clsRegistros linha = cartorio(codigo);
    if (!linha.RecordCount()) return;
    QString nome = linha["no_cartorio"];
    if (!linha.valor("cidade_cartorio").isNull()) nome += ',' + linha["cidade_cartorio"];
    if (!linha.valor("estado_cartorio").isNull()) nome += c.texto("-", ",") + linha["estado_cartorio"];
    c.nomeCartorio->setText(nome);
}

// Civil status and age

void frmCasamento::ligaEstadoCivil(Contraente &c)
{
    aoMudar(c.estadoCivil, [&] { EscolheEstadoCivil(c); });
    const auto semEstadoCivil = [&]() -> QString {
        const bool semNoLivro = copiadoDoLivro() && !mudou(c.estadoCivil);
        if (c.estadoCivil->indice() >= 0 || semNoLivro) return "";
        return c.texto("Selecione o estado civil do Noivo", "Selecione o estado civil da noiva");
    };
    confere(c.estadoCivil, semEstadoCivil, "", [&] {
        ctlCombo *seguinte = habilitado(c.emancipado) ? c.emancipado : c.supriIdade;
        if (habilitado(seguinte) && !vaiPara(seguinte) && !escolheuOndeIr()) voltaFoco(seguinte);
    });
    confere(c.ex, [&]() -> QString {
        const int letrasDeUmNome = 4;
        if (c.ex->texto().trimmed().size() >= letrasDeUmNome) return "";
        return c.texto("Digite o nome da Ex-Noiva", "Digite o nome do Ex-Noivo");
    });
    if (c.ele) confere(c.juiz, [&]() -> QString { return vazio(c.juiz) ? "Campo Juiz é obrigatório" : ""; });
    aoMudar(c.bens, [&] { habilitaInventario(c); });
}

void frmCasamento::habilitaInventario(const Contraente &c)
{
    if (c.bens->indice() != SemEscolha) c.inventario->setEnabled(c.bens->indice() == Sim);
}

void frmCasamento::EscolheEstadoCivil(Contraente &c)
{
    if (Acao == AcaoRegistro::Novo) EscondeGrupoCampos(c);
    habilitaPeloEstadoCivil(c);
    RegrasDaIdade(c);
}

/// Undoes this spouse's answers. What the other one's have settled stays.
void frmCasamento::EscondeGrupoCampos(Contraente &c)
{
    {
        const QScopedValueRollback quieta(m_quieta, true); // an emptied list would open the next one
        for (QWidget *campo : std::initializer_list<QWidget *>{c.supriIdade, c.emancipado, c.consentimento, c.supriConsentimento,
                                                               c.juiz, c.dataNeutra, c.bens, c.inventario, c.tutor, c.docTutor}) {
            campo->setEnabled(false);
            escreve(campo, "");
        }
    }
    c.filhos->clear();
    esqueceSeparacao(c);
}

void frmCasamento::esqueceSeparacao(Contraente &c)
{
    cmbVivemJuntos->setEnabled(false);
    if (!outro(c).vivemJuntos) cmbVivemJuntos->setIndice(SemEscolha);
    if (!outro(c).obrigaSeparacao && (c.obrigaSeparacao || !SepBensObrig())) cmbSepBensObrig->setIndice(Nao);
    c.vivemJuntos = false;
    c.obrigaSeparacao = false;
}

void frmCasamento::habilitaPeloEstadoCivil(Contraente &c)
{
    const int estado = c.estadoCivil->indice();
    const bool viuvo = estado == Viuvo, divorciado = estado == Divorciado || estado == DivorciadoPorEscritura;
    habilita({c.ex, c.dataNeutra}, viuvo || divorciado);
    habilita({c.local, c.bens, c.inventario}, viuvo);
    c.juiz->setEnabled(divorciado);
    c.lblJuiz->setText(estado == DivorciadoPorEscritura ? "Escritura" : "Juiz");
    if (!c.ele) return;
    c.lblEx->setEnabled(viuvo || divorciado);
    c.lblJuiz->setEnabled(divorciado);
}

void frmCasamento::habilitaPelasRespostas(Contraente &c)
{
    habilitaPeloEstadoCivil(c);
    const bool menor = c.estadoCivil->indice() == Solteiro && c.anos() > 0 && c.anos() < maioridade;
    const bool semIdadeNubil = menor && c.anos() < idadeNubil;
    c.supriIdade->setEnabled(semIdadeNubil);
    c.emancipado->setEnabled(menor && !semIdadeNubil);
    c.consentimento->setEnabled((menor || c.emancipado->indice() == Nao) && c.emancipado->indice() != Sim);
    c.supriConsentimento->setEnabled(c.consentimento->indice() == SemConsentimento);
    habilita({c.tutor, c.docTutor}, c.consentimento->indice() == DoTutor);
    if (c.supriIdade->indice() == Sim) habilita({c.juiz, c.lblJuiz, c.dataNeutra}, true);
    if (habilitado(c.bens)) habilitaInventario(c);
    c.faixa = faixaDaIdade(c.anos());
    const bool comTutor = menor && c.consentimento->indice() == DoTutor, suprido = menor && c.supriConsentimento->indice() == Sim;
    c.obrigaSeparacao = SepBensObrig() && (semIdadeNubil || comTutor || c.anos() >= idadeDaSeparacao);
    c.travaRegime = semIdadeNubil;
    c.impoeRegime = semIdadeNubil || ((c.obrigaSeparacao || suprido) && txtNoRegime->texto() == separacaoDeBens);
}

void frmCasamento::RegrasDaIdade(Contraente &c, bool outraIdade)
{
    c.faixa = faixaDaIdade(c.anos());
    if (c.anos() <= 0) return;
    const bool solteiro = c.estadoCivil->indice() == Solteiro;
    if (solteiro && c.anos() < idadeNubil) {
        c.emancipado->setEnabled(false);
        habilita({c.supriIdade, c.consentimento}, true);
        travaRegime(c, separacaoDeBens);
        if (!c.ele) obrigaSeparacao(c);
        return avisaSeparacao();
    }
    destravaRegime(c, outraIdade || !id());
    if (solteiro && c.anos() < maioridade) {
        c.emancipado->setIndice(SemEscolha);
        c.emancipado->setEnabled(true);
    }
    const bool pergunta = !c.ele || outraIdade || Acao == AcaoRegistro::Novo;
    if (c.anos() >= idadeDaSeparacao && pergunta) PerguntasDosSetenta(c);
}

void frmCasamento::PerguntasDosSetenta(Contraente &c)
{
    if (!pergunta(QString("%1 tem 70 anos ou mais.\nConfirma Regime de Separação de Bens?").arg(c.texto("O Noivo", "A noiva")))) {
        if (pergunta(c.texto("O noivo vive com a noiva há mais de 10 anos?", "A noiva vive com o noivo há mais de 10 anos?"))) {
            c.vivemJuntos = true;
            cmbVivemJuntos->setIndice(Sim);
            cmbVivemJuntos->setEnabled(false);
            return avisa("É obrigatório duas testemunhas que possam atestar que os noivos vivem juntos!");
        }
        if (pergunta("Tem filhos?")) return;
    }
    travaRegime(c, separacaoDeBens);
    obrigaSeparacao(c);
    avisa("Confirmado Regime de Separação de Bens obrigatório!");
}

void frmCasamento::impoeRegime(Contraente &c, const QString &regime)
{
    if (!m_noivo.impoeRegime && !m_noiva.impoeRegime) m_regimeEscolhido = txtNoRegime->texto();
    c.impoeRegime = true;
    txtNoRegime->setTexto(regime);
}

void frmCasamento::travaRegime(Contraente &c, const QString &regime)
{
    impoeRegime(c, regime);
    c.travaRegime = true;
    txtNoRegime->setEnabled(false);
}

/// Once neither imposes a regime the couple's own choice comes back. In a stored process it is not known, and asked for.
void frmCasamento::destravaRegime(Contraente &c, bool devolveEscolha)
{
    const bool impunha = c.impoeRegime && txtNoRegime->texto().endsWith("Separação de Bens"); // else another was chosen since
    c.impoeRegime = false;
    c.travaRegime = false;
    txtNoRegime->setEnabled(!outro(c).travaRegime);
    if (impunha && !outro(c).impoeRegime && devolveEscolha) txtNoRegime->setTexto(m_regimeEscolhido);
}

void frmCasamento::obrigaSeparacao(Contraente &c)
{
    c.obrigaSeparacao = true;
    cmbSepBensObrig->setIndice(Sim);
}

// Minors: supply of age, emancipation, consent and tutor

void frmCasamento::ligaConsentimento(Contraente &c)
{
    aoMudar(c.supriIdade, [&] {
        if (c.supriIdade->indice() == SemEscolha) return;
        habilita({c.juiz, c.dataNeutra}, c.supriIdade->indice() == Sim);
        if (c.ele) c.lblJuiz->setEnabled(c.supriIdade->indice() == Sim);
    });
    aoDeixar(c.supriIdade, [&] { DeixaSuprimentoDeIdade(c); });
    aoMudar(c.emancipado, [&] { c.consentimento->setEnabled(c.emancipado->indice() != Sim); });
    confereAoSair(c.emancipado, [&] {
        if (c.emancipado->indice() != Sim || pergunta("Possui documento de Emancipação?")) return true;
        return recusa(QString("Impossível continuar com o cadastro!\n%1 não possui o documento de Emancipação")
                          .arg(c.texto("O noivo", "A noiva")));
    });
    aoMudar(c.consentimento, [&] { EscolheConsentimento(c); });
    aoDeixar(c.supriConsentimento, [&] { DeixaSuprimentoDeConsentimento(c); });
    aoChegar(c.docTutor, [&] {
        if (vazio(c.tutor) || !mudou(c.tutor) || (!c.ele && txtNoRegime->texto() == separacaoDeBens)) return;
        impoeRegime(c, separacaoDeBens);
        obrigaSeparacao(c);
        avisaSeparacao();
    });
}

/// Who may not marry yet. The store asks again: after a corrected birth date nobody passes this box.
QString frmCasamento::erroNaIdade(const Contraente &c) const
{
    const int estado = c.estadoCivil->indice();
    const bool podeSerSolteiro = estado == Solteiro || estado == SemEscolha, menor = c.anos() > 0 && c.anos() < idadeNubil;
    if (!menor || !podeSerSolteiro || c.supriIdade->indice() == Sim) return "";
    return c.texto(eleSemSuprimento, elaSemSuprimento);
}

static void naoProssegue(const QString &motivo)
{
    mensagem("Não é possível prosseguir com o cadastro deste processo!\n" + motivo, Icone::Critico);
}

void frmCasamento::DeixaSuprimentoDeIdade(Contraente &c)
{
    if (c.supriIdade->indice() == Sim || c.anos() >= idadeNubil) {
        if (habilitado(c.consentimento) && !vaiPara(c.consentimento) && !escolheuOndeIr()) voltaFoco(c.consentimento);
        return;
    }
    naoProssegue(c.texto(eleSemSuprimento, elaSemSuprimento));
    if (!mudou(c.supriIdade) && !mudou(c.estadoCivil)) return;
    voltaFoco(c.nome); // first: the field that has just got the focus is closed now, and must not be checked
    c.estadoCivil->setIndice(SemEscolha);
}

void frmCasamento::EscolheConsentimento(Contraente &c)
{
    const bool tutor = c.consentimento->indice() == DoTutor;
    habilita({c.tutor, c.docTutor}, tutor);
    if (tutor && c.anos() > maioridade && c.anos() < maioridadeAntiga) {
        travaRegime(c, "Separação de Bens");
        obrigaSeparacao(c);
        avisaSeparacao();
    }
    c.supriConsentimento->setIndice(SemEscolha);
    c.supriConsentimento->setEnabled(c.consentimento->indice() == SemConsentimento);
}

void frmCasamento::DeixaSuprimentoDeConsentimento(Contraente &c)
{
    if (c.supriConsentimento->indice() == Nao)
        return naoProssegue(c.texto("O noivo é menor de menor de 18, solteiro e não possui Suprimento de Consentimento.",
                                    "A noiva é menor de menor de 18, solteira e não possui Suprimento de Consentimento."));
    if (c.anos() < idadeNubil || c.anos() > maioridade || !mudou(c.supriConsentimento)) return;
    travaRegime(c, separacaoDeBens);
    avisaSeparacao();
}
