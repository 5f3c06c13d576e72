/*
 * Declares the news window: the view of one post, the view around the posts, and the controller
 * between them and the server's list. The posts, the ids read and the post last shown are state of
 * the controller, while the views just display. The ids outlast a session through the data
 * service.
 */
#pragma once

#include "core/IDataService.h"
#include "engine/IDevice.h"
#include "features/community/CommunitySignals.h"
#include "features/profile/ICareerController.h"
#include "net/ConnectionSettingsDatabase.h"
#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"
#include "ui/PageScrollStepper.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace community {

class NewsDetailsItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image HeaderImage{this, "headerImage"};
  ui::Text HeaderText{this, "headerText"};
  ui::ScrollArea Scroll{this, "scroll"};
  ui::RichText DetailsText{this, "detailsText"};
  // Replaced on each filling, so it belongs to the post the page shows now.
  engine::Subscription Click;
};

class NewsView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::LongList<NewsDetailsItemView> NewsCollection{this, "newsCollection"};
  ui::Nested<ui::PageScrollStepper> PageScrollStepper{this, "pageScrollStepper"};
  // Takes the place of the pages while the list is empty.
  ui::Object NoNews{this, "noNews"};
};

// The news, a page each. A page that was shown has been read.
class NewsController : public ui::UiController<NewsView>,
                       public engine::IInitializable,
                       public engine::IDisposable {
 public:
  NewsController(NewsView& view, engine::SignalBus& bus, net::IWebSockets& webSockets,
                 const net::ConnectionSettingsDatabase& connection, core::IDataService& data,
                 engine::IDevice& device, const ui::ILocalizationProvider& texts,
                 profile::ICareerController& career, net::IAnalyticsWrapper& analytics)
      : UiController(view),
        _bus(bus),
        _webSockets(webSockets),
        _connection(connection),
        _data(data),
        _device(device),
        _texts(texts),
        _career(career),
        _analytics(analytics) {}

  void Initialize() override;
  // Saves what was read if the window was left by another way than its close button.
  void Dispose() override { SavePrefs(); }

 protected:
  void OnShow() override;

 private:
  // Ignores a failed answer and a list equal to the present one.
  void OnNews(const SignalNewsInfo& signal);
  void ShowPages();
  void OnPageShown();
  void SavePrefs();

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  const net::ConnectionSettingsDatabase& _connection;
  core::IDataService& _data;
  engine::IDevice& _device;
  const ui::ILocalizationProvider& _texts;
  profile::ICareerController& _career;
  net::IAnalyticsWrapper& _analytics;

  // The page number is the index in here, so the pages have to be shown anew whenever this
  // changes.
  std::vector<NewsOption> _gameNews;
  // May hold ids of posts that are gone until the first successful list arrives.
  std::set<int> _checkedNewsIds;
  // Keeps a page from being reported twice in a row; OnShow resets it.
  int _shownNewsId = 0;
  engine::Subscriptions _subscriptions;
};

struct AnnouncementWindow : ui::PopUpOf<ui::WindowNames::ANNOUNCEMENT, NewsController> {};

}  // namespace community
