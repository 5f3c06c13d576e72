#include "features/shop/view/NotEnoughCurrencyController.h"

#include "engine/EnumNames.h"
#include "ui/WindowSignals.h"

namespace shop {

using economy::ECurrencyType;

void NotEnoughCurrencyController::Initialize() {
  _subscriptions += View.Close.OnClick([this] {
    _analytics.Event(net::EventKey::ClickButton,
                     {{"place", "notenough" + engine::EnumName(_currencyType) + "close"}});
    Close();
  });
  _subscriptions +=
      _bus.Subscribe<economy::SignalNotEnoughScience>([this](const economy::SignalNotEnoughScience& signal) {
        Show(ECurrencyType::Science, std::to_string(signal.MissingAmount), "Science",
             "Ui.NotEnoughCurrency.SignatureScience");
        _packs.ShowSciencePacks(View.CurrencyCollectionView);
      });
  _subscriptions +=
      _bus.Subscribe<economy::SignalNotEnoughHard>([this](const economy::SignalNotEnoughHard& signal) {
        Show(ECurrencyType::Game, _prices.RoundValue(signal.Value).ToString(), "Hard",
             "Ui.NotEnoughCurrency.SignatureHard");
        // With what was missing in hand the player goes on where he was.
        _packs.ShowHardPacks(View.CurrencyCollectionView, [this] { Close(); });
      });
  _subscriptions += _bus.Subscribe<economy::SignalScienceBought>([this] { Close(); });
}

// It is open twice when the player also lacked the gems for the science that he lacked.
void NotEnoughCurrencyController::Close() { ui::CloseWindows<NotEnoughCurrencyWindow>(_bus); }

void NotEnoughCurrencyController::Show(ECurrencyType type, const std::string& missing, const char* icon,
                                       const char* signature) {
  _currencyType = type;
  View.RequireCurrency.Set(missing);
  View.RequireIcon.Set(_icons.Get(icon));
  View.Signature.Set(_texts.Find(signature));
}

}  // namespace shop
