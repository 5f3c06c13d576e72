/*
 * Plays an animation as a linear tween over its seconds: each step stores the time and asks a
 * visible item to repaint, for which GetPose and PictureOf then have the answers. _look goes up
 * when the data or the skin changes, not as time passes. Until data is loaded, asking for a skin
 * or an animation does nothing.
 */
#include "engine/ui/Skeleton.h"

#include <QQuickItem>

#include "engine/Log.h"

namespace ui {

void Skeleton::Load(const std::string& asset) { Show(SkeletonData::Find(asset)); }

void Skeleton::Clear() { Show(nullptr); }

void Skeleton::Show(const SkeletonData* data) {
  _playing = {};
  _data = data;
  // Skin and animation point into the old data, so neither may stay. _time may, since GetPose
  // doesn't use it without an animation.
  _skin = nullptr;
  _animation = nullptr;
  _speed = 1;
  ++_look;
  Redraw();
}

void Skeleton::SetSkin(const std::string& skin) {
  if (!_data) return;
  const auto found = _data->Skins.find(skin);
  if (found == _data->Skins.end()) return engine::Log::Error("[Skeleton] There is no skin " + skin);
  _skin = &found->second;
  ++_look;
  Redraw();
}

void Skeleton::Play(const std::string& animation, bool isLooping) {
  if (!_data) return;
  const auto found = _data->Animations.find(animation);
  if (found == _data->Animations.end()) {
    return engine::Log::Error("[Skeleton] There is no animation " + animation);
  }
  _animation = &found->second;
  engine::Tween run(
      0, _animation->Seconds, _animation->Seconds,
      [this](double time) {
        _time = time;
        Redraw();
      },
      engine::EEase::Linear);
  if (isLooping) run.Repeat();
  _playing = _tweens.Play(std::move(run).Then([this] { _finished.Call(); }));
  // The speed may have been set before this tween existed, so it is handed on here.
  _playing.SetSpeed(_speed);
}

void Skeleton::SetSpeed(double speed) {
  _speed = speed;
  _playing.SetSpeed(speed);
}

double Skeleton::SecondsOf(const std::string& animation) const {
  if (!_data) return 0;
  const auto found = _data->Animations.find(animation);
  return found == _data->Animations.end() ? 0 : found->second.Seconds;
}

const std::string& Skeleton::PictureOf(const SkeletonData::Slot& slot) const {
  if (!_skin) return slot.Picture;
  const auto found = _skin->find(slot.Name);
  return found == _skin->end() ? slot.Picture : found->second;
}

void Skeleton::Redraw() {
  // One that can't be seen is drawn when it comes into sight.
  if (QQuickItem* item = Item(); item && item->isVisible()) item->update();
}

}  // namespace ui
