#include "birth/ClassNas.h"
#include "birth/frmGemeosCad.h"
#include "birth/frmNascimento.h"
#include "birth/papers/formularios.h"
#include "birth/papers/termoNascimento.h"
#include "birth/papers/valoresNascimento.h"
#include "core/printing/frmImpressora.h"
#include "core/serventia.h"

/// What one office prints in a box at the end of a book page; nothing when the clerk calls the print off.
static std::optional<QString> pedeMensagemDiversa()
{
    constexpr int limite = 140;
    for (;;) {
        const QString texto = digita("Digite a mensagem Diversa!", "Vessora").trimmed();
        if (texto.isEmpty()) return texto;
        if (texto.size() >= limite) {
            mensagem("A frase ultrapassa 140 letras!", Icone::Critico);
            continue;
        }
        const Resposta resposta = perguntaOuCancela("Imprime a mensagem: \n'" + texto + "'\nNo livro??");
        if (resposta == Resposta::Cancelar) return std::nullopt;
        return resposta == Resposta::Sim ? texto : QString();
    }
}

Valores frmNascimento::valoresImpressos()
{
    return valoresNascimento({id(), paraPapel(digitado()), janela<frmGemeosCad>()->nomes()}, selos.numerosParaPapel(),
                             averbacoes.marcadas());
}

void frmNascimento::imprimeSemModelo(Impresso qual)
{
    const bool livro = qual == Impresso::Livro;
    const QString direito = livro ? Acesso.NaImpriLivro : Acesso.NaImpriCertidao;
    if (!podeImprimir(direito, Banco::NA, id()) || !selos.ValidaSelo()) return;
    const bool emRelatorio = Serventia::imprimeNascimentoEmRelatorio();
    if (emRelatorio && !id()) return mensagem("O registro não foi salvo, número de termo = 0");
    if (emRelatorio && !imprimeSemODigitado()) return;
    naImpressora(this, cmdRetorna, [&] {
        if (emRelatorio) return mostraRelatorio(qual);
        if (ImprimeNascimento(qual)) anotaImpressao(qual);
    });
}

void frmNascimento::anotaImpressao(Impresso qual) const
{
    ClassNas::GravaLog(comoGravado()["cd_registro"].toLongLong(),
                       qual == Impresso::Livro ? "IMPRESSÃO LIVRO" : "IMPRESSÃO CERTIDÃO");
}

void frmNascimento::mostraRelatorio(Impresso qual) const
{
    const Nascimento n = leNascimento(id());
    if (!n.id) return;
    constexpr bool gratuito = true; // the law makes the first certificate free
    const auto anota = [&] { anotaImpressao(qual); };
    if (qual == Impresso::Livro)
        ClassNas::ChamaLivroZelbra(n, anota);
    else
        ClassNas::ChamaCertidaoZelbra(n, gratuito, anota);
}

bool frmNascimento::termoCompleto() const
{
    if (!lugarCompleto(txtCdRegistro->texto().toLongLong(), txtNuLivro->texto(), txtNuFolha->texto())) return false;
    const std::pair<bool, const char *> faltas[] = {
        {declarante() == Declarante::Nenhum, "Informe a pessoa declarante deste termo!"},
        {declaracao() == Declaracao::Nenhuma, "Informe o tipo da declaração deste termo!"},
        {mskDtNascimento->vazio(), "Informe a data de nascimento deste termo!"},
        {mskDtRegistro->vazio(), "Informe a data de registro deste termo!"}};
    for (const auto &[falta, aviso] : faltas) {
        if (!falta) continue;
        QApplication::beep();
        mensagem(aviso, Icone::Critico);
        return false;
    }
    return true;
}

bool frmNascimento::ImprimeNascimento(Impresso qual)
{
    const LeiauteNascimento *leiaute = leiauteNascimento();
    if (!leiaute) return false;
    const bool livro = qual == Impresso::Livro;
    const std::optional<QString> MensagemDiversa = livro && leiaute->mensagem ? pedeMensagemDiversa() : QString();
    const Valores v = valoresImpressos();
    if (!MensagemDiversa || !termoCompleto() || !datasImprimiveis(v)) return false;
    if (leiaute->confirma) {
        QApplication::beep();
        if (!pergunta(livro ? "Confirma impressão do LIVRO?" : "Confirma impressão da CERTIDÃO?")) return false;
    }
    const bool somenteTexto = Impressora.somenteTexto();
    const TextoImpresso texto =
        livro ? assentoNascimento(v, *leiaute, somenteTexto, *MensagemDiversa) : certidaoNascimento(v, *leiaute, somenteTexto);
    const Ampulheta espera;
    texto.imprime();
    return true;
}

void frmNascimento::ImprimeLivroZelbra()
{
    rotina([&] {
        if (!podeImprimir(Acesso.NaImpriLivro, Banco::NA, id()) || !escolheImpressora(this)) return;
        if (!livroZelbra(valoresImpressos())) return;
        if (Acesso.NaGeraLog == "S") ClassNas::GravaLog(comoGravado()["cd_registro"].toLongLong(), "IMPR.LIVRO");
    });
}
