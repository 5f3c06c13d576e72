/*
 * Turns a text into a salted hash and checks later texts by repeating the digest with the salt and
 * rounds stored beside it, so secrets made with a different number of rounds still fit.
 * MailedSecrets limits how many letters count, for how long and for how many tries. Good doesn't
 * count a try itself: that takes a call of CountTry.
 */
#include "server/Secrets.h"

#include <QPasswordDigestor>
#include <QRandomGenerator>

namespace server {

namespace {

constexpr int MostTries = 5;
constexpr size_t GoodLetters = 2;

std::string Digest(const std::string& text, const std::string& salt, int rounds) {
  return QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha512, QByteArray::fromStdString(text),
                                            QByteArray::fromStdString(salt), rounds, 32)
      .toHex()
      .toStdString();
}

}  // namespace

std::string RandomText(int length, std::string_view alphabet) {
  std::string text;
  while (static_cast<int>(text.size()) < length) {
    text += alphabet[QRandomGenerator::system()->bounded(static_cast<quint32>(alphabet.size()))];
  }
  return text;
}

Secret Secret::Of(const std::string& text, int rounds) {
  const std::string salt = RandomText(32, "0123456789abcdef");
  return {salt, Digest(text, salt, rounds), rounds};
}

bool Secret::Fits(const std::string& text) const {
  // A Secret that was never set has an empty Hash and fits nothing, not even an empty text.
  return !Hash.empty() && Digest(text, Salt, Rounds) == Hash;
}

bool AnyFits(const std::vector<Secret>& secrets, const std::string& text) {
  return std::any_of(secrets.begin(), secrets.end(), [&](const Secret& secret) { return secret.Fits(text); });
}

void MailedSecrets::Add(const server::Secret& secret, std::int64_t now, std::int64_t until) {
  // Expired letters go first, so that they don't push out one that still counts. If two remain,
  // the older makes room for the new one, which starts with 0 tries.
  std::erase_if(Items, [now](const Item& item) { return item.Until <= now; });
  if (Items.size() == GoodLetters) Items.erase(Items.begin());
  Items.push_back({secret, until});
}

std::vector<Secret> MailedSecrets::Good(std::int64_t now) const {
  std::vector<server::Secret> good;
  for (const Item& item : Items) {
    // After 4 counted tries a letter is still good, after 5 it isn't.
    if (item.Until > now && item.Tries < MostTries) good.push_back(item.Secret);
  }
  return good;
}

void MailedSecrets::CountTry() {
  // A try counts against each letter kept, whichever one it was meant for.
  for (Item& item : Items) ++item.Tries;
}

void MailedSecrets::ForgetTries() {
  for (Item& item : Items) item.Tries = 0;
}

}  // namespace server
