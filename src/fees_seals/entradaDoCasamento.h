#pragma once

struct Cobranca;

/// A couple pays when the process is entered, and the marriage's seal is taken later. A group that is charged on a term without
/// a seal of it follows that entry: paid there, it only takes its seal; free there, the seal is free. Another group than the
/// entry's is launched if the couple has ordered and paid it, too, but no habilitation twice. Asks the clerk where the entry
/// leaves it open.
void segueEntradaDoCasamento(Cobranca &cobranca);
