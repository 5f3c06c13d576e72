/*
 * Draws the finger and the ring that show the player a move. TutorialViewController hears the
 * signals, hides what was out and passes element names on; the finger and ring controllers look
 * the elements up at once, place themselves a frame later and then follow them until Hide.
 * Tutorial steps and hints share the one finger, so the latest signal decides where it is.
 */
#include "features/tutorial/view/TutorialViewController.h"

namespace tutorial {

namespace {

constexpr double SecondsOfDrag = 1.5;
constexpr double RingSize = 84;  // of the template

// Views may go at any time.
engine::Vector2 PlaceOf(const QPointer<ui::UiElementView>& element) {
  // An element that is gone yields the zero position instead of a dangling pointer.
  return element ? element->Marked().ScreenPosition() : engine::Vector2{};
}

}  // namespace

TutorialFingerView::TutorialFingerView(ui::Node* parent, engine::Tweens& tweens)
    : UiView(parent),
      RingMotion(this, "ringMotion", tweens,
                 {{.Name = "Idle"},
                  {.Name = "Show", .Seconds = 0.4, .Next = "Glow"},
                  {.Name = "Glow", .Seconds = 1.2, .IsLooping = true}}),
      FingerMotion(
          this, "fingerMotion", tweens,
          {{.Name = "Idle"}, {.Name = "Drag"}, {.Name = "Click", .Seconds = 0.9, .IsLooping = true}}) {
  // Both stay hidden until a controller shows them.
  Ring.SetActive(false);
  Finger.SetActive(false);
}

void TutorialFingerController::ShowDrag(const std::string& from, const std::string& to) {
  // In the next frame everything has its place.
  _waiting = _timers.NextFrame([this, start = QPointer(&_elements.GetElement(from)),
                                end = QPointer(&_elements.GetElement(to))] {
    Show("Drag", false);
    _moving =
        _tweens.Play(engine::Tween(0.0, 1.0, SecondsOfDrag, [this, start, end](double way) {
                       // Both ends are read anew at each update, so the path follows elements that
                       // move. At 0.5 the finger is halfway.
                       _view.Finger.SetScreenPosition(engine::Interpolate(PlaceOf(start), PlaceOf(end), way));
                     }).Repeat());
  });
}

void TutorialFingerController::ShowTap(const std::string& name, bool flippable) {
  _waiting = _timers.NextFrame([this, flippable, element = QPointer(&_elements.GetElement(name))] {
    Show("Click", flippable);
    const auto follow = [this, element] { _view.Finger.SetScreenPosition(PlaceOf(element)); };
    // Placed once right away, so it is not seen at its old position before the first EveryFrame
    // call.
    follow();
    _moving = _timers.EveryFrame(follow);
  });
}

void TutorialFingerController::Show(const char* motion, bool flippable) {
  _view.Finger.SetMirrored(flippable, false);
  _view.Finger.SetActive(true);
  _view.FingerMotion->Play(motion);
}

void TutorialFingerController::Hide() {
  // Also drops a showing that still waits for its frame; otherwise the finger would appear after
  // it was hidden.
  _waiting.End();
  _moving.End();
  _view.Finger.SetActive(false);
  _view.FingerMotion->Play("Idle");
}

void TutorialRingController::Show(const std::string& from, const std::string& to) {
  const std::optional<CurrentTutorialInfoVo> current = _tutorial.CurrentTutorial();
  // Only steps marked WithCircle in the data get a ring.
  if (!current || !_tutorials.HasCircle(current->Tutorial, current->Step)) return;
  _waiting = _timers.NextFrame(
      [this, start = QPointer(&_elements.GetElement(from)), end = QPointer(&_elements.GetElement(to))] {
        const double distance = (PlaceOf(end) - PlaceOf(start)).Length();
        // The ring grows with the distance: 280 between the ends gives 1.5 * 280 / 84 = 5. A tap
        // has the same element at both ends, so the distance is 0 and the scale stays 1.
        _view.Ring.SetScale(distance > 0 ? 1.5 * distance / RingSize : 1);
        const auto follow = [this, start, end] {
          // Centred midway between the ends. Only the position follows them; the scale is set
          // once.
          _view.Ring.SetScreenPosition(engine::Interpolate(PlaceOf(start), PlaceOf(end), 0.5));
        };
        _view.Ring.SetActive(true);
        follow();
        _following = _timers.EveryFrame(follow);
        _view.RingMotion->Play("Show");
      });
}

void TutorialRingController::Hide() {
  _waiting.End();
  _following.End();
  _view.Ring.SetActive(false);
  _view.RingMotion->Play("Idle");
}

void TutorialViewController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalTutorialDrag>([this](const SignalTutorialDrag& signal) {
    // Hidden for either state, so a reset needs nothing more and a new highlight starts from a
    // clean view.
    _finger.Hide();
    _ring.Hide();
    if (signal.State == ElementState::Reset) return;
    _finger.ShowDrag(signal.Start, signal.End);
    _ring.Show(signal.Start, signal.End);
  });
  _subscriptions += _bus.Subscribe<SignalTutorialSelect>([this](const SignalTutorialSelect& signal) {
    _finger.Hide();
    _ring.Hide();
    if (signal.State == ElementState::Reset) return;
    _finger.ShowTap(signal.Name, signal.Flippable);
    // The same name twice puts the ring right on the element at its plain size.
    _ring.Show(signal.Name, signal.Name);
  });
  _subscriptions += _bus.Subscribe<SignalHelpFingerDrag>([this](const SignalHelpFingerDrag& signal) {
    _finger.Hide();
    // Hints use the finger alone and leave the ring as it is.
    if (signal.State == ElementState::Highlight) _finger.ShowDrag(signal.From, signal.To);
  });
  _subscriptions += _bus.Subscribe<SignalHelpTutorialSelect>([this](const SignalHelpTutorialSelect& signal) {
    _finger.Hide();
    if (signal.State == ElementState::Highlight) _finger.ShowTap(signal.Name, signal.Flippable);
  });
}

}  // namespace tutorial
