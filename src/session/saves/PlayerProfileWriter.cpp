/*
 * Copies the state of the player's entities into one flat record, context by context, without
 * changing an entity. WriteData fills the single values first, leaves the board and the coaches to
 * two helpers that append to the same record, and returns it by value. Where a matcher is spelled
 * out here, it demands the components that its loop reads without asking, so a new field in a row
 * needs its component in the matcher too.
 */
#include "session/saves/PlayerProfileWriter.h"

#include "core/TimerSystems.h"
#include "features/board/BoardEntities.h"
#include "features/economy/WorkingUnitGroup.h"

namespace session {

namespace {

// The time that is left is counted once a second, so it is missing when the timer has only just begun.
template <class TEntity>
std::int64_t TimeLeft(const TEntity& entity, core::ITimeProvider& time) {
  return entity.HasTimerTimeLeft() ? entity.TimerTimeLeft().Seconds
                                   : core::TimeLeft(entity.Timer().Seconds, time.NetworkTimeS().Value());
}

// Boxes in hangars and boxes in the queue go through here, so both lists of the record hold the
// same three values in the same order.
board::BoxState BoxStateOf(const board::ItemEntity& box) {
  return {box.ItemUid().Value, box.UnitModelId().Value, box.BoxType().Value};
}

}  // namespace

progress::PlayerMigratable PlayerProfileWriter::WriteData() const {
  progress::PlayerMigratable record;
  record.Level = _player.PlayerLevel().Value;
  record.LocationLevel = _player.LocationLevel().Value;
  record.MaxUnitLevel = _player.MaxUnitLevel().Value;
  record.StreakRewardDay = _player.StreakRewardDay().Value;
  // The component is optional: without it the record keeps its default.
  if (_player.HasMembershipId()) record.MembershipId = _player.MembershipId().Value;
  record.LastPlay = _time.NetworkTimeMM().Value();
  // Big integers go out as decimal text, since many JSON readers lose digits of a number above
  // 2^53.
  record.Experience = _player.PlayerExperience().Value.ToString();
  record.TotalEarningSoftCurrency = _player.TotalEarningSoftCurrency().Value.ToString();
  WriteBoard(record);

  for (const auto& unit : economy::GetWorkingUnitGroup(_workingUnits)) {
    record.WorkingUnits.push_back({unit.UnitUid().Value, unit.Progress().Value});
  }

  using ShopItem = unit_shop::UnitShopMatcher;
  // A count alone is not enough: an item without the Bought flag gets no row.
  for (const auto& item :
       _unitShop.GetGroup(ShopItem::AllOf(ShopItem::Id, ShopItem::BoughtCount, ShopItem::Bought)
                              .NoneOf(ShopItem::Destroyed))) {
    record.BuyedItems.push_back({item.Id().Value, item.BoughtCount().Value});
  }
  if (const auto* item = _unitShop.FastBuyItemEntity()) record.FastBuyId = item->Id().Value;
  // The entity can be there without a timer, so both are checked before the seconds are read.
  if (const auto* timer = _unitShop.FreeByAdsTimerEntity(); timer && timer->HasTimer()) {
    record.FreeUnitTime = timer->Timer().Seconds;
  }

  // The server has all other balances.
  using Currency = economy::CurrencyMatcher;
  for (const auto& currency : _currencies.GetGroup(
           Currency::AllOf(Currency::CurrencyType, Currency::CurrencyAmount).NoneOf(Currency::Destroyed))) {
    const economy::ECurrencyType type = currency.CurrencyType().Value;
    if (type != economy::ECurrencyType::Soft) continue;
    record.Currencies.push_back({type, currency.CurrencyAmount().Value.ToString()});
  }

  using Skill = skills::SkillMatcher;
  for (const auto& skill : _skills.GetGroup(
           Skill::AllOf(Skill::Apply, Skill::Id, Skill::Level, Skill::Timer).NoneOf(Skill::Destroyed))) {
    // The timer's own value and the seconds left are both written. A skill that has lost its timer
    // didn't match above and leaves no row.
    record.Skills.push_back(
        {skill.Id().Value, skill.Level().Value, skill.Timer().Seconds, TimeLeft(skill, _time)});
  }
  WriteCoaches(record);
  return record;
}

void PlayerProfileWriter::WriteBoard(progress::PlayerMigratable& record) const {
  // They are numbered anew in this order when they come back.
  for (const board::HangarEntity* hangar : board::InOrder(board::GetDefaultHangarGroup(_hangars))) {
    // An empty hangar gets a row as well, because the position in the list is what counts. With
    // units in the first and third of three hangars the rows are a, Empty, c; without the middle
    // row, c would come back as the second.
    record.Hangars.push_back(
        {hangar->HangarUid().Value, hangar->HasItemUid() ? hangar->ItemUid().Value : core::Uid::Empty});
  }
  for (const auto& unit : board::GetUnitGroup(_items)) {
    record.Units.push_back({unit.ItemUid().Value, unit.UnitModelId().Value});
  }
  for (const auto& box : board::GetHangarBoxGroup(_items)) record.Boxs.push_back(BoxStateOf(box));
  // A negative setting has to become 0 before the cast: -1 as size_t would be the largest number
  // there is and would lift the limit.
  const auto limit = static_cast<size_t>(std::max(0, _settings.GameSetting.BoxQueueSaveLimit));
  for (const auto& box : board::GetQueueBoxGroup(_items)) {
    // Checked before the row is added, so a limit of 2 with five boxes writes the first two of the
    // group, and a limit of 0 writes none.
    if (record.BoxsQueue.size() >= limit) break;
    record.BoxsQueue.push_back(BoxStateOf(box));
  }
}

void PlayerProfileWriter::WriteCoaches(progress::PlayerMigratable& record) const {
  using Card = cards::CardMatcher;
  // Adds a row for each matching card. Selection is read from the card, because the matcher for
  // Cooldown doesn't demand it, while the one for Active does.
  const auto write = [&](const ecs::Matcher<cards::CardEntity>& which, cards::ECardActivity activity) {
    for (const auto& card : _cards.GetGroup(which)) {
      record.ActiveCoaches.push_back(
          {card.Id().Value, card.Timer().Seconds, TimeLeft(card, _time), card.IsSelected(), activity});
    }
  };
  write(Card::AllOf(Card::Id, Card::Active, Card::Selected, Card::Timer).NoneOf(Card::Destroyed),
        cards::ECardActivity::Active);
  write(Card::AllOf(Card::Id, Card::Cooldown, Card::Timer).NoneOf(Card::Destroyed),
        cards::ECardActivity::Cooldown);
  // The third pass gives a Free row with zero times to selected cards that have no running work or
  // rest. One that is Active but still without a timer lands here, as the first pass demands the
  // timer; one with both is skipped, or it would be listed twice.
  for (const auto& card : _cards.GetGroup(Card::AllOf(Card::Id, Card::Selected).NoneOf(Card::Destroyed))) {
    // Without a timer, work or rest has just begun or is just over.
    if (card.HasTimer() && (card.IsActive() || card.IsCooldown())) continue;
    record.ActiveCoaches.push_back({card.Id().Value, 0, 0, true, cards::ECardActivity::Free});
  }
}

}  // namespace session
