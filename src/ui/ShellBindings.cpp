/*
 * Binds what screens share, in two stages. BindShellProject declares the language, theme and
 * notification signals and binds the text, the themes and the asset databases; BindShellGame adds
 * the services and effects that work on a running scene. The second stage builds on the first:
 * VibrationService, for one, takes the VibrationSettingsDatabase that BindShellProject binds.
 */
#include "ui/ShellBindings.h"

#include "settings/Assets.h"
#include "ui/AIconsDatabase.h"
#include "ui/CommonAnimationsDatabase.h"
#include "ui/IconsDatabase.h"
#include "ui/NotificationSignals.h"
#include "ui/SliderSwitcherView.h"
#include "ui/VibrationService.h"
#include "ui/effects/FxAnimation.h"
#include "ui/effects/FxCardAnimation.h"
#include "ui/effects/FxTouch.h"
#include "ui/localization/LocalizationServices.h"
#include "ui/localization/TemplateTexts.h"
#include "ui/localization/UiLocalizationInjector.h"
#include "ui/sound/SoundServices.h"
#include "ui/theme/ThemeService.h"

namespace ui {

namespace {

void BindLocalization(engine::Scope& scope) {
  scope.Signals().Declare<SignalLanguageChanged>();
  // LoadLocalization runs inside the factory, so its result is moved or copied into the one object
  // that the scope gets.
  scope.Bind<LocalizationData>().AsSelf().From(
      [](engine::Scope&) { return new LocalizationData(LoadLocalization()); });
  settings::BindAssets<LanguageGroups>(scope);
  scope.Bind<LocalizationProvider>().As<ILocalizationProvider>();
  scope.Bind<LanguageDetector>().As<ILocalizationLanguage>();
  scope.Bind<TemplateTexts>();
  scope.Bind<LocalizationLanguageInitialization>().AsSelf();
}

void BindThemes(engine::Scope& scope) {
  scope.Signals().Declare<SignalChangeTheme>();
  // Both databases are bound under the same type, grey first and dark second, so asking by type
  // alone doesn't say which one is meant.
  for (const char* asset : {"GrayThemeDatabase", "DarkThemeDatabase"}) {
    // The asset name is captured by value: the loop variable is gone by the time a factory runs
    // after the loop, while the literal it points to lives on.
    scope.Bind<ThemeDatabase>().AsSelf().From(
        [asset](engine::Scope&) { return new ThemeDatabase(settings::Load<ThemeDatabase>(asset)); });
  }
  scope.Bind<ThemeService>().As<IThemeService>();
}

void BindEffects(engine::Scope& scope) {
  // The view type is part of the pool's type, so each effect has a pool of its own and is asked
  // for by that type.
  scope.Bind<FxPool<CoinFxView>>().AsSelf();
  scope.Bind<FxPool<ExperienceFxView>>().AsSelf();
  scope.Bind<FxPool<NuvelFxView>>().AsSelf();
  scope.Bind<FxPool<ScienceFxView>>().AsSelf();
  scope.Bind<FxPool<CoinsGainFxView>>().AsSelf();
  scope.Bind<FxAnimation>().AsSelf();
  // The view needs its parent node at construction, so the factory takes the Effects canvas from
  // the scope that asks. Without the Canvases from BindWindows there would be nothing to lay it
  // on.
  scope.Bind<TouchFxView>().AsSelf().From(
      [](engine::Scope& own) { return new TouchFxView(&own.Get<Canvases>().Effects); });
  scope.Bind<FxTouch>();
}

}  // namespace

void BindShellProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalGameplayNotification>();  // replies of the server fire it too
  BindLocalization(scope);
  BindThemes(scope);
  settings::BindAssets<SoundsDatabase, VibrationSettingsDatabase, IconsDatabase, RibbonsDatabase,
                       ShopIconsDatabase, CommonAnimationsDatabase, RewardsAnimationDatabase,
                       SliderSwitcherDatabase>(scope);
}

void BindShellGame(engine::Scope& scope) {
  scope.Bind<UiLocalizationInjector>().As<IUiLocalizationInjector>();
  scope.Bind<SoundsManager>().AsSelf().InitializeOrder(-90);
  scope.Bind<SoundsPoolsPoolManager>().As<ISoundsPoolManager>();
  scope.Bind<ButtonSounds>();
  scope.Bind<VibrationService>().As<IVibrationService>();
  BindEffects(scope);
}

}  // namespace ui
