/*
 * Measures the start of programs from outside, by running them as child processes and waiting for
 * a certain text in their output. A first run makes the player's data, whose profile is then
 * replaced by a full save. After that come the best of five starts to the home screen, and the
 * median time to the first message of the scene graph, divided by that of an empty window.
 */
#include <QCoreApplication>
#include <QElapsedTimer>
#include <QProcess>
#include <QTemporaryDir>

#include "benchmarks/Benchmark.h"
#include "core/PreferenceKeys.h"
#include "engine/Preferences.h"
#include "features/progress/PlayerMigratable.h"

namespace {

// Seconds until a program of the build says this.
double SecondsUntil(const char* mark, const char* program, const QStringList& arguments,
                    const char* logging = "") {
  QProcess process;
  QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
  environment.insert("QT_LOGGING_RULES", logging);
  process.setProcessEnvironment(environment);
  // Puts both outputs into one stream, so the mark is found in either of them.
  process.setProcessChannelMode(QProcess::MergedChannels);
  QElapsedTimer timer;
  timer.start();
  process.start(QCoreApplication::applicationDirPath() + "/" + program, arguments);
  QByteArray said;
  // Searches everything said so far, since a mark may be split between two reads.
  while (!said.contains(mark)) {
    // The 30 seconds hold for each wait for new output and not for the whole run.
    if (!process.waitForReadyRead(30000))
      throw std::runtime_error(std::string(program) + " never said " + mark);
    said += process.readAll();
  }
  const double seconds = static_cast<double>(timer.nsecsElapsed()) / 1e9;
  process.terminate();
  process.waitForFinished();
  return seconds;
}

template <class TMeasure>
double Best(TMeasure measure) {
  // Other programs can only make a run slower, so the quickest of five is the least disturbed.
  double best = measure();
  for (int i = 0; i < 4; ++i) best = std::min(best, measure());
  return best;
}

double Median(std::array<double, 9>& values) {
  // Index 4 of the nine values, with four on each side. nth_element reorders the caller's array.
  const auto middle = values.begin() + values.size() / 2;
  std::nth_element(values.begin(), middle, values.end());
  return *middle;
}

// Twenty hangars, half of them with cats on the track, a long queue of boxes and many purchases.
std::string FullSave() {
  progress::PlayerMigratable save;
  save.Version = 5;
  save.Level = 20;
  save.MaxUnitLevel = 40;
  save.Experience = "1000000";
  for (int i = 0; i < 20; ++i) {
    save.Hangars.push_back({core::Uid(i), core::Uid(i)});
    save.Units.push_back({core::Uid(i), 20 + i});
    if (i % 2 == 0) save.WorkingUnits.push_back({core::Uid(i), 0.05f * static_cast<float>(i)});
  }
  for (int i = 0; i < 1000; ++i) save.BoxsQueue.push_back({core::Uid(100 + i), 10, board::EBoxType::Simple});
  for (int i = 1; i <= 40; ++i) save.BuyedItems.push_back({i, 50});
  save.Currencies.push_back({economy::ECurrencyType::Soft, "123456789012"});
  return engine::json::Write(save);
}

const Benchmark start("start", [] {
  const QTemporaryDir folder;
  const QString data = folder.path() + "/data";
  const QStringList arguments{"--headless", "--data", data, "--picture", folder.path() + "/home.png"};
  const auto startToHome = [&] { return SecondsUntil("In front: Home", "hangar-cats", arguments); };
  startToHome();  // makes the player
  {
    // Lives in a block of its own, so it's gone before the program opens the same folder again.
    engine::Preferences preferences(data.toStdString());
    preferences.SetText(core::PreferenceKeys::DataProfile, FullSave());
  }
  Report("From the start of the program to the home screen with a full save", Best(startToHome), 0.7, "s");

  const char* logging = "qt.scenegraph.softwarecontext.renderable=true";
  std::array<double, 9> empty, game;
  for (size_t i = 0; i < game.size(); ++i) {  // by turns, so that a busy machine slows down both
    empty[i] = SecondsUntil("qt.scenegraph", "empty-window", {}, logging);
    game[i] = SecondsUntil("qt.scenegraph", "hangar-cats", arguments, logging);
  }
  Report("The first frame, in times that an empty window takes", Median(game) / Median(empty), 3, "x");
});

}  // namespace
