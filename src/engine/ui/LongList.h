#pragma once

#include "engine/ui/Elements.h"
#include "engine/ui/View.h"

namespace ui {

// The untyped side of a long list.
class AnyLongList : public ScrollArea {
  Q_OBJECT
  QML_NAMED_ELEMENT(LongListElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(int page READ Page WRITE SetPage NOTIFY pageChanged FINAL)
  Q_PROPERTY(bool turning READ IsTurning WRITE SetTurning NOTIFY turningChanged FINAL)

 public:
  using ScrollArea::ScrollArea;
  ~AnyLongList() override;

  int Count() const { return _count; }
  // Where an item begins, for ScrollTo.
  engine::Vector2 OffsetOf(int index) const;

  // Drawn by UiPages, a list shows one item at a time: this one, or the one it is moving to.
  int Page() const { return _page; }
  void SetPage(int page);
  // While the finger or the list moves pages.
  bool IsTurning() const { return _isTurning; }
  void SetTurning(bool isTurning);
  // Called when the page, the number of items or IsTurning has changed.
  template <class TCallback>
  engine::Subscription OnPageChange(TCallback callback) {
    return _pageChanges.Add(std::move(callback));
  }
  Q_SIGNAL void pageChanged();
  Q_SIGNAL void turningChanged();

  // Called by the template when it has scrolled or changed its size.
  Q_INVOKABLE void arrange();

 protected:
  // Fills all cells anew.
  void SetCount(int count);
  virtual std::unique_ptr<View> Make() = 0;
  virtual void Fill(View& cell, int index) = 0;
  void Appear() override;

 private:
  static constexpr int Unused = -1;
  struct Cell {
    std::unique_ptr<View> Content;
    int Index = Unused;
    bool IsFilled = false;
  };
  // What follows from the template and the room it has.
  struct Grid {
    int Columns = 1;
    engine::Vector2 Cell;
    double Spacing = 0;
    bool IsPaged = false;
    // From one row, or page, to the next.
    double Step() const { return (IsPaged ? Cell.X : Cell.Y) + Spacing; }
  };

  Cell& AddCell();
  Cell& FreeCell();
  std::optional<Grid> Measure();
  void Place(const Cell& cell) const;

  int _count = 0;
  std::vector<Cell> _cells;
  engine::Vector2 _cellSize;  // as the cells' own template has it
  Grid _grid;
  int _page = 0;
  bool _isTurning = false;
  engine::CallList<> _pageChanges;
  bool _isArranging = false;
};

// A scroll area for any number of equal cells, in one column or several. Only the cells that are to be seen
// exist, and show other items as the list scrolls:
//
//   ui::LongList<CardView> cards{this, "cards"};
//   View.cards.Show(count, [this](CardView& card, int index) { card.Relink(*_cards[index]); });
template <class TView>
class LongList final : public AnyLongList {
 public:
  using AnyLongList::AnyLongList;

  // Calls `fill` whenever a cell comes to show another item. What was scrolled to stays in sight.
  void Show(int count, std::function<void(TView& cell, int index)> fill) {
    _fill = std::move(fill);
    SetCount(count);
  }
  // Called once for each cell, before it is filled for the first time.
  void OnCreated(std::function<void(TView& cell)> created) { _created = std::move(created); }

 private:
  std::unique_ptr<View> Make() override {
    auto cell = std::make_unique<TView>(this);
    if (_created) _created(*cell);
    return cell;
  }
  void Fill(View& cell, int index) override { _fill(static_cast<TView&>(cell), index); }

  std::function<void(TView&, int)> _fill;
  std::function<void(TView&)> _created;
};

}  // namespace ui
