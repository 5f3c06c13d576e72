/*
 * Shows a long list with a pool of cells that are used again. A new count, an appearance or a call
 * from the template leads to arrange, which measures the grid, works out the range of items in
 * sight, frees the cells outside it, fills those that get another item and places them all. Cells
 * are only switched off, not destroyed, until the list itself ends.
 */
#include "engine/ui/LongList.h"

#include <QQuickItem>

namespace ui {

AnyLongList::~AnyLongList() {
  // Done before the members are destroyed, so all cells still exist while each is told.
  for (const Cell& cell : _cells) cell.Content->OnDestroy();
}

void AnyLongList::SetCount(int count) {
  _count = count;
  // Each keeps its place: a finger may be on it.
  for (Cell& cell : _cells) cell.IsFilled = false;
  arrange();
  // A smaller count may leave the page behind the end, and setting it again clamps it: page 5
  // becomes 2 when 3 items are left.
  SetPage(_page);
  _pageChanges.Call();
}

void AnyLongList::SetPage(int page) {
  page = std::clamp(page, 0, std::max(0, _count - 1));
  if (_page == page) return;
  _page = page;
  Q_EMIT pageChanged();
  _pageChanges.Call();
}

void AnyLongList::SetTurning(bool isTurning) {
  if (_isTurning == isTurning) return;
  _isTurning = isTurning;
  Q_EMIT turningChanged();
  _pageChanges.Call();
}

void AnyLongList::Appear() {
  ScrollArea::Appear();
  arrange();
}

engine::Vector2 AnyLongList::OffsetOf(int index) const { return {0, index / _grid.Columns * _grid.Step()}; }

AnyLongList::Cell& AnyLongList::AddCell() {
  Cell& cell = _cells.emplace_back(Cell{Make()});
  cell.Content->SetActive(true);
  return cell;
}

AnyLongList::Cell& AnyLongList::FreeCell() {
  for (Cell& cell : _cells) {
    if (cell.Index == Unused) return cell;
  }
  return AddCell();
}

std::optional<AnyLongList::Grid> AnyLongList::Measure() {
  const engine::Vector2 room{Item()->width(), Item()->height()};
  if (Item()->property("paged").toBool()) {
    return room.X > 0 ? std::optional(Grid{.Cell = room, .IsPaged = true}) : std::nullopt;
  }
  if (_cells.empty()) {
    // The first cell also serves as the sample. Its size must be read now, before Place sets its
    // width.
    const QQuickItem* sample = AddCell().Content->Item();
    if (sample) _cellSize = {sample->width(), sample->height()};
  }
  if (_cellSize.Y <= 0) return std::nullopt;
  const double spacing = Item()->property("spacing").toDouble();
  const int columns = Item()->property("columns").toInt();
  if (columns > 0) {
    return Grid{columns, {(room.X + spacing) / columns - spacing, _cellSize.Y}, spacing};
  }
  // The last column needs no gap after it: a room of 320 with cells of 100 and a spacing of 10
  // gives 330 / 110 = 3 columns.
  const int fitting = static_cast<int>((room.X + spacing) / (_cellSize.X + spacing));
  return Grid{std::max(1, fitting), _cellSize, spacing};
}

void AnyLongList::arrange() {
  // A hidden list waits until it appears. And changing the length of what scrolls may scroll it.
  if (_isArranging || !Item() || !IsActive() || (_count == 0 && _cells.empty())) return;
  _isArranging = true;
  if (const std::optional<Grid> grid = Measure()) {
    _grid = *grid;
    const double step = _grid.Step();
    const int rows = (_count + _grid.Columns - 1) / _grid.Columns;
    Item()->setProperty(_grid.IsPaged ? "contentWidth" : "contentHeight",
                        std::max(0.0, rows * step - _grid.Spacing));
    const double start = _grid.IsPaged ? Offset().X : Offset().Y;
    const double room = _grid.IsPaged ? Item()->width() : Item()->height();
    // With 10 items in 3 columns, a step of 110, an offset of 250 and a room of 300, first is 2 *
    // 3 = 6, and end is 5 * 3 = 15, cut to 10.
    const int first = std::clamp(static_cast<int>(start / step) * _grid.Columns, 0, _count);
    const int end =
        std::clamp(static_cast<int>(std::ceil((start + room) / step)) * _grid.Columns, first, _count);

    // Freed before the loop below looks for cells, so that those scrolled out are taken before new
    // ones are made.
    for (Cell& cell : _cells) {
      if (cell.Index < first || cell.Index >= end) cell.Index = Unused;
    }
    for (int index = first; index < end; ++index) {
      const auto shown = std::find_if(_cells.begin(), _cells.end(),
                                      [index](const Cell& cell) { return cell.Index == index; });
      Cell& cell = shown == _cells.end() ? FreeCell() : *shown;
      if (cell.Index == index && cell.IsFilled) continue;
      cell.Index = index;
      cell.IsFilled = true;
      cell.Content->SetActive(true);
      engine::Guard(typeid(*this), [&] { Fill(*cell.Content, index); });
    }
    // Also moves cells that kept their item, since the grid may have changed around them.
    for (const Cell& cell : _cells) Place(cell);
  }
  _isArranging = false;
}

void AnyLongList::Place(const Cell& cell) const {
  cell.Content->SetActive(cell.Index != Unused);
  QQuickItem* item = cell.Content->Item();
  if (cell.Index == Unused || !item) return;
  const double along = cell.Index / _grid.Columns * _grid.Step();
  const double across = cell.Index % _grid.Columns * (_grid.Cell.X + _grid.Spacing);
  item->setPosition(_grid.IsPaged ? QPointF(along, 0) : QPointF(across, along));
  item->setWidth(_grid.Cell.X);
  if (_grid.IsPaged) item->setHeight(_grid.Cell.Y);
}

}  // namespace ui
