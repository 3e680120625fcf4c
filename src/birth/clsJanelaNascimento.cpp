#include "birth/clsJanelaNascimento.h"
#include "birth/nascimento.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include <QRegularExpression>

clsJanelaNascimento::clsJanelaNascimento(const char *nome, const QString &legenda) : clsJanelaRegistro(nome, legenda)
{
    txtNumeroMatricula->setText(semMatricula);
    txtNumeroMatricula->setReadOnly(true); // it follows from the others
    txtNumeroMatricula->setFocusPolicy(Qt::ClickFocus);
    aoEntrar(txtNumeroMatricula, [this] { QTimer::singleShot(0, txtNumeroMatricula, &QLineEdit::selectAll); }); // to be copied
    lblRegistroCancelado->setText("*Registro Cancelado*");
    lblRegistroCancelado->setStyleSheet("color: #b3261e; font-weight: bold");
    lblRegistroCancelado->hide();
}

void clsJanelaNascimento::ligaLugar(ctlTexto *termo, ctlTexto *livro, ctlTexto *folha)
{
    termo->soDigitos();
    const auto limpa = [](ctlTexto *campo, const char *sinais) {
        campo->setText(campo->texto().trimmed().remove(QRegularExpression(sinais)));
    };
    aoSair(termo, [=] { limpa(termo, "[,. ]"); });
    aoSair(folha, [=] { limpa(folha, "[,.]"); });
    aoSair(livro, [=, this] {
        limpa(livro, "[,.]");
        if (Acao != 2) livro->setText(comLetra(livro->texto()));
    });
}

void clsJanelaNascimento::ligaNascimento(ctlMascara *data, Faz depois)
{
    aoSair(data, [=] {
        if (!data->texto().contains("IG")) data->setText(clsRotinas::AjustaAno(data->texto()));
        if (depois) depois();
    });
}

void clsJanelaNascimento::ligaDNV(ctlTexto *numero, ctlLista *extraviadas)
{
    extraviadas->setFocusPolicy(Qt::NoFocus);
    ao(numero, [=, this] {
        const QString procura = numero->texto().trimmed();
        if (procura.isEmpty() || !numero->hasFocus()) return; // a stored term that is loaded warns nobody
        extraviadas->limpa();
        for (const char *titulo : {"D.N.V. Extraviada(s)!", "************************"}) extraviadas->acrescenta(titulo);
        clsBaseRc base;
        for (const auto &perdida :
             base.Executa("SELECT NU_DNV_DO FROM SISTEMA_DNV_DO WHERE instr(NU_DNV_DO, ?) AND TP_DNV_DO = 0", {procura}))
            extraviadas->acrescenta(perdida["NU_DNV_DO"]);
        extraviadas->setGeometry(
            {numero->mapTo(this, QPoint(0, numero->height())), QSize(190, extraviadas->sizeHint().height())});
        extraviadas->raise();
        extraviadas->setVisible(extraviadas->count() > 2);
    });
    aoSair(numero, [=] { extraviadas->hide(); });
}

void clsJanelaNascimento::proximoFilho(const Tabelas &tabelas, bool gemeo)
{
    static const QStringList doFilho{"cd_registro", "nu_livro",      "nu_folha",       "cd_frenteverso", "cd_posicao",
                                     "nu_dn",       "no_pessoa",     "nu_cpf",         "cd_sexo",        "nu_peso",
                                     "nu_ord_fili", "ho_nascimento", "nu_matriculaCNJ"};
    for (const Ligacao &c : tabelas[0].campos)
        if (doFilho.contains(c.coluna) || (!gemeo && !qstrcmp(c.coluna, "dt_nascimento"))) c.esvazia();
}

QStringList clsJanelaNascimento::errosDoNascimento(const ctlMascara *data, const ctlMascara *hora)
{
    QStringList erros;
    const auto ignorado = [](const ctlMascara *campo) { return campo->vazio() || campo->texto().contains("IG"); };
    if (!ignorado(data) && !Functions::Data(data->texto()).isValid()) erros << "Erro na data de Nascimento!";
    if (ignorado(hora)) return erros;
    const QString texto = hora->texto();
    const bool inteira = !texto.contains('_');
    if (!inteira || !QTime::fromString(texto.left(2), "HH").isValid())
        erros << "Erro no horário. A hora deverá ser entre 00 até 23";
    if (inteira && !QTime::fromString(texto.right(2), "mm").isValid())
        erros << "Erro no horário. Os minutos deverão ser entre 00 até 59";
    return erros;
}
