#include "communications/clsFaixaCasamentos.h"

using namespace Comunicacao;

clsFaixaCasamentos::clsFaixaCasamentos(clsJanela *janela, const Controles &c, Outras outras)
    : clsFaixa(janela,
               {{c.porProcesso, "&Nro Processo", "nu_processo", c.numeros[1], c.numeros[2]},
                {c.porTermo, "&Nro Termo", "nu_registro", c.numeros[0], c.numeros[3], QString()},
                {c.porData, "&Dt. do Casamento", "dia", c.datas[1], c.datas[2]}},
               faixaRecusada, outras),
      m_controles(c)
{
    for (ctlTexto *numero : c.numeros) numero->largura(10);
    c.noivo->setText("Noivo");
    c.noiva->setText("Noiva");
    c.ambos->setText("Ambos");
}

QWidget *clsFaixaCasamentos::quadroDosConjuges() const
{
    QWidget *conjuges = quadro("Opção de Impressão", coluna({m_controles.ambos, m_controles.noivo, m_controles.noiva}));
    m_controles.ambos->setChecked(true); // only in their frame are they a group of their own
    return conjuges;
}

Conjuges clsFaixaCasamentos::conjuges() const
{
    if (m_controles.noivo->isChecked()) return Conjuges::Noivo;
    return m_controles.noiva->isChecked() ? Conjuges::Noiva : Conjuges::Ambos;
}
