/*
 * Checks how the player's state becomes a save and how older saves are brought to version 5. For
 * writing, the tests fill the entity contexts of a SavedPlayer and compare the JSON text of
 * SerializeProfile, so the order of fields and entries counts as well. For reading, they give old
 * texts to Load and look at the migrated record. Values in the expected text that no test sets
 * come with SavedPlayer.
 */
#include "session/saves/PlayerProfileSerializationService.h"

#include <gmock/gmock.h>

#include "features/board/BoardEntities.h"
#include "tests/session/saves/SavedPlayer.h"

namespace {

using core::Uid;
using testing::HasSubstr;

class PlayerProfileSerializationTest : public testing::Test {
 protected:
  // The model serves as the level too, and the caller chooses the uid so that the expected text
  // can name it.
  board::ItemEntity& CreateUnit(int uid, int model) {
    return board::CreateUnit(_contexts.Item, {.Id = model, .Level = model}, Uid(uid));
  }
  board::ItemEntity& CreateBox(int uid, int model, board::EBoxType type) {
    return board::CreateBox(_contexts.Item, model, type, Uid(uid));
  }
  // Links hangar and item in both directions, as on a real board. The item has to exist already,
  // since it is looked up by its uid; without an item the hangar stays empty and is written with
  // ItemId -1.
  void CreateHangar(int uid, int index, std::optional<int> item) {
    auto& hangar = board::CreateHangar(_contexts.Hangar, Uid(uid), index, board::EHangarType::Common);
    if (!item) return;
    hangar.AddItemUid(Uid(*item));
    _contexts.Item.GetEntityWithItemUid(Uid(*item))->AddHangarUid(Uid(uid)).AddHangarIndex(index);
  }

  SavedPlayer _player;
  app::Contexts& _contexts = _player.Contexts;
};

TEST_F(PlayerProfileSerializationTest, WritesAllThatThePlayerHas) {
  CreateUnit(4, 5);
  CreateBox(5, 2, board::EBoxType::Store);
  // Created out of order on purpose: the save lists hangars by index, so 20 comes before 21 and
  // 22.
  CreateHangar(21, 1, 4);
  CreateHangar(20, 0, std::nullopt);
  CreateHangar(22, 2, 5);
  // Only the common hangars are saved; the one for battle is missing from the expected text.
  board::CreateHangar(_contexts.Hangar, Uid(9), 3, board::EHangarType::Battle);
  // Boxes in the queue go into their own list, not into Boxs. Of these three the save holds 6 and
  // 7.
  for (int uid : {6, 7, 8}) CreateBox(uid, 1, board::EBoxType::Gold).IsQueueBox(true);
  // A destroyed entity may still exist until it is cleaned up. It must not be written, although it
  // claims the same hangar as unit 4.
  CreateUnit(10, 3).AddHangarUid(Uid(21)).AddHangarIndex(1).IsDestroyed(true);
  _contexts.WorkingUnit.CreateEntity().AddUnitUid(Uid(4)).AddProgress(0.25f);
  // One context feeds three parts of the save: the bought item with its count goes to BuyedItems,
  // the fast-buy item to FastBuyId, and the timer of the free unit to FreeUnitTime.
  _contexts.UnitShop.CreateEntity().AddId(1).AddBoughtCount(12).IsBought(true);
  _contexts.UnitShop.CreateEntity().AddId(2).AddBoughtCount(0).IsFastBuyItem(true);
  _contexts.UnitShop.CreateEntity().IsFreeByAdsTimer(true).AddTimer(1767225900);
  // Science is left out of the save; only the soft currency appears, as Type 0.
  _contexts.Currency.CreateEntity().AddCurrencyType(economy::ECurrencyType::Science).AddCurrencyAmount(9);
  _contexts.Currency.CreateEntity().AddCurrencyType(economy::ECurrencyType::Soft).AddCurrencyAmount(5000);
  _contexts.Skill.CreateEntity().AddId(7).AddLevel(1).AddTimer(1700000000).AddTimerTimeLeft(60).IsApply(true);

  _player.Time.NetworkTimeMM().Set(1767225600000);
  EXPECT_EQ(
      engine::json::Write(_player.Serialization.SerializeProfile()),
      R"({"__version":5,"Level":3,"LocationLevel":2,"MaxUnitLevel":5,"StreakRewardDay":20000,"MembershipId":3,)"
      R"("LastPlay":1767225600000,)"
      R"("Offered":"0","Delivered":[],"Tutorials":[],)"
      R"("Experience":"123456789012345678901234567890","TotalEarningSoftCurrency":"700",)"
      R"("Hangars":[{"Uid":{"_value":20},"ItemId":{"_value":-1}},{"Uid":{"_value":21},"ItemId":{"_value":4}},)"
      R"({"Uid":{"_value":22},"ItemId":{"_value":5}}],)"
      R"("Units":[{"Uid":{"_value":4},"Id":5}],"Boxs":[{"Uid":{"_value":5},"Id":2,"TypeBox":1}],)"
      R"("BoxsQueue":[{"Uid":{"_value":6},"Id":1,"TypeBox":2},{"Uid":{"_value":7},"Id":1,"TypeBox":2}],)"
      R"("WorkingUnits":[{"Uid":{"_value":4},"Progress":0.25}],"BuyedItems":[{"Id":1,"Count":12}],)"
      R"("FastBuyId":2,"FreeUnitTime":1767225900,)"
      R"("Currencies":[{"Type":0,"Value":"5000"}],)"
      R"("Skills":[{"SkillId":7,"SkillLevel":1,"EndTime":1700000000,"TimeLeft":60}],"ActiveCoaches":[]})");
}

// A card is written if it is selected or cooling down, and once even if it is both. Activity tells
// what it does: 1 while its timer runs, 2 while it cools down, 3 when it is selected but has no
// timer yet.
TEST_F(PlayerProfileSerializationTest, WritesEachCoachOnceByWhatItDoes) {
  auto& cards = _contexts.Card;
  cards.CreateEntity().AddId(1).IsSelected(true).IsCooldown(true).AddTimer(500).AddTimerTimeLeft(50);
  // Neither selected nor cooling down, so this card is missing from the first result.
  cards.CreateEntity().AddId(2);
  EXPECT_EQ(engine::json::Write(_player.Serialization.SerializeProfile().ActiveCoaches),
            R"([{"CardId":1,"EndTime":500,"TimeLeft":50,"IsSelected":true,"Activity":2}])");

  // Card 1 stays in the save without being selected, because its cooldown goes on.
  cards.GetEntityWithId(1)->IsSelected(false);
  cards.GetEntityWithId(2)->IsSelected(true);
  EXPECT_EQ(engine::json::Write(_player.Serialization.SerializeProfile().ActiveCoaches),
            R"([{"CardId":1,"EndTime":500,"TimeLeft":50,"IsSelected":false,"Activity":2},)"
            R"({"CardId":2,"EndTime":0,"TimeLeft":0,"IsSelected":true,"Activity":3}])");

  // It has begun in this very frame.
  cards.GetEntityWithId(2)->IsActive(true);
  EXPECT_THAT(engine::json::Write(_player.Serialization.SerializeProfile().ActiveCoaches),
              testing::EndsWith(R"({"CardId":2,"EndTime":0,"TimeLeft":0,"IsSelected":true,"Activity":3}])"));

  // The time left is worked out from the clock: 900 - 840 = 60. The running card now also comes
  // before the one that cools down.
  _player.Time.NetworkTimeS().Set(840);
  cards.GetEntityWithId(2)->AddTimer(900);
  EXPECT_THAT(
      engine::json::Write(_player.Serialization.SerializeProfile().ActiveCoaches),
      testing::StartsWith(R"([{"CardId":2,"EndTime":900,"TimeLeft":60,"IsSelected":true,"Activity":1},)"));
}

// In version 1 a hangar's Uid named the item in it. The migration moves that into ItemId and
// numbers the hangars by position, so {3} and {-1} become hangar 0 with item 3 and hangar 1
// without one.
TEST_F(PlayerProfileSerializationTest, BringsTheFirstGamesSaveUpToDate) {
  _player.Time.NetworkTimeS().Set(1000);
  const progress::PlayerMigratable record = _player.Load(
      R"({"__version":1,"Units":[{"Uid":{"_value":3},"Type":1,"Id":4,"IsBoosted":true}],)"
      R"("WorkingUnits":[{"Uid":{"_value":3},"Progress":0.5}],)"
      R"("Currencies":[{"Type":0,"Value":"12"},{"Type":1,"Value":"7"}],"BuyedItems":[{"Id":2,"Count":6}],)"
      R"("Hangars":[{"Uid":{"_value":3}},{"Uid":{"_value":-1}}],)"
      R"("Auras":[{"Type":0,"EndTime":30.9},{"Type":1,"EndTime":60}],)"
      R"("Experience":9000000000,"BuyedPlaces":2,"Level":4,"MaxUnitLevel":6,"TotalSoftCurrency":1234.99})");
  EXPECT_EQ(
      engine::json::Write(record),
      R"({"__version":5,"Level":4,"LocationLevel":1,"MaxUnitLevel":6,"StreakRewardDay":0,"MembershipId":0,"LastPlay":0,)"
      R"("Offered":"0","Delivered":[],"Tutorials":[],)"
      R"("Experience":"9000000000","TotalEarningSoftCurrency":"1234",)"
      R"("Hangars":[{"Uid":{"_value":0},"ItemId":{"_value":3}},{"Uid":{"_value":1},"ItemId":{"_value":-1}}],)"
      R"("Units":[{"Uid":{"_value":3},"Id":4}],"Boxs":[],"BoxsQueue":[],)"
      R"("WorkingUnits":[{"Uid":{"_value":3},"Progress":0.5}],"BuyedItems":[{"Id":2,"Count":6}],)"
      R"("FastBuyId":0,"FreeUnitTime":0,"Currencies":[{"Type":0,"Value":"12"}],)"
      R"("Skills":[{"SkillId":11,"SkillLevel":2,"EndTime":1030,"TimeLeft":0},)"
      R"({"SkillId":12,"SkillLevel":4,"EndTime":1060,"TimeLeft":0}],"ActiveCoaches":[]})");
}

TEST_F(PlayerProfileSerializationTest, TheLastStepGivesHangarsNamesAndDropsBoxesThatShareOne) {
  // Has no opening brace and no version; the loop puts them in front, so versions 3 and 4 are
  // tested with the same progress.
  const std::string progress =
      R"("Units":[{"Uid":{"_value":1},"Id":4}],)"
      R"("Boxs":[{"Uid":{"_value":1},"Id":2,"TypeBox":0},{"Uid":{"_value":2},"Id":2,"TypeBox":1}],)"
      R"("BoxsQueue":[{"Uid":{"_value":2},"Id":2,"TypeBox":0},{"Uid":{"_value":5},"Id":3,"TypeBox":2}],)"
      R"("Hangars":[{"Uid":{"_value":1}},{"Uid":{"_value":2}},{"Uid":{"_value":-1}}],)"
      R"("Currencies":[{"Type":3,"Value":"5"},{"Type":0,"Value":"1500.75"}],"Experience":"80","Level":3,)"
      R"("ActiveCoaches":[{"CardId":2,"EndTime":5,"TimeLeft":4,"IsSelected":true,"Activity":1}],)"
      R"("LocationLevel":2,"MaxUnitLevel":9,"TotalEarningSoftCurrency":"1,5"})";
  for (const char* version : {"3", "4"}) {
    const progress::PlayerMigratable record =
        _player.Load(R"({"__version":)" + std::string(version) + "," + progress);
    EXPECT_EQ(record.Version, 5);
    EXPECT_EQ(record.LocationLevel, 2);
    ASSERT_EQ(record.Hangars.size(), 3u);
    EXPECT_EQ(record.Hangars[1].ItemId, Uid(2));
    EXPECT_EQ(record.Hangars[2].ItemId, Uid::Empty);
    // The hangars get new uids of their own, while their old ones live on as the items' uids.
    EXPECT_NE(record.Hangars[0].Uid, record.Hangars[1].Uid);
    EXPECT_EQ(engine::json::Write(record.Boxs), R"([{"Uid":{"_value":2},"Id":2,"TypeBox":1}])");
    EXPECT_EQ(engine::json::Write(record.BoxsQueue), R"([{"Uid":{"_value":5},"Id":3,"TypeBox":2}])");
    // Type 3 is dropped, and the amount loses its fraction.
    EXPECT_EQ(engine::json::Write(record.Currencies), R"([{"Type":0,"Value":"1500"}])");
    // The text "1,5" is read with a comma as the decimal sign and cut to 1, instead of failing the
    // whole load.
    EXPECT_EQ(record.TotalEarningSoftCurrency, "1");
    EXPECT_EQ(record.ActiveCoaches.size(), 1u);
  }
}

TEST_F(PlayerProfileSerializationTest, SaysWhatItDoesNotKnow) {
  try {
    _player.Load(R"({"__version":2,"Auras":[{"Type":5}]})");
    // Reached only if Load doesn't throw; without it the test would pass in that case.
    ADD_FAILURE() << "an aura of no kind was read";
  } catch (const std::runtime_error& error) {
    EXPECT_THAT(error.what(), HasSubstr("Not fount type 5"));
  }
}

}  // namespace
