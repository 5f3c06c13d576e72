#pragma once

#include "engine/Json.h"
#include "engine/Log.h"
#include "server/Database.h"

namespace server {

// Who plays on which device, and what the world keeps of each player.
class Players {
 public:
  explicit Players(Database& database);

  // The id of the player on this device. The first contact makes a guest.
  std::string Find(const std::string& device);

  std::set<std::string> DevicesOf(const std::string& player) const;

  // Those who play here without an account. The first contact made number 0.
  static std::string Guest(const std::string& device, int number);
  // From its next call on the device belongs to this player.
  void GiveDevice(const std::string& device, const std::string& player);

  // For what isn't kept as a record.
  Database& World() { return _database; }

  // Whose records belong to the world and not to one player.
  static constexpr const char* Everybody = "";

  // A player has one record of each kind; until it is saved, or when it can't be read, it has the record's
  // own defaults. The next save would replace what a newer game can't read, so its text is kept as
  // "kind.unreadable".
  template <class TRecord>
  TRecord Load(const std::string& player) const {
    const std::optional<std::string> json = LoadJson(player, TRecord::Kind);
    try {
      if (json) return engine::json::Read<TRecord>(*json);
    } catch (const engine::json::Error& error) {
      engine::Log::Error(std::string("[Players] A ") + TRecord::Kind + " can't be read: " + error.what());
      KeepUnreadable(player, TRecord::Kind, *json);
    }
    return {};
  }
  template <class TRecord>
  void Save(const std::string& player, const TRecord& record) {
    SaveJson(player, TRecord::Kind, engine::json::Write(record));
  }

  // Older worlds have a single record for what is kept player by player now. Hands it over, once.
  template <class TRecord, class TMove>
  void CarryOver(TMove move) {
    if (!LoadJson(Everybody, TRecord::Kind)) return;
    _database.Run("BEGIN");
    move(Load<TRecord>(Everybody));
    _database.Run("DELETE FROM records WHERE player = ? AND kind = ?", Everybody, TRecord::Kind);
    _database.Run("COMMIT");
  }

 private:
  std::optional<std::string> LoadJson(const std::string& player, const std::string& kind) const;
  void SaveJson(const std::string& player, const std::string& kind, const std::string& json);
  void KeepUnreadable(const std::string& player, const std::string& kind, const std::string& json) const;

  Database& _database;
};

}  // namespace server
