#pragma once
#include "papel.h"

/// Finished pages go to the current graphic printer, without a preview. An error when it does not take them.
void imprimePapel(const Papel &papel);
