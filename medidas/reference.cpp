#include "medidas.h"
#include "reference/frmCidade.h"
#include <QApplication>

MEDIDA("all cities, then those with S, as typed in the picker : a plain list", 2)
{
    const auto f = janela<frmCidade>();
    f->show();
    f->activateWindow();
    QApplication::processEvents();
    const auto nosso = [&] {
        for (const char *texto : {"", "S"}) {
            f->Text1->setText(texto);
            f->grab();
        }
    };
    QStringList nomes;
    for (int i = 0; i < f->ListBox1->count(); ++i) nomes << f->ListBox1->texto(i);
    QListWidget lista;
    lista.setUniformItemSizes(true);
    lista.resize(f->ListBox1->size());
    lista.show();
    return razao(nosso, [&] {
        for (const char *texto : {"", "S"}) {
            lista.clear();
            lista.addItems(nomes.filter(QRegularExpression(QString("^") + texto)));
            lista.grab();
        }
    });
}
