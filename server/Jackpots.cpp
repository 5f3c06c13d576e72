#include "server/Jackpots.h"

#include "server/Membership.h"
#include "server/Nickname.h"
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

engine::Decimal Jackpots::Pool(EJackpot jackpot) const {
  return SettingsOf(jackpot).StartPool + Get(jackpot).Purchases;
}

void Jackpots::AddPurchase(const engine::Decimal& price) {
  _record.Lootbox.Purchases += price * SettingsOf(EJackpot::Lootbox).PurchaseShare();
  _record.Bingo.Purchases += price * SettingsOf(EJackpot::Bingo).PurchaseShare();
  _call.SaveShared(_record);
}

engine::Decimal Jackpots::Win(EJackpot jackpot) {
  const engine::Decimal pool = Pool(jackpot);
  JackpotRecord& record = jackpot == EJackpot::Bingo ? _record.Bingo : _record.Lootbox;
  record.Purchases = 0;
  record.Winners.push_back({.UserId = _call.Player,
                            .Reward = pool,
                            .WinDate = _call.Now,
                            .Nick = _call.Load<Nickname>().Text,
                            .StatusId = _call.Load<Membership>().At(_call.Now)});
  const auto most = static_cast<size_t>(SettingsOf(jackpot).WinnersQuantity);
  if (record.Winners.size() > most) record.Winners.erase(record.Winners.begin(), record.Winners.end() - most);
  _call.SaveShared(_record);
  return pool;
}

void PlayForJackpot(Call& call, core::Random& random, float chance, lootboxes::OpenLootboxValue& opened) {
  Jackpots jackpots(call);
  if (random.Value() < chance) opened.JackpotReward = jackpots.Win(EJackpot::Lootbox).ToString();
  opened.JackpotPool = jackpots.Pool(EJackpot::Lootbox).ToString();
}

void AddJackpotRules(Rules& rules) {
  using namespace session::calls;
  const auto add = [&rules](EJackpot jackpot, const auto& pool, const auto& winners) {
    rules.Add(pool, [jackpot](Call& call, auto&, auto& reply) {
      const Jackpots jackpots(call);
      reply.Pool = jackpots.Pool(jackpot).ToString();
      if (!jackpots.Winners(jackpot).empty()) reply.WinDate = jackpots.Winners(jackpot).back().WinDate;
    });
    rules.Add(winners,
              [jackpot](Call& call, auto&, auto& reply) { reply.Winners = Jackpots(call).Winners(jackpot); });
  };
  add(EJackpot::Lootbox, GetLootboxJackpotPool, GetLootboxJackpotWinnersInfo);
  add(EJackpot::Bingo, GetBingoJackpotPool, GetBingoJackpotWinnersInfo);
}

}  // namespace server
