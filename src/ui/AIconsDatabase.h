#pragma once

#include "engine/Json.h"

namespace ui {

struct IconVo {
  std::string Name;
  std::string Sprite;  // a file of content/pictures, as ui::Image::Set takes it

  JSON_FIELDS(Name, Sprite)
};

// Pictures of one feature by their names. Of two with the same name the first counts.
struct AIconsDatabase {
  std::vector<IconVo> Icons;

  virtual ~AIconsDatabase() = default;
  virtual std::string DbName() const = 0;

  // Throws std::runtime_error for a name that isn't there.
  const std::string& Get(const std::string& name) const {
    for (const IconVo& icon : Icons) {
      if (icon.Name == name) return icon.Sprite;
    }
    throw std::runtime_error("[" + DbName() + "] There is no Sprite with name: " + name);
  }

  JSON_FIELDS(Icons)
};

// What the shop's offers show.
struct ShopIconsDatabase : AIconsDatabase {
  std::string DbName() const override { return "ShopIconsDatabase"; }
};

}  // namespace ui
