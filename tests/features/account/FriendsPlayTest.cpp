/*
 * Opens the referral window, then the transaction list with scripted friends, and has each looked
 * at on every phone that OnEveryPhone goes through. Both windows are closed again at the end of a
 * pass, so the next phone starts without them.
 */
#include "tests/EveryPhone.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

TEST(FriendsPlayTest, TheFriendsAndWhatTheyBroughtReadWellOnEveryPhone) {
  GameDriver game;
  OnEveryPhone(game, [&](const std::string& phone) {
    ui::OpenWindow(game.Game().Scenes().FindContext("GameContext")->Signals(),
                   ui::WindowNames::REFERRAL_SUGGESTION_WINDOW);
    LookAt(game, "ReferralSuggestionView", phone);
    game.Tap("ReferralSuggestionView.close");
    game.WaitForEnd("ReferralSuggestionView");

    account::ReferralsValue friends;
    friends.referrals = {{"Whiskers", 1}, {"The Captain Of All Cats", 1}};
    friends.referralTransactions = {{"2026-12-24", "Whiskers", engine::Decimal(1250, 2)}};
    // Scripted before the window opens. Decimal(1250, 2) is 12.50, and the long second name tests
    // the layout.
    game.Server().Reply(session::calls::GetReferrals, friends);
    ui::OpenWindow(game.Game().Scenes().FindContext("GameContext")->Signals(),
                   ui::WindowNames::TRANSACTIONS_LIST_WINDOW);
    LookAt(game, "TransactionListView", phone);
    game.Tap("transactionsListToggle");
    LookAt(game, "TransactionListView", phone + "-gifts");
    game.Tap("TransactionListView.close");
    game.WaitForEnd("TransactionListView");
  });
}

}  // namespace
