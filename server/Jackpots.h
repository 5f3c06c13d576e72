#pragma once

#include "core/Random.h"
#include "features/lootboxes/JackpotsDatabase.h"
#include "features/lootboxes/LootboxValues.h"
#include "server/Call.h"

namespace server {

enum class EJackpot { Lootbox, Bingo };

// A lootbox was opened: fills in the jackpot that it wins, if any, and what is in the pool then. The chance is
// from 0 to 1. Who calls books the amount.
void PlayForJackpot(Call& call, core::Random& random, float chance, lootboxes::OpenLootboxValue& opened);

// The jackpots of this world. Every lootbox that is sold makes them grow, until somebody wins one. All
// amounts are in hard currency.
class Jackpots {
 public:
  explicit Jackpots(Call& call) : _call(call), _record(call.LoadShared<Record>()) {}

  engine::Decimal Pool(EJackpot jackpot) const;
  void AddPurchase(const engine::Decimal& price);
  // Gives the pool away and names the player among the winners. Who calls books the amount.
  engine::Decimal Win(EJackpot jackpot);

  const std::vector<lootboxes::JackpotWinner>& Winners(EJackpot jackpot) const {
    return Get(jackpot).Winners;
  }

 private:
  struct JackpotRecord {
    engine::Decimal Purchases;                      // their part of it, on top of what it begins with
    std::vector<lootboxes::JackpotWinner> Winners;  // the last one at the end

    void Describe(engine::json::Fields& f) {
      f("Purchases", Purchases);
      f("Winners", Winners);
    }
  };
  struct Record {
    static constexpr const char* Kind = "jackpots";
    JackpotRecord Lootbox, Bingo;

    void Describe(engine::json::Fields& f) {
      f("Lootbox", Lootbox);
      f("Bingo", Bingo);
    }
  };

  const JackpotRecord& Get(EJackpot jackpot) const {
    return jackpot == EJackpot::Bingo ? _record.Bingo : _record.Lootbox;
  }

  Call& _call;
  Record _record;
};

}  // namespace server
