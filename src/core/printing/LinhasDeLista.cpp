#include "core/printing/LinhasDeLista.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "platform/clsImpressora.h"
#include "platform/mensagens.h"
#include <QApplication>
#include <QScopeGuard>

LinhasDeLista &LinhasDeLista::operator<<(const QString &linha)
{
    m_linhas << linha;
    return *this;
}

LinhasDeLista &LinhasDeLista::operator<<(const QStringList &linhas)
{
    m_linhas << linhas;
    return *this;
}

void LinhasDeLista::negrito(const QString &linha)
{
    m_negritos << m_linhas.size();
    m_linhas << linha;
}

void LinhasDeLista::novaPagina() { m_paginas << m_linhas.size(); }

void LinhasDeLista::imprime() const
{
    const auto letras = qScopeGuard([antes = Letra(Impressora)] { static_cast<Letra &>(Impressora) = antes; });
    static_cast<Letra &>(Impressora) = {};
    Impressora.encolhe = true;
    for (qsizetype i = 0; i < m_linhas.size(); ++i) {
        if (std::ranges::binary_search(m_paginas, i)) Impressora.novaPagina();
        Impressora.negrito = std::ranges::binary_search(m_negritos, i);
        Impressora.imprime(m_linhas[i]);
    }
    Impressora.encerra();
}

bool LinhasDeLista::grava(const Arquivo &arquivo) const
{
    if (!gravaLinhas(arquivo.caminho, m_linhas)) return false;
    if (!arquivo.sucesso.isEmpty()) {
        QApplication::beep();
        mensagem(arquivo.sucesso);
    }
    if (pergunta(arquivo.pergunta, Padrao::Nao) && !Functions::CopiaArquivo(arquivo.caminho, arquivo.copia))
        avisaArquivoNaoGravado(arquivo.copia);
    return true;
}
