/*
 * Fills single rows of the two leaderboards with a place, a name, a score and the background that
 * marks the player's own row. Both kinds of row go through SetPlace, which shows either a medal or
 * the place as text. The row for coins then writes the text again with an upper limit, and the
 * player's own row below the list is reset before it gets its values.
 */
#include "features/tournaments/view/LeaderboardRows.h"

#include "core/SIUtils.h"
#include "core/StringExtensions.h"

namespace tournaments {

namespace {

std::string PlaceUpTo(int maxPlace, int place) { return place > maxPlace ? "999+" : PlaceText(place); }
std::string ScoreText(const std::string& score) {
  return core::SIUtils::GetValueWithSuffix(core::ToBigInteger(score), true);
}

}  // namespace

std::string PlaceText(int place) {
  if (place < 1) return "-";
  std::string text = core::SIUtils::GetValue(place);
  // The digit groups come with commas, so "12,345" turns into "12 345".
  std::replace(text.begin(), text.end(), ',', ' ');
  return text;
}

void LeaderboardItemView::SetItemView(const LeaderboardTopEntry& data, int myPlace,
                                      const ui::IconsDatabase& icons, int maxPlace) {
  SetPlace(data.Place, icons);
  // Must follow SetPlace, which has just written the place without the limit.
  Place.Set(PlaceUpTo(maxPlace, data.Place));
  NickName.Set(data.Nickname);
  Score.Set(ScoreText(data.Score));
  OwnBackground.SetActive(data.Place == myPlace);
}

void LeaderboardItemView::UpdateMyPlace(int place, const std::string& score, const std::string& myNick,
                                        int maxPlace) {
  // The reset also hides the medal and shows the text, so here even place 2 appears as a number.
  ResetMyPlace(myNick);
  Place.Set(PlaceUpTo(maxPlace, place));
  Score.Set(ScoreText(score));
}

void LeaderboardItemView::ResetMyPlace(const std::string& myNick) {
  Medal.SetActive(false);
  Place.SetActive(true);
  Place.Set("-");
  Score.Set("-");
  NickName.Set(myNick);
  OwnBackground.SetActive(true);
}

void LeaderboardItemView::SetPlace(int place, const ui::IconsDatabase& icons) {
  const bool hasMedal = place >= 1 && place <= 3;
  if (hasMedal) Medal.Set(icons.Get("LeaderPlace" + std::to_string(place)));
  Medal.SetActive(hasMedal);
  Place.SetActive(!hasMedal);  // the medal says it
  Place.Set(PlaceText(place));
}

void HardLeaderboardItemView::SetItemView(int place, const engine::Decimal& score,
                                          const std::string& nickname, bool isMyPlace,
                                          const ui::IconsDatabase& icons, const economy::NuvelUtils& prices) {
  SetPlace(place, icons);
  NickName.Set(nickname);
  // Zero and negative scores skip the rounding and read "0".
  Score.Set(score > 0 ? prices.RoundValue(score).ToString() : "0");
  OwnBackground.SetActive(isMyPlace);
}

}  // namespace tournaments
