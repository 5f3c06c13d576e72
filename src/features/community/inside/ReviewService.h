/*
 * Offers two ways to a rating. StartReview goes directly to the store's page, while
 * StartReviewSuggestion first checks a cooldown and then opens a window in the game. The store
 * sits behind a small wrapper, so the service doesn't know how the page is reached.
 */
#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "engine/IDevice.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/community/IReviewService.h"
#include "settings/GameSettingsDatabase.h"
#include "settings/UrlSettings.h"
#include "ui/GamePlaySettings.h"

namespace community {

// Where stores let players rate a game without leaving it, their own sheet opens. Here that is the store's
// page.
class GoogleReviewWrapper {
 public:
  GoogleReviewWrapper(engine::IDevice& device, const settings::UrlSettings& urls)
      : _device(device), _urls(urls) {}

  // The address is the configured link with the application's identifier appended, so the link
  // must end where the identifier can follow directly.
  void StartReviewFlow() { _device.OpenLink(_urls.ApplicationLink + settings::ApplicationIdentifier); }

 private:
  engine::IDevice& _device;
  const settings::UrlSettings& _urls;
};

class ReviewService : public IReviewService {
 public:
  ReviewService(engine::SignalBus& bus, engine::Timers& timers, core::IDataService& data,
                core::ITimeProvider& time, GoogleReviewWrapper& store,
                const settings::GameSettingsDatabase& settings, const ui::GamePlaySettings& gamePlay)
      : _bus(bus),
        _timers(timers),
        _data(data),
        _time(time),
        _store(store),
        _settings(settings),
        _gamePlay(gamePlay) {}

  // Neither checks the cooldown nor touches the stored time, so it works whenever it is called.
  void StartReview() override { _store.StartReviewFlow(); }
  void StartReviewSuggestion() override;

 private:
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  core::IDataService& _data;
  core::ITimeProvider& _time;
  GoogleReviewWrapper& _store;
  const settings::GameSettingsDatabase& _settings;
  const ui::GamePlaySettings& _gamePlay;
  // Holds the timer between the decision to ask and the opening of the window.
  engine::Subscription _delay;
};

}  // namespace community
