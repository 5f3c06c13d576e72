/*
 * Holds the user's cards as a network value, each with its experience and level.
 */
#pragma once

#include "net/Values.h"

namespace cards {

struct Card {
  int cardId = 0;
  int experience = 0;
  int level = 0;

  JSON_FIELDS(cardId, experience, level)
};

struct UsersCardsValue : net::AValue {
  std::vector<Card> Cards;

  JSON_FIELDS_WITH(AValue, Cards)
};

}  // namespace cards
