/*
 * Keeps a view for each hangar of the game and decides which parts of the field are visible.
 * AddHangar creates a view, enters it in View.HangarViews and registers it for dragging and
 * hovering; the item methods then find it there by uid, and RemoveHangar undoes all of it.
 * Visibility is worked out in ShowParts from the game state and two flags, which signals and
 * callers change. Clicks end as a command or as an opened window, so nothing here changes the game
 * by itself.
 */
#include "features/board/view/HangarsFieldController.h"

#include "features/board/BoardEntities.h"
#include "features/profile/ProfileSignals.h"
#include "ui/GameContent.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace board {

// AddHangar and RemoveHangar both choose their list here, so a hangar has to be removed with the
// type it was added with. Gamble leaves the switch for the last return, which also gives a result
// for a value outside the enum.
HangarsFieldView::Hangars& HangarsFieldView::Collection(EHangarType type) {
  switch (type) {
    case EHangarType::Common:
      return DefaultCollection;
    case EHangarType::BossCommon:
      return BossCollection;
    case EHangarType::Battle:
      return BossBattleCollection;
    case EHangarType::Gamble:
      break;
  }
  return GambleCollection;
}

void HangarsFieldController::Initialize() {
  // Sets the parts from the starting flags, so the field is right before the first signal arrives.
  ShowParts();
  _subscriptions +=
      View.InactiveGamble.OnClick([this] { _contents.TellIfLocked(ui::EGameContentType::UnitGamble); });
  _subscriptions +=
      _bus.Subscribe<profile::SignalLocationSettings>([this](const profile::SignalLocationSettings& signal) {
        SetHangarSprite(signal.LocationStyleVo.GameLocationHangar);
      });
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        // The signal is sent for other contents too. Nothing here sets the flag back, so once open
        // the gamble stays open for the life of this controller.
        if (signal.GameContent.Key != ui::EGameContentType::UnitGamble) return;
        _isGambleOpen = true;
        ShowParts();
      });
}

// The sprite is stored as well as applied, because AddHangar gives it to common hangars that are
// created later.
void HangarsFieldController::SetHangarSprite(const std::string& sprite) {
  _hangarSprite = sprite;
  View.BuyButtonIcn.Set(sprite);
  for (const auto& hangar : View.DefaultCollection) hangar->HangarImage.Set(sprite);
}

void HangarsFieldController::ShowParts() {
  const bool isBossFight = IsGameState(_game, EGameState::BossFight);
  // At most one of the gamble's two parts is visible. Outside a boss fight, with the window
  // present and _isGambleOpen false, the placeholder shows and the collection is hidden; in a boss
  // fight both are hidden.
  const bool hasGamble = !isBossFight && ui::HasWindow(_scope, ui::WindowNames::UNIT_GAMBLE);
  View.DefaultCollection.SetActive(!isBossFight);
  View.GambleCollection.SetActive(hasGamble && _isGambleOpen);
  View.InactiveGamble.SetActive(hasGamble && !_isGambleOpen);
  View.BuyButton.SetActive(!isBossFight && _isOfferOpen);
  View.BossCollection.SetActive(isBossFight);
  View.BossBattleCollection.SetActive(isBossFight);
}

// The wish is kept apart from what is shown. If it is set to true during a boss fight, the button
// stays hidden, and appears when OnGameState runs ShowParts after the fight.
void HangarsFieldController::SetActiveButton(bool isActive) {
  _isOfferOpen = isActive;
  ShowParts();
}

void HangarsFieldController::AddHangar(HangarEntity& hangar) {
  const EHangarType type = hangar.HangarType().Value;
  HangarItemView& view = View.Collection(type).Create(_tweens);
  // The map holds plain pointers, so an entry must not outlast the view in its collection.
  View.HangarViews[hangar.HangarUid().Value] = &view;
  const std::string uid = hangar.HangarUid().Value.ToString();
  view.DragElement.Initialize(_bus, "DragHangar" + uid);
  view.SelectElement.Initialize(_bus, "SelectHangar" + uid);
  view.Link(hangar);
  view.Item.SetColors(_tints.GetByType(ETintType::Default).color, _tints.GetByType(ETintType::Working).color);
  _drags.AddDragableView(view.Item);
  // The hangar and its item are hovered separately; RemoveHangar has to take both out again.
  _hovers.AddHoverView(view);
  _hovers.AddHoverView(view.Item);
  switch (type) {
    case EHangarType::Common:
      view.HangarImage.Set(_hangarSprite);
      // The handler refers to the view and is stored in that same view. Boss hangars get no click
      // handler at all.
      view.Clicks = view.Item.OnClick([this, &view] { Use(view.Item); });
      break;
    case EHangarType::BossCommon:
      view.HangarImage.Set(_bossPlatforms.CommonPlatformSprite);
      break;
    case EHangarType::Battle:
      view.HangarImage.Set(_bossPlatforms.BattlePlatformSprite);
      break;
    case EHangarType::Gamble:
      view.HangarImage.Set(_locations.GamblingPlatformSprite);
      view.Clicks = view.OnClick([this] { ui::OpenWindow(_bus, ui::WindowNames::UNIT_GAMBLE_INFO); });
      break;
  }
}

void HangarsFieldController::RemoveHangar(core::Uid hangarUid, EHangarType type) {
  // The view is looked up first and removed from its collection last, since the steps between
  // still use it. An unknown uid makes at() throw before anything is changed.
  HangarItemView& view = View.Hangar(hangarUid);
  _drags.RemoveDragableView(view.Item);
  _hovers.RemoveHoverView(view);
  _hovers.RemoveHoverView(view.Item);
  View.HangarViews.erase(hangarUid);
  View.Collection(type).Remove(view);
}

void HangarsFieldController::AddHangarItem(ItemEntity& item, core::Uid hangarUid) {
  _visuals.ShowItem(item, View.Hangar(hangarUid));
}

void HangarsFieldController::RemoveHangarItem(core::Uid hangarUid) {
  _visuals.HideItem(View.Hangar(hangarUid));
}

void HangarsFieldController::SetCurrentBossFightUnit(int unitIndex) {
  // The boss animation may be absent. The index is a position in BossBattleCollection, not a uid
  // or a unit level.
  if (_bossHangars) _bossHangars->SetCurrentUnit(View.BossBattleCollection[unitIndex].Item);
}

// A unit on the track comes back, a box opens; any other is there to be dragged.
void HangarsFieldController::Use(const GameItemView& view) {
  // Null when nothing stands in the hangar; such a click does nothing.
  const ItemEntity* item = view.Entity();
  if (item && (item->IsWorkingItem() || item->ItemType().Value == EGameItemType::Box)) {
    // This only asks for the use. The item is named by its uid, so the command does not hold on to
    // the entity.
    _commands.CreateEntity().AddUseItem(item->ItemUid().Value);
  }
}

void HangarsFieldController::OnGameState(EGameState) {
  ShowParts();
  EndDrag();
}

// What comes in front, or in the board's place, takes the unit out of the player's hand.
void HangarsFieldController::EndDrag() {
  // Which item is being dragged is not recorded here, so the call goes to all of them.
  for (const auto& [uid, hangar] : View.HangarViews) hangar->Item.EndDrag(nullptr);
}

}  // namespace board
