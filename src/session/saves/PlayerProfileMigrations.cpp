/*
 * Brings saved player progress from an old version up to version 5, one JSON text to the next.
 * PlayerProfileMigrations returns the steps, keyed by the version they start from. The first two
 * read the early record types below, and the second of them writes a PlayerMigratable. From4To5
 * stays within that type and puts identifiers, currencies and amounts in order.
 */
#include "session/saves/PlayerProfileMigrations.h"

#include "features/bonuses/Auras.h"
#include "features/progress/PlayerMigratable.h"

// Most old fields are read by today's records: names that these don't know are passed over, and lists that an
// old text lacks stay empty. What a later step would drop again is left out at once.
namespace session {

namespace {

// Versions 1, which had no boxes yet, and 2.
struct EarlyProgress : core::Migratable {
  int Level = 0;
  int MaxUnitLevel = 0;
  // A number here; from version 3 on it is text.
  std::int64_t Experience = 0;
  std::vector<board::HangarState> Hangars;
  std::vector<board::UnitState> Units;
  std::vector<board::BoxState> Boxs;
  std::vector<board::BoxState> BoxsQueue;
  std::vector<economy::WorkingUnitState> WorkingUnits;
  std::vector<unit_shop::BoughtItemState> BuyedItems;
  std::vector<economy::CurrencyState> Currencies;
  std::vector<bonuses::AuraState> Auras;

  JSON_FIELDS_WITH(core::Migratable, Level, MaxUnitLevel, Experience, Hangars, Units, Boxs, BoxsQueue,
                   WorkingUnits, BuyedItems, Currencies, Auras)
};
// The total is a Decimal in version 1 and text in version 2, and all else is shared.
template <class TTotal>
struct EarlyProgressWithTotal : EarlyProgress {
  TTotal TotalSoftCurrency{};

  JSON_FIELDS_WITH(EarlyProgress, TotalSoftCurrency)
};

std::string From1To2(const std::string& json) {
  auto old = engine::json::Read<EarlyProgressWithTotal<engine::Decimal>>(json);
  // The move takes only the EarlyProgress part, so old.TotalSoftCurrency can still be read after
  // it. A total of 12.75 becomes "12".
  EarlyProgressWithTotal<std::string> next{{std::move(old)}, old.TotalSoftCurrency.WholePart().ToString()};
  next.Version = 2;
  return engine::json::Write(next);
}

// Auras have become skills.
skills::SkillState ToSkill(const bonuses::AuraState& aura, const economy::GameplayBonusesVo& bonuses,
                           std::int64_t now) {
  // EndTime is taken as seconds left and becomes a point in time: 90 at a now of 1000 gives 1090.
  const std::int64_t end = now + static_cast<std::int32_t>(aura.EndTime);
  switch (aura.Type) {
    case bonuses::AuraType::SpeedBoost:
      return {bonuses.SpeedBonus.SpeedBonusSkillId, bonuses.SpeedBonus.SpeedBonusPaidSkillLevel, end, 0};
    case bonuses::AuraType::Income: {
      const auto& reward = bonuses.MewBonus.GetReward(economy::ERewardType::IncomeBoost);
      return {reward.SkillId, reward.PaidSkillLevel, end, 0};
    }
  }
  // An aura of another type stops the whole step, not just its own entry.
  throw std::runtime_error("[PlayerMigratableV2ToV3] Not fount type " +
                           std::to_string(static_cast<int>(aura.Type)));
}

std::string From2To3(const std::string& json, const economy::GameplayBonusesVo& bonuses, std::int64_t now) {
  auto old = engine::json::Read<EarlyProgressWithTotal<std::string>>(json);
  progress::PlayerMigratable next;
  next.Version = 3;
  next.Level = old.Level;
  next.MaxUnitLevel = old.MaxUnitLevel;
  next.Experience = std::to_string(old.Experience);
  next.TotalEarningSoftCurrency = std::move(old.TotalSoftCurrency);
  next.Hangars = std::move(old.Hangars);
  next.Units = std::move(old.Units);
  next.Boxs = std::move(old.Boxs);
  next.BoxsQueue = std::move(old.BoxsQueue);
  next.WorkingUnits = std::move(old.WorkingUnits);
  next.BuyedItems = std::move(old.BuyedItems);
  next.Currencies = std::move(old.Currencies);
  for (const bonuses::AuraState& aura : old.Auras) next.Skills.push_back(ToSkill(aura, bonuses, now));
  return engine::json::Write(next);
}

// Both "12.5" and "12,5" give "12"; without a separator find_first_of returns npos, and the text
// stays whole.
std::string WholePart(const std::string& amount) { return amount.substr(0, amount.find_first_of(".,")); }

template <class TState>
void DropThoseTakenBy(std::vector<board::BoxState>& boxes, const std::vector<TState>& others) {
  std::erase_if(boxes, [&](const board::BoxState& box) {
    return std::any_of(others.begin(), others.end(),
                       [&](const TState& other) { return other.Uid == box.Uid; });
  });
}

std::string From4To5(const std::string& json, core::IUidGenerator& hangarUids) {
  auto record = engine::json::Read<progress::PlayerMigratable>(json);
  record.Version = 5;
  for (board::HangarState& hangar : record.Hangars) {
    // It had only named its item.
    hangar = {.Uid = hangarUids.Next(), .ItemId = hangar.Uid};
  }
  // A unit goes before a box, and a box before a waiting one: a Uid found in all three lists is
  // left only on the unit.
  DropThoseTakenBy(record.Boxs, record.Units);
  DropThoseTakenBy(record.BoxsQueue, record.Units);
  DropThoseTakenBy(record.BoxsQueue, record.Boxs);
  std::erase_if(record.Currencies,
                [](const auto& currency) { return currency.Type != economy::ECurrencyType::Soft; });
  for (economy::CurrencyState& currency : record.Currencies) currency.Value = WholePart(currency.Value);
  record.TotalEarningSoftCurrency = WholePart(record.TotalEarningSoftCurrency);
  return engine::json::Write(record);
}

}  // namespace

// The steps capture bonuses, time and hangarUids by reference, so these must outlive the map. The
// server time is read when the step from version 2 runs, not when the map is made.
std::map<int, core::DataMigration> PlayerProfileMigrations(const economy::GameplayBonusesDatabase& bonuses,
                                                           core::ITimeProvider& time,
                                                           core::IUidGenerator& hangarUids) {
  return {
      {1, From1To2},
      {2,
       [&](const std::string& json) { return From2To3(json, bonuses.Bonuses, time.NetworkTimeS().Value()); }},
      {3, [](const std::string& json) { return json; }},  // Version 4 has the same fields.
      {4, [&](const std::string& json) { return From4To5(json, hangarUids); }},
  };
}

}  // namespace session
