#include "server/Players.h"

#include <QUuid>

namespace server {

namespace {

// A device gets the same id in every world. The game clears its saves when the id changes, so this way a
// player whose world was lost still has the progress on the device.
std::string GuestOn(const std::string& device) {
  static const QUuid guests("0d6f2a52-6c0b-4e0c-9d3c-5b0a3f0f7c11");
  return QUuid::createUuidV5(guests, QByteArray::fromStdString(device))
      .toString(QUuid::WithoutBraces)
      .toStdString();
}

}  // namespace

Players::Players(Database& database) : _database(database) {
  _database.Run("CREATE TABLE IF NOT EXISTS devices (device BLOB PRIMARY KEY, player BLOB)");
  _database.Run(
      "CREATE TABLE IF NOT EXISTS records (player BLOB, kind BLOB, json BLOB, PRIMARY KEY (player, kind))");
}

std::string Players::Find(const std::string& device) {
  const QSqlQuery row = _database.Run("SELECT player FROM devices WHERE device = ?", device);
  if (row.isValid()) return Database::Text(row, 0);
  const std::string guest = GuestOn(device);
  _database.Run("INSERT INTO devices VALUES (?, ?)", device, guest);
  return guest;
}

std::optional<std::string> Players::LoadJson(const std::string& player, const std::string& kind) const {
  const QSqlQuery row = _database.Run("SELECT json FROM records WHERE player = ? AND kind = ?", player, kind);
  if (!row.isValid()) return std::nullopt;
  return Database::Text(row, 0);
}

void Players::SaveJson(const std::string& player, const std::string& kind, const std::string& json) {
  _database.Run("REPLACE INTO records VALUES (?, ?, ?)", player, kind, json);
}

}  // namespace server
