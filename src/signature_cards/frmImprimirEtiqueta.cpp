#include "signature_cards/frmImprimirEtiqueta.h"
#include "platform/Estacao.h"
#include "platform/clsImpressora.h"
#include "signature_cards/frmConsultaCartao.h"
#include "signature_cards/frmExibirCartao.h"
#include <QScopedValueRollback>

static constexpr const char *soUmNaReutilizacao = "Na reutilização do selo só é permitida a inclusão de 1 cliente.";

frmImprimirEtiqueta::frmImprimirEtiqueta() : clsJanelaEtiqueta("frmImprimirEtiqueta", "Emitir Etiqueta de Reconhecimento")
{
    constexpr int maximoDeCopias = 999;
    const auto botao = [this](QPushButton *qual, const char *legenda, const char *dica, Faz faz) {
        qual->setText(legenda);
        qual->setToolTip(dica);
        ao(qual, faz);
    };
    botao(cmdAdicionar, "&Adicionar", "Adicionar um novo cliente.", [this] { adiciona(); });
    botao(cmdVizualizar, "&Visualizar", "Vizualizar imagen do cliente.", [this] { visualiza(); });
    botao(cmdRemover, "Re&mover ", "Remove o cliente da lista de impressão.", [this] { remove(); });
    botao(cmdLimpar, "&Limpar", "Limpa a lista de impressão.", [this] { mostraLista({}); });
    cmdFecharImpEtq->setToolTip("Fechar");
    txtCopias->setMaximum(maximoDeCopias);
    txtCopias->setToolTip("Informe o número de cópias que deseja imprimir.");
    fmeAutenticaSemelhanca->setTitle("Tipo de reconhecimento");
    fmeOpcoes->setTitle("Opções:");
    gridCliente->colunas({{"", 300}, {"Nome:", 4700}, {"Tipo Pessoa:", 1700}, {"CPF/CNPJ:", 2200}});
    gridCliente->altura(5);
    QLayout *tipos = opcoes({{optAutentica, "A&utentica", "Etiqueta de autentica.", "ETQ_AUTENTICA.TXT", "A"},
                             {optSemelhanca, "&Semelhança", "Etiqueta de semelha.", "ETQ_SEMELHANCA.TXT", "S"},
                             {optSinalPublico, "Sinal &público", "Etiqueta de Sinal Público", "ETQ_SEMI_AUTENTICA.TXT", "P"}});
    montaEtiqueta("Imprimir etiqueta de reconhecimento",
                  {quadro(fmeAutenticaSemelhanca, tipos), estica(gridCliente),
                   quadro(fmeOpcoes, coluna({ficha({{"Assina:", estica(cmbAssina)}, {"Cópias:", txtCopias}}, 2), chkCaracteres,
                                             linha({cmdAdicionar, cmdVizualizar, cmdRemover, cmdLimpar, mola()})}))},
                  cmdImprimir, cmdFecharImpEtq);
    cmdImprimir->setEnabled(false);
    mostraLista({});

    ao(gridCliente, [this] { cmdVizualizar->setEnabled(!m_lista.isEmpty() && !atual().empresa); });
    ao(cmdAtivar, [this] { ativa(); });
    ao(cmdImprimir, [this] { imprime(); });
    aoEntrar(cmdImprimir, [this] {
        cmdImprimir->setToolTip(m_lista.value(0).empresa ? "Imprime a etiqueta pessoa jurídica"
                                                         : "Imprime a etiqueta pessoa física");
    });
}

bool frmImprimirEtiqueta::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() != Qt::Key_Delete || focusWidget() != gridCliente) return clsJanelaEtiqueta::aoTeclar(tecla);
    cmdRemover->click(); // which does nothing once the list is paid for
    return true;
}

void frmImprimirEtiqueta::mostraLista(const QList<Firmas::Signatario> &lista)
{
    m_lista = lista;
    gridCliente->limpa();
    for (const Firmas::Signatario &s : m_lista)
        gridCliente->acrescenta({"", s.nome, s.empresa ? "Pessoa Jurídica" : "Pessoa Física", s.documentoFormatado()});
    cmdVizualizar->setEnabled(!m_lista.isEmpty() && !atual().empresa);
    cmdAtivar->setEnabled(!m_lista.isEmpty());
    // Both have the letter S: once there is something to charge it must not change the kind of recognition.
    optSemelhanca->setShortcut(m_lista.isEmpty() ? QKeySequence::mnemonic(optSemelhanca->text()) : QKeySequence());
}

QList<Firmas::Signatario> frmImprimirEtiqueta::pessoas() const { return m_lista.mid(m_lista.value(0).empresa ? 1 : 0); }

void frmImprimirEtiqueta::adiciona()
{
    constexpr int maximoDeClientes = 3;
    if (reutiliza() && !m_lista.isEmpty()) return mensagem(soUmNaReutilizacao, Icone::Nenhum);
    if (m_lista.size() >= maximoDeClientes)
        return mensagem("O máximo de clientes permitido para esse procedimento é 3.", Icone::Nenhum);
    if (m_lista.size() == 1 && !Firmas::CarregaParametros().tamanho().variosClientes)
        return mensagem("A configuração do modelo da etiqueta não permite a inclusão de mais clientes. \n"
                        "Favor acessar a tela Parâmetros de Firmas e alterar o modelo para 107x36.",
                        Icone::Nenhum);
    AdicionarCliente(frmConsultaCartao::PesquisaCliente(this, false));
}

void frmImprimirEtiqueta::AdicionarCliente(qint64 codigo)
{
    const QList<Firmas::Signatario> novos = codigo ? Firmas::signatarios(codigo) : QList<Firmas::Signatario>();
    if (novos.isEmpty()) return;
    if (novos[0].empresa || m_lista.value(0).empresa)
        mostraLista(novos);
    else if (std::ranges::count(m_lista, codigo, &Firmas::Signatario::codigo) == 0)
        mostraLista(m_lista + novos);
}

void frmImprimirEtiqueta::remove()
{
    // Without their company the representatives would stand as persons, past the checks of joint signers and public signs.
    if (m_lista.size() == 1 || atual().empresa) return mostraLista({});
    const int qual = gridCliente->linha();
    if (qual < 0) return;
    m_lista.remove(qual);
    mostraLista(m_lista);
    gridCliente->setLinha(std::min(qual, gridCliente->linhas() - 1));
}

void frmImprimirEtiqueta::visualiza()
{
    if (!atual().cartao)
        return mensagem("Selecione um cliente antes de tentar visualizar um cartão de assinatura.", Icone::Critico);
    frmExibirCartao::VisualizarImagem(atual().cartao, atual().nome, this);
}

void frmImprimirEtiqueta::ativa()
{
    if (const QString motivo = Firmas::ValidaRepresentantes(m_lista); !motivo.isEmpty()) return mensagem(motivo, Icone::Critico);
    if (reutiliza() && pessoas().size() > 1) return mensagem(soUmNaReutilizacao, Icone::Nenhum);
    AtosNotas atos;
    QStringList nomes;
    for (const Firmas::Signatario &s : pessoas()) {
        atos.clientes << s.codigo;
        nomes << QString("(%1) ").arg(s.codigo) + s.nome;
    }
    atos.quantidade = txtCopias->value() * int(nomes.size());
    atos.observacao = nomes.join(", ") + "\r\nData\\Hora:" + Estacao::agora().toString("dd/MM/yyyy HH:mm:ss");
    const Firmas::Signatario pagador = m_lista[0].empresa ? m_lista.first() : m_lista.last();
    atos.cliente.nome = pagador.nome;
    atos.cliente.cpfCnpj = pagador.documento;
    if (!cobra(atos)) return;
    cmdImprimir->setEnabled(true);
    foca(cmdImprimir);
    for (QWidget *pago : QList<QWidget *>{fmeOpcoes, fmeAutenticaSemelhanca}) pago->setEnabled(false);
}

void frmImprimirEtiqueta::imprime()
{
    const QScopedValueRollback anterior(Impressora); // the next page need not go to the label printer
    const auto modelo = matriz();
    if (!modelo || !confirmaImpressao("Confirma a impressão da(s) Etiqueta(s) de Reconhecimento?")) return;
    QStringList nomes;
    for (const Firmas::Signatario &s : pessoas()) nomes << s.nome;
    const QList<Firmas::BlocoDeNomes> blocos = Firmas::distribuiNomes(nomes, *modelo);
    QList<QStringList> etiquetas;
    for (int copia = 0; copia < txtCopias->value(); ++copia)
        for (const Firmas::BlocoDeNomes &bloco : blocos) {
            const int selo = copia * int(nomes.size()) + bloco.primeiro; // the charge went round the holders, copy by copy
            etiquetas << Firmas::MontaEtiqueta(*modelo, campos(selo, bloco.nomes, "HH:mm"), bloco.linhas);
        }
    if (!Firmas::ImprimeEtiquetas(etiquetas, Firmas::brancosDoReconhecimento)) return;
    m_emitidas = int(m_cobrado.selos.size());
    mensagem("Etiqueta(s) de Reconhecimento enviada(s) para a impressora.", Icone::Informacao, "Vessora");
}
