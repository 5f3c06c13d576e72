/*
 * Turns packs into cards on a shelf and ties their buttons to a purchase. Both kinds are drawn
 * alike: the shelf is cleared, then the packs are put on it one by one, each under its own guard.
 * Gem packs are sold by the phone's store, science packs by the science service.
 */
#include "features/shop/view/PackPainter.h"

namespace shop {

// A pack names a reward, the reward a skill and its level, and the row for these holds the amount,
// which is then converted for display.
core::Decimal PackPainter::AmountOf(const InAppItem& pack) const {
  const economy::RewardSkillInfo skill = _rewards.GetSkillInfo(pack.RewardId);
  return _prices.GetCalculatedValue(
      _skills.Get<skills::CurrencyAccrualVariables>(skill.SkillId, skill.SkillLevel).Amount);
}

void PackPainter::ShowHardPacks(ShopShelf& shelf, const std::function<void()>& bought) const {
  shelf.Clear();
  for (const InAppItem& pack : _catalogue.GetItems(_build.StoreType)) {
    // Checked ahead of PutHardPack, where GetPrice would throw with the card already on the shelf.
    if (!_store.Sells(pack.ProductId)) continue;
    engine::Guard(typeid(*this), [&] { PutHardPack(shelf, pack, bought); });
  }
}

void PackPainter::PutHardPack(ShopShelf& shelf, const InAppItem& pack,
                              const std::function<void()>& bought) const {
  const core::Decimal amount = AmountOf(pack);
  const std::string& picture = _pictures.Get(pack.Icon);
  ItemCurrencyView& card = shelf.Put<ItemCurrencyView>();
  card.CountIcon.Set(_icons.Get("Hard"));
  card.RewardIcon.Set(picture);
  card.RewardCount.Set("+" + amount.ToString());
  card.DiscountText.SetActive(pack.Discount > 0);
  card.DiscountText.Set(core::Format(_texts.Find("Ui.Shop.Bonus"), {std::to_string(pack.Discount)}));
  card.PriceIcon.SetActive(false);
  card.Price.Set(_store.GetPrice(pack.ProductId).Text());
  card.Shadow.SetActive(false);
  // While the store is closed the card still shows its price but can't be tapped.
  card.Button.SetInteractable(_store.IsOpen());
  // Copies the pack and `bought`, since the tap comes long after this call and the caller's
  // function may be a temporary.
  card.OnBuy([this, pack, bought] {
    // A second tap ends here while the first sale waits for the balances, so the gems aren't added
    // twice.
    if (!_store.Buy(pack.ProductId)) return;
    // Until the server tells the new balance.
    _currencies.Addition(economy::FractionalCurrency{economy::ECurrencyType::Game, AmountOf(pack)});
    bought();
  });
}

void PackPainter::ShowSciencePacks(ShopShelf& shelf, const std::string& whyLocked) const {
  shelf.Clear();
  for (const economy::ScienceExchangeVo& pack : _sciencePacks.ScienceExchanges) {
    engine::Guard(typeid(*this), [&] { PutSciencePack(shelf, pack, whyLocked); });
  }
}

void PackPainter::PutSciencePack(ShopShelf& shelf, const economy::ScienceExchangeVo& pack,
                                 const std::string& whyLocked) const {
  const std::string& picture = _pictures.Get(pack.Icon);
  ItemCurrencyView& card = shelf.Put<ItemCurrencyView>();
  card.CountIcon.Set(_icons.Get("Science"));
  card.RewardIcon.Set(picture);
  card.RewardCount.Set("+" + std::to_string(pack.ScienceReward));
  card.DiscountText.SetActive(false);
  card.PriceIcon.Set(_icons.Get("Hard"));
  card.Price.Set(_prices.GetCalculatedValue(pack.Price).ToString());
  card.Shadow.SetActive(!whyLocked.empty());
  card.LockText.Set(whyLocked);
  card.Button.SetInteractable(whyLocked.empty());
  // The price isn't compared with the balance here; the service gets the key alone.
  card.OnBuy([this, key = pack.Key] { _science.BuyScience(key); });
}

}  // namespace shop
