#include "annotations/livros.h"
#include "core/records/destinos.h"
#include "core/records/ligacao.h"
#include "core/records/observacoes.h"
#include "core/serventia.h"
#include "marriage/casamento_linhas.h"
#include "marriage/classCas.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"
#include "reference/cartorios.h"
#include <QApplication>

namespace {
/// First all questions, whose answers change `casamento` alone; then one transaction that stores it.
class Realizacao {
public:
    Realizacao(const Casamento &processo, const TabelasRegistro &antes, const TelaDaRealizacao &tela)
        : casamento(processo), antes(antes), tela(tela)
    {
    }
    bool pergunta();
    bool grava();

    Casamento casamento;
    NovasAnotacoes anotacoes;

private:
    QVariantMap &ato() { return casamento.tabelas["CASAMENTO"]; }
    bool recusa(const QString &texto, const char *coluna = nullptr) const;
    bool realizavel() const;
    void perguntaProcuradores();
    bool perguntaHabilitacao();
    bool naIgreja() const;
    QDate celebracao() const { return casamento["dt_inscr_religioso"].toDate(); }
    bool temCelebracao() const;
    bool confirma() const;
    bool mudaParaHoje();
    LivroCas escolheLivro() const;
    void perguntaAnteriores();
    void anotaCerimoniaReligiosa();
    bool numera(QVariantMap &muda, const QVariantMap &gravado);
    bool numeraComunicacoes();

    const TabelasRegistro &antes;
    const TelaDaRealizacao &tela;
    bool pendente = false; ///< the clerk has changed something since the last store
    LivroCas livro = LivroCas::Civil;
    QList<const Anterior *> comunicados;
};

bool Realizacao::recusa(const QString &texto, const char *coluna) const
{
    desfazTransacao();
    mensagem(texto, Icone::Critico);
    if (coluna && tela.foca) tela.foca(coluna);
    return false;
}

bool Realizacao::realizavel() const
{
    if (!casamento.id || (!casamento.processo() && casamento.tipo() != TipoCasamento::HabilitacaoDeFora))
        return recusa("Sem número de Processo!!");
    if (casamento.termo() > 0) return recusa("Casamento já realizado!!");
    if (casamento.tipo() == TipoCasamento::Nenhum) return recusa("Selecione o tipo de casamento!", "cd_tipo_cas");
    if (tela.dataErrada) return recusa("Erro na data do Casamento!", "dt_casamento");
    if (!casamento["dt_casamento"].toDate().isValid()) return recusa("Data do casamento em branco!", "dt_casamento");
    if (casamento.tipo() == TipoCasamento::Civil && casamento.texto("ho_casamento").isEmpty())
        return recusa("O horário do casamento está em branco!", "ho_casamento");
    return casamento.tipo() != TipoCasamento::Religioso || temCelebracao();
}

/// Of a "Habilitação  de Fora" only the clerk's choice of the book tells.
bool Realizacao::naIgreja() const
{
    const bool deFora = casamento.tipo() == TipoCasamento::HabilitacaoDeFora;
    return deFora ? livro == LivroCas::Auxiliar : casamento.tipo() == TipoCasamento::Religioso;
}

/// The certificate tells the day of the ceremony in church, and only the clerk knows it.
bool Realizacao::temCelebracao() const
{
    const bool celebrado = celebracao().isValid() && celebracao() <= Estacao::hoje();
    return celebrado || recusa(pedeDataReligiosa, "dt_inscr_religioso");
}

void Realizacao::perguntaProcuradores()
{
    QVariantMap &complemento = casamento.tabelas["CA_COMPLEMENTO"];
    for (const auto &[quem, texto] :
         {std::pair<QString, QString>{"noivo", "O noivo irá casar através de seu(sua) procurador(a)?"},
          {"noiva", "A noiva irá casar através de seu(sua) procurador(a)?"}}) {
        const QString coluna = "no_procurador_" + quem;
        const bool analfabeto = complemento.value(quem + "_analfa").toInt() == 1; // then the box names who signs instead
        if (complemento.value(coluna).toString().trimmed().isEmpty() || analfabeto) continue;
        if (!::pergunta(texto)) complemento[coluna] = " ";
    }
}

bool Realizacao::perguntaHabilitacao()
{
    if (casamento.tipo() == TipoCasamento::HabilitacaoDeFora || !casamento["dt_habilitacao"].isNull()) return true;
    if (!::pergunta("Processo não habilitado, deseja habilitar agora?")) return false;
    ato()["dt_habilitacao"] = Estacao::hoje();
    return true;
}

/// Names the day in church, which may have been typed weeks before a ceremony that was then put off.
bool Realizacao::confirma() const
{
    const QString tipo = tiposDeCasamento()[int(casamento.tipo())];
    return ::pergunta("Confirma realização do casamento do tipo " + tipo + '?' +
                      (naIgreja() ? "\nCelebrado em " + textoData(celebracao()) + '.' : QString()));
}

bool Realizacao::mudaParaHoje()
{
    const QDate hoje = Estacao::hoje(), marcado = casamento["dt_casamento"].toDate();
    if (marcado == hoje) return true;
    const bool marcavaCerimonia = naIgreja() && marcado <= celebracao(); // no term could be entered before it
    const QString naoEHoje = "** Este casamento não está marcado para hoje! **\n\nDeseja mudar a data do casamento para ";
    if (!marcavaCerimonia && !::pergunta(naoEHoje + textoData(hoje) + " ?")) return false;
    ato()["dt_casamento"] = hoje;
    return true;
}

LivroCas Realizacao::escolheLivro() const
{
    if (casamento.tipo() == TipoCasamento::Civil) return LivroCas::Civil;
    if (casamento.tipo() != TipoCasamento::HabilitacaoDeFora) return LivroCas::Auxiliar;
    for (;;) {
        const QString resposta =
            digita("Digite:\nR para Casamento (R)eligioso ou\nC para Casamento (C)ivil e clique em OK").trimmed().toUpper();
        if (resposta == "C") return LivroCas::Civil;
        if (resposta == "R") return LivroCas::Auxiliar;
        if (!resposta.isEmpty()) continue;
        QApplication::beep();
        mensagem("ATENÇÃO PARA A PROXIMA PERGUNTA!!");
    }
}

/// Our own records are annotated, the others' offices are told by letter.
void Realizacao::perguntaAnteriores()
{
    for (const Anterior &anterior : anteriores()) {
        if (anterior.nascimento) completaCartorio(anterior, ato());
        const qint64 codigo = casamento[anterior.cartorio].toLongLong();
        if (eNossoCartorio(codigo, casamento[anterior.nacional].toLongLong()))
            anotacoes.pergunta(casamento, anterior);
        else if (cartorio(codigo).RecordCount())
            comunicados << &anterior;
    }
}

/// A marriage in church tells the day of its ceremony in the remark, once. On any other it would read as the marriage's own day.
void Realizacao::anotaCerimoniaReligiosa()
{
    const QString observacao = casamento.texto("no_obs");
    const bool deFora = casamento.tipo() == TipoCasamento::HabilitacaoDeFora;
    if (!naIgreja()) {
        const QString sem = comOutraCelebracao(observacao, celebracao(), {});
        if (sem != observacao) ato()["no_obs"] = sem + ' ';
        if (deFora) ato()["dt_inscr_religioso"] = {}; // its annulled term was a religious one by mistake
        return;
    }
    if (!deFora && casamento.processo() <= 1 && !Serventia::numeraControleECaixa()) return;
    const QString celebrado = "Casamento Celebrado em: ";
    if (observacao.contains(celebrado, Qt::CaseInsensitive)) return;
    ato()["no_obs"] = (observacao + ' ' + celebrado + textoData(celebracao())).trimmed() + ' ';
}

bool Realizacao::pergunta()
{
    if (casamento.tipo() == TipoCasamento::EditalDeFora) {
        QApplication::beep();
        return recusa("Este Tipo Casamento não pode ser realizado!");
    }
    pendente =
        std::ranges::any_of(mudancasDoCasamento(casamento, antes), [](const QVariantMap &linha) { return !linha.isEmpty(); });
    perguntaProcuradores();
    if (!realizavel() || (pendente && tela.valida && !tela.valida()) || !perguntaHabilitacao()) return false;
    if (casamento.tipo() == TipoCasamento::Civil && !mudaParaHoje()) return false;
    livro = escolheLivro();
    if ((naIgreja() && !temCelebracao()) || !confirma()) return false;
    mudaParaHoje(); // the other types may keep their date
    perguntaAnteriores();
    anotaCerimoniaReligiosa();
    return true;
}

/// Adds the next free place, its registration number and the archive box to what is written.
bool Realizacao::numera(QVariantMap &muda, const QVariantMap &gravado)
{
    classCas contadores;
    if (!contadores.le()) return recusa("Erro na captura de novos números ! ");
    const auto colunas = [&](const ProximoLugar &lugar) {
        return QVariantMap{{"nu_registro", lugar.Registro},
                           {"nu_livro", lugar.livro(livro == LivroCas::Civil ? "B" : "B AUX")},
                           {"nu_folha", lugar.folha()},
                           {"cd_frenteverso", lugar.FrenteVerso}};
    };
    const auto ocupado = [&](const ProximoLugar &lugar) { return !jaCadastrado(livroCasamentos(), colunas(lugar)).isEmpty(); };
    muda.insert(colunas(contadores.tomaLugar(livro, ocupado)));
    contadores.toma("nu_feitos");
    if (Serventia::numeraControleECaixa() && casamento.tipo() != TipoCasamento::HabilitacaoDeFora)
        muda["nu_caixa_processo"] = contadores.tomaCaixa();
    QVariantMap agora = gravado;
    agora.insert(muda);
    muda["nu_matriculaCNJ"] = novaMatricula(livroCasamentos(), agora);
    return contadores.grava();
}

bool Realizacao::numeraComunicacoes()
{
    QVariantMap numeros;
    for (const Anterior *anterior : comunicados)
        numeros[anterior->numeroDaCarta] = proximoNumero(Banco::RC, "SISTEMA_CONFIG", "nu_comunic");
    casamento.tabelas["CA_COMPLEMENTO"].insert(numeros);
    return numeros.isEmpty() || gravaLinha("CA_COMPLEMENTO", casamento.id, numeros, livroCasamentos().chave);
}

bool Realizacao::grava()
{
    const LivroRegistro &casamentos = livroCasamentos();
    TabelasRegistro muda = mudancasDoCasamento(casamento, antes);
    clsTransacao t({Banco::RC, Banco::NA, Banco::CA, Banco::FI});
    if (!t.aberta()) return false;
    const QVariantMap gravado = leLinha("CASAMENTO", casamento.id, casamentos.chave);
    if (gravado.isEmpty()) return erroGravando(casamentos.tabelas[0].erro, casamentos.tituloDoErro); // deleted meanwhile
    if (gravado[casamentos.termo].toLongLong() > 0) return recusa("Casamento já realizado!!");
    if (gravado[casamentos.situacao].toInt() != registroEmVigor) return recusa("Registro já cancelado!!");

    const QVariantMap digitado = muda["CASAMENTO"]; // still without the term
    if (!numera(muda["CASAMENTO"], gravado) || !gravaTabelas(casamentos, casamento.id, muda)) return false;
    if (pendente && (!numeraProcessoDaqui(casamento.id, gravado, digitado) || !acompanhaEdital(casamento.id, gravado)))
        return false;
    if (tela.junto) tela.junto();
    casamento = leCasamento(casamento.id);
    if (pendente) classCas::GravaLog(casamento.processo(), alteracaoDeProcesso);
    classCas::GravaLog(casamento.termo(), "REALIZAÇÃO CASAM.");
    return anotacoes.grava(casamento) && numeraComunicacoes() && t.grava();
}
} // namespace

bool realizaCasamento(Casamento &c, const TabelasRegistro &antes, const TelaDaRealizacao &tela)
{
    Realizacao realizacao(c, antes, tela);
    if (!realizacao.pergunta() || !realizacao.grava()) return false;
    c = realizacao.casamento;
    if (tela.mostra) tela.mostra(realizacao.casamento);
    mensagem("Casamento realizado com sucesso!");
    realizacao.anotacoes.avisa(c);
    return true;
}
