#include "cash/frmPedidos.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "core/windows/recusa.h"
#include "fees_seals/frmEstampaSelos.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmSelos.h"
#include "fees_seals/frmSelosTipoCertidao.h"
#include "platform/Estacao.h"

Cobranca frmSelos::cobranca() const
{
    Cobranca cobrada;
    escolha.entrega(cobrada);
    cobrada.termo = txtNuTermo->texto().trimmed();
    cobrada.livro = txtNuLivro->texto().trimmed();
    cobrada.folha = txtNuFolha->texto().trimmed();
    cobrada.observacao = txtObs->texto();
    cobrada.dtRegistro = mskDtRegistro->data();
    cobrada.dtLancto = mskDtLancto->data();
    cobrada.id = registro.id;
    cobrada.averbacao = registro.averbacao;
    if (registro.registrado.tipo == TipoRegistro::Casamento && !registro.averbacao) cobrada.casamento = registro.id;
    cobrada.tipoOrigem = int(TipoAberturaSelo);
    if (cobrada.ato) cobrada.tipoEscolhido = TipoSelo(cmbTipoLote->indice());
    if (optSomenteDae->isChecked()) cobrada.modo = Cobranca::SomenteDae;
    if (optSomenteSelo->isChecked()) cobrada.modo = Cobranca::SomenteSelo;
    cobrada.quantidade = txtQtde->value();
    cobrada.clientes = notas.clientes;
    cobrada.firmaTipo = notas.firmaTipo;
    cobrada.reutiliza = notas.reutiliza;
    return cobrada;
}

bool frmSelos::confereEscolha()
{
    if (optIndividual->isChecked() && txtCodAto->texto().isEmpty()) return recusa("Não foi informado nenhum ato.", txtCodAto);
    if (optGrupo->isChecked() && txtCodGrupo->texto().isEmpty())
        return recusa("Não foi informado nenhum grupo de atos.", txtCodGrupo);
    if (escolha.descricao().isEmpty()) { // typed, but not found among the acts of this service
        escolha.procura();
        return false;
    }
    if (!escolha.fnVerificaValorRef()) {
        txtValorRef->setEnabled(true);
        return recusa("Favor preencher o campo Valor de Referência corretamente!", txtValorRef, Icone::Nenhum);
    }
    if (chkAtoGratuito->isChecked() && cboAtosGratuitos->texto().isEmpty())
        return recusa("Não foi informada a observação do ato gratuito.", cboAtosGratuitos);
    return true;
}

void frmSelos::mostraModo(const Cobranca &cobrada)
{
    const QMap<Cobranca::Modo, QRadioButton *> opcoes{
        {Cobranca::SomenteDae, optSomenteDae}, {Cobranca::SomenteSelo, optSomenteSelo}, {Cobranca::DaeESelo, optDaeEselo}};
    opcoes[cobrada.modo]->setChecked(true);
    escolha.mostraGratuidade(cobrada);
}

bool frmSelos::recebeEGrava(Cobranca &cobrada)
{
    if (!pergunta("Confirma o Lançamento?")) return false;
    std::optional recebido = frmParcelamento::Recebido();
    if (const qint64 total = cobrada.aReceber(); total > 0)
        recebido = frmParcelamento::recebe({total, cobrada.dtLancto, cobrada.observacao}, this);
    if (!recebido) return false;
    cobrada.parcelas = recebido->parcelas;
    if (!cobrada.grava()) return false;
    if (recebido->parcelado) mensagem("O Parcelamento foi registrado no caixa com sucesso!");
    return true;
}

void frmSelos::confirma()
{
    if (!confereEscolha()) return;
    Cobranca cobrada = cobranca();
    if (!cobrada.notas && (cobrada.ato == atoCertidaoGratuita || cobrada.grupo == grupoCertidaoGratuita)) {
        cobrada.tipoCertidao = frmSelosTipoCertidao::TipoCertidao(registro.registrado.tipo == TipoRegistro::Obito, this);
        if (cobrada.tipoCertidao.isEmpty()) return;
    }
    if (registro.processo && !cobrada.notas && !aplicaRegrasDoProcesso(*registro.processo, cobrada)) return;
    if (!cobrada.dtLancto.isValid()) foca(mskDtLancto);
    const Cobranca pedida = cobrada;
    if (!cobrada.confere()) return;
    mostraModo(cobrada);
    if (!recebeEGrava(cobrada)) return mostraModo(pedida); // the next act may be another one

    feita = cobrada;
    F_bolConfirmou = true;

    mostraSelos();
    cmdAtivaSelos->setEnabled(false);
    mensagem(cobrada.reutiliza.isEmpty() ? QString("Ativação feita com sucesso !")
                                         : "O Selo " + cobrada.reutiliza[0].numero + " foi reutilizado com sucesso !");
    const bool temRecibo = !cobrada.pedidos.ids.isEmpty() && !cobrada.aReceber();
    if (!temRecibo && pergunta("Deseja emitir o Recibo?")) frmPedidos::aposCobranca(cobrada, registro.registrado, this);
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
