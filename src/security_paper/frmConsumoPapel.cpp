#include "security_paper/frmConsumoPapel.h"
#include "core/windows/recusa.h"
#include "security_paper/frmNumPapel.h"
#include <QApplication>

using namespace PapelSeguranca;

void perguntaPapelDeSeguranca(const Certidao &certidao, QWidget *dono)
{
    QString texto = "Deseja informar o Número do papel de Segurança?";
    if (const QString folha = folhaDeHoje(certidao.registro); !folha.isEmpty()) // it may still lie in the printer
        texto.prepend("Hoje já foi informado o papel " + folha + " para este registro.\n");
    if (pergunta(texto)) nova<frmConsumoPapel>(certidao)->mostraModal(dono);
}

frmConsumoPapel::frmConsumoPapel(const Certidao &certidao)
    : clsJanela("frmConsumoPapel", "Controle de Consumo de Papel de Segurança"), m_certidao(certidao)
{
    monta(coluna({montaPainel(m_paineis[0]), montaPainel(m_paineis[1])}));
}

QWidget *frmConsumoPapel::montaPainel(const PainelVia &p)
{
    p.numero->largura(14);
    p.busca->setText("...");
    p.confirma->setText("Confirma");
    aoEntrar(p.numero, [this, &p] { usa(p); });
    aoEnter(p.numero, [&p] { foca(p.numero->texto().trimmed().isEmpty() ? p.busca : p.confirma); });
    ao(p.busca, [this, &p] {
        p.numero->setText(frmNumPapel::escolhe(this));
        if (p.numero->texto().isEmpty())
            foca(p.numero);
        else
            foca(p.confirma);
    });
    ao(p.confirma, [this, &p] { confirma(p); });
    return quadro(tiposDeImpresso[p.via], ficha({{"Informe o Número do Papel", linha({p.numero, p.busca, p.confirma})}}));
}

void frmConsumoPapel::aoCarregar()
{
    const PainelVia &proposto = m_paineis[m_certidao.via == PrimeiraVia ? 0 : 1];
    usa(proposto);
    foca(proposto.numero);
}

bool frmConsumoPapel::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Escape) return false;
    descarrega();
    return true;
}

void frmConsumoPapel::usa(const PainelVia &painel)
{
    m_certidao.via = painel.via;
    for (const PainelVia &p : m_paineis) {
        const bool emUso = p.via == painel.via;
        p.busca->setEnabled(emUso);
        p.confirma->setEnabled(emUso);
        if (!emUso) p.numero->clear();
    }
}

void frmConsumoPapel::confirma(const PainelVia &p)
{
    const QString numero = numeroDaFolha(p.numero->texto());
    if (numero.isEmpty()) QApplication::beep();
    QString motivo = numero.isEmpty() ? p.semNumero : impedeUso(numero);
    if (motivo.isEmpty() && pergunta("Confirma inclusão do número (" + numero + ")? ") && gravaUso(numero, m_certidao, motivo)) {
        mensagem("Inclusão do número do papel (" + numero + "), foi efetuada com sucesso!");
        return descarrega();
    }
    if (motivo.isEmpty()) return;
    avisaNoCampo(motivo, p.numero);
}
