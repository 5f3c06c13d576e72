#pragma once

#include "engine/ui/Elements.h"

namespace ui {

// The address of the link that a text shows at a point of the screen; empty where there is none.
std::string LinkAt(const RichText& text, engine::Vector2 point);

}  // namespace ui
