/*
 * Decides in which order the systems of a scope run. Two tables list class names, one for the
 * project scope and one for the game scope, and InRunOrder turns a system's position in such a
 * table into its sort key. Names are compared as text at run time, so the compiler notices neither
 * a renamed class nor a missing entry; the log does, when the systems are sorted. MainBootstrap
 * walks its list from front to back for both Initialize and Update, so a list sorted here fixes
 * the order of both.
 */
#include "app/RunOrder.h"

#include "engine/Log.h"

namespace app {

namespace {

// A system finds its place here by its class's name; names of systems that aren't bound do no harm.
// "EventSystems" are those that tell views and services of changed components, a set for each context.

constexpr const char* projectOrder[] = {
    "EventSystems",
    "PlayerProfileProjectInitializeSystem",
    "WorkingUnitInitializeSystem",
    "InitializeParameterSystem",
    "CreateBingoNftItemsAndRecipeSystem",
    "CurrencyInitializeSystem",
    "ApplyIncomeBonusSystem",
    "UpdateBingoReceiptAndBingoItemsSystem",
    "RecoverySkillSystem",
    "CoachRecoverySystem",
    "BingoCraftRewardSystem",
    "BingoRemoveItemsNotificationSystem",
    "CardsRemoveItemsNotificationSystem",
    "CardSkillSystem",
    "UseStatusSkillsSystem",
    "RemoveBingoNftItemSystem",
    "UseSkillSystem",
    "CardSkillLevelUpSystem",
    "RemoveSkillSystem",
    "OfflineEarningCalculateSystem",
    "GiveOutBingoNftItemSystem",
    "GameBalanceAddedSystem",
    "WalletBalanceAddedSystem",
    "TotalBalanceAddedSystem",
    "DepositMaxCharactersAddedSystem",
    "RemoveBingoNftSystem",
};

// Entries must match the class names letter for letter, including spellings such as "UseItemSytem"
// and "ActiveBonusesIntializeSystem": changing one here without renaming the class drops that
// system from the run. Some names differ by a few letters and are still separate entries, like
// "CheckLootboxAmountSystem" and "CheckLootboxesAmountSystem". "EventSystems" comes last here, so
// listeners hear of changes made by the systems above in the same pass; in the project table it
// comes first, so changes made below it wait for a later pass.
constexpr const char* gameOrder[] = {
    "CoordinatesConvertionCanvasInitializeSystem",
    "GameHolderInitializeSystem",
    "PlayerProfileGameInitializeSystem",
    "PlayerProfileAuthorizedSystem",
    "PlayerProfileMembershipSystem",
    "JackpotInitializeSystem",
    "BingoJackpotInitializeSystem",
    "AdsStateSystem",
    "GameCurrencyInitializeSystem",
    "CheckHardOnSciencePurchaseSystem",
    "CheckHardSystem",
    "SciencePurchaseSystem",
    "PurchaseLootboxSystem",
    "HangarInitializeSystem",
    "OnLootboxBoughtSystem",
    "RefreshLootboxStockSystem",
    "ShowLootboxInfoSystem",
    "CheckLootboxAmountSystem",
    "OpenLootboxSystem",
    "BingoRecipeRequirementUpdateSystem",
    "TournamentRegisteredAppIdInitializeSystem",
    "TournamentPoolStartedAddedSystem",
    "GameItemInitializeSystem",
    "BingoNFTRecipeInitializeSystem",
    "CardExperienceUpdatedSystem",
    "CardLevelUpSystem",
    "CheckLevelUpReadinessSystem",
    "CardsInitializeSystem",
    "BingoNFTInitializeSystem",
    "GameStateAddedSystem",
    "LootboxInitializeSystem",
    "SkillTimerDisableSystem",
    "CardStateUpdateSystem",
    "CoachActivatedSystem",
    "FreeLootboxCooldownFinishedSystem",
    "LootboxAmountUpdatedSystem",
    "StreakCooldownFinishedSystem",
    "CoachUnlinkSystem",
    "CoachLinkSystem",
    "LinkBingoNFTRecipeSystem",
    "ShowCardInfoSystem",
    "CoachCooldownFinishedSystem",
    "CoachDeactivatedSystem",
    "LinkBingoNFTSystem",
    "TournamentCooldownFinishedSystem",
    "CurrentLeagueInitializeSystem",
    "TournamentRewardInitializeSystem",
    "AddFreeShopItemSystem",
    "UnitShopTimerInitializeSystem",
    "BingoNftTimerInitializeSystem",
    "CoachTimerInitializeSystem",
    "LootboxTimerInitializeSystem",
    "StreakTimerInitializeSystem",
    "BingoNftTimerReplacedSystem",
    "BingoNftSeasonTimeOutSystem",
    "CheckCardExperienceSystem",
    "CoachDeactivationSystem",
    "CoachActivationSystem",
    "CoachTimerReplacedSystem",
    "UnitShopTimerReplacedSystem",
    "AddCardExperienceSystem",
    "DecreaseLootboxAmountSystem",
    "CheckLootboxesAmountSystem",
    "HideSidebarButtonSystem",
    "LootboxTimerReplacedSystem",
    "CheckScienceSystem",
    "LevelUpCardSystem",
    "AddCooldownToFreeLootboxSystem",
    "PlayerProfileLocationLevelSystem",
    "CoachUnselectionSystem",
    "CoachSelectionSystem",
    "StreakTimerReplacedSystem",
    "OnCardLevelUpSystem",
    "TournamentTimerInitializeSystem",
    "TournamentTimerReplacedSystem",
    "TournamentRemovePlaceSystem",
    "StreakInitializeSystem",
    "StreakCountSystem",
    "StreakDayOfWeekInitializeSystem",
    "StreakCurrentDayAddedSystem",
    "StreakUpdateDaySystem",
    "StreakRemoveDaySystem",
    "StreakLostSystem",
    "ActiveBonusesIntializeSystem",
    "BingoJackpotPollUpdateSystem",
    "JackpotPollUpdateSystem",
    "ItemBoxQueueAddedSystem",
    "SetVisibleLowLevelItemsSystem",
    "JackpotPoolStartUpdateSystem",
    "BingoUpdateJackpotPoolSystem",
    "ChangeShopItemStatusSystem",
    "UpdateJackpotPoolSystem",
    "BingoJackpotPoolStartUpdateSystem",
    "UnitShopBoughtCountAddedSystem",
    "ClearBuyedItemsCountSystem",
    "ExecuteAutoMergeSystem",
    "InputDragEndedSystem",
    "InputDragSystem",
    "InputDragAddedSystem",
    "MoveUnitSystem",
    "SwapUnitSystem",
    "MergeUnitSystem",
    "FreeUpgradeUnitSystem",
    "PlayerProfileLocationMultiplierSystem",
    "BingoNftTimerTickSystem",
    "AddHangarSystem",
    "DeoccupySystem",
    "OccupySystem",
    "ItemDraggingSystem",
    "BingoJackpotWinnersRequestSystem",
    "JackpotWinnersRequestSystem",
    "SortingBingoInventoryItemsSystem",
    "PlayerLevelUpSystem",
    "NotificationBingoNftSystem",
    "NotificationCardSystem",
    "BingoReceiptValidationSystem",
    "PlayerProfileMaxUnitLevelAddedSystem",
    "UnitShopMaxUnitLevelSystem",
    "UseItemSytem",
    "AddWorkingUnitSystem",
    "WorkingUnitBusyPlaceSystem",
    "WorkingUnitsProgressSystem",
    "RecalculateWorkingUnitIncomeSystem",
    "UnlinkBingoNFTRecipeSystem",
    "UnlinkBingoNFTSystem",
    "SpeedBoostDisplayListenSystem",
    "SpeedBoostDisplayUnlistenSystem",
    "SetDiscountSystem",
    "SetAdditionalHangarsSystem",
    "BingoRecipeReadyForCraftSystem",
    "RecalculateBingoRecipeRequirementSystem",
    "CoachLevelUpSystem",
    "StartLootboxOpenAnimationSystem",
    "ChangeBingoNftSeasonSystem",
    "ChangeBingoNftStateSystem",
    "TournamentPlaceInitializeSystem",
    "TournamentUserPlaceAddedSystem",
    "TournamentTypeAddedSystem",
    "TournamentRegisteredAddedSystem",
    "RecalculateCurrentCurrencySystem",
    "BossFightVictorySystem",
    "BossFightDefeatSystem",
    "SkillTimerInitializeSystem",
    "SkillTimerReplacedSystem",
    "GameStateInitializeSystem",
    "UnitSpeedTrailSystem",
    "IncomeFallingCoinTrailSystem",
    "SaveGameSystem",
    "RemoveHangarSystem",
    "RemoveItemSystem",
    "RemoveWorkingUnitSystem",
    "StartTutorialSystem",
    "EventSystems",
};

}  // namespace

// The spans point into static arrays and stay valid as long as the program runs. They carry the
// length, which InRunOrder uses as its mark for "not found".
std::span<const char* const> ProjectRunOrder() { return projectOrder; }
std::span<const char* const> GameRunOrder() { return gameOrder; }

// Works in two passes: first each system is paired with its place and those without one are
// dropped, then the pairs are sorted. The vector is taken by value and reused for the result, so
// the caller's own list stays as it was. The result may be shorter than the input.
std::vector<ecs::System*> InRunOrder(std::span<const char* const> order, std::vector<ecs::System*> systems) {
  const auto place = [order](const ecs::System* system) {
    const std::string name = engine::TypeName(typeid(*system));
    // Cuts off the namespaces: "app::SaveGameSystem" becomes "SaveGameSystem", and a name without
    // a colon is used whole. The cut is at the last colon, so a name ending in template arguments,
    // like "<bingo::BingoNFTContext>", would be cut inside them and find no place. That is why a
    // system made from a template needs a plain class of its own.
    const size_t colon = name.rfind(':');
    // The name is a std::string, so std::find compares characters. Between two const char* it
    // would compare addresses.
    return std::find(order.begin(), order.end(), colon == std::string::npos ? name : name.substr(colon + 1)) -
           order.begin();
  };
  std::vector<std::pair<std::ptrdiff_t, ecs::System*>> placed;
  for (ecs::System* system : systems) {
    placed.emplace_back(place(system), system);
    // A failed search yields the length of the order: among three names the places are 0 to 2, and
    // 3 means there is none.
    if (placed.back().first < std::ssize(order)) continue;
    engine::Log::Error("[RunOrder] " + engine::TypeName(typeid(*system)) +
                       " has no place in its scope's run order");
    placed.pop_back();
  }
  // Stable, because several systems may share a place, as the "EventSystems" of different contexts
  // do. They keep the order in which they were passed in: places 4, 0, 4 become 0, 4, 4 with the
  // earlier of the two fours still ahead.
  std::stable_sort(placed.begin(), placed.end(),
                   [](const auto& a, const auto& b) { return a.first < b.first; });
  systems.clear();
  for (const auto& [where, system] : placed) systems.push_back(system);
  return systems;
}

}  // namespace app
