// Plays the shipped economy without the game around it: two months of visits for a regular, a devoted, a
// spending and a faithful player, then a plain one, who begins with three hours at a stretch. Prints a line
// for each day, and what the economy promises with its limits. In the evening a player of the whole game has
// the same best cat, give or take two levels.
#include <deque>

#include "benchmarks/Benchmark.h"
#include "core/Random.h"
#include "engine/EnumNames.h"
#include "features/board/HangarsSettings.h"
#include "features/board/ItemsDatabase.h"
#include "features/board/inside/BoxesSettings.h"
#include "features/bonuses/OfflineEarningDatabase.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/IncomeSettings.h"
#include "features/economy/inside/EconomySettings.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/UnitExperienceDatabase.h"
#include "features/unit_shop/inside/ShopDatabase.h"
#include "server/StreakTables.h"
#include "settings/Assets.h"
#include "settings/GameSettingsDatabase.h"

namespace {

using core::BigInteger;
using unit_shop::EShopItemType;

constexpr int SecondsForATouch = 2;
constexpr int Minute = 60;
constexpr int Hour = 60 * Minute;
constexpr int Day = 24 * Hour;

// For a player who watches videos.
constexpr int SpeedBoost = 2;  // lasts for the whole visit
constexpr int GoldBoxes = 4;   // from the visitor

constexpr double FreeGems = 12.5;  // a day, for a player who plays all that there is

// Plays with a touch every two seconds: first a box, then a pair, then the shop, and on to the next location
// as soon as it opens. Cards, quests and all else that costs gems are left out.
class Player {
 public:
  // A plain one takes what the home screen sells. An eager one watches videos as well, for boosts and for
  // boxes, and looks for better cats in the shop. A spender also buys some there for all the gems he gets. A
  // faithful one never loses his streak, and doubles what each absence has earned.
  enum EKind { Plain, Eager, Spender, Faithful };

  explicit Player(EKind kind)
      : _isEager(kind != Plain), _isFaithful(kind == Faithful), _gemsADay(kind == Spender ? FreeGems : 0) {
    for (const auto& value : settings::Load<economy::DefaultCurrencyValuesDatabase>().Values) {
      if (value.CurrencyType == economy::ECurrencyType::Soft) _coins = value.Value;
    }
    MeetCat(1);
  }

  bool IsDone() const { return _best == _items.GetMaxLevel(); }
  int Best() const { return _best; }
  int Place() const { return _place; }
  int Merges() const { return _merges; }
  int Purchases() const { return _purchases; }
  int LongestIdleTime() const { return _longestIdleTime; }
  int LongestTimeWithoutPurchase() const { return _longestTimeWithoutPurchase; }
  int IdleTime() const { return _allIdleTime; }
  int Days() const { return _now / Day; }  // whole ones

  void Play(int seconds) {
    constexpr int ShortWait = 5;
    for (; seconds > 0 && !IsDone(); --seconds) {
      ++_now;
      ++_played;
      _coins += _isEager ? _income * SpeedBoost : _income;
      if (_now % _settings.IntervalDropBoxes == 0 && _queue.empty())
        _queue.push_back(DropLevel(board::EBoxType::Simple));
      if (_isEager) LookAround();
      FillHangars();
      if (_now % SecondsForATouch != 0) continue;
      _idleTime = Touch() ? 0 : _idleTime + SecondsForATouch;
      if (_idleTime > ShortWait) _allIdleTime += SecondsForATouch;
      _longestIdleTime = std::max(_longestIdleTime, _idleTime);
      _longestTimeWithoutPurchase = std::max(_longestTimeWithoutPurchase, _played - _lastPurchase);
    }
  }
  // Cats go on earning, but not for ever. Most players double it by a video now and then, but some of their
  // cats are off the road when a visit ends, the best ones too.
  void Leave(int seconds) {
    const int longestPaidAbsence = _isEager ? _offline.MaxOfflineTime : 2 * Hour;
    _now += seconds;
    _shopBoxes = 0;
    const BigInteger earned = _income * std::min(seconds, longestPaidAbsence);
    _coins += _isFaithful ? WithStreak(earned) * _offline.MultiplyAds : earned;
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
    const int named = OnSale(EShopItemType::FastBuy);
    if (_fastBuy < named || 2 * Price(_fastBuy) > 3 * Price(named)) _fastBuy = named;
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
    const int level = free == 1 && !_cats.empty() ? _cats.begin()->first : FastBuy();
    if (!Pay(level)) return false;
    ++_cats[level];
    UpdateIncome();
    return true;
  }
  // The cat that the table names, and once better ones cost less, the best of those. It stays until one that
  // is still better costs less.
  int FastBuy() {
    const int named = OnSale(EShopItemType::FastBuy);
    if (_bought[named] == 0) _fastBuy = named;
    const BigInteger price = Price(_fastBuy);
    for (int level = _fastBuy + 1; level <= _best; ++level) {
      if (IsForCoins(level) && Price(level) < price) _fastBuy = level;
    }
    return _fastBuy;
  }
  bool Pay(int level) {
    const BigInteger price = Price(level);
    if (price > _coins || !IsForCoins(level)) return false;
    _coins -= price;
    ++_purchases;
    _lastPurchase = _played;
    ++_bought[level];
    return true;
  }

  // The visitor brings boxes every other time. The shop is worth a look every two minutes.
  void LookAround() {
    if (_played % (2 * _bonuses.MewBonus.IntervalAppearance) == 0) {
      for (int i = 0; i < GoldBoxes; ++i) _queue.push_back(DropLevel(board::EBoxType::Gold));
    }
    if (_played % (2 * Minute) != 0) return;
    BuyForGems();
    const economy::UnitFreeUpgradeBonusVo& upgrade = _bonuses.UnitFreeUpgradeBonus;
    const int onButton = FastBuy();
    int level = _best;
    for (int i = 0; i < 3 && FreeHangars() > 0; ++i) {
      while (level > onButton && !Pay(level)) --level;
      if (level == onButton) return;
      const bool isUpgraded =
          _shopBoxes >= _random.Range(upgrade.MinimalCooldownAmount, upgrade.MaximalCooldownAmount);
      _queue.push_back(isUpgraded ? level + upgrade.FreeLevelUpgradeAmount : level);
      _shopBoxes = isUpgraded ? 1 : _shopBoxes + 1;
    }
  }

  // Two of the second best make another of the best one, which isn't for sale.
  void BuyForGems() {
    const int level = _best - 1;
    const double price = std::stod(_items.GetByLevel(level).Prices.at(1).Value) / 100'000;
    for (; FreeHangars() > 0 && _gemsSpent + price <= _gemsADay * _now / Day; _gemsSpent += price) {
      _queue.push_back(level);
    }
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

  int OnSale(EShopItemType type) const { return _shop.GetShopItem(_best).UnitSoldAs(type); }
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
  int DropLevel(board::EBoxType type) {
    return _boxSettings.DrawLevel(_best, _boxChances.GetBoxChance(type), _random.Value());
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
    if (_isFaithful) _income = WithStreak(_income);
  }
  // It raises the income, and once more what comes of it during an absence.
  BigInteger WithStreak(const BigInteger& coins) const {
    const auto reward =
        std::ranges::find(_streak.Rewards, streak::EStreakRewardType::Income, &server::StreakRewardVo::Type);
    const int bonus = std::min(Days() / reward->EveryDays * _streak.IncomeBonus, _streak.MaxIncomeBonus);
    return coins * (100 + bonus) / 100;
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
    if (_isEager) return;
    std::printf("   day %-3d %3d:%02d:%02d played  %s\n", _now / Day + 1, _played / Hour,
                _played / Minute % 60, _played % 60, what.c_str());
  }

  const board::ItemsDatabase _items = settings::Load<board::ItemsDatabase>();
  const board::HangarsSettings _hangars = settings::Load<board::HangarsSettings>();
  const board::BoxesSettings _boxSettings = settings::Load<board::BoxesSettings>();
  const board::BoxesChances _boxChances = settings::Load<board::BoxesChances>();
  const unit_shop::ShopDatabase _shop = settings::Load<unit_shop::ShopDatabase>();
  const economy::IncomeSettings _trackPlaces = settings::Load<economy::IncomeSettings>();
  const bonuses::OfflineEarningVo _offline =
      settings::Load<bonuses::OfflineEarningDatabase>().OfflineEarningVo;
  const economy::GameplayBonusesVo _bonuses = settings::Load<economy::GameplayBonusesDatabase>().Bonuses;
  const profile::LevelsDatabase _levels = settings::Load<profile::LevelsDatabase>();
  const profile::UnitExperienceDatabase _experiences = settings::Load<profile::UnitExperienceDatabase>();
  const profile::LevelLocationsDatabase _places = settings::Load<profile::LevelLocationsDatabase>();
  const content_unlocking::GameContentDatabase _contents =
      settings::Load<content_unlocking::GameContentDatabase>();
  const settings::GameSettingVo _settings = settings::Load<settings::GameSettingsDatabase>().GameSetting;
  const server::StreakRewardsDatabase _streak = settings::Load<server::StreakRewardsDatabase>();

  const bool _isEager;
  const bool _isFaithful;
  const double _gemsADay;
  core::Random _random{1};
  int _now = 0;
  int _played = 0;
  int _idleTime = 0;
  int _longestIdleTime = 0;
  int _allIdleTime = 0;
  int _merges = 0;
  int _purchases = 0;
  int _lastPurchase = 0;  // in the time that was played
  int _longestTimeWithoutPurchase = 0;
  int _shopBoxes = 0;  // bought in this visit since the last that held a better cat, which counts too
  int _freeCatTime = 0;

  double _gemsSpent = 0;
  BigInteger _coins;
  BigInteger _income;  // per second
  BigInteger _experience;
  int _level = 1;
  int _place = 1;
  int _best = 0;
  int _fastBuy = 0;            // what the home screen sells
  std::map<int, int> _cats;    // level to amount, boxes not counted
  std::map<int, int> _bought;  // since the last move
  std::vector<int> _boxes;     // in hangars, by the level of the cat inside
  std::deque<int> _queue;      // the boxes that wait for a hangar
  std::set<ui::EGameContentType> _opened;
};

struct Evening {
  int Best = 0;
  int Place = 0;
  double IdleMinutes = 0;  // in a visit
};

// The evenings of two months. Visits of 15 minutes begin at nine and are spread over 14 hours.
std::vector<Evening> PlayVisits(const char* who, int visits, Player::EKind kind = Player::Eager) {
  constexpr int OnTheBoard = 12 * Minute;  // the rest of a visit goes by in other windows
  std::printf("   a %s player, %d visits a day\n   day  cat  location  purchases  idle minutes\n", who,
              visits);
  Player player(kind);
  std::vector<Evening> evenings;
  while (evenings.size() < 60) {
    const bool isOver = player.IsDone();
    const int purchases = player.Purchases(), idleTime = player.IdleTime();
    for (int visit = 1; visit <= visits; ++visit) {
      player.Play(OnTheBoard);
      player.Leave(14 * Hour / visits - OnTheBoard + (visit == visits ? 10 * Hour : 0));
    }
    const double idleMinutes = 1.0 * (player.IdleTime() - idleTime) / visits / Minute;
    evenings.push_back({player.Best(), player.Place(), idleMinutes});
    if (isOver) continue;
    std::printf("   %3zu  %3d  %8d  %9d  %12.1f\n", evenings.size(), player.Best(), player.Place(),
                player.Purchases() - purchases, idleMinutes);
  }
  return evenings;
}

void RunVisits(int cats, const char* ofAll) {
  const int lastPlace = settings::Load<profile::LevelLocationsDatabase>().GetLastLocation().Id;
  const std::vector<Evening> regular = PlayVisits("regular", 3);
  const auto daysUntil = [&](auto condition) {
    return 1.0 + (std::ranges::find_if(regular, condition) - regular.begin());
  };
  Report("a regular player's best cat of the first day", regular[0].Best, 22, ofAll);
  Report("his best cat of the first month", regular[29].Best, cats - 1, ofAll);
  Report("his way to the last location", daysUntil([&](const Evening& e) { return e.Place == lastPlace; }),
         32, "days");
  Report("his way to the last cat", daysUntil([&](const Evening& e) { return e.Best == cats; }), 60, "days");
  Report("his idle time in a visit", std::ranges::max(regular, {}, &Evening::IdleMinutes).IdleMinutes, 3,
         "min");
  const std::vector<Evening> devoted = PlayVisits("devoted", 8);
  Report("a devoted player's best cat of the first two weeks", devoted[13].Best, cats - 1, ofAll);
  const std::vector<Evening> spending = PlayVisits("spending", 3, Player::Spender);
  Report("the same of a regular one who spends all his gems on cats", spending[13].Best, cats - 1, ofAll);
  const std::vector<Evening> faithful = PlayVisits("faithful", 3, Player::Faithful);
  Report("a faithful player's best cat of the first month", faithful[29].Best, cats - 1, ofAll);
}

void Run() {
  const int cats = settings::Load<board::ItemsDatabase>().GetMaxLevel();
  const std::string ofAll = "of " + std::to_string(cats);
  RunVisits(cats, ofAll.c_str());
  Player player(Player::Plain);
  player.Play(5 * Minute);
  Report("time for a merge in the first five minutes", 5.0 * Minute / player.Merges(), 6, "s");
  player.Play(5 * Minute);
  Report("time for a new cat in the first ten minutes", 10.0 / (player.Best() - 1), 1.2, "min");
  player.Play(110 * Minute);
  Report("time for a new cat in the first two hours", 120.0 / (player.Best() - 1), 5.3, "min");
  player.Play(Hour);
  Report("the longest wait between two purchases in the first three hours",
         1.0 * player.LongestTimeWithoutPurchase() / Minute, 6, "min");

  // From then on four visits a day.
  int bestOfFirstWeek = 0;
  while (!player.IsDone() && player.Days() < 100) {
    player.Leave(Day / 4 - 15 * Minute);
    player.Play(15 * Minute);
    if (player.Days() < 7) bestOfFirstWeek = player.Best();
  }
  Report("the best cat of the first week", bestOfFirstWeek, 42, ofAll.c_str());
  Report("time for all cats", player.Days(), 60, "days");
  Report("the longest time with nothing to do", player.LongestIdleTime(), 90, "s");
}

const Benchmark benchmark("economy", Run);

}  // namespace
