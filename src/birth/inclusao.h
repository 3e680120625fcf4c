#pragma once
class QString;
class QWidget;
enum class Banco;

// The ways into the windows that include births. Each asks for the group's right.
void na_cadastro_Click();                           ///< a new birth
void itmSimpli_Click();                             ///< an old birth, for its second copy
void itmRegEspNa_Click();                           ///< a birth whose place in the book the clerk types
void abreSuperReduzida(Banco livro, QWidget *dono); ///< on the page of births, marriages or deaths

/// "Termo: 200, Livro:004 A, ...": the term before the next one, for the caption; "" after the clerk was told that there is none.
QString ultimoNascimento();
