#include "startup/frmControle.h"
#include "core/Senhas.h"
#include "core/records/ligacao.h"
#include "core/windows/recusa.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "startup/frmControleBrowse.h"
#include <QApplication>

static const struct {
    const char *nome, *chave, *existe, *titulo;
} tabelas[] = {{"SISTEMA_GRUPO", "cd_grupo", "Existe um Grupo Cadastrado com este código", "Inclusão de Grupos"},
               {"SISTEMA_USUARIO", "no_login", "Já existe um usuário com este nome", "Inclusão de Usuários"},
               {"SISTEMA_PERMISSOES", "cd_grupo", "Existe este Grupo Cadastrado nas permissões. ", "Inclusão de Permissões"}};

frmControle::frmControle()
    : clsJanela("frmControle", "Controle de Acesso"),
      m_direitos({{{"na_incluinovo", chkNaIncluiNovo, "Inclusão de novos registros"},
                   {"na_alteraregistros", chkNaAlteraRegistro, "Altera número do registro, página e lado da folha"},
                   {"na_imprilivro", chkNaImpriLivro, "Imprime Livro"},
                   {"na_impricertidao", chkNaImpriCertidao, "Imprime Certidão"},
                   {"na_geralog", chkNaGeraLog, "Gera arquivo de Histórico"},
                   {"na_cancela", chkNaCancela, "Cancela e Exclui Registros"}},
                  {{"ca_incluinovo", chkCaIncluiNovo, "Inclusão de novos registros"},
                   {"ca_efetiva", chkCaEfetiva, "Realiza Casamento"},
                   {"ca_valida", chkCaValida, "Valida Nº Edital/Feitos"},
                   {"ca_imprilivro", chkCaImpriLivro, "Imprime Livro"},
                   {"ca_impricertidao", chkCaImpriCertidao, "Imprime Certidão"},
                   {"ca_alteraregistros", chkCaAlteraRegistro, "Altera número do registro e página"},
                   {"ca_geralog", chkCaGeraLog, "Gera arquivo de Histórico"},
                   {"ca_cancela", chkCaCancela, "Cancela e Exclui Registros"},
                   {"ca_inclui2via", chkIncluiCa2Via, "Inclui 2ª  Via"},
                   {"ca_altera2via", chkAlteraCa2Via, "Altera Dados da 2ª  Via"}},
                  {{"ob_incluinovo", chkObIncluiNovo, "Inclusão de novos registros"},
                   {"ob_alteraregistro", chkObAlteraRegistro, "Altera número do registro, página e lado da folha"},
                   {"ob_imprilivro", chkObImpriLivro, "Imprime Livro"},
                   {"ob_impricertidao", chkObImpriCertidao, "Imprime Certidão"},
                   {"ob_geralog", chkObGeraLog, "Gera arquivo de Histórico"},
                   {"ob_cancela", chkObCancela, "Cancela e Exclui Registros"}},
                  {{"si_criausuario", chkSiCriaUsuarios, "Criar e alterar usuários e permissões"},
                   {"si_lancaautomatico", chkLancaAutomatico, "Permite lançamentos automáticos"},
                   {"si_paramglobal", chkAlteraParamGlobal, "Altera Parâmetros Globais"},
                   {"si_limpabloqueio", chkLimpaBloqueio, "Permite limpar tabelas de Bloqueio"},
                   {"si_visualizahistorico", chkVisualizaHistorico, "Permite visualizar lançamentos do histórico"},
                   {"si_modfinanceiro", chkModFinanceiro, "Permite acessar módulo Financeiro"},
                   {"si_geraibge", chkGeraIbge, "Gera arquivos para IBGE"}}})
{
    txtCodGrupo->setMaxLength(3);
    txtNomeGrupo->setMaxLength(50);
    txtNomeLogin->setMaxLength(30);
    txtNomeCompleto->setMaxLength(50);
    txtGrupoPermiss->setMaxLength(3);
    for (ctlTexto *senha : {txtSenha1, txtSenha2}) {
        senha->largura(20);
        senha->senha('*');
    }
    cmdInclui->setText("&Incluir");
    cmdConfirma->setText("&Confirmar");
    cmdExclui->setText("&Excluir");
    cmdVisualiza->setText("&Visualizar");
    cmdCancela->setText("&Cancelar");
    Command1->setText("&Fechar");

    abas(ssAbaPermissoes, {{"Nascimento", montaDireitos(Nascimento)},
                           {"Casamento", montaDireitos(Casamento)},
                           {"Óbito", montaDireitos(Obito)},
                           {"Sistema", montaDireitos(Sistema)}});
    abas(ssTabControle, {{"Grupos", coluna({ficha({{"Código do Grupo", txtCodGrupo}, {"Nome do Grupo", txtNomeGrupo}}), mola()})},
                         {"Usuários", coluna({ficha({{"Nome de Login", txtNomeLogin},
                                                     {"Nome completo", txtNomeCompleto},
                                                     {"Senha", txtSenha1},
                                                     {"Confirme a senha", txtSenha2},
                                                     {"Grupo", cmbGrupo}}),
                                              mola()})},
                         {"Permissões", coluna({ficha({{"Grupo", txtGrupoPermiss}}), ssAbaPermissoes})}});
    monta(coluna({ssTabControle, botoes({cmdInclui, cmdConfirma, cmdExclui, cmdVisualiza, cmdCancela, Command1})}));

    ao(ssTabControle, [this] { carregaGrupos(); });
    aoEntrar(cmbGrupo, [this] { ConfereSenha(); });
    ao(cmdInclui, [this] { comecaInclusao(); });
    ao(cmdVisualiza, [this] { visualiza(); });
    ao(cmdConfirma, [this] { confirma(); });
    ao(cmdExclui, [this] { exclui(); });
    ao(cmdCancela, [this] { muda(Consulta); });
    ao(Command1, [this] { descarrega(); });
}

QLayout *frmControle::montaDireitos(AbaDireitos pagina)
{
    QList<Item> caixas;
    for (const Direito &d : m_direitos[pagina]) {
        d.caixa->setText(d.legenda);
        caixas << d.caixa;
    }
    return coluna(caixas << mola());
}

void frmControle::muda(Modo modo)
{
    m_modo = modo;
    if (modo == Consulta) {
        for (QWidget *campo : campos()) escreve(campo, "");
        if (aba() == Permissoes)
            for (QCheckBox *caixa : findChildren<QCheckBox *>()) caixa->setChecked(false);
    }
    for (const auto &pagina : m_campos)
        for (QWidget *campo : pagina) campo->setEnabled(modo == Inclusao || (modo == Alteracao && campo != pagina[0]));
    for (ctlTexto *senha : {txtSenha1, txtSenha2}) senha->setPlaceholderText(modo == Alteracao ? "a mesma" : "");
    for (int i = 0; i < ssTabControle->count(); ++i) ssTabControle->setTabEnabled(i, modo == Consulta || i == aba());
    cmdInclui->setEnabled(modo == Consulta);
    cmdVisualiza->setEnabled(modo != Alteracao);
    cmdConfirma->setEnabled(modo != Consulta);
    cmdExclui->setEnabled(modo == Alteracao);
}

void frmControle::carregaGrupos()
{
    if (aba() != Usuarios) return;
    clsBaseRc base(Banco::RC);
    cmbGrupo->limpa();
    for (const auto &grupo : base.Executa("SELECT cd_grupo FROM SISTEMA_GRUPO")) cmbGrupo->acrescenta(grupo["cd_grupo"]);
}

void frmControle::recebe(const clsRegistros &linha)
{
    switch (aba()) {
    case Grupos:
        txtCodGrupo->setText(linha["cd_grupo"]);
        txtNomeGrupo->setText(linha["no_grupo"]);
        break;
    case Usuarios:
        txtNomeLogin->setText(linha["no_login"]);
        txtNomeCompleto->setText(linha["no_completo"]);
        for (ctlTexto *senha : {txtSenha1, txtSenha2}) senha->clear(); // what stands there was typed for another user
        cmbGrupo->setTexto(linha["cd_grupo"]);
        break;
    case Permissoes:
        txtGrupoPermiss->setText(linha["cd_grupo"]);
        for (const auto &pagina : m_direitos)
            for (const Direito &d : pagina) d.caixa->setChecked(linha[d.coluna] == "S");
    }
}

void frmControle::comecaInclusao()
{
    carregaGrupos();
    muda(Inclusao);
    foca(campos()[0]);
}

void frmControle::visualiza()
{
    const auto lista = janela<frmControleBrowse>();
    lista->mostraModal(this);
    if (!lista->escolheu) return muda(Consulta);
    muda(Alteracao);
    m_antes = linha();
    if (aba() != Permissoes) foca(campos()[1]);
}

bool frmControle::recusa(const QString &motivo, const QString &titulo, Icone icone, QWidget *controle)
{
    mensagem(motivo, icone, titulo);
    voltaFoco(controle);
    return false;
}

bool frmControle::ConfereSenha()
{
    return txtSenha2->texto() == txtSenha1->texto() ||
           recusa("Senha digitada incorretamente, digite novamente!", "Digitação de senha", Icone::Informacao, txtSenha2);
}

bool frmControle::valida()
{
    const QList<QWidget *> &todos = campos();
    const bool falta = std::any_of(todos.begin(), todos.end(), [](QWidget *campo) { return textoDe(campo).trimmed().isEmpty(); });
    if (falta && m_modo == Inclusao)
        return recusa(aba() == Permissoes ? "Campo do Grupo em branco" : "Existem campos em branco", "Confirmação não executada",
                      Icone::Critico, todos[0]);
    if (falta && aba() == Grupos) return recusa("Campos em branco!", "Alteração não executada", Icone::Informacao, todos[1]);
    return aba() != Usuarios || ConfereSenha();
}

QVariantMap frmControle::linha() const
{
    QVariantMap r;
    switch (aba()) {
    case Grupos: return {{"cd_grupo", txtCodGrupo->texto().trimmed()}, {"no_grupo", txtNomeGrupo->texto().trimmed()}};
    case Usuarios:
        r = {{"no_login", txtNomeLogin->texto().trimmed()}, {"no_completo", txtNomeCompleto->texto().trimmed()}};
        if (!txtSenha1->texto().trimmed().isEmpty()) r["cd_senha"] = Senhas::cifra(txtSenha1->texto());
        if (cmbGrupo->indice() >= 0) r["cd_grupo"] = cmbGrupo->texto(); // a stored group that the list lacks is left as it is
        if (m_modo == Inclusao) r["dt_inclusao"] = Estacao::hoje();
        return r;
    default:
        r = {{"cd_grupo", txtGrupoPermiss->texto().trimmed()}};
        for (const auto &pagina : m_direitos)
            for (const Direito &d : pagina) r[d.coluna] = textoDe(d.caixa);
        return r;
    }
}

QVariantMap frmControle::chave() const { return {{tabelas[aba()].chave, textoDe(campos()[0]).trimmed()}}; }

std::optional<bool> frmControle::grava(const std::function<bool()> &escreve)
{
    clsBaseRc base(Banco::RC);
    const auto quemCriaUsuarios = [&] {
        return base.Executa("SELECT count(*) AS grupos, count(no_login) AS usuarios FROM SISTEMA_PERMISSOES p "
                            "LEFT JOIN SISTEMA_USUARIO u ON u.cd_grupo = p.cd_grupo COLLATE PT WHERE trim(si_criausuario) = 'S'");
    };
    {
        clsTransacao t({Banco::RC});
        const bool havia = quemCriaUsuarios()["usuarios"].toInt();
        const bool escreveu = escreve();
        if (!t.aberta()) return {};
        // A right that a group holds needs somebody who has it: else nobody could ever open this window again.
        const clsRegistros agora = quemCriaUsuarios();
        if (agora["usuarios"].toInt() || !(havia || agora["grupos"].toInt()))
            return t.grava() ? std::optional(escreveu) : std::nullopt;
    }
    mensagem("Ao menos um usuário deve ter a permissão \"Criar e alterar usuários e permissões\". Nada foi gravado.",
             Icone::Critico);
    return {};
}

bool frmControle::inclui(const QVariantMap &linha)
{
    const auto &tabela = tabelas[aba()];
    clsBaseRc base(Banco::RC);
    const QString existe = QString("SELECT 1 FROM %1 WHERE %2 = ? COLLATE PT").arg(tabela.nome, tabela.chave);
    return !base.Executa(existe, {linha[tabela.chave]}).RecordCount() && incluiLinha(tabela.nome, linha);
}

bool frmControle::altera(const QVariantMap &linha)
{
    if (aba() == Permissoes) {
        // A right that was never given shows no tick, but its empty column refuses nothing.
        QStringList direitos;
        for (const auto &pagina : m_direitos)
            for (const Direito &d : pagina)
                direitos << QString("%1 = CASE trim(%1) WHEN 'S' THEN 'S' ELSE 'N' END").arg(d.coluna);
        clsBaseRc(Banco::RC).ExeCommand("UPDATE SISTEMA_PERMISSOES SET " + direitos.join(", ") + " WHERE cd_grupo = ? COLLATE PT",
                                        chave().values());
    }
    return alteraLinha(tabelas[aba()].nome, chave(), m_antes, linha);
}

void frmControle::confirma()
{
    if (!clsBaseRc(Banco::RC).Conecta()) {
        QApplication::beep();
        mensagem("Conexão inválida!!!", Icone::Critico, "Banco de Dados");
        return muda(Consulta);
    }
    if (!valida()) return;
    const bool novo = m_modo == Inclusao;
    const std::optional<bool> gravou = grava([&] { return novo ? inclui(linha()) : altera(linha()); });
    if (!gravou) return;
    if (*gravou) return muda(Consulta);
    if (novo)
        recusa(tabelas[aba()].existe, tabelas[aba()].titulo, Icone::Critico, campos()[0]);
    else
        mensagem(outroExcluiu, Icone::Critico);
}

void frmControle::exclui()
{
    if (pergunta("Confirma?", "Exclusão", Padrao::Nao)) {
        const QString sql = QString("DELETE FROM %1 WHERE %2 = ? COLLATE PT").arg(tabelas[aba()].nome, tabelas[aba()].chave);
        if (clsBaseRc(Banco::RC).Conecta())
            grava([&] { return clsBaseRc(Banco::RC).ExeCommand(sql, chave().values()) > 0; });
        else
            mensagem("Problemas para abrir banco de dados", Icone::Nenhum, "Exclusão de Grupos");
    }
    muda(Consulta);
}
