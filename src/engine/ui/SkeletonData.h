#pragma once

#include <QTransform>

#include "engine/Curve.h"

namespace ui {

// A drawing whose pictures hang on bones, and what these bones do: a file of content/skeletons. All places
// are those of the drawing at rest, so a bone is a pin stuck into it, round which its pictures turn.
struct SkeletonData {
  struct Bone {
    std::string Name;
    std::string Parent;  // moves it along; it stands before it, and most have none
    double X = 0;
    double Y = 0;
    int ParentIndex = -1;

    JSON_FIELDS(Name, Parent, X, Y)
  };
  // The first one is drawn first.
  struct Slot {
    std::string Name;
    std::string Bone;
    std::string Picture;
    double X = 0;  // of its middle
    double Y = 0;
    double Width = 0;
    double Height = 0;
    int BoneIndex = -1;

    JSON_FIELDS(Name, Bone, Picture, X, Y, Width, Height)
  };
  // Over the seconds of its animation, and seen from the drawing at rest, where a bone is 0 away from its
  // place, 0 degrees turned, once as large, and solid.
  struct Motion {
    std::string Bone;
    std::optional<double> Every;  // starts again after so many seconds
    std::optional<engine::Curve> X;
    std::optional<engine::Curve> Y;
    std::optional<engine::Curve> Rotation;
    std::optional<engine::Curve> ScaleX;
    std::optional<engine::Curve> ScaleY;
    std::optional<engine::Curve> Opacity;
    int BoneIndex = -1;

    JSON_FIELDS(Bone, Every, X, Y, Rotation, ScaleX, ScaleY, Opacity)
  };
  struct Animation {
    double Seconds = 0;
    std::vector<Motion> Motions;

    JSON_FIELDS(Seconds, Motions)
  };
  // Where a bone takes what hangs on it.
  struct BonePose {
    QTransform Place;
    double Opacity = 1;
  };

  double Width = 0;
  double Height = 0;
  std::vector<Bone> Bones;
  std::vector<Slot> Slots;
  std::map<std::string, std::map<std::string, std::string>> Skins;  // other pictures for some slots
  std::map<std::string, Animation> Animations;

  JSON_FIELDS(Width, Height, Bones, Slots, Skins, Animations)

  // Throws engine::json::Error, also for a name that stands for nothing.
  static SkeletonData Parse(std::string_view text);
  // Read when it is first asked for, and kept. One that can't be read is logged, and nullptr.
  static const SkeletonData* Find(const std::string& asset);

  // One pose for each bone. Without an animation all are at rest.
  void GetPose(const Animation* animation, double time, std::vector<BonePose>& pose) const;
};

}  // namespace ui
