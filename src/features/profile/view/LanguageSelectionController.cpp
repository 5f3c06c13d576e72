/*
 * Fills the language popup and carries out the player's choice. Initialize adds a row to the
 * career's settings tab that opens the popup, then makes one button per entry of _texts.Languages.
 * A press runs Choose, which switches, saves and restarts.
 */
#include "features/profile/view/LanguageSelectionController.h"

#include "core/PreferenceKeys.h"
#include "engine/EnumNames.h"

namespace profile {

void LanguageSelectionController::Initialize() {
  const auto ownName = [this](ui::Language language) {
    return _texts.Find("Ui.Career.Settings.LanguageButtonText")->Get(language);
  };
  _career
      .AddRow(ECareerTab::Settings, {"icons/globe", "Ui.Career.Language",
                                     [this] { ui::OpenWindow<LanguageSelectionWindow>(_bus); }})
      .Value.Set(ownName(_language.CurrentLanguage()));

  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  for (const ui::Language language : _texts.Languages) {
    LanguageItemView& item = View.LanguageCollectionView.Create();
    item.TextButtonLanguage.Set(ownName(language));
    item.ButtonLanguage.SetInteractable(language != _language.CurrentLanguage());
    _subscriptions += item.ButtonLanguage.OnClick([this, language] { Choose(language); });
  }
}

void LanguageSelectionController::Choose(ui::Language language) {
  _language.SetLanguage(language);
  // The name is read back from _language after SetLanguage, so the stored value is whatever became
  // current; it has to be saved before Restart.
  _data.SetString(core::PreferenceKeys::UserLanguage, engine::EnumName(_language.CurrentLanguage()));
  _data.Save();
  _time.SaveTime();
  _restart.Restart();
}

}  // namespace profile
