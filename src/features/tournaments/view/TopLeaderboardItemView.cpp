/*
 * Draws one row of a group tournament from the entity it is linked to. Listen reads the place
 * once, then follows the score and the nickname through listeners. The medal, the reward and the
 * arrows start hidden, and the medal and reward appear when SetLeaderPlace is called.
 */
#include "features/tournaments/view/TopLeaderboardItemView.h"

#include <boost/crc.hpp>

#include "core/SIUtils.h"

namespace tournaments {

void TopLeaderboardItemView::Listen(GroupTournamentEntity& entity) {
  _place = entity.Place().Value;
  PlaceText.Set(std::to_string(_place));
  ClearStakes();
  ChaseText.SetActive(false);
  entity.AddScoreAddedListener(*this);
  entity.AddNicknameAddedListener(*this);
  // A score or name that the entity had before the link is passed in by hand, so the row doesn't
  // wait for a change.
  if (entity.HasScore()) OnScoreAdded(entity, entity.Score().Value);
  if (entity.HasNickname()) OnNicknameAdded(entity, entity.Nickname().Value);
}

void TopLeaderboardItemView::ClearStakes() {
  Rising.SetActive(false);
  Falling.SetActive(false);
  RewardContainer.SetActive(false);
  MedalImage.SetActive(false);
}

void TopLeaderboardItemView::SetLeaderPlace(const std::string& medal, const std::string& reward,
                                            const engine::Decimal& rewardCount) {
  MedalImage.SetActive(true);
  RewardContainer.SetActive(true);
  MedalImage.Set(medal);
  RewardImage.Set(reward);
  RewardText.Set(rewardCount.ToString());
}

void TopLeaderboardItemView::OnScoreAdded(GroupTournamentEntity&, std::int64_t value) {
  ScoreText.Set(core::SIUtils::GetValueWithSuffix(value, true));
}

// A rival is known by his cat, too, on every kind of device. The player's own comes from the tab.
void TopLeaderboardItemView::OnNicknameAdded(GroupTournamentEntity&, const std::string& value) {
  NickNameText.Set(value);
  if (IsMyPlace()) return;
  constexpr unsigned Cats = 24;
  boost::crc_32_type crc;
  crc.process_bytes(value.data(), value.size());
  // The remainder is 0 to 23, so the cats are 1 to 24. A checksum of 30 gives 6 + 1 = 7, padded to
  // "cats/07".
  const std::string cat = std::to_string(crc.checksum() % Cats + 1);
  AvatarImage.Set("cats/" + std::string(cat.size() < 2, '0') + cat);
}

}  // namespace tournaments
