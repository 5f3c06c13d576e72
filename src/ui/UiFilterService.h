/*
 * Decides which nodes of the stage can be picked, through a filter installed in Initialize and
 * removed in Dispose. A full block wins over the ids, and with no ids everything may be picked.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/ui/Stage.h"
#include "ui/IUiFilterService.h"

namespace ui {

class UiFilterService : public IUiFilterService, public engine::IInitializable, public engine::IDisposable {
 public:
  explicit UiFilterService(Stage& stage) : _stage(stage) {}

  void Initialize() override {
    _stage.SetPickFilter([this](const Node& node) { return Allows(node); });
  }
  // The filter holds this service's pointer, so it mustn't outlive it.
  void Dispose() override { _stage.SetPickFilter(nullptr); }

  // Adds to the ids already set; to replace them, call DropFilter first.
  void SetFilter(const std::vector<int>& ids) override { _ids.insert(ids.begin(), ids.end()); }
  void DropFilter() override { _ids.clear(); }
  void BlockAll(bool isBlocked) override {
    _isBlocked = isBlocked;
    if (isBlocked) _stage.Pointers().Cancel();
  }

 private:
  bool Allows(const Node& node) const {
    if (_isBlocked) return false;
    if (_ids.empty()) return true;
    // Walks up to the root, so allowing a panel's id also allows the buttons inside it.
    for (const Node* part = &node; part; part = part->Parent()) {
      if (_ids.contains(part->Id())) return true;
    }
    return false;
  }

  Stage& _stage;
  std::set<int> _ids;
  bool _isBlocked = false;
};

}  // namespace ui
