/*
 * Carries out the checks and requests of the start, from the test for a connection to the recovery
 * of the player's lootboxes. A step gets a callback in Do and calls it when it is through, either
 * directly or by way of Complete from RequestProcess. Where a step can't go on, it fires a signal
 * for a window to show, or calls Fail, and leaves the callback uncalled. Some steps lean on
 * others: UpdateConfigsProcess applies what LoadingApplicationSettingProcess has stored.
 */
#include "session/startup/ServerProcesses.h"

#include "core/PreferenceKeys.h"

namespace session {

void CheckInternetConnectionProcess::Do(Callback complete) {
  if (_net.IsOnline()) {
    complete();
  } else {
    _bus.Fire(core::SignalError{core::ErrorType::Error, "Error.NoInternet"});
  }
}

void CheckServerStatusProcess::Do(Callback complete) {
  _request = _net.GetServerStatus([this, complete = std::move(complete)](bool isTechnicalWorks) {
    // Technical works leave complete uncalled, so the step stays open behind the window that the
    // signal asks for.
    if (isTechnicalWorks) {
      _bus.Fire<net::SignalShowTechnicalWorks>();
    } else {
      complete();
    }
  });
}

void WebsocketsApiInitializationProcess::Do(Callback complete) {
  _complete = std::move(complete);
  if (_webSockets.CheckConnection()) _webSockets.Disconnect();
  Attempt();
}

void WebsocketsApiInitializationProcess::Attempt() {
  constexpr int MostAttempts = 5;
  // Multiplied by _attempt, which has been raised by then: the first failure is followed by 2 * 3
  // = 6 seconds, the next ones by 9, 12, 15 and 18.
  constexpr int LongerWait = 3;  // seconds
  // The timer repeats each second, so without this it would go on calling Attempt beside the new
  // try.
  _wait.End();
  // Five tries are made, and the sixth call reports the error. A connection that has become ready
  // in the last wait is let through even then.
  if (_attempt > MostAttempts && !_webSockets.IsReady()) {
    _bus.Fire(core::SignalError{core::ErrorType::Error, "Error.UnknownError"});
    return;
  }
  ++_attempt;
  // Subscribed before Connect, so that an outcome given during that call is heard too.
  _outcome = _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
    _outcome.End();
    if (signal.IsOpen) {
      _complete();
    } else {
      // The handshake runs on, and may be through long before the next attempt is due.
      _wait = _timers.Every(1, [this, seconds = _attempt * LongerWait]() mutable {
        if (--seconds == 0 || _webSockets.IsReady()) Attempt();
      });
    }
  });
  _webSockets.Initialize();
  _webSockets.Connect();
}

void CheckClientVersionProcess::OnReply(const net::ClientVersionValue& value) {
  // With version 3 against a production version of 4 the step ends in the update message; with 4
  // it completes; with 5 it goes to the staging server first.
  if (_settings.Version < value.ProductionVersion) {
    Bus.Fire(core::SignalError{core::ErrorType::Update, "Error.NeedUpdate"});
    return;
  }
  if (_settings.Version > value.ProductionVersion) {
    WebSockets.ConnectToStage();
    // Complete has to wait for the connection, so it is handed on to the attempts and not called
    // here.
    if (!WebSockets.CheckConnection()) return _nextAttempts.Do([this] { Complete(); });
  }
  Complete();
}

void RetrieveUserIdProcess::OnReply(const net::UserIdByDeviceIdValue& value) {
  // Nobody's progress is given up for a player without a name.
  if (value.userId.empty()) return Fail();
  // For the same player as before, nothing is loaded again. For another one the store is changed
  // first, then the settings are loaded, and theme and language follow.
  if (_data.GetString(core::PreferenceKeys::UserId) != value.userId) {
    _data.ChangePlayer(value.userId);
    _notifications.CancelAll();  // the answer to the log-out may have got lost
    _settings.Load();
    _themes.SwitchTheme();
    _language.Initialize();
  }
  Complete();
}

void CheckPrivacyPolicyProcess::Do(Callback complete) {
  // Only the presence of the key counts, not its value; PrivacyPolicyController writes it when the
  // player accepts.
  if (_data.Has(core::PreferenceKeys::PrivacyPolicy)) return complete();
  _agreement = _bus.Subscribe<core::SignalPrivacyPolicyAgreement>([this, complete = std::move(complete)] {
    _agreement.End();
    complete();
  });
  _bus.Fire<core::SignalShowPrivacyPolicy>();
}

void LoadingApplicationSettingProcess::OnReply(const net::ApplicationSettingsValue& value) {
  _configs.Store(value);
  engine::Log::Info("[LoadingApplicationSettingProcess] Application setting downloaded");
  Complete();
}

void UpdateConfigsProcess::Do(Callback complete) {
  if (_build.ConfigsDownload) _configs.Apply();
  // Tested after Apply, so the list is seen as Apply has left it. Without categories there is
  // nothing to ask for, and the step ends without a request.
  if (_lists.Categories.empty()) return complete();
  RequestProcess::Do(std::move(complete));
}

void UpdateDataProcess::Do(Callback complete) {
  const bool isForOthers = _type == net::EMessageListenerType::Authorized && !_player.IsAuthorized();
  if (_listeners.empty() || isForOthers) return complete();
  _complete = std::move(complete);
  // All indices are in _waiting before the first request goes out. If each listener were sent off
  // in this loop, a quick answer from the first could empty the set and end the step too early.
  for (size_t i = 0; i < _listeners.size(); ++i) {
    _waiting.insert(i);
    _listeners[i]->Init([this, i, token = std::weak_ptr(_token)](bool isSuccess) {
      if (!token.expired()) OnReply(i, isSuccess);
    });
  }
  for (net::IMessageListener* listener : _listeners) listener->SendRequest();
}

void UpdateDataProcess::OnReply(size_t listener, bool isSuccess) {
  if (_hasFailed) return;
  if (!isSuccess) {
    _hasFailed = true;
    _bus.Fire(core::SignalError{core::ErrorType::Error, "Error.UnknownError"});
  } else if (_waiting.erase(listener) > 0 && _waiting.empty()) {
    _complete();
  }
}

void LoadTournamentInfoProcess::OnReply(const tournaments::TournamentInfoValue& value) {
  // Rivals are asked for only if the player is registered with this very game.
  if (!value.isRegistered || value.registeredAppId != WebSockets.AppId()) return Complete();
  _rivals = Bus.Subscribe<tournaments::SignalOnGetMyPull>(
      [this](const tournaments::SignalOnGetMyPull& signal) { OnRivals(signal.Value.status.IsSuccess()); });
  // Set up before GetMyPull, because it watches the request that comes next.
  _loss = net::WhenNextIsLost(Bus, WebSockets, [this] { OnRivals(false); });
  WebSockets.GetMyPull();
}

void LoadTournamentInfoProcess::OnRivals(bool isSuccess) {
  _rivals.End();
  _loss.End();
  if (isSuccess) {
    Complete();
  } else {
    Fail();
  }
}

void CheckReferrerIdProcess::Do(Callback complete) {
  // The link wrapper may be null. The step completes in each case, without waiting for the server
  // to take the referrer.
  if (_links && !_data.Has(core::PreferenceKeys::IsPotentialReferrerExists)) {
    if (const std::string referrer = _links->GetUserId(); !referrer.empty()) {
      _webSockets.SetPotentialReferrer(referrer);
    }
  }
  complete();
}

void LootboxProgressRecoveryProcess::Do(Callback complete) {
  _recovery.CreateLootboxes();
  // The free lootbox is counted by periods, so LootboxService has to know first when this one ends.
  _period = Bus.Subscribe<net::SignalRequestEnded>(
      [this, id = WebSockets.NextRequestId(), complete](const net::SignalRequestEnded& signal) {
        // The signal tells of other requests too. If the id taken beforehand was 7, the end of
        // request 6 is passed over.
        if (signal.Id != id) return;
        _period.End();
        if (signal.Status.IsSuccess()) {
          RequestProcess::Do(complete);
        } else {
          Fail();
        }
      });
  WebSockets.GetUsualLootboxTime();
}

}  // namespace session
