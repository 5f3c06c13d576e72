/*
 * Plays what happens to items in the hangars: arrivals, merges, opening boxes, idle hops and the
 * boss fight's effects. For a merge, HideItem notes the picture and place of each leaving unit,
 * and ShowItem must follow within the same frame to find them. What comes after a motion waits in
 * the hangar's Later, so a hangar has one pending step at a time.
 */
#include "features/board/view/HangarVisualService.h"

#include "features/board/BoardEntities.h"
#include "features/board/BoardSignals.h"

namespace board {

namespace {

// Units are never dropped in, and boxes come in no other way.
bool CanArrive(bool isUnit, EItemAdditionType how) {
  // A unit with Merge passes as true != false, and a box with Add fails as false != false. None
  // passes for both.
  return how == EItemAdditionType::None || isUnit != (how == EItemAdditionType::Drop);
}

}  // namespace

void HangarVisualService::Initialize() {
  constexpr double SecondsBetweenHops = 3.5;
  _hopping = _timers.Every(SecondsBetweenHops, [this] { Hop(); });
}

// One of those that have nothing else to do.
void HangarVisualService::Hop() {
  if (!_field.IsActive()) return;  // behind a window Qt would draw each step, too
  std::vector<HangarItemView*> resting;
  for (const auto& hangar : _field.DefaultCollection) {
    const ItemEntity* item = hangar->Item.Entity();
    // Only an idle hangar counts, or the hop would cut off another motion.
    const bool isResting = item && item->ItemType().Value == EGameItemType::Unit && !item->IsWorkingItem() &&
                           !item->IsDragging() && hangar->Motion->State() == "Idle";
    if (isResting) resting.push_back(hangar.get());
  }
  // There would be no valid index to pick.
  if (resting.empty()) return;
  resting[static_cast<size_t>(_random.Range(0, static_cast<int>(resting.size())))]->Motion->Play("Hop");
}

void HangarVisualService::HideItem(HangarItemView& hangar) {
  const auto& droppedAt = hangar.Item.DroppedAt();
  _leaving.push_back(
      {hangar.Item.ItemSprite.Picture(), droppedAt.value_or(hangar.ScreenPosition()), droppedAt.has_value()});
  // The notes last until the next frame, so an old one can't be taken for part of a later merge.
  _forgetting = _timers.NextFrame([this] { _leaving.clear(); });
  // Comes last, because clearing the view forgets where the unit was dropped.
  hangar.Item.Unlink();
}

void HangarVisualService::ShowItem(ItemEntity& item, HangarItemView& hangar) {
  hangar.Item.Relink(item);
  // A merge or an opening box may have switched it off for the previous item.
  hangar.Item.SetHitTarget(true);
  const bool isUnit = item.ItemType().Value == EGameItemType::Unit;
  hangar.Item.LevelBadge.SetActive(isUnit);
  if (isUnit) {
    ShowUnit(item, hangar);
  } else {
    // Every box type needs an icon named Box plus the name of its enum value.
    hangar.Item.ItemSprite.Set(_icons.Get("Box" + engine::EnumName(item.BoxType().Value)));
  }
  const EItemAdditionType how = item.AdditionType().Value;
  // The item is already linked and drawn by now, so a refused one is visible and only lacks its
  // motion.
  if (!CanArrive(isUnit, how)) {
    engine::Log::Error(std::string("[HangarVisualService] Could not process ") + (isUnit ? "unit" : "box") +
                       " with addition type " + engine::EnumName(how));
    return;
  }
  switch (how) {
    case EItemAdditionType::None:
    case EItemAdditionType::Swap:
      // Also ends a motion that would hold by itself, such as BoxOpen.
      hangar.Motion->Play("Idle");
      break;
    case EItemAdditionType::Add:
      hangar.Motion->Play("Add");
      break;
    case EItemAdditionType::Drop:
      hangar.Motion->Play("Drop");
      break;
    case EItemAdditionType::Merge:
      Merge(item.ItemLevel().Value, hangar);
      break;
  }
}

void HangarVisualService::ShowUnit(const ItemEntity& unit, HangarItemView& hangar) {
  const int level = unit.ItemLevel().Value;
  const unit_shop::UnitLevelColorVo& colors = _levelColors.GetColorByLevel(level);
  hangar.Item.ItemSprite.Set(_looks.Get(level));
  hangar.Item.LevelText.Set(std::to_string(level));
  hangar.Item.LevelText.SetColor(colors.TextColor);
  hangar.Item.LevelBadge.SetColor(colors.BGColor);
}

void HangarVisualService::Merge(int level, HangarItemView& hangar) {
  hangar.Item.SetHitTarget(false);
  // A merged unit of level 5 came from two of level 4, so the picture of level 4 is looked for.
  // The level never goes below 1.
  const Leaving other = TakeLeaving(_looks.Get(std::max(1, level - 1)), hangar);
  const ui::MergeUnitAnimationVo& look = _animations.MergeUnit;
  hangar.Motion->Play("Merging");
  // The effect tells how long it runs, and the real unit pops up after that time. A unit dropped
  // by hand collides with its own animation.
  const double seconds = SpawnEffect(hangar).PlayMerge(
      other.Picture, other.From, other.ByHand ? "ItemMerge" : look.CollideAnimationName);
  if (!IsGameState(_game, EGameState::BossFight)) _vibration.StartVibration(ui::EVibrationType::Short);
  hangar.Later = _timers.After(seconds, [this, &hangar, &look] {
    // The unit may have left for its next merge, and a box may be falling in.
    if (hangar.Motion->State() == "Merging") hangar.Motion->Play(look.PopUpAnimationName);
    hangar.Item.SetHitTarget(true);
    _sounds.PlayRandomSound({"Merge1", "Merge2"});
    // Asked for only now, as the hangar may have lost its entity during the effect.
    const HangarEntity* entity = hangar.Entity();
    if (entity && entity->IsDefaultHangar()) _bus.Fire(SignalHangarUprgade{entity->HangarUid().Value});
  });
}

HangarVisualService::Leaving HangarVisualService::TakeLeaving(const std::string& picture,
                                                              const HangarItemView& hangar) {
  const auto found = std::find_if(_leaving.begin(), _leaving.end(),
                                  [&](const Leaving& item) { return item.Picture == picture; });
  // With no note left, the unit starts from the hangar itself and counts as brought by hand.
  if (found == _leaving.end()) return {picture, hangar.ScreenPosition(), true};
  const Leaving item = *found;
  // Removed once used, so that another merge in the same frame gets a different unit.
  _leaving.erase(found);
  return item;
}

// The callback runs only after the opening motion, so the caller must check its box again by then.
void HangarVisualService::UseBox(core::Uid hangarUid, std::function<void()> callback) {
  HangarItemView& hangar = _field.Hangar(hangarUid);
  hangar.Item.SetHitTarget(false);
  hangar.Motion->Play("BoxOpen");
  const auto open = [this, &hangar, callback = std::move(callback)] {
    SpawnEffect(hangar).PlayStars();
    _sounds.PlaySound("OpenBox");
    callback();
  };
  // The length is taken from the motion itself, so the two can't drift apart.
  hangar.Later = _timers.After(hangar.Motion->SecondsOf("BoxOpen"), open);
}

// Joins one tween for each item and hangar picture on both sides. They hold plain pointers to the
// pictures, so the hangars must outlive the returned tween.
engine::Tween HangarVisualService::FadeBossFightHangars(engine::Color color, double seconds) {
  engine::Tween all;
  for (const auto* hangars : {&_field.BossBattleCollection, &_field.BossCollection}) {
    for (const auto& hangar : *hangars) {
      for (ui::Image* picture : {&hangar->Item.ItemSprite, &hangar->HangarImage}) {
        // A picture without a color of its own starts from the default one.
        all.Join({[picture] { return picture->Color().value_or(engine::Color()); }, color, seconds,
                  [picture](engine::Color now) { picture->SetColor(now); }});
      }
    }
  }
  return all;
}

void HangarVisualService::LookAtBossFightHangars(engine::Vector2 shift, double zoom) {
  // Shift and zoom replace the earlier values and don't add up.
  _field.Camera.SetPosition(shift);
  _field.Camera.SetScale(zoom);
}

void HangarVisualService::CheerInBossFight() {
  // Every third hangar cheers, and the start moves on with each call. When _cheers becomes 1, the
  // second and fifth hangar are due, and on the next call the first and fourth.
  int place = ++_cheers;
  for (const auto& hangar : _field.BossCollection) {
    const bool isFree = hangar->Item.IsLinked() && hangar->Motion->State() == "Idle";
    // The place is counted before isFree is asked, so a busy hangar doesn't shift the turn of the
    // others.
    if (++place % 3 == 0 && isFree) hangar->Motion->Play("Cheer");
  }
}

HiddenItemImagesView& HangarVisualService::SpawnEffect(const HangarItemView& hangar) {
  HiddenItemImagesView& effect = _effects.Spawn(_field.Effects);
  // The effect lives in the field's shared layer, not in the hangar, so it has to be moved there
  // by screen position.
  effect.SetScreenPosition(hangar.ScreenPosition());
  return effect;
}

}  // namespace board
