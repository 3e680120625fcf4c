#pragma once

class QFocusEvent;
class QWidget;

/// False: a list has dropped down over the field, or another window has opened or closed, and she goes on there.
bool mudaDeCampo(const QWidget *campo, const QFocusEvent *evento);
