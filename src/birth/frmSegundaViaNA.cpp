#include "birth/frmSegundaViaNA.h"
#include "birth/frmGemeosCad.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/records/copias.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "reference/frmCidade.h"

frmSegundaViaNA::frmSegundaViaNA()
    : clsJanelaNascimento("frmSegundaViaNA", "Inclusão Simplificada de Segunda Via", "2a.V.Nas.: ", ", ")
{
    using enum Forma;
    tabelas = {
        {"NASCIMENTO",
         {{"cd_registro", txtCdRegistro, Numero},
          {"nu_livro", txtNuLivro, Texto},
          {"nu_folha", txtNuFolha, Texto},
          {"cd_frenteverso", cmbFrenteVerso},
          {"nu_matriculaCNJ", txtNumeroMatricula, Texto},
          {"dt_registro", mskDtRegistro, Data},
          {"no_pessoa", txtNoPessoa},
          {"cd_sexo", cmbSexo, Indice},
          {"no_cor", cmbCor},
          {"dt_nascimento", mskDtNascimento, Mascara},
          {"ho_nascimento", dtpHoNascimento, Mascara},
          {"nu_dn", txtDNV, Texto},
          {"no_local", txtNoLocal, Texto},
          {"no_cidade", txtNoCidade},
          {"no_estado", txtNoEstado},
          {"cd_gemeo", cmbGemeo, Indice}}},
        {"NA_PAIS", {{"no_pai", txtNoPai, Texto}, {"no_mae", txtNoMae, Texto}}},
        {"NA_AVOS",
         {{"no_pai_pai", txtNoPaiPai}, {"no_mae_pai", txtNoMaePai}, {"no_pai_mae", txtNoPaiMae}, {"no_mae_mae", txtNoMaeMae}}},
        {"NA_DECLARANTE", {{"no_nome", txtDeclarante, Texto}}},
        {"NA_ANOAVE", {{"texto", txtNoObservacao}}}};
    monta();
    ligaDNV(txtDNV);
    selos.descreveNoClique();
    capitais({txtNoPessoa, txtNoPai, txtNoMae, txtNoEstado, txtNuLivro, txtNuFolha});
    using enum Na::Declarante;
    const QList<std::pair<Na::Declarante, ctlTexto *>> nomes{
        {Registrando, txtNoPessoa}, {Pai, txtNoPai},           {Mae, txtNoMae},          {AvoPaterno, txtNoPaiPai},
        {AvoPaterna, txtNoMaePai},  {AvoMaterno, txtNoPaiMae}, {AvoMaterna, txtNoMaeMae}};
    for (const auto &[quem, nome] : nomes)
        acompanha({{nome, txtDeclarante, [=, this] {
                        // A newborn may bear the name of the father, who declared.
                        const auto outroAssim = [=, this](const auto &outro) {
                            const QString texto = outro.second->texto().trimmed(), declarante = txtDeclarante->texto().trimmed();
                            return outro.second != nome && texto.compare(declarante, Qt::CaseInsensitive) == 0;
                        };
                        return m_declarante == quem || (m_declarante == Nenhum && std::ranges::none_of(nomes, outroAssim));
                    }}});
    aoEntrar(txtNoPessoa, [this] { AvisaJaCadastrado(); });
    listaNoF2<frmCidade>({txtNoCidade, txtNoEstado, txtNomeEstado});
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
        if (lugarCompleto(livroNascimentos(), comoGravado())) imprimePorModelo(PapelSeguranca::SegundaVia);
    });
    ajustaBotoes();
}

void frmSegundaViaNA::prepara(AcaoRegistro acao)
{
    clsJanelaNascimento::prepara(acao);
    txtNoCidade->setText(Config.NoCidade);
    txtNoEstado->setText(Config.NoEstado);
    txtNoGemeos->setEnabled(true);
}

void frmSegundaViaNA::monta()
{
    mede({txtNoPessoa, txtNoPai, txtNoMae, txtDeclarante}, 44, 250);
    mede({txtNoPaiPai, txtNoMaePai, txtNoPaiMae, txtNoMaeMae}, 44, 90);
    mede({txtNoLocal, txtNoCidade}, 26, 100);
    mede({txtNoEstado}, 3, 2);
    mede({txtNomeEstado}, 18, 50);
    mede({txtDNV}, 14, 30);
    mede({txtNoGemeos}, 44, 1000);
    cmbCor->acrescenta({"Branca", "Negra", "Morena", "Amarela", " ", "        "});
    cmbCor->setEnabled(Serventia::pedeCorNaSegundaVia());
    cmbGemeo->setIndice(semGemeos);
    txtNomeEstado->setReadOnly(true); // it follows from the state's code
    txtNomeEstado->setFocusPolicy(Qt::ClickFocus);
    txtNoGemeos->setEnabled(false);
    cmdGemeos->setFocusPolicy(Qt::ClickFocus); // Enter goes from field to field
    lstSelo->linhas(3);
    lstSelo->setFixedWidth(150);
    lstTipoAvb->setToolTip("Tecle F3  para alterar o Título da Averbação");
    Frame1->setTitle("Dados do Registrando");
    Frame2->setTitle("Pais");
    Frame3->setTitle("Avós");
    cmdExcluir->setText("&Excluir");
    cmdImprimeCertidao->setText("&Imprimir Certidão");
    cmdConfirmar->setText("&Confirmar");
    cmdRetornar->setText("&Retornar");

    quadro(fraDadosRegistro,
           linha({"TERMO", txtCdRegistro, "LIVRO", txtNuLivro, "FOLHA", txtNuFolha, "Lado", cmbFrenteVerso,
                  "Número de Matricula:", txtNumeroMatricula, txtDigito1, txtDigito2, lblRegistroCancelado, mola()}));
    quadro(Frame1, ficha({{"Nome", estica(txtNoPessoa), 2},
                          {"Sexo", cmbSexo},
                          {"Data de Nascimento", linha({mskDtNascimento, "às", dtpHoNascimento})},
                          {"Data do Registro", mskDtRegistro},
                          {"Cor", cmbCor},
                          {"Cidade", estica(txtNoCidade)},
                          {"Estado", linha({txtNoEstado, txtNomeEstado})},
                          {"D.N.V", txtDNV},
                          {"Local", estica(txtNoLocal), 3}},
                         3));
    quadro(Frame2, linha({estica(ficha({{"Pai", estica(txtNoPai)}})), estica(ficha({{"Mãe", estica(txtNoMae)}}))}));
    quadro(Frame3, linha({estica(ficha({{"Avô Paterno", estica(txtNoPaiPai)}, {"Avó Paterna", estica(txtNoMaePai)}})),
                          estica(ficha({{"Avô Materno", estica(txtNoPaiMae)}, {"Avó Materna", estica(txtNoMaeMae)}}))}));
    abas(SSTab1, {{"Anotações/Averbações Texto Livre", coluna({txtNoObservacao})},
                  {"Anotações/Averbações pelo Sistema", linha({coluna({lstTipoAvb, cmdCriaNovaAVB}), estica(txtTextoAvb)})}});
    SSTab1->setFocusPolicy(Qt::ClickFocus);
    fraOBS->setLayout(coluna({SSTab1}));
    fraOBS->layout()->setContentsMargins({});
    clsJanela::monta(
        coluna({fraDadosRegistro, linha({estica(Frame1), quadro("Selo", coluna({estica(lstSelo)}))}), Frame2, Frame3,
                quadro("", linha({estica(ficha({{"Declarante", estica(txtDeclarante)}})),
                                  estica(ficha({{"Gêmeo(a):", estica(linha({cmbGemeo, estica(txtNoGemeos), cmdGemeos}))}}))})),
                estica(fraOBS),
                linha({"Mantém dados?", cmbMantemDados, mola(), cmdRegistraAto, cmdExcluir, cmdImprimeCertidao, cmdConfirmar,
                       cmdRetornar})}));
    resize(1100, 640);
}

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
    if (!nomes.isEmpty() && cmbGemeo->indice() <= semGemeos)
        cmbGemeo->setIndice(std::min<int>(nomes.size(), cmbGemeo->count() - 1));
}

void frmSegundaViaNA::ajustaBotoes()
{
    const bool gravado = id();
    const bool altera = !gravado || Acesso.NaAlteraRegistros == "S";
    for (QWidget *moldura : QList<QWidget *>{fraDadosRegistro, Frame1, Frame2, Frame3, fraOBS}) moldura->setEnabled(altera);
    cmdConfirmar->setEnabled(altera && !cancelado());
    cmdRegistraAto->setEnabled(!cancelado());
    cmdCriaNovaAVB->setEnabled(gravado && !cancelado());
    cmdImprimeCertidao->setEnabled(gravado && !cancelado() && Acesso.NaImpriCertidao == "S");
    cmdExcluir->setEnabled(gravado && Acesso.NaCancela == "S");
}

void frmSegundaViaNA::AvisaJaCadastrado()
{
    const bool novo = Acao != AcaoRegistro::Alteracao && Functions::Valor(txtCdRegistro->texto()) > 0;
    const QString aviso = novo ? jaCadastrado(livroNascimentos(), valores(tabelas[0].campos)) : QString();
    if (std::exchange(m_avisado, aviso) == aviso || aviso.isEmpty()) return;
    mensagem(aviso, Icone::Critico);
    voltaFoco(txtCdRegistro);
}

void frmSegundaViaNA::ListaGemeos()
{
    const auto f = janela<frmGemeosCad>();
    f->setNomes(gemeos());
    f->edita(frmGemeosCad::semLimite, this);
    mostraGemeos(f->nomes());
}

bool frmSegundaViaNA::carrega(qint64 id)
{
    Nascimento n = abre(id, " ");
    if (!n.id) return false;
    QVariantMap &na = n.tabelas["NASCIMENTO"];
    if (na["no_local"].isNull()) na["no_local"] = ".";
    if (na["cd_gemeo"].isNull()) na["cd_gemeo"] = int(semGemeos);
    m_declarante = Na::Declarante::Nenhum;
    if (const QString cor = na["no_cor"].toString().trimmed(); !cor.isEmpty() && cmbCor->findText(cor, Qt::MatchFixedString) < 0)
        cmbCor->acrescenta(cor); // old books know other words
    setWindowTitle("Consulta Tela Simplificada para 2a.Via");
    cmdConfirmar->setText("Confirmar Alteração");
    cmdConfirmar->setShortcut(Qt::ALT | Qt::Key_C); // this text names no letter
    if (QVariant &texto = n.tabelas["NA_ANOAVE"]["texto"]; texto.isNull()) texto = na["no_observacao"];
    gravado(n);
    averbacoes.mostra(n.id);
    return true;
}

void frmSegundaViaNA::gravado(const Nascimento &n)
{
    Acao = AcaoRegistro::Alteracao;
    const QVariant declarante = n.tabelas["NA_DECLARANTE"]["cd_pessoa"]; // a store hands over what it has changed there
    if (!declarante.isNull()) m_declarante = Na::Declarante(declarante.toInt());
    ::carrega(tabelas, n.tabelas);
    mostraGemeos(n.gemeos);
    txtID->setText(QString::number(n.id));
    antes = valores(tabelas);
    gemeosGravados = gemeos();
    selos.mostra(txtCdRegistro->texto(), txtNuLivro->texto(), txtNuFolha->texto());
    averbacoes.gravadas();
    digitadoGravado();
    ajustaBotoes();
}

void frmSegundaViaNA::Confirma()
{
    Nascimento n = id() ? Nascimento() : nascimentoEmBranco();
    n.id = id();
    const TabelasRegistro digitado = valores(tabelas);
    for (const QString &tabela : digitado.keys()) n.tabelas[tabela].insert(digitado[tabela]);
    if (cmbGemeo->indice() > semGemeos) n.gemeos = gemeos();
    n.gemeosLidos = gemeosGravados;
    if (!lugarCompleto(livroNascimentos(), n.tabelas["NASCIMENTO"])) return;
    QStringList erros = errosDoNascimento();
    if (n.tabelas["NASCIMENTO"]["dt_registro"].isNull())
        erros.prepend("Digite a data do Registro!!"); // its year is in the number
    if (!erros.isEmpty()) return mensagem("Erro na inclusão\n" + erros.join('\n'), Icone::Critico);

    if (!pergunta(n.id ? "Confirma Alteração?" : "Confirma inclusão de 2ªVia?")) return;
    const bool gravou = n.id ? alteraNascimento(n, antes, "ALTERAÇÃO TELA SIMPLIFICADA", [this] { averbacoes.grava(); })
                             : incluiNascimento(n, Lugar::Digitado, "INCLUSÃO TELA SIMPLIFICADA");
    if (!gravou) return;
    gravado(n);
    marcaRegistro(Banco::NA, txtCdRegistro->texto());
}

void frmSegundaViaNA::Exclui()
{
    if (pergunta("Confirma exclusão do registro?", Padrao::Nao) && excluiNascimento(id(), "EXCLUIDO ")) fechaOuEsvazia();
}

bool frmSegundaViaNA::digitadoPorGravar() const { return clsJanelaNascimento::digitadoPorGravar() || gemeos() != gemeosGravados; }

void frmSegundaViaNA::Retorna()
{
    const bool porGravar = digitadoPorGravar() || averbacoes.corrigidas();
    if (!porGravar || desisteDoDigitado()) fechaOuEsvazia();
}

void frmSegundaViaNA::fechaOuEsvazia()
{
    if (cmbMantemDados->indice() != listaSim || Acesso.NaIncluiNovo == "N") return descarrega();
    proximoFilho(false);
    m_declarante = Na::Declarante::Nenhum;
    mskDtRegistro->clear();
    cmbGemeo->setIndice(semGemeos);
    mostraGemeos({});
    txtNumeroMatricula->setText(semMatricula);
    setWindowTitle("Inclusão Simplificada de Segunda Via");
    cmdConfirmar->setText("&Confirmar");
    Acao = AcaoRegistro::Novo;
    ajustaBotoes();
    foca(txtCdRegistro);
}
