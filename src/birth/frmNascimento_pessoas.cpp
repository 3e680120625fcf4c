#include "birth/frmNascimento.h"

void frmNascimento::ligaPessoas() {}
