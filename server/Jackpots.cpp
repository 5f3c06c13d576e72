/*
 * Keeps the two jackpots that a whole world shares in one record. Making a Jackpots first adds
 * what the rivals have bought and won since the last count, so pool and winners are up to the time
 * of the call. The rivals' luck is drawn from the number of the day and not from a random
 * generator, so a count that wasn't saved can be made again. A player's purchases and wins are
 * saved at once.
 */
#include "server/Jackpots.h"

#include "server/Holdings.h"
#include "server/Membership.h"
#include "server/Nickname.h"
#include "server/Rivals.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

const lootboxes::BingoJackpotVo& SettingsOf(EJackpot jackpot) {
  static const lootboxes::JackpotsVo all = settings::Load<lootboxes::JackpotsDatabase>().JackpotsVo;
  if (jackpot == EJackpot::Bingo) return all.BingoJackpotVo;
  return all.LootboxJackpotVo;
}

}  // namespace

Jackpots::Jackpots(Call& call) : _call(call), _record(call.LoadShared<Record>()) {
  // Has to be found out before the rivals play, since that sets RivalsUntil to now. The difference
  // is absolute because the clock may have gone back.
  const bool isOld = std::abs(call.Now - _record.Lootbox.RivalsUntil) >= Call::HourMs;
  LetRivalsPlay(EJackpot::Lootbox);
  LetRivalsPlay(EJackpot::Bingo);
  // Until then the next call counts the same again, which is quicker than saving it for each.
  if (isOld) call.SaveShared(_record);
}

void Jackpots::LetRivalsPlay(EJackpot jackpot) {
  constexpr int SpentADay = 4000;
  constexpr std::int64_t Remembered = 14 * Call::DayMs;
  static const Rivals rivals(settings::Load<RivalNamesDatabase>());
  const double winsADay = jackpot == EJackpot::Bingo ? 0.1 : 0.35;

  JackpotRecord& record = Get(jackpot);
  // Clocks are set back now and then.
  std::int64_t& until = record.RivalsUntil;
  // A new record, with 0 here, begins 14 days ago and so has some purchases from the start. A time
  // in the future becomes now, so no span is negative.
  until = std::clamp(until, _call.Now - Remembered, _call.Now);
  // Half a day, for example, is 2000 spent, and the jackpot's share of that goes into the pool.
  const auto buyUntil = [&](std::int64_t time) {
    record.Purchases +=
        (engine::Decimal(time - until) / Call::DayMs * SpentADay * SettingsOf(jackpot).PurchaseShare())
            .Round(6);
    until = time;
  };
  // Begins with the day that was counted last, as its moment may still have been ahead then.
  for (std::int64_t day = until / Call::DayMs; day <= _call.Now / Call::DayMs; ++day) {
    const auto chance = [&](std::uint64_t what) {
      // Even numbers for the lootbox and odd ones for bingo, so that the two don't win at the same
      // moments: chance(1) asks for 2 or 3.
      return Rivals::Chance(static_cast<std::uint64_t>(day), 2 * what + (jackpot == EJackpot::Bingo));
    };
    const std::int64_t moment = day * Call::DayMs + std::llround(chance(1) * Call::DayMs);
    // Each day has one moment at most. One up to the last count was dealt with then, and one after
    // now has to wait.
    if (moment <= until || moment > _call.Now || chance(2) > winsADay) continue;
    // What was bought before the win belongs to its reward, what comes later to the next pool.
    buyUntil(moment);
    Empty(jackpot, {.WinDate = moment, .Nick = rivals.NameOf(static_cast<std::uint64_t>(day))});
  }
  buyUntil(_call.Now);
}

engine::Decimal Jackpots::Pool(EJackpot jackpot) const {
  // The start pool is never part of Purchases, so an emptied jackpot begins with it again.
  return CutHard(SettingsOf(jackpot).StartPool + Get(jackpot).Purchases);
}

void Jackpots::AddPurchase(const engine::Decimal& price) {
  // One price feeds both jackpots, each by its own share.
  _record.Lootbox.Purchases += price * SettingsOf(EJackpot::Lootbox).PurchaseShare();
  _record.Bingo.Purchases += price * SettingsOf(EJackpot::Bingo).PurchaseShare();
  _call.SaveShared(_record);
}

engine::Decimal Jackpots::Win(EJackpot jackpot) {
  // Read before Empty sets the purchases to 0.
  const engine::Decimal pool = Pool(jackpot);
  Empty(jackpot, {.UserId = _call.Player,
                  .WinDate = _call.Now,
                  .Nick = NicknameOf(_call, _call.Player),
                  .StatusId = _call.Load<Membership>().At(_call.Now)});
  _call.SaveShared(_record);
  return pool;
}

void Jackpots::Empty(EJackpot jackpot, lootboxes::JackpotWinner winner) {
  winner.Reward = Pool(jackpot);
  JackpotRecord& record = Get(jackpot);
  record.Purchases = 0;
  record.Winners.push_back(std::move(winner));
  const auto most = static_cast<size_t>(SettingsOf(jackpot).WinnersQuantity);
  // The newest are at the end, so the oldest go.
  if (record.Winners.size() > most) record.Winners.erase(record.Winners.begin(), record.Winners.end() - most);
}

void PlayForJackpot(Call& call, core::Random& random, float chance, lootboxes::OpenLootboxValue& opened) {
  Jackpots jackpots(call);
  if (random.Value() < chance) opened.JackpotReward = jackpots.Win(EJackpot::Lootbox).ToString();
  // After a win this is the start pool again.
  opened.JackpotPool = jackpots.Pool(EJackpot::Lootbox).ToString();
}

void AddJackpotRules(Rules& rules) {
  using namespace session::calls;
  const auto add = [&rules](EJackpot jackpot, const auto& pool, const auto& winners) {
    rules.Add(pool, [jackpot](Call& call, auto&, auto& reply) {
      const Jackpots jackpots(call);
      reply.Pool = jackpots.Pool(jackpot).ToString();
      // WinDate is left alone until somebody has won.
      if (!jackpots.Winners(jackpot).empty()) reply.WinDate = jackpots.Winners(jackpot).back().WinDate;
    });
    rules.Add(winners,
              [jackpot](Call& call, auto&, auto& reply) { reply.Winners = Jackpots(call).Winners(jackpot); });
  };
  add(EJackpot::Lootbox, GetLootboxJackpotPool, GetLootboxJackpotWinnersInfo);
  add(EJackpot::Bingo, GetBingoJackpotPool, GetBingoJackpotWinnersInfo);
}

}  // namespace server
