/*
 * Declares the service that stands between the server and the bingo's entities. CraftBingo sends a
 * request and raises IsCrafting; the results and the season's data come back over the bus to
 * private handlers, which pass them on as commands and signals. The season is first the recovered
 * one and is replaced by each successful answer.
 */
#pragma once

#include "features/bingo/BingoSignals.h"
#include "features/bingo/IBingoNftRecoverySequence.h"
#include "features/bingo/IBingoService.h"
#include "features/bingo/inside/BingoEntities.h"
#include "features/progress/CommandContext.h"
#include "net/IAnalyticsWrapper.h"
#include "net/Journal.h"

namespace bingo {

// Keeps the bingo in step with the server. It comes before the scene's systems, which expect the season's
// recipes.
class BingoService : public IBingoService, public engine::IInitializable {
 public:
  // The recovery is read here for its season and not kept, so it has to be restored before the
  // service is built.
  BingoService(engine::SignalBus& bus, progress::CommandContext& commands, BingoNFTContext& items,
               BingoNFTRecipeContext& recipes, const IBingoNftRecoverySequence& recovery,
               const BingoSeasonsDatabase& seasons, const BingoItemsDatabase& itemSettings,
               net::IWebSockets& webSockets, net::Journal& journal, net::IAnalyticsWrapper& analytics,
               engine::Timers& timers)
      : _bus(bus),
        _commands(commands),
        _items(items),
        _recipes(recipes),
        _uncounted(commands.GetGroup(progress::CommandMatcher::AnyOf(
            progress::CommandMatcher::GiveOutBingoNftItem, progress::CommandMatcher::RemoveBingoNftItem))),
        _season(recovery.Season()),
        _seasons(seasons),
        _itemSettings(itemSettings),
        _webSockets(webSockets),
        _journal(journal),
        _analytics(analytics),
        _timers(timers) {}

  void Initialize() override;
  void CraftBingo(int recipeId) override;
  // Gives the live property, so that a window can subscribe to it as well as read it.
  engine::Property<bool>& IsCrafting() override { return _isCrafting; }

 private:
  // Again and again, until an answer comes.
  void AskForData();
  void OnData(const SignalBingoData& signal);
  void Announce();
  void OnCraftResult(const SignalBingoCraftResult& signal);
  void Pay(const CraftBingoRecipeValues& craft, const engine::Decimal& reward);

  engine::SignalBus& _bus;
  progress::CommandContext& _commands;
  BingoNFTContext& _items;
  BingoNFTRecipeContext& _recipes;
  // Item changes that still wait to be carried out. OnData destroys them, or they would be counted
  // twice.
  const ecs::Group<progress::CommandEntity> _uncounted;
  BingoSeasonInfo _season;  // as it was told last
  const BingoSeasonsDatabase& _seasons;
  const BingoItemsDatabase& _itemSettings;
  net::IWebSockets& _webSockets;
  net::Journal& _journal;
  net::IAnalyticsWrapper& _analytics;
  engine::Timers& _timers;
  // Compared with the id of each request that ends; a new craft overwrites it.
  std::string _craft;  // the last request
  engine::Property<bool> _isCrafting;
  bool _isOutdated = false;  // what the server has told last
  // Until this is true, seasons are stored but not announced.
  bool _isUnlocked = false;
  engine::Subscriptions _subscriptions;
};

}  // namespace bingo
