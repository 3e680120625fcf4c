#pragma once
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "marriage/casamento.h"

inline const QString recomendacoes =
    "ATENÇÃO: As informações constantes na composição do número de matrícula são de inteira responsabilidade do "
    "oficial.\nALGUMAS RECOMENDAÇÕES:\n\nVerificar se na MATRÍCULA consta: CADASTRO SERVENTIA, ACERVO, TIPO DE "
    "ATRIBUIÇÃO, ANO DO REGISTRO, TIPO DE LIVRO, LIVRO, FOLHAS, TERMO e DIGITOS VERIFICADORES.";

/// An office in the middle of its books, on 15 May 2019.
class Processos : public Escritorio {
protected:
    Processos()
    {
        Estacao::relogioNoTeste = QDateTime({2019, 5, 15}, {14, 35});
        Config.CodServentia = 6000;
        CodigoServentiaCNJ = "12345";
        CAIXAPOSTAL = "NOSSA";
        Acesso.CaGeraLog = "S";
        executa("UPDATE CA_SISTEMA SET nu_sequencia = 10, nu_processo = 101, nu_edital = 321, nu_livro_edital = 3, "
                "nu_folha_edital = 45, nu_registro = 678, nu_livro = 12, nu_folha = 45, cd_frenteverso = 'Verso', "
                "nu_registros_folha = 2, nu_registro_cr = 55, nu_livro_cr = 2, nu_folha_cr = 10");
        executa("UPDATE SISTEMA_CONFIG SET nu_comunic = 40");
        executa(
            "INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio, cd_caixa_postal) VALUES (6, 'NOSSO', 'NOSSA'), (7, 'OUTRO', ' ')");
    }
    static void executa(const QString &sql) { clsBaseRc(Banco::CA).ExeCommand(sql); }

    /// JOSE and ANA, habilitated, to be married today.
    static Casamento noivos(const QVariantMap &mais = {})
    {
        Casamento c{0,
                    {{"CASAMENTO",
                      {{"no_noivo", "JOSE LIMA "},
                       {"no_noiva", "ANA REIS "},
                       {"no_noiva_casada", "ANA REIS LIMA "},
                       {"cd_tipo_cas", 0},
                       {"nu_registro", 0},
                       {"dt_casamento", Estacao::hoje()},
                       {"dt_habilitacao", Estacao::hoje()},
                       {"ho_casamento", "10:00"}}},
                     {"CA_COMPLEMENTO", {{"no_noivo_casado", "JOSE LIMA "}}}}};
        c.tabelas["CASAMENTO"].insert(mais);
        return c;
    }
    static Casamento processo(const QVariantMap &mais = {})
    {
        Casamento c = noivos(mais);
        EXPECT_TRUE(incluiProcesso(c));
        return c;
    }
    void realizaCivil(Casamento &c)
    {
        espera("Confirma realização do casamento do tipo Somente Civil?");
        espera("Casamento realizado com sucesso!");
        EXPECT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    }
};
