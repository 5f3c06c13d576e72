#pragma once

#include "core/Random.h"
#include "features/lootboxes/JackpotsDatabase.h"
#include "features/lootboxes/LootboxValues.h"
#include "server/Call.h"

namespace server {

enum class EJackpot { Lootbox, Bingo };

// A lootbox was opened: fills in the jackpot that it wins, if any, and what is in the pool then. The chance
// is from 0 to 1. The caller books the amount.
void PlayForJackpot(Call& call, core::Random& random, float chance, lootboxes::OpenLootboxValue& opened);

// The jackpots of this world. Every lootbox that is sold makes them grow, until somebody wins one. Its other
// people buy and win as well. All amounts are in hard currency.
class Jackpots {
 public:
  explicit Jackpots(Call& call);

  engine::Decimal Pool(EJackpot jackpot) const;
  void AddPurchase(const engine::Decimal& price);
  // Gives the pool away and names the player among the winners. The caller books the amount.
  engine::Decimal Win(EJackpot jackpot);

  const std::vector<lootboxes::JackpotWinner>& Winners(EJackpot jackpot) const {
    return Get(jackpot).Winners;
  }

 private:
  struct JackpotRecord {
    engine::Decimal Purchases;                      // their part of it, on top of what it begins with
    std::vector<lootboxes::JackpotWinner> Winners;  // the last one at the end
    std::int64_t RivalsUntil = 0;                   // when those of the rivals were counted

    JSON_FIELDS(Purchases, Winners, RivalsUntil)
  };
  struct Record {
    static constexpr const char* Kind = "jackpots";
    JackpotRecord Lootbox, Bingo;

    JSON_FIELDS(Lootbox, Bingo)
  };

  const JackpotRecord& Get(EJackpot jackpot) const {
    return jackpot == EJackpot::Bingo ? _record.Bingo : _record.Lootbox;
  }
  JackpotRecord& Get(EJackpot jackpot) {
    return jackpot == EJackpot::Bingo ? _record.Bingo : _record.Lootbox;
  }
  void LetRivalsPlay(EJackpot jackpot);
  void Empty(EJackpot jackpot, lootboxes::JackpotWinner winner);

  Call& _call;
  Record _record;
};

}  // namespace server
