#include "core/records/frmCodCRC.h"

frmCodCRC::frmCodCRC() : clsJanela("frmCodCRC", "Código Alterção")
{
    QList<Item> opcoes;
    for (const auto &[codigo, motivo] : std::initializer_list<std::pair<int, const char *>>{
             {60, "Destinado a complementar informação que não foi feita no momento da carga original"},
             {motivoFiliacao,
              "Exclusivo para Registro e Transcrições de nascimento - Utilizar quando o seu motivo for o reconhecimento de\n"
              "paternidade, maternidade ou mesmo adoção"},
             {40,
              "Motivo destinado a retirar da consulta externa da CRC. Utilizado por alguns cartórios para justificar falta de\n"
              "sequência de numeração de registros, utilização de numeração para transporte de registro"},
             {30, "Motivo destinado a retirar da consulta externa da CRC registros que por determinação judicial foi retirada a\n"
                  "sua publicidade"},
             {20, "Retificação Judiciais e/ou administrativas"},
             {10, "Erro do cartório na digitação da carga"}}) {
        Option1[codigo] = cria<QRadioButton>(qPrintable(QString("Option1(%1)").arg(codigo)));
        Option1[codigo]->setText(motivo);
        opcoes << Option1[codigo];
    }
    Command1->setText("Fechar");
    Command2->setText("Ok");
    monta(coluna({quadro("Informe o Código", coluna(opcoes)), botoes({Command2, Command1})}));

    ao(Command1, [this] { descarrega(); });
    ao(Command2, [this] {
        for (const auto &[codigo, opcao] : Option1)
            if (opcao->isChecked()) cod_alteracao = codigo;
        if (cod_alteracao)
            descarrega();
        else
            mensagem("Selecione uma das Opções !!!", Icone::Nenhum);
    });
}

int frmCodCRC::pede()
{
    const auto janela = nova<frmCodCRC>();
    do janela->mostraModal();
    while (!janela->cod_alteracao && janela->isHidden()); // still shown: the program ends
    return janela->cod_alteracao;
}
