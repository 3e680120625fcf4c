#pragma once
#include "platform/Ajustes.h"
#include <QProcess>
#include <QTemporaryDir>

/// An FTP server of the test's own, as which an account of the settings ("Intranet", "Suporte") answers.
struct ServidorFtp {
    explicit ServidorFtp(const QString &conta)
    {
        processo.start("/usr/bin/python3", {"-uc", R"(
import sys
from pyftpdlib.authorizers import DummyAuthorizer
from pyftpdlib.handlers import DTPHandler, FTPHandler
from pyftpdlib.servers import FTPServer
class Corta(DTPHandler): # breaks off after a megabyte
    def recv(self, tamanho):
        if self.tot_bytes_received > 1000000:
            self._resp = ('426 Cortado', print)
            self.close()
            return b''
        return super().recv(tamanho)
FTPHandler.dtp_handler = Corta
FTPHandler.authorizer = DummyAuthorizer()
FTPHandler.authorizer.add_user('vessora', 'segredo', sys.argv[1], perm='elradfmw')
servidor = FTPServer(('127.0.0.1', 0), FTPHandler)
print(servidor.address[1])
servidor.serve_forever())",
                                            pasta.path()});
        if (!processo.waitForReadyRead()) qFatal("the FTP server did not start");
        Ajustes::grava(conta + "/Endereco", "127.0.0.1:" + processo.readLine().trimmed());
        Ajustes::grava(conta + "/Usuario", "vessora");
        qputenv(qPrintable("VESSORA_" + conta.toUpper()), "segredo");
    }
    ~ServidorFtp()
    {
        processo.kill();
        processo.waitForFinished();
    }
    QTemporaryDir pasta; ///< its root
    QProcess processo;
};
