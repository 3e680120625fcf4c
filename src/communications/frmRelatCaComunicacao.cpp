#include "communications/frmRelatCaComunicacao.h"
#include "core/printing/clsListagem.h"
#include "core/printing/listagem.h"
#include "core/records/sinais.h"
#include "core/textos.h"
#include "reference/cartorios.h"

using namespace Comunicacao;

namespace {
class rptRelatComunicaCA : public clsListagem {
public:
    rptRelatComunicaCA() : clsListagem("Relatório de Comunicações de Casamentos", {"Label1", "Label7"})
    {
        (*this)["Label1"].texto = "Relatrório de Comunicações de Casamento ";
        cabecalho.letra("Courier New", 8.25); // one heading stands over the last four fields
        colunas({{"Num", "nu_comunic", 700},
                 {"Nome", "nome", 3600},
                 {"Termo    Livro    Folha  Cartório", "termo", 891},
                 {" ", "livro", 891},
                 {" ", "folha", 693},
                 {" ", "cartorio", 4400}});
    }
};
} // namespace

frmRelatCaComunicacao::frmRelatCaComunicacao(Ato ato)
    : clsJanela("frmRelatCaComunicacao", ato == Ato::Casamento ? "Comunicação de Casamento" : "Comunicado de Óbito"), m_ato(ato)
{
    for (ctlTexto *numero : {txtProcesso[1], txtProcesso[2], txtTermo[1], txtTermo[2]}) numero->largura(10);
    cmdConfirmar->setText("&Confirmar");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Pesquisar por:", m_faixa.disposicao()), ProgressBar1, botoes({cmdConfirmar, cmdRetornar})}));
    ao(cmdConfirmar, [this] { confirma(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

QList<clsFaixa::Opcao> frmRelatCaComunicacao::opcoes() const
{
    const clsFaixa::Opcao termos{optTermo, "&Nro Termo", "nu_registro", txtTermo[1], txtTermo[2]};
    if (m_ato == Ato::Obito) return {termos, {optData, "Dt. do Óbito", "dia", mskDtRegistro[1], mskDtRegistro[2]}};
    return {{optProcesso, "&Nro Processo", "nu_processo", txtProcesso[1], txtProcesso[2],
             "Num do Processo maior que final \nVerifique!"},
            termos,
            {optData, "&Dt. do Casamento", "dia", mskDtRegistro[1], mskDtRegistro[2]}};
}

clsRegistros frmRelatCaComunicacao::MontaRecordsetRelatorio(const clsRegistros &atos)
{
    constexpr qint64 cartorioDaInstalacao = 1; // our own row in the address book
    const Ampulheta ampulheta;
    clsRegistros linhas = clsRegistros::novo({"nu_comunic", "nome", "termo", "livro", "folha", "cartorio"});
    ProgressBar1->setMaximum(atos.RecordCount());
    for (const auto &ato : atos) {
        for (const Destino &d : destinos(m_ato)) {
            const qint64 codigo = numeroDe(ato, d.cartorio);
            if (codigo <= cartorioDaInstalacao || (m_ato == Ato::Casamento && !numeroDe(ato, d.numeroDaCarta))) continue;
            const clsRegistros c = cartorio(codigo);
            const QString nome = c["no_cartorio"] + ' ' + c["cidade_cartorio"] + seHa(" - ", semExterior(c["estado_cartorio"]));
            linhas.acrescenta({ato[d.numeroDaCarta], ato[d.nome], ato[d.termo], ato[d.livro], ato[d.folha],
                               c.RecordCount() ? nome : QString(" ")});
        }
        ProgressBar1->setValue(ato.n + 1);
    }
    return linhas;
}

void frmRelatCaComunicacao::confirma()
{
    if (!m_faixa.confere()) return;
    QList<Condicao> condicoes{m_faixa.condicao()};
    if (m_ato == Ato::Casamento)
        condicoes << comTermo << algum(destinos(m_ato), &Destino::cartorio, "%1 <> " + QString::number(cartorioProprio()));
    const clsRegistros atos = seleciona(m_ato, Situacao::Qualquer, condicoes);
    if (!atos.RecordCount()) return mensagem("Nenhum registro encontrado!");
    rptRelatComunicaCA relatorio;
    relatorio["Label7"].texto = cartorioECidade();
    if (m_ato == Ato::Obito) relatorio["Label1"].texto = "Relatório de Comunicações de Óbito para outros Cartórios";
    relatorio.dados(MontaRecordsetRelatorio(atos));
    relatorio.mostraModal();
}
