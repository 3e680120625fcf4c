#pragma once
#include "core/globais.h"
#include "core/sessao.h"
#include "death/obito.h"
#include "escritorio.h"
#include "platform/Estacao.h"

/// An office on 15 May 2019 whose next death is term 51 and whose next stillbirth is term 13.
class Obitos : public Escritorio {
protected:
    Obitos()
    {
        Estacao::relogioNoTeste = QDateTime(QDate(2019, 5, 15), QTime(9, 0));
        QApplication::setKeyboardInputInterval(0); // each letter chooses in a list by itself
        CodigoServentiaCNJ = "12345";
        Config.CodServentia = 6000;
        Config.Usuario = "MARIA";
        Config.NoCidade = "Vitória";
        Config.NoEstado = "ES";
        for (QString *direito : {&Acesso.ObIncluiNovo, &Acesso.ObAlteraRegistro, &Acesso.ObImpriLivro, &Acesso.ObImpriCertidao})
            *direito = "S";
        le("UPDATE OB_SISTEMA SET CD_ID = '20', nu_registro = 51, nu_livro = 3, nu_folha = 1, cd_frenteverso = 'Frente', "
           "cd_posicao = 1, nu_registros_folha = 2, modo_impre = 0, nu_folhas_livro = 300, nu_registro_nat = 13, nu_livro_nat = "
           "1, "
           "nu_folha_nat = 7, cd_frenteverso_nat = 'Frente', cd_posicao_nat = 1, nu_registros_folha_nat = 1, "
           "nu_folhas_livro_nat = 300");
    }
    static Obito joao(Ob::Tipo tipo = Ob::Tipo::Obito)
    {
        return {0,
                {{"OBITO",
                  {{"no_pessoa", "JOÃO SOUZA"},
                   {"cd_tipo", int(tipo)},
                   {"cd_sexo", int(Ob::Sexo::Masculino)},
                   {"dt_cadastro", Estacao::hoje()},
                   {"dt_falecimento", "01/05/2019"}}}}};
    }
    QString contadores()
    {
        return le("SELECT nu_registro, nu_livro, nu_folha, cd_frenteverso, cd_posicao, nu_registro_nat, CD_ID FROM OB_SISTEMA");
    }
    int inteiros() ///< records with all their rows
    {
        return le("SELECT count(*) FROM OBITO JOIN OB_PAIS USING (ID) JOIN OB_DECLARANTE USING (ID) JOIN OB_ELEITOR USING (ID) "
                  "JOIN OB_MOTIVO_MORTE USING (ID) JOIN OB_RESUMO USING (ID)")
            .toInt();
    }
};
