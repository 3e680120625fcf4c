#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "startup/frmSistema.h"

// clang-format off
QList<frmSistema::Grupo> frmSistema::contadores() const
{
    return {
        {"NA_SISTEMA", {{"nu_registro", txtNuRegistro, 10}, {"nu_livro", txtNuLivro}, {"nu_folha", txtNuFolha},
                        {"cd_frenteverso", cmbFrenteVerso}, {"modo_impre", cmbTipoImpressNA}, {"nu_folhas_livro", txtNuFolhas},
                        {"cd_posicao", txtNaPosicao}, {"nu_registros_folha", txtNuRegistrosFolha}}},
        {"CA_SISTEMA", {{"nu_registro", txtNuRegCa}, {"nu_livro", txtNuLivroCa}, {"nu_folha", txtNuFolhaCa},
                        {"cd_frenteverso", cmbFrenteVerso_CA}, {"modo_impre", cmbTipoImpressCA}, {"nu_folhas", txtFolhasLivroCA},
                        {"cd_posicao", txtPosicaoCA}, {"nu_registros_folha", txtRegFolhasCA}}},
        {"CA_SISTEMA", {{"nu_registro_cr", nuRegCR}, {"nu_livro_cr", nuLivroCR}, {"nu_folha_cr", nuFolhaCR},
                        {"cd_frenteverso_cr", cmbFrenteVersoCR}, {"modo_impre_cr", cmbTipoImpressCR}, {"nu_folhas_cr", nuFolhasCR},
                        {"cd_posicao_cr", txtPosicaoCR}, {"nu_registros_folha_cr", txtRegistrosFolhaCR}}},
        {"CA_SISTEMA", {{"nu_edital", txtNuEdital}, {"nu_livro_edital", txtNuLivroEdital}, {"nu_folha_edital", txtFolhaEdital},
                        {"cd_frenteverso_edital", cmbFrenteVersoLivroD}, {"modo_impre_edital", cmbTipoImpressEdital},
                        {"nu_folhas_edital", txtFolhasEdital}, {"cd_posicao_edital", txtPosicaoLivroD},
                        {"nu_registros_folha_edital", txtRegistrosFolhaLivroD}}},
        {"OB_SISTEMA", {{"nu_registro", txtNuRegOB, 10}, {"nu_livro", txtNuLivroOB}, {"nu_folha", txtNuFolhaOB},
                        {"cd_frenteverso", cmbLadoOB}, {"modo_impre", cmbTipoImpressOB}, {"nu_folhas_livro", txtNuFolhasOB},
                        {"cd_posicao", txtObPosicao}, {"nu_registros_folha", txtNuRegistrosFolhaOB}}},
        {"OB_SISTEMA", {{"nu_registro_nat", txtNuRegNat, 10}, {"nu_livro_nat", txtNuLivroNAT}, {"nu_folha_nat", txtNuFolhaNAT},
                        {"cd_frenteverso_nat", cmbLadoNAT}, {"modo_impre_nat", cmbTipoImpressNat},
                        {"nu_folhas_livro_nat", txtNuFolhasNAT}, {"cd_posicao_nat", txtNatPosicao},
                        {"nu_registros_folha_nat", txtNuRegistrosFolhaNAT}}},

        {"NA_SISTEMA", {{"cd_disp_testemunha", chkTestemunha}, {"cd_obs_testemunha", txtObsTestemunha, 420, 1},
                        {"cd_tela_simpli", cmbTelaSimpli}}},
        {"CA_SISTEMA", {{"nu_processo", txtNuProcesso}, {"menor_de_idade", txtMenor, 2}, {"reserva_selo", chkReservaSelo}}},
        {"OB_SISTEMA", {{"cd_ger_executiva", txtCdGerenciaExecutiva, 10, 1}, {"no_cartorio_sisobi", txtCartSISOBI, 70, 1}}},
    };
}
// clang-format on

QLayout *frmSistema::montaLivro(int livro, const QStringList &rotulos)
{
    const QStringList todos =
        rotulos + QStringList{"Lado", "Tipo Impressão", "Folhas por Livro", "Posição na Folha", "Registros por Folha"};
    const QList<Campo> &campos = m_grupos[livro].campos;
    static_cast<ctlCombo *>(campos[Lado].controle)->acrescenta(QStringList{"Frente", "Verso"});
    static_cast<ctlCombo *>(campos[Impressao].controle)->acrescenta(QStringList{"Frente/Verso", "Somente Frente"});
    QList<Rotulado> ficha;
    for (int i = 0; i < campos.size(); ++i) ficha << Rotulado(todos[i], campos[i].controle);
    return ::ficha(ficha, 4);
}

QLayout *frmSistema::montaNascimento()
{
    cmbTelaSimpli->acrescenta({"Não", "Sim"});
    chkTestemunha->setText("Verifica Dispensa de Testemunha");
    fraTestemunha->setTitle("Observação para testemunha dispensada");
    aoSair(txtNuLivro, [this] { txtNuLivro->setText(clsRotinas::StrZero(txtNuLivro->texto(), 4)); });
    aoEnter(txtNuRegistrosFolha, [this] { foca(txtNuProcesso); });
    ao(chkTestemunha, [this] { txtObsTestemunha->setEnabled(chkTestemunha->isChecked()); });
    return coluna({montaLivro(LivroA, {"Registro", "Número do Livro", "Número da Folha"}),
                   ficha({{"Tela Simplificada depois da pesquisa?", cmbTelaSimpli}}), chkTestemunha,
                   quadro(fraTestemunha, coluna({txtObsTestemunha})), mola()});
}

void frmSistema::recusa(const QString &motivo, QWidget *controle)
{
    if (vaiPara(cmdRetorna)) return;
    mensagem(motivo, Icone::Critico);
    voltaFoco(controle);
}

QLayout *frmSistema::montaCasamento()
{
    chkReservaSelo->setText("Reserva Selo na Habilitação");
    const auto registros = [this] {
        const int n = txtRegFolhasCA->texto().toInt();
        if (n == 1 || n == 2 || n == 4) return n;
        recusa("A posição deverá ser 1, 2 ou 4", txtRegFolhasCA);
        return 0;
    };
    aoSair(txtRegFolhasCA, registros);
    aoSair(txtPosicaoCA, [=, this] {
        const int n = registros(), posicao = txtPosicaoCA->texto().toInt();
        if (n && (posicao < 1 || posicao > n)) recusa("A posição está errada, digite corretamente !", txtPosicaoCA);
    });
    abas(ssAbasCa, {{"Livro B", montaLivro(LivroB)},
                    {"Livro B AUX", montaLivro(LivroBAux)},
                    {"Livro D", montaLivro(LivroD, {"Número  ", "Livro", "Folha"})}});
    return coluna(
        {linha({ficha({{"Número do Processo", txtNuProcesso}, {"Maioridade (anos)", txtMenor}}, 2), chkReservaSelo}), ssAbasCa});
}

QLayout *frmSistema::montaObito()
{
    static const QRegularExpression pontos("[.,]");
    aoSair(txtCdGerenciaExecutiva, [this] { txtCdGerenciaExecutiva->setText(txtCdGerenciaExecutiva->texto().remove(pontos)); });
    abas(ssAbasOb,
         {{"Livro C", montaLivro(LivroC)},
          {"Livro C AUX", montaLivro(LivroCAux)},
          {"Parâmetros do SISOBI",
           ficha({{"Código da Gerência Executiva", txtCdGerenciaExecutiva}, {"Nome Cartório", txtCartSISOBI}})},
          {"TRE", coluna({quadro("Dados para Relatórios do TRE", ficha({{"Código da Zona Eleitoral", txtCdZonaEleitoral},
                                                                        {"Nome da Zona Eleitoral", txtNoZonaEleitoral}}))})}});
    return coluna({ssAbasOb});
}

QString frmSistema::Valida() const
{
    const auto numero = [](const QWidget *campo) { return Functions::Valor(textoDe(campo)); };
    QStringList erros;
    const auto confere = [&](bool errado, const QString &erro) {
        if (errado) erros << erro;
    };
    confere(txtNoCartorio->texto().trimmed().isEmpty(), "Nome do cartório está em branco !!!");
    const QString modelos = txtCaminhoEditor->texto().trimmed(); // on the office's drive, for all workstations
    const bool gravado = modelos == m_grupos.last().linha["NO_CAMINHO_MODELO"].trimmed(); // maybe where it has another letter
    const bool comUnidade = modelos.mid(1, 1) == u":";
    confere(!gravado && comUnidade && modelos.left(1).toUpper() != clsBaseRc::DriveRede().toUpper(),
            "Informe um caminho válido.");
    confere(!numero(txtNuRegistro), "O próximo registro não pode ser zero!");
    confere(!numero(txtNuProcesso), "O número do processo não pode ser zero!");
    confere(!numero(txtNuLivro), "O Livro não pode ser zero!");
    confere(!numero(txtNuFolha), "A Folha não pode ser zero!");
    confere(cmbFrenteVerso->indice() < 0, "O lado da folha não pode ser branco!");
    confere(!numero(txtNuFolhas), "As Folhas por livro não podem ser igual zero!");

    static const struct {
        int livro;
        const char *registros, *ato, *frente, *verso;
    } series[] = {{LivroA, "Nascimento", "Nascimento", "O Lado Frente Nascimento somente aceita posição 1 ou 2.",
                   "O Lado Verso Nascimento aceita  somente posição 3 ou 4."},
                  {LivroC, "Óbito", "Óbito", "O Lado Frente do Óbito somente aceita posição 1 ou 2.",
                   "O Lado Verso do Óbito aceita somente posição 3 ou 4."},
                  {LivroCAux, "Óbito Fetal", "Natimorto", "O Lado Frente do Natimorto somente aceita posição 1 ou 2.",
                   "O Lado Verso do Natimorto aceita somente posição 3 ou 4."}};
    for (const auto &s : series) {
        const qint64 registros = numero(m_grupos[s.livro].campos[RegistrosFolha].controle);
        confere(registros < 1 || registros > 4, QString("Registros por folha no %1 está incorreto").arg(s.registros));
    }
    for (const auto &s : series) {
        const auto &campos = m_grupos[s.livro].campos;
        const qint64 registros = numero(campos[RegistrosFolha].controle), posicao = numero(campos[Posicao].controle);
        const QString lado = textoDe(campos[Lado].controle), impressao = textoDe(campos[Impressao].controle);
        confere(lado == "Frente" && posicao != 1 && posicao != 2, s.frente);
        confere(lado == "Verso" && posicao != 3 && posicao != 4, s.verso);
        confere(registros == 4 && impressao == "Somente Frente",
                QString("No %1, se for 4 registros por folha, o modo de impressão deverá ser Frente/Verso").arg(s.ato));
        confere(registros != 1 && registros != 2 && registros != 4,
                QString("O número de registros por folha no %1 deverá ser 1, 2 ou 4.").arg(s.ato));
        confere(
            registros == 1 && impressao == "Frente/Verso",
            QString("Se o número de registros por folha no %1 for 1, o Modo de Impressão deverá ser Somente Frente").arg(s.ato));
    }
    return erros.join('\n');
}
