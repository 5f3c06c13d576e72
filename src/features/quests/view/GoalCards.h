#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/quests/IDisplayEventStrategy.h"
#include "features/quests/inside/Goal.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/VibrationService.h"

namespace quests {

// A quest or an achievement: what to do, how far it is, and what it pays.
class QuestAchievementView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image PremiumBack{this, "premiumBack"};  // only its colour, for those with that membership
  ui::Image RewardImage{this, "rewardImage"};
  ui::Text RewardText{this, "rewardText"};
  ui::Text Description{this, "description"};
  ui::Object Progress{this, "progress"};
  ui::Image SliderProgress{this, "sliderProgress"};  // only its fill, for a bar
  ui::Text ProgressText{this, "progressText"};
  ui::Button GoButton{this, "goButton"};
  ui::Image GoImage{this, "goImage"};  // only its picture, in place of the arrow
  ui::Button ClaimButton{this, "claimButton"};
  ui::Button LockButton{this, "lockButton"};
  ui::Image LockImage{this, "lockImage"};
  ui::Text LockText{this, "lockText"};

  // Of what the card shows at the moment.
  engine::Subscriptions Listening;
};

// What quests and achievements have in common on the screen.
class GoalCards : public engine::IInitializable {
 public:
  GoalCards(engine::SignalBus& bus, IGameEventManager& counters,
            std::vector<IDisplayEventStrategy*> strategies, const ui::IconsDatabase& icons,
            economy::IHardCurrencyUseService& hardCurrency, ui::IVibrationService& vibration,
            net::IWebSockets& webSockets)
      : _bus(bus),
        _counters(counters),
        _strategies(std::move(strategies)),
        _icons(icons),
        _hardCurrency(hardCurrency),
        _vibration(vibration),
        _webSockets(webSockets) {}

  void Initialize() override;

  struct Reward {
    std::string Icon;
    std::string Text;
  };
  // The card follows the goal from now on. `claim` sends the request and returns its id. The goal may be gone
  // by then.
  void Fill(QuestAchievementView& card, const Goal& goal, const Reward& reward, std::function<void()> road,
            std::function<std::string()> claim);

 private:
  void Claim();
  void OnFailed(const net::SignalRequestEnded& claim);
  std::string GetValues(const GoalEvent& event, int value) const;

  engine::SignalBus& _bus;
  IGameEventManager& _counters;
  const std::vector<IDisplayEventStrategy*> _strategies;
  const ui::IconsDatabase& _icons;
  economy::IHardCurrencyUseService& _hardCurrency;
  ui::IVibrationService& _vibration;
  net::IWebSockets& _webSockets;
  std::function<std::string()> _pressed;  // claims the goal that the finger came down on
  std::string _request;
  engine::Subscription _end;
};

}  // namespace quests
