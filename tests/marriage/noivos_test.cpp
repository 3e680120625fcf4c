#include "PeloTeclado.h"
#include "marriage/frmCasamento.h"
#include "processos.h"

namespace {

enum EstadoCivil { SemEscolha = -1, Divorciado, Viuvo, Solteiro, DivorciadoPorEscritura };

/// A message, or a question with its answer.
struct Aviso {
    const char *dele, *dela = nullptr; ///< hers where it differs
    bool resposta = true;
};

const Aviso separacao{"Regime de Separação de Bens é obrigatório"},
    confirmada{"Confirmado Regime de Separação de Bens obrigatório!"},
    setenta{"O Noivo tem 70 anos ou mais.\nConfirma Regime de Separação de Bens?",
            "A noiva tem 70 anos ou mais.\nConfirma Regime de Separação de Bens?"},
    juntos{"O noivo vive com a noiva há mais de 10 anos?", "A noiva vive com o noivo há mais de 10 anos?"}, filhos{"Tem filhos?"},
    documento{"Possui documento de Emancipação?"};
Aviso nao(Aviso pergunta)
{
    pergunta.resposta = false;
    return pergunta;
}

class Noivos : public PeloTeclado<Processos, Qt::Key_Tab> {
protected:
    /// The groom's controls end in "o" where the bride's end in "a". Only the former spouse's name has it the other way round.
    static QWidget *campo(const frmCasamento &f, QString dele, bool ele)
    {
        if (!ele) dele.back() = dele.endsWith('o') ? 'a' : 'o';
        return f.findChild<QWidget *>(dele);
    }
    /// What the clerk can fill in, and what is settled about the property.
    static QString situacao(const frmCasamento &f, bool ele)
    {
        QStringList s;
        for (const auto &[nome, palavra] : {std::pair("txtNoExNoiva", "ex"),
                                            {"txtLocalCerimoniaNoivo", "local"},
                                            {"txtJuizCerimoniaNoivo", "juiz"},
                                            {"mskDtNeutraNoivo", "data"},
                                            {"cmbPossuiBensNoivo", "bens"},
                                            {"cmbInventarioNoivo", "inventário"},
                                            {"cmbSupriIdadeNoivo", "idade"},
                                            {"cmbEmancipado", "emancipação"},
                                            {"cmbConsentimentoNoivo", "consentimento"},
                                            {"cmbSupriConsentimentoNoivo", "suprimento"},
                                            {"txtDocTutorNoivo", "tutor"}})
            if (habilitado(campo(f, nome, ele))) s << palavra;
        if (f.txtNoRegime->texto().endsWith("Separação de Bens")) s << "SEPARAÇÃO";
        if (!habilitado(f.txtNoRegime)) s << "TRAVADA";
        if (f.SepBensObrig()) s << "OBRIGATÓRIA";
        if (f.cmbVivemJuntos->texto() == "Sim") s << "JUNTOS";
        return s.join(' ');
    }
};

TEST_F(Noivos, IdadeEEstadoCivilDecidemOQueSePede)
{
    const struct {
        const char *idade;
        EstadoCivil estado;
        std::vector<std::pair<const char *, const char *>> respostas;
        const char *deixa; ///< the field that she leaves at last
        std::vector<Aviso> avisos;
        const char *dele, *dela = nullptr;
    } casos[] = {
        {"30",
         SemEscolha,
         {},
         "cmbEstCivilNoivo",
         {{"Selecione o estado civil do Noivo", "Selecione o estado civil da noiva"}},
         ""},
        {"30", Solteiro, {}, "", {}, ""},
        {"30", Divorciado, {}, "", {}, "ex juiz data"},
        {"30", DivorciadoPorEscritura, {}, "", {}, "ex juiz data"},
        {"30",
         Divorciado,
         {{"txtNoExNoiva", "ABC"}},
         "txtNoExNoiva",
         {{"Digite o nome da Ex-Noiva", "Digite o nome do Ex-Noivo"}},
         "ex juiz data"},
        {"30", Viuvo, {}, "", {}, "ex local data bens inventário"},
        {"30", Viuvo, {{"cmbPossuiBensNoivo", "Não"}}, "", {}, "ex local data bens"},

        {"15",
         Solteiro,
         {},
         "",
         {separacao},
         "idade consentimento SEPARAÇÃO TRAVADA",
         "idade consentimento SEPARAÇÃO TRAVADA OBRIGATÓRIA"},
        {"15",
         Solteiro,
         {{"cmbSupriIdadeNoivo", "Não"}},
         "cmbSupriIdadeNoivo",
         {separacao,
          {"Não é possível prosseguir com o cadastro deste processo!\n"
           "O noivo é menor de 16, solteiro e não possui Suprimento de Idade.",
           "Não é possível prosseguir com o cadastro deste processo!\n"
           "A noiva é menor de 16, solteira e não possui Suprimento de Idade."}},
         ""},

        {"16", Solteiro, {}, "", {}, "emancipação"},
        {"17", Solteiro, {{"cmbEmancipado", "Sim"}}, "cmbEmancipado", {documento}, "emancipação"},
        {"17",
         Solteiro,
         {{"cmbEmancipado", "Sim"}},
         "cmbEmancipado",
         {nao(documento),
          {"Impossível continuar com o cadastro!\nO noivo não possui o documento de Emancipação",
           "Impossível continuar com o cadastro!\nA noiva não possui o documento de Emancipação"}},
         "emancipação"},
        {"17", Solteiro, {{"cmbEmancipado", "Não"}, {"cmbConsentimentoNoivo", "Pais"}}, "", {}, "emancipação consentimento"},
        {"17",
         Solteiro,
         {{"cmbEmancipado", "Não"}, {"cmbConsentimentoNoivo", "Não"}, {"cmbSupriConsentimentoNoivo", "Não"}},
         "cmbSupriConsentimentoNoivo",
         {{"Não é possível prosseguir com o cadastro deste processo!\n"
           "O noivo é menor de menor de 18, solteiro e não possui Suprimento de Consentimento.",
           "Não é possível prosseguir com o cadastro deste processo!\n"
           "A noiva é menor de menor de 18, solteira e não possui Suprimento de Consentimento."}},
         "emancipação consentimento suprimento"},
        {"17",
         Solteiro,
         {{"cmbEmancipado", "Não"}, {"cmbConsentimentoNoivo", "Não"}, {"cmbSupriConsentimentoNoivo", "Sim"}},
         "cmbSupriConsentimentoNoivo",
         {separacao},
         "emancipação consentimento suprimento SEPARAÇÃO TRAVADA"},
        {"17",
         Solteiro,
         {{"cmbEmancipado", "Não"}, {"cmbConsentimentoNoivo", "Tutor"}, {"txtNoTutorNoivo", "IVO"}},
         "txtNoTutorNoivo",
         {separacao},
         "emancipação consentimento tutor SEPARAÇÃO OBRIGATÓRIA"},
        {"17",
         Solteiro,
         {{"cmbEmancipado", "Não"}, {"txtIdadeNoivo", "19"}, {"cmbConsentimentoNoivo", "Tutor"}},
         "",
         {separacao},
         "emancipação consentimento tutor SEPARAÇÃO TRAVADA OBRIGATÓRIA"},

        {"69", Solteiro, {}, "", {}, ""},
        {"70", Solteiro, {}, "", {setenta, confirmada}, "SEPARAÇÃO TRAVADA OBRIGATÓRIA"},
        {"70",
         Solteiro,
         {},
         "",
         {nao(setenta), juntos, {"É obrigatório duas testemunhas que possam atestar que os noivos vivem juntos!"}},
         "JUNTOS"},
        {"70", Solteiro, {}, "", {nao(setenta), nao(juntos), filhos}, ""},
        {"70", Solteiro, {}, "", {nao(setenta), nao(juntos), nao(filhos), confirmada}, "SEPARAÇÃO TRAVADA OBRIGATÓRIA"},
    };
    for (const auto &c : casos)
        for (const bool ele : {true, false}) {
            const auto f = nova<frmCasamento>();
            f->prepara(AcaoRegistro::Novo);
            mostra(f.get());
            f->txtNoNoivo->setText("JOSE LIMA");
            f->txtNoNoiva->setText("ANA REIS");
            for (const Aviso &a : c.avisos) espera(ele || !a.dela ? a.dele : a.dela, a.resposta);
            escreve(campo(*f, "txtIdadeNoivo", ele), c.idade);
            (ele ? f->cmbEstCivilNoivo : f->cmbEstCivilNoiva)->setIndice(c.estado);
            for (const auto &[nome, resposta] : c.respostas) escreve(campo(*f, nome, ele), resposta);
            if (*c.deixa) {
                clsJanela::foca(campo(*f, c.deixa, ele));
                segue();
            }
            EXPECT_EQ(situacao(*f, ele), ele || !c.dela ? c.dele : c.dela) << c.idade << (ele ? " he" : " she");
            f->descarrega();
        }
}

} // namespace
