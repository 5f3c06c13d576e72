/*
 * Registers the localization services in two scopes: the texts, the language groups, the provider
 * and the language choice in the project's, and the injector for views in the scene's.
 */
#include "ui/localization/LocalizationBindings.h"

#include "settings/Assets.h"
#include "ui/localization/LocalizationServices.h"
#include "ui/localization/TemplateTexts.h"
#include "ui/localization/UiLocalizationInjector.h"

namespace ui {

void BindLocalizationProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalLanguageChanged>();
  // LoadLocalization is called inside the lambda, so the texts are loaded when the scope runs it
  // to make the object.
  scope.Bind<LocalizationData>().AsSelf().From(
      [](engine::Scope&) { return new LocalizationData(LoadLocalization()); });
  settings::BindAssets<LanguageGroups>(scope);
  scope.Bind<LocalizationProvider>().As<ILocalizationProvider>();
  scope.Bind<LanguageDetector>().As<ILocalizationLanguage>();
  scope.Bind<TemplateTexts>();
  scope.Bind<LocalizationLanguageInitialization>();
}

void BindLocalizationScene(engine::Scope& scope) {
  scope.Bind<UiLocalizationInjector>().As<IUiLocalizationInjector>();
}

}  // namespace ui
