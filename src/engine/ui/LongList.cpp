#include "engine/ui/LongList.h"

#include <QQuickItem>

namespace ui {

AnyLongList::~AnyLongList() {
  for (const Cell& cell : _cells) cell.Content->OnDestroy();
}

void AnyLongList::SetCount(int count) {
  _count = count;
  for (Cell& cell : _cells) cell.Index = Unused;
  arrange();
}

void AnyLongList::Appear() {
  ScrollArea::Appear();
  arrange();
}

engine::Vector2 AnyLongList::OffsetOf(int index) const {
  return {0, _grid.Columns > 0 ? index / _grid.Columns * _grid.RowStep : 0};
}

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
  if (_cells.empty()) {
    const QQuickItem* sample = AddCell().Content->Item();
    if (!sample) return std::nullopt;
    _cellSize = {sample->width(), sample->height()};
  }
  if (_cellSize.Y <= 0) return std::nullopt;
  Grid grid;
  grid.Spacing = Item()->property("spacing").toDouble();
  grid.RowStep = _cellSize.Y + grid.Spacing;
  grid.Columns = Item()->property("columns").toInt();
  if (grid.Columns > 0) {
    grid.CellWidth = (Item()->width() + grid.Spacing) / grid.Columns - grid.Spacing;
  } else {
    grid.CellWidth = _cellSize.X;
    grid.Columns =
        std::max(1, static_cast<int>((Item()->width() + grid.Spacing) / (_cellSize.X + grid.Spacing)));
  }
  return grid;
}

void AnyLongList::arrange() {
  // Hidden lists wait until they appear. Changing the height of what scrolls may scroll.
  if (_isArranging || !Item() || !IsActive() || (_count == 0 && _cells.empty())) return;
  _isArranging = true;
  if (const std::optional<Grid> grid = Measure()) {
    _grid = *grid;
    const int rows = (_count + _grid.Columns - 1) / _grid.Columns;
    Item()->setProperty("contentHeight", std::max(0.0, rows * _grid.RowStep - _grid.Spacing));

    const double top = Item()->property("contentY").toDouble();
    const int firstRow = std::max(0, static_cast<int>(std::floor(top / _grid.RowStep)));
    const int endRow = static_cast<int>(std::ceil((top + Item()->height()) / _grid.RowStep));
    const int first = std::min(_count, firstRow * _grid.Columns);
    const int end = std::clamp(endRow * _grid.Columns, first, _count);
    for (Cell& cell : _cells) {
      if (cell.Index < first || cell.Index >= end) cell.Index = Unused;
    }
    for (int index = first; index < end; ++index) {
      const bool isShown = std::any_of(_cells.begin(), _cells.end(),
                                       [index](const Cell& cell) { return cell.Index == index; });
      if (isShown) continue;
      Cell& cell = FreeCell();
      cell.Index = index;
      cell.Content->SetActive(true);
      engine::Guard(typeid(*this), [&] { Fill(*cell.Content, index); });
    }
    for (const Cell& cell : _cells) {
      cell.Content->SetActive(cell.Index != Unused);
      Place(cell, _grid);
    }
  }
  _isArranging = false;
}

void AnyLongList::Place(const Cell& cell, const Grid& grid) const {
  QQuickItem* item = cell.Content->Item();
  if (cell.Index == Unused || !item) return;
  item->setWidth(grid.CellWidth);
  item->setPosition({cell.Index % grid.Columns * (grid.CellWidth + grid.Spacing),
                     cell.Index / grid.Columns * grid.RowStep});
}

}  // namespace ui
