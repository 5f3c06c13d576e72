/*
 * Ties one lootbox entity to a pop-up with its contents, its price and a button to open or buy it.
 * Other code hands over the entity through LinkView; the controller then listens to its amount and
 * timer and redraws itself. The listener bases are private, so only the entity's own registration
 * uses those callbacks. The count to buy, the ownership seen last and the pause carry over from
 * one event to the next; the rest is read from the entity or the databases when needed.
 */
#pragma once

#include "ecs/LinkableView.h"
#include "engine/Hooks.h"
#include "engine/Timers.h"
#include "features/bingo/BingoNFTContext.h"
#include "features/cards/CardStyles.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/economy/NuvelUtils.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/lootboxes/inside/ILootboxControllers.h"
#include "features/lootboxes/inside/ILootboxRequests.h"
#include "features/lootboxes/view/LootboxView.h"
#include "features/tutorial/ElementViews.h"
#include "ui/IconsDatabase.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace lootboxes {

// One line of either reward list: a picture and a text coloured by rarity. It is filled by
// LootboxInfoController::Add.
class LootboxRewardInfoItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Icon{this, "icon"};
  ui::Text Value{this, "value"};
};

// Has no logic of its own. The controller decides which containers are visible, so a new field
// must be set in OnShow, ShowRewards or SetState, depending on when it can change.
class LootboxInfoView : public ui::UiView {
 public:
  using UiView::UiView;
  using Rewards = ui::UiListCollection<LootboxRewardInfoItemView>;

  ui::Button CloseButton{this, "closeButton"};
  ui::Nested<lootboxes::LootboxView> LootboxView{this, "lootboxView"};
  ui::Image Ribbon{this, "ribbon"};
  ui::Text LootboxName{this, "lootboxName"};
  ui::Text AvailableAmount{this, "availableAmount"};

  ui::Text ScienceAmount{this, "scienceAmount"};
  ui::Text CardsAmount{this, "cardsAmount"};
  ui::Text JackpotChance{this, "jackpotChance"};

  // Holds the list below it and is hidden when that list is empty, so no heading stands over
  // nothing.
  ui::Object ObligatoryRewardContainer{this, "obligatoryRewardContainer"};
  Rewards ObligatoryRewardCollection{this, "obligatoryRewardCollection"};
  ui::Object PossibleRewardContainer{this, "possibleRewardContainer"};
  Rewards PossibleRewardCollection{this, "possibleRewardCollection"};

  // Visible just while the lootbox is neither owned nor free, since only then does a count to buy
  // make sense.
  ui::Object CounterContainer{this, "counterContainer"};
  ui::Button RemoveButton{this, "removeButton"};
  ui::Text Counter{this, "counter"};
  ui::Button AddButton{this, "addButton"};
  ui::Button BuyButton{this, "buyButton"};
  ui::Text BuyButtonText{this, "buyButtonText"};
  ui::Image NuvelImage{this, "nuvelImage"};
  // Takes the address of BuyButton, so it must be declared after it: members are built in order of
  // declaration and destroyed in reverse.
  tutorial::SelectElementView SelectElement{&BuyButton};
};

// What may be in a lootbox, and the way to get it and to open it.
class LootboxInfoController : public ui::UiController<LootboxInfoView>,
                              public engine::IInitializable,
                              public ILootboxInfoController,
                              private ecs::LinkableView<LootboxEntity>,
                              private ILootboxAmountAddedListener,
                              private ILootboxTimerTimeLeftAddedListener,
                              private ILootboxTimerTimeLeftRemovedListener {
 public:
  // Keeps references only; what is passed in must outlive the window's controller.
  LootboxInfoController(LootboxInfoView& view, ILootboxService& service, ILootboxRequests& requests,
                        const LootboxSettingsDatabase& settings, const LootboxesStyleDatabase& styles,
                        const cards::CardStyleDatabase& cardStyles, bingo::BingoNFTContext& bingo,
                        economy::IHardCurrencyUseService& hardCurrency, economy::NuvelUtils& prices,
                        const ui::IconsDatabase& icons, const ui::RibbonsDatabase& ribbons,
                        const ui::ILocalizationProvider& texts, engine::Timers& timers,
                        engine::SignalBus& bus)
      : UiController(view),
        _service(service),
        _requests(requests),
        _settings(settings),
        _styles(styles),
        _cardStyles(cardStyles),
        _bingo(bingo),
        _hardCurrency(hardCurrency),
        _prices(prices),
        _icons(icons),
        _ribbons(ribbons),
        _texts(texts),
        _timers(timers),
        _bus(bus) {}

  void Initialize() override;
  // Replaces the lootbox shown by another. Drawing is left to OnShow and the listeners.
  void LinkView(LootboxEntity& lootbox) override { Relink(lootbox); }

 protected:
  void OnShow() override;

 private:
  void Listen(LootboxEntity& lootbox) override;
  // Wipes nothing: the old texts stay until the next draw. The methods that read the entity check
  // IsLinked first, so they do nothing without one.
  void Clear() override {}
  void OnAmountAdded(LootboxEntity&, int amount) override;
  // Each new value of the time left redraws the countdown on the button.
  void OnTimerTimeLeftAdded(LootboxEntity&, std::int64_t) override { SetState(); }
  // Without a time left the lootbox no longer counts as cooling, so this redraw makes the button
  // usable again.
  void OnTimerTimeLeftRemoved(LootboxEntity&) override { SetState(); }

  // Decides by the state at the moment of the tap, not by the text on the button, whether to open,
  // to buy or to prolong the pause.
  void OnMain();
  void StartPause();
  // Cheap enough to be called after any change: it derives the whole button and counter from the
  // entity and _countToBuy. Does nothing without a linked lootbox.
  void SetState();
  void ShowRewards(int id);
  // Adds to lists that ShowRewards has just cleared and filled, so calling it alone would double
  // the bingo lines.
  void ShowBingoItems(int id);
  void Add(LootboxInfoView::Rewards& rewards, cards::ECardRarity rarity, const std::string& icon,
           const std::string& text);
  // Builds the text from an amount and the localized name of the rarity, then leaves the row to
  // Add.
  void AddCards(LootboxInfoView::Rewards& rewards, cards::ECardRarity rarity, const std::string& howMany);

  ILootboxService& _service;
  ILootboxRequests& _requests;
  const LootboxSettingsDatabase& _settings;
  const LootboxesStyleDatabase& _styles;
  const cards::CardStyleDatabase& _cardStyles;
  bingo::BingoNFTContext& _bingo;
  economy::IHardCurrencyUseService& _hardCurrency;
  economy::NuvelUtils& _prices;
  const ui::IconsDatabase& _icons;
  const ui::RibbonsDatabase& _ribbons;
  const ui::ILocalizationProvider& _texts;
  engine::Timers& _timers;
  engine::SignalBus& _bus;

  // Always at least 1. It goes back to 1 when the window is closed by its button and when prices
  // change.
  int _countToBuy = 1;
  bool _isOwned = false;        // The button opens it.
  engine::Subscription _pause;  // Nothing is sold in it.
  engine::Subscriptions _subscriptions;
};

struct LootboxInfoWindow
    : ui::PopUpOf<ui::WindowNames::LOOTBOX_INFO, LootboxInfoController, ui::EScreenPart::TutorialFinger> {};

}  // namespace lootboxes
