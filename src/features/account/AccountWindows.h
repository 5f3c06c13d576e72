/*
 * Declares the pop-up windows for registration, log-in, a forgotten password and the offer of an
 * account. Each is known by a name from WindowNames and brings in its own controllers through
 * AddControllers.
 */
#pragma once

#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace account {

class RegistrationWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  // Returns a view, not a copy, so the name has to outlive its users, as a constant does.
  std::string_view Name() const override { return ui::WindowNames::REGISTRATION; }
  void AddControllers() override;
};

class LoginWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return ui::WindowNames::LOGIN; }
  void AddControllers() override;
};

class ForgotPasswordWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return ui::WindowNames::FORGOT_PASSWORD; }
  void AddControllers() override;
};

// For a guest who asks for something that only registered players have.
class AuthorizationOfferWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return ui::WindowNames::AUTHORIZATION_OFFER; }
  void AddControllers() override;
};

}  // namespace account
