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
/// First all questions, whose answers change `casamento` alone; then one bracket that stores it.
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
    bool mudaParaHoje();
    LivroCas escolheLivro() const;
    void perguntaAnteriores();
    void anotaCerimoniaReligiosa();
    bool numera(QVariantMap &muda, const QVariantMap &gravado);
    bool numeraComunicacoes();

    const TabelasRegistro &antes;
    const TelaDaRealizacao &tela;
    const QDate marcado = casamento["dt_casamento"].toDate(); ///< as the clerk typed it, before the term's day took its place
    bool pendente = false;                                    ///< she has changed something since the last store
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
    return true;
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

bool Realizacao::mudaParaHoje()
{
    const QDate hoje = Estacao::hoje();
    if (casamento["dt_casamento"].toDate() == hoje) return true;
    if (!::pergunta("** Este casamento não está marcado para hoje! **\n\nDeseja mudar a data do casamento para " +
                    textoData(hoje) + " ?"))
        return false;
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

/// A religious marriage tells the day of its ceremony in the remark, once.
void Realizacao::anotaCerimoniaReligiosa()
{
    const bool deFora = casamento.tipo() == TipoCasamento::HabilitacaoDeFora;
    const QDate celebracao = casamento["dt_inscr_religioso"].toDate();
    if (deFora && livro == LivroCas::Civil) {
        if (!celebracao.isValid()) return;
        // Its annulled term was a religious one by mistake.
        ato()["no_obs"] = comOutraCelebracao(casamento.texto("no_obs"), celebracao, {}) + ' ';
        ato()["dt_inscr_religioso"] = {};
        return;
    }
    const bool daqui =
        casamento.tipo() == TipoCasamento::Religioso && (casamento.processo() > 1 || Serventia::numeraControleECaixa());
    if (!deFora && !daqui) return;
    if (casamento["dt_inscr_religioso"].isNull()) ato()["dt_inscr_religioso"] = deFora ? marcado : Estacao::hoje();
    const QString celebrado = "Casamento Celebrado em: ", observacao = casamento.texto("no_obs");
    if (observacao.contains(celebrado, Qt::CaseInsensitive)) return;
    ato()["no_obs"] = (observacao + ' ' + celebrado + textoData(diasDoCasamento(ato()).celebracao)).trimmed() + ' ';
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
    if (!::pergunta("Confirma realização do casamento do tipo " + tiposDeCasamento()[int(casamento.tipo())] + "?")) return false;
    mudaParaHoje(); // the other types may keep their date
    livro = escolheLivro();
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
