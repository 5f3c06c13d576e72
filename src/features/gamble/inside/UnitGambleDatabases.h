// What the dice duel needs: how its table glows, who plays against the player, and the help.
#pragma once

#include "core/Random.h"
#include "engine/Color.h"
#include "engine/Json.h"

namespace gamble {

// Times in seconds.
struct UnitGambleAnimationDatabase {
  engine::Color WinGlowColor;
  engine::Color LoseGlowColor;
  engine::Color DrawGlowColor;
  double FieldGlowOnDurationSec = 0;
  double FieldGlowOffDurationSec = 0;
  double FieldGlowStartFade = 0;  // how visible it is
  double FieldGlowEndFade = 0;
  double FinishSequenceDelay = 0;  // before the end of the duel
  double TextFadeDurationSec = 0;
  double TextStartScale = 0;
  double TextEndScale = 0;

  JSON_FIELDS(WinGlowColor, LoseGlowColor, DrawGlowColor, FieldGlowOnDurationSec, FieldGlowOffDurationSec,
              FieldGlowStartFade, FieldGlowEndFade, FinishSequenceDelay, TextFadeDurationSec, TextStartScale,
              TextEndScale)
};

struct GambleOpponentNamesDatabase {
  std::vector<std::string> Names;

  const std::string& GetRandomName(core::Random& random) const {
    return Names.at(static_cast<size_t>(random.Range(0, static_cast<int>(Names.size()))));
  }

  void Describe(engine::json::Fields& f) { f("names", Names); }
};

}  // namespace gamble
