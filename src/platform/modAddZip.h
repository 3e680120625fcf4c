#pragma once
class QString;

namespace modAddZip {
/// Packs the files that fit a path or pattern into a new archive, without their folders. False: there is no archive now.
bool CompactaArquivos(const QString &arquivo, const QString &padrao);
} // namespace modAddZip
