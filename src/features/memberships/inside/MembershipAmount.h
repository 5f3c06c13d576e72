#pragma once

#include <map>
#include <stdexcept>
#include <string>

namespace memberships {

// How many of each membership are left, by status id. None until the server has told it.
class MembershipAmount {
 public:
  int GetMembershipAmountById(int id) const {
    Check(id);
    return _memberships.at(id);
  }
  void SetMembershipAmountById(int id, int amount) {
    Check(id);
    _memberships[id] = amount;
  }

 private:
  void Check(int id) const {
    if (_memberships.contains(id)) return;
    throw std::out_of_range("[MembershipAmount] Membership with id: " + std::to_string(id) + " no found");
  }

  std::map<int, int> _memberships{{3, 0}, {4, 0}, {5, 0}, {6, 0}};
};

}  // namespace memberships
