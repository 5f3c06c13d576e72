/*
 * Sells memberships from a stock that the whole world shares, and tells players when theirs ends
 * or is valid again. A sale checks the player and the stock before it changes either. The watch
 * compares the clock with what the player was told last.
 */
#include "engine/EnumNames.h"
#include "features/memberships/MembershipDatabases.h"
#include "features/shop/InAppDatabase.h"
#include "server/Membership.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

using memberships::StatusMembershipVo;

void AddMembershipRules(Rules& rules) {
  using session::calls::GetAvailableMemberships;
  rules.Add(GetAvailableMemberships, [](Call& call, auto&, auto& reply) {
    const auto stock = call.LoadShared<MembershipStock>().At(call.Now);
    reply.SilverStatusesAmount = stock.Silver;
    reply.GoldStatusesAmount = stock.Gold;
    reply.PlatinumStatusesAmount = stock.Platinum;
  });

  // From the store's product id to the membership. A product belongs to one when its key is the
  // name of the membership's type.
  std::map<std::string, StatusMembershipVo> products;
  const auto memberships = settings::Load<memberships::StatusesMembershipDatabase>().OnSale();
  for (const shop::InAppProduct& product : settings::Load<shop::InAppDatabase>().Products) {
    for (const StatusMembershipVo& membership : memberships) {
      if (engine::EnumName(membership.Type) == product.ProductKey) products[product.ProductId] = membership;
    }
  }
  rules.AddSale([products](Call& call, const std::string& product) {
    const auto found = products.find(product);
    // False means that the product is no membership, which is different from a refused sale.
    if (found == products.end()) return false;
    // Whatever comes of it, the player sees what is left.
    call.Tell(GetAvailableMemberships);
    const StatusMembershipVo& membership = found->second;
    const auto former = call.Load<Membership>();
    if (former.At(call.Now) != Membership::Standard) {
      throw Refusal(net::ErrorCode::UserMembershipIsHigher, "has a membership already");
    }
    auto stock = call.LoadShared<MembershipStock>().At(call.Now);
    if (stock.Of(membership.Type) < 1) throw Refusal(net::ErrorCode::NoMembership, "sold out");
    // At has returned a copy, refilled if the period is another, so this counts only once it is
    // saved.
    --stock.Of(membership.Type);
    call.SaveShared(stock);
    // A Duration of 7 ends seven times DayMs from now.
    call.Save(former.Next(membership.Id, call.Now + membership.Duration * Call::DayMs));
    return true;
  });

  rules.AddWatch([](Call& call) {
    auto membership = call.Load<Membership>();
    const bool isOver = membership.At(call.Now) == Membership::Standard;
    // Who has had none is skipped. For others a change is told once, as the save makes both sides
    // equal again.
    if (membership.Id == Membership::Standard || isOver == membership.IsOver) return;
    // It stays: the clock may just be ahead.
    membership.IsOver = isOver;
    call.Save(membership);
    call.Tell(session::calls::GetUserInfo);
  });
}

}  // namespace server
