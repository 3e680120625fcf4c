#include "indexes/frmRelatIndice.h"
#include "birth/ClassNas.h"
#include "core/clsRotinas.h"
#include "core/mdFuncoes.h"
#include "core/records/registro.h"
#include "death/classObi.h"
#include "marriage/classCas.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"

static const struct {
    const char *legenda;
    Banco banco;
    const char *contadores, *letra;
} modulos[] = {{"Emissão do índice de Nascimento", Banco::NA, "NA_SISTEMA", " A"},
               {"Emissão do cadastro de Nascimento", Banco::NA, "NA_SISTEMA", " A"},
               {"Emissão do índice de Casamento", Banco::CA, "CA_SISTEMA", " B"},
               {"Emissão do índice de Óbitos", Banco::OB, "OB_SISTEMA", " C"}};

frmRelatIndice::frmRelatIndice(Modulo modulo) : clsJanela("frmRelatIndice", modulos[int(modulo)].legenda), m_modulo(modulo)
{
    optTipoCasamento->setText("&Casamento");
    optTipoEdital->setText("&Edital");
    otpTipoFeitos->setText("Livro de &Feitos");
    cmdConfirmar->setText("&Selecionar");
    cmdRetornar->setText("&Retornar");
    Frame3->setTitle("Relatórios");
    txtNuLivro->largura(10);
    txtNuLivro->maiusculas();
    for (ctlData *data : {txtDtInicial, txtDtFinal}) data->semRegraDeSaida(); // an emptied one would list the whole book
    monta(coluna({quadro(Frame3, linha({optTipoCasamento, optTipoEdital, otpTipoFeitos, mola()})),
                  ficha({{"Número do Livro", linha({txtNuLivro, "Ex.: 123 A, 010 C , 001 B", mola()})},
                         {"Data do Registro de", linha({txtDtInicial, "até", txtDtFinal, mola()})}}),
                  botoes({cmdConfirmar, cmdRetornar})}));
    Frame3->setVisible(modulo == Modulo::Casamento);
    optTipoCasamento->setChecked(true);
    for (QRadioButton *opcao : {optTipoCasamento, optTipoEdital, otpTipoFeitos}) ao(opcao, [this] { propoeLivro(); });
    ao(cmdConfirmar, [this] { emite(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRelatIndice::aoCarregar()
{
    propoeLivro();
    foca(txtNuLivro);
}

void frmRelatIndice::propoeLivro()
{
    txtNuLivro->setEnabled(!otpTipoFeitos->isChecked());
    if (otpTipoFeitos->isChecked()) return txtNuLivro->clear();
    const auto &modulo = modulos[int(m_modulo)];
    const bool edital = optTipoEdital->isChecked();
    const clsRegistros contadores = clsBaseRc(modulo.banco).Executa(QString("SELECT * FROM %1").arg(modulo.contadores));
    txtNuLivro->setText(clsRotinas::StrZero(contadores[edital ? "nu_livro_edital" : "nu_livro"], 3) +
                        (edital ? "" : modulo.letra));
}

void frmRelatIndice::emite()
{
    if (txtDtInicial->vazio()) txtDtInicial->setData(primeiroDia);
    if (txtDtFinal->vazio()) txtDtFinal->setData(Estacao::hoje());
    const QString livro = txtNuLivro->texto().trimmed();
    const QDate inicio = txtDtInicial->data(), fim = txtDtFinal->data();
    if (m_modulo == Modulo::Obito) return classObi::ChamaRelatIndice(livro, inicio, fim);
    if (m_modulo != Modulo::Casamento)
        return ClassNas::ChamaRelatIndice(livro, inicio, fim, m_modulo == Modulo::CadastroDeNascimento);
    if (optTipoCasamento->isChecked()) return classCas::ChamaRelatIndice(livro, inicio, fim);
    if (otpTipoFeitos->isChecked()) return classCas::ChamaRelatLivroFeitos(inicio, fim);
    if (livro.isEmpty() || mdFuncoes::SoNumeros(livro) != livro)
        return mensagem("O sistema requer campo numérico para a opção Edital !");
    classCas::ChamaRelatIndiceEdital(livro, inicio, fim);
}
