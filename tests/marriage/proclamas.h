#pragma once
#include "arquivos.h"
#include "core/printing/frmImpressora.h"
#include "core/records/ligacao.h"
#include "impressao.h"
#include "platform/Caminhos.h"
#include "platform/clsImpressora.h"
#include "processos.h"

/// Process 101, with key 10, waits for its wedding in June.
class Proclamas : public Processos {
protected:
    Proclamas()
    {
        Config.NoCartorio = "Cartório do 1º Ofício";
        Config.NoTitular = "Olga Conceição";
        Config.NoCidade = "Serra";
        Config.NoEstado = "ES";
        executa("UPDATE CA_SISTEMA SET menor_de_idade = 18");
        executa(
            "INSERT INTO CASAMENTO (nu_sequencia, nu_processo, dt_processo, dt_casamento, ho_casamento, cd_local_casamento, "
            "no_noivo, idade_noivo, estcivil_noivo, profissao_noivo, naturalidade_noivo, uf_natural_noivo, endereco_noivo, "
            "cidade_res_noivo, estado_res_noivo, no_noiva, dt_nasc_noiva, idade_noiva) VALUES (10, 101, '2019-05-02 00:00:00', "
            "'2019-06-15 00:00:00', '10:00', 2, 'JOSE LIMA ', 28, 'solteiro ', 'pedreiro ', 'Serra ', 'ES', 'Rua A 10 ', "
            "'SERRA ', 'ES', 'ANA REIS ', '2002-03-05 00:00:00', 17)");
        executa("INSERT INTO CA_PAIS (nu_sequencia, no_pai_noivo, no_mae_noivo) VALUES (10, 'Rui Lima ', 'Eva Lima ')");
    }
    /// One more process, without satellite rows.
    static void outro(qint64 id, const QVariant &numero, QVariantMap colunas = {})
    {
        colunas["nu_processo"] = numero;
        clsTransacao t({Banco::CA});
        gravaLinha("CASAMENTO", id, colunas, "nu_sequencia");
        t.grava();
    }
    template <class Janela>
    static std::shared_ptr<Janela> abre()
    {
        const auto j = nova<Janela>();
        mostra(j.get());
        return j;
    }
    void escolheALaser()
    {
        instaladasNoTeste = {{"Laser", "USB001", false}};
        le("DELETE FROM SISTEMA_IMPRESSORA");
        le("INSERT INTO SISTEMA_IMPRESSORA (Nome, Porta) VALUES ('Laser', 0)");
        atende<frmImpressora>(aceitaImpressora);
    }
    static QStringList itens(const ctlLista *lista)
    {
        QStringList textos;
        for (int i = 0; i < lista->count(); ++i) textos << lista->texto(i);
        return textos;
    }
};
