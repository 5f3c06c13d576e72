#pragma once

#include <optional>
#include <string_view>

namespace engine {

// Nothing when the text holds anything but the number, or one that a double can't hold. std::from_chars does
// the same, but reads no doubles on phones.
std::optional<double> ParseDouble(std::string_view text);

}  // namespace engine
