#include "communications/frmCasIntranetComunicacao.h"

using namespace Comunicacao;

frmCasIntranetComunicacao::frmCasIntranetComunicacao()
    : clsJanelaAvisos("frmCasIntranetComunicacao", "Comunicação de Casamento via Intranet")
{
    const Descricao descricao{
        Ato::Casamento,
        {{"Dt. Cas", "dt_casamento", 1300},
         {"T. Local", "nu_registro"},
         {"L. Local", "nu_livro"},
         {"F. Local", "nu_folha"},
         {"Noivo", "no_noivo", 3000},
         {"Noiva", "no_noiva", 3000},
         {"dt. Casamento", "dt_casamento"},
         {"T. Na Noivo", "nu_regnasci_noivo"},
         {"L. Na. Noivo", "nu_livronasci_noivo"},
         {"F. Na. Noivo", "nu_folhanasci_noivo"},
         {"T. Ca. Noivo", "nu_termo_noivo2"},
         {"L. Ca. Noivo", "nu_livro_noivo2"},
         {"F. Cas. Noivo", "nu_folha_noivo2"},
         {"T. Na. Noiva", "nu_regnasci_noiva"},
         {"L. Na. Noiva", "nu_livronasci_noiva"},
         {"F. Na. Noiva", "nu_folhanasci_noiva"},
         {"T. Ca. Noiva", "nu_termo_noiva2"},
         {"L. Ca. Noiva", "nu_livro_noiva2"},
         {"F. Ca. Noiva", "nu_folha_noiva2"}},
        {"Comunic. Cart. Noivo NA ", "Comunic. Cart. Noivo CA ", "Comunic. Cart. Noiva NA ", "Comunic. Cart. Noiva CA "},
        "Tipo Comunic",
        "Nenhum registro encontrado para esta consulta ! "};
    QWidget *faixa = quadro("Pesquisar Por:", m_faixa.disposicao());
    montaAvisos(descricao, m_faixa,
                coluna({"Localiza O.S. de acordo com a opção de consulta", linha({estica(faixa), m_faixa.quadroDosConjuges()})}),
                cmdGeraXML);
}

void frmCasIntranetComunicacao::aoCarregar() { foca(txtTermo[1]); }

QList<Condicao> frmCasIntranetComunicacao::condicoes() const
{
    QStringList conjuges;
    for (const Conjuges um : {Conjuges::Noivo, Conjuges::Noiva})
        if (m_faixa.conjuges() == um || m_faixa.conjuges() == Conjuges::Ambos)
            conjuges << temDestinatario(destinos(Ato::Casamento, um)).sql;
    return {{conjuges.join(" OR "), {}}, comTermo};
}
