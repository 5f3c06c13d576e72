/*
 * Turns what is asked of the cards into commands, and keeps track of the one level-up that may be
 * under way with the server. The request goes out as an action; OnSent then supplies its id, by
 * which its end is recognised, and Cancel gives up the wait. A second level-up is ignored until
 * the state is None again. Initialize has to run first, because it subscribes the handlers that
 * end the wait.
 */
#pragma once

#include "core/ActionContext.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/cards/CardSignals.h"
#include "features/cards/ICardRecoverySequence.h"
#include "features/cards/ICardService.h"
#include "features/cards/inside/ICardLevelUp.h"
#include "features/economy/ICurrencyService.h"
#include "features/progress/CommandContext.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace cards {

class CardService : public ICardService, public ICardLevelUp, public engine::IInitializable {
 public:
  CardService(CardContext& cards, progress::CommandContext& commands, core::ActionContext& actions,
              ICardRecoverySequence& recovery, economy::ICurrencyService& currencies,
              net::IWebSockets& webSockets, engine::SignalBus& bus)
      : _cards(cards),
        _commands(commands),
        _actions(actions),
        _recovery(recovery),
        _currencies(currencies),
        _webSockets(webSockets),
        _bus(bus) {}

  void Initialize() override;

  void ShowCardDetails(int id) override { _commands.CreateEntity().AddShowCardInfo(id); }
  void LevelUpCard(CardEntity& card) override;
  void SelectCoach(int id) override;
  void UnselectCoach() override;
  void ActivateCoach(int id) override;
  // The command is dropped if it still waits when UpdateCards takes over a list from the server.
  void AddCardExperience(int id, int amount) override {
    _commands.CreateEntity().AddAddCardExperience(id, amount);
  }
  void UpdateCoachActivity(CardEntity& coach, const CardState& state) override;
  void UpdateCardsStates(int locationLevel) override;
  int GetTutorialCoachId() override;

  // OnRequestEnded compares ids, so this has to come before the level-up request ends.
  void OnSent(const std::string& request) override { _request = request; }
  // Makes way for another level-up without taking science or raising a level.
  void Cancel() override { _state = ELevelUp::None; }

 private:
  enum class ELevelUp {
    None,
    Asked,
    Unclear,  // It was lost or refused, and the server is asked what the player has.
  };

  void OnRequestEnded(const net::SignalRequestEnded& signal);
  void AskForCards();
  void OnCards(const SignalOnUserCards& signal);

  CardContext& _cards;
  progress::CommandContext& _commands;
  core::ActionContext& _actions;
  ICardRecoverySequence& _recovery;
  economy::ICurrencyService& _currencies;
  net::IWebSockets& _webSockets;
  engine::SignalBus& _bus;

  ELevelUp _state = ELevelUp::None;
  // An id and not a reference, because the entity may be gone when the answer comes.
  int _levelUpCardId = 0;
  std::string _request;  // that for the level-up; while it is unclear, that for the cards
  engine::Subscriptions _subscriptions;
};

}  // namespace cards
