#pragma once

#include "ecs/LinkableView.h"
#include "engine/ui/Elements.h"
#include "features/bingo/BingoNFTRecipeContext.h"
#include "ui/UiView.h"

namespace bingo {

// Crafts the recipe of a line. While the whole card can be crafted, only the button of that one can be
// pressed.
class BingoCraftButtonView : public ui::UiView,
                             public ecs::LinkableView<BingoNFTRecipeEntity>,
                             private IReadyForCraftAddedListener,
                             private IReadyForCraftRemovedListener,
                             private IAnyReadyForCraftJackpotRecipeAddedListener,
                             private IAnyReadyForCraftJackpotRecipeRemovedListener {
 public:
  static constexpr int NoRecipe = -1;

  explicit BingoCraftButtonView(ui::Node* parent);

  // While the answer to a craft is awaited, nothing else can be crafted.
  void SetWaiting(bool isWaiting);
  int BingoRecipeId() const { return IsLinked() ? Entity()->Id().Value : NoRecipe; }

  ui::Button CraftButton{this, "craftButton"};

 private:
  void Listen(BingoNFTRecipeEntity& recipe) override;
  // It keeps its look until it gets another recipe.
  void Clear() override {}
  void OnReadyForCraftAdded(BingoNFTRecipeEntity& recipe) override { SetActiveRecipeButton(recipe); }
  void OnReadyForCraftRemoved(BingoNFTRecipeEntity& recipe) override { SetActiveRecipeButton(recipe); }
  void OnAnyReadyForCraftJackpotRecipeAdded(BingoNFTRecipeEntity&) override { SetJackpotReady(true); }
  void OnAnyReadyForCraftJackpotRecipeRemoved(BingoNFTRecipeEntity&) override { SetJackpotReady(false); }

  void SetJackpotReady(bool isReady);
  void SetActiveRecipeButton(const BingoNFTRecipeEntity& recipe);

  ui::Image _iconButton{this, "iconButton"};
  ui::Object _collectText{this, "collectText"};
  ui::Object _frame{this, "frame"};
  ui::Object _jackpotReady{this, "jackpotReady"};
  ui::Object _jackpotShadow{this, "jackpotShadow"};
  bool _isJackpotReady = false;
  bool _isWaiting = false;
};

}  // namespace bingo
