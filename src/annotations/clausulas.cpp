#include "annotations/clausulas.h"
#include "core/printing/redacao.h"

static const QString porSentenca =
    "[Dt_Sentenca|Juiz|Vara?, por sentença[ de {Dt_Sentenca}]"
    "[Juiz?, proferida por {Juiz}, MM. Juiz(a) de Direito[ da {Vara}]|[, do Juízo da {Vara}]][ de {Cidade_Vara}]]"
    "[, no processo nº {NForum}]{cumprase}";
static const QString registro = "[, {Cidade_Reg}][, termo {Treg}][, livro {Lreg}][, folha {Freg}]";

static const QMap<QString, QString> clausulas{
    {"PorSentenca", porSentenca},
    {"NoProcesso", "[, no processo nº {NForum}]"},
    {"NoCasamento", "[no_noivo|no_noiva? de {no_noivo}[no_noivo no_noiva? e ]{no_noiva}]"
                    "[Cart_Reg|Treg?, registrado[ no {Cart_Reg}]" +
                        registro +
                        "|[no_noivo termo_casamento?, registrado neste Cartório, termo {termo_casamento}, "
                        "livro {livro_casamento}, folha {folha_casamento}]]"},
    {"ConformeRegistro", "[Cart_Reg|Treg|Lreg|Freg?, conforme registro[ no {Cart_Reg}]" + registro + "]"},
    {"PorEscritura", "[Cart_Escritura|Lescritura|Fescritura|Tescritura?, conforme escritura lavrada[ no {Cart_Escritura}]"
                     "[, {CidadeEscritura}][, livro {Lescritura}][, folha {Fescritura}][, termo {Tescritura}]]"},
    {"PorOutorga", "[, por outorga {Outorga}]"},
    {"SobCuratela", "[, sob a curatela de {NomeCurador}]"},
    {"AFiliacao", "a [pa_ma=p?paternidade|[pa_ma=m?maternidade|filiação]]"},
    {"NomeDoGenitor", "[Nome_PaiMae?: o nome [pa_ma=p?do pai|[pa_ma=m?da mãe|do genitor]] passa a ser {Nome_PaiMae}]"},
    {"PeloGenitor", "[ por {Nome_PaiMae}]"},
    {"PeloPai", "[ por {Nome_Pai}]"},
    {"Avos", "[avo_m|avo_f? Avós[pa_ma? {pa_ma}aternos]: {avo_m}[avo_m avo_f? e ]{avo_f}.]"},
    {"PassaAAssinar", "[ Passa a assinar {novo_nome}.]"},
    {"DaNacionalidade", "[ {nacionalidade}]"},
    {"DoRegistro", "[ de {oregistro}]"},
    {"ComConjuge", "[ com {conjuge}]"},
    {"NoDia", "[ em {dt_evento}]"},
    {"ComNovoNome", "[, e passou a assinar {novonome}]"},
};

void poeClausulas(QMap<QString, QString> &valores)
{
    Valores v;
    for (auto [nome, valor] : valores.asKeyValueRange()) {
        const bool mascaraVazia = valor.contains('_') && QString(valor).remove('_').remove('/').trimmed().isEmpty();
        v[nome] = mascaraVazia ? QString() : valor;
    }
    v["cumprase"] = v.value("Juizcumprase");
    for (auto [nome, padrao] : clausulas.asKeyValueRange()) valores[nome] = redige(padrao, v);
}
