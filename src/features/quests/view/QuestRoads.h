#pragma once

#include "engine/IDevice.h"
#include "engine/Scope.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/home/HomeSignals.h"
#include "features/quests/QuestDatabases.h"
#include "features/shop/ShopSignals.h"
#include "net/IWebSockets.h"
#include "settings/UrlSettings.h"

namespace quests {

// From a quest or an achievement to the place in the game where one gets on with it.
class QuestRoads {
 public:
  QuestRoads(engine::Scope& scope, engine::SignalBus& bus, engine::IDevice& device,
             const settings::UrlSettings& links, const AchievementsDatabase& achievements,
             content_unlocking::IGameContentUnlockedService& contents, net::IWebSockets& webSockets)
      : _scope(scope),
        _bus(bus),
        _device(device),
        _links(links),
        _achievements(achievements),
        _contents(contents),
        _webSockets(webSockets) {}

  // Leads there, or says what the player is missing. There is none to what isn't in the game yet.
  std::function<void()> ForQuest(int id) const { return Open(OfQuest(id)); }
  // Our channels have the pictures that the profile gives them. The other roads go without.
  std::string IconForQuest(int id) const { return OfQuest(id).Icon; }
  // By the counter that it is about.
  std::function<void()> ForAchievement(const std::string& eventKey) const;

 private:
  struct Road {
    std::function<void()> Go;
    std::string_view Window = "";  // must be in the game
    ui::EGameContentType Content = ui::EGameContentType::None;
    std::string Icon = "";
  };

  std::function<void()> Open(Road road) const;
  Road OfQuest(int id) const;
  Road OfAchievement(EAchievementType type) const;
  Road ToTab(home::EHudTab tab, std::string_view window,
             ui::EGameContentType content = ui::EGameContentType::None) const;
  Road ToWindow(std::string_view window, ui::EGameContentType content = ui::EGameContentType::None) const;
  Road ToShop(shop::EShopCategory category, ui::EGameContentType content = ui::EGameContentType::None) const;
  Road ToLeaderboard() const;
  template <class TSignal>
  Road ToLink(const std::string& url, const std::string& icon = "") const;
  Road ToLink(const std::string& url) const;

  engine::Scope& _scope;
  engine::SignalBus& _bus;
  engine::IDevice& _device;
  const settings::UrlSettings& _links;
  const AchievementsDatabase& _achievements;
  content_unlocking::IGameContentUnlockedService& _contents;
  net::IWebSockets& _webSockets;
};

}  // namespace quests
