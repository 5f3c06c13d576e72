#pragma once

namespace ui {
class Node;
}

namespace home {

// Where on the home screen other rooms put something.
class IHomePlaces {
 public:
  virtual ~IHomePlaces() = default;
  virtual ui::Node& FastBuyButton() = 0;  // empty until the unit shop fills it
};

}  // namespace home
