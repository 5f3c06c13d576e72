/*
 * Declares the shop card of an offer and the category controller that owns the list of cards. The
 * shop calls Fill and OnShopShown, while offers come and go through AddOfferItem and
 * RemoveOfferItem, before or after the shelf exists. The controller owns the cards, and the shelf
 * makes their views and takes them away.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/offers/inside/IOfferPlaces.h"
#include "features/offers/view/OfferPainter.h"
#include "features/shop/IInAppCategoryController.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/AIconsDatabase.h"

namespace offers {

// The quoted names are what the parts are bound by, and they can differ from the members' names,
// as with Name and "offerName".
class OfferShopItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text Name{this, "offerName"};
  ui::Image Image{this, "image"};
  ui::Image Frame{this, "frame"};  // only its colour
  ui::Image Ribbon{this, "ribbon"};
  ui::Text Timer{this, "timer"};
  ui::Text Price{this, "price"};
  ui::Text OldPrice{this, "oldPrice"};
  ui::Text Discount{this, "discount"};
  // Opens the offer window; the purchase itself is made there.
  ui::Button BuyButton{this, "buyButton"};
  OfferCollectionView Items{this, "items"};
};

// All offers stand in one category of the shop, those of a season too.
class InAppOffersCategoryController : public shop::IInAppCategoryController,
                                      public IInAppOffersCategoryController {
 public:
  InAppOffersCategoryController(engine::SignalBus& bus, net::IAnalyticsWrapper& analytics,
                                const OfferPainter& painter, const ui::ShopIconsDatabase& pictures,
                                const ui::RibbonsDatabase& ribbons)
      : _bus(bus), _analytics(analytics), _painter(painter), _pictures(pictures), _ribbons(ribbons) {}

  shop::EShopCategory Category() const override { return shop::EShopCategory::SpecialOffers; }
  const char* TitleKey() const override { return "Ui.Shop.Offers"; }
  // Keeps a pointer to the shelf for later cards, so the shelf has to stay alive as long as offers
  // can come or go.
  void Fill(shop::ShopShelf& shelf) override;
  // What hours of income are worth changes all the time.
  void OnShopShown() override { ShowTexts(); }

  void AddOfferItem(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) override;
  void RemoveOfferItem(const std::string& key) override;

 private:
  // Without a view until the shop is first seen.
  struct Card {
    OfferSettingsVo Offer;
    OfferTimeLeft TimeLeft;
    // Made and taken away by the shelf, never deleted here. Null again if the card could not be
    // shown.
    OfferShopItemView* View = nullptr;
    // The click and the countdown, which refer to this card and its view.
    engine::Subscriptions Subscriptions;
  };

  // Either the card ends up complete, or View is null again and the exception goes on to the
  // caller.
  void Put(Card& card);
  void Show(Card& card);
  void ShowTexts();
  // The card must have a view; the overload without arguments checks that.
  void ShowTexts(const Card& card);
  void Open(const Card& card);

  engine::SignalBus& _bus;
  net::IAnalyticsWrapper& _analytics;
  const OfferPainter& _painter;
  const ui::ShopIconsDatabase& _pictures;
  const ui::RibbonsDatabase& _ribbons;
  // Null until Fill, which is how AddOfferItem knows that a card has to wait.
  shop::ShopShelf* _shelf = nullptr;
  // A list, because click handlers hold the address of their card. In a vector, growth or an
  // erased neighbour would move the cards.
  std::list<Card> _cards;
  engine::Subscription _language;
};

}  // namespace offers
