/*
 * Follows purchases through a journal on disk that must neither lose nor double them when the game
 * is killed. A purchase is noted, then sent, and booked by its request's id when the success
 * comes; what was booked but is missing from the saved progress is handed out again after a
 * restart. The fixture plays a kill by building a new journal over the same data, while the list
 * of delivered ids plays the saved progress.
 */
#include "net/Journal.h"

#include <gmock/gmock.h>

#include <QTemporaryDir>

#include "core/DataService.h"
#include "core/PreferenceKeys.h"
#include "core/StartupSignals.h"
#include "engine/FrameLoop.h"
#include "net/NetSignals.h"
#include "tests/net/RecordingWebSockets.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Cat {
  int Level = 0;
  JSON_FIELDS(Level)
};

class JournalTest : public testing::Test {
 protected:
  // The signals must be declared before the start, which hands their bus to the journal.
  JournalTest() {
    _bus.Declare<net::SignalRequestEnded, net::SignalConnectionOpened, net::SignalDelivered,
                 core::SignalError>();
    Start();
  }

  // What a game scene finds: after a kill, all that the disk has. It begins with what was saved of the
  // progress.
  void Start() {
    // This destroys the old journal before the new one is built, so nothing but the disk and the
    // progress carries over.
    _journal.emplace(_progress, _data, _bus, _timers, _sockets, _random);
    _journal->Initialize();
    // Drops whatever starting has sent, so the tests see just what follows.
    _sockets.Sent.clear();
  }
  // Buys a cat for a balance that is no matter here, and returns the request's id.
  std::string Buy(int level) {
    // Noting comes first, and a purchase that couldn't be noted isn't sent: the id is then empty.
    if (!_journal->Note("cat", Cat{level})) return "";
    return _sockets.BuyCat(0, 5);
  }
  int Book(const std::string& id) {
    const auto cat = _journal->Book<Cat>(id);
    // Zero means that there was nothing to book, so the tests use levels from 1.
    return cat ? cat->Level : 0;
  }
  std::vector<int> Undelivered() {
    std::vector<int> levels;
    // Asking hands the cats over: a second call in the same run finds none.
    for (const Cat& cat : _journal->Undelivered<Cat>("cat")) levels.push_back(cat.Level);
    return levels;
  }
  void End(const std::string& id, net::ErrorCode status, bool isLost = false) {
    _bus.Fire(net::SignalRequestEnded{id, status, isLost});
  }

  QTemporaryDir _folder;
  engine::Preferences _preferences{_folder.path().toStdString()};
  core::DataService _data{_preferences};
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  engine::Timers _timers{_loop};
  engine::SignalBus _bus;
  RecordingWebSockets _sockets;
  core::Random _random{1};
  std::vector<std::string> _progress;
  // Declared last and so destroyed first, before the objects it was given.
  std::optional<net::Journal> _journal;
};

TEST_F(JournalTest, DeliversASuccessOnceHoweverOftenItComes) {
  const std::string id = Buy(7);
  EXPECT_TRUE(_journal->IsWaiting("cat"));
  // A success with an unknown id must leave the waiting cat alone.
  EXPECT_EQ(Book("another"), 0);
  EXPECT_EQ(Book(id), 7);
  EXPECT_EQ(Book(id), 0);
  _journal->Forget({id});
  EXPECT_EQ(Book(id), 0);
  Start();
  EXPECT_EQ(Book(id), 0);
  EXPECT_THAT(Undelivered(), IsEmpty());
}

TEST_F(JournalTest, AKillAtAnyPointLosesAndDoublesNothing) {
  const std::string id = Buy(7);
  Start();
  EXPECT_FALSE(_journal->IsWaiting("cat"));
  EXPECT_THAT(Undelivered(), IsEmpty()) << "nobody knows whether it was sold";
  // The entry outlives the restart, so a late success can still book it.
  EXPECT_EQ(Book(id), 7) << "the server has repeated its success";

  // Killed before the profile was saved: again, but nothing is paid any more.
  Start();
  EXPECT_EQ(Book(id), 0);
  EXPECT_THAT(Undelivered(), ElementsAre(7));
  EXPECT_THAT(Undelivered(), IsEmpty());
  _progress = _journal->Delivered();
  Start();
  EXPECT_THAT(Undelivered(), IsEmpty());
  EXPECT_THAT(_journal->Delivered(), ElementsAre(id));

  // Another device's progress wins, which the cat has never reached.
  _progress.clear();
  Start();
  EXPECT_THAT(Undelivered(), ElementsAre(7));
  _journal->Forget({id});
  Start();
  EXPECT_THAT(Undelivered(), IsEmpty());
}

TEST_F(JournalTest, WhatTheProgressHoldsIsNotDeliveredAgainThoughTheDiskDidNotTakeTheNews) {
  const std::string id = Buy(7);
  // The disk still has the cat as unbooked, but the id in the progress outweighs that.
  _progress = {id};
  Start();
  EXPECT_EQ(Book(id), 0);
  EXPECT_THAT(Undelivered(), IsEmpty());
}

TEST_F(JournalTest, OnlyARefusalOrFiftyLaterOnesEndWhatHasNoAnswer) {
  const std::string refused = Buy(7);
  End(refused, net::ErrorCode::NotEnoughMoneyOnBalance);
  EXPECT_EQ(Book(refused), 0);

  const std::string booked = Buy(8);
  Book(booked);
  std::vector<std::string> open;
  // The first has fifty purchases after it and is dropped; the second has 49 and can still be
  // booked. The booked cat of level 8 is older than both and stays, as it is still owed.
  for (int level = 1; level <= 51; ++level) open.push_back(Buy(level));
  Start();
  EXPECT_EQ(Book(open[0]), 0);
  EXPECT_EQ(Book(open[1]), 2);
  EXPECT_THAT(Undelivered(), ElementsAre(8));
}

TEST_F(JournalTest, WhatTheDiskDoesNotTakeIsNotSent) {
  int told = 0;
  const auto telling = _bus.Subscribe<core::SignalError>([&] { ++told; });
  const std::filesystem::path obstacle = _folder.filePath("preferences.new").toStdString();
  // A directory of this name is in the way of the file that saving writes, so notes fail until it
  // is removed.
  std::filesystem::create_directory(obstacle);
  for (int purchase = 1; purchase <= 2; ++purchase) {
    EXPECT_EQ(Buy(7), "");
    EXPECT_EQ(told, purchase);
  }
  EXPECT_FALSE(_journal->IsWaiting("cat"));
  std::filesystem::remove(obstacle);
  EXPECT_EQ(Book(Buy(8)), 8);
}

TEST_F(JournalTest, AsksWhatTheServerHasAfterALoss) {
  // The purchase may or may not have happened, so balances and user info are asked for after it.
  End(Buy(7), net::ErrorCode::UnknownError, true);
  EXPECT_THAT(_sockets.Sent,
              ElementsAre(testing::_, testing::StartsWith("transactions_balance_getMyBalancesWithRounding"),
                          testing::StartsWith("brimvale_wrapper_getUserInfo")));
  _sockets.Sent.clear();
  // An id the journal doesn't know causes no questions.
  End("of something else", net::ErrorCode::UnknownError, true);
  EXPECT_THAT(_sockets.Sent, IsEmpty());
}

TEST_F(JournalTest, AnUnreadableJournalStartsEmpty) {
  // The text breaks off in the middle of an entry; new purchases must work all the same.
  _data.SetString(core::PreferenceKeys::Journal, "[{\"Id\":3");
  Start();
  EXPECT_EQ(Book(Buy(7)), 7);
}

}  // namespace
