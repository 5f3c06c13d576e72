/*
 * Lists, sells and opens lootboxes. The free kind is limited by a player's FreeOpenings record,
 * the others by how many he holds. Opening first uses up the box, then fills the reply with
 * contents, bingo items and perhaps a jackpot, and credits the player from that same reply, so he
 * gets what he is shown.
 */
#include <QRandomGenerator>

#include "server/BingoItems.h"
#include "server/Holdings.h"
#include "server/Jackpots.h"
#include "server/Location.h"
#include "server/LootboxContents.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

using lootboxes::LootboxSettingsVo;
using net::ErrorCode;

// How often the player has opened the free lootbox in this period, which is a day.
struct FreeOpenings {
  // LastTime and PeriodEnd are in the unit of call.Now. An absent record has zeros, so a new
  // player's period counts as over and he needn't wait.
  static constexpr const char* Kind = "freelootbox";
  int Amount = 0;
  std::int64_t LastTime = 0;
  std::int64_t PeriodEnd = 0;

  JSON_FIELDS(Amount, LastTime, PeriodEnd)
};

// Brings the record up to the present without counting an opening. Where MaxAvailable is 3, a
// player who had opened 3 starts the new day without a wait; one who had opened 2 keeps his
// LastTime, and a cooldown runs on past the day's end.
FreeOpenings CountFreeOpenings(Call& call, const LootboxSettingsVo& lootbox) {
  auto openings = call.Load<FreeOpenings>();
  // After a clock was set back, the wait counts from now.
  const bool wasAhead = openings.LastTime > call.Now || openings.PeriodEnd > call.NextDay();
  if (openings.PeriodEnd <= call.Now) {
    // Whoever had to wait for the period's end has waited long enough.
    if (openings.Amount >= lootbox.MaxAvailable) openings.LastTime = 0;
    openings.Amount = 0;
  }
  // A time ahead of the clock becomes the present. It has to be saved below: read again unchanged,
  // it would become the present anew at each call, and the wait wouldn't get shorter.
  openings.LastTime = std::min(openings.LastTime, call.Now);
  openings.PeriodEnd = call.NextDay();
  // All else comes out the same the next time. Each start asks, even while the disk is full.
  if (wasAhead) call.Save(openings);
  return openings;
}

// Both limits apply: the number in the period and the cooldown since the last opening. A refusal
// comes before the save, so it costs nothing.
void OpenFree(Call& call, const LootboxSettingsVo& lootbox) {
  FreeOpenings openings = CountFreeOpenings(call, lootbox);
  if (openings.Amount >= lootbox.MaxAvailable || call.Now < openings.LastTime + lootbox.Cooldown) {
    throw Refusal(ErrorCode::LootboxIsOnCooldown, "it is too early for the next free one");
  }
  ++openings.Amount;
  openings.LastTime = call.Now;
  call.Save(openings);
}

// The result points into kinds, which must outlive it.
const LootboxSettingsVo& Find(const lootboxes::LootboxSettingsDatabase& kinds, int id) {
  for (const LootboxSettingsVo& kind : kinds.LootboxSettingsVos) {
    if (kind.Id == id) return kind;
  }
  throw Refusal(ErrorCode::InvalidLootboxId, "there is no such lootbox");
}

void Credit(Call& call, const lootboxes::OpenLootboxValue& opened) {
  Holdings holdings(call);
  holdings.AddScience(opened.ScienceReward);
  engine::Decimal hard = ToHard(opened.HardReward);
  if (!opened.JackpotReward.empty()) hard += *engine::Decimal::Parse(opened.JackpotReward);
  // Gems and jackpot are added up before the cut, so it is made once, on the sum.
  holdings.AddHard(CutHard(hard));
  for (const auto& card : opened.CardRewards) holdings.AddCardExperience(card.id, card.amount);
  for (const auto& item : opened.BingoItemRewards) holdings.AddBingoItem(item.id, item.amount);
}

}  // namespace

void AddLootboxRules(Rules& rules) {
  using namespace session::calls;
  const auto kinds = settings::Load<lootboxes::LootboxSettingsDatabase>();

  rules.Add(GetLootboxesInfo, [kinds](Call& call, auto&, auto& reply) {
    const Holdings holdings(call);
    for (const LootboxSettingsVo& kind : kinds.LootboxSettingsVos) {
      if (kind.Type == lootboxes::ELootboxType::FreeLootbox) {
        const FreeOpenings openings = CountFreeOpenings(call, kind);
        reply.CooldownedLootboxes.push_back({kind.Id, openings.Amount, openings.LastTime});
      } else {
        reply.UsualLootboxes.push_back({kind.Id, holdings.CountLootboxes(kind.Id)});
      }
    }
  });
  rules.Add(GetUsualLootboxTime, [](Call& call, auto&, auto& reply) {
    reply.UpdateAt = call.NextDay();
    reply.cooldownedLootboxLimitUpdatedAt = call.NextDay();
  });

  rules.Add(BuyLootbox, [kinds](Call& call, auto& params, auto& reply) {
    const LootboxSettingsVo& kind = Find(kinds, params.lootboxId);
    if (kind.Type == lootboxes::ELootboxType::FreeLootbox) {
      throw Refusal(ErrorCode::InvalidLootboxId, "the free lootbox isn't sold");
    }
    const engine::Decimal price = ToHard(kind.Price);
    Holdings holdings(call);
    holdings.PayHard(price);
    holdings.AddLootboxes(kind.Id, 1);
    Jackpots(call).AddPurchase(price);
    reply.LootboxId = kind.Id;
    reply.Price = kind.Price;
  });

  const auto cards = settings::Load<cards::CardSettingsDatabase>();
  const auto jackpot = settings::Load<lootboxes::JackpotsDatabase>().JackpotsVo.LootboxJackpotVo;
  // The copies of the rule share one generator by its pointer. Copies of the generator itself
  // would repeat each other's draws.
  const auto random = std::make_shared<core::Random>(QRandomGenerator::system()->generate());
  rules.Add(OpenLootbox, [=](Call& call, auto& params, auto& reply) {
    const LootboxSettingsVo& kind = Find(kinds, params.lootboxId);
    if (kind.Type == lootboxes::ELootboxType::FreeLootbox) {
      OpenFree(call, kind);
    } else {
      Holdings(call).TakeLootbox(kind.Id);
    }
    // Replaces the whole reply, so it must come before the bingo items and the jackpot are put in.
    reply = LootboxContents(cards, *random).Draw(kind, call.Load<Location>().Level);
    reply.BingoItemRewards = DrawBingoItems(call, *random, kind);
    const float chance = jackpot.ChanceOf(kind.Type == lootboxes::ELootboxType::FreeLootbox, kind.Price,
                                          kinds.GetCheapLootbox().Price);
    PlayForJackpot(call, *random, chance, reply);
    // Last, since it reads what the steps above have written to the reply.
    Credit(call, reply);
  });
}

}  // namespace server
