/*
 * Draws the tournament tab from the entities, on calls from the tournament systems and on its own
 * subscriptions. ShowFace chooses between the list of rivals and the status view, CreatePlaces and
 * RemovePlace keep the rows, and RelinkUserPlaceView ties the strip with the player's own place to
 * an entity. Stakes, chase and league advice are worked out again from the contexts whenever the
 * league, the language or the places change.
 */
#include "features/tournaments/view/GroupTournamentTab.h"

#include "core/StringExtensions.h"
#include "features/tournaments/TournamentSignals.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace tournaments {

void GroupTournamentTab::Initialize() {
  for (const GroupTournamentLeagueStyleVo& style : _leagueStyles.LeaguesStyles) {
    LeagueItemView& league = View.LeagueItemViews.Create(style.LeagueType);
    league.LeagueImage.Set(style.Sprite);
    league.GlowImage.Set(style.GlowSprite);
    league.GlowImage.SetActive(false);
    // The type is copied, since the style belongs to the loop. The league is announced before its
    // window is opened.
    _subscriptions += league.InfoButton.OnClick([this, type = style.LeagueType] {
      _bus.Fire(SignalSetLeaguesRewardInfo{type});
      ui::OpenWindow(_bus, ui::WindowNames::TOURNAMENT_LEAGUES_REWARD_INFO);
    });
  }
  View.MyPlaceView.SetActive(false);
  // The tab shows that it is waiting until a system reports a pool or another game.
  ShowFace(EFace::Waiting);
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { ShowTexts(); });
  // The places have followed it already.
  _subscriptions += _bus.Subscribe<SignalOnGetMyPull>([this] { ShowChase(); });
  _subscriptions += _prices.OnUpdate([this] {
    for (const auto& row : View.Collection) ShowStakes(*row);
  });
}

void GroupTournamentTab::OnCurrentLeagueChanged(std::optional<EGroupTournamentLeagueType> leagueType) {
  for (const auto& league : View.LeagueItemViews) {
    // Without a current league this is false for each item, so nothing glows and the scale is 1.
    const bool isCurrent = league->LeagueType == leagueType;
    const double scale = isCurrent ? _leagueStyles.HighlightScale : 1;
    league->LeagueImage.SetScale(scale);
    league->GlowImage.SetScale(scale);
    league->GlowImage.SetActive(isCurrent);
    league->ButtonImage.SetActive(!isCurrent);
  }
  for (const auto& row : View.Collection) ShowStakes(*row);
  // The strip isn't part of the collection and needs its own call, but only once linked, since its
  // place is read.
  if (View.MyPlaceView->IsLinked()) ShowStakes(*View.MyPlaceView);
  ShowTexts();
}

void GroupTournamentTab::SetPoolActivity(bool isActive) { ShowFace(isActive ? EFace::Pool : EFace::Waiting); }

void GroupTournamentTab::SetCrossGameStatus(int appId) {
  const ApplicationInfoVo& edition = _editions.Get(appId);
  View.StatusView->GameIcon.Set(edition.AppIcon);
  View.StatusView->GameNameText.Set(edition.AppName);
  ShowFace(EFace::OtherGame);
}

void GroupTournamentTab::ShowFace(EFace face) {
  View.TabContainer.SetActive(face == EFace::Pool);
  View.StatusView.SetActive(face != EFace::Pool);
  View.StatusView->GameContainer.SetActive(face == EFace::OtherGame);
  View.StatusView->HintDescriptionText.SetActive(face != EFace::OtherGame);
  // The pool's face hides the status, so its key stays as it was.
  if (face != EFace::Pool) {
    _statusKey = face == EFace::Waiting ? "UI.Tournament.Status.FindOponents"
                                        : "UI.Tournament.Status.RegisteredFromAnotherGame";
  }
  ShowTexts();
}

void GroupTournamentTab::ShowTexts() {
  View.StatusView->DescriptionText.Set(_texts.Find(_statusKey));
  if (!View.MyPlaceView->IsLinked()) return;
  SetLeagueRecommendationText(View.MyPlaceView->Place());
  ShowChase();
}

void GroupTournamentTab::CreatePlaces(const std::vector<GroupTournamentEntity*>& entities) {
  for (GroupTournamentEntity* entity : entities) {
    TopLeaderboardItemView& row = View.Collection.Create();
    row.Link(*entity);
    ShowStakes(row);
    // The player's mark may already be on a new entity, so the strip is linked here as well.
    if (entity->IsUserPlace()) RelinkUserPlaceView(*entity);
  }
  ShowOwnPlace();
}

// What the league has in store for this place.
void GroupTournamentTab::ShowStakes(TopLeaderboardItemView& row) {
  // Rows are drawn repeatedly, so what an earlier league or price left behind has to go first,
  // even if there is no league now.
  row.ClearStakes();
  const GroupTournamentLeagueEntity* league = _leagues.CurrentLeagueEntity();
  if (!league) return;
  row.Rising.SetActive(row.Place() <= league->UpwardPlace().Value);
  // With 10 as the upward place and 40 as the downgrade place, places 1 to 10 rise and those from
  // 41 on fall. A downgrade place of 0 means that nobody falls.
  row.Falling.SetActive(league->DowngradePlace().Value != 0 && row.Place() > league->DowngradePlace().Value);
  if (!league->Rewards().Value.contains(row.Place())) return;
  const std::vector<LeaderRewardItemValue>& items = league->Rewards().Value.at(row.Place());
  if (items.empty()) return;
  row.SetLeaderPlace(_prizes.Medal(row.Place()), _prizes.Picture(items), _prizes.Amount(items));
}

void GroupTournamentTab::RelinkUserPlaceView(GroupTournamentEntity& entity) {
  View.MyPlaceView->Relink(entity);
  ShowStakes(*View.MyPlaceView);
  const int place = entity.Place().Value;
  SetLeagueRecommendationText(place);
  // With a limit of 5, the strip is hidden at place 5 and shown at place 6.
  SwitchUserPlaceActive(place > _style.TournamentStyles.PlaceForHideUserPlaceView);
  ShowChase();
  ShowOwnPlace();
}

void GroupTournamentTab::RemovePlace(int place) {
  for (const auto& row : View.Collection) {
    // Leaves at once, as the removal changes the collection that the loop is walking through.
    if (row->Place() == place) return View.Collection.Remove(*row);
  }
}

// The player looks for himself first, and for whoever is ahead of him.
void GroupTournamentTab::ShowOwnPlace() {
  const std::string cat = _cats.Get(_player.MaxUnitLevel().Value);
  View.MyPlaceView->AvatarImage.Set(cat);
  for (const auto& row : View.Collection) {
    row->OwnPlace.SetActive(row->IsMyPlace());
    if (!row->IsMyPlace()) continue;
    row->AvatarImage.Set(cat);
    // From the top, so that the second sees the first, too.
    View.Scroll.ScrollTo(engine::Vector2{});
    View.Scroll.ScrollTo(*row);  // which also lays out a list that was never drawn
    // In the middle: at the end of the list it would stand right above the strip that says the same.
    if (View.MyPlaceView.IsActiveSelf()) {
      // Adds the row's distance from the scroll area to the present offset: along one axis, 300 +
      // 250 - 150 gives 400.
      View.Scroll.ScrollTo(View.Scroll.Offset() + row->ScreenPosition() - View.Scroll.ScreenPosition());
    }
  }
}

void GroupTournamentTab::ShowChase() {
  const GroupTournamentEntity* own = View.MyPlaceView->Entity();
  const GroupTournamentEntity* next = own ? _tournament.GetEntityWithPlace(own->Place().Value - 1) : nullptr;
  if (!next) return;
  // The chase takes the place of the reward in the strip, so callers that draw the strip's stakes
  // do it before this.
  View.MyPlaceView->RewardContainer.SetActive(false);
  View.MyPlaceView->ChaseText.SetActive(true);
  // With 500 points for the one ahead and 420 for the player, the text names 80.
  const std::int64_t gap = next->Score().Value - own->Score().Value;
  View.MyPlaceView->ChaseText.Set(
      core::Format(_texts.Find("UI.Tournament.Chase"), {std::to_string(gap), next->Nickname().Value}));
}

void GroupTournamentTab::SetLeagueRecommendationText(int place) {
  const GroupTournamentLeagueEntity* league = _leagues.CurrentLeagueEntity();
  if (!league) return View.LeagueRecommendationText.Set("");
  const GroupTournamentLeagueStyleVo& texts = _leagueStyles.GetLeagueSettings(league->LeagueId().Value);
  const int up = league->UpwardPlace().Value;
  const int down = league->DowngradePlace().Value;
  const bool falls = down != 0 && place > down;
  // With 10 as up and 40 as down, place 7 gets the upgrade text, place 20 the text for staying
  // with the number 10, and place 45 the downgrade text with the number 40. If up is 0, everyone
  // who doesn't fall gets the upgrade text.
  if (place <= up || (up == 0 && !falls)) {
    View.LeagueRecommendationText.Set(_texts.Find(texts.UpgradeLeagueLocalizationKey));
  } else {
    View.LeagueRecommendationText.Set(core::Format(
        _texts.Find(falls ? texts.DowngradeLeagueLocalizationKey : texts.SaveLeagueLocalizationKey),
        {std::to_string(falls ? down : up)}));
  }
}

}  // namespace tournaments
