#pragma once
#include "platform/clsTransacao.h"

/// A step of the settings ladder: from one version of the shared databases to the next.
struct Degrau {
    int versao;
    std::initializer_list<Banco> bancos;
    void (*dados)() = nullptr; ///< what the step does to rows, after the next version's tables and columns are there
    bool segue = false;        ///< the start goes on to the login
    const char *aviso = "EXECUTANDO COMANDOS DE ATUALIZAÇÃO NO BANCO DE DADOS!";
};

const Degrau *degrau(int versao); ///< nothing when the version has no step
