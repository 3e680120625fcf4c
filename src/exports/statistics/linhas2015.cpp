#include "core/mdFuncoes.h"
#include "core/records/listas.h"
#include "core/records/sinais.h"
#include "exports/statistics/AtoIbge.h"

using namespace Ibge;

static constexpr int larguraDoLivro = 12, larguraDoTermo = 7, larguraDoDocumento = 35;
static const QString semDocumento = aDireita("00000000000", larguraDoDocumento);

namespace {
/// A line while it is built. A missing datum is written as nines, and noted.
class Montagem {
public:
    explicit Montagem(const Ato &ato) : ato(ato) {}
    Linha2015 pronta;

    void poe(const QString &texto) { pronta.texto += texto; }
    void anota(const QString &nota)
    {
        if (!nota.isEmpty()) pronta.strFaltaDados += nota + "\r\n";
    }
    void ignora(int largura, const QString &nota)
    {
        poe(QString(largura, '9'));
        anota(nota);
    }
    void lugar(const QString &livro) { poe(aDireita(livro, larguraDoLivro) + emDigitos(ato.termo(), larguraDoTermo)); }
    void diaEMes() { poe(ato.data("dia").toString("ddMM")); }
    void data(const QDate &dia) { poe(dia.toString("ddMMyyyy")); }
    void digito(const QByteArray &coluna, QStringView digitos, const QString &notaSeNulo = {})
    {
        poe(digitoDe(ato.codigo(coluna), digitos));
        if (ato.nulo(coluna)) anota(notaSeNulo);
    }
    void numero(const QByteArray &coluna, int menor, int maior, const QString &nota);
    void gravidez(const QByteArray &coluna);

    // The first note is for a blank state, the second for one to which the office's table gives no code.
    void naturalidade(const QByteArray &uf, const QString &nota, const QString &notaSemCodigo = {});
    void residencia(const QByteArray &uf, const QByteArray &cidade, const QString &nota, const QString &notaSemCodigo = {});
    void documento(const QString &numero, const QString &guardado, const QStringList &palavras, const QString &nota);

private:
    const Ato &ato;
};
} // namespace

static bool estadoBrasileiro(const QString &uf)
{
    static const QStringList estados =
        QString("AC AL AM AP BA CE DF ES GO MA MG MS MT PA PB PE PI PR RJ RN RO RR RS SC SE SP TO").split(' ');
    return estados.contains(uf);
}

static QString codigoDoPais(const QString &uf) { return estadoBrasileiro(uf) ? "999" : "098"; }

static QString notaDoEstado(const QString &deQuem) { return "UF - " + deQuem + " - (Se for estrangeiro informe \"ET\")"; }

static QString notaDoPai(const Ato &ato)
{
    constexpr int menorNome = 4; // shorter ones, such as "//", stand for no father
    return ato["no_pai"].size() >= menorNome ? notaDoEstado("Naturalidade do Pai") : QString();
}

void Montagem::numero(const QByteArray &coluna, int menor, int maior, const QString &nota)
{
    const int largura = int(QString::number(maior).size());
    const int valor = ato.codigo(coluna);
    if (valor >= menor && valor <= maior)
        poe(emDigitos(valor, largura));
    else
        ignora(largura, nota);
}

void Montagem::gravidez(const QByteArray &coluna)
{
    poe(digitoDaGravidez(ato.codigo(coluna)));
    if (ato.codigo(coluna) < 0) anota("Gêmeo - Sim/Não");
}

void Montagem::naturalidade(const QByteArray &uf, const QString &nota, const QString &notaSemCodigo)
{
    constexpr int largura = 5;
    const QString estado = ato[uf];
    const QString codigo = ato.codigos.RetornaCodigoUfIBGE(estado);
    if (estado.isEmpty()) return ignora(largura, nota);
    if (codigo.isEmpty()) return ignora(largura, notaSemCodigo);
    poe(aDireita(codigo, 2, '0') + codigoDoPais(estado));
}

void Montagem::residencia(const QByteArray &uf, const QByteArray &cidade, const QString &nota, const QString &notaSemCodigo)
{
    constexpr int largura = 10;
    const QString estado = ato[uf];
    const QString codigo = ato.codigos.RetornaCodigoUfIBGE(estado);
    if (estado.isEmpty()) return ignora(largura, nota);
    if (codigo.isEmpty()) return ignora(largura, notaSemCodigo);
    const QString municipio = ato.codigos.RetornaCodigoMunicipioIBGE(ato[cidade].toUpper(), estado);
    poe(aDireita(codigo, 2, '0'));
    poe(municipio.isEmpty() ? "99999999" : aDireita(municipio, 5, '0') + codigoDoPais(estado));
}

void Montagem::documento(const QString &numero, const QString &guardado, const QStringList &palavras, const QString &nota)
{
    const QString digitos = QString(numero).remove('.').left(larguraDoDocumento);
    if (!digitos.isEmpty() && digitos == mdFuncoes::SoNumeros(digitos)) return poe(aDireita(digitos, larguraDoDocumento));
    const QString palavra = palavraSemDeclaracao(guardado);
    if (palavras.contains(palavra)) return poe(aDireita(palavra, larguraDoDocumento));
    poe(semDocumento);
    anota(nota);
}

static void poeLocalDoNascimento(Montagem &linha, const Ato &ato)
{
    const QString estado = ato["no_estado"];
    const QString codigo = estadoBrasileiro(estado) ? ato.codigos.RetornaCodigoUfIBGE(estado) : QString();
    const QString municipio = ato.codigos.RetornaCodigoMunicipioIBGE(ato["no_cidade"].toUpper(), estado);
    linha.digito("cd_tipo_local", u"5123", "Local do Nascimento");
    if (codigo.isEmpty())
        linha.ignora(2, "UF do Nascimento");
    else
        linha.poe(aDireita(codigo, 2, '0'));
    if (municipio.isEmpty())
        linha.ignora(5, "Município de Nascimento");
    else
        linha.poe(aDireita(municipio, 5, '0'));
}

static void MontaRegistroNascimento(Montagem &linha, const Ato &ato)
{
    linha.lugar("A" + QString::number(ato.livro()));
    if (ato.anulado()) return linha.poe(QString(44, '9') + semDocumento);
    linha.diaEMes();
    const QDate nascimento = ato.data("dt_nascimento");
    if (nascimento.isValid())
        linha.data(nascimento);
    else
        linha.ignora(8, "Data de Nascimento");
    poeLocalDoNascimento(linha, ato);
    linha.gravidez("cd_gemeo");
    linha.digito("cd_sexo", sexosDoNascimento, "Sexo");
    const QString doPai = notaDoPai(ato);
    if (doPai.isEmpty())
        linha.ignora(5, {});
    else
        linha.naturalidade("no_estado_pai", doPai, doPai);
    const QString natural = notaDoEstado("Naturalidade da Mãe"), reside = notaDoEstado("Residência da Mãe");
    linha.naturalidade("no_estado_mae", natural, natural);
    linha.residencia("no_uf_ender_mae", "no_cidade_ender_mae", reside, reside);
    const bool temDeclaracao = !mdFuncoes::SoNumeros(ato["nu_dn"]).isEmpty();
    linha.numero("nu_idade_mae", 10, 69, temDeclaracao ? "Idade da Mãe" : "");
    linha.documento(ato.limpo("nu_dn").remove(' '), ato["nu_dn"], Na::semDeclaracao,
                    "D.N.V - (Informe uma das opções na tela de registro!)");
}

static QString livroDoCasamento(const Ato &ato)
{
    static const QRegularExpression letras("[BAUX ]");
    return casamentoAuxiliar(ato) ? "BAUXILIAR" + QString::number(ato.livro() % 1000)
                                  : "B" + ato.limpo("nu_livro").remove(letras);
}

static void MontaRegistroCasamento(Montagem &linha, const Ato &ato)
{
    static const QHash<QString, QString> estadosCivis{{"solteiro", "1"},
                                                      {"solteira", "1"},
                                                      {"viúvo", "2"},
                                                      {"viúva", "2"},
                                                      {"divorciado", "3"},
                                                      {"divorciada", "3"},
                                                      {"divorciado por escritura", "3"},
                                                      {"divorciada por escritura", "3"}};
    struct Conjuge {
        QByteArray sufixo, sexo;
        QString deQuem;
    };
    static const Conjuge conjuges[] = {{"noivo", "sexo1", " do Contraente 1"}, {"noiva", "sexo2", " do Contraente 2"}};

    linha.lugar(livroDoCasamento(ato));
    linha.diaEMes();
    linha.data(ato.data("celebracao"));
    for (const Conjuge &conjuge : conjuges) linha.digito(conjuge.sexo, sexosDoNascimento, "Sexo" + conjuge.deQuem);
    for (const Conjuge &conjuge : conjuges) {
        const QString estado = ato["estcivil_" + conjuge.sufixo];
        linha.poe(estadosCivis.value(estado, "9"));
        if (!estadosCivis.contains(estado)) linha.anota("Estado Civil" + conjuge.deQuem);
    }
    for (const Conjuge &conjuge : conjuges) {
        const QDate nascimento = ato.data("dt_nasc_" + conjuge.sufixo);
        linha.data(nascimento.isValid() ? nascimento : QDate(1900, 1, 1));
        if (!nascimento.isValid()) linha.anota("Data Nascimento" + conjuge.deQuem);
    }
    for (const Conjuge &conjuge : conjuges)
        linha.residencia("uf_natural_" + conjuge.sufixo, "naturalidade_" + conjuge.sufixo,
                         notaDoEstado("Naturalidade" + conjuge.deQuem));
    for (const Conjuge &conjuge : conjuges)
        linha.residencia("estado_res_" + conjuge.sufixo, "cidade_res_" + conjuge.sufixo,
                         notaDoEstado("Residência" + conjuge.deQuem));
}

static bool naLista(int codigo, QStringView digitos) { return codigo >= 0 && codigo < digitos.size(); }

static void MontaRegistroObito(Montagem &linha, const Ato &ato)
{
    linha.lugar("C" + QString::number(ato.livro()));
    linha.diaEMes();
    linha.data(ato.diaDaMorte());
    linha.digito("cd_causa_morte", causasDaMorte);
    if (ato.codigo("cd_causa_morte") == Ato::semCodigo) linha.anota("Tipo de Morte");
    linha.digito("cd_local_falecimento", locaisSemViaPublica);
    const QString reside = notaDoEstado("Residência Falecido");
    linha.residencia("estado_res_pessoa", "cidade_res_pessoa", reside, reside);
    linha.digito("cd_sexo", sexosDoObito);
    if (!naLista(ato.codigo("cd_sexo"), sexosDoObito)) linha.anota(ato.nulo("cd_sexo") ? "Sexo" : "Sexo da pessoa");
    linha.numero("idade_pessoa", 1, 999, "Idade do Falecido");
    linha.digito("tipo_idade", unidadesDeIdade);
    if (!naLista(ato.codigo("tipo_idade"), unidadesDeIdade)) linha.anota("Tipo de Tempo(Minutos/Horas/Dias/Meses/Anos)");
    linha.digito("est_civil_pessoa", estadosCivisDoFalecido);
    if (ato.codigo("est_civil_pessoa") == Ato::semCodigo)
        linha.anota(ato["est_civil_pessoa"].isEmpty() ? "Estado Civil" : "Estado Civil da Pessoa");
    linha.naturalidade("est_natural_pessoa", notaDoEstado("Naturalidade do Falecido"));
    linha.documento(ato.limpo("nu_guia"), ato["nu_guia"], Ob::semDeclaracao,
                    "D.O.- (Informe uma das opções na tela de registro!)");
}

static void poeMunicipioDaMorte(Montagem &linha, const Ato &ato)
{
    constexpr int largura = 7;
    const QString estado = ato["uf_cidade_fale"];
    const QString codigo = ato.codigos.RetornaCodigoUfIBGE(estado);
    if (estado.isEmpty()) return linha.ignora(largura, "Cidade - do Falecimento");
    if (codigo.isEmpty()) return linha.ignora(largura, {});
    const QString municipio = ato.codigos.RetornaCodigoMunicipioIBGE(ato["no_cidade_fale"].toUpper(), estado);
    linha.poe(aDireita(codigo, 2, '0') + aDireita(municipio, 5, '9'));
}

static void MontaRegistroObitoFetal(Montagem &linha, const Ato &ato)
{
    linha.lugar("CAUXILIAR" + QString::number(ato.livro() % 1000));
    linha.diaEMes();
    linha.digito("cd_local_falecimento", locaisSemViaPublica);
    if (ato.codigo("cd_local_falecimento") == Ato::semCodigo) linha.anota("Local do Falecimento");
    poeMunicipioDaMorte(linha, ato);
    linha.gravidez("nu_gemeo");
    linha.digito("cd_sexo", sexosDoObito);
    if (!naLista(ato.codigo("cd_sexo"), sexosDoObito)) linha.anota("Sexo");
    linha.naturalidade("est_natural_pai", notaDoPai(ato));
    linha.naturalidade("est_natural_mae", notaDoEstado("Naturalidade da Mãe"));
    linha.residencia("estado_ender_mae", "cidade_ender_mae", notaDoEstado("Residência da Mãe"));
    linha.numero("nu_idade_mae", 1, 99, "Idade da Mãe");
    linha.numero("cd_duracao_gest", 1, 9, "Duração da Gestação");
    linha.documento(ato.limpo("nu_guia"), ato["nu_guia"], Ob::semDeclaracao, "D.O.");
}

Linha2015 Ibge::linha2015(const Ato &ato)
{
    static constexpr std::array montadores{MontaRegistroNascimento, MontaRegistroCasamento, MontaRegistroObito,
                                           MontaRegistroObitoFetal};
    Montagem linha(ato);
    montadores[ato.tipo](linha, ato);
    return linha.pronta;
}
