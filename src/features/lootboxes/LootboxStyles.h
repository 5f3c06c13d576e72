// What lootboxes and their rewards look like.
#pragma once

#include "engine/Color.h"
#include "features/cards/CardRecords.h"

namespace lootboxes {

// The key for GetLootboxRewardStyle. None is what a LootboxRewardStyleVo holds until a Type is
// read into it.
enum class ELootboxRewardType { None, Science, Hard, Card, Jackpot };

// The looks of one kind. Id has to match that of a LootboxSettingsVo, so a kind added to the
// settings needs an entry here as well: GetLootboxStyle throws without it.
struct LootboxStyleVo {
  int Id = 0;  // the lootbox's
  std::string LeftLootboxSprite;
  std::string RightLootboxSprite;
  std::string LootboxSprite;
  std::string OpenAnimationName;
  std::string OpenAnimationSkinName;

  JSON_FIELDS(Id, LeftLootboxSprite, RightLootboxSprite, LootboxSprite, OpenAnimationName,
              OpenAnimationSkinName)
};

struct LootboxRewardStyleVo {
  ELootboxRewardType Type = ELootboxRewardType::None;
  std::string LocalizeName;
  std::string LocalizeDescription;
  std::string RewardIcon;
  std::string RewardHaveIcon;  // beside what the player has of it
  engine::Color RewardTextColor;
  engine::Color RewardBorderColor;
  engine::Color RewardBackgroundColor;

  JSON_FIELDS(Type, LocalizeName, LocalizeDescription, RewardIcon, RewardHaveIcon, RewardTextColor,
              RewardBorderColor, RewardBackgroundColor)
};

// Colours that don't depend on the kind of lootbox. The button has a pair, its own colour and its
// text's, for each of three states: unavailable, to buy and to open.
struct LootboxCommonStyleVo {
  engine::Color UnavailableLootboxButtonColor;
  engine::Color BuyLootboxButtonColor;
  engine::Color OpenLootboxButtonColor;
  engine::Color UnavailableLootboxTextColor;
  engine::Color BuyLootboxTextColor;
  engine::Color OpenLootboxTextColor;
  engine::Color CommonCardTextColor;
  engine::Color RareCardTextColor;
  engine::Color EpicCardTextColor;

  JSON_FIELDS(UnavailableLootboxButtonColor, BuyLootboxButtonColor, OpenLootboxButtonColor,
              UnavailableLootboxTextColor, BuyLootboxTextColor, OpenLootboxTextColor, CommonCardTextColor,
              RareCardTextColor, EpicCardTextColor)
};

// Pictures are files below content/pictures. Looking up what isn't there throws.
struct LootboxesStyleDatabase {
  std::vector<LootboxStyleVo> LootboxStyles;
  std::vector<LootboxRewardStyleVo> LootboxRewardStyles;
  LootboxCommonStyleVo CommonStyle;

  const LootboxStyleVo& GetLootboxStyle(int id) const;
  const LootboxRewardStyleVo& GetLootboxRewardStyle(ELootboxRewardType type) const;
  // Of the button that opens a lootbox, or else buys it.
  const engine::Color& GetButtonColor(bool isAvailable, bool isReadyToBuy) const;
  // Give it the same two flags as GetButtonColor, or the text won't belong to the button's state.
  const engine::Color& GetButtonTextColor(bool isAvailable, bool isReadyToBuy) const;
  const engine::Color& GetRewardTextColor(cards::ECardRarity rarity) const;

  // The keys are spelled out because they differ from the members' names, as lootboxCommonStyleVo
  // does from CommonStyle. A member can be renamed freely, while a key has to stay as it is in the
  // data.
  void Describe(engine::json::Fields& f) {
    f("lootboxStyles", LootboxStyles);
    f("lootboxRewardStyles", LootboxRewardStyles);
    f("lootboxCommonStyleVo", CommonStyle);
  }
};

}  // namespace lootboxes
