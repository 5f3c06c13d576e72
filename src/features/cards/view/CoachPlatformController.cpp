/*
 * Shows the chosen coach, lets the player send him to work, and opens the choice of another coach
 * once that is unlocked. LinkView sets the pictures and hands the coach to the view, which then
 * follows his activity and timer by itself. UnlinkView lets him go and puts the outline picture
 * back.
 */
#include "features/cards/view/CoachPlatformController.h"

#include "core/DateTimeHelper.h"
#include "features/cards/view/CoachSelectionController.h"
#include "ui/GameContent.h"
#include "ui/WindowSignals.h"

namespace cards {

namespace {
constexpr engine::Color resting{140, 140, 158, 255};
}

void CoachPlatformView::Listen(CardEntity& coach) {
  coach.AddActiveAddedListener(*this);
  coach.AddActiveRemovedListener(*this);
  // No listener is registered for the start of a rest: the change from work to rest shows through
  // OnActiveRemoved, which needs the cooldown to be set by then.
  coach.AddCardCooldownRemovedListener(*this);
  coach.AddCardTimerTimeLeftAddedListener(*this);
  ShowActivity(coach);
  // Shows the time left at once, without waiting for its next change.
  if (coach.HasTimerTimeLeft()) OnTimerTimeLeftAdded(coach, coach.TimerTimeLeft().Seconds);
}

void CoachPlatformView::Clear() {
  ActivationButton.SetActive(false);
  Timer.SetActive(false);
  CoachIcon.ClearColor();
}

void CoachPlatformView::ShowActivity(const CardEntity& coach) {
  const bool isBusy = coach.IsActive() || coach.IsCooldown();
  ActivationButton.SetActive(!isBusy);
  Timer.SetActive(isBusy);
  // Work wins over rest: the icon takes the resting colour only when the coach is on cooldown and
  // not active.
  if (isBusy && !coach.IsActive()) {
    CoachIcon.SetColor(resting);
  } else {
    CoachIcon.ClearColor();
  }
}

void CoachPlatformView::OnTimerTimeLeftAdded(CardEntity&, std::int64_t seconds) {
  Timer.Set(
      core::DateTimeHelper::ToString(std::chrono::seconds(seconds), core::DateTimeHelper::TimeSpace_MM_SS));
}

void CoachPlatformController::Initialize() {
  // Starts from the state without a coach, so LinkView has to come after Initialize, or its coach
  // would be dropped again.
  UnlinkView();
  _view.SelectPlatform.Initialize(_bus, "CoachPlatform");
  _view.SelectActivation.Initialize(_bus, "ActivateCoach");
  _subscriptions += _view.ActivationButton.OnClick([this] {
    if (!_view.IsLinked()) return;
    _vibration.StartVibration(ui::EVibrationType::Short);
    _cards.ActivateCoach(_view.Entity()->Id().Value);
  });
  // Stays closed until Coach is unlocked; the Refused handler below tells the player about the
  // lock.
  _view.ClickCoachButton.SetInteractable(false);
  _subscriptions += _view.ClickCoachButton.OnClick([this] { ui::OpenWindow<CoachSelectionWindow>(_bus); });
  _subscriptions += _view.ClickCoachButton.Pointer().Refused.Add(
      [this](const ui::PointerEvent&) { _contents.TellIfLocked(ui::EGameContentType::Coach); });
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key == ui::EGameContentType::CoachIntro) _view.Show();
        if (signal.GameContent.Key == ui::EGameContentType::Coach)
          _view.ClickCoachButton.SetInteractable(true);
      });
}

void CoachPlatformController::LinkView(CardEntity& coach) {
  // A missing tutorial service counts as no current tutorial.
  const auto tutorial = _tutorials ? _tutorials->CurrentTutorial() : std::nullopt;
  if (tutorial && tutorial->Tutorial == "Coach" && coach.HasTimerTimeLeft() &&
      (coach.IsActive() || coach.IsCooldown())) {
    // The tutorial is about to send him to work: his rest ends within a second.
    coach.ReplaceTimer(1).IsCooldown(true).IsActive(false);
  }
  const CardStyleVo& style = _styles.GetByCardId(coach.Id().Value);
  _view.CoachIcon.Set(_icons.Get(style.CardImage));
  _view.SkillCoachButtonImage.Set(_icons.Get(style.SkillStyle.CardSkillImageKey));
  // Linked last, so that Listen already sees the shortened timer and the resting state.
  _view.Relink(coach);
}

void CoachPlatformController::UnlinkView() {
  _view.Unlink();
  _view.CoachIcon.Set(_icons.Get("CoachOutline"));
}

}  // namespace cards
