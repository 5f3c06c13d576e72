#pragma once

#include "engine/ui/Animator.h"
#include "engine/ui/Elements.h"

namespace ui {

// An animator that a template sees. It draws `state` and `progress`, and moves nothing by itself:
//
//   ui::Animation motion{this, "motion", tweens, {{.Name = "Idle"}, {.Name = "Open", .Seconds = 0.6}}};
//   motion->Play("Open");
class Animation : public ui::Element {
  Q_OBJECT
  QML_NAMED_ELEMENT(AnimationElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(QString state READ State NOTIFY stateChanged FINAL)
  Q_PROPERTY(double progress READ Progress NOTIFY progressChanged FINAL)

 public:
  Animation(Node* parent, const char* name, engine::Tweens& tweens, std::vector<Animator::Clip> clips);

  Animator* operator->() { return &_animator; }

  QString State() const { return QString::fromStdString(_animator.State()); }
  double Progress() const { return _animator.Progress(); }
  Q_SIGNAL void stateChanged();
  Q_SIGNAL void progressChanged();

 private:
  Animator _animator;
  std::string _shown;
  engine::Subscription _drawing;
};

}  // namespace ui
