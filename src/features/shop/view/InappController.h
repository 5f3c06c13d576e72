/*
 * Declares the shop window, a scrolling list of categories with a title and a shelf for each. The
 * controller knows the categories by their interface alone, so what lies on a shelf and how it is
 * sold is left to them. It decides their order, tells them when the shop is shown or hidden, and
 * scrolls.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/Tweens.h"
#include "features/shop/IInAppCategoryController.h"
#include "features/shop/inside/ShopCategoryDatabase.h"
#include "ui/GamePlaySettings.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace shop {

// A category's title with its shelf.
class ShopCategoryView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text Title{this, "title"};
  ShopShelf Shelf{this, "shelf"};
};

class InappView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::ScrollArea ScrollRect{this, "scrollRect"};
  // Runs parallel to the controller's _categories, so that vector must not be sorted again once
  // these are created.
  ui::UiListCollection<ShopCategoryView> Categories{this, "categories"};
};

class InappController : public ui::UiController<InappView>, public engine::IInitializable {
 public:
  // The vector is the controller's own and gets sorted in Fill; the categories it points to belong
  // to somebody else.
  InappController(InappView& view, engine::SignalBus& bus, engine::Timers& timers, engine::Tweens& tweens,
                  const ui::GamePlaySettings& settings, const ui::ILocalizationProvider& texts,
                  const ShopCategoryDatabase& order, std::vector<IInAppCategoryController*> categories)
      : UiController(view),
        _bus(bus),
        _timers(timers),
        _tweens(tweens),
        _settings(settings),
        _texts(texts),
        _order(order),
        _categories(std::move(categories)) {}

  void Initialize() override;

 private:
  void OnShow() override;
  void OnHide() override;
  void Fill();
  void ShowTitles();
  // Does nothing without a wanted category or while the window is inactive; OnShow calls it again.
  void ScrollWhenLaidOut();
  // Throws when no category of the wanted type is bound.
  void Scroll();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  engine::Tweens& _tweens;
  const ui::GamePlaySettings& _settings;
  const ui::ILocalizationProvider& _texts;
  const ShopCategoryDatabase& _order;
  std::vector<IInAppCategoryController*> _categories;  // from the top to the bottom
  EShopCategory _wanted = EShopCategory::None;         // to be scrolled to
  engine::Subscription _laidOut;
  engine::PlayingTween _scrolling;
  engine::Subscriptions _subscriptions;
};

struct InappWindow : ui::WindowOf<ui::WindowNames::IN_APP, InappController, ui::EScreenPart::TutorialFinger,
                                  ui::EScreenPart::Currencies, ui::EScreenPart::TabBar> {};

}  // namespace shop
