#pragma once
#include <QStringList>

// What the books store as numbers and several subjects read. Their lists stand in listas.h.

/// cd_tipo_cas
enum class TipoCasamento { Nenhum = -1, Civil, Religioso, Conversao, EditalDeFora, HabilitacaoDeFora };
inline QStringList tiposDeCasamento()
{
    return {"Somente Civil", "Religioso com efeito Civil", "Conversão de União Estável", "Edital de Fora",
            "Habilitação  de Fora"};
}

/// The couple marries before the justice of the peace. A day in church may stand beside it, but is not that of the marriage.
constexpr bool foraDaIgreja(TipoCasamento tipo) { return tipo == TipoCasamento::Civil || tipo == TipoCasamento::Conversao; }

/// Of a child or a spouse. A death counts the sexes in another order.
enum class SexoNoRegistro { Nenhum = -1, Masculino, Feminino, Ignorado };
inline QStringList sexosNoRegistro() { return {"Masculino", "Feminino", "Ignorado"}; }

/// Of a spouse's father or mother.
enum class SituacaoGenitor { Nenhuma = -1, NaoInformada, Vivo, Falecido, Desaparecido };
inline QStringList situacoesDoGenitor() { return {"", "Vivo", "Falecido", "Desaparecido"}; }

/// The column "tela": a record from the super-reduced window is incomplete until it has been altered in a full one.
enum TelaDeOrigem { telaCompleta, telaSuperReduzida };

/// Conditions for a WHERE clause. Old records may hold Null where new ones hold 0.
namespace Onde {
inline const QString emVigor = "coalesce(cd_situacao, 0) = 0"; ///< a birth or a death
inline const QString casamentoEmVigor = "coalesce(cd_situacao_termo, 0) = 0";
inline const QString obito = "coalesce(cd_tipo, 0) = 0"; ///< and no stillbirth
inline const QString natimorto = "cd_tipo = 1";

/// The column holds that value of an enum. Null is none of them.
template <class Codigo>
QString igual(const char *coluna, Codigo codigo)
{
    return QString("%1 = %2").arg(coluna).arg(int(codigo));
}
inline QString casamento(TipoCasamento tipo) { return igual("cd_tipo_cas", tipo); }
} // namespace Onde
