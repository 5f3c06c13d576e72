#pragma once

#include "engine/Json.h"

namespace lootboxes {

// How a pool is fed and shown. Times are in seconds, whatever their names say.
struct BingoJackpotVo {
  std::int64_t StartPool = 0;          // in hard currency, as it is shown
  int RequestRetryTimeMs = 0;          // how often the server is asked while a screen shows the pool
  int WinnersQuantity = 0;             // the server remembers as many
  float PurchasePercent = 0;           // of the price of every capsule sold
  int PoolUpdateFrequencyMs = 0;       // how often the amount on the screen takes a step
  float StartPoolRollbackPercent = 0;  // how far below the pool the screen begins after a win

  engine::Decimal PurchaseShare() const { return ToShare(PurchasePercent); }
  engine::Decimal RollbackShare() const { return ToShare(StartPoolRollbackPercent); }
  // The step that takes the screen from one amount to the next until the server is asked again.
  engine::Decimal GetPoolIntervalAmount(const engine::Decimal& lastPool,
                                        const engine::Decimal& newPool) const {
    const int ticks = PoolUpdateFrequencyMs > 0 ? RequestRetryTimeMs / PoolUpdateFrequencyMs : 0;
    return (newPool - lastPool) / std::max(ticks, 1);
  }

  JSON_FIELDS(StartPool, RequestRetryTimeMs, WinnersQuantity, PurchasePercent, PoolUpdateFrequencyMs,
              StartPoolRollbackPercent)

 private:
  static engine::Decimal ToShare(float percent) { return {std::llround(percent * 1000), 5}; }
};

struct LootboxJackpotVo : BingoJackpotVo {
  float Probability = 0;  // of the cheapest capsule; a dearer one has more by its price
  float FreeProbability = 0;

  // To win the jackpot with one capsule, from 0 to 1.
  float ChanceOf(bool isFree, std::int64_t price, std::int64_t cheapestPrice) const {
    return isFree ? FreeProbability
                  : Probability * static_cast<float>(price) / static_cast<float>(cheapestPrice);
  }

  void Describe(engine::json::Fields& f) {
    f("Probability", Probability);
    f("FreeProbability", FreeProbability);
    BingoJackpotVo::Describe(f);
  }
};

struct JackpotsVo {
  lootboxes::LootboxJackpotVo LootboxJackpotVo;
  lootboxes::BingoJackpotVo BingoJackpotVo;

  JSON_FIELDS(LootboxJackpotVo, BingoJackpotVo)
};

struct JackpotsDatabase {
  lootboxes::JackpotsVo JackpotsVo;

  void Describe(engine::json::Fields& f) { f("jackpotsVo", JackpotsVo); }
};

}  // namespace lootboxes
