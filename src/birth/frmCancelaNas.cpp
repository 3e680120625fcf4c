#include "birth/frmCancelaNas.h"
#include "birth/ClassNas.h"
#include "birth/nascimento.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "fees_seals/selo.h"
#include "platform/clsBaseRc.h"
#include <QApplication>

static const QString selosEmUso =
    QString(" WHERE NU_TERMO = ? AND NU_LIVRO = ? COLLATE PT AND NU_FOLHA = ? COLLATE PT AND CD_SITUACAO = %1").arg(seloUsado);

frmCancelaNas::frmCancelaNas() : clsJanela("frmCancelaNas", "Excluir/Omitir/Cancelar de Registro de Nascimento")
{
    cmdLocalizar->setText("&Localizar");
    cmdExcluir->setText("&Excluir Registro");
    cmdOmitir->setText("&Omitir Registro");
    cmdCancela->setText("&Cancelar Registro");
    cmdRetornar->setText("&Retornar");
    GridRegistros->colunas({{"Nome", 3000}, {"Data de Nascimento", 1800}, {"Pai", 3000}, {"Mãe", 3000}});
    GridRegistros->altura(5);
    monta(coluna({quadro("Dados do Registro", linha({acima("TERMO", txtCdRegistro), acima("LIVRO", txtNuLivro),
                                                     acima("FOLHA", txtNuFolha), acima("", cmdLocalizar), mola()})),
                  estica(GridRegistros), botoes({cmdExcluir, cmdOmitir, cmdCancela, cmdRetornar})}));
    cmdOmitir->hide();
    libera(false);

    for (ctlTexto *campo : {txtCdRegistro, txtNuLivro, txtNuFolha}) {
        campo->largura(10);
        ao(campo, [this] { // what stands in the grid belongs to another place
            GridRegistros->solta();
            libera(false);
        });
    }
    ao(cmdLocalizar, [this] { localiza(); });
    ao(cmdCancela, [this] { comMarca(&frmCancelaNas::Cancela); });
    ao(cmdExcluir, [this] { comMarca(&frmCancelaNas::Exclui); });
    ao(cmdOmitir, [this] { comMarca(&frmCancelaNas::Omite); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmCancelaNas::libera(bool sim)
{
    for (QPushButton *botao : {cmdExcluir, cmdOmitir, cmdCancela}) botao->setEnabled(sim);
}

QVariantList frmCancelaNas::lugar() const
{
    return {termoDoSelo(QString::number(Functions::Valor(txtCdRegistro->texto()))), txtNuLivro->texto().trimmed(),
            txtNuFolha->texto().trimmed()};
}

void frmCancelaNas::localiza()
{
    const QVariantList onde = lugar();
    if (!onde[0].toInt() || onde[1].toString().isEmpty() || onde[2].toString().isEmpty()) return;
    clsBaseRc base(Banco::NA);
    const clsRegistros achados = base.Executa(
        "SELECT NO_PESSOA, DT_NASCIMENTO, NO_PAI, NO_MAE, N.ID AS ID, CD_SITUACAO FROM NASCIMENTO AS N, NA_PAIS AS P "
        "WHERE P.ID = N.ID AND cd_registro = ? AND nu_livro = ? COLLATE PT AND nu_folha = ? COLLATE PT",
        {onde[0].toLongLong(), onde[1], onde[2]});
    GridRegistros->dados(achados);
    libera(achados.RecordCount());
    if (achados.RecordCount()) return;
    QApplication::beep();
    mensagem("Nenhum registro encontrado!!", Icone::Critico);
    foca(txtCdRegistro);
}

bool frmCancelaNas::confirmaSelos()
{
    clsBaseRc base(Banco::NA);
    QString lista;
    for (const auto &selo : base.Executa("SELECT NU_SELO FROM SE_SELOS" + selosEmUso, lugar())) lista += selo["NU_SELO"] + ", \n";
    return lista.isEmpty() ||
           pergunta("O(s) selo(s) abaixo, também será(rão) cancelado(s): \n" + lista + "\nConfirma?", Padrao::Nao);
}

qint64 frmCancelaNas::id() const { return GridRegistros->registros().valor("ID").toLongLong(); }

void frmCancelaNas::comMarca(void (frmCancelaNas::*acao)())
{
    const Functions::MarcaRegistro marca(Banco::NA, QString::number(Functions::Valor(txtCdRegistro->texto())));
    if (!marca) return mensagem("Registro aberto em outro computador!!", Icone::Critico);
    (this->*acao)();
}

void frmCancelaNas::Cancela()
{
    if (GridRegistros->registros().valor("CD_SITUACAO").toInt() != registroEmVigor) {
        QApplication::beep();
        return mensagem("Registro já cancelado!!");
    }
    if (!pergunta("Cancela registro?", Padrao::Nao) || !confirmaSelos()) return;
    baixa("cancelado", [this](const QString &movimento) {
        cancelaSelos("cancelou");
        return mudaSituacao(registroCancelado, movimento);
    });
}

void frmCancelaNas::Exclui()
{
    for (const char *texto : {"Exclui definitivamente o registro do Banco de Dados?", "Tem certeza?"}) {
        QApplication::beep();
        if (!pergunta(texto, Padrao::Nao)) return;
    }
    if (!confirmaSelos()) return;
    baixa("excluído", [this](const QString &movimento) {
        cancelaSelos("excluiu");
        return excluiNascimento(id(), movimento);
    });
}

void frmCancelaNas::Omite()
{
    if (!pergunta("Omite registro?", Padrao::Nao)) return;
    baixa("omitido", [this](const QString &movimento) { return mudaSituacao(registroOmitido, movimento); });
}

void frmCancelaNas::cancelaSelos(const char *fez)
{
    const QString motivo = QString("Usuário: %1 Micro:%2 %3 o registro").arg(Config.Usuario, Config.Micro, fez);
    clsBaseRc(Banco::FI).ExeCommand("UPDATE SE_SELOS SET CD_SITUACAO = ?, DT_CANCEL = ?, no_motivo = ?" + selosEmUso,
                                    QVariantList{seloCancelado, Estacao::hoje(), motivo} + lugar());
}

bool frmCancelaNas::mudaSituacao(SituacaoRegistro situacao, const QString &movimento)
{
    if (clsBaseRc(Banco::NA).ExeCommand("UPDATE NASCIMENTO SET cd_situacao = ? WHERE ID = ?", {situacao, id()}) != 1)
        return false;
    ClassNas::GravaLog(Functions::Valor(txtCdRegistro->texto()), movimento);
    return true;
}

void frmCancelaNas::baixa(const QString &feito, const std::function<bool(const QString &)> &grava)
{
    bool gravou = false;
    {
        clsTransacao t({Banco::NA, Banco::FI});
        gravou = t.aberta() && grava("NASC." + feito.toUpper()) && t.grava();
    }
    if (!gravou) return localiza(); // deleted meanwhile, perhaps
    QApplication::beep();
    mensagem("Registro " + feito + " com sucesso!");
    descarrega();
}
