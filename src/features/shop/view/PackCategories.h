// The shop's own categories.
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/home/HomeSignals.h"
#include "features/shop/IInAppCategoryController.h"
#include "features/shop/view/PackPainter.h"
#include "ui/GameContent.h"

namespace shop {

class InAppNuvelCategoryController : public IInAppCategoryController {
 public:
  InAppNuvelCategoryController(engine::SignalBus& bus, const PackPainter& packs, economy::NuvelUtils& prices)
      : _bus(bus), _packs(packs), _prices(prices) {}

  EShopCategory Category() const override { return EShopCategory::Qarn; }
  const char* TitleKey() const override { return "Ui.Shop.Gems"; }
  void Fill(ShopShelf& shelf) override {
    const auto show = [this, &shelf] {
      _packs.ShowHardPacks(shelf, [this] { _bus.Fire(home::SignalOpenTab{home::EHudTab::Shop}); });
    };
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
class InAppScienceCategoryController : public IInAppCategoryController, public engine::IInitializable {
 public:
  InAppScienceCategoryController(engine::SignalBus& bus, const PackPainter& packs,
                                 economy::NuvelUtils& prices)
      : _bus(bus), _packs(packs), _prices(prices) {}

  void Initialize() override {
    _unlocking = _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
      if (signal.GameContent.Key != ui::EGameContentType::Coach) return;
      _isLocked = false;
      if (_shelf) _packs.ShowSciencePacks(*_shelf, _isLocked);
    });
  }
  EShopCategory Category() const override { return EShopCategory::Science; }
  const char* TitleKey() const override { return "Ui.Shop.Science"; }
  void Fill(ShopShelf& shelf) override {
    _shelf = &shelf;
    _amounts = _prices.OnUpdate([this] { _packs.ShowSciencePacks(*_shelf, _isLocked); });
  }

 private:
  engine::SignalBus& _bus;
  const PackPainter& _packs;
  economy::NuvelUtils& _prices;
  ShopShelf* _shelf = nullptr;
  bool _isLocked = true;
  engine::Subscription _unlocking;
  engine::Subscription _amounts;
};

}  // namespace shop
