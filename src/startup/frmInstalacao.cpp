#include "startup/frmInstalacao.h"
#include "core/municipios.h"
#include "platform/Caminhos.h"
#include <QCompleter>
#include <QStandardItemModel>

using namespace Instalacao;

/// Offers the cities that begin with what is typed, accents or not.
class Cidades : public QCompleter {
public:
    explicit Cidades(QObject *dono) : QCompleter(dono)
    {
        auto *lista = new QStandardItemModel(this);
        for (const QString &cidade : cidades()) {
            auto *item = new QStandardItem(cidade);
            item->setData(chaveMunicipio(cidade), Qt::UserRole);
            lista->appendRow(item);
        }
        setModel(lista);
        setCompletionRole(Qt::UserRole);
    }
    QStringList splitPath(const QString &digitado) const override { return {chaveMunicipio(digitado)}; }
    QString pathFromIndex(const QModelIndex &cidade) const override { return cidade.data().toString(); }
};

frmInstalacao::frmInstalacao() : clsJanela("frmInstalacao", "Vessora - Primeiro uso neste computador")
{
    txtNome->setMaxLength(100);
    txtTitular->setMaxLength(100);
    txtCidade->largura(40);
    txtCidade->setCompleter(new Cidades(this));
    txtCns->setMaxLength(6);
    txtCns->soDigitos();
    for (ctlTexto *senha : {txtSenha, txtSenha2}) {
        senha->largura(20);
        senha->senha('*');
    }
    cmdRetorna->setText("&Sair");
    lblSituacao->setWordWrap(true);

    txtCidade->setPlaceholderText("Digite o começo do nome");
    fraCartorio->setTitle("Cartório novo");
    monta(coluna({quadro("Onde ficam os dados", coluna({ficha({{"&Unidade:", cmbUnidade}}), lblSituacao})),
                  quadro(fraCartorio, ficha({{"&Nome do cartório:", txtNome},
                                             {"&Titular:", txtTitular},
                                             {"Ci&dade:", estica(txtCidade)},
                                             {"CNS (código naciona&l):", txtCns},
                                             {"S&enha do usuário ADMIN:", txtSenha},
                                             {"&Repita a senha:", txtSenha2}})),
                  botoes({cmdConfirma, cmdRetorna})}));

    ao(cmbUnidade, [this] { mostraSituacao(situacao(unidade())); });
    aoSair(txtCidade, [this] {
        if (const QString cidade = acheCidade(txtCidade->texto()); !cidade.isEmpty()) txtCidade->setText(cidade);
    });
    connect(txtCidade, &QLineEdit::returnPressed, this, [this] { focusNextChild(); }); // Enter in the list of cities
    ao(cmdConfirma, [this] { Confirma(); });
    ao(cmdRetorna, [this] { descarrega(); });
}

void frmInstalacao::aoCarregar()
{
    // Drive C, unless the office lies on another one, or seems to: in C the clerk would begin a second office, or go on with a
    // former one.
    int escolhida = 0;
    bool achado = false; // an office on another drive
    for (char letra = 'C'; letra <= 'Z'; ++letra) {
        if (letra != 'C' && !Caminhos::existePasta(QString("%1:\\").arg(letra))) continue;
        cmbUnidade->acrescenta(letra == 'C' ? "C: (este computador)" : QString("%1:").arg(letra), QChar(letra));
        const Situacao s = situacao(letra);
        if (!s.cartorio.isEmpty() || (!achado && !s.problema.isEmpty())) escolhida = cmbUnidade->count() - 1;
        achado = achado || (letra != 'C' && !s.cartorio.isEmpty());
    }
    cmbUnidade->setIndice(escolhida);
    if (m_entra)
        cmdConfirma->setFocus();
    else
        txtNome->setFocus();
}

static QString descreve(const Situacao &situacao)
{
    if (!situacao.cartorio.isEmpty())
        return "Encontrado: " + situacao.cartorio + ". Este computador vai trabalhar com estes dados.";
    if (!situacao.problema.isEmpty()) return situacao.problema;
    return "Ainda não há cartório nesta unidade. Se o seu já trabalha em outro computador, escolha a unidade do servidor.";
}

void frmInstalacao::mostraSituacao(const Situacao &situacao)
{
    m_entra = !situacao.cartorio.isEmpty();
    const bool livre = !m_entra && situacao.problema.isEmpty();
    lblSituacao->setText(descreve(situacao));
    fraCartorio->setVisible(livre);
    cmdConfirma->setEnabled(livre || m_entra);
    cmdConfirma->setText(m_entra ? "&Começar" : "&Criar o cartório");
    adjustSize();
}

void frmInstalacao::Confirma()
{
    Cartorio cartorio;
    for (const auto &[valor, campo] : campos) cartorio.*valor = campo->texto();
    if (!m_entra) {
        if (const Recusa recusa = confere(cartorio); recusa.campo) {
            mensagem(recusa.motivo, Icone::Aviso);
            for (const auto &[valor, campo] : campos)
                if (valor == recusa.campo) foca(campo);
            return;
        }
        if (txtSenha->texto() != txtSenha2->texto()) {
            mensagem("As duas senhas são diferentes. Digite-as de novo.", Icone::Aviso);
            return foca(txtSenha);
        }
    }
    QString erro;
    {
        const Ampulheta ampulheta;
        erro = m_entra ? entraNoCartorio(unidade()) : criaCartorio(unidade(), cartorio);
    }
    if (!erro.isEmpty()) {
        mensagem(erro, Icone::Critico);
        return mostraSituacao(situacao(unidade()));
    }
    if (!m_entra)
        mensagem("O cartório está criado. Entre com o usuário ADMIN e a senha que você escolheu.\n\n" + avisoDosPrecos());
    descarrega();
}
