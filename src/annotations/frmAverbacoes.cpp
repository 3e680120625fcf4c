#include "annotations/frmAverbacoes.h"
#include "annotations/clausulas.h"
#include "annotations/frmAverbacoesMostraTexto.h"
#include "core/Functions.h"
#include "core/records/RegistroGravado.h"
#include "core/records/camposRegistro.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "core/windows/recusa.h"
#include "fees_seals/ListaSelos.h"
#include "fees_seals/clsSelos.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"
#include "search/frmPesquisaObito.h"
#include <QTextDocument>

frmAverbacoes::frmAverbacoes() : clsJanela("frmAverbacoes", "Averbações")
{
    montaTela();
    ligaRegistros();
    ao(cmbAvTipo, [this] {
        mostraDetalhes(regraDoTipo(tipo().codigo).detalhes);
        if (cmbAvTipo->indice() >= 0) txtTituloDaAvb->setText(tipo().nome);
        if (SSTab1->currentIndex() == abaTexto) refazTextos();
    });
    ao(SSTab1, [this] {
        if (SSTab1->currentIndex() == abaTexto) refazTextos();
    });
    ao(cmdMostraTexto, [this] {
        if (cmbAvTipo->indice() >= 0 && frmAverbacoesMostraTexto::altera(tipo(), this)) carregaTipos(tipo().codigo);
    });
    ao(cmdGeraAverbacao, [this] { geraTexto(); });
    ao(cmdGravar, [this] { grava(); });
    ao(cmdAtivarSelo, [this] { ativaSelo(); });
    ao(cmdImprimirCertidao, [this] { imprimeCertidao(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

std::optional<AverbacaoGravada> frmAverbacoes::averba(Averbacao::Destino destino, qint64 id, QWidget *dono)
{
    const RegistroAverbado registro = registroAverbado(destino, id);
    if (!registro.id) {
        mensagem(livroAverbado(destino).naoEncontrado);
        return {};
    }
    const auto j = nova<frmAverbacoes>();
    j->m_abertaPorRegistro = {destino, id};
    j->mostraRegistro(j->bloco(destino), registro);
    j->mostraModal(dono);
    return j->m_gravada;
}

void frmAverbacoes::aoCarregar()
{
    mskDtAverba->setData(Estacao::hoje());
    carregaTipos();
}

void frmAverbacoes::aoDescarregar(bool &cancela)
{
    const bool porIncluir = !m_gravada && !txtTextoAverba->texto().trimmed().isEmpty();
    cancela = porIncluir && !desisteDoDigitado();
}

bool frmAverbacoes::focusNextPrevChild(bool adiante)
{
    return avancaPelasAbas(SSTab1, SSTab1->count(), adiante) || clsJanela::focusNextPrevChild(adiante);
}

void frmAverbacoes::carregaTipos(int escolhido)
{
    cmbAvTipo->limpa();
    m_tipos = tiposDeAverbacao();
    for (const TipoAverbacao &t : m_tipos) cmbAvTipo->acrescenta(t.nome, t.codigo);
    if (escolhido) cmbAvTipo->escolheDado(escolhido);
}

bool frmAverbacoes::temTipo() { return cmbAvTipo->indice() >= 0 || recusa("Selecione o Tipo da Averbação!!", cmbAvTipo); }

static QString aparado(const QWidget *campo) { return campo ? textoDe(campo).trimmed() : QString(); }

/// "A contraente volta a usar o nome de solteira EVA SÁ. "; nothing for one of whom nothing was chosen.
static QString nomeDepois(const QString &fim, const ctlCombo *verbo, const ctlCombo *estado, const QList<ctlTexto *> &nomes)
{
    if (verbo->indice() < 0 || estado->indice() < 0) return {};
    return fim.toUpper() + " contraente " + verbo->texto() + " a usar o nome de " + estado->texto().chopped(1) + fim +
           seHa(" ", aparado(nomes.value(estado->indice()))) + ". ";
}

QString frmAverbacoes::nomeAverbado() const
{
    return aparado(QList{txtNoNoivo, txtNoNoiva, txtNoPessoaNa}.value(cmbQuem->indice()));
}

QMap<QString, QString> frmAverbacoes::valoresDoTexto() const
{
    const std::pair<const char *, const QWidget *> campos[] = {
        {"DtHoje", mskDtAverba},
        {"SexoOA", txtSexoOA},
        {"NForum", txtNroForum},
        {"no_pessoa", m_obito.id() && !m_nascimento.id() ? txtNoPessoaOB : txtNoPessoaNa},
        {"no_noivo", txtNoNoivo},
        {"no_noiva", txtNoNoiva},
        {"novo_noivo", txtNomeAdotadoNoivo},
        {"novo_noiva", txtNomeAdotadoNoiva},
        {"Vara", txtVara},
        {"Juiz", txtJuiz},
        {"Cidade_Vara", txtCidadeUfJuiz},
        {"Dt_Sentenca", mskDtSentenca},
        {"Juizcumprase", txtJuizCumprase},
        {"Varacumprase", txtVaracumprase},
        {"Cart_Reg", txtNoCartRegistro},
        {"Cidade_Reg", txtCidadeCartRegistro},
        {"Treg", txtTermoCartRegistro},
        {"Lreg", txtLivroCartRegistro},
        {"Freg", txtFolhaCartRegistro},
        {"Cart_Escritura", txtNoCartEscritura},
        {"CidadeEscritura", txtCidadeCartEscritura},
        {"Lescritura", txtNuLivroEscritura},
        {"Fescritura", txtNuFolhaEscritura},
        {"Tescritura", txtTEscritura},
        {"Outorga", cmbOutorga},
        {"NomeCurador", txtNoProcurador},
        {"Nome_PaiMae", txtNoPaiMae},
        {"avo_m", txtAvoM},
        {"avo_f", txtAvoF},
        {"Nome_Pai", txtNoPai},
        {"novo_nome", txtNovoNome},
        {"nacionalidade", txtNacionalidade},
        {"oregistro", cmbModulo},
        {"conjuge", txtConjuge},
        {"novonome", Text1},
        {"dt_evento", MaskEdBox1},
        {"termo_casamento", txtTermoCas},
        {"livro_casamento", txtLivroCas},
        {"folha_casamento", txtFolhaCas}};
    QMap<QString, QString> v;
    for (const auto &[nome, campo] : campos) v[nome] = aparado(campo);

    v["pa_ma"] = cmbPaiMae->texto().left(1).toLower();
    v["nome_averbado"] = nomeAverbado();
    v["pessoa"] = cmbQuem->texto() + ' ' + v["nome_averbado"] + ' ';
    const clsRegistros sexos =
        clsBaseRc(Banco::CA).Executa("SELECT sexo1, sexo2 FROM CASAMENTO WHERE nu_sequencia = ?", {m_casamento.id()});
    const auto fim = [&](const char *sexo, const char *semSexo) { return entradaDaLista({"o", "a"}, sexos[sexo], semSexo); };
    v["continuaNomeNoivos"] = nomeDepois(fim("sexo2", "a"), cmbNomeNOIVA, cmbNoivaVolta, {txtNoNoiva, txtNomeAdotadoNoiva}) +
                              nomeDepois(fim("sexo1", "o"), cmbNomeNoivo, cmbNoivoVolta, {txtNoNoivo, txtNomeAdotadoNoivo});
    if (const QString juiz = aparado(txtJuizCumprase); !juiz.isEmpty())
        v["Juizcumprase"] =
            ", com o respeitável `CUMPRA-SE` " + juiz + ", MM. Juiz(a) de Direito" + seHa(" da ", aparado(txtVaracumprase));
    poeClausulas(v);
    return v;
}

/// A birth that is annotated in place of its marriage takes the text that is meant for births.
TipoAverbacao frmAverbacoes::modelos()
{
    TipoAverbacao t = tipo();
    if (regraDoTipo(t.codigo).alvo == RegraAverbacao::Alvo::Casamento && alvo().destino == Destino::Nascimento)
        t.texto = t.auxiliar;
    return t;
}

void frmAverbacoes::Texto::gera(const QString &texto)
{
    campo->setText(texto);
    campo->moveCursor(QTextCursor::End); // where she writes on
    gerado = campo->texto().trimmed();
}

std::optional<QString> frmAverbacoes::Texto::continuacao() const
{
    const QString texto = campo->texto();
    if (!gerado || !texto.trimmed().startsWith(*gerado)) return {};
    const QString resto = texto.sliced(texto.indexOf(*gerado) + gerado->size());
    if (resto.trimmed().isEmpty()) return resto;
    if (gerado->isEmpty()) return {};
    if (resto[0].isSpace()) return resto;
    if (gerado->endsWith(':')) return ' ' + resto;
    return {}; // she may have lengthened a name or number
}

/// Corrected data may add a sentence that she has typed already, such as the new name: it stands there once.
static QString semRepetir(const QString &resto, const QString &gerado)
{
    const QString frases = resto + '.'; // she may have left out the last point
    for (qsizetype fim = frases.indexOf('.') + 1; fim > 0; fim = frases.indexOf('.', fim) + 1)
        if (gerado.endsWith(' ' + frases.left(fim).trimmed())) return resto.mid(fim);
    return resto;
}

void frmAverbacoes::Texto::segue(const QString &texto)
{
    const QString novo = QTextDocument(texto).toPlainText().trimmed(); // with the box's own line ends
    const std::optional<QString> resto = continuacao();
    if (!resto || novo == gerado) return;                      // set again, the box would lose her cursor
    if (novo.isEmpty() && !resto->trimmed().isEmpty()) return; // her words would lose their beginning
    gera(novo + semRepetir(*resto, novo));
    gerado = novo;
}

void frmAverbacoes::geraTexto()
{
    if (!temTipo() || !temAverbado()) return;
    const bool haTexto = !aparado(txtTextoAverba).isEmpty(); // the clerk may have corrected it: then No is the default
    if (!pergunta("Gera averbação?", haTexto ? Padrao::Nao : Padrao::Sim)) return;
    const QMap<QString, QString> valores = valoresDoTexto();
    for (Texto &texto : m_textos) texto.gera(preencheAverbacao(modelos().*texto.modelo, valores));
}

void frmAverbacoes::refazTextos()
{
    if (m_gravada || cmbAvTipo->indice() < 0 || !alvo().id()) return;
    const QMap<QString, QString> valores = valoresDoTexto();
    for (Texto &texto : m_textos) texto.segue(preencheAverbacao(modelos().*texto.modelo, valores));
}

/// "CAIO DIAS" does not stand in "CAIO DIAS LIMA", nor in "JOSE CAIO DIAS", where the names alone are in capitals.
static bool traz(const QString &texto, const QString &nome)
{
    const QString linha = texto.simplified();
    QString procurado = "(?<!\\w)(?i:" + QRegularExpression::escape(nome) + ")(?!\\w)";
    if (linha != linha.toUpper()) procurado = "(?<!\\p{Lu}{2} )" + procurado + "(?! (?!CPF|RG)\\p{Lu}{2})";
    return linha.contains(QRegularExpression(procurado, QRegularExpression::UseUnicodePropertiesOption));
}

/// The record takes the names from their boxes, so a text that she has corrected by hand may tell others.
bool frmAverbacoes::textoTemNomes()
{
    const QMap<QString, QString> valores = valoresDoTexto();
    const bool notaDosConjuges = chkNaNoiva->isChecked() || chkNaNoivo->isChecked();
    QStringList faltam;
    QWidget *primeiro = nullptr;
    for (ctlTexto *campo :
         {txtNoPessoaNa, txtNoNoivo, txtNoNoiva, txtNoPessoaOB, txtNoPaiMae, txtAvoM, txtAvoF, txtNoPai, txtNovoNome}) {
        const QString nome = campo->texto().simplified();
        const auto falta = [&](const Texto &texto) {
            const bool vale = texto.gerado && (texto.campo == txtTextoAverba || notaDosConjuges);
            return vale && traz(preencheAverbacao(modelos().*texto.modelo, valores), nome) && !traz(texto.campo->texto(), nome);
        };
        if (nome.isEmpty() || faltam.contains(nome) || std::ranges::none_of(m_textos, falta)) continue;
        faltam << nome;
        if (!primeiro) primeiro = campo;
    }
    if (faltam.isEmpty()) return true;
    if (pergunta("O texto não traz " + faltam.join(", ") + ", como os dados da averbação. Continua?", Padrao::Nao)) return true;
    foca(primeiro);
    return false;
}

static const char *const semRegistro = "Selecione o Registro a ser averbado!!";

/// Whose record it is. The text names them, so they are chosen before it is written.
bool frmAverbacoes::temAverbado()
{
    if (visivel(fraModulo) && cmbModulo->indice() < 0)
        return recusa("Selecione se essa averbação é para: Nascimento, Casamento ou Óbito", cmbModulo);
    const bool semNome = alvo().id() && nomeAverbado().isEmpty(); // a spouse, and only a birth was chosen
    if (visivel(frameNovo) && (cmbQuem->indice() < 0 || semNome))
        return recusa("Selecione se essa averbação é para o Contraente ou a Contraente(CASAMENTO) ou para "
                      "o(a)Registrando(a)(ÓBITO/NASCIMENTO)",
                      cmbQuem);
    return alvo().id() || recusa(semRegistro, alvo().termo);
}

bool frmAverbacoes::valida()
{
    if (!temTipo()) return false;
    if (!m_nascimento.id() && !m_casamento.id() && !m_obito.id()) return recusa(semRegistro, txtTermoNa);
    if (aparado(txtTextoAverba).isEmpty()) return recusa("Crie o Texto da Averbação!!", cmdGeraAverbacao);
    if (!temAverbado()) return false;
    if (chkNaNoiva->isChecked() && !m_noiva.id()) return recusa(semRegistro, m_noiva.pesquisa);
    if (chkNaNoivo->isChecked() && !m_noivo.id()) return recusa(semRegistro, m_noivo.pesquisa);
    if ((chkNaNoiva->isChecked() || chkNaNoivo->isChecked()) && aparado(txtTextoAverbaAux).isEmpty())
        return recusa("Digite o texto para o nascimento dos contraentes!!", txtTextoAverbaAux);
    return podeCausar(regraDoTipo(tipo().codigo).efeito);
}

/// An annotation that changes the record needs the right that its own window would ask for.
bool frmAverbacoes::podeCausar(RegraAverbacao::Efeito efeito)
{
    using enum RegraAverbacao::Efeito;
    if (efeito == Nenhum || (efeito == Filiacao && Acesso.NaAlteraRegistros == "S")) return true;
    if (efeito == Cancela && Acesso.*livroAverbado(alvo().destino).cancela == "S") return true;
    clsPermissao::MsgDeNaoPermitido();
    return false;
}

PedidoAverbacao frmAverbacoes::pedido()
{
    const RegraAverbacao::Efeito efeito = regraDoTipo(tipo().codigo).efeito;
    PedidoAverbacao p{
        {alvo().destino, alvo().id(), Averbacao::Quem(cmbQuem->indice()), txtTituloDaAvb->texto(), txtTextoAverba->texto()}};
    p.cancela = efeito == RegraAverbacao::Efeito::Cancela;
    if (efeito == RegraAverbacao::Efeito::Filiacao)
        p.filiacao = {txtNovoNome->texto(), NovaFiliacao::Lado(cmbPaiMae->indice()), txtNoPaiMae->texto(), txtAvoM->texto(),
                      txtAvoF->texto()};
    const QString auxiliar = aparado(txtTextoAverbaAux);
    for (const auto &[marca, id] : {std::pair(chkNaNoiva, m_noiva.id()), {chkNaNoivo, m_noivo.id()}})
        if (marca->isChecked())
            p.dosConjuges.append({Destino::Nascimento, id, Averbacao::Quem::Registrando, tipo().nome, auxiliar});
    return p;
}

void frmAverbacoes::grava()
{
    refazTextos();
    if (!valida() || !textoTemNomes()) return;
    PedidoAverbacao p = pedido();
    const Averbacao &a = p.averbacao;
    std::optional<Functions::MarcaRegistro> marca;
    const bool mudaRegistro = p.cancela || p.filiacao;
    if (mudaRegistro && m_abertaPorRegistro != std::pair(a.destino, a.id)) {
        // A birth's mark goes by its term, the others' by their key.
        const qint64 numero = a.destino == Destino::Nascimento ? Functions::Valor(registroAverbado(a.destino, a.id).termo) : a.id;
        marca.emplace(livroAverbado(a.destino).registro.banco, QString::number(numero));
        if (!*marca) return mensagem("Registro aberto em outro computador!!", Icone::Critico);
    }
    if (!pergunta("Confirma inclusão da Averbação?", p.cancela ? Padrao::Nao : Padrao::Sim)) return;
    if (pergunta("Deseja informar caixa e termo?", Padrao::Nao)) {
        const qint64 caixa = Functions::Valor(digita("Informe a CAIXA"));
        p.arquivo = {caixa, Functions::Valor(digita("Informe o TERMO"))};
    }
    m_gravada = arquivaAverbacao(p);
    if (!m_gravada) return;

    txtCaixaArq->setText(m_gravada->arquivo.rotulo());
    txtTextoAverba->setText(m_gravada->averbacao.texto);
    cmdAtivarSelo->setEnabled(true);
    cmdImprimirCertidao->setEnabled(!m_abertaPorRegistro);
    foca(cmdAtivarSelo);
    for (QWidget *fechado : QList<QWidget *>{cmdGravar, cmdGeraAverbacao, cmbAvTipo, cmdMostraTexto, SSTab1->widget(abaModulo)})
        fechado->setEnabled(false);
    mensagem("Averbação criada!!");
    const RegraAverbacao regra = regraDoTipo(tipo().codigo);
    if (regra.detalhes & RegraAverbacao::NovoNome && regra.efeito == RegraAverbacao::Efeito::Nenhum)
        mensagem("Esta averbação não muda o registro.\nCorrija nome e filiação na tela do registro de nascimento.");
    if (p.filiacao && m_gravada->outroGenitor)
        mensagem("Nascimento, profissão, documento, naturalidade e endereço ainda são os de quem constava antes " +
                 QString(p.filiacao->lado == NovaFiliacao::Lado::Pai ? "como pai" : "como mãe") +
                 ".\nCorrija-os na tela do registro de nascimento.");
}

void frmAverbacoes::ativaSelo()
{
    if (!m_gravada) return;
    const Averbacao &a = m_gravada->averbacao;
    const LivroAverbado &livro = livroAverbado(a.destino);
    const RegistroAverbado r = registroAverbado(a.destino, a.id);
    if (!r.id) return mensagem(livro.naoEncontrado);
    if (!m_gravada->cancelou && !RegistroGravado::emVigor(livro.registro.banco, a.id)) return;
    clsSelos::Ato ato{r.termo, r.livro, r.folha, {}, {}, m_gravada->id, true, {TipoRegistro::Nascimento, r.nome, r.nome2}};
    switch (a.destino) {
    case Destino::Nascimento: ato.descricao = "Averbação Nascimento de: " + r.nome; break;
    case Destino::Casamento:
        ato.descricao = "Averbação Casamento de:" + r.nome + " e " + r.nome2;
        ato.registrado.tipo = TipoRegistro::Casamento;
        break;
    case Destino::Obito:
        ato.descricao = "Averbação Óbito de:" + r.nome;
        ato.registrado.tipo = TipoRegistro::Obito;
        break;
    }
    clsSelos::ChamaTeleDeAtivaSelo(ato);
}

void frmAverbacoes::imprimeCertidao()
{
    if (!m_gravada) return;
    const Averbacao &a = m_gravada->averbacao;
    const auto comSeusSelos = ListaSelos::levaSelosDa(m_gravada->id);
    switch (a.destino) {
    case Destino::Nascimento: frmPesquisa::Abre(a.id, frmPesquisa::Tela::Completa, this); break;
    case Destino::Casamento: frmPesquisaCasamento::Abre(a.id, frmPesquisaCasamento::Tela::Depende, this); break;
    case Destino::Obito: frmPesquisaObito::Abre(a.id, frmPesquisaObito::Tela::Completa, this); break;
    }
}
