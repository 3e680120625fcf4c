#pragma once
#include "platform/Estacao.h"

/// The office's settings. The login reads them; what the settings window changes counts from the next login.
class clsConfig {
public:
    void carrega(const QString &usuario);
    /// Who and where the office is, which a new couple copies: another workstation may have changed it since this one started.
    void releParaCasar();

    QString Usuario, Micro;
    int CodServentia = 0; ///< the office's code: some offices have layouts and rules of their own

    QString NoCartorio, NoComplemento; ///< the two lines of the office's name
    QString NoEnder, NoBairro, NoCidade, NoEstado, NoCep, NuTelefone, NuFax, CGC;
    QString noDistrito, noComarca;
    QString NoTitular, NoSubstituto, PessoaAutorizada;
    int Responsa = 0;                              ///< terms are closed by: 0 the officer, else the substitute
    QString Juiz, JuizSub, NomeJuiz, NomeJuizSubs; ///< the justice of the peace and the substitute, each under two names
    QString CdZonaEleitoral, NoZonaEleitoral, CodigoCartorioIBGE;

    QString ReservaTermos;                 ///< "S": a book's first and last place stay free for its opening and closing terms
    int RegFolhaNa = 0;                    ///< births on a page
    QString DispTestemunha, ObsTestemunha; ///< "S": the birth term carries the remark
    QString ObsCasaRelig, ImprimeObsCR;    ///< the remark on religious marriages, and whether it is printed
    int MenorDeIdade = 18;                 ///< the age from which a parent is "maior"
    QString GeraLog;

    int ReterFARPEN = 0; ///< 1: the fund's share is charged and added to the totals
    int Bematech = 0;    ///< 1: a fiscal printer is in use
    int NuLivroDiario = 0, NuPagDiario = 0, NuFolhaDiario = 0;

    bool AtivaIntranet = false; ///< the clerk has asked for the drop box, even if it did not answer
};

/// The rights of the clerk's group: "S" or "N". An entry is refused on "N"; a button is enabled on "S".
class clsPermissao {
public:
    bool carrega(const QString &grupo); ///< false: the group has no row
    static void MsgDeNaoPermitido();

    QString NaIncluiNovo, NaAlteraRegistros, NaImpriLivro, NaImpriCertidao, NaGeraLog, NaCancela;
    QString CaIncluiNovo, CaEfetiva, CaValida, CaImpriLivro, CaImpriCertidao, CaAlteraRegistros, CaGeraLog, CaCancela,
        CaInclui2Via;
    QString ObIncluiNovo, ObAlteraRegistro, ObImpriLivro, ObImpriCertidao, ObGeraLog, ObCancela;
    QString SiCriaUsuario, SiLancaAutomatico, SiParamGlobal, SiLimpaBloqueio, SiVisualizaHistorico, SiModFinanceiro, SiGeraIbge;
};

inline clsConfig Config;
inline clsPermissao Acesso;

/// Other values of the login.
inline QString Altera2ViaCa;               ///< "S": may alter marriages entered for a second copy
inline QString CAIXAPOSTAL;                ///< the office's box in the drop box
inline QString CodMunipMG, CdCorregedoria; ///< the office's codes at the treasury and at the court's inspectorate
inline QString NroIP;                      ///< of this workstation
inline QString CaminhoEXEeditor;           ///< the word processor's folder
inline int EditorPadrao = 0;               ///< 0 the model editor, 1 the word processor
inline int ForcaLetra = 0;                 ///< 1: a book number typed without its letter gets it
inline int ReservaSelo = 0, AddCaixaSimNao = 1;
inline int ObrigaMarcarSelo = 0; ///< certificate without a marked seal: 0 allowed, 1 warned, 2 refused, 3 refused but for ADMIN

inline int VerBanco = 0; ///< version of the databases after the upgrade at the start

/// The menu that was opened last. A charge stores its number as the kind of its cash row's origin.
enum class AberturaSelo { Caixa = 0, Nascimento = 1, Casamento = 2, Obito = 3, Averbacao = 4 };
inline AberturaSelo TipoAberturaSelo = AberturaSelo::Caixa;

void carregaSessao(const QString &usuario); ///< Config and the values above; the rights come from Acesso.carrega()
bool leCodigoServentiaCNJ();                ///< into CodigoServentiaCNJ; false while the office has none
inline void Pausa(int pSeconds) { Estacao::aguarda(pSeconds); }
