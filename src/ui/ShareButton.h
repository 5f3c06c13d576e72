#pragma once

#include "engine/ui/Elements.h"

namespace ui {

enum class SocialNetworkType { Twitter, Facebook, WhatsApp, None };

// A button that shares something on one network.
struct ShareButton {
  ui::SocialNetworkType SocialNetworkType = ui::SocialNetworkType::None;
  ui::Button* Button = nullptr;
};

}  // namespace ui
