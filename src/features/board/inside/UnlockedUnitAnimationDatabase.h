#pragma once

#include "engine/Curve.h"
#include "ui/CommonAnimationsDatabase.h"

namespace board {

// How one of the three pictures goes, seen from the middle of the stage.
struct UnlockedUnitAnimationVo {
  engine::Curve XPosition;
  engine::Curve YPosition;
  engine::Curve Rotation;  // in degrees
  engine::Curve Scale;

  JSON_FIELDS(XPosition, YPosition, Rotation, Scale)
};

// The curves are run through from CurveStartTimestamp to CurveEndTimestamp within AnimationDuration seconds.
struct UnlockedUnitAnimationDatabase {
  UnlockedUnitAnimationVo LeftUnit;
  UnlockedUnitAnimationVo RightUnit;
  UnlockedUnitAnimationVo ResultUnit;
  double AnimationDuration = 0;
  double CurveStartTimestamp = 0;
  double CurveEndTimestamp = 0;
  ui::SpineAnimationVo SkeletonAnimation;  // behind them

  JSON_FIELDS(LeftUnit, RightUnit, ResultUnit, AnimationDuration, CurveStartTimestamp, CurveEndTimestamp,
              SkeletonAnimation)
};

}  // namespace board
