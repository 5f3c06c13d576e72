#include <unistd.h>

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QIcon>
#include <QStandardPaths>
#include <QThread>
#include <QTimer>
#include <clocale>
#include <iostream>
#include <set>
#include <thread>

#include "app/Contexts.h"
#include "app/Game.h"
#include "app/StartFailure.h"
#include "core/StartupSignals.h"
#include "engine/ContentFolder.h"
#include "engine/QuitOnSignals.h"
#include "engine/ui/Pace.h"
#include "features/account/AccountSignals.h"
#include "features/shop/PhoneStore.h"
#include "net/ConnectionSettingsDatabase.h"
#include "server/LocalServer.h"
#include "settings/UrlSettings.h"
#include "ui/IWindow.h"

namespace {

// Where no server is configured, the game brings its own.
std::unique_ptr<server::LocalServer> StartLocalServer(engine::Scope& project,
                                                      const std::filesystem::path& data,
                                                      std::function<void(const server::Letter&)> post) {
  auto& connection = project.Get<net::ConnectionSettingsDatabase>();
  if (!connection.GetMainDomain().empty()) return nullptr;
  auto server = std::make_unique<server::LocalServer>(
      server::LocalServerOptions{.Data = data / "world", .Outside = {.Post = std::move(post)}});
  const auto everywhere = [](const std::string& address) {
    return net::DomainSettings{address, address, address};
  };
  connection.MainDomains = everywhere(server->Addresses().Game);
  connection.StorageDomains = everywhere(server->Addresses().Storage);
  connection.StatusServerDomains = everywhere(server->Addresses().Status);
  project.Get<settings::UrlSettings>().IpGetRequest = server->Addresses().ExternalIp;
  return server;
}

// The game scene, once it has begun.
engine::Scope* FindPlay(app::Game& game) {
  engine::Scope* scene = game.Scenes().FindContext("GameContext");
  return scene && scene->IsStarted() ? scene : nullptr;
}

// For a machine without a player: accepts what would keep the game waiting, and takes a picture when a window
// of the game itself has been in front for a second.
class PictureTaker {
 public:
  PictureTaker(app::Game& game, std::string file) : _game(game), _file(std::move(file)) {
    _policy = game.Project().Signals().Subscribe<core::SignalShowPrivacyPolicy>([this] {
      _game.Stage().Loop().PostToNextFrame(
          [this] { _game.Project().Signals().Fire<core::SignalPrivacyPolicyAgreement>(); });
    });
  }

  void Look() {
    engine::Scope* play = FindPlay(_game);
    if (!play || play->Get<ui::IWindowState>().CurrentWindowName().empty()) return;
    const double now = _game.Stage().Loop().Time();
    if (_due < 0) _due = now + 1;
    if (now < _due) return;
    if (_game.Stage().SavePicture(_file)) return QCoreApplication::quit();
    std::cerr << "No picture can be saved as " << _file << std::endl;
    QCoreApplication::exit(1);
  }

 private:
  app::Game& _game;
  const std::string _file;
  double _due = -1;
  engine::Subscription _policy;
};

engine::Lifecycle* playing = nullptr;
QtMessageHandler printMessage = nullptr;

// When the desktop has ended before the game, Qt says so and ends the process.
void SaveWithoutDesktop(QtMsgType type, const QMessageLogContext& context, const QString& text) {
  printMessage(type, context, text);
  if (!playing || !text.contains("connection broke")) return;
  const auto end = [] {
    playing->Quit();
    std::_Exit(1);
  };
  if (QThread::currentThread() == qApp->thread()) {
    end();
  } else {
    QMetaObject::invokeMethod(qApp, end, Qt::BlockingQueuedConnection);
  }
}

// Returns the program's exit code. Throws when the game can't start.
int Play(QGuiApplication& application, const QCommandLineParser& parser) {
  const std::filesystem::path data = parser.value("data").toStdString();
  engine::SystemClock clock;
  std::unique_ptr<server::LocalServer> server;  // outlives the game, which sends it the last save
  app::Game game({.Data = data, .IsQuiet = parser.isSet("headless")}, clock, app::Contexts::SharedInstance());

  engine::Lifecycle& lifecycle = game.Lifecycle();
  QObject::connect(&application, &QGuiApplication::applicationStateChanged, &game.Stage().Window(),
                   [&](Qt::ApplicationState state) {
                     lifecycle.SetFocused(state == Qt::ApplicationActive);
                     lifecycle.SetPaused(state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden);
                   });
  std::optional<PictureTaker> picture;
  if (parser.isSet("picture")) picture.emplace(game, parser.value("picture").toStdString());

  engine::Subscription pause;
  std::optional<ui::Pace> pace;
  game.Stage().Show();
  // The window comes first: the server and the first picture take a moment.
  std::exception_ptr failure;
  QTimer::singleShot(0, [&] {
    try {
      server = StartLocalServer(game.Project(), data, [&](const server::Letter& letter) {
        // Called on the server's thread, which lives longer than the game.
        QMetaObject::invokeMethod(&application, [&game, letter] {
          game.Stage().Loop().PostToNextFrame([&game, letter] {
            game.Project().Signals().Fire(
                account::SignalLetter{letter.Address, letter.Secret, letter.IsPassword});
          });
        });
      });
      if (server) {
        game.Project().Get<shop::PhoneStore>().Open(
            [&server](const shop::StoreSale& sale) { server->Book(sale); });
        pause = lifecycle.OnPause([&server](bool isPaused) { server->SetPaused(isPaused); });
      }
      pace.emplace(game.Stage().Window(), game.Stage().Loop(), lifecycle, [&] {
        const bool isPlaying = FindPlay(game);
        game.RunFrame();
        // Views hear of what the systems make in the next frame, and nobody should see the board half built.
        if (!isPlaying && FindPlay(game)) game.RunFrame();
        if (picture) picture->Look();
      });
    } catch (...) {
      failure = std::current_exception();
      QCoreApplication::quit();
    }
  });
  playing = &lifecycle;
  const int code = QGuiApplication::exec();
  playing = nullptr;
  if (failure) std::rethrow_exception(failure);
  lifecycle.Quit();
  // All is saved. What is left may wait for ever, as for a sound server that is stuck, and until it ends
  // nobody can start the game again.
  std::thread([code] {
    std::this_thread::sleep_for(std::chrono::seconds(10));
    std::_Exit(code);
  }).detach();
  return code;
}

// Without a display Qt would end the process by a signal.
void TellOfMissingDisplay(QtMsgType type, const QMessageLogContext&, const QString& text) {
  std::cerr << text.toStdString() << std::endl;
  if (type != QtFatalMsg) return;
  std::cerr << "Hangar Cats needs a display. With --headless it plays without one." << std::endl;
  std::_Exit(1);
}

}  // namespace

int main(int argc, char** argv) {
  const std::vector<char*> arguments(argv, argv + argc + 1);  // Qt takes out its own
  // Known before the platform is chosen, which is before the other options can be read.
  const std::set<std::string_view> words(argv + 1, argv + argc);
  if (words.contains("--headless") || words.contains("--help") || words.contains("-h")) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
  }
  qputenv("QSG_RENDER_LOOP", "basic");
  // A full disk cuts off Qt's copies of the templates, and each later start would crash.
  qputenv("QML_DISABLE_DISK_CACHE", "1");
  printMessage = qInstallMessageHandler(TellOfMissingDisplay);
  QGuiApplication application(argc, argv);
  qInstallMessageHandler(SaveWithoutDesktop);
  std::setlocale(LC_NUMERIC, "C");  // Qt has just switched to the user's, in which 12.50 may read 12,50
  QGuiApplication::setApplicationName("hangar-cats");
  QGuiApplication::setApplicationDisplayName("Hangar Cats");
  QGuiApplication::setWindowIcon(QIcon((engine::ContentFolder() / "pictures/app-icon.svg").c_str()));

  QCommandLineParser parser;
  parser.setApplicationDescription("Hangar Cats: buy cats, merge equal pairs, send them round the track.");
  parser.addHelpOption();
  parser.addOptions({
      {"headless", "Run without a window, as a separate player, for tests."},
      {"data", "Keep saves and the local world in <folder>.", "folder",
       QStandardPaths::writableLocation(QStandardPaths::AppDataLocation)},
      {"picture", "Save a picture of the first playable screen to <file>, and quit.", "file"},
  });
  parser.process(application);
  if (!parser.positionalArguments().isEmpty()) parser.showHelp(1);

  int code = 1;
  try {
    engine::QuitOnSignals();
    code = Play(application, parser);
  } catch (const std::exception& failure) {
    std::cerr << "Hangar Cats can't start: " << failure.what() << std::endl;
    if (!parser.isSet("headless")) code = app::ShowStartFailure(failure);
  }
  if (code == ui::Stage::NoDriver && !engine::IsToldToQuit() && qgetenv("QT_QUICK_BACKEND") != "software") {
    std::cerr << "The graphics driver doesn't work. Hangar Cats starts again and draws without it."
              << std::endl;
    qputenv("QT_QUICK_BACKEND", "software");
    execv(QCoreApplication::applicationFilePath().toLocal8Bit(), arguments.data());
  }
  return code;
}
