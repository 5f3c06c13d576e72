/*
 * Lets a player change his nickname at a price that the server sets. Open asks for the price, and
 * OnPrice stores it, which is what lets OnInput enable the button. Change checks the name, notes
 * it with its price in the journal and sends the request. OnChanged looks the entry up by the id
 * of the request, and only then is the player charged and renamed on this side.
 */
#include "features/account/view/ChangeNicknameController.h"

#include <QTextBoundaryFinder>

#include "features/account/ValidationService.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"
#include "ui/WindowSignals.h"

namespace account {

namespace {

// Counted in UTF-16 units, as QString::size does, and separate from the limits in the settings,
// which FaultOf checks.
constexpr int LongestInput = 12;

// What the journal keeps until the server has agreed.
struct NewName {
  std::string Nick;
  // The price at the time of the request, so that the charge doesn't depend on _price, which Open
  // resets.
  core::Decimal Price;

  JSON_FIELDS(Nick, Price)
};
constexpr const char* Kind = "nickname";

// Never half a character.
std::string Cut(const std::string& text) {
  const QString whole = QString::fromStdString(text);
  if (whole.size() <= LongestInput) return text;
  QTextBoundaryFinder characters(QTextBoundaryFinder::Grapheme, whole);
  // Eleven letters and an emoji of two units make 13. Position 12 falls inside the emoji, so the
  // cut moves back to 11 and drops it whole.
  characters.setPosition(LongestInput);
  if (!characters.isAtBoundary()) characters.toPreviousBoundary();
  return whole.left(characters.position()).toStdString();
}

const char* KeyOf(net::ErrorCode refusal) {
  switch (refusal.Code()) {
    case net::ErrorCode::NickNameChangeCooldownIsNotExpired:
      return "Error.NickNameChangeCooldownIsNotExpired";
    case net::ErrorCode::NickAlreadyExists:
      return "Error.NickAlreadyExists";
    case net::ErrorCode::InvalidNick:
      return "Error.InvalidNick";
    case net::ErrorCode::NickTooLong:
      return "Error.NickTooLong";
    case net::ErrorCode::NickTooShort:
      return "Error.NickTooShort";
    case net::ErrorCode::NoNick:
      return "Error.NoNick";
    case net::ErrorCode::InvalidBalance:
      return "Error.InvalidBalance";
    default:
      return "Error.UnknownError";
  }
}

}  // namespace

void ChangeNicknameController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalOnNickNameChangePrice>(this, &ChangeNicknameController::OnPrice);
  _subscriptions += _bus.Subscribe<SignalOnChangeNickname>(this, &ChangeNicknameController::OnChanged);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
    // OnPrice and OnChanged deal with the requests that were answered. _request holds the latest
    // one of either kind, so the loss of an older one is passed over.
    if (!signal.IsLost || signal.Id != _request) return;
    _bus.Fire<ui::SignalCloseWaiting>();
    ui::CloseWindow<ChangeNicknameWindow>(_bus);
    Tell("Error.UnknownError");
  });
  // The name came with the user information.
  _journal.Undelivered<NewName>(Kind);

  _subscriptions += View.Input.OnChange([this](const std::string& text) { OnInput(text); });
  _subscriptions += View.Input.OnSubmit([this] {
    if (View.ContinueButton.IsInteractable()) return Change();
    OnInput(View.Input.Value());  // after a refusal the same name can be tried again
  });
  _subscriptions += View.ContinueButton.OnClick([this] { Change(); });
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _career.AddRow(profile::ECareerTab::Profile, {"icons/user", "Ui.ChangeNickname.Title", [this] { Open(); }});
}

void ChangeNicknameController::Open() {
  if (!_profile.IsAuthorized()) {
    ui::OpenWindow(_bus, ui::WindowNames::AUTHORIZATION_OFFER);
    return;
  }
  // Dropped before the window opens, so that a price from the last time can't enable the button
  // before the new one has come.
  _price.reset();
  _currentNick = _profile.Nick().Value;
  View.Ribbon.SetActive(false);
  View.Placeholder.Set(_currentNick);
  View.Input.Set(_currentNick);
  View.ContinueButton.SetInteractable(false);
  ui::OpenWindow<ChangeNicknameWindow>(_bus);
  _bus.Fire<ui::SignalOpenWaiting>();
  _request = _webSockets.GetNicknameChangePrice();
}

void ChangeNicknameController::OnPrice(const SignalOnNickNameChangePrice& signal) {
  if (!signal.Value.status.IsSuccess()) {
    ui::CloseWindow<ChangeNicknameWindow>(_bus);
    return Tell("Error.UnknownError");
  }
  _price = _prices.RoundValue(economy::NuvelUtils::ToDecimal(signal.Value.nicknameChangePrice));
  View.Ribbon.SetActive(*_price > 0);
  View.PriceText.Set(_price->ToString());
  _currentNick = _profile.Nick().Value;
  View.Placeholder.Set(_currentNick);
  View.Input.Set(_currentNick);
  OnInput(_currentNick);
}

void ChangeNicknameController::OnInput(const std::string& text) {
  const std::string cut = Cut(text);
  if (cut != text) return View.Input.Set(cut);
  const bool isFree = _price && *_price <= 0;
  // At price 5 the unchanged name keeps the button off. At price 0 it is on, and Change then just
  // closes the window.
  View.ContinueButton.SetInteractable(_price && !text.empty() && (isFree || text != _currentNick));
}

void ChangeNicknameController::Change() {
  // A submit during the wait can enable the button again through OnInput, so a second change is
  // stopped here.
  if (_journal.IsWaiting(Kind)) return;
  const std::string nick = QString::fromStdString(View.Input.Value()).trimmed().toStdString();
  if (nick == _currentNick) return ui::CloseWindow<ChangeNicknameWindow>(_bus);
  if (const char* fault = FaultOf(nick)) return Tell(fault);
  // Relies on _price being set: OnInput enables the button only with a price, and Change is
  // reached through the enabled button.
  if (!_hardShop.CurrencyCheck({economy::ECurrencyType::Game, *_price}, true)) return;
  // Noted before the request goes out, since OnChanged takes the name and the price from the
  // entry. If it can't be noted, nothing is sent.
  if (!_journal.Note(Kind, NewName{nick, *_price})) return;
  _request = _webSockets.ChangeNickname(nick);
  _bus.Fire<ui::SignalOpenWaiting>();
  View.ContinueButton.SetInteractable(false);
}

// The first fault found is the one told, so "ab cd" is reported for its space before its length is
// looked at. Change has trimmed the name, so blanks alone arrive as an empty text.
const char* ChangeNicknameController::FaultOf(const std::string& nick) const {
  const QString text = QString::fromStdString(nick);
  if (text.isEmpty()) return "Error.NoNick";
  if (text.contains(' ')) return "Error.NickCantContainSpaces";
  if (ValidationService::HasCyrillic(nick)) return "Error.InvalidNick";
  if (text.size() < _settings.GameSetting.MinimumNickSize) return "Error.NickTooShort";
  if (text.size() > _settings.GameSetting.MaximumNickSize) return "Error.NickTooLong";
  return nullptr;
}

void ChangeNicknameController::OnChanged(const SignalOnChangeNickname& signal) {
  if (!signal.Value.status.IsSuccess()) {
    _bus.Fire<ui::SignalCloseWaiting>();
    return Tell(KeyOf(signal.Value.status));
  }
  // Without an entry for this request there is no name or price to apply, so nothing is charged.
  const auto changed = _journal.Book<NewName>(signal.Value.RequestId);
  if (!changed) return;
  _currencies.Substraction(economy::FractionalCurrency{economy::ECurrencyType::Game, changed->Price});
  _profile.ReplaceNick(changed->Nick);
  _bus.Fire<SignalChangeNickname>();
  _analytics.Event(net::EventKey::ChangedNickName, {{"nick", changed->Nick}});
  _bus.Fire<ui::SignalCloseWaiting>();
  ui::CloseWindow<ChangeNicknameWindow>(_bus, [this] { ui::OpenWindow(_bus, ui::WindowNames::CAREER); });
}

// The two messages about length carry their limit: with a minimum of 3, "Error.NickTooShort" goes
// out with {"3"}. Other keys go without one.
void ChangeNicknameController::Tell(const std::string& key) {
  std::vector<std::string> limit;
  if (key == "Error.NickTooShort") limit = {std::to_string(_settings.GameSetting.MinimumNickSize)};
  if (key == "Error.NickTooLong") limit = {std::to_string(_settings.GameSetting.MaximumNickSize)};
  _bus.Fire(ui::SignalGameplayNotification{key, limit});
}

}  // namespace account
