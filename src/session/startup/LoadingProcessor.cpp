/*
 * Runs queued steps in turn: DoProcess starts the front one, and its callback leads through
 * OnComplete to the next. A step that completes inside Do makes these calls nest. The queue must
 * be filled before DoProcess is called, which takes the front without looking.
 */
#include "session/startup/LoadingProcessor.h"

#include "core/StartupSignals.h"

namespace session {

LoadingProcessor& LoadingProcessor::AddProcess(std::unique_ptr<IProcess> process) {
  ++_processesCount;
  _processes.push(std::move(process));
  return *this;
}

void LoadingProcessor::DoProcess() {
  // A step counts as done only when the next begins, so StepsDone leaves out the last one.
  if (_process) _finished.push_back(std::move(_process));
  _process = std::move(_processes.front());
  _processes.pop();
  engine::Log::Info("[LoadingProcessor] Do process: " + CurrentProcessClassName());
  try {
    _process->Do([this, token = std::weak_ptr(_token)] {
      if (!token.expired()) OnComplete();
    });
  } catch (...) {
    const IProcess& process = *_process;
    engine::LogException(typeid(process), std::current_exception());
    _bus.Fire(core::SignalError{core::ErrorType::Error, "Error.UnknownError"});
  }
}

void LoadingProcessor::OnComplete() {
  if (_isStopped) return;
  if (_processes.empty()) {
    _progress = 1;
    return;
  }
  // With 4 steps and 3 still queued, this gives 0.25.
  _progress = static_cast<float>(_processesCount - _processes.size()) / static_cast<float>(_processesCount);
  DoProcess();
}

std::string LoadingProcessor::CurrentProcessClassName() const {
  if (!_process) return "";
  const IProcess& process = *_process;
  const std::string name = engine::TypeName(typeid(process));
  return name.substr(name.rfind(':') + 1);
}

}  // namespace session
