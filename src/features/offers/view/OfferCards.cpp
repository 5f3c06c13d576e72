/*
 * Shows offers as cards on the shop's shelf. A card is recorded as soon as its offer arrives, but
 * gets a view only once Fill has supplied the shelf; after that, new cards are put up at once. A
 * press on a card fills the offer window by signal and then opens it. Texts and prices are
 * repainted apart from pictures and subscriptions, so a repaint doesn't subscribe twice.
 */
#include "features/offers/view/OfferCards.h"

#include "features/offers/view/OfferController.h"
#include "ui/WindowSignals.h"

namespace offers {

void InAppOffersCategoryController::Fill(shop::ShopShelf& shelf) {
  _shelf = &shelf;
  // Put rethrows, so each card has a guard of its own and one that fails doesn't keep the others
  // off the shelf.
  for (Card& card : _cards) engine::Guard(typeid(InAppOffersCategoryController), [&] { Put(card); });
  _language = _bus.Subscribe<ui::SignalLanguageChanged>([this] { ShowTexts(); });
}

void InAppOffersCategoryController::AddOfferItem(const OfferSettingsVo& offer,
                                                 const OfferTimeLeft& timeLeft) {
  Card& card = _cards.emplace_back(Card{.Offer = offer, .TimeLeft = timeLeft, .Subscriptions = {}});
  // If Put throws here, the caller gets the exception, but the card stays recorded without a view
  // and can still be removed by key.
  if (_shelf) Put(card);
}

void InAppOffersCategoryController::RemoveOfferItem(const std::string& key) {
  const auto card =
      std::find_if(_cards.begin(), _cards.end(), [&](const Card& one) { return one.Offer.Key == key; });
  // Unlike the sidebar, an unknown key is an error here, so callers may remove only what they have
  // added.
  if (card == _cards.end()) {
    throw std::out_of_range("[InAppOffersCategoryController] Offer with key " + key + " not found");
  }
  if (card->View) _shelf->TakeAway(*card->View);
  _cards.erase(card);
}

// A card that lacks something isn't shown at all.
void InAppOffersCategoryController::Put(Card& card) {
  card.View = &_shelf->Put<OfferShopItemView>();
  try {
    Show(card);
  } catch (...) {
    // The countdown holds a reference to the view, so it has to end before the view is taken away.
    card.Subscriptions.Clear();
    // View becomes null in the same step, so that ShowTexts and RemoveOfferItem pass over the
    // missing view.
    _shelf->TakeAway(*std::exchange(card.View, nullptr));
    throw;
  }
}

void InAppOffersCategoryController::Show(Card& card) {
  OfferShopItemView& view = *card.View;
  view.Image.Set(_pictures.Get(card.Offer.Icon));
  view.Ribbon.Set(_ribbons.Get(card.Offer.RibbonStyleKey));
  view.Frame.SetColor(engine::Color::FromJson(card.Offer.ColorKey));
  card.Subscriptions += view.BuyButton.OnClick([this, &card] { Open(card); });
  ShowTexts(card);
  if (!card.TimeLeft) return;
  card.Subscriptions += card.TimeLeft->Subscribe([&view](std::int64_t seconds) {
    // The card hides at zero but stays recorded until RemoveOfferItem is called.
    view.SetActive(seconds > 0);
    view.Timer.Set(OfferPainter::TimeText(seconds));
  });
}

void InAppOffersCategoryController::ShowTexts() {
  for (const Card& card : _cards) {
    if (card.View) ShowTexts(card);
  }
}

void InAppOffersCategoryController::ShowTexts(const Card& card) {
  OfferShopItemView& view = *card.View;
  view.Name.Set(_painter.NameOf(card.Offer));
  _painter.ShowPrice(card.Offer, view.Price, view.OldPrice, view.Discount);
  _painter.ShowItems(card.Offer, view.Items);
}

void InAppOffersCategoryController::Open(const Card& card) {
  const std::string& key = card.Offer.Key;
  _analytics.Event(net::EventKey::ClickButton, {{"place", key + "_open"}});
  // The signal comes first: the window reads its current offer when it opens, and would otherwise
  // show the one before.
  _bus.Fire(SignalShowOffer{card.Offer, card.TimeLeft});
  ui::OpenWindow<OfferWindow>(_bus);
  _analytics.Event(net::EventKey::OfferButtons, {{"shop", key}});
}

}  // namespace offers
