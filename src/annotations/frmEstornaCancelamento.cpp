#include "annotations/frmEstornaCancelamento.h"
#include "annotations/livros.h"
#include "core/Functions.h"
#include "core/records/codigos.h"
#include "platform/clsBaseRc.h"
#include <QApplication>

using enum Averbacao::Destino;

namespace {
struct Busca {
    const char *quadro, *marca;
    const char *consulta; ///< without its conditions
    QList<ctlGrade::Coluna> colunas;
};
} // namespace

static Busca busca(Averbacao::Destino livro)
{
    const auto daPessoa = [](const char *data) {
        return QList<ctlGrade::Coluna>{{"Nome", 3000}, {data, 1900}, {"Pai", 3000}, {"Mãe", 3000}};
    };
    if (livro == Nascimento)
        return {"Dados do Registro de Nascimento", "cd_registro",
                "SELECT no_pessoa, dt_nascimento, no_pai, no_mae, ID FROM NASCIMENTO LEFT JOIN NA_PAIS USING (ID)",
                daPessoa("Data de Nascimento")};
    if (livro == Casamento)
        return {"Dados do Registro de Casamento",
                "nu_sequencia",
                "SELECT no_noivo, no_noiva, nu_sequencia AS ID FROM CASAMENTO",
                {{"Noivo", 3000}, {"Noiva", 3000}}};
    return {"Dados do Registro de Óbito/Natimorto", "ID",
            "SELECT no_pessoa, dt_falecimento, no_pai, no_mae, ID FROM OBITO LEFT JOIN OB_PAIS USING (ID)",
            daPessoa("Data do Falecimento")};
}

frmEstornaCancelamento::frmEstornaCancelamento(Averbacao::Destino livro)
    : clsCancelamento("frmEstornaCancelamento", "Estorna Cancelamento",
                      {livroAverbado(livro).registro, busca(livro).marca, "", ""}),
      m_livro(livro)
{
    cmdEstorna->setText("&Estornar");
    GridRegistros->colunas(busca(livro).colunas);
    for (ctlTexto *caixa : {txtNuProcesso, txtCdRegistro, txtNuLivro, txtNuFolha}) caixa->maiusculas();
    txtNuProcesso->setEnabled(livro == Casamento);
    monta({{"PROCESSO", txtNuProcesso}});
    cmdExcluir->setText("");
    cmdExcluir->hide();
    fraRegistro->setTitle(busca(livro).quadro);
    foca(livro == Casamento ? txtNuProcesso : txtCdRegistro);
}

clsRegistros frmEstornaCancelamento::procura()
{
    const QString cancelados = Onde::igual(livroAverbado(m_livro).registro.situacao, registroCancelado);
    QString consulta = QString(busca(m_livro).consulta) + " WHERE " + cancelados + " AND";
    // A row without names keeps an annulled term in its book. Back in force it would belong to nobody.
    if (m_livro == Casamento) consulta += " trim(coalesce(no_noivo, '') || coalesce(no_noiva, '')) <> '' AND";
    if (const qint64 processo = Functions::Valor(txtNuProcesso->texto()))
        return clsBaseRc(Banco::CA).Executa(consulta + " nu_processo = ?", {processo});
    const clsRegistros achados = peloLugar(consulta);
    return achados ? achados : clsRegistros::novo({"ID"}); // an incomplete place finds nothing
}

void frmEstornaCancelamento::Cancela()
{
    const Estorno estorno = estornaCancelamento(m_livro, id());
    if (estorno == Estorno::NaoCancelado) localiza(); // another workstation was faster
    if (estorno != Estorno::Feito) return;
    QApplication::beep();
    mensagem("Registro estornado com sucesso!");
    descarrega();
}
