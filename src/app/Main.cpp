#include <QCommandLineParser>
#include <QGuiApplication>
#include <QStandardPaths>
#include <QTimer>
#include <clocale>

#include "app/Contexts.h"
#include "app/Game.h"
#include "net/ConnectionSettingsDatabase.h"
#include "server/LocalServer.h"
#include "settings/UrlSettings.h"

namespace {

// Where no server is configured, the game brings its own.
std::unique_ptr<server::LocalServer> StartLocalServer(engine::Scope& project,
                                                      const std::filesystem::path& data) {
  auto& connection = project.Get<net::ConnectionSettingsDatabase>();
  if (!connection.GetMainDomain().empty()) return nullptr;
  auto server = std::make_unique<server::LocalServer>(server::LocalServerOptions{.Data = data / "world"});
  const auto everywhere = [](const std::string& address) {
    return net::DomainSettings{address, address, address};
  };
  connection.MainDomains = everywhere(server->Addresses().Game);
  connection.StorageDomains = everywhere(server->Addresses().Storage);
  connection.StatusServerDomains = everywhere(server->Addresses().Status);
  project.Get<settings::UrlSettings>().IpGetRequest = server->Addresses().ExternalIp;
  return server;
}

}  // namespace

int main(int argc, char** argv) {
  for (int i = 1; i < argc; ++i) {
    // Known before the platform is chosen, which is before the other options can be read.
    if (std::string_view(argv[i]) == "--headless") {
      qputenv("QT_QPA_PLATFORM", "offscreen");
      qputenv("QT_QUICK_BACKEND", "software");
    }
  }
  qputenv("QSG_RENDER_LOOP", "basic");
  QGuiApplication application(argc, argv);
  std::setlocale(LC_NUMERIC, "C");  // Qt has just switched to the user's, in which 12.50 may read 12,50
  QGuiApplication::setApplicationName("hangar-cats");
  QGuiApplication::setApplicationDisplayName("Hangar Cats");

  QCommandLineParser parser;
  parser.setApplicationDescription("Hangar Cats: buy cats, merge equal pairs, send them round the track.");
  parser.addHelpOption();
  parser.addOptions({
      {"headless", "Play without a window."},
      {"data", "Keep saves and the local world in <folder>.", "folder",
       QStandardPaths::writableLocation(QStandardPaths::AppDataLocation)},
      {"picture", "Save a picture of the first screen that can be played to <file>, and quit.", "file"},
  });
  parser.process(application);

  const std::filesystem::path data = parser.value("data").toStdString();
  engine::SystemClock clock;
  std::unique_ptr<server::LocalServer> server;  // outlives the game, which sends it the last save
  app::Game game({.Data = data, .IsQuiet = parser.isSet("headless")}, clock, app::Contexts::SharedInstance());
  server = StartLocalServer(game.Project(), data);
  const auto quit = game.Lifecycle().OnQuit([] { QCoreApplication::quit(); });

  QTimer frames;
  frames.setTimerType(Qt::PreciseTimer);
  QObject::connect(&frames, &QTimer::timeout, [&game] { game.RunFrame(); });
  frames.start(16);
  game.Stage().Window().show();
  return QGuiApplication::exec();
}
