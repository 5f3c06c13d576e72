/*
 * Puts the jackpot panel into the shop, passes new pool values to its counter and tells by signal
 * when the shop starts or stops showing it. The panel exists only after Fill, so values and ticks
 * that come earlier are passed over.
 */
#include "features/lootboxes/view/JackpotInappPanelController.h"

#include "features/lootboxes/LootboxSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace lootboxes {

void JackpotInappPanelController::Fill(shop::ShopShelf& shelf) {
  _panel = &shelf.Put<JackpotInappPanelView>(_nuvel);
  const auto opens = [this](ui::Button& button, std::string_view window) {
    // A button is shown only if the scope has the window it opens.
    button.SetActive(ui::HasWindow(_scope, window));
    _clicks += button.OnClick([this, window] { ui::OpenWindow(_bus, window); });
  };
  opens(_panel->InfoButton, ui::WindowNames::JACKPOT_CHANCES);
  opens(_panel->WinnersButton, ui::WindowNames::JACKPOT_WINNERS);
}

void JackpotInappPanelController::JackpotPoolListen() {
  _jackpot.JackpotPoolEntity()->AddJackpotPoolAddedListener(*this);
}

void JackpotInappPanelController::OnJackpotPoolAdded(JackpotEntity&, const engine::Decimal& value) {
  if (_panel) _panel->JackpotScoreCounter.SetScore(value);
}

void JackpotInappPanelController::FixedTick() {
  if (_panel) _panel->JackpotScoreCounter.FixedTick();
}

void JackpotInappPanelController::SetListening(bool isListening) {
  // Fires only on a change: two calls with true in a row send one signal.
  if (std::exchange(_isListening, isListening) != isListening) _bus.Fire(SignalGetJackpotPool{isListening});
}

}  // namespace lootboxes
