#pragma once

#include "engine/Scope.h"
#include "net/Values.h"

namespace net {

// The ids under which the server sends the texts that replace settings databases.
enum class EConfigType {
  Auras,
  GameSettings,
  InApps,
  Leaderboard,
  Memebership,
  MergeBonus,
  MergeChest,
  OfflineEarning,
  Products,
  Nuvel,  // the server settings
  OfferSettings,
  ShopCategories,
  LootboxSettings,
  CardsSettings,
  BonusPower,
  CardsUpgrades,
  CoachTimers,
  Skills,
  SkillVariables,
  SciencePurchases,
  DependentOffers,
  SkillPurchase,
  Quests,
  QuestRewards,
  SpinRewards,
  ItemRewards,
  NuvelCoefficient,
  NuvelConversion,
  BingoSeasons,
  BossFightSettings,
};

// A settings database that the server may replace.
class IRemoteConfig {
 public:
  virtual ~IRemoteConfig() = default;
  virtual EConfigType Type() const = 0;
  // Throws what can't be read, and changes nothing then.
  virtual void Replace(const std::string& json) = 0;
};

template <class TDatabase>
class RemoteConfig : public IRemoteConfig {
 public:
  RemoteConfig(EConfigType type, TDatabase& database) : _type(type), _database(database) {}

  EConfigType Type() const override { return _type; }
  // What the text leaves out gets the record's initial value, not the shipped one.
  void Replace(const std::string& json) override { _database = engine::json::Read<TDatabase>(json); }

 private:
  const EConfigType _type;
  TDatabase& _database;
};

// Beside the database's own binding:
//
//   settings::BindAssets<SkillsDatabase>(scope);
//   net::BindRemoteConfig<SkillsDatabase>(scope, net::EConfigType::Skills);
template <class TDatabase>
void BindRemoteConfig(engine::Scope& scope, EConfigType type) {
  scope.Bind<RemoteConfig<TDatabase>>().template As<IRemoteConfig>().With(type);
}

// Takes over into the settings databases what the server sends at a start. Whoever holds one sees the new
// content at once.
class RemoteConfigsService {
 public:
  explicit RemoteConfigsService(std::vector<IRemoteConfig*> configs) : _configs(std::move(configs)) {}

  // Keeps the texts until Apply. Those of an earlier start stay, unless there are new ones.
  void Store(const ApplicationSettingsValue& settings);
  // A database that the server has no readable text for stays as it is.
  void Apply();

 private:
  const std::vector<IRemoteConfig*> _configs;
  std::map<int, std::string> _texts;
};

}  // namespace net
