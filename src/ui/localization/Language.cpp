/*
 * Looks up languages by id, code or name in one fixed table, and changes the case of texts. The
 * three lookups share FindIf and return pointers into that table, which stay valid as long as the
 * program runs.
 */
#include "ui/localization/Language.h"

#include <QString>

namespace ui {

namespace {

// Not every Language has a row: Unknown and ChineseTraditional, for instance, have none, so
// FindById gives nullptr for them. The order differs from the enum's, so a row can't be reached by
// using the id as an index.
constexpr LanguageName all[] = {
    {Language::Belarusian, "Belarusian", "be"}, {Language::Bulgarian, "Bulgarian", "bg"},
    {Language::Catalan, "Catalan", "ca"},       {Language::Czech, "Czech", "cs"},
    {Language::Danish, "Danish", "da"},         {Language::Dutch, "Dutch", "nl"},
    {Language::English, "English", "en"},       {Language::Estonian, "Estonian", "et"},
    {Language::Finnish, "Finnish", "fi"},       {Language::French, "French", "fr"},
    {Language::German, "German", "de"},         {Language::Greek, "Greek", "el"},
    {Language::Italian, "Italian", "it"},       {Language::Japanese, "Japanese", "ja"},
    {Language::Korean, "Korean", "ko"},         {Language::Latvian, "Latvian", "lv"},
    {Language::Norwegian, "Norwegian", "nb"},   {Language::Polish, "Polish", "pl"},
    {Language::Portuguese, "Portuguese", "pt"}, {Language::Russian, "Russian", "ru"},
    {Language::Serbian, "Serbian", "sr"},       {Language::Slovak, "Slovak", "sk"},
    {Language::Slovenian, "Slovenian", "sl"},   {Language::Spanish, "Spanish", "es"},
    {Language::Swedish, "Swedish", "sv"},       {Language::Thai, "Thai", "th"},
    {Language::Turkish, "Turkish", "tr"},       {Language::ChineseSimplified, "ChineseSimplified", "zh"},
    {Language::Ukrainian, "Ukrainian", "uk"},   {Language::Arabic, "Arabic", "ar"},
    {Language::Indonesian, "Indonesian", "id"}, {Language::Filipino, "Filipino", "fil"},
    {Language::Hindi, "Hindi", "hi"},           {Language::Vietnamese, "Vietnamese", "vi"},
};

template <class TPredicate>
const LanguageName* FindIf(TPredicate isWanted) {
  const auto found = std::find_if(std::begin(all), std::end(all), isWanted);
  return found == std::end(all) ? nullptr : found;
}

}  // namespace

const LanguageName* LanguageName::FindById(Language id) {
  return FindIf([&](const LanguageName& row) { return row.Id == id; });
}

// Compares the characters, not the pointers, and minds the case: "en" is found, "EN" isn't.
const LanguageName* LanguageName::FindByCode(std::string_view code) {
  return FindIf([&](const LanguageName& row) { return row.Code == code; });
}

const LanguageName* LanguageName::FindByName(std::string_view name) {
  return FindIf([&](const LanguageName& row) { return row.Name == name; });
}

// Goes through QString because the text is UTF-8, where one letter may take several bytes: "é"
// becomes "É", which a change byte by byte would miss. The result may be longer than the text, as
// "ß" becomes "SS".
std::string WithCase(const std::string& text, TextCase textCase) {
  switch (textCase) {
    case TextCase::None:
      break;
    case TextCase::Lowwer:
      return QString::fromStdString(text).toLower().toStdString();
    case TextCase::Upper:
      return QString::fromStdString(text).toUpper().toStdString();
  }
  // Reached for None, which leaves the text as it is.
  return text;
}

}  // namespace ui
