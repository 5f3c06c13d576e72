/*
 * Connects the network's calls to the ads context, the save and the offer counter. A request shows
 * a loaded video, or fails at once and asks for a new one. The counter moves only while ads are
 * Active and the player's level is at least 15.
 */
#include "features/ads/inside/IronSourceService.h"

#include "features/ads/AdsSignals.h"
#include "features/ads/IAdsStateListener.h"

namespace ads {

namespace {
constexpr int LevelForOffer = 15;
constexpr const char* ShownAdsCount = "game.adsshownamount";
}  // namespace

void IronSourceService::Initialize() {
  // The handlers come before Start, because HouseVideos calls Started inside Start and reports
  // IsVideoReady straight from there; later handlers would miss both.
  _subscriptions += _network.Started.Add([this] { _network.LoadVideo(); });
  _subscriptions += _network.Rewarded.Add([this] { OnReward(); });
  _subscriptions += _network.IsVideoReady.Add([this](bool isReady) { _ads.ReplaceAdsReady(isReady); });
  if (_ads.HasAdsActive() && _ads.AdsActive().Value) {
    _network.Start(_settings.GetAdsDataByType(_settings.advertisementType).IronSourceAppKey);
  }
}

void IronSourceService::ShowRewardedAd(std::function<void()> onReward, std::function<void()> onError) {
  if (_network.HasVideo()) {
    _onReward = std::move(onReward);
    _network.ShowVideo();
    return;
  }
  if (onError) onError();
  _network.LoadVideo();
  CheckAdsOffer();
}

void IronSourceService::OnReward() {
  // Emptied before the call, so a reward is paid once and may itself ask for the next video
  // without losing its callback.
  if (const auto reward = std::exchange(_onReward, nullptr)) engine::Guard(typeid(*this), reward);
  _commands.CreateEntity().IsSaveGame(true);  // a kill takes nothing that was watched for
  _network.LoadVideo();
  CheckAdsOffer();
}

void IronSourceService::CheckAdsOffer() {
  if (PresentAdsState(_ads) != EAdsState::Active || _player.PlayerLevel().Value < LevelForOffer) return;
  // From 0, two calls raise the counter to 2; the third finds 2 > 1, resets it and fires the
  // signal.
  if (_counters.GetKeyValue(quests::EventLifeType::PlayerLife, ShownAdsCount) > 1) {
    _counters.ResetValueCollector(quests::EventLifeType::PlayerLife, ShownAdsCount);
    _bus.Fire<SignalGetAdsOffer>();
  } else {
    _counters.AddValueCollector(quests::EventLifeType::PlayerLife, ShownAdsCount, 1);
  }
}

}  // namespace ads
