#pragma once
#include "core/records/destinos.h"
#include <QProgressBar>

/// The windows that find the acts whose earlier records lie in offices of the drop box, and generate their notices.
class clsJanelaAvisos : public clsJanela {
public:
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)
    CONTROLES(ctlGrade, dgComunicacoes)
    CONTROLES(QProgressBar, ProgressBar1)

protected:
    struct Coluna {
        QString legenda;
        const char *origem;
        int largura = 1000;
    };
    struct Descricao {
        Comunicacao::Ato ato;
        QList<Coluna> colunas;
        QStringList cartorios; ///< captions of the offices' names, one for each earlier record
        QString tipos, nadaEncontrado;
    };
    using clsJanela::clsJanela;
    void montaAvisos(const Descricao &descricao, const clsFaixa &faixa, QLayout *opcoes, QPushButton *gerar);
    virtual QList<Condicao> condicoes() const = 0; ///< beside the range
    static Condicao temDestinatario(const QList<Comunicacao::Destino> &daPessoa);

private:
    void pesquisa(const clsFaixa &faixa);
    void gera();

    Descricao m_descricao{};
    QList<qint64> m_chaves; ///< of the listed acts
};
