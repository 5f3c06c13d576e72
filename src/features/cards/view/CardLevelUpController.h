/*
 * Declares the window that shows a card's rise: a view that only holds elements, a controller
 * driven by one signal, and the window type that ties them to a window name. The controller is
 * given no card when it is built; it looks one up by the id in each signal and keeps no link to it
 * afterwards.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/cards/CardContext.h"
#include "features/cards/CardSignals.h"
#include "features/cards/CardStyles.h"
#include "features/skills/ISkillService.h"
#include "ui/IconsDatabase.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace cards {

class CardLevelUpView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::Image CardIcon{this, "cardIcon"};
  ui::Text CardName{this, "cardName"};
  // Filled from the card style's own description key, whereas BonusDescriptionText uses the one of
  // its skill.
  ui::Text QuoteText{this, "quoteText"};
  ui::Text LevelText{this, "levelText"};
  ui::Text ExperienceText{this, "experienceText"};
  ui::Image BonusIcon{this, "bonusIcon"};
  ui::Text BonusDescriptionText{this, "bonusDescriptionText"};
  // The skill's power at the level before the rise; BonusNumberUpText has the power at the new
  // one.
  ui::Text BonusNumberText{this, "bonusNumberText"};
  ui::Text BonusNumberUpText{this, "bonusNumberUpText"};
  ui::Image CardPanelImage{this, "cardPanelImage"};  // only its colour
};

// Shows a card that has just risen, with what it did before and does now.
class CardLevelUpController : public ui::UiController<CardLevelUpView>, public engine::IInitializable {
 public:
  CardLevelUpController(CardLevelUpView& view, CardContext& cards, skills::ISkillService& skills,
                        const CardStyleDatabase& styles, const ui::IconsDatabase& icons,
                        const ui::ILocalizationProvider& texts, ui::ISoundsPoolManager& sounds,
                        engine::SignalBus& bus)
      : UiController(view),
        _cards(cards),
        _skills(skills),
        _styles(styles),
        _icons(icons),
        _texts(texts),
        _sounds(sounds),
        _bus(bus) {}

  // Has to run before the first SignalSetCardLevelUp, since it makes the subscription.
  void Initialize() override;

 private:
  void OnSetCardInfo(const SignalSetCardLevelUp& signal);

  CardContext& _cards;
  skills::ISkillService& _skills;
  const CardStyleDatabase& _styles;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  ui::ISoundsPoolManager& _sounds;
  engine::SignalBus& _bus;
  // Holds the close button's handler and the signal subscription, both bound to this controller.
  engine::Subscriptions _subscriptions;
};

struct CardLevelUpWindow : ui::WindowOf<ui::WindowNames::CARD_LEVEL_UP, CardLevelUpController> {};

}  // namespace cards
