#include "fees_seals/frmAtosGrupoCad.h"
#include "core/windows/recusa.h"
#include "fees_seals/atos.h"
#include "platform/clsBaseRc.h"

frmAtosGrupoCad::frmAtosGrupoCad() : clsJanela("frmAtosGrupoCad", "INSERIR NOVO GRUPO DE ATOS")
{
    txtNomeGrupo->setMaxLength(255);
    txtNomeGrupo->largura(50);
    txtNomeGrupo->setToolTip("Digite aqui o nome do Novo Grupo de Atos");
    cboAtribuicao->acrescenta("");
    cboAtribuicao->acrescenta("Notas --- TN", siglaDe(Servico::Notas));
    cboAtribuicao->acrescenta("Registro Civil --- RCPN", siglaDe(Servico::RegistroCivil));
    cboAtribuicao->setToolTip("Clique aqui para selecionar a atribuição do Novo Grupo de Atos");
    cmdOK->setText("&OK");
    cmdOK->setToolTip("Clique aqui para confirmar a operação");
    cmdCancelar->setText("&Cancelar");
    cmdCancelar->setToolTip("Clique aqui para cancelar a operação");
    monta(coluna({quadro("Favor inserir os dados para o novo grupo",
                         ficha({{"Nome do Grupo:", txtNomeGrupo}, {"Atribuição:", cboAtribuicao}})),
                  botoes({cmdOK, cmdCancelar})}));

    ao(cmdOK, [this] {
        if (!ValidaFormulario()) return;
        strNomeGrupoNovo = txtNomeGrupo->texto().trimmed();
        strTipoGrupoNovo = cboAtribuicao->dado().toString();
        descarrega();
    });
    ao(cmdCancelar, [this] { descarrega(); });
}

void frmAtosGrupoCad::edita(qint64 grupo, const QString &nome, const QString &tipo)
{
    ID_GRUPO = grupo;
    setWindowTitle("EDITAR GRUPO DE ATOS");
    txtNomeGrupo->setText(nome);
    cboAtribuicao->escolheDado(tipo);
}

bool frmAtosGrupoCad::ValidaFormulario()
{
    const QString nome = txtNomeGrupo->texto().trimmed();
    if (nome.isEmpty()) return recusa("Favor preencher o Nome do Grupo.", txtNomeGrupo);
    if (cboAtribuicao->indice() <= 0) return recusa("Favor selecionar a Atribuição.", cboAtribuicao);
    if (nome.contains("---"))
        return recusa("Nome inválido. Favor renomear o Grupo de Atos, removendo os caracteres ---.", txtNomeGrupo);
    clsBaseRc base(Banco::FI);
    const clsRegistros outro =
        base.Executa("SELECT 1 FROM SE_ATOS_GRUPO WHERE nome_grupo = ? COLLATE PT AND cd_grupo <> ? LIMIT 1", {nome, ID_GRUPO});
    if (!outro) return false;
    if (!outro.RecordCount()) return true;
    return recusa(QString("Já existe um Grupo de Atos com este nome!\r\nFavor fornecer outro nome para o %1Grupo de Atos.")
                      .arg(ID_GRUPO ? "" : "Novo "),
                  txtNomeGrupo);
}
