#pragma once

#include "engine/Tweens.h"
#include "engine/ui/Elements.h"
#include "engine/ui/SkeletonData.h"

namespace ui {

// A picture that moves on bones, for what is too lively for a template. `UiSkeleton` draws it, without any
// QML from frame to frame:
//
//   ui::Skeleton capsule{this, "capsule", tweens};
//   capsule.Load("lootbox");
//   capsule.SetSkin("rare");
//   capsule.Play("Open");
class Skeleton : public ui::Element {
  Q_OBJECT
  QML_NAMED_ELEMENT(SkeletonElement)
  QML_UNCREATABLE("made by the game")

 public:
  Skeleton(Node* parent, const char* name, engine::Tweens& tweens) : Element(parent, name), _tweens(tweens) {}

  // A file of content/skeletons without its ending. It is shown as it was drawn, whatever it did before.
  void Load(const std::string& asset);
  void Clear();
  // What the asset doesn't have is logged, and changes nothing.
  void SetSkin(const std::string& skin);
  // From the beginning. What isn't looping stays as it is at the end.
  void Play(const std::string& animation, bool isLooping = false);
  // It stays as it is.
  void Stop() { _playing = {}; }
  // 1 is normal, with 0 it stands still. It stays until the next Load.
  void SetSpeed(double speed);
  // 0 for an animation that the asset doesn't have.
  double SecondsOf(const std::string& animation) const;
  // Called when an animation that isn't looping has come to its end.
  template <class TCallback>
  engine::Subscription OnFinished(TCallback callback) {
    return _finished.Add(std::move(callback));
  }

  // For the item that draws it.
  const SkeletonData* Data() const { return _data; }
  const std::string& PictureOf(const SkeletonData::Slot& slot) const;
  // Another number whenever there are other pictures to draw.
  int Look() const { return _look; }
  void GetPose(std::vector<SkeletonData::BonePose>& pose) const { _data->GetPose(_animation, _time, pose); }

 private:
  void Show(const SkeletonData* data);
  void Redraw();

  engine::Tweens& _tweens;
  const SkeletonData* _data = nullptr;
  const std::map<std::string, std::string>* _skin = nullptr;
  const SkeletonData::Animation* _animation = nullptr;
  int _look = 0;
  double _time = 0;
  double _speed = 1;
  engine::CallList<> _finished;
  engine::PlayingTween _playing;
};

}  // namespace ui
