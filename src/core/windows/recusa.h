#pragma once
#include "platform/clsTransacao.h"
#include "platform/mensagens.h"
#include <QVariantMap>

class QWidget;

/// Tells the clerk what is wrong with a field, and puts the focus there.
void avisaNoCampo(const QString &motivo, QWidget *campo, Icone icone = Icone::Critico, const QString &titulo = {});
/// The same for a check: always false.
bool recusa(const QString &motivo, QWidget *campo, Icone icone = Icone::Critico, const QString &titulo = {});

/// Runs `escreve` in one transaction. When it gives a reason, nothing is stored, and the clerk reads it once all is unlocked.
bool gravaOuRecusa(std::initializer_list<Banco> bancos, const std::function<QString()> &escreve);

inline constexpr const char *outroExcluiu = "Outro usuário excluiu este registro. Nada foi gravado.";
/// The same for one row, of which it stores what the clerk has changed (`alteraLinha`).
bool gravaAlteracao(Banco banco, const QString &tabela, const QVariantMap &chave, const QVariantMap &antes,
                    const QVariantMap &agora);
