/*
 * Translates signals from all over the game into named counters, which quests and achievements
 * then follow. Initialize sets up the table: Count adds an amount to fixed keys, CountAs derives
 * the key from the signal, and signals that need more thought have methods of their own. Most
 * additions go to the three lifetimes together. The server's list of quests also decides when a
 * new day begins, and after it the state already reached is counted again. A second, smaller
 * collector counts the opening and closing of windows for the session.
 */
#include "features/quests/inside/GameEventsCollector.h"

#include "core/PreferenceKeys.h"
#include "engine/EnumNames.h"
#include "features/account/AccountSignals.h"
#include "features/bingo/BingoSignals.h"
#include "features/board/BoardSignals.h"
#include "features/bonuses/BonusSignals.h"
#include "features/cards/CoachSignals.h"
#include "features/community/CommunitySignals.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/gamble/GambleSignals.h"
#include "features/home/HomeSignals.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/memberships/MembershipSignals.h"
#include "features/offers/OfferSignals.h"
#include "features/profile/ProfileSignals.h"
#include "features/streak/StreakSignals.h"
#include "features/unit_shop/UnitShopSignals.h"
#include "features/wallet/WalletSignals.h"
#include "ui/WindowSignals.h"
#include "ui/theme/Theme.h"

namespace quests {

namespace {

// Numbers start at 1: "game.rollspin." with 3 gives "game.rollspin.1", "game.rollspin.2" and
// "game.rollspin.3". The family has to bring its final dot.
std::vector<std::string> Numbered(const std::string& family, int count) {
  std::vector<std::string> keys;
  for (int i = 1; i <= count; ++i) keys.push_back(family + std::to_string(i));
  return keys;
}

}  // namespace

// Adds the same amount to each of the keys. The amount is a plain function pointer, so a lambda
// given for it can't capture anything. With AtOnce the counters are written once, after the last
// key; otherwise they wait for whatever saves next and are lost if the game ends before that.
template <class TSignal>
void GameEventsCollector::Count(std::vector<std::string> keys, EKept kept,
                                std::int64_t (*amount)(const TSignal&)) {
  _subscriptions +=
      _bus.Subscribe<TSignal>([this, keys = std::move(keys), kept, amount](const TSignal& signal) {
        for (const std::string& key : keys)
          _events.AddValueAllCollectors(key, static_cast<int>(amount(signal)));
        if (kept == AtOnce) _events.SaveCollectors();
      });
}

// For signals whose content decides the key. An empty key means that this one isn't counted. It
// adds 1 and doesn't save.
template <class TSignal>
void GameEventsCollector::CountAs(std::string (*key)(const TSignal&)) {
  _subscriptions += _bus.Subscribe<TSignal>([this, key](const TSignal& signal) {
    const std::string counted = key(signal);
    if (!counted.empty()) _events.AddValueAllCollectors(counted, 1);
  });
}

void GameEventsCollector::Initialize() {
  const std::vector<std::string> minutes = Numbered("game.sessiontimeS.", 3);
  // Although lifelong by type, these start from 0 with each run, so they measure minutes played in
  // one go. They are reset before anything is counted, and without telling listeners.
  for (const std::string& key : minutes) _events.ResetValueCollector(EventLifeType::PlayerLife, key);

  // Some signals feed several keys, and some have two rows: quests tell these counts apart.
  _subscriptions += _bus.Subscribe<SignalQuestsReply>(this, &GameEventsCollector::OnQuests);
  Count<unit_shop::SignalBuyUnit>({"game.buyunit"});
  // Adds the seconds of the boost, not the number of boosts: one of 120 seconds raises the counter
  // by 120.
  Count<bonuses::SignalSpeedBoost>({"game.speedboost"}, WithNextSave,
                                   [](const bonuses::SignalSpeedBoost& signal) { return signal.Seconds; });
  Count<bonuses::SignalUpgradeUnitEvent>({"game.upgradeunit"});
  Count<bonuses::SignalEarnOfflineEarnings>({"game.offlineearnings"}, AtOnce);
  Count<gamble::SignalSendSpinAnalytics>({"game.spin"});
  Count<gamble::SignalRollSpin>(Numbered("game.rollspin.", 3));
  Count<board::SignalMergeUnit>(
      {"game.mergeunit", "game.mergeunit.1", "game.mergeunit.2", "game.mergeunit.3"});
  Count<unit_shop::SignalGetFreeUnit>({"game.freeunit"});
  Count<lootboxes::SignalLootboxOpened>({"game.lootboxopen"}, AtOnce);
  // Counts cards, not signals: an amount of 5 adds 5.
  Count<lootboxes::SignalCardGet>({"game.getcard"}, AtOnce,
                                  [](const lootboxes::SignalCardGet& signal) { return signal.Amount; });
  Count<community::SignalOpenTelegram>({"game.telegramopen"}, AtOnce);
  Count<community::SignalOpenTwitter>({"game.opentwitter"}, AtOnce);
  Count<SignalEngageOmbrel>({"game.engageombrel"}, AtOnce);
  _subscriptions += _bus.Subscribe<SignalTelegramDataReply>(this, &GameEventsCollector::OnTelegramQuests);
  Count<board::SignalOpenBox>({"game.openbox"});
  Count<economy::SignalTrackIsFull>({"game.trackisfull"});
  Count<cards::SignalActivateCoach>({"game.activatecoach"}, AtOnce);
  Count<economy::SignalEarnQarn>({"game.earnqarn"}, AtOnce);
  Count<board::SignalNewUnitMerged>({"game.newunitmerge"}, AtOnce);
  Count<economy::SignalEarnScience>({"game.earnscience"}, AtOnce,
                                    [](const economy::SignalEarnScience& signal) { return signal.Value; });
  Count<tournaments::SignalOpenLeaderboardTab>({"game.openleaderboard"}, AtOnce);
  Count<ui::SignalChangeTheme>({"game.opentheme"}, AtOnce);
  Count<community::SignalOpenNews>({"game.opennews"}, AtOnce);
  Count<cards::SignalCardUpgrade>({"game.upgradecoach"}, AtOnce);
  Count<streak::SignalCompleteStreak>({"game.completestreak"}, AtOnce);
  Count<profile::SignalBossWin>(
      Numbered("game.bosswin.", 3), WithNextSave,
      [](const profile::SignalBossWin& signal) -> std::int64_t { return signal.Value; });
  // The same signal as for "game.lootboxopen". Both rows are called, and each saves.
  Count<lootboxes::SignalLootboxOpened>(Numbered("game.openchest.", 3), AtOnce);
  Count<streak::SignalGainStreak>(
      Numbered("game.gainstreak.", 4), WithNextSave,
      [](const streak::SignalGainStreak& signal) -> std::int64_t { return signal.Value; });
  _subscriptions += _bus.Subscribe<streak::SignalResetStreakAchievementsProgress>([this] {
    // Only the lifelong totals go back to 0; those of the session and the day stay.
    // ResetValueCollector tells nobody, and an achievement already reached keeps its own mark in
    // AchievementsService.
    for (const std::string& key : Numbered("game.gainstreak.", 4)) {
      _events.ResetValueCollector(EventLifeType::PlayerLife, key);
    }
  });
  Count<economy::SignalSpendQarn>({"game.spendqarn"});
  Count<economy::SignalSpeedBoostActivate>(Numbered("game.activatespeedboost.", 3));
  Count<economy::SignalSpendScience>(Numbered("game.spendscience.", 3), WithNextSave,
                                     [](const economy::SignalSpendScience& signal) { return signal.Value; });
  _subscriptions += _bus.Subscribe<cards::SignalCardsProgress>(this, &GameEventsCollector::OnCardsProgress);
  _subscriptions += _bus.Subscribe<tournaments::SignalSetUserLeaderboardPlace>(
      this, &GameEventsCollector::OnLeaderboardPlace);
  Count<bonuses::SignalMewBonusReward>({"game.mewbonus"});
  CountAs<offers::SignalOfferReadyToUse>([](const offers::SignalOfferReadyToUse& signal) -> std::string {
    using offers::EOfferType;
    switch (signal.OfferType) {
      case EOfferType::AutoMerge:
        return "game.automergeavailable";
      case EOfferType::OfflineEarning:
        // Totals are stored under the key exactly as spelled here. Another spelling would start at
        // 0, and the quests that name this one would stand still.
        return "game.offlineearninavailable";
      case EOfferType::DoubleIncome:
        return "game.doubleincomeavailable";
      default:
        // Other kinds of offers aren't counted.
        return "";
    }
  });
  Count<offers::SignalBuyQarnOrOffer>({"game.buyqarnoroffer"}, AtOnce);
  CountAs<memberships::SignalMembershipReadyToUse>(
      [](const memberships::SignalMembershipReadyToUse& signal) -> std::string {
        using memberships::StatusType;
        switch (signal.Type) {
          case StatusType::Silver:
            return "game.silverstatusavailable";
          case StatusType::Gold:
            return "game.goldstatusavailable";
          case StatusType::Platinum:
            return "game.platinumstatusavailable";
          default:
            return "";
        }
      });
  // A single line feeds the first two counters, and only the full card feeds the third.
  Count<bingo::SignalBingoLineCollect>({"game.gainbingo.1", "game.gainbingo.2"});
  Count<bingo::SignalBingoAllLinesCollect>({"game.gainbingo.3"});
  Count<account::SignalChangeNickname>({"game.changenickname"});
  Count<wallet::SignalDepositSwap>({"game.depositswap"});
  Count<wallet::SignalDepositMax>({"game.depositmax"});
  // The level follows without a dot: level 3 counts as "game.location3".
  CountAs<profile::SignalLocationClick>([](const profile::SignalLocationClick& signal) {
    return "game.location" + std::to_string(signal.LocationLevel);
  });
  Count<tournaments::SignalHardLeaderboardClicked>({"game.hardleaderboard.tab.open"});
  CountAs<cards::SignalCoachSelected>([](const cards::SignalCoachSelected& signal) {
    return "game.selectcoach" + std::to_string(signal.CardId);
  });
  CountAs<cards::SignalCoachEquiped>([](const cards::SignalCoachEquiped& signal) {
    return "game.equipcoach" + std::to_string(signal.CardId);
  });
  // Counts by card, in addition to the common "game.activatecoach" above. Card 7 raises
  // "game.activatecoach7".
  CountAs<cards::SignalCoachActivated>([](const cards::SignalCoachActivated& signal) {
    return "game.activatecoach" + std::to_string(signal.CardId);
  });
  Count<unit_shop::SignalBuyUnit>({"game.tutorialunitbuy"});
  Count<unit_shop::SignalUnitShopTutorialOpened>({"game.unitshoptutorialopened"});
  CountAs<home::SignalOpenTab>([](const home::SignalOpenTab& signal) {
    return std::string("game.hudtab.open.") + engine::EnumName(signal.HudTab);
  });
  CountAs<cards::SignalAllCardsAvailableByType>([](const cards::SignalAllCardsAvailableByType& signal) {
    // The enum's value plus one, so the type with value 0 has the counter ending in 1.
    return "game.allcardsavailablebytype." + std::to_string(static_cast<int>(signal.CardType) + 1);
  });
  CountAs<economy::SignalTrackUnit>([](const economy::SignalTrackUnit& signal) -> std::string {
    // Read before the type is looked at, so the signal needs a unit with a level even when the
    // type is None.
    const std::string level = std::to_string(signal.WorkingUnit->UnitLevel().Value);
    switch (signal.Type) {
      case economy::TrackActionType::Add:
        // A unit of level 4 put on the track counts as "game.trackunit.level4", and taking it off
        // has a counter of its own.
        return "game.trackunit.level" + level;
      case economy::TrackActionType::Remove:
        return "game.removetrackunit.level" + level;
      case economy::TrackActionType::None:
        break;
    }
    return "";
  });

  _subscriptions +=
      _bus.Subscribe<tournaments::SignalNewTournamentLeague>(this, &GameEventsCollector::OnNewLeague);

  // Seconds, in a counter that isn't reset at the start, so its lifelong total grows over all
  // runs. The numbered ones below count minutes of this run.
  _subscriptions += _timers.Every(1, [this] { _events.AddValueAllCollectors("game.sessiontimeS", 1); });
  _subscriptions += _timers.Every(60, [this, minutes] {
    for (const std::string& key : minutes) _events.AddValueAllCollectors(key, 1);
  });
}

// The server's list of quests says when their day ends. A later end means that another day has begun, and so
// does one that is a whole day earlier: the clock was ahead.
void GameEventsCollector::OnQuests(const SignalQuestsReply& reply) {
  constexpr std::int64_t DayMs = 24 * 60 * 60 * 1000;
  // A failed reply has no day to go by, so neither the counters nor the stored end are touched.
  if (!reply.Value.status.IsSuccess()) return;
  const std::int64_t later = reply.Value.EndDateMM - _data.GetLong(core::PreferenceKeys::DayEnd);
  // With an end one hour earlier, later is -3600000: the day goes on and the stored end stays. At
  // -86400000 or below, or at anything above 0, the counters of the day and the session begin
  // anew.
  if (later > 0 || later <= -DayMs) {
    // Set before the clearing, which ends with a save, so that the new end is stored along with
    // the emptied counters. Otherwise the next start could clear the same day again.
    _data.SetLong(core::PreferenceKeys::DayEnd, reply.Value.EndDateMM);
    _events.ClearAllCollectors();
  }
  // Has to come after the clearing, which would wipe what is counted here. It runs for each
  // successful reply, on the same day too.
  CountWhatIsThere();
}

// What the player has reached needn't be reached again for the day's quests. Each start asks for them, too.
void GameEventsCollector::CountWhatIsThere() {
  // Fires the signal instead of adding to the counter, so it takes the same way as a track that
  // fills up during play, through the row in Initialize. Other subscribers hear it too.
  if (!_track.HasFreePlaces()) _bus.Fire<economy::SignalTrackIsFull>();
  for (const cards::CardEntity& card : _cards.GetGroup(cards::CardMatcher::Level)) {
    // The first card that is high enough ends the search. With a threshold of 5 and cards of
    // levels 3, 6 and 8, the signal is fired once.
    if (card.Level().Value >= _quests.QuestsData.UpgradeCardLevel)
      return _bus.Fire<cards::SignalCardUpgrade>();
  }
}

void GameEventsCollector::OnCardsProgress(const cards::SignalCardsProgress& signal) {
  const std::string family =
      signal.CardType == cards::ECardType::Coach ? "game.upgradecoach." : "game.upgradeartefact.";
  int number = 0;
  for (const int level : _quests.QuestsData.CardLevels()) {
    // Raised for thresholds that are missed as well, so that the number stays tied to the position
    // in the settings.
    ++number;
    // One signal can reach several thresholds: with levels 5, 10 and 20, a card of level 12 adds
    // to the first two. A later signal for the same card adds again, so these totals show that a
    // level was reached, not how many cards did.
    if (signal.CardLevel >= level) _events.AddValueAllCollectors(family + std::to_string(number), 1);
  }
}

void GameEventsCollector::OnLeaderboardPlace(const tournaments::SignalSetUserLeaderboardPlace& signal) {
  int number = 0;
  for (const int place : _quests.QuestsData.LeaderboardPlaces()) {
    ++number;
    // A better place is a smaller number: with thresholds 100, 50 and 10, place 40 adds to the
    // first two counters.
    if (signal.UserPlace <= place)
      _events.AddValueAllCollectors("game.leaderboardtop." + std::to_string(number), 1);
  }
}

void GameEventsCollector::OnNewLeague(const tournaments::SignalNewTournamentLeague& signal) {
  const auto add = [this](const std::string& key) { _events.AddValueAllCollectors(key, 1); };
  const auto number = [](tournaments::EGroupTournamentLeagueType league) {
    return std::to_string(static_cast<int>(league) + 1);
  };
  const std::vector<int> places = _quests.QuestsData.TournamentPlaces();
  // Counted for each result, also when the league stays the same.
  add("game.getleague." + number(signal.NewLeagueType));
  if (signal.UserPlace <= places[0]) add("game.leagueplace.1");
  if (signal.UserPlace <= places[1]) add("game.leagueplace.2");
  if (signal.UserPlace == 1) {
    add("game.leagueplace.3");
    add("game.leaguefirstplaceanywhere");
    // The old league, since that is where the first place was won; the new one is where the player
    // goes next.
    add("game.leaguefirstplace." + number(signal.OldLeagueType));
  }
  // Exactly one step up: from value 2 to 3 counts, while staying, falling or skipping a league
  // doesn't.
  if (static_cast<int>(signal.NewLeagueType) == static_cast<int>(signal.OldLeagueType) + 1) {
    add("game.leagueoneup");
  }
  // With the note that this result was shown: it isn't told again.
  _events.SaveCollectors();
}

// Each reply counts them again, which no quest minds.
void GameEventsCollector::OnTelegramQuests(const SignalTelegramDataReply& reply) {
  // From the server's quest ids to the counters. Ids without an entry, such as 26, are passed over
  // below.
  static const std::map<int, const char*> counters = {{24, "game.playombrel"},
                                                      {25, "game.ombrelchannelsubscribe"},
                                                      {27, "game.endombreltutorial"},
                                                      {28, "game.joinquestbot"}};
  for (const CompletedTelegramQuests& quest : reply.Value.completedTelegramQuests) {
    const auto counter = counters.find(quest.id);
    if (counter == counters.end()) continue;
    _events.AddValueAllCollectors(counter->second, 1);
    _events.SaveCollectors();
  }
}

// Two signals, two endings: a window named "Shop" is counted as "Window.Shop.Open" and
// "Window.Shop.Close".
void WindowEventsCollector::Initialize() {
  Count<ui::SignalCloseWindow>(".Close");
  Count<ui::SignalActiveWindow>(".Open");
}

template <class TSignal>
void WindowEventsCollector::Count(std::string what) {
  // Subscribes for the Local layer only, so windows announced on other layers aren't counted.
  _subscriptions +=
      _bus.Subscribe<TSignal>(ui::EWindowLayer::Local, [this, what = std::move(what)](const TSignal& signal) {
        // Only for the session, which is never stored, so there is nothing to save here.
        _events.AddValueCollector(EventLifeType::Session,
                                  "Window." + std::string(signal.Window->Name()) + what, 1);
      });
}

}  // namespace quests
