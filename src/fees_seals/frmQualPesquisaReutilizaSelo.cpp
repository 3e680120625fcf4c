#include "fees_seals/frmQualPesquisaReutilizaSelo.h"
#include "fees_seals/atos.h"

std::optional<frmQualPesquisaReutilizaSelo::Destino> frmQualPesquisaReutilizaSelo::escolheDestino(QWidget *dono)
{
    static const QMap<Banco, QString> tipos{
        {Banco::NA, TipoAto::nascimento}, {Banco::CA, TipoAto::casamento}, {Banco::OB, TipoAto::obito}};
    const auto j = nova<frmQualPesquisaReutilizaSelo>();
    const std::optional<Pessoa> pessoa = j->escolhe(dono);
    if (pessoa) return Destino{tipos[pessoa->livro], pessoa->assento};
    return j->m_notas;
}

frmQualPesquisaReutilizaSelo::frmQualPesquisaReutilizaSelo()
    : clsEscolha("frmQualPesquisaReutilizaSelo", "Selecione o tipo de registro para a reutilização do Selo")
{
    cmdOutros->setText("&OUTROS");
    cmdRecFirma->setText("&REC. FIRMA");
    cmdAutenticacao->setText("&AUTENTICAÇÃO");
    monta(linha({estica(quadro("REGISTRO CIVIL", opcoes({{cmdNascimento, "&NASCIMENTO", Banco::NA, "RUTSELO"},
                                                         {cmdCasamento, "&CASAMENTO", Banco::CA, "RUTSELO"},
                                                         {cmdObito, "Ó&BITO", Banco::OB, "RUTSELO"}}))),
                 estica(quadro("NOTAS", coluna({cmdOutros, cmdRecFirma, cmdAutenticacao})))}));
    setMinimumWidth(480); // the title asks the question
    const auto deNotas = [this](QPushButton *botao, std::optional<Etiqueta> etiqueta) {
        ao(botao, [=, this] {
            m_notas = Destino{TipoAto::notas, {}, etiqueta};
            descarrega();
        });
    };
    deNotas(cmdOutros, {});
    deNotas(cmdRecFirma, Etiqueta::Reconhecimento);
    deNotas(cmdAutenticacao, Etiqueta::Autenticacao);
}
