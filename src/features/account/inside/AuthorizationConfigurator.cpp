/*
 * Passes what the flows send on to the server connection and turns the typed answers on the signal
 * bus into one plain AuthorizationReply for the matching list. Two paths lead back: an answer
 * arrives as a signal of its own, while a lost request is recognised by its id in OnRequestEnded
 * and reported as a failure. Either way a waiting SendState hears something and can be left.
 */
#include "features/account/inside/AuthorizationConfigurator.h"

namespace account {

namespace {

AuthorizationReply Reply(net::ErrorCode status, std::string hash = "") {
  return {std::move(hash), status.IsSuccess(), status.Code()};
}

}  // namespace

void AuthorizationConfigurator::Initialize() {
  // A Google log-in is answered by this signal too, so OnSendLogIn can be called without a
  // SendLogIn. A SendState listens only between its Enter and Exit and doesn't notice otherwise.
  _subscriptions += _bus.Subscribe<SignalOnLogin>(
      [this](const SignalOnLogin& signal) { OnSendLogIn.Call(Reply(signal.Value.status)); });
  _subscriptions += _bus.Subscribe<SignalOnCreateResponseToConfirmEmail>(
      [this](const SignalOnCreateResponseToConfirmEmail& signal) {
        OnSendEmail.Call(Reply(signal.Value.status, signal.Value.emailHash));
      });
  _subscriptions +=
      _bus.Subscribe<SignalOnConfirmVerificationCode>([this](const SignalOnConfirmVerificationCode& signal) {
        OnSendRegistrationCode.Call(Reply(signal.Value.status, signal.Value.passHash));
      });
  _subscriptions += _bus.Subscribe<SignalOnSetPassword>(this, &AuthorizationConfigurator::OnPassword);
  _subscriptions +=
      _bus.Subscribe<SignalChangeRegistrationNickname>(this, &AuthorizationConfigurator::OnNickname);
  _subscriptions += _bus.Subscribe<SignalOnChangePassword>([this](const SignalOnChangePassword& signal) {
    OnSendForgotPasswordEmail.Call(Reply(signal.Value.status));
  });
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(this, &AuthorizationConfigurator::OnRequestEnded);
}

void AuthorizationConfigurator::SendEmail(const std::string& email, const std::string& referralCode) {
  _requests[_webSockets.CreateRequestToConfirmEmail(email, referralCode)] = &OnSendEmail;
}
void AuthorizationConfigurator::SendRegistrationCode(const std::string& code, const std::string& emailHash) {
  _requests[_webSockets.ConfirmEmailByCode(code, emailHash)] = &OnSendRegistrationCode;
}
void AuthorizationConfigurator::SendPassword(const std::string& password, const std::string& passwordHash) {
  _requests[_webSockets.SetPassword(password, passwordHash)] = &OnSendPassword;
}
void AuthorizationConfigurator::SendNickname(const std::string& newNickname) {
  _requests[_webSockets.ChangeRegistrationNickname(newNickname)] = &OnSendNickname;
}
void AuthorizationConfigurator::SendLogIn(const std::string& email, const std::string& password) {
  const std::string request = _webSockets.Login(email, password);
  _requests[request] = &OnSendLogIn;
  // A lost log-in has two effects: OnRequestEnded reports a failure to the flow, and
  // OwnerChangeService restarts the game once there is a connection.
  _owner.Follow(request);
}
void AuthorizationConfigurator::SendForgotPasswordEmail(const std::string& email) {
  _requests[_webSockets.SendRequestToResetPassword(email)] = &OnSendForgotPasswordEmail;
}

void AuthorizationConfigurator::OnPassword(const SignalOnSetPassword& signal) {
  // Listeners of this list hear the reply before SignalOnSignUp is fired, so a flow has already
  // moved on by then.
  OnSendPassword.Call(Reply(signal.Value.status));
  if (!signal.Value.status.IsSuccess()) return;
  _webSockets.GetUserInfo();
  _bus.Fire<SignalOnSignUp>();
}

void AuthorizationConfigurator::OnNickname(const SignalChangeRegistrationNickname& signal) {
  OnSendNickname.Call(Reply(signal.Value.status));
  if (signal.Value.status.IsSuccess()) _webSockets.GetUserNickname();
}

void AuthorizationConfigurator::OnRequestEnded(const net::SignalRequestEnded& signal) {
  // The entry goes whether the request was answered or lost, so ids don't pile up. An id that was
  // sent from elsewhere gives an empty node and is ignored.
  const auto request = _requests.extract(signal.Id);
  if (request && signal.IsLost) request.mapped()->Call(Reply(net::ErrorCode::UnknownError));
}

}  // namespace account
