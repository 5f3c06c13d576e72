/*
 * Turns a skeleton's JSON into bones, slots and animations, and works out the bones' poses at a
 * given time. Parse looks names up once and stores indices, so GetPose needs no search from frame
 * to frame. Find keeps what it has read until the program ends, so callers may hold on to the
 * pointer.
 */
#include "engine/ui/SkeletonData.h"

#include <fstream>

#include "engine/ContentFolder.h"
#include "engine/Log.h"

namespace ui {

namespace {

template <class T>
int IndexOf(const std::vector<T>& items, const std::string& name) {
  const auto found =
      std::find_if(items.begin(), items.end(), [&](const T& item) { return item.Name == name; });
  if (found == items.end()) throw engine::json::Error("there is no " + name);
  return static_cast<int>(found - items.begin());
}

double At(const std::optional<engine::Curve>& curve, double time, double atRest) {
  return curve ? curve->At(time) : atRest;
}

}  // namespace

SkeletonData SkeletonData::Parse(std::string_view text) {
  auto data = engine::json::Read<SkeletonData>(text);
  for (size_t i = 0; i < data.Bones.size(); ++i) {
    Bone& bone = data.Bones[i];
    if (bone.Parent.empty()) continue;
    bone.ParentIndex = IndexOf(data.Bones, bone.Parent);
    // GetPose relies on this order. It also rules out loops and a bone that is its own parent.
    if (bone.ParentIndex >= static_cast<int>(i)) {
      throw engine::json::Error(bone.Name + " stands before its parent");
    }
  }
  for (Slot& slot : data.Slots) slot.BoneIndex = IndexOf(data.Bones, slot.Bone);
  for (const auto& [name, pictures] : data.Skins) {
    // Called only for its throw when a skin names an unknown slot.
    for (const auto& [slot, picture] : pictures) IndexOf(data.Slots, slot);
  }
  for (auto& [name, animation] : data.Animations) {
    for (Motion& motion : animation.Motions) motion.BoneIndex = IndexOf(data.Bones, motion.Bone);
  }
  return data;
}

const SkeletonData* SkeletonData::Find(const std::string& asset) {
  static std::map<std::string, std::unique_ptr<const SkeletonData>> assets;
  // A failed read leaves nullptr in the map, so it is logged once and not tried again.
  const auto [found, isNew] = assets.try_emplace(asset);
  if (!isNew) return found->second.get();
  try {
    std::ifstream stream(engine::ContentFolder() / "skeletons" / (asset + ".json"), std::ios::binary);
    if (!stream) throw engine::json::Error("can't be opened");
    found->second =
        std::make_unique<SkeletonData>(Parse(std::string(std::istreambuf_iterator<char>(stream), {})));
  } catch (const std::exception& error) {
    engine::Log::Error("[Skeleton] " + asset + ": " + error.what());
  }
  return found->second.get();
}

void SkeletonData::GetPose(const Animation* animation, double time, std::vector<BonePose>& pose) const {
  pose.assign(Bones.size(), {});
  if (!animation) return;
  for (const Motion& motion : animation->Motions) {
    const Bone& bone = Bones[motion.BoneIndex];
    BonePose& own = pose[motion.BoneIndex];
    // With Every at 2, second 5 reads the curves at 1.
    const double now = motion.Every ? std::fmod(time, *motion.Every) : time;
    // Each later call acts on a point before the earlier ones, so read them upwards: with a bone
    // at X 10 and ScaleX 2, a point at 13 goes to 3, then 6, then 16.
    own.Place.translate(bone.X + At(motion.X, now, 0), bone.Y + At(motion.Y, now, 0));
    own.Place.rotate(At(motion.Rotation, now, 0));
    own.Place.scale(At(motion.ScaleX, now, 1), At(motion.ScaleY, now, 1));
    own.Place.translate(-bone.X, -bone.Y);
    own.Opacity = At(motion.Opacity, now, 1);
  }
  for (size_t i = 0; i < Bones.size(); ++i) {
    if (Bones[i].ParentIndex < 0) continue;
    const BonePose& parent = pose[Bones[i].ParentIndex];
    // The parent stands earlier, so its pose already holds its own ancestors' moves.
    pose[i].Place *= parent.Place;
    pose[i].Opacity *= parent.Opacity;
  }
}

}  // namespace ui
