#include "startup/frmNovidades.h"
#include "core/Functions.h"
#include "core/edicao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/estilo.h"

frmNovidades::frmNovidades() : clsJanela("frmNovidades", "Mural de Informações:")
{
    auto *figura = new QLabel;
    figura->setPixmap(marcaDoPrograma(180));
    auto *aviso = new QLabel("O Vessora está sendo adaptado às exigências do Estado do " + Edicao::estado +
                             ". Mantenha o sistema do seu cartório atualizado e, em caso de dúvida, procure a associação dos "
                             "registradores do Estado.");
    aviso->setWordWrap(true);
    txtinforma->setSource(QUrl("qrc:/dados/textos/novidades.html"));
    txtinforma->setMinimumSize(620, 300);
    Check1->setText("Declaro que li e aceito os termos e condições presentes assim como cumprir o regulamento.");
    Command1->setText("Fechar");
    monta(coluna({linha({figura, estica(aviso)}), estica(txtinforma), Check1, botoes({Command1})}));

    const auto lida = [this] { // each board has a mark of its own
        Functions::ApagaArquivo("C:\\Vessora\\RegistroCivil\\*.dica");
        clsArquivoTexto arquivo("C:\\Vessora\\RegistroCivil\\outubro.dica", clsArquivoTexto::Acrescenta);
        arquivo.linha("selo digital");
        arquivo.linha("selo");
        arquivo.fecha(); // without it the board comes again at the next start
        descarrega();
    };
    ao(Check1, lida);
    ao(Command1, lida);
}
