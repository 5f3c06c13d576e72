/*
 * Adds the auto-merge switch to the career screen, and sidebar buttons for the tournament and for
 * lootboxes. The switch leads to an offer when the skill can't be set. The sidebar buttons wait
 * for signals: the tournament's until several conditions hold together, the lootboxes' until the
 * awaited contents are unlocked. Both sidebar buttons remove themselves before they open their
 * screen.
 */
#include "features/offers/view/OfferPlaces.h"

#include "features/lootboxes/LootboxSignals.h"
#include "features/profile/ProfileSignals.h"
#include "features/tournaments/TournamentSignals.h"

namespace offers {

using skills::ESwitchableSkillType;

void CareerAutoMergeSwitch::Initialize() {
  profile::CareerSwitchView& view =
      _career.AddSwitch({"icons/merge", "Ui.Career.AutoMerge", [this] { Press(); }}, false);
  // The switch follows the skill's state and not the press, so a refused press doesn't turn it on.
  _state = _skills.GetSwichableActiveState(ESwitchableSkillType::AutoMerge).Subscribe([&view](bool isOn) {
    view.SetOn(isOn);
  });
}

void CareerAutoMergeSwitch::Press() {
  // On false the saved setting stays as it was, and the player gets the skill's offer instead.
  if (!_skills.TrySetSkillSettings(ESwitchableSkillType::AutoMerge)) {
    _offers.ShowSwitchableSkillOffer(ESwitchableSkillType::AutoMerge);
    return;
  }
  core::SettingsVo& settings = _settings.GetSetting();
  settings.AutoMerge = !settings.AutoMerge;
  _settings.Save();
}

void OfferSidebarHandler::Initialize() {
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        // erase returns 0 for a key that isn't awaited, so a repeated signal can't start Begin
        // twice. With two keys awaited, the first leaves one behind and the second begins.
        if (_closed.erase(signal.GameContent.Key) > 0 && _closed.empty()) Begin();
      });
  _subscriptions += _bus.Subscribe<tournaments::SignalHardCurrencyLeaderboardList>(
      [this](const tournaments::SignalHardCurrencyLeaderboardList& signal) {
        // Once a list has arrived, a later failure doesn't undo it.
        _hasStandings |= signal.Value.status.IsSuccess();
        AddTournament();
      });
  _subscriptions += _bus.Subscribe<profile::SignalPlayerProfileAuthorized>([this] { AddTournament(); });
}

void OfferSidebarHandler::AddTournament() {
  // The signals may come in either order: each calls this, and the button appears when the last
  // condition is met.
  if (_hasTournament || !_hasStandings || !_player.IsAuthorized() ||
      !_contents.CheckUnlockedContent(ui::EGameContentType::Tournament)) {
    return;
  }
  // Nothing here sets it back, so the button doesn't return after a press.
  _hasTournament = true;
  _buttons.AddButton("Tournament", "Tournament", [this] {
    _buttons.RemoveOfferButton("Tournament");
    tournaments::OpenTournament(_bus, tournaments::ETournamentTab::HardLeaderboard);
  });
}

void OfferSidebarHandler::Begin() {
  _subscriptions += _bus.Subscribe<lootboxes::SignalLootboxAmountIncrease>([this] { AddLootboxes(); });
  _subscriptions += _bus.Subscribe<lootboxes::SignalFreeLootboxAvailable>(
      [this](const lootboxes::SignalFreeLootboxAvailable& signal) {
        if (signal.IsAvailable) AddLootboxes();
      });
}

void OfferSidebarHandler::AddLootboxes() {
  // AddButton replaces a button of the same key, so repeated signals leave a single one. After a
  // press, the next signal brings it back.
  _buttons.AddButton("Lootbox", "Lootbox", [this] {
    _buttons.RemoveOfferButton("Lootbox");
    shop::OpenShop(_bus, shop::EShopCategory::LootBoxes);
  });
}

}  // namespace offers
