#pragma once

#include "net/Values.h"

namespace cards {

struct Card {
  int cardId = 0;
  int experience = 0;
  int level = 0;

  void Describe(engine::json::Fields& f) {
    f("cardId", cardId);
    f("experience", experience);
    f("level", level);
  }
};

struct UsersCardsValue : net::AValue {
  std::vector<Card> Cards;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Cards", Cards);
  }
};

}  // namespace cards
