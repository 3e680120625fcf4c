#include "birth/frmGemeosCad.h"
#include "birth/frmNascimento.h"
#include "birth/inclusao.h"
#include "core/Functions.h"
#include "core/serventia.h"
#include "core/sessao.h"

bool frmNascimento::Valida()
{
    if (Acao == AcaoRegistro::Novo) mskDtRegistro->setData(Estacao::hoje()); // it may have stood open overnight
    QStringList erros;
    const auto exige = [&](bool certo, const char *texto) {
        if (!certo) erros << texto;
    };
    const auto preenchido = [](const ctlTexto *campo) { return !campo->texto().trimmed().isEmpty(); };
    const QDate registro = mskDtRegistro->data();
    exige(cmbParto->indice() >= 0, "Favor informar se o Registro  é Tardio ou Não");
    exige(preenchido(txtNoPessoa), "Nome da pessoa a registrar está em branco !!!");
    erros << errosDoNascimento();
    exige(cmbSexo->indice() >= 0, "O sexo está em branco !!!");
    exige(preenchido(txtNoMae), "O nome da mãe está em branco !!!");
    exige(registro.isValid(), "Digite a data do Registro!!");
    exige(!registro.isValid() || mskDtNascimento->data() <= registro, "A data de nascimento está MAIOR que a data de registro !");
    exige(declaracao() != Declaracao::Analfabeto || preenchido(txtNome2),
          "Digite o nome da pessoa que irá assinar pelo(a) declarante!");
    QWidget *primeiro = nullptr;
    if (erros.isEmpty()) erros = recusas(&primeiro);
    if (erros.isEmpty()) return true;
    mensagem(erros.join('\n'), Icone::Critico, "Inconsistências");
    if (!errosDoNascimento().isEmpty()) primeiro = mskDtNascimento;
    if (cmbParto->indice() < 0) primeiro = cmbParto;
    if (primeiro) foca(primeiro);
    return false;
}

bool frmNascimento::confirmado()
{
    if (Acao == AcaoRegistro::Alteracao) return pergunta("Confirma Alteração???", "Manutenção de Nascimento");
    return pergunta(QString("Confirma Inclusão de Nascimento %1?").arg(Acao == AcaoRegistro::Especial ? "Especial" : "Novo"));
}

TabelasRegistro frmNascimento::digitado() const
{
    TabelasRegistro t = valores(tabelas);
    if (chkDNVInexistente->isChecked()) t["NASCIMENTO"]["nu_dn"] = {};
    if (!habilitado(fraPrimeira)) semTestemunha(t, 1);
    if (!habilitado(fraSegunda)) semTestemunha(t, 2);
    return t;
}

bool frmNascimento::grava()
{
    completaDeclarante();
    Nascimento n{id(), digitado(), janela<frmGemeosCad>()->nomes(), gemeosGravados};
    if (Acao == AcaoRegistro::Alteracao) {
        if (!alteraNascimento(n, antes, "ALTERAÇÃO.REG.NASC.", [this] { averbacoes.grava(); })) return false;
        gravado(n);
        marcaRegistro(Banco::NA, txtCdRegistro->texto()); // its term may be another now
        return true;
    }
    const bool especial = Acao == AcaoRegistro::Especial;
    if (!incluiNascimento(n, especial ? Lugar::Digitado : Lugar::Proximo,
                          especial ? "INCLUSÃO.REG.NASC.Especial" : "INCLUSÃO.REG.NASC.Novo"))
        return false;
    gravado(n);
    marcaRegistro(Banco::NA, txtCdRegistro->texto());
    if (!especial) ofereceImpressao();
    return true;
}

void frmNascimento::gravado(const Nascimento &n)
{
    Acao = AcaoRegistro::Alteracao;
    ::carrega(tabelas, n.tabelas);
    txtID->setText(QString::number(n.id));
    antes = digitado();
    janela<frmGemeosCad>()->setNomes(n.gemeos);
    gemeosGravados = n.gemeos;
    selos.mostra(txtCdRegistro->texto(), txtNuLivro->texto(), txtNuFolha->texto());
    averbacoes.gravadas();
    digitadoGravado();
    reconheceCopias();
    mostraContaDeGemeos();
    cmdConfirma->setText("&Confirma Alteração");
    ajustaBotoes();
}

/// In offices that print without models.
void frmNascimento::ofereceImpressao()
{
    const QString titulo = "Cadastro de Nascimentos";
    if (!cmdCertidao->isEnabled() || cmdCertidao->isHidden() || !pergunta("Imprime certidão?", titulo)) return;
    cmdCertidao->click();
    if (!Serventia::ofereceLivroAposCertidao() || !pergunta("Imprime Livro?", titulo)) return;
    imprimeSemModelo(Impresso::Livro); // tells a clerk without the right, whose button is off
    if (!pergunta("Abre outra tela para Novo Registro?", titulo)) return;
    descarrega();
    QTimer::singleShot(0, qApp, na_cadastro_Click); // once this window's modal loop has ended
}
