/*
 * Registers what a player can buy: cats, skills and science for hard currency, and in-app products
 * that bring it. AddShopRules loads the tables once, while the rules are set up, and its handlers
 * keep copies, since the locals are gone when a call comes. A request is looked up in these tables
 * before Holdings changes anything.
 */
#include "features/board/ItemsDatabase.h"
#include "features/economy/GameRewardsDatabase.h"
#include "features/economy/PurchaseSettings.h"
#include "features/shop/InAppDatabase.h"
#include "features/skills/SkillVariables.h"
#include "server/Holdings.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

// Cats are sold by their price alone, so it has to be one that a cat has.
std::set<std::int64_t> CatPrices() {
  std::set<std::int64_t> prices;
  for (const board::ItemVo& cat : settings::Load<board::ItemsDatabase>().Items) {
    for (const economy::CurrencyStringVo& price : cat.Prices) {
      // Other currencies are left out. stoll throws on text that doesn't begin with a number, so
      // such a price shows up while the rules are set up.
      if (price.Type == economy::ECurrencyType::Game) prices.insert(std::stoll(price.Value));
    }
  }
  // Zero and less can't count as a price: {-5, 0, 100} keeps just 100.
  prices.erase(prices.begin(), prices.upper_bound(0));
  return prices;
}

}  // namespace

void AddShopRules(Rules& rules) {
  using namespace session::calls;

  rules.AddJournaled(BuyCat, [prices = CatPrices()](Call& call, auto& params, auto& reply) {
    if (!prices.contains(params.price)) throw Refusal(net::ErrorCode::NegativePrice, "no cat has this price");
    Holdings(call).PayHard(ToHard(params.price));
    reply.CatId = params.catId;
    reply.Price = params.price;
  });

  const auto skills = settings::Load<economy::SkillPurchaseDatabase>();
  rules.AddJournaled(BuySkill, [skills](Call& call, auto& params, auto& reply) {
    const economy::SkillPurchaseVo* skill = skills.Find(params.skillPurchaseKey);
    // The null test has to come first, since the type is read through the pointer.
    if (!skill || skill->Type == economy::ESkillPurchaseType::Shop) {
      throw Refusal(net::ErrorCode::InvalidSkillKey, "no skill has this key");
    }
    Holdings(call).PayHard(ToHard(skill->Price));
    reply.SkillPurchaseKey = skill->Key;
    reply.Price = skill->Price;
  });

  const auto packs = settings::Load<economy::ScienceExchangeDatabase>();
  rules.AddJournaled(BuyScience, [packs](Call& call, auto& params, auto& reply) {
    const economy::ScienceExchangeVo* pack = packs.Find(params.sciencePurchaseKey);
    if (!pack) throw Refusal(net::ErrorCode::InvalidScienceName, "there is no such pack");
    Holdings holdings(call);
    // The price is the table's, not the client's. It is paid before the science is added, so a
    // payment that throws gives nothing.
    holdings.PayHard(ToHard(pack->Price), net::ErrorCode::CantBuyScience);
    holdings.AddScience(pack->ScienceReward);
    reply.Price = pack->Price;
    reply.Reward = pack->ScienceReward;
  });

  const auto catalogue = settings::Load<shop::InAppDatabase>();
  const auto rewards = settings::Load<economy::GameRewardsDatabase>();
  const auto variables = settings::Load<skills::SkillsVariablesDatabase>();
  rules.AddSale([=](Call& call, const std::string& product) {
    const auto pack = std::find_if(catalogue.Items.begin(), catalogue.Items.end(),
                                   [&](const shop::InAppItem& item) { return item.ProductId == product; });
    if (pack == catalogue.Items.end()) return false;
    // The reward leads to a skill and its level, and these two to the amount.
    const economy::RewardSkillInfo skill = rewards.GetSkillInfo(pack->RewardId);
    Holdings(call).AddHard(
        ToHard(variables.Get<skills::CurrencyAccrualVariables>(skill.SkillId, skill.SkillLevel).Amount));
    return true;
  });
}

}  // namespace server
