#include <deque>

#include "benchmarks/Benchmark.h"
#include "core/Random.h"
#include "engine/EnumNames.h"
#include "features/board/HangarsSettings.h"
#include "features/board/ItemsDatabase.h"
#include "features/board/inside/BoxesSettings.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/IncomeSettings.h"
#include "features/economy/inside/EconomySettings.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/UnitExperienceDatabase.h"
#include "features/unit_shop/inside/ShopDatabase.h"
#include "settings/Assets.h"
#include "settings/GameSettingsDatabase.h"

namespace {

using core::BigInteger;
using unit_shop::EShopItemType;

constexpr int SecondsForATouch = 2;
constexpr int Minute = 60;
constexpr int Hour = 60 * Minute;
constexpr int Day = 24 * Hour;

// Plays with the shipped settings the way a plain player does: a touch every two seconds, first a box, then a
// pair, then the shop, and on to the next location as soon as it opens. Boosts, videos, cards, quests and all
// that costs hard currency are left out: they make a real player faster.
class PlainPlayer {
 public:
  PlainPlayer() {
    for (const auto& value : settings::Load<economy::DefaultCurrencyValuesDatabase>().Values) {
      if (value.CurrencyType == economy::ECurrencyType::Soft) _coins = value.Value;
    }
    MeetCat(1);
  }

  bool IsDone() const { return _best == _items.GetMaxLevel(); }
  int Best() const { return _best; }
  int Merges() const { return _merges; }
  int Purchases() const { return _purchases; }
  int LongestIdleTime() const { return _longestIdleTime; }
  int Days() const { return _now / Day; }  // whole ones

  void Play(int seconds) {
    for (; seconds > 0 && !IsDone(); --seconds) {
      ++_now;
      ++_played;
      _coins += _income;
      if (_now % _settings.IntervalDropBoxes == 0 && _queue.empty()) _queue.push_back(DropLevel());
      FillHangars();
      if (_now % SecondsForATouch != 0) continue;
      _idleTime = Touch() ? 0 : _idleTime + SecondsForATouch;
      _longestIdleTime = std::max(_longestIdleTime, _idleTime);
    }
  }
  // Cats go on earning, but not for ever.
  void Leave(int seconds) {
    constexpr int LongestPaidAbsence = 2 * Hour;
    _now += seconds;
    _coins += _income * std::min(seconds, LongestPaidAbsence);
  }

 private:
  // False when there is nothing to do but to wait, or to make room.
  bool Touch() {
    if (OpenBox() || Merge() || TakeFreeCat() || Buy()) return true;
    if (FreeHangars() == 0) ThrowAway();
    return false;
  }

  bool OpenBox() {
    if (_boxes.empty()) return false;
    ++_cats[_boxes.back()];
    _boxes.pop_back();
    UpdateIncome();
    return true;
  }

  bool Merge() {
    const auto pair = std::find_if(_cats.begin(), _cats.end(), [this](const auto& cats) {
      return cats.second > 1 && cats.first < _items.GetMaxLevel();
    });
    if (pair == _cats.end()) return false;
    const int level = pair->first;
    ++_merges;
    Remove(level, 2);
    ++_cats[level + 1];
    _experience += _experiences.GetExperience(level).Experience;
    UpdatePlayerLevel();
    if (level + 1 > _best) {
      MeetCat(level + 1);
      MoveOn();
    }
    UpdateIncome();
    return true;
  }
  void MeetCat(int level) {
    _best = level;
    _freeCatTime = _now + _bonuses.ShopFreeBonus.Cooldown;
    Print("cat " + std::to_string(level) + ", " + _items.GetByLevel(level).Name);
    OpenContents();
  }

  bool TakeFreeCat() {
    if (_now < _freeCatTime || FreeHangars() == 0) return false;
    _freeCatTime = _now + _bonuses.ShopFreeBonus.Cooldown;
    _queue.push_back(OnSale(EShopItemType::Free));
    return true;
  }

  // The home screen's button puts its cat into a hangar at once. The last hangar is kept for the partner of
  // the oldest cat, who comes from the shop.
  bool Buy() {
    const int free = FreeHangars();
    if (free == 0) return false;
    const int level = free == 1 && !_cats.empty() ? _cats.begin()->first : OnSale(EShopItemType::FastBuy);
    const BigInteger price = Price(level);
    if (price > _coins || !IsForCoins(level)) return false;
    _coins -= price;
    ++_purchases;
    ++_bought[level];
    ++_cats[level];
    UpdateIncome();
    return true;
  }

  void ThrowAway() {
    Remove(_cats.begin()->first, 1);
    UpdateIncome();
  }

  void MoveOn() {
    if (_place == _places.GetLastLocation().Id || _best < _places.GetLocationById(_place + 1).Condition)
      return;
    const profile::LocationVo& place = _places.GetLocationById(++_place);
    const int lowest = std::max(place.Condition - _settings.LowerCatLevelIfHide, 1);
    _bought.clear();
    _queue.clear();
    _boxes.clear();
    _cats = {{_best, 1}};
    _coins = Price(lowest) * _settings.CoinsMultiplierOnProgressReset;
    Print("moves to " + place.Name);
  }

  int OnSale(EShopItemType type) const {
    const auto& statuses = _shop.GetShopItem(_best).ItemStatuses;
    return settings::FindRow(statuses, &unit_shop::ItemStatus::Type, type, "Nothing is on sale as ").Id;
  }
  bool IsForCoins(int level) const {
    const auto& statuses = _shop.GetShopItem(_best).ItemStatuses;
    return std::none_of(statuses.begin(), statuses.end(), [level](const unit_shop::ItemStatus& status) {
      return status.Id == level &&
             (status.Type == EShopItemType::ByNuvel || status.Type == EShopItemType::Locked);
    });
  }
  BigInteger Price(int level) {
    const BigInteger price = *BigInteger::Parse(_items.GetByLevel(level).Prices.at(0).Value);
    return unit_shop::PriceAfterPurchases(price, _bought[level]);
  }
  int DropLevel() {
    return _boxSettings.DrawLevel(_best, _boxChances.GetBoxChance(board::EBoxType::Simple), _random.Value());
  }

  int Amount() const {
    int amount = static_cast<int>(_boxes.size());
    for (const auto& [level, count] : _cats) amount += count;
    return amount;
  }
  int FreeHangars() const {
    return std::max(0, _hangars.Get(_level).MinimalAmount - Amount() - static_cast<int>(_queue.size()));
  }
  void FillHangars() {
    for (int free = _hangars.Get(_level).MinimalAmount - Amount(); free > 0 && !_queue.empty(); --free) {
      _boxes.push_back(_queue.front());
      _queue.pop_front();
    }
  }
  void Remove(int level, int count) {
    if ((_cats[level] -= count) == 0) _cats.erase(level);
  }

  // The best cats run.
  void UpdateIncome() {
    _income = 0;
    int places = _trackPlaces.GetPlaces(_level);
    for (auto cats = _cats.rbegin(); cats != _cats.rend() && places > 0; ++cats) {
      const int running = std::min(places, cats->second);
      economy::UnitParameters parameters = _items.GetByLevel(cats->first).Parameters;
      parameters.Profit.multiply = _places.GetLocationById(_place).Multiply;
      _income += (parameters.Profit.Value() * parameters.Speed.Value()).GetWholePart() * running;
      places -= running;
    }
  }
  void UpdatePlayerLevel() {
    const int level = _levels.GetLevel(_experience).Level;
    if (level == _level) return;
    _level = level;
    _coins += _levels.GetLevelModel(level).Reward;
    Print("player level " + std::to_string(level));
    OpenContents();
  }
  void OpenContents() {
    for (const ui::GameContentVo& content : _contents.Contents) {
      if (_best < content.UnitLevel || _level < content.ProfileLevel) continue;
      if (_opened.insert(content.Key).second) Print("opens " + engine::EnumName(content.Key));
    }
  }
  void Print(const std::string& what) const {
    std::printf("   day %-3d %3d:%02d:%02d played  %s\n", _now / Day + 1, _played / Hour,
                _played / Minute % 60, _played % 60, what.c_str());
  }

  const board::ItemsDatabase _items = settings::Load<board::ItemsDatabase>();
  const board::HangarsSettings _hangars = settings::Load<board::HangarsSettings>();
  const board::BoxesSettings _boxSettings = settings::Load<board::BoxesSettings>();
  const board::BoxesChances _boxChances = settings::Load<board::BoxesChances>();
  const unit_shop::ShopDatabase _shop = settings::Load<unit_shop::ShopDatabase>();
  const economy::IncomeSettings _trackPlaces = settings::Load<economy::IncomeSettings>();
  const economy::GameplayBonusesVo _bonuses = settings::Load<economy::GameplayBonusesDatabase>().Bonuses;
  const profile::LevelsDatabase _levels = settings::Load<profile::LevelsDatabase>();
  const profile::UnitExperienceDatabase _experiences = settings::Load<profile::UnitExperienceDatabase>();
  const profile::LevelLocationsDatabase _places = settings::Load<profile::LevelLocationsDatabase>();
  const content_unlocking::GameContentDatabase _contents =
      settings::Load<content_unlocking::GameContentDatabase>();
  const settings::GameSettingVo _settings = settings::Load<settings::GameSettingsDatabase>().GameSetting;

  core::Random _random{1};
  int _now = 0;
  int _played = 0;
  int _idleTime = 0;
  int _longestIdleTime = 0;
  int _merges = 0;
  int _purchases = 0;
  int _freeCatTime = 0;

  BigInteger _coins;
  BigInteger _income;  // per second
  BigInteger _experience;
  int _level = 1;
  int _place = 1;
  int _best = 0;
  std::map<int, int> _cats;    // level to amount, boxes not counted
  std::map<int, int> _bought;  // since the last move
  std::vector<int> _boxes;     // in hangars, by the level of the cat inside
  std::deque<int> _queue;      // the boxes that wait for a hangar
  std::set<ui::EGameContentType> _opened;
};

void Run() {
  PlainPlayer player;
  player.Play(5 * Minute);
  Report("time for a merge in the first five minutes", 5.0 * Minute / player.Merges(), 6, "s");
  player.Play(5 * Minute);
  Report("time for a new cat in the first ten minutes", 10.0 / (player.Best() - 1), 1.2, "min");
  player.Play(50 * Minute);
  const int best = player.Best();
  int purchases = player.Purchases();
  player.Play(Hour);
  Report("time for a new cat in the second hour", 60.0 / (player.Best() - best), 12, "min");
  Report("time for a purchase in the second hour", 60.0 / (player.Purchases() - purchases), 1.5, "min");
  purchases = player.Purchases();
  player.Play(Hour);
  Report("time for a purchase in the third hour", 60.0 / (player.Purchases() - purchases), 1.5, "min");

  // From then on four visits a day.
  int bestOfFirstWeek = 0;
  while (!player.IsDone() && player.Days() < 100) {
    player.Leave(Day / 4 - 15 * Minute);
    player.Play(15 * Minute);
    if (player.Days() < 7) bestOfFirstWeek = player.Best();
  }
  Report("the best cat of the first week", bestOfFirstWeek, 42, "of 50");
  Report("time for all cats", player.Days(), 60, "days");
  Report("the longest time with nothing to do", player.LongestIdleTime(), 90, "s");
}

const Benchmark benchmark("economy", Run);

}  // namespace
