#pragma once

// The ways into the windows that include marriages. Each asks for the group's right.
void caCadastro_Click();   ///< a new process
void itmregespeCA_Click(); ///< an old marriage, whose place in the book the clerk types
void itmsegvia_Click();    ///< the same with the few data that its second copy needs
