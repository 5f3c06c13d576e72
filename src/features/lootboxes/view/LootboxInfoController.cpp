/*
 * Runs the lootbox pop-up: it shows the rewards and odds of the linked lootbox and keeps one main
 * button that opens it, buys it or counts down. OnShow draws what depends on the lootbox's kind,
 * while SetState redraws what changes as it is shown: the amount, timer, price and counter.
 * Clicks, price updates and entity listeners all end in SetState. A short pause, started when the
 * last owned lootbox goes or the opening animation closes, keeps quick taps from turning into a
 * purchase.
 */
#include "features/lootboxes/view/LootboxInfoController.h"

#include "core/StringExtensions.h"
#include "features/bingo/BingoSignals.h"
#include "features/lootboxes/view/LootboxShopItemView.h"
#include "ui/WindowSignals.h"

namespace lootboxes {

using cards::ECardRarity;

void LootboxInfoController::Initialize() {
  View.SelectElement.Initialize(_bus, "OpenLootbox");
  View.NuvelImage.Set(_icons.Get("Hard"));
  _subscriptions += View.CloseButton.OnClick([this] {
    // Reset on leaving, so the next lootbox shown here starts from a count of one.
    _countToBuy = 1;
    ui::BackWindow(_bus);
  });
  _subscriptions += View.AddButton.OnClick([this] {
    ++_countToBuy;
    SetState();
  });
  _subscriptions += View.RemoveButton.OnClick([this] {
    // The count never falls below 1: at 1, a tap on the remove button leaves it at 1.
    _countToBuy = std::max(1, _countToBuy - 1);
    SetState();
  });
  _subscriptions += View.BuyButton.OnClick([this] { OnMain(); });
  _subscriptions += _prices.OnUpdate([this] {
    // The total on the button changes with the prices, so a count chosen under the old ones is
    // dropped.
    _countToBuy = 1;
    SetState();
  });
  // Capsules hold pictures only during a season.
  _subscriptions += _bus.Subscribe<bingo::SignalBingoSeasonState>([this] {
    // The signal can come while the window is hidden or has no lootbox. It is then ignored, as
    // OnShow draws the rewards anyway.
    if (IsActive() && IsLinked()) ShowRewards(Entity()->Id().Value);
  });
  // Whoever has tapped through a show taps once too often.
  _subscriptions += _bus.Subscribe<ui::SignalCloseWindow>(
      ui::EWindowLayer::Local, [this](const ui::SignalCloseWindow& signal) {
        if (signal.Window->Name() == ui::WindowNames::ANIMATION_LOOTBOX_OPEN) StartPause();
      });
}

// These listeners cover what SetState reads and what can change while the window is open: the
// amount and the time left.
void LootboxInfoController::Listen(LootboxEntity& lootbox) {
  lootbox.AddLootboxAmountAddedListener(*this);
  lootbox.AddLootboxTimerTimeLeftAddedListener(*this);
  lootbox.AddLootboxTimerTimeLeftRemovedListener(*this);
}

// It may have gone by the server's word, and the price has come under the finger.
void LootboxInfoController::OnAmountAdded(LootboxEntity&, int amount) {
  // Must run before SetState, because _isOwned still holds the state before this change. Going
  // from 1 to 0 starts the pause; a later 0 after 0 does not.
  if (_isOwned && amount <= 0) StartPause();
  SetState();
}

void LootboxInfoController::StartPause() {
  constexpr double Pause = 1;
  // The timer's callback is empty: the timer is used only for its IsActive, which OnMain asks.
  // Assigning a new one replaces the old, so the second is counted from the latest call.
  _pause = _timers.After(Pause, [] {});
}

void LootboxInfoController::OnMain() {
  // While a request is waiting, taps are dropped, so one lootbox is not opened or bought twice by
  // a double tap.
  if (!IsLinked() || _requests.IsWaiting()) return;
  _hardCurrency.UseHardCurrency([this] {
    const LootboxEntity& lootbox = *Entity();
    // The order of the cases matters. An owned lootbox can be opened even during the pause, since
    // that costs nothing; the pause only holds back a purchase.
    if (lootbox.Amount().Value > 0) {
      _service.OpenLootbox(lootbox.Id().Value, lootbox.Rarity().Value);
    } else if (_pause.IsActive()) {
      // A tap within the pause starts it anew, so someone who keeps tapping buys nothing until
      // they have stopped for a whole second.
      StartPause();
    } else if (!lootbox.IsFree()) {
      // A free lootbox that is not owned matches no case, so a tap on it sends nothing.
      _service.BuyLootbox(lootbox.Id().Value, _countToBuy);
    }
  });
}

void LootboxInfoController::OnShow() {
  if (!IsLinked()) return;
  const int id = Entity()->Id().Value;
  constexpr const char* ribbons[] = {"OfferRibbonWoodenCapsule", "OfferRibbonIronCapsule",
                                     "OfferRibbonGoldCapsule", "OfferRibbonDiamondCapsule"};
  // Ids count from 1 and the array from 0: id 3 takes ribbons[2], the gold one. An id outside 1 to
  // 4 leaves the ribbon as it was.
  if (id >= 1 && id <= std::ssize(ribbons)) View.Ribbon.Set(_ribbons.Get(ribbons[id - 1]));
  View.LootboxName.Set(ui::WithCase(_texts.Find("Lootbox", Entity()->Name().Value), ui::TextCase::Upper));
  View.LootboxView->SetSprites(_styles.GetLootboxStyle(id));
  ShowRewards(id);
  SetState();
}

// Rebuilds both reward lists from the settings, so it may be called again at any time, as the
// season signal does. It does not touch the button or the counter.
void LootboxInfoController::ShowRewards(int id) {
  const auto range = [](int from, int to) { return std::to_string(from) + " - " + std::to_string(to); };
  const ScienceRewardSettingsVo& science = _settings.GetScienceReward(id);
  View.ScienceAmount.Set(range(science.ScienceMin, science.ScienceMax));
  const CardRewardLimitsVo cards = _settings.GetSummaryObligatoryCardLimits(id);
  View.CardsAmount.Set(range(cards.LowerLimit, cards.UpperLimit));
  const auto [wins, openings] = _service.GetChanceRatio(_settings.GetCheapLootbox(), _settings.Get(id));
  View.JackpotChance.Set(openings > 0 ? core::Format(_texts.Find("Ui.Jackpot.Chance"),
                                                     {std::to_string(wins), std::to_string(openings)})
                                      : _texts.Find("Ui.Jackpot.NoChance"));

  View.ObligatoryRewardCollection.Clear();
  for (const RarityCardRewardLimitsVo& row : _settings.GetObligatoryCardLimits(id, {ECardRarity::Common})) {
    AddCards(View.ObligatoryRewardCollection, row.Rarity, std::to_string(row.Limits.LowerLimit));
  }
  View.PossibleRewardCollection.Clear();
  for (const RarityCardRewardChanceVo& row : _settings.GetPossibleCardChances(id)) {
    // The chance is a fraction of one: 0.25 is shown as 25 percent.
    AddCards(View.PossibleRewardCollection, row.Rarity, engine::json::Write(row.Chance * 100) + "%");
  }
  // The state entity may not exist yet, so it is checked before its value is read.
  if (_bingo.BingoSeasonStateEntity() && _bingo.BingoSeasonState().Value == bingo::ESeasonState::InProgress) {
    ShowBingoItems(id);
  }
  // Must come after the bingo items are added, or a section that holds nothing but bingo items
  // would stay hidden.
  View.ObligatoryRewardContainer.SetActive(View.ObligatoryRewardCollection.Count() > 0);
  View.PossibleRewardContainer.SetActive(View.PossibleRewardCollection.Count() > 0);
}

void LootboxInfoController::ShowBingoItems(int id) {
  if (const int count = _settings.GetObligatoryBingoCardAmount(id); count > 0) {
    Add(View.ObligatoryRewardCollection, ECardRarity::Rare, "Bingo", std::to_string(count));
  }
  // The number of rows in the chance table is taken as the most items that can drop. With 3 rows
  // and a chance of 20, the text starts with "20% " and 3 goes into the localized part.
  if (const size_t most = _settings.GetPossibleBingoCardChances(id).size(); most > 0) {
    Add(View.PossibleRewardCollection, ECardRarity::Rare, "Bingo",
        std::to_string(_settings.GetChanceToAdditionalBingoItem(id)) + "% " +
            core::Format(_texts.Find("UI.Lootbox.Description.RewardBingoItems"), {std::to_string(most)}));
  }
}

void LootboxInfoController::AddCards(LootboxInfoView::Rewards& rewards, ECardRarity rarity,
                                     const std::string& howMany) {
  // Whatever is neither Common nor Rare gets the epic picture, so a new rarity needs its own case
  // here.
  const char* icon = rarity == ECardRarity::Common ? "CardCommon"
                     : rarity == ECardRarity::Rare ? "CardRare"
                                                   : "CardEpic";
  Add(rewards, rarity, icon,
      core::Format(_texts.Find("Ui.Lootbox.CardsOfRarity"),
                   {howMany, _texts.Find(_cardStyles.GetByRarity(rarity).LocalizationKey)}));
}

// Both kinds of reward go through here. The rarity only picks the text colour, which is why bingo
// items, having none, are passed as Rare.
void LootboxInfoController::Add(LootboxInfoView::Rewards& rewards, ECardRarity rarity,
                                const std::string& icon, const std::string& text) {
  LootboxRewardInfoItemView& item = rewards.Create();
  item.Icon.Set(_icons.Get(icon));
  item.Value.Set(text);
  item.Value.SetColor(_styles.GetRewardTextColor(rarity));
}

void LootboxInfoController::SetState() {
  if (!IsLinked()) return;
  const LootboxEntity& lootbox = *Entity();
  const int amount = lootbox.Amount().Value;
  // Stored for OnAmountAdded, which compares it with the next amount. This is the one place that
  // sets it.
  _isOwned = amount > 0;
  // All three are needed: the time left is read below only when the entity has it.
  const bool isCooling = lootbox.IsFree() && lootbox.HasTimer() && lootbox.HasTimerTimeLeft();
  View.BuyButton.SetColor(_styles.GetButtonColor(_isOwned, !lootbox.IsFree()));
  View.BuyButton.SetInteractable(!isCooling);
  View.CounterContainer.SetActive(!_isOwned && !lootbox.IsFree());
  View.Counter.Set(std::to_string(_countToBuy));
  // A single lootbox shows no number; from 2 on the amount is visible.
  View.AvailableAmount.SetActive(amount > 1);
  View.AvailableAmount.Set(std::to_string(amount));
  View.NuvelImage.SetActive(!_isOwned && !isCooling);
  // Cooling is tested before ownership, so the countdown wins on a button that is disabled anyway.
  if (isCooling) {
    View.BuyButtonText.Set(CooldownText(lootbox.TimerTimeLeft().Seconds));
  } else if (_isOwned) {
    View.BuyButtonText.Set(_texts.Find("Ui.Button.OpenLootbox"));
  } else {
    // The button shows the total: a calculated price of 50 with a count of 3 reads 150.
    View.BuyButtonText.Set((_prices.GetCalculatedValue(lootbox.Price().Value) * _countToBuy).ToString());
  }
}

}  // namespace lootboxes
