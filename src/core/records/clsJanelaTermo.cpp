#include "core/records/clsJanelaTermo.h"
#include "core/mdFuncoes.h"
#include "core/records/camposRegistro.h"
#include <QScopeGuard>

clsJanelaTermo::clsJanelaTermo(const char *nome, const QString &legenda) : clsJanelaRegistro(nome, legenda)
{
    fraDadosRegistro->setTitle("Dados do Registro");
    txtID->setText("0");
    ligaLugar(this, txtCdRegistro, txtNuLivro, txtNuFolha, [this] { return letrasDoLivro(); });
    ligaMatricula(this, txtNumeroMatricula, txtDigito1, txtDigito2);
    avisoDeCancelado(lblRegistroCancelado);
    cmdRegistraAto->setText("Registra &Ato");
    cmdCriaNovaAVB->setText("Criar nova averbação");
}

qint64 clsJanelaTermo::id() const { return txtID->texto().toLongLong(); }

void clsJanelaTermo::aoAtivar() { ajustaBotoes(); }

void clsJanelaTermo::confereCpf(ctlMascara *cpf)
{
    const auto motivo = [=, this]() -> QString {
        const QString numero = mdFuncoes::SoNumeros(cpf->texto());
        return !numero.toLongLong() || Functions::ValidaCPF(numero) || !mudou(cpf) ? "" : "Erro no C.P.F.";
    };
    confere(cpf, motivo, "Erro de digitação ");
}

void clsJanelaTermo::mostraImagens(QPushButton *digitalizar, const char *tabela) const
{
    const qint64 pagina = mdFuncoes::ChaveImagem(txtCdRegistro->texto(), txtNuLivro->texto());
    digitalizar->setText(mdFuncoes::LegendaDigitalizacao(mdFuncoes::ContaImagens(tabela, id(), pagina)));
}
