/*
 * Turns an offer into the texts and pictures that the window and the shop card share. The store
 * price comes from the offer service and the amounts from the reward service at each call, so
 * callers repaint to stay current. The painter keeps no state between calls.
 */
#include "features/offers/view/OfferPainter.h"

#include "core/SIUtils.h"
#include "core/StringExtensions.h"

namespace offers {

std::string OfferPainter::NameOf(const OfferSettingsVo& offer) const {
  return ui::WithCase(_texts.Find(offer.NameKey), ui::TextCase::Upper);
}

void OfferPainter::ShowPrice(const OfferSettingsVo& offer, ui::Text& price, ui::Text& oldPrice,
                             ui::Text& discount) const {
  const shop::StorePrice store = _offers.GetOfferMetadata(offer.Key);
  price.Set(store.Text());
  discount.SetActive(offer.Discount != 0);
  discount.Set(core::Format(_texts.Find("Ui.Offer.Discount"), {std::to_string(offer.Discount)}));
  // At 100 the division below would be by zero.
  const bool hasOldPrice = offer.Discount != 0 && offer.Discount < 100;
  oldPrice.SetActive(hasOldPrice);
  if (!hasOldPrice) return;
  // The price is what remains after the discount, so the old one is worked back and rounded up to
  // a whole. At 7.99 with 20 off, 7.99 / 80 * 100 is 9.9875, which becomes 10; an exact 20 stays
  // 20.
  const core::Decimal old = store.Price / (100 - offer.Discount) * 100;
  const core::BigInteger whole = old.WholePart();
  const core::BigInteger rounded = core::Decimal(whole, 0) < old ? whole + 1 : whole;
  oldPrice.Set(shop::StorePrice{{rounded, 0}, store.CurrencyCode}.Text());
}

void OfferPainter::ShowItems(const OfferSettingsVo& offer, OfferCollectionView& items) const {
  // Callers repaint the same collection again and again, so the earlier items have to go first.
  items.Clear();
  for (const OfferItemVo& item : offer.Items) {
    OfferItemView& view = items.Create();
    view.Icon.Set(_icons.Get(item.Icon));
    view.Value.Set(core::Format(_texts.Find(item.DescriptionKey), {AmountOf(item)}));
  }
}

std::string OfferPainter::AmountOf(const OfferItemVo& item) const {
  const core::BigInteger coins = _rewards.GetCoins(item);
  // Items worth coins are shown by that worth in short form; where it is zero, the plain reward
  // amount is shown.
  return coins > 0 ? core::SIUtils::GetValueWithSuffix(coins, true)
                   : _rewards.GetOfferIterRewardAmount(item).ToString();
}

std::string OfferPainter::TimeText(std::int64_t seconds) {
  // Parts aren't padded: 3725 seconds give 1, 62 % 60 = 2 and 5, so "1:2:5".
  return std::to_string(seconds / 3600) + ":" + std::to_string(seconds / 60 % 60) + ":" +
         std::to_string(seconds % 60);
}

}  // namespace offers
