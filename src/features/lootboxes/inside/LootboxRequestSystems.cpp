/*
 * Carries the player's buying and opening of lootboxes to the server, and applies what the server
 * confirmed to the lootbox entities. A request is an action entity: a check marks it destroyed if
 * it can't be met, and the sending system skips marked ones and sends the rest. Confirmed results
 * arrive as commands that change amounts, stock and cooldowns, and an opening ends with its show.
 * So each check has to run before its sending system, and the show after the systems that read the
 * same command.
 */
#include "core/ActionContext.h"
#include "core/ITimeProvider.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/NuvelUtils.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/lootboxes/inside/IAnimationLootboxOpenController.h"
#include "features/lootboxes/inside/ILootboxControllers.h"
#include "features/lootboxes/inside/ILootboxRequests.h"
#include "features/lootboxes/inside/LootboxSystems.h"
#include "features/notifications/NotificationSignals.h"
#include "features/progress/ACommandSystem.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace lootboxes {

namespace {

using core::ActionEntity;
using core::ActionMatcher;
using progress::ACommandSystem;
using progress::CommandEntity;
using progress::CommandMatcher;

// Throws for an unknown id, so the callers below can use the entity without a null check.
LootboxEntity& Find(LootboxContext& lootboxes, int id) {
  if (LootboxEntity* lootbox = lootboxes.GetEntityWithId(id)) return *lootbox;
  throw std::out_of_range("there is no lootbox " + std::to_string(id));
}

// A request passes a check, and the next system sends it. What the server confirmed comes back as a command.

class ARequestSystem : public ecs::ReactiveSystemPooled<ActionEntity> {
 public:
  ARequestSystem(core::ActionContext& actions, const ecs::Matcher<ActionEntity>& request)
      : ReactiveSystemPooled(actions, {request.Added()}) {}

 private:
  // This is how a check stops a request: the entity it marked is still in the sending system's
  // batch, but is dropped here.
  bool Filter(const ActionEntity& request) override { return !request.IsDestroyed(); }
};

// Sends each request that passed its check and remembers its id until the request ends. Derived
// classes supply just the call to the server, which must return the id that SignalRequestEnded
// will carry.
class ASendingSystem : public ARequestSystem {
 public:
  ASendingSystem(core::ActionContext& actions, const ecs::Matcher<ActionEntity>& request,
                 ILootboxRequests& requests, net::IWebSockets& webSockets, engine::SignalBus& bus)
      : ARequestSystem(actions, request), WebSockets(webSockets), Bus(bus), _requests(requests) {
    // Both sending systems hear of every ended request, so an id missing from this system's own
    // set is ignored. For a lost one no answer is there to close the waiting screen, so it is
    // closed here and the player is told. A request that ended otherwise is just forgotten.
    _ends = Bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
      if (_sent.erase(signal.Id) == 0 || !signal.IsLost) return;
      Bus.Fire<ui::SignalCloseWaiting>();
      Bus.Fire(ui::SignalGameplayNotification{"Error.UnknownError"});
    });
  }

 protected:
  virtual std::string Send(const ActionEntity& request) = 0;

  net::IWebSockets& WebSockets;
  engine::SignalBus& Bus;

 private:
  void Execute(ActionEntity& request) override {
    // Marking the entity takes it out of the group of unsent requests that LootboxService counts.
    // OnSent below then puts the id into the service's own set, so IsWaiting stays true after this
    // method until the request ends. Leaving out either step would break that.
    request.IsDestroyed(true);
    Bus.Fire<ui::SignalOpenWaiting>();
    const std::string id = Send(request);
    _sent.insert(id);
    _requests.OnSent(id);
  }

  ILootboxRequests& _requests;
  // Ids of this system's requests that haven't ended yet.
  std::set<std::string> _sent;
  // The handler holds this, so the subscription must not outlive the system.
  engine::Subscription _ends;
};

// Refuses purchases that the game currency can't cover, before PurchaseLootboxSystem sees them. It
// takes the whole batch at once, because one purchase of several boxes arrives as several
// entities.
class CheckHardSystem : public ARequestSystem {
 public:
  CheckHardSystem(core::ActionContext& actions, LootboxContext& lootboxes,
                  economy::ICurrencyService& currencies, const economy::NuvelUtils& prices,
                  engine::SignalBus& bus)
      : ARequestSystem(actions, ActionMatcher::BuyLootbox),
        _lootboxes(lootboxes),
        _currencies(currencies),
        _prices(prices),
        _bus(bus) {}

 private:
  // Either all of them can be paid or none is bought.
  void Execute(const ecs::Batch<ActionEntity>& requests) override {
    // Read once for the batch. Nothing is spent here: LootboxService takes the price off when the
    // server confirms the purchase.
    const core::Decimal balance =
        _currencies.GetCurrency(economy::ECurrencyType::Game).FractionalCurrencyAmount().Value;
    bool isShort = false;
    for (ActionEntity& request : requests) {
      const LootboxEntity& lootbox = Find(_lootboxes, request.BuyLootbox().LootboxId);
      // The price of one box times the size of the batch, so each request is judged by the cost of
      // them all. That fits requests for the same lootbox, as one call of
      // LootboxService::BuyLootbox makes them. With a price of 40, 3 requests and a balance of
      // 100, the total is 120: each of the three is refused and reports 20 missing. A balance of
      // exactly 120 is enough.
      const core::Decimal total = _prices.GetCalculatedValue(lootbox.Price().Value) * requests.Count();
      if (total <= balance) continue;
      request.IsDestroyed(true);
      isShort = true;
      _bus.Fire(economy::SignalNotEnoughHard{total - balance});
    }
    // Kept outside the loop so that the window is opened once, however many requests were refused.
    if (isShort) ui::OpenWindow(_bus, ui::WindowNames::NOT_ENOUGH_CURRENCY);
  }

  LootboxContext& _lootboxes;
  economy::ICurrencyService& _currencies;
  const economy::NuvelUtils& _prices;
  engine::SignalBus& _bus;
};

class PurchaseLootboxSystem : public ASendingSystem {
 public:
  PurchaseLootboxSystem(core::ActionContext& actions, ILootboxRequests& requests,
                        net::IWebSockets& webSockets, engine::SignalBus& bus)
      : ASendingSystem(actions, ActionMatcher::BuyLootbox, requests, webSockets, bus) {}

 private:
  // One server request for each box: buying 3 sends three, and each is confirmed or lost on its
  // own.
  std::string Send(const ActionEntity& request) override {
    return WebSockets.BuyLootbox(request.BuyLootbox().LootboxId);
  }
};

class CheckLootboxAmountSystem : public ARequestSystem {
 public:
  CheckLootboxAmountSystem(core::ActionContext& actions, LootboxContext& lootboxes, engine::SignalBus& bus)
      : ARequestSystem(actions, ActionMatcher::OpenLootbox), _lootboxes(lootboxes), _bus(bus) {}

 private:
  void Execute(ActionEntity& request) override {
    // The amount isn't lowered here. DecreaseLootboxAmountSystem does it once the opening is
    // confirmed, so a lost request costs no box.
    if (Find(_lootboxes, request.OpenLootbox().LootboxId).Amount().Value > 0) return;
    request.IsDestroyed(true);
    _bus.Fire<SignalNotEnoughLootboxes>();
  }

  LootboxContext& _lootboxes;
  engine::SignalBus& _bus;
};

class OpenLootboxSystem : public ASendingSystem {
 public:
  OpenLootboxSystem(core::ActionContext& actions, ILootboxRequests& requests, net::IWebSockets& webSockets,
                    engine::SignalBus& bus)
      : ASendingSystem(actions, ActionMatcher::OpenLootbox, requests, webSockets, bus) {}

 private:
  std::string Send(const ActionEntity& request) override {
    const int id = request.OpenLootbox().LootboxId;
    // Fired before the request goes out, so that the repeat is already in place if a captcha comes
    // in between. The action copies the lootbox id, because the request entity is already marked
    // destroyed and can't be relied on later. It refers to the server directly, so that must
    // outlive the action. The address of a typeid stays valid for the whole run of the program.
    Bus.Fire(SignalSetActionBeforeCaptcha{[&server = WebSockets, id] { server.OpenLootbox(id); },
                                          &typeid(SignalLootboxOpened)});
    return WebSockets.OpenLootbox(id);
  }
};

class OnLootboxBoughtSystem : public ACommandSystem {
 public:
  OnLootboxBoughtSystem(progress::CommandContext& commands, LootboxContext& lootboxes)
      : ACommandSystem(commands, CommandMatcher::AddLootboxAmount), _lootboxes(lootboxes) {}

 private:
  void Run(const CommandEntity& command) override {
    LootboxEntity& lootbox = Find(_lootboxes, command.AddLootboxAmount().LootboxId);
    // One command stands for one box, as LootboxService::AddLootbox creates them, so the step is
    // 1.
    lootbox.ReplaceAmount(lootbox.Amount().Value + 1);
    const int stock = lootbox.AvailableInStock().Value;
    // Stock stops at 0: 3 becomes 2, but 0 stays 0 while the amount still grows.
    if (stock >= 1) lootbox.ReplaceAvailableInStock(stock - 1);
  }

  LootboxContext& _lootboxes;
};

class RefreshLootboxStockSystem : public ACommandSystem {
 public:
  RefreshLootboxStockSystem(progress::CommandContext& commands, LootboxContext& lootboxes)
      : ACommandSystem(commands, CommandMatcher::RefreshLootboxStock),
        _paid(lootboxes.GetGroup(LootboxMatcher::AllOf(LootboxMatcher::MaxInStock)
                                     .NoneOf(LootboxMatcher::Free, LootboxMatcher::Destroyed))) {}

 private:
  void Run(const CommandEntity&) override {
    // The replaced component isn't among those the group matches on, so its members don't change
    // during the loop. Keep it so if the matcher is extended.
    for (LootboxEntity& lootbox : _paid) lootbox.ReplaceAvailableInStock(lootbox.MaxInStock().Value);
  }

  const ecs::Group<LootboxEntity> _paid;
};

class ShowLootboxInfoSystem : public ACommandSystem {
 public:
  ShowLootboxInfoSystem(progress::CommandContext& commands, LootboxContext& lootboxes,
                        ILootboxInfoController& info, net::IAnalyticsWrapper& analytics,
                        engine::SignalBus& bus)
      : ACommandSystem(commands, CommandMatcher::ShowLootboxInfo),
        _lootboxes(lootboxes),
        _info(info),
        _analytics(analytics),
        _bus(bus) {}

 private:
  void Run(const CommandEntity& command) override {
    const int id = command.ShowLootboxInfo().LootboxId;
    // The controller gets its lootbox before the window is opened. An unknown id throws here, so
    // no window opens and no event is sent.
    _info.LinkView(Find(_lootboxes, id));
    ui::OpenWindow(_bus, ui::WindowNames::LOOTBOX_INFO);
    _analytics.Event(net::EventKey::LootboxInfo, {{"typeId", id}});
  }

  LootboxContext& _lootboxes;
  ILootboxInfoController& _info;
  net::IAnalyticsWrapper& _analytics;
  engine::SignalBus& _bus;
};

// A confirmed opening. These two leave the command to the show, which comes last.

class DecreaseLootboxAmountSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  DecreaseLootboxAmountSystem(progress::CommandContext& commands, LootboxContext& lootboxes)
      : ReactiveSystemPooled(commands, {CommandMatcher::OpenLootbox.Added()}), _lootboxes(lootboxes) {}

 private:
  // Reads the command without marking it, so that the systems after this one still receive it.
  bool Filter(const CommandEntity& command) override { return !command.IsDestroyed(); }
  void Execute(CommandEntity& command) override {
    LootboxEntity& lootbox = Find(_lootboxes, command.OpenLootbox().Rewards.LootboxId);
    // Not checked again, since the server has confirmed the opening. CheckLootboxAmountSystem
    // looked for an amount above 0 before the request was sent.
    lootbox.ReplaceAmount(lootbox.Amount().Value - 1);
  }

  LootboxContext& _lootboxes;
};

// Starts the wait for the next free opening and passes its length on for the app notification.
// Paid lootboxes are left alone.
class AddCooldownToFreeLootboxSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  AddCooldownToFreeLootboxSystem(progress::CommandContext& commands, LootboxContext& lootboxes,
                                 const LootboxSettingsDatabase& settings, core::ITimeProvider& time,
                                 engine::SignalBus& bus)
      : ReactiveSystemPooled(commands, {CommandMatcher::OpenLootbox.Added()}),
        _lootboxes(lootboxes),
        _settings(settings),
        _time(time),
        _bus(bus) {}

 private:
  bool Filter(const CommandEntity& command) override { return !command.IsDestroyed(); }
  void Execute(CommandEntity& command) override {
    // Unpacked by position, so the names must follow the order of the component's fields, which
    // LootboxService::OnOpened fills in: rewards, openings so far, end of the period.
    const auto& [rewards, openedAmount, periodEnd] = command.OpenLootbox();
    LootboxEntity& lootbox = Find(_lootboxes, rewards.LootboxId);
    if (!lootbox.IsFree()) return;
    const LootboxSettingsVo& settings = _settings.Get(rewards.LootboxId);
    const std::int64_t now = _time.NetworkTimeMM().Value();
    // After the last opening that the period allows, the wait lasts until the period ends instead
    // of the usual cooldown. With MaxAvailable 3, a third opening and 5,000,000 ms left, it is
    // 5,000,000 ms. If the period is already over, nothing would be left to wait for, so the usual
    // cooldown applies.
    const bool isLast = openedAmount == settings.MaxAvailable && periodEnd > now;
    const std::int64_t cooldown = isLast ? periodEnd - now : settings.Cooldown;
    _bus.Fire(notifications::SignalFreeLootboxAppNotification{cooldown});
    // Times are in milliseconds but the timer holds whole seconds, cut down: 10,500 plus 2,000
    // becomes 12.
    lootbox.ReplaceTimer((now + cooldown) / 1000).IsCooldown(true);
  }

  LootboxContext& _lootboxes;
  const LootboxSettingsDatabase& _settings;
  core::ITimeProvider& _time;
  engine::SignalBus& _bus;
};

// Tells, at most once for a batch of commands, that there is a lootbox to open. The commands carry
// nothing that is read, so they are marked together and the lootboxes are looked over once.
class CheckLootboxesAmountSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  CheckLootboxesAmountSystem(progress::CommandContext& commands, LootboxContext& lootboxes,
                             engine::SignalBus& bus)
      : ReactiveSystemPooled(commands, {CommandMatcher::CheckLootboxesAmount.Added()}),
        _all(lootboxes.GetGroup(LootboxMatcher::Amount)),
        _bus(bus) {}

 private:
  bool Filter(const CommandEntity& command) override { return !command.IsDestroyed(); }
  void Execute(const ecs::Batch<CommandEntity>& commands) override {
    for (CommandEntity& command : commands) command.IsDestroyed(true);
    const std::vector<LootboxEntity*> all = _all.Entities();
    const bool isAnyReady = std::any_of(all.begin(), all.end(), [](const LootboxEntity* lootbox) {
      // A free lootbox without a timer isn't cooling down, so it counts as ready even with an
      // amount of 0.
      return lootbox->Amount().Value > 0 || (lootbox->IsFree() && !lootbox->HasTimer());
    });
    if (isAnyReady) _bus.Fire<SignalLootboxAmountIncrease>();
  }

  const ecs::Group<LootboxEntity> _all;
  engine::SignalBus& _bus;
};

// Shows an opening whose rewards LootboxService has already dealt with. It changes no amounts, and
// it must be the last to take the OpenLootbox command.
class StartLootboxOpenAnimationSystem : public ACommandSystem {
 public:
  StartLootboxOpenAnimationSystem(progress::CommandContext& commands, IAnimationLootboxOpenController& show,
                                  engine::SignalBus& bus)
      : ACommandSystem(commands, CommandMatcher::OpenLootbox), _show(show), _bus(bus) {}

 private:
  void Run(const CommandEntity& command) override {
    ui::OpenWindow(_bus, ui::WindowNames::ANIMATION_LOOTBOX_OPEN);
    _show.StartLootboxAnimations(command.OpenLootbox().Rewards);
  }

  IAnimationLootboxOpenController& _show;
  engine::SignalBus& _bus;
};

}  // namespace

void BindLootboxRequestSystems(engine::Scope& scope) {
  // Listed in the order the flow needs: each check ahead of its sending system, and the amount and
  // cooldown systems ahead of the show.
  ecs::BindSystems<CheckHardSystem, PurchaseLootboxSystem, CheckLootboxAmountSystem, OpenLootboxSystem,
                   OnLootboxBoughtSystem, RefreshLootboxStockSystem, ShowLootboxInfoSystem,
                   DecreaseLootboxAmountSystem, AddCooldownToFreeLootboxSystem,
                   StartLootboxOpenAnimationSystem, CheckLootboxesAmountSystem>(scope);
}

}  // namespace lootboxes
