/*
 * Turns finger events on hangars and their items into drag and hover calls, and shows the state of
 * the linked entities. A drag is known by the uid stored at its start, so it can be ended properly
 * even when the item is taken away under the finger. In the other direction, changes of an
 * entity's flags reach the listeners, which redraw the view.
 */
#include "features/board/view/HangarItemView.h"

namespace board {

namespace {

// The finger hits the innermost node, so the search climbs to the nearest target: the item if it
// was hit, or else the hangar around it. It gives nullptr outside both.
IDragTargetView* FindTarget(ui::Node* node) {
  for (; node; node = node->Parent()) {
    if (auto* target = dynamic_cast<IDragTargetView*>(node)) return target;
  }
  return nullptr;
}

}  // namespace

// The parts are looked up in the hangar, since its template draws them. The hangar is still being
// built here and its Motion doesn't exist yet, so it may be stored but not played.
GameItemView::GameItemView(HangarItemView& hangar)
    : Element(&hangar, "item"),
      ItemSprite(&hangar, "itemSprite"),
      LevelBadge(&hangar, "levelBadge"),
      LevelText(&hangar, "levelText"),
      ReturnImage(&hangar, "returnImage"),
      Jump(&hangar, "jump"),
      MainAttackParticleSystem(&hangar, "mainAttackParticleSystem"),
      _hangar(hangar) {
  SetActive(false);
  ui::PointerHandlers& finger = Pointer();
  // It answers the touch at once: what can be dragged lifts, the rest gives way.
  _finger += finger.Down.Add([this](const ui::PointerEvent&) {
    if (IsLinked()) ItemSprite.SetScale(Entity()->IsDragable() ? 1.14 : 0.92);
  });
  // Not bound to a link: the item may have left since the touch, and the next one mustn't inherit
  // the scale.
  _finger += finger.Up.Add([this](const ui::PointerEvent&) { ItemSprite.SetScale(1); });
  finger.CanDrag = [this] { return IsLinked() && Entity()->IsDragable(); };
  _finger += finger.BeginDrag.Add([this](const ui::PointerEvent& event) {
    // Kept apart from the link, which may change before the finger lets go.
    _dragged = TargetUid();
    BeginDragHandler.Call(_dragged, event.Position);
  });
  _finger += finger.Drag.Add([this](const ui::PointerEvent& event) {
    // After Clear has ended the drag the finger may still move, and these moves belong to no unit.
    if (_dragged != core::Uid::Empty) DragHandler.Call(_dragged, event.Position);
  });
  _finger += finger.EndDrag.Add([this](const ui::PointerEvent& event) {
    // Must come before EndDrag: its handlers may merge the unit at once, and HideItem then reads
    // the place.
    if (_dragged != core::Uid::Empty) _droppedAt = event.Position;
    EndDrag(FindTarget(event.Hit));
  });
  _finger += finger.Enter.Add([this](const ui::PointerEvent&) {
    if (IsLinked() && Entity()->IsDragable()) PointerEnterHandler.Call(TargetUid(), EHoverTargetType::Item);
  });
  _finger += finger.Exit.Add([this](const ui::PointerEvent&) {
    // Unlike entering, leaving doesn't ask for a dragable item, so a hover ends even if that
    // changed in between.
    if (IsLinked()) PointerExitHandler.Call(TargetUid(), EHoverTargetType::Item);
  });
}

core::Uid GameItemView::TargetUid() const {
  return IsLinked() ? Entity()->ItemUid().Value : core::Uid::Empty;
}

void GameItemView::SetColors(engine::Color normal, engine::Color tint) {
  _normal = normal;
  _tint = tint;
}

void GameItemView::EndDrag(IDragTargetView* target) {
  // Emptied before the handlers run, so that a Clear caused by them doesn't end the same drag
  // twice.
  const core::Uid dragged = std::exchange(_dragged, core::Uid::Empty);
  if (dragged != core::Uid::Empty) EndDragHandler.Call(dragged, target);
}

void GameItemView::Listen(ItemEntity& item) {
  item.AddDraggingAddedListener(*this);
  item.AddDraggingRemovedListener(*this);
  item.AddHoveredItemAddedListener(*this);
  item.AddHoveredItemRemovedListener(*this);
  item.AddWorkingItemAddedListener(*this);
  item.AddWorkingItemRemovedListener(*this);
  // The listeners report only later changes, so the present state is shown by hand.
  ShowState(item);
  SetActive(true);
}

void GameItemView::Clear() {
  // An item that goes away in mid-drag ends the drag with no target.
  EndDrag(nullptr);
  _droppedAt.reset();
  SetActive(false);
}

// Wherever it was dropped, it lands with a bounce.
void GameItemView::OnDraggingRemoved(ItemEntity& item) {
  ShowState(item);
  _droppedAt.reset();
  _hangar.Motion->Play("Add");
}

// Works out the whole look from the flags each time, so the order in which they change doesn't
// matter.
void GameItemView::ShowState(const ItemEntity& item) {
  // Of all that the dragged unit can merge with, it is this one.
  _hangar.Border.SetScale(item.IsHoveredItem() && !item.IsDragging() ? 1.12 : 1);
  ReturnImage.SetActive(item.IsWorkingItem());
  ItemSprite.SetOpacity(item.IsDragging() ? 0.5 : 1);  // it is in the player's hand
  ItemSprite.SetColor(item.IsDragging() || item.IsHoveredItem() || item.IsWorkingItem() ? _tint : _normal);
}

// BoxOpen and Merging name no next motion, so they hold until another one is played.
HangarItemView::HangarItemView(ui::Node* parent, engine::Tweens& tweens)
    : UiView(parent),
      Motion(this, "motion", tweens,
             {{.Name = "Idle"},
              {.Name = "Hop", .Seconds = 0.6, .Next = "Idle"},
              {.Name = "Add", .Seconds = 0.35, .Next = "Idle"},
              {.Name = "Drop", .Seconds = 0.6, .Next = "Idle"},
              {.Name = "BoxOpen", .Seconds = 0.5},
              {.Name = "Cheer", .Seconds = 0.5, .Next = "Idle"},
              {.Name = "Merging"},  // HiddenItemImagesView shows the unit meanwhile
              {.Name = "PopUp", .Seconds = 0.5, .Next = "Idle"}}) {
  Light.SetActive(false);
  Border.SetActive(false);
  ui::PointerHandlers& finger = Pointer();
  _finger += finger.Enter.Add([this](const ui::PointerEvent&) {
    // In a taken hangar the item view reports the hover instead.
    if (IsLinked() && !Entity()->HasItemUid())
      PointerEnterHandler.Call(TargetUid(), EHoverTargetType::Hangar);
  });
  _finger += finger.Exit.Add([this](const ui::PointerEvent&) {
    if (IsLinked()) PointerExitHandler.Call(TargetUid(), EHoverTargetType::Hangar);
  });
}

core::Uid HangarItemView::TargetUid() const {
  return IsLinked() ? Entity()->HangarUid().Value : core::Uid::Empty;
}

void HangarItemView::Listen(HangarEntity& hangar) {
  hangar.AddSameItemAddedListener(*this);
  hangar.AddSameItemRemovedListener(*this);
  hangar.AddHoveredHangarAddedListener(*this);
  hangar.AddHoveredHangarRemovedListener(*this);
}

}  // namespace board
