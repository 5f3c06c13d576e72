/*
 * Keeps which offers a player can still get, and books what a bought one contains. Refusing and
 * buying both put the offer's key into Gone, and the list he sees is the settings' offers without
 * those. OfferRewards turns an offer's items into skills and books them by strategy, either as a
 * lasting bonus in the record or as something in his Holdings.
 */
#include "features/economy/GameRewardsDatabase.h"
#include "features/offers/OfferDatabases.h"
#include "features/shop/InAppDatabase.h"
#include "features/skills/SkillVariables.h"
#include "features/skills/SkillsDatabase.h"
#include "server/Holdings.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

// Stores what is gone rather than what is left: a new player's empty record offers him everything,
// and so does an offer added to the settings later.
struct OffersRecord {
  static constexpr const char* Kind = "offers";

  std::vector<std::string> Gone;  // taken or refused
  std::vector<offers::PermanentSkill> Bonuses;

  bool Has(const std::string& offer) const {
    return std::find(Gone.begin(), Gone.end(), offer) == Gone.end();
  }
  JSON_FIELDS(Gone, Bonuses)
};

// What the offers' rewards are on the server. Time and coins are the client's alone.
class OfferRewards {
 public:
  // Bonuses are added to the caller's record, which he must save afterwards. Cards, lootboxes and
  // currencies go to Holdings directly.
  void Book(Call& call, OffersRecord& record, const offers::OfferSettingsVo& offer) const {
    for (const offers::OfferItemVo& item : offer.Items) {
      const economy::RewardSkillInfo reward = _rewards.GetSkillInfo(item.RewardId);
      Book(call, record, _skills.Get(reward.SkillId, reward.SkillLevel));
    }
  }

 private:
  void Book(Call& call, OffersRecord& record, const skills::SkillVo& skill) const {
    switch (skill.skillStrategy) {
      case skills::ESkillStrategy::Default:
      case skills::ESkillStrategy::OfferAutoMerge:
      case skills::ESkillStrategy::DisableAds:
      case skills::ESkillStrategy::AdditionalDice:
      case skills::ESkillStrategy::AdditionalRoll:
        // These strategies last, so just the skill's id and level are kept, and
        // GetOffersAndBonuses reports them.
        record.Bonuses.push_back({skill.id, skill.level});
        return;
      case skills::ESkillStrategy::CurrencyAccrual:
        return AddCurrency(call, VariablesOf<skills::CurrencyAccrualVariables>(skill));
      case skills::ESkillStrategy::AddCard: {
        const auto card = VariablesOf<skills::CardVariables>(skill);
        return Holdings(call).AddCardExperience(card.CardId, card.Amount);
      }
      case skills::ESkillStrategy::AddLootbox: {
        // The client counts them by itself.
        const auto capsules = VariablesOf<skills::LootboxVariables>(skill);
        return Holdings(call).AddLootboxes(capsules.LootBoxId, capsules.Amount);
      }
      // Other strategies have nothing to keep here, and the sale goes on with the next item.
      default:
        return;
    }
  }
  static void AddCurrency(Call& call, const skills::CurrencyAccrualVariables& money) {
    // Game currency is booked as gems. Currencies other than these two fall through without a
    // change.
    if (money.CurrencyType == economy::ECurrencyType::Game) {
      Holdings(call).AddHard(ToHard(money.Amount));
    } else if (money.CurrencyType == economy::ECurrencyType::Science) {
      // Science is counted in whole numbers: 12.50 adds 12.
      Holdings(call).AddScience(money.Amount.WholePart().To<std::int64_t>());
    }
  }
  template <class TVariables>
  TVariables VariablesOf(const skills::SkillVo& skill) const {
    return _variables.Get<TVariables>(skill.id, skill.level);
  }

  // Read once, when AddOfferRules makes the object that its sale rule then keeps.
  const economy::GameRewardsDatabase _rewards = settings::Load<economy::GameRewardsDatabase>();
  const skills::SkillsDatabase _skills = settings::Load<skills::SkillsDatabase>();
  const skills::SkillsVariablesDatabase _variables = settings::Load<skills::SkillsVariablesDatabase>();
};

}  // namespace

void AddOfferRules(Rules& rules) {
  using session::calls::GetOffersAndBonuses;
  const auto offers = settings::Load<offers::OfferSettingsDatabase>();

  rules.Add(GetOffersAndBonuses, [offers](Call& call, auto&, auto& reply) {
    const auto record = call.Load<OffersRecord>();
    reply.Bonuses = record.Bonuses;
    for (const offers::OfferSettingsVo& offer : offers.Offers) {
      if (record.Has(offer.Key)) reply.Offers.push_back(offer.Key);
    }
  });

  rules.Add(session::calls::RefuseOffer, [offers](Call& call, auto& params, auto&) {
    auto record = call.Load<OffersRecord>();
    // An unknown key or a second refusal changes nothing and is no error. So Gone holds known
    // offers, each once, and can't grow by repeated calls.
    if (!offers.Find(params.offerKey) || !record.Has(params.offerKey)) return;
    record.Gone.push_back(params.offerKey);
    call.Save(record);
  });

  // From the store's product id to the offer's key. Products that aren't offers are left out, and
  // the sale below returns false for them.
  std::map<std::string, std::string> products;
  for (const shop::InAppProduct& product : settings::Load<shop::InAppDatabase>().Products) {
    if (offers.Find(product.ProductKey)) products[product.ProductId] = product.ProductKey;
  }
  rules.AddSale([=, rewards = OfferRewards()](Call& call, const std::string& product) {
    const auto found = products.find(product);
    if (found == products.end()) return false;
    // Whatever comes of it, the player sees what is left.
    call.Tell(GetOffersAndBonuses);
    auto record = call.Load<OffersRecord>();
    if (!record.Has(found->second)) throw Refusal(net::ErrorCode::OfferIsUnavailable, "the offer is gone");
    // Marked as gone in the same record that Book adds bonuses to, and both are kept by the one
    // save after it. Saving before Book would lose the bonuses.
    record.Gone.push_back(found->second);
    rewards.Book(call, record, offers.GetOfferByKey(found->second));
    call.Save(record);
    return true;
  });
}

}  // namespace server
