#pragma once

#include "engine/Json.h"

// Pictures by the names that settings and services give them. Each is a file of content/pictures, as
// ui::Image::Set takes it.
namespace ui {

struct IconsDatabase {
  std::map<std::string, std::string> Sprites;

  // Throws std::runtime_error for a name that isn't there.
  const std::string& Get(const std::string& keyName) const {
    const auto found = Sprites.find(keyName);
    if (found != Sprites.end()) return found->second;
    throw std::runtime_error("[IconsDatabase] Image with name " + keyName +
                             " was not present in the dictionary.");
  }

  void Describe(engine::json::Fields& f) { f("sprites", Sprites); }
};

struct RibbonsDatabase : IconsDatabase {};

}  // namespace ui
