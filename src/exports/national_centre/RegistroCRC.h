#pragma once
#include "core/municipios.h"
#include "exports/Xml.h"
#include "platform/clsRegistros.h"

/// The codes that the centre wants for towns and occupations, read once a run.
struct CodigosCRC {
    CodigosCRC();
    explicit operator bool() const { return municipios && lidas; }
    const Municipios municipios = Municipios::doIbge();
    QHash<QString, QString> ocupacoes; ///< by name in small letters
    bool lidas = false;
};

/// One record on its way into a load file.
///
/// Where a book has two people of a kind, "%" in a column's name stands for `quem`: "no_%" is "no_mae", then "no_pai".
struct RegistroCRC {
    clsRegistros::Linha linha;
    bool alteracao; ///< the centre has it already
    const CodigosCRC &codigos;
    const char *quem = "";

    RegistroCRC de(const char *pessoa) const { return {linha, alteracao, codigos, pessoa}; }
    QString operator[](const char *coluna) const; ///< by campoDe()
    bool nulo(const char *coluna) const;
    bool informado(const char *coluna) const; ///< also when it was crossed out: there is nothing to complete
    int codigo(const char *coluna) const;     ///< a position in a window's list; -1 without one
    QString data(const char *coluna) const;   ///< without its time
    QString semBrancos(const char *coluna) const { return (*this)[coluna].remove(' '); }
    QString limpo(const char *coluna) const; ///< without accents and punctuation

    enum Letras { ComoGuardadas, Maiusculas };
    QString nome(const char *coluna, Letras letras) const; ///< of a person; an empty one is "NOME INEXISTENTE"
    QString nomeSeHa(const char *coluna, Letras letras) const;
    QString municipio(const char *cidade, const char *uf) const; ///< "": not found
    QString ocupacao(const char *coluna) const;                  ///< by its name; "": not found
};

/// The country code of Brazil for a town that was found in the national list.
inline QString brasilSeAchado(const QString &municipio) { return municipio.isEmpty() ? "" : "076"; }

/// An element DOCUMENTOS. The two flags say whether it has INDICEFILIACAO and UF_EMISSAO.
struct DocumentoCRC {
    QString indice = {}, dono = {}, tipo = {}, numero = {}, uf = {};
    bool comFiliacao = false, comUf = true;
};
void escreveDocumento(Xml &xml, const DocumentoCRC &documento);

/// What the load files take from one book.
struct LivroCRC {
    const char *sigla;     ///< begins the files' names
    const char *assunto;   ///< in the elements' names
    const char *movimento; ///< the element around all records of a file
    const char *tabela, *chave, *juncoes, *colunas;
    const char *data, *condicao, *ordem;                    ///< of the selection
    const char *situacao;                                   ///< 0 or Null: in force
    void (*escreve)(Xml &xml, const RegistroCRC &registro); ///< the record's own elements
    bool (*incompleto)(const RegistroCRC &registro);        ///< it lacks something that the centre requires
    const char *colunasErro, *ordemErro;                    ///< of the window's grid of faulty records
};
extern const LivroCRC nascimentosCRC, casamentosCRC, obitosCRC;

/// Term, book, page or registration number is missing.
bool semLugar(const RegistroCRC &registro, const char *termo);
