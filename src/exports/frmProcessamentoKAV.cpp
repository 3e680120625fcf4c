#include "exports/frmProcessamentoKAV.h"
#include "core/edicao.h"
#include "core/windows/efeitos.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"

frmProcessamentoKAV::frmProcessamentoKAV() : clsJanela("frmProcessamentoKAV", "Processamento")
{
    txtArquivo->maiusculas();
    txtArquivo->largura(40);
    cmdArquivo->setText("...");
    semAcao(cmdArquivo);
    cmdProcessamento->setText("&Processar");
    cmdSair->setText("&Sair");
    monta(coluna({quadro("Selecione o arquivo", linha({estica(txtArquivo), cmdArquivo})),
                  linha({"Status Processamento:", lblProcessamento, mola()}), botoes({cmdProcessamento, cmdSair})}));
    ao(cmdProcessamento, [this] { sbContaAtosXmlSelo(); });
    ao(cmdSair, [this] { descarrega(); });
}

void frmProcessamentoKAV::mostraContagem(int contagem)
{
    lblProcessamento->setNum(contagem);
    cedeVez();
}

static std::optional<QStringList> leLinhas(const QString &caminho)
{
    clsArquivoTexto arquivo(caminho, clsArquivoTexto::Le);
    if (!arquivo.aberto()) {
        mensagem("Arquivo não encontrado: " + caminho, Icone::Critico);
        return {};
    }
    return arquivo.leLinhas();
}

void frmProcessamentoKAV::sbContaAtosXmlSelo()
{
    const auto linhas = leLinhas("C:\\selos.xml");
    if (!linhas) return;
    const int notas = int(linhas->filter("<ato codigo=\"0\"").size());
    mostraContagem(notas);
    mensagem(QString("Fim do processamento! %1 notas presentes no XML.").arg(notas), Icone::Nenhum);
}

void frmProcessamentoKAV::sbExecutaScriptCorregedoria()
{
    const auto linhas = leLinhas("C:\\Vessora\\RegistroCivil\\corregedoria.txt");
    if (!linhas) return;
    for (int i = 0; i < linhas->size(); ++i) {
        mostraContagem(i + 1);
        if (!linhas->at(i).trimmed().isEmpty()) clsBaseRc(Banco::RC).ExeCommand(linhas->at(i));
    }
    mensagem(QString("Fim do processamento! %1 linhas processadas.").arg(linhas->size()), Icone::Nenhum);
}

namespace {
constexpr int ano = 2012, meses = 12;
using Prazos = QList<std::pair<QDate, QDate>>;

Prazos cadaMes(QDate (*ultimoDia)(QDate primeiro))
{
    Prazos prazos;
    for (int mes = 1; mes <= meses; ++mes) prazos.emplaceBack(QDate(ano, mes, 1), ultimoDia(QDate(ano, mes, 1)));
    return prazos;
}

Prazos primeiraSemanaUtil()
{
    const std::pair<int, int> dias[meses] = {{1, 6}, {1, 7}, {1, 7},  {2, 9}, {2, 8}, {1, 8},
                                             {2, 6}, {1, 7}, {3, 10}, {1, 5}, {1, 8}, {3, 7}};
    Prazos prazos;
    for (int mes = 1; mes <= meses; ++mes)
        prazos.emplaceBack(QDate(ano, mes, dias[mes - 1].first), QDate(ano, mes, dias[mes - 1].second));
    return prazos;
}

struct Relatorio {
    QString nome, orgao;
    Prazos prazos;
    int primeiroMesAberto;   ///< from it on the report is still due
    int identificadores = 0; ///< fewer than its rows: they repeat
};

QList<Relatorio> relatoriosDevidos()
{
    const QString estado = Edicao::estado.toUpper();
    const Prazos mesInteiro = cadaMes([](QDate dia) { return dia.addMonths(1).addDays(-1); });
    Prazos trimestres;
    for (const int mes : {1, 4, 7, 10}) trimestres.emplaceBack(QDate(ano, mes, 1), QDate(ano, mes, 8));
    return {
        {"IBGE - INSTITUTO BRASILEIRO DE GEOGRAFIA E ESTATÍSTICAS", "IBGE", trimestres, 10},
        {"SISOBI - INSS - INSTITUTO NACIONAL DO SEGURO SOCIAL", "INSS", mesInteiro, 7},
        {"TRE - JUSTIÇA ELEITORAL", "JUIZ ELEITORAL", cadaMes([](QDate dia) { return dia.addDays(14); }), 8},
        {"MINISTÉRIO DA DEFESA - JUNTA DE ALISTAMENTO MILITAR", "MINISTÉRIO DA DEFESA", mesInteiro, 7},
        {"MINISTÉRIO DA JUSTIÇA - DEPARTAMENTO DA POLÍCIA FEDERAL", "MINISTÉRIO DA JUSTIÇA", mesInteiro, 7},
        {"ADMINISTRAÇÃO FAZENDÁRIA - AF", "ADMINISTRAÇÃO FAZENDÁRIA", mesInteiro, 7},
        {"DEFENSORIA PÚBLICA DO " + estado, "DEFENSORIA PÚBLICA DO " + estado, primeiraSemanaUtil(), 8},
        {"DEPARTAMENTO DE TRÂNSITO DO " + estado + " - DETRAN", "DETRAN", mesInteiro, 7, 6},
        {"PREFEITURAS MUNICIPAIS - SECRETARIAS MUNICIPAIS DE SAÚDE", "SECRETARIAS MUNICIPAIS DE SAÚDE", mesInteiro, 7},
        {"SECRETARIA DE ESTADO DA FAZENDA - TAXA DE FISCALIZAÇÃO JUDICIÁRIA", "SECRETARIA DE ESTADO DA FAZENDA",
         cadaMes([](QDate dia) { return dia.addMonths(1).addDays(4); }), 7},
        {"CONSELHO NACIONAL DE JUSTIÇA - CNJ",
         "CNJ",
         {{QDate(ano, 4, 1), QDate(ano, 8, 31)}, {QDate(ano, 9, 1), QDate(ano, 3, 31)}},
         1},
        {"RECOMPE-MG - COMISSÃO GESTORA DOS RECURSOS PARA A COMPENSAÇÃO DA GRATUIDADE DO REGISTRO CIVIL NO ESTADO DO " + estado,
         " RECOMPE-MG", primeiraSemanaUtil(), 8},
    };
}
} // namespace

void frmProcessamentoKAV::sbCriaAgendaAvisos()
{
    clsBaseRc base(Banco::RC);
    clsTransacao transacao({Banco::RC});
    base.ExeCommand("UPDATE SISTEMA_CONFIG SET AGENDA_AVISOS = 1");
    base.ExeCommand("DELETE FROM SISTEMA_AGENDA_AVISOS");
    qsizetype primeiro = 1;
    for (const Relatorio &relatorio : relatoriosDevidos()) {
        const qsizetype identificadores = relatorio.identificadores ? relatorio.identificadores : relatorio.prazos.size();
        for (qsizetype i = 0; i < relatorio.prazos.size(); ++i) {
            const auto &[inicio, fim] = relatorio.prazos[i];
            base.ExeCommand("INSERT INTO SISTEMA_AGENDA_AVISOS (ID, NO_RELATORIO, NO_ORGAO, DT_INICIO, DT_FIM, CD_STATUS) VALUES "
                            "(?, ?, ?, ?, ?, ?)",
                            {primeiro + i % identificadores, relatorio.nome, relatorio.orgao, inicio, fim,
                             inicio.month() >= relatorio.primeiroMesAberto ? "S" : "N"});
        }
        primeiro += identificadores;
    }
    if (transacao.grava())
        mensagem("Devido às atualizações o sistema será fechado!!\nEste procedimento é normal e pode ocorrer outras vezes, "
                 "clique no ícone novamente.");
}
