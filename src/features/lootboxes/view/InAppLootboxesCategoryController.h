/*
 * Declares the lootbox category, which serves two sides. The shop hands it a shelf through Fill,
 * and the ECS systems call LinkView and UpdateAvailableInStock for single lootboxes. Neither side
 * waits for the other, so the methods cope with a missing shelf or item. What an item shows
 * follows from its entity, the prices, the language and whether the collection is unlocked.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/cards/CardStyles.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/economy/NuvelUtils.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/lootboxes/inside/ILootboxControllers.h"
#include "features/lootboxes/view/LootboxShopItemView.h"
#include "features/shop/IInAppCategoryController.h"
#include "ui/GameContent.h"
#include "ui/IconsDatabase.h"
#include "ui/localization/ILocalization.h"

namespace lootboxes {

// Locked until there is a collection to find cards for. It also counts the lootboxes for the home screen.
class InAppLootboxesCategoryController : public shop::IInAppCategoryController,
                                         public IInAppLootboxesCategoryController,
                                         public engine::IInitializable {
 public:
  InAppLootboxesCategoryController(LootboxContext& lootboxes, ILootboxService& service,
                                   const LootboxSettingsDatabase& settings,
                                   const LootboxesStyleDatabase& styles,
                                   const cards::CardStyleDatabase& cardStyles, const ui::IconsDatabase& icons,
                                   const ui::ILocalizationProvider& texts, economy::NuvelUtils& prices,
                                   const content_unlocking::IGameContentUnlockedService& contents,
                                   engine::SignalBus& bus)
      : _all(lootboxes.GetGroup(LootboxMatcher::Amount)),
        _service(service),
        _settings(settings),
        _styles(styles),
        _cardStyles(cardStyles),
        _icons(icons),
        _texts(texts),
        _prices(prices),
        _contents(contents),
        _bus(bus) {}

  void Initialize() override;

  shop::EShopCategory Category() const override { return shop::EShopCategory::LootBoxes; }
  const char* TitleKey() const override { return "Ui.Content.Lootbox"; }
  // Keeps a pointer to the shelf, so that LinkView can add items later. The shelf must therefore
  // outlive its use here.
  void Fill(shop::ShopShelf& shelf) override;

  void LinkView(LootboxEntity& lootbox) override;
  void UpdateAvailableInStock(LootboxEntity& lootbox) override;

 private:
  void OnUnlocked(const ui::SignalContentUnlocked& signal);
  // Kept apart from SetState because names and descriptions don't depend on the amount, so a
  // change in stock needs only the other.
  void SetTexts(const LootboxEntity& lootbox, LootboxShopItemView& item) const;
  // The entity must have an Amount. Its Price is read only when it is neither owned nor free.
  void SetState(const LootboxEntity& lootbox, LootboxShopItemView& item) const;
  void DrawAll() const;
  void TellHowMany();

  // Holds the lootboxes that have an Amount, which SetState and TellHowMany read without asking.
  const ecs::Group<LootboxEntity> _all;
  ILootboxService& _service;
  const LootboxSettingsDatabase& _settings;
  const LootboxesStyleDatabase& _styles;
  const cards::CardStyleDatabase& _cardStyles;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  economy::NuvelUtils& _prices;
  const content_unlocking::IGameContentUnlockedService& _contents;
  engine::SignalBus& _bus;
  // Null until Fill, and LinkView does nothing until then.
  shop::ShopShelf* _shelf = nullptr;
  // An id in here means that the lootbox has its item, which keeps LinkView from putting a second
  // one on the shelf.
  std::map<int, LootboxShopItemView*> _items;  // by the lootbox's id
  // Goes from false to true once and never back.
  bool _isUnlocked = false;
  engine::Subscriptions _subscriptions;
};

}  // namespace lootboxes
