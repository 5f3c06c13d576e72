/*
 * Declares the bingo window, its view and its controller. The view creates the cards and craft
 * buttons and offers the buttons by recipe index; the controller fills them and answers the
 * clicks. Other code reaches the controller through IBingoController, to link items and recipes
 * and to set season and times. Initialize has to be called before the buttons react, while OnShow
 * and OnHide frame each time the window is seen.
 */
#pragma once

#include "core/ActionContext.h"
#include "engine/Scope.h"
#include "features/bingo/BingoJackpotContext.h"
#include "features/bingo/IBingoController.h"
#include "features/bingo/IBingoService.h"
#include "features/bingo/view/BingoCraftButtonView.h"
#include "features/bingo/view/BingoNftItemView.h"
#include "features/economy/NuvelUtils.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/ElementViews.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace bingo {

class BingoView : public ui::UiView {
 public:
  // The constructor derives both counts from it: 4 * 4 = 16 cards and 4 + 4 + 1 = 9 craft buttons.
  static constexpr int Side = 4;  // of the grid

  explicit BingoView(ui::Node* parent);

  ui::Button CloseButton{this, "closeButton"};
  ui::Button BingoInfoButton{this, "bingoInfoButton"};
  ui::Button InventoryButton{this, "inventoryButton"};
  ui::Button LootboxesButton{this, "lootboxesButton"};
  ui::Button LeaderboardButton{this, "leaderboardButton"};
  ui::Text Theme{this, "theme"};
  ui::Object BingoJackpot{this, "bingoJackpot"};
  ui::Text BingoJackpotPool{this, "bingoJackpotPool"};
  ui::Text BingoTimer{this, "bingoTimer"};
  ui::Object BingoClosedContainer{this, "bingoClosedContainer"};
  ui::Text BingoClosedText{this, "bingoClosedText"};
  ui::UiListCollection<BingoNftItemView> NftCards{this, "nftCards"};  // row after row
  // Gets the address of a button of the same view, so it is of use only as long as the view lives.
  tutorial::SelectElementView BingoInfoElementView{&BingoInfoButton};

  // First those of the rows, then those of the columns, and last the one of the whole card.
  BingoCraftButtonView& Recipe(int index) { return *_recipes.at(static_cast<size_t>(index)); }
  // For steps that treat the buttons alike, such as showing them or making them wait. The order is
  // the one that Recipe counts by.
  const std::vector<BingoCraftButtonView*>& Recipes() const { return _recipes; }

 private:
  // The three collections hold the buttons, and _recipes only points to them. Whoever adds or
  // removes a button after the constructor has to bring _recipes in line.
  ui::UiListCollection<BingoCraftButtonView> _rows{this, "rows"};
  ui::UiListCollection<BingoCraftButtonView> _columns{this, "columns"};
  ui::UiListCollection<BingoCraftButtonView> _card{this, "card"};
  std::vector<BingoCraftButtonView*> _recipes;
};

// The jackpot listener is a private base, so only the controller itself can register as one, which
// it does in BingoJackpotPoolListen.
class BingoController : public ui::UiController<BingoView>,
                        public engine::IInitializable,
                        public IBingoController,
                        private IBingoJackpotPoolAddedListener {
 public:
  // Apart from the view, which goes to the base class, these are kept as references, so they all
  // have to outlive the controller.
  BingoController(BingoView& view, engine::SignalBus& bus, engine::Scope& scope,
                  progress::CommandContext& commands, core::ActionContext& actions, BingoNFTContext& items,
                  BingoJackpotContext& jackpot, const BingoSeasonsDatabase& seasons,
                  const BingoItemsDatabase& itemSettings, const BingoItemIconsDatabase& icons,
                  const BingoItemStyleDatabase& styles, const economy::NuvelUtils& prices,
                  const ui::ILocalizationProvider& texts, net::IAnalyticsWrapper& analytics,
                  IBingoService& service)
      : UiController(view),
        _bus(bus),
        _scope(scope),
        _commands(commands),
        _actions(actions),
        _items(items),
        _jackpot(jackpot),
        _seasons(seasons),
        _itemSettings(itemSettings),
        _icons(icons),
        _styles(styles),
        _prices(prices),
        _texts(texts),
        _analytics(analytics),
        _service(service) {}

  // To be called once, as each call adds its subscriptions to those already there.
  void Initialize() override;

  void LinkBingoNft(BingoNFTEntity& item) override;
  void BingoJackpotPoolListen() override;
  // Empties the card at the item's index whichever item it shows, so an old item has to be
  // unlinked before a new one gets the same place.
  void UnlinkBingoNft(const BingoNFTEntity& item) override { View.NftCards[item.Index().Value].Unlink(); }
  void AddBingoNftRecipe(BingoNFTRecipeEntity& recipe) override;
  void RemoveBingoNftRecipe(const BingoNFTRecipeEntity& recipe) override;
  void UnlinkAllNft() override;
  void SetBingoState(int seasonId, ESeasonState state) override;
  void SetTimerTime(std::int64_t seconds) override;
  // Writes to the closed text, whose container SetBingoState shows only while no season is in
  // progress.
  void SetNextSeasonTime(std::int64_t seconds) override;

 protected:
  void OnShow() override;
  void OnHide() override;

 private:
  // Rounds the pool for display; the value itself stays as it is.
  void OnBingoJackpotPoolAdded(BingoJackpotEntity&, const engine::Decimal& value) override;
  void OnCraft(const BingoCraftButtonView& button);
  void OnLootboxes();
  void OnUnlocked();
  // Needs a season that the settings know, so SetBingoState calls it only for one in progress.
  void DrawSeason(int seasonId);
  void SetListening(bool isListening);

  engine::SignalBus& _bus;
  engine::Scope& _scope;
  progress::CommandContext& _commands;
  core::ActionContext& _actions;
  BingoNFTContext& _items;
  BingoJackpotContext& _jackpot;
  const BingoSeasonsDatabase& _seasons;
  const BingoItemsDatabase& _itemSettings;
  const BingoItemIconsDatabase& _icons;
  const BingoItemStyleDatabase& _styles;
  const economy::NuvelUtils& _prices;
  const ui::ILocalizationProvider& _texts;
  net::IAnalyticsWrapper& _analytics;
  IBingoService& _service;
  // True from OnShow to OnHide. It keeps the jackpot signal and the removal of notifications to
  // once for each opening.
  bool _isListening = false;
  engine::Subscriptions _subscriptions;
};

// Ties the window's name to its controller and names the parts of the screen that go with it.
struct BingoWindow : ui::WindowOf<ui::WindowNames::BINGO, BingoController, ui::EScreenPart::TutorialFinger,
                                  ui::EScreenPart::Currencies> {};

}  // namespace bingo
