#pragma once

#include "engine/Color.h"
#include "engine/ui/Node.h"

#include <QColor>

namespace ui {

// The parts that templates are made of. Each has a type of its own in QML (TextElement ...) and an item that
// draws it (UiText ...). Their bases are named with the namespace, or qmllint wouldn't know them.

class Element : public ui::Node {
  Q_OBJECT
  QML_NAMED_ELEMENT(ObjectElement)
  QML_UNCREATABLE("made by the game")
  // Multiplied with a picture, the colour of a text. Transparent black means: as the template has it.
  Q_PROPERTY(QColor tint READ TintColor NOTIFY tintChanged FINAL)
  Q_PROPERTY(bool tinted READ IsTinted NOTIFY tintChanged FINAL)

 public:
  using Node::Node;
  // A finger that is on a button meanwhile has pressed the former one: its tap doesn't count. So no button
  // may pulse by its colour, or it is dead.
  void SetColor(engine::Color color);
  void ClearColor();
  const std::optional<engine::Color>& Color() const { return _color; }

  QColor TintColor() const;
  bool IsTinted() const { return _color.has_value(); }
  Q_SIGNAL void tintChanged();

 private:
  std::optional<engine::Color> _color;
};

// A place without a look of its own: something to show and hide, or to put other views into.
using Object = Element;

class Text : public ui::Element {
  Q_OBJECT
  QML_NAMED_ELEMENT(TextElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(QString text READ QtText NOTIFY textChanged FINAL)

 public:
  using Element::Element;
  const std::string& Value() const { return _text; }
  void Set(std::string text);

  QString QtText() const { return QString::fromStdString(_text); }
  Q_SIGNAL void textChanged();

 private:
  std::string _text;
};

// A text with simple markup: <b>, <i>, <font color="…">, <br>, <a href="…">.
class RichText : public ui::Text {
  Q_OBJECT
  QML_NAMED_ELEMENT(RichTextElement)
  QML_UNCREATABLE("made by the game")

 public:
  using Text::Text;
};

class Image : public ui::Element {
  Q_OBJECT
  QML_NAMED_ELEMENT(ImageElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(QString picture READ QtPicture NOTIFY pictureChanged FINAL)
  Q_PROPERTY(double fill READ Fill NOTIFY fillChanged FINAL)
  Q_PROPERTY(bool mirrorX READ IsMirroredX NOTIFY pictureChanged FINAL)
  Q_PROPERTY(bool mirrorY READ IsMirroredY NOTIFY pictureChanged FINAL)

 public:
  using Element::Element;
  // A file below content/pictures without its ending: "cats/07"; or the address of a picture on a server.
  void Set(std::string picture);
  const std::string& Picture() const { return _picture; }
  // How much of it is shown, 0 to 1: bars and cooldowns.
  void SetFill(double fill);
  double Fill() const { return _fill; }
  void SetMirrored(bool horizontally, bool vertically);

  QString QtPicture() const { return QString::fromStdString(_picture); }
  bool IsMirroredX() const { return _mirrorX; }
  bool IsMirroredY() const { return _mirrorY; }
  Q_SIGNAL void pictureChanged();
  Q_SIGNAL void fillChanged();

 private:
  std::string _picture;
  double _fill = 1;
  bool _mirrorX = false;
  bool _mirrorY = false;
};

class Button : public ui::Element {
  Q_OBJECT
  QML_NAMED_ELEMENT(ButtonElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(bool pressed READ IsPressed NOTIFY stateChanged FINAL)
  Q_PROPERTY(bool interactable READ IsInteractable NOTIFY stateChanged FINAL)

 public:
  explicit Button(Node* parent = nullptr, const char* name = "");
  // A button that isn't interactable still covers what lies under it.
  void SetInteractable(bool isInteractable);
  bool IsInteractable() const { return _isInteractable; }
  void SetPressed(bool isPressed);
  bool IsPressed() const { return _isPressed; }
  Q_SIGNAL void stateChanged();

 private:
  bool _isInteractable = true;
  bool _isPressed = false;
};

class Toggle : public ui::Button {
  Q_OBJECT
  QML_NAMED_ELEMENT(ToggleElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(bool on READ IsOn NOTIFY onChanged FINAL)

 public:
  explicit Toggle(Node* parent = nullptr, const char* name = "");
  bool IsOn() const { return _isOn; }
  // Tells the listeners of OnChange when it differs from before.
  void Set(bool isOn);
  void SetSilently(bool isOn);
  template <class TCallback>
  engine::Subscription OnChange(TCallback callback) {
    return _changes.Add(std::move(callback));
  }
  Q_SIGNAL void onChanged();

 private:
  bool _isOn = false;
  engine::CallList<bool> _changes;
  engine::Subscription _click;
};

class Slider : public ui::Button {
  Q_OBJECT
  QML_NAMED_ELEMENT(SliderElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(double value READ Value NOTIFY valueChanged FINAL)

 public:
  explicit Slider(Node* parent = nullptr, const char* name = "");
  double Value() const { return _value; }  // 0 to 1
  void Set(double value);
  template <class TCallback>
  engine::Subscription OnChange(TCallback callback) {
    return _changes.Add(std::move(callback));
  }
  Q_SIGNAL void valueChanged();

 private:
  void Follow(const PointerEvent& event);

  double _value = 0;
  engine::CallList<double> _changes;
  engine::Subscriptions _pointer;
};

class InputField : public ui::Element {
  Q_OBJECT
  QML_NAMED_ELEMENT(InputElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(QString text READ QtText WRITE TakeText NOTIFY textChanged FINAL)

 public:
  explicit InputField(Node* parent = nullptr, const char* name = "");
  const std::string& Value() const { return _text; }
  void Set(std::string text);
  template <class TCallback>
  engine::Subscription OnChange(TCallback callback) {
    return _changes.Add(std::move(callback));
  }
  // The player pressed Enter.
  template <class TCallback>
  engine::Subscription OnSubmit(TCallback callback) {
    return _submits.Add(std::move(callback));
  }

  QString QtText() const { return QString::fromStdString(_text); }
  void TakeText(const QString& text) { Set(text.toStdString()); }
  Q_INVOKABLE void submit() { _submits.Call(); }
  Q_SIGNAL void textChanged();

 private:
  std::string _text;
  engine::CallList<const std::string&> _changes;
  engine::CallList<> _submits;
};

// Its children lie in a column, row or grid of the template that can be longer than the screen.
class ScrollArea : public ui::Element {
  Q_OBJECT
  QML_NAMED_ELEMENT(ScrollElement)
  QML_UNCREATABLE("made by the game")

 public:
  explicit ScrollArea(Node* parent = nullptr, const char* name = "");
  // Distance scrolled from the start, in pixels.
  engine::Vector2 Offset() const { return Read("contentX", "contentY"); }
  // The longest one. Zero in a direction in which all of it is seen.
  engine::Vector2 MaxOffset() const;
  // Pixels a second, while it follows a finger or glides on.
  engine::Vector2 Velocity() const { return Read("horizontalVelocity", "verticalVelocity"); }
  void ScrollTo(engine::Vector2 offset);
  // As far as needed to see the node.
  void ScrollTo(const Node& node);

 private:
  engine::Vector2 Read(const char* x, const char* y) const;
};

class Particles : public ui::Element {
  Q_OBJECT
  QML_NAMED_ELEMENT(ParticlesElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(bool emitting READ IsEmitting NOTIFY emittingChanged FINAL)
  Q_PROPERTY(int bursts READ Bursts NOTIFY burst FINAL)

 public:
  using Element::Element;
  void SetEmitting(bool isEmitting);
  bool IsEmitting() const { return _isEmitting; }
  // Once, from the start.
  void Burst();
  int Bursts() const { return _bursts; }
  Q_SIGNAL void emittingChanged();
  Q_SIGNAL void burst();

 private:
  bool _isEmitting = false;
  int _bursts = 0;
};

}  // namespace ui
