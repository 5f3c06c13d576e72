/*
 * Stores one moment together with an offered amount and reads them back; LoadTime gives -1 when
 * there is no readable time.
 */
#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "core/ITimeService.h"

namespace session {

class TimeService : public core::ITimeService {
 public:
  TimeService(core::IDataService& data, core::ITimeProvider& time) : _data(data), _time(time) {}

  // Leaves the offer at its default, so an amount stored earlier is replaced by 0.
  void SaveTime() override { SaveTime(_time.NetworkTimeMM().Value()); }
  void SaveTime(std::int64_t milliseconds, const engine::BigInteger& offered = 0) override;
  std::int64_t LoadTime() const override;
  engine::BigInteger LoadOffer() const override;

 private:
  core::IDataService& _data;
  core::ITimeProvider& _time;
};

}  // namespace session
