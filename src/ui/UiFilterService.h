#pragma once

#include "engine/Hooks.h"
#include "engine/ui/Stage.h"
#include "ui/IUiFilterService.h"

namespace ui {

class UiFilterService : public IUiFilterService, public engine::IInitializable, public engine::IDisposable {
 public:
  explicit UiFilterService(Stage& stage) : _stage(stage) {}

  void Initialize() override {
    _stage.SetPickFilter([this](const Node& node) { return Allows(node.Id()); });
  }
  void Dispose() override { _stage.SetPickFilter(nullptr); }

  void SetFilter(const std::vector<int>& ids) override { _ids.insert(ids.begin(), ids.end()); }
  void DropFilter() override { _ids.clear(); }
  void BlockAll(bool isBlocked) override { _isBlocked = isBlocked; }

 private:
  bool Allows(int id) const { return !_isBlocked && (_ids.empty() || _ids.contains(id)); }

  Stage& _stage;
  std::set<int> _ids;
  bool _isBlocked = false;
};

}  // namespace ui
