#pragma once

#include <random>

namespace core {

// The game's chance. A test gives it a seed, and the same things happen every time.
class Random {
 public:
  explicit Random(std::uint32_t seed) : _generator(seed) {}

  // From 0 to 1, both included.
  float Value() { return static_cast<float>(_generator()) / static_cast<float>(std::mt19937::max()); }
  // From the first number to the one before `end`; the first itself when there is no other.
  int Range(int first, int end) {
    return std::max(first,
                    std::min(first + static_cast<int>(Value() * static_cast<float>(end - first)), end - 1));
  }

 private:
  std::mt19937 _generator;
};

}  // namespace core
