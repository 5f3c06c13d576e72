/*
 * Declares the painter that fills the large reward panel and the small reward items, and the
 * record it uses for a bingo item's look. The painter holds references to the tables, texts and
 * services it reads and keeps no state of its own between calls. The Show methods pick their data
 * by kind of reward, with Find and LookOf as the lookups they share with outside callers.
 */
#pragma once

#include "features/bingo/BingoDatabases.h"
#include "features/cards/CardContext.h"
#include "features/cards/CardStyles.h"
#include "features/economy/ICurrencyService.h"
#include "features/lootboxes/LootboxRecords.h"
#include "features/lootboxes/LootboxStyles.h"
#include "features/lootboxes/view/LootboxRewardViews.h"
#include "features/skills/ISkillService.h"
#include "ui/IconsDatabase.h"
#include "ui/localization/ILocalization.h"

namespace lootboxes {

// Picture and colour travel together, so whoever draws a bingo item gets both from one LookOf
// call.
struct BingoItemLook {
  std::string Icon;  // a file of content/pictures
  engine::Color Color;
};

// Fills what shows the rewards. Balances and cards have them already.
class LootboxRewardPainter {
 public:
  // Stores references and copies nothing, so whatever is passed in has to outlive the painter.
  LootboxRewardPainter(cards::CardContext& cards, const cards::CardStyleDatabase& cardStyles,
                       const LootboxesStyleDatabase& styles, const ui::IconsDatabase& icons,
                       const ui::ILocalizationProvider& texts, skills::ISkillService& skills,
                       economy::ICurrencyService& currencies, const bingo::BingoItemsDatabase& bingoItems,
                       const bingo::BingoItemIconsDatabase& bingoIcons,
                       const bingo::BingoItemStyleDatabase& bingoStyles)
      : _cards(cards),
        _cardStyles(cardStyles),
        _styles(styles),
        _icons(icons),
        _texts(texts),
        _skills(skills),
        _currencies(currencies),
        _bingoItems(bingoItems),
        _bingoIcons(bingoIcons),
        _bingoStyles(bingoStyles) {}

  // Asks the currency service at each call, so a reward that was just paid is already counted.
  // ShowScience subtracts it again, and the card item compares the result with the price of a
  // level.
  core::BigInteger Science() const {
    return _currencies.GetCurrency(economy::ECurrencyType::Science).CurrencyAmount().Value;
  }

  // The balance beside it is still the one from before.
  void ShowScience(LootboxRewardView& panel, std::int64_t amount) const;
  void ShowCard(LootboxRewardView& panel, const CardReward& reward) const;
  void ShowItem(CardViewItemLootboxView& item, ELootboxRewardType type, const std::string& amount) const;
  void ShowItem(CardViewItemLootboxView& item, const CardReward& reward) const;
  void ShowItem(CardViewItemLootboxView& item, const BingoItemReward& reward) const;
  // These throw for what this version of the game doesn't know.
  cards::CardEntity& Find(const CardReward& reward) const;
  BingoItemLook LookOf(const BingoItemReward& reward) const;

 private:
  // Sets the fill and the colour together. A caller that wants another colour has to set it
  // afterwards.
  void ShowExperience(ui::Image& bar, const cards::CardEntity& card) const;

  cards::CardContext& _cards;
  const cards::CardStyleDatabase& _cardStyles;
  const LootboxesStyleDatabase& _styles;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  skills::ISkillService& _skills;
  economy::ICurrencyService& _currencies;
  const bingo::BingoItemsDatabase& _bingoItems;
  const bingo::BingoItemIconsDatabase& _bingoIcons;
  const bingo::BingoItemStyleDatabase& _bingoStyles;
};

}  // namespace lootboxes
