#include "communications/clsJanelaAvisos.h"
#include "communications/clsIntranet.h"
#include "communications/frmIntranetStatus.h"
#include "core/campos.h"

using namespace Comunicacao;

void clsJanelaAvisos::montaAvisos(const Descricao &descricao, const clsFaixa &faixa, QLayout *opcoes, QPushButton *gerar)
{
    constexpr int larguraDeNome = 3000;
    m_descricao = descricao;
    QList<ctlGrade::Coluna> colunas;
    for (const Coluna &c : descricao.colunas) colunas << ctlGrade::Coluna{c.legenda, c.largura};
    for (const QString &legenda : descricao.cartorios + QStringList(descricao.tipos))
        colunas << ctlGrade::Coluna{legenda, larguraDeNome};
    dgComunicacoes->colunas(colunas);
    cmdConfirmar->setText("&Pesquisar");
    gerar->setText("Gerar Comunicações");
    cmdRetornar->setText("&Retornar");
    monta(coluna({"Localiza comunicações para gerar arquivos Intranet", opcoes, botoes({cmdConfirmar}), estica(dgComunicacoes),
                  ProgressBar1, botoes({destaca(gerar), cmdRetornar})}));
    ao(cmdConfirmar, [this, &faixa] { pesquisa(faixa); });
    ao(gerar, [this] { gera(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

Condicao clsJanelaAvisos::temDestinatario(const QList<Destino> &daPessoa)
{
    const Condicao outro = algum(daPessoa, &Destino::nacional, "%1 <> " + QString::number(codigoNaIntranet()));
    return {QString("(%1) AND (%2)").arg(outro.sql, algum(daPessoa, &Destino::nacional, "%1 > 0").sql), {}};
}

void clsJanelaAvisos::pesquisa(const clsFaixa &faixa)
{
    ProgressBar1->setValue(0);
    if (!faixa.confere()) return;
    m_chaves.clear();
    dgComunicacoes->limpa();
    const clsRegistros atos = seleciona(m_descricao.ato, Situacao::EmVigor, condicoes() << faixa.condicao());
    if (!atos.RecordCount()) return mensagem(m_descricao.nadaEncontrado);

    const Ampulheta ampulheta;
    ProgressBar1->setMaximum(atos.RecordCount());
    QHash<qint64, QString> nomes{{0, {}}}; // each office is looked up once
    for (const auto &ato : atos) {
        QStringList celulas, tipos;
        for (const Coluna &c : m_descricao.colunas) celulas << campoDe(ato, c.origem);
        for (const Destino &destino : destinos(m_descricao.ato)) {
            const qint64 codigo = numeroDe(ato, destino.nacional);
            if (!nomes.contains(codigo)) nomes[codigo] = nomeNaIntranet(codigo);
            celulas << nomes[codigo];
            if (codigo) tipos << destino.naGrade;
        }
        dgComunicacoes->acrescenta(celulas << tipos.join('/'));
        m_chaves << numeroDe(ato, "chave");
        ProgressBar1->setValue(ato.n + 1);
    }
}

void clsJanelaAvisos::gera()
{
    if (!clsIntranet::sbGeraTXT_Intranet(m_chaves, m_descricao.ato, ProgressBar1)) return;
    mensagem("As comunicações foram geradas com sucesso !");
    if (pergunta("Deseja enviar as comunicações via Intranet ?")) frmIntranetStatus::envia(m_descricao.ato, this);
}
