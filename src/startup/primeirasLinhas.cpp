#include "startup/primeirasLinhas.h"
#include "core/Senhas.h"
#include "core/clsRotinas.h"
#include "core/dados.h"
#include "core/edicao.h"
#include "core/municipios.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "upgrade/Eventual.h"
#include "upgrade/taxas.h"

using Linhas = QList<QVariantList>;

static void gravaSistema(const Instalacao::Cartorio &c) // the tables of one row, and the office's own entries
{
    enum { NoBanco, Tabela, Coluna, Valor }; // columns of the list
    QMap<std::pair<Banco, QString>, QMap<QString, QVariant>> linhas;
    for (const QStringList &l : leTabela("primeiras_linhas"))
        linhas[{Banco(l[NoBanco].toInt()), l[Tabela]}][l[Coluna]] = l[Valor];

    const QString caixaPostal = "cart" + c.cns;
    const QString cidade = c.cidade.section('-', 0, -2), uf = c.cidade.section('-', -1);
    linhas[{Banco::RC, "SISTEMA_CONFIG"}].insert(
        {{"no_cartorio", c.nome},
         {"no_titular", c.titular},
         {"no_cidade", cidade},
         {"no_estado", uf},
         {"nu_codigoServentia_CNJ", c.cns},
         {"cd_caixa_postal", caixaPostal},
         {"Tem_net", QVariant()}}); // Null: the main window looks whether there is internet
    linhas[{Banco::RC, "SISTEMA_CARTORIOS"}].insert({{"no_cartorio", c.nome},
                                                     {"oficial_cartorio", c.titular},
                                                     {"cidade_cartorio", cidade},
                                                     {"estado_cartorio", uf},
                                                     {"cd_caixa_postal", caixaPostal}});
    linhas[{Banco::RC, "SISTEMA_USUARIO"}].insert({{"cd_senha", Senhas::cifra(c.senha)}, {"dt_inclusao", Estacao::hoje()}});
    linhas[{Banco::OB, "OB_SISTEMA"}]["no_cartorio_sisobi"] = nomeNoSisobi(c.nome);

    clsBaseRc base(Banco::RC);
    auto &direitos = linhas[{Banco::RC, "SISTEMA_PERMISSOES"}];
    for (const QString &direito : base.Executa("SELECT * FROM SISTEMA_PERMISSOES WHERE 0").colunas()) direitos[direito] = "S";
    direitos["cd_grupo"] = linhas[{Banco::RC, "SISTEMA_GRUPO"}]["cd_grupo"];

    for (const auto &[onde, valores] : linhas.asKeyValueRange()) inclui(onde.first, onde.second, valores);
}

static void gravaTabelas()
{
    Linhas estados, cidades, chaves, profissoes, averbacoes;
    for (const QStringList &e : leTabela("estados"))
        estados << QVariantList{e[0], e[0] == Edicao::uf ? Edicao::estado : e[1], e[2]};
    for (const QStringList &m : leTabela("municipios")) {
        cidades << QVariantList{m[0].toInt(), QString(m[2]).replace('\'', "´"), m[1]}; // as the windows type it
        chaves << QVariantList{m[0].left(6), chaveMunicipio(m[2]), m[1]};
    }
    for (const QStringList &p : leTabela("profissoes")) profissoes << QVariantList{-2, p[0]}; // "other"
    for (const QStringList &a : leTabela("averbacoes")) averbacoes << QVariantList(a.begin(), a.end());
    inclui(Banco::RC, "SISTEMA_ESTADO (cd_estado, no_estado, CodigoUfIBGE)", estados);
    inclui(Banco::RC, "SISTEMA_CIDADE (CODIGO, no_cidade, CD_ESTADO)", cidades);
    inclui(Banco::OB, "OB_MUNIP_IBGE (cd_munip, no_munip, cd_uf)", chaves);
    inclui(Banco::RC, "SISTEMA_PROFISSAO (codigo, no_profissao)", profissoes);
    inclui(Banco::FI, "AV_TIPO (cd_avb, nome_avb, texto_avb, texto_avb_aux)", averbacoes);
    inclui(Banco::CA, "CA_REGIME (no_regime)",
           Linhas{{"Comunhão Parcial de Bens"}, {"Comunhão Universal de Bens"}, {"Separação de Bens"}});
}

QString nomeNoSisobi(QString cartorio)
{
    constexpr int larguraDaColuna = 70;
    return clsRotinas::RetiraCaracteresEspeciais(cartorio).left(larguraDaColuna);
}

bool gravaPrimeirasLinhas(const Instalacao::Cartorio &cartorio)
{
    clsBaseRc base(Banco::RC);
    clsTransacao t({Banco::RC, Banco::NA, Banco::CA, Banco::OB, Banco::FI, Banco::LivroE, Banco::Notas});
    gravaSistema(cartorio);
    gravaTabelas();
    Eventual::CriaTabelaCidadeIbge();
    Eventual::CriaImpressoras();
    Eventual::carregaTabelaAtos();
    return t.grava();
}
