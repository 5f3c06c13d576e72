#pragma once

#include "engine/Json.h"
#include "features/home/HomeSignals.h"

namespace home {

struct HudTabVo {
  EHudTab HudTab = EHudTab::Home;
  std::string TabSprite;
  std::string tabNameKey;

  JSON_FIELDS(HudTab, TabSprite, tabNameKey)
};

// The tab bar, from left to right.
struct HudTabsStylesDatabase {
  std::vector<HudTabVo> hudTabVos;

  JSON_FIELDS(hudTabVos)
};

}  // namespace home
