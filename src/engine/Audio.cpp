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
constexpr int LatencyMs = 50;
constexpr int SilentStepMs = 20;

}  // namespace

// The sink pulls its samples from here. Where there is no sink, a timer lets the time pass.
class Audio::Output : public QIODevice {
 public:
  explicit Output(AudioMixer& mixer) : _mixer(mixer) {
    open(ReadOnly);
    connect(&_silence, &QTimer::timeout,
            [this] { _mixer.Skip(static_cast<double>(_elapsed.restart()) / 1000); });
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
    _sink->start(this);
  }
  ~Output() override {
    if (_sink) _sink->disconnect();
  }

  bool isSequential() const override { return true; }
  // It never runs dry.
  qint64 bytesAvailable() const override { return AudioMixer::Rate * FrameBytes; }

 protected:
  qint64 readData(char* data, qint64 size) override {
    const qint64 count = size / FrameBytes;
    _mixer.Mix(reinterpret_cast<std::int16_t*>(data), static_cast<int>(count));
    return count * FrameBytes;
  }
  qint64 writeData(const char*, qint64) override { return -1; }

 private:
  void FallSilent(const char* reason) {
    Log::Warning(std::string("[Audio] No sound: ") + reason);
    _elapsed.start();
    _silence.start(SilentStepMs);
  }

  AudioMixer& _mixer;
  std::unique_ptr<QAudioSink> _sink;
  QTimer _silence;
  QElapsedTimer _elapsed;
};

// Finding the speakers may take a while, and nobody waits for it.
Audio::Audio() {
  _worker.Post([this] { _output = std::make_unique<Output>(*this); });
}

Audio::~Audio() {
  _worker.Run([this] { _output.reset(); });
}

}  // namespace engine
