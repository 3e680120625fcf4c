#pragma once
#include <QString>

/// A document for the national centre: UTF-8, one element a line, no indentation, never a self-closing tag.
class Xml {
public:
    Xml(); ///< with its declaration
    void abre(const QString &elemento);
    void fecha(const QString &elemento);
    void poe(const QString &elemento, const QString &valor = {}); ///< a whole element; its value is escaped
    void vazios(std::initializer_list<const char *> elementos);
    void linhaVazia();
    bool grava(const QString &caminho) const; ///< whole or not at all; says nothing, since a transaction may be open

private:
    QString m_texto;
};
