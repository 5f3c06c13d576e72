/*
 * Shows the collection in two sections, coaches and artifacts, and reports the number of new cards
 * to the home screen. LinkView makes an item for a card and draws it, and later updates find that
 * item again by the card's address. The mark on an item depends on a key in the saved data, while
 * the home count depends on the cards that carry the notification flag, so OnCard has to settle
 * both.
 */
#include "features/cards/view/CardsListController.h"

#include "core/PreferenceKeys.h"
#include "core/StringExtensions.h"
#include "features/cards/CardSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/home/HomeSignals.h"
#include "features/shop/ShopSignals.h"
#include "ui/GameContent.h"
#include "ui/UiBindings.h"
#include "ui/WindowSignals.h"

namespace cards {

using ui::EGameContentType;

namespace {

constexpr engine::Color MaxLevelColor{0xA3, 0x47, 0x0F};  // copper

}  // namespace

void CardsListController::Initialize() {
  View.Shop.SetActive(ui::HasWindow(_scope, ui::WindowNames::IN_APP));
  _subscriptions += View.Shop.OnClick([this] { OnShop(); });
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += _bus.Subscribe<SignalCardNotification>(this, &CardsListController::CountNew);
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key != EGameContentType::Coach) return;
        // CountNew reports nothing before this is set; the call that follows catches up with cards
        // flagged earlier.
        _isUnlocked = true;
        CountNew();
      });
}

void CardsListController::LinkView(CardEntity& card) {
  // The same test as in Draw, so that an item is later sought in the section where it was made.
  auto& section = card.Type().Value == ECardType::Coach ? View.Coaches : View.Artifacts;
  CardsListItemView& item = section.Create(card);
  const CardStyleVo& style = _styles.GetByCardId(card.Id().Value);
  const CardRarityStyleVo& rarity = _styles.GetByRarity(card.Rarity().Value);
  item.CardImage.Set(_icons.Get(style.CardImage));
  item.BonusImage.Set(_icons.Get(style.SkillStyle.ImageKey));
  item.CardBackground.SetColor(rarity.ItemBackground);
  item.CardPanel.SetColor(rarity.ItemPanel);
  item.SelectElement.Initialize(_bus, "SelectCoach" + std::to_string(card.Id().Value));
  // Captures the item by reference, so the item has to keep its address for as long as this
  // handler lives.
  _subscriptions += item.CardButton.OnClick([this, &item] { OnCard(item); });
  Draw(item);
}

void CardsListController::OnShow() {
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
  for (const auto* section : {&View.Coaches, &View.Artifacts}) {
    // Draws all items again, since the glow depends on the currency balance, which can change
    // without a card update.
    for (const auto& item : *section) Draw(*item);
  }
}

void CardsListController::Draw(const CardEntity& card) {
  const auto& section = card.Type().Value == ECardType::Coach ? View.Coaches : View.Artifacts;
  for (const auto& item : section) {
    // Compares addresses, not ids; a card that was not linked matches no item, and nothing is
    // drawn.
    if (&item->Card == &card) Draw(*item);
  }
}

void CardsListController::Draw(CardsListItemView& item) {
  const CardEntity& card = item.Card;
  const bool isOwned = card.HasLevel();
  item.CardInfoContainer.SetActive(isOwned);
  item.CardLocked.SetActive(!isOwned);
  item.OpenCardText.SetActive(!isOwned);
  item.FocusCard.SetActive(card.IsSelected());
  // Off by default: DrawProgress alone turns it on, and it returns early for a card without a
  // level-up price.
  item.UpgradableGlow.SetActive(false);
  if (isOwned) {
    DrawProgress(item);
  } else if (card.HasAdventureMapLevelToAccess()) {
    item.OpenCardText.Set(_texts.Find("Ui.Arsenal.Card.OpenMap") + " " +
                          std::to_string(card.AdventureMapLevelToAccess().Value));
  } else {
    item.OpenCardText.Set(_texts.Find("Ui.Arsenal.Card.OpenCapsules"));
  }
  // An owned card at its highest level gets no mark, even if it was never opened. The test for
  // ownership comes first because a card that is not owned has no level to read.
  item.Notification.SetExclamationMark(isOwned && card.Level().Value < card.MaxLevel().Value &&
                                       !IsSeen(card));
}

void CardsListController::DrawProgress(CardsListItemView& item) {
  const CardEntity& card = item.Card;
  item.LevelText.Set(core::Format(_texts.Find("Ui.Level.Pattern"), {std::to_string(card.Level().Value)}));
  if (!card.HasLevelUpPrice()) {
    item.LevelText.SetColor(MaxLevelColor);
    item.ExperienceText.Set(_texts.Find(_styles.MaxLevelLocalizationKey));
    item.Experience.SetFill(1);
    item.Experience.SetColor(_styles.DefaultExperienceScaleColor);
    return;
  }
  const std::int64_t has = card.Experience().Value;
  const std::int64_t needs = card.ExperienceForLevelUp().Value;
  item.ExperienceText.Set(std::to_string(has) + "/" + std::to_string(needs));
  // The cast comes before the division, as whole numbers would give 0 for 30 of 120 instead of
  // 0.25.
  item.Experience.SetFill(static_cast<double>(has) / static_cast<double>(needs));
  item.Experience.SetColor(has >= needs ? _styles.UpgradableExperienceScaleColor
                                        : _styles.DefaultExperienceScaleColor);
  const economy::CurrencyVo price{economy::ECurrencyType::Science, card.LevelUpPrice().Value};
  // The bar's colour needs only the experience, the glow also enough Science: at 120 of 120 with
  // too little of it, the bar changes colour but the glow stays off.
  item.UpgradableGlow.SetActive(has >= needs && _currencies.IsCanBuy(price));
}

bool CardsListController::IsSeen(const CardEntity& card) const {
  return _data.Has(core::PreferenceKeys::CardsNotification + std::to_string(card.Id().Value));
}

void CardsListController::OnCard(CardsListItemView& item) {
  CardEntity& card = item.Card;
  _service.ShowCardDetails(card.Id().Value);
  // Saved only for an owned card, so one that was looked at while locked still counts as unseen
  // when it is obtained.
  if (card.HasLevel() && !IsSeen(card)) {
    _data.SetInt(core::PreferenceKeys::CardsNotification + std::to_string(card.Id().Value), 1);
    _data.Save();
  }
  card.IsNotificationCard(false);
  // Drawn after the key is stored, because IsSeen decides on the mark.
  Draw(item);
}

void CardsListController::OnShop() {
  if (_contents.TellIfLocked(EGameContentType::Collection)) return;
  shop::OpenShop(_bus, shop::EShopCategory::LootBoxes);
  _analytics.Event(net::EventKey::ClickButton, {{"place", "lootboxArsenal"}});
}

void CardsListController::CountNew() {
  if (!_isUnlocked) return;
  int count = 0;
  // Adds 1 for each card that is not at its highest level: levels 3, 10 and 1 with a highest of 10
  // give 2.
  for (const CardEntity& card : _new) count += card.Level().Value != card.MaxLevel().Value;
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::Card, count});
}

}  // namespace cards
