#pragma once
struct sqlite3;

/// Gives a connection three searches that yield the keys (rowids) of a table's rows by a name:
///
///     WHERE ID IN nome_comeca('NASCIMENTO', 'no_pessoa', ?)    it begins so; accents do not count
///     WHERE ID IN nome_igual('NASCIMENTO', 'no_pessoa', ?)     as = ? COLLATE PT
///     WHERE ID IN nome_like('NASCIMENTO', 'no_pessoa', ?)      as LIKE ?
///
/// Behind FROM they have the columns `chave` and `nome`, to count or sort the hits without reading their rows.
///
/// A plain index serves neither PT nor our like(). These walk it letter by letter through the spellings that exist (J, j; JO,
/// Jo, JÓ ...) and read those ranges alone, so that they cost the same in a book of any size.
void registraIndiceNomes(sqlite3 *db);
