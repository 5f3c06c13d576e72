// The windows of the polls. Only one of them is open at a time.
#pragma once

#include "engine/ui/LongList.h"
#include "features/community/inside/PollService.h"
#include "features/profile/ICareerController.h"
#include "net/ConnectionSettingsDatabase.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/PageScrollStepper.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace community {

// The answers one by one show their last to a player who comes back to them.
struct SignalOpenLastPollPanel {};

class ScalePollOptionView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Image{this, "image"};
};

class ScalePollOptionsView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Text PollText{this, "pollText"};
  ui::Text TimeText{this, "timeText"};
  ui::LongList<ScalePollOptionView> ScalePollOptionCollection{this, "scalePollOptionCollection"};
  ui::Nested<ui::PageScrollStepper> PageScrollStepper{this, "pageScrollStepper"};
  ui::Button ChooseButton{this, "chooseButton"};
};

class PollGridItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Toggle ChoseOptionToggle{this, "choseOptionToggle"};
  ui::Image OptionImage{this, "optionImage"};
  ui::Text PollNumber{this, "pollNumber"};
  ui::Text VotesPercentText{this, "votesPercentText"};
  engine::Subscription Click;
};

class PollSelectView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::Text PollText{this, "pollText"};
  ui::Text TimeText{this, "timeText"};
  ui::UiListCollection<PollGridItemView> PollItems{this, "pollItems"};
  ui::Button VoteButton{this, "voteButton"};
  ui::Button BackButton{this, "backButton"};
  ui::Button HistoryButton{this, "historyButton"};
};

class PollHistoryItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button ShowButton{this, "showButton"};
  ui::Text HeaderText{this, "headerText"};
  ui::Text DateText{this, "dateText"};
  ui::Text PercentText{this, "percentText"};
  ui::Object TimeIcon{this, "timeIcon"};
  engine::Subscription Click;
};

class PollHistoryView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::ScrollArea Scroll{this, "scroll"};
  ui::UiListCollection<PollHistoryItemView> HistoryProgressCollection{this, "historyProgressCollection"};
  ui::UiListCollection<PollHistoryItemView> HistoryFinishedCollection{this, "historyFinishedCollection"};
};

// What the three windows share.
class PollTexts {
 public:
  PollTexts(PollService& polls, engine::Timers& timers, const ui::ILocalizationProvider& texts,
            const net::ConnectionSettingsDatabase& connection)
      : _polls(polls), _timers(timers), _texts(texts), _connection(connection) {}

  // Our own questions come as keys, so that everybody can read them.
  std::string Question(const PollValue& poll) const {
    return _texts.TryFind(poll.question).value_or(poll.question);
  }
  std::string TimeLeft(const PollValue& poll) const;
  // Keeps that of the current poll up to date.
  engine::Subscription FollowTimeLeft(ui::Text& text) const;
  std::string Picture(const PollOption& answer) const {
    return _connection.GetStorageDomain() + answer.answer;
  }
  // The places from the first on: "1st: №2, 50%".
  std::string Result(const PollValue& poll) const;

 private:
  PollService& _polls;
  engine::Timers& _timers;
  const ui::ILocalizationProvider& _texts;
  const net::ConnectionSettingsDatabase& _connection;
};

// The answers one by one, each as large as the screen allows.
class ScalePollOptionsController : public ui::UiController<ScalePollOptionsView>,
                                   public engine::IInitializable {
 public:
  ScalePollOptionsController(ScalePollOptionsView& view, engine::SignalBus& bus, PollService& polls,
                             const PollTexts& texts)
      : UiController(view), _bus(bus), _polls(polls), _texts(texts) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  void Refresh();

  engine::SignalBus& _bus;
  PollService& _polls;
  const PollTexts& _texts;
  engine::Subscriptions _subscriptions;
};

struct ScalePollOptionsWindow : ui::PopUpOf<ui::WindowNames::SCALE_POLL, ScalePollOptionsController> {};

// All answers side by side: to vote, and afterwards to see what the others think.
class PollSelectController : public ui::UiController<PollSelectView>, public engine::IInitializable {
 public:
  PollSelectController(PollSelectView& view, engine::SignalBus& bus, PollService& polls,
                       const PollTexts& texts)
      : UiController(view), _bus(bus), _polls(polls), _texts(texts) {}

  void Initialize() override;

 protected:
  void OnShow() override { Refresh(); }

 private:
  void Refresh();
  void Select(int answer);

  engine::SignalBus& _bus;
  PollService& _polls;
  const PollTexts& _texts;
  int _poll = 0;  // the one that is shown
  int _selected = -1;
  engine::Subscriptions _subscriptions;
};

struct PollSelectWindow : ui::PopUpOf<ui::WindowNames::SELECT_POLL, PollSelectController> {};

// Every poll with its result. The career window leads to the polls from here.
class PollHistoryController : public ui::UiController<PollHistoryView>, public engine::IInitializable {
 public:
  PollHistoryController(PollHistoryView& view, engine::SignalBus& bus, PollService& polls,
                        const PollTexts& texts, profile::ICareerController& career,
                        net::IAnalyticsWrapper& analytics)
      : UiController(view), _bus(bus), _polls(polls), _texts(texts), _career(career), _analytics(analytics) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  // The first one that the player can vote in, or what there has been.
  void OpenPollWindow();
  void OpenPoll(const PollValue& poll);
  void Refresh();

  engine::SignalBus& _bus;
  PollService& _polls;
  const PollTexts& _texts;
  profile::ICareerController& _career;
  net::IAnalyticsWrapper& _analytics;
  profile::CareerRowView* _row = nullptr;
  std::vector<int> _open;  // the polls that the badge has told of
  engine::Subscriptions _subscriptions;
};

struct PollHistoryWindow : ui::PopUpOf<ui::WindowNames::POLL_HISTORY, PollHistoryController> {};

}  // namespace community
