#include "signature_cards/frmParametroFirma.h"
#include "core/windows/recusa.h"
#include "platform/Caminhos.h"
#include "reference/frmImpressoraManutencao.h"
#include "signature_cards/imagemCartao.h"

frmParametroFirma::frmParametroFirma() : clsJanelaModos("frmParametroFirma", "Parâmetros de Firmas")
{
    constexpr int ultimaPorta = 9;
    txtID->setEnabled(false);
    txtID->largura(3);
    ctlPAF_NU_CARTAO_AUTO->setValidator(new QRegularExpressionValidator(QRegularExpression("[0-9]{0,9}"), this));
    lblProximoCartao->setText("Próximo nº cartão:");
    lblMatrizes->setText("Diretório das matrizes:");
    lblImagens->setText("Diretório das imagens:");
    chkPAF_SN_VENCIMENTOREP->setText("Verificar data de vencimento de representantes?");
    chkPAF_SN_IMGARMBANCO->setText("Armazenar imagens no banco de dados?");
    opt89x36->setText("89 x 36");
    opt89x48->setText("89 x 48");
    opt107x36->setText("107 x 36");
    optCustom->setText("Customizado");
    for (QPushButton *pasta : {cmdLerCaminnho, cmdDirEtq, cmdLerCamImagem}) pasta->setText("...");
    cmdDirEtq->setFocusPolicy(Qt::ClickFocus); // Enter stops at the first of the two
    cmdIncluir->setText("Incluir");
    cmdRemover->setText("Remover");
    lstPortas->acrescenta("(Nenhuma)");
    for (int porta = 1; porta <= ultimaPorta; ++porta) lstPortas->acrescenta("LPT" + QString::number(porta));
    monta(coluna({tlbMenu,
                  ficha({{"Id:", linha({txtID, mola()})},
                         {lblProximoCartao, linha({ctlPAF_NU_CARTAO_AUTO, chkPAF_SN_VENCIMENTOREP, mola()})},
                         {lblMatrizes, linha({estica(txtPAF_DE_DIRETIQUETAS), cmdLerCaminnho, cmdDirEtq})},
                         {"", chkPAF_SN_IMGARMBANCO},
                         {lblImagens, linha({estica(txtPAF_DE_DIRIMAGEM), cmdLerCamImagem})}}),
                  quadro("Modelo de etiqueta:", linha({opt89x36, opt89x48, opt107x36, optCustom, mola()})),
                  quadro("Configuração das Impressoras:", coluna({linha({estica(acima("Impressoras cadastradas", lstImpressoras)),
                                                                         acima("Porta configurada no DOSPrint", lstPortas)}),
                                                                  linha({cmdIncluir, cmdRemover, mola()})}))}));
    liga();
}

void frmParametroFirma::liga()
{
    const auto escolhePara = [this](QPushButton *botao, ctlTexto *campo) {
        ao(botao, [campo] {
            if (const QString pasta = escolhePasta("Selecione a pasta de leitura"); !pasta.isEmpty()) campo->setText(pasta);
        });
    };
    escolhePara(cmdLerCaminnho, txtPAF_DE_DIRETIQUETAS);
    escolhePara(cmdDirEtq, txtPAF_DE_DIRETIQUETAS);
    escolhePara(cmdLerCamImagem, txtPAF_DE_DIRIMAGEM);
    ao(chkPAF_SN_IMGARMBANCO, [this] {
        if (!editando()) return;
        HabilitaCampos();
        if (chkPAF_SN_IMGARMBANCO->isChecked())
            txtPAF_DE_DIRIMAGEM->clear();
        else
            foca(txtPAF_DE_DIRIMAGEM);
    });
    ao(lstImpressoras, [this] {
        // Tab makes the first printer the current one without marking it, and the clerk must see whose port she changes.
        if (QListWidgetItem *impressora = lstImpressoras->currentItem()) impressora->setSelected(true);
        lstPortas->setIndice(intPortas.value(lstImpressoras->indice(), -1));
    });
    ao(lstPortas, [this] {
        if (lstImpressoras->indice() >= 0 && lstPortas->indice() >= 0) intPortas[lstImpressoras->indice()] = lstPortas->indice();
    });
    ao(cmdIncluir, [this] {
        janela<frmImpressoraManutencao>()->mostraModal(this);
        CarregaImpressoras();
    });
    ao(cmdRemover, [this] { removeImpressora(); });
    for (const char *botao : {"inserir", "alterar"}) tlbMenu->ao(botao, [this] { edita(); });
    tlbMenu->ao("confirmar", [this] { ConfirmarRegistro(); });
    tlbMenu->ao("cancelar", [this] { CarregaValores(); });
    tlbMenu->ao("fechar", [this] { descarrega(); });
}

QVariantMap frmParametroFirma::naTela() const
{
    QVariantMap linha = valores(m_campos);
    for (int i = 0; i < m_tamanhos.size(); ++i)
        if (m_tamanhos[i]->isChecked()) linha["PAF_ID_MODELO_ETQ"] = Firmas::tamanhos[i].codigo;
    return linha;
}

void frmParametroFirma::CarregaValores()
{
    poeModo(Consulta);
    HabilitaCampos();
    const qint64 id = base.Executa("SELECT min(id) AS id FROM FIR_PARAMETRO")["id"].toLongLong();
    const QVariantMap linha = leLinha("FIR_PARAMETRO", id, "id");
    const Firmas::Parametros emVigor = Firmas::CarregaParametros();
    ::carrega(m_campos, linha);
    txtID->setText(linha.value("id").toString());
    ctlPAF_NU_CARTAO_AUTO->setTexto(QString::number(linha.value("PAF_NU_CARTAO_AUTO").toLongLong()));
    chkPAF_SN_VENCIMENTOREP->setChecked(emVigor.VencimentoRepresentante);
    chkPAF_SN_IMGARMBANCO->setChecked(emVigor.ImagemNoBanco);
    for (int i = 0; i < m_tamanhos.size(); ++i)
        if (&Firmas::tamanhos[i] == &emVigor.tamanho()) m_tamanhos[i]->setChecked(true);
    m_antes = naTela();
    CarregaImpressoras();
    HabilitaCampos();
}

void frmParametroFirma::HabilitaCampos()
{
    for (QWidget *campo :
         QList<QWidget *>{lblProximoCartao, ctlPAF_NU_CARTAO_AUTO, chkPAF_SN_VENCIMENTOREP, lblMatrizes, txtPAF_DE_DIRETIQUETAS,
                          cmdLerCaminnho, cmdDirEtq, opt89x36, opt89x48, opt107x36, optCustom, lstPortas, cmdIncluir, cmdRemover})
        campo->setEnabled(editando());
    const bool mudaImagens = editando() && !m_temImagens;
    chkPAF_SN_IMGARMBANCO->setEnabled(mudaImagens);
    for (QWidget *campo : QList<QWidget *>{lblImagens, txtPAF_DE_DIRIMAGEM, cmdLerCamImagem})
        campo->setEnabled(mudaImagens && !chkPAF_SN_IMGARMBANCO->isChecked());
    const bool temLinha = !txtID->texto().isEmpty();
    MostrarBotoes({.inserir = !temLinha, .alterar = temLinha});
}

void frmParametroFirma::edita()
{
    const clsRegistros imagens = base.Executa(Firmas::CarregaParametros().ImagemNoBanco
                                                  ? "SELECT 1 FROM FIR_IMAGEM_CARTAO LIMIT 1"
                                                  : "SELECT 1 FROM FIR_CARTAO WHERE CAR_CAMINHO_IMAGEM <> '' LIMIT 1");
    if (!imagens) return;
    m_temImagens = imagens.RecordCount();
    poeModo(txtID->texto().isEmpty() ? Inclusao : Alteracao);
    if (modo() == Inclusao) txtID->setText("1");
    HabilitaCampos();
    if (m_temImagens)
        mensagem("Não é possível alterar a opção de Armazenar imagens no banco de dados, pois já existem imagens cadastradas no "
                 "sistema.");
    foca(ctlPAF_NU_CARTAO_AUTO);
}

bool frmParametroFirma::ValidaCampos()
{
    const QString matrizes = txtPAF_DE_DIRETIQUETAS->texto().trimmed();
    if (!matrizes.isEmpty() && !Caminhos::existePasta(matrizes)) return recusa("Informe um caminho válido.", cmdLerCaminnho);
    if (!habilitado(txtPAF_DE_DIRIMAGEM)) return true; // the clerk could not mend it
    const QString imagens =
        txtPAF_DE_DIRIMAGEM->texto().remove(',').remove("C:").remove(Firmas::naRede(""), Qt::CaseInsensitive).trimmed();
    txtPAF_DE_DIRIMAGEM->setText(imagens);
    if (imagens.contains(':') || !Caminhos::existePasta(Firmas::naRede(imagens.isEmpty() ? "\\" : imagens)))
        return recusa("Informe um caminho válido.", cmdLerCamImagem);
    return true;
}

void frmParametroFirma::ConfirmarRegistro()
{
    if (ValidaCampos() && grava()) CarregaValores();
}

bool frmParametroFirma::grava()
{
    const qint64 id = txtID->texto().toLongLong();
    const bool novo = modo() == Inclusao;
    return gravaOuRecusa({Banco::RC, Banco::Notas}, [&]() -> QString {
        if (novo && base.ExeCommand("INSERT OR IGNORE INTO FIR_PARAMETRO (id) VALUES (?)", {id}) != 1)
            return "Registro já cadastrado.";
        // The card counter may have moved on since it was shown.
        if (!alteraLinha("FIR_PARAMETRO", {{"id", id}}, novo ? QVariantMap() : m_antes, naTela())) return outroExcluiu;
        for (int i = 0; i < intPortas.size(); ++i)
            if (intPortas[i] != m_portasAntes[i])
                base.ExeCommand("UPDATE SISTEMA_IMPRESSORA SET Porta = ? WHERE rowid = ?",
                                {intPortas[i], lstImpressoras->dado(i)});
        return "";
    });
}

void frmParametroFirma::CarregaImpressoras()
{
    lstPortas->setIndice(-1);
    lstImpressoras->limpa();
    intPortas.clear();
    for (const auto &i :
         clsBaseRc(Banco::RC).Executa("SELECT rowid AS linha, Nome, Porta FROM SISTEMA_IMPRESSORA ORDER BY Nome COLLATE PT")) {
        intPortas << i["Porta"].toInt();
        lstImpressoras->acrescenta(i["Nome"], i.valor("linha"));
    }
    m_portasAntes = intPortas;
}

void frmParametroFirma::removeImpressora()
{
    if (lstImpressoras->indice() < 0 || !pergunta("Confirma exclusão da " + lstImpressoras->texto() + '?', Padrao::Nao)) return;
    clsBaseRc(Banco::RC).ExeCommand("DELETE FROM SISTEMA_IMPRESSORA WHERE rowid = ?", {lstImpressoras->dado()});
    CarregaImpressoras();
}
