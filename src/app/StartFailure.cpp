/*
 * Shows a failed start in a window with a single button. It builds a clock, frame loop and stage
 * of its own, as locals that live until the event loop ends, and so needs no scope.
 */
#include "app/StartFailure.h"

#include <QCoreApplication>
#include <QLocale>

#include "core/StringExtensions.h"
#include "engine/Preferences.h"
#include "engine/ui/Layer.h"
#include "engine/ui/Pace.h"
#include "engine/ui/Stage.h"
#include "session/view/NotificationController.h"
#include "ui/localization/LocalizationData.h"

namespace app {

namespace {

// In the system's language: nobody knows yet who plays.
std::string Text(const char* key) {
  const ui::LocalizationData data = ui::LoadLocalization();
  // Only the language part counts: "de_AT" is looked up as "de". A language that is unknown or has
  // no texts falls back to English.
  const auto* system = ui::LanguageName::FindByCode(QLocale::system().name().left(2).toStdString());
  return data.Find(key)->Get(system && data.HasLanguage(system->Id) ? system->Id : ui::Language::English);
}

}  // namespace

int ShowStartFailure(const std::exception& failure) {
  const bool isInUse = dynamic_cast<const engine::FolderInUse*>(&failure);
  engine::SystemClock clock;
  engine::FrameLoop loop(clock);
  ui::Stage stage(loop);
  stage.Window().setColor("#2A2340");
  ui::Layer screen(stage.Root(), "Screen", 9.0 / 16);
  session::NotificationView view(&screen);
  view.Message.Set(isInUse ? Text("Error.AlreadyOpen")
                           : core::Format(Text("Error.CantStart"), {failure.what()}));
  view.ButtonText.Set(Text("Ui.Button.Ok"));
  view.Show();
  const auto ok = view.Ok.OnClick([] { QCoreApplication::quit(); });
  engine::Lifecycle lifecycle;
  const ui::Pace pace(stage.Window(), loop, lifecycle, [&loop] { loop.RunFrame(); });
  stage.Show();
  // Blocks until the button quits the application.
  const int code = QCoreApplication::exec();
  // Quitting by the button gives 0, which becomes 1, so a failed start isn't reported as success.
  return code == 0 ? 1 : code;
}

}  // namespace app
