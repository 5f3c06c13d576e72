/*
 * Links the flows, which know only reply lists, with a connection that answers through bus
 * signals. A Send method starts a request and notes under its id which list is waiting; the
 * subscriptions made in Initialize later call that list. Initialize therefore has to run before
 * the first Send, or the reply finds no listener.
 */
#pragma once

#include "features/account/AccountSignals.h"
#include "features/account/inside/IAuthorizationConfigurator.h"
#include "features/account/inside/OwnerChangeService.h"

namespace account {

// Carries the flows' questions to the game server and its replies back.
class AuthorizationConfigurator : public IAuthorizationConfigurator,
                                  public engine::IInitializable,
                                  public engine::IDisposable {
 public:
  AuthorizationConfigurator(net::IWebSockets& webSockets, engine::SignalBus& bus, OwnerChangeService& owner)
      : _webSockets(webSockets), _bus(bus), _owner(owner) {}

  void Initialize() override;
  // The handlers hold a pointer to this object, so they must not outlive it.
  void Dispose() override { _subscriptions.Clear(); }

  void SendEmail(const std::string& email, const std::string& referralCode) override;
  void SendRegistrationCode(const std::string& code, const std::string& emailHash) override;
  void SendPassword(const std::string& password, const std::string& passwordHash) override;
  void SendNickname(const std::string& newNickname) override;
  void SendLogIn(const std::string& email, const std::string& password) override;
  void SendForgotPasswordEmail(const std::string& email) override;

 private:
  void OnPassword(const SignalOnSetPassword& signal);
  void OnNickname(const SignalChangeRegistrationNickname& signal);
  void OnRequestEnded(const net::SignalRequestEnded& signal);

  net::IWebSockets& _webSockets;
  engine::SignalBus& _bus;
  OwnerChangeService& _owner;
  // The pointers lead to the reply lists this object inherits, so they stay valid as long as the
  // map does.
  std::map<std::string, Replies*> _requests;  // who waits for each
  engine::Subscriptions _subscriptions;
};

}  // namespace account
