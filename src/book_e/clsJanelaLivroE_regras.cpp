// The rules of a book E window's fields: checks before storing, exits, and moves from group to group.
#include "book_e/blocos.h"
#include "book_e/clsJanelaLivroE.h"
#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "core/printing/redacao.h"
#include "platform/Estacao.h"
#include <QAction>
#include <QKeyEvent>
#include <QScopedValueRollback>

Conferencia emBranco(QWidget *controle, const QString &mensagem)
{
    const auto *mascara = qobject_cast<ctlMascara *>(controle);
    return {controle, [=] { return mascara ? mascara->vazio() : textoDe(controle).trimmed().isEmpty(); }, mensagem};
}

static bool malDigitada(const ctlData *caixa) { return !caixa->vazio() && !caixa->data().isValid(); } // "IG" is none in book E

Conferencia dataInvalida(ctlData *caixa, const QString &mensagem)
{
    return {caixa, [=] { return malDigitada(caixa); }, mensagem};
}

/// More digits than the registration number has room for would be cut there.
static Conferencia numeroInvalido(ctlTexto *caixa, int digitos, const QString &mensagem)
{
    return {caixa, [=] { return Functions::Valor(caixa->texto()) <= 0 || mdFuncoes::SoNumeros(caixa->texto()).size() > digitos; },
            mensagem};
}

SaidaDeData saidaDeNascimento(ctlData *caixa, ctlTexto *idade)
{
    return {caixa, "Data do nascimento inválida!", "Data do Nascimento maior que atual!", idade};
}

QList<Conferencia> clsJanelaLivroE::confereDataDoRegistro() const
{
    return {dataInvalida(mskDtRegistro), emBranco(mskDtRegistro, " O campo Data do Registro está em Branco. Favor Informar!")};
}

void clsJanelaLivroE::descreve(const DescricaoLivroE &descricao, const CamposLivroE &campos, const RegrasLivroE &regras)
{
    m_descricao = descricao;
    cmdRegistraAto->setText(descricao.registraAto);
    tlbMenu->botao("imagens")->setToolTip(descricao.dicaImagens);
    tlbMenu->botao("fechar")->setToolTip(descricao.dicaSair);

    m_campos = campos;
    m_campos.quadros << fraDadosRegistro;
    m_campos.colunas = Ligacoes{{tipo().termo, txtCdRegistro, Forma::Texto},
                                {tipo().livro, txtNuLivro, Forma::Texto},
                                {tipo().folha, txtNuFolha, Forma::Texto},
                                {tipo().data, mskDtRegistro, Forma::Data}} +
                       campos.colunas;

    constexpr int digitosDoTermo = 7, digitosDoLivro = 5, digitosDaFolha = 3;
    m_conferencias = {emBranco(txtCdRegistro, "O campo Número Termo está em Branco. Favor Informar!"),
                      numeroInvalido(txtCdRegistro, digitosDoTermo, "Número Termo inválido!"),
                      emBranco(txtNuLivro, " O campo  Número do Livro está em Branco. Favor Informar!"),
                      numeroInvalido(txtNuLivro, digitosDoLivro, "Número Livro inválido!"),
                      emBranco(txtNuFolha, " O campo Número Folha está em Branco. Favor Informar!"),
                      numeroInvalido(txtNuFolha, digitosDaFolha, "Número Folha inválido!")};
    m_conferencias << regras.conferencias;
    for (const Ligacao &campo : campos.colunas) {
        if (campo.forma != Forma::Cpf) continue;
        const auto *cpf = static_cast<const ctlMascara *>(campo.controle);
        m_conferencias << Conferencia{campo.controle, [=, this] { return cpfIncompleto(cpf) && !comoGravado(cpf); }, erroNoCpf};
    }
    for (const SaidaDeData &saida : regras.datas) ligaData(saida);
    for (const Salto &salto : regras.saltos) m_saltos[salto.campo] = salto;
}

// Exits

bool clsJanelaLivroE::digitando() const { return editando() && !m_conduzindo; }

bool clsJanelaLivroE::comoGravado(const QWidget *campo) const
{
    return m_estado == Estado::Alterando && m_gravados.contains(campo) && m_gravados[campo] == textoDe(campo);
}

void clsJanelaLivroE::regraDeSaida(QWidget *campo, std::function<bool()> regra)
{
    if (auto *data = qobject_cast<ctlData *>(campo)) data->semRegraDeSaida();
    m_saidas[campo] = std::move(regra);
    aoSair(campo, [this, campo] {
        if (digitando() && !saiDe(campo)) voltaFoco(campo);
    });
}

bool clsJanelaLivroE::saiDe(QWidget *campo)
{
    if (const auto regra = m_saidas.value(campo)) return regra();
    auto *data = qobject_cast<ctlData *>(campo);
    return !data || !data->temRegraDeSaida() || data->AjustaAno();
}

void clsJanelaLivroE::conduz(QWidget *campo)
{
    const QScopedValueRollback conduzindo(m_conduzindo, true);
    foca(campo);
}

void clsJanelaLivroE::ligaLugar()
{
    txtCdRegistro->soDigitos();
    txtNuLivro->maiusculas();
    txtNuFolha->maiusculas();
    for (const auto &numero : {std::pair(txtCdRegistro, 6), {txtNuFolha, 3}})
        regraDeSaida(numero.first, [numero] {
            numero.first->setText(numeroComZeros(numero.first->texto(), numero.second));
            return true;
        });
    regraDeSaida(txtNuLivro, [this] {
        if (!txtNuLivro->texto().contains('E')) txtNuLivro->setText(numeroComZeros(txtNuLivro->texto(), 3) + " E");
        return true;
    });
    regraDeSaida(mskDtRegistro, [this] {
        if (mskDtRegistro->vazio()) mskDtRegistro->setData(Estacao::hoje());
        const bool inteira = !mskDtRegistro->texto().contains('_'); // else she sees first how its year was completed
        return mskDtRegistro->AjustaAno() && inteira;
    });
}

void clsJanelaLivroE::ligaData(const SaidaDeData &saida)
{
    ctlData *caixa = saida.caixa;
    const auto poeIdade = [this, caixa, idade = saida.idade] {
        if (!idade || comoGravado(caixa)) return; // the age at the time of the act
        idade->setText(caixa->vazio() ? "" : QString::number(Functions::CalculaIdade(caixa->data(), Estacao::hoje())));
    };
    regraDeSaida(caixa, [=] {
        const bool futura = !saida.futura.isEmpty() && caixa->data() > Estacao::hoje();
        const bool recusada = futura || malDigitada(caixa);
        if (recusada) mensagem(futura ? saida.futura : saida.invalida, Icone::Critico);
        const QDate digitada = caixa->data();
        caixa->setData(recusada ? QDate() : digitada);
        poeIdade();
        if (saida.depois) saida.depois(digitada);
        return !recusada;
    });
    if (!saida.idade) return;
    saida.idade->soDigitos();
    regraDeSaida(saida.idade, [=] {
        if (caixa->data().isValid() && caixa->data() < Estacao::hoje()) poeIdade();
        return true;
    });
}

// Moves

bool clsJanelaLivroE::aoTeclar(QKeyEvent *tecla)
{
    QWidget *campo = focusWidget();
    const bool enter = tecla->key() == Qt::Key_Return || tecla->key() == Qt::Key_Enter;
    const bool avanca = tecla->key() == Qt::Key_Tab || (enter && !qobject_cast<QPushButton *>(campo));
    if (!avanca || (tecla->modifiers() & ~Qt::KeypadModifier)) return false;
    const Salto salto = m_saltos.value(campo);
    QWidget *destino = salto.alvo();
    if (!destino) return false;
    const bool aceito = saiDe(campo);
    conduz(aceito || !salto.soAceito ? destino : campo);
    return true;
}
