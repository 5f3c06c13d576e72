/*
 * Declares the popup that presents one unlocked content, with its signal, view, controller and
 * window. The signal brings the content, the controller writes it into the view, and the close
 * button leads back once the delay has run out.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "ui/GameContent.h"
#include "ui/GamePlaySettings.h"
#include "ui/IconsDatabase.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace content_unlocking {

// What the popup shows next. Fired by the queue of popups just before it opens, so that several contents of
// one moment show one after the other.
struct SignalShowContentUnlocked {
  // Held by value, so the signal needs no pointer into the table of contents.
  ui::GameContentVo GameContent;
};

class ContentUnlockedView : public ui::UiView {
 public:
  using UiView::UiView;
  // The parts may take this in their initialisers because the UiView base is built before them.
  ui::Image Icon{this, "icon"};
  ui::Text UnlockedText{this, "unlockedText"};
  ui::Text Description{this, "description"};
  ui::Button Close{this, "close"};
};

class ContentUnlockedController : public ui::UiController<ContentUnlockedView>,
                                  public engine::IInitializable {
 public:
  ContentUnlockedController(ContentUnlockedView& view, engine::SignalBus& bus, engine::Timers& timers,
                            const ui::IconsDatabase& icons, const ui::ILocalizationProvider& texts,
                            const ui::GamePlaySettings& settings)
      : UiController(view), _bus(bus), _timers(timers), _icons(icons), _texts(texts), _settings(settings) {}

  void Initialize() override;

 private:
  void OnContent(const SignalShowContentUnlocked& signal);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  const ui::GamePlaySettings& _settings;
  // Apart from _subscriptions because each content sets it anew, while those are made once in
  // Initialize.
  engine::Subscription _delay;
  engine::Subscriptions _subscriptions;
};

// Ties the window's name to the controller that runs it.
struct ContentUnlockedWindow : ui::PopUpOf<ui::WindowNames::CONTENT_UNLOCKED, ContentUnlockedController> {};

}  // namespace content_unlocking
