/*
 * Answers HTTP requests in memory. A request is answered as soon as it is sent, but its reply
 * waits in a queue until Deliver hands it to the callback. A test can put a function of its own
 * into Answer.
 */
#pragma once

#include "engine/IHttpClient.h"
#include "server/HttpPages.h"

// The local server's pages without a network, or whatever a test answers.
class MemoryHttp : public engine::IHttpClient {
 public:
  engine::Subscription Send(engine::HttpRequest request,
                            std::function<void(const engine::HttpReply&)> done) override {
    const auto slot =
        std::make_shared<engine::CallSlot<const engine::HttpReply&>>(std::move(done), typeid(*this));
    _replies.emplace_back(slot, Answer(request));
    return engine::Subscription(slot);
  }
  void SendAndForget(engine::HttpRequest request) override { Answer(request); }

  // Replies arrive in a later frame, as over a network.
  void Deliver() {
    // The queue is emptied before the first callback runs. A request sent from within a callback
    // therefore waits for the next Deliver and doesn't change the list being walked.
    for (const auto& [slot, reply] : std::exchange(_replies, {})) slot->Call(reply);
  }

  std::function<engine::HttpReply(const engine::HttpRequest&)> Answer =
      [](const engine::HttpRequest& request) {
        const engine::HttpAnswer answer = server::AnswerHttp(
            {request.Body ? "POST" : "GET", server::StatusPath + request.Url, "", "127.0.0.1"});
        return engine::HttpReply{answer.Status, answer.Body, ""};
      };

 private:
  std::vector<std::pair<std::shared_ptr<engine::CallSlot<const engine::HttpReply&>>, engine::HttpReply>>
      _replies;
};
