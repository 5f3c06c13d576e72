#pragma once

#include "engine/Json.h"
#include "features/home/HomeSignals.h"

namespace home {

struct HudTabVo {
  EHudTab HudTab = EHudTab::Home;
  std::string TabSprite;
  std::string tabNameKey;

  void Describe(engine::json::Fields& f) {
    f("HudTab", HudTab);
    f("TabSprite", TabSprite);
    f("tabNameKey", tabNameKey);
  }
};

// The tab bar, from left to right.
struct HudTabsStylesDatabase {
  std::vector<HudTabVo> hudTabVos;

  void Describe(engine::json::Fields& f) { f("hudTabVos", hudTabVos); }
};

}  // namespace home
