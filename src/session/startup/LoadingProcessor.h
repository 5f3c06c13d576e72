#pragma once

#include <queue>

#include "engine/SignalBus.h"
#include "session/startup/IProcess.h"

namespace session {

// Runs steps one after the other. Its end is the end of the step that runs.
class LoadingProcessor {
 public:
  explicit LoadingProcessor(engine::SignalBus& bus) : _bus(bus) {}

  LoadingProcessor& AddProcess(std::unique_ptr<IProcess> process);
  void DoProcess();
  // No further step begins.
  void Stop() { _isStopped = true; }

  // The share of the steps that are done.
  float Progress() const { return _progress; }
  size_t StepsDone() const { return _finished.size(); }
  bool IsRunning() const { return _process && _progress < 1 && !_isStopped; }
  // Of the step that began last; "" before the first.
  std::string CurrentProcessClassName() const;

 private:
  void OnComplete();

  engine::SignalBus& _bus;
  std::queue<std::unique_ptr<IProcess>> _processes;
  size_t _processesCount = 0;
  float _progress = 0;
  bool _isStopped = false;
  // Steps may call back after all has ended: what they hold expires with this.
  std::shared_ptr<char> _token = std::make_shared<char>();
  // The finished ones stay until the end, since one may finish in the middle of its own call.
  std::vector<std::unique_ptr<IProcess>> _finished;
  std::unique_ptr<IProcess> _process;
};

}  // namespace session
