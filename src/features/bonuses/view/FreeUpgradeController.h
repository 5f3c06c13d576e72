/*
 * Declares the window that raises the level of a boxed cat: its view, its controller and the
 * record of a purchase. The board calls in with a box, and changes of the ads state come in
 * through the listener. One identifier says which box is on offer, and the handlers look the box
 * up by it each time they need it. What is bought travels as text through the shop's signal, so it
 * doesn't depend on that state.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/board/IBoxService.h"
#include "features/board/IFreeUpgradeController.h"
#include "features/board/IUpgradeItemService.h"
#include "features/board/ItemsDatabase.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/bonuses/view/BonusPayments.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/UiCollections.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace bonuses {

// Four buttons stand for the ways to get the raise, but SetAdsState shows two of them at most: the
// free one with the video or the price, or the offer alone.
class FreeUpgradeView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Image CurrentUnitImage{this, "currentUnitImage"};
  ui::Text CurrentUnitName{this, "currentUnitName"};
  ui::Text CurrentUnitLevel{this, "currentUnitLevel"};
  ui::Image NewUnitImage{this, "newUnitImage"};
  ui::Text NewUnitName{this, "newUnitName"};
  ui::Text NewUnitLevel{this, "newUnitLevel"};
  ui::Nested<ui::RibbonedButtonView> FreeButton{this, "freeButton"};
  ui::Nested<ui::RibbonedButtonView> AdButton{this, "adButton"};
  ui::Nested<ui::RibbonedButtonView> NuvelButton{this, "nuvelButton"};
  ui::Nested<ui::RibbonedButtonView> FreeByOfferButton{this, "freeByOfferButton"};
};

// Makes the cat in a box that was just bought a better one.
class FreeUpgradeController : public ui::UiController<FreeUpgradeView>,
                              public engine::IInitializable,
                              public board::IFreeUpgradeController,
                              public ads::IAdsStateListener {
 public:
  // Only stores what it is given. The settings are a reference into the bonuses database, which
  // must therefore outlive the controller.
  FreeUpgradeController(FreeUpgradeView& view, engine::SignalBus& bus, BonusPayments& payments,
                        const economy::GameplayBonusesDatabase& bonuses, board::ItemContext& items,
                        board::IUpgradeItemService& upgrades, board::IBoxService& boxes,
                        const board::ItemsDatabase& catalogue, const board::SpriteUnitsDatabase& sprites,
                        net::IAnalyticsWrapper& analytics, const ui::ILocalizationProvider& texts)
      : UiController(view),
        _bus(bus),
        _payments(payments),
        _settings(bonuses.Bonuses.UnitFreeUpgradeBonus),
        _items(items),
        _upgrades(upgrades),
        _boxes(boxes),
        _catalogue(catalogue),
        _sprites(sprites),
        _analytics(analytics),
        _texts(texts) {}

  void Initialize() override;
  void OnFreeUpgradeUnit(core::Uid boxUid) override;
  void SetAdsState(ads::EAdsState state) override;

 private:
  // What the journal keeps of a purchase. A box gets another identifier when the game starts anew.
  struct Purchase {
    core::Uid Box = core::Uid::Empty;
    // The cat's model at the purchase. OnSold compares it, since the identifier of the box alone
    // doesn't prove that the same cat is in it.
    int Unit = 0;
    int RaisedUnit = 0;

    // Buy writes these fields and OnSold reads them back, so both sides must agree on them.
    JSON_FIELDS(Box, Unit, RaisedUnit)
  };

  board::ItemEntity* FindBox(core::Uid uid);
  // The highest level itself still counts. Only the upper end is checked, as levels are only ever
  // raised here.
  bool IsLevel(int level) const { return level <= _items.MaxAvailableUnitLevel().Value; }
  void Show(const board::ItemVo& unit, ui::Image& image, ui::Text& name, ui::Text& level);
  void ShowTexts();
  // For players who have bought the videos away: what one brings, or what is free where that doesn't fit.
  int LevelsByOffer() const {
    // With 3 for a video and 1 for free, this is 3 while the cat can rise by 3, and otherwise 1.
    // It is right only after OnFreeUpgradeUnit has set the flag for this box.
    return _canRiseMore ? _settings.PaidLevelUpgradeAmount : _settings.FreeLevelUpgradeAmount;
  }
  // For the ways that cost no hard currency; a purchase is carried out by OnSold.
  void Upgrade(int levels);
  void Buy();
  void OnSold(const economy::SignalDebitHardPlace& signal);
  void Close();

  engine::SignalBus& _bus;
  BonusPayments& _payments;
  const economy::UnitFreeUpgradeBonusVo& _settings;
  board::ItemContext& _items;
  board::IUpgradeItemService& _upgrades;
  board::IBoxService& _boxes;
  const board::ItemsDatabase& _catalogue;
  const board::SpriteUnitsDatabase& _sprites;
  net::IAnalyticsWrapper& _analytics;
  const ui::ILocalizationProvider& _texts;
  // Empty while nothing is on offer. Close relies on that to act only once.
  core::Uid _unitUid = core::Uid::Empty;
  int _level = 0;             // of the cat in the box
  bool _canRiseMore = false;  // by as much as is for sale
  engine::Subscriptions _subscriptions;
};

// Ties the window's name to its controller, so that Close can name the window by type.
struct FreeUpgradeWindow : ui::PopUpOf<ui::WindowNames::FREE_UPGRADE, FreeUpgradeController> {};

}  // namespace bonuses
