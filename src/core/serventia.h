#pragma once
#include "core/sessao.h"

/// What differs from office to office, by the office's code. Each rule is named by what it does, and no code stands anywhere
/// else but in the tables of print layouts. Include this in .cpp files only: it grows with every subject.
namespace Serventia {

// The codes themselves, for the rules below.
inline bool entre(std::initializer_list<int> codigos) { return std::ranges::count(codigos, Config.CodServentia) > 0; }
inline bool desde(int codigo) { return Config.CodServentia >= codigo; }
/// The offices of this edition's state have codes from 6000 on; those below come from the edition of another state.
inline bool destaEdicao() { return desde(6000); }

// Settings and reference tables
inline bool temAjustesDaOutraEdicao() { return !destaEdicao(); }
inline bool escolheSelagem() { return entre({6001, 6005}); }
inline bool protegeOProprioCartorio() { return destaEdicao(); } ///< its row among the offices follows the settings

// Births
inline bool mostraLadoDaFolha() { return entre({5627}); } ///< front or back, which the program counts
inline bool pedeOrdemDeFiliacaoEPeso() { return !desde(5600); }
inline bool pedeAdocao() { return !destaEdicao(); }
inline bool pedeCorNaSegundaVia() { return entre({5627}); }
inline bool paraEmPaisCasados() { return entre({5627}); } ///< Enter stops at that field
inline bool sugereCidadeDoParto() { return !entre({5621}); }
inline bool mantemDadosDoPaiAusente() { return entre({5627}); }
inline bool marcaAverbacoesAoAbrir() { return !entre({5627}); }
/// An office that prints on blank sheets has a row in birth/papers/leiautes.cpp instead.
inline bool imprimeNascimentoEmRelatorio() { return entre({5621}); }
inline bool ofereceLivroAposCertidao() { return !entre({5627}); }

// Marriages
inline bool enviaProcessosAoPromotor() { return !destaEdicao() && !entre({5632}); }
inline bool imprimeCasamentoPorModelos() { return destaEdicao(); }
inline bool cobraCasamentoNaHora() { return destaEdicao(); } ///< right after the entry and the realization
inline bool ofereceHabilitacaoNaEntrada() { return !destaEdicao(); }
/// Its window asks nothing about dispensed banns, a life together or a habilitation elsewhere, and prints no book page itself.
inline bool temProcessoResumido() { return destaEdicao(); }
inline bool pedeCodigoCivil() { return destaEdicao() || entre({5627}); }
inline bool anotaDatasDosPareceres() { return destaEdicao() || entre({5627}); } ///< in place of sending and return
inline bool reabreEscrivaoEJuiz() { return desde(5600); }                       ///< when a religious type is taken back
inline bool riscaObservacaoVazia() { return entre({5626}); }
inline int letrasDaNaturalidade() { return entre({5620, 5627}) ? 200 : 50; }
inline int letrasDoNomeDosPais()
{
    if (entre({5626})) return 200;
    return entre({5620, 5627}) ? 100 : 50;
}
inline bool pesquisaPorDataDosPareceres() { return destaEdicao(); }
inline bool aceitaObservacoesLongas() { return desde(5600); }
inline bool sugereArtigoDoCodigoCivil() { return destaEdicao(); }
inline bool recusaTestemunhaMenor() { return desde(5600); }
inline bool imprimePelasTestemunhas() { return entre({5625, 5632, 5640}); } ///< from their window
inline bool numeraControleECaixa() { return entre({5626}); }                ///< of its processes
inline bool imprimeCasamentoSemModelo() { return !destaEdicao(); }
inline bool segundaViaComEditalSemEndereco() { return entre({5627}); } ///< and with long birthplaces and regimes
inline bool qualificaOsPaisNaSegundaVia() { return entre({5626}); }    ///< in the boxes of their names
inline bool termoJaEstaNoSistema(qint64 termo) { return entre({5626}) && termo >= 15000; } ///< no need to copy it from the book
inline bool imprimeCasamentoEmRelatorio() { return entre({5621}); } ///< the other layouts stand in marriage/papers/leiautes.cpp
inline bool geraEditalSoEmArquivo() { return destaEdicao(); }
inline bool geraEditalEmRtf() { return destaEdicao() || entre({5625}); }
inline bool omiteRuaNoEdital() { return entre({5627}); }
inline bool temRelacaoDeControle() { return entre({5626}); }

// Deaths
inline bool imprimeObitoSemModelo()
{
    return entre({5620, 5622, 5623, 5624, 5625, 5626, 5627, 5628, 5629, 5632, 5633, 5634, 5635, 5636, 5637, 5638, 5640});
}
inline bool imprimeLivroDeObitoEmRelatorio() { return entre({5621}); }
inline bool certificaObitoSimplificadoPorModelo() { return destaEdicao(); }
inline bool temRelatorioDaGazeta() { return entre({5626}); }

// Annotations and communications
inline bool temCodigoInicial() { return entre({6000}); } ///< that of every new installation: it tells no office from another
inline bool assinaComunicacoes() { return !entre({5627}); }
inline bool nomeiaQuemAssinaComunicacoes() { return !entre({5625}); }

// Fees, seals and cash
inline bool resumeDAE() { return !destaEdicao(); }

// Exports
inline bool imprimeRC10AntigoPeloRelatorio() { return destaEdicao() || entre({5625, 5629}); }

} // namespace Serventia
