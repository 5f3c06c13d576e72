/*
 * Sends one request and turns its outcome into the end of a step. Do keeps the callback, and Ask
 * listens for both the reply and its loss before it calls Send. Whichever comes first ends both
 * subscriptions, so one request has one outcome. Success leads to OnReply, the rest to Fail.
 */
#pragma once

#include "core/StartupSignals.h"
#include "engine/SignalBus.h"
#include "net/LostRequest.h"
#include "session/startup/IProcess.h"

namespace session {

// A step that asks the game server something and fails when the server says no, or nothing.
template <class TReply>
class RequestProcess : public IProcess {
 public:
  RequestProcess(engine::SignalBus& bus, net::IWebSockets& webSockets) : Bus(bus), WebSockets(webSockets) {}

  void Do(Callback complete) override {
    _complete = std::move(complete);
    Ask();
  }

 protected:
  using Value = decltype(TReply::Value);

  virtual void Send() = 0;
  // An override has to call Complete or Fail sooner or later, or the start stands still.
  virtual void OnReply(const Value&) { Complete(); }

  void Ask() {
    _subscription = Bus.Subscribe<TReply>([this](const TReply& signal) {
      _subscription.End();
      _loss.End();
      if (!signal.Value.status.IsSuccess()) return Fail();
      try {
        OnReply(signal.Value);
      } catch (...) {
        engine::LogException(typeid(*this), std::current_exception());
        Fail();
      }
    });
    _loss = net::WhenNextIsLost(Bus, WebSockets, [this] {
      _subscription.End();
      _loss.End();
      Fail();
    });
    // Sent last, so that an answer arriving within this call is heard.
    Send();
  }
  void Complete() { _complete(); }
  virtual void Fail() { Bus.Fire(core::SignalError{core::ErrorType::Error, "Error.UnknownError"}); }

  engine::SignalBus& Bus;
  net::IWebSockets& WebSockets;

 private:
  Callback _complete;
  engine::Subscription _subscription;
  engine::Subscription _loss;
};

}  // namespace session
