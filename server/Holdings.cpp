/*
 * Keeps a player's belongings in one record, which is loaded when a Holdings is made and written
 * back as a whole after a change. Each Holdings works on its own copy, so one that was made before
 * another one saved would write old values back with its next change. What takes something checks
 * first and throws a Refusal before it saves. The rules at the end tell the client the price and
 * the balances.
 */
#include "server/Holdings.h"

#include "features/economy/HardCurrencyKeysDatabase.h"
#include "features/economy/NuvelConversionSettingsDatabase.h"
#include "features/economy/NuvelUtils.h"
#include "server/HardLeaderboard.h"
#include "server/Journal.h"
#include "server/Rules.h"
#include "settings/Assets.h"
#include "settings/Rows.h"

namespace server {

namespace {

// How much hard currency a price unit is. Here it never changes.
engine::Decimal Coefficient() { return {1, 5}; }

const economy::NuvelUtils& Prices() {
  // Made at the first use and never deleted, so the settings are read once and the reference stays
  // good until the process ends.
  static const economy::NuvelUtils* const prices = [] {
    auto* utils = new economy::NuvelUtils;
    utils->UpdateSettings(
        Coefficient(), settings::Load<economy::NuvelConversionSettingsDatabase>().Settings.RoundingAccuracy);
    return utils;
  }();
  return *prices;
}

// The row about this thing, made when there is none.
template <class TRow>
TRow& RowOf(std::vector<TRow>& rows, int TRow::*id, int wanted) {
  const auto row = std::find_if(rows.begin(), rows.end(), [&](const TRow& r) { return r.*id == wanted; });
  if (row != rows.end()) return *row;
  // The reference points into the vector, so it holds only until rows are added or erased.
  rows.emplace_back().*id = wanted;
  return rows.back();
}

}  // namespace

engine::Decimal ToHard(const engine::Decimal& amount) { return Prices().GetCalculatedValue(amount); }
engine::Decimal CutHard(const engine::Decimal& amount) { return Prices().RoundValue(amount); }

void Holdings::AddScience(std::int64_t amount) {
  _record.Science += amount;
  Save();
}

void Holdings::PayScience(std::int64_t price) {
  // Having exactly the price is enough: 50 pays 50 and leaves 0, while 51 is refused.
  if (_record.Science < price) throw Refusal(net::ErrorCode::NotEnoughScience, "not enough science");
  _record.Science -= price;
  Save();
}

void Holdings::AddHard(const engine::Decimal& amount) {
  _record.Hard += amount;
  Save();
}

void Holdings::PayHard(const engine::Decimal& price, net::ErrorCode ifShort) {
  // Both kinds count together, so neither has to cover the price alone.
  if (_record.Hard + _record.PHard < price) throw Refusal(ifShort, "not enough hard currency");
  // Hard goes first and PHard pays the rest. With 3 and 5, a price of 4 takes 3 and 1, which
  // leaves 0 and 4.
  const engine::Decimal first = std::min(price, _record.Hard);
  _record.Hard -= first;
  _record.PHard -= price - first;
  Save();
  // Comes last, so that a refused payment isn't counted. The whole price counts, whichever kind
  // paid it.
  CountSpending(_call, price);
}

const cards::Card* Holdings::FindCard(int id) const {
  return settings::RowOrNull(_record.Cards, &cards::Card::cardId, id);
}

void Holdings::AddCardExperience(int id, int amount) {
  const cards::Card* owned = FindCard(id);
  // A copy, because SetCard erases the row that the pointer leads to.
  cards::Card card = owned ? *owned : cards::Card{.cardId = id, .level = 1};
  card.experience += amount;
  SetCard(card);
}

void Holdings::SetCard(const cards::Card& card) {
  // Erasing first keeps one row for each card. A changed card moves to the end of the list.
  std::erase_if(_record.Cards, [&](const cards::Card& owned) { return owned.cardId == card.cardId; });
  _record.Cards.push_back(card);
  Save();
}

int Holdings::CountLootboxes(int id) const {
  for (const lootboxes::UsualLootbox& owned : _record.Lootboxes) {
    if (owned.LootboxId == id) return owned.amount;
  }
  return 0;
}

void Holdings::AddLootboxes(int id, int amount) {
  // The amount may be negative: TakeLootbox takes one away like this. A row that gets to 0 stays.
  RowOf(_record.Lootboxes, &lootboxes::UsualLootbox::LootboxId, id).amount += amount;
  Save();
}

void Holdings::TakeLootbox(int id) {
  if (CountLootboxes(id) < 1) {
    throw Refusal(net::ErrorCode::UsersLootboxAmountIsNotEnough, "the player has no such lootbox");
  }
  AddLootboxes(id, -1);
}

void Holdings::AddBingoItem(int id, int amount) {
  RowOf(_record.BingoItems, &bingo::BingoItem::ItemId, id).Amount += amount;
  Save();
}

void Holdings::TakeBingoItem(int id, int amount) {
  // An item that the player never had gets a row here, but a refusal comes before Save, so that
  // row isn't stored.
  int& owned = RowOf(_record.BingoItems, &bingo::BingoItem::ItemId, id).Amount;
  if (owned == 0) throw Refusal(net::ErrorCode::NoBingoItem, "the player has no such item");
  if (owned < amount) throw Refusal(net::ErrorCode::NotEnoughBingoItemAmount, "not enough of an item");
  owned -= amount;
  Save();
}

void Holdings::Move(const engine::Decimal& amount, engine::Decimal& from, engine::Decimal& fromP,
                    engine::Decimal& to, engine::Decimal& toP) {
  if (from + fromP < amount) throw Refusal(net::ErrorCode::NotEnoughBalance, "not enough hard currency");
  // To move 4 out of 2 and 5, 2 go from the first kind to the first and 2 from the second to the
  // second.
  const engine::Decimal first = std::min(amount, from);
  from -= first;
  to += first;
  fromP -= amount - first;
  toP += amount - first;
  Save();
}

void AddHoldingsRules(Rules& rules) {
  rules.Add(session::calls::GetHardPrice, [](Call& call, auto&, auto& reply) {
    reply.NuvelPrice = "1";
    reply.NuvelPriceCoefficient = Coefficient();
    reply.NuvelPriceLastUpdate = call.Now;
  });

  const auto keys = settings::Load<economy::HardCurrencyKeysDatabase>();
  // The rule outlives this function, so it takes its own copy of the keys.
  rules.Add(session::calls::GetMyBalancesWithRounding, [keys](Call& call, auto&, auto& reply) {
    using economy::EHardCurrencyType;
    // Copied, since Get returns a reference into a Holdings that is gone after this line.
    const HoldingsRecord has = Holdings(call).Get();
    Journal(call).Repeat();
    reply.tickers = {{keys.GetKey(EHardCurrencyType::Hard), has.Hard},
                     {keys.GetKey(EHardCurrencyType::PHard), has.PHard},
                     {keys.GetKey(EHardCurrencyType::WHard), has.WHard},
                     {keys.GetKey(EHardCurrencyType::PwHard), has.PwHard},
                     {keys.GetKey(EHardCurrencyType::BHard), has.BHard}};
  });
}

}  // namespace server
