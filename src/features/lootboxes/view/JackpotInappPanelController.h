/*
 * Declares the jackpot panel and its controller, in which three inputs meet. The shop's shown and
 * hidden calls switch the listening, the pool's listener sets the score, and the fixed tick moves
 * the counter.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/Scope.h"
#include "features/economy/ScoreCounter.h"
#include "features/lootboxes/JackpotContext.h"
#include "features/lootboxes/inside/IJackpotInappPanelController.h"
#include "features/shop/IInAppCategoryController.h"

namespace lootboxes {

class JackpotInappPanelView : public ui::UiView {
 public:
  JackpotInappPanelView(ui::Node* parent, const economy::NuvelUtils& nuvel)
      : UiView(parent), JackpotScoreCounter(_score, nuvel) {}

  ui::Button WinnersButton{this, "winnersButton"};
  ui::Button InfoButton{this, "infoButton"};

 private:
  // Has to stand above JackpotScoreCounter, whose constructor takes it, because members are
  // initialised in the order of their declaration. That is why a private part sits between two
  // public ones.
  ui::Text _score{this, "score"};

 public:
  economy::FractionalScoreCounter JackpotScoreCounter;
};

// The jackpot on top of the shop, which grows while the player looks.
class JackpotInappPanelController : public shop::IInAppCategoryController,
                                    public IJackpotInappPanelController,
                                    public IJackpotPoolAddedListener,
                                    public engine::IFixedTickable {
 public:
  JackpotInappPanelController(engine::Scope& scope, engine::SignalBus& bus, JackpotContext& jackpot,
                              const economy::NuvelUtils& nuvel)
      : _scope(scope), _bus(bus), _jackpot(jackpot), _nuvel(nuvel) {}

  shop::EShopCategory Category() const override { return shop::EShopCategory::Jackpot; }
  const char* TitleKey() const override { return "Ui.Jackpot.Title"; }
  void Fill(shop::ShopShelf& shelf) override;
  void OnShopShown() override { SetListening(true); }
  void OnShopHidden() override { SetListening(false); }

  // Registers this controller with the pool entity, which must exist by then.
  void JackpotPoolListen() override;
  void OnJackpotPoolAdded(JackpotEntity& entity, const engine::Decimal& value) override;
  void FixedTick() override;

 private:
  // A popup over the shop shows it once more.
  void SetListening(bool isListening);

  // Asked in Fill which windows exist.
  engine::Scope& _scope;
  engine::SignalBus& _bus;
  JackpotContext& _jackpot;
  const economy::NuvelUtils& _nuvel;
  // Null until Fill has put the panel on the shelf.
  JackpotInappPanelView* _panel = nullptr;
  // The state last signalled. It starts as false, so a shop that is hidden before it was ever
  // shown sends nothing.
  bool _isListening = false;
  engine::Subscriptions _clicks;
};

}  // namespace lootboxes
