#pragma once
#include "clsArquivoTexto.h"
#include <QLibrary>
#if defined(Q_OS_WIN) && !defined(Q_OS_WIN64)
#define CHAMADA_FISCAL __stdcall
#else
#define CHAMADA_FISCAL
#endif

/// The maker's library of the fiscal printer, which the setting Fiscal/Biblioteca names. Functions go by their names without
/// "Bematech_FI_", texts in Windows-1252.
class clsBibliotecaFiscal {
public:
    clsBibliotecaFiscal();
    bool carregada() const { return m_biblioteca.isLoaded(); }

    /// 1: done; 0: no answer from the printer, also when the library or the function is missing
    template <class... Textos>
    int chama(const char *nome, const Textos &...textos)
    {
        using Funcao = qint16(CHAMADA_FISCAL *)(decltype(para1252(textos).constData())...);
        const auto f = reinterpret_cast<Funcao>(funcao(nome));
        return f ? f(para1252(textos).constData()...) : 0;
    }
    struct Estado {
        int ack = 0, st1 = 0, st2 = 0;
    };
    Estado estado(); ///< what the printer says of the last command

private:
    QFunctionPointer funcao(const char *nome) { return m_biblioteca.resolve(QByteArray("Bematech_FI_") + nome); }
    QLibrary m_biblioteca;
};
