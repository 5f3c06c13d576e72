/*
 * Tells the player how much science or how many gems he lacks and offers packs on the spot. A
 * signal with the missing amount makes the controller set the figure, icon and text, and
 * PackPainter then fills the shelf. A bought gem pack, SignalScienceBought or the close button
 * closes the window.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/economy/EconomySignals.h"
#include "features/shop/view/PackPainter.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/IconsDatabase.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace shop {

class NotEnoughCurrencyView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Text RequireCurrency{this, "requireCurrency"};
  ui::Image RequireIcon{this, "requireIcon"};
  ui::Text Signature{this, "signature"};
  ui::ScrollArea Scroll{this, "scroll"};
  // Serves both currencies: PackPainter clears it before filling, so the latest signal decides
  // what lies there.
  ShopShelf CurrencyCollectionView{this, "currencyCollectionView"};
};

// Says how much is missing, and sells it. Listens while the window is closed, too: whoever opens it says
// first what is missing.
class NotEnoughCurrencyController : public ui::UiController<NotEnoughCurrencyView>,
                                    public engine::IInitializable {
 public:
  NotEnoughCurrencyController(NotEnoughCurrencyView& view, engine::SignalBus& bus,
                              net::IAnalyticsWrapper& analytics, const ui::ILocalizationProvider& texts,
                              const ui::IconsDatabase& icons, const economy::NuvelUtils& prices,
                              const PackPainter& packs)
      : UiController(view),
        _bus(bus),
        _analytics(analytics),
        _texts(texts),
        _icons(icons),
        _prices(prices),
        _packs(packs) {}

  void Initialize() override;

 private:
  void Close();
  // `missing` is finished text, as science and gems are turned into text differently; `icon` and
  // `signature` are keys that are looked up here. It fills the view and doesn't open the window.
  void Show(economy::ECurrencyType type, const std::string& missing, const char* icon, const char* signature);

  engine::SignalBus& _bus;
  net::IAnalyticsWrapper& _analytics;
  const ui::ILocalizationProvider& _texts;
  const ui::IconsDatabase& _icons;
  const economy::NuvelUtils& _prices;
  const PackPainter& _packs;
  // Goes into the analytics event of the close button, so Show has to set it for each shortage.
  economy::ECurrencyType _currencyType = economy::ECurrencyType::Soft;  // the kind shown last
  engine::Subscriptions _subscriptions;
};

struct NotEnoughCurrencyWindow
    : ui::PopUpOf<ui::WindowNames::NOT_ENOUGH_CURRENCY, NotEnoughCurrencyController> {};

}  // namespace shop
