/*
 * Gathers the contexts of the features into one object, so that a single reference hands the whole
 * state to the installers. InstallGameEcs takes Game, Jackpot, BingoJackpot and BossFight for the
 * game scene, and InstallProjectEcs takes the rest for the project scope. Both keep references to
 * the members, so the object must outlive the two scopes.
 */
#pragma once

#include "core/ActionContext.h"
#include "features/ads/AdvertisementContext.h"
#include "features/bingo/BingoJackpotContext.h"
#include "features/bingo/BingoNFTContext.h"
#include "features/bingo/BingoNFTRecipeContext.h"
#include "features/board/GameContext.h"
#include "features/board/HangarContext.h"
#include "features/board/InputContext.h"
#include "features/board/ItemContext.h"
#include "features/boss_fight/BossFightContext.h"
#include "features/cards/CardContext.h"
#include "features/economy/CurrencyContext.h"
#include "features/economy/HolderContext.h"
#include "features/economy/ParameterContext.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/gamble/GambleContext.h"
#include "features/lootboxes/JackpotContext.h"
#include "features/lootboxes/LootboxContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/skills/SkillContext.h"
#include "features/streak/DayStreakContext.h"
#include "features/tournaments/GroupTournamentContext.h"
#include "features/tournaments/GroupTournamentEventContext.h"
#include "features/tournaments/GroupTournamentLeagueContext.h"
#include "features/tutorial/TutorialContext.h"
#include "features/unit_shop/UnitShopContext.h"
#include "features/wallet/DepositContext.h"

namespace app {

// All state of one game. What reacts to it or changes it asks its scope for the contexts it needs.
struct Contexts {
  // The game's own, for the composition root alone: a test may play several games in one process.
  static Contexts& SharedInstance() {
    // Built on the first call and destroyed only with the program's other statics, so it outlives
    // the Game that Main gives it to. Later calls return the same object with whatever state it
    // then holds.
    static Contexts contexts;
    return contexts;
  }

  // C++ builds these from top to bottom and destroys them in reverse. The clean-up at the end of a
  // frame follows the argument lists in EcsInstallers.cpp instead, so a new context has to be
  // added to one of those too.
  core::ActionContext Action;
  ads::AdvertisementContext Advertisement;
  bingo::BingoJackpotContext BingoJackpot;
  bingo::BingoNFTContext BingoNFT;
  bingo::BingoNFTRecipeContext BingoNFTRecipe;
  boss_fight::BossFightContext BossFight;
  cards::CardContext Card;
  progress::CommandContext Command;
  economy::CurrencyContext Currency;
  streak::DayStreakContext DayStreak;
  wallet::DepositContext Deposit;
  gamble::GambleContext Gamble;
  board::GameContext Game;
  tournaments::GroupTournamentContext GroupTournament;
  tournaments::GroupTournamentEventContext GroupTournamentEvent;
  tournaments::GroupTournamentLeagueContext GroupTournamentLeague;
  board::HangarContext Hangar;
  economy::HolderContext Holder;
  board::InputContext Input;
  board::ItemContext Item;
  lootboxes::JackpotContext Jackpot;
  lootboxes::LootboxContext Lootbox;
  economy::ParameterContext Parameter;
  profile::PlayerProfileContext PlayerProfile;
  skills::SkillContext Skill;
  tutorial::TutorialContext Tutorial;
  unit_shop::UnitShopContext UnitShop;
  economy::WorkingUnitContext WorkingUnit;
};

}  // namespace app
