#pragma once

#include "ui/GameContent.h"

namespace content_unlocking {

// What opens when. Where a content has several rows, the first one counts.
struct GameContentDatabase {
  std::vector<ui::GameContentVo> Contents;

  bool Contains(ui::EGameContentType type) const { return Find(type) != nullptr; }
  // These throw std::runtime_error for a content without a row.
  const ui::GameContentVo& GetGameContent(ui::EGameContentType type) const { return Get("type", type); }
  int GetContentUnitLevel(ui::EGameContentType key) const { return Get("key", key).UnitLevel; }
  int GetContentProfileLevel(ui::EGameContentType key) const { return Get("key", key).ProfileLevel; }

  void Describe(engine::json::Fields& f) { f("_contents", Contents); }

 private:
  const ui::GameContentVo* Find(ui::EGameContentType type) const;
  const ui::GameContentVo& Get(const char* asked, ui::EGameContentType type) const;
};

}  // namespace content_unlocking
