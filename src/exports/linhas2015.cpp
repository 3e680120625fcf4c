#include "core/mdFuncoes.h"
#include "death/listas.h"
#include "exports/AtoIbge.h"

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
    if (palavras.contains(guardado)) return poe(aDireita(guardado, larguraDoDocumento));
    poe(semDocumento);
    anota(nota);
}

static void poeLocalDoNascimento(Montagem &m, const Ato &ato)
{
    const QString estado = ato["no_estado"];
    const QString codigo = estadoBrasileiro(estado) ? ato.codigos.RetornaCodigoUfIBGE(estado) : QString();
    const QString municipio = ato.codigos.RetornaCodigoMunicipioIBGE(ato["no_cidade"].toUpper(), estado);
    m.digito("cd_tipo_local", u"5123", "Local do Nascimento");
    if (codigo.isEmpty())
        m.ignora(2, "UF do Nascimento");
    else
        m.poe(aDireita(codigo, 2, '0'));
    if (municipio.isEmpty())
        m.ignora(5, "Município de Nascimento");
    else
        m.poe(aDireita(municipio, 5, '0'));
}

static void MontaRegistroNascimento(Montagem &m, const Ato &ato)
{
    static const QStringList semDeclaracao{"SENTENCA JUDICIAL", "ADOCAO COM SEGUNDO REGISTRO", "RANI OU REQUERIMENTO FUNAI",
                                           "TESTEMUNHAS"};
    m.lugar("A" + QString::number(ato.livro()));
    if (ato.anulado()) return m.poe(QString(44, '9') + semDocumento);
    m.diaEMes();
    const QDate nascimento = ato.data("dt_nascimento");
    if (nascimento.isValid())
        m.data(nascimento);
    else
        m.ignora(8, "Data de Nascimento");
    poeLocalDoNascimento(m, ato);
    m.gravidez("cd_gemeo");
    m.digito("cd_sexo", sexosDoNascimento, "Sexo");
    const QString doPai = notaDoPai(ato);
    if (doPai.isEmpty())
        m.ignora(5, {});
    else
        m.naturalidade("no_estado_pai", doPai, doPai);
    const QString natural = notaDoEstado("Naturalidade da Mãe"), reside = notaDoEstado("Residência da Mãe");
    m.naturalidade("no_estado_mae", natural, natural);
    m.residencia("no_uf_ender_mae", "no_cidade_ender_mae", reside, reside);
    const bool temDeclaracao = !mdFuncoes::SoNumeros(ato["nu_dn"]).isEmpty();
    m.numero("nu_idade_mae", 10, 69, temDeclaracao ? "Idade da Mãe" : "");
    m.documento(ato.limpo("nu_dn").remove(' '), ato["nu_dn"], semDeclaracao,
                "D.N.V - (Informe uma das opções na tela de registro!)");
}

static QString livroDoCasamento(const Ato &ato)
{
    static const QRegularExpression letras("[BAUX ]");
    return casamentoAuxiliar(ato) ? "BAUXILIAR" + QString::number(ato.livro() % 1000)
                                  : "B" + ato.limpo("nu_livro").remove(letras);
}

static void MontaRegistroCasamento(Montagem &m, const Ato &ato)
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

    m.lugar(livroDoCasamento(ato));
    m.diaEMes();
    m.data(ato.data("dia"));
    for (const Conjuge &c : conjuges) m.digito(c.sexo, sexosDoNascimento, "Sexo" + c.deQuem);
    for (const Conjuge &c : conjuges) {
        const QString estado = ato["estcivil_" + c.sufixo];
        m.poe(estadosCivis.value(estado, "9"));
        if (!estadosCivis.contains(estado)) m.anota("Estado Civil" + c.deQuem);
    }
    for (const Conjuge &c : conjuges) {
        const QDate nascimento = ato.data("dt_nasc_" + c.sufixo);
        m.data(nascimento.isValid() ? nascimento : QDate(1900, 1, 1));
        if (!nascimento.isValid()) m.anota("Data Nascimento" + c.deQuem);
    }
    for (const Conjuge &c : conjuges)
        m.residencia("uf_natural_" + c.sufixo, "naturalidade_" + c.sufixo, notaDoEstado("Naturalidade" + c.deQuem));
    for (const Conjuge &c : conjuges)
        m.residencia("estado_res_" + c.sufixo, "cidade_res_" + c.sufixo, notaDoEstado("Residência" + c.deQuem));
}

static bool naLista(int codigo, QStringView digitos) { return codigo >= 0 && codigo < digitos.size(); }

static void MontaRegistroObito(Montagem &m, const Ato &ato)
{
    m.lugar("C" + QString::number(ato.livro()));
    m.diaEMes();
    m.data(ato.diaDaMorte());
    m.digito("cd_causa_morte", causasDaMorte);
    if (ato.codigo("cd_causa_morte") == Ato::semCodigo) m.anota("Tipo de Morte");
    m.digito("cd_local_falecimento", locaisSemViaPublica);
    const QString reside = notaDoEstado("Residência Falecido");
    m.residencia("estado_res_pessoa", "cidade_res_pessoa", reside, reside);
    m.digito("cd_sexo", sexosDoObito);
    if (!naLista(ato.codigo("cd_sexo"), sexosDoObito)) m.anota(ato.nulo("cd_sexo") ? "Sexo" : "Sexo da pessoa");
    m.numero("idade_pessoa", 1, 999, "Idade do Falecido");
    m.digito("tipo_idade", unidadesDeIdade);
    if (!naLista(ato.codigo("tipo_idade"), unidadesDeIdade)) m.anota("Tipo de Tempo(Minutos/Horas/Dias/Meses/Anos)");
    m.digito("est_civil_pessoa", estadosCivisDoFalecido);
    if (ato.codigo("est_civil_pessoa") == Ato::semCodigo)
        m.anota(ato["est_civil_pessoa"].isEmpty() ? "Estado Civil" : "Estado Civil da Pessoa");
    m.naturalidade("est_natural_pessoa", notaDoEstado("Naturalidade do Falecido"));
    m.documento(ato.limpo("nu_guia"), ato["nu_guia"], Ob::semDeclaracao, "D.O.- (Informe uma das opções na tela de registro!)");
}

static void poeMunicipioDaMorte(Montagem &m, const Ato &ato)
{
    constexpr int largura = 7;
    const QString estado = ato["uf_cidade_fale"];
    const QString codigo = ato.codigos.RetornaCodigoUfIBGE(estado);
    if (estado.isEmpty()) return m.ignora(largura, "Cidade - do Falecimento");
    if (codigo.isEmpty()) return m.ignora(largura, {});
    const QString municipio = ato.codigos.RetornaCodigoMunicipioIBGE(ato["no_cidade_fale"].toUpper(), estado);
    m.poe(aDireita(codigo, 2, '0') + aDireita(municipio, 5, '9'));
}

static void MontaRegistroObitoFetal(Montagem &m, const Ato &ato)
{
    m.lugar("CAUXILIAR" + QString::number(ato.livro() % 1000));
    m.diaEMes();
    m.digito("cd_local_falecimento", locaisSemViaPublica);
    if (ato.codigo("cd_local_falecimento") == Ato::semCodigo) m.anota("Local do Falecimento");
    poeMunicipioDaMorte(m, ato);
    m.gravidez("nu_gemeo");
    m.digito("cd_sexo", sexosDoObito);
    if (!naLista(ato.codigo("cd_sexo"), sexosDoObito)) m.anota("Sexo");
    m.naturalidade("est_natural_pai", notaDoPai(ato));
    m.naturalidade("est_natural_mae", notaDoEstado("Naturalidade da Mãe"));
    m.residencia("estado_ender_mae", "cidade_ender_mae", notaDoEstado("Residência da Mãe"));
    m.numero("nu_idade_mae", 1, 99, "Idade da Mãe");
    m.numero("cd_duracao_gest", 1, 9, "Duração da Gestação");
    m.documento(ato.limpo("nu_guia"), ato["nu_guia"], Ob::semDeclaracao, "D.O.");
}

Linha2015 Ibge::linha2015(const Ato &ato)
{
    static constexpr std::array montadores{MontaRegistroNascimento, MontaRegistroCasamento, MontaRegistroObito,
                                           MontaRegistroObitoFetal};
    Montagem m(ato);
    montadores[ato.tipo](m, ato);
    return m.pronta;
}
