/*
 * Shows one help page: a picture, a header and a text.
 */
#pragma once

#include "features/bingo/BingoDatabases.h"
#include "ui/UiView.h"
#include "ui/localization/ILocalization.h"

namespace bingo {

// A page of a help, for a ui::LongList.
class BingoInfoPageItemView : public ui::UiView {
 public:
  using UiView::UiView;

  // The picture is named directly, while header and text are keys looked up in `texts`. All three
  // are overwritten, so a view can be filled again with another page.
  void SetPageData(const BingoInfoContentVo& page, const ui::ILocalizationProvider& texts) {
    _pageImage.Set(page.InfoSprite);
    _headerText.Set(texts.Find(page.HeaderText));
    _infoText.Set(texts.Find(page.InfoText));
  }

 private:
  ui::Image _pageImage{this, "pageImage"};
  ui::Text _headerText{this, "headerText"};
  ui::Text _infoText{this, "infoText"};
};

}  // namespace bingo
