#pragma once

#include <optional>

#include "core/SettingsVo.h"
#include "features/home/HomeSignals.h"
#include "features/profile/CareerRowViews.h"

namespace profile {

enum class ECareerTab { Profile, Stats, Settings };

struct CareerRowVo {
  std::string Icon;
  std::string TitleKey;
  std::function<void()> Press = nullptr;  // without it the row only tells something
  // Where its badge comes from. It counts on the player's picture too, until the row is pressed.
  std::optional<home::NotificationImagePlace> Badge = std::nullopt;
};

// How other features hang themselves into the career window, below what it has of its own: ask for this where
// the feature is initialised. What nobody adds isn't there.
//
//   const auto open = [this] { Open(); };
//   _rank = &career.AddRow(ECareerTab::Profile, {"icons/tournament", "Ui.Tab.Tournament", open});
//   _rank->Value.Set("12 345");
//   career.AddSwitch({"icons/vibration", "Ui.Career.Vibration"}, &core::StoredSettings::Vibration);
//   StreakPanelView panel{&career.Place(ECareerTab::Stats)};
class ICareerController {
 public:
  virtual ~ICareerController() = default;
  virtual CareerRowView& AddRow(ECareerTab tab, CareerRowVo row) = 0;
  // On the settings tab. A press turns the setting over, saves it, and then does what the row says.
  virtual CareerSwitchView& AddSwitch(CareerRowVo row, bool core::StoredSettings::*setting) = 0;
  // The same for what isn't a mere setting: a press does what the row says, and SetOn shows the outcome.
  virtual CareerSwitchView& AddSwitch(CareerRowVo row, bool isOn) = 0;
  // For a view of one's own.
  virtual ui::Node& Place(ECareerTab tab) = 0;
};

}  // namespace profile
