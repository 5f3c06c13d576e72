/*
 * Steps through the configured locations with the debug button and notes the background that each
 * SignalLocationSettings carries.
 */
#include "session/DebugButtonsService.h"

#include <gmock/gmock.h>

namespace {

TEST(DebugButtonsServiceTest, ShowsTheLocationsInTurn) {
  engine::SignalBus bus;
  bus.Declare<profile::SignalLocationSettings>();
  const profile::LevelLocationSettingsDatabase locations{
      .Settings = {{1, "", "", "yard"}, {2, "", "", "beach"}}};
  const profile::PlacesDatabase places{{}, {{"yard", {}}, {"beach", {}}}};
  session::DebugButtonsService buttons(bus, locations, places);
  std::vector<std::string> shown;
  const auto subscription =
      bus.Subscribe<profile::SignalLocationSettings>([&](const profile::SignalLocationSettings& signal) {
        shown.push_back(signal.LocationStyleVo.GameLocationBackground);
      });
  // Two locations and three presses: the third comes round to the first again. The place "yard" is
  // shown as "backgrounds/yard".
  for (int i = 0; i < 3; ++i) buttons.NextLevelSetting();
  EXPECT_THAT(shown, testing::ElementsAre("backgrounds/yard", "backgrounds/beach", "backgrounds/yard"));
}

}  // namespace
