#include "communications/arquivosCRC.h"
#include "communications/cartas.h"
#include "core/campos.h"
#include "core/globais.h"
#include "marriage/casamento.h"
#include "platform/Estacao.h"

namespace Comunicacao {
namespace {
struct Arquivo {
    Ato ato;
    const char *tipo;          ///< the first field of its lines
    QList<Condicao> condicoes; ///< beside the period
    QString nome, prefixo, semRegistros;
    QStringList (*campos)(const Linha &, const Destino &); ///< behind the five that all lines begin with
};

/// Each of the addressee's page, book and term is followed by that of our record.
QStringList lugares(const Linha &r, const Destino &d)
{
    return {campoDe(r, d.folha),    campoDe(r, "nu_folha"), campoDe(r, d.livro),
            campoDe(r, "nu_livro"), campoDe(r, d.termo),    campoDe(r, "nu_registro")};
}

QStringList camposDoObito(const Linha &o, const Destino &d)
{
    static const QMap<Ob::Sexo, QString> sexos{{Ob::Sexo::Masculino, "M"}, {Ob::Sexo::Feminino, "F"}};
    const QStringList pessoa{diaDe(o, "dt_nascimento"),
                             d.nascimento ? QString() : campoDe(o, "no_conjuge"),
                             diaDe(o, "dt_falecimento"),
                             diaDe(o, "dt_cadastro"),
                             campoDe(o, "no_cidade_fale") + ' ' + campoDe(o, "uf_cidade_fale"),
                             campoDe(o, "no_pessoa"),
                             campoDe(o, d.nascimento ? "no_mae" : "no_pai"),
                             campoDe(o, d.nascimento ? "no_pai" : "no_mae")};
    return pessoa + lugares(o, d) + QStringList{sexos.value(sexoDe(o)), campoDe(o, "obs")};
}

/// The bride's lines, too, name the groom's parents.
QStringList camposDoCasal(const Linha &c, const Destino &d)
{
    const QStringList nomes{campoDe(c, "no_noivo_casado"), campoDe(c, "no_noiva_casada"), campoDe(c, "no_noivo"),
                            campoDe(c, "no_noiva"),        campoDe(c, "no_pai_noivo"),    campoDe(c, "no_mae_noivo")};
    return nomes + lugares(c, d) + QStringList{d.pessoa == Pessoa::Noivo ? "M" : "F", campoDe(c, "no_obs")};
}

QStringList camposDoReligioso(const Linha &c, const Destino &d)
{
    const QString celebracao = diaDe(c, DiaDoCasamento::Celebracao, "dt_casamento");
    return QStringList{celebracao, celebracao, diaDe(c, DiaDoCasamento::Registro, "dt_inscr_religioso")} + camposDoCasal(c, d);
}

QStringList camposDoCivil(const Linha &c, const Destino &d)
{
    constexpr int reservados = 7;
    return QStringList{diaDe(c, d.data), diaDe(c, "dt_casamento")} + camposDoCasal(c, d) + QStringList(reservados, QString());
}

void gera(const Arquivo &arquivo, const QDate &inicio, const QDate &fim)
{
    const bool casamento = arquivo.ato == Ato::Casamento;
    const clsRegistros registros =
        seleciona(arquivo.ato, Situacao::EmVigor, arquivo.condicoes + QList{noPeriodo("dia", inicio, fim)}, "chave",
                  casamento ? "JOIN CA_PAIS USING (nu_sequencia)" : "");
    const QString nosso = seisDigitos(QString(CodigoServentiaCNJ).remove('-').toLongLong());
    QStringList linhas;
    for (const auto &registro : registros)
        for (const Destino &destino : destinos(arquivo.ato)) {
            const qint64 codigo = numeroDe(registro, destino.nacional);
            if (!codigo) continue;
            LinhaSeparada linha;
            linha.campo(arquivo.tipo).campo(seisDigitos(codigo)).campo(nosso).campo({}).campo(destino.letra());
            for (const QString &campo : arquivo.campos(registro, destino)) linha.campo(campo);
            linhas << linha.pronta() + '*';
        }
    if (linhas.isEmpty()) return mensagem(arquivo.semRegistros);

    const QString caminho = clsBaseRc::DriveRede().toUpper() + ":\\Vessora\\CRC\\" + (casamento ? "Casamento\\" : "Obito\\") +
                            arquivo.prefixo + Estacao::agora().toString("ddMMyyyyHHmm") + ".TXT";
    if (gravaArquivo(caminho, linhas)) return mensagem("Arquivo de " + arquivo.nome + " gerado no Caminho " + caminho);
    mensagem(QString("ATENÇÃO: Ocorreu um erro na geração do arquivo de Comunicações de %1 para o CRC \nNúmero do Erro: %2\n"
                     "Descrição do Erro: %3")
                 .arg(arquivo.nome, QString::number(ArquivoNaoGravado), naoGravado(caminho)),
             Icone::Critico);
}
} // namespace

void GeraComunicObito(const QDate &inicio, const QDate &fim)
{
    gera({Ato::Obito,
          "4",
          {},
          "Óbito",
          "COMUNIC_OB_",
          "Não foram encontrados registros para o período pesquisado.",
          camposDoObito},
         inicio, fim);
}

void GeraComunicCasamentoReligioso(const QDate &inicio, const QDate &fim)
{
    gera({Ato::Casamento,
          "2",
          {doTipo(TipoCasamento::Religioso), comTermo},
          "Casamento Religioso",
          "COMUNIC_CA_RELIGIOSO_",
          "Não foram encontrados registros para o período pesquisado no Casamento Religioso.",
          camposDoReligioso},
         inicio, fim);
}

void GeraArquivoCivil(const QDate &inicio, const QDate &fim)
{
    gera({Ato::Casamento,
          "3",
          {doTipo(TipoCasamento::Civil), comTermo},
          "Casamento Civil",
          "COMUNIC_CA_CIVIL_",
          "Não foram encontrados registros para o período pesquisado no Casamento Civil.",
          camposDoCivil},
         inicio, fim);
}
} // namespace Comunicacao
