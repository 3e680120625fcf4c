#include "fees_seals/clsCancelamento.h"
#include "core/Functions.h"
#include "core/records/auditoria.h"
#include "core/records/ligacao.h"
#include "core/records/paginas.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "fees_seals/selo.h"
#include "platform/clsBaseRc.h"
#include <QApplication>

clsCancelamento::clsCancelamento(const char *nome, const QString &legenda, const Assunto &assunto)
    : clsJanela(nome, legenda), assunto(assunto)
{
    cmdLocalizar->setText("&Localizar");
    cmdExcluir->setText("&Excluir Registro");
    cmdOmitir->setText("&Omitir Registro");
    cmdCancela->setText("&Cancelar Registro");
    cmdRetornar->setText("&Retornar");
    GridRegistros->altura(5);
    libera(false);
    ao(cmdLocalizar, [this] { localiza(); });
    ao(cmdCancela, [this] { comMarca([this] { Cancela(); }); });
    ao(cmdExcluir, [this] { comMarca([this] { Exclui(); }); });
    ao(cmdOmitir, [this] { comMarca([this] { Omite(); }); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void clsCancelamento::monta(const QList<std::pair<QString, ctlTexto *>> &antes, const QList<Item> &abaixo)
{
    QList<std::pair<QString, ctlTexto *>> caixas = antes;
    caixas.append({{"TERMO", txtCdRegistro}, {"LIVRO", txtNuLivro}, {"FOLHA", txtNuFolha}});
    QList<Item> busca;
    for (const auto &[rotulo, caixa] : caixas) {
        caixa->largura(10);
        busca << acima(rotulo, caixa);
        ao(caixa, [this] { // what stands in the grid belongs to another search
            GridRegistros->solta();
            libera(false);
        });
    }
    for (ctlTexto *lugar : {txtCdRegistro, txtNuLivro, txtNuFolha})
        ao(lugar, [antes] { // what an earlier search left there would win over the place that is typed now
            for (const auto &[rotulo, caixa] : antes) caixa->clear();
        });
    busca << acima("", cmdLocalizar) << mola();
    fraRegistro->setTitle("Dados do Registro");
    QList<Item> itens{quadro(fraRegistro, linha(busca)), estica(GridRegistros)};
    clsJanela::monta(coluna(itens << abaixo << botoes({cmdExcluir, cmdOmitir, cmdCancela, cmdRetornar})));
    cmdOmitir->hide();
}

void clsCancelamento::libera(bool sim)
{
    for (QPushButton *botao : {cmdExcluir, cmdOmitir, cmdCancela}) botao->setEnabled(sim);
}

clsRegistros clsCancelamento::peloLugar(const QString &sql) const
{
    const qint64 numero = Functions::Valor(txtCdRegistro->texto());
    const QString livro = txtNuLivro->texto().trimmed(), folha = txtNuFolha->texto().trimmed();
    if (!numero || livro.isEmpty() || folha.isEmpty()) return {};
    return procuraNoLugar(assunto.livro, sql, {numero, livro, folha});
}

void clsCancelamento::localiza()
{
    const clsRegistros achados = procura();
    if (!achados) return;
    GridRegistros->dados(achados);
    libera(achados.RecordCount());
    if (achados.RecordCount()) return;
    QApplication::beep();
    avisaNoCampo("Nenhum registro encontrado!!", txtCdRegistro);
}

void clsCancelamento::comMarca(const std::function<void()> &acao)
{
    const LivroRegistro &livro = assunto.livro;
    m_ato = leLinha(livro.tabela(), GridRegistros->registros().valor("ID").toLongLong(), livro.chave);
    if (m_ato.isEmpty()) return localiza(); // deleted meanwhile
    const Functions::MarcaRegistro marca(livro.banco, QString::number(m_ato[assunto.marca].toLongLong()));
    if (!marca) return mensagem("Registro aberto em outro computador!!", Icone::Critico);
    acao();
}

bool clsCancelamento::emVigor() const
{
    if (m_ato[assunto.livro.situacao].toInt() == registroEmVigor) return true;
    QApplication::beep();
    mensagem("Registro já cancelado!!");
    return false;
}

void clsCancelamento::Cancela()
{
    if (!emVigor() || !pergunta("Cancela registro?", Padrao::Nao) || !confirmaSelos()) return;
    baixa("cancelado", [this] {
        cancelaSelos("cancelou");
        return mudaSituacao(registroCancelado, assunto.cancelado);
    });
}

void clsCancelamento::Exclui()
{
    for (const char *texto : {"Exclui definitivamente o registro do Banco de Dados?", "Tem certeza?"}) {
        QApplication::beep();
        if (!pergunta(texto, Padrao::Nao)) return;
    }
    if (!confirmaSelos()) return;
    baixa("excluído", [this] {
        cancelaSelos("excluiu");
        return exclui(id(), assunto.excluido);
    });
}

void clsCancelamento::Omite()
{
    if (!pergunta("Omite registro?", Padrao::Nao)) return;
    baixa("omitido", [this] { return mudaSituacao(registroOmitido, assunto.omitido); });
}

Condicao clsCancelamento::selosEmUso() const
{
    Condicao selos = selosDoAto(assunto.livro, m_ato, OutrosAtos::EmVigor);
    selos.sql += QString(" AND CD_SITUACAO = %1").arg(seloUsado);
    return selos;
}

bool clsCancelamento::confirmaSelos() const
{
    const Condicao selos = selosEmUso();
    QString lista;
    for (const auto &selo : clsBaseRc(Banco::FI).Executa("SELECT NU_SELO FROM SE_SELOS WHERE " + selos.sql, selos.valores))
        lista += selo["NU_SELO"] + ", \n";
    return lista.isEmpty() ||
           pergunta("O(s) selo(s) abaixo, também será(rão) cancelado(s): \n" + lista + "\nConfirma?", Padrao::Nao);
}

void clsCancelamento::cancelaSelos(const char *fez) const
{
    const QString motivo =
        QString("Usuário: %1 Micro:%2 %3 o registro").arg(Config.Usuario, Config.Micro, fez) + assunto.fimDoMotivo;
    const Condicao selos = selosEmUso();
    clsBaseRc(Banco::FI).ExeCommand("UPDATE SE_SELOS SET CD_SITUACAO = ?, DT_CANCEL = ?, no_motivo = ? WHERE " + selos.sql,
                                    QVariantList{seloCancelado, Estacao::hoje(), motivo} + selos.valores);
}

void clsCancelamento::audita(const QString &movimento) const { auditaMovimento(assunto.livro.banco, termo(), movimento); }

bool clsCancelamento::mudaSituacao(SituacaoRegistro situacao, const QString &movimento) const
{
    const LivroRegistro &livro = assunto.livro;
    const QString sql = QString("UPDATE %1 SET %2 = ? WHERE %3 = ?").arg(livro.tabela(), livro.situacao, livro.chave);
    if (clsBaseRc(livro.banco).ExeCommand(sql, {situacao, id()}) != 1) return false;
    audita(movimento);
    return true;
}

bool clsCancelamento::exclui(qint64 id, const QString &movimento)
{
    const LivroRegistro &livro = assunto.livro;
    const auto apaga = [&](const char *tabela) {
        return clsBaseRc(livro.banco).ExeCommand(QString("DELETE FROM %1 WHERE %2 = ?").arg(tabela, livro.chave), {id});
    };
    if (!apaga(livro.tabela())) return false;
    for (const auto &tabela : livro.tabelas.mid(1)) apaga(tabela.nome);
    devolvePaginas(livro, m_ato);
    audita(movimento);
    return true;
}

void clsCancelamento::baixa(const QString &feito, const std::function<bool()> &grava)
{
    const std::function<void()> junto = tambemDesfaz();
    bool gravou = false;
    {
        clsTransacao t({assunto.livro.banco, Banco::FI, Banco::LivroE});
        if (t.aberta() && grava()) {
            if (junto) junto();
            gravou = t.grava();
        }
    }
    if (!gravou) return localiza(); // deleted meanwhile, perhaps
    QApplication::beep();
    mensagem("Registro " + feito + " com sucesso!");
    descarrega();
}
