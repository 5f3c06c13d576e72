#include "server/Rules.h"

namespace server {

namespace {

// The client's own texts, which the server keeps as they are.
struct Profile {
  static constexpr const char* Kind = "profile";
  std::string Text;
  std::string Device;                // the one that uploaded it
  std::vector<std::string> Readers;  // others that have loaded it since

  bool IsKnownTo(const std::string& device) const {
    return Text.empty() || Device == device ||
           std::find(Readers.begin(), Readers.end(), device) != Readers.end();
  }
  JSON_FIELDS(Text, Device, Readers)
};
struct Tutorials {
  static constexpr const char* Kind = "tutorials";
  std::string Text;

  JSON_FIELDS(Text)
};

// No player means to replace progress by nothing.
const std::string& TextOf(const net::SaveProgressParams& params) {
  if (params.dataObject.empty()) throw Refusal(net::ErrorCode::NoSaveData, "dataObject is empty");
  return params.dataObject;
}

}  // namespace

void AddProgressRules(Rules& rules) {
  rules.Add(session::calls::SaveUsersProgress, [](Call& call, auto& params, auto&) {
    const std::string& text = TextOf(params);
    if (!call.Load<Profile>().IsKnownTo(call.Device)) {
      throw Refusal(net::ErrorCode::PlayedOnAnotherDevice,
                    "another device has uploaded since this one loaded");
    }
    call.Save(Profile{text, call.Device});
  });
  rules.Add(session::calls::SaveTutorialProgress,
            [](Call& call, auto& params, auto&) { call.Save(Tutorials{TextOf(params)}); });

  rules.Add(session::calls::RetrieveProgress, [](Call& call, auto&, auto& reply) {
    auto profile = call.Load<Profile>();
    if (!profile.IsKnownTo(call.Device)) {
      profile.Readers.push_back(call.Device);
      call.Save(profile);
    }
    // The device that uploaded it may have played on since then, and would lose that.
    reply.isRemoteSave = !profile.Text.empty() && profile.Device != call.Device;
    reply.userProgress = profile.Text;
    reply.tutorialProgress = call.Load<Tutorials>().Text;
  });
}

}  // namespace server
