/*
 * Finds the icon key of a bonus by its parameter type.
 */
#pragma once

#include "engine/Json.h"
#include "features/economy/EconomyTypes.h"
#include "settings/Rows.h"

namespace economy {

struct CardBonuseVo {
  EParameterType Type = EParameterType::Speed;
  std::string SkillIconKey;  // in IconsDatabase

  JSON_FIELDS(Type, SkillIconKey)
};

// The icons of the game's bonuses.
struct BonuseStylesDatabase {
  std::vector<CardBonuseVo> CardBonuseStyles;

  // The result refers into the row, so it holds only while CardBonuseStyles stays unchanged.
  const std::string& GetIconKeyByType(EParameterType type) const {
    return settings::FindRow(CardBonuseStyles, &CardBonuseVo::Type, type,
                             "[BonuseStylesDatabase] There is no icon for the type ")
        .SkillIconKey;
  }

  // The key is given by hand: it starts with a small letter, the field with a capital.
  void Describe(engine::json::Fields& f) { f("cardBonuseStyles", CardBonuseStyles); }
};

}  // namespace economy
