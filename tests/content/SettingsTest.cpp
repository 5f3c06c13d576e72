/*
 * Loads the shipped tables into one Tables object and lets Checker compare them with each other,
 * with the texts, the pictures, the skeletons and some of the game's sources. A check first calls
 * At to say which file and row it is about, and then Rule, which adds a sentence to the list of
 * faults if its condition fails. So one run collects many faults instead of stopping at the first.
 * One test expects that list to be empty for the shipped tables. The other spoils a copy of them
 * in one place at a time and expects the matching sentence.
 */
#include <gmock/gmock.h>

#include <QRegularExpression>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "engine/ContentFolder.h"
#include "engine/EnumNames.h"
#include "engine/ui/SkeletonData.h"
#include "features/ads/AdvertisementSettingsDatabase.h"
#include "features/bingo/BingoDatabases.h"
#include "features/board/HangarsSettings.h"
#include "features/board/ItemsDatabase.h"
#include "features/board/inside/BoxesSettings.h"
#include "features/bonuses/OfflineEarningDatabase.h"
#include "features/boss_fight/BossFightPlatformsDatabase.h"
#include "features/boss_fight/BossFightSettingsDatabase.h"
#include "features/boss_fight/inside/BossFightDatabases.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/CardStyles.h"
#include "features/community/inside/PromotionDatabases.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/BonuseStylesDatabase.h"
#include "features/economy/GameRewardsDatabase.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/HardCurrencyKeysDatabase.h"
#include "features/economy/IncomeSettings.h"
#include "features/economy/NuvelConversionSettingsDatabase.h"
#include "features/economy/PurchaseSettings.h"
#include "features/economy/inside/EconomySettings.h"
#include "features/events/inside/EventDatabases.h"
#include "features/gamble/SpinRewardsDatabase.h"
#include "features/gamble/inside/SpinRewardsInfoDatabase.h"
#include "features/gamble/inside/UnitGambleDatabases.h"
#include "features/gamble/view/UnitGambleInfoController.h"
#include "features/gamble/view/WheelRing.h"
#include "features/home/inside/HudTabsStylesDatabase.h"
#include "features/lootboxes/JackpotsDatabase.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/lootboxes/LootboxStyles.h"
#include "features/memberships/MembershipDatabases.h"
#include "features/memberships/view/StatusesMembershipViewDatabase.h"
#include "features/offers/OfferDatabases.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/UnitExperienceDatabase.h"
#include "features/quests/QuestDatabases.h"
#include "features/quests/inside/RewardServices.h"
#include "features/shop/InAppDatabase.h"
#include "features/shop/PhoneStore.h"
#include "features/skills/SkillVariables.h"
#include "features/skills/SkillsDatabase.h"
#include "features/streak/view/StreakStyles.h"
#include "features/tournaments/TournamentDatabases.h"
#include "features/tournaments/view/TournamentStyles.h"
#include "features/tutorial/UnitBuyTutorialSettings.h"
#include "features/tutorial/inside/TutorialBase.h"
#include "features/unit_shop/UnitShopStyles.h"
#include "features/unit_shop/inside/ShopDatabase.h"
#include "server/BlogTables.h"
#include "server/LeaderboardTables.h"
#include "server/QuestTables.h"
#include "server/StreakTables.h"
#include "server/TournamentTables.h"
#include "session/server/ConfigService.h"
#include "settings/Assets.h"
#include "settings/BuildSetting.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/AIconsDatabase.h"
#include "ui/CommonAnimationsDatabase.h"
#include "ui/IconsDatabase.h"
#include "ui/WindowNames.h"
#include "ui/localization/LocalizationData.h"

// The rules between the tables of content/settings. Reading them has shown already that every field is there.

namespace {

using economy::ECurrencyType;
using skills::ESkillStrategy;
using ui::EGameContentType;
using unit_shop::EShopItemType;

// One snapshot of the content, complete as soon as it is constructed. It can be copied, which the
// second test needs: it loads the files once and spoils a fresh copy for each case.
struct Tables {
  // Lets a table be a plain member that fills itself. It derives from the database, so its fields
  // and look-ups are used directly, as in t.Cats.Items. Copying an Asset copies the rows and
  // doesn't read the file again.
  template <class TDatabase>
  struct Asset : TDatabase {
    Asset() : TDatabase(settings::Load<TDatabase>()) {}
  };

  Asset<board::ItemsDatabase> Cats;
  Asset<board::BoxesSettings> Boxes;
  Asset<board::BoxesChances> Chances;
  Asset<board::HangarsSettings> Hangars;
  Asset<profile::UnitExperienceDatabase> Experience;
  Asset<profile::LevelsDatabase> Levels;
  Asset<profile::LevelLocationsDatabase> Locations;
  Asset<profile::LevelLocationSettingsDatabase> Looks;
  // Lies beside the pictures and not among the settings, so it is read by its path instead of
  // through Load.
  profile::PlacesDatabase Places =
      settings::ReadAsset<profile::PlacesDatabase>(engine::ContentFolder() / "pictures/places.json");
  Asset<boss_fight::BossFightSettingsDatabase> BossFight;
  Asset<boss_fight::BossFightPlatformsDatabase> Platforms;
  Asset<boss_fight::BossInfoDatabase> Bosses;
  Asset<boss_fight::BossSpriteDatabase> BossLooks;
  Asset<boss_fight::UnitsDamageDatabase> Damages;
  Asset<boss_fight::BossFightAnimationDatabase> Kicks;
  Asset<economy::IncomeSettings> Track;
  Asset<economy::DefaultParametersDatabase> Parameters;
  Asset<economy::DefaultCurrencyValuesDatabase> Balances;
  Asset<economy::HardCurrencyKeysDatabase> Keys;
  Asset<economy::NuvelConversionSettingsDatabase> Conversion;
  Asset<economy::BonuseStylesDatabase> BonusStyles;
  Asset<economy::GameplayBonusesDatabase> Bonuses;
  Asset<bonuses::OfflineEarningDatabase> OfflineEarning;
  Asset<economy::SkillPurchaseDatabase> SkillPurchases;
  Asset<economy::ScienceExchangeDatabase> SciencePacks;
  Asset<economy::GameRewardsDatabase> Rewards;
  Asset<shop::InAppDatabase> InApps;
  Asset<shop::StorePrices> StorePrices;
  Asset<memberships::StatusesDatabase> Statuses;
  Asset<memberships::StatusesMembershipDatabase> Memberships;
  Asset<memberships::StatusesMembershipViewDatabase> MembershipLooks;
  Asset<memberships::StatusGameplayBonusesDatabase> MembershipBonuses;
  Asset<offers::OfferSettingsDatabase> Offers;
  Asset<offers::DependentOffersDatabase> DependentOffers;
  Asset<skills::SkillsDatabase> Skills;
  Asset<skills::SkillsVariablesDatabase> SkillVariables;
  Asset<skills::SwitchableSkillsSettings> Switches;
  Asset<cards::CardSettingsDatabase> Cards;
  Asset<cards::CardsUpgradeDatabase> CardUpgrades;
  Asset<cards::CoachTimersDatabase> CoachTimers;
  Asset<cards::CardStyleDatabase> CardStyles;
  Asset<bingo::BingoSeasonsDatabase> BingoSeasons;
  Asset<bingo::BingoItemsDatabase> BingoItems;
  Asset<bingo::BingoItemIconsDatabase> BingoIcons;
  Asset<bingo::BingoItemStyleDatabase> BingoStyles;
  Asset<bingo::BingoItemWeightsDatabase> BingoWeights;
  Asset<bingo::BingoInfoContentDatabase> BingoHelp;
  Asset<lootboxes::LootboxSettingsDatabase> Lootboxes;
  Asset<gamble::SpinRewardsDatabase> Wheel;
  Asset<gamble::SpinRewardsInfoDatabase> WheelLooks;
  Asset<gamble::GambleOpponentNamesDatabase> Opponents;
  Asset<gamble::UnitGambleInfoDatabase> DiceHelp;
  Asset<lootboxes::LootboxesStyleDatabase> LootboxStyles;
  Asset<lootboxes::JackpotsDatabase> Jackpots;
  Asset<ui::CommonAnimationsDatabase> Animations;
  Asset<unit_shop::ShopDatabase> Shop;
  Asset<unit_shop::UnitShopStylesDatabase> Styles;
  Asset<unit_shop::UnitLevelColorDatabase> Colors;
  Asset<ads::AdvertisementSettingsDatabase> Ads;
  Asset<tutorial::UnitBuyTutorialSettings> BuyTutorial;
  Asset<tutorial::TutorialBase> Tutorials;
  Asset<quests::QuestsDatabase> Quests;
  Asset<quests::QuestsRewardsDatabase> QuestRewards;
  Asset<quests::AchievementsDatabase> AchievementRoads;
  Asset<server::QuestDaysDatabase> QuestDays;
  Asset<server::AchievementListDatabase> Achievements;
  Asset<server::BlogDatabase> Blog;
  Asset<server::StreakRewardsDatabase> Streak;
  Asset<streak::StreakStyleDatabase> StreakStyles;
  Asset<community::GameAppsAdContentDatabase> Promotion;
  Asset<session::ConfigListValue> Lists;
  Asset<tournaments::TournamentSettingsDatabase> Tournaments;
  Asset<tournaments::GroupTournamentLeaguesStyleDatabase> LeagueLooks;
  Asset<server::GroupTournamentDatabase> Rivals;
  Asset<content_unlocking::GameContentDatabase> Contents;
  Asset<home::HudTabsStylesDatabase> Tabs;
  Asset<events::EventsTypeDatabase> Events;
  Asset<events::EventsStyleDatabase> EventStyles;
  Asset<tournaments::LeaderboardSettingDatabase> Leaderboards;
  Asset<server::LeaderboardPrizesDatabase> LeaderboardPrizes;
  Asset<settings::GameSettingsDatabase> Game;
  Asset<settings::BuildSetting> Build;
  Asset<ui::IconsDatabase> Icons;
  Asset<ui::RibbonsDatabase> Ribbons;
  Asset<ui::ShopIconsDatabase> ShopIcons;
  // The texts aren't an Asset either, since they have a loader of their own.
  ui::LocalizationData Texts = ui::LoadLocalization();
};

// Keeps only a reference to the tables, so they have to live until FindFaults has returned. The
// place set by At stays in force until the next At, also across helpers: one that calls At itself
// leaves its own place behind, and the caller has to set the place again before further rules.
class Checker {
 public:
  explicit Checker(const Tables& tables) : t(tables) {}

  // Each names the file, the row and the rule.
  std::vector<std::string> FindFaults() {
    CheckCats();
    CheckBoard();
    CheckPlayerLevels();
    CheckLocations();
    CheckBossFights();
    CheckStart();
    CheckShop();
    CheckBonuses();
    CheckPurchases();
    CheckMemberships();
    CheckOffers();
    CheckSkills();
    CheckTutorials();
    CheckLootboxes();
    CheckWheel();
    CheckQuests();
    CheckBlog();
    CheckStreak();
    CheckTournaments();
    CheckCards();
    CheckBingo();
    CheckEvents();
    CheckLeaderboards();
    CheckContents();
    CheckGame();
    // Hands the list over instead of copying it. A Checker is therefore good for one run.
    return std::move(_faults);
  }

 private:
  // Where the next rules belong. Rows count from 1.
  void At(const std::string& file) { _place = file + ".json"; }
  void At(const std::string& file, const std::string& row) { _place = file + ".json, " + row; }
  // Takes the index as the loops have it, from 0, and writes it as people count: index 4 becomes
  // row 5.
  void At(const std::string& file, size_t index) { At(file, "row " + std::to_string(index + 1)); }
  // Only notes the fault and returns, so the check goes on after a broken rule. Code that would
  // then read a missing row or a null pointer needs a condition of its own. The sentence is put
  // together even if the rule holds, so its parts must be readable in either case.
  void Rule(bool holds, const std::string& rule) {
    if (!holds) _faults.push_back(_place + ": " + rule);
  }
  // The key is a pointer to a member, so one function serves tables of different row types.
  // type_identity_t keeps the wanted value out of the deduction: the member alone decides the
  // type, and the value is converted to it.
  template <class TRow, class TKey>
  void OneRowFor(const std::vector<TRow>& rows, TKey TRow::*key, const std::type_identity_t<TKey>& wanted,
                 const std::string& name) {
    const auto count =
        std::count_if(rows.begin(), rows.end(), [&](const TRow& row) { return row.*key == wanted; });
    // Fails for none and for several, and the number tells which: "0 rows for Gold instead of
    // one".
    Rule(count == 1, std::to_string(count) + " rows for " + name + " instead of one");
  }
  // Rows that are looked up by level stand in order, one for each.
  template <class TRow>
  void LevelsFrom1(const std::string& file, const std::vector<TRow>& rows, int TRow::*level, int highest) {
    // If the row of level 5 is missing in the middle, row 5 holds level 6, and each row from there
    // on is reported. A row missing at the end shifts nothing, so that is left to the comparison
    // of sizes below.
    for (size_t i = 0; i < rows.size(); ++i) {
      At(file, i);
      Rule(rows[i].*level == static_cast<int>(i) + 1, "levels go up from 1 without gaps");
    }
    At(file);
    // Longer tables are fine. If 50 levels are wanted and 49 rows exist, it names level 50, and if
    // more are missing, still only the first of them.
    Rule(static_cast<int>(rows.size()) >= highest, "has no row for level " + std::to_string(rows.size() + 1));
  }
  // Amounts are kept in hundred-thousandths of a gem. 1000 of them are 0.01, the smallest amount
  // that two decimals can show. A price or reward of 0 fails here too, so callers leave out what
  // is meant to be free.
  void Gems(const engine::Decimal& amount) {
    Rule(amount >= 1000, amount.ToString() + " are 0.00 gems, since 100,000 make one");
  }
  // Takes the path below the pictures folder without the extension. An empty name isn't skipped
  // but looked for as a file called .svg, so optional pictures need a condition at the caller.
  void Picture(const std::string& name) {
    Rule(std::filesystem::exists(engine::ContentFolder() / "pictures" / (name + ".svg")),
         "there is no picture " + name);
  }
  // Looks for the name only. Whether a picture stands behind it is checked once for the whole
  // table, in CheckContents.
  void Icon(const std::string& name) {
    Rule(t.Icons.Sprites.contains(name), "IconsDatabase.json has no " + name);
  }
  // These numbers are what it tells of, unless it does so without any.
  void Text(const std::string& key, const std::vector<int>& numbers = {}) {
    // Null if the key is unknown. The rule reports that, and the return after it keeps the loop
    // from using the pointer. The loop also has nothing to do for a text that was given no
    // numbers.
    const ui::LocalizationData::Key* text = t.Texts.Find(key);
    Rule(text, "content/texts have no " + key);
    if (!text || numbers.empty()) return;
    for (const ui::Language language : t.Texts.Languages) {
      const std::string file = "texts/" + std::string(ui::LanguageName::FindById(language)->Code) + ".json";
      // The languages are compared one by one, because a number can be right in one translation
      // and out of date in another.
      CompareNumbers(key + " in " + file, text->Get(language), language, numbers);
    }
  }
  // Complains only if the text has a number too many and also lacks one, which means that it says
  // one thing in place of another. A text that says nothing of 12, or that mentions a further
  // number beside it, passes. With 12 wanted and 10 said, the fault reads "says 10 instead of 12".
  void CompareNumbers(const std::string& name, const std::string& text, ui::Language language,
                      const std::vector<int>& numbers) {
    // Multisets, so a number that is wanted twice has to be said twice to be used up.
    std::multiset<std::string> wanted;
    for (const int number : numbers) wanted.insert(std::to_string(number));
    const std::multiset<std::string> said = NumbersIn(text, language);
    // What is in the first and not in the second. set_difference needs both in the same order,
    // which multisets keep by themselves. They hold strings, so the order is that of text, and 15
    // comes before 900.
    const auto without = [](const std::multiset<std::string>& all, const std::multiset<std::string>& others) {
      std::vector<std::string> left;
      std::set_difference(all.begin(), all.end(), others.begin(), others.end(), std::back_inserter(left));
      std::string list;
      for (const std::string& number : left) list += (list.empty() ? "" : " or ") + number;
      return list;
    };
    const std::string wrong = without(said, wanted), missing = without(wanted, said);
    Rule(wrong.empty() || missing.empty(), name + " says " + wrong + " instead of " + missing + ": " + text);
  }
  // "10, 3" are two, and "10,300" is one. What stands for {0} comes from the table anyway.
  std::multiset<std::string> NumbersIn(const std::string& text, ui::Language language) const {
    // The mark between thousands depends on the language, so it is taken from the texts
    // themselves.
    const QString comma = QString::fromStdString(t.Texts.Find("Ui.Notation.Thousands")->Get(language));
    // A placeholder such as {0} is matched as a whole, so its digit isn't taken for a number, and
    // the loop then drops it. A group counts as thousands only if exactly three digits follow the
    // mark: 10,300 is one number, but 10,3000 gives 10 and 3000. The mark is escaped because it
    // may mean something in an expression, as a point does.
    const QRegularExpression number(R"(\{\d+\}|\d+()" + QRegularExpression::escape(comma) +
                                    R"(\d{3}(?!\d))*)");
    std::multiset<std::string> numbers;
    for (const auto& match : number.globalMatch(QString::fromStdString(text))) {
      // The mark is removed, so 10,300 can be compared with the 10300 of the table.
      if (!match.captured().startsWith('{')) numbers.insert(match.captured().remove(comma).toStdString());
    }
    return numbers;
  }
  // The number of rows is the highest level only as long as levels go up from 1 without gaps.
  // CheckCats looks at that first, and CheckPlayerLevels does it for BestPlayer.
  int BestCat() const { return static_cast<int>(t.Cats.Items.size()); }
  int BestPlayer() const { return static_cast<int>(t.Levels.Levels.size()); }

  void CheckCats() {
    // At least two rows, since with a single one there is nothing to merge into.
    LevelsFrom1("ItemsDatabase", t.Cats.Items, &board::ItemVo::Level, 2);
    for (size_t i = 0; i < t.Cats.Items.size(); ++i) {
      At("ItemsDatabase", i);
      const board::ItemVo& cat = t.Cats.Items[i];
      Rule(cat.Id == cat.Level, "Id equals Level, since boxes keep the one for the other");
      Text("Unit." + cat.Name);
      Rule(cat.Parameters.Speed.amount.Sign() > 0, "a cat without speed never comes round");
      Rule(Income(cat) >= 1, "only whole coins per second count");
      Rule(cat.UpgradeLevel >= cat.Level && cat.UpgradeLevel <= BestCat(),
           "UpgradeLevel is a level to rise to");
      Rule(cat.Prices.size() == 2 && cat.Prices[0].Type == ECurrencyType::Soft &&
               cat.Prices[1].Type == ECurrencyType::Game,
           "has a soft price and then a hard one");
      Rule(Price(cat, 0) >= 100, "a soft price below 100 never grows");
      // The second part is the number of decimals, so the price goes in as a whole number.
      Gems({Price(cat, 1), 0});
      if (i > 0) {
        Rule(Price(cat, 0) > Price(t.Cats.Items[i - 1], 0), "a better cat costs more");
        // Two cats disappear in a merge, so the new one has to bring more than both. If the cat of
        // level 8 earns 30 a second, the one of level 9 must earn over 60.
        Rule(Income(cat) > Income(t.Cats.Items[i - 1]) * 2, "a merged cat earns more than the two it was");
      }
      char number[8];
      // Files have two digits: level 5 asks for cats/05, cats/05-locked and cats/05-top.
      std::snprintf(number, sizeof number, "%02d", cat.Level);
      for (const char* kind : {"", "-locked", "-top"}) Picture(std::string("cats/") + number + kind);
    }
  }
  static core::BigDecimal Income(const board::ItemVo& cat) {
    return cat.Parameters.Profit.amount * cat.Parameters.Speed.amount;
  }
  static core::BigInteger Price(const board::ItemVo& cat, size_t place) {
    // The rule about two prices may have failed already without stopping the check, so a missing
    // one counts as 0, as does one that can't be read. Both then break the rules for prices.
    if (place >= cat.Prices.size()) return 0;
    return core::BigInteger::Parse(cat.Prices[place].Value).value_or(0);
  }

  void CheckBoard() {
    LevelsFrom1("BoxesSettings", t.Boxes.Boxes, &board::BoxSettingVo::MaxLevelUnit, BestCat());
    for (size_t i = 0; i < t.Boxes.Boxes.size(); ++i) {
      At("BoxesSettings", i);
      const board::BoxSettingVo& box = t.Boxes.Boxes[i];
      // MaxLevelUnit is the best level so far, and a box never brings a better cat. In row 2 a
      // DropBox of 3 fails, while 1 and 2 pass.
      Rule(box.DropBox >= 1 && box.DropBox <= box.MaxLevelUnit, "DropBox is a level that the player had");
    }
    for (const auto type : {board::EBoxType::Simple, board::EBoxType::Store, board::EBoxType::Gold}) {
      At("BoxesChances");
      OneRowFor(t.Chances.Boxes, &board::BoxChanceVo::Type, type, engine::EnumName(type));
    }
    for (size_t i = 0; i < t.Chances.Boxes.size(); ++i) {
      At("BoxesChances", i);
      const board::BoxChanceVo& chance = t.Chances.Boxes[i];
      // The chances are floating-point numbers whose sum can miss 1 by a rounding error, so a
      // small distance is allowed.
      Rule(std::abs(chance.LowBoxChance + chance.HighBoxChance - 1) < 1e-5, "both chances together make 1");
    }

    LevelsFrom1("HangarsSettings", t.Hangars.Level, &board::HangarLevelVo::Level, BestPlayer());
    for (size_t i = 0; i < t.Hangars.Level.size(); ++i) {
      At("HangarsSettings", i);
      const board::HangarLevelVo& row = t.Hangars.Level[i];
      Rule(row.MinimalAmount >= 2, "a merge takes two hangars");
      Rule(row.MinimalAmount <= row.MaximalAmount, "MinimalAmount is above MaximalAmount");
      // The first row has none before it, and the test for 0 comes first so that the index never
      // falls below the table.
      Rule(i == 0 || row.MinimalAmount >= t.Hangars.Level[i - 1].MinimalAmount, "the board never shrinks");
    }
  }

  void CheckPlayerLevels() {
    LevelsFrom1("LevelsDatabase", t.Levels.Levels, &profile::LevelModel::Level, 2);
    for (size_t i = 0; i < t.Levels.Levels.size(); ++i) {
      At("LevelsDatabase", i);
      const engine::BigInteger& experience = t.Levels.Levels[i].Experience;
      // The first row has to be exactly 0, and each later one more than the row before. Equal
      // values fail, since the second of the two levels would be passed at once.
      Rule(i == 0 ? experience == 0 : experience > t.Levels.Levels[i - 1].Experience,
           "experience goes up from 0 at level 1");
    }
    // One row fewer than there are cats, because the best one can't be merged any further. With 50
    // cats 49 rows are enough.
    LevelsFrom1("UnitExperienceDatabase", t.Experience._unitExperiences, &profile::UnitExperience::Level,
                BestCat() - 1);
    CheckThatNoMergeLeadsOverTwoLevels();

    LevelsFrom1("IncomeSettings", t.Track.Levels, &economy::InclomeLevelPlace::Level, BestPlayer());
    // Both numbers limit the places on the track, so the smaller one counts. The test for an empty
    // table comes first, since the first row is read behind it.
    Rule(!t.Track.Levels.empty() && std::min(t.Track.Levels[0].Place, t.Track.MaxPlaces) >= 1,
         "somebody must earn the first coins");
  }
  // Whoever owns two cats of a level has merged one pair of every level below at least.
  void CheckThatNoMergeLeadsOverTwoLevels() {
    // Sums up what the merges of lower levels bring at least. The row at hand is added only after
    // its check, so the sum is what a player has before he makes that merge.
    engine::BigInteger earned = 0;
    for (const profile::UnitExperience& cat : t.Experience._unitExperiences) {
      for (size_t i = 1; i + 1 < t.Levels.Levels.size(); ++i) {
        const engine::BigInteger& next = t.Levels.Levels[i].Experience;
        // Already passed before two such cats can exist, so this gap can't be jumped over any
        // more.
        if (next <= earned) continue;
        // Names the upper of the two levels. At i = 2 the gap lies between rows 3 and 4, and the
        // fault is reported for row 4.
        At("LevelsDatabase", i + 1);
        // Whoever is still below the first threshold ends below the second if the gap is no
        // smaller than the merge. With thresholds at 100 and 160, a merge worth 60 leads from 99
        // to 159. One worth 70 would lead to 169 and past both.
        Rule(t.Levels.Levels[i + 1].Experience - next >= cat.Experience,
             "a merge of two cats of level " + std::to_string(cat.Level) + " passes two levels at once");
      }
      earned += cat.Experience;
    }
  }

  void CheckLocations() {
    const auto& locations = t.Locations.Locations;
    for (size_t i = 0; i < locations.size(); ++i) {
      const profile::LocationVo& location = locations[i];
      At("LevelLocationsDatabase", i);
      Rule(location.Id == static_cast<int>(i) + 1, "ids go up from 1 without gaps");
      // Condition is the level of a cat, so it is measured against the catalogue and not against
      // the player's levels.
      Rule(location.Condition <= BestCat(), "no cat is good enough to move here");
      Rule(location.Multiply >= 1, "a location takes no income away");
      Text("Location." + location.Name);
      if (i > 0) {
        Rule(location.Condition > locations[i - 1].Condition, "every move takes a better cat");
        Rule(location.Multiply > locations[i - 1].Multiply, "a move pays");
      }
      At("LevelLocationSettingsDatabase");
      // Joins the two tables from this side. The looks have a loop of their own below, so their
      // pictures are checked once for each row, whatever locations use them.
      OneRowFor(t.Looks.Settings, &profile::LocationSettingVo::LocationId, location.Id, location.Name);
    }
    At("LevelLocationSettingsDatabase");
    Picture(t.Looks.GamblingPlatformSprite);
    for (size_t i = 0; i < t.Looks.Settings.size(); ++i) {
      At("LevelLocationSettingsDatabase", i);
      const profile::LocationSettingVo& look = t.Looks.Settings[i];
      Picture(look.LocationSprite);
      Picture(look.LocationLockedSprite);
      Rule(t.Places.Places.contains(look.Style), "pictures/places.json has no " + look.Style);
      // The rule has reported the missing style but doesn't stop, and GetStyle needs one that
      // exists.
      if (!t.Places.Places.contains(look.Style)) continue;
      const profile::LocationStyleVo style = t.Places.GetStyle(look.Style);
      // A background comes in three files. One called meadow would need meadow, meadow-sky and
      // meadow-horizon.
      for (const char* layer : {"", "-sky", "-horizon"}) Picture(style.GameLocationBackground + layer);
      Picture(style.GameLocationHangar);
      Picture(style.GameLocationTrack);
    }
  }

  void CheckBossFights() {
    At("BossFightPlatformsDatabase");
    Picture(t.Platforms.BossPlatformSprite);
    Picture(t.Platforms.BattlePlatformSprite);
    Picture(t.Platforms.CommonPlatformSprite);
    At("BossFightSettingsDatabase");
    const boss_fight::BossFightSettingVo& fight = t.BossFight.BossFightSetting;
    Rule(fight.BattlePlatformsCount >= 1 && fight.CommonPlatformsCount >= 2, "a fight takes platforms");
    // Both are subtracted from the level that the next location takes, so the larger difference
    // gives the weaker cat. Swapped, the range of cats in CheckBoss would be empty.
    Rule(fight.MinLevelDifference >= fight.MaxLevelDifference, "MinLevelDifference is the larger one");
    Rule(fight.SoftRewardCoefficient == t.Game.GameSetting.CoinsMultiplierOnProgressReset,
         "the victory promises other coins than the next location gives");
    LevelsFrom1("UnitsDamageDatabase", t.Damages.Units, &boss_fight::UnitDamageVo::level, BestCat());
    // Starts at the second location, since nobody has to win a fight to be in the first.
    for (size_t i = 1; i < t.Locations.Locations.size(); ++i) CheckBoss(t.Locations.Locations[i]);

    At("BossFightAnimationDatabase");
    const boss_fight::BossFightAnimationDatabase& kick = t.Kicks;
    // A kick has four stages, one after the other, and in each two movements run side by side, so
    // the longer one counts. Stages of 0.3, 0.4, 0.1 and 0.1 seconds take 0.9 together and fit
    // into a DelayBetweenTicks of 1. With 0.8 the next kick would begin before this one has ended.
    Rule(std::max(kick.UnitJumpingDuration, kick.FireballAppearingDuration) +
                 std::max(kick.FireballFlyingDuration, kick.UnitJumpingDuration) +
                 std::max(kick.BossReddingDuration, kick.BossShakingDuration) +
                 std::max(kick.BossReddingDuration, kick.FireballDisappearingDuration) <=
             kick.DelayBetweenTicks,
         "a kick is longer than DelayBetweenTicks");
    Rule(kick.MinKickFrequency <= kick.KickRandom && kick.KickRandom <= kick.MaxKickFrequency,
         "KickRandom lies between MinKickFrequency and MaxKickFrequency");
    Rule(kick.ScaleCameraPosZ > 0, "the camera runs into the boss");
  }
  // The one that guards the way to this location.
  void CheckBoss(const profile::LocationVo& next) {
    const auto& bosses = t.Bosses.Bosses;
    // A boss has the id of the location before: number 1 stands on the way to location 2.
    const auto boss = std::find_if(bosses.begin(), bosses.end(),
                                   [&](const boss_fight::BossInfoVo& row) { return row.id == next.Id - 1; });
    At("BossSpriteDatabase");
    OneRowFor(t.BossLooks.BossSprites, &boss_fight::BossVo::Id, next.Id - 1, next.Name);
    At("BossInfoDatabase");
    OneRowFor(bosses, &boss_fight::BossInfoVo::id, next.Id - 1, next.Name);
    // The missing row is reported above, and what follows reads from it.
    if (boss == bosses.end()) return;
    At("BossInfoDatabase", static_cast<size_t>(boss - bosses.begin()));
    Text("Boss." + boss->bossName);
    const boss_fight::BossFightSettingVo& fight = t.BossFight.BossFightSetting;
    // The levels of the weakest and the best cat in the fight. For a location that takes level 10,
    // differences of 4 and 1 give cats from 6 to 9.
    const int least = next.Condition - fight.MinLevelDifference;
    const int best = next.Condition - fight.MaxLevelDifference;
    // The damage in a second when the player does nothing: the best cats on the battle platforms
    // and the weakest on the common ones. It is widened before multiplying, because a product of
    // two int values could overflow.
    const std::int64_t watching = std::int64_t{t.Damages.GetDamage(best)} * fight.BattlePlatformsCount +
                                  std::int64_t{t.Damages.GetDamage(least)} * fight.CommonPlatformsCount;
    Rule(least >= 1, "its fight has cats below level 1");
    // The boss has to outlast this for the whole fight. At 100 a second over 60 seconds he needs
    // more than 6000, and exactly 6000 isn't enough.
    Rule(boss->hpBoss > watching * fight.BossFightDurationTimeS, "falls to who only watches");
    for (int level = least; level < best; ++level) {
      // The level serves as an index here, so the place is the row of the better cat, one further
      // on.
      At("UnitsDamageDatabase", static_cast<size_t>(level));
      // A merge puts one cat in the place of two. If one of level 6 does 40, one of level 7 must
      // do at least 80, or the player loses damage by merging.
      Rule(t.Damages.GetDamage(level + 1) >= 2 * t.Damages.GetDamage(level),
           "a merge makes the fight weaker");
    }
  }

  // What a new game begins with.
  void CheckStart() {
    using economy::EParameterType;
    // Goes through the numbers of the enum up to its last value as known here. A parameter that is
    // added behind AdditionalHangars needs a new bound, or its missing row goes unnoticed.
    for (int type = 0; type <= static_cast<int>(EParameterType::AdditionalHangars); ++type) {
      At("DefaultParametersDatabase");
      const auto parameter = static_cast<EParameterType>(type);
      OneRowFor(t.Parameters.Parameters, &economy::DefaultParameterVo::Type, parameter,
                engine::EnumName(parameter));
    }
    for (size_t i = 0; i < t.Parameters.Parameters.size(); ++i) {
      At("DefaultParametersDatabase", i);
      const economy::DefaultParameterVo& row = t.Parameters.Parameters[i];
      // The two parameters of a lucky lap are the exception: they may begin above 1, and the
      // others have to be exactly 1.
      const bool isCrit = row.Type == EParameterType::TrackEarningCritAmount ||
                          row.Type == EParameterType::TrackEarningCritChance;
      Rule(row.Add == 0, "nothing is added before the first bonus");
      Rule(isCrit ? row.Multiply >= 1 : row.Multiply == 1, "a new game multiplies by 1, lucky laps by more");
    }
    At("DefaultCurrencyValuesDatabase");
    for (const auto type : {ECurrencyType::Soft, ECurrencyType::Science, ECurrencyType::StreakFreeze}) {
      OneRowFor(t.Balances.Values, &economy::DefaultCurrencyValueVo::CurrencyType, type,
                engine::EnumName(type));
    }
    At("HardCurrencyKeysDatabase");
    std::set<std::string> keys;
    for (const economy::HardSettingsVo& row : t.Keys.Settings) keys.insert(row.Key);
    // A set drops what it has already, so it is smaller than the table if a key comes twice. It
    // tells that there is one, but not which.
    Rule(keys.size() == t.Keys.Settings.size(), "every key stands here once");
    for (int type = 0; type <= static_cast<int>(economy::EHardCurrencyType::BHard); ++type) {
      const auto currency = static_cast<economy::EHardCurrencyType>(type);
      OneRowFor(t.Keys.Settings, &economy::HardSettingsVo::CurrencyType, currency,
                engine::EnumName(currency));
    }
    At("NuvelConversionSettingsDatabase");
    Rule(t.Conversion.Settings.NuvelPriceUpdateFrequencyMs > 0 &&
             t.Conversion.Settings.NuvelPriceUpdateRepeatDelayMs > 0,
         "without a pause the server is asked all the time");
  }

  void CheckShop() {
    // The shop has a row for each cat that can be the player's best one. The loop after this reads
    // the row's Id as that best cat.
    for (const board::ItemVo& best : t.Cats.Items) {
      At("ShopDatabase");
      OneRowFor(t.Shop.ShopItems, &unit_shop::ShopItem::Id, best.Id, best.Name);
    }
    for (size_t i = 0; i < t.Shop.ShopItems.size(); ++i) {
      At("ShopDatabase", i);
      const unit_shop::ShopItem& row = t.Shop.ShopItems[i];
      std::map<EShopItemType, int> amounts;
      std::set<int> forCoins;
      std::set<int> otherwise;
      for (const unit_shop::ItemStatus& status : row.ItemStatuses) {
        // Row 10 may offer cats 1 to 10. An 11 there would show a cat that the player hasn't made
        // yet.
        Rule(status.Id >= 1 && status.Id <= row.Id, "sells a cat that is unknown yet");
        // A type that never comes up is created as 0 when it is read below, so a row without
        // FastBuy fails like one with two of them.
        ++amounts[status.Type];
        // Sorts the cats of the row into two sets by the way they are offered. The same cat in
        // both would be listed as FastBuy or Free and at the same time in some other way, and the
        // last rule of the loop looks for that.
        const bool isForCoins = status.Type == EShopItemType::FastBuy || status.Type == EShopItemType::Free;
        (isForCoins ? forCoins : otherwise).insert(status.Id);
      }
      Rule(amounts[EShopItemType::FastBuy] == 1 && amounts[EShopItemType::Free] == 1,
           "has one FastBuy and one Free");
      Rule(std::none_of(forCoins.begin(), forCoins.end(), [&](int id) { return otherwise.contains(id); }),
           "the free and the fast-buy cat are sold for coins");
    }
    for (const auto type : {EShopItemType::ByCoin, EShopItemType::ByNuvel, EShopItemType::Free,
                            EShopItemType::Locked, EShopItemType::Closed, EShopItemType::Ads}) {
      At("UnitShopStylesDatabase");
      OneRowFor(t.Styles.styles, &unit_shop::UnitShopStyleVo::ItemType, type, engine::EnumName(type));
    }
    for (size_t i = 0; i < t.Colors.LevelColor.size(); ++i) {
      At("UnitLevelColorDatabase", i);
      // Colours are counted from 0, unlike the levels and ids of the other tables.
      Rule(t.Colors.LevelColor[i].Id == static_cast<int>(i), "ids go up from 0 without gaps");
    }
    At("AdvertisementSettingsDatabase");
    // The other types may be missing, since only the chosen one is looked up.
    OneRowFor(t.Ads.advertisementsData, &ads::AdvertisementVo::Type, t.Ads.advertisementType,
              "the type in use");
    At("UnitBuyTutorialSettings");
    // Both numbers count levels, so the cat that the tutorial points at must be no further away
    // than the shop still shows.
    Rule(t.BuyTutorial.unitOffset >= 0 && t.BuyTutorial.unitOffset <= t.Game.GameSetting.LowerCatLevelIfHide,
         "the tutorial points at a cat that the shop hides");
  }

  void CheckBonuses() {
    At("GameplayBonusesDatabase");
    const economy::GameplayBonusesVo& bonuses = t.Bonuses.Bonuses;
    // Added up in a loop of its own, because the rule can judge only the whole sum.
    float chances = 0;
    for (const economy::MewBonusTypeVo& bonus : bonuses.MewBonus.MewBonusTypes) {
      chances += bonus.Chance;
      Icon(bonus.Icon);
    }
    Rule(std::abs(chances - 1) < 1e-5, "the chances of MewBonusTypes make 1");
    for (const economy::MewBonusTypeVo& bonus : bonuses.MewBonus.MewBonusTypes) {
      // A bonus can be had in three ways, each with its own level of the same skill, and all three
      // must exist.
      for (const int level : {bonus.FreeSkillLevel, bonus.AdSkillLevel, bonus.PaidSkillLevel}) {
        Skill(bonus.SkillId, level);
      }
    }
    const economy::SpeedBonusVo& speed = bonuses.SpeedBonus;
    for (const int level :
         {speed.SpeedBonusFreeSkillLevel, speed.SpeedBonusAdSkillLevel, speed.SpeedBonusPaidSkillLevel}) {
      Skill(speed.SpeedBonusSkillId, level);
    }
    Rule(bonuses.UnitFreeUpgradeBonus.MinimalCooldownAmount <
             bonuses.UnitFreeUpgradeBonus.MaximalCooldownAmount,
         "MinimalCooldownAmount lies below MaximalCooldownAmount");
    for (const board::ItemVo& cat : t.Cats.Items) {
      // The offered level is kept for each cat but has to agree with the common step. With a step
      // of 4 and 50 cats, level 10 rises to 14, while level 48 ends at 50 because there is nothing
      // beyond.
      Rule(cat.UpgradeLevel ==
               std::min(cat.Level + bonuses.UnitFreeUpgradeBonus.FreeLevelUpgradeAmount, BestCat()),
           "FreeLevelUpgradeAmount makes something else of " + cat.Name);
    }
    Rule(bonuses.ShopFreeBonus.Cooldown > 0, "free cats take a while");
    Text("Ui.SpeedBoost.Text", PercentsOf(speed.SpeedBonusSkillId));
    At("OfflineEarningDatabase");
    const bonuses::OfflineEarningVo& absence = t.OfflineEarning.OfflineEarningVo;
    Rule(absence.MinOfflineTime > 0 && absence.MinOfflineTime <= 100, "a player meets it on his first day");
    Rule(absence.MaxOfflineTime > absence.MinOfflineTime, "the longest absence is longer than the shortest");
    Rule(absence.MultiplyAds > 1 && absence.MultiplyHard > 1, "who pays gets more");
    // The time is in seconds and the text speaks of hours: 28800 becomes 8. Parts of an hour are
    // cut off.
    Text("Ui.OfflineEarning.Text", {static_cast<int>(absence.MaxOfflineTime / 3600)});
    At("BonuseStylesDatabase");
    // Takes its list from the parameters of a new game, for which CheckStart demands the full
    // enum. A new parameter therefore needs a style and a title too.
    for (const economy::DefaultParameterVo& parameter : t.Parameters.Parameters) {
      OneRowFor(t.BonusStyles.CardBonuseStyles, &economy::CardBonuseVo::Type, parameter.Type,
                engine::EnumName(parameter.Type));
      Text("Ui.ActiveBonuses." + engine::EnumName(parameter.Type) + ".Title");
    }
    for (const economy::CardBonuseVo& style : t.BonusStyles.CardBonuseStyles) Icon(style.SkillIconKey);
  }

  void CheckPurchases() {
    const economy::GameplayBonusesVo& bonuses = t.Bonuses.Bonuses;
    // The prices that the screens show come from other tables than the one that is charged. Each
    // pair names the key of a purchase and the price shown for it, and the two have to agree.
    const std::pair<const char*, std::int64_t> skills[] = {
        {"speedboost", bonuses.SpeedBonus.Price},
        {"freeupgrade", bonuses.UnitFreeUpgradeBonus.Price},
        {"mewbonus", bonuses.MewBonus.Price},
        {"offlineearning", t.OfflineEarning.OfflineEarningVo.HardCost}};
    At("SkillPurchaseDatabase");
    for (const auto& [key, price] : skills) {
      const economy::SkillPurchaseVo* row = t.SkillPurchases.Find(key);
      // The pointer is tested first, so a missing key is reported with the same sentence as a
      // wrong price.
      Rule(row && row->Price == price, std::string("the game shows another price for ") + key);
    }
    Rule(t.SkillPurchases.Find("shop"), "cats need the key shop");
    for (const economy::SkillPurchaseVo& row : t.SkillPurchases.SkillPurchases) {
      // The row for the shop is left out. The gem prices of cats stand in the catalogue, where
      // CheckCats looks at them.
      if (row.Type != economy::ESkillPurchaseType::Shop) Gems(row.Price);
    }
    for (size_t i = 0; i < t.SciencePacks.ScienceExchanges.size(); ++i) {
      At("ScienceExchangeDatabase", i);
      const economy::ScienceExchangeVo& pack = t.SciencePacks.ScienceExchanges[i];
      // Find stops at the first row with the key. If it returns another address than that of this
      // row, the key came before, and this row could never be bought.
      Rule(t.SciencePacks.Find(pack.Key) == &pack, "an earlier row has this key");
      Gems(pack.Price);
      ShopIcon(pack.Icon);
    }
    for (size_t i = 0; i < t.Rewards.GameRewards.size(); ++i) {
      At("GameRewardsDatabase", i);
      const economy::GameRewardsVo& reward = t.Rewards.GameRewards[i];
      Rule(reward.Id > 0 && (i == 0 || reward.Id > t.Rewards.GameRewards[i - 1].Id), "ids go up");
      Skill(reward.SkillId, reward.SkillLevel);
    }
    for (size_t i = 0; i < t.InApps.Items.size(); ++i) {
      At("InAppDatabase", i);
      const shop::InAppItem& pack = t.InApps.Items[i];
      ShopIcon(pack.Icon);
      Rule(t.StorePrices.Prices.contains(pack.ProductId), "StorePrices.json has no " + pack.ProductId);
      // Follows a purchase to its end: the pack names a reward, the reward a skill with a level,
      // and the variables of that skill the currency. A wrong number at any step would sell
      // something other than gems.
      const economy::RewardSkillInfo skill = t.Rewards.GetSkillInfo(pack.RewardId);
      const auto gems =
          t.SkillVariables.Get<skills::CurrencyAccrualVariables>(skill.SkillId, skill.SkillLevel);
      Rule(gems.CurrencyType == ECurrencyType::Game, "brings no gems");
    }
    for (size_t i = 0; i < t.InApps.Products.size(); ++i) {
      At("InAppDatabase", i);
      const std::string& product = t.InApps.Products[i].ProductId;
      Rule(t.StorePrices.Prices.contains(product), "StorePrices.json has no " + product);
    }
  }
  // Compares the names only. The pictures behind them are checked in CheckContents, where the
  // whole table is walked.
  void ShopIcon(const std::string& name) {
    const auto& icons = t.ShopIcons.Icons;
    Rule(std::any_of(icons.begin(), icons.end(), [&](const ui::IconVo& icon) { return icon.Name == name; }),
         "ShopIconsDatabase.json has no " + name);
  }

  void CheckOffers() {
    using offers::EOfferType;
    At("OfferSettingsDatabase");
    // Keys that the code asks for by name, except for the last, which comes from the table of
    // advertisements.
    for (const std::string& key :
         {std::string("additional_hangar1"), std::string("auto_merge"), std::string("offline_earning"),
          std::string("2x_income"), std::string("weekly_tournament"), t.Ads.AdsOfferName}) {
      Rule(t.Offers.Find(key), "the game asks for " + key);
    }
    for (const skills::SwitchableSkillsVo& row : t.Switches.SkillsVo) {
      // The pointer comes first, so an unknown OfferKey fails here instead of being read.
      const offers::OfferSettingsVo* offer = t.Offers.Find(row.OfferKey);
      Rule(offer && offer->Type == EOfferType::Constant, row.OfferKey + " brings a switch, so it must stay");
    }
    int popups = 0;
    // Filled by CheckOfferItem with the skills that offers give for good, and read after the loop,
    // when all offers have been seen.
    std::set<int> lasting;
    for (size_t i = 0; i < t.Offers.Offers.size(); ++i) {
      const offers::OfferSettingsVo& offer = t.Offers.Offers[i];
      At("OfferSettingsDatabase", i);
      Rule(t.Offers.Find(offer.Key) == &offer, "an earlier row has this key");
      // One name is used in three ways: as an icon, as an icon with Image at its end, and in the
      // shop's own table. For an offer called Hangar these would be Hangar, HangarImage and Hangar
      // again.
      Icon(offer.Icon);
      Icon(offer.Icon + "Image");
      ShopIcon(offer.Icon);
      // Collecting the numbers follows rewards and skills, and such a look-up can throw. Inside
      // Found it becomes a fault of this offer, and the rules below still run.
      Found([&] {
        const std::vector<int> numbers = NumbersOf(offer);
        Text(offer.NameKey, numbers);
        if (!offer.DescriptionKey.empty()) Text(offer.DescriptionKey, numbers);
      });
      Rule(t.Ribbons.Sprites.contains(offer.RibbonStyleKey), "RibbonsDatabase.json has no such ribbon");
      // Holds in both directions: a temporary offer needs a duration, and any other type must not
      // have one.
      Rule((offer.Type == EOfferType::Temporary) == (offer.Duration > 0),
           "only a temporary offer has an end");
      Rule(!offer.SidebarSettings.IsSidebarButtonTimer || offer.Duration > 0, "there is no time to show");
      Rule(std::any_of(t.InApps.Products.begin(), t.InApps.Products.end(),
                       [&](const shop::InAppProduct& product) { return product.ProductKey == offer.Key; }),
           "InAppDatabase.json doesn't sell it");
      // The result isn't needed. The call is there for its exception if the key is missing.
      if (offer.IsDependent) Found([&] { t.DependentOffers.GetByKey(offer.Key); });
      if (offer.Conditions.IsShownOnGameStart) {
        ++popups;
        // In seconds, so this is one day.
        Rule(offer.Conditions.AppearanceCooldown >= 24 * 60 * 60, "nobody wants to see it every day");
      }
      for (const offers::OfferItemVo& item : offer.Items) CheckOfferItem(item, lasting);
    }
    At("OfferSettingsDatabase");
    Rule(popups <= 1, "one offer at a start is enough");
    At("QuestsDatabase");
    const quests::QuestsDataVo& quests = t.Quests.QuestsData;
    for (const int id : {quests.AutoMergeId, quests.OfflineEarningId, quests.DoubleIncomeId}) {
      Rule(lasting.contains(id), "no offer gives skill " + std::to_string(id) + " for good");
    }
  }
  // What its texts can tell: how much more, or the income of how many hours.
  std::vector<int> NumbersOf(const offers::OfferSettingsVo& offer) const {
    std::vector<int> numbers;
    // Goes through all items, since one text may describe several. Items without hours or percents
    // add nothing, and if the list stays empty, Text only asks whether the key exists.
    for (const offers::OfferItemVo& item : offer.Items) {
      const economy::RewardSkillInfo skill = t.Rewards.GetSkillInfo(item.RewardId);
      const int id = skill.SkillId, level = skill.SkillLevel;
      if (t.Skills.Get(id, level).skillStrategy == ESkillStrategy::TimeTravelOffer) {
        numbers.push_back(t.SkillVariables.Get<skills::TimeTravelOfferVariables>(id, level).Hours);
      }
      for (const int percent : PercentsOf(id, level)) numbers.push_back(percent);
    }
    return numbers;
  }
  void CheckOfferItem(const offers::OfferItemVo& item, std::set<int>& lasting) {
    Icon(item.Icon);
    Text(item.DescriptionKey);
    Found([&] {
      const economy::RewardSkillInfo reward = t.Rewards.GetSkillInfo(item.RewardId);
      const ESkillStrategy kind = t.Skills.Get(reward.SkillId, reward.SkillLevel).skillStrategy;
      // These two kinds stay in force once they are bought. insert tells whether the skill was
      // new, so a second offer with the same skill is found, whichever of them stands first.
      if (kind == ESkillStrategy::Default || kind == ESkillStrategy::OfferAutoMerge) {
        Rule(lasting.insert(reward.SkillId).second,
             "another offer has this skill, which is in force only once");
      }
      // Kinds of skill that exist but that an offer can't hand out. A reward with one of them is a
      // valid row elsewhere, so only this rule would notice it.
      const std::set<ESkillStrategy> unpaid = {ESkillStrategy::DefaultLimited, ESkillStrategy::DropBox,
                                               ESkillStrategy::TimeTravel, ESkillStrategy::AutoMerge,
                                               ESkillStrategy::AddBingoItem};
      Rule(!unpaid.contains(kind), "offers don't pay " + engine::EnumName(kind));
      // Both have to be true or both false: an item called TimeWarp gives hours, and nothing else
      // that gives hours has another key.
      Rule((item.Key == "TimeWarp") == (kind == ESkillStrategy::TimeTravelOffer), "TimeWarp is hours");
    });
  }

  void CheckMemberships() {
    // Begins with the list of statuses and demands one row for each in two other tables. The
    // second loop then goes from the memberships to the skills, the shop and the looks.
    for (size_t i = 0; i < t.Statuses.Statuses.size(); ++i) {
      const memberships::StatusVo& status = t.Statuses.Statuses[i];
      At("StatusesDatabase", i);
      Icon(status.Icon);
      Text("Ui.Status." + status.Name);
      At("StatusesMembershipDatabase");
      OneRowFor(t.Memberships.Statuses, &memberships::StatusMembershipVo::Id, status.Id, status.Name);
      At("StatusGameplayBonusesDatabase");
      OneRowFor(t.MembershipBonuses.BonusModels, &memberships::StatusGameplayBonusVo::Id, status.Id,
                status.Name);
    }
    for (size_t i = 0; i < t.Memberships.Statuses.size(); ++i) {
      const memberships::StatusMembershipVo& row = t.Memberships.Statuses[i];
      At("StatusesMembershipDatabase", i);
      const memberships::StatusGameplayBonusVo& bonus = t.MembershipBonuses.GetById(row.Id);
      // The id of a status is at the same time the level of its skill, so a membership with id 4
      // reads level 4 of both skills.
      Percent(bonus.IncomeUnitSkillId, row.Id, row.OnlineIncome);
      Percent(bonus.OfflineEarningSkillId, row.Id, row.OfflineEarning);
      // What isn't on sale needs no texts, no product and no look. Its percents were compared
      // above all the same.
      if (!row.IsActive) continue;
      Text("Ui.Status." + row.Name, {row.Duration});
      Text("Ui.Membership." + row.Name + "Status", {row.Duration});
      if (row.Type != memberships::StatusType::WeeklySilver) {  // whose window has no such line
        Text("Ui.Membership." + row.Name + "Status.Text", {row.OnlineIncome, row.Duration});
      }
      Rule(row.Id >= 3 && row.Id <= 6, "the server counts only the statuses 3 to 6");
      Rule(row.Duration > 0, "ends at once");
      // The product in the shop has the name of the enum value as its key, so renaming the value
      // would break the link.
      const std::string key = engine::EnumName(row.Type);
      At("InAppDatabase");
      OneRowFor(t.InApps.Products, &shop::InAppProduct::ProductKey, key, key);
      At("StatusesMembershipViewDatabase");
      OneRowFor(t.MembershipLooks.Models, &memberships::StatusMembershipViewModel::Id, row.Id, row.Name);
    }
    for (size_t i = 0; i < t.MembershipLooks.Models.size(); ++i) {
      At("StatusesMembershipViewDatabase", i);
      const memberships::StatusMembershipViewModel& look = t.MembershipLooks.Models[i];
      Picture(look.StatusIcon);
      // An empty name means that this membership has no daily reward to show.
      if (!look.DailyReward.empty()) Picture(look.DailyReward);
      for (const memberships::StatusMembershipDailyRewardVo& reward : look.DailyRewardDetail) {
        Picture(reward.RewardImage);
        Text(reward.RewardText);
      }
    }
  }
  // What a table promises is what the skill does.
  void Percent(int skill, int level, int percent) {
    for (const skills::SkillVo& row : t.Skills.skills) {
      if (row.id != skill || row.level != level) continue;
      // Only the first parameter is compared, and the first row with this id and level decides. A
      // value of 0.5 stands for 50 percent. The end of the loop is reached only if no such row
      // exists.
      return Rule(row.parametersVo.at(0).value * 100 == percent, "its skill gives something else");
    }
    Rule(false, "it has no skill");
  }

  void CheckSkills() {
    // Grows with the loop, so it holds only the rows above. That is what finds a double row, and
    // what makes the levels of a skill stand in rising order.
    std::set<std::pair<int, int>> known;
    std::map<int, ESkillStrategy> strategies;
    std::map<int, std::int64_t> longest;
    std::map<int, core::Decimal> discounts;
    for (size_t i = 0; i < t.Skills.skills.size(); ++i) {
      At("SkillsDatabase", i);
      const skills::SkillVo& skill = t.Skills.skills[i];
      Rule(known.emplace(skill.id, skill.level).second, "an earlier row has this id and level");
      // emplace leaves an earlier entry alone and returns it. So the first level of a skill sets
      // the strategy, and the later ones are compared with it.
      Rule(strategies.emplace(skill.id, skill.skillStrategy).first->second == skill.skillStrategy,
           "a skill does the same kind of thing at every level");
      // Level 3 is accepted only if level 2 has been read already. A skill that starts at 2 fails.
      Rule(skill.level == 1 || known.contains({skill.id, skill.level - 1}),
           "levels go up from 1 without gaps");
      // Depends on the order of the enum: what stands up to DefaultLimited lasts. A new strategy
      // has to be put on the right side of it.
      const bool isLasting = skill.skillStrategy <= ESkillStrategy::DefaultLimited;
      // Lasting skills need at least one parameter, and the others must have none.
      Rule(isLasting != skill.parametersVo.empty(), "parameters are for skills that last");
      for (const economy::ParameterVo& parameter : skill.parametersVo) {
        Rule(parameter.type != economy::EParameterType::MapLocationIncomeEarning,
             "a new location would overwrite what it adds, and its end would take from the location's own");
        if (parameter.type != economy::EParameterType::UnitShopDiscount) continue;
        // Discounts are negative, so the smallest is the strongest one. A skill that isn't in the
        // map yet starts at 0, and in the end each has the discount of its best level.
        discounts[skill.id] = std::min(discounts[skill.id], parameter.value);
      }
      CheckVariables(skill, longest);
    }
    // Assumes that a player has the best level of every such skill at once. Discounts of -0.3 and
    // -0.25 leave 0.45 of the price.
    core::Decimal price = 1;
    for (const auto& [id, discount] : discounts) price += discount;
    At("SkillsDatabase");
    Rule(price > 0, "with all discounts together cats cost nothing");

    At("SkillsVariablesDatabase");
    // The way back: CheckVariables has found records for the skills, and this finds records that
    // no skill asks for.
    for (const skills::SkillVariablesVo& row : t.SkillVariables.variables) {
      Rule(known.contains({row.skillId, row.level}), "there is no skill " + std::to_string(row.skillId));
    }
    At("SwitchableSkillsSettings");
    OneRowFor(t.Switches.SkillsVo, &skills::SwitchableSkillsVo::Type, skills::ESwitchableSkillType::AutoMerge,
              "AutoMerge");
    for (const skills::SwitchableSkillsVo& row : t.Switches.SkillsVo) {
      Skill(row.SkillId, row.SkillLevel);
      Rule(row.Interval > 0, "an interval of 0 never ends");
    }
  }
  void CheckVariables(const skills::SkillVo& skill, std::map<int, std::int64_t>& longest) {
    switch (skill.skillStrategy) {
      case ESkillStrategy::DefaultLimited: {
        const auto time = Variables<skills::BonusDurationVariables>(skill);
        Rule(time.Duration > 0 && time.Duration <= time.MaxDuration, "it lasts, but not beyond MaxDuration");
        // The first level of a skill puts its MaxDuration into the map, and the others have to
        // repeat it. The map belongs to the caller, since it has to last from one skill to the
        // next.
        Rule(longest.emplace(skill.id, time.MaxDuration).first->second == time.MaxDuration,
             "all levels have one MaxDuration");
        return;
      }
      case ESkillStrategy::DropBox:
        Rule(engine::EnumFromName<board::EBoxType>(Variables<skills::DropBoxVariables>(skill).BoxType)
                 .has_value(),
             "there is no such box");
        return;
      case ESkillStrategy::TimeTravel:
        // The result isn't used, but the call matters: it reports a missing record and one that is
        // written differently. The same goes for the other lone calls below.
        Variables<skills::TimeTravelVariables>(skill);
        return;
      case ESkillStrategy::CurrencyAccrual: {
        const auto money = Variables<skills::CurrencyAccrualVariables>(skill);
        // The amount is wrong in the table of variables and not in that of skills, so the place
        // changes for the rule on gems. The loop in CheckSkills sets it anew for its next row.
        At("SkillsVariablesDatabase", skill.skillName + ", level " + std::to_string(skill.level));
        if (money.CurrencyType == ECurrencyType::Game) Gems(money.Amount);
        return;
      }
      case ESkillStrategy::TimeTravelOffer:
        Variables<skills::TimeTravelOfferVariables>(skill);
        return;
      case ESkillStrategy::OfferAutoMerge:
        Variables<skills::AutoMergeOfferVariables>(skill);
        return;
      case ESkillStrategy::AddLootbox:
        Reward(Variables<skills::LootboxVariables>(skill).LootBoxId);
        return;
      case ESkillStrategy::AddCard:
        Variables<skills::CardVariables>(skill);
        return;
      case ESkillStrategy::AddBingoItem:
        // The id comes out of the record and must belong to exactly one item of the bingo tables.
        OneRowFor(t.BingoItems.BingoItemVos, &bingo::BingoItemVo::Id,
                  Variables<skills::BingoNFTItemVariables>(skill).Id, "the bingo item");
        return;
      default:
        return;
    }
  }
  // The record that this skill needs, written just as the game would write it.
  template <class T>
  T Variables(const skills::SkillVo& skill) {
    for (const skills::SkillVariablesVo& row : t.SkillVariables.variables) {
      if (row.skillId != skill.id || row.level != skill.level) continue;
      // Read into the record and written again, the text must come out the same. This shows a
      // misspelt or superfluous name that reading alone might pass over, such as Box instead of
      // BoxType.
      T variables = engine::json::Read<T>(row.variables);
      Rule(engine::json::Write(variables) == row.variables,
           row.variables + " should be like " + engine::json::Write(variables));
      return variables;
    }
    Rule(false, "SkillsVariablesDatabase.json has nothing for it");
    // An empty record, so the caller can go on. Its own rules may then add faults that come only
    // from the missing row.
    return {};
  }
  // Both numbers have to match in one row. An id that exists only with other levels is reported
  // like an unknown one.
  void Skill(int id, int level) {
    const auto& rows = t.Skills.skills;
    Rule(std::any_of(rows.begin(), rows.end(),
                     [&](const auto& row) { return row.id == id && row.level == level; }),
         "SkillsDatabase.json has no skill " + std::to_string(id) + " of level " + std::to_string(level));
  }

  void CheckTutorials() {
    for (const tutorial::TutorialDataVo& row : t.Tutorials.Tutorials) {
      for (const tutorial::StepVo& step : row.Steps) {
        At("TutorialBase", row.Name + ", " + step.Name);
        Rule(step.Event.Count == 1, "the next time ends it, since a new day empties the counters");
        // Only this window shows a text for the step. Its key is put together from the two names:
        // a step Merge of a tutorial First needs First.Merge.
        if (step.Window == ui::WindowNames::TUTORIAL_GUIDE) Text(row.Name + "." + step.Name);
      }
    }
    At("GameContentDatabase");
    for (const ui::GameContentVo& content : t.Contents.Contents) {
      if (!content.TutorialName.empty()) EXPECT_NO_THROW(t.Tutorials.Get(content.TutorialName));
    }
    At("GameAppsAdContentDatabase");
    for (const community::GameAppsAdContentVo& page : t.Promotion.Adds) Picture(page.AppImage);
  }

  void CheckStreak() {
    using streak::EStreakRewardType;
    At("StreakRewardsDatabase");
    for (const auto type : {EStreakRewardType::Soft, EStreakRewardType::Income, EStreakRewardType::Status}) {
      OneRowFor(t.Streak.Rewards, &server::StreakRewardVo::Type, type, engine::EnumName(type));
    }
    for (size_t i = 0; i < t.Streak.Rewards.size(); ++i) {
      At("StreakRewardsDatabase", i);
      // The loop goes by the rewards, and the place moves to the styles and back with each of
      // them, since the two rules belong to different files.
      Rule(t.Streak.Rewards[i].EveryDays >= 1, "EveryDays is at least 1");
      At("StreakStyleDatabase");
      const EStreakRewardType type = t.Streak.Rewards[i].Type;
      OneRowFor(t.StreakStyles.RewardsData, &streak::StreakRewardStyleVo::Type, type, engine::EnumName(type));
    }
    At("StreakRewardsDatabase");
    OneRowFor(t.Memberships.Statuses, &memberships::StatusMembershipVo::Id, t.Streak.StatusId, "StatusId");
    Rule(t.Streak.SaveStreakPrice > 0, "a lost streak has its price");
    // Counted in hundred-thousandths of a gem, like the other amounts. For the text it is cut into
    // the whole gems and the first decimal: 150,000 gives 1 and 5, as in 1.5.
    Gems(t.Streak.HardReward);
    // Its digits before and behind the point.
    Text("UI.DayStreak.Reward.Hard", {t.Streak.HardReward / 100'000, t.Streak.HardReward / 10'000 % 10});
    // GetStatus can fail if the StatusId is wrong. OneRowFor has reported that above, and Found
    // keeps it from ending the whole run.
    Found([&] {
      const int days = t.Memberships.GetStatus(t.Streak.StatusId).Duration;
      Text("UI.DayStreak.Reward.Status", {days});
      Text("UI.DayStreak.StatusReward.Today", {days});
    });

    At("StreakStyleDatabase");
    for (const auto status : {streak::EStreakDayStatus::Completed, streak::EStreakDayStatus::NotCompleted,
                              streak::EStreakDayStatus::Frozen}) {
      OneRowFor(t.StreakStyles.StreakSprites, &streak::StreakStatusStyleVo::Status, status,
                engine::EnumName(status));
    }
    // The seven days as numbers from 0 to 6, each with one name.
    for (int day = 0; day < 7; ++day) {
      OneRowFor(t.StreakStyles.DayOfWeekLocalizationKeys, &streak::DayOfWeekLocalizationVo::Day,
                static_cast<streak::DayOfWeek>(day), "day " + std::to_string(day));
    }
    for (const auto& look : t.StreakStyles.StreakSprites) Picture(look.Sprite);
    for (const auto& name : t.StreakStyles.DayOfWeekLocalizationKeys) Text(name.Key);
    for (const auto& look : t.StreakStyles.RewardsData) {
      Picture(look.Sprite);
      // The text for coins isn't asked for, because that reward does without this key.
      if (look.Type != EStreakRewardType::Soft) Text(look.LocalizationKey);
    }
  }

  void CheckCards() {
    // Holds the skills that are taken. It starts with those of the mew bonuses, the switches and
    // the speed bonus, so a card collides with them as well as with an earlier card.
    std::set<int> skills;
    for (const economy::MewBonusTypeVo& bonus : t.Bonuses.Bonuses.MewBonus.MewBonusTypes) {
      skills.insert(bonus.SkillId);
    }
    for (const skills::SwitchableSkillsVo& row : t.Switches.SkillsVo) skills.insert(row.SkillId);
    skills.insert(t.Bonuses.Bonuses.SpeedBonus.SpeedBonusSkillId);
    for (size_t i = 0; i < t.Cards.CardSettingsVos.size(); ++i) {
      const cards::CardSettingsVo& card = t.Cards.CardSettingsVos[i];
      At("CardSettingsDatabase", i);
      OneRowFor(t.Cards.CardSettingsVos, &cards::CardSettingsVo::Id, card.Id, "this id");
      Rule(skills.insert(card.SkillId).second, "something else has this skill too");
      Rule(card.MaxLevel >= 2, "a card can rise");
      Rule(card.RequiredMapLevel >= 1 &&
               card.RequiredMapLevel <= static_cast<int>(t.Locations.Locations.size()),
           "there is no such location");
      Text("Card." + card.Name);
      // A card needs its skill at every level it can reach. A price is needed from level 2 on,
      // since nobody pays for the first, and a coach also needs times for each level.
      for (int level = 1; level <= card.MaxLevel; ++level) {
        Skill(card.SkillId, level);
        if (level > 1) Found([&] { t.CardUpgrades.GetPrices(level, card.Rarity); });
        if (card.Type == cards::ECardType::Coach) CheckCoachTime(card.Id, level);
      }
      CheckCardStyle(card);
    }
    for (size_t i = 1; i < t.CardUpgrades.CardUpgradeVos.size(); ++i) {
      At("CardsUpgradeDatabase", i);
      // Compares neighbours, so a row that stands out of order is found as well as one with equal
      // experience.
      Rule(t.CardUpgrades.CardUpgradeVos[i].Experience > t.CardUpgrades.CardUpgradeVos[i - 1].Experience,
           "a higher level takes more experience");
    }
  }
  void CheckCoachTime(int id, int level) {
    Found([&] {
      // The look-up throws if there is no row for this coach and level, so the rule on the times
      // is reached only with a real one.
      const cards::CoachTimersItemVo& time = t.CoachTimers.GetByLevel(id, level);
      Rule(time.ActiveTime > 0 && time.ActiveTime < 3600 && time.Cooldown > 0 && time.Cooldown < 3600,
           "a coach works and rests less than an hour");
    });
  }
  void CheckCardStyle(const cards::CardSettingsVo& card) {
    Found([&] {
      // What follows depends on this row. If it is missing, one fault is reported, and the icons
      // and texts of the card aren't looked at.
      const cards::CardStyleVo& style = t.CardStyles.GetByCardId(card.Id);
      for (const std::string& icon : {style.CardImage, style.CardImageLocked, style.SkillStyle.ImageKey,
                                      style.SkillStyle.CardSkillImageKey}) {
        Icon(icon);
      }
      for (const std::string& key :
           {style.DescriptionKey, style.SkillStyle.DescriptionKey, style.SkillStyle.ShortDescriptionKey,
            t.CardStyles.GetByRarity(card.Rarity).LocalizationKey}) {
        Text(key);
      }
    });
  }
  // The look-up's own complaint says what is missing.
  template <class TLookUp>
  void Found(TLookUp lookUp) {
    // Only std::out_of_range becomes a fault, and other exceptions go on. Whatever stands behind
    // the failing look-up in the same call is skipped, so further faults can show up once the
    // first is gone.
    try {
      lookUp();
    } catch (const std::out_of_range& error) {
      Rule(false, error.what());
    }
  }

  void CheckWheel() {
    using gamble::ESpinType;
    for (const auto type : {ESpinType::Ads, ESpinType::Hard, ESpinType::Gold}) {
      At("SpinRewardsDatabase");
      OneRowFor(t.Wheel.Settings, &gamble::SpinRewardsListVo::SpinType, type, engine::EnumName(type));
      // A spin for an advertisement costs no gems, and the rule for gem amounts would refuse its
      // price.
      if (type != ESpinType::Ads) Gems(t.Wheel.GetByType(type).SpinPrice);
      const std::vector<gamble::SpinRewardVo> prizes = t.Wheel.GetSpinRewardList(type);
      // The ring is drawn with a fixed number of segments, so the table can't have more or fewer
      // prizes.
      Rule(prizes.size() == gamble::WheelRingView::Segments, "there is a prize for each segment");
      // A Decimal adds up exactly, so the sum can be compared with 100 directly, without the small
      // distance that floating-point chances need.
      engine::Decimal chances;
      for (const gamble::SpinRewardVo& prize : prizes) {
        At("SpinRewardsDatabase", prize.Key);
        chances += prize.Chance;
        // The window of the win has an icon of its own, named after the one on the ring:
        // SpinHardCurrency needs SpinHardCurrencyWin.
        Icon(prize.Icon + "Win");
        const gamble::SpinRewardsInfoVo& look = t.WheelLooks.GetRewardInfo(prize.Icon);
        Picture(look.Image);
        Text(look.TranslationKey);
        const economy::RewardSkillInfo skill = t.Rewards.GetSkillInfo(prize.RewardId);
        CheckPrize(prize.RewardType, skill);
        // As the wheel writes it: x2, and +400%.
        if (prize.RewardType == economy::ERewardType::SpeedBoost)
          Percent(skill.SkillId, skill.SkillLevel, 100);
        // The skill behind the prize must really add 400 percent, which is a parameter value of 4.
        if (prize.RewardType == economy::ERewardType::IncomeBoost)
          Percent(skill.SkillId, skill.SkillLevel, 400);
      }
      // The loop has moved the place to single prizes, but the sum belongs to the table.
      At("SpinRewardsDatabase");
      Rule(chances == 100, "the chances of a ring are 100% together");
    }
    // Writing both lists as JSON compares each field of each prize, and their order too. Even one
    // different chance makes the texts differ.
    const auto told = [this](ESpinType type) { return engine::json::Write(t.Wheel.GetByType(type).Rewards); };
    Rule(told(ESpinType::Ads) == told(ESpinType::Hard), "a free spin wins what the simple ring shows");
    At("GambleOpponentNamesDatabase");
    Rule(!t.Opponents.Names.empty(), "somebody plays");
    for (const bingo::BingoInfoContentVo& page : t.DiceHelp.Infos) {
      At("UnitGambleInfoDatabase");
      Picture(page.InfoSprite);
      Text(page.HeaderText);
      Text(page.InfoText);
    }
  }

  void CheckPrize(economy::ERewardType type, const economy::RewardSkillInfo& reward) {
    using economy::ERewardType;
    // The kind of skill that each type of prize has to lead to. Hours on the wheel are a
    // TimeTravel, while an offer gives them as a TimeTravelOffer. A type that isn't here can't be
    // won, so a new one needs an entry.
    const std::map<ERewardType, ESkillStrategy> paid = {
        {ERewardType::Hard_Currency, ESkillStrategy::CurrencyAccrual},
        {ERewardType::Jackpot, ESkillStrategy::CurrencyAccrual},
        {ERewardType::Lootbox, ESkillStrategy::AddLootbox},
        {ERewardType::SpeedBoost, ESkillStrategy::DefaultLimited},
        {ERewardType::IncomeBoost, ESkillStrategy::DefaultLimited},
        {ERewardType::TimeWarp, ESkillStrategy::TimeTravel},
        {ERewardType::UnitsDrop, ESkillStrategy::DropBox}};
    const auto kind = paid.find(type);
    // Ends here, since without an entry there is no kind to compare with.
    if (kind == paid.end()) return Rule(false, "the wheel doesn't pay " + engine::EnumName(type));
    Found([&] {
      const skills::SkillVo& skill = t.Skills.Get(reward.SkillId, reward.SkillLevel);
      Rule(skill.skillStrategy == kind->second,
           "its RewardId brings \"" + skill.skillName + "\", not " + engine::EnumName(type));
    });
  }

  void CheckLootboxes() {
    constexpr int NamedKinds = 4;  // as many have a ribbon
    OneRowFor(t.Lootboxes.LootboxSettingsVos, &lootboxes::LootboxSettingsVo::Type,
              lootboxes::ELootboxType::FreeLootbox, "FreeLootbox");
    for (size_t i = 0; i < t.Lootboxes.LootboxSettingsVos.size(); ++i) {
      At("LootboxSettingsDatabase", i);
      const lootboxes::LootboxSettingsVo& lootbox = t.Lootboxes.LootboxSettingsVos[i];
      const bool isFree = lootbox.Type == lootboxes::ELootboxType::FreeLootbox;
      Rule(lootbox.Id == static_cast<int>(i) + 1 && lootbox.Id <= NamedKinds, "ids go up from 1 to 4");
      // Three facts that have to go together: being free, having a cooldown and being common. If a
      // paid lootbox gets a cooldown or the free one loses it, this fails.
      Rule(
          isFree == (lootbox.Cooldown > 0) && isFree == (lootbox.Rarity == lootboxes::ELootboxRarity::Common),
          "the free one alone is common and cools down");
      if (isFree) {
        Rule(lootbox.Price == 0, "the free one has no price");
      } else {
        Gems(lootbox.Price);
      }
      for (const lootboxes::NuvelRewardSettingsVo& hard : lootbox.Rewards.NuvelRewards) {
        Gems(hard.Amount);
        Rule(hard.Weight > 0, "without a weight it never comes");
      }
      const auto& cards = lootbox.Rewards.CardRewards;
      // One row of common cards with a fixed amount is enough. The other rows may depend on luck.
      Rule(std::any_of(cards.begin(), cards.end(),
                       [](const lootboxes::CardRewardSettingsVo& row) {
                         return row.Rarity == cards::ECardRarity::Common && row.ObligatoryAmount > 0;
                       }),
           "common cards are always in it");
      Text("Lootbox." + lootbox.Name);
      Found([&] {
        const lootboxes::LootboxStyleVo& style = t.LootboxStyles.GetLootboxStyle(lootbox.Id);
        for (const std::string& picture :
             {style.LeftLootboxSprite, style.RightLootboxSprite, style.LootboxSprite}) {
          Picture(picture);
        }
        // The lootboxes share one skeleton file and differ by skin and animation. The two names
        // come from the style of the lootbox and have to exist inside that file.
        const auto skeleton = settings::ReadAsset<ui::SkeletonData>(
            engine::ContentFolder() / "skeletons" / (t.Animations.LootboxAnimation.AnimationAsset + ".json"));
        Rule(skeleton.Skins.contains(style.OpenAnimationSkinName) &&
                 skeleton.Animations.contains(style.OpenAnimationName),
             "the capsule's skeleton has its skin and its animation");
      });
    }
    At("JackpotsDatabase");
    // Turns the pool of the lootboxes into the type of the other one, so that both go through the
    // same rule.
    for (const lootboxes::BingoJackpotVo& pool :
         {lootboxes::BingoJackpotVo(t.Jackpots.JackpotsVo.LootboxJackpotVo),
          t.Jackpots.JackpotsVo.BingoJackpotVo}) {
      // The amount grows in steps between two answers of the server. A step longer than the retry
      // time would never be seen, and one of 0 would have no end.
      Rule(pool.PoolUpdateFrequencyMs > 0 && pool.PoolUpdateFrequencyMs <= pool.RequestRetryTimeMs,
           "the amount takes a step before the server is asked again");
    }
  }
  // The free one comes by itself.
  void Reward(int lootbox) {
    Found([&] {
      // Called from skills, quests and tournaments alike. An id without a row is reported through
      // the look-up's exception.
      Rule(t.Lootboxes.Get(lootbox).Type == lootboxes::ELootboxType::PaidLootbox,
           "the free lootbox is no reward");
    });
  }

  void CheckQuests() {
    for (size_t i = 0; i < t.Quests.Quests.size(); ++i) {
      At("QuestsDatabase", i);
      const quests::QuestVo& quest = t.Quests.Quests[i];
      Rule(quest.QuestId == static_cast<int>(i) + 1, "ids go up from 1 without gaps");
      // Asks for an empty list first, since the first event is read right behind it.
      Rule(!quest.Events.empty() && quest.Events[0].EventCount > 0, "takes something to do");
      for (const quests::QuestEventVo& event : quest.Events) {
        Counter(event.EventKey);
        // The numbers that the text should tell depend on the event's key as well as on its count,
        // so they come from NumbersOf.
        Text(quest.LocalizationKey, NumbersOf(event.EventKey, event.EventCount));
      }
    }
    for (size_t i = 0; i < t.QuestRewards.QuestRewards.size(); ++i) {
      At("QuestsRewardsDatabase", i);
      const quests::QuestRewardVo& reward = t.QuestRewards.QuestRewards[i];
      Icon(reward.RewardIconName);
      Rule(quests::TaskRewardService::Pays(reward.RewardType),
           "quests don't pay " + engine::EnumName(reward.RewardType));
      if (reward.RewardType == economy::ERewardType::Lootbox) Reward(reward.RewardId);
      // A StatusLevel of 0 means that everybody gets the quest's reward. Other kinds are left to
      // those with a membership.
      Rule(reward.StatusLevel > 0 || reward.RewardType == economy::ERewardType::Soft_Currency ||
               reward.RewardType == economy::ERewardType::Hard_Currency,
           "common quests pay coins or gems");
    }
    for (size_t i = 0; i < t.QuestDays.Days.size(); ++i) {
      At("QuestDaysDatabase", i);
      // Begins anew each day, so a quest may come back on another one.
      std::set<int> ids;
      for (const quests::CurrentTask& task : t.QuestDays.Days[i].Tasks) {
        Rule(ids.insert(task.QuestId).second, "has a quest twice");
        OneRowFor(t.Quests.Quests, &quests::QuestVo::QuestId, task.QuestId, std::to_string(task.QuestId));
        OneRowFor(t.QuestRewards.QuestRewards, &quests::QuestRewardVo::Id, task.QuestRewardId,
                  "reward " + std::to_string(task.QuestRewardId));
        const quests::QuestRewardVo& reward = t.QuestRewards.GetQuestRewardById(task.QuestRewardId);
        // The amount stands in the day and in the reward, and for members the two have to agree.
        // For a StatusLevel of 0 they may differ.
        Rule(reward.StatusLevel == 0 || reward.RewardAmount == task.RewardAmount,
             "members are promised more");
        if (reward.RewardType == economy::ERewardType::Hard_Currency) Gems(task.RewardAmount);
        for (const quests::QuestEventVo& event : t.Quests.GetQuest(task.QuestId).Events) {
          // Compared by their beginning, so the numbered forms such as game.upgradecoach.2 are
          // found too.
          for (const char* rare : {"game.upgradecoach", "game.newunitmerge", "game.bosswin"}) {
            Rule(!event.EventKey.starts_with(rare),
                 "not every day has a card's next level, a new best cat or a boss");
          }
        }
      }
    }
    std::set<std::string> keys;
    for (size_t i = 0; i < t.Achievements.Achievements.size(); ++i) {
      At("AchievementListDatabase", i);
      const quests::Achievement& achievement = t.Achievements.Achievements[i];
      Rule(keys.insert(achievement.Key).second, "an earlier row has this key");
      for (const ui::Language language : t.Texts.Languages) {
        // Descriptions name their language by the enum value, as English or Russian, and each
        // language of the game needs exactly one.
        const std::string name = engine::EnumName(language);
        OneRowFor(achievement.Description, &quests::Translation::Language, name, name);
      }
      if (achievement.RewardType == quests::ERewardType::Hard) Gems(achievement.Reward);
      for (const quests::GameEvent& event : achievement.GameEvents) {
        // The search begins behind "game.", which has five characters, and so finds the second
        // point. game.upgradecoach.2 belongs to game.upgradecoach, and a key without a second
        // point is its own family.
        const std::string family = event.EventKey.substr(0, event.EventKey.find('.', 5));
        OneRowFor(t.AchievementRoads.Achievements, &quests::AchievementsVo::Key, family,
                  family + " in AchievementsDatabase.json");
        Counter(event.EventKey);
        for (const quests::Translation& text : achievement.Description) {
          const auto language = engine::EnumFromName<ui::Language>(text.Language);
          // A description may have languages that the texts don't. Those are left out, since the
          // mark between thousands is taken from the texts.
          if (!language || !t.Texts.HasLanguage(*language)) continue;
          CompareNumbers("the " + text.Language + " text", text.Text, *language,
                         NumbersOf(event.EventKey, event.Count));
        }
      }
    }
  }
  // Otherwise nobody ever gets there. The source has the keys whole, or without the number at their end.
  void Counter(const std::string& event) {
    // Cuts off the digits at the end: game.upgradecoach.2 becomes game.upgradecoach. with its
    // point, as the source writes it before it adds a number.
    const std::string family = event.substr(0, event.find_last_not_of("0123456789") + 1);
    // Looks for the key with its quotes, so a longer key that only contains it doesn't count.
    const auto has = [](const std::string& key) { return Counters().find('"' + key + '"') != key.npos; };
    Rule(has(event) || has(family), "the game doesn't count " + event);
  }
  static const std::string& Counters() {
    // Runs once, at the first call, and the text then stays for all checkers of this process. The
    // second test would otherwise read the files again for each of its cases.
    static const std::string source = [] {
      std::stringstream text;
      for (const char* file : {"GameEventsCollector.cpp", "AchievementsService.cpp"}) {
        text << std::ifstream(engine::ContentFolder().parent_path() / "src/features/quests/inside" / file)
                    .rdbuf();
      }
      return text.str();
    }();
    return source;
  }
  // What a text can tell of a goal: how many, from which level or place on, or how long.
  std::vector<int> NumbersOf(const std::string& event, int count) const {
    const quests::QuestsDataVo& from = t.Quests.QuestsData;
    // These two goals are about having a skill, so their texts tell its percents and not a count.
    if (event == "game.offlineearninavailable") return PercentsOf(from.OfflineEarningId);
    if (event == "game.doubleincomeavailable") return PercentsOf(from.DoubleIncomeId);
    for (const memberships::StatusMembershipVo& row : t.Memberships.Statuses) {
      // A status is named in lower case in its event: Gold becomes game.goldstatusavailable, and
      // the text tells how many days it lasts.
      const QString name = QString::fromStdString(row.Name).toLower();
      if (event == "game." + name.toStdString() + "statusavailable") return {row.Duration};
    }

    const size_t end = event.find_last_not_of("0123456789") + 1;
    const std::string family = event.substr(0, end);
    // The number at the end of the key, or 0 if there is none. In game.leagueplace.3 it is 3.
    const auto last = end < event.size() ? static_cast<size_t>(std::stoi(event.substr(end))) : 0;
    std::vector<int> numbers;
    if (family.starts_with("game.sessiontimeS")) {
      // Without a number in the key the count is in seconds, and with one it is in minutes. The
      // loop then offers each unit that fits without a rest: 900 seconds give 900 and 15, but no
      // hours. The text has to use one of them.
      const int seconds = last == 0 ? count : count * 60;
      for (const int unit : {1, 60, 60 * 60}) {
        if (seconds % unit == 0) numbers.push_back(seconds / unit);
      }
      return numbers;
    }
    // In these families the number in the key is only a position, counted from 1. What the player
    // reads is the value at that position, which the quest settings define.
    const std::map<std::string, std::vector<int>> thresholds = {
        {"game.upgradecoach.", from.CardLevels()},
        {"game.upgradeartefact.", from.CardLevels()},
        {"game.leaderboardtop.", from.LeaderboardPlaces()},
        {"game.leagueplace.", from.TournamentPlaces()}};
    const auto found = thresholds.find(family);
    // The position is checked at both ends before 1 is taken off. With levels 3, 5 and 8 a 2 at
    // the end of the key means 5.
    if (found != thresholds.end() && last > 0 && last <= found->second.size()) {
      numbers.push_back(found->second[last - 1]);
    } else if (family == "game.trackunit.level") {
      numbers.push_back(static_cast<int>(last));
    }
    // The count is told if there is no other number, or if it is more than 1. Reaching level 5
    // once gives only the 5, and doing it three times gives 5 and 3.
    if (numbers.empty() || count > 1) numbers.push_back(count);
    return numbers;
  }
  // By how much a skill changes each of its parameters.
  std::vector<int> PercentsOf(int id, int level = 1) const {
    std::vector<int> percents;
    for (const skills::SkillVo& skill : t.Skills.skills) {
      if (skill.id != id || skill.level != level) continue;
      for (const economy::ParameterVo& parameter : skill.parametersVo) {
        // A value of 1.5 becomes 150, and what is left behind the point is rounded. A skill that
        // doesn't exist gives an empty list, and then no numbers are compared.
        percents.push_back((parameter.value * 100).Round().WholePart().To<int>());
      }
    }
    return percents;
  }

  void CheckBlog() {
    At("BlogDatabase");
    // These names have their extension already, unlike those that go through Picture, which adds
    // one.
    const auto served = [this](const std::string& picture) {
      Rule(std::filesystem::exists(engine::ContentFolder() / "pictures" / picture),
           "there is no picture " + picture);
    };
    for (const server::PollQuestionVo& poll : t.Blog.Polls) {
      Text(poll.Question);
      // With exactly two or three the answers fit beside each other, so one alone is refused as
      // well as four.
      Rule(poll.Answers.size() == 2 || poll.Answers.size() == 3, "two or three answers stand side by side");
      for (const std::string& answer : poll.Answers) served(answer);
    }
    for (const community::NewsOption& post : t.Blog.News) {
      Text(post.title);
      Text(post.content);
      served(post.image);
    }
  }

  void CheckBingo() {
    constexpr int Side = 4;  // of the grid
    for (size_t i = 0; i < t.BingoSeasons.BingoSeasonsSettings.size(); ++i) {
      const bingo::BingoSeasonVo& season = t.BingoSeasons.BingoSeasonsSettings[i];
      At("BingoItemsDatabase");
      const std::vector<bingo::BingoItemVo> items = t.BingoItems.GetBingoItemsBySeason(season.SeasonId);
      // Cells count from 0 to 15, and in each season one item lies on each of them. Two items for
      // a cell fail like none.
      for (int cell = 0; cell < Side * Side; ++cell) {
        OneRowFor(items, &bingo::BingoItemVo::Index, cell,
                  "cell " + std::to_string(cell) + " of season " + std::to_string(season.SeasonId));
      }
      At("BingoSeasonsDatabase", i);
      Text("BingoSeason." + std::to_string(season.SeasonId));
      Rule(season.StartDelayMs > 0 && season.DurationMs > 0, "seasons and pauses take time");
      // A grid with a side of 4 has 8 lines, so the recipes are numbered 0 to 7, and number 8 is
      // the whole card.
      CheckRecipes(season, 2 * Side);
    }
    for (size_t i = 0; i < t.BingoItems.BingoItemVos.size(); ++i) {
      const bingo::BingoItemVo& item = t.BingoItems.BingoItemVos[i];
      At("BingoItemsDatabase", i);
      Text("BingoItem." + item.Name);
      Text(item.QuotKey);
      OneRowFor(t.BingoIcons.Icons, &bingo::BingoNFTIconVo::Id, item.Id, "the picture of " + item.Name);
      OneRowFor(t.BingoStyles.Styles, &bingo::BingoItemStyleVo::Rarity, item.Rarity,
                engine::EnumName(item.Rarity));
      const auto& weights = t.BingoWeights.SeasonWeights;
      // The weights are nested: one row for each season, and inside it one for each item. The loop
      // that follows opens the matching season and asks for the item there.
      OneRowFor(weights, &bingo::BingoItemSeasonWeightsVo::Season, item.Season, "the weights of its season");
      for (const bingo::BingoItemSeasonWeightsVo& season : weights) {
        if (season.Season == item.Season) {
          OneRowFor(season.Weights, &bingo::BingoItemWeightsVo::Id, item.Id, "the weight of " + item.Name);
        }
      }
    }
    for (const bingo::BingoNFTIconVo& icon : t.BingoIcons.Icons) Picture(icon.Icon);
    At("BingoInfoContentDatabase");
    for (const bingo::BingoInfoContentVo& page : t.BingoHelp.Infos) {
      Picture(page.InfoSprite);
      Text(page.HeaderText);
      Text(page.InfoText);
    }
  }
  // One for each line, and then that of the whole card.
  void CheckRecipes(const bingo::BingoSeasonVo& season, int lines) {
    // For each item the largest amount that any line needs. It is complete only after the lines,
    // so the jackpot has to come behind them in the table.
    std::map<int, int> mostNeeded;
    for (int index = 0; index <= lines; ++index) {
      OneRowFor(season.RecipeVos, &bingo::BingoRecipeVo::Index, index, "button " + std::to_string(index));
    }
    for (const bingo::BingoRecipeVo& recipe : season.RecipeVos) {
      // The reward is kept as text. One that can't be read counts as 0 and fails like one that is
      // too small.
      Gems(engine::Decimal::Parse(recipe.CraftReward).value_or(0));
      Rule(recipe.IsJackpot == (recipe.Index == lines), "the last button wins the jackpot");
      std::map<int, int> needed;
      for (const bingo::BingoRecipeItemVo& item : recipe.RecipeItemVos) {
        needed[item.ItemId] = item.NeededAmount;
        if (!recipe.IsJackpot) mostNeeded[item.ItemId] = std::max(mostNeeded[item.ItemId], item.NeededAmount);
      }
      // If one line needs an item once and another needs it twice, the jackpot needs it twice, and
      // not three times. The maps are compared as a whole, so an item too many fails as well as
      // one that is missing.
      if (recipe.IsJackpot) Rule(needed == mostNeeded, "the jackpot takes what every line takes");
    }
  }

  void CheckEvents() {
    for (size_t i = 0; i < t.Events.Types.size(); ++i) {
      At("EventsTypeDatabase", i);
      Picture(t.Events.Types[i].EventIcon);
      Text(t.Events.Types[i].EventName);
    }
    At("EventsStyleDatabase");
    using Style = events::EEventStyleButton;
    // The buttons of events have three states, and each needs exactly one style to be drawn with.
    for (const Style style : {Style::OpenState, Style::NotificationState, Style::ClosedState}) {
      OneRowFor(t.EventStyles.Styles, &events::EventStyleButtonVo::EventStyleButton, style,
                engine::EnumName(style));
    }
  }

  void CheckLeaderboards() {
    At("LeaderboardSettingDatabase");
    const tournaments::LeaderboardSettingVo& times = t.Leaderboards.LeaderboardSetting;
    Rule(times.SoftLeaderboardUpdateIntervalSec > 0 && times.ShareScoreIntervalSec > 0 &&
             times.HardLeaderboardUpdateIntervalSec > 0,
         "an interval of 0 asks in every frame");
    At("LeaderboardPrizesDatabase");
    const auto& shares = t.LeaderboardPrizes.HardCurrencyRewardsPercentage;
    // Read from behind, the shares must go up, so from the front they never grow. 40, 30, 30
    // passes, because equal shares are allowed.
    Rule(std::is_sorted(shares.rbegin(), shares.rend()), "a better place has no smaller share");
    // The start value 0.f makes this a sum of floats. With a plain 0 each step would be cut to a
    // whole number.
    Rule(std::accumulate(shares.begin(), shares.end(), 0.f) <= 100, "the shares are more than the whole");
  }

  void CheckTournaments() {
    using tournaments::EGroupTournamentLeagueType;
    constexpr auto lowest = EGroupTournamentLeagueType::Bronze, highest = EGroupTournamentLeagueType::Diamond;
    // Takes Diamond for the last value of the enum and Bronze for its first. The rules on climbing
    // and falling below use the same two ends.
    for (int i = 0; i <= static_cast<int>(highest); ++i) {
      const auto league = static_cast<EGroupTournamentLeagueType>(i);
      At("ConfigListValue");
      OneRowFor(t.Lists.pullTournaments, &tournaments::GroupTournamentLeagueInfoValue::league, league,
                engine::EnumName(league));
      At("GroupTournamentLeaguesStyleDatabase");
      OneRowFor(t.LeagueLooks.LeaguesStyles, &tournaments::GroupTournamentLeagueStyleVo::LeagueType, league,
                engine::EnumName(league));
    }
    for (size_t i = 0; i < t.Lists.pullTournaments.size(); ++i) {
      At("ConfigListValue", i);
      const tournaments::GroupTournamentLeagueInfoValue& league = t.Lists.pullTournaments[i];
      // A place of 0 means that there is no way in this direction. It has to be 0 in the highest
      // league and may be 0 in no other. The next rule says the same of the lowest and the way
      // down.
      Rule((league.upgradePlace == 0) == (league.league == highest),
           "all but the highest league can be left upwards");
      Rule((league.downgradePlace == 0) == (league.league == lowest),
           "all but the lowest league can be lost");
      for (const tournaments::LeaderRewardValue& reward : league.rewards) {
        At("ConfigListValue", engine::EnumName(league.league) + ", place " + std::to_string(reward.place));
        Icon("LeaderPlace" + std::to_string(reward.place));
        Rule(!reward.items.empty(), "a place without a reward has no row");
        for (const tournaments::LeaderRewardItemValue& item : reward.items) {
          const bool isHard = item.rewardType == economy::ERewardType::Hard_Currency;
          Rule(isHard || item.rewardType == economy::ERewardType::Lootbox,
               "a race pays gems and capsules, but no " + engine::EnumName(item.rewardType));
          if (isHard) Gems(item.rewardAmount);
          if (item.rewardType == economy::ERewardType::Lootbox) Reward(item.lootboxId);
          // The first item sets the kind for the place. Reading it here is always possible, since
          // the loop runs only if there is one.
          Rule(item.rewardType == reward.items[0].rewardType, "a place wins things of one kind");
          // Several lootboxes may be won together, but gems come as a single amount.
          Rule(reward.items.size() == 1 || item.rewardType == economy::ERewardType::Lootbox,
               "only capsules come together");
        }
      }
    }
    for (size_t i = 0; i < t.LeagueLooks.LeaguesStyles.size(); ++i) {
      At("GroupTournamentLeaguesStyleDatabase", i);
      const tournaments::GroupTournamentLeagueStyleVo& look = t.LeagueLooks.LeaguesStyles[i];
      for (const std::string& picture : {look.Sprite, look.GlowSprite, look.RibbonSprite}) Picture(picture);
      for (const std::string& text : {look.LocalizationKey, look.UpgradeLeagueLocalizationKey,
                                      look.SaveLeagueLocalizationKey, look.DowngradeLeagueLocalizationKey}) {
        Text(text);
      }
    }
    At("GroupTournamentDatabase");
    Rule(t.Rivals.EventSendingInterval < t.Tournaments.TournamentSettings.TimerOffsetSec,
         "the last points of a tournament arrive before the next begins");
    int rivals = 0;
    // The kinds say how many rivals of each there are, and only their sum is fixed.
    for (const server::RivalKindVo& kind : t.Rivals.Rivals) rivals += kind.Count;
    Rule(rivals == 19, "with the player they are twenty");
  }

  void CheckContents() {
    // Their buttons look at one of the two levels only.
    const std::set<EGameContentType> openedByCat = {EGameContentType::Spin, EGameContentType::Tournament};
    // These two sets pick the level that must not be 0 for such a content. The others may open by
    // either.
    const std::set<EGameContentType> openedByPlayer = {EGameContentType::Bingo, EGameContentType::Collection,
                                                       EGameContentType::Coach};
    At("GameContentDatabase");
    for (const auto type :
         {EGameContentType::MewBonus, EGameContentType::Quests, EGameContentType::Spin,
          EGameContentType::Withdrawal, EGameContentType::Tournament, EGameContentType::Referrals,
          EGameContentType::SpeedBoost, EGameContentType::CoachIntro, EGameContentType::Coach,
          EGameContentType::Collection, EGameContentType::Bingo, EGameContentType::Lootbox,
          EGameContentType::UnitGamble}) {
      OneRowFor(t.Contents.Contents, &ui::GameContentVo::Key, type, engine::EnumName(type));
    }
    Rule(t.Contents.GetGameContent(EGameContentType::Lootbox).ProfileLevel ==
             t.Contents.GetGameContent(EGameContentType::Collection).ProfileLevel,
         "lootboxes open together with the cards that are in them");
    // The text tells the level that opens the referrals, so it has to change together with the
    // table.
    Text("Ui.Quests.FriendsLocked", {t.Contents.GetGameContent(EGameContentType::Referrals).UnitLevel});
    for (size_t i = 0; i < t.Contents.Contents.size(); ++i) {
      At("GameContentDatabase", i);
      const ui::GameContentVo& content = t.Contents.Contents[i];
      Icon(content.Icon);
      Text(content.Localization);
      if (content.UnlockedShow) Text(content.Localization + ".Text");
      // Exactly one of them is 0. Both set would leave open which one counts, and none would open
      // it from the start.
      Rule((content.UnitLevel == 0) != (content.ProfileLevel == 0), "one of the two levels opens it");
      Rule(content.UnitLevel <= BestCat() && content.ProfileLevel <= BestPlayer(), "nobody gets that far");
      // Read as a condition: if the content is in the set, its UnitLevel must be set. For the
      // others the first part is true already.
      Rule(!openedByCat.contains(content.Key) || content.UnitLevel > 0, "its button reads UnitLevel");
      Rule(!openedByPlayer.contains(content.Key) || content.ProfileLevel > 0,
           "its button reads ProfileLevel");
    }

    using home::EHudTab;
    const std::set<EHudTab> tabs = {EHudTab::Quest,      EHudTab::Shop,  EHudTab::Home,
                                    EHudTab::Tournament, EHudTab::Event, EHudTab::Withdraw};
    for (size_t i = 0; i < t.Tabs.hudTabVos.size(); ++i) {
      At("HudTabsStylesDatabase", i);
      Rule(tabs.contains(t.Tabs.hudTabVos[i].HudTab), "nothing opens this tab");
      Picture(t.Tabs.hudTabVos[i].TabSprite);
      Text(t.Tabs.hudTabVos[i].tabNameKey);
    }
    At("IconsDatabase");
    // Names that the code uses itself, so no other table would reveal that one is missing.
    for (const char* name : {"NewHangar", "NewPlace", "QuestSoft", "QuestHard", "QuestRewardSoft",
                             "BoxSimple", "BoxStore", "BoxGold", "Science", "Hard", "SpinHardCurrencyWin"}) {
      Icon(name);
    }
    // Follows the names to their files. The calls of Icon elsewhere ask only for the name, and so
    // this loop completes them.
    for (const auto& [name, picture] : t.Icons.Sprites) Picture(picture);
    At("RibbonsDatabase");
    for (const auto& [name, picture] : t.Ribbons.Sprites) Picture(picture);
    std::set<std::string> names;
    for (size_t i = 0; i < t.ShopIcons.Icons.size(); ++i) {
      At("ShopIconsDatabase", i);
      Picture(t.ShopIcons.Icons[i].Sprite);
      // insert says whether the name was new. ShopIcon is content with any row of that name, so it
      // wouldn't notice a second one.
      Rule(names.insert(t.ShopIcons.Icons[i].Name).second, "an earlier row has this name");
    }
  }

  void CheckGame() {
    At("GameSettingsDatabase");
    const settings::GameSettingVo& game = t.Game.GameSetting;
    // These are the pauses between boxes and between saves, and neither may be 0.
    Rule(game.IntervalDropBoxes > 0 && game.GameSaveFrequency > 0, "an interval of 0 never ends");
    Rule(game.CoinsMultiplierOnProgressReset > 0, "a new location begins with coins");
    At("BuildSetting");
    Rule(t.Build.BuildType == settings::EBuildType::Release, "only Release hides the frame counter");
    Rule(t.Build.ConfigsDownload, "without ConfigsDownload the server's settings stay 0");
  }

  const Tables& t;
  // Put in front of each fault. It is empty until the first At.
  std::string _place;
  std::vector<std::string> _faults;
};

TEST(SettingsTest, TheShippedTablesFitTogether) {
  // The Tables and the Checker are temporary and gone before the loop's body runs. That is enough,
  // because the list is returned by value and the loop keeps it alive.
  for (const std::string& fault : Checker(Tables()).FindFaults()) ADD_FAILURE() << fault;
}

TEST(SettingsTest, WhatDoesNotFitIsNamedWithFileRowAndRule) {
  // The beginning of the expected sentence and the change that causes it. The change is a plain
  // function pointer, so the lambdas in the list can't capture anything and get their tables as an
  // argument.
  struct Case {
    std::string Fault;
    void (*Break)(Tables&);
  };
  const Tables shipped;
  // For rows missing at the end of a table, whose number depends on how many levels are shipped.
  // It is computed from the shipped tables, so these cases stay right when levels are added.
  const auto noRowFor = [](const char* file, size_t level) {
    return std::string(file) + ".json: has no row for level " + std::to_string(level);
  };
  // The other cases name fixed rows and values of the shipped content. Whoever moves or changes
  // such a row has to adapt its case, or it spoils something else than it says.
  const Case cases[] = {
      {"ItemsDatabase.json, row 5: Id equals Level", [](Tables& t) { t.Cats.Items[4].Id = 6; }},
      {"ItemsDatabase.json, row 5: levels go up from 1 without gaps",
       [](Tables& t) { t.Cats.Items.erase(t.Cats.Items.begin() + 4); }},
      {"ItemsDatabase.json, row 1: only whole coins",
       [](Tables& t) { t.Cats.Items[0].Parameters.Profit.amount = 1; }},
      {"ItemsDatabase.json, row 9: a merged cat earns more",
       [](Tables& t) { t.Cats.Items[8].Parameters = t.Cats.Items[7].Parameters; }},
      {"ItemsDatabase.json, row 1: a soft price below 100",
       [](Tables& t) { t.Cats.Items[0].Prices[0].Value = "99"; }},
      {"ItemsDatabase.json, row 3: content/texts have no Unit.Nobody",
       [](Tables& t) { t.Cats.Items[2].Name = "Nobody"; }},
      {noRowFor("BoxesSettings", shipped.Cats.Items.size()), [](Tables& t) { t.Boxes.Boxes.pop_back(); }},
      {"BoxesSettings.json, row 2: DropBox", [](Tables& t) { t.Boxes.Boxes[1].DropBox = 3; }},
      {"BoxesChances.json: 0 rows for Gold", [](Tables& t) { t.Chances.Boxes.pop_back(); }},
      {"HangarsSettings.json, row 7: the board never shrinks",
       [](Tables& t) { t.Hangars.Level[6].MinimalAmount = 2; }},
      {"LevelsDatabase.json, row 8: experience goes up",
       [](Tables& t) { t.Levels.Levels[7].Experience = t.Levels.Levels[6].Experience; }},
      {"LevelsDatabase.json, row 4: a merge of two cats of level 3 passes two levels",
       [](Tables& t) { t.Experience._unitExperiences[2].Experience = 500; }},
      {noRowFor("UnitExperienceDatabase", shipped.Cats.Items.size() - 1),
       [](Tables& t) { t.Experience._unitExperiences.resize(t.Cats.Items.size() - 2); }},
      {noRowFor("IncomeSettings", shipped.Levels.Levels.size()),
       [](Tables& t) { t.Track.Levels.pop_back(); }},
      {"LevelLocationsDatabase.json, row 3: every move",
       [](Tables& t) { t.Locations.Locations[2].Condition = 3; }},
      {"LevelLocationSettingsDatabase.json: 0 rows for Snowy Peaks",
       [](Tables& t) { t.Looks.Settings.erase(t.Looks.Settings.begin() + 3); }},
      {"LevelLocationSettingsDatabase.json, row 1: there is no picture islands/none",
       [](Tables& t) { t.Looks.Settings[0].LocationSprite = "islands/none"; }},
      {"BossFightSettingsDatabase.json: the victory promises other coins",
       [](Tables& t) { t.BossFight.BossFightSetting.SoftRewardCoefficient = 10; }},
      {"BossInfoDatabase.json: 0 rows for Cactus Desert",
       [](Tables& t) { t.Bosses.Bosses.erase(t.Bosses.Bosses.begin()); }},
      {"BossInfoDatabase.json, row 7: falls to who only watches",
       [](Tables& t) { t.Bosses.Bosses[6].hpBoss /= 2; }},
      {"UnitsDamageDatabase.json, row 9: a merge makes the fight weaker",
       [](Tables& t) { t.Damages.Units[8].damagePerSecond = 9; }},
      {"BossFightAnimationDatabase.json: a kick is longer",
       [](Tables& t) { t.Kicks.DelayBetweenTicks = 0.5F; }},
      {"DefaultParametersDatabase.json, row 1: a new game multiplies by 1",
       [](Tables& t) { t.Parameters.Parameters[0].Multiply = 0; }},
      {"DefaultCurrencyValuesDatabase.json: 0 rows for StreakFreeze",
       [](Tables& t) { t.Balances.Values.pop_back(); }},
      {"HardCurrencyKeysDatabase.json: every key", [](Tables& t) { t.Keys.Settings[1].Key = "HARD"; }},
      {"ShopDatabase.json, row 20: has one FastBuy",
       [](Tables& t) { t.Shop.ShopItems[19].ItemStatuses.clear(); }},
      {"ShopDatabase.json, row 10: sells a cat that is unknown",
       [](Tables& t) { t.Shop.ShopItems[9].ItemStatuses[0].Id = 11; }},
      {"UnitShopStylesDatabase.json: 0 rows for Ads", [](Tables& t) { t.Styles.styles.pop_back(); }},
      {"BonuseStylesDatabase.json: 0 rows for Income",
       [](Tables& t) { t.BonusStyles.CardBonuseStyles.erase(t.BonusStyles.CardBonuseStyles.begin() + 1); }},
      {"GameplayBonusesDatabase.json: IconsDatabase.json has no nothing",
       [](Tables& t) { t.Bonuses.Bonuses.MewBonus.MewBonusTypes[0].Icon = "nothing"; }},
      {"GameplayBonusesDatabase.json: SkillsDatabase.json has no skill 2 of level 4",
       [](Tables& t) { t.Bonuses.Bonuses.MewBonus.MewBonusTypes[1].PaidSkillLevel = 4; }},
      {"OfflineEarningDatabase.json: Ui.OfflineEarning.Text in texts/en.json says 8 instead of 4",
       [](Tables& t) { t.OfflineEarning.OfflineEarningVo.MaxOfflineTime = 4 * 3600; }},
      {"SkillsDatabase.json, row 3: all levels have one MaxDuration",
       [](Tables& t) { t.SkillVariables.variables[2].variables = R"({"Duration":60,"MaxDuration":60})"; }},
      {"SkillsDatabase.json, row 7: {\"Box\":1} should be like",
       [](Tables& t) { t.SkillVariables.variables[6].variables = R"({"Box":1})"; }},
      {"SkillsDatabase.json, row 1: SkillsVariablesDatabase.json has nothing",
       [](Tables& t) { t.SkillVariables.variables[0].level = 9; }},
      {"SkillsDatabase.json, row 1: a new location would overwrite",
       [](Tables& t) {
         // The type alone is changed, and the value stays, so the other rules for this skill still
         // hold.
         t.Skills.skills[0].parametersVo[0].type = economy::EParameterType::MapLocationIncomeEarning;
       }},
      {"BingoItemsDatabase.json: 0 rows for cell 15 of season 2",
       [](Tables& t) { t.BingoItems.BingoItemVos.pop_back(); }},
      {"BingoSeasonsDatabase.json, row 1: the jackpot takes what every line takes",
       [](Tables& t) {
         t.BingoSeasons.BingoSeasonsSettings[0].RecipeVos[0].RecipeItemVos[0].NeededAmount = 3;
       }},
      {"CardSettingsDatabase.json, row 2: something else has this skill",
       [](Tables& t) { t.Cards.CardSettingsVos[1].SkillId = 101; }},
      {"CardSettingsDatabase.json, row 1: [CardsUpgradeDatabase] Card upgrade with level: 10 not found",
       [](Tables& t) { t.CardUpgrades.CardUpgradeVos.pop_back(); }},
      {"CardSettingsDatabase.json, row 1: [CoachTimersDatabase] Coach timer with id: 1 and level: 1 not",
       [](Tables& t) { t.CoachTimers.CoachTimersVos.erase(t.CoachTimers.CoachTimersVos.begin()); }},
      {"CardSettingsDatabase.json, row 1: [CardStyleDatabase] Style for card id: 1 not found",
       [](Tables& t) { t.CardStyles.CardStyleVos.erase(t.CardStyles.CardStyleVos.begin()); }},
      {"LootboxSettingsDatabase.json, row 1: the free one alone",
       [](Tables& t) { t.Lootboxes.LootboxSettingsVos[0].Cooldown = 0; }},
      {"SpinRewardsDatabase.json: a free spin wins what the simple ring shows",
       [](Tables& t) { t.Wheel.Settings[0].Rewards[0].Chance = 19; }},
      {"LootboxSettingsDatabase.json, row 2: common cards",
       [](Tables& t) { t.Lootboxes.LootboxSettingsVos[1].Rewards.CardRewards.clear(); }},
      {"LootboxSettingsDatabase.json, row 4: the capsule's skeleton has its skin",
       [](Tables& t) { t.LootboxStyles.LootboxStyles[3].OpenAnimationSkinName = "plaid"; }},
      {"JackpotsDatabase.json: the amount takes a step",
       [](Tables& t) { t.Jackpots.JackpotsVo.BingoJackpotVo.PoolUpdateFrequencyMs = 0; }},
      {"GameContentDatabase.json: 0 rows for Quests",
       [](Tables& t) { t.Contents.Contents.erase(t.Contents.Contents.begin()); }},
      {"GameContentDatabase.json, row 1: one of the two levels",
       [](Tables& t) { t.Contents.Contents[0].ProfileLevel = 4; }},
      {"HudTabsStylesDatabase.json, row 1: nothing opens this tab",
       [](Tables& t) { t.Tabs.hudTabVos[0].HudTab = home::EHudTab::Arsenal; }},
      {"ShopIconsDatabase.json, row 2: there is no picture shop/none",
       [](Tables& t) { t.ShopIcons.Icons[1].Sprite = "shop/none"; }},
      {"QuestsDatabase.json, row 3: the game doesn't count game.buycat",
       [](Tables& t) { t.Quests.Quests[2].Events[0].EventKey = "game.buycat"; }},
      {"QuestsDatabase.json, row 1: Quest.1 in texts/ru.json says 10 instead of 12: ",
       [](Tables& t) { t.Quests.Quests[0].Events[0].EventCount = 12; }},
      {"QuestsDatabase.json, row 9: Quest.9 in texts/en.json says 10 instead of 15 or 900: ",
       [](Tables& t) { t.Quests.Quests[8].Events[0].EventCount = 900; }},
      {"AchievementListDatabase.json, row 2: the Russian text says 2000 instead of 300: ",
       [](Tables& t) { t.Achievements.Achievements[1].GameEvents[0].Count = 300; }},
      {"AchievementListDatabase.json, row 16: the English text says 5 instead of 4: ",
       [](Tables& t) { t.Quests.QuestsData.CardLevelUpgradeForSecondQuest = 4; }},
      {"StatusesMembershipDatabase.json, row 4: Ui.Membership.GoldStatus.Text in texts/en.json says 50 ins",
       [](Tables& t) { t.Memberships.Statuses[3].OnlineIncome = 60; }},
      {"OfferSettingsDatabase.json, row 3: Offer.Income in texts/en.json says 100 instead of 150: ",
       [](Tables& t) {
         for (skills::SkillVo& skill : t.Skills.skills) {
           // 15 with one decimal is 1.5, so the skill gives 150 percent while the text still says
           // 100. The loop has no break, so every level of the skill is changed.
           if (skill.id == t.Quests.QuestsData.DoubleIncomeId) skill.parametersVo[0].value = {15, 1};
         }
       }},
      {"StreakRewardsDatabase.json: UI.DayStreak.Reward.Status in texts/en.json says 3 instead of 4: ",
       [](Tables& t) { t.Memberships.Statuses[0].Duration = 4; }},
      {"ConfigListValue.json, Bronze, place 2: a race pays gems and capsules, but no Science",
       [](Tables& t) {
         t.Lists.pullTournaments[0].rewards[1].items[0].rewardType = economy::ERewardType::Science;
       }},
      {"AchievementListDatabase.json, row 3: 5 are 0.00 gems, since 100,000 make one",
       [](Tables& t) { t.Achievements.Achievements[2].Reward = 5; }},
      {"QuestDaysDatabase.json, row 2: not every day has",
       [](Tables& t) { t.QuestDays.Days[1].Tasks.back().QuestId = 15; }},
      {"AchievementListDatabase.json, row 1: 0 rows for",
       [](Tables& t) { t.Achievements.Achievements[0].Description.pop_back(); }},
  };
  for (const Case& broken : cases) {
    // A fresh copy, so no case sees the damage of the one before.
    Tables tables = shipped;
    broken.Break(tables);
    // The sentence has to be among the faults, but need not be the only one, since one change can
    // break several rules. Only the beginning is compared, so a case can leave out the end of a
    // long sentence.
    EXPECT_THAT(Checker(tables).FindFaults(), testing::Contains(testing::StartsWith(broken.Fault)));
  }
}

}  // namespace
