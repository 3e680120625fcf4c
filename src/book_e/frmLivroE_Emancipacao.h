#pragma once
#include "book_e/clsJanelaAtoJudicial.h"
#include "core/records/copias.h"

/// The emancipation of a minor, granted by the parents' deed or by a court.
class frmLivroE_Emancipacao : public clsJanelaAtoJudicial {
public:
    frmLivroE_Emancipacao();

    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(ctlCombo, cmbOutorga, cmbDeclara, cmbSexoDeclara, cmbEstadoCivilDeclara)
    CONTROLES(ctlTexto, txtNomeDeclara, txtIdade, txtNaturalidadeDeclara, txtEstadoDeclara, txtProfissaoDeclara,
              txtIdentidadeDeclara, txtcpfDeclara, txtEnderecoDeclara, txtBairroDeclara, txtCidadeDeclara, txtUFDeclara)
    CONTROLES(ctlTexto, txtTermoNA, txtLivroNA, txtFolhaNA, txtCodCartorioNA, txtNomeCartNa, txtEnderCartorioNA,
              txtCidadeCartorioNA, txtUfCartorioNA, txtCaixaPostalNa, txtCaixaPostalNotas)
    CONTROLES(ctlData, makDataNascimentoDeclara, mskDataNA)
    CONTROLES(QPushButton, cmdCartorioNA)
    CONTROLES(ctlTextoLongo, txtAverbacao)

private:
    void ligaControles();
    void montaTela();
    Ligacoes apresentante() const;
    CamposLivroE campos() const;
    RegrasLivroE regras() const;
    const BlocoGenitor *quemApresenta() const; ///< none: it is neither parent
    bool eOApresentante(const BlocoGenitor &genitor) const;
    void poePessoa(const CamposPessoa &campos, const Pessoa &achada) override;
    void apresenta(const BlocoGenitor &genitor);
    QList<Copia> copiasDoApresentante(const BlocoGenitor &genitor) const;
    QVariantMap linhaDaTela() const override;

    const BlocoCartorio escritura = notas(txtCaixaPostalNotas);
    const BlocoCartorio nascimento{txtTermoNA,          txtLivroNA,      txtFolhaNA,      mskDataNA,
                                   txtCodCartorioNA,    cmdCartorioNA,   txtNomeCartNa,   txtEnderCartorioNA,
                                   txtCidadeCartorioNA, txtUfCartorioNA, txtCaixaPostalNa};
};
