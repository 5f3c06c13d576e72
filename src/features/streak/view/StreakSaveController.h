/*
 * Declares the pop-up that offers a lost streak back: its view, its controller and the window
 * type. The close button closes nothing at first but raises WarningFrame. There, accepting refuses
 * the offer through StreakSaveService, and cancelling leads back to it.
 */
#pragma once

#include "features/streak/inside/StreakSaveService.h"
#include "features/streak/view/StreakViews.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace streak {

class StreakSaveView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text ActiveStreakDuration{this, "activeStreakDuration"};
  ui::Text StreakSavePrice{this, "streakSavePrice"};
  ui::Button BuyButton{this, "buyButton"};
  ui::Button CloseButton{this, "closeButton"};
  ui::Object WarningFrame{this, "warningFrame"};
  ui::Button WarningAcceptButton{this, "warningAcceptButton"};
  ui::Button WarningCancelButton{this, "warningCancelButton"};

  // Writes into the text above, to which it keeps a reference.
  ActiveStreakDurationView Duration{ActiveStreakDuration};
};

// A lost streak is bought back, or the player says twice that he doesn't want it.
class StreakSaveController : public ui::UiController<StreakSaveView>,
                             public engine::IInitializable,
                             public IStreakInitializable {
 public:
  StreakSaveController(StreakSaveView& view, engine::SignalBus& bus, StreakSaveService& service,
                       DayStreakContext& streak, economy::ICurrencyService& currencies)
      : UiController(view), _bus(bus), _service(service), _streak(streak), _currencies(currencies) {}

  void Initialize() override;
  // Links the length, which then follows the data, and writes the price once.
  void InitializeStreak(DayStreakEntity& data) override;

 private:
  void Buy();

  engine::SignalBus& _bus;
  StreakSaveService& _service;
  DayStreakContext& _streak;
  // Serves the check of the balance; the purchase itself goes through _service.
  economy::ICurrencyService& _currencies;
  engine::Subscriptions _subscriptions;
};

struct StreakSaveWindow : ui::PopUpOf<ui::WindowNames::STREAK_SAVE, StreakSaveController> {};

}  // namespace streak
