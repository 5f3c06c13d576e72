/*
 * Declares the table of the dice duel: a view for one die, a view for the whole field and the
 * controller that plays on it. The controller remembers the unit at stake, draws the throws as
 * plain numbers and turns them into tweens that change the view. The numbers alone decide the
 * duel, and the running tween is kept so that it can be brought to its end early.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/Tweens.h"
#include "features/board/IItemInteractService.h"
#include "features/board/ItemContext.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/gamble/GambleContext.h"
#include "features/gamble/GambleSignals.h"
#include "features/gamble/inside/UnitGambleDatabases.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/unit_shop/IUnitShopService.h"
#include "ui/UiCollections.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace gamble {

class DiceFxView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Face{this, "face"};    // the side that is up in the end, filled as far as the die has rolled
  // PlayAnimation puts the number behind it, so a 3 becomes "dice/3", or "dice/bonus-3" with the
  // other prefix.
  std::string Pictures = "dice/";  // of the sides, without their numbers

  engine::Tween PlayAnimation(int cubeValue);
  // Only hides the face. The fill may stay as it is, because the next animation starts it from 0
  // again.
  void ClearAnimation() { Face.SetActive(false); }
};

class UnitGambleView : public ui::UiView {
 public:
  // The members are constructed before this body runs, so the third die already exists and its
  // default prefix can be replaced. It needs pictures for 1 and 2 only.
  explicit UnitGambleView(ui::Node* parent) : UiView(parent) {
    PlayerThirdDiceFxViews->Pictures = "dice/bonus-";
  }

  ui::Image PlayerUnit{this, "playerUnit"};
  ui::Image OpponentUnit{this, "opponentUnit"};
  ui::Button CloseButton{this, "closeButton"};
  ui::Button StartButton{this, "startButton"};
  ui::Text PlayerName{this, "playerName"};
  ui::Text OpponentName{this, "opponentName"};
  ui::Text PlayerLevel{this, "playerLevel"};
  ui::Text OpponentLevel{this, "opponentLevel"};
  ui::Nested<DiceFxView> PlayerFirstDiceFxViews{this, "playerFirstDiceFxViews"};
  ui::Nested<DiceFxView> PlayerSecondDiceFxViews{this, "playerSecondDiceFxViews"};
  ui::Nested<DiceFxView> PlayerThirdDiceFxViews{this, "playerThirdDiceFxViews"};
  ui::Nested<DiceFxView> OpponentFirstDiceFxViews{this, "opponentFirstDiceFxViews"};
  ui::Nested<DiceFxView> OpponentSecondDiceFxViews{this, "opponentSecondDiceFxViews"};
  ui::Text PlayerResultText{this, "playerResultText"};
  ui::Text OpponentResultText{this, "opponentResultText"};
  ui::Image FullFieldGlowImage{this, "fullFieldGlowImage"};
  ui::Image TopFieldGlowImage{this, "topFieldGlowImage"};
  ui::Image BottomFieldGlowImage{this, "bottomFieldGlowImage"};

  void SetPlayerUnitData(const std::string& playerName, int playerLevel, const std::string& playerUnitSprite);
  void SetOpponentUnitData(const std::string& opponentName, int opponentLevel,
                           const std::string& opponentUnitSprite);
};

// A duel of dice: whoever loses it loses his cat. It is decided when it starts; what is seen afterwards only
// tells the outcome.
class UnitGambleController : public ui::UiController<UnitGambleView>, public engine::IInitializable {
 public:
  UnitGambleController(UnitGambleView& view, engine::SignalBus& bus, engine::Tweens& tweens,
                       core::Random& random, profile::PlayerProfileContext& player, GambleContext& gamble,
                       board::ItemContext& items, board::IItemInteractService& interactions,
                       unit_shop::IUnitShopService& shop, const board::SpriteUnitsDatabase& sprites,
                       const GambleOpponentNamesDatabase& names, const UnitGambleAnimationDatabase& animation,
                       ui::ISoundsPoolManager& sounds)
      : UiController(view),
        _bus(bus),
        _tweens(tweens),
        _random(random),
        _player(player),
        _gamble(gamble),
        _items(items),
        _interactions(interactions),
        _shop(shop),
        _sprites(sprites),
        _names(names),
        _animation(animation),
        _sounds(sounds) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  // One side's throw as numbers. The zero defaults matter: two fresh throws are equal, which makes
  // OnStartClick throw for the first time.
  struct Throw {
    int First = 0;
    int Second = 0;
    int Third = 0;  // of 1 or 2, and only with the additional die
    // An absent third die adds 0, so 5 and 3 give 8 with no special case.
    int Sum() const { return First + Second + Third; }
  };

  void OnOpened(const SignalUnitGambleOpened& signal);
  void OnCloseClick();
  void OnStartClick();
  Throw ThrowForPlayer();
  // Only two values are given, so Third keeps its 0. The opponent reaches 2 to 12, while a player
  // with the additional die reaches 3 to 14.
  Throw ThrowForOpponent() { return {_random.Range(1, 7), _random.Range(1, 7)}; }

  // The Show methods build tweens and return them, and nothing plays until the whole chain is
  // handed to _tweens. OnStartClick can therefore append them in the order in which they are to be
  // seen.
  engine::Tween ShowOpponentThrow(const Throw& dice);
  engine::Tween ShowPlayerThrow(const Throw& dice);
  engine::Tween ShowResult(ui::Text& text, int value);
  engine::Tween ShowFieldGlow(int player, int opponent);
  void Win();
  void Lose();
  void SetInMinigame(bool isInMinigame);

  // These references are not owned, so what they refer to has to outlive the controller.
  engine::SignalBus& _bus;
  engine::Tweens& _tweens;
  core::Random& _random;
  profile::PlayerProfileContext& _player;
  GambleContext& _gamble;
  board::ItemContext& _items;
  board::IItemInteractService& _interactions;
  unit_shop::IUnitShopService& _shop;
  const board::SpriteUnitsDatabase& _sprites;
  const GambleOpponentNamesDatabase& _names;
  const UnitGambleAnimationDatabase& _animation;
  ui::ISoundsPoolManager& _sounds;
  // Empty, like the level of 0 below, until the opening signal names the unit.
  core::Uid _unitUid = core::Uid::Empty;
  int _unitLevel = 0;
  // Kept as a field so that a pause or a restart of the application can complete the duel from
  // outside OnStartClick.
  engine::PlayingTween _duel;
  // Apart from _duel, because it is started by the last step of the duel and runs on after it.
  engine::PlayingTween _save;
  // Declared last and so destroyed first, before the tweens and the fields that the handlers use.
  engine::Subscriptions _subscriptions;
};

struct UnitGambleWindow : ui::WindowOf<ui::WindowNames::UNIT_GAMBLE, UnitGambleController> {};

}  // namespace gamble
