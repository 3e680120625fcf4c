#include "exports/frmGeraArqTRE.h"
#include "core/campos.h"
#include "core/mdFuncoes.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"

frmGeraArqTRE::frmGeraArqTRE() : clsJanela("frmGeraArqTRE", "Geração de Arquivo para TRE")
{
    cmdGerar->setText("&Gerar Arquivo");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro(" Data do Registro ", periodo.linhaDasDatas()), botoes({cmdGerar, cmdRetornar})}));
    ao(cmdGerar, [this] {
        if (periodo.confere() && pergunta("Confirma geração do arquivo?")) sbGeraArquivoTRE();
    });
    ao(cmdRetornar, [this] { descarrega(); });
}

static QString documento(const clsRegistros::Linha &obito)
{
    for (const char *coluna : {"NU_RG", "NU_CTPS"})
        if (!campoDe(obito, coluna).isEmpty()) return campoDe(obito, coluna);
    return campoDe(obito, "NU_CPF");
}

static QString linhaDoObito(const clsRegistros::Linha &obito)
{
    constexpr int nome = 200, cidade = 100, titulo = 12, identidade = 50, lugar = 10; // the longest that the court takes
    const auto campo = [&](const char *coluna) { return campoDe(obito, coluna); };
    LinhaSeparada linha;
    linha.campo(campo("NO_PESSOA"), nome).campo(campo("DT_NASCIMENTO"));
    linha.campo(campo("NO_PAI"), nome).campo(campo("NO_MAE"), nome).campo(campo("NATURAL_PESSOA"), cidade);
    linha.campo(mdFuncoes::SoNumeros(campo("NU_TIT_ELEITORAL")), titulo).campo(documento(obito), identidade);
    linha.campo(campo("DT_FALECIMENTO"));
    linha.campo(campo("NU_LIVRO"), lugar).campo(campo("NU_FOLHA"), lugar).campo(campo("NU_REGISTRO"), lugar);
    return linha.pronta();
}

void frmGeraArqTRE::sbGeraArquivoTRE()
{
    const clsRegistros obitos = clsBaseRc(Banco::OB).Executa(
        "SELECT NO_PESSOA, DT_NASCIMENTO, NO_PAI, NO_MAE, NATURAL_PESSOA, NU_TIT_ELEITORAL, NU_RG, NU_CTPS, NU_CPF, "
        "DT_FALECIMENTO, NU_LIVRO, NU_FOLHA, NU_REGISTRO FROM OBITO LEFT JOIN OB_PAIS USING (ID) LEFT JOIN OB_ELEITOR USING (ID) "
        "WHERE DT_CADASTRO >= ? AND DT_CADASTRO < ? ORDER BY +OBITO.ID",
        {periodo.inicio(), periodo.fim().addDays(1)});
    if (!obitos) return;
    if (!obitos.RecordCount()) return mensagem("Nenhum registro encontrado!", Icone::Aviso);
    QStringList linhas;
    for (const auto &obito : obitos) linhas << linhaDoObito(obito);
    const QString caminho =
        clsBaseRc::DriveRede().toUpper() + ":\\Vessora\\TRE\\INFODIP" + Estacao::hoje().toString("ddMMyyyy") + ".txt";
    if (gravaLinhas(caminho, linhas)) mensagem("Arquivo gerado no Caminho " + caminho);
}
