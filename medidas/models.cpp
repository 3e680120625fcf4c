#include "medidas.h"
#include "models/copiaModelos.h"
#include "models/documento.h"
#include "platform/clsArquivoTexto.h"

static void grava(int documentos, const std::function<void(clsArquivoTexto &)> &escreve)
{
    while (documentos--) {
        clsArquivoTexto documento(QString("C:\\Vessora\\RegistroCivil\\medida%1.rtf").arg(documentos), clsArquivoTexto::Cria);
        escreve(documento);
        if (!documento.fecha()) qFatal("a document was not written");
    }
}

MEDIDA("1,000 certificates of a loaded birth : their model read and written", 5)
{
    clsBaseRc base(Banco::NA);
    for (const char *sql :
         {"INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento, ho_nascimento, "
          "cd_sexo, no_cidade, no_estado, no_local, nu_dn) VALUES (10, 5679, '012 A', '034', 'ANA LIMA', '2010-03-08', "
          "'05/03/2010', '14:30', 1, 'Serra', 'ES', 'Hospital São José', '30123456789')",
          "INSERT INTO NA_PAIS (ID, no_pai, no_mae, no_natural_pai, no_natural_mae) VALUES (10, 'JOSÉ', 'EVA', 'Serra', 'Serra')",
          "INSERT INTO NA_AVOS (ID, no_pai_pai, no_mae_pai, no_pai_mae, no_mae_mae) VALUES (10, 'RUI', 'LIA', 'IVO', 'ZOÉ')",
          "INSERT INTO NA_DECLARANTE (ID, cd_pessoa, no_nome) VALUES (10, 2, 'EVA')"})
        base.ExeCommand(sql);
    FontesModelo fontes;
    if (!carregaRegistro(tipoModelo(ModeloDe::Nascimento), 10, fontes).aberto()) qFatal("no birth");
    fontes.selos = {{"ABC00001", "10", 7}};
    const QString modelo = pastaModelos() + "Nascimento\\Certidão de nascimento.rtf";
    const auto nosso = [&](clsArquivoTexto &documento) { documento.texto(mesclaModelos({modelo}, fontes, 1, false)); };
    const auto simples = [&](clsArquivoTexto &documento) {
        clsArquivoTexto arquivo(modelo, clsArquivoTexto::Le);
        while (const auto linha = arquivo.leLinha()) documento.linha(*linha);
    };
    return razao([&] { grava(1000, nosso); }, [&] { grava(1000, simples); });
}
