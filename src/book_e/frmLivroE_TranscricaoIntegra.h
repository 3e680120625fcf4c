#pragma once
#include "core/records/tiposLivroE.h"
#include "platform/clsJanela.h"
#include "platform/ctlEditorTexto.h"

/// The foreign document of a transcription, word for word. It is an RTF file on the network drive; the act's row holds its path.
class frmLivroE_TranscricaoIntegra : public clsJanela {
public:
    static void edita(TipoLivroE tipo, qint64 id, QWidget *dono); ///< of a stored act

    explicit frmLivroE_TranscricaoIntegra(TipoLivroE tipo = TipoLivroE::TranscricaoNascimento, qint64 id = 0);
    CONTROLES(ctlEditorTexto, ttxTexto)
    CONTROLES(QToolBar, tlbMenuInferior)

private:
    bool abreDocumento();
    bool salva();
    void FilePrint();
    void aoDescarregar(bool &cancela) override;

    const DadosLivroE &m_tipo;
    const qint64 m_id;
};
