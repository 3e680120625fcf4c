#include "communications/frmObitoComunicacao.h"
#include "core/Functions.h"
#include "core/printing/frmImpressora.h"
#include "death/frmObito.h"

frmObitoComunicacao::frmObitoComunicacao() : clsJanela("frmObitoComunicacao", "Comunicação para Outros Cartórios")
{
    for (ctlTexto *numero : {txtTermo[1], txtTermo[2], txtNumeroComunica}) numero->largura(10);
    cmdConfirmar->setText("&Confirmar");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Pesquisar por:", m_faixa.disposicao()), botoes({cmdConfirmar, cmdRetornar})}));
    ao(cmdConfirmar, [this] { confirma(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

Condicao frmObitoComunicacao::condicao() const
{
    if (!optComunica->isChecked()) return m_faixa.condicao();
    const qint64 numero = Functions::Valor(txtNumeroComunica->texto()); // 0 stands in deaths that have no letter
    return {"? > 0 AND (NU_COMUNIC1 = ? OR NU_COMUNIC2 = ?)", {numero, numero, numero}};
}

QString frmObitoComunicacao::selecao() const
{
    if (optTermo->isChecked()) return "Do registro " + txtTermo[1]->texto().trimmed() + " até " + txtTermo[2]->texto();
    if (optData->isChecked())
        return "Pela Data do Registro de " + mskDtRegistro[1]->texto() + " até " + mskDtRegistro[2]->texto();
    return {};
}

void frmObitoComunicacao::confirma()
{
    using namespace Comunicacao;
    if (!escolheImpressora(this)) return;
    if (optComunica->isChecked() && txtNumeroComunica->texto().trimmed().isEmpty()) {
        mensagem("Informe o Nº da Comunicação", Icone::Nenhum);
        return foca(txtNumeroComunica);
    }
    if (!m_faixa.confere()) return;
    const clsRegistros obitos = seleciona(Ato::Obito, Situacao::EmVigor, {condicao()});
    if (!obitos.RecordCount()) return mensagem("Nenhum registro encontrado!");
    const Ampulheta ampulheta;
    frmObito::AvisoExOficioMG(obitos, Tag == "OUTROS" ? Para::Outros : Para::Proprio, selecao());
}
