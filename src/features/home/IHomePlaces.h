#pragma once

namespace ui {
class Node;
}

namespace home {

// Where on the home screen other rooms put something.
class IHomePlaces {
 public:
  virtual ~IHomePlaces() = default;
  // All are empty until their features fill them.
  virtual ui::Node& FastBuyButton() = 0;
  virtual ui::Node& Streak() = 0;
  virtual ui::Node& CoachPlatform() = 0;
  virtual ui::Node& Sidebar() = 0;
  virtual ui::Node& Sky() = 0;  // over the upper road
};

}  // namespace home
