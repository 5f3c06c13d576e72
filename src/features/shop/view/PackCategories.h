// The shop's own categories.
#pragma once

#include "core/StringExtensions.h"
#include "engine/SignalBus.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/home/HomeSignals.h"
#include "features/shop/IInAppCategoryController.h"
#include "features/shop/view/PackPainter.h"
#include "ui/GameContent.h"

namespace shop {

// The gem packs. Amounts and texts are written on the cards when these are made, so the whole
// shelf is drawn again when the prices or the language change.
class InAppNuvelCategoryController : public IInAppCategoryController {
 public:
  InAppNuvelCategoryController(engine::SignalBus& bus, const PackPainter& packs, economy::NuvelUtils& prices)
      : _bus(bus), _packs(packs), _prices(prices) {}

  EShopCategory Category() const override { return EShopCategory::Qarn; }
  const char* TitleKey() const override { return "Ui.Shop.Gems"; }
  void Fill(ShopShelf& shelf) override {
    // Keeps the shelf by reference, which therefore has to live as long as the two subscriptions
    // below.
    const auto show = [this, &shelf] {
      // After a sale the player is taken to the shop tab; the window for missing gems passes a
      // callback that closes it instead.
      _packs.ShowHardPacks(shelf, [this] { _bus.Fire(home::SignalOpenTab{home::EHudTab::Shop}); });
    };
    // Fill doesn't draw by itself: the cards come when one of these subscriptions calls `show`.
    _amounts = _prices.OnUpdate(show);
    _language = _bus.Subscribe<ui::SignalLanguageChanged>(show);
  }

 private:
  engine::SignalBus& _bus;
  const PackPainter& _packs;
  economy::NuvelUtils& _prices;
  engine::Subscription _amounts;
  engine::Subscription _language;
};

// Locked until there are coaches, who need science.
class InAppScienceCategoryController : public IInAppCategoryController {
 public:
  InAppScienceCategoryController(engine::SignalBus& bus, const PackPainter& packs,
                                 economy::NuvelUtils& prices,
                                 const content_unlocking::IGameContentUnlockedService& contents,
                                 const ui::ILocalizationProvider& texts)
      : _bus(bus), _packs(packs), _prices(prices), _contents(contents), _texts(texts) {}

  EShopCategory Category() const override { return EShopCategory::Science; }
  const char* TitleKey() const override { return "Ui.Shop.Science"; }
  void Fill(ShopShelf& shelf) override {
    // Asks for the lock at each drawing and doesn't remember it, so a drawing after
    // SignalContentUnlocked shows the packs as they then are.
    const auto show = [this, &shelf] { _packs.ShowSciencePacks(shelf, WhyLocked()); };
    _subscriptions += _prices.OnUpdate(show);
    _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>(show);
    _subscriptions += _bus.Subscribe<ui::SignalContentUnlocked>(show);
  }

 private:
  // An empty text means unlocked. PackPainter takes it that way, too: any other text goes on the
  // cards, puts the shadow over them and disables their buttons.
  std::string WhyLocked() const {
    std::string notice;
    int level = 0;
    if (_contents.CheckUnlockedContent(ui::EGameContentType::Coach, notice, level)) return "";
    // When the check fails, `notice` is used as a text key and `level` as its one argument: 12 is
    // put into the text as "12".
    return core::Format(_texts.Find(notice), {std::to_string(level)});
  }

  engine::SignalBus& _bus;
  const PackPainter& _packs;
  economy::NuvelUtils& _prices;
  const content_unlocking::IGameContentUnlockedService& _contents;
  const ui::ILocalizationProvider& _texts;
  engine::Subscriptions _subscriptions;
};

}  // namespace shop
