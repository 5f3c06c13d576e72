#pragma once

#include "features/bingo/BingoRecords.h"
#include "features/cards/CardValues.h"
#include "features/lootboxes/LootboxValues.h"
#include "server/Call.h"

namespace server {

// What a player has on the server.
struct HoldingsRecord {
  static constexpr const char* Kind = "holdings";

  // Everybody begins with a coach, and with what his first level-up takes.
  std::int64_t Science = 50;
  // Hard currency, as the client shows it.
  engine::Decimal Hard, PHard, WHard, PwHard, BHard;
  std::vector<cards::Card> Cards{{.cardId = 1, .experience = 20, .level = 1}};
  std::vector<lootboxes::UsualLootbox> Lootboxes;
  std::vector<bingo::BingoItem> BingoItems;

  JSON_FIELDS(Science, Hard, PHard, WHard, PwHard, BHard, Cards, Lootboxes, BingoItems)
};

// The hard currency for an amount in price units, to the digit that the clients show.
engine::Decimal ToHard(const engine::Decimal& amount);
// What is hard currency already, to the same digit.
engine::Decimal CutHard(const engine::Decimal& amount);

// The one way for rules to give a player something or to take it. Each change is saved at once, and undone
// when the call is refused in the end.
class Holdings {
 public:
  explicit Holdings(Call& call) : _call(call), _record(call.Load<HoldingsRecord>()) {}

  const HoldingsRecord& Get() const { return _record; }

  void AddScience(std::int64_t amount);
  // Refuses when there isn't enough.
  void PayScience(std::int64_t price);

  void AddHard(const engine::Decimal& amount);
  // Refuses with this status when there isn't enough. Counts in the leaderboard of gems.
  void PayHard(const engine::Decimal& price,
               net::ErrorCode ifShort = net::ErrorCode::NotEnoughMoneyOnBalance);
  // Between the game and the wallet. Refuses when there isn't enough.
  void MoveToWallet(const engine::Decimal& amount) {
    Move(amount, _record.Hard, _record.PHard, _record.WHard, _record.PwHard);
  }
  void MoveToGame(const engine::Decimal& amount) {
    Move(amount, _record.WHard, _record.PwHard, _record.Hard, _record.PHard);
  }

  // nullptr for a card that the player doesn't have.
  const cards::Card* FindCard(int id) const;
  // The first experience makes a card the player's.
  void AddCardExperience(int id, int amount);
  // In place of what the player had of it.
  void SetCard(const cards::Card& card);

  int CountLootboxes(int id) const;
  // Bought, won or given. Tell the player's game with GetLootboxesInfo, unless the reply says it.
  void AddLootboxes(int id, int amount);
  // Refuses when there is none.
  void TakeLootbox(int id);

  void AddBingoItem(int id, int amount);
  // Refuses when there aren't so many.
  void TakeBingoItem(int id, int amount);

 private:
  void Save() { _call.Save(_record); }
  // Each of the two kinds stays what it is.
  void Move(const engine::Decimal& amount, engine::Decimal& from, engine::Decimal& fromP, engine::Decimal& to,
            engine::Decimal& toP);

  Call& _call;
  HoldingsRecord _record;
};

}  // namespace server
