/*
 * Runs the game frame by frame on a manual clock and acts on it as a player would, by finding
 * things on the screen and sending them mouse, touch and key events. All time passes through
 * Frame, which moves the clock, delivers the server's and HTTP answers and then runs one frame of
 * the game; waits, taps and drags are built from it. Lookups walk the window's visible items and
 * match them by name, class or text. The data folder, the server and the clock outlive a single
 * run of the game, so that it can be ended, killed and started again on what it left behind.
 */
#include "tests/GameDriver.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QQuickItem>

#include "app/Contexts.h"
#include "core/Random.h"
#include "engine/RecordingDevice.h"
#include "features/content_unlocking/inside/GameContentDatabase.h"
#include "features/offers/OfferDatabases.h"
#include "features/shop/PhoneStore.h"
#include "features/streak/inside/DayStreakService.h"
#include "session/startup/ISceneLoadingService.h"

// GoogleTest finds these by the namespace of their argument, so each must stand in the namespace
// of its type.
void engine::PrintTo(const BigInteger& amount, std::ostream* out) { *out << amount.ToString(); }
void engine::PrintTo(const Decimal& amount, std::ostream* out) { *out << amount.ToString(); }
void core::PrintTo(const BigDecimal& amount, std::ostream* out) { *out << amount.ToString(); }
void net::PrintTo(ErrorCode status, std::ostream* out) {
  *out << engine::EnumName(static_cast<ErrorCode::Known>(status.Code()));
}

namespace {

// Four times the normal frame time, for waits of more than 5 seconds: an hour takes about 54,000
// frames in place of 216,000.
constexpr double LongWaitFrameTime = 1.0 / 15;

// Cuts off the namespaces: "ui::Button" gives "Button". Without a colon, rfind gives npos, which
// plus 1 is 0, so the whole name stays.
std::string ClassName(const ui::Node& node) {
  const std::string name = engine::TypeName(typeid(node));
  return name.substr(name.rfind(':') + 1);
}

// Touching the window with a part of its area is enough. An item without width or height
// intersects nothing and so doesn't count as seen.
bool IsOnScreen(const ui::Node& node, const QQuickWindow& window) {
  const QQuickItem* item = node.Item();
  if (!item || !item->isVisible() || item->opacity() == 0) return false;
  const QRectF area = item->mapRectToScene({0, 0, item->width(), item->height()});
  return area.intersects(QRectF(0, 0, window.width(), window.height()));
}

// In the order of drawing.
template <class TVisit>
void Walk(const QQuickItem& item, TVisit& visit) {
  if (!item.isVisible()) return;
  if (ui::Node* node = ui::Node::Of(&item)) {
    if (!node->IsActiveSelf()) return;  // it is just fading out
    visit(*node);
  }
  for (const QQuickItem* child : item.childItems()) Walk(*child, visit);
}

// The search begins at the node itself, so a view is its own owner. Null when there is no view
// above.
const ui::Node* OwningView(const ui::Node& node) {
  const ui::Node* view = &node;
  while (view && !dynamic_cast<const ui::View*>(view)) view = view->Parent();
  return view;
}

// Also a text of the template's own: one that is no element, or what it shows in place of an empty one.
bool HasText(const QQuickItem& item, const QString& text) {
  if (item.property("text") == text) return true;
  // Stops at items that belong to a node of their own. Otherwise every container would also go by
  // the texts of the elements inside it, and a tap on a text could land on the whole view.
  for (const QQuickItem* child : item.childItems()) {
    if (child->isVisible() && !ui::Node::Of(child) && HasText(*child, text)) return true;
  }
  return false;
}

bool IsCalled(const ui::Node& node, const std::string& name) {
  if (node.Name() == name || ClassName(node) == name) return true;
  if (const auto* text = dynamic_cast<const ui::Text*>(&node); text && text->Value() == name) return true;
  if (node.Item() && HasText(*node.Item(), QString::fromStdString(name))) return true;
  // The form with a dot is for elements inside a view; the view itself is left out, since its
  // class name alone already finds it.
  const ui::Node* view = OwningView(node);
  return view && view != &node && ClassName(*view) + "." + node.Name() == name;
}

}  // namespace

GameDriver::GameDriver(const std::filesystem::path& data, EStart start, const std::string& allowed)
    : GameDriver(data, start, nullptr, engine::RecordingDevice().GivenId, allowed) {}

// The initialisers follow the order of the members: the clock must exist before the driver's own
// server, and that before the reference to it.
GameDriver::GameDriver(const std::filesystem::path& data, EStart start, ScriptedServer* server,
                       const std::string& device, const std::string& allowed)
    : _data(data),
      _ownsData(data.empty()),
      _start(start),
      _ownServer(server ? nullptr : std::make_unique<ScriptedServer>(":memory:", _clock)),
      _server(server ? *server : *_ownServer),
      _device(device) {
  Allow(allowed);
  if (_ownsData) {
    // mkdtemp overwrites the X's in place, so it needs a string of its own that can be changed;
    // the result is the folder's final name.
    std::string pattern = (std::filesystem::temp_directory_path() / "hangar-cats-XXXXXX").string();
    _data = mkdtemp(pattern.data());
  }
  // Listening begins before Start, so that messages of the first frame are judged too. Plain log
  // entries are only recorded; the other types fail the test unless they contain one of the
  // allowed texts.
  _logging = engine::Log::Listen([this](const engine::LogEntry& entry) {
    {
      std::lock_guard lock(_logMutex);  // the thread that writes the disk logs, too
      _log.push_back(entry.Text);
    }
    if (entry.Type == engine::ELogType::Log) return;
    const bool isAllowed = std::any_of(_allowed.begin(), _allowed.end(), [&](const std::string& allowed) {
      return entry.Text.find(allowed) != std::string::npos;
    });
    if (!isAllowed) ADD_FAILURE() << "The game logged: " << entry.Text;
  });
  Start();
}

GameDriver::~GameDriver() {
  _subscriptions.Clear();  // the test's own variables are gone, and a game that quits still tells things
  // The game has to be gone before its folder is removed, as it may write until its end. A folder
  // that the test gave is left in place.
  _game.reset();
  if (_ownsData) std::filesystem::remove_all(_data);
}

// Builds a new game on the present data folder and plays it up to the point that _start names. The
// former game must already be destroyed, because it refers to the contexts that are replaced here.
// The device's id, the random seed and the store are set before the first frame runs.
void GameDriver::Start() {
  _contexts = std::make_unique<app::Contexts>();
  // For a test that loads the game scene by itself. The server says otherwise at every whole start.
  _contexts->Holder.ReplaceAvailableOffers({});
  _game = std::make_unique<app::Game>(
      app::GameOptions{.Data = _data, .IsQuiet = true, .Server = &_server, .Http = &_http}, _clock,
      *_contexts);
  _game->Project().Get<engine::RecordingDevice>().GivenId = _device;
  // What fails by chance fails again.
  _game->Project().Get<core::Random>() = core::Random(1);
  _game->Project().Get<shop::PhoneStore>().Open([this](const shop::StoreSale& sale) { _server.Book(sale); });
  // The flag is read when the signal comes, so a test can still set it after the driver is made.
  _subscriptions += _game->Project().Signals().Subscribe<streak::SignalOnStreakReward>([this] {
    if (!HasStreakRewards) _game->Project().Get<streak::DayStreakService>().Rewards.clear();
  });
  // An offer that opened by itself would cover the home screen that tests of an experienced player
  // begin on.
  if (_start == Played) {
    auto& offers = _game->Project().Get<offers::OfferSettingsDatabase>().Offers;
    for (offers::OfferSettingsVo& offer : offers) offer.Conditions.IsShownOnGameStart = false;
  }
  _game->Stage().Window().show();
  // Without this the window is 0 x 0.
  QCoreApplication::processEvents();
  Frame();
  if (_start == Begun) return;
  if (_start == Waiting) {
    WaitFor("acceptPrivacyPolicy");
    return;
  }
  // The condition itself acts: it accepts the policy whenever that shows up, then asks whether
  // loading is complete. There may be no loading processor yet, hence the check for null.
  WaitUntil("the home screen", [this] {
    if (Sees("acceptPrivacyPolicy")) Tap("acceptPrivacyPolicy");
    const session::LoadingProcessor* start = Get<session::ISceneLoadingService>().CurrentProcessor();
    return start && start->Progress() == 1;
  });
  if (_start == New) return;
  // As if the player had seen them all.
  for (ui::GameContentVo& content : Get<content_unlocking::GameContentDatabase>().Contents) {
    content.UnlockedShow = false;
    content.TutorialName.clear();
  }
}

// The folder, the server and the clock stay, so the same player comes back to what was saved.
void GameDriver::Restart() {
  _subscriptions.Clear();
  _game.reset();
  Start();
}

void GameDriver::StartOver() {
  Get<session::ISceneLoadingService>().Restart();
  // The loading screen must first be seen. Waiting at once for its end would succeed before it had
  // even appeared.
  WaitFor("LoadScreenView", 2);
  WaitForEnd("LoadScreenView");
  Wait(1);
}

std::string GameDriver::HandTo(const std::string& newcomer) {
  // The new id is in place before the game starts over, so that the new start already finds it.
  // The former one is returned so that the test can hand the device back.
  const std::string former = std::exchange(Get<engine::RecordingDevice>().GivenId, newcomer);
  Get<session::ISceneLoadingService>().Restart();
  WaitFor("acceptPrivacyPolicy");
  Wait(0.3);
  Tap("acceptPrivacyPolicy");
  WaitForEnd("LoadScreenView");
  Wait(0.1);
  return former;
}

// The folder is copied while the game still runs, which catches the disk as it is at that moment.
// The game is then destroyed in the ordinary way, and whatever it writes while closing goes into
// the old folder, which is thrown away. The copy takes its place for the next start.
void GameDriver::Kill() {
  const std::filesystem::path left = _data.string() + "-left";
  std::error_code error;
  do {  // again when a file was just being renamed
    // Each attempt begins without the remains of the last one, so files from two different moments
    // don't mix.
    std::filesystem::remove_all(left);
    std::filesystem::copy(_data, left, std::filesystem::copy_options::recursive, error);
  } while (error == std::errc::no_such_file_or_directory);
  ASSERT_FALSE(error) << error.message();
  // It says nothing any more.
  _server.TakesClients = false;
  // With the connection cut and no new one accepted, the closing game can't tell the server what a
  // killed one couldn't have told it.
  _server.HangUp();
  _subscriptions.Clear();
  _game.reset();
  _server.TakesClients = true;
  std::filesystem::remove_all(_data);
  std::filesystem::rename(left, _data);
  Start();
}

void GameDriver::SetDiskFull(bool isFull) {
  // What was changed before this call still reaches the disk; only later writes meet the obstacle.
  _game->Project().Get<engine::Preferences>().FlushAndWait();
  const std::filesystem::path obstacle = _data / "preferences.new";
  // A directory can't be opened as a file for writing, so it blocks whatever is to be written
  // under this name until it is removed.
  isFull ? std::filesystem::create_directory(obstacle) : std::filesystem::remove(obstacle);
}

// One step of the whole world. Answers are delivered before the game's frame, so the game can
// react to them in that same frame.
void GameDriver::Frame(double seconds) {
  const double before = _clock.Seconds();
  _clock.Advance(seconds);
  // True when the step crosses a whole second: from 2.99 to 3.007 the floor goes from 2 to 3. A
  // step over several seconds still makes a single call.
  if (std::floor(before) < std::floor(_clock.Seconds())) _server.Watch();
  _http.Deliver();
  _server.Deliver();
  // Templates' animations begin with a message to themselves.
  QCoreApplication::sendPostedEvents();
  _game->RunFrame();
  // As if the server remembered it.
  tutorial::TutorialContext& tutorials = _contexts->Tutorial;
  // Checked at every frame, because the list can arrive, empty, after any log-in. A driver started
  // as New keeps the empty list, so that the tutorial runs.
  if (_start != New && tutorials.HasCompletedTutorials() && tutorials.CompletedTutorials().Value.empty()) {
    tutorials.ReplaceCompletedTutorials({"Intro", "Coach", "Quests", "Lootbox", "WithdrawalIntro"});
  }
}

// The last step is cut to what is left: 0.025 seconds make one frame of 1/60 and one of about
// 0.0083, so the clock moves by just the time asked for.
void GameDriver::Wait(double seconds) {
  const double step = seconds > 5 ? LongWaitFrameTime : FrameTime;
  for (double left = seconds; left > 0; left -= step) {
    Frame(std::min(step, left));
  }
}

// The condition is tried before each frame, so one that already holds costs no time. Frames that
// the condition runs itself, as a tap in it does, aren't counted in the limit.
bool GameDriver::WaitUntil(const std::string& what, const std::function<bool()>& condition, double seconds) {
  for (double left = seconds; left > 0; left -= FrameTime) {
    if (condition()) return true;
    Frame();
  }
  ADD_FAILURE() << "Waited " << seconds << " seconds for " << what << "; on the screen:\n" << Texts();
  return false;
}

bool GameDriver::WaitFor(const std::string& name, double seconds) {
  return WaitUntil(
      name, [&] { return Sees(name); }, seconds);
}

bool GameDriver::WaitForEnd(const std::string& name, double seconds) {
  return WaitUntil(
      "the end of " + name, [&] { return !Sees(name); }, seconds);
}

// The pointers belong to the game, which may remove the nodes in a later frame, so look them up
// again after waiting.
std::vector<ui::Node*> GameDriver::FindAll(const std::string& name) {
  std::vector<ui::Node*> found;
  const QQuickWindow& window = _game->Stage().Window();
  const auto visit = [&](ui::Node& node) {
    if (IsCalled(node, name) && IsOnScreen(node, window)) found.push_back(&node);
  };
  Walk(*window.contentItem(), visit);
  return found;
}

// Splits off a number at the end: "HangarItemView#1" becomes index 1 of "HangarItemView". When
// something other than digits follows the mark, or nothing does, it is taken as part of the name.
// Null when there are too few matches.
ui::Node* GameDriver::Find(const std::string& name) {
  size_t index = 0;
  std::string plain = name;
  if (const size_t mark = name.rfind('#'); mark != name.npos && mark + 1 < name.size() &&
                                           name.find_first_not_of("0123456789", mark + 1) == name.npos) {
    index = std::stoul(name.substr(mark + 1));
    plain = name.substr(0, mark);
  }
  const std::vector<ui::Node*> found = FindAll(plain);
  return index < found.size() ? found[index] : nullptr;
}

// The first match has to be a text element itself. A view, or a text that only the template shows,
// is found by its name but fails here.
std::string GameDriver::Text(const std::string& name) {
  const auto* text = dynamic_cast<const ui::Text*>(Find(name));
  if (!text) ADD_FAILURE() << "There is no text " << name << "; on the screen:\n" << Texts();
  return text ? text->Value() : "";
}

// A missing node fails the test but doesn't end it; the caller gets a point outside the window.
engine::Vector2 GameDriver::Place(const std::string& name) {
  const ui::Node* node = Find(name);
  if (!node) ADD_FAILURE() << "There is no " << name << "; on the screen:\n" << Texts();
  if (!node) return {-1, -1};
  // What stands in a column of a column finds its place only when the inner one has its height.
  engine::Vector2 place = node->ScreenPosition();
  for (engine::Vector2 next; (next = node->ScreenPosition()) != place;) place = next;
  return place;
}

std::string GameDriver::Texts() {
  std::string texts;
  const auto visit = [&](ui::Node& node) {
    const auto* text = dynamic_cast<const ui::Text*>(&node);
    if (text && !text->Value().empty() && IsOnScreen(node, _game->Stage().Window())) {
      texts += "  " + ClassName(*OwningView(node)) + "." + node.Name() + ": " + text->Value() + "\n";
    }
  };
  Walk(*_game->Stage().Window().contentItem(), visit);
  return texts;
}

// Takes mouse event types for fingers as well and translates them for the touch screen. Each event
// is followed by a frame, so the game has handled it before the next one is sent.
void GameDriver::Send(QEvent::Type type, engine::Vector2 point, int finger) {
  const QPointF at(point.X, point.Y);
  const bool isMove = type == QEvent::MouseMove;
  const bool isDown = type != QEvent::MouseButtonRelease;
  if (finger != Mouse) {
    const QEventPoint::State state = isMove   ? QEventPoint::Updated
                                     : isDown ? QEventPoint::Pressed
                                              : QEventPoint::Released;
    _screen.Touch(_game->Stage().Window(), state, finger, at);
    return Frame();
  }
  // A move names no button as its cause but reports the left one as held, which makes it a drag. A
  // release is the reverse: caused by the left button, with none held any more.
  QMouseEvent event(type, at, at, isMove ? Qt::NoButton : Qt::LeftButton,
                    isDown ? Qt::LeftButton : Qt::NoButton, Qt::NoModifier);
  // In milliseconds of the game's clock, so that times between events agree with the frames played
  // and not with the speed of the test.
  event.setTimestamp(static_cast<quint64>(_clock.Seconds() * 1000));
  QCoreApplication::sendEvent(&_game->Stage().Window(), &event);
  Frame();
}

void GameDriver::Press(engine::Vector2 point, int finger) { Send(QEvent::MouseButtonPress, point, finger); }
void GameDriver::Move(engine::Vector2 point, int finger) { Send(QEvent::MouseMove, point, finger); }
void GameDriver::Release(engine::Vector2 point, int finger) {
  Send(QEvent::MouseButtonRelease, point, finger);
}

// Press and release take a frame each, and one more follows for what the tap sets off, so a tap
// costs at least 3/60 of a second.
void GameDriver::TapAt(engine::Vector2 point) {
  while (!_game->Stage().Pointers().IsSeen(point)) Frame();
  Press(point);
  Release(point);
  Frame();
}

void GameDriver::Tap(const std::string& name) { TapAt(Place(name)); }

void GameDriver::Drag(const std::string& from, const std::string& to, double seconds) {
  DragBetween(Place(from), Place(to), seconds);
}

void GameDriver::DragBetween(engine::Vector2 from, engine::Vector2 to, double seconds) {
  Press(from);
  // One move a frame, but at least two: 0.31 seconds make 18 moves, 0.01 seconds would make none.
  // The last one, with i equal to steps, reaches the target before the finger lifts.
  const int steps = std::max(2, static_cast<int>(seconds / FrameTime));
  for (int i = 1; i <= steps; ++i) Move(from + (to - from) * (static_cast<double>(i) / steps));
  Release(to);
  Frame();
}

// The whole text goes in one key event without a key code, so it suits input that reads the
// event's text.
void GameDriver::Type(const std::string& text) {
  QKeyEvent event(QEvent::KeyPress, 0, Qt::NoModifier, QString::fromStdString(text));
  QCoreApplication::sendEvent(&_game->Stage().Window(), &event);
  Frame();
}

// Works only while a test is running, since its name goes into the file's. The path is relative to
// the working directory, and pending events are handled first so that the picture shows their
// effect.
void GameDriver::Picture(const std::string& name) {
  const auto* test = testing::UnitTest::GetInstance()->current_test_info();
  std::filesystem::create_directories("build/pictures");
  const std::string file = std::string("build/pictures/") + test->name() + "-" + name + ".png";
  QCoreApplication::processEvents();
  EXPECT_TRUE(_game->Stage().SavePicture(file)) << file;
}
