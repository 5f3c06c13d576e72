/*
 * Plays the game through its screen: it reads the entities to choose a move, then taps and drags
 * what the player would see. Play repeats this until its time is up, with windows first, then
 * merging, sending out, buying and giving away. The moves return whether they did something, and
 * the first that did ends the step. What counts as a cat, and where it is shown, depends on
 * whether a boss fight is on.
 */
#include "tests/Newcomer.h"

#include <gtest/gtest.h>

#include "features/board/BoardEntities.h"
#include "features/boss_fight/BossFightContext.h"
#include "features/boss_fight/BossFightSettingsDatabase.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/unit_shop/IUnitShopService.h"

Newcomer::Newcomer(GameDriver& game) : _game(game), _lastDeed(game.Clock().Seconds()) {}

// Looks at the game again 0.6 seconds after the last step, by the game's clock. During a fight
// merging is the only move, and while the player can just watch, nothing but closing windows is
// tried.
void Newcomer::Play(double seconds) {
  for (const double end = _game.Clock().Seconds() + seconds; _game.Clock().Seconds() < end;) {
    const auto play = [this] { return Merge() || (!IsFighting() && (SendOut() || Buy() || GiveAway())); };
    if (CloseWindow() || (!IsWatching() && play())) {
      _lastDeed = _game.Clock().Seconds();
    }
    // A deed has just reset _lastDeed, so its own step counts as no wait. A deed at 10.0, nothing
    // at 10.6 and 11.2, and a deed at 11.8 make a wait of 1.2.
    _longestWait = std::max(_longestWait, _game.Clock().Seconds() - _lastDeed);
    _game.Wait(0.6);
  }
}

int Newcomer::BestCat() { return _game.Get<profile::PlayerProfileContext>().MaxUnitLevel().Value; }

// Taps the first button of the list that is on the screen, and no other. Further windows are left
// to the next steps.
bool Newcomer::CloseWindow() {
  for (const char* button : {"ContentUnlockedView.close", "LevelUpView.close", "UnitUnlockView.close",
                             "GameAppsAdView.closeButton", "ChannelAdView.closeButton", "MewBonusView.close",
                             "FreeUpgradeView.close", "SpeedBoostView.close", "OfferView.closeButton",
                             "EnablePushNotificationsView.close", "LevelLocationConfirmView.nextButton",
                             "BossDefeatView.repeatButton", "BossVictoryView.claimButton",
                             "BingoSeasonStartView.closeButton", "GroupTournamentOverView.continueButton"}) {
    if (!_game.Sees(button)) continue;
    _game.Tap(button);
    return true;
  }
  return false;
}

bool Newcomer::Merge() {
  std::map<int, board::ItemEntity*> seen;
  // In a fight, cats that have reached its highest level are left alone; at home there is no such
  // limit.
  const int best = IsFighting() ? _game.Get<boss_fight::BossFightContext>().MaxUnitLevel().Value : INT_MAX;
  for (board::ItemEntity* cat : Cats()) {
    if (cat->ItemLevel().Value >= best) continue;
    // The map keeps the first cat of a level, and emplace hands it back when a second one comes.
    // With levels 2, 3, 2 the third cat is dragged onto the first.
    const auto [other, isNew] = seen.emplace(cat->ItemLevel().Value, cat);
    if (isNew) continue;
    for (board::ItemEntity* one : {cat, other->second}) {
      if (one->IsWorkingItem()) _game.Tap(Place(*one));
    }
    _game.Wait(0.3);
    _game.Drag(Place(*cat), Place(*other->second));
    return true;
  }
  return false;
}

// Needs a free place on the track and a cat that isn't working yet.
bool Newcomer::SendOut() {
  auto& track = _game.Get<economy::WorkingUnitContext>();
  if (track.WorkingUnitsAmount().Value >= track.MaxWorkingPlacesAmount().Value) return false;
  for (const board::ItemEntity* cat : Cats()) {
    if (cat->IsWorkingItem()) continue;
    const size_t before = Cats().size();
    _game.Drag(Place(*cat), "CurveTrackView.runway");
    // The number may grow meanwhile, but it must not shrink.
    EXPECT_GE(Cats().size(), before) << "a cat was lost on the road";
    return true;
  }
  return false;
}

bool Newcomer::Buy() {
  // Too expensive a moment ago: a person looks again a little later.
  if (_game.Clock().Seconds() < _lastOffer + 2) return false;
  // A box that opens just now brings a cat, too.
  const unit_shop::UnitShopEntity& cat = *_game.Get<unit_shop::IUnitShopService>().GetFastBuyUnit();
  // The count belongs to the unit that was on offer before the tap, so it tells whether this very
  // purchase went through. A refusal starts the two seconds of waiting; a success doesn't.
  const int before = cat.BoughtCount().Value;
  _game.Tap("FastBuyButtonView");
  _game.Wait(0.1);
  if (cat.BoughtCount().Value > before) {
    ++_purchases;
    return true;
  }
  _lastOffer = _game.Clock().Seconds();
  return false;
}

// Makes room when there are at least as many cats as home hangars, by dragging the cat of the
// lowest level to the bin. With four hangars and levels 3, 1, 2, 5 the 1 goes. Play tries this
// last, when there was nothing to merge, send out or buy.
bool Newcomer::GiveAway() {
  const std::vector<board::ItemEntity*> cats = Cats();
  const int hangars = board::GetDefaultHangarGroup(_game.Get<board::HangarContext>()).Count();
  if (static_cast<int>(cats.size()) < hangars) return false;
  board::ItemEntity* least = *std::min_element(cats.begin(), cats.end(), [](const auto* a, const auto* b) {
    return a->ItemLevel().Value < b->ItemLevel().Value;
  });
  if (least->IsWorkingItem()) _game.Tap(Place(*least));
  _game.Wait(0.3);
  // The bin comes when a cat is dragged.
  _game.Press(_game.Place(Place(*least)));
  _game.Move(_game.Place("FastBuyButtonView"));
  const engine::Vector2 bin = _game.Place("trashbin");
  _game.Move(bin);
  _game.Release(bin);
  return true;
}

bool Newcomer::IsFighting() { return _game.Get<boss_fight::BossFightContext>().HasBossId(); }

bool Newcomer::IsWatching() {
  if (!IsFighting()) return !_game.Sees("HomeView");
  const auto& fight = _game.Get<boss_fight::BossFightSettingsDatabase>().BossFightSetting;
  // The fight's time still stands at its full length, so the countdown hasn't begun.
  return _game.Get<boss_fight::BossFightContext>().FightTimeSeconds().Value == fight.BossFightDurationTimeS;
}

std::vector<board::ItemEntity*> Newcomer::Cats() {
  auto& hangars = _game.Get<board::HangarContext>();
  std::vector<board::ItemEntity*> cats;
  for (board::ItemEntity& item : _game.Get<board::ItemContext>().GetGroup(board::ItemMatcher::HangarIndex)) {
    const bool isUnit = item.ItemType().Value == board::EGameItemType::Unit && !item.IsDestroyed();
    if (!isUnit || !item.HasHangarUid()) continue;
    const bool isAtHome = hangars.GetEntityWithHangarUid(item.HangarUid().Value)->IsDefaultHangar();
    // Outside a fight this takes the cats in the default hangars, in a fight those in the others.
    if (isAtHome != IsFighting()) cats.push_back(&item);
  }
  return cats;
}

// Names the view by the hangar's position among those now shown, counted from zero: a cat in the
// third one is at "HangarItemView#2". The cat must come from Cats(), which picks by the same state
// of the fight.
std::string Newcomer::Place(const board::ItemEntity& cat) {
  auto& hangars = _game.Get<board::HangarContext>();
  const auto shown = board::InOrder(IsFighting() ? board::GetBossFightHangarGroup(hangars)
                                                 : board::GetDefaultHangarGroup(hangars));
  const auto own =
      std::find(shown.begin(), shown.end(), hangars.GetEntityWithHangarUid(cat.HangarUid().Value));
  return "HangarItemView#" + std::to_string(own - shown.begin());
}
