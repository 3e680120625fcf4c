#include "Comunicacoes.h"
#include "communications/aviso.h"
#include "communications/cartas.h"
#include "communications/indice.h"
#include "communications/lote.h"
#include "exports/national_centre/RegistroCRC.h"
#include "exports/national_centre/segundaViaCRC.h"
#include "exports/statistics/AtoIbge.h"
#include "exports/statistics/rptIBGE.h"

using namespace Comunicacao;

class DiasDeUmCasamento : public Comunicacoes {
protected:
    static clsRegistros casamento()
    {
        return seleciona(Ato::Casamento, Situacao::EmVigor, {}, {}, "JOIN CA_PAIS USING (nu_sequencia)");
    }
    /// The ten characters behind each of these words.
    static QString depoisDe(const QStringList &palavras, const QString &texto)
    {
        QStringList achados;
        for (const QString &palavra : palavras) {
            const qsizetype onde = texto.indexOf(palavra);
            achados << (onde < 0 ? "-" : texto.mid(onde + palavra.size(), 10).section('\n', 0, 0).trimmed());
        }
        return achados.join(' ');
    }
    QString impresso(const QStringList &palavras, const std::function<void()> &imprime)
    {
        papel.clear();
        imprime();
        return depoisDe(palavras, papel.join('\n'));
    }
    static QString noXml(const QStringList &elementos, const Xml &xml)
    {
        xml.grava("C:\\Vessora\\um.xml");
        return depoisDe(elementos, QString::fromUtf8(bytes("C:\\Vessora\\um.xml")));
    }
};

TEST_F(DiasDeUmCasamento, cadaLeitorDizOQueLhePedem)
{
    Acesso.CaImpriCertidao = "S";
    const struct {
        const char *leitor;
        std::function<QString()> dias;
        const char *comDois, *soRegistrado, *civil; ///< celebrated on the 10th, registered on the 15th
    } leitores[] = {
        {"aviso",
         [] {
             return Aviso::le(Ato::Casamento, Aviso::linha(Ato::Casamento, *casamento().begin(), nascimentoDe(Pessoa::Noivo), 1))
                 ->dataDoAto;
         },
         "10/05/2019", "15/05/2019", "15/05/2019"},
        {"lote", [] { return linhaDoLote(Lote::Religioso, *casamento().begin()).section(';', 5, 6); }, "15/05/2019;10/05/2019",
         "00/00/0000;15/05/2019", "10/05/2019;15/05/2019"},
        {"índice",
         [] {
             IndiceWeb::sbGeraIndice(IndiceWeb::Alcance::Tudo);
             return depoisDe({"<DT>"}, QString::fromLatin1(bytes(naRede("Indice\\CA_ID12315052019.xml"))));
         },
         "2019-05-10", "2019-05-15", "2019-05-15"},
        {"carta",
         [this] {
             return impresso({"Religioso: ", "registrado em ", "Serra, "},
                             [] { mostraCartasDeCasamento(casamento(), Conjuges::Noivo, 1); });
         },
         "10/05/2019 15/05/2019 15 de maio", " - 15 de maio", "- - 15 de maio"},
        {"carta direta",
         [this] {
             return impresso({"Dt.Casam.:", "inscrito em ", "Serra, "},
                             [] { imprimeCartasDeCasamento(casamento(), Conjuges::Noivo, 1); });
         },
         "10/05/2019 15/05/2019 15 de maio", "15/05/2019 - -", "15/05/2019 - 15 de maio"},
        {"lista própria", [this] { return impresso({"Dt.Cas : "}, [] { ImprimeListaProprioCartorio(casamento(), 7, {}, {}); }); },
         "10/05/2019", "15/05/2019", "15/05/2019"},
        {"carga",
         [] {
             Xml xml;
             casamentosCRC.escreve(xml, {*casamento().begin(), false, CodigosCRC()});
             return noXml({"<DATACASAMENTO>", "<DATAREGISTRO>"}, xml);
         },
         "10/05/2019 15/05/2019", "15/05/2019 15/05/2019", "15/05/2019 15/05/2019"},
        {"segunda via",
         [] {
             return noXml({"<data_registro>", "<data_registro_extenso>"}, respostaSegundaVia(Banco::CA, 10, {}, {})->xml);
         },
         "15/05/2019 quinze dia", "15/05/2019 quinze dia", "15/05/2019 quinze dia"},
        {"IBGE, 2015",
         [] {
             const clsRegistros atos = Ibge::seleciona(Ibge::Casamentos, Ibge::Selecao::Todos, {2, 2019});
             return Ibge::linha2015({Ibge::Casamentos, *atos.begin(), Ibge::Codigos()}).texto.mid(19, 12);
         },
         "150510052019", "150515052019", "150515052019"},
        {"IBGE, lista",
         [this] {
             papel.clear();
             Ibge::mostraLista(Ibge::Casamentos, {2, 2019});
             return papel.filter(QRegularExpression("^../../....$")).join(' ');
         },
         "15/05/2019 10/05/2019", "15/05/2019", "10/05/2019 15/05/2019"},
    };
    le("UPDATE CASAMENTO SET nu_matriculaCNJ = '0123450155 2019 3'"); // without it no certificate leaves
    for (const auto &leitor : leitores) {
        SCOPED_TRACE(leitor.leitor);
        le("UPDATE CASAMENTO SET cd_tipo_cas = 1, dt_casamento = '2019-05-15', dt_inscr_religioso = '2019-05-10'");
        EXPECT_EQ(leitor.dias(), leitor.comDois);
        le("UPDATE CASAMENTO SET dt_casamento = '2019-05-10', dt_inscr_religioso = '2019-05-15'"); // of an earlier installation
        EXPECT_EQ(leitor.dias().replace("1505", "1005"), QString(leitor.comDois).replace("1505", "1005"));
        le("UPDATE CASAMENTO SET dt_casamento = '2019-05-15', dt_inscr_religioso = NULL");
        EXPECT_EQ(leitor.dias(), leitor.soRegistrado);
        le("UPDATE CASAMENTO SET cd_tipo_cas = 0, dt_inscr_religioso = '2019-05-10'");
        EXPECT_EQ(leitor.dias(), leitor.civil);
    }
    le("UPDATE CASAMENTO SET cd_tipo_cas = 4, dt_casamento = '2019-05-15'"); // habilitated elsewhere, celebrated in church
    EXPECT_EQ(impresso({"Data do Casamento: "}, [] { mostraCartasDeCasamento(casamento(), Conjuges::Noivo, 1); }), "10/05/2019");
}
