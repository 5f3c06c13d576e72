/*
 * Keeps the current language, looks up texts in it and chooses it at start. Initialize takes the
 * stored preference if the game offers that language; otherwise the device's locale goes through
 * the tag table and TranslationFor, and the result is stored. Both ways end in SetCurrentLanguage,
 * which refreshes the shared notation signs and then announces the change on the bus.
 * LocalizationProvider asks for the current language at each lookup, so it follows a change
 * without being told.
 */
#include "ui/localization/LocalizationServices.h"

#include "core/Notation.h"
#include "core/PreferenceKeys.h"
#include "engine/EnumNames.h"
#include "engine/Log.h"

namespace ui {

// The signs are static and would outlive this object, so those of the last language are taken out
// with it.
LanguageDetector::~LanguageDetector() { core::Notation::Signs.clear(); }

void LanguageDetector::SetCurrentLanguage(Language language) {
  _language = language;
  // Cleared first, so that a sign the new language has no text for doesn't keep the old
  // language's.
  core::Notation::Signs.clear();
  for (const auto& [sign, key] : {std::pair(',', "Ui.Notation.Thousands"),
                                  {'d', "Ui.Notation.Days"},
                                  {'h', "Ui.Notation.Hours"},
                                  {'m', "Ui.Notation.Minutes"},
                                  {'s', "Ui.Notation.Seconds"}}) {
    const LocalizationData::Key* text = _data.Find(key);
    // Without a text in this language the sign gets no entry at all; Get alone would store an
    // empty string for it.
    if (text && text->Exists(language)) core::Notation::Signs[sign] = text->Get(language);
  }
  // Comes last, so that subscribers who ask for the language or the signs already get the new
  // ones. It is fired even when the language is the same as before.
  _bus.Fire<SignalLanguageChanged>();
}

// The caller picks the answer for a language outside the list: SetLanguage passes 0 to land on the
// first, Step a number that brings its sum to one end of the list.
int LanguageDetector::Index(Language language, int ifAbsent) const {
  const auto& all = AvailableLanguages();
  const auto found = std::find(all.begin(), all.end(), language);
  return found == all.end() ? ifAbsent : static_cast<int>(found - all.begin());
}

void LanguageDetector::Step(int by) {
  const int count = static_cast<int>(AvailableLanguages().size());
  // With four languages, a step of 1 from index 3 gives 4, which wraps to 0, and a step of -1 from
  // 0 gives -1, which wraps to 3. For a language outside the list, -1 + 1 leads to the first and 0
  // - 1 to the last.
  const int next = Index(_language, by > 0 ? -1 : 0) + by;
  // The count is added before the remainder is taken because -1 % 4 is -1 in C++, and at() would
  // throw for it.
  SetCurrentLanguage(AvailableLanguages().at((next + count) % count));
}

// No value means that no language has the key. A key that just other languages have gives an empty
// string, and Find passes that on without a log entry.
std::optional<std::string> LocalizationProvider::TryFind(const std::string& key) const {
  const LocalizationData::Key* found = _data.Find(key);
  if (!found) return std::nullopt;
  return found->Get(_language.CurrentLanguage());
}

// A key that no language has comes back unchanged, with an error in the log, so the caller has the
// key to show in place of a text.
std::string LocalizationProvider::Find(const std::string& key) const {
  if (auto text = TryFind(key)) return *text;
  engine::Log::Error("[LocalizationProvider] Can't get translate \"" + key + "\"");
  return key;
}

namespace {

// The tags are views of string literals, which live as long as the program. A tag put together at
// run time would need an owner elsewhere.
struct Tags {
  Language Is;
  std::vector<std::string_view> Of;
};

// Built on the first call and shared from then on. Several tags may count as one language here:
// kk-KZ, ky-KG and uz-UZ are entered as Russian, and zh-TW as ChineseSimplified.
const std::vector<Tags>& DeviceLanguages() {
  static const std::vector<Tags> all = {
      {Language::Afrikaans, {"af-ZA"}},
      {Language::Albanian, {"sq-AL"}},
      {Language::Arabic,
       {"ar-DZ", "ar-BH", "ar-EG", "ar-IQ", "ar-JO", "ar-KW", "ar-LB", "ar-LY", "ar-MA", "ar-OM", "ar-QA",
        "ar-SA", "ar-SY", "ar-TN", "ar-AE", "ar-YE"}},
      {Language::Armenian, {"hy-AM"}},
      {Language::Azeri, {"az-AZ"}},
      {Language::Basque, {"eu-ES"}},
      {Language::Belarusian, {"be-BY"}},
      {Language::Bosnian, {"bs-BA"}},
      {Language::Bulgarian, {"bg-BG"}},
      {Language::Catalan, {"ca-ES"}},
      {Language::ChineseSimplified, {"zh-HK", "zh-MO", "zh-CN", "zh-SG", "zh-TW"}},
      {Language::Croatian, {"hr-BA", "hr-HR"}},
      {Language::Czech, {"cs-CZ"}},
      {Language::Danish, {"da-DK"}},
      {Language::Divehi, {"dv-MV"}},
      {Language::Dutch, {"nl-BE", "nl-NL"}},
      {Language::English,
       {"en-AU", "en-BZ", "en-CA", "en-029", "en-IE", "en-JM", "en-NZ", "en-PH", "en-ZA", "en-TT", "en-GB",
        "en-US", "en-ZW"}},
      {Language::Estonian, {"et-EE"}},
      {Language::Faroese, {"fo-FO"}},
      {Language::Filipino, {"fil-PH"}},
      {Language::Finnish, {"fi-FI"}},
      {Language::French, {"fr-BE", "fr-CA", "fr-FR", "fr-LU", "fr-MC", "fr-CH"}},
      {Language::Frisian, {"fy-NL"}},
      {Language::Galician, {"gl-ES"}},
      {Language::Georgian, {"ka-GE"}},
      {Language::German, {"de-AT", "de-DE", "de-LI", "de-LU", "de-CH"}},
      {Language::Greek, {"el-GR"}},
      {Language::Gujarati, {"gu-IN"}},
      {Language::Hebrew, {"he-IL"}},
      {Language::Hindi, {"hi-IN"}},
      {Language::Hungarian, {"hu-HU"}},
      {Language::Icelandic, {"is-IS"}},
      {Language::Indonesian, {"id-ID"}},
      {Language::Inuktitut, {"iu-CA"}},
      {Language::Irish, {"ga-IE"}},
      {Language::Italian, {"it-IT", "it-CH"}},
      {Language::Japanese, {"ja-JP"}},
      {Language::Kannada, {"kn-IN"}},
      {Language::Kiswahili, {"sw-KE"}},
      {Language::Konkani, {"kok-IN"}},
      {Language::Korean, {"ko-KR"}},
      {Language::Latvian, {"lv-LV"}},
      {Language::Lithuanian, {"lt-LT"}},
      {Language::Luxembourgish, {"lb-LU"}},
      {Language::Macedonian, {"mk-MK"}},
      {Language::Malay, {"ms-BN", "ms-MY"}},
      {Language::Maltese, {"mt-MT"}},
      {Language::Maori, {"mi-NZ"}},
      {Language::Mapudungun, {"arn-CL"}},
      {Language::Marathi, {"mr-IN"}},
      {Language::Mohawk, {"moh-CA"}},
      {Language::Mongolian, {"mn-MN"}},
      {Language::Norwegian, {"nb-NO", "nn-NO"}},
      {Language::Persian, {"fa-IR"}},
      {Language::Polish, {"pl-PL"}},
      {Language::Portuguese, {"pt-BR", "pt-PT"}},
      {Language::Punjabi, {"pa-IN"}},
      {Language::Quechua, {"quz-BO", "quz-EC", "quz-PE"}},
      {Language::Romanian, {"ro-RO"}},
      {Language::Romansh, {"rm-CH"}},
      {Language::Russian, {"kk-KZ", "ky-KG", "ru-RU", "uz-UZ"}},
      {Language::Sami,
       {"smn-FI", "smj-NO", "smj-SE", "se-FI", "se-NO", "se-SE", "sms-FI", "sma-NO", "sma-SE"}},
      {Language::Sanskrit, {"sa-IN"}},
      {Language::Serbian, {"sr-BA", "sr-CS"}},
      {Language::SesothoSaLeboa, {"ns-ZA"}},
      {Language::Setswana, {"tn-ZA"}},
      {Language::Slovak, {"sk-SK"}},
      {Language::Slovenian, {"sl-SI"}},
      {Language::Spanish,
       {"es-AR", "es-BO", "es-CL", "es-CO", "es-CR", "es-DO", "es-EC", "es-SV", "es-GT", "es-HN", "es-MX",
        "es-NI", "es-PA", "es-PY", "es-PE", "es-PR", "es-ES", "es-UY", "es-VE"}},
      {Language::Swedish, {"sv-FI", "sv-SE"}},
      {Language::Syriac, {"syr-SY"}},
      {Language::Tamil, {"ta-IN"}},
      {Language::Tatar, {"tt-RU"}},
      {Language::Telugu, {"te-IN"}},
      {Language::Thai, {"th-TH"}},
      {Language::Turkish, {"tr-TR"}},
      {Language::Ukrainian, {"uk-UA"}},
      {Language::Urdu, {"ur-PK"}},
      {Language::Vietnamese, {"vi-VN"}},
      {Language::Welsh, {"cy-GB"}},
      {Language::Xhosa, {"xh-ZA"}},
      {Language::Zulu, {"zu-ZA"}},
  };
  return all;
}

// The language that players of a device in this language read best, of those we translate into.
Language TranslationFor(Language system) {
  switch (system) {
    case Language::Arabic:
    case Language::ChineseSimplified:
    case Language::English:
    case Language::Filipino:
    case Language::French:
    case Language::German:
    case Language::Hindi:
    case Language::Indonesian:
    case Language::Italian:
    case Language::Korean:
    case Language::Portuguese:
    case Language::Russian:
    case Language::Spanish:
    case Language::Ukrainian:
      // Returned whether or not the settings list the language; Initialize checks that afterwards.
      return system;
    case Language::Belarusian:
      return Language::Russian;
    case Language::Gujarati:
    case Language::Kannada:
    case Language::Konkani:
    case Language::Marathi:
    case Language::Punjabi:
    case Language::Sanskrit:
    case Language::Tamil:
    case Language::Telugu:
      // A device set to ta-IN, for example, is Tamil in the table above and gets Hindi here.
      return Language::Hindi;
    default:
      // Unknown ends here too, so a locale missing from the table leads to English.
      return Language::English;
  }
}

}  // namespace

Language SystemLanguageProvider::GetSystemLanguage(const engine::IDevice& device) {
  const std::string tag = device.Locale();
  engine::Log::Info("[SystemLanguageProvider] System locale : " + tag);
  for (const Tags& tags : DeviceLanguages()) {
    // Tags are compared whole and with their case: "en-US" is found, while "en" or "en_US" matches
    // nothing and ends as Unknown.
    if (std::find(tags.Of.begin(), tags.Of.end(), tag) != tags.Of.end()) return tags.Is;
  }
  return Language::Unknown;
}

void LocalizationLanguageInitialization::Initialize() {
  const auto stored =
      engine::EnumFromName<Language>(_preferences.GetString(core::PreferenceKeys::UserLanguage));
  // A stored language that the settings don't list counts as no choice, and the device decides
  // again.
  if (stored && _data.HasLanguage(*stored)) {
    // Nothing is written to the preferences on this path, as the stored name is already the right
    // one.
    _language.SetLanguage(*stored);
    return;
  }
  const Language system = SystemLanguageProvider::GetSystemLanguage(_device);
  engine::Log::Info("[LocalizationLanguageInitialization] System language : " + engine::EnumName(system));
  Language chosen = TranslationFor(system);
  if (!_data.HasLanguage(chosen)) chosen = Language::English;
  // Reached when not even English is offered. With an empty list at() throws, so the game doesn't
  // go on without a language.
  if (!_data.HasLanguage(chosen)) chosen = _data.Languages.at(0);
  // Stored so that the next start takes the early return above, even if the device's locale has
  // changed by then.
  _preferences.SetString(core::PreferenceKeys::UserLanguage, engine::EnumName(chosen));
  _language.SetCurrentLanguage(chosen);
}

}  // namespace ui
