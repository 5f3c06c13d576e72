#pragma once

#include "engine/Color.h"
#include "engine/EnumNames.h"
#include "engine/Json.h"

namespace board {

enum class ETintType { Working, Default, UnlockableContent };

// Pictures are multiplied with this colour while they are in this state.
struct ItemTintVo {
  engine::Color color;
  ETintType unitState = ETintType::Default;

  JSON_FIELDS(color, unitState)
};

struct ItemTintSettings {
  std::vector<ItemTintVo> itemColors;

  const ItemTintVo& GetByType(ETintType type) const {
    for (const ItemTintVo& row : itemColors)
      if (row.unitState == type) return row;
    throw std::out_of_range("[ItemTintSettings] No item with type: " + engine::EnumName(type) + " found");
  }

  JSON_FIELDS(itemColors)
};

}  // namespace board
