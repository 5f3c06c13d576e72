/*
 * Shows a copy of the dragged unit under the finger, sized after the hangar it came from. The copy
 * is hidden except during a drag.
 */
#include "features/board/view/DragableHangarController.h"

namespace board {

DragableHangarController::DragableHangarController(DragableHangarView& view, const HangarsFieldView& field,
                                                   ItemContext& items, const SpriteUnitsDatabase& looks,
                                                   const ItemTintSettings& tints)
    : UiController(view), _field(field), _items(items), _looks(looks), _tints(tints) {
  View.Unit.SetActive(false);
}

void DragableHangarController::OnBeginDrag(InputEntity& drag) {
  const ItemEntity* unit = _items.GetEntityWithItemUid(drag.Origin().Value);
  // Without a unit in a hangar there is no size to take, and the copy stays hidden.
  if (!unit || !unit->HasHangarUid()) return;
  constexpr double drawnFor = 100;  // the width of a hangar that the template is made for
  constexpr double smallest = 60;   // or a finger would hide it
  View.Picture.Set(_looks.Get(unit->ItemLevel().Value));
  View.Picture.SetColor(_tints.GetByType(ETintType::Default).color);
  const double width = _field.Hangar(unit->HangarUid().Value).ScreenSize().X;
  // A hangar 150 wide gives a scale of 1.5, while one 40 wide counts as 60 and gives 0.6.
  View.Unit.SetScale(std::max(smallest, width) / drawnFor);
  View.Unit.SetActive(true);
  // Otherwise the copy would show at the place of the last drop until the finger moves.
  OnDrag(drag);
}

}  // namespace board
