#include "core/sessao.h"
#include "core/Functions.h"
#include "core/globais.h"
#include "platform/Estacao.h"
#include "platform/mensagens.h"
#include <QApplication>

static clsRegistros primeiraLinha(Banco banco, const char *tabela)
{
    // Empty settings would reach the records: the national code is in each registration number.
    return leituraExigida(banco, QString("SELECT * FROM %1 LIMIT 1").arg(tabela));
}

/// Who and where in its city the office is. Papers name these side by side, so they are always taken over together.
static void poeCartorio(clsConfig &config, const clsRegistros &c)
{
    config.NoCartorio = c["no_cartorio"];
    config.NoComplemento = c["no_distcom"];
    config.NoEnder = c["no_ender"];
    config.NoBairro = c["no_bairro"];
    config.NoCep = c["no_cep"];
    config.NuTelefone = c["nu_telefone"];
    config.NuFax = c["nu_fax"];
    config.NoTitular = c["no_titular"];
    config.NoSubstituto = c["no_substituto"];
    config.Responsa = c["cd_responsa"].toInt();
    config.NomeJuiz = c["no_juiz"];
    config.Juiz = config.NomeJuiz;
    config.NomeJuizSubs = c["no_juiz_sub"];
    config.JuizSub = config.NomeJuizSubs;
}

void clsConfig::releParaCasar()
{
    const clsRegistros c = clsBaseRc(Banco::RC).Executa("SELECT * FROM SISTEMA_CONFIG LIMIT 1");
    if (!c["no_cartorio"].isEmpty()) poeCartorio(*this, c);
}

void clsConfig::carrega(const QString &usuario)
{
    *this = {};
    Usuario = usuario.trimmed();
    Micro = Estacao::nome();

    const clsRegistros c = primeiraLinha(Banco::RC, "SISTEMA_CONFIG");
    CodServentia = c["cd_serventia"].toInt();
    poeCartorio(*this, c);
    NoCidade = c["no_cidade"];
    NoEstado = c["no_estado"];
    CGC = c["cd_cgc"];
    noDistrito = c["no_distrito"];
    noComarca = c["no_comarca"];
    PessoaAutorizada = c["pessoa_autorizada"];
    CdZonaEleitoral = c["cd_zonaeleitoral"];
    NoZonaEleitoral = c["no_zonaeleitoral"];
    CodigoCartorioIBGE = c["cod_munip_es"];
    ReservaTermos = c["cd_reserva_termos"];
    ReterFARPEN = c["ReterFARPEN"].toInt();
    Bematech = c["Bematech"].toInt();
    NuLivroDiario = c["nu_livro_diario"].toInt();
    NuPagDiario = c["pag_diario"].toInt();
    NuFolhaDiario = c["nu_folhas_diario"].toInt();

    const clsRegistros na = primeiraLinha(Banco::NA, "NA_SISTEMA");
    RegFolhaNa = na["nu_registros_folha"].toInt();
    DispTestemunha = na["cd_disp_testemunha"];
    ObsTestemunha = na["cd_obs_testemunha"];
    GeraLog = na["cd_gera_log"];

    const clsRegistros ca = primeiraLinha(Banco::CA, "CA_SISTEMA");
    if (const int idade = ca["menor_de_idade"].toInt()) MenorDeIdade = idade;
    ImprimeObsCR = ca["imprime_obs_cr"];
    for (const char *parte : {"obs_cr", "obs_cr_1", "obs_cr_2"}) { // each is stored with a blank more at its end
        const QString texto = ca.valor(parte).toString();
        ObsCasaRelig += texto.endsWith(' ') ? texto.chopped(1) : texto;
    }
}

bool clsPermissao::carrega(const QString &grupo)
{
    clsBaseRc base(Banco::RC);
    const clsRegistros p = base.Executa("SELECT * FROM SISTEMA_PERMISSOES WHERE cd_grupo = ? COLLATE PT", {grupo});
    NaIncluiNovo = p["na_incluinovo"];
    NaAlteraRegistros = p["na_alteraregistros"];
    NaImpriLivro = p["na_imprilivro"];
    NaImpriCertidao = p["na_impricertidao"];
    NaGeraLog = p["na_geralog"];
    NaCancela = p["na_cancela"];
    CaIncluiNovo = p["ca_incluinovo"];
    CaEfetiva = p["ca_efetiva"];
    CaValida = p["ca_valida"];
    CaImpriLivro = p["ca_imprilivro"];
    CaImpriCertidao = p["ca_impricertidao"];
    CaAlteraRegistros = p["ca_alteraregistros"];
    CaGeraLog = p["ca_geralog"];
    CaCancela = p["ca_cancela"];
    CaInclui2Via = p["ca_inclui2via"];
    ObIncluiNovo = p["ob_incluinovo"];
    ObAlteraRegistro = p["ob_alteraregistro"];
    ObImpriLivro = p["ob_imprilivro"];
    ObImpriCertidao = p["ob_impricertidao"];
    ObGeraLog = p["ob_geralog"];
    ObCancela = p["ob_cancela"];
    SiCriaUsuario = p["si_criausuario"];
    SiLancaAutomatico = p["si_lancaautomatico"];
    SiParamGlobal = p["si_paramglobal"];
    SiLimpaBloqueio = p["si_limpabloqueio"];
    SiVisualizaHistorico = p["si_visualizahistorico"];
    SiModFinanceiro = p["si_modfinanceiro"];
    SiGeraIbge = p["si_geraibge"];
    Altera2ViaCa = p["ca_altera2via"];
    return p.RecordCount() > 0;
}

void clsPermissao::MsgDeNaoPermitido()
{
    QApplication::beep();
    mensagem("Você não tem permissão para esta opção!", Icone::Critico, "Controle de Usuários");
}

bool leCodigoServentiaCNJ()
{
    const clsRegistros c = primeiraLinha(Banco::RC, "SISTEMA_CONFIG");
    CodigoServentiaCNJ = QString::number(Functions::Valor(c["nu_codigoServentia_CNJ"]));
    return CodigoServentiaCNJ != "0";
}

/// 5 is 5 %; an office may also have typed 0,5 or the fraction itself.
static double aliquota(QString nuISS)
{
    const double v = nuISS.replace(',', '.').toDouble();
    if (v >= 1) return v / 100;
    return v >= 0.1 ? v / 10 : v;
}

void carregaSessao(const QString &usuario)
{
    UsuarioLogado = usuario;
    NroIP = Functions::EnderecoIP();
    Config.carrega(usuario);
    leCodigoServentiaCNJ();

    const clsRegistros c = primeiraLinha(Banco::RC, "SISTEMA_CONFIG");
    AliquotaISS = aliquota(c["Nu_ISS"]);
    CAIXAPOSTAL = c["cd_caixa_postal"];
    CodMunipMG = c["cod_munip_mg"];
    CdCorregedoria = c["cd_corregedoria"];
    CaminhoEXEeditor = c["CaminhoEXEeditor"];
    EditorPadrao = c["EditorPadrao"].toInt();
    ForcaLetra = c["cd_forcaletra"].toInt();
    ObrigaMarcarSelo = c["obriga_marcar_selo"].toInt();
    ReservaSelo = primeiraLinha(Banco::CA, "CA_SISTEMA")["reserva_selo"].toInt();
}
