#include "exports/Xml.h"
#include "platform/clsArquivoTexto.h"
#include <QStringBuilder>

Xml::Xml() : m_texto("<?xml version=\"1.0\" encoding=\"UTF-8\"?>\r\n") {}

void Xml::abre(const QString &elemento) { m_texto += u'<' % elemento % u">\r\n"; }

void Xml::fecha(const QString &elemento) { m_texto += u"</" % elemento % u">\r\n"; }

void Xml::poe(const QString &elemento, const QString &valor)
{
    m_texto += u'<' % elemento % u'>' % escapaXml(valor) % u"</" % elemento % u">\r\n";
}

void Xml::vazios(std::initializer_list<const char *> elementos)
{
    for (const char *nome : elementos) {
        const QLatin1String elemento(nome);
        m_texto += u'<' % elemento % u"></" % elemento % u">\r\n";
    }
}

void Xml::linhaVazia() { m_texto += u"\r\n"; }

bool Xml::grava(const QString &caminho) const
{
    constexpr bool utf8 = true;
    clsArquivoTexto arquivo(caminho, clsArquivoTexto::Cria, utf8);
    arquivo.texto(m_texto);
    return arquivo.fecha();
}
