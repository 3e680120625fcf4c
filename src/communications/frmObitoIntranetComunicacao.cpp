#include "communications/frmObitoIntranetComunicacao.h"

frmObitoIntranetComunicacao::frmObitoIntranetComunicacao()
    : clsJanelaAvisos("frmObitoIntranetComunicacao", "Comunicação de Óbito via Intranet")
{
    const Descricao descricao{Comunicacao::Ato::Obito,
                              {{"Dt. Fale.", "dt_falecimento", 1300},
                               {"T. Local", "nu_registro"},
                               {"L. Local", "nu_livro"},
                               {"F.Local", "nu_folha"},
                               {"Nome", "no_pessoa", 3000},
                               {"Dt. Nasc.", "dt_nascimento", 1300},
                               {"T. Na.", "nu_reg_na"},
                               {"L.Na", "nu_livro_na"},
                               {"F. Na", "nu_pag_na"},
                               {"T. Ca.", "nu_reg_ca"},
                               {"L. Ca", "nu_livro_ca"},
                               {"F. Ca", "nu_pag_ca"}},
                              {"Comunic. Cart. Na", "Comunic. Cart. Ca"},
                              "Tipo Comunic.",
                              "Nenhum registro encontrado!"};
    for (ctlTexto *termo : txtTermo) termo->largura(10);
    montaAvisos(descricao, m_faixa, coluna({quadro("Pesquisar por:", m_faixa.disposicao())}), cmdGerarComunic);
}
