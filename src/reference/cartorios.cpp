#include "reference/cartorios.h"
#include "core/Functions.h"
#include "core/globais.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "reference/frmCartorios.h"

static clsRegistros le(const QString &sql, const QVariant &valor)
{
    clsBaseRc base(Banco::RC);
    return base.Executa(sql, {valor});
}

clsRegistros cartorio(qint64 codigo) { return le("SELECT * FROM SISTEMA_CARTORIOS WHERE ID = ?", codigo); }

qint64 cartorioProprio()
{
    if (CAIXAPOSTAL.isEmpty()) return 0; // many offices have none
    return le("SELECT ID FROM SISTEMA_CARTORIOS WHERE cd_caixa_postal = ? COLLATE PT ORDER BY ID", CAIXAPOSTAL)["ID"]
        .toLongLong();
}

bool eNossoCartorio(qint64 codigo, qint64 nacional)
{
    if (codigo <= 0) return nacional > 0 && nacional == Functions::Valor(CodigoServentiaCNJ);
    const QString caixa = cartorio(codigo)["cd_caixa_postal"];
    return !caixa.isEmpty() && caixa.compare(CAIXAPOSTAL.trimmed(), Qt::CaseInsensitive) == 0;
}

const QList<CitacaoDeCartorio> &citacoesDeCartorio()
{
    static const QList<CitacaoDeCartorio> citacoes{
        {Banco::CA, "CASAMENTO", {"cd_cart_noivo", "cd_cart_noivo2", "cd_cart_noiva", "cd_cart_noiva2"}},
        {Banco::CA, "CA_COMPLEMENTO", {"CD_CART_HAB_NOIVO", "CD_CART_HAB_NOIVA"}},
        {Banco::OB, "OBITO", {"cd_cartorio_na", "cd_cartorio_ca"}}};
    return citacoes;
}

static QString bruto(const clsRegistros &cartorio, const char *coluna) // as stored: most texts end with a blank
{
    return cartorio.valor(coluna).toString();
}

static QString endereco(FormaCartorio forma, const clsRegistros &c)
{
    const auto seTem = [&](const char *antes, const char *coluna) { return c[coluna].isEmpty() ? "" : antes + bruto(c, coluna); };
    const QString rua = bruto(c, "ender_cartorio");
    const char *virgula = rua.trimmed().isEmpty() ? "" : ", ";
    if (forma == FormaCartorio::LivroE) return rua + seTem(virgula, "bairro_cartorio") + seTem(" CEP:", "cep_cartorio");
    if (forma != FormaCartorio::Obito) return rua + seTem(" CEP: ", "cep_cartorio");
    return juntaPreenchidas({juntaPreenchidas({c["ender_cartorio"], c["bairro_cartorio"]}, ", "),
                             juntaPreenchidas({c["cidade_cartorio"], c["estado_cartorio"]}, " - "),
                             seTem("CEP: ", "cep_cartorio").trimmed()},
                            "\n");
}

QList<QWidget *> CamposCartorio::controles() const
{
    QList<QWidget *> todos{codigo, nome, endereco, cidade, uf, caixaPostal};
    todos.removeAll(nullptr);
    return todos;
}

void entregaCartorio(const CamposCartorio &campos, const clsRegistros &c)
{
    if (!c.RecordCount()) return;
    const FormaCartorio forma = campos.forma;
    const QString nome = bruto(c, "no_cartorio"), cidade = bruto(c, "cidade_cartorio"), uf = bruto(c, "estado_cartorio");
    const std::pair<QWidget *, QString> textos[] = {
        {campos.codigo, c["ID"]},
        {campos.nome, forma == FormaCartorio::Intranet ? nome + '-' + c["ID"] : nome},
        {campos.endereco, endereco(forma, c)},
        {campos.cidade, forma == FormaCartorio::Averbacao ? cidade + '-' + uf : cidade},
        {campos.uf, uf},
        {campos.caixaPostal, forma == FormaCartorio::LivroE ? bruto(c, "cd_caixa_postal") : c["cd_caixa_postal"]}};
    for (const auto &[controle, texto] : textos)
        if (controle) escreve(controle, texto);
}

qint64 escolheCartorio(const CamposCartorio &campos, QWidget *dono)
{
    const qint64 codigo = frmCartorios::escolhe(dono);
    if (codigo) preencheComoDigitado(campos.controles(), [&] { entregaCartorio(campos, cartorio(codigo)); });
    return codigo;
}
