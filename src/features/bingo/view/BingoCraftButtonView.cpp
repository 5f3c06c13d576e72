/*
 * Shows whether one recipe can be crafted. Listen takes the starting state when a recipe is
 * linked; after that the ready events, the jackpot events and the waiting flag end in
 * SetActiveRecipeButton, which redraws the button from the recipe and two stored flags.
 */
#include "features/bingo/view/BingoCraftButtonView.h"

namespace bingo {

BingoCraftButtonView::BingoCraftButtonView(ui::Node* parent) : UiView(parent) {
  CraftButton.SetInteractable(false);
  for (ui::Object* mark : {&_collectText, &_jackpotReady, &_jackpotShadow}) mark->SetActive(false);
}

void BingoCraftButtonView::Listen(BingoNFTRecipeEntity& recipe) {
  recipe.AddReadyForCraftAddedListener(*this);
  recipe.AddReadyForCraftRemovedListener(*this);
  recipe.AddAnyReadyForCraftJackpotRecipeAddedListener(*this);
  recipe.AddAnyReadyForCraftJackpotRecipeRemovedListener(*this);
  // Read before the first draw, which compares the recipe with it.
  _isJackpotReady = recipe.IsReadyForCraftJackpotRecipe();
  SetActiveRecipeButton(recipe);
}

void BingoCraftButtonView::SetJackpotReady(bool isReady) {
  _isJackpotReady = isReady;
  if (IsLinked()) SetActiveRecipeButton(*Entity());
}

void BingoCraftButtonView::SetWaiting(bool isWaiting) {
  _isWaiting = isWaiting;
  if (IsLinked()) SetActiveRecipeButton(*Entity());
}

void BingoCraftButtonView::SetActiveRecipeButton(const BingoNFTRecipeEntity& recipe) {
  // An ordinary recipe while the jackpot is ready gives false == true and goes dark; a ready
  // jackpot recipe gives true == true.
  const bool isActive = recipe.IsReadyForCraft() && recipe.IsJackpotRecipe() == _isJackpotReady;
  CraftButton.SetInteractable(isActive && !_isWaiting);
  _collectText.SetActive(isActive);
  if (recipe.IsJackpotRecipe()) {
    _iconButton.Set(isActive ? "boxes/gold-open" : "boxes/gold");
    _jackpotShadow.SetActive(isActive);
    return;
  }
  _iconButton.Set("icons/gift");
  _frame.SetActive(!_isJackpotReady);
  _jackpotReady.SetActive(_isJackpotReady);
}

}  // namespace bingo
