/*
 * Turns a quest id or an achievement's event key into a callback that takes the player to a
 * window, a tab, a shop category or a link. OfQuest and OfAchievement choose a Road, the helpers
 * below them fill in its action and conditions, and Open makes the callback, or nullptr when there
 * is nowhere to go. Whether the window exists is settled when the callback is made, whether the
 * content is locked only when it is called. The callbacks hold this, so the object must outlive
 * them.
 */
#include "features/quests/view/QuestRoads.h"

#include "features/account/IChangeNicknameController.h"
#include "features/community/CommunitySignals.h"
#include "features/profile/CareerSignals.h"
#include "features/quests/QuestSignals.h"
#include "features/tournaments/TournamentSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace quests {

using home::EHudTab;
using shop::EShopCategory;
using ui::EGameContentType;
using namespace ui::WindowNames;

std::function<void()> QuestRoads::ForAchievement(const std::string& eventKey) const {
  // The key is cut before its second dot: "a.b.c" becomes "a.b". With one dot the search gives
  // npos and substr takes the whole key. Without a dot npos + 1 wraps to 0, the second search
  // finds nothing either, and the key again stays whole.
  const size_t number = eventKey.find('.', eventKey.find('.') + 1);
  try {
    return Open(OfAchievement(_achievements.GetAchievementData(eventKey.substr(0, number)).Type));
  } catch (const std::out_of_range& error) {
    engine::Log::Error(std::string("[QuestRoads] No road is known: ") + error.what());
    return nullptr;
  }
}

std::function<void()> QuestRoads::Open(Road road) const {
  // An empty Go means that the tables below know no place for this goal. A Window that the scope
  // lacks ends the same way, while an empty Window skips the check.
  if (!road.Go || (!road.Window.empty() && !ui::HasWindow(_scope, road.Window))) return nullptr;
  return [this, road] {
    // Asked at each call, so a road that was made while its content was locked works as soon as it
    // is unlocked. None skips the question.
    if (road.Content == EGameContentType::None || !_contents.TellIfLocked(road.Content)) road.Go();
  };
}

QuestRoads::Road QuestRoads::OfQuest(int id) const {
  switch (id) {
    case 1:
    case 4:
    case 6:
    case 9:
    case 10:
    case 12:
    case 14:
    case 17:
    case 22:
      return ToTab(EHudTab::Home, HOME);
    case 2:
      return ToWindow(SPEED_BOOST, EGameContentType::SpeedBoost);
    case 3:
      return ToWindow(UNIT_SHOP);
    case 5:
      return ToWindow(FORTUNE_WHEEL, EGameContentType::Spin);
    case 7:
    case 11:
      return ToTab(EHudTab::Shop, IN_APP, EGameContentType::Lootbox);
    case 8:
      return ToLink<community::SignalOpenTelegram>(_links.TelegramOmbrelChannel, "icons/envelope");
    case 13:
      return ToLink<community::SignalOpenTwitter>(_links.TwitterLink, "icons/globe");
    case 15:
      return ToWindow(CARDS_LIST, EGameContentType::Coach);
    case 16:
      return {[this] { _bus.Fire<profile::SignalOpenCareerSettingsTab>(); }, CAREER};
    case 18:
      return ToLeaderboard();
    case 19:
      return ToShop(EShopCategory::Qarn);
    case 20:
      return ToWindow(ANNOUNCEMENT);
    case 23:
      return ToShop(EShopCategory::Science);
    case 24:
    case 27:
      // The user's id is read while the road is made, not when the link opens, and is joined
      // straight to the link's end.
      return ToLink(_links.TelegramOmbrelGame + _webSockets.UserId());
    case 25:
      return ToLink(_links.TelegramOmbrelChannel);
    case 26:
      return ToLink<SignalEngageOmbrel>(_links.TelegramOmbrelChannel);
    case 28:
      return ToLink(_links.TirnovaQuestBot);
    default:
      // An id without a case gets an empty Go, so ForQuest returns nullptr for it.
      return {};
  }
}

QuestRoads::Road QuestRoads::OfAchievement(EAchievementType type) const {
  using Type = EAchievementType;
  switch (type) {
    case Type::TrackUnit:
    case Type::GetUnit:
      return {};
    case Type::GainStreak:
      // QuestsController answers this signal by selecting the quests tab, so no Window is asked
      // for.
      return {[this] { _bus.Fire<SignalOpenDailyQuests>(); }};
    case Type::RollSpin:
      return ToWindow(FORTUNE_WHEEL, EGameContentType::Lootbox);
    case Type::OpenChest:
      return ToShop(EShopCategory::LootBoxes, EGameContentType::Lootbox);
    case Type::ActivateSpeedBoost:
      return ToWindow(SPEED_BOOST, EGameContentType::SpeedBoost);
    case Type::BossWin:
    case Type::AllAchievements:
    case Type::MergeUnit:
    case Type::SessionTime:
      return ToTab(EHudTab::Home, HOME);
    case Type::SpendScience:
      return ToShop(EShopCategory::Science);
    case Type::LeaderboardTop:
    case Type::GetLeague:
    case Type::LeaguePlace:
    case Type::LeagueFirstPlaceAnywhere:
    case Type::LeagueFirstPlace:
    case Type::LeagueOneUp:
      return ToLeaderboard();
    case Type::GainBingo:
      return ToWindow(BINGO, EGameContentType::Bingo);
    case Type::UpgradeArtefact:
    case Type::UpgradeCoach:
    case Type::AllCardsAvailableByType:
      return ToWindow(CARDS_LIST, EGameContentType::Coach);
    case Type::BuyAutoMerge:
      return {[this] { _bus.Fire<profile::SignalOpenCareerSettingsTab>(); }, CAREER};
    case Type::GoldStatusAvailable:
    case Type::SilverStatusAvailable:
    case Type::PlatinumStatusAvailable:
      return ToShop(EShopCategory::Membership);
    case Type::OfflineIncomeAvailable:
    case Type::DoubleIncomeAvailable:
    case Type::BuyQarnOrOffer:
      return ToShop(EShopCategory::SpecialOffers);
    case Type::SpendQarn:
      return ToShop(EShopCategory::Qarn);
    case Type::ChangeNickname:
      // The controller is fetched only at the press, after Open has found its window in the scope.
      return {[this] { _scope.Get<account::IChangeNicknameController>().Open(); }, NICKNAME_CHANGE};
  }
  return {};
}

QuestRoads::Road QuestRoads::ToTab(EHudTab tab, std::string_view window, EGameContentType content) const {
  return {[this, tab] { _bus.Fire(home::SignalOpenTab{tab}); }, window, content};
}

QuestRoads::Road QuestRoads::ToWindow(std::string_view window, EGameContentType content) const {
  // The lambda keeps a view, not a copy, so the name must outlive the road, as a constant does.
  return {[this, window] { ui::OpenWindow(_bus, window); }, window, content};
}

QuestRoads::Road QuestRoads::ToShop(EShopCategory category, EGameContentType content) const {
  return {[this, category] { shop::OpenShop(_bus, category); }, IN_APP, content};
}

QuestRoads::Road QuestRoads::ToLeaderboard() const {
  return {[this] { tournaments::OpenTournament(_bus, tournaments::ETournamentTab::HardLeaderboard); },
          TOURNAMENT, EGameContentType::Tournament};
}

QuestRoads::Road QuestRoads::ToLink(const std::string& url) const {
  // The url is copied because OfQuest may pass a temporary, which is gone before the press.
  return {[this, url] { _device.OpenLink(url); }};
}

template <class TSignal>
QuestRoads::Road QuestRoads::ToLink(const std::string& url, const std::string& icon) const {
  const auto go = [this, url] {
    _bus.Fire<TSignal>();
    _device.OpenLink(url);
  };
  return {.Go = go, .Icon = icon};
}

}  // namespace quests
