#pragma once

#include <type_traits>

#include "engine/EnumNames.h"

namespace settings {

// The first row with this key, or nullptr.
template <class TRow, class TKey>
const TRow* RowOrNull(const std::vector<TRow>& rows, TKey TRow::*key,
                      const std::type_identity_t<TKey>& wanted) {
  const auto row = std::find_if(rows.begin(), rows.end(), [&](const TRow& r) { return r.*key == wanted; });
  return row == rows.end() ? nullptr : &*row;
}

// When there is none, this one throws the complaint with the key behind it, or before its ending:
//
//   return FindRow(Items, &ItemVo::Level, level, "[ItemsDatabase] Model not found level: ");
template <class TRow, class TKey>
const TRow& FindRow(const std::vector<TRow>& rows, TKey TRow::*key, const std::type_identity_t<TKey>& wanted,
                    const char* complaint, const char* ending = "") {
  if (const TRow* row = RowOrNull(rows, key, wanted)) return *row;
  if constexpr (std::is_enum_v<TKey>) {
    throw std::out_of_range(complaint + engine::EnumName(wanted) + ending);
  } else {
    throw std::out_of_range(complaint + std::to_string(wanted) + ending);
  }
}

}  // namespace settings
