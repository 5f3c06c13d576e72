/*
 * Declares the tournament tab: the views, whose members are tied to interface nodes by name, and
 * the handler that fills them. The tournament systems reach the handler through
 * IGroupTournamentTabHandler, while the tab itself calls OnShow. It keeps no copy of places or
 * leagues but reads them from the contexts, so a redraw shows their present state.
 */
#pragma once

#include "features/board/SpriteUnitsDatabase.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tournaments/GroupTournamentLeagueContext.h"
#include "features/tournaments/ITournamentController.h"
#include "features/tournaments/view/TopLeaderboardItemView.h"
#include "features/tournaments/view/TournamentPrizes.h"
#include "ui/UiCollections.h"
#include "ui/UiTabs.h"
#include "ui/localization/ILocalization.h"

namespace tournaments {

// Why there are no rivals.
class TournamentStatusView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text DescriptionText{this, "descriptionText"};
  // Shown while rivals are awaited; for a registration from another game GameContainer is shown
  // instead.
  ui::Object HintDescriptionText{this, "hintDescriptionText"};
  ui::Object GameContainer{this, "gameContainer"};
  ui::Text GameNameText{this, "gameNameText"};
  ui::Image GameIcon{this, "gameIcon"};
};

class LeagueItemView : public ui::UiView {
 public:
  LeagueItemView(ui::Node* parent, EGroupTournamentLeagueType leagueType)
      : UiView(parent), LeagueType(leagueType) {}

  // Set once when the item is created from its style, and compared with the current league to find
  // the item to highlight.
  const EGroupTournamentLeagueType LeagueType;
  ui::Button InfoButton{this, "infoButton"};
  ui::Image LeagueImage{this, "leagueImage"};
  ui::Image GlowImage{this, "glowImage"};
  ui::Object ButtonImage{this, "buttonImage"};  // says that there is more to know
};

class GroupTournamentTabView : public ui::TabItemView {
 public:
  using TabItemView::TabItemView;
  // Never shown together with StatusView: ShowFace turns on one and turns off the other.
  ui::Object TabContainer{this, "tabContainer"};
  ui::UiListCollection<LeagueItemView> LeagueItemViews{this, "leagueItemViews"};
  ui::Text LeagueRecommendationText{this, "leagueRecommendationText"};
  ui::ScrollArea Scroll{this, "scroll"};
  ui::UiListCollection<TopLeaderboardItemView> Collection{this, "collection"};
  ui::Text RefreshTimeText{this, "refreshTimeText"};
  // The strip with the player's own place, of the same type as the rows in the list. It has no
  // entity until RelinkUserPlaceView links one, so check IsLinked before reading its place.
  ui::Nested<TopLeaderboardItemView> MyPlaceView{this, "myPlaceView"};
  ui::Nested<TournamentStatusView> StatusView{this, "statusView"};
};

class GroupTournamentTab : public ui::ATabHandler<GroupTournamentTabView>,
                           public engine::IInitializable,
                           public IGroupTournamentTabHandler {
 public:
  GroupTournamentTab(GroupTournamentTabView& view, engine::SignalBus& bus, GroupTournamentContext& tournament,
                     GroupTournamentLeagueContext& leagues, const ui::ILocalizationProvider& texts,
                     const TournamentPrizes& prizes, const TournamentStyleDatabase& style,
                     const GroupTournamentLeaguesStyleDatabase& leagueStyles,
                     const ApplicationIconsDatabase& editions, economy::NuvelUtils& prices,
                     const board::SpriteUnitsDatabase& cats, profile::PlayerProfileContext& player)
      : ATabHandler(view),
        _bus(bus),
        _tournament(tournament),
        _leagues(leagues),
        _texts(texts),
        _prizes(prizes),
        _style(style),
        _leagueStyles(leagueStyles),
        _editions(editions),
        _prices(prices),
        _cats(cats),
        _player(player) {}

  void Initialize() override;
  // Each showing brings the list back to the player's row and refreshes the avatar, which follows
  // the highest unit level.
  void OnShow() override { ShowOwnPlace(); }

  void OnCurrentLeagueChanged(std::optional<EGroupTournamentLeagueType> leagueType) override;
  void SetPoolActivity(bool isActive) override;
  void SetCrossGameStatus(int appId) override;
  void CreatePlaces(const std::vector<GroupTournamentEntity*>& entities) override;
  // Concerns only the strip; the player's row in the list stays.
  void SwitchUserPlaceActive(bool isActive) override { View.MyPlaceView.SetActive(isActive); }
  void RelinkUserPlaceView(GroupTournamentEntity& entity) override;
  // Finds the row by its place number and does nothing if there is none.
  void RemovePlace(int place) override;

 private:
  // Waiting and OtherGame share the status view and differ in its text and in which parts are
  // shown.
  enum class EFace { Pool, Waiting, OtherGame };
  void ShowFace(EFace face);
  void ShowTexts();
  // Takes a view and not an entity, so that it serves the list's rows and the strip alike.
  void ShowStakes(TopLeaderboardItemView& row);
  void ShowOwnPlace();
  // Somebody is always one place ahead.
  void ShowChase();
  void SetLeagueRecommendationText(int place);

  engine::SignalBus& _bus;
  GroupTournamentContext& _tournament;
  GroupTournamentLeagueContext& _leagues;
  const ui::ILocalizationProvider& _texts;
  const TournamentPrizes& _prizes;
  const TournamentStyleDatabase& _style;
  const GroupTournamentLeaguesStyleDatabase& _leagueStyles;
  const ApplicationIconsDatabase& _editions;
  // On each of its updates the rows draw their stakes again.
  economy::NuvelUtils& _prices;
  const board::SpriteUnitsDatabase& _cats;
  profile::PlayerProfileContext& _player;
  // Kept so that a change of language can look the status text up again.
  std::string _statusKey;
  engine::Subscriptions _subscriptions;
};

}  // namespace tournaments
