#include "core/Functions.h"
#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "platform/mensagens.h"

QList<Functions::AtoLivroE> Functions::AtosLivroE(const QString &termo, const QString &livro, const QString &folha,
                                                  const QString &menosJanela)
{
    static const struct {
        const char *janela, *legenda, *tabela, *id, *nome, *termo, *livro, *folha;
    } tipos[] = {
        {"frmLivroE_Emancipacao", "Livro E -Emancipação", "E_EMANCIPACAO", "ID_EMAN", "NOEMAN", "TERMO", "LIVRO", "FOLHA"},
        {"frmLivroE_Interdicao", "Livro E - Interdição", "E_INTERDICAO", "ID_INTER", "NOINTER", "TERMO", "LIVRO", "FOLHA"},
        {"frmLivroE_Ausencia", "Livro E - Ausência", "E_AUSENCIA", "ID_AUSENCIA", "NOAUSENTE", "TERMO", "LIVRO", "FOLHA"},
        {"frmLivroE_Transcricao_Nascimento", "Livro E - Transcrição de Nascimento ", "E_TRANSCRICAO_NASCIMENTO", "ID_INTER",
         "NOINTER", "TERMO", "LIVRO", "FOLHA"},
        {"frmLivroE_TranscricaoCasamento", "Livro E - Transcrição de Casamento", "E_TRANSCRICAO_CASAMENTO", "nu_sequencia",
         "NO_NOIVO", "NU_REGISTRO", "NU_LIVRO", "NU_FOLHA"},
        {"frmLivroE_TranscricaoObito", "Livro E - Transcrição de Óbito", "E_TRANSCRICAO_OBITO", "ID", "NO_PESSOA", "NU_REGISTRO",
         "NU_LIVRO", "NU_FOLHA"},
        {"frmLivroE_TranscricaoOpcoesNacionalidade", "Livro E - Transcrição de Opções de Nacionalidade",
         "E_TRANSCRICAO_OPCOESNACIONALIDADE", "nu_sequencia", "NO_OPTANTE", "NU_REGISTRO", "NU_LIVRO", "NU_FOLHA"},
        {"frmLivroE_TranscricaoEstadoCivil", "Livro E -Transcrição Estado Civil", "E_TRANSCRICAO_ESTADOCIVIL", "ID", "NO_MARIDO",
         "TERMO", "LIVRO", "FOLHA"},
    };
    QList<AtoLivroE> atos;
    for (const auto &t : tipos) {
        if (menosJanela == t.janela) continue;
        const QString sql = QString("SELECT %1, %2 FROM %3 WHERE CAST(%4 AS INTEGER) = ? AND CAST(%5 AS INTEGER) = ?"
                                    " AND CAST(%6 AS INTEGER) = ? LIMIT 1")
                                .arg(t.id, t.nome, t.tabela, t.termo, t.livro, t.folha); // "000012" and "12", "003" and "3 E"
        const clsRegistros r = clsBaseRc(Banco::LivroE).Executa(sql, {Valor(termo), Valor(livro), Valor(folha)});
        if (r.RecordCount()) atos << AtoLivroE{t.janela, t.legenda, r[t.nome], r[t.id].toLongLong()};
    }
    return atos;
}

Functions::AtoLivroE Functions::ExisteTermoLivroE(const QString &termo, const QString &livro, const QString &folha,
                                                  const QString &menosJanela)
{
    AtoLivroE ultimo;
    for (const AtoLivroE &ato : AtosLivroE(termo, livro, folha, menosJanela)) {
        mensagem("Termo/ Livro/ Folha foi utilizado em: (" + ato.legenda + ") \n Registro: (" + ato.nome +
                     ")!\n Favor informar outro.",
                 Icone::Critico);
        ultimo = ato;
    }
    return ultimo;
}
