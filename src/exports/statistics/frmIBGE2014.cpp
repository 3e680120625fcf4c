#include "exports/statistics/frmIBGE2014.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/sessao.h"
#include "core/windows/efeitos.h"
#include "exports/BotoesDesligados.h"
#include "exports/statistics/frmIBGE_Inconsistencias.h"
#include "platform/Ajustes.h"
#include "platform/estilo.h"

static constexpr int primeiroAno = 2006;

frmIBGE2014::frmIBGE2014()
    : clsJanelaIBGE("frmIBGE2014", "Gerar arquivos para IBGE - Versão do Layout: 2015 - " + Ajustes::le("Enderecos/IBGE"),
                    Ibge::Leiaute::De2015)
{
    for (int ano = Estacao::hoje().year(); ano >= primeiroAno; --ano) cmbAnoAtu->acrescenta(QString::number(ano));
    lblVersaoLayout->setText("2015");
    cmdGera2014->setText("&Gerar Arquivo");
    cmdRegistrosIncon->setText("Detalhes da Geração");
    cmdCopiaDisquete->setText("&Compactar p/ ZIP");
    cmdGerar->setText("&Gerar");
    semAcao(cmdGerar);
    lstRegInexistente->linhas(2);
    lstRegInexistente->setFocusPolicy(Qt::NoFocus);
    destaca(cmdGera2014);
    montaJanela({cmdGera2014, cmdRegistrosIncon},
                {"Para enviar o arquivo via internet,utilize o Navegador Internet Explorer",
                 linha({"Exemplo Chave IBGE:", "UF: 31 ", "Município: 69604 ", "Distrito: 05 ", "Código: 01 ", mola()}),
                 "A chave é fornecida pelo técnico regional do IBGE e deve ser digitada nas configurações do sistema.",
                 acima("Registro(s) Inexistente(s):", linha({estica(lstRegInexistente), cmdGerar}))});

    ao(cmbTriAtual, [this] { mostraLeiaute(); });
    ao(cmbAnoAtu, [this] { mostraLeiaute(); });
    ao(cmdGera2014, [this] { cmdGera2014_Click(); });
    ao(cmdCopiaDisquete, [this] { compactaPasta(); });
    ao(cmdRegistrosIncon, [this] { nova<frmIBGE_Inconsistencias>(cmbTriAtual->texto())->mostraModal(this); });
}

void frmIBGE2014::aoDescarregar(bool &) { Ibge::GravaInconsistencias({}); }

void frmIBGE2014::mostraLeiaute()
{
    const auto [numero, ano] = escolhido();
    if (numero) lblVersaoLayout->setText(ano == 2015 || (ano == 2014 && numero == 4) ? "2014" : "2010");
}

bool frmIBGE2014::compactaPasta()
{
    Functions::ApagaArquivo(Ibge::pasta + "*.ZIP");
    if (compacta("CARTINF.ZIP", "*.*")) return true;
    avisaArquivoNaoGravado(Ibge::pasta + "CARTINF.ZIP");
    return false;
}

bool frmIBGE2014::sbGeraArquivosIBGE2015()
{
    if (textoDeCampo(Config.CodigoCartorioIBGE.trimmed()).size() != Ibge::digitosDaChave) {
        mensagem("Em Configurações do sistema.\nVerificar a (CHAVE IBGE).\nEla deve conter 11 dígitos.", Icone::Critico);
        return false;
    }
    audita("GERAÇÃO IBGE 2014");
    const BotoesDesligados espera(this);
    if (!geraArquivos({"*.txt", "*.SIS", "*.ZIP"})) return false;
    Functions::ApagaArquivo("C:\\Vessora\\DADOS_INCOSISTENTES_IBGE.TXT");
    if (compactaPasta()) return true;
    apagaArquivosDaRodada();
    return false;
}

void frmIBGE2014::cmdGera2014_Click()
{
    if (!temPeriodo() || !confirmaGeracao() || !Ibge::GravaInconsistencias({})) return;
    cmdImprime->setEnabled(true);
    audita("GERAÇÃO IBGE");
    if (!sbGeraArquivosIBGE2015()) return;
    cmdImprimir->setEnabled(true);
    mensagem("Arquivo gerado com Sucesso!!!");
    mensagem("Clique em \"Detalhes da Geração\" \ne verifique as inconsistências dos\nregistros gerados.");
    foca(cmdRegistrosIncon);
}
