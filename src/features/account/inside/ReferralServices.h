#pragma once

#include "core/IDataService.h"
#include "engine/FrameLoop.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/account/AccountSignals.h"
#include "features/account/IDynamicLinkWrapper.h"
#include "features/account/IInstallReferrer.h"

namespace account {

// Asks once in every run; an answer that comes after the start has asked counts for the next one.
class GoogleDynamicLinkService : public IDynamicLinkWrapper, public engine::IInitializable {
 public:
  GoogleDynamicLinkService(IInstallReferrer* store, engine::FrameLoop& loop) : _store(store), _loop(loop) {}

  void Initialize() override;
  std::string GetUserId() const override { return *_userId; }

 private:
  IInstallReferrer* const _store;
  engine::FrameLoop& _loop;
  const std::shared_ptr<std::string> _userId = std::make_shared<std::string>();
};

// Remembers that the server knows who brought this player, so that it isn't told again.
class ReferralService : public engine::IInitializable {
 public:
  ReferralService(engine::SignalBus& bus, core::IDataService& data) : _bus(bus), _data(data) {}

  void Initialize() override;

 private:
  engine::SignalBus& _bus;
  core::IDataService& _data;
  engine::Subscription _reply;
};

}  // namespace account
