/*
 * Lets the shop and the window for missing currency show and sell the same packs in the same way.
 * Callers bring the shelf, and for gems also what happens after a sale; the painter itself
 * remembers nothing between calls. The buttons' handlers hold a pointer to it, so it has to
 * outlive the cards it has made.
 */
#pragma once

#include "features/economy/GameRewardsDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/ISciencePurchaseService.h"
#include "features/economy/NuvelUtils.h"
#include "features/economy/PurchaseSettings.h"
#include "features/shop/IInAppCategoryController.h"
#include "features/shop/InAppDatabase.h"
#include "features/shop/PhoneStore.h"
#include "features/shop/view/ItemCurrencyView.h"
#include "features/skills/SkillVariables.h"
#include "ui/AIconsDatabase.h"
#include "ui/IconsDatabase.h"
#include "ui/localization/ILocalization.h"

namespace shop {

// Fills shelves with packs, and sells them.
class PackPainter {
 public:
  PackPainter(const InAppDatabase& catalogue, const settings::BuildSetting& build,
              const economy::GameRewardsDatabase& rewards, const skills::SkillsVariablesDatabase& skills,
              const economy::ScienceExchangeDatabase& sciencePacks, const economy::NuvelUtils& prices,
              const ui::IconsDatabase& icons, const ui::ShopIconsDatabase& pictures,
              const ui::ILocalizationProvider& texts, PhoneStore& store,
              economy::ICurrencyService& currencies, economy::ISciencePurchaseService& science)
      : _catalogue(catalogue),
        _build(build),
        _rewards(rewards),
        _skills(skills),
        _sciencePacks(sciencePacks),
        _prices(prices),
        _icons(icons),
        _pictures(pictures),
        _texts(texts),
        _store(store),
        _currencies(currencies),
        _science(science) {}

  // In place of what lay there.
  void ShowHardPacks(ShopShelf& shelf, const std::function<void()>& bought) const;
  // With `whyLocked` they can't be bought yet.
  void ShowSciencePacks(ShopShelf& shelf, const std::string& whyLocked = "") const;

 private:
  // Used for the figure on the card and again at the tap for what is added to the balance.
  core::Decimal AmountOf(const InAppItem& pack) const;
  // They first look up what may be missing: then the pack is left out.
  void PutHardPack(ShopShelf& shelf, const InAppItem& pack, const std::function<void()>& bought) const;
  void PutSciencePack(ShopShelf& shelf, const economy::ScienceExchangeVo& pack,
                      const std::string& whyLocked) const;

  const InAppDatabase& _catalogue;
  // Its StoreType decides which part of the catalogue is offered.
  const settings::BuildSetting& _build;
  const economy::GameRewardsDatabase& _rewards;
  const skills::SkillsVariablesDatabase& _skills;
  // Science packs come from here and not from the catalogue, since they are paid in gems and need
  // no product in the phone's store.
  const economy::ScienceExchangeDatabase& _sciencePacks;
  // Converts the gems in a pack as well as the gem price of science, so both are in the same
  // units.
  const economy::NuvelUtils& _prices;
  const ui::IconsDatabase& _icons;
  const ui::ShopIconsDatabase& _pictures;
  const ui::ILocalizationProvider& _texts;
  // This and the two services below are not const: the handlers change them on a sale, though the
  // methods that create the handlers are const.
  PhoneStore& _store;
  economy::ICurrencyService& _currencies;
  economy::ISciencePurchaseService& _science;
};

}  // namespace shop
