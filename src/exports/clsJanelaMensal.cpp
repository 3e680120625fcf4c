#include "exports/clsJanelaMensal.h"
#include "core/clsRotinas.h"
#include "core/edicao.h"
#include "core/mdFuncoes.h"
#include "core/printing/listagem.h"
#include "core/sessao.h"
#include "core/windows/efeitos.h"
#include "core/windows/recusa.h"
#include "platform/Ajustes.h"
#include "platform/clsBaseRc.h"
#include "platform/clsRelatorio.h"
#include "platform/estilo.h"

void clsJanelaMensal::montaJanela(const QList<Item> &outros, QList<Item> comandos)
{
    mskCompetencia->setMascara("##/####");
    txtCodCartorio->largura(18);
    cmdRetornar->setText("&Retornar");
    Label6->setText("Clique aqui");
    pinta(Label6, Tinta::destaque);
    for (QLabel *ligacao : {Label4, Label6}) ligacao->setCursor(Qt::PointingHandCursor);
    destaca(Command1);
    monta(coluna(QList<Item>{ficha({{"Competência (Mês/Ano)", mskCompetencia}, {"Código da Corregedoria", txtCodCartorio}}),
                             quadro("Informações", linha({Label4, Label6, mola()}))} +
                 outros +
                 QList<Item>{linha({lblInfo, mola(), lblContador}), linha({Label1, estica(ProgressBar1)}),
                             botoes(comandos << cmdRetornar)}));
    Label1->hide();
    ProgressBar1->setRange(0, 0);
    ProgressBar1->hide();
    ao(cmdRetornar, [this] { descarrega(); });
    pisca(this, Label6, Timer1);
    Timer1->start(900);
}

void clsJanelaMensal::aoCarregar()
{
    txtCodCartorio->setText(clsBaseRc(Banco::RC).Executa("SELECT cd_corregedoria FROM SISTEMA_CONFIG")["cd_corregedoria"]);
    mskCompetencia->setText(Estacao::hoje().addMonths(-1).toString("MM/yyyy"));
}

bool clsJanelaMensal::eventFilter(QObject *controle, QEvent *evento)
{
    if (controle == Label6 && evento->type() == QEvent::Enter) Timer1->stop();
    if ((controle == Label4 || controle == Label6) && evento->type() == QEvent::MouseButtonRelease) mostraEnderecos();
    return clsJanela::eventFilter(controle, evento);
}

bool clsJanelaMensal::temMesECodigo()
{
    if (!mes().isValid()) {
        mensagem(mskCompetencia->vazio() ? "Informe o mês e o ano de referência." : "Competência inválida.");
        foca(mskCompetencia);
        return false;
    }
    if (!txtCodCartorio->texto().trimmed().isEmpty()) return true;
    mensagem("Informe o código da Corregedoria");
    foca(txtCodCartorio);
    return false;
}

bool clsJanelaMensal::confirmaArquivo(const QString &codigoErrado, const QString &confirmacao)
{
    static const QRegularExpression separadores("[-. ]");
    if (!temMesECodigo()) return false;
    if (!txtCodCartorio->texto().contains(separadores)) return pergunta(confirmacao, "Atenção");
    return recusa(codigoErrado, txtCodCartorio);
}

QString clsJanelaMensal::semAcentos(const QString &valor) { return mdFuncoes::RemoveAcentos(textoDeCampo(valor).toUpper()); }

LinhaFixa clsJanelaMensal::linhaComCodigo() const { return LinhaFixa().aDireita(semAcentos(txtCodCartorio->texto()), 13, '0'); }

QString clsJanelaMensal::nomeDoArquivo(const char *prefixo) const
{
    return prefixo + mdFuncoes::SoNumeros(txtCodCartorio->texto()) + Estacao::hoje().toString("ddMMyyyy");
}

bool clsJanelaMensal::grava(const QString &caminho, const QStringList &linhas)
{
    Label1->show();
    ProgressBar1->show();
    cedeVez();
    const bool gravou = gravaLinhas(caminho, linhas);
    Label1->hide();
    ProgressBar1->hide();
    lblInfo->setText(gravou ? "Exportação concluida" : "");
    return gravou;
}

void clsJanelaMensal::ofereceEnvio(const QString &texto, const char *endereco)
{
    if (pergunta(texto, "Atenção") && !Estacao::abreEndereco(Ajustes::le(endereco)))
        mensagem("Não foi executar o site do Vessora!", Icone::Aviso);
}

namespace {
/// The letter has no rows: all of it stands in its head.
struct rptNadaConsta : clsRelatorio {
    rptNadaConsta() : clsRelatorio("NADA CONSTA")
    {
        const auto espaco = [this](int linhas) {
            for (int i = 0; i < linhas; ++i) cabecalho.rotulo("", " ");
        };
        cabecalho.letra("Arial", 13).rotulo("lblOrgao", "", Negrito | Centro).regua().letra("Arial", 11);
        espaco(2);
        cabecalho.rotulo("lblNomeCartorio", "", Negrito | Centro).rotulo("", "Estado do " + Edicao::estado, Centro);
        espaco(3);
        cabecalho.rotulo("lblRelacao", "", Centro).rotulo("lblMesAno", "", Centro);
        espaco(3);
        cabecalho.letra("Arial", 20).rotulo("", "NADA CONSTA", Negrito | Centro).letra("Arial", 11);
        espaco(3);
        cabecalho.rotulo("lblNadaConsta", "", Centro);
        espaco(4);
        cabecalho.rotulo("lblCidadeData", "", Centro);
        espaco(4);
        cabecalho.rotulo("", QString(44, '_'), Centro).rotulo("", "O OFICIAL", Centro);
        rodape.regua().linha({{"Data de emissão: %d às %t", ""}, {"NADA CONSTA", ""}});
    }
};
} // namespace

void clsJanelaMensal::mostraNadaConsta(const NadaConsta &textos) const
{
    const QDate hoje = Estacao::hoje();
    rptNadaConsta carta;
    carta["lblOrgao"].texto = textos.orgao;
    carta["lblNomeCartorio"].texto = "SERVIÇO DE " + registroCivilDe();
    carta["lblRelacao"].texto = textos.relacao;
    carta["lblMesAno"].texto = textos.mesAno + mskCompetencia->texto();
    carta["lblNadaConsta"].texto = "Informo que no período do mês " + mskCompetencia->texto() + textos.ausencia;
    carta["lblCidadeData"].texto = Config.NoCidade.trimmed() + hoje.toString(", dd") + " de " + clsRotinas::mes(hoje.month()) +
                                   " de " + hoje.toString("yyyy");
    carta.mostraModal();
}
