#pragma once

#include "engine/ui/Node.h"

namespace ui {

// An empty sheet as large as what it lies on: scenes and windows' layers hang their views on one.
class Layer final : public Node {
 public:
  explicit Layer(Node& parent, const char* name = "");
  ~Layer() override;

 private:
  void Appear() override;
  bool IsPartOfTemplate() const override { return false; }
};

}  // namespace ui
