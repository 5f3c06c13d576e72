#include "engine/Audio.h"

#include <QAudioDevice>
#include <QAudioSink>
#include <QElapsedTimer>
#include <QIODevice>
#include <QMediaDevices>
#include <QTimer>

namespace engine {

namespace {

constexpr int FrameBytes = 2 * sizeof(std::int16_t);
// Qt writes pieces of 20 ms, where a whole one has room. PulseAudio grants less than it is asked for, and
// plays when that is full. With 50 ms they wait for each other for ever.
constexpr int LatencyMs = 100;
constexpr int PatienceMs = 3000;  // some devices take two seconds to begin
constexpr int SilentStepMs = 20;

}  // namespace

// The sink pulls its samples from here. Where there is none, or it takes nothing, a timer lets the time pass:
// sounds end all the same.
class Audio::Output : public QIODevice {
 public:
  explicit Output(AudioMixer& mixer) : _mixer(mixer) {
    open(ReadOnly | Unbuffered);  // or Qt takes 85 ms at a time, and sounds come late
    connect(&_timer, &QTimer::timeout, [this] { OnTimer(); });
    const QAudioDevice device = QMediaDevices::defaultAudioOutput();
    QAudioFormat format;
    format.setSampleRate(AudioMixer::Rate);
    format.setChannelCount(2);
    format.setSampleFormat(QAudioFormat::Int16);
    if (device.isNull() || !device.isFormatSupported(format)) {
      FallSilent("there is no audio device");
      return;
    }
    _sink = std::make_unique<QAudioSink>(device, format);
    _sink->setBufferSize(format.bytesForDuration(LatencyMs * 1000));
    connect(_sink.get(), &QAudioSink::stateChanged, [this](QAudio::State state) {
      if (state == QAudio::StoppedState) FallSilent("the audio device has stopped");
    });
    _timer.start(PatienceMs);
    _sink->start(this);
  }
  ~Output() override {
    if (!_sink) return;
    _sink->disconnect();
    _sink->stop();  // or Qt's destructor asks for samples once more, and crashes
  }

  void SetPaused(bool isPaused) {
    if (isPaused) {
      _timer.stop();
      if (_sink) _sink->suspend();
    } else {
      if (_sink) Resume();
      _elapsed.start();
      _timer.start();
    }
  }

  bool isSequential() const override { return true; }
  // It never runs dry.
  qint64 bytesAvailable() const override { return AudioMixer::Rate * FrameBytes; }

 protected:
  qint64 readData(char* data, qint64 size) override {
    _isAsked = true;
    const qint64 count = size / FrameBytes;
    _mixer.Mix(reinterpret_cast<std::int16_t*>(data), static_cast<int>(count));
    return count * FrameBytes;
  }
  qint64 writeData(const char*, qint64) override { return -1; }

 private:
  void Resume() {
    // It has stopped when the desktop's sound has started anew.
    if (_sink->state() == QAudio::StoppedState) return _sink->start(this);
    // What ran dry just before the pause counts as idle, and Qt resumes only what it knows to be suspended.
    _sink->suspend();
    _sink->resume();
  }
  void OnTimer() {
    if (std::exchange(_isAsked, false)) {
      _timer.setInterval(PatienceMs);
    } else if (_timer.interval() == PatienceMs) {
      FallSilent("the audio device takes nothing");
    } else {
      _mixer.Skip(static_cast<double>(_elapsed.restart()) / 1000);
    }
  }
  void FallSilent(const char* reason) {
    Log::Warning(std::string("[Audio] No sound: ") + reason);
    _isAsked = false;
    _elapsed.start();
    _timer.start(SilentStepMs);
  }

  AudioMixer& _mixer;
  std::unique_ptr<QAudioSink> _sink;
  bool _isAsked = false;  // for samples, since the timer's last tick
  QTimer _timer;
  QElapsedTimer _elapsed;
};

// Finding the speakers may take a while, and nobody waits for it.
Audio::Audio(Lifecycle& lifecycle) {
  _worker.Post([this] { _output = std::make_unique<Output>(*this); });
  _pause = lifecycle.OnPause([this, &lifecycle](bool isPaused) {
    // Qt would wait for the desktop's sound, which may be stuck, and the end of the game for Qt.
    if (lifecycle.IsQuitting()) return;
    _worker.Post([this, isPaused] { _output->SetPaused(isPaused); });
  });
}

Audio::~Audio() {
  _worker.Run([this] { _output.reset(); });
}

}  // namespace engine
