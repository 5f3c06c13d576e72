/*
 * Tests skeletons on three levels: the pose worked out from parsed data, the playing of an
 * animation by a node, and the real assets with their pictures. The data tests use a small arm
 * whose positions can be worked out by hand. The node tests load a capsule from the content
 * folder, move its time by running _tweens, and look at the pose, the chosen picture and the log.
 * One test compares drawn pixels, and the last reads the skeleton files and checks the names that
 * they and the animation settings use.
 */
#include "engine/ui/Skeleton.h"

#include <gmock/gmock.h>

#include <QCoreApplication>

#include "engine/ContentFolder.h"
#include "engine/ui/Stage.h"
#include "settings/Assets.h"
#include "ui/CommonAnimationsDatabase.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// An arm of two parts, each 10 long, that hangs down from a shoulder at (50, 20).
const char* const arm = R"({
  "Width": 100, "Height": 100,
  "Bones": [{"Name": "shoulder", "X": 50, "Y": 20}, {"Name": "elbow", "Parent": "shoulder", "X": 50, "Y": 30}],
  "Slots": [{"Name": "hand", "Bone": "elbow", "Picture": "icons/star", "X": 50, "Y": 40, "Width": 4, "Height": 4}],
  "Animations": {
    "Lift": {"Seconds": 2, "Motions": [
      {"Bone": "shoulder", "Rotation": {"Keys": [{"Time": 0, "Value": 0, "IsLinear": true}, {"Time": 2, "Value": -180}]}}]},
    "Wave": {"Seconds": 8, "Motions": [
      {"Bone": "shoulder", "Rotation": {"Keys": [{"Value": -90}]}, "Opacity": {"Keys": [{"Value": 0.5}]}},
      {"Bone": "elbow", "Every": 2, "Opacity": {"Keys": [{"Value": 0.5}]},
       "Rotation": {"Keys": [{"Time": 0, "Value": 0, "IsLinear": true}, {"Time": 2, "Value": 180}]}}]},
    "Stretch": {"Seconds": 1, "Motions": [
      {"Bone": "shoulder", "X": {"Keys": [{"Value": -5}]}, "Y": {"Keys": [{"Value": 7}]},
       "ScaleX": {"Keys": [{"Value": 3}]}, "ScaleY": {"Keys": [{"Value": 2}]}}]}
  }
})";

// GetPose gives each bone a Place that maps a point of the resting drawing to where it is now, and
// an Opacity with that of its parents multiplied in. The hand rests at (50, 40), so mapping that
// point through its slot's bone tells where the arm has taken it.
TEST(SkeletonDataTest, BonesTakeAlongWhatHangsOnThem) {
  struct Case {
    const char* Animation;
    double Time;
    QPointF Hand;
    double Opacity;
  };
  // Y points down. Lift at 1 is half-way to -180, and a turn by -90 about (50, 20) brings the hand
  // to (70, 20). Wave at 1 also bends the elbow by 90, giving (60, 30), and multiplies 0.5 by 0.5
  // to 0.25. At 5 it's the same, as the elbow repeats every 2 seconds. Stretch moves the shoulder
  // to (45, 27) and doubles the 20 below it: 27 + 40 = 67.
  const Case cases[] = {
      {nullptr, 1, {50, 40}, 1},   {"Lift", 0, {50, 40}, 1},    {"Lift", 1, {70, 20}, 1},
      {"Lift", 2, {50, 0}, 1},     {"Wave", 0, {70, 20}, 0.25}, {"Wave", 1, {60, 30}, 0.25},
      {"Wave", 5, {60, 30}, 0.25}, {"Stretch", 0, {45, 67}, 1},
  };
  const ui::SkeletonData data = ui::SkeletonData::Parse(arm);
  // One vector serves all the cases, so GetPose must leave nothing in it from the case before.
  std::vector<ui::SkeletonData::BonePose> pose;
  for (const Case& c : cases) {
    SCOPED_TRACE(std::string(c.Animation ? c.Animation : "at rest") + " at " + std::to_string(c.Time));
    data.GetPose(c.Animation ? &data.Animations.at(c.Animation) : nullptr, c.Time, pose);
    const QPointF hand = pose[data.Slots[0].BoneIndex].Place.map(QPointF(50, 40));
    EXPECT_NEAR(hand.x(), c.Hand.x(), 1e-6);
    EXPECT_NEAR(hand.y(), c.Hand.y(), 1e-6);
    EXPECT_DOUBLE_EQ(pose[data.Slots[0].BoneIndex].Opacity, c.Opacity);
  }
}

TEST(SkeletonDataTest, NamesThatStandForNothingAreRefused) {
  // In the second text the parent does exist but comes after its child. That is refused too: a
  // parent has to be listed first.
  for (const char* wrong : {R"({"Bones": [{"Name": "tail", "Parent": "cat"}]})",
                            R"({"Bones": [{"Name": "tail", "Parent": "cat"}, {"Name": "cat"}]})",
                            R"({"Slots": [{"Bone": "cat"}]})", R"({"Skins": {"red": {"cat": "cats/01"}}})",
                            R"({"Animations": {"Run": {"Motions": [{"Bone": "cat"}]}}})"}) {
    SCOPED_TRACE(wrong);
    EXPECT_THROW(ui::SkeletonData::Parse(wrong), engine::json::Error);
  }
}

class SkeletonTest : public testing::Test {
 protected:
  void Run(double seconds) {
    // Time goes in steps of 0.05, twenty to a second, so lengths are rounded to whole steps.
    for (int i = 0; i < std::lround(seconds * 20); ++i) _tweens.Run(0.05);
  }
  // Where the lid is.
  double Height() {
    // Works on a pose of its own, so it can be asked at any moment without moving the animation. A
    // smaller result is higher up, since Y points down.
    std::vector<ui::SkeletonData::BonePose> pose;
    _capsule.GetPose(pose);
    const auto& lid = Slot("lid");
    return pose[lid.BoneIndex].Place.map(QPointF(lid.X, lid.Y)).y();
  }
  // The skeleton must be loaded and have a slot of this name, as the search result is used without
  // a look at whether it found one.
  const ui::SkeletonData::Slot& Slot(const std::string& name) {
    const auto& slots = _capsule.Data()->Slots;
    return *std::find_if(slots.begin(), slots.end(), [&](const auto& slot) { return slot.Name == name; });
  }

  // The order of these members matters: the capsule holds on to the tweens, and the subscription
  // writes to _log. Members are destroyed from the last to the first, so each user goes before
  // what it uses.
  engine::Tweens _tweens;
  ui::Skeleton _capsule{nullptr, "capsule", _tweens};
  std::vector<std::string> _log;
  engine::Subscription _logging =
      engine::Log::Listen([this](const engine::LogEntry& entry) { _log.push_back(entry.Text); });
};

TEST_F(SkeletonTest, PlaysOnceToItsEndAndTellsIt) {
  int ends = 0;
  const auto end = _capsule.OnFinished([&] { ++ends; });
  _capsule.Load("lootbox");
  const double closed = Height();
  _capsule.Play("Open");
  _capsule.SetSpeed(0);
  Run(3);
  EXPECT_EQ(Height(), closed) << "stands still on its first picture";

  _capsule.SetSpeed(2);
  // At double speed 0.95 seconds play 1.9 of the animation, and the next two steps bring it to
  // 2.1. Its end has to lie in between, and the count shows that it's told once.
  Run(0.95);
  EXPECT_EQ(ends, 0);
  Run(0.1);
  EXPECT_EQ(ends, 1) << "after half of " << _capsule.SecondsOf("Open") << " seconds";
  EXPECT_LT(Height(), closed - 30);
  Run(3);
  EXPECT_LT(Height(), closed - 30) << "stays as it is";

  // Loading again drops the pose, and the speed of 2 as well, which the timing below relies on.
  _capsule.Load("lootbox");
  EXPECT_EQ(Height(), closed) << "begins anew";
  _capsule.Play("Open", true);
  // Two whole rounds and a little more, so the lid is close to closed again but needn't be exactly
  // there. An animation that repeats reports no end, so the count stays at 1.
  Run(2 * _capsule.SecondsOf("Open") + 0.1);
  EXPECT_NEAR(Height(), closed, 5) << "and around again, at normal speed";
  EXPECT_EQ(ends, 1);
}

TEST_F(SkeletonTest, WearsTheSkinsThatItHas) {
  const auto cup = [this] { return _capsule.PictureOf(Slot("cup")); };
  _capsule.Load("lootbox");
  EXPECT_THAT(cup(), HasSubstr("common"));
  _capsule.SetSkin("epic");
  EXPECT_THAT(cup(), HasSubstr("epic"));
  EXPECT_THAT(_log, ElementsAre());

  // A name that isn't there is logged and changes nothing, so the cup stays epic. An asset that
  // can't be opened leaves no data at all, and playing on that adds no line: four calls, three
  // entries.
  _capsule.SetSkin("plaid");
  _capsule.Play("Explode");
  EXPECT_THAT(cup(), HasSubstr("epic"));
  _capsule.Load("teapot");
  EXPECT_EQ(_capsule.Data(), nullptr);
  _capsule.Play("Open");
  EXPECT_THAT(_log,
              ElementsAre("[Skeleton] There is no skin plaid", "[Skeleton] There is no animation Explode",
                          HasSubstr("teapot: can't be opened")));
}

class DrawingView : public ui::View {
 public:
  // The skeleton needs the tweens when it's made, so the constructors of View can't simply be
  // taken over.
  DrawingView(ui::Node* parent, engine::Tweens& tweens) : View(parent), skeleton(this, "skeleton", tweens) {}
  ui::Image picture{this, "picture"};
  ui::Skeleton skeleton;
};

// A skeleton takes over from a picture that showed the same, so that nothing jumps.
TEST_F(SkeletonTest, BeginsAsThePictureLookedThatItWasCutFrom) {
  struct Case {
    const char* Picture;
    const char* Asset;
    const char* Animation;
    const char* Skin;
  };
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  ui::Stage stage(loop, 900, 1200);  // so large that a blurred capsule differs
  stage.Window().show();
  QCoreApplication::processEvents();
  const Case cases[] = {{"splash", "load-screen", "Dance", ""},
                        {"lootboxes/common", "lootbox", "Open", ""},
                        {"lootboxes/epic", "lootbox", "Open", "epic"}};
  for (const Case& c : cases) {
    SCOPED_TRACE(c.Picture);
    DrawingView view(&stage.Root(), _tweens);
    view.SetActive(true);
    view.picture.Set(c.Picture);
    const QImage picture = stage.Window().grabWindow();
    view.picture.SetActive(false);
    const QImage nothing = stage.Window().grabWindow();
    view.skeleton.Load(c.Asset);
    // An empty skin stands for the one that the asset wears after loading.
    if (*c.Skin) view.skeleton.SetSkin(c.Skin);
    // The tweens aren't run before the next grab, so the skeleton is drawn in the first moment of
    // its animation.
    view.skeleton.Play(c.Animation);
    const QImage skeleton = stage.Window().grabWindow();

    // The mean difference in grey per pixel, from 0 for equal pictures up to 255.
    const auto difference = [&picture](const QImage& other) {
      double sum = 0;
      for (int y = 0; y < other.height(); ++y) {
        for (int x = 0; x < other.width(); ++x) {
          sum += std::abs(qGray(picture.pixel(x, y)) - qGray(other.pixel(x, y)));
        }
      }
      return sum / other.width() / other.height();
    };
    EXPECT_LT(difference(skeleton), 1.2);
    // Proves that the measure can tell: if a skeleton drew nothing, it would be as far off as the
    // empty window and fail the check above.
    EXPECT_GT(difference(nothing), 20);
  }
  EXPECT_THAT(_log, ElementsAre());
}

TEST(SkeletonAssetsTest, FitTheirPicturesAndWhoeverNamesThem) {
  const auto folder = engine::ContentFolder();
  std::map<std::string, ui::SkeletonData> assets;
  for (const auto& file : std::filesystem::directory_iterator(folder / "skeletons")) {
    SCOPED_TRACE(file.path().string());
    // The reference stays valid while more assets are added, as a std::map doesn't move its
    // elements.
    const auto& data = assets[file.path().stem()] = settings::ReadAsset<ui::SkeletonData>(file.path());
    std::vector<std::string> pictures;
    for (const auto& slot : data.Slots) pictures.push_back(slot.Picture);
    for (const auto& [skin, own] : data.Skins) {
      for (const auto& [slot, picture] : own) pictures.push_back(picture);
    }
    for (const std::string& picture : pictures) {
      EXPECT_TRUE(std::filesystem::exists(folder / "pictures" / (picture + ".svg"))) << picture;
    }
  }
  const auto animations = settings::Load<ui::CommonAnimationsDatabase>();
  for (const auto& [asset, name] :
       {animations.LoadScreen, animations.BossDefeat, animations.MergeUnit.SpineAnimation}) {
    // An asset without a file gets an empty entry here, which has no animations, so a wrong asset
    // name fails like a wrong animation name.
    EXPECT_TRUE(assets[asset].Animations.contains(name)) << asset << " " << name;
  }
  EXPECT_TRUE(assets.contains(animations.LootboxAnimation.AnimationAsset));
}

}  // namespace
