#pragma once

#include <filesystem>

#include "app/Game.h"
#include "core/BigDecimal.h"
#include "tests/MemoryHttp.h"
#include "tests/TouchScreen.h"
#include "tests/server/ScriptedServer.h"

// What a failed test says of these.
namespace engine {
void PrintTo(const BigInteger& amount, std::ostream* out);
void PrintTo(const Decimal& amount, std::ostream* out);
}  // namespace engine
namespace core {
void PrintTo(const BigDecimal& amount, std::ostream* out);
}  // namespace core
namespace net {
void PrintTo(ErrorCode status, std::ostream* out);
}  // namespace net

// Plays the whole game off screen, with its server, on a clock of its own, by what is on the screen:
//
//   GameDriver game;
//   game.Tap("FastBuyButtonView");
//   game.Wait(2);
//   EXPECT_EQ(game.Text("HangarItemView.levelText"), "1");
//   game.Picture("after the first purchase");
//
// Things are named by their class ("HomeView"), their element ("buyButton"), both ("OfferView.buyButton"), or
// by the text they show ("Collect"), also one of their template's own. A second one of the same name is
// "HangarItemView#1"; they count from 0 in the order they are drawn. What can't be found, and any error or
// warning in the log, fails the test.
class GameDriver {
 public:
  // Where the game stands when the driver is made, and after a restart: on its home screen, with the privacy
  // policy accepted and the tutorial done; there as a new player, whom the tutorial leads; still before that
  // policy, for tests that load a scene by themselves; or in its first frame.
  enum EStart { Played, New, Waiting, Begun };

  // What every new player's game logs.
  static constexpr const char* LowLevel = "Too low level for save!";

  // Without a folder of its own the game begins with an empty one that goes with the driver.
  // Errors that contain `allowed` are expected from the first moment.
  explicit GameDriver(const std::filesystem::path& data = {}, EStart start = Played,
                      const std::string& allowed = LowLevel);
  explicit GameDriver(EStart start) : GameDriver({}, start) {}
  // One device of several at a server that outlives it. Each has its own clock, and so has the server.
  GameDriver(ScriptedServer& server, const std::string& device)
      : GameDriver({}, Played, &server, device, LowLevel) {}
  ~GameDriver();

  // Plays every frame: an hour takes seconds, a day minutes. Set Clock() ahead instead where nobody plays.
  // It draws none: what has to be drawn first, like the shop before it can go to a shelf, needs a Picture().
  void Wait(double seconds);
  // False when it hasn't come about within the time, which also fails the test.
  bool WaitUntil(const std::string& what, const std::function<bool()>& condition, double seconds = 30);
  bool WaitFor(const std::string& name, double seconds = 30);
  bool WaitForEnd(const std::string& name, double seconds = 30);

  void Tap(const std::string& name);
  void TapAt(engine::Vector2 point);
  void Drag(const std::string& from, const std::string& to, double seconds = 0.3);
  void DragBetween(engine::Vector2 from, engine::Vector2 to, double seconds = 0.3);
  // With the mouse, or with one of several fingers, which have numbers.
  void Press(engine::Vector2 point, int finger = Mouse);
  void Move(engine::Vector2 point, int finger = Mouse);
  void Release(engine::Vector2 point, int finger = Mouse);
  void Type(const std::string& text);

  // Visible, and not wholly outside the window.
  bool Sees(const std::string& name) { return Find(name) != nullptr; }
  ui::Node* Find(const std::string& name);
  std::vector<ui::Node*> FindAll(const std::string& name);
  std::string Text(const std::string& name);
  engine::Vector2 Place(const std::string& name);
  // Every text on the screen, a line each: for looking at a failure.
  std::string Texts();

  // Saved as build/pictures/<test>-<name>.png.
  void Picture(const std::string& name);

  // The player leaves the game and comes back, or ends it and starts it again.
  void Pause() { _game->Lifecycle().SetPaused(true); }
  void Resume() { _game->Lifecycle().SetPaused(false); }
  void Restart();
  // The game starts over by itself, as after a log-in: the project goes on.
  void StartOver();
  // Somebody new plays on this device. Returns the id of whoever had it.
  std::string HandTo(const std::string& newcomer);
  // The program is killed and started again. What it hadn't written by then is lost.
  void Kill();
  // Until it has room again, the game can write nothing.
  void SetDiskFull(bool isFull);

  // Errors that contain this text are expected.
  void Allow(std::string error) { _allowed.push_back(std::move(error)); }
  const std::vector<std::string>& Log() const { return _log; }

  app::Game& Game() { return *_game; }
  engine::ManualClock& Clock() { return _clock; }
  // For a scene of the test's own.
  app::Contexts& Contexts() { return *_contexts; }
  // Lives on when the game ends and starts again.
  ScriptedServer& Server() { return _server; }
  // The next call of this method gets lost, or is refused.
  template <class TMethod>
  void FailNext(const TMethod& method, bool isLost) {
    if (isLost) return _server.Lose(method);
    Allow(std::string(method.Name));
    _server.Refuse(method, net::ErrorCode::InternalServerError);
  }
  // Whether the first visit of a day is celebrated, as it is for players with an account.
  bool HasStreakRewards = false;
  // What the game asks over HTTP, the server's state above all.
  MemoryHttp& Http() { return _http; }
  // What the game scene offers, or the project's scope while there is none; each context of entities
  // included: Get<board::ItemContext>().
  template <class T>
  T& Get() {
    return Scope().Get<T>();
  }
  // Ends with the driver.
  template <class TSignal, class TCallback>
  void On(TCallback callback) {
    _subscriptions += Scope().Signals().Subscribe<TSignal>(std::move(callback));
  }

 private:
  engine::Scope& Scope() {
    engine::Scope* scene = _game->Scenes().FindContext("GameContext");
    return scene && scene->IsStarted() ? *scene : _game->Project();
  }
  GameDriver(const std::filesystem::path& data, EStart start, ScriptedServer* server,
             const std::string& device, const std::string& allowed);
  void Start();
  static constexpr double FrameTime = 1.0 / 60;
  void Frame(double seconds = FrameTime);
  static constexpr int Mouse = 0;
  void Send(QEvent::Type type, engine::Vector2 point, int finger);

  std::filesystem::path _data;
  const bool _ownsData;
  const EStart _start;
  engine::ManualClock _clock;
  std::unique_ptr<ScriptedServer> _ownServer;
  ScriptedServer& _server;
  std::string _device;
  TouchScreen _screen;
  MemoryHttp _http;
  std::vector<std::string> _allowed{LowLevel};
  std::vector<std::string> _log;
  std::mutex _logMutex;
  engine::Subscription _logging;
  std::unique_ptr<app::Contexts> _contexts;
  std::unique_ptr<app::Game> _game;
  engine::Subscriptions _subscriptions;
};
