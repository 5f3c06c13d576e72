/*
 * Works out a rival's name and chances from his number by arithmetic alone, so equal input gives
 * equal results.
 */
#include "server/Rivals.h"

namespace server {

namespace {

std::string Lower(std::string word) {
  for (char& letter : word) letter = static_cast<char>(std::tolower(letter));
  return word;
}

}  // namespace

std::string Rivals::NameOf(std::uint64_t rival) const {
  constexpr std::uint64_t Styles = 4;
  constexpr std::uint64_t Stride = 7919;  // neighbours have nothing in common
  const std::uint64_t firsts = _names.First.size(), seconds = _names.Second.size();
  // One number holds three choices. With 10 first and 5 second words, rival 3 gets 23757 % 200 =
  // 157: first word 7, second word 15 % 5 = 0 and style 3, which appends 10. Neither list may be
  // empty.
  const std::uint64_t name = rival * Stride % (firsts * seconds * Styles);
  const std::string& first = _names.First[name % firsts];
  const std::string& second = _names.Second[name / firsts % seconds];
  switch (name / firsts / seconds) {
    case 0:
      return first + second;
    case 1:
      return Lower(first) + "_" + Lower(second);
    case 2:
      return second + first;
    default:
      return first + std::to_string(10 + name / firsts % seconds * 3);
  }
}

double Rivals::Chance(std::uint64_t rival, std::uint64_t what) {
  // The 1 keeps rival 0 with `what` 0 from staying 0 through all the mixing.
  std::uint64_t mixed = rival * 0x9E3779B97F4A7C15 + what * 0xD1B54A32D192ED03 + 1;
  for (const std::uint64_t factor : {0xBF58476D1CE4E5B9, 0x94D049BB133111EB}) {
    mixed = (mixed ^ (mixed >> 30)) * factor;
  }
  mixed ^= mixed >> 31;
  // A double holds 53 bits exactly, so the result stays below 1.
  return static_cast<double>(mixed >> 11) / static_cast<double>(1ULL << 53);
}

}  // namespace server
