#pragma once
#include "declarations/atosGratuitos.h"
#include "platform/clsRelatorio.h"

/// The certificate of a month's free acts.
class rptRecompe : public clsRelatorio {
public:
    explicit rptRecompe(const gratuitos::Certidao &certidao);

    // The entry window words its boxes as the form does.
    static inline const QStringList especies{"(15) Nascimento", "(16) Óbito", "(17) Natimorto"};
    static inline const QStringList figuras{"(13) Nro. do Primeiro assento do mês Referência ( A )",
                                            "Livro",
                                            "Folha",
                                            "(14) Nro. do último assento do mês Referência ( B )",
                                            "Livro",
                                            "Folha",
                                            "Nro. de Cancelamentos ( C ) ",
                                            "Total"};
    static constexpr struct {
        const char *grupo, *texto;
    } outrosAtos[] = {{"CASAMENTOS", "(18)Habilitação e Registro para pessoas declaradas pobres"},
                      {"Livro E", "(19)Registros:Emancipação,Interdição, Ausência, Inscr.Sentença, opção pela nacionalidade"},
                      {"Averbações", "(20)Mandados Judiciais"},
                      {"Certidões", "(21)Com Requisição Judicial: Ministério Público, Delegado, INSS, etc..."},
                      {"", "(22)Com Atestado de Pobreza"},
                      {"", "(23)Solicitadas por serviço social, Conselho Tutelar, etc"}};

private:
    void serventia(const clsRegistros &config, QDate mes);
    // Each block of the body gives the height at which the next one begins.
    int registros(const gratuitos::Certidao &certidao);
    int outros(int topo, const gratuitos::Certidao &certidao);
    void fe(int topo, const gratuitos::Certidao &certidao, const QString &cidade);
};
