#include "book_e/frmLivroE_Ausencia.h"
#include "core/Functions.h"
#include "models/documento.h"

frmLivroE_Ausencia::frmLivroE_Ausencia() : clsJanelaCuratela(TipoLivroE::Ausencia)
{
    ligaPessoas("A", "AUS", txtNacAusente);
    ligaCuratela(Curatela::Ausencia, txtNacAusente);
    cmbTipodocumento->acrescenta({"", "Nascimento", "Óbito", "Casamento"});
    txtUFCartorioNotas->maiusculas();
    cmdAlterarImagem->setText("&Digitalizar Documento");
    ao(cmdAlterarImagem, [this] {
        if (Functions::Valor(txtCdRegistro->texto()) == 0)
            return mensagem("O registro não foi salvo, TERMO = 0 ", Icone::Critico);
        digitalizaFolha();
    });

    quadro(FradadosAusente,
           coluna({telaPessoa("AUSENTE", txtNacAusente),
                   linha({acima("Tipo do Documento", cmbTipodocumento), estica(acima("Tempo de Ausência", txtTempoAusencia))})}));
    montaAto(coluna({FradadosAusente, estica(paginas(telaMandado("Número dos Autos")))}), {cmdAlterarImagem});
    mostraCampo(txtID, false);

    CamposLivroE campos = camposDaCuratela(txtNacAusente);
    campos.colunas << comoTexto({{"TEMPO_AUSENTE", txtTempoAusencia}});
    campos.quadros << FradadosAusente;
    descreve({.modelo = ModeloDe::Ausencia,
              .recibo = TipoRegistro::Ausencia,
              .perguntaInclusao = "Confirma inclusão de Ausência ?",
              .perguntaAlteracao = "Confirma Alteração?",
              .perguntaExclusao = "A exclusão deste registro implica na exclusão de todos os dados do ausente.\n"
                                  "Deseja confirmar a exclusão?",
              .cobranca = "Ausência de: ",
              .cobrados = {"NOAUSENTE"},
              .perguntaCobranca = "Deseja Registrar o Ato ?"},
             campos,
             regrasDaCuratela("O campo Nome do Ausente está em Branco. Favor Informar!",
                              "O campo Sexo está em Branco. Favor Informar!",
                              {{txtTempoAusencia, txtPai}, {txtNomePromotor, txtNomeCurador}}));
}
