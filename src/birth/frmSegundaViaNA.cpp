#include "birth/frmSegundaViaNA.h"
#include "birth/frmGemeosCad.h"
#include "birth/impressao.h"
#include "core/Functions.h"
#include "core/clsLista.h"
#include "core/clsRotinas.h"
#include "core/sessao.h"

frmSegundaViaNA::frmSegundaViaNA()
    : clsJanelaNascimento("frmSegundaViaNA", "Inclusão Simplificada de Segunda Via"),
      tabelas(
          {{"NASCIMENTO",
            {{"cd_registro", txtCdRegistro, Forma::Numero},
             {"nu_livro", txtNuLivro, Forma::Texto},
             {"nu_folha", txtNuFolha, Forma::Texto},
             {"cd_frenteverso", cmbFrenteVerso},
             {"dt_registro", mskDtRegistro, Forma::Data},
             {"no_pessoa", txtNoPessoa},
             {"cd_sexo", cmbSexo, Forma::Indice},
             {"no_cor", cmbCor},
             {"dt_nascimento", mskDtNascimento, Forma::Mascara},
             {"ho_nascimento", dtpHoNascimento, Forma::Mascara},
             {"nu_dn", txtDNV, Forma::Texto},
             {"no_local", txtNoLocal, Forma::Texto},
             {"no_cidade", txtNoCidade},
             {"no_estado", txtNoEstado},
             {"cd_gemeo", cmbGemeo, Forma::Indice}}},
           {"NA_PAIS", {{"no_pai", txtNoPai, Forma::Texto}, {"no_mae", txtNoMae, Forma::Texto}}},
           {"NA_AVOS",
            {{"no_pai_pai", txtNoPaiPai}, {"no_mae_pai", txtNoMaePai}, {"no_pai_mae", txtNoPaiMae}, {"no_mae_mae", txtNoMaeMae}}},
           {"NA_DECLARANTE", {{"no_nome", txtDeclarante, Forma::Texto}}},
           {"NA_ANOAVE", {{"texto", txtNoObservacao}}}}),
      selos(this, lstSelo, txtNuSelo, cmdRegistraAto,
            [this] {
                return clsSelos::Ato{txtCdRegistro->texto(),
                                     txtNuLivro->texto(),
                                     txtNuFolha->texto(),
                                     mskDtRegistro->texto(),
                                     "2a.V.Nas.: " + txtNoPessoa->texto().trimmed(),
                                     id()};
            }),
      averbacoes(this, ListaAverbacoes::Nascimento, lstTipoAvb, txtTextoAvb, cmdCriaNovaAVB, [this] {
          return ListaAverbacoes::Registro{id(), txtCdRegistro->texto(), txtNuLivro->texto(), txtNuFolha->texto()};
      })
{
    monta();
    ligaLugar(txtCdRegistro, txtNuLivro, txtNuFolha);
    ligaNascimento(mskDtNascimento);
    ligaDNV(txtDNV, lstDNV);
    selos.descreveNoClique();
    capitais({txtNoPessoa, txtNoPai, txtNoMae, txtNoEstado, txtNuLivro, txtNuFolha});
    aoSair(mskDtRegistro, [this] { mskDtRegistro->setText(clsRotinas::AjustaAno(mskDtRegistro->texto())); });
    aoEntrar(txtNoPessoa, [this] { AvisaJaCadastrado(); });
    aoF2(txtNoCidade, [this] { escolheNaLista("frmCidade", txtNoCidade, "ENDERSEGUNDAVIANA"); });
    ao(txtNoEstado, [this] { txtNomeEstado->setText(Functions::NomeEstado(txtNoEstado->texto())); });
    aoSair(txtNoGemeos, [this] {
        if (txtNoGemeos->isModified()) mostraGemeos(gemeos());
    });
    ao(cmdGemeos, [this] { ListaGemeos(); });
    for (QWidget *campo : std::initializer_list<QWidget *>{cmbGemeo, txtNoGemeos}) aoF2(campo, [this] { ListaGemeos(); });
    ao(cmdConfirmar, [this] { Confirma(); });
    ao(cmdExcluir, [this] { Exclui(); });
    ao(cmdRetornar, [this] { Retorna(); });
    ao(cmdImprimeCertidao, [this] {
        if (!lugarCompleto(valores(tabelas[0].campos))) return;
        imprimeNascimento(this, {id(), txtCdRegistro->texto().toLongLong(), txtNumeroMatricula->texto(), false, true, ","}, selos,
                          averbacoes);
    });
    ajustaBotoes();
}

void frmSegundaViaNA::monta()
{
    mede({txtCdRegistro, txtNuFolha}, 7, 8);
    mede({txtNuLivro}, 7, 10);
    mede({txtNoPessoa, txtNoPai, txtNoMae, txtDeclarante}, 44, 250);
    mede({txtNoPaiPai, txtNoMaePai, txtNoPaiMae, txtNoMaeMae}, 44, 90);
    mede({txtNoLocal, txtNoCidade}, 26, 100);
    mede({txtNoEstado}, 3, 2);
    mede({txtNomeEstado}, 18, 50);
    mede({txtDNV}, 14, 30);
    mede({txtNoGemeos}, 44, 1000);
    mede({txtNumeroMatricula}, 36, 50);
    mskDtRegistro->setMascara("##/##/####");
    mskDtNascimento->setMascara("AA/AA/AAAA");
    dtpHoNascimento->setMascara("AA:AA");
    cmbFrenteVerso->acrescenta({"Frente", "Verso"});
    cmbMantemDados->acrescenta({"Não", "Sim"});
    cmbMantemDados->setIndice(0);
    cmbSexo->acrescenta({"Masculino", "Feminino", "Ignorado"});
    cmbCor->acrescenta({"Branca", "Negra", "Morena", "Amarela", " ", "        "});
    cmbCor->setEnabled(Config.CodServentia == 5627);
    cmbGemeo->acrescenta({"Não", "Dois", "Três", "Quatro", "Cinco"});
    cmbGemeo->setIndice(0);
    txtID->setText("0");
    txtNomeEstado->setReadOnly(true); // it follows from the state's code
    txtNomeEstado->setFocusPolicy(Qt::ClickFocus);
    txtNoGemeos->setEnabled(false);
    cmdGemeos->setText("...");
    cmdGemeos->setMaximumWidth(30);
    cmdGemeos->setFocusPolicy(Qt::ClickFocus); // Enter goes from field to field
    lstSelo->linhas(5);
    lstSelo->setFixedWidth(150);
    lstTipoAvb->setToolTip("Tecle F3  para alterar o Título da Averbação");
    const std::pair<QGroupBox *, const char *> titulos[] = {
        {fraDadosRegistro, "Dados do Registro"}, {Frame1, "Dados do Registrando"}, {Frame2, "Pais"}, {Frame3, "Avós"}};
    for (const auto &[moldura, titulo] : titulos) moldura->setTitle(titulo);
    const std::pair<QPushButton *, const char *> legendas[] = {
        {cmdCriaNovaAVB, "Criar nova averbação"},   {cmdRegistraAto, "Registra &Ato"}, {cmdExcluir, "&Excluir"},
        {cmdImprimeCertidao, "&Imprimir Certidão"}, {cmdConfirmar, "&Confirmar"},      {cmdRetornar, "&Retornar"}};
    for (const auto &[botao, legenda] : legendas) botao->setText(legenda);

    quadro(fraDadosRegistro, linha({"TERMO", txtCdRegistro, "LIVRO", txtNuLivro, "FOLHA", txtNuFolha, "Lado", cmbFrenteVerso,
                                    "Número de Matricula:", txtNumeroMatricula, lblRegistroCancelado, mola()}));
    quadro(Frame1, linha({estica(ficha({{"Nome", estica(txtNoPessoa), 2},
                                        {"Sexo", cmbSexo},
                                        {"Data de Nascimento", linha({mskDtNascimento, "às", dtpHoNascimento})},
                                        {"Data do Registro", mskDtRegistro},
                                        {"Cor", cmbCor},
                                        {"Cidade", estica(txtNoCidade)},
                                        {"Estado", linha({txtNoEstado, txtNomeEstado})},
                                        {"D.N.V", txtDNV},
                                        {"Local", estica(txtNoLocal), 3}},
                                       3)),
                          acima("Selo", lstSelo)}));
    quadro(Frame2, ficha({{"Pai", estica(txtNoPai)}, {"Mãe", estica(txtNoMae)}}, 2));
    quadro(Frame3, ficha({{"Avô Paterno", estica(txtNoPaiPai)},
                          {"Avô Materno", estica(txtNoPaiMae)},
                          {"Avó Paterna", estica(txtNoMaePai)},
                          {"Avó Materna", estica(txtNoMaeMae)}},
                         2));
    abas(SSTab1, {{"Anotações/Averbações Texto Livre", coluna({txtNoObservacao})},
                  {"Anotações/Averbações pelo Sistema", linha({coluna({lstTipoAvb, cmdCriaNovaAVB}), estica(txtTextoAvb)})}});
    SSTab1->setFocusPolicy(Qt::ClickFocus);
    quadro(fraOBS, coluna({SSTab1}));
    clsJanela::monta(coluna(
        {fraDadosRegistro, Frame1, Frame2, Frame3,
         ficha({{"Declarante", estica(txtDeclarante)}, {"Gêmeo(a):", estica(linha({cmbGemeo, estica(txtNoGemeos), cmdGemeos}))}},
               2),
         estica(fraOBS),
         linha({"Mantém dados?", cmbMantemDados, mola(), cmdRegistraAto, cmdExcluir, cmdImprimeCertidao, cmdConfirmar,
                cmdRetornar})}));
    resize(1100, 640);
}

qint64 frmSegundaViaNA::id() const { return txtID->texto().toLongLong(); }

QStringList frmSegundaViaNA::gemeos() const
{
    QStringList nomes;
    for (const QString &nome : txtNoGemeos->texto().split(','))
        if (!nome.trimmed().isEmpty()) nomes << nome.trimmed();
    return nomes;
}

void frmSegundaViaNA::mostraGemeos(const QStringList &nomes)
{
    txtNoGemeos->setText(nomes.isEmpty() ? QString() : nomes.join(", ") + ", ");
    if (!nomes.isEmpty() && cmbGemeo->indice() < 1) cmbGemeo->setIndice(std::min<int>(nomes.size(), cmbGemeo->count() - 1));
}

void frmSegundaViaNA::ajustaBotoes()
{
    const bool gravado = id(), cancelado = visivel(lblRegistroCancelado);
    const bool altera = !gravado || Acesso.NaAlteraRegistros == "S";
    for (QWidget *moldura : {fraDadosRegistro, Frame1, Frame2, Frame3, fraOBS}) moldura->setEnabled(altera);
    cmdConfirmar->setEnabled(altera && !cancelado);
    cmdRegistraAto->setEnabled(!cancelado);
    cmdCriaNovaAVB->setEnabled(gravado && !cancelado);
    cmdImprimeCertidao->setEnabled(gravado && !cancelado && Acesso.NaImpriCertidao == "S");
    cmdExcluir->setEnabled(gravado && Acesso.NaCancela == "S");
}

void frmSegundaViaNA::aoAtivar()
{
    clsJanelaRegistro::aoAtivar();
    ajustaBotoes();
}

void frmSegundaViaNA::aoDescarregar(bool &cancela)
{
    clsJanelaRegistro::aoDescarregar(cancela);
    libera<frmGemeosCad>();
}

void frmSegundaViaNA::AvisaJaCadastrado()
{
    const bool novo = Acao != 2 && Functions::Valor(txtCdRegistro->texto()) > 0;
    const QString aviso = novo ? jaCadastrado(valores(tabelas[0].campos)) : QString();
    if (std::exchange(m_avisado, aviso) == aviso || aviso.isEmpty()) return;
    mensagem(aviso, Icone::Critico);
    voltaFoco(txtCdRegistro);
}

void frmSegundaViaNA::ListaGemeos()
{
    const auto f = janela<frmGemeosCad>();
    f->setNomes(gemeos());
    f->mostraModal(this);
    mostraGemeos(f->nomes());
}

bool frmSegundaViaNA::carrega(qint64 id)
{
    Nascimento n = leNascimento(id);
    if (!n.id) return false;
    QVariantMap &na = n.tabelas["NASCIMENTO"];
    if (na["no_local"].isNull()) na["no_local"] = ".";
    setWindowTitle("Consulta Tela Simplificada para 2a.Via");
    cmdConfirmar->setText("Confirmar Alteração");
    cmdConfirmar->setShortcut(Qt::ALT | Qt::Key_C); // this text names no letter
    lblRegistroCancelado->setVisible(na["cd_situacao"].toInt());
    if (QVariant &texto = n.tabelas["NA_ANOAVE"]["texto"]; texto.isNull()) texto = na["no_observacao"];
    gravado(n);
    selos.mostra(txtCdRegistro->texto(), txtNuLivro->texto(), txtNuFolha->texto());
    averbacoes.mostra(n.id, Config.CodServentia != 5627);
    return true;
}

void frmSegundaViaNA::gravado(const Nascimento &n)
{
    Acao = 2;
    ::carrega(tabelas, n.tabelas);
    mostraGemeos(n.gemeos);
    txtID->setText(QString::number(n.id));
    txtNumeroMatricula->setText(n.tabelas["NASCIMENTO"]["nu_matriculaCNJ"].toString().trimmed());
    antes = valores(tabelas);
    averbacoes.gravadas();
    ajustaBotoes();
}

void frmSegundaViaNA::Confirma()
{
    Nascimento n = id() ? Nascimento() : nascimentoEmBranco();
    n.id = id();
    const TabelasNascimento digitado = valores(tabelas);
    for (const QString &tabela : digitado.keys()) n.tabelas[tabela].insert(digitado[tabela]);
    if (cmbGemeo->indice() > 0) n.gemeos = gemeos();
    if (!lugarCompleto(n.tabelas["NASCIMENTO"])) return;
    QStringList erros = errosDoNascimento(mskDtNascimento, dtpHoNascimento);
    if (n.tabelas["NASCIMENTO"]["dt_registro"].isNull())
        erros.prepend("Digite a data do Registro!!"); // its year is in the number
    if (!erros.isEmpty()) return mensagem("Erro na inclusão\n" + erros.join('\n'), Icone::Critico);

    if (!pergunta(n.id ? "Confirma Alteração?" : "Confirma inclusão de 2ªVia?")) return;
    if (n.id ? alteraNascimento(n, antes, "ALTERAÇÃO TELA SIMPLIFICADA", [this] { averbacoes.grava(); })
             : incluiNascimento(n, Lugar::Digitado, "INCLUSÃO TELA SIMPLIFICADA"))
        gravado(n);
}

void frmSegundaViaNA::Exclui()
{
    if (pergunta("Confirma exclusão do registro?") && excluiNascimento(id(), "EXCLUIDO ")) Retorna();
}

void frmSegundaViaNA::Retorna()
{
    if (cmbMantemDados->indice() < 1 || Acesso.NaIncluiNovo == "N") return descarrega();
    proximoFilho(tabelas, false);
    mskDtRegistro->clear();
    cmbGemeo->setIndice(0);
    mostraGemeos({});
    txtID->setText("0");
    txtNumeroMatricula->setText(semMatricula);
    lblRegistroCancelado->hide();
    selos.esvazia();
    averbacoes.mostra(0);
    antes.clear();
    setWindowTitle("Inclusão Simplificada de Segunda Via");
    cmdConfirmar->setText("&Confirmar");
    Acao = 1;
    ajustaBotoes();
    foca(txtCdRegistro);
}
