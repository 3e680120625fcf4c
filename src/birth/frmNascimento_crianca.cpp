#include "birth/frmGemeosCad.h"
#include "birth/frmNascimento.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "platform/Estacao.h"
#include "reference/frmCidade.h"
#include "reference/frmHospital.h"

void frmNascimento::ligaCrianca()
{
    capitais({txtNoPessoa, txtNoEstado});
    ao(cmbFrenteVerso, [this] { lblFrenteVerso->setText(cmbFrenteVerso->texto()); });
    ligaDNV(txtDN);
    ao(chkDNVInexistente, [this] {
        txtDN->setEnabled(!chkDNVInexistente->isChecked());
        if (chkDNVInexistente->isChecked())
            txtDN->clear();
        else if (chkDNVInexistente->hasFocus())
            txtDN->setFocus();
    });
    // A refused value keeps the focus, unless she gives up.
    const auto recusa = [this](QWidget *campo, const char *texto, const char *titulo = "") {
        if (vaiPara(cmdRetorna)) return;
        mensagem(texto, Icone::Critico, titulo);
        voltaFoco(campo);
    };
    aoSair(mskDtRegistro, [=, this] {
        if (!mskDtRegistro->data().isValid()) recusa(mskDtRegistro, "Erro na data de registro!");
    });
    aoEntrar(mskDtNascimento, [this] { anotaIdadesDoParto(); });
    aoSair(mskDtNascimento, [=, this] {
        acertaIdadesDoParto();
        if (Acao == AcaoRegistro::Novo && mskDtNascimento->data() > Estacao::hoje())
            recusa(mskDtNascimento, "Data de nascimento maior que a data de hoje!");
    });
    confereCpf(txtNumCPF);
    aoF2(txtNoCidade, [this] { escolheCidade(txtNoCidade, txtNoEstado); });
    listaNoF2<frmHospital>({txtNoLocal});
    ao(cmbTipoLocal, [this] { abreTestemunhas(); });

    // Keeping the parents is for siblings that are no twins. A stored birth keeps its co-twins all the same.
    const auto abreMantemDados = [this] {
        const bool temGemeo = cmbGemeo->indice() > semGemeos && !janela<frmGemeosCad>()->nomes().isEmpty();
        cmbMantemDados->setEnabled(Acao == AcaoRegistro::Alteracao || !temGemeo);
    };
    cmdGemeos->setEnabled(false);
    ao(cmbGemeo, [=, this] {
        cmdGemeos->setEnabled(cmbGemeo->indice() > semGemeos);
        abreMantemDados();
        mostraContaDeGemeos();
    });
    ao(cmdGemeos, [=, this] {
        janela<frmGemeosCad>()->edita(cmbGemeo->indice(), this);
        abreMantemDados();
        foca(txtNoCidade);
    });
    ao(cmbMantemDados, [this] {
        if (Acao == AcaoRegistro::Alteracao) return;
        const bool mantem = cmbMantemDados->indice() == listaSim;
        cmbGemeo->setIndice(mantem ? -1 : semGemeos);
        cmbGemeo->setEnabled(!mantem);
    });
}

void frmNascimento::abreTestemunhas()
{
    lblDispensaTestemunhas->hide();
    for (QGroupBox *testemunha : {fraPrimeira, fraSegunda}) testemunha->setEnabled(true);
}
