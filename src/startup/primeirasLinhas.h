#pragma once
#include "startup/instalacao.h"

/// The rows without which an office cannot begin: settings, counters, the administrator, reference tables. In one transaction.
bool gravaPrimeirasLinhas(const Instalacao::Cartorio &cartorio);

QString nomeNoSisobi(QString cartorio); ///< the office's name as the social-security file first gets it
