/*
 * Holds what the elements show and signals QML when it changes; a value that stays the same
 * signals nothing. Toggle, Slider and InputField signal QML first and call their own listeners
 * after that. ScrollArea keeps no offset itself but reads and writes the properties of its item,
 * so without an item it reads zero and doesn't scroll.
 */
#include "engine/ui/Elements.h"

#include <QQuickItem>

namespace ui {

void Element::SetColor(engine::Color color) {
  if (_color == color) return;
  _color = color;
  Q_EMIT tintChanged();
}

void Element::ClearColor() {
  if (!_color) return;
  _color.reset();
  Q_EMIT tintChanged();
}

QColor Element::TintColor() const {
  return _color ? QColor(_color->R, _color->G, _color->B, _color->A) : QColor(0, 0, 0, 0);
}

void Text::Set(std::string text) {
  if (_text == text) return;
  _text = std::move(text);
  Q_EMIT textChanged();
}

void Image::Set(std::string picture) {
  if (_picture == picture) return;
  _picture = std::move(picture);
  Q_EMIT pictureChanged();
}

void Image::SetFill(double fill) {
  fill = std::clamp(fill, 0.0, 1.0);
  if (_fill == fill) return;
  _fill = fill;
  Q_EMIT fillChanged();
}

void Image::SetMirrored(bool horizontally, bool vertically) {
  if (_mirrorX == horizontally && _mirrorY == vertically) return;
  _mirrorX = horizontally;
  _mirrorY = vertically;
  Q_EMIT pictureChanged();
}

Button::Button(Node* parent, const char* name) : Element(parent, name) { SetHitTarget(true); }

void Button::SetInteractable(bool isInteractable) {
  if (_isInteractable == isInteractable) return;
  _isInteractable = isInteractable;
  Q_EMIT stateChanged();
}

void Button::SetPressed(bool isPressed) {
  if (_isPressed == isPressed) return;
  _isPressed = isPressed;
  Q_EMIT stateChanged();
}

Toggle::Toggle(Node* parent, const char* name) : Button(parent, name) {
  _click = OnClick([this] { Set(!_isOn); });
}

void Toggle::Set(bool isOn) {
  if (_isOn == isOn) return;
  SetSilently(isOn);
  _changes.Call(isOn);
}

// QML is still told, so that the toggle is drawn in its new state; only the listeners of OnChange
// hear nothing.
void Toggle::SetSilently(bool isOn) {
  if (_isOn == isOn) return;
  _isOn = isOn;
  Q_EMIT onChanged();
}

Slider::Slider(Node* parent, const char* name) : Button(parent, name) {
  _pointer += Pointer().Down.Add([this](const PointerEvent& event) { Follow(event); });
  _pointer += Pointer().Drag.Add([this](const PointerEvent& event) { Follow(event); });
}

void Slider::Follow(const PointerEvent& event) {
  const double width = ScreenSize().X;
  if (!IsInteractable() || width <= 0) return;
  // Measured from the slider's middle, hence the half. With a width of 200 and the middle at 300,
  // a finger at 350 gives 50 / 200 + 0.5 = 0.75. Set clamps what lies beyond the ends.
  Set((event.Position.X - ScreenPosition().X) / width + 0.5);
}

void Slider::Set(double value) {
  value = std::clamp(value, 0.0, 1.0);
  if (_value == value) return;
  _value = value;
  Q_EMIT valueChanged();
  _changes.Call(value);
}

InputField::InputField(Node* parent, const char* name) : Element(parent, name) { SetHitTarget(true); }

void InputField::Set(std::string text) {
  if (_text == text) return;
  _text = std::move(text);
  Q_EMIT textChanged();
  _changes.Call(_text);
}

ScrollArea::ScrollArea(Node* parent, const char* name) : Element(parent, name) { SetHitTarget(true); }

engine::Vector2 ScrollArea::Read(const char* x, const char* y) const {
  if (!Item()) return {};
  return {Item()->property(x).toDouble(), Item()->property(y).toDouble()};
}

// Content that is smaller than the area would give a negative range: 300 in 400 becomes 0, while
// 1000 in 400 leaves 600 to scroll.
engine::Vector2 ScrollArea::MaxOffset() const {
  const engine::Vector2 hidden = Read("contentWidth", "contentHeight") - Read("width", "height");
  return {std::max(0.0, hidden.X), std::max(0.0, hidden.Y)};
}

void ScrollArea::ScrollTo(engine::Vector2 offset) {
  if (!Item()) return;
  const engine::Vector2 max = MaxOffset();
  Item()->setProperty("contentX", std::clamp(offset.X, 0.0, max.X));
  Item()->setProperty("contentY", std::clamp(offset.Y, 0.0, max.Y));
}

void ScrollArea::ScrollTo(const Node& node) {
  const engine::Vector2 distance = node.ScreenPosition() - ScreenPosition();
  // The distance lies between the two middles, so a smaller node is wholly seen while that is at
  // most half the difference in size. An area of 400 and a node of 100 leave 150: a distance of
  // 200 scrolls by 50, one of -200 by -50, and one of 100 not at all.
  const engine::Vector2 room = (ScreenSize() - node.ScreenSize()) * 0.5;
  const auto excess = [](double distance, double room) {
    return distance > room ? distance - room : distance < -room ? distance + room : 0;
  };
  ScrollTo(Offset() + engine::Vector2{excess(distance.X, room.X), excess(distance.Y, room.Y)});
}

void Particles::SetEmitting(bool isEmitting) {
  if (_isEmitting == isEmitting) return;
  _isEmitting = isEmitting;
  Q_EMIT emittingChanged();
}

void Particles::Burst() {
  // Counted before the signal, so that whoever reads the bursts property on it finds the new
  // number.
  ++_bursts;
  Q_EMIT burst();
}

}  // namespace ui
