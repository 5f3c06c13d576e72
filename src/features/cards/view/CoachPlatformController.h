/*
 * Declares the coach's place on the home screen. The view itself listens to the linked coach and
 * redraws his activity and time, so it needs no services. The controller handles clicks, pictures
 * and unlocking, and links or unlinks the coach when it is told to.
 */
#pragma once

#include "ecs/LinkableView.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/cards/CardStyles.h"
#include "features/cards/ICardService.h"
#include "features/cards/ICoachPlatformController.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/tutorial/ElementViews.h"
#include "features/tutorial/ITutorialService.h"
#include "ui/IconsDatabase.h"
#include "ui/UiView.h"
#include "ui/VibrationService.h"

namespace cards {

// The selected coach on the home screen, with the time he works or rests. While he does neither, a button
// sends him to work. Before the first one comes, his silhouette stands there.
class CoachPlatformView : public ui::UiView,
                          public ecs::LinkableView<CardEntity>,
                          public IActiveAddedListener,
                          public IActiveRemovedListener,
                          public ICardCooldownRemovedListener,
                          public ICardTimerTimeLeftAddedListener {
 public:
  // The body runs after the members below are built, so Clear can use them; the button and the
  // timer thus start hidden.
  explicit CoachPlatformView(ui::Node* place) : UiView(place) { Clear(); }

  ui::Button ClickCoachButton{this, "clickCoachButton"};
  tutorial::SelectElementView SelectPlatform{&ClickCoachButton};
  ui::Image CoachIcon{this, "coachIcon"};
  ui::Button ActivationButton{this, "activationButton"};
  tutorial::SelectElementView SelectActivation{&ActivationButton};
  ui::Image SkillCoachButtonImage{this, "skillCoachButtonImage"};
  ui::Text Timer{this, "timer"};

  // This handler and the next two work out the look from the coach's present state, not from which
  // event came.
  void OnActiveAdded(CardEntity& coach) override { ShowActivity(coach); }
  void OnActiveRemoved(CardEntity& coach) override { ShowActivity(coach); }
  void OnCooldownRemoved(CardEntity& coach) override { ShowActivity(coach); }
  void OnTimerTimeLeftAdded(CardEntity& coach, std::int64_t seconds) override;

 private:
  void Listen(CardEntity& coach) override;
  // Leaves the coach's picture in place; the controller's UnlinkView replaces it.
  void Clear() override;
  // Shows exactly one of two elements: the activation button for an idle coach, the timer for one
  // who works or rests.
  void ShowActivity(const CardEntity& coach);
};

class CoachPlatformController : public ICoachPlatformController, public engine::IInitializable {
 public:
  CoachPlatformController(CoachPlatformView& view, ICardService& cards, const CardStyleDatabase& styles,
                          const ui::IconsDatabase& icons, tutorial::ITutorialService* tutorials,
                          const content_unlocking::IGameContentUnlockedService& contents,
                          ui::IVibrationService& vibration, engine::SignalBus& bus)
      : _view(view),
        _cards(cards),
        _styles(styles),
        _icons(icons),
        _tutorials(tutorials),
        _contents(contents),
        _vibration(vibration),
        _bus(bus) {}

  void Initialize() override;
  void LinkView(CardEntity& coach) override;
  void UnlinkView() override;

 private:
  // Held by reference, so the view has to outlive the controller.
  CoachPlatformView& _view;
  ICardService& _cards;
  const CardStyleDatabase& _styles;
  const ui::IconsDatabase& _icons;
  // May be null; LinkView then leaves the coach's timer as it is.
  tutorial::ITutorialService* const _tutorials;
  const content_unlocking::IGameContentUnlockedService& _contents;
  ui::IVibrationService& _vibration;
  engine::SignalBus& _bus;
  engine::Subscriptions _subscriptions;
};

}  // namespace cards
