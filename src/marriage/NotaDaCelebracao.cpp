#include "marriage/NotaDaCelebracao.h"
#include "core/records/observacoes.h"
#include "platform/ctlData.h"

void NotaDaCelebracao::comeca()
{
    m_dia = {};
    m_religiosa.clear();
}

void NotaDaCelebracao::mostrada() { m_dia = m_data->data(); }

void NotaDaCelebracao::escolheu(TipoCasamento tipo)
{
    if (!m_dia.isValid()) return;
    const QString texto = m_observacao->texto(), sem = comOutraCelebracao(texto, m_dia, {});
    if (foraDaIgreja(tipo) && sem != texto) {
        m_religiosa = texto;
        m_observacao->setText(sem);
    }
    const bool soPassou = tipo == TipoCasamento::Religioso && !m_religiosa.isEmpty() && // by the arrow keys, over the others
                          texto == comOutraCelebracao(m_religiosa, m_dia, {});
    if (soPassou) m_observacao->setText(m_religiosa);
}

void NotaDaCelebracao::deixouData(bool nova)
{
    const QDate dia = m_data->data();
    if (!dia.isValid()) return;
    if (dia != m_dia) m_observacao->setText(comOutraCelebracao(m_observacao->texto(), m_dia, dia));
    m_dia = dia;
    if (nova && m_observacao->texto().trimmed().isEmpty()) m_observacao->setText(celebradoEm(dia));
}

void NotaDaCelebracao::acerta(QVariantMap &ato) const
{
    if (m_data->data().isValid()) return;
    const QString texto = ato["no_obs"].toString(), sem = comOutraCelebracao(texto, m_dia, {});
    if (sem != texto) ato["no_obs"] = sem + ' ';
}
