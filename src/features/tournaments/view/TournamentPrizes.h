#pragma once

#include "features/economy/NuvelUtils.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/lootboxes/LootboxStyles.h"
#include "features/tournaments/TournamentValues.h"
#include "features/tournaments/view/TournamentStyles.h"
#include "net/IWebSockets.h"
#include "ui/IconsDatabase.h"
#include "ui/localization/ILocalization.h"

namespace tournaments {

// Pictures and words for what places win.
class TournamentPrizes {
 public:
  using Items = std::vector<LeaderRewardItemValue>;

  TournamentPrizes(const ui::IconsDatabase& icons, const TournamentRewardStyleDatabase& styles,
                   const lootboxes::LootboxesStyleDatabase& lootboxStyles,
                   const lootboxes::LootboxSettingsDatabase& lootboxes, const economy::NuvelUtils& prices,
                   const ui::ILocalizationProvider& texts, const net::IWebSockets& webSockets)
      : _icons(icons),
        _styles(styles),
        _lootboxStyles(lootboxStyles),
        _lootboxes(lootboxes),
        _prices(prices),
        _texts(texts),
        _webSockets(webSockets) {}

  const std::string& Medal(int place) const { return _icons.Get("LeaderPlace" + std::to_string(place)); }

  // Of a place, as the league's record has it. There is at least one item.
  const std::string& Picture(const Items& items) const;
  engine::Decimal Amount(const Items& items) const;
  // All of it, a line each.
  std::string Text(const Items& items) const;

  // Of a reward that the player has got.
  const std::string& Picture(economy::ERewardType type, const RewardValue& reward) const;
  std::string Text(economy::ERewardType type, const RewardValue& reward) const;

 private:
  // "25 QARN": each edition has a name of its own for them.
  std::string HardText(const engine::Decimal& amount) const;
  std::string LootboxText(const std::string& screen, const RewardValue& reward) const;

  const ui::IconsDatabase& _icons;
  const TournamentRewardStyleDatabase& _styles;
  const lootboxes::LootboxesStyleDatabase& _lootboxStyles;
  const lootboxes::LootboxSettingsDatabase& _lootboxes;
  const economy::NuvelUtils& _prices;
  const ui::ILocalizationProvider& _texts;
  const net::IWebSockets& _webSockets;
};

}  // namespace tournaments
