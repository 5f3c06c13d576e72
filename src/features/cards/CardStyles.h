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

  void Describe(engine::json::Fields& f) {
    f("ImageKey", ImageKey);
    f("SkillName", SkillName);
    f("CardSkillImageKey", CardSkillImageKey);
    f("DescriptionKey", DescriptionKey);
    f("ShortDescriptionKey", ShortDescriptionKey);
  }
};

struct CardStyleVo {
  int Id = 0;
  std::string CardImage;
  std::string CardImageLocked;
  std::string CardProfileImage;  // not in use
  std::string DescriptionKey;    // what it says when it rises a level
  CardSkillStyleVo SkillStyle;

  void Describe(engine::json::Fields& f) {
    f("Id", Id);
    f("CardImage", CardImage);
    f("CardImageLocked", CardImageLocked);
    f("CardProfileImage", CardProfileImage);
    f("DescriptionKey", DescriptionKey);
    f("SkillStyle", SkillStyle);
  }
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

  void Describe(engine::json::Fields& f) {
    f("Rarity", Rarity);
    f("HeaderRibbonColor", HeaderRibbonColor);
    f("FrameColor", FrameColor);
    f("BackgroundColor", BackgroundColor);
    f("ItemBackground", ItemBackground);
    f("ItemPanel", ItemPanel);
    f("SkillDescriptionBackgroundColor", SkillDescriptionBackgroundColor);
    f("SkillDescriptionTextColor", SkillDescriptionTextColor);
    f("SkillImageBackgroundColor", SkillImageBackgroundColor);
    f("LocalizationKey", LocalizationKey);
    f("RewardLocalizationKey", RewardLocalizationKey);
    f("SingleCardIconColor", SingleCardIconColor);
  }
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
