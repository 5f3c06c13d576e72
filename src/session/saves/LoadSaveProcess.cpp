/*
 * Picks the saved progress to play from when the server's reply arrives. LoadProfile puts the
 * device's and the server's copies in order of preference, and the first that TryRead can read
 * goes into the holder. Unreadable copies are kept under their own keys and can fail the start
 * once. Only after that are the tutorials merged, since they take names from the record in the
 * holder, and the process completes.
 */
#include "session/saves/LoadSaveProcess.h"

#include "core/PreferenceKeys.h"
#include "features/tutorial/TutorialSaveVo.h"

namespace session {

namespace {

// Goes by LastPlay: 100 against 200 is older, so the server's copy is tried first; equal times
// leave the device's first.
bool IsOlder(const std::string& copy, const std::string& than) {
  const auto lastPlay = [](const std::string& text) {
    return engine::json::Value::Parse(text).Get<std::int64_t>("LastPlay");
  };
  try {
    return lastPlay(copy) < lastPlay(than);
  } catch (const engine::json::Error&) {
    return false;  // nothing is known of a damaged one
  }
}

}  // namespace

void LoadSaveProcess::OnReply(const net::RetrieveProgressValue& value) {
  if (!LoadProfile(value)) return Fail();
  LoadTutorials(value.tutorialProgress);
  Complete();
}

bool LoadSaveProcess::LoadProfile(const net::RetrieveProgressValue& value) {
  const std::string local = _data.GetString(core::PreferenceKeys::DataProfile);
  if (value.isRemoteSave && value.userProgress.empty()) {
    BeginAnew(local);
    return true;
  }
  std::vector<Copy> copies{{false, local, core::PreferenceKeys::DamagedDataProfile},
                           {true, value.userProgress, core::PreferenceKeys::DamagedServerProfile}};
  // A full disk may not have taken what this device has uploaded.
  if (value.isRemoteSave || IsOlder(local, value.userProgress)) std::swap(copies[0], copies[1]);
  bool isNews = false;
  for (const Copy& copy : copies) {
    if (copy.Text.empty()) continue;
    if (TryRead(copy)) return true;
    // It stops the start only once: after that the player begins anew. Another version may read it again.
    if (copy.Text == _data.GetString(copy.DamagedKey)) continue;
    _data.SetString(copy.DamagedKey, copy.Text);
    _data.Save();
    isNews = true;
  }
  // False only if a damaged text was stored just now and the other copy didn't help; with both
  // copies empty it is true, and nothing is put into the holder.
  return !isNews;
}

void LoadSaveProcess::BeginAnew(const std::string& former) {
  if (former.empty()) return;
  _data.SetString(core::PreferenceKeys::FormerDataProfile, former);
  _data.Delete(core::PreferenceKeys::DataProfile);
  _data.Save();
}

bool LoadSaveProcess::TryRead(const Copy& copy) {
  try {
    progress::PlayerMigratable record;
    // Reading comes first: if it throws, the lines below haven't yet replaced the stored profile
    // or the holder's record.
    _serialization.DeseializeProfile(record, copy.Text);
    if (copy.IsServers) {
      _data.SetString(core::PreferenceKeys::DataProfile, copy.Text);
      _times.SaveTime(record.LastPlay, record.Offered);
    }
    _holder.ReplacePlayerMigratable(std::move(record));
    return true;
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("[LoadSaveProcess] The ") + (copy.IsServers ? "server's" : "device's") +
                       " copy of the progress can't be read and is kept aside: " + error.what());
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
  if (_holder.HasPlayerMigratable()) {
    // The result is the union of both lists: A from the server with A and B in the record gives A
    // and B.
    for (const std::string& name : _holder.PlayerMigratable().Value.Tutorials) {
      if (std::count(completed.Name.begin(), completed.Name.end(), name) == 0) completed.Name.push_back(name);
    }
  }
  _tutorials.ReplaceCompletedTutorials(std::move(completed.Name));
}

}  // namespace session
