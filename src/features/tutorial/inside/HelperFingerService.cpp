/*
 * Shows a hint when the player has done nothing for a while. HelperFingerInfo looks at the board,
 * the track and the shop and picks the most useful next move; HelperFingerService decides when to
 * ask it and fires the signals that show or reset the hint. Tick drives it in each frame, and a
 * touch, a change of window or a pause hides the hint and starts the wait again. What is on show
 * is kept in _hint, which links Show to the matching reset in Hide.
 */
#include "features/tutorial/inside/HelperFingerService.h"

#include "core/LifecycleSignals.h"
#include "features/board/BoardEntities.h"
#include "features/tutorial/TutorialSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace tutorial {

// Sorted from the highest level down, and within a level by hangar index, so the hint goes to the
// strongest unit and ties are settled the same way each time. Levels 3, 5, 5 in hangars 0, 4, 1
// come out as hangars 1, 4, 0.
std::vector<board::ItemEntity*> HelperFingerInfo::Units() {
  std::vector<board::ItemEntity*> units = board::GetUnitGroup(_items).Entities();
  std::sort(units.begin(), units.end(), [](const board::ItemEntity* a, const board::ItemEntity* b) {
    const int levelA = a->ItemLevel().Value;
    const int levelB = b->ItemLevel().Value;
    return levelA != levelB ? levelA > levelB : a->HangarIndex().Value < b->HangarIndex().Value;
  });
  return units;
}

// The first move that fits wins, in this order: merge, return a unit, send one to the track, buy.
// An empty result has the type None.
HelperFingerDataVo HelperFingerInfo::GetHelpersFinger() {
  if (_windows.CurrentWindowName() != ui::WindowNames::HOME) return {};
  const std::vector<board::ItemEntity*> units = Units();
  const auto findPartner = [&](const board::ItemEntity& unit) -> const board::ItemEntity* {
    // A unit at the highest available level has no partner, even if its twin stands beside it.
    if (unit.ItemLevel().Value >= _items.MaxAvailableUnitLevel().Value) return nullptr;
    const auto partner = std::find_if(units.begin(), units.end(), [&](const board::ItemEntity* other) {
      return other != &unit && other->ItemLevel().Value == unit.ItemLevel().Value;
    });
    return partner == units.end() ? nullptr : *partner;
  };
  const auto uid = [](const board::ItemEntity& unit) { return unit.HangarUid().Value.ToString(); };

  for (const board::ItemEntity* unit : units) {
    // The dragged unit has to be idle, but its partner may be at work. A unit at work is passed
    // over as the one to drag.
    const board::ItemEntity* partner = unit->IsWorkingItem() ? nullptr : findPartner(*unit);
    if (partner) return {HelpersFingerType::Merge, "DragHangar" + uid(*unit), "DragHangar" + uid(*partner)};
  }
  // Reached only when no idle unit has a partner, so a pair found here consists of two units at
  // work. One of them has to come back before they can be merged.
  for (const board::ItemEntity* unit : units) {
    if (unit->IsWorkingItem() && findPartner(*unit)) {
      return {HelpersFingerType::Return, "SelectHangar" + uid(*unit), ""};
    }
  }
  if (_track.HasFreePlaces()) {
    // The list is sorted, so the first idle unit is also the strongest one.
    for (const board::ItemEntity* unit : units) {
      if (!unit->IsWorkingItem()) return {HelpersFingerType::Track, "DragHangar" + uid(*unit), "Runway"};
    }
  }
  const unit_shop::UnitShopEntity* offer = _unitShop.GetFastBuyUnit();
  const auto& coins = _currencies.GetCurrency(economy::ECurrencyType::Soft).CurrencyAmount().Value;
  // Buying is hinted only when there is a free hangar, an offer, and coins for its price; coins
  // equal to the price are enough.
  if (_hangars.CheckFreeDefaultHangarExists() && offer && coins >= offer->CurrentCurrency().Value) {
    return {HelpersFingerType::Buy, "BuyButton", ""};
  }
  return {};
}

void HelperFingerService::Initialize() {
  _lastTouch = _loop.Time();
  // The longest wait holds until the first call of OnPlayerLevelUpdate picks one by level.
  _interval = _settings.GameSetting.MaxIntervalShowHelpFinger;
  // What it points at may have gone from sight.
  _subscriptions += _bus.Subscribe<ui::SignalActiveWindow>(ui::EWindowLayer::Local, [this] { BeginAnew(); });
  _subscriptions += _bus.Subscribe<core::SignalApplicationPause>([this] { BeginAnew(); });
}

// Hides the hint and counts the wait from now, so the next one takes a full interval.
void HelperFingerService::BeginAnew() {
  Hide();
  _lastTouch = _loop.Time();
}

void HelperFingerService::OnPlayerLevelUpdate(int playerLevel) {
  const auto& setting = _settings.GameSetting;
  // Both limits belong to the higher step: with limits 5 and 10, level 4 has the shortest setting,
  // 5 to 9 the middle one, and 10 and above the longest.
  _interval = playerLevel < setting.ActiveHelpFingerMiddleLevel ? setting.MinIntervalShowHelpFinger
              : playerLevel < setting.ActiveHelpFingerMaxLevel  ? setting.MiddleIntervalShowHelpFinger
                                                                : setting.MaxIntervalShowHelpFinger;
}

void HelperFingerService::Tick() {
  if (!_player.GetSetting().FingerHelper) return;
  // A finger held down restarts the wait in each frame, so the interval counts from its release.
  if (_stage.Pointers().IsDown()) {
    BeginAnew();
    _bus.Fire<SignalPlayerTouch>();
  } else if (!_hint && !_tutorial.IsTutorialActive() && _loop.Time() - _lastTouch >= _interval) {
    Show();
  }
}

void HelperFingerService::Show() {
  const HelperFingerDataVo hint = _info.GetHelpersFinger();
  // Kept even when the type is None. _hint then has a value, so Tick does not search the board
  // again in each frame, but only after the next BeginAnew.
  _hint = hint.Type;
  switch (hint.Type) {
    case HelpersFingerType::None:
      break;
    case HelpersFingerType::Merge:
    case HelpersFingerType::Track:
      _bus.Fire(SignalHelpFingerDrag{ElementState::Highlight, hint.From, hint.To});
      break;
    case HelpersFingerType::Buy:
    case HelpersFingerType::Return:
      _bus.Fire(SignalHelpTutorialSelect{hint.From, ElementState::Highlight});
      break;
  }
}

void HelperFingerService::Hide() {
  // Clears _hint while reading it, so a second Hide finds None and fires nothing. The old type
  // picks the signal: Merge and Track reset the drag, Buy and Return the selection.
  const HelpersFingerType hint = std::exchange(_hint, std::nullopt).value_or(HelpersFingerType::None);
  if (hint == HelpersFingerType::Merge || hint == HelpersFingerType::Track) {
    _bus.Fire(SignalHelpFingerDrag{ElementState::Reset, "", ""});
  } else if (hint != HelpersFingerType::None) {
    _bus.Fire(SignalHelpTutorialSelect{"", ElementState::Reset});
  }
}

}  // namespace tutorial
