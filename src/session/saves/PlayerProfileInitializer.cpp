/*
 * Rebuilds the game's state from a saved record. SetPlayerProfile runs the steps in turn: profile,
 * board, cats on the track, purchases, shop, balances, and last the skills and coaches as command
 * entities. Most lists go through RestoreEach, so one bad entry costs only itself, while single
 * values are clamped or replaced instead.
 */
#include "session/saves/PlayerProfileInitializer.h"

#include "core/StringExtensions.h"
#include "engine/Log.h"
#include "features/economy/CurrencyEntities.h"
#include "features/economy/CurrencyVo.h"
#include "features/profile/PlayerProfile.h"

namespace session {

namespace {

// The exception ends here, and the entry is logged as JSON under the name in what; the next one is
// still tried.
template <class TState, class TRestore>
void RestoreEach(const char* what, const std::vector<TState>& states, TRestore restore) {
  for (const TState& state : states) {
    try {
      restore(state);
    } catch (const std::exception& error) {
      engine::Log::Error(std::string("[PlayerProfileInitializer] A saved ") + what + " is left out, " +
                         engine::json::Write(state) + ": " + error.what());
    }
  }
}

void MendAmount(const char* what, std::string& amount, const engine::BigInteger& instead) {
  try {
    // The result isn't used: the call is there to see whether it throws, and a readable amount
    // keeps its text.
    core::ToBigInteger(amount);
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("[PlayerProfileInitializer] The saved ") + what +
                       " can't be read: " + error.what());
    amount = instead.ToString();
  }
}

// Nobody buys one cat that often: its price has 70 digits more by then. Beyond all sense, the price would
// keep the start busy for ever.
constexpr int MostPurchases = 1000;

}  // namespace

void PlayerProfileInitializer::SetPlayerProfile(const progress::PlayerMigratable& save) {
  SetProfile(save);
  SetBoard(save);
  RestoreEach("cat on the track", save.WorkingUnits, [this](const economy::WorkingUnitState& unit) {
    _workingUnits.CreateWorkingUnit(unit.Uid, unit.Progress);
  });
  RestoreEach("purchase", save.BuyedItems,
              [this](const unit_shop::BoughtItemState& item) { SetBoughtCount(item); });
  SetShop(save);
  RestoreEach("balance", save.Currencies,
              [this](const economy::CurrencyState& currency) { SetCurrency(currency); });
  // Their features bring these back in their next pass.
  for (const skills::SkillState& skill : save.Skills) _commands.CreateEntity().AddRecoverySkill(skill);
  for (const cards::CardState& coach : save.ActiveCoaches) _commands.CreateEntity().AddRecoveryCoach(coach);
}

void PlayerProfileInitializer::SetProfile(progress::PlayerMigratable save) {
  // The level is brought into range before MendAmount is given its model: with 50 levels, a saved
  // 80 becomes 50, and unreadable experience becomes what level 50's model holds.
  save.Level = std::clamp(save.Level, 1, _levels.GetMaximumLevel());
  save.MaxUnitLevel = std::clamp(save.MaxUnitLevel, 1, _catalogue.GetMaxLevel());
  MendAmount("experience", save.Experience, _levels.GetLevelModel(save.Level).Experience);
  MendAmount("earnings", save.TotalEarningSoftCurrency, 0);
  // A membership that has ended since then still counts for the absence, until play begins, and one that was
  // bought on the way out does, too.
  const int told = _player.HasMembershipId() ? _player.MembershipId().Value : 0;
  // The membership with the higher level wins, and a tie goes to the one told: a saved level 2
  // stays against 1, and a saved 1 gives way to 2.
  if (_memberships.LevelOf(save.MembershipId) <= _memberships.LevelOf(told)) save.MembershipId = told;
  profile::UpdatePlayerProfile(*_player.PlayerProfileEntity(), save);
}

void PlayerProfileInitializer::SetBoard(const progress::PlayerMigratable& save) {
  RestoreEach("cat", save.Units,
              [this](const board::UnitState& unit) { _items.CreateUnitById(unit.Id, unit.Uid); });
  RestoreEach("box", save.Boxs,
              [this](const board::BoxState& box) { _items.CreateBox(box.Id, box.TypeBox, box.Uid); });
  RestoreEach("hangar", save.Hangars, [this](const board::HangarState& hangar) { SetHangar(hangar); });
  // Waiting boxes get new identifiers.
  RestoreEach("waiting box", save.BoxsQueue,
              [this](const board::BoxState& box) { _boxes.CreateBoxForQueue(box.Id, box.TypeBox); });
}

void PlayerProfileInitializer::SetHangar(const board::HangarState& hangar) {
  if (hangar.Uid == core::Uid::Empty) return;
  // A hangar without an item is valid and comes back empty; only one without its own Uid is passed
  // over.
  if (hangar.ItemId == core::Uid::Empty) {
    _hangars.CreateHangar(hangar.Uid, board::EHangarType::Common);
  } else {
    _hangars.CreateHangar(hangar.Uid, board::EHangarType::Common, hangar.ItemId,
                          board::EItemAdditionType::None);
  }
}

void PlayerProfileInitializer::SetBoughtCount(const unit_shop::BoughtItemState& item) {
  unit_shop::UnitShopEntity* entity = _unitShop.GetEntityWithId(item.Id);
  if (!entity) throw std::out_of_range("the shop has no such cat");
  // A count of -3 becomes 0, and 5000 becomes 1000.
  entity->ReplaceBoughtCount(std::clamp(item.Count, 0, MostPurchases));
}

void PlayerProfileInitializer::SetShop(const progress::PlayerMigratable& save) {
  unit_shop::UnitShopEntity* fastBuy = _unitShop.GetEntityWithId(save.FastBuyId);
  // A cat of level 12 isn't offered when the save's MaxUnitLevel is 10, and then the timer isn't
  // restored either.
  if (!fastBuy || fastBuy->Level().Value > save.MaxUnitLevel || !_shop) return;
  _shop->SetFastBuyUnit(*fastBuy);
  _shop->SetByAdsTimer();  // no wait is longer
  unit_shop::UnitShopEntity& timer = *_unitShop.FreeByAdsTimerEntity();
  // The timer's own wait after SetByAdsTimer is the upper bound, so that call has to come first:
  // with 300 seconds, a saved 900 gives 300 and a saved 120 stays.
  timer.ReplaceTimer(std::clamp<std::int64_t>(save.FreeUnitTime, 0, timer.Timer().Seconds));
}

void PlayerProfileInitializer::SetCurrency(const economy::CurrencyState& currency) {
  // Other currencies are passed over without a log entry.
  if (currency.Type != economy::ECurrencyType::Soft) return;
  economy::CreateEntityWithType(_currencies, economy::CurrencyVo::Deserialize(currency).Value, currency.Type);
}

}  // namespace session
