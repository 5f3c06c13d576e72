#pragma once

#include "features/cards/CardContext.h"
#include "features/cards/CardRecords.h"

namespace cards {

// What the player does with cards. Most of it takes effect in the systems' next pass.
class ICardService {
 public:
  virtual ~ICardService() = default;

  virtual void ShowCardDetails(int id) = 0;
  // Asks the server. Does nothing while an earlier level-up waits for its answer.
  virtual void LevelUpCard(CardEntity& card) = 0;
  // Puts a coach on the platform. The one who stood there rests at once if he was at work.
  virtual void SelectCoach(int id) = 0;
  virtual void UnselectCoach() = 0;
  // Sends the coach on the platform to work.
  virtual void ActivateCoach(int id) = 0;
  // The first experience makes a card the player's.
  virtual void AddCardExperience(int id, int amount) = 0;
  // Brings a saved coach back to what he was doing. Work that has ended meanwhile still pays for the absence,
  // which then sends him to rest. Throws for ECardActivity::None.
  virtual void UpdateCoachActivity(CardEntity& coach, const CardState& state) = 0;
  // Cards can be had from a certain location on.
  virtual void UpdateCardsStates(int locationLevel) = 0;
  // A coach of the player's who has nothing to do, -1 when there is none.
  virtual int GetTutorialCoachId() = 0;
};

}  // namespace cards
