/*
 * Reads the track's path from the game's own places file and walks it in a thousand steps, to see
 * that it starts at the finish line, heads right and stays on the road.
 */
#include "features/economy/view/TrackPath.h"

#include <gtest/gtest.h>

#include "engine/ContentFolder.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "settings/Assets.h"

TEST(TrackPathTest, LeadsOnceRoundThePicturesTrack) {
  const auto places =
      settings::ReadAsset<profile::PlacesDatabase>(engine::ContentFolder() / "pictures" / "places.json");
  const engine::Spline path = economy::ReadTrackPath(places.Track.Path);
  // Takes a share of the whole length, so 0.5 is half the way round.
  const auto at = [&](double share) { return path.PositionAt(share * path.Length()); };
  EXPECT_NEAR((at(0) - engine::Vector2{540, 1530}).Length(), 0, 0.5) << "from the finish line";
  EXPECT_NEAR(path.DirectionAt(0).X, 1, 0.01);
  EXPECT_NEAR((at(0.5) - engine::Vector2{540, 372}).Length(), 0, 2);
  for (double share = 0; share < 1; share += 0.001) {
    const engine::Vector2 point = at(share);
    EXPECT_TRUE(point.X > 65 && point.X < 1015 && point.Y > 371 && point.Y < 1531)
        << "leaves the road at " << share;
  }
  // A small l and a point with just one number are both refused, not guessed at.
  EXPECT_THROW(economy::ReadTrackPath("M 1 2 l 3 4"), std::invalid_argument);
  EXPECT_THROW(economy::ReadTrackPath("M 1 2 L 3"), std::invalid_argument);
}
