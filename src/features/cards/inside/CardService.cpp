/*
 * Charges and applies a level-up after the server has agreed: LevelUpCard creates the action, and
 * OnRequestEnded takes the science and creates the command. A lost or refused request leaves the
 * state Unclear, and then the list of cards that reaches OnCards decides. Selecting and activating
 * coaches works through commands that other systems carry out later, while UpdateCoachActivity
 * writes to the coach directly.
 */
#include "features/cards/inside/CardService.h"

#include "engine/EnumNames.h"
#include "features/cards/inside/CardEntities.h"

namespace cards {

void CardService::Initialize() {
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(this, &CardService::OnRequestEnded);
  _subscriptions += _bus.Subscribe<SignalOnUserCards>(this, &CardService::OnCards);
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        // OnRequestEnded doesn't ask while there is no connection, so the question is made up for
        // here.
        if (signal.IsOpen && _state == ELevelUp::Unclear) AskForCards();
      });
}

void CardService::LevelUpCard(CardEntity& card) {
  // The server may have refused to say what it has.
  if (_state == ELevelUp::Unclear) AskForCards();
  // Asking for the cards leaves the state Unclear, so this call starts no level-up. It has to be
  // asked for again once the list is in.
  if (_state != ELevelUp::None) return;
  _state = ELevelUp::Asked;
  _levelUpCardId = card.Id().Value;
  _actions.CreateEntity().AddLevelUpCard(_levelUpCardId);
}

void CardService::OnRequestEnded(const net::SignalRequestEnded& signal) {
  // While the state is Unclear, _request is that of the card list, so late news of the level-up
  // itself is passed over.
  if (_state == ELevelUp::None || signal.Id != _request) return;
  // A refusal counts for the level-up alone. If the card list is refused, asking again at once
  // could go on without end, so that waits for the next LevelUpCard or the next opened connection.
  const bool isRefused = _state == ELevelUp::Asked && !signal.Status.IsSuccess();
  if (signal.IsLost || isRefused) {
    _state = ELevelUp::Unclear;
    if (_webSockets.CheckConnection()) AskForCards();
  } else if (_state == ELevelUp::Asked) {
    // Reset before the card is looked up, so that a missing card doesn't block later level-ups.
    _state = ELevelUp::None;
    const CardEntity* card = _cards.GetEntityWithId(_levelUpCardId);
    // A game that starts over gets its cards from the server.
    if (!card) return;
    // At once: the next balance that the server tells knows of it.
    _currencies.Substraction(
        economy::CurrencyVo{economy::ECurrencyType::Science, card->LevelUpPrice().Value});
    _commands.CreateEntity().AddLevelUpCard(_levelUpCardId);
  }
}

// The science first, so that nobody can spend what is gone.
void CardService::AskForCards() {
  _webSockets.GetUserInfo();
  _request = _webSockets.GetUsersCards();
}

void CardService::OnCards(const SignalOnUserCards& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  // A game that starts brings its cards back by itself.
  const bool hasCards = _cards.Count() > 0;
  // Once there are cards, the list has to be the one asked for after the trouble, as an earlier
  // one may not know of the level-up.
  if (_state == ELevelUp::Unclear && (!hasCards || signal.Value.RequestId == _request)) {
    _state = ELevelUp::None;
  }
  if (hasCards) _recovery.UpdateCards(signal.Value.Cards);
}

void CardService::SelectCoach(int id) {
  // CoachUnselectionSystem clears whoever is selected, so its command has to be carried out before
  // the selection below, or the new coach would lose his place again.
  UnselectCoach();
  _commands.CreateEntity().AddSelectCoach(id);
}

void CardService::UnselectCoach() {
  if (const CardEntity* coach = _cards.SelectedEntity()) {
    _commands.CreateEntity().AddDeactivateCoach(coach->Id().Value);
  }
  _commands.CreateEntity().IsUnselectCoach(true);
}

void CardService::ActivateCoach(int id) {
  _commands.CreateEntity().AddActivateCoach(id);
  _bus.Fire<SignalActivateCoach>();
}

void CardService::UpdateCoachActivity(CardEntity& coach, const CardState& state) {
  switch (state.Activity) {
    case ECardActivity::Free:
      return;  // A timer, even one of 0, would end his work as soon as he begins.
    case ECardActivity::Cooldown:
      coach.IsCooldown(true);
      break;
    case ECardActivity::Active:
      coach.IsActive(true);
      break;
    default:
      throw std::out_of_range("Unknown card activity state = " + engine::EnumName(state.Activity));
  }
  // With the timer set along with the flag, CoachActivatedSystem doesn't give a recovered coach a
  // fresh one.
  coach.ReplaceTimer(state.EndTime).ReplaceTimerTimeLeft(state.TimeLeft);
}

void CardService::UpdateCardsStates(int locationLevel) {
  for (CardEntity& card : _cards.GetGroup(CardMatcher::AdventureMapLevelToAccess)) {
    // Reaching the level is enough: a card that asks for 5 opens at 5.
    if (locationLevel >= card.AdventureMapLevelToAccess().Value) UpdateState(card, ECardState::Accessible);
  }
}

// Takes the first coach in the group's own order who is owned, free and not selected, and gives -1
// if there is none.
int CardService::GetTutorialCoachId() {
  for (const CardEntity& card :
       _cards.GetGroup(CardMatcher::AllOf(CardMatcher::Id, CardMatcher::Type, CardMatcher::State)
                           .NoneOf(CardMatcher::Selected, CardMatcher::Active, CardMatcher::Cooldown,
                                   CardMatcher::Destroyed))) {
    if (card.State().Value == ECardState::Available && card.Type().Value == ECardType::Coach) {
      return card.Id().Value;
    }
  }
  return -1;
}

}  // namespace cards
