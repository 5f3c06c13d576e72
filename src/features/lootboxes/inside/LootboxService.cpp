/*
 * Keeps the player's lootboxes in step with the server. Buying and opening become action entities,
 * and the server's answers come back as signals that are credited and turned into commands. An
 * answer to a request already given up isn't credited, since its effect may be in the balances
 * already. Instead the whole state is asked for anew, as it is after a failed request, once no
 * other request is on its way.
 */
#include "features/lootboxes/inside/LootboxService.h"

#include <cmath>

#include "features/economy/EconomySignals.h"
#include "net/LostRequest.h"
#include "ui/NotificationSignals.h"

namespace lootboxes {

void LootboxService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalLootboxBought>(this, &LootboxService::OnBought);
  _subscriptions += _bus.Subscribe<SignalLootboxOpened>(this, &LootboxService::OnOpened);
  _subscriptions += _bus.Subscribe<SignalStockRefreshTimeReceived>(this, &LootboxService::OnTimes);
  _subscriptions += _bus.Subscribe<SignalNoAvailableLootboxesInStock>(
      [this] { _bus.Fire(ui::SignalGameplayNotification{"Error.NoAvailableLootboxesInStock"}); });
  _subscriptions += _bus.Subscribe<SignalOnLootboxesInfo>(this, &LootboxService::OnInfo);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(this, &LootboxService::OnRequestEnded);
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        // A game that starts asks for all of it by itself.
        if (_lootboxes.Count() == 0) _isUncertain = false;
        // After a reconnection, what a failed request left in doubt is asked for again.
        if (signal.IsOpen && _isUncertain) AskForEverything();
      });
}

void LootboxService::BuyLootbox(int id, int amount) {
  // One entity for each box, so an amount of 0 or less asks for nothing.
  for (int i = 0; i < amount; ++i) _actions.CreateEntity().AddBuyLootbox(id);
}

void LootboxService::OpenLootbox(int id, ELootboxRarity rarity) {
  // Counted when asked for, not when confirmed. OnInfo later replaces the count with the server's.
  if (rarity == ELootboxRarity::Common) ++_alreadyOpenedFreeLootboxesAmount;
  _actions.CreateEntity().AddOpenLootbox(id);
}

void LootboxService::AddLootbox(int lootboxId, int amount) {
  for (int i = 0; i < amount; ++i) _commands.CreateEntity().AddAddLootboxAmount(lootboxId);
}

std::pair<int, int> LootboxService::GetChanceRatio(const LootboxSettingsVo& cheapLootbox,
                                                   const LootboxSettingsVo& currentLootbox) const {
  const LootboxJackpotVo& jackpot = _jackpots.JackpotsVo.LootboxJackpotVo;
  const bool isFree = currentLootbox.Type == ELootboxType::FreeLootbox;
  // Turns a chance into "1 in so many". A chance of 0 gives infinity, which can't be cast to int,
  // so the result is then 1 to 0. Otherwise free lootboxes are cut and paid ones rounded: 0.15
  // gives 6.67, so 6 for a free one and 7 for a paid one.
  const float openings = 1 / jackpot.ChanceOf(isFree, currentLootbox.Price, cheapLootbox.Price);
  if (!std::isfinite(openings)) return {1, 0};
  return {1, static_cast<int>(isFree ? openings : std::nearbyint(openings))};
}

void LootboxService::OnBought(const SignalLootboxBought& signal) {
  const int id = signal.Value.LootboxId;
  // For a late answer neither the box nor the price is counted, as IsLate has just asked for the
  // true state. The analytics below are sent either way.
  if (!IsLate(signal.Value.RequestId)) {
    AddLootbox(id, 1);
    _currencies.Substraction(economy::FractionalCurrency{
        economy::ECurrencyType::Game, _prices.GetCalculatedValue(_settings.Get(id).Price)});
  }
  _analytics.Event(net::EventKey::LootboxBoughtByType, {{"typeId", id}});
  // Others read these reports, and whoever knows the whole id can play its account.
  _analytics.Event(net::EventKey::LootboxBoughtByUser, {{engine::ShownId(_device), id}});
  _bus.Fire<economy::SignalSpendQarn>();
}

void LootboxService::OnOpened(const SignalLootboxOpened& signal) {
  if (IsLate(signal.Value.RequestId)) {
    _rewards.AddNewCards(signal.Value);
  } else {
    _rewards.CreditLootboxReward(signal.Value);
  }
  // The show is due for late answers too, which is why AddNewCards ran for them.
  _commands.CreateEntity().AddOpenLootbox(signal.Value, _alreadyOpenedFreeLootboxesAmount, _timeRefresh);
  TellOfRewards(signal.Value);
  // A new period has begun, and the count with it.
  if (_time.NetworkTimeMM().Value() >= _timeRefresh) AskForLootboxes();
}

void LootboxService::TellOfRewards(const OpenLootboxValue& rewards) {
  const std::string type = "typeId" + std::to_string(rewards.LootboxId);
  _analytics.Event(net::EventKey::LootboxOpenByType, {{type, {}}});
  const auto tell = [&](const char* kind, const std::string& what) {
    const std::map<std::string, std::string> byType{{type, what}};
    _analytics.Event(net::EventKey::LootboxRewardsByType, {{kind, engine::json::Write(byType)}});
  };
  const engine::Decimal jackpot = JackpotOf(rewards);
  if (jackpot > 0) tell(net::EventKey::JackpotReward, rewards.JackpotReward);
  // Reported unrounded, unlike the sum that LootboxRewardService credits.
  const engine::Decimal hard = _prices.GetCalculatedValue(rewards.HardReward) + jackpot;
  if (hard > 0) tell(net::EventKey::HardCurrencyReward, hard.ToString());
  for (const BingoItemReward& item : rewards.BingoItemRewards) {
    // One event for each item: an amount of 3 is told three times.
    for (int i = 0; i < item.amount; ++i) {
      tell(net::EventKey::BingoItemReward, "itemId" + std::to_string(item.id));
    }
  }
}

void LootboxService::OnInfo(const SignalOnLootboxesInfo& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  // Without such a lootbox in the answer, the present count stays.
  if (const auto& free = signal.Value.CooldownedLootboxes; !free.empty()) {
    _alreadyOpenedFreeLootboxesAmount = free[0].openedAmount;
  }
  _recovery.UpdateLootboxes(signal.Value, _timeRefresh);
}

void LootboxService::OnTimes(const SignalStockRefreshTimeReceived& signal) {
  _timeRefresh = signal.CooldownedLootboxLimitUpdatedAt;
  _commands.CreateEntity().AddRefreshLootboxStock(signal.UpdateAt);
}

// Sorts an ended request into a question about the state, a purchase or opening, or one that isn't
// the service's. A failed question is repeated after a delay; a failed purchase or opening leads
// to questions.
void LootboxService::OnRequestEnded(const net::SignalRequestEnded& signal) {
  if (_questions.erase(signal.Id) > 0) {
    if (signal.Status.IsSuccess()) return;
    _isUncertain = true;
    _again = _timers.After(net::AskAgainAfter(_random), [this] { AskIfUncertain(); });
  } else if (_sent.erase(signal.Id) > 0) {
    // Remembered so that IsLate recognises the answer if it still comes.
    if (signal.IsLost) _lost.insert(signal.Id);
    if (!signal.Status.IsSuccess()) _isUncertain = true;
    AskIfUncertain();
  }
}

void LootboxService::AskIfUncertain() {
  // Waits for the last open request: if the first of two fails, the questions go out when the
  // second ends, so the answers don't miss its effect.
  if (_isUncertain && _sent.empty() && _webSockets.CheckConnection()) AskForEverything();
}

bool LootboxService::IsLate(const std::string& request) {
  // Erasing makes an id count as late once.
  if (_lost.erase(request) == 0) return false;
  AskForEverything();
  return true;
}

// The period first: the free openings are counted in it.
void LootboxService::AskForLootboxes() {
  _questions.insert(_webSockets.GetUsualLootboxTime());
  _questions.insert(_webSockets.GetLootboxesInfo());
}

void LootboxService::AskForEverything() {
  // Cleared before asking, so that a question that fails can set it again.
  _isUncertain = false;
  AskForLootboxes();
  _questions.insert(_webSockets.GetMyBalancesWithRounding());
  _questions.insert(_webSockets.GetUserInfo());
  _questions.insert(_webSockets.GetBingoData());
  _questions.insert(_webSockets.GetUsersCards());
}

}  // namespace lootboxes
