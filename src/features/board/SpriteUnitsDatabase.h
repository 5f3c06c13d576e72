#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace board {

// How the cats look, a row for each level.
struct SpriteVo {
  int Level = 0;
  std::string Name;

  JSON_FIELDS(Level, Name)
};

struct SpriteUnitsDatabase {
  std::vector<SpriteVo> Sprites;

  const SpriteVo& GetModel(int level) const {
    return settings::FindRow(Sprites, &SpriteVo::Level, level,
                             "[SpriteDatabase] There is no Sprite with level: ");
  }
  // Pictures, as ui::Image::Set takes them.
  std::string Get(int level) const {
    const std::string number = std::to_string(GetModel(level).Level);
    return "cats/" + std::string(2 - std::min<size_t>(2, number.size()), '0') + number;
  }
  std::string GetLocked(int level) const { return Get(level) + "-locked"; }
  // Running to the right, with its trail.
  std::string GetTopSprite(int level) const { return Get(level) + "-top"; }
};

}  // namespace board
