#pragma once

#include "engine/Hooks.h"
#include "ui/UiView.h"
#include "ui/WindowSignals.h"

namespace ui {

// The window in front has got new elements.
struct SignalUpdateWindowUiElements {};

// An element that shows a way from one element to another.
class IDragElement {
 public:
  virtual ~IDragElement() = default;
  virtual void Highlight(const std::string& start, const std::string& end) = 0;
};

// Finds the elements of the window in front by their names. It knows those that were shown when the window
// came to the front, or when SignalUpdateWindowUiElements was fired.
class CustomUiMapperManager : public engine::IInitializable {
 public:
  explicit CustomUiMapperManager(engine::SignalBus& bus) : _bus(bus) {}

  void Initialize() override;

  bool Contains(const std::string& name) const { return _elements.contains(name); }
  // An unknown name is an error, here and below.
  UiElementView& GetElement(const std::string& name) const;
  // Of the node to touch, for IUiFilterService.
  int GetElementId(const std::string& name) const { return GetElement(name).Marked().Id(); }
  // With start and end, the element must be an IDragElement.
  void Highlight(const std::string& name, const std::string& start = "", const std::string& end = "");
  // Nothing happens when it isn't highlighted any more.
  void Reset(const std::string& name);

 private:
  using Elements = std::map<std::string, QPointer<UiElementView>>;  // views may go at any time

  void OnWindowChange(IWindow* window);

  engine::SignalBus& _bus;
  IWindow* _window = nullptr;
  Elements _elements;
  Elements _highlighted;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
