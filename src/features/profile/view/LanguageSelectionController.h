/*
 * Declares the popup in which the player picks a language, from the view of one button up to the
 * window type that opens it. The controller works on references to services it doesn't own, builds
 * the list once in Initialize and reacts to clicks from then on.
 */
#pragma once

#include "core/IDataService.h"
#include "core/IGameRestart.h"
#include "core/ITimeService.h"
#include "features/profile/ICareerController.h"
#include "ui/UiCollections.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/LocalizationData.h"

namespace profile {

// One row of the list; Initialize creates it through LanguageCollectionView and writes the
// language's own name on it.
class LanguageItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button ButtonLanguage{this, "buttonLanguage"};
  ui::Text TextButtonLanguage{this, "textButtonLanguage"};
};

class LanguageSelectionView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::UiListCollection<LanguageItemView> LanguageCollectionView{this, "languageCollectionView"};
};

// Each language in its own words. A choice starts the game over.
class LanguageSelectionController : public ui::UiController<LanguageSelectionView>,
                                    public engine::IInitializable {
 public:
  LanguageSelectionController(LanguageSelectionView& view, core::IDataService& data,
                              core::IGameRestart& restart, engine::SignalBus& bus,
                              ui::ILocalizationLanguage& language, const ui::LocalizationData& texts,
                              core::ITimeService& time, ICareerController& career)
      : UiController(view),
        _data(data),
        _restart(restart),
        _bus(bus),
        _language(language),
        _texts(texts),
        _time(time),
        _career(career) {}

  void Initialize() override;

 private:
  // Meant for a language other than the one current at Initialize, as that one's button isn't
  // interactable.
  void Choose(ui::Language language);

  core::IDataService& _data;
  core::IGameRestart& _restart;
  engine::SignalBus& _bus;
  ui::ILocalizationLanguage& _language;
  const ui::LocalizationData& _texts;
  core::ITimeService& _time;
  ICareerController& _career;
  // Holds the handlers of the close button and of each language button; they capture this.
  engine::Subscriptions _subscriptions;
};

struct LanguageSelectionWindow
    : ui::PopUpOf<ui::WindowNames::LANGUAGESELECTION, LanguageSelectionController> {};

}  // namespace profile
