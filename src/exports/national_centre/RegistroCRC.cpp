#include "exports/national_centre/RegistroCRC.h"
#include "core/Functions.h"
#include "core/campos.h"
#include "core/mdFuncoes.h"
#include "core/records/registro.h"
#include "platform/clsBaseRc.h"

CodigosCRC::CodigosCRC()
{
    // -2 stands for "other" in the list of professions: it is no code of the centre.
    const clsRegistros linhas =
        clsBaseRc(Banco::RC).Executa("SELECT no_profissao, codigo FROM SISTEMA_PROFISSAO WHERE codigo <> -2");
    for (const auto &linha : linhas) ocupacoes.insert(linha["no_profissao"].toLower(), linha["codigo"]);
    lidas = bool(linhas);
}

static QByteArray colunaDe(const char *coluna, const char *quem) { return QByteArray(coluna).replace('%', quem); }

QString RegistroCRC::operator[](const char *coluna) const { return campoDe(linha, colunaDe(coluna, quem)); }

bool RegistroCRC::nulo(const char *coluna) const { return linha.valor(colunaDe(coluna, quem)).isNull(); }

bool RegistroCRC::informado(const char *coluna) const { return !linha[colunaDe(coluna, quem)].trimmed().isEmpty(); }

int RegistroCRC::codigo(const char *coluna) const
{
    bool numero = false;
    const int valor = (*this)[coluna].toInt(&numero);
    return numero ? valor : -1;
}

QString RegistroCRC::data(const char *coluna) const { return (*this)[coluna].section(' ', 0, 0); }

QString RegistroCRC::limpo(const char *coluna) const { return mdFuncoes::LimpaNomeCRC((*this)[coluna], false); }

QString RegistroCRC::nome(const char *coluna, Letras letras) const
{
    const QString guardado = (*this)[coluna];
    return mdFuncoes::LimpaNomeCRC(letras == Maiusculas ? guardado.toUpper() : guardado, true);
}

QString RegistroCRC::nomeSeHa(const char *coluna, Letras letras) const
{
    return (*this)[coluna].isEmpty() ? QString() : nome(coluna, letras);
}

QString RegistroCRC::municipio(const char *cidade, const char *uf) const
{
    return codigos.municipios.sbBuscaCodMunicipio((*this)[cidade], (*this)[uf]);
}

QString RegistroCRC::ocupacao(const char *coluna) const
{
    const QString nome = (*this)[coluna];
    return nome.isEmpty() ? nome : codigos.ocupacoes.value(nome.toLower());
}

void escreveDocumento(Xml &xml, const DocumentoCRC &documento)
{
    xml.abre("DOCUMENTOS");
    xml.poe("INDICEREGISTRO", documento.indice);
    if (documento.comFiliacao) xml.poe("INDICEFILIACAO");
    xml.poe("DONO", documento.dono);
    xml.poe("TIPO_DOC", documento.tipo);
    xml.poe("DESCRICAO");
    xml.poe("NUMERO", documento.numero);
    xml.vazios({"NUMERO_SERIE", "CODIGOORGAOEMISSOR"});
    if (documento.comUf) xml.poe("UF_EMISSAO", documento.uf);
    xml.poe("DATA_EMISSAO");
    xml.fecha("DOCUMENTOS");
}

bool semLugar(const RegistroCRC &r, const char *termo)
{
    const QString matricula = r["nu_matriculaCNJ"];
    return Functions::Valor(r[termo]) == 0 || mdFuncoes::SoNumeros(r["nu_livro"]).isEmpty() ||
           mdFuncoes::SoNumeros(r["nu_folha"]).isEmpty() || matricula.isEmpty() || matricula == semMatricula;
}
