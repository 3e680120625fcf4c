#pragma once
#include "core/janelas.h"
#include "core/sessao.h"
#include "escritorio.h"

/// On 15 May 2019, with box 3 at position 125 and 40 as the next annotation. ANA LIMA has no father, and no rows of relatives.
class Averbacoes : public Escritorio {
protected:
    Averbacoes()
    {
        registraJanelas();
        for (QString *direito : {&Acesso.NaAlteraRegistros, &Acesso.CaAlteraRegistros, &Acesso.CaCancela, &Acesso.ObCancela})
            *direito = "S";
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 15), QTime(10, 0));
        le("UPDATE SISTEMA_CONFIG SET nu_caixa_avb = 3, nu_posi_avb = 125");
        le("UPDATE CONTADOR SET id_cadavb = 40");
        le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, cd_sexo, dt_registro, cd_situacao) VALUES "
           "(10, 5679, '012 A', '034 V', 'ANA LIMA ', 1, '2019-05-02', 0), (11, 7, '001 A', '004', 'EVA SÁ', 1, '1990-01-02', "
           "0), "
           "(12, 8, '001 A', '005', 'RUI LIMA', 0, '1990-01-03', 0)");
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, dt_casamento, "
           "cd_situacao_termo) VALUES (20, 123, 77, '002 B', '010', 'RUI LIMA', 'EVA SÁ', '2010-03-04', 0)");
        le("INSERT INTO CA_COMPLEMENTO (nu_sequencia) VALUES (20)");
        le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa, cd_sexo, dt_cadastro, CD_SITUACAO) VALUES "
           "(30, 51, '003 C', '001', 'IVO REIS', 1, '2019-05-02', 0), (31, 60, '003 C', '005', 'IDA REIS', 2, '2019-05-15', 0)");
    }
    static void atalho(Qt::Key letra) { tecla(letra, Qt::AltModifier); }
    static void campos(const QStringList &textos) ///< each into the next field, with Enter
    {
        for (const QString &texto : textos) {
            digita(texto);
            tecla(Qt::Key_Return);
        }
    }
};
