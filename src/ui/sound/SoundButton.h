#pragma once

#include "engine/ui/Node.h"

namespace ui {

// What is heard when a finger comes down on the button above it, in place of the click that all others have:
//
//   ui::Button spin{this, "spin"};
//   ui::SoundButton spinSound{&spin, "Dice1"};
class SoundButton : public Node {
 public:
  SoundButton(Node* button, std::string track) : Node(button), _track(std::move(track)) {}

  // Its name in SoundsDatabase.
  const std::string& Track() const { return _track; }
  void SetMute(bool isMuted) { _mute = isMuted; }
  bool IsMuted() const { return _mute; }

 protected:
  bool IsPartOfTemplate() const override { return false; }

 private:
  const std::string _track;
  bool _mute = false;
};

}  // namespace ui
