#pragma once

#include "engine/Json.h"

namespace server {

// From a source that nobody can foretell.
std::string RandomText(int length, std::string_view alphabet);

// A secret as the world keeps it: nothing leads back to the text but trying, and each try takes time.
struct Secret {
  std::string Salt;
  std::string Hash;
  int Rounds = 0;

  static Secret Of(const std::string& text, int rounds);
  bool Fits(const std::string& text) const;

  JSON_FIELDS(Salt, Hash, Rounds)
};

bool AnyFits(const std::vector<Secret>& secrets, const std::string& text);

// What was mailed lately. The letter before the last one counts too, since it may have taken its time.
struct MailedSecrets {
  struct Item {
    server::Secret Secret;
    std::int64_t Until = 0;
    int Tries = 0;

    JSON_FIELDS(Secret, Until, Tries)
  };
  std::vector<Item> Items;

  void Add(const server::Secret& secret, std::int64_t now, std::int64_t until);
  std::vector<server::Secret> Good(std::int64_t now) const;
  // After a few tries a letter is worthless.
  void CountTry();
  void ForgetTries();

  JSON_FIELDS(Items)
};

}  // namespace server
