/*
 * Shows the news as pages and keeps track of which ones the player has read. The ids read earlier
 * are loaded in Initialize, before any list arrives. OnNews takes a new list, drops ids that are
 * no longer served, refills the pages and sends the unread count to the badge. OnPageShown marks
 * the page in view as read, here and over the web socket. The ids are written back when the close
 * button is pressed and on Dispose.
 */
#include "features/community/view/NewsController.h"

#include "core/PreferenceKeys.h"
#include "engine/Log.h"
#include "engine/ui/Links.h"
#include "ui/WindowSignals.h"

namespace community {

namespace {

struct NewsSaveVo {
  std::vector<int> NewsIds;
  JSON_FIELDS(NewsIds)
};

}  // namespace

void NewsController::Initialize() {
  try {
    const auto saved = _data.GetObject<NewsSaveVo>(core::PreferenceKeys::UserAlreadyCheckedNews);
    _checkedNewsIds.insert(saved.NewsIds.begin(), saved.NewsIds.end());
  } catch (const engine::json::Error& error) {
    // Unreadable data isn't fatal: the set stays empty, so all posts count as unread.
    engine::Log::Error(std::string("[NewsController] All news are new again: ") + error.what());
  }
  _career.AddRow(profile::ECareerTab::Profile,
                 {"icons/envelope", "Ui.News.Title",
                  [this] {
                    _analytics.Event(net::EventKey::ClickButton, {{"place", "news"}});
                    ui::OpenWindow<AnnouncementWindow>(_bus);
                  },
                  home::NotificationImagePlace::News});

  View.PageScrollStepper->Follow(View.NewsCollection);
  _subscriptions += View.NewsCollection.OnPageChange([this] { OnPageShown(); });
  _subscriptions += View.CloseButton.OnClick([this] {
    ui::BackWindow(_bus);
    SavePrefs();
  });
  _subscriptions += _bus.Subscribe<SignalNewsInfo>(this, &NewsController::OnNews);
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { ShowPages(); });
}

void NewsController::OnNews(const SignalNewsInfo& signal) {
  // A player who is reading them goes on where he is.
  if (!signal.Value.status.IsSuccess() || signal.Value.gameNews == _gameNews) return;
  _gameNews = signal.Value.gameNews;
  std::set<int> served;
  for (const NewsOption& post : _gameNews) served.insert(post.id);
  // Leaves a subset of the served ids, so the subtraction below can't go under zero. With 4, 5, 6
  // served and 2, 4 read, 2 is dropped and the badge gets 3 - 1 = 2.
  std::erase_if(_checkedNewsIds, [&](int id) { return !served.contains(id); });
  ShowPages();
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::News,
                                          static_cast<int>(served.size() - _checkedNewsIds.size())});
}

void NewsController::ShowPages() {
  View.NoNews.SetActive(_gameNews.empty());
  View.NewsCollection.Show(static_cast<int>(_gameNews.size()), [this](NewsDetailsItemView& page, int index) {
    const NewsOption& post = _gameNews[static_cast<size_t>(index)];
    // Posts of our own come as keys, so that everybody can read them.
    page.HeaderText.Set(_texts.TryFind(post.title).value_or(post.title));
    page.DetailsText.Set(_texts.TryFind(post.content).value_or(post.content));
    page.HeaderImage.Set(_connection.GetStorageDomain() + post.image);
    // Back to the top, since the view may still be scrolled from the post it showed before.
    page.Scroll.ScrollTo(engine::Vector2{});
    page.Click = page.DetailsText.OnClick([this, &page](const ui::PointerEvent& event) {
      const std::string link = ui::LinkAt(page.DetailsText, event.Position);
      // A tap beside a link gives an empty string and does nothing.
      if (!link.empty()) _device.OpenLink(link);
    });
  });
}

void NewsController::OnShow() {
  _bus.Fire<SignalOpenNews>();
  // Forgets the last post, or OnPageShown would take the same one for already reported when the
  // window is opened again.
  _shownNewsId = 0;
  OnPageShown();
}

void NewsController::OnPageShown() {
  // A page that is still turning doesn't count as read. The check for an empty list also protects
  // the index below.
  if (!IsActive() || _gameNews.empty() || View.NewsCollection.IsTurning()) return;
  const int id = _gameNews[static_cast<size_t>(View.NewsCollection.Page())].id;
  // Stores the new id and compares the old one in one step, so repeated calls for the same page
  // report it once.
  if (std::exchange(_shownNewsId, id) == id) return;
  _checkedNewsIds.insert(id);
  _webSockets.CheckNewsId(id);
}

void NewsController::SavePrefs() {
  _data.SetObject(core::PreferenceKeys::UserAlreadyCheckedNews,
                  NewsSaveVo{{_checkedNewsIds.begin(), _checkedNewsIds.end()}});
  _data.Save();
}

}  // namespace community
