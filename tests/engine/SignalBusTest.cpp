/*
 * Tests the ways in which events reach callbacks: signals fired on a bus, a plain list of calls,
 * and streams of values. A bus can have a parent, and a signal belongs to the nearest bus that
 * declares it, so declaring comes before subscribing and firing. Most tests write each call into a
 * journal and compare it as a whole, which checks the order and also that nothing else was called.
 * Special care goes to callbacks that change the list being called.
 */
#include "engine/SignalBus.h"

#include <gmock/gmock.h>

#include "engine/Streams.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct SignalCoins {
  int Amount = 0;
};
struct SignalOpened {};
enum class ELayer { Local, Popup };

// The methods are public because each test is a derived class, which may not take the address of a
// protected method through the name of its base.
class SignalBusTest : public testing::Test {
 public:
  void OnCoins(const SignalCoins& signal) { _journal.push_back("method " + std::to_string(signal.Amount)); }
  void OnOpened() { _journal.push_back("opened"); }
  // The callback takes no signal; Subscribe accepts that as well as one with the signal as
  // parameter.
  auto Note(const std::string& text) {
    return [this, text] { _journal.push_back(text); };
  }

  engine::SignalBus _project;
  engine::SignalBus _scene{&_project};
  std::vector<std::string> _journal;
  // Declared last and so destroyed first, while the buses and the journal are still there.
  engine::Subscriptions _subscriptions;
};

TEST_F(SignalBusTest, CallsSubscribersInOrderBeforeFiringReturns) {
  _project.Declare<SignalCoins, SignalOpened>();
  // The scene declares nothing here, so this joins the project's subscribers, ahead of the ones
  // below.
  _subscriptions += _scene.Subscribe<SignalCoins>(this, &SignalBusTest::OnCoins);
  // An exception must neither keep "lambda" from being called nor reach the one who fires.
  _subscriptions +=
      _project.Subscribe<SignalCoins>([](const SignalCoins&) { throw std::runtime_error("on purpose"); });
  _subscriptions += _project.Subscribe<SignalCoins>(Note("lambda"));
  _subscriptions += _scene.Subscribe<SignalOpened>(this, &SignalBusTest::OnOpened);
  _scene.Fire(SignalCoins{7});
  _project.Fire<SignalOpened>();
  EXPECT_THAT(_journal, ElementsAre("method 7", "lambda", "opened"));
}

TEST_F(SignalBusTest, TheNearestDeclarationWins) {
  _project.Declare<SignalOpened>();
  // At this time only the project has declared the signal. The subscription stays there when the
  // scene declares its own, so "project" isn't heard below.
  _subscriptions += _scene.Subscribe<SignalOpened>(Note("project"));
  _scene.Declare<SignalOpened>();
  _subscriptions += _scene.Subscribe<SignalOpened>(Note("scene"));
  _scene.Fire<SignalOpened>();
  EXPECT_THAT(_journal, ElementsAre("scene"));
}

TEST_F(SignalBusTest, IdentifiersKeepSignalsApart) {
  _project.DeclareWithId<SignalCoins>(ELayer::Local);
  _project.DeclareWithId<SignalCoins>(ELayer::Popup);
  _subscriptions += _project.Subscribe<SignalCoins>(ELayer::Local, Note("local"));
  _subscriptions += _project.Subscribe<SignalCoins>(ELayer::Popup, this, &SignalBusTest::OnCoins);
  _project.Fire(SignalCoins{3}, ELayer::Popup);
  EXPECT_THAT(_journal, ElementsAre("method 3"));
  // Declarations with an identifier don't count for firing without one.
  EXPECT_THROW(_project.Fire(SignalCoins{}), std::logic_error);
}

TEST_F(SignalBusTest, RefusesWhatIsDeclaredTwiceOrNotAtAll) {
  _project.Declare<SignalCoins>();
  // Twice on the same bus is refused, while a scene may declare again what its project has.
  EXPECT_THROW(_project.Declare<SignalCoins>(), std::logic_error);
  EXPECT_THROW(_scene.Fire<SignalOpened>(), std::logic_error);
}

TEST_F(SignalBusTest, SubscribersMayComeAndGoWhileItFires) {
  _project.Declare<SignalOpened>();
  // Declared ahead, as the first callback refers to it before it is subscribed.
  engine::Subscription second;
  _subscriptions += _project.Subscribe<SignalOpened>([&] {
    _journal.push_back("first");
    second.End();
    _subscriptions += _project.Subscribe<SignalOpened>(Note("new"));
  });
  second = _project.Subscribe<SignalOpened>(Note("second"));
  _project.Fire<SignalOpened>();
  // The second was ended before its turn and isn't called; the new one has to wait for the next
  // firing.
  EXPECT_THAT(std::exchange(_journal, {}), ElementsAre("first"));
  _project.Fire<SignalOpened>();
  // This firing adds yet another "new", which again isn't called at once, so there is just one.
  EXPECT_THAT(_journal, ElementsAre("first", "new"));
}

// A window that closes in its own button's click takes the button with it.
TEST(CallListTest, ACallbackMayDeleteTheListItself) {
  auto list = std::make_unique<engine::CallList<>>();
  std::vector<std::string> journal;
  const auto outer = list->Add([&] {
    journal.push_back("outer");
    // The size lets only the first call nest. Within the nested round, "outer" is noted again and
    // "delete" destroys the list; then both rounds must stop without touching it, so the third
    // callback isn't reached.
    if (list && journal.size() == 1) list->Call();
  });
  const auto first = list->Add([&] {
    journal.push_back("delete");
    list.reset();
  });
  const auto second = list->Add([&] { journal.push_back("after the end"); });
  list->Call();
  EXPECT_THAT(journal, ElementsAre("outer", "outer", "delete"));
}

TEST(StreamsTest, APropertyTellsItsValueAndThenOnlyChanges) {
  engine::Property<int> level(1);
  std::vector<int> seen;
  auto subscription = level.Subscribe([&](int value) { seen.push_back(value); });
  // The same value again is no change and tells nobody.
  level.Set(1);
  level.Set(2);
  subscription.End();
  level.Set(3);
  EXPECT_THAT(seen, ElementsAre(1, 2));
}

TEST(StreamsTest, ASubjectPassesValuesErrorsAndItsEndOn) {
  engine::Subject<int> subject;
  std::vector<std::string> journal;
  // Nobody listens yet, and a subject doesn't keep values for later, so the 1 is missing from the
  // journal.
  subject.OnNext(1);
  const auto full = subject.Subscribe(engine::Observer<int>{
      [&](int value) { journal.push_back(std::to_string(value)); },
      [&](std::exception_ptr) { journal.push_back("error"); }, [&] { journal.push_back("completed"); }});
  // With a callback for values alone, the error and the end pass this subscriber by.
  const auto valuesOnly =
      subject.Subscribe([&](int value) { journal.push_back("also " + std::to_string(value)); });
  subject.OnNext(2);
  subject.OnError(std::make_exception_ptr(std::runtime_error("on purpose")));
  // Still passed on after the error, which doesn't end the subscription.
  subject.OnCompleted();
  EXPECT_THAT(journal, ElementsAre("2", "also 2", "error", "completed"));
}

}  // namespace
