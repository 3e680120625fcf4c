#include "search/entregas.h"
#include "birth/nascimento.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "platform/Estacao.h"
#include "platform/clsJanela.h"
#include "reference/cartorios.h"

/// A list for one person: % stands for "Pai", "Noiva" ...; `de` says whose values they are: "pai.", "mae."
static QString para(const QString &quem, const QString &lista, const QString &de = {})
{
    QStringList campos = lista.split(' ');
    for (QString &campo : campos) campo = de + campo.replace('%', quem);
    return campos.join(' ');
}

static QString comPais(const QString &pessoa, const QString &pai, const QString &mae)
{
    return pessoa + ' ' + para("", pai, "pai.") + ' ' + para("", mae, "mae.");
}

// The lists read value=control. Values have the same names whatever record they come from: "nome" is the person, "pai.nome" the
// father, "mae.pai.nome" the mother's father; "natural" is where somebody was born, "cidade" where he lives. What the record does
// not say stays as the clerk typed it, but when a name gives way to another one, all of that person's controls are emptied first;
// those without a value stand in the list for this alone.

// Births
static const QString genitorNA =
    "nome=txtNo% nascimento=mskDtNasci% idade=txtNuIdade% estcivil=cmbEstCivil% grau=cmbGrau% profissao=txtNoProfiss% "
    "natural=txtNoNatural% ufNatural=txtEst% brasileira=txtNac% nacional=txtNac% ender=txtEnder% cidade=txtCidadeRes% "
    "uf=txtUFRes% falecido=chkFale% pai.nome=txtNoPai% pai.falecido=chkFaPai% mae.nome=txtNoMae% mae.falecido=chkFaMae% "
    "=txtIden% =cmbTipoDoc% =txtDistritoNat% =txtDistritoEnder%";
static const QString paiNA = para("Pai", genitorNA);
static const QString maeNA = para("Mae", genitorNA) + " tel=txtTelefoneMae cep=txtCep =txtUfDistritoEnderMae "
                                                      "casados=cmbPaisCasados =txtSupostoPai =txtDocCasa =txtCidadeUFCasPais";

// Marriages, and who is told of them
static const QString noivoCA =
    "nome=txtNo% estcivil=cmbEstCivil% nascimento=txtDtNas% idade=txtIdade% natural=txtNatural% ufNatural=txtUfNatural% "
    "profissao=txtProfiss% nacional=txtNac% ender=txtEnder% bairro=txtBairro% cidade=txtCidadeRes% uf=txtEstadoRes% "
    "tel=txtTel% doc=txtDoc% =txtDoc%2 =txtDistritoNatural% =txtPaisNaturalidade% =txtDistrito% =txtCep% =txtNoFilhos% "
    "=txtNoTutor% =txtDocTutor% =txtProcurador% =txtNoEx% =txtLocalCerimonia% =txtJuizCerimonia% =mskDtNeutra%";
static const QString genitorCA =
    "nome=txt% =cmbSituacao% estcivil=cmbEstCivil% profissao=txtNoProfiss% natural=txtNatural% ufNatural=txtEst% "
    "idade=txtIdade% nacional=txtNacional% ender=txtEnder% cidade=txtCidadeRes% uf=txtUfCidadeRes% =txtTempo% =txtOnde% "
    "=txtOndeUF%";
static const QString comunica =
    "nome=txtNo% livro=LivroNasci%(0) cartorio=txtCdCart%1 cartorio=txtCaixaPostal1 cartorio=cmbCart%1_Intranet "
    "cartorio=CmbEF_CartNA_CRC =txtCdCart%2 =txtTermo%2 =txtLivro%2 =txtFolha%2 =mskDtRegis%2 =txtCaixaPostal2 "
    "=cmbCart%2_Intranet =CmbEF_CartCA_CRC ";
static const QString cartorioNA = "cartorio=txtCart% cartorio=txtEndCart% cartorio=txtCidadeCart% cartorio=txtUfCart% ";
static const QString cartorioCA = "=txtCart% =txtEndCart% =txtCidadeCart% =txtUfCart% ";

// Deaths
static const QString falecido =
    "nome=txtNoPessoa sexo=cmbSexo estcivil=cmbEstCivilPessoa natural=txtNoCidade ufNatural=txtNoEstado "
    "nascimento=txtDtNascimento idade=txtIdadePessoa anos=cmbTipoIdade profissao=txtProfissPessoa ender=txtEnderPessoa "
    "cidade=txtCidadeResPessoa uf=txtEstadoResPessoa =txtDistritoEnderPessoa =txtNuIdentidade conjuge=txtNoConjuge "
    "termo=txtNuRegNA livro=txtNuLivroNA folha=txtNuPagNA registro=mskDtRegNa cartorio=txtCodCartorioNA "
    "cartorio=txtCartorioNA cartorio=txtEnderCartorioNA cartorio=txtCaixaPostal1 =txtCodCartorioCA =txtCartorioCA "
    "=txtEnderCartorioCA =txtCaixaPostal2 =txtNuRegCa =txtNuLivroCa =txtNuPagCA =mskDtRegCa";
static const QString genitorOB =
    "nome=txt% falecido=chkFa% estcivil=cmbEstCivil% profissao=txtNoProfiss% natural=txtNatural% ufNatural=txtEstNatural% "
    "nascimento=mskDtNasci% idade=txtIdade% ender=txtEnder% cidade=txtCidadeEnder% uf=txtEstadoEnder%";

// Book E. The sex comes before what the window concludes from it.
static const QString pessoaE =
    "nome=txtNoPessoa sexo=cmbSexo =cmbEstCivilPessoa nascimento=mskDtNascimento idade=txtIdadePessoa "
    "natural=txtNaturalPessoa ufNatural=txtEstadoPessoa profissao=txtProfissPessoa ender=txtEnderPessoa "
    "bairro=txtBairroPessoa cidade=txtCidadeResPessoa uf=txtEstadoResPessoa =txtNumCPF";
static const QString genitorE =
    "nome=txt% profissao=txtNoProfiss% brasileiro=txtNacional% nacional=txtNacional% ender=txtEnder% cidade=txtCidadeRes% "
    "uf=txtUfCidadeRes%";
static const QString paiE = para("Pai", genitorE), maeE = para("Mae", genitorE);
static const QString maeCpf = maeE + " =txtNumCPFMae", paiCpf = paiE + " =txtNumCPFPai", paiCpf2 = paiE + " =txtNumCpfPai";
static const QString paiTN = paiCpf2 + " estrangeiro=txtNacionalPai natural=txtNaturalPai ufNatural=txtUfNatPai "
                                       "pai.nome=txtPaidoPai mae.nome=txtmaedopai";
static const QString maeTN = maeCpf + " estrangeiro=txtNacionalMae natural=txtNaturalMae ufNatural=txtUfNatMae "
                                      "pai.nome=txtpaidamae mae.nome=txtmaedamae";
static const QString registradoTN =
    "nome=txtNoPessoa sexo=cmbSexo =cmbEstCivilPessoa nascimento=mskDtNascimento hora=dtpHoNascimento idade=txtIdadePessoa "
    "brasileiro=txtNacionalidade natural=txtMunicipio ufNatural=txtEstadoPessoa distrito=txtDistrito local=txtHospital "
    "compareceu=txtCompareceu declarante=txtDeclarante =txtNaturalPessoa =txtProfissPessoa =txtCidadeResPessoa "
    "=txtEstadoResPessoa =txtNumCPF";
static const QString noivoTC =
    "nome=txtNo% nome=txtNomeAdotado% nascimento=txtDtNas% local=txtLocalNasc% natural=txtNatural% ufNatural=txtUfNatural% "
    "profissao=txtProfiss% pais=txtPaisRes% ender=txtEnder% cidade=txtCidadeRes% uf=txtEstadoRes% pai.nome=txtPai% "
    "mae.nome=txtMae% brasileiro=txtNacionalidade% =txtTermo%2 =txtLivro%2 =txtFolha%2 =mskDtRegis%2 =txtCdCart%2 "
    "=txtCart% =txtEndCart% =txtCidadeCart% =txtUfCart% =txtCaixaPostal%";
static const QString falecidoTO =
    "nome=txtNoPessoa sexo=cmbSexo =cmbEstCivilPessoa natural=txtNoCidade ufNatural=txtNoEstado nascimento=txtDtNascimento "
    "idade=txtIdadePessoa Ano(s)=cmbTipoIdade profissao=txtProfissPessoa ender=txtEnderPessoa cidade=txtCidadeResPessoa "
    "uf=txtEstadoResPessoa conjuge=txtNoConjuge";
static const QString ausencia = "a Ausência", emancipacao = "a Emancipação", interdicao = "a Interdição";
static const QString tCasamento = "a Transcrição de Casamento", tNascimento = "a Transcrição de Nascimento";

QList<Entrega> entregasDeNascimento()
{
    using enum Entrega::Papel;
    return {
        {"NAMÃE", "", "frmNascimento", Mulher, maeNA},
        {"NAPAI", "", "frmNascimento", Homem, paiNA},
        {"NA", "Nascimento", "frmNascimento", Irmao, para("", maeNA, "mae.") + ' ' + para("", paiNA, "pai.")},
        {"NOIVO", "o Noivo", "frmCasamento", Homem,
         comPais(para("Noivo", noivoCA) + " =txtNomeAdotadoNoivo", para("PaiNoivo", genitorCA) + " nascimento=mskDtNasciPais(1)",
                 para("MaeNoivo", genitorCA) + " nascimento=mskDtNasciPais(2)")},
        {"NOIVO", "", "frmComunicNoivo", Homem,
         para("Noivo", comunica) + para("Noivo(0)", cartorioNA) + para("Noivo(1)", cartorioCA) +
             "termo=RegNasciNoivo(0) folha=FolhaNasciNoivo(0) registro=dtRegNasci(0)",
         "NASC_NOIVO"},
        {"NOIVA", "a Noiva", "frmCasamento", Mulher,
         comPais(para("Noiva", noivoCA) + " =txtNomeAdotado", para("PaiNoiva", genitorCA) + " nascimento=mskDtNasciPais(3)",
                 para("MaeNoiva", genitorCA) + " nascimento=mskDtNasciPais(4)")},
        {"NOIVA", "", "frmComunicNoiva", Mulher,
         para("Noiva", comunica) + para("Noiva(1)", cartorioNA) + para("Noiva(2)", cartorioCA) +
             "termo=NuRegNoiva(0) folha=NuFolhaNasciNoiva(0) registro=dtRegNasci(1)",
         "NASC_NOIVA"},
        {"OBI", "Óbito", "frmObito", Registrado, comPais(falecido, para("Pai", genitorOB), para("Mae", genitorOB)), "NASC_OBITO"},

        {"AVBNO", "", "frmAverbacoes", Registrado,
         "id=txtIdNaNoivo termo=txtTermoNaNoivo livro=txtLivroNaNoivo folha=txtFolhaNaNoivo"},
        {"AVBNA", "", "frmAverbacoes", Registrado,
         "id=txtIdNaNoiva termo=txtTermoNaNoiva livro=txtLivroNaNoiva folha=txtFolhaNaNoiva"},
        {"AVBNAS", "", "frmAverbacoes", Registrado,
         "id=txtIdNa termo=txtTermoNa livro=txtLivroNa folha=txtFolhaNa final=txtSexoOA nome=txtNoPessoaNa"},
        {"Pedido", "", "frmPedidos", Registrado,
         "id=txtIdTipo termo=txtNuTermo livro=txtNuLivro folha=txtNuFolha nome=txtNome conjuge=txtConjuge"},
        {"RUTSELO", "", "frmManutencaoSelos", Registrado, "termo=txtNuTermo1 livro=txtNuLivro1 folha=txtNuFolha1"},

        {"ANAS", ausencia, "frmLivroE_Ausencia", Registrado,
         comPais(pessoaE + " brasileiro=txtNacAusente nacional=txtNacAusente", paiCpf, maeCpf)},
        {"ENAS", emancipacao, "frmLivroE_Emancipacao", Registrado, comPais(pessoaE, paiCpf, maeCpf)},
        {"INAS", interdicao, "frmLivroE_Interdicao", Registrado,
         comPais(pessoaE + " brasileiro=txtNacInterdicao nacional=txtNacInterdicao", paiCpf2, maeCpf)},
        {"AUSPAI", ausencia, "frmLivroE_Ausencia", Homem, paiCpf},
        {"AUSMAE", ausencia, "frmLivroE_Ausencia", Mulher, maeCpf},
        {"EMAPAI", emancipacao, "frmLivroE_Emancipacao", Homem, paiCpf},
        {"EMAMAE", emancipacao, "frmLivroE_Emancipacao", Mulher, maeCpf},
        {"INTPAI", interdicao, "frmLivroE_Interdicao", Homem, paiCpf2},
        {"INTMAE", interdicao, "frmLivroE_Interdicao", Mulher, maeCpf},

        {"TCHO", tCasamento, "frmLivroE_TranscricaoCasamento", Homem, para("Noivo", noivoTC) + " =txtNumCPF1"},
        {"TCMU", tCasamento, "frmLivroE_TranscricaoCasamento", Mulher, para("Noiva", noivoTC) + " =txtNumCPF2"},
        {"TN", tNascimento, "frmLivroE_Transcricao_Nascimento", Registrado, comPais(registradoTN, paiTN, maeTN)},
        {"TNPAI", tNascimento, "frmLivroE_Transcricao_Nascimento", Homem, paiTN},
        {"TNMAE", tNascimento, "frmLivroE_Transcricao_Nascimento", Mulher, maeTN},
        {"TONAS", "a Transcrição de Óbito", "frmLivroE_TranscricaoObito", Registrado, comPais(falecidoTO, paiE, maeE)},
        {"TOPAI", "", "frmLivroE_TranscricaoObito", Homem, paiE + " estrangeiro=txtNacionalPai"},
        {"TOMAE", "", "frmLivroE_TranscricaoObito", Mulher, maeE + " estrangeiro=txtNacionalMae"},
        {"TONNAS", "a Transcrição de Opções de Nacionalidade", "frmLivroE_TranscricaoOpcoesNacionalidade", Registrado,
         "nome=txtNoOptante conjuge=txtNoConjuge pai.nome=txtPaiOptante mae.nome=txtMaeOptante"},
    };
}

struct Par {
    QString valor, nome; ///< of a control or column
};
static QList<Par> pares(const QString &lista)
{
    QList<Par> r;
    for (const QString &par : lista.split(' ')) r << Par{par.section('=', 0, 0), par.section('=', 1)};
    return r;
}

static QString palavra(QString forma, bool feminino) { return forma.replace('%', feminino ? 'a' : 'o'); }

/// What the birth says of its people. What it leaves empty is missing, but for the names: then there is no such parent.
static QVariantMap valoresDe(const Nascimento &n, Entrega::Papel papel)
{
    QVariantMap v{{"tipo", "NA"}, {"nome", ""}, {"cartorio", ""}}; // our own office is written afterwards, if it is known
    const QVariantMap &na = n.tabelas["NASCIMENTO"], &pais = n.tabelas["NA_PAIS"], &testemunhas = n.tabelas["NA_TESTEMUNHA"];
    const bool completo = !na["tela"].toInt(); // else nobody was asked for more than a few fields
    const auto copia = [&](const char *tabela, const QString &colunas) {
        for (const auto &[valor, coluna] : pares(colunas)) {
            const QVariant c = n.tabelas[tabela].value(coluna);
            const QString texto = c.typeId() == QMetaType::QString ? c.toString().trimmed()
                                  : c.canConvert<QDate>()          ? textoData(c.toDate())
                                                                   : c.toString();
            if (!texto.isEmpty() || (completo && valor.endsWith(".nome") && !c.isNull())) v[valor] = texto;
        }
    };
    copia("NASCIMENTO", "id=ID termo=cd_registro livro=nu_livro folha=nu_folha registro=dt_registro nome=no_pessoa "
                        "nascimento=dt_nascimento hora=ho_nascimento natural=no_cidade ufNatural=no_estado local=no_local "
                        "distrito=NO_DISTRITO_NA_PESSOA");
    copia("NA_AVOS", "pai.pai.nome=no_pai_pai pai.mae.nome=no_mae_pai mae.pai.nome=no_pai_mae mae.mae.nome=no_mae_mae");
    copia("NA_DECLARANTE", "declarante=no_nome");
    QStringList nomes{testemunhas["nome_1"].toString().trimmed(), testemunhas["nome_2"].toString().trimmed()};
    nomes.removeAll("");
    if (!nomes.isEmpty()) v["compareceu"] = nomes.join(" / ");

    const auto escolhido = [&](const QString &valor, const QString &coluna, const QStringList &opcoes) {
        const QVariant i = pais[coluna];
        const QString opcao = completo && !i.isNull() ? opcoes.value(i.toInt()) : QString();
        if (!opcao.isEmpty()) v[valor] = palavra(opcao, valor.startsWith("mae"));
    };
    for (const QString quem : {"pai", "mae"}) {
        copia("NA_PAIS", para(quem,
                              "nome=no_% nascimento=dt_nasci_% profissao=no_profiss_% natural=no_natural_% ufNatural=no_estado_% "
                              "nacional=no_nac_% ender=no_ender_% cidade=no_cidade_ender_% uf=no_uf_ender_%",
                              quem + '.'));
        escolhido(quem + ".estcivil", "cd_estcivil_" + quem,
                  {"casad%", "desquitad%", "divorciad%", "viúv%", "solteir%", "separad% judicialmente"});
        if (papel != Entrega::Irmao) continue; // what follows is nearly always true for the next child, too
        copia("NA_PAIS", para(quem, "falecido=fa_% tel=no_tel_% cep=no_cep_%", quem + '.'));
        copia("NA_AVOS", para(quem, "pai.falecido=fa_pai_% mae.falecido=fa_mae_%", quem + '.'));
        escolhido(quem + ".grau", "cd_grau_" + quem,
                  {"Ignorado", "Analfabet%", "1ºGrau Completo", "1ºGrau Incompleto", "2ºGrau Completo", "2ºGrau Incompleto",
                   "Superior", "Superior Incompleto"});
    }
    if (const QString casados = pais["cd_casados"].toString().trimmed(); !casados.isEmpty())
        v["mae.casados"] = casados == "S" ? "Sim" : casados == "N" ? "Não" : "";

    const QVariant sexo = na["cd_sexo"];
    const bool feminino = papel == Entrega::Mulher || (papel != Entrega::Homem && sexo == 1);
    const bool sabido = feminino || papel == Entrega::Homem || (!sexo.isNull() && sexo == 0);
    if (!sexo.isNull()) v["sexo"] = !sabido ? "" : feminino ? "Feminino" : "Masculino";
    if (sabido) v["estcivil"] = palavra("solteir%", feminino);
    v["final"] = palavra("%", feminino);

    // Of the nationality a birth knows only the country. Some windows leave a foreigner's to the clerk, some show the country.
    const QString terra = na["no_pais"].toString().trimmed();
    if (!terra.compare("Brasil", Qt::CaseInsensitive)) {
        v["brasileiro"] = sabido ? palavra("Brasileir%", feminino) : terra;
        v["brasileira"] = "Brasileira"; // the nationality, whatever the sex
    } else if (!terra.isEmpty()) {
        if (papel != Entrega::Registrado) v["brasileiro"] = "";
        v["estrangeiro"] = terra;
    }
    return v;
}

/// Ages count at the event that the window registers; until its date is typed, and in the other windows, today.
/// A date with unknown parts gives none.
static QDate diaDasIdades(const clsJanela *janela)
{
    static const QMap<QString, QString> datas{{"frmNascimento", "mskDtNascimento"},
                                              {"frmCasamento", "txtDtProcesso"},
                                              {"frmObito", "txtDtFalecimento"},
                                              {"frmLivroE_TranscricaoObito", "txtDtFalecimento"}};
    const auto *data = janela->findChild<ctlMascara *>(datas.value(janela->objectName(), "-"));
    return data && !data->vazio() ? leData(data->texto()) : Estacao::hoje();
}

static bool mesmoTexto(const QString &a, const QString &b)
{
    return !semAcentos(a).trimmed().compare(semAcentos(b).trimmed(), Qt::CaseInsensitive);
}

static void preenche(clsJanela *janela, const QString &lista, QVariantMap valores)
{
    for (const QString quem : {"", "pai.", "mae."}) {
        const QDate nascimento = leData(valores.value(quem + "nascimento").toString());
        const int idade = Functions::CalculaIdade(nascimento, diaDasIdades(janela));
        if (idade <= 0) continue; // unknown, or a baby's, which is not counted in years
        valores[quem + "idade"] = QString::number(idade);
        for (const char *unidade : {"anos", "Ano(s)"}) valores[quem + unidade] = unidade; // as the two death windows call it
    }

    struct Campo {
        QString valor;
        QWidget *controle;
    };
    QList<Campo> campos;
    for (const auto &[valor, nome] : pares(lista)) {
        auto *controle = janela->findChild<QWidget *>(nome);
        garante(controle, qPrintable("no control " + nome));
        if (controle) campos << Campo{valor, controle};
    }

    // Nothing of another person may stay beside the new name. Of the same one the clerk may have typed more than the record has.
    for (const auto &[valor, controle] : campos) {
        if (controle != campos[0].controle && !valor.endsWith(".nome")) continue;
        const QString antes = textoDe(controle).trimmed(), quem = valor.left(valor.lastIndexOf('.') + 1);
        if (antes.isEmpty() || !valores.contains(valor) || mesmoTexto(antes, valores[valor].toString())) continue;
        for (const Campo &c : campos)
            if (c.valor.left(quem.size()) == quem) escreve(c.controle, "");
    }

    QHash<QWidget *, QString> digitado;
    for (const Campo &c : campos) digitado[c.controle] = textoDe(c.controle);
    for (const auto &[valor, controle] : campos) {
        if (!valores.contains(valor)) continue;
        const QString texto = valores[valor].toString();
        const auto *data = qobject_cast<ctlMascara *>(controle);
        if (data && data->mascara() == "##/##/####" && !leData(texto).isValid()) continue; // no room for "IG"
        escreve(controle, texto);
        digitado.remove(controle);
    }
    for (const auto &[controle, texto] : digitado.asKeyValueRange()) // the window may have drawn conclusions from the sex
        if (textoDe(controle) != texto) escreve(controle, texto);
}

bool entregaNascimento(const QString &codigo, qint64 id)
{
    QList<Entrega> entregas = entregasDeNascimento();
    entregas.removeIf([&](const Entrega &e) { return e.codigo != codigo; });
    if (entregas.isEmpty() || !carregada(entregas[0].janela)) return true;
    const Entrega &primeira = entregas[0];
    if (!primeira.pergunta.isEmpty() && !pergunta("Confirma estas informações para " + primeira.pergunta + '?'))
        return primeira.janela.startsWith("frmLivroE_");
    const Nascimento n = leNascimento(id);
    if (!n.id) {
        mensagem("Registro não encontrado!!", Icone::Critico);
        return false;
    }
    const QVariantMap valores = valoresDe(n, primeira.papel);
    for (const Entrega &e : entregas) {
        const auto destino = janela(e.janela);
        if (!destino) continue;
        destino->aoReceber(codigo, valores);
        preenche(destino.get(), e.campos, valores);
        if (!e.cartorio.isEmpty()) entregaCartorio(e.cartorio, cartorio(cartorioProprio()));
    }
    return true;
}
