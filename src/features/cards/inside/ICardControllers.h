#pragma once

#include "features/cards/CardContext.h"

namespace cards {

// The collection: one item for each card, in the order in which the cards are linked.
class ICardsListController {
 public:
  virtual ~ICardsListController() = default;
  virtual void LinkView(CardEntity& card) = 0;
  virtual void SetCardState(CardEntity& card) = 0;
  virtual void UpdateCardExperience(CardEntity& card) = 0;
  virtual void UpdateCardLevel(CardEntity& card) = 0;
};

// What is known about one card.
class ICardInfoController {
 public:
  virtual ~ICardInfoController() = default;
  virtual void LinkView(CardEntity& card) = 0;
};

}  // namespace cards
