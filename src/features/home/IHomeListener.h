#pragma once

namespace home {

// Everyone bound under this is told when the home screen is shown or hidden. OnShow comes again whenever a
// popup covers or uncovers it.
class IHomeListener {
 public:
  virtual ~IHomeListener() = default;
  virtual void OnShow() = 0;
  virtual void OnHide() = 0;
};

}  // namespace home
