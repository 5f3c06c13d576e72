#pragma once

#include "engine/ui/LongList.h"

class CellView : public ui::View {
 public:
  using View::View;
  ui::Text number{this, "number"};
};

// A test's and a benchmark's.
class LongListView : public ui::View {
 public:
  using View::View;
  ui::LongList<CellView> rows{this, "rows"};    // 300 x 400, cells of 50
  ui::LongList<CellView> tiles{this, "tiles"};  // the same, with as many columns as fit
  ui::LongList<CellView> pages{this, "pages"};  // 300 x 100, below them
};
