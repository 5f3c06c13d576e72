/*
 * Answers plain HTTP requests by comparing the decoded path with a few fixed ones, and reads
 * pictures from the content folder. A path that fits none of them gets 404.
 */
#include "server/HttpPages.h"

#include <QByteArray>
#include <QMimeDatabase>
#include <fstream>

#include "engine/ContentFolder.h"
#include "net/NuvelMergeNetworkService.h"

namespace server {

namespace {

engine::HttpAnswer AnswerPicture(const std::string& name) {
  namespace fs = std::filesystem;
  const fs::path folder = fs::weakly_canonical(engine::ContentFolder() / "pictures");
  const fs::path file = fs::weakly_canonical(folder / name);
  // Both paths have their dots and links resolved, so a file is inside only when its path begins
  // with every part of the folder's. An absolute name replaces the folder when joined and fails
  // here, too.
  const bool isInside =
      std::mismatch(folder.begin(), folder.end(), file.begin(), file.end()).first == folder.end();
  if (!isInside || !fs::is_regular_file(file)) return {404};
  std::ifstream stream(file, std::ios::binary);
  return {200, std::string(std::istreambuf_iterator<char>(stream), {}),
          QMimeDatabase()
              .mimeTypeForFile(QString::fromStdString(file.string()), QMimeDatabase::MatchExtension)
              .name()
              .toStdString()};
}

}  // namespace

engine::HttpAnswer AnswerHttp(const engine::HttpQuery& query) {
  // Decoded before any comparison, so that a picture's name may contain spaces, sent as %20.
  const std::string path =
      QByteArray::fromPercentEncoding(QByteArray::fromStdString(query.Path)).toStdString();
  if (query.Method == "POST") {
    // The log's lines are on the game's own console, too.
    return {path.starts_with(LogPath) ? 200 : 404};
  }
  if (path.starts_with(StatusPath)) return {200, engine::json::Write(net::ServerStatusValue{})};
  if (path == ExternalIpPath) {
    return {200, engine::json::Write(net::ExternalIPVo{query.Sender, "Local network", "ZZ"})};
  }
  if (path.starts_with(PicturesPath)) return AnswerPicture(path.substr(std::strlen(PicturesPath)));
  return {404};
}

}  // namespace server
