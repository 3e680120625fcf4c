#include "birth/frmNascimento.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/records/camposRegistro.h"
#include "core/records/copias.h"
#include "core/records/sinais.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "reference/frmCidade.h"
#include "reference/frmProfissao.h"
#include <QApplication>
#include <QRegularExpressionValidator>

static const QString titulo = "Cadastro de Nascimento";

bool frmNascimento::mudou(const QWidget *campo) const { return campoMudou(tabelas, antes, campo); }

void frmNascimento::ligaPessoas()
{
    capitais({txtNoMae, txtNoPai, txtEstMae, txtEstPai, txtUFResMae, txtUFResPai});
    txtSupostoPai->maiusculas();
    txtDocMae->maiusculas();
    for (ctlTexto *idade : {txtNuIdadeMae, txtNuIdadePai, txtIdadeDeclara, txtIdadeTest1, txtIdadeTest2}) idade->soDigitos();
    for (ctlTexto *distrito : {txtDistritoNatMae, txtDistritoNatPai}) // the slash parts it from the city
        distrito->setValidator(new QRegularExpressionValidator(QRegularExpression("[^/]*"), distrito));
    aoEntrar(txtNacPai, [this] { // usually replaced as a whole; Tab selects it by itself
        if (QApplication::mouseButtons()) QTimer::singleShot(0, txtNacPai, &QLineEdit::selectAll);
    });
    for (QTabWidget *abas : {ssAbas, SSTab1}) abas->setFocusPolicy(Qt::ClickFocus); // Tab goes through their pages
    ligaListas();
    ligaPais();
    ligaDeclarante();

    for (const auto &[data, idade] : {std::pair(mskDtTest1, txtIdadeTest1), std::pair(mskDtTest2, txtIdadeTest2)})
        aoSair(data, [=, this] { calculaIdade(data, idade); });
}

void frmNascimento::ligaListas()
{
    for (ctlTexto *profissao : {txtNoProfissMae, txtNoProfissPai, txtProfissDeclara, txtProfissTest1, txtProfissTest2})
        listaNoF2<frmProfissao>({profissao});
    const auto cidadeNoF2 = [this](ctlTexto *cidade, ctlTexto *estado) {
        aoF2(cidade, [=, this] {
            if (cidade == txtNoNaturalPai) PerguntaNaturalidade = false;
            escolheCidade(cidade, estado);
        });
    };
    cidadeNoF2(txtNoNaturalMae, txtEstMae);
    cidadeNoF2(txtCidadeResMae, txtUFResMae);
    cidadeNoF2(txtNoNaturalPai, txtEstPai);
    cidadeNoF2(txtCidadeResPai, txtUFResPai);
    cidadeNoF2(txtCidadeResiDeclara, txtUfResiDeclara);
}

void frmNascimento::calculaIdade(ctlData *data, ctlTexto *idade, Idade como)
{
    if (!data->data().isValid()) return; // the age that stands there may have been declared without a date
    if (mudou(data) && !(como == Idade::SoSeVazia && Functions::Valor(idade->texto())))
        idade->setText(QString::number(Functions::CalculaIdade(data->data(), Estacao::hoje())));
}

QString frmNascimento::IdadeDoGenitor::em(const QDate &dia) const
{
    const QDate nascimento = data->data();
    return nascimento.isValid() && dia.isValid() ? QString::number(Functions::CalculaIdade(nascimento, dia)) : QString();
}

void frmNascimento::anotaIdadesDoParto()
{
    const QDate filho = mskDtNascimento->data();
    const QList<QDate> dias = filho.isValid() ? QList{filho} : QList{mskDtRegistro->data(), Estacao::hoje()};
    for (IdadeDoGenitor &genitor : m_idadesDosPais)
        for (const QDate dia : dias)
            if (const QString anos = genitor.em(dia); !anos.isEmpty() && genitor.idade->texto() == anos) genitor.doParto = anos;
}

void frmNascimento::acertaIdadesDoParto()
{
    for (IdadeDoGenitor &genitor : m_idadesDosPais) {
        const QString anos = genitor.em(mskDtNascimento->data());
        const bool segue = !genitor.doParto.isEmpty() && genitor.idade->texto() == genitor.doParto;
        if (!segue || anos.isEmpty()) continue;
        genitor.idade->setText(anos);
        genitor.doParto = anos;
    }
}

/// Or, if nobody knows the day of the birth, at the registration.
void frmNascimento::calculaIdadeNoParto(const IdadeDoGenitor &genitor)
{
    const QDate filho = mskDtNascimento->data();
    const QString anos = genitor.em(filho.isValid() ? filho : mskDtRegistro->data());
    if (!anos.isEmpty()) genitor.idade->setText(anos);
}

/// An age that fits neither her former birth date nor this one was declared.
void frmNascimento::deixaNascimentoDaMae()
{
    const QDate filho = mskDtNascimento->data(), nascimento = mskDtNasciMae->data();
    if (!filho.isValid()) return mensagem("Data de nascimento do(a) registrando(a) inválida!", Icone::Critico);
    const qint64 idade = Functions::Valor(txtNuIdadeMae->texto());
    const auto serve = [&](const QDate &dia) { return dia.isValid() && idade == Functions::CalculaIdade(dia, filho); };
    const bool declarada = idade && !serve(m_nascimentoDaMae) && !serve(nascimento);
    if (nascimento != m_nascimentoDaMae) m_idadeDeclarada = declarada ? txtNuIdadeMae->texto() : QString();
    if (mudou(mskDtNasciMae) && !declarada) calculaIdadeNoParto(m_idadesDosPais[0]);
}

void frmNascimento::ligaPais()
{
    IdadeDoGenitor &mae = m_idadesDosPais[0], &pai = m_idadesDosPais[1];
    aoSair(pai.data, [this, &pai] {
        if (mudou(pai.data)) calculaIdadeNoParto(pai);
    });
    aoEntrar(mae.data, [this, &mae] {
        if (mae.data->data().isValid()) m_nascimentoDaMae = mae.data->data();
    });
    aoSair(mae.data, [this] { deixaNascimentoDaMae(); });
    for (IdadeDoGenitor &genitor : m_idadesDosPais)
        aoEntrar(genitor.idade, [this, &genitor] {
            const QString idade = genitor.idade->texto();
            const bool declarada = genitor.idade == txtNuIdadeMae && !m_idadeDeclarada.isEmpty() && idade == m_idadeDeclarada;
            const bool mudaram = mudou(genitor.data) || mudou(mskDtNascimento);
            if (mskDtNascimento->data().isValid() && mudaram && !declarada) calculaIdadeNoParto(genitor);
        });
    aoSair(txtNuIdadeMae, [this] {
        if (!Functions::Valor(txtNuIdadeMae->texto())) mensagem("A idade da mãe está em branco !!", Icone::Informacao, "AVISO");
    });
    ligaPaiComoAMae();
    ligaPaisCasados();
}

void frmNascimento::ligaPaiComoAMae()
{
    const auto igualAMae = [this](const ctlTexto *campo, const QString &texto, const QList<Copia> &copias) {
        if (txtNoPai->texto().trimmed().isEmpty() || !campo->texto().trimmed().isEmpty() || !pergunta(texto)) return false;
        copiaEAcompanha(copias, semPontoFinal); // the store closes her address with one
        return true;
    };
    aoEntrar(txtNoNaturalPai, [=, this] {
        if (PerguntaNaturalidade &&
            igualAMae(txtNoNaturalPai, "A naturalidade do pai é a mesma da mãe?",
                      {{txtNoNaturalMae, txtNoNaturalPai}, {txtEstMae, txtEstPai}, {txtDistritoNatMae, txtDistritoNatPai}}))
            voltaFoco(txtEnderPai);
    });
    aoEntrar(txtEnderPai, [=, this] {
        igualAMae(txtEnderPai, "O endereço do pai é o mesmo da mãe?",
                  {{txtEnderMae, txtEnderPai}, {txtCidadeResMae, txtCidadeResPai}, {txtUFResMae, txtUFResPai}});
    });
}

void frmNascimento::ligaPaisCasados()
{
    // cmbPaisCasados is the question "Informar Suposto Pai ?". A deceased parent answers it with "Sim" and locks it.
    for (QCheckBox *falecido : {chkFaleMae, chkFalePai}) {
        ao(falecido, [this] { cmbPaisCasados->setEnabled(true); });
        aoSair(falecido, [=, this] {
            if (!falecido->isChecked() || !mudou(falecido)) return;
            cmbPaisCasados->setEnabled(false);
            cmbPaisCasados->setIndice(listaSim);
            if (falecido == chkFalePai) cmbEstCivilPai->setIndice(-1);
        });
    }
    const auto abreSuposto = [this] {
        for (ctlTexto *campo : {txtSupostoPai, txtDocCasa, txtCidadeUFCasPais})
            campo->setEnabled(cmbPaisCasados->indice() == listaSim);
    };
    abreSuposto();
    ao(cmbPaisCasados, abreSuposto);
    connect(cmbPaisCasados, &QComboBox::activated, this, [this](int escolha) { // by the clerk, not by a term that is loaded
        if (escolha == listaSim) return;
        txtDocCasa->clear();
        txtCidadeUFCasPais->clear();
    });
    cmbPaisCasados->setFocusPolicy(Serventia::paraEmPaisCasados() ? Qt::StrongFocus : Qt::ClickFocus);
}

void frmNascimento::ligaDeclarante()
{
    const auto semDeclarante = [this]() -> QString {
        if (declaranteFalecido()) return "Declarante inválido, por ser falecido(a)!";
        return declarante() == Declarante::Nenhum ? "Selecione o declarante!" : "";
    };
    confere(cmbPessoa, semDeclarante, titulo);
    ligaTipoDeDeclaracao();
    aoEntrar(txtNomeDeclara, [this] {
        const bool novo = m_declarante != declarante();
        m_declarante = declarante();
        if ((Acao == AcaoRegistro::Novo || Acao == AcaoRegistro::Especial) &&
            (novo || txtNomeDeclara->texto().trimmed().isEmpty()))
            CopiaDeclarante();
    });
    aoSair(mskDtNasciDeclara, [this] { calculaIdade(mskDtNasciDeclara, txtIdadeDeclara, Idade::SoSeVazia); });
    aoSair(txtIdadeDeclara, [this] {
        constexpr int menorIdade = 9, maiorIdade = 120;
        const qint64 idade = Functions::Valor(txtIdadeDeclara->texto());
        if (Acao != AcaoRegistro::Novo || vaiPara(cmdRetorna) || (idade >= menorIdade && idade <= maiorIdade)) return;
        if (!idade) mensagem("Idade do declarante não pode ser zero!", Icone::Critico);
        mensagem("Idade do declarante inválida!", Icone::Critico);
        voltaFoco(txtIdadeDeclara);
    });
}

void frmNascimento::ligaTipoDeDeclaracao()
{
    ao(cmbTipoDeclara, [this] {
        using enum Declaracao;
        SSTab1->setTabText(abaSegundaPessoa,
                           declaracao() == Analfabeto ? "&6 - Assina a rogo pelo declarante" : "&6 - Juiz/Tutor/Procurador");
        const QList comSegundaPessoa{AssistidaPeloPai, AssistidaPelaMae, AssistidaPeloTutor, AutorizadaPeloJuiz,
                                     PorProcuracao,    Mandado,          Analfabeto};
        frameAutorizador->setEnabled(comSegundaPessoa.contains(declaracao()));
    });
    aoSair(cmbTipoDeclara, [this] {
        if (Acao == AcaoRegistro::Novo && !vaiPara(cmdRetorna)) ConfereDeclaracao();
    });

    const auto mostraDocumentos = [this] {
        const bool daMae = declaracao() == Declaracao::MaePresente || declaracao() == Declaracao::MaeAusenteComDocumento;
        const bool emancipado = declaracao() == Declaracao::Emancipado;
        for (QWidget *campo : std::initializer_list<QWidget *>{lblDocMae, txtDocMae}) campo->setVisible(daMae);
        for (QWidget *campo : std::initializer_list<QWidget *>{lblDocEmancipa, txtDocEmancipacao}) campo->setVisible(emancipado);
    };
    mostraDocumentos();
    aoEntrar(cmbAdocao, mostraDocumentos); // an office that is not asked about adoption is not asked for these either
    confere(txtDocEmancipacao, [this]() -> QString {
        const bool falta = declaracao() == Declaracao::Emancipado && txtDocEmancipacao->texto().trimmed().isEmpty();
        return falta ? "Documento de emancipação obrigatório" : "";
    });
}

bool frmNascimento::declaranteFalecido() const
{
    using enum Declarante;
    const QMap<Declarante, const QCheckBox *> caixas{{Pai, chkFalePai},         {Mae, chkFaleMae},
                                                     {AvoPaterno, chkFaPaiPai}, {AvoPaterna, chkFaMaePai},
                                                     {AvoMaterno, chkFaPaiMae}, {AvoMaterna, chkFaMaeMae}};
    const QCheckBox *falecido = caixas.value(declarante());
    return falecido && falecido->isChecked();
}

QList<QWidget *> frmNascimento::camposDoDeclarante() const
{
    return {txtNomeDeclara,  mskDtNasciDeclara,    txtIdadeDeclara,  txtProfissDeclara,
            txtResidDeclara, txtCidadeResiDeclara, txtUfResiDeclara, txtDocDeclara};
}

/// Without outer blanks; "" of an empty date, too.
static QString digitadoEm(const QWidget *campo)
{
    const auto *mascara = qobject_cast<const ctlMascara *>(campo);
    return mascara && mascara->vazio() ? QString() : textoDe(campo).trimmed();
}

QStringList frmNascimento::dadosDe(Declarante quem) const
{
    using enum Declarante;
    const auto textos = [](const QList<const QWidget *> &campos) {
        QStringList r;
        for (const QWidget *campo : campos) r << digitadoEm(campo);
        return r;
    };
    // Beside a parent's name stands the age at the child's birth, which may be long past.
    const auto idade = [this](const ctlData *nascimento, const QString &semData) {
        const QDate dia = nascimento->data(), registro = mskDtRegistro->data();
        if (!dia.isValid()) return semData;
        return QString::number(Functions::CalculaIdade(dia, registro.isValid() ? registro : Estacao::hoje()));
    };
    switch (quem) {
    case Registrando: // the declarant's box has no room for "IG"
        return textos({txtNoPessoa}) << textoData(mskDtNascimento->data()) << idade(mskDtNascimento, "");
    case Pai:
        return textos({txtNoPai, mskDtNasciPai})
               << idade(mskDtNasciPai, digitadoEm(txtNuIdadePai))
               << textos({txtNoProfissPai, txtEnderPai, txtCidadeResPai, txtUFResPai, txtIdenPai});
    case Mae:
        return textos({txtNoMae, mskDtNasciMae})
               << idade(mskDtNasciMae, digitadoEm(txtNuIdadeMae))
               << textos({txtNoProfissMae, txtEnderMae, txtCidadeResMae, txtUFResMae, txtIdenMae});
    case AvoPaterno: return textos({txtNoPaiPai});
    case AvoPaterna: return textos({txtNoMaePai});
    case AvoMaterno: return textos({txtNoPaiMae});
    case AvoMaterna: return textos({txtNoMaeMae});
    default: return {};
    }
}

void frmNascimento::CopiaDeclarante()
{
    m_dadosCopiados = dadosDe(declarante());
    const QList<QWidget *> campos = camposDoDeclarante();
    for (int i = 0; i < campos.size(); ++i) escreve(campos[i], m_dadosCopiados.value(i));
    anotaCopias();
}

void frmNascimento::anotaCopias()
{
    for (QWidget *campo : camposDoDeclarante()) m_copias[campo] = digitadoEm(campo);
}

/// What reads like a preset or like the person's own data was not typed.
void frmNascimento::reconheceCopias()
{
    m_declarante = declarante();
    m_dadosCopiados = dadosDe(m_declarante);
    anotaCopias();
    const QMap<QWidget *, QString> presets{{txtCidadeResiDeclara, Config.NoCidade}, {txtUfResiDeclara, Config.NoEstado}};
    const QList<QWidget *> campos = camposDoDeclarante();
    for (int i = 0; i < campos.size(); ++i) {
        const QString texto = m_copias[campos[i]];
        const bool preset = texto.isEmpty() || texto == u"0" || texto == presets.value(campos[i]).trimmed();
        if (!preset && semPontoFinal(texto) != semPontoFinal(m_dadosCopiados.value(i))) m_copias.remove(campos[i]);
    }
}

void frmNascimento::completaDeclarante()
{
    if (declarante() == Declarante::Nenhum) return;
    if (id() && !declaranteSemPai(id(), digitado(), antes).isEmpty()) return; // he keeps the name that he declared under
    const bool escolhido = !id() || mudou(cmbPessoa);
    const QStringList dados = dadosDe(declarante());
    const QList<QWidget *> campos = camposDoDeclarante();
    for (int i = 0; i < campos.size(); ++i) {
        const QString texto = digitadoEm(campos[i]);
        const bool nomeAlheio = m_declarante != declarante() && !dados.value(i).isEmpty();
        const bool faltaNome = campos[i] == txtNomeDeclara && (texto.isEmpty() || nomeAlheio);
        if (!faltaNome && (!m_copias.contains(campos[i]) || m_copias[campos[i]] != texto)) continue; // typed
        const QString antes = m_dadosCopiados.value(i);
        const bool deixadoVazio = texto != antes && (texto.isEmpty() || texto == u"0");
        const bool corrigido = dados.value(i) != antes && !deixadoVazio;
        const bool conhecido = i < dados.size(); // the window knows this of the chosen person
        const bool segue = conhecido && (escolhido || corrigido);
        const bool daAnterior = !conhecido && escolhido && i < m_dadosCopiados.size(); // else a preset, which stays
        if (segue || daAnterior) escreve(campos[i], dados.value(i));
    }
}

void frmNascimento::ConfereDeclaracao()
{
    if (declarante() == Declarante::Nenhum) {
        mensagem("Selecione o declarante!", Icone::Critico, titulo);
        return voltaFoco(cmbPessoa);
    }
    if (declarante() != Declarante::Mae || cmbEstCivilMae->texto() != "solteira" ||
        pergunta("Declarante mãe solteira. O pai está presente?"))
        return;
    mensagem("Os dados do pai serão ignorados!");
    if (Serventia::mantemDadosDoPaiAusente()) return;
    for (ctlTexto *campo :
         {txtNoPai, txtNoProfissPai, txtNacPai, txtNoNaturalPai, txtEstPai, txtEnderPai, txtCidadeResPai, txtUFResPai})
        campo->setText(risco);
    for (ctlTexto *campo : {txtNoPaiPai, txtNoMaePai, txtIdenPai, txtDistritoNatPai, txtDistritoEnderPai}) campo->clear();
    for (QCheckBox *falecido : {chkFaPaiPai, chkFaMaePai}) falecido->setChecked(false);
    for (ctlCombo *lista : {cmbEstCivilPai, cmbTipoDocPai}) lista->setIndice(-1);
    mskDtNasciPai->clear();
    txtNuIdadePai->setText("0");
}

/// Tab and Enter lead from the declarant's state to who assists him, and from the last witness to the button that stores.
bool frmNascimento::focusNextPrevChild(bool adiante)
{
    const QWidget *campo = focusWidget();
    QWidget *destino = nullptr;
    if (campo == txtUfResiDeclara) destino = txtNome2;
    if (campo == txtNacionalidadeTest2) destino = cmdConfirma;
    const bool pelaTecla = campo && campo->isVisible(); // Qt also moves on from a page that it hides
    if (adiante && pelaTecla && destino && destino->isEnabledTo(this)) {
        foca(destino);
        return true;
    }
    return avancaPelasAbas(ssAbas, abaAverbacoes, adiante) || clsJanela::focusNextPrevChild(adiante);
}
