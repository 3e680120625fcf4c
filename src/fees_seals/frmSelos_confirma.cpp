#include "cash/frmParcelamento.h"
#include "cash/frmPedidos.h"
#include "core/Functions.h"
#include "core/recusa.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "fees_seals/frmEstampaSelos.h"
#include "fees_seals/frmSelos.h"
#include "fees_seals/frmSelosTipoCertidao.h"
#include "platform/Estacao.h"

Cobranca frmSelos::cobranca() const
{
    Cobranca c;
    escolha.entrega(c);
    c.termo = txtNuTermo->texto().trimmed();
    c.livro = txtNuLivro->texto().trimmed();
    c.folha = txtNuFolha->texto().trimmed();
    c.observacao = txtObs->texto();
    c.dtRegistro = mskDtRegistro->data();
    c.dtLancto = mskDtLancto->data();
    c.id = registro.id;
    c.averbacao = registro.averbacao;
    c.tipoOrigem = int(TipoAberturaSelo);
    if (c.ato) c.tipoEscolhido = TipoSelo(cmbTipoLote->indice());
    if (optSomenteDae->isChecked()) c.modo = Cobranca::SomenteDae;
    if (optSomenteSelo->isChecked()) c.modo = Cobranca::SomenteSelo;
    c.quantidade = txtQtde->value();
    c.clientes = notas.clientes;
    c.firmaTipo = notas.firmaTipo;
    c.reutiliza = notas.reutiliza;
    return c;
}

void frmSelos::confirma()
{
    Cobranca c = cobranca();
    if (optIndividual->isChecked() && txtCodAto->texto().isEmpty())
        return avisaNoCampo("Não foi informado nenhum ato.", txtCodAto);
    if (optGrupo->isChecked() && txtCodGrupo->texto().isEmpty())
        return avisaNoCampo("Não foi informado nenhum grupo de atos.", txtCodGrupo);
    if (escolha.descricao().isEmpty()) return escolha.procura(); // typed, but not found among the acts of this service
    if (!escolha.fnVerificaValorRef()) {
        mensagem("Favor preencher o campo Valor de Referência corretamente!", Icone::Nenhum);
        txtValorRef->setEnabled(true);
        return foca(txtValorRef);
    }
    if (c.gratuito && cboAtosGratuitos->texto().isEmpty())
        return avisaNoCampo("Não foi informada a observação do ato gratuito.", cboAtosGratuitos);
    if (!c.notas && (c.ato == atoCertidaoGratuita || c.grupo == grupoCertidaoGratuita)) {
        c.tipoCertidao = frmSelosTipoCertidao::TipoCertidao(registro.registrado.tipo == TipoRegistro::Obito, this);
        if (c.tipoCertidao.isEmpty()) return;
    }
    if (registro.processo && !c.notas && !aplicaRegrasDoProcesso(*registro.processo, c)) return;
    if (!c.dtLancto.isValid()) foca(mskDtLancto);
    if (const QString motivo = c.impedimento(); !motivo.isEmpty()) return mensagem(motivo, Icone::Critico);
    if (const QStringList atos = c.semValor();
        !atos.isEmpty() && !pergunta("Sem valor na tabela: " + atos.join(", ") + ". Registrar mesmo assim?", Padrao::Nao))
        return;
    if (!pergunta("Confirma o Lançamento?")) return;
    frmParcelamento::Recebido recebido;
    if (const qint64 total = c.valor().total; total > 0)
        recebido = frmParcelamento::recebe({total, c.dtLancto, c.observacao}, this);
    c.parcelas = recebido.parcelas;
    if (!c.grava()) return;
    if (recebido.parcelado) mensagem("O Parcelamento foi registrado no caixa com sucesso!");

    feita = c;
    F_bolConfirmou = true;

    mostraSelos();
    cmdAtivaSelos->setEnabled(false);
    mensagem(c.reutiliza.isEmpty() ? QString("Ativação feita com sucesso !")
                                   : "O Selo " + c.reutiliza[0].numero + " foi reutilizado com sucesso !");
    if (pergunta("Deseja emitir o Recibo?")) frmPedidos::aposCobranca(c, registro.registrado, this);
}

void frmSelos::mostraSelos()
{
    const auto doTipo = std::ranges::find(tipos, feita.tipoSelo(), &SelosDoTipo::tipo);
    if (doTipo == tipos.end() || feita.selos.isEmpty()) return;
    for (const Selo &selo : feita.selos) doTipo->lista->acrescenta(selo.numero);
    doTipo->quantos->setText(comZeros(feita.selos.size(), 2));
    lblSeq->setText(QString::number(feita.selos[0].lote));
    lblAno->setText(feita.selos[0].ano);
}

void frmSelos::geraEstampa()
{
    if (!lstCertidao->count())
        return mensagem("Não existem selos cadastrados. Favor confirmar o registro do ato antes de gerar a estampa!",
                        Icone::Nenhum);
    const int qual = std::max(0, lstCertidao->indice());
    lstCertidao->setIndice(qual);
    frmEstampaSelos::mostraEstampa(feita.selos[qual].codigo(), taxasDoSelo(feita.selos[qual]), this);
}
