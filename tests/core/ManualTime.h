/*
 * Lets a test set Frame for DeltaTime and both server clocks through the returned references; Time
 * stays 0, and neither clock moves the other.
 */
#pragma once

#include "core/ITimeProvider.h"

// Frame time and the server's clock, moved by hand.
class ManualTime : public core::ITimeProvider {
 public:
  float Frame = 0;

  float Time() const override { return 0; }
  float DeltaTime() const override { return Frame; }
  engine::Property<std::int64_t>& NetworkTimeMM() override { return _milliseconds; }
  engine::Property<std::int64_t>& NetworkTimeS() override { return _seconds; }

 private:
  engine::Property<std::int64_t> _milliseconds;
  engine::Property<std::int64_t> _seconds;
};
