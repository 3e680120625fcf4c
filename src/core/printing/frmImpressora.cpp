#include "core/printing/frmImpressora.h"
#include "core/globais.h"
#include "core/windows/painel.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"

frmImpressora::frmImpressora() : clsJanela("frmImpressora", "Impressoras")
{
    chkFonteDaImpressora->setText("Usar letra configurada na impressora");
    cmdImprimir->setText("&Imprimir");
    Command1->setText("&Cancelar");
    lstPorta->setFocusPolicy(Qt::NoFocus);
    monta(coluna({quadro("Impressoras", linha({estica(acima("Nome", lstImpressoras)), acima("Local", lstPorta)})),
                  chkFonteDaImpressora, botoes({cmdImprimir, Command1})}));

    ao(lstImpressoras, [this] { lstPorta->setIndice(lstImpressoras->indice()); });
    ao(lstPorta, [this] { lstImpressoras->setIndice(lstPorta->indice()); });
    aoEnter(lstImpressoras, [this] { imprime(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(Command1, [this] { esconde(); });
}

void frmImpressora::aoCarregar()
{
    const QList<clsImpressora::Instalada> instaladas = clsImpressora::instaladas();
    m_semImpressora = instaladas.isEmpty();
    if (m_semImpressora) {
        if (Impressora.escolheNoDialogo()) Tag = "////";
        return;
    }
    clsBaseRc base(Banco::RC);
    const clsRegistros linhas = base.Executa("SELECT Nome, Porta FROM SISTEMA_IMPRESSORA ORDER BY Nome COLLATE PT");
    if (linhas && !linhas.RecordCount()) mensagem("Nenhuma impressora cadastrada no VESSORA", Icone::Critico);
    const auto acrescenta = [this](const QString &nome, const QString &lugar, const QString &porta) {
        lstImpressoras->acrescenta(nome, porta);
        lstPorta->acrescenta(lugar);
    };
    for (const auto &linha : linhas) {
        const QString porta = linha["Porta"].toInt() ? "LPT" + linha["Porta"] : "";
        if (!porta.isEmpty())
            acrescenta(linha["Nome"], porta, porta);
        else
            for (const auto &i : instaladas)
                if (i.nome == linha["Nome"]) acrescenta(i.nome, i.lugar, "");
    }
    chkFonteDaImpressora->setChecked(FonteDaImpressora == "1");
    lstImpressoras->setIndice(0);
    lstImpressoras->setFocus();
}

void frmImpressora::setVisible(bool sim)
{
    if (sim && m_semImpressora) return;
    if (sim) Tag.clear(); // a former choice no longer counts
    clsJanela::setVisible(sim);
}

void frmImpressora::imprime()
{
    FonteDaImpressora = chkFonteDaImpressora->isChecked() ? "1" : "0";
    if (lstImpressoras->indice() >= 0) Impressora.escolhe(lstImpressoras->texto(), lstImpressoras->dado().toString());
    Tag = "OK";
    esconde();
}

bool escolheImpressora(QWidget *dono)
{
    const auto f = janela<frmImpressora>();
    f->mostraModal(dono);
    libera<frmImpressora>();
    return !f->Tag.trimmed().isEmpty();
}

void naImpressora(QWidget *dono, QWidget *retorna, const std::function<void()> &trabalho)
{
    if (!escolheImpressora(dono)) return;
    painel(Painel::Endereco)->setText(Impressora.nome());
    retorna->setEnabled(false);
    const auto depois = qScopeGuard([=] {
        retorna->setEnabled(true);
        painel(Painel::Endereco)->setText(" ");
    });
    trabalho();
}

bool ImpressoraArgox() { return Impressora.nome().contains("ARGOX", Qt::CaseInsensitive); }
