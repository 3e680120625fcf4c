#pragma once
#include <functional>

class QWidget;

/// What F2 does in a field of any window: it opens the field's picker. The status bar says "F2" while the field has the focus.
void aoF2(QWidget *campo, std::function<void()> abre);
