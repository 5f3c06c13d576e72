/*
 * Holds the curves, durations and switch times of the rank animations, as settings that are read
 * by name from JSON.
 */
#pragma once

#include "engine/Curve.h"
#include "engine/Json.h"

namespace tournaments {

// Times in seconds. Each curve is run through from TimelineStart to TimelineEnd within its duration.
struct TournamentRankAnimationVo {
  engine::Curve BlickTransformCurve;
  engine::Curve RankUpScaleCurve;
  engine::Curve RankUpGlowCurve;
  engine::Curve RankDownScaleCurve;
  // Durations, timestamps and the timeline are all zero until the settings are filled in.
  double RankUpScaleDurationSec = 0;
  double RankDownScaleDurationSec = 0;
  double RankUpReplaceImageTimestampSec = 0;
  double RankDownReplaceImageTimestampSec = 0;
  double BlickTransformDurationSec = 0;
  double TimelineStart = 0;
  double TimelineEnd = 0;

  // A new field must be added to this list as well, or the JSON mapping doesn't include it.
  JSON_FIELDS(BlickTransformCurve, RankUpScaleCurve, RankUpGlowCurve, RankDownScaleCurve,
              RankUpScaleDurationSec, RankDownScaleDurationSec, RankUpReplaceImageTimestampSec,
              RankDownReplaceImageTimestampSec, BlickTransformDurationSec, TimelineStart, TimelineEnd)
};

struct TournamentRankAnimationDatabase {
  TournamentRankAnimationVo AnimationSettings;

  // The settings sit one level down, under this key.
  void Describe(engine::json::Fields& f) { f("animationSettings", AnimationSettings); }
};

}  // namespace tournaments
