#pragma once

#include "engine/ui/Node.h"

namespace ui {

// An empty sheet as large as what it lies on: scenes and windows' layers hang their views on one. Given the
// `widest` shape it may take, width by height, it stands in the middle of what is wider, and shrinks in what
// is too small for a screen.
class Layer final : public Node {
 public:
  explicit Layer(Node& parent, const char* name = "", double widest = 0);
  ~Layer() override;

 private:
  void Appear() override;
  bool IsPartOfTemplate() const override { return false; }

  const double _widest;
};

}  // namespace ui
