#include "cash/frmParcelamento.h"
#include "core/Functions.h"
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
    c.averbacao = registro.quemChamou == "AVB";
    c.modo = optSomenteDae->isChecked()    ? Cobranca::SomenteDae
             : optSomenteSelo->isChecked() ? Cobranca::SomenteSelo
                                           : Cobranca::DaeESelo;
    c.quantidade = txtQtde->value();
    c.clientes = notas.clientes;
    c.firmaTipo = notas.firmaTipo;
    c.reutiliza = notas.reutiliza;
    return c;
}

void frmSelos::recusa(const QString &motivo, QWidget *controle)
{
    mensagem(motivo, Icone::Critico);
    foca(controle);
}

void frmSelos::confirma()
{
    Cobranca c = cobranca();
    if (optIndividual->isChecked() && txtCodAto->texto().isEmpty()) return recusa("Não foi informado nenhum ato.", txtCodAto);
    if (optGrupo->isChecked() && txtCodGrupo->texto().isEmpty())
        return recusa("Não foi informado nenhum grupo de atos.", txtCodGrupo);
    if (escolha.descricao().isEmpty()) return escolha.procura(); // typed, but not found among the acts of this service
    if (!escolha.fnVerificaValorRef()) {
        mensagem("Favor preencher o campo Valor de Referência corretamente!", Icone::Nenhum);
        txtValorRef->setEnabled(true);
        return foca(txtValorRef);
    }
    if (c.gratuito && cboAtosGratuitos->texto().isEmpty())
        return recusa("Não foi informada a observação do ato gratuito.", cboAtosGratuitos);
    if (!c.notas && (c.ato == 77 || c.grupo == 78)) {
        c.tipoCertidao = frmSelosTipoCertidao::TipoCertidao(this);
        if (c.tipoCertidao.isEmpty()) return;
    }
    if (!c.dtLancto.isValid()) foca(mskDtLancto);
    if (const QString motivo = c.impedimento(); !motivo.isEmpty()) return mensagem(motivo, Icone::Critico);
    if (const QStringList atos = c.semValor();
        !atos.isEmpty() && !pergunta("Sem valor na tabela: " + atos.join(", ") + ". Registrar mesmo assim?"))
        return;
    if (!pergunta("Confirma o Lançamento?")) return;
    const bool parcelado = c.valor().total > 0 && recebePagamento(c);
    if (!c.grava()) return;
    if (parcelado) mensagem("O Parcelamento foi registrado no caixa com sucesso!");

    feita = c;
    F_bolConfirmou = true;
    if (escolha.etiquetas) {
        SelosAtivados = c.selos;
        ClientesFirma = c.clientes;
    }
    mostraSelos();
    cmdAtivaSelos->setEnabled(false);
    mensagem(c.reutiliza.isEmpty() ? QString("Ativação feita com sucesso !")
                                   : "O Selo " + c.reutiliza[0].numero + " foi reutilizado com sucesso !");
}

bool frmSelos::recebePagamento(Cobranca &c)
{
    const auto caixa = nova<frmParcelamento>();
    caixa->Tag = objectName();
    caixa->txtValorTotal->setTexto(formataNumero(c.valor().total / 100.0));
    caixa->mskDtLancto->setData(c.dtLancto);
    caixa->mskDtVencto->setData(Estacao::hoje());
    caixa->txtObs->setText(c.observacao);
    caixa->mostraModal(this);
    c.parcelas = caixa->parcelas;
    return !c.parcelas.isEmpty() && caixa->cmbParcelamento->indice() == 1;
}

void frmSelos::mostraSelos()
{
    const int tipo = feita.tipoSelo();
    if (tipo < 1 || tipo > tipos.size() || feita.selos.isEmpty()) return;
    for (const Selo &selo : feita.selos) tipos[tipo - 1].lista->acrescenta(selo.numero);
    tipos[tipo - 1].quantos->setText(QString("%1").arg(feita.selos.size(), 2, 10, QChar('0')));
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
