/*
 * Checks that an error text is looked up by its key, filled with the value and shown in an active
 * field.
 */
#include "ui/ErrorMessageService.h"

#include <gmock/gmock.h>

namespace {

struct Texts : ui::ILocalizationProvider {
  // The text repeats the key, so the result shows which one was asked for.
  std::string Find(const std::string& key) const override { return key + ": at least {0}"; }
  std::optional<std::string> TryFind(const std::string& key) const override { return Find(key); }
};

TEST(ErrorMessageServiceTest, TellsTheFieldWhatIsWrong) {
  Texts texts;
  ui::ErrorInputFieldView field;
  ui::ErrorMessageService(texts).ShowErrorMessage("TooShort", field, 8);
  EXPECT_TRUE(field.IsActive());
  EXPECT_EQ(field.ErrorText.Value(), "TooShort: at least 8");
}

}  // namespace
