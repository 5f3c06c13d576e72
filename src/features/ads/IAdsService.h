#pragma once

namespace ads {

class IAdsService {
 public:
  virtual ~IAdsService() = default;
  // Works the state out anew from its switches.
  virtual void RefreshAdsState() = 0;
};

}  // namespace ads
