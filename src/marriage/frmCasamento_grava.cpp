#include "core/serventia.h"
#include "marriage/banns/habilitacao.h"
#include "marriage/frmCasamento.h"
#include <QApplication>

Casamento frmCasamento::digitado() const
{
    Casamento c{id(), valores(m_tabelas)};
    c.tabelas["CASAMENTO"]["nu_processo"] = numeroDoProcesso();
    m_nota.acerta(c.tabelas["CASAMENTO"]);
    return c;
}

qint64 frmCasamento::numeroDoProcesso() const { return Functions::Valor(txtNuProcesso->texto().remove('.').remove(',')); }

Casamento frmCasamento::atual() const { return m_gravado.com(digitado().tabelas); }

bool frmCasamento::Valida()
{
    QStringList erros;
    QWidget *onde = nullptr;
    const auto exige = [&](bool certo, const char *texto, QWidget *campo = nullptr) {
        if (certo) return;
        erros << texto;
        if (campo) onde = campo;
    };
    const auto plausivel = [](const ctlTexto *idade) {
        const qint64 anos = Functions::Valor(idade->texto()), minima = 21, maxima = 110;
        return anos <= 0 || (anos >= minima && anos <= maxima);
    };
    exige(plausivel(txtIdadePaiNoivo), "Idade do pai do noivo está incorreta!");
    exige(plausivel(txtIdadeMaeNoivo), "Idade da mãe do noivo está incorreta!");
    exige(plausivel(txtIdadePaiNoiva), "Idade do pai da noiva está incorreta!");
    exige(plausivel(txtIdadeMaeNoiva), "Idade da mãe da noiva está incorreta!");
    exige(!txtDtNasNoivo->errada(), "Erro na data de nascimento do noivo!");
    exige(!txtDtNasNoiva->errada(), "Erro na data de nascimento da noiva!");
    exige(!txtDtCasamento->vazio(), "Erro na data do casamento!\n\nDigite a data do Casamento!", txtDtCasamento);
    exige(!txtDtCasamento->errada(), "Erro na data de casamento!", txtDtCasamento);
    exige(!txtDtProcesso->errada(), "Erro na data do processo!", txtDtProcesso);
    exige(!txtDtHabilit->errada(), "Erro na data de habilitação!", txtDtHabilit);
    exige(!txtDtEdital->errada(), "Erro na data do edital!", txtDtEdital);
    exige(!txtDtDocReligioso->errada(), "Erro na data de Documentação do casamento religioso!", txtDtDocReligioso);
    // "Retornar" takes the focus without the field's own check.
    exige(txtHoraCerimonia->vazio() || !mudou(txtHoraCerimonia) || Functions::HoraValida(txtHoraCerimonia->texto()),
          "Informe a hora corretamente!", txtHoraCerimonia);
    exige(tipo() != TipoCasamento::Nenhum, semTipo, cmbTipoCasamento);
    exige(cmbSexo1->indice() >= 0, "Selecione o sexo do primeiro contraente");
    exige(cmbSexo2->indice() >= 0, "Selecione o sexo do segundo contraente");
    const bool processo = Acao != AcaoRegistro::Especial && !m_gravado.termo();
    for (const Contraente *c : {&m_noivo, &m_noiva}) {
        const auto mudaram = [&](const auto &...campos) { return (mudou(campos) || ...); };
        const bool julga = processo && mudaram(c->nascimento, c->idade, c->estadoCivil, c->supriIdade);
        if (const QString erro = julga ? erroNaIdade(*c) : QString(); !erro.isEmpty()) erros << erro;
    }
    if (erros.isEmpty()) erros = recusas(&onde);
    if (erros.isEmpty()) return true;
    mensagem(erros.join('\n'), Icone::Critico, "Inconsistências");
    if (onde) leva(onde);
    return false;
}

bool frmCasamento::temProcesso()
{
    const bool recebe = id() && recebeNumeros(m_gravado.tabelas["CASAMENTO"], digitado().tabelas["CASAMENTO"]);
    if (numeroDoProcesso() || copiadoDoLivro() || recebe || (id() && tipo() == TipoCasamento::HabilitacaoDeFora)) return true;
    recusa("O nro. do Processo não pode ser zero!");
    leva(txtNuProcesso);
    return false;
}

void frmCasamento::Confirma()
{
    if (!Valida()) return;
    if (Acao == AcaoRegistro::Novo) return Inclui();
    if (!temProcesso()) return;
    if (Acao == AcaoRegistro::Especial) return IncluiEspecial();
    if (pergunta("Confirma Alteração de Casamento?")) Altera();
}

void frmCasamento::Inclui()
{
    Casamento novo = digitado();
    const bool gravado = pergunta("Confirma inclusão de Casamento?") && incluiProcesso(novo);
    if (!gravado) {
        QApplication::beep();
        return mensagem("Inclusão não efetuada", Icone::Critico, "Cadastro de Casamento");
    }
    incluido(novo);
    const bool habilitadoFora = tipo() == TipoCasamento::HabilitacaoDeFora;
    if (Serventia::cobraCasamentoNaHora() && !habilitadoFora && tipo() != TipoCasamento::EditalDeFora)
        cobra(clsSelos::Momento::Entrada);
    QApplication::beep();
    if (m_gravado.processo() > 0) mensagem(QString::number(m_gravado.processo()), Icone::Informacao, "Número do Processo");
    if (Serventia::ofereceHabilitacaoNaEntrada()) ofereceHabilitacao();
    if (habilitadoFora) return mensagem("Cadastro de Habilitação de Fora executado com sucesso!");
    cmdDocumentos->click();
}

void frmCasamento::IncluiEspecial()
{
    Casamento novo = digitado();
    if (!pergunta("Confirma Inclusão de Casamento Especial?") || !incluiEspecial(novo)) return;
    incluido(novo);
    mensagem("Casamento Especial cadastrado com sucesso");
}

void frmCasamento::incluido(const Casamento &novo)
{
    marcaRegistro(Banco::CA, QString::number(novo.id));
    mostraGravado(novo);
}

void frmCasamento::ofereceHabilitacao()
{
    Casamento c = m_gravado;
    if (!pergunta("Habilita processo agora?") || !habilitaAgora(c)) return;
    mostraGravado(c);
    mensagem("Processo Habilitado com sucesso");
}

bool frmCasamento::Altera()
{
    Casamento c = digitado();
    if (!alteraCasamento(c, m_antes, [this] { averbacoes.grava(); })) return false;
    averbacoes.gravadas();
    mostraGravado(c);
    return true;
}
