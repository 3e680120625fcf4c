#include "core/printing/folha.h"
#include "marriage/papers/documentos.h"
#include "marriage/papers/filiacao.h"
#include "marriage/papers/valoresCasamento.h"

namespace {
constexpr int largura = 70;

const Trechos pessoa = folha({
    "{nome},//",
    "{estadoCivil}, de profissão {profissao}, {documento}[maior? maior], ",
    {"citaIdade", "com {idade} anos de idade."},
    "[!naturalizado?natural de ][{distritoBerco}, ]{berco}, {ufBerco}/",
});

const Trechos nascimentoEResidencia = {
    {"", "nascid{o} em [nascimento?{nascimento.dd} de {nascimento.mes} {nascimento.ano}|{nascimento.longa}] "},
    {"", "residente [nestaCidade?nesta cidade |em {cidade} {uf} ]à {endereco} "},
    {"bairro>1", ", {bairro}"},
    {"citaTelefone telefone", ", telefone  {telefone}"},
    {"citaRegistro assento.cidade", ", registrad{o} em {assento.cidade}-{assento.uf}[, conforme Termo: {assento.termo}]"
                                    "[, Livro: {assento.livro}][, Folha: {assento.folha}], "},
};

const QString filhos = "[filhos?havendo os seguintes filhos: {filhos}./ |não havendo filhos./]";
const QString nosAutos = "documento nos autos e o presente casamento é celebrado ";
const Trechos situacao = {
    {"viuvo", "Viúv{o} de {ex.nome} [ex.data?falecid[ele?a|o] em {ex.data.longa} ]em {ex.local},  " + filhos},
    {"viuvo bens=sim inventario=sim", "Procedeu a inventário e partilha, conforme documentos nos autos."},
    {"viuvo bens=sim inventario=nao", "Deixou bens e não procedeu a inventário."},
    {"viuvo bens=nao inventario=nao", "Não procedeu a inventário por não possuir bens."},
    {"porEscritura", "Divorciad{o} de {ex.nome}, {ex.juiz},  " + filhos},
    {"divorciado ele", "Divorciado de {ex.nome}, sentença de [ex.data?{ex.data.longa}|__ de ____],  "},
    {"divorciado !ele", "Divorciada de {ex.nome}, [ex.data?sentença de {ex.data.longa}, ]"},
    {"divorciado", "do(a) MM Juiz(a) de Direito {ex.juiz},  " + filhos},
    {"tutor",
     "Tutelad{o} de {tutor}, conforme " + nosAutos +
         "sob o regime de [ele?separação de bens| {Regime}] de acordo com o art.258 § único do Código Civil Brasileiro."},
    {"supreIdade", "Apresentou alvará de suprimento de idade, conforme " + nosAutos},
    {"supreIdade ele", "nos termos do art.1525, II do Código Civil Brasileiro  e obedece ao Regime de Separação de Bens de "
                       "acordo com o art.1687 e 1688 do mesmo Código."},
    {"supreIdade !ele", "nos termos do art.214 do Código Civil Brasileiro e obedece ao regime de  {Regime} "
                        "de acordo com o art.258 § único do mesmo Código."},
    {"supreConsentimento", "Apresentou alvará de suprimento de consentimento, conforme " + nosAutos},
    {"supreConsentimento ele", "sob o Regime de Separação de Bens de acordo com o art.1687 e 1688 do Código Civil Brasileiro. "},
    {"supreConsentimento !ele", "sob o regime de  {Regime} de acordo com o art.258 § único do Código Civil Brasileiro."},
    {"emancipado", "Emancipad{o} legalmente conforme documento nos autos."},
    {"procurador analfabeto", "Assina a rogo, {procurador} pelo fato d{o} noiv{o} declarar ser analfabet{o}."},
    {"procurador !analfabeto", "{O} pretendente é representad{o} neste ato por seu(sua) bastante procurador(a), {procurador} "
                               "conforme documento nos autos."},
};
} // namespace

void QualifNubenteEpais(TextoImpresso &texto, const Valores &nubente)
{
    texto.poe(pessoa, nubente);
    const QString residencia = frase(nascimentoEResidencia, nubente);
    texto.linha(residencia,
                residencia.size() <= largura ? Arranjo() : justificado(largura, vale("citaRegistro", nubente) ? 4 : 2));
    texto.linha(filiacaoNoProcesso(nubente), vale("paisIgnorados", nubente) ? Arranjo() : justificado(largura));
}

void SituacaoCivil(TextoImpresso &texto, const Valores &nubente)
{
    const QString declaracao = frase(situacao, nubente);
    texto.linha(declaracao, declaracao.trimmed().size() < largura ? Arranjo() : justificado(largura));
}

void qualificaNubentes(TextoImpresso &texto, const Valores &valores, const Trechos &nomeAdotado)
{
    for (const Nubente quem : nubentes) {
        const Valores nubente = doNubente(valores, quem);
        QualifNubenteEpais(texto, nubente);
        SituacaoCivil(texto, nubente);
        texto.poe(nomeAdotado, nubente);
    }
}
