/*
 * Declares the view and controller of the picture that follows a drag. Drag events come in through
 * IDragProcessor in the order begin, move, end, and the controller keeps no state of its own
 * between them besides what the view shows.
 */
#pragma once

#include "features/board/IDragProcessor.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/board/view/HangarsFieldView.h"
#include "features/board/view/ItemTintSettings.h"
#include "ui/UiController.h"

namespace board {

class DragableHangarView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Object Unit{this, "unit"};
  ui::Image Picture{this, "picture"};
};

// The dragged unit, which follows the finger above everything else of the window.
class DragableHangarController : public ui::UiController<DragableHangarView>, public IDragProcessor {
 public:
  DragableHangarController(DragableHangarView& view, const HangarsFieldView& field, ItemContext& items,
                           const SpriteUnitsDatabase& looks, const ItemTintSettings& tints);

  void OnBeginDrag(InputEntity& drag) override;
  // OnBeginDrag calls it too, for the first position.
  void OnDrag(InputEntity& drag) override { View.Unit.SetScreenPosition(drag.Position().Value); }
  // It doesn't look the unit up, so the picture goes away even when the unit is already gone.
  void OnEndDrag(InputEntity&) override { View.Unit.SetActive(false); }

 private:
  const HangarsFieldView& _field;
  ItemContext& _items;
  const SpriteUnitsDatabase& _looks;
  const ItemTintSettings& _tints;
};

}  // namespace board
