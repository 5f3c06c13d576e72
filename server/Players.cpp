#include "server/Players.h"

#include <QUuid>

namespace server {

Players::Players(Database& database) : _database(database) {
  _database.MakeTable("devices", "device BLOB PRIMARY KEY, player BLOB");
  _database.Run("CREATE INDEX IF NOT EXISTS devices_by_player ON devices (player)");
  _database.MakeTable("records", "player BLOB, kind BLOB, json BLOB, PRIMARY KEY (player, kind)");
}

// A device gets the same ids in every world. The game clears its saves when the id changes, so this way a
// player whose world was lost still has the progress on the device.
std::string Players::Guest(const std::string& device, int number) {
  static const QUuid guests("0d6f2a52-6c0b-4e0c-9d3c-5b0a3f0f7c11");
  const std::string name = number == 0 ? device : device + "#" + std::to_string(number);
  return QUuid::createUuidV5(guests, QByteArray::fromStdString(name))
      .toString(QUuid::WithoutBraces)
      .toStdString();
}

void Players::GiveDevice(const std::string& device, const std::string& player) {
  _database.Run("REPLACE INTO devices VALUES (?, ?)", device, player);
}

std::string Players::Find(const std::string& device) {
  const auto known = _database.Run("SELECT player FROM devices WHERE device = ?", device);
  if (!known.empty()) return Database::Text(known[0], 0);
  const std::string guest = Guest(device, 0);
  _database.Run("INSERT INTO devices VALUES (?, ?)", device, guest);
  return guest;
}

std::set<std::string> Players::DevicesOf(const std::string& player) const {
  std::set<std::string> devices;
  for (const auto& row : _database.Run("SELECT device FROM devices WHERE player = ?", player)) {
    devices.insert(Database::Text(row, 0));
  }
  return devices;
}

std::optional<std::string> Players::LoadJson(const std::string& player, const std::string& kind) const {
  const auto found = _database.Run("SELECT json FROM records WHERE player = ? AND kind = ?", player, kind);
  if (found.empty()) return std::nullopt;
  return Database::Text(found[0], 0);
}

void Players::SaveJson(const std::string& player, const std::string& kind, const std::string& json) {
  _database.Run(
      "INSERT INTO records VALUES (?, ?, ?) ON CONFLICT (player, kind) DO UPDATE SET json = excluded.json",
      player, kind, json);
}

// The first text has what the player had. Later ones that can't be read were written without it.
void Players::KeepUnreadable(const std::string& player, const std::string& kind,
                             const std::string& json) const {
  _database.Run("INSERT OR IGNORE INTO records VALUES (?, ?, ?)", player, kind + ".unreadable", json);
}

}  // namespace server
