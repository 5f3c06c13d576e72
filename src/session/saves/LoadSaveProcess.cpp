#include "session/saves/LoadSaveProcess.h"

#include "core/PreferenceKeys.h"
#include "features/tutorial/TutorialSaveVo.h"

namespace session {

void LoadSaveProcess::OnReply(const net::RetrieveProgressValue& value) {
  if (!LoadProfile(value)) return Fail();
  LoadTutorials(value.tutorialProgress);
  Complete();
}

bool LoadSaveProcess::LoadProfile(const net::RetrieveProgressValue& value) {
  std::vector<Copy> copies{{"device's", _data.GetString(core::PreferenceKeys::DataProfile),
                            core::PreferenceKeys::DamagedDataProfile},
                           {"server's", value.userProgress, core::PreferenceKeys::DamagedServerProfile}};
  if (value.isRemoteSave) std::swap(copies[0], copies[1]);
  // A damaged copy stops the start only once: after that the player begins anew.
  std::erase_if(copies, [this](const Copy& copy) {
    return copy.Text.empty() || copy.Text == _data.GetString(copy.DamagedKey);
  });
  return copies.empty() ||
         std::any_of(copies.begin(), copies.end(), [this](const Copy& copy) { return TryRead(copy); });
}

bool LoadSaveProcess::TryRead(const Copy& copy) {
  try {
    progress::PlayerMigratable record;
    _serialization.DeseializeProfile(record, copy.Text);
    _holder.ReplacePlayerMigratable(std::move(record));
    return true;
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("[LoadSaveProcess] The ") + copy.Name +
                       " copy of the progress can't be read and is kept aside: " + error.what());
    _data.SetString(copy.DamagedKey, copy.Text);
    _data.Save();
    return false;
  }
}

void LoadSaveProcess::LoadTutorials(const std::string& text) {
  tutorial::TutorialSaveVo completed;
  try {
    if (!text.empty()) engine::json::Read(text, completed);
  } catch (const engine::json::Error& error) {
    engine::Log::Error(std::string("[LoadSaveProcess] The completed tutorials can't be read: ") +
                       error.what());
  }
  _tutorials.ReplaceCompletedTutorials(std::move(completed.Name));
}

}  // namespace session
