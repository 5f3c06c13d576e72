#pragma once

namespace ui {
class Node;
}

namespace home {

// Where on the home screen other rooms put something, or let something fly to.
class IHomePlaces {
 public:
  virtual ~IHomePlaces() = default;
  virtual ui::Node& FastBuyButton() = 0;  // empty until the unit shop fills it
  virtual ui::Node& Avatar() = 0;         // the player's picture
};

}  // namespace home
