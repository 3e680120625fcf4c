#pragma once
#include "platform/clsJanela.h"

void registraJanelas(); ///< makes every window of the program known by its name; the build writes it
