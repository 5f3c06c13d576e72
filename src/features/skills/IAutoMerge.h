#pragma once

namespace skills {

// Lets the automatic merge pause without switching it off.
class IAutoMerge {
 public:
  virtual ~IAutoMerge() = default;
  virtual void StopAutoMerge() = 0;
  virtual void ActiveAutoMerge() = 0;
};

}  // namespace skills
