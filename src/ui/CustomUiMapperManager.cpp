/*
 * Keeps a map from names to elements for the window in front, rebuilt when another window comes
 * forward or the present one reports new elements. What is highlighted is remembered apart, so
 * that a rebuild can reset it first.
 */
#include "ui/CustomUiMapperManager.h"

namespace ui {

void CustomUiMapperManager::Initialize() {
  _subscriptions += _bus.Subscribe<SignalActiveWindow>(
      EWindowLayer::Local, [this](const SignalActiveWindow& signal) { OnWindowChange(signal.Window); });
  _subscriptions += _bus.Subscribe<SignalUpdateWindowUiElements>([this] { OnWindowChange(_window); });
}

void CustomUiMapperManager::OnWindowChange(IWindow* window) {
  if (!window) return;
  // The exchange empties _highlighted before the first Reset, so the loop walks a map of its own.
  for (const auto& [name, element] : std::exchange(_highlighted, {})) {
    if (element) element->Reset();
  }
  _window = window;
  _elements.clear();
  for (UiElementView* element : window->GetUiElements()) {
    // Of two equal names emplace keeps the first; the second is logged and can't be found by name.
    if (!_elements.emplace(element->Name(), element).second) {
      engine::Log::Error("[CustomUiMapperManager] " + std::string(window->Name()) +
                         " has two elements called " + element->Name());
    }
  }
}

UiElementView& CustomUiMapperManager::GetElement(const std::string& name) const {
  const auto found = _elements.find(name);
  if (found == _elements.end() || !found->second) {
    throw std::invalid_argument("[CustomUiMapperManager] There is no element " + name + " in " +
                                (_window ? std::string(_window->Name()) : "any window"));
  }
  return *found->second;
}

void CustomUiMapperManager::Highlight(const std::string& name, const std::string& start,
                                      const std::string& end) {
  UiElementView& element = GetElement(name);
  if (start.empty() || end.empty()) {
    element.Highlight();
  } else {
    // Casting to a reference throws std::bad_cast for any other element, and then nothing is
    // recorded as highlighted.
    dynamic_cast<IDragElement&>(element).Highlight(start, end);
  }
  _highlighted[name] = &element;
}

void CustomUiMapperManager::Reset(const std::string& name) {
  // An unknown name gives an empty handle, hence the first half of the check.
  const auto highlighted = _highlighted.extract(name);
  if (highlighted && highlighted.mapped()) highlighted.mapped()->Reset();
}

}  // namespace ui
