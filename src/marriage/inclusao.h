#pragma once

// The ways into the window that includes marriages. Each asks for the group's right.
void caCadastro_Click();   ///< a new process
void itmregespeCA_Click(); ///< an old marriage, whose place in the book the clerk types
