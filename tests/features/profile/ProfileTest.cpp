/*
 * Tests the profile rules on the services alone, without a screen. Signals and context changes go
 * in; results are read from the contexts, from the messages sent to the server and from small
 * recorders that stand in for the listener, the pop-up queue and the progress reset. The fixture
 * binds these before a test calls Start. Frame runs one step of the game where a result is not
 * there at once.
 */
#include "core/IProgressResetService.h"
#include "features/account/AccountSignals.h"
#include "features/board/ItemsDatabase.h"
#include "features/economy/IncomeSettings.h"
#include "features/profile/ILevelLocationsService.h"
#include "features/profile/IPlayerLevelListener.h"
#include "features/profile/IPlayerLevelService.h"
#include "features/profile/PlayerProfile.h"
#include "features/profile/ProfileSignals.h"
#include "tests/features/FeatureTest.h"
#include "ui/IPopUpQueueService.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Keeps each reported level in order, so a test can tell one report from several.
struct LevelListener : profile::IPlayerLevelListener {
  void OnPlayerLevelUpdate(int level) override { Levels.push_back(level); }
  std::vector<int> Levels;
};
// Drops the element and just counts it; the tests ask whether something was offered, not what.
struct PopUps : ui::IPopUpQueueService {
  void AddPopUp(ui::PopUpQueueElementVo) override { ++Queued; }
  int Count() const override { return Queued; }
  int Queued = 0;
};
struct ProgressReset : core::IProgressResetService {
  void ResetProgress(int lowerUnitLevel) override { LowerUnitLevels.push_back(lowerUnitLevel); }
  std::vector<int> LowerUnitLevels;
};

class ProfileTest : public FeatureTest {
 protected:
  // The fakes are bound before Start so that the services started there get them. The level table
  // is replaced here too, with experience needed, level and coins in each entry.
  ProfileTest() {
    Project.Bind<net::WebSocketAnalyticsManager>().As<net::IAnalyticsManager>();
    Game.BindInstance<profile::IPlayerLevelListener>(_listener);
    Game.BindInstance<ui::IPopUpQueueService>(_popUps);
    Game.BindInstance<core::IProgressResetService>(_reset);
    Game.Get<profile::LevelsDatabase>().Levels = {{0, 1, 0}, {100, 2, 10}, {250, 3, 30}, {400, 4, 40}};
    _opening = Game.Signals().Subscribe<ui::SignalOpenWindow>(
        ui::EWindowLayer::Local,
        [this](const ui::SignalOpenWindow& signal) { _windows.push_back(signal.Name); });
  }

  profile::PlayerProfileContext& _player = Contexts.PlayerProfile;
  LevelListener _listener;
  PopUps _popUps;
  ProgressReset _reset;
  std::vector<std::string> _windows;
  // Declared last and so destroyed first, before the list that its handler writes to.
  engine::Subscription _opening;
};

TEST_F(ProfileTest, TakesOverWhatTheServerKnowsUnlessItFailed) {
  Start();
  std::vector<bool> authorized;
  On<profile::SignalPlayerProfileAuthorized>([&](const profile::SignalPlayerProfileAuthorized& signal) {
    authorized.push_back(signal.IsAuthorized);
  });
  account::SignalUserInfo info;
  info.Value.nickname = "Tom";
  info.Value.membershipId = 2;
  info.Value.isAuthorized = true;
  Fire(info);
  Frame();
  // A reply with an error must change nothing, though it carries a name: the nick stays, and no
  // second authorization is announced.
  info.Value.status = net::ErrorCode::NoUser;
  info.Value.nickname = "Nobody";
  Fire(info);
  EXPECT_EQ(_player.Nick().Value, "Tom");
  EXPECT_EQ(_player.MembershipId().Value, 2);
  EXPECT_THAT(authorized, ElementsAre(true));

  const int last = Project.Get<profile::LevelLocationsDatabase>().GetLastLocation().Id;
  // The level from the server is held within the known locations: 0 becomes 1, 99 becomes the
  // last, and 3 stays as it is.
  for (const auto& [fromServer, here] : {std::pair{0, 1}, {99, last}, {3, 3}}) {
    profile::SignalAdventureMapStats location;
    location.Value.Level = fromServer;
    Fire(location);
    EXPECT_EQ(_player.LocationLevel().Value, here);
  }
}

TEST_F(ProfileTest, ASaveGivesExperienceFromWhichTheLevelFollows) {
  // Just the project is started here, so the save is already in the profile when Start works out
  // the level.
  Project.Start();
  progress::PlayerMigratable save;
  // The fraction is dropped, which leaves 300. That lies between 250 and 400, so the level becomes
  // 3 and the saved level of 1 does not count.
  save.Experience = "300.75";
  save.Level = 1;
  save.MaxUnitLevel = 5;
  _player.ReplaceMembershipId(4);
  profile::UpdatePlayerProfile(*_player.PlayerProfileEntity(), save);
  EXPECT_EQ(_player.PlayerExperience().Value, 300);
  EXPECT_EQ(_player.MembershipId().Value, 4) << "older saves say nothing of it";
  Start();
  EXPECT_EQ(_player.PlayerLevel().Value, 3);
  // One report with the final level, without a stop at level 2.
  EXPECT_THAT(_listener.Levels, ElementsAre(3));
  EXPECT_EQ(Contexts.WorkingUnit.MaxWorkingPlacesAmount().Value,
            Project.Get<economy::IncomeSettings>().GetPlaces(3));
}

TEST_F(ProfileTest, AGainOverSeveralLevelsIsOneLevelUp) {
  Start();
  // Start may already have reported a level; the list has to hold the gains of this test alone.
  _listener.Levels.clear();
  std::vector<std::pair<int, int>> levelUps;
  On<profile::SignalLevelUp>([&](const profile::SignalLevelUp& signal) {
    // Taking the list out empties it, so the second level-up is checked on its own.
    EXPECT_THAT(std::exchange(_windows, {}), ElementsAre("LevelUp")) << "open before it is told what to show";
    levelUps.emplace_back(signal.PreviousLevel, signal.LevelModel.Level);
  });
  // The coins are compared as a difference, whatever amount the player starts with.
  const engine::BigInteger coins =
      Contexts.Currency.GetEntityWithCurrencyType(economy::ECurrencyType::Soft)->CurrencyAmount().Value;
  Fire(profile::SignalAddExperience{90});
  EXPECT_FLOAT_EQ(Game.Get<profile::IPlayerLevelService>().GetLevelProgress(), 0.9F);
  Fire(profile::SignalAddExperience{200});
  Frame();
  EXPECT_THAT(levelUps, ElementsAre(std::pair(1, 3)));
  EXPECT_THAT(Server.Sent,
              ElementsAre(testing::HasSubstr(R"("key":"player.level","param":"lvl","value":"3")")));
  EXPECT_THAT(_listener.Levels, ElementsAre(3));
  // 90 + 200 = 290 is 40 beyond the 250 of level 3, on a stretch of 150 up to level 4.
  EXPECT_FLOAT_EQ(Game.Get<profile::IPlayerLevelService>().GetLevelProgress(), 40.F / 150);
  // Level 3 gives its 30; the 10 of the skipped level 2 are not added.
  EXPECT_EQ(
      Contexts.Currency.GetEntityWithCurrencyType(economy::ECurrencyType::Soft)->CurrencyAmount().Value -
          coins,
      30);

  // 290 + 110 = 400 reaches level 4 exactly. The 5 that follow are dropped, as there is no higher
  // level, and the progress stays full.
  Fire(profile::SignalAddExperience{110});
  Fire(profile::SignalAddExperience{5});
  EXPECT_EQ(levelUps.back(), std::pair(3, 4)) << "exactly enough is enough";
  EXPECT_EQ(_player.PlayerExperience().Value, 400) << "nothing is counted on the highest level";
  EXPECT_FLOAT_EQ(Game.Get<profile::IPlayerLevelService>().GetLevelProgress(), 1);
}

TEST_F(ProfileTest, TheNextLocationIsOfferedWhenTheBestCatIsGoodEnough) {
  Start();
  const auto& locations = Project.Get<profile::LevelLocationsDatabase>();
  const int condition = locations.GetLocationById(2).Condition;
  // Clears the count, sets the level of the best cat and returns how many pop-ups one frame has
  // queued. The player's other values carry over from one call to the next.
  const auto offers = [&](int maxUnitLevel) {
    _popUps.Queued = 0;
    _player.ReplaceMaxUnitLevel(maxUnitLevel);
    Frame();
    return _popUps.Queued;
  };
  EXPECT_EQ(offers(condition - 1), 0);
  EXPECT_EQ(offers(condition), 1);
  // A boss fight holds the offer back even though the condition is met.
  Contexts.Game.ReplaceGameState(board::EGameState::BossFight);
  EXPECT_EQ(offers(condition), 0);
  Contexts.Game.ReplaceGameState(board::EGameState::Game);
  _player.ReplaceLocationLevel(locations.GetLastLocation().Id);
  // Even the highest cat level brings no offer once the player is on the last location.
  EXPECT_EQ(offers(Project.Get<board::ItemsDatabase>().GetMaxLevel()), 0) << "there is no other";
}

TEST_F(ProfileTest, AMoveTakesOnTheNewLocation) {
  Start();
  std::string background;
  On<profile::SignalLocationSettings>([&](const profile::SignalLocationSettings& signal) {
    background = signal.LocationStyleVo.GameLocationBackground;
  });
  const auto& next = Project.Get<profile::LevelLocationsDatabase>().GetLocationById(2);
  // One call has to update the profile, the income bonus, the background, the progress, the server
  // and the window; the checks below take them in turn.
  Game.Get<profile::ILevelLocationsService>().ConfirmLevelUpLocation();
  EXPECT_EQ(_player.LocationLevel().Value, 2);
  EXPECT_EQ(_player.LocationMultiplier().Value, next.Multiply);
  EXPECT_EQ(Contexts.Parameter.GetEntityWithType(economy::EParameterType::MapLocationIncomeEarning)
                ->Multiplier()
                .Value,
            next.Multiply);
  EXPECT_EQ(background, "backgrounds/desert");
  // The reset gets a level six below the condition of the new location: a condition of 20 would
  // give 14.
  EXPECT_THAT(_reset.LowerUnitLevels, ElementsAre(next.Condition - 6));
  EXPECT_THAT(Server.Sent, ElementsAre(R"(vorn_lobby_getAdventureMapStats {"userId":"7"})"));
  EXPECT_THAT(_windows, ElementsAre("LevelLocations"));
}

TEST_F(ProfileTest, OnlyLocationsAheadHaveADescription) {
  Start();
  _player.ReplaceLocationLevel(2);
  _player.ReplaceMaxUnitLevel(50);
  std::vector<std::pair<int, bool>> described;
  On<profile::SignalLocationInfoRequest>([&](const profile::SignalLocationInfoRequest& signal) {
    described.emplace_back(signal.LocationInfo.Id, signal.IsLocationOpen);
  });
  // Asking for 1 and 2, the past and the current location, fires no signal. 3 is reported as open
  // and 4 as closed.
  for (int level = 1; level <= 4; ++level) {
    Game.Get<profile::ILevelLocationsService>().OpenLocationInfo(level);
  }
  EXPECT_THAT(described, ElementsAre(std::pair(3, true), std::pair(4, false)));
}

}  // namespace
