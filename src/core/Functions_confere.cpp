#include "core/Functions.h"
#include "core/mdFuncoes.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"
#include <QComboBox>
#include <QRegularExpression>

/// Whether the last two digits are the check digits of those before them. Their weights run from 2 leftwards to the highest one
/// and begin anew.
static bool confere(const QString &numero, int digitos, int maiorPeso)
{
    if (numero.size() != digitos || mdFuncoes::SoNumeros(numero) != numero) return false;
    for (int fim : {digitos - 2, digitos - 1}) {
        int soma = 0;
        int peso = 2;
        for (int i = fim - 1; i >= 0; --i) {
            soma += numero[i].digitValue() * peso;
            peso = peso == maiorPeso ? 2 : peso + 1;
        }
        if (numero[fim].digitValue() != (soma % 11 < 2 ? 0 : 11 - soma % 11)) return false;
    }
    return true;
}

bool Functions::ValidaCPF(const QString &numero) { return confere(numero, 11, 11); }
bool Functions::ValidaCNPJ(const QString &numero) { return confere(numero, 14, 9); }
bool Functions::ValidaCpfCnpj(int tipo, const QString &numero) { return tipo ? ValidaCPF(numero) : ValidaCNPJ(numero); }

bool Functions::HoraValida(const QString &hora)
{
    static const QRegularExpression forma("^(([01]\\d|2[0-3]):[0-5]\\d|24:00)$");
    return forma.match(hora.trimmed()).hasMatch();
}

bool Functions::ValidaPeriodo(const QDate &inicio, const QDate &fim)
{
    if (inicio > fim) mensagem("Data inicial é maior que a data final!");
    return inicio <= fim;
}

QString Functions::NomeEstado(const QString &uf)
{
    return mdFuncoes::retornaCampo("no_estado", "SISTEMA_ESTADO", "cd_estado", uf);
}

void Functions::CarregaCombo(QComboBox *lista, const QString &uf, int escolhido)
{
    clsBaseRc base(Banco::RC);
    lista->clear();
    for (const auto &c : base.Executa("SELECT numero_cnj, nome, oficial FROM CARTORIOS_CRC_NACIONAL WHERE uf = ? COLLATE NOCASE"
                                      " ORDER BY municipio COLLATE PT, nome COLLATE PT, oficial COLLATE PT",
                                      {uf.trimmed()}))
        lista->addItem(c["nome"] + " - " + c["oficial"], c["numero_cnj"].toInt());
    lista->setCurrentIndex(escolhido > 0 ? lista->findData(escolhido) : -1);
}
