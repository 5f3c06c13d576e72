#pragma once

#include "engine/Spline.h"

namespace economy {

// The way round the track from its picture's path. Understands what our pictures use: M, L, C and Z, all
// with absolute points. Throws std::invalid_argument for anything else.
engine::Spline ReadTrackPath(const std::string& svgPath);

}  // namespace economy
