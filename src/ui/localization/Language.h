#pragma once

#include <string>

namespace ui {

// The player's choice is stored by name, the settings hold numbers: neither may change.
enum class Language : std::int32_t {
  Unknown,
  Afrikaans,
  Albanian,
  Arabic,
  Armenian,
  Azeri,
  Basque,
  Belarusian,
  Bosnian,
  Bulgarian,
  Catalan,
  ChineseSimplified,
  ChineseTraditional,
  Croatian,
  Czech,
  Danish,
  Divehi,
  Dutch,
  English,
  Estonian,
  Faroese,
  Filipino,
  Finnish,
  French,
  Frisian,
  Galician,
  Georgian,
  German,
  Greek,
  Gujarati,
  Hebrew,
  Hindi,
  Hungarian,
  Icelandic,
  Indonesian,
  Inuktitut,
  Irish,
  Italian,
  Japanese,
  Kannada,
  Kazakh,
  Kiswahili,
  Konkani,
  Korean,
  Kyrgyz,
  Latvian,
  Lithuanian,
  Luxembourgish,
  Macedonian,
  Malay,
  Maltese,
  Maori,
  Mapudungun,
  Marathi,
  Mohawk,
  Mongolian,
  Norwegian,
  Persian,
  Polish,
  Portuguese,
  Punjabi,
  Quechua,
  Romanian,
  Romansh,
  Russian,
  Sami,
  Sanskrit,
  Serbian,
  SesothoSaLeboa,
  Setswana,
  Slovak,
  Slovenian,
  Spanish,
  Swedish,
  Syriac,
  Tamil,
  Tatar,
  Telugu,
  Thai,
  Turkish,
  Ukrainian,
  Urdu,
  Uzbek,
  Vietnamese,
  Welsh,
  Xhosa,
  Zulu,
};

// A language's short code names its file of texts.
struct LanguageName {
  Language Id;
  const char* Name;
  const char* Code;

  // nullptr for one that isn't in the table.
  static const LanguageName* FindById(Language id);
  static const LanguageName* FindByCode(std::string_view code);
  static const LanguageName* FindByName(std::string_view name);
};

enum class TextCase { None, Lowwer, Upper };
// The same in every language, whatever the device is set to.
std::string WithCase(const std::string& text, TextCase textCase);

}  // namespace ui
