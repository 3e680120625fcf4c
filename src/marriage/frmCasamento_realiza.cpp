#include "core/clsRotinas.h"
#include "core/serventia.h"
#include "marriage/frmCasamento.h"

void frmCasamento::Efetiva()
{
    const QMap<QString, QWidget *> campoDe{{"cd_tipo_cas", cmbTipoCasamento},
                                           {"dt_casamento", txtDtCasamento},
                                           {"ho_casamento", txtHoraCerimonia},
                                           {"dt_inscr_religioso", mskDtInscrReligioso}};
    const TelaDaRealizacao tela{.dataErrada = txtDtCasamento->errada(),
                                .foca = [&](const QString &coluna) { leva(campoDe[coluna]); },
                                .valida = [this] { return Valida(); },
                                .junto = [this] { averbacoes.grava(); },
                                .mostra =
                                    [this](const Casamento &realizado) {
                                        averbacoes.gravadas();
                                        mostraGravado(realizado);
                                        txtCdRegistro->setText(clsRotinas::StrZero(txtCdRegistro->texto(), 6));
                                    }};
    Casamento c = digitado();
    if (!realizaCasamento(c, m_antes, tela)) return;
    if (Serventia::cobraCasamentoNaHora() && !ReservaSelo) cobra(clsSelos::Momento::Realizacao);
}

void frmCasamento::cobra(clsSelos::Momento momento) { selos.cobra(atoDoCasamento(m_gravado, momento)); }
