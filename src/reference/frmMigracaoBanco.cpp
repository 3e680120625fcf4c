#include "reference/frmMigracaoBanco.h"
#include "core/dados.h"
#include "core/mdFuncoes.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/Jet.h"
#include <stdexcept>

static bool mesmoArquivo(const QString &a, const QString &b)
{
    return !Caminhos::nativo(a.trimmed()).compare(Caminhos::nativo(b.trimmed()), Qt::CaseInsensitive);
}

frmMigracaoBanco::frmMigracaoBanco() : clsJanela("frmMigracaoBanco", "Migração Banco de Dados")
{
    lblBancoOrigem->setText("Banco de Dados de Origem:");
    lblBancoDestino->setText("Banco de Dados de Destino:");
    cmdMigrarBanco->setText("&Migrar Banco");
    cmdCancelar->setText("&Cancelar");
    for (ctlTexto *posicao : {txtPosiAtual, txtTotalRegs}) {
        posicao->setReadOnly(true);
        posicao->setFocusPolicy(Qt::NoFocus);
        posicao->setMaxLength(8);
    }
    for (const auto &[escolhe, caminho] :
         {std::pair(cmdSelecionaBancoOrigem, txtBdOrigem), std::pair(cmdSelecionaBancoDestino, txtBdDestino)}) {
        escolhe->setText("...");
        escolhe->setMaximumWidth(32);
        ao(escolhe, [caminho = caminho] {
            if (const QString escolhido = abreArquivo("Abrir arquivo...", "Arquivos mdb (*.mdb)"); !escolhido.isEmpty())
                caminho->setText(escolhido);
        });
    }
    monta(coluna({ficha({{lblBancoOrigem, linha({estica(txtBdOrigem), cmdSelecionaBancoOrigem})},
                         {lblBancoDestino, linha({estica(txtBdDestino), cmdSelecionaBancoDestino})},
                         {"Posição Atual", linha({txtPosiAtual, "de", txtTotalRegs, mola()})}}),
                  botoes({cmdMigrarBanco, cmdCancelar})}));

    ao(cmdMigrarBanco, [this] {
        if (ValidaFormulario()) MigracaoBanco();
    });
    ao(cmdCancelar, [this] { descarrega(); });
}

bool frmMigracaoBanco::ValidaFormulario()
{
    const struct {
        bool falha;
        const char *texto;
        ctlTexto *campo;
    } regras[] = {
        {txtBdOrigem->texto().trimmed().isEmpty(), "Favor preencher o Banco de Origem para a migração!", txtBdOrigem},
        {txtBdDestino->texto().trimmed().isEmpty(), "Favor preencher o Banco de Destino para a migração!", txtBdDestino},
        {mesmoArquivo(txtBdOrigem->texto(), txtBdDestino->texto()), "O Banco de Origem é o mesmo que o de Destino!",
         txtBdOrigem}};
    for (const auto &r : regras)
        if (r.falha) {
            mensagem(r.texto);
            foca(r.campo);
            return false;
        }
    return true;
}

static QString limpo(const clsRegistros::Linha &cliente, const char *coluna)
{
    if (cliente.valor(coluna).isNull()) return ""; // a number without a value would read as 0
    return mdFuncoes::RemoveAcentos(cliente[coluna].remove('\''));
}

static QDate cadastro(const clsRegistros::Linha &cliente)
{
    const QVariant dia = cliente.valor("dt_cadastro");
    return dia.isNull() ? Estacao::hoje() : dia.toDate();
}

static QMap<QString, QVariant> titular(const clsRegistros::Linha &c, qint64 codigo)
{
    const QString nacionalidade = c["Ds_Nacionalidade"].toUpper(), civil = c["Fl_Est_Civil"];
    // The other program keeps no sex: only the wording of the nationality tells it.
    static const QMap<QString, QString> sexos = {{"BRASILEIRO", "M"}, {"BRASILEIRA", "F"}};
    const QString sexo = sexos.value(nacionalidade, "");
    static const QMap<QString, QString> civis = {{"C", "Casad"}, {"D", "Divorciad"}, {"S", "Solteir"}, {"V", "Viúv"}},
                                        regimes = {{"U", "Do Regime de Comunhão Universal de Bens"},
                                                   {"P", "Do Regime de Comunhão Parcial de Bens"},
                                                   {"S", "Do Regime de Separação de Bens"}};
    const bool temCivil = civis.contains(civil) && !sexo.isEmpty();
    return {{"FCL_CO_CLIENTE", codigo},
            {"FCL_NO_CLIENTE", limpo(c, "Nm_Completo")},
            {"FCL_DATA_NASCIMENTO", c.valor("dt_nascimento").toDate()},
            {"FCL_CPF", limpo(c, "Nr_CPF")},
            {"FCL_DOCUMENTO_CLIENTE", mdFuncoes::SoNumeros(limpo(c, "Nr_RG"))},
            {"FCL_TIPO_DOC", "Carteira de Identidade"},
            {"FCL_TIPO_CLIENTE", "F"},
            {"FCL_DT_CADASTRO", cadastro(c)},
            {"FCL_NACIONALIDADE", limpo(c, "Ds_Nacionalidade")},
            {"FCL_SEXO", sexo},
            {"FCL_ESTADOCIVIL", temCivil ? civis[civil] + (sexo == "M" ? "o" : "a") : ""},
            {"FCL_PROFISSAO", limpo(c, "Ds_Profissao")},
            {"FCL_NOME_CONJUGUE", limpo(c, "Nm_Conjuge")},
            {"FCL_NATURAL", limpo(c, "Nm_Cid_Nasc")},
            {"FCL_PAI", limpo(c, "Nm_Pai")},
            {"FCL_MAE", limpo(c, "Nm_Mae")},
            {"FCL_REGIME_CASAMENTO", regimes.value(c["Fl_Reg_Casamento"])},
            {"FCL_ENDERECO", limpo(c, "Ds_Endereco").left(50)},
            {"FCL_CIDADE", limpo(c, "Nm_Cidade")},
            {"FCL_CEP", limpo(c, "Cd_CEP")},
            {"FCL_UF", limpo(c, "Sg_Estado")}};
}

static QMap<QString, QVariant> cartao(const clsRegistros::Linha &c, qint64 codigo)
{
    return {{"CAR_NU_CARTAO", codigo},
            {"FCL_CO_CLIENTE", codigo},
            {"CAR_CAMINHO_IMAGEM", QString("\\Vessora\\BancoDeDados\\Imagens\\PIC_%1").arg(codigo)},
            {"CAR_DT_CADASTRO", cadastro(c)},
            {"CAR_SINAL_PUBLICO", "N"},
            {"CAR_CANCELADO", "N"}};
}

void frmMigracaoBanco::MigracaoBanco()
{
    const QString caminho = txtBdOrigem->texto().trimmed(), destino = txtBdDestino->texto().trimmed();
    const auto falha = [](const QString &motivo) { return std::runtime_error(motivo.toStdString()); };
    if (!Caminhos::existe(destino)) throw falha("Não foi possível abrir " + destino);
    Jet origem;
    clsRegistros clientes;
    {
        const Ampulheta ampulheta;
        if (!origem.abre(caminho)) throw falha("Não foi possível abrir " + caminho);
        clientes = origem.Executa("SELECT Cd_Cliente, Nm_Completo, dt_nascimento, Nr_CPF, Nr_RG, dt_cadastro, Ds_Nacionalidade, "
                                  "Fl_Est_Civil, Ds_Profissao, Nm_Conjuge, Nm_Cid_Nasc, Nm_Pai, Nm_Mae, Fl_Reg_Casamento, "
                                  "Ds_Endereco, Nm_Cidade, Cd_CEP, Sg_Estado FROM Cliente ORDER BY Cd_Cliente");
    }
    if (!clientes) throw falha(origem.erro());
    if (!clientes.RecordCount()) return mensagem("Não existem registros a serem migrados!");
    if (clientes.valor("Cd_Cliente").isNull()) // Null sorts first, so one look is enough
        throw falha("Cliente sem código no Banco de Origem: " + clientes["Nm_Completo"]);
    if (!pergunta(
            "Todos os clientes, cartões e imagens de firma do Banco de Destino serão apagados e substituídos pelos do Banco de "
            "Origem. Deseja continuar?",
            Padrao::Nao))
        return;

    txtTotalRegs->setText(QString::number(clientes.RecordCount()));
    const bool nosso = mesmoArquivo(destino, clsBaseRc::LeConfig(int(Banco::Notas)));
    clsBaseRc base(Banco::RC);
    if (!nosso && !base.Executa("ATTACH ? AS destino", {Caminhos::nativo(destino)})) return;
    const bool gravou = nosso ? substitui(Banco::Notas, "notas.", clientes) : substitui(Banco::RC, "destino.", clientes);
    if (!nosso) base.Executa("DETACH destino");
    if (gravou)
        mensagem("Migração entre os bancos realizada com sucesso!");
    else
        mensagem("Ocorreram erros durante o processo de migração!", Icone::Critico);
}

bool frmMigracaoBanco::substitui(Banco banco, const QString &esquema, const clsRegistros &clientes)
{
    const Ampulheta ampulheta;
    clsTransacao t = banco == Banco::Notas ? clsTransacao({banco}) : clsTransacao({}); // a file beside the office's databases
    clsBaseRc base(banco);
    for (const char *tabela : {"FIR_IMAGEM_CARTAO", "FIR_CARTAO", "FIR_CLIENTE"})
        base.ExeCommand("DELETE FROM " + esquema + tabela);
    for (const auto &cliente : clientes) {
        if (!t.aberta()) break;
        const auto codigo = qint64(cliente.valor("Cd_Cliente").toDouble());
        inclui(banco, esquema + "FIR_CLIENTE", titular(cliente, codigo));
        inclui(banco, esquema + "FIR_CARTAO", cartao(cliente, codigo));
        if (const int n = cliente.n + 1; n % 100 == 0 || n == clientes.RecordCount()) {
            txtPosiAtual->setText(QString::number(n));
            txtPosiAtual->repaint(); // no other event runs while the database is locked
        }
    }
    return t.grava();
}
