#include "server/Secrets.h"

#include <QPasswordDigestor>
#include <QRandomGenerator>

namespace server {

namespace {

constexpr int MostTries = 5;
constexpr size_t MostLetters = 2;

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
  return !Hash.empty() && Digest(text, Salt, Rounds) == Hash;
}

void MailedSecrets::Add(const std::string& text, int rounds, std::int64_t now, std::int64_t until) {
  std::erase_if(Items, [now](const Item& item) { return item.Until <= now; });
  if (Items.size() == MostLetters) Items.erase(Items.begin());
  Items.push_back({Secret::Of(text, rounds), until});
}

bool MailedSecrets::IsAnyGood(std::int64_t now) const {
  return std::any_of(Items.begin(), Items.end(),
                     [now](const Item& item) { return item.Until > now && item.Tries < MostTries; });
}

bool MailedSecrets::Try(const std::string& text, std::int64_t now) {
  bool fits = false;
  for (Item& item : Items) {
    if (item.Until <= now || item.Tries >= MostTries) continue;
    if (item.Secret.Fits(text)) {
      fits = true;
    } else {
      ++item.Tries;
    }
  }
  return fits;
}

}  // namespace server
