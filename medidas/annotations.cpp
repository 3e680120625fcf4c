#include "annotations/frmAverbacoesPesquisa.h"
#include "annotations/listagem.h"
#include "annotations/livros.h"
#include "grande.h"
#include "images/frmLivroE_Digitalizar.h"
#include "images/frmLivroE_Imagens.h"
#include "medidas.h"
#include "platform/Caminhos.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include <QBuffer>
#include <QFile>
#include <QImageReader>
#include <QPainter>

static const LivroGrande averbacoes{
    "INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) SELECT i, i, '001 A', '001', 'ANA ' || i FROM r",
    "INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, NOME_AVB, TEXTO_AVB, DT_AVB, CAIXA_AVB, TERMO_AVB) SELECT i, 1, i, "
    "'Casamento', hex(zeroblob(100)), date('1950-01-01', (i / 40) || ' days'), i / 200, i % 200 FROM r",
    "UPDATE CONTADOR SET id_cadavb = (SELECT max(i) + 1 FROM r)"};

MEDIDA("a large office, pages to annotate a birth and list a day's annotations", 2)
{
    return paginasNoGrande(averbacoes, [] {
        const qint64 id = registroAverbado(Averbacao::Destino::Nascimento, "5000", "001 A", "001").id;
        if (!arquivaAverbacao({{Averbacao::Destino::Nascimento, id, Averbacao::Quem::Ninguem, "Adoção", "Texto."}}))
            qFatal("not stored");
        const auto j = nova<frmAverbacoesPesquisa>();
        for (ctlData *dia : {j->txtDtInicial, j->txtDtFinal}) dia->setText("01/02/1950");
        j->cmdLocalizar->click();
        if (j->DataGrid1->linhas() != 40) qFatal("not listed");
    });
}

MEDIDA("a large office, pages to find annotations by their box and print their labels", 2)
{
    return paginasNoGrande(averbacoes, [] {
        const auto j = nova<frmAverbacoesPesquisa>();
        j->optSequencial->setChecked(true);
        j->txtCaixaInicial->setText("20");
        j->txtInicial->setText("1");
        j->txtFinal->setText("5");
        j->cmdLocalizar->click();
        const QString folha = qEnvironmentVariable("VESSORA_UNIDADES") + "/etiquetas.pdf";
        Impressora.escolhe("Etiquetas", folha);
        imprimeEtiquetasDeAverbacao();
        if (j->DataGrid1->linhas() != 5 || !QFile::exists(folha)) qFatal("not printed");
    });
}

MEDIDA("listing 20,000 of 200,000 annotations / one bare statement and its reading", 1.5)
{
    clsBaseRc base(Banco::FI);
    base.ExeCommand("DELETE FROM AV_CADASTRO");
    base.ExeCommand("WITH RECURSIVE r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r LIMIT 200000) " + averbacoes[1]);
    const auto j = nova<frmAverbacoesPesquisa>();
    const QDate inicio(1951, 1, 1), fim = inicio.addDays(499);
    j->txtDtInicial->setData(inicio);
    j->txtDtFinal->setData(fim);
    j->show();
    const double medida = razao(
        [&] {
            j->cmdLocalizar->click();
            j->repaint();
            if (j->DataGrid1->linhas() != 20000) qFatal("not listed");
        },
        [&] {
            base.ExeCommand("DELETE FROM TMP_AVB");
            base.ExeCommand(
                "INSERT INTO TMP_AVB SELECT a.ID, DT_AVB, TERMO_AVB, CAIXA_AVB, cd_registro, nu_livro, nu_folha, no_pessoa, "
                "'', '', NOME_AVB, TEXTO_AVB, CD_DESTINO, a.ID, 0 FROM AV_CADASTRO a LEFT JOIN NASCIMENTO n ON n.ID = "
                "id_destino WHERE DT_AVB BETWEEN ? AND ?",
                {inicio, fim});
            base.Executa("SELECT * FROM TMP_AVB ORDER BY CD_DESTINO, ID_SEQ");
        });
    base.ExeCommand("DELETE FROM AV_CADASTRO");
    return medida;
}

static const Digitalizado ana{TipoImagem::Nascimento, 10, "5679", "012 A", "034", "ANA LIMA"};

/// A written A4 page of 300 dots an inch.
static NovaImagem pagina()
{
    QImage folha(2480, 3508, QImage::Format_RGB32);
    folha.fill(QColor(250, 246, 236));
    QPainter pintor(&folha);
    pintor.scale(3, 3);
    for (int y = 40; y < 1130; y += 18) pintor.drawText(40, y, QString("Aos quinze dias de maio compareceu ").repeated(4));
    QBuffer jpeg;
    folha.save(&jpeg, "JPEG", 85);
    return {jpeg.data(), false};
}

template <class Janela>
static void naJanela(const std::function<void(Janela &)> &trabalho)
{
    atendeNoTeste = [&](clsJanela *j) {
        trabalho(*static_cast<Janela *>(j));
        j->descarrega();
    };
    Janela::abre(ana, nullptr);
    atendeNoTeste = nullptr;
}

MEDIDA("opening a scanned page / reading its file", 2)
{
    Caminhos::criaPasta(ana.pasta());
    gravaPagina(ana, Digitalizado::Lado::Frente, pagina());
    const QString arquivo = Caminhos::nativo(caminhoDaPagina(ana, Digitalizado::Lado::Frente));
    return razao([] { naJanela<frmLivroE_Digitalizar>([](auto &j) { j.repaint(); }); }, [&] { QImageReader(arquivo).read(); });
}

static double paginasResidentes()
{
    QFile memoria("/proc/self/statm");
    return memoria.open(QFile::ReadOnly) ? memoria.readAll().split(' ').value(1).toDouble() : 1;
}

MEDIDA("memory after walking through 50 scanned documents / after 5", 1.1)
{
    constexpr int documentos = 50, aquecimento = 5;
    Caminhos::criaPasta(ana.pasta());
    const NovaImagem imagem = pagina();
    for (int i = 0; i < documentos; ++i) gravaDocumento(ana, imagem);
    double antes = 0, depois = 0;
    naJanela<frmLivroE_Imagens>([&](auto &j) {
        for (int i = 0; i < documentos; ++i) {
            j.gridImagem->setLinha(i);
            j.repaint();
            if (i == aquecimento) antes = paginasResidentes();
        }
        depois = paginasResidentes();
    });
    return depois / antes;
}
