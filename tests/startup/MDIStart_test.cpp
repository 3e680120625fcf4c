#include "escritorio.h"
#include "startup/MDIStart.h"
#include "startup/menu.h"

TEST_F(Escritorio, janelaPrincipal)
{
    principal()->resize(1366, 740);
    principal()->abre();
    fotografa(principal(), "MDIStart");
    delete principal();
}
