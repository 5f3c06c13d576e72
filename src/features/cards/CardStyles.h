// What cards and their rarities look like.
#pragma once

#include "engine/Color.h"
#include "engine/Json.h"
#include "features/cards/CardTypes.h"

namespace cards {

// Pictures are names of IconsDatabase, keys those of texts.
struct CardSkillStyleVo {
  std::string ImageKey;
  std::string SkillName;          // for whoever reads the settings
  std::string CardSkillImageKey;  // on the coach platform
  std::string DescriptionKey;
  std::string ShortDescriptionKey;

  JSON_FIELDS(ImageKey, SkillName, CardSkillImageKey, DescriptionKey, ShortDescriptionKey)
};

struct CardStyleVo {
  int Id = 0;
  std::string CardImage;
  std::string CardImageLocked;
  std::string CardProfileImage;  // not in use
  std::string DescriptionKey;    // what it says when it rises a level
  CardSkillStyleVo SkillStyle;

  JSON_FIELDS(Id, CardImage, CardImageLocked, CardProfileImage, DescriptionKey, SkillStyle)
};

struct CardRarityStyleVo {
  ECardRarity Rarity = ECardRarity::Common;
  engine::Color HeaderRibbonColor;
  engine::Color FrameColor;
  engine::Color BackgroundColor;
  engine::Color ItemBackground;
  engine::Color ItemPanel;
  engine::Color SkillDescriptionBackgroundColor;
  engine::Color SkillDescriptionTextColor;
  engine::Color SkillImageBackgroundColor;
  std::string LocalizationKey;
  std::string RewardLocalizationKey;
  engine::Color SingleCardIconColor;  // not in use

  JSON_FIELDS(Rarity, HeaderRibbonColor, FrameColor, BackgroundColor, ItemBackground, ItemPanel,
              SkillDescriptionBackgroundColor, SkillDescriptionTextColor, SkillImageBackgroundColor,
              LocalizationKey, RewardLocalizationKey, SingleCardIconColor)
};

// Looking up what isn't there throws.
struct CardStyleDatabase {
  engine::Color DefaultExperienceScaleColor;     // the bar of a card that still has to learn
  engine::Color UpgradableExperienceScaleColor;  // and of one that can rise
  std::string MaxLevelLocalizationKey;
  std::vector<CardRarityStyleVo> CardRarityStyleVos;
  std::vector<CardStyleVo> CardStyleVos;

  const CardRarityStyleVo& GetByRarity(ECardRarity rarity) const;
  const CardStyleVo& GetByCardId(int id) const;

  void Describe(engine::json::Fields& f) {
    f("defaultExperienceScaleColor", DefaultExperienceScaleColor);
    f("upgradableExperienceScaleColor", UpgradableExperienceScaleColor);
    f("maxLevelLocalizatioinKey", MaxLevelLocalizationKey);
    f("cardRarityStyleVos", CardRarityStyleVos);
    f("cardStyleVos", CardStyleVos);
  }
};

}  // namespace cards
