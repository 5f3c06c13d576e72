/*
 * Fits a tutorial step to the state of the game at the moment it starts, choosing by the step's
 * name. Begin works on the caller's copy and may overwrite its highlight, touch filter and event
 * key, since which hangar or coach is meant depends on the board and the cards just then. Names it
 * does not list pass unchanged. When Begin returns false, TutorialService completes the whole
 * tutorial under its name.
 */
#include "features/tutorial/inside/SpecialSteps.h"

#include "features/profile/CareerSignals.h"
#include "features/shop/ShopSignals.h"
#include "features/tournaments/TournamentSignals.h"
#include "features/tutorial/TutorialSignals.h"
#include "ui/WindowNames.h"

namespace tutorial {

namespace {

std::string DragHangar(const board::ItemEntity& item) {
  return "DragHangar" + item.HangarUid().Value.ToString();
}
std::string SelectHangar(const board::ItemEntity& item) {
  return "SelectHangar" + item.HangarUid().Value.ToString();
}

// The only thing that can be touched, with the finger on it.
bool PointAt(StepVo& step, const std::string& element) {
  step.ElementHighlight = element;
  step.Filter = {element};
  return true;
}

}  // namespace

// Most names return at once with an answer. A few further down only cause something, such as a new
// box or an opened tab, and fall through to the true at the end.
bool SpecialSteps::Begin(StepVo& step, FingerStepDataVo& way) {
  const std::string& name = step.Name;
  if (name == "MergeUnit") return BeginMerge(step, way);
  if (name == "CatToRunway") return BeginRunway(step, way);
  if (name == "BackUnit") return BeginBackUnit(step);
  if (name == "OpenBox") {
    const board::ItemEntity* box = _items.FindBox();
    return box && PointAt(step, SelectHangar(*box));
  }
  if (name == "BoxIntro") _boxes.CreateBoxForQueue(board::EBoxType::Simple);
  if (name == "BuyUnit" || name == "Buy") return _hangars.CheckFreeDefaultHangarExists();
  if (name == "UnitShopIntro") return _unitShop.ActivateTutorial();
  if (name == "OpenCoachSelection") return !_cards.IsSelected();
  if (name == "SelectCoach") return BeginSelectCoach(step);
  if (name == "ActivateCoach") return BeginActivateCoach(step);
  // The speed boost service may be null; the step then counts as impossible.
  if (name == "ActivateSpeedBoost") return _speedBoost && _speedBoost->IsFreeReady();
  if (name == "OpenLootboxInfo") return BeginOpenLootboxInfo();
  if (name == "UseSpin") return _player.SpinFreeCount().Value >= 1;
  if (name == "QuestsIntro") return !_player.IsAuthorized();
  if (name == "Authorization") return false;
  if (name == "CloseUnlockedPanel") return _windows.CurrentWindowName() == ui::WindowNames::UNIT_UNLOCK;
  if (name == "OpenTournament") {
    _bus.Fire(tournaments::SignalOpenTournamentTab{tournaments::ETournamentTab::GroupTournament});
  }
  if (name == "OpenLeaderboard") _bus.Fire<profile::SignalOpenProfileCareerTab>();
  if (name == "MewBonusIntro") _bus.Fire<SignalActivateMewBonusTutorial>();
  return true;
}

bool SpecialSteps::BeginMerge(StepVo& step, FingerStepDataVo& way) {
  const auto [origin, target] = _items.GetTutorialMergeable();
  if (!origin) return false;
  // A drag needs both ends in the filter, the hangar it starts from and the place where it is
  // dropped, while only the start is highlighted.
  way = {DragHangar(*origin), DragHangar(*target)};
  step.ElementHighlight = way.StartPosition;
  step.Filter = {way.StartPosition, way.EndPosition};
  return true;
}

bool SpecialSteps::BeginRunway(StepVo& step, FingerStepDataVo& way) {
  const board::ItemEntity* unit = _items.FindIdleUnit();
  if (!unit) return false;
  way = {DragHangar(*unit), "Runway"};
  step.ElementHighlight = way.StartPosition;
  step.Filter = {way.EndPosition, way.StartPosition};
  // The key is narrowed to this unit's level: for level 3 the step waits for
  // "game.trackunit.level3". The count still comes from the step's data.
  step.Event.Key = "game.trackunit.level" + std::to_string(unit->ItemLevel().Value);
  return true;
}

bool SpecialSteps::BeginBackUnit(StepVo& step) {
  const board::ItemEntity* unit = _items.FindWorkingUnit();
  if (!unit) return false;
  step.Event.Key = "game.removetrackunit.level" + std::to_string(unit->ItemLevel().Value);
  return PointAt(step, SelectHangar(*unit));
}

bool SpecialSteps::BeginSelectCoach(StepVo& step) {
  // -1 stands for no coach, whether the card service is null or has none to offer.
  const int id = _cardService ? _cardService->GetTutorialCoachId() : -1;
  if (id == -1 || _cards.IsSelected()) return false;
  // With id 4 the step waits for "game.selectcoach4" and points at "SelectCoach4".
  step.Event.Key = "game.selectcoach" + std::to_string(id);
  return PointAt(step, "SelectCoach" + std::to_string(id));
}

bool SpecialSteps::BeginActivateCoach(StepVo& step) {
  const cards::CardEntity* coach = _cards.SelectedEntity();
  // Only the event key is set here; highlight and filter stay as the data has them.
  if (!coach || !coach->HasId()) return false;
  step.Event.Key = "game.activatecoach" + std::to_string(coach->Id().Value);
  return true;
}

// The finger follows to where it lies in the shop.
bool SpecialSteps::BeginOpenLootboxInfo() {
  const int id = _lootboxSettings.GetByType(lootboxes::ELootboxType::FreeLootbox).Id;
  const lootboxes::LootboxEntity* free = _lootboxes.GetEntityWithId(id);
  if (!free || free->IsCooldown()) return false;
  // Fired before Begin returns, so the scroll is requested before TutorialService looks up the
  // elements to point at.
  _bus.Fire(shop::SignalInAppStoreScroll{shop::EShopCategory::LootBoxes});
  return true;
}

}  // namespace tutorial
