/*
 * Turns requests and commands about cards into changes of the card entities, calls to the server
 * and windows. A level-up request goes through two checks, for experience and for science, before
 * it is sent; a check that refuses marks it destroyed and cancels it, and the systems after it
 * then pass it over. Nothing about the card changes until the confirmed level-up comes back as a
 * command. The remaining systems each handle one command: added experience, the info window, or
 * clearing the marks of new cards.
 */
#include "core/ActionContext.h"
#include "core/IDataService.h"
#include "core/PreferenceKeys.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/CardSignals.h"
#include "features/cards/inside/CardEntities.h"
#include "features/cards/inside/CardSystems.h"
#include "features/cards/inside/ICardControllers.h"
#include "features/cards/inside/ICardLevelUp.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/progress/ACommandSystem.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace cards {

namespace {

using core::ActionEntity;
using core::ActionMatcher;
using progress::ACommandSystem;
using progress::CommandEntity;
using progress::CommandMatcher;

// The road of a level-up: three systems look at the request one after the other, the last one sends it. What
// the server confirmed comes back as a command.

class ALevelUpRequestSystem : public ecs::ReactiveSystemPooled<ActionEntity> {
 public:
  explicit ALevelUpRequestSystem(core::ActionContext& actions)
      : ReactiveSystemPooled(actions, {ActionMatcher::LevelUpCard.Added()}) {}

 private:
  // This is what ends a refused request. Each of the three systems reacts to the same added
  // component, so without the check for destroyed ones a refused level-up would still be sent.
  bool Filter(const ActionEntity& request) override {
    return !request.IsDestroyed() && request.HasLevelUpCard();
  }
};

class CheckCardExperienceSystem : public ALevelUpRequestSystem {
 public:
  CheckCardExperienceSystem(core::ActionContext& actions, CardContext& cards, ICardLevelUp& levelUp)
      : ALevelUpRequestSystem(actions), _cards(cards), _levelUp(levelUp) {}

 private:
  void Execute(ActionEntity& request) override {
    const CardEntity* card = _cards.GetEntityWithId(request.LevelUpCard().CardId);
    // An unknown id is refused, and so is a card at its highest level, which no longer has
    // ExperienceForLevelUp. With 100 needed, 100 passes and 99 doesn't.
    if (card && card->HasExperienceForLevelUp() &&
        card->Experience().Value >= card->ExperienceForLevelUp().Value) {
      return;
    }
    request.IsDestroyed(true);
    _levelUp.Cancel();
  }

  CardContext& _cards;
  ICardLevelUp& _levelUp;
};

class CheckScienceSystem : public ALevelUpRequestSystem {
 public:
  CheckScienceSystem(core::ActionContext& actions, CardContext& cards, ICardLevelUp& levelUp,
                     economy::ICurrencyService& currencies, engine::SignalBus& bus)
      : ALevelUpRequestSystem(actions),
        _cards(cards),
        _levelUp(levelUp),
        _currencies(currencies),
        _bus(bus) {}

 private:
  void Execute(ActionEntity& request) override {
    // The card is used without a null check because CheckCardExperienceSystem has already refused
    // unknown ids. This system must therefore stay behind it.
    const core::BigInteger price = _cards.GetEntityWithId(request.LevelUpCard().CardId)->LevelUpPrice().Value;
    // A price of 500 with 420 in hand leaves 80 missing, and the signal carries that number.
    // Exactly 500 leaves 0 and lets the request through.
    const core::BigInteger missing =
        price - _currencies.GetCurrency(economy::ECurrencyType::Science).CurrencyAmount().Value;
    if (missing <= 0) return;
    request.IsDestroyed(true);
    _levelUp.Cancel();
    _bus.Fire(economy::SignalNotEnoughScience{missing.To<std::int64_t>()});
    ui::OpenWindow(_bus, ui::WindowNames::NOT_ENOUGH_CURRENCY);
  }

  CardContext& _cards;
  ICardLevelUp& _levelUp;
  economy::ICurrencyService& _currencies;
  engine::SignalBus& _bus;
};

// Sends the request and keeps the id of the latest one, by which it recognises a lost connection
// that concerns it.
class LevelUpCardSystem : public ALevelUpRequestSystem {
 public:
  LevelUpCardSystem(core::ActionContext& actions, ICardLevelUp& levelUp, net::IWebSockets& webSockets,
                    engine::SignalBus& bus)
      : ALevelUpRequestSystem(actions), _levelUp(levelUp), _webSockets(webSockets), _bus(bus) {
    _end = _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
      // Requests of others pass by here, and so do those of its own that weren't lost. Only a loss
      // takes the waiting window away and tells the player.
      if (signal.Id != _request || !signal.IsLost) return;
      _bus.Fire<ui::SignalCloseWaiting>();
      _bus.Fire(ui::SignalGameplayNotification{"Error.UnknownError"});
    });
  }

 private:
  void Execute(ActionEntity& request) override {
    // This only marks the request, whose card id is still read below. It is marked before sending,
    // so one request goes out once.
    request.IsDestroyed(true);
    _bus.Fire<ui::SignalOpenWaiting>();
    _request = _webSockets.UpgradeCard(request.LevelUpCard().CardId);
    _levelUp.OnSent(_request);
  }

  ICardLevelUp& _levelUp;
  net::IWebSockets& _webSockets;
  engine::SignalBus& _bus;
  std::string _request;
  engine::Subscription _end;
};

class OnCardLevelUpSystem : public ACommandSystem {
 public:
  OnCardLevelUpSystem(progress::CommandContext& commands, CardContext& cards,
                      const CardsUpgradeDatabase& upgrades, net::IAnalyticsWrapper& analytics,
                      engine::SignalBus& bus)
      : ACommandSystem(commands, CommandMatcher::LevelUpCard),
        _cards(cards),
        _upgrades(upgrades),
        _analytics(analytics),
        _bus(bus) {}

 private:
  void Run(const CommandEntity& command) override {
    const int id = command.LevelUpCard().CardId;
    CardEntity& card = *_cards.GetEntityWithId(id);
    // Has to be taken before SetPrices gives the card the needs of its next level. With 130
    // gathered and 100 needed, 30 stay with the card.
    const std::int64_t rest = card.Experience().Value - card.ExperienceForLevelUp().Value;
    card.ReplaceLevel(card.Level().Value + 1);
    // With a highest level of 10, a card rising from 8 to 9 keeps its rest and gets new prices.
    // One rising from 9 to 10 loses all three components, and what was left over is dropped. Their
    // absence is what other systems here go by to see that a card can't rise further.
    if (card.Level().Value < card.MaxLevel().Value) {
      card.ReplaceExperience(rest);
      SetPrices(card, _upgrades);
    } else {
      card.RemoveExperience();
      card.RemoveExperienceForLevelUp();
      card.RemoveLevelUpPrice();
    }
    _analytics.Event(net::EventKey::CardLevelUp,
                     {{"typeId" + std::to_string(id), "level" + std::to_string(card.Level().Value)}});
    _bus.Fire(SignalCardsProgress{card.Type().Value, card.Level().Value});
    // Fired ahead of opening the window, which is opened by name alone and so isn't told the
    // card's id that way.
    _bus.Fire(SignalSetCardLevelUp{id});
    ui::OpenWindow(_bus, ui::WindowNames::CARD_LEVEL_UP);
  }

  CardContext& _cards;
  const CardsUpgradeDatabase& _upgrades;
  net::IAnalyticsWrapper& _analytics;
  engine::SignalBus& _bus;
};

// Other commands

class AddCardExperienceSystem : public ACommandSystem {
 public:
  AddCardExperienceSystem(progress::CommandContext& commands, CardContext& cards,
                          const CardsUpgradeDatabase& upgrades)
      : ACommandSystem(commands, CommandMatcher::AddCardExperience), _cards(cards), _upgrades(upgrades) {}

 private:
  void Run(const CommandEntity& command) override {
    const auto& [id, amount] = command.AddCardExperience();
    CardEntity* card = _cards.GetEntityWithId(id);
    if (!card) throw std::out_of_range("there is no card " + std::to_string(id));
    // Any state but Available counts as not owned, so even an Inaccessible card becomes the
    // player's here. Prices are set only at this moment; afterwards OnCardLevelUpSystem renews
    // them.
    if (card->State().Value != ECardState::Available) {
      UpdateState(*card, ECardState::Available);
      SetPrices(*card, _upgrades);
    }
    // There is nothing left to learn at the highest level.
    if (card->HasExperience()) card->ReplaceExperience(card->Experience().Value + amount);
  }

  CardContext& _cards;
  const CardsUpgradeDatabase& _upgrades;
};

class ShowCardInfoSystem : public ACommandSystem {
 public:
  ShowCardInfoSystem(progress::CommandContext& commands, CardContext& cards, ICardInfoController& info,
                     net::IAnalyticsWrapper& analytics, engine::SignalBus& bus)
      : ACommandSystem(commands, CommandMatcher::ShowCardInfo),
        _cards(cards),
        _info(info),
        _analytics(analytics),
        _bus(bus) {}

 private:
  void Run(const CommandEntity& command) override {
    const int id = command.ShowCardInfo().CardId;
    CardEntity* card = _cards.GetEntityWithId(id);
    if (!card) throw std::out_of_range("there is no card " + std::to_string(id));
    // Linked before the window opens, so that it comes up with this card and not the one shown
    // before.
    _info.LinkView(*card);
    ui::OpenWindow(_bus, ui::WindowNames::CARD_INFO);
    _analytics.Event(net::EventKey::CardInfoOpen, {{"typeId", id}});
  }

  CardContext& _cards;
  ICardInfoController& _info;
  net::IAnalyticsWrapper& _analytics;
  engine::SignalBus& _bus;
};

// The player has seen them all.
class CardsRemoveItemsNotificationSystem : public ACommandSystem {
 public:
  CardsRemoveItemsNotificationSystem(progress::CommandContext& commands, CardContext& cards,
                                     core::IDataService& data)
      : ACommandSystem(commands, CommandMatcher::CardRemoveItemsNotification),
        _new(cards.GetGroup(CardMatcher::AllOf(CardMatcher::NotificationCard, CardMatcher::Level)
                                .NoneOf(CardMatcher::Destroyed))),
        _data(data) {}

 private:
  void Run(const CommandEntity&) override {
    for (CardEntity& card : _new) {
      card.IsNotificationCard(false);
      // One key for each card, its id at the end, so that the device remembers which cards were
      // seen.
      _data.SetInt(core::PreferenceKeys::CardsNotification + std::to_string(card.Id().Value), 1);
    }
  }

  const ecs::Group<CardEntity> _new;
  core::IDataService& _data;
};

}  // namespace

// Kept apart from the rest because it needs no window or controller, just the cards and the stored
// data.
void BindCardCommandProjectSystems(engine::Scope& scope) {
  ecs::BindSystems<CardsRemoveItemsNotificationSystem>(scope);
}

void BindCardCommandGameSystems(engine::Scope& scope) {
  // The first three must keep this order: the science check relies on the experience check, and
  // sending relies on both.
  ecs::BindSystems<CheckCardExperienceSystem, CheckScienceSystem, LevelUpCardSystem, OnCardLevelUpSystem,
                   AddCardExperienceSystem, ShowCardInfoSystem>(scope);
}

}  // namespace cards
