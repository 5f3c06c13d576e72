#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/tournaments/TournamentValues.h"
#include "features/wallet/WalletRecords.h"
#include "net/NetSignals.h"

namespace session {

// Lists of the server's configuration that become entities.
struct ConfigListValue {
  std::vector<wallet::DepositLimitConfigValue> depositLimits;
  std::vector<tournaments::GroupTournamentLeagueInfoValue> pullTournaments;

  void Describe(engine::json::Fields& f) {
    f("DepositLimits", depositLimits);
    f("PullTournaments", pullTournaments);
  }
};

// Makes entities of one of the lists. It is called again after a restart, when they are there already.
class IConfigStrategy {
 public:
  virtual ~IConfigStrategy() = default;
  virtual void ProcessConfig(const ConfigListValue& config) = 0;
};

class ConfigService : public engine::IInitializable {
 public:
  ConfigService(engine::SignalBus& bus, std::vector<IConfigStrategy*> strategies)
      : _bus(bus), _strategies(std::move(strategies)) {}

  void Initialize() override;

 private:
  void OnGetConfig(const net::SignalOnGetConfig& signal);

  engine::SignalBus& _bus;
  const std::vector<IConfigStrategy*> _strategies;
  engine::Subscriptions _subscriptions;
};

}  // namespace session
