#pragma once

#include <functional>
#include <string>
#include <vector>

namespace offers {

// A row of what something gives.
struct OfferItemDataVo {
  std::string RewardImage;
  std::string Description;
  std::string Bonus;  // how much; may be empty
};

// All that a screen shows of something on sale, in words and pictures.
struct OfferDataVo {
  int Id = 0;
  std::function<void()> Listener;  // buys it
  std::vector<OfferItemDataVo> ItemsData;
  std::string OfferImage;
  std::string OfferIcon;
  std::string Background;
  std::string ButtonText;
  std::string Header;
  int Total = 0;
  std::string HintMessage;
  std::string InfoText;
};

}  // namespace offers
