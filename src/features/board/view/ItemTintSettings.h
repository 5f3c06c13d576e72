#pragma once

#include "engine/Color.h"
#include "engine/Json.h"
#include "settings/Rows.h"

namespace board {

enum class ETintType { Working, Default, UnlockableContent };

// Pictures are multiplied with this colour while they are in this state.
struct ItemTintVo {
  engine::Color color;
  ETintType unitState = ETintType::Default;

  void Describe(engine::json::Fields& f) {
    f("color", color);
    f("unitState", unitState);
  }
};

struct ItemTintSettings {
  std::vector<ItemTintVo> itemColors;

  const ItemTintVo& GetByType(ETintType type) const {
    return settings::FindRow(itemColors, &ItemTintVo::unitState, type,
                             "[ItemTintSettings] There is no item with type: ");
  }

  void Describe(engine::json::Fields& f) { f("itemColors", itemColors); }
};

}  // namespace board
