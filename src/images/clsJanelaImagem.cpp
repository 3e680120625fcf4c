#include "images/clsJanelaImagem.h"
#include "core/clsRotinas.h"
#include "core/edicao.h"
#include "core/records/imagem.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "platform/Caminhos.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include <QBuffer>
#include <QFile>
#include <QScopeGuard>

clsJanelaImagem::clsJanelaImagem(const char *nome, const QString &legenda) : clsJanela(nome, legenda)
{
    for (ctlTexto *caixa : {txtTermo, txtLivro, txtFolha}) caixa->largura(9);
    txtTermo->soDigitos();
    frmDados->setTitle("Dados do Registro");
    fraImagem->setTitle("Imagem");
    chkCabecalho->setText("&Cabeçalho");
    chkRodape->setText("&Rodapé");
    cmdImportaImagem->setText("&Importar Imagem");
    cmdImprimir->setText("I&mprimir");
    cmdSair->setText("&Sair");
    ao(cmdSair, [this] { descarrega(); });
}

void clsJanelaImagem::monta(const Item &imagens, const QList<ctlImagem *> &visores, const QList<Item> &maisDados)
{
    ligaZoom(this, cmbZoom, visores, zoomDeTrintaPorCento);
    const QList<Item> dados{"Termo:", txtTermo, "Livro:", txtLivro, "Folha:", txtFolha, "Pessoa:", estica(txtPessoa)};
    clsJanela::monta(
        coluna({quadro(frmDados, linha(dados + maisDados)), estica(quadro(fraImagem, coluna({estica(imagens)}))),
                linha({ficha({{"&Zoom:", cmbZoom}}), chkCabecalho, chkRodape,
                       estica(botoes({destaca(cmdAlterarImagem), cmdImportaImagem, cmdExcluirImg, cmdImprimir, cmdSair}))})}));
    resize(1080, 690);
}

void clsJanelaImagem::mostraRegistro(const Digitalizado &registro)
{
    m_registro = registro;
    for (const auto &[caixa, texto] : {std::pair(txtTermo, registro.termo),
                                       {txtLivro, registro.livro},
                                       {txtFolha, registro.folha},
                                       {txtPessoa, registro.pessoa}}) {
        const QSignalBlocker quieta(caixa);
        caixa->setText(texto);
        caixa->setReadOnly(true);
        caixa->setFocusPolicy(Qt::ClickFocus);
    }
    focaPrimeiro();
}

Digitalizado clsJanelaImagem::registro() const
{
    return {m_registro.tipo, m_registro.id, txtTermo->texto(), txtLivro->texto(), txtFolha->texto(), txtPessoa->texto()};
}

void clsJanelaImagem::mostraImagem(ctlImagem *visor, const QString &caminho)
{
    const Ampulheta ampulheta;
    visor->setArquivo(caminho);
    const bool falta = !caminho.isEmpty() && visor->arquivo().isEmpty();
    fraImagem->setTitle(falta ? QString("Imagem não encontrada: " + caminho) : QString("Imagem"));
}

bool clsJanelaImagem::confereLugar()
{
    if (registro().temLugar()) return true;
    return recusa("Informe o Termo / Livro / Folha!", txtTermo);
}

void clsJanelaImagem::digitaliza(const Guarda &guarda)
{
    constexpr int qualidade = 85; // small print stays sharp
    cmdAlterarImagem->setEnabled(false);
    const auto noFim = qScopeGuard([this] {
        cmdAlterarImagem->setEnabled(true);
        focaPrimeiro();
    });
    ctlImagem scanner;
    if (!digitalizaImagem(&scanner)) return;
    try {
        QBuffer jpeg;
        if (!scanner.imagem().save(&jpeg, "JPEG", qualidade))
            throw std::system_error(std::make_error_code(std::errc::not_supported), "JPEG");
        guarda({.bytes = jpeg.data(), .importada = false});
    } catch (const std::system_error &erro) {
        mensagem(QString("Erro ao digitalizar a imagem: %1 - %2").arg(erro.code().value()).arg(erro.what()), Icone::Critico);
    }
}

/// Nothing: the viewer could not show it.
static std::optional<QByteArray> leImagem(const QString &caminho)
{
    QFile arquivo(Caminhos::nativo(caminho));
    if (!arquivo.open(QIODevice::ReadOnly)) return {};
    const QByteArray bytes = arquivo.readAll();
    ctlImagem prova;
    prova.setImagem(caminho, bytes);
    return prova.imagem().isNull() ? std::nullopt : std::optional(bytes);
}

void clsJanelaImagem::importa(const Guarda &guarda)
{
    const auto recusa = [](const QString &motivo = {}) {
        if (!motivo.isEmpty()) mensagem(motivo + " Não foi possível copiar a imagem.");
        mensagem("Não foi possível copiar esta imagem.", Icone::Critico);
    };
    const bool temPasta = Caminhos::existePasta(registro().pasta());
    const QString origem = escolheImagem(temPasta ? QString(clsBaseRc::DriveRede() + ":\\") : QString());
    if (origem.isEmpty()) return;
    if (!temPasta) return recusa("O diretório das imagens não foi informado ou está incorreto.");
    if (!Caminhos::existe(origem)) return recusa("O caminho da imagem está incorreto.");
    const std::optional<QByteArray> bytes = leImagem(origem);
    if (!bytes) return recusa();
    try {
        guarda({.bytes = *bytes, .importada = true});
    } catch (const std::system_error &) {
        recusa();
    }
}

bool clsJanelaImagem::confirmaImpressao()
{
    if (!pergunta("Confirma impressão? ")) return false;
    QStringList partes;
    if (chkCabecalho->isChecked()) partes << "Cabeçalho";
    if (chkRodape->isChecked()) partes << "Rodapé";
    if (partes.isEmpty() || pergunta("Confirma impressão com " + partes.join(" e ") + "? ")) return true;
    chkCabecalho->setChecked(false);
    chkRodape->setChecked(false);
    return false;
}

QStringList clsJanelaImagem::cabecalho() const
{
    const auto centro = [](const QString &texto) -> QString { return "    " + clsRotinas::Centraliza(texto, 70); };
    return {centro("REPÚBLICA FEDERATIVA DO BRASIL"),
            centro("JUSTIÇA DO " + Edicao::estado.toUpper()),
            "     ",
            centro(Config.NoCartorio),
            centro(Config.NoEnder),
            centro(Config.noComarca),
            centro(Config.NoEnder + ' ' + Config.NoCep),
            centro("Telefone:" + Config.NuTelefone + '-' + Config.NoCidade + '-' + Config.NoEstado),
            "",
            centro(Config.NoTitular.toUpper() + " - " + Config.NoSubstituto.toUpper()),
            centro("      Oficial Titular              Oficial Substituta         "),
            "",
            centro("TERMO: " + txtTermo->texto() + " LIVRO: " + txtLivro->texto() + " FOLHA: " + txtFolha->texto())};
}

static QStringList rodape()
{
    const auto centro = [](const QString &texto) -> QString { return "  " + clsRotinas::Centraliza(texto, 80); };
    const QString regua = centro(' ' + QString(48, '_'));
    return {"Era o que continha o referido documento aqui apresentado.",
            "Eu Oficial / Substituto, Escrevente do Registro Civil da Pessoas Naturais a transcrevi,",
            "dou fé e assino com o apresentante",
            "",
            "",
            regua,
            centro(" Apresentante"),
            "",
            "",
            "",
            regua,
            centro("   Escrevente Jurametado(a)")};
}

void clsJanelaImagem::imprime(const ctlImagem *visor, const char *semImagem, int linhasAntes)
{
    constexpr QRectF lugarDaImagem(720, 4320, 10080, 8640);
    constexpr int linhasAteORodape = 58; // it begins right below the image, and ends on the same sheet
    if (visor->arquivo().isEmpty()) return mensagem(semImagem, Icone::Critico);
    if (!confirmaImpressao()) return;
    QStringList linhas(linhasAntes);
    if (chkCabecalho->isChecked()) linhas += cabecalho();
    if (chkRodape->isChecked()) {
        linhas.resize(linhasAteORodape);
        linhas += rodape();
    }
    imprimeImagem(visor->imagem(), lugarDaImagem, [&] {
        static_cast<Letra &>(Impressora) = {};
        for (const QString &linha : linhas) Impressora.imprime(linha);
    });
}
