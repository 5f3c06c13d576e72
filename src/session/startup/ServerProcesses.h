// The steps that find out whether the game may run, who plays, and by which settings.
#pragma once

#include "core/IDataService.h"
#include "core/ISettingsService.h"
#include "engine/Notifications.h"
#include "engine/Timers.h"
#include "features/account/AccountSignals.h"
#include "features/account/IDynamicLinkWrapper.h"
#include "features/bingo/BingoSignals.h"
#include "features/bingo/IBingoNftRecoverySequence.h"
#include "features/cards/CardSignals.h"
#include "features/cards/ICardRecoverySequence.h"
#include "features/lootboxes/ILootboxRecoverySequence.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tournaments/TournamentSignals.h"
#include "net/MessageListener.h"
#include "net/NetRequestService.h"
#include "net/NetSettings.h"
#include "net/NetSignals.h"
#include "net/RemoteConfigs.h"
#include "session/startup/RequestProcess.h"
#include "settings/BuildSetting.h"
#include "ui/localization/LocalizationServices.h"
#include "ui/theme/Theme.h"

namespace session {

// Looks at the connection once and doesn't wait for it to come back: offline, it fires the error
// and its callback stays uncalled.
class CheckInternetConnectionProcess : public IProcess {
 public:
  CheckInternetConnectionProcess(engine::SignalBus& bus, net::NetRequestService& net)
      : _bus(bus), _net(net) {}
  void Do(Callback complete) override;

 private:
  engine::SignalBus& _bus;
  net::NetRequestService& _net;
};

// Goes no further while the server is being worked on.
class CheckServerStatusProcess : public IProcess {
 public:
  CheckServerStatusProcess(engine::SignalBus& bus, net::NetRequestService& net) : _bus(bus), _net(net) {}
  void Do(Callback complete) override;

 private:
  engine::SignalBus& _bus;
  net::NetRequestService& _net;
  // Kept as a member because the answer may come after Do has returned.
  engine::Subscription _request;
};

// Opens the connection, with longer and longer waits between its attempts.
class WebsocketsApiInitializationProcess : public IProcess {
 public:
  WebsocketsApiInitializationProcess(engine::SignalBus& bus, engine::Timers& timers,
                                     net::IWebSockets& webSockets)
      : _bus(bus), _timers(timers), _webSockets(webSockets) {}
  void Do(Callback complete) override;

 private:
  // Makes one try. Do calls it for the first, and the timer in _wait for those that follow, so it
  // begins by ending that timer.
  void Attempt();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::IWebSockets& _webSockets;
  // Kept from Do, since several attempts may pass before it is called.
  Callback _complete;
  // Number of the try that is due, counted from 1. After five tries it stands at 6, which is over
  // the limit.
  int _attempt = 1;
  // Belongs to one try and ends with its first signal, so that a later opening of the connection
  // doesn't complete the step again.
  engine::Subscription _outcome;
  // Counts the seconds between two tries, and is cut short when the socket turns out to be ready.
  engine::Subscription _wait;
};

// A game that is older than the server's has to be updated; a newer one plays on the staging server.
class CheckClientVersionProcess : public RequestProcess<net::SignalActualVersion> {
 public:
  CheckClientVersionProcess(const net::VersionSettingsDatabase& settings, engine::SignalBus& bus,
                            engine::Timers& timers, net::IWebSockets& webSockets)
      : RequestProcess(bus, webSockets), _settings(settings), _nextAttempts(bus, timers, webSockets) {}

 private:
  void Send() override { WebSockets.ClientVersion(); }
  // Ends in Complete, in an update message without Complete, or in further attempts to reach the
  // staging server that complete later.
  void OnReply(const net::ClientVersionValue& value) override;

  // Held by reference, so the settings have to outlive the step.
  const net::VersionSettingsDatabase& _settings;
  WebsocketsApiInitializationProcess _nextAttempts;  // when the staging server can't be reached at once
};

// Another player than the last time begins with a store of his own.
class RetrieveUserIdProcess : public RequestProcess<net::SignalUserId> {
 public:
  RetrieveUserIdProcess(core::IDataService& data, core::ISettingsService& settings, ui::IThemeService& themes,
                        ui::LocalizationLanguageInitialization& language,
                        engine::Notifications& notifications, engine::SignalBus& bus,
                        net::IWebSockets& webSockets)
      : RequestProcess(bus, webSockets),
        _data(data),
        _settings(settings),
        _themes(themes),
        _language(language),
        _notifications(notifications) {}

 private:
  void Send() override { WebSockets.GetUserIdByDeviceId(); }
  // Fails on an empty id, which leaves the stored player as he is. Only an id that differs from
  // the stored one changes the player.
  void OnReply(const net::UserIdByDeviceIdValue& value) override;

  core::IDataService& _data;
  core::ISettingsService& _settings;
  ui::IThemeService& _themes;
  ui::LocalizationLanguageInitialization& _language;
  engine::Notifications& _notifications;
};

// Asks for consent only while none is stored. Otherwise it shows the window and waits for the
// signal that PrivacyPolicyController fires after the player has accepted.
class CheckPrivacyPolicyProcess : public IProcess {
 public:
  CheckPrivacyPolicyProcess(engine::SignalBus& bus, core::IDataService& data) : _bus(bus), _data(data) {}
  void Do(Callback complete) override;

 private:
  engine::SignalBus& _bus;
  core::IDataService& _data;
  // Ended by the first agreement, so the step completes once.
  engine::Subscription _agreement;
};

// TimeProvider takes the time from the same reply.
class SyncTimeProcess : public RequestProcess<net::SignalServerTime> {
 public:
  using RequestProcess::RequestProcess;

 private:
  void Send() override { WebSockets.GetServerTime(); }
};

// Fetches the settings and merely stores them. UpdateConfigsProcess applies them, so this step has
// to run before that one for the new values to count.
class LoadingApplicationSettingProcess : public RequestProcess<net::SignalApplicationSettings> {
 public:
  LoadingApplicationSettingProcess(net::RemoteConfigsService& configs, engine::SignalBus& bus,
                                   net::IWebSockets& webSockets)
      : RequestProcess(bus, webSockets), _configs(configs) {}

 private:
  void Send() override { WebSockets.GetApplicationSettings(); }
  void OnReply(const net::ApplicationSettingsValue& value) override;

  net::RemoteConfigsService& _configs;
};

// Puts the server's settings in the place of the shipped ones, and asks for its lists.
class UpdateConfigsProcess : public RequestProcess<net::SignalOnGetConfig> {
 public:
  UpdateConfigsProcess(net::RemoteConfigsService& configs, const settings::BuildSetting& build,
                       const net::ConfigSettingsDatabase& lists, engine::SignalBus& bus,
                       net::IWebSockets& webSockets)
      : RequestProcess(bus, webSockets), _configs(configs), _build(build), _lists(lists) {}
  // Wraps the base's Do: the stored settings are applied first if the build allows it, and the
  // request is left out when there are no categories.
  void Do(Callback complete) override;

 private:
  // Do has made sure by now that there is at least one category.
  void Send() override { WebSockets.GetConfigs(_lists.Key, _lists.Categories); }

  net::RemoteConfigsService& _configs;
  const settings::BuildSetting& _build;
  const net::ConfigSettingsDatabase& _lists;
};

// Waits until all of these have got their data.
class UpdateDataProcess : public IProcess {
 public:
  // The listeners are collected here, once; one that joins the scope later isn't waited for.
  UpdateDataProcess(net::EMessageListenerType type, engine::Scope& project, engine::SignalBus& bus,
                    profile::PlayerProfileContext& player)
      : _type(type), _listeners(project.All<net::IMessageListener>(type)), _bus(bus), _player(player) {}
  // Completes at once without listeners, and also when they are meant for authorized players and
  // this one isn't. Otherwise it completes with the last success.
  void Do(Callback complete) override;

 private:
  // The first argument is the position in _listeners, the same number that _waiting holds.
  void OnReply(size_t listener, bool isSuccess);

  const net::EMessageListenerType _type;
  // Doesn't own the listeners. It is const, so the positions that callbacks and _waiting refer to
  // stay valid.
  const std::vector<net::IMessageListener*> _listeners;
  engine::SignalBus& _bus;
  profile::PlayerProfileContext& _player;
  Callback _complete;
  // Positions of the listeners that have yet to succeed. A set and not a count, so that repeated
  // answers do no harm: with 0 and 2 left, another success of 1 changes nothing.
  std::set<size_t> _waiting;
  // Set by the first failure. Later replies are then ignored, so the error is fired once and the
  // step doesn't complete.
  bool _hasFailed = false;
  // Callbacks hold it weakly. Once the step is gone the token has expired, and they return before
  // touching it.
  std::shared_ptr<char> _token = std::make_shared<char>();  // listeners outlive the step
};

// The tournament, and the player's rivals if he takes part with this game.
class LoadTournamentInfoProcess : public RequestProcess<tournaments::SignalOnGetTournamentInfo> {
 public:
  using RequestProcess::RequestProcess;

 private:
  void Send() override { WebSockets.GetTournamentInfo(); }
  // Completes straight away for a player who isn't in the tournament with this game; for others it
  // starts the second request.
  void OnReply(const tournaments::TournamentInfoValue& value) override;
  // Both ends of the second request meet here: the reply with its status, and a loss as false.
  void OnRivals(bool isSuccess);

  // Ended together with _loss, so whichever of the two comes first settles the step and the other
  // is no longer heard.
  engine::Subscription _rivals;
  engine::Subscription _loss;
};

// Tells the server by whose link the game came here, until it has accepted that once.
class CheckReferrerIdProcess : public IProcess {
 public:
  CheckReferrerIdProcess(net::IWebSockets& webSockets, core::IDataService& data,
                         account::IDynamicLinkWrapper* links)
      : _webSockets(webSockets), _data(data), _links(links) {}
  // Sends the referrer only if there is a wrapper, the key isn't stored and the link names a user.
  void Do(Callback complete) override;

 private:
  net::IWebSockets& _webSockets;
  core::IDataService& _data;
  // May be null, in which case no referrer is sent. Not owned.
  account::IDynamicLinkWrapper* const _links;
};

// Without an answer there is no season, which stops nobody.
class LoadingBingoProcess : public RequestProcess<bingo::SignalBingoData> {
 public:
  LoadingBingoProcess(bingo::IBingoNftRecoverySequence& recovery, engine::SignalBus& bus,
                      net::IWebSockets& webSockets)
      : RequestProcess(bus, webSockets), _recovery(recovery) {}

 private:
  void Send() override { WebSockets.GetBingoData(); }
  void OnReply(const bingo::BingoDataValue& value) override {
    // Comes before Complete, so that what runs after this step finds the season restored.
    _recovery.Restore(value);
    Complete();
  }
  // Turns a failure into an ordinary end. Restore isn't called in that case, so nothing of a
  // season is recovered.
  void Fail() override { Complete(); }

  bingo::IBingoNftRecoverySequence& _recovery;
};

// Recovers the cards in two halves: they are created when the request is sent, and the reply then
// restores the player's progress on them.
class CardProgressRecoveryProcess : public RequestProcess<cards::SignalOnUserCards> {
 public:
  CardProgressRecoveryProcess(cards::ICardRecoverySequence& recovery, engine::SignalBus& bus,
                              net::IWebSockets& webSockets)
      : RequestProcess(bus, webSockets), _recovery(recovery) {}

 private:
  void Send() override {
    // Has to come before the request, so that RestoreCards finds the cards in place when the reply
    // arrives.
    _recovery.CreateCards();
    WebSockets.GetUsersCards();
  }
  void OnReply(const cards::UsersCardsValue& value) override {
    _recovery.RestoreCards(value.Cards);
    Complete();
  }

  cards::ICardRecoverySequence& _recovery;
};

// Makes two requests in a row: the time of the usual lootbox, and only after its success the
// lootboxes themselves through RequestProcess.
class LootboxProgressRecoveryProcess : public RequestProcess<lootboxes::SignalOnLootboxesInfo> {
 public:
  LootboxProgressRecoveryProcess(lootboxes::ILootboxRecoverySequence& recovery, engine::SignalBus& bus,
                                 net::IWebSockets& webSockets)
      : RequestProcess(bus, webSockets), _recovery(recovery) {}
  void Do(Callback complete) override;

 private:
  // The second request of the step; Do holds it back until the first has succeeded.
  void Send() override { WebSockets.GetLootboxesInfo(); }

  lootboxes::ILootboxRecoverySequence& _recovery;
  // Listens for the end of the first request, and ends as soon as the id matches, whether that
  // request succeeded or not.
  engine::Subscription _period;
};

}  // namespace session
