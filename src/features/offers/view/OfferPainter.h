#pragma once

#include "engine/SignalBus.h"
#include "features/offers/IOfferRewardService.h"
#include "features/offers/IOfferService.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/localization/ILocalization.h"

namespace offers {

// One of the things that an offer gives.
class OfferItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Icon{this, "icon"};
  ui::Text Value{this, "value"};
};

using OfferCollectionView = ui::UiListCollection<OfferItemView>;

// What the window and the card in the shop say alike.
class OfferPainter {
 public:
  OfferPainter(const ui::ILocalizationProvider& texts, const ui::IconsDatabase& icons, IOfferService& offers,
               IOfferRewardService& rewards)
      : _texts(texts), _icons(icons), _offers(offers), _rewards(rewards) {}

  std::string NameOf(const OfferSettingsVo& offer) const;
  // Without a discount, or with one of 100%, there is no old price.
  void ShowPrice(const OfferSettingsVo& offer, ui::Text& price, ui::Text& oldPrice, ui::Text& discount) const;
  void ShowItems(const OfferSettingsVo& offer, OfferCollectionView& items) const;
  // "25:0:0"; hours are not cut at a day.
  static std::string TimeText(std::int64_t seconds);

 private:
  std::string AmountOf(const OfferItemVo& item) const;

  const ui::ILocalizationProvider& _texts;
  const ui::IconsDatabase& _icons;
  IOfferService& _offers;
  IOfferRewardService& _rewards;
};

}  // namespace offers
