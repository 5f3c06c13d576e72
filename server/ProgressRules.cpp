#include "server/Rules.h"

namespace server {

namespace {

// The client's own texts, which the server keeps as they are.
struct Profile {
  static constexpr const char* Kind = "profile";
  std::string Text;
  std::string Device;  // the one that uploaded it

  void Describe(engine::json::Fields& f) {
    f("Text", Text);
    f("Device", Device);
  }
};
struct Tutorials {
  static constexpr const char* Kind = "tutorials";
  std::string Text;

  void Describe(engine::json::Fields& f) { f("Text", Text); }
};

// No player means to replace progress by nothing.
const std::string& TextOf(const net::SaveProgressParams& params) {
  if (params.dataObject.empty()) throw Refusal(net::ErrorCode::NoSaveData, "dataObject is empty");
  return params.dataObject;
}

}  // namespace

void AddProgressRules(Rules& rules) {
  rules.Add(session::calls::SaveUsersProgress, [](Call& call, auto& params, auto&) {
    call.Save(Profile{TextOf(params), call.Device});
  });
  rules.Add(session::calls::SaveTutorialProgress,
            [](Call& call, auto& params, auto&) { call.Save(Tutorials{TextOf(params)}); });

  rules.Add(session::calls::RetrieveProgress, [](Call& call, auto&, auto& reply) {
    const auto profile = call.Load<Profile>();
    // The device that uploaded it may have played on since then, and would lose that.
    reply.isRemoteSave = !profile.Text.empty() && profile.Device != call.Device;
    reply.userProgress = profile.Text;
    reply.tutorialProgress = call.Load<Tutorials>().Text;
  });
}

}  // namespace server
