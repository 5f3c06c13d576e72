#pragma once

#include "ecs/LinkableView.h"
#include "engine/ui/Animation.h"
#include "features/board/DragViews.h"
#include "features/board/HangarContext.h"
#include "features/board/IFightingUnit.h"
#include "features/board/ItemContext.h"
#include "features/tutorial/ElementViews.h"
#include "ui/UiView.h"

namespace board {

class HangarItemView;

// The place for a unit or box in a hangar. It is linked to whatever comes there, and listens to the finger.
class GameItemView : public ui::Object,
                     public ecs::LinkableView<ItemEntity>,
                     public IDragView,
                     public IHoverView,
                     public IDragTargetView,
                     public IFightingUnit,
                     private IDraggingAddedListener,
                     private IDraggingRemovedListener,
                     private IHoveredItemAddedListener,
                     private IHoveredItemRemovedListener,
                     private IWorkingItemAddedListener,
                     private IWorkingItemRemovedListener {
 public:
  // It is drawn by the hangar's template.
  explicit GameItemView(HangarItemView& hangar);

  EDragTargetType Type() const override { return EDragTargetType::Item; }
  core::Uid TargetUid() const override;
  // The second one is for a unit that is dragged, is hovered, or runs on the track.
  void SetColors(engine::Color normal, engine::Color tint);
  // The finger has let go of the unit, or it was taken from it. Does nothing when the unit isn't dragged.
  void EndDrag(IDragTargetView* target);
  // Until the drop has been dealt with.
  const std::optional<engine::Vector2>& DroppedAt() const { return _droppedAt; }
  void SetJump(double height) override { Jump.SetPosition({0, -height}); }
  ui::Particles& Fireball() override { return MainAttackParticleSystem; }

  ui::Image ItemSprite;
  ui::Image LevelBadge;
  ui::Text LevelText;
  ui::Object ReturnImage;
  ui::Object Jump;                         // only its place, for the template
  ui::Particles MainAttackParticleSystem;  // the fireball for the boss

 private:
  void Listen(ItemEntity& item) override;
  void Clear() override;
  void ShowState(const ItemEntity& item);
  void OnDraggingAdded(ItemEntity& item) override { ShowState(item); }
  void OnDraggingRemoved(ItemEntity& item) override;
  void OnHoveredItemAdded(ItemEntity& item) override { ShowState(item); }
  void OnHoveredItemRemoved(ItemEntity& item) override { ShowState(item); }
  void OnWorkingItemAdded(ItemEntity& item) override { ShowState(item); }
  void OnWorkingItemRemoved(ItemEntity& item) override { ShowState(item); }

  HangarItemView& _hangar;
  engine::Color _normal;
  engine::Color _tint;
  core::Uid _dragged = core::Uid::Empty;
  std::optional<engine::Vector2> _droppedAt;
  engine::Subscriptions _finger;
};

class HangarItemView : public ui::UiView,
                       public ecs::LinkableView<HangarEntity>,
                       public IHoverView,
                       public IDragTargetView,
                       private ISameItemAddedListener,
                       private ISameItemRemovedListener,
                       private IHoveredHangarAddedListener,
                       private IHoveredHangarRemovedListener {
 public:
  HangarItemView(ui::Node* parent, engine::Tweens& tweens);

  EDragTargetType Type() const override { return EDragTargetType::Hangar; }
  core::Uid TargetUid() const override;

  ui::Image HangarImage{this, "hangarImage"};
  ui::Object Light{this, "light"};    // an empty hangar under the dragged unit
  ui::Object Border{this, "border"};  // the dragged unit can merge here
  GameItemView Item{*this};
  tutorial::DragElementView DragElement{this};
  tutorial::SelectElementView SelectElement{this};
  ui::Animation Motion;
  // What is to come when the present motion ends. The next one replaces it, and it ends with the hangar.
  engine::Subscription Later;
  engine::Subscription Clicks;

 private:
  void Listen(HangarEntity& hangar) override;
  void Clear() override {}
  void OnSameItemAdded(HangarEntity&) override { Border.SetActive(true); }
  void OnSameItemRemoved(HangarEntity&) override { Border.SetActive(false); }
  void OnHoveredHangarAdded(HangarEntity&) override { Light.SetActive(true); }
  void OnHoveredHangarRemoved(HangarEntity&) override { Light.SetActive(false); }

  engine::Subscriptions _finger;
};

}  // namespace board
