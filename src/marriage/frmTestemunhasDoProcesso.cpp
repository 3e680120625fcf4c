#include "marriage/frmTestemunhasDoProcesso.h"
#include "core/serventia.h"
#include "core/windows/recusa.h"
#include "marriage/casamento.h"
#include "reference/frmProfissao.h"

namespace {
// Positions in the lists, as they are stored.
enum Sexo { masculino, feminino };
enum EstadoCivil { casado, solteiro };
enum Emancipacao { nao, sim };
constexpr int maioridade = 18, idadeDeEmancipar = 21;

using Testemunha = frmTestemunhasDoProcesso::Testemunha;

QString genero(const Testemunha &t) { return t.sexo->indice() == masculino ? "o" : "a"; }
} // namespace

frmTestemunhasDoProcesso::frmTestemunhasDoProcesso() : clsJanelaAnexa("frmTestemunhasDoProcesso", "Testemunhas do PROCESSO")
{
    criaTestemunha(testemunhas[0], 1);
    criaTestemunha(testemunhas[1], 2);
    cmdImprimir->setText("&Imprimir");
    retornaPor(btnRetornar);
    monta(coluna({quadro("Primeira Testemunha", dispoe(testemunhas[0])), quadro("Segunda Testemunha", dispoe(testemunhas[1])),
                  botoes({cmdImprimir, btnRetornar})}));
    for (Testemunha &t : testemunhas) {
        ligaRegras(t);
        t.imprime->setVisible(Serventia::imprimePelasTestemunhas());
    }
    cmdImprimir->setVisible(Serventia::imprimePelasTestemunhas());
    ao(cmdImprimir, [this] { Imprime(); });
}

void frmTestemunhasDoProcesso::criaTestemunha(Testemunha &t, int numero)
{
    const QString n = QString::number(numero);
    const auto campo = [&]<class T>(T *&controle, const char *nome, const char *coluna, Forma forma = Forma::Branco) {
        controle = novo<T>(nome + n);
        liga(coluna + n, controle, forma);
    };
    // In the order of loading: the sex fills the civil states, and a civil state reads the age and clears the emancipation.
    campo(t.nome, "txtNoTestemunha", "no_testemunha");
    campo(t.documento, "txtDocTestemunha", "nu_documento");
    campo(t.profissao, "txtProfissTestemunha", "profissao");
    campo(t.nascimento, "txtDtNasciTestemunha", "dt_nasci", Forma::Data);
    campo(t.idade, "txtIdadeTeste", "idade", Forma::Numero);
    campo(t.sexo, "cmbSexoTestemunha", "cd_sexo", Forma::Indice);
    campo(t.estadoCivil, "cmbEstCivilTestemunha", "estcivil", Forma::Indice);
    campo(t.emancipada, "cmbEmanTeste", "emanci", Forma::Indice);
    campo(t.endereco, "txtEnderTestemunha", "endereco");
    campo(t.cidade, "txtCidade", "cidade");
    campo(t.uf, "txtEstado", "estado");
    t.rotuloEmancipada = novo<QLabel>("Label" + QString::number(numero + 1));
    t.rotuloEmancipada->setText("Emancipado?");
    t.imprime = novo<QCheckBox>("chkImprime" + n);
    t.imprime->setText("Imprime");
    t.ordinal = numero == 1 ? "primeira" : "segunda";

    mede({t.nome, t.documento, t.profissao}, 28, 50);
    mede({t.cidade, t.endereco}, 24, 100);
    mede({t.idade}, 3, 50);
    t.uf->largura(3);
    t.sexo->acrescenta({"Masculino", "Feminino"});
    t.emancipada->acrescenta({"Não", "Sim"});
    t.estadoCivil->setMinimumContentsLength(int(strlen("separada judicialmente")));
    capitais({t.nome, t.uf});
}

QLayout *frmTestemunhasDoProcesso::dispoe(const Testemunha &t)
{
    return ficha({{"Nome", linha({estica(t.nome), t.imprime}), 2},
                  {"Docto", estica(t.documento)},
                  {"Profissão", estica(t.profissao)},
                  {"Data de nascimento", linha({t.nascimento, "Idade", t.idade, mola()})},
                  {"Sexo", t.sexo},
                  {"Estado Civil", t.estadoCivil},
                  {t.rotuloEmancipada, t.emancipada},
                  {"Endereço", estica(t.endereco)},
                  {"Cidade", linha({estica(t.cidade), "-", t.uf})}},
                 2);
}

void frmTestemunhasDoProcesso::ligaRegras(Testemunha &t)
{
    listaNoF2<frmProfissao>({t.profissao}, frmProfissao::Outra::ComoNaLista);
    ao(t.sexo, [&t] { AlimentaEstCivil(t); });
    ao(t.estadoCivil, [&t] {
        const bool podeSer = t.estadoCivil->indice() == solteiro && Functions::Valor(t.idade->texto()) < idadeDeEmancipar;
        t.emancipada->setIndice(-1);
        t.emancipada->setEnabled(podeSer);
        t.rotuloEmancipada->setEnabled(podeSer);
    });
    QObject::connect(t.nascimento, &QLineEdit::textEdited, this, [&t] { t.nascimentoDigitado = true; });
    aoEntrar(t.idade, [&t] {
        const bool gravada = !t.nascimentoDigitado && !t.idade->texto().isEmpty(); // it is the age at the time of the process
        if (gravada || !t.nascimento->data().isValid()) return;
        t.idade->setText(QString::number(Functions::CalculaIdade(t.nascimento->data(), Estacao::hoje())));
        t.idade->selectAll();
    });
}

void frmTestemunhasDoProcesso::AlimentaEstCivil(const Testemunha &t)
{
    t.estadoCivil->limpa();
    if (t.sexo->indice() < 0) return;
    for (QString estado : {"casad%", "solteir%", "desquitad%", "divorciad%", "viúv%", "separad% judicialmente", " "})
        t.estadoCivil->acrescenta(estado.replace('%', genero(t)));
}

void frmTestemunhasDoProcesso::abre(bool processoNovo, qint64 emVigor, std::function<void()> imprime, QWidget *dono)
{
    for (const Testemunha &t : testemunhas) {
        if (!processoNovo || !t.cidade->texto().isEmpty()) continue;
        t.cidade->setText(Config.NoCidade);
        t.uf->setText(Config.NoEstado);
    }
    m_processo = emVigor;
    m_imprime = std::move(imprime);
    cmdImprimir->setEnabled(emVigor);
    foca(testemunhas[0].nome);
    mostraModal(dono);
}

bool frmTestemunhasDoProcesso::idadeAceita(const Testemunha &t)
{
    if (Functions::Valor(t.idade->texto()) >= maioridade) return true;
    const QString menor = "A " + t.ordinal + " testemunha é menor e ";
    const int estado = t.estadoCivil->indice();
    if (estado == solteiro && t.emancipada->indice() != sim) return recusa(menor + "solteir" + genero(t), t.nome);
    if (!t.documento->texto().trimmed().isEmpty()) return true;
    if (estado == solteiro)
        return recusa(menor + "emancipad" + genero(t) + ", então coloque o Nro.da Certidão de Emancipação !!", t.documento);
    if (estado == casado)
        return recusa(menor + "casad" + genero(t) + ", então coloque o numero da Certidão de Casamento", t.documento);
    return true;
}

bool frmTestemunhasDoProcesso::podeRetornar()
{
    for (const Testemunha &t : testemunhas)
        if (t.nascimento->errada()) return recusa("Erro na data de nascimento da " + t.ordinal + " testemunha", t.nascimento);
    return !Serventia::recusaTestemunhaMenor() || std::ranges::all_of(testemunhas, idadeAceita);
}

void frmTestemunhasDoProcesso::Imprime()
{
    if (gravaTestemunhasDoProcesso(m_processo, valores(campos())) && m_imprime) m_imprime();
}
